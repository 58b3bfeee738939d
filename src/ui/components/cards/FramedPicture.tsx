import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { ImageBackground } from '../ImageBackground';
import { getCardFrame } from './FocusIndicator';

type Props = Omit<ComponentProps<typeof ImageBackground>, 'containerStyle' | 'dataSet'> & {
  focused?: boolean;
};

/** The picture of a card with all that lies on it: its frame and what clips it are one view. */
export function FramedPicture({ focused, ...picture }: Props) {
  const { style, dataSet } = getCardFrame(focused);
  return <ImageBackground {...picture} dataSet={dataSet} containerStyle={[style, styles.around]} />;
}

// The frame lies around the picture's size.
const styles = StyleSheet.create({ around: { boxSizing: 'content-box' } });
