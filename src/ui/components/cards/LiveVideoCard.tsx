/*
 * Draws a channel as a card: a picture inside the focus frame, with a shade, a title and the
 * channel's logo on top. The programme now on air supplies picture and title where it has them,
 * and the channel's own fill the gaps. The card keeps one state, whether the logo failed to load,
 * and hands it to the logo together with the callback that sets it.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import {
  type ImageStyle,
  type ImageURISource,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native';
import type { ContentItem } from '../../../data/content/types';
import { Color } from '../../../theme/Color';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { ImageBackground } from '../ImageBackground';
import { LinearGradient } from '../LinearGradient';
import { ProgressiveImage } from '../ProgressiveImage';
import { CardFrame } from './FocusIndicator';
import { TitleStrip } from './TitleStrip';

type LogoProps = { channel: ContentItem; isBrokenImage: boolean; handleError: () => void };

/**
 * A broken logo takes away the image but not the view around it, which is positioned absolutely
 * and so moves nothing else.
 */
function LiveChannelLogo({ channel, isBrokenImage, handleError }: LogoProps) {
  const logoUrl = channel.programmingInfo?.channelLogoUrl;
  // Made anew only when the URL changes, so a redraw for focus hands on the same source object.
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
  // `||` passes over an empty URL as well as a missing one. A programme without a thumbnail thus
  // shows the channel's picture.
  const pictureUrl = programme?.thumbnailUrl || data.thumbnailUrl;
  const source = useMemo(() => getSourceImage(pictureUrl), [pictureUrl]);
  // Later children lie on top: the shade covers the picture, and the logo comes last so that
  // nothing dims it. Without a programme, or without an episode name, the title is that of the
  // channel.
  return (
    <CardFrame focused={isFocused}>
      <ImageBackground
        source={source}
        width={width}
        height={height}
        imageStyle={imageStyle}
        placeholder={placeholder}
        showPlaceholder
      >
        <LinearGradient colors={SHADE} style={styles.shade} />
        <TitleStrip title={programme?.episode || data.title} numberOfLines={2} />
        <LiveChannelLogo channel={data} isBrokenImage={isLogoBroken} handleError={hideLogo} />
      </ImageBackground>
    </CardFrame>
  );
});

/** Logos are white, and so are some pictures. */
const SHADE = Color.gradientFrom(theme.BLACK_COLOR, [0.7, 0]);

/**
 * The shade is as tall as the logo plus two gutters: a logo 40 high with a gutter of 10 gives 60.
 */
const styles = StyleSheet.create({
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: Styles.LIVE_LOGO_HEIGHT + 2 * Styles.GUTTER,
  },
  logo: {
    position: 'absolute',
    top: Styles.GUTTER_SMALLER,
    right: Styles.GUTTER_SMALLER,
    alignItems: 'flex-end',
  },
});
