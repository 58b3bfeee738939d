import { useEffect, useState } from 'react';
import { type ImageStyle, type ImageURISource, type StyleProp, StyleSheet } from 'react-native';
import { whenKeysRest } from '../../../device/calm';
import { ImageBackground } from '../ImageBackground';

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
    // Focus that runs along a row shall not load a picture for every card on its way.
    return focused && !isWanted ? whenKeysRest(() => setIsWanted(true)) : undefined;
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
