import { useEffect, useState } from 'react';
import { type ImageStyle, type ImageURISource, type StyleProp, StyleSheet } from 'react-native';
import { ImageBackground } from '../ImageBackground';

/** Focus that runs along a row shall not load a picture for every card on its way. */
const REST_MS = 150;

type Props = {
  source: ImageURISource;
  focused?: boolean;
  width: number;
  height: number;
  imageStyle?: StyleProp<ImageStyle>;
};

/** The picture that a card shows in focus, laid over the one it has at rest. */
export function FocusImage({ source, focused, width, height, imageStyle }: Props) {
  const [isWanted, setIsWanted] = useState(false);
  useEffect(() => {
    if (!focused || isWanted) return undefined;
    const timer = setTimeout(() => setIsWanted(true), REST_MS);
    return () => clearTimeout(timer);
  }, [focused, isWanted]);

  if (!isWanted) return null;
  return (
    <ImageBackground
      source={source}
      width={width}
      height={height}
      imageStyle={imageStyle}
      containerStyle={styles.over}
      finalOpacity={focused ? 1 : 0}
    />
  );
}

const styles = StyleSheet.create({ over: { position: 'absolute', top: 0, left: 0 } });
