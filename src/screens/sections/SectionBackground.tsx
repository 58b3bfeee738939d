/*
 * Draws the colour and the single picture behind a section, and holds the helpers for reading
 * background data. A repeated picture is not drawn here: SectionBackground then shows the colour
 * alone, and Section hands the background on to its rows.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { glide } from '../../device/motion';
import { HeroGradient } from '../../rows/HeroGradient';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { ImageBackground } from '../../ui/components/ImageBackground';
import { useVisibleContainerWidth } from '../../ui/useVisibleContainerWidth';
import { styles } from './styles';

const REVEAL_IN_MS = 500;

export type Background = {
  colour?: string;
  image?: {
    imageUrl?: string;
    /** One picture over the screen, or one that repeats down the page. */
    fillType?: 'FIXED' | 'REPEATED';
    /** Percent. */
    opacity?: number;
    gradientTop?: boolean;
    gradientBottom?: boolean;
    gradientLeft?: boolean;
    gradientRight?: boolean;
  };
};

/**
 * Turns percent into a fraction: 40 gives 0.4. A missing or non-numeric value gives 0, so a
 * picture without an opacity ends up fully transparent.
 */
export const getOpacity = (percent?: number) => (Number(percent) || 0) / 100;

/**
 * Needs a URL as well as the fill type, so a repeated background without a picture counts as not
 * repeated.
 */
export const isRepeated = ({ image }: Background) =>
  image?.fillType === 'REPEATED' && Boolean(image.imageUrl);

export const BackgroundGradient = ({ colour, image = {} }: Background) => (
  <HeroGradient
    color={colour}
    top={image.gradientTop}
    bottom={image.gradientBottom}
    left={image.gradientLeft}
    right={image.gradientRight}
    layerStyle={styles.backgroundGradient}
  />
);

/** Colour and picture behind a section; both fade in. */
export function SectionBackground({ background }: { background: Background }) {
  const { colour, image } = background;
  const { visibleWidth } = useVisibleContainerWidth();
  // The first render has opacity 0 and the effect raises it to 1 after mounting; starting at 1
  // would leave the transition nothing to run from.
  const [isShown, setIsShown] = useState(false);
  useEffect(() => setIsShown(true), []);
  return (
    <View
      style={[
        styles.backgroundImageContainer,
        glide('opacity', REVEAL_IN_MS),
        { backgroundColor: colour, opacity: isShown ? 1 : 0 },
      ]}
    >
      {image?.imageUrl && !isRepeated(background) && (
        <>
          <ImageBackground
            source={getSourceImage(image.imageUrl, visibleWidth, Styles.DEVICE_HEIGHT)}
            width={visibleWidth}
            height={Styles.DEVICE_HEIGHT}
            finalOpacity={getOpacity(image.opacity)}
          />
          <BackgroundGradient {...background} />
        </>
      )}
    </View>
  );
}
