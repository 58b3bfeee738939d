/*
 * Lays the tenant's landing picture over the whole screen and a gradient of the theme's background
 * colour over that, both absolutely placed, so that they take no room in the layout and what is
 * rendered after them lies in front.
 */
import { StyleSheet } from 'react-native';
import { useRealmSettings } from '../../core/realm/settingsContext';
import { Color } from '../../theme/Color';
import { getSourceImage } from '../../theme/images';
import { DEFAULT_IMAGE_DIMENSIONS } from '../../theme/imageUrl';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { ImageBackground } from '../../ui/components/ImageBackground';
import { LinearGradient } from '../../ui/components/LinearGradient';

/**
 * The size that the picture is asked for in. It is drawn at the size of the device, whatever these
 * two say.
 */
const { width, height } = DEFAULT_IMAGE_DIMENSIONS.LANDING_PAGE_BG;

/** The tenant's picture behind the sign-in, darkening downwards. */
export function LoginBackground() {
  const { settings } = useRealmSettings();
  return (
    <>
      <ImageBackground
        source={getSourceImage(settings.LANDING_BG_WEB, width, height)}
        width={Styles.DEVICE_WIDTH}
        height={Styles.DEVICE_HEIGHT}
        containerStyle={StyleSheet.absoluteFill}
      />
      <LinearGradient
        colors={Color.gradientFrom(theme.BACKGROUND_COLOR, [0, 1])}
        style={StyleSheet.absoluteFill}
      />
    </>
  );
}
