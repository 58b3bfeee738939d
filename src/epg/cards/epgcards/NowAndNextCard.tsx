/*
 * Draws a card with a channel's picture or logo, the programme on now and, if the window is wide
 * enough, the one that follows. The card takes out the props for its texts and looks, builds
 * memoised styles from them, and passes what remains on to the picture. Focus drives the card's
 * scale and extra styles, the fading of the logo layer, the switch from lock icon to logo, and the
 * call to onFocus.
 */
import { type ReactNode, useEffect, useEffectEvent, useMemo } from 'react';
import {
  I18nManager,
  Image,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { glide, steady } from '../../../device/motion';
import { formatImage } from '../../../theme/imageUrl';
import { LinearGradient } from '../../../ui/components/LinearGradient';
import { Text } from '../../../ui/components/Text';
import { ImageBackground } from './ImageBackground';
import {
  CARD_ANIMATION_DURATION,
  CARD_ANIMATION_SCALE,
  DEFAULT_FOCUS_STYLES,
  LOGO_SCALE_OVER_PICTURE,
  Styles,
} from './metrics';
import { buildStyles, type CardLooks, getImageDimensions } from './nowNextStyles';

/** Narrower windows only have room for what is on now. */
const CARD_NEXT_TEXT_MIN_VIEWPORT_WIDTH = 415;

type PictureProps = {
  /** Of the programme on air. */
  imageUrl?: string;
  /**
   * Sizes the picture and also goes into the card's own styles, so that both work from the same
   * dimensions.
   */
  imageWidth?: number;
  /** How many times larger than drawn the picture is asked for. */
  imageResolutionMultiplier?: number;
  /** The channel's logo. */
  iconUrl?: string;
  /** Of the logo's box, which is half as high. */
  iconWidth?: number;
  /**
   * The card takes it as true when it is not given, so a caller without focus handling gets the
   * focused look and one call to onFocus after mounting.
   */
  isFocused?: boolean;
  /** In place of the logo, until the card has focus. */
  CardLockIcon?: ReactNode;
  /** Over the picture while the card has focus. */
  CardBadge?: ReactNode;
};

type Props = PictureProps &
  Pick<CardLooks, 'cardWidth' | 'headerColor' | 'textColor' | 'timeColor'> &
  Partial<Pick<CardLooks, 'backgroundColor' | 'fontSizeMultiplier' | 'focusStyles'>> & {
    nowLabel: string;
    nowText?: string;
    nextLabel?: string;
    nextText?: string;
    nextTime?: string;
    nextNumberOfLines?: number;
    cardAnimationScale?: number;
    onFocus?: () => void;
  };

/**
 * The box is twice as wide as high, and contain fits a logo of another shape inside it without
 * cropping.
 */
function Logo({ url, width }: { url?: string; width: number }) {
  const height = width / 2;
  // The image is asked for by height in whole units: a width of 81 gives a height of 40.5 and a
  // request for 40. Without an address nothing is drawn.
  const uri = url && formatImage(url, 'AUTO', Math.floor(height));
  return uri ? <Image source={{ uri }} resizeMode="contain" style={{ width, height }} /> : null;
}

function Picture({
  imageUrl,
  imageWidth: width,
  imageResolutionMultiplier,
  iconUrl,
  iconWidth = Styles.ICON_SIZE,
  isFocused,
  CardLockIcon,
  CardBadge,
}: PictureProps) {
  const { imageWidth, imageHeight } = getImageDimensions(width);
  // Decides whether the logo sits scaled in a dark corner over the picture, or at full size in the
  // centre on a faint white wash.
  const hasPicture = Boolean(imageUrl);
  // Focus clears the view of the picture by fading the logo, together with the dark corner, as the
  // opacity is on the whole layer. Without a picture the logo has to stay, and with a lock icon it
  // stays because focus has just put it in the lock's place.
  const isLogoHidden = isFocused && hasPicture && !CardLockIcon;
  return (
    <ImageBackground
      source={{ uri: imageUrl }}
      width={imageWidth}
      height={imageHeight}
      imageResolutionMultiplier={imageResolutionMultiplier}
    >
      <View style={[styles.layer, fading, steady, { opacity: isLogoHidden ? 0 : 1 }]}>
        <LinearGradient
          colors={[hasPicture ? 'black' : 'transparent', 'transparent']}
          locations={[0, 0.5]}
          start={TOP_END}
          end={BOTTOM_START}
          style={[styles.layer, hasPicture ? styles.corner : styles.centre]}
        >
          {!hasPicture && <View style={[styles.layer, styles.noPicture]} />}
          {isFocused || !CardLockIcon ? (
            <Logo url={iconUrl} width={iconWidth * (hasPicture ? LOGO_SCALE_OVER_PICTURE : 1)} />
          ) : (
            CardLockIcon
          )}
          {isFocused && CardBadge}
        </LinearGradient>
      </View>
    </ImageBackground>
  );
}

/** What is on a channel now, and what comes next. It knows nothing of the app that draws it. */
export function NowAndNextCard({
  nowLabel,
  nowText,
  nextLabel,
  nextText,
  nextTime,
  nextNumberOfLines = 2,
  cardWidth,
  headerColor,
  textColor,
  timeColor,
  backgroundColor = 'transparent',
  fontSizeMultiplier = 1,
  focusStyles = DEFAULT_FOCUS_STYLES,
  cardAnimationScale = CARD_ANIMATION_SCALE,
  isFocused = true,
  onFocus,
  ...picture
}: Props) {
  // The limit itself is still too narrow: 415 shows only the current programme, with up to 4 lines
  // of title, while 416 has room for both and cuts that title at 2. The hook renders again when
  // the window changes size.
  const canShowNext = useWindowDimensions().width > CARD_NEXT_TEXT_MIN_VIEWPORT_WIDTH;
  // Every value read inside must also be in the list below, or a change to it would leave old
  // styles in use. A focusStyles object made anew on each render defeats the memo; the default is
  // one shared object.
  const looks = useMemo(
    () =>
      buildStyles({
        ...getImageDimensions(picture.imageWidth),
        cardWidth,
        canShowNext,
        backgroundColor,
        headerColor,
        textColor,
        timeColor,
        fontSizeMultiplier,
        focusStyles,
      }),
    [
      picture.imageWidth,
      cardWidth,
      canShowNext,
      backgroundColor,
      headerColor,
      textColor,
      timeColor,
      fontSizeMultiplier,
      focusStyles,
    ],
  );
  // Always calls the latest onFocus, without making it a dependency, so a new callback from the
  // parent does not report focus a second time.
  const reportFocus = useEffectEvent(() => onFocus?.());
  // Runs after mounting and when isFocused changes; losing focus reports nothing.
  useEffect(() => {
    if (isFocused) reportFocus();
  }, [isFocused]);

  const scale = isFocused ? cardAnimationScale : 1;
  return (
    <View
      style={[looks.card, growing, steady, { transform: [{ scale }] }, isFocused && focusStyles]}
    >
      <Picture {...picture} isFocused={isFocused} />
      <View style={looks.texts}>
        <View style={looks.now}>
          <Text style={looks.header}>{nowLabel}</Text>
          <Text style={looks.title} numberOfLines={canShowNext ? 2 : 4}>
            {nowText}
          </Text>
        </View>
        {canShowNext && nextLabel && nextText ? (
          <View style={looks.next}>
            <Text style={looks.header}>
              {nextLabel} <Text style={looks.time}>{nextTime}</Text>
            </Text>
            <Text style={looks.title} numberOfLines={nextNumberOfLines}>
              {nextText}
            </Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * From left to right END is 1, so the dark starts at the top right (1, 0) and fades towards (0,
 * 1); from right to left the two are mirrored. It matches the flex-end of the corner style, which
 * puts the logo on the same side.
 */
const [START, END] = I18nManager.isRTL ? [1, 0] : [0, 1];
const TOP_END = { x: END, y: 0 };
const BOTTOM_START = { x: START, y: 1 };

const fading = glide('opacity', CARD_ANIMATION_DURATION);
const growing = glide('transform', CARD_ANIMATION_DURATION);

const cover: ViewStyle = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' };
const styles = StyleSheet.create({
  layer: cover,
  corner: { alignItems: 'flex-end', paddingTop: Styles.GUTTER_SMALL / 2 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  noPicture: { backgroundColor: '#FFFFFF', opacity: 0.1 },
});
