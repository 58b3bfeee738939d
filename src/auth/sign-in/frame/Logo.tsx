/*
 * Shows the tenant's logo, asked for in the given size or the theme's default one, and fitted into
 * its box without distortion.
 */
import { useMemo } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { useRealmSettings } from '../../../core/realm/settingsContext';
import { getSourceImage } from '../../../theme/images';
import { DEFAULT_IMAGE_DIMENSIONS, type ImageSide } from '../../../theme/imageUrl';
import { GENERIC_TEST_ID } from '../../../theme/testIds';

type Props = {
  /** The size that the picture is asked for in, and drawn in unless the style says otherwise. */
  width?: ImageSide;
  height?: ImageSide;
  /**
   * Comes last in the list of styles, so its width and height win over the props.
   */
  style?: StyleProp<ImageStyle>;
};

const { LOGO } = DEFAULT_IMAGE_DIMENSIONS;
/**
 * A side that isn't a number can still be used to ask for the picture, but not as a length. It
 * becomes undefined here, which leaves the drawn size to the style.
 */
const asLength = (side?: ImageSide) => (typeof side === 'number' ? side : undefined);

/** The tenant's logo. */
export function Logo({ width, height, style }: Props) {
  const url = useRealmSettings().settings.LOGO;
  // Keeps the same source object until the address or the size changes. A side of 0 counts as not
  // given and falls back to the default.
  const source = useMemo(
    () => getSourceImage(url, width || LOGO.width, height || LOGO.height),
    [url, width, height],
  );
  return (
    <Image
      source={source}
      resizeMode="contain"
      accessibilityRole="image"
      testID={GENERIC_TEST_ID.MAIN_LOGO}
      style={[{ width: asLength(width), height: asLength(height) }, style]}
    />
  );
}
