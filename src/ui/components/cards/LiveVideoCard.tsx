import { memo, useCallback, useMemo, useState } from 'react';
import {
  type ImageStyle,
  type ImageURISource,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import type { ContentItem } from '../../../data/content/types';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { ImageBackground } from '../ImageBackground';
import { LinearGradient } from '../LinearGradient';
import { ProgressiveImage } from '../ProgressiveImage';
import { Text } from '../Text';
import { FocusIndicator } from './FocusIndicator';

type LogoProps = { channel: ContentItem; isBrokenImage: boolean; handleError: () => void };

export function LiveChannelLogo({ channel, isBrokenImage, handleError }: LogoProps) {
  const logoUrl = channel.programmingInfo?.channelLogoUrl;
  const source = useMemo(() => getSourceImage(logoUrl, 'AUTO', Styles.LIVE_LOGO_HEIGHT), [logoUrl]);
  return (
    <View style={styles.logo}>
      {!isBrokenImage && (
        <ProgressiveImage
          source={source}
          width={Styles.LIVE_LOGO_WIDTH}
          height={Styles.LIVE_LOGO_HEIGHT}
          resizeMode="contain"
          hidePlaceholder
          onError={handleError}
        />
      )}
    </View>
  );
}

type Props = {
  data: ContentItem;
  isFocused?: boolean;
  width: number;
  height: number;
  placeholder: ImageURISource;
  imageStyle?: StyleProp<ImageStyle>;
};

/** The card of another channel in the player: what is on there now. */
export const LiveVideoCard = memo(function LiveVideoCard({
  data,
  isFocused,
  width,
  height,
  placeholder,
  imageStyle,
}: Props) {
  const [isLogoBroken, setIsLogoBroken] = useState(false);
  const hideLogo = useCallback(() => setIsLogoBroken(true), []);
  const programme = data.programmingInfo?.currentProgramme;
  const pictureUrl = programme?.thumbnailUrl || data.thumbnailUrl;
  const source = useMemo(() => getSourceImage(pictureUrl), [pictureUrl]);
  return (
    <FocusIndicator focused={isFocused} style={Platform.isTVOS ? undefined : styles.frame}>
      <ImageBackground
        source={source}
        width={width}
        height={height}
        imageStyle={imageStyle}
        placeholder={placeholder}
        showPlaceholder
      >
        <LinearGradient colors={theme.BLACK_GRADIENT} style={styles.strip}>
          <Text style={styles.title} numberOfLines={2}>
            {programme?.episode || data.title}
          </Text>
        </LinearGradient>
        <LiveChannelLogo channel={data} isBrokenImage={isLogoBroken} handleError={hideLogo} />
      </ImageBackground>
    </FocusIndicator>
  );
});

const styles = StyleSheet.create({
  frame: {
    borderColor: 'transparent',
    borderWidth: Platform.isWebBased ? Styles.BORDER_SMALL : Styles.BORDER,
  },
  strip: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    padding: Styles.GUTTER_SMALL,
  },
  title: {
    color: theme.WHITE_COLOR,
    textAlign: 'center',
    fontSize: Styles.FONT_SIZE_SMALL * (theme.FONT_SCALE || 1.1),
  },
  logo: {
    position: 'absolute',
    top: Styles.GUTTER_SMALLER,
    right: Styles.GUTTER_SMALLER,
    alignItems: 'flex-end',
  },
});
