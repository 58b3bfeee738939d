/*
 * Draws one programme as a row of picture and texts, with a time bar and a description that
 * unfolds. `LiveEPGCard` passes its whole props on to `Picture` and `TimeBar`, which take what
 * they need and set their own defaults. `isMobile` switches between two designs: one for a
 * pointer, with hover, times and description, and one that reacts to focus instead. Whether the
 * pointer is over the picture is known to `Picture` alone, and whether the description is open to
 * the card alone.
 */
import debounce from 'lodash.debounce';
import { useEffect, useMemo, useState } from 'react';
import { Pressable, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { glide } from '../../../device/motion';
import { LinearGradient } from '../../../ui/components/LinearGradient';
import { Text } from '../../../ui/components/Text';
import { ChannelLogo } from './ChannelLogo';
import { ImageBackground } from './ImageBackground';
import { ArrowDownIcon, Play } from './icons';
import {
  DefaultStyles,
  getImageDimensions,
  getProgrammeTitle,
  type Programme,
  Styles,
} from './liveCardStyles';
import {
  CARD_ANIMATION_DURATION,
  CARD_ANIMATION_SCALE,
  DEFAULT_FOCUS_STYLES,
  LOGO_SCALE_OVER_PICTURE,
} from './metrics';
import { useEPGProgress } from './useEPGProgress';
import { type DateFunction, getFormattedTimeValues } from './utils';

const { em } = Styles;

/** Presses that follow each other faster count as one. */
const TOGGLE_PAUSE = 200;
/**
 * The open description grows no higher than this; longer text is cut off.
 */
const DESCRIPTION_HEIGHT = 120;
const DESCRIPTION_ANIMATION_DURATION = 350;
const PLAY_SIZE = 40;
/**
 * Rounded down before it is doubled, which gives an even whole number: if `em(0.2)` were 5.5, 9.5
 * would become 9 and the badge 18 wide.
 */
const BADGE_SIZE = 2 * Math.floor(em(0.2) + 4);

/**
 * Part of the card's own props, so that the card can spread all it has into `Picture`.
 */
type PictureProps = {
  programme: Programme;
  thumbnailUrl?: string;
  thumbnailWidth?: number;
  logoUrl?: string;
  logoWidth?: number;
  /** For a thumb instead of a pointer: less to read, and a look of its own in focus. */
  isMobile?: boolean;
  isFocused?: boolean;
  onPress?: () => void;
};

type TimeBarProps = {
  programme: Programme;
  /** The date library of whoever draws. */
  moment: DateFunction;
  isMobile?: boolean;
  barColor?: string;
  timeColor?: string;
  fontSizeMultiplier?: number;
};

type Props = PictureProps &
  TimeBarProps & {
    /** Of the channel. */
    name?: string;
    headerText?: string;
    titleText?: string;
    descText?: string;
    /** Offers to read the description. */
    showDesc?: boolean;
    onNowLabel?: string;
    showDescLabel?: string;
    hideDescLabel?: string;
    hideProgressBar?: boolean;
    isRtl?: boolean;
    headerColor?: string;
    titleColor?: string;
    descLabelColor?: string;
    descColor?: string;
    backgroundColor?: string;
    cardAnimationScale?: number;
    focusStyles?: ViewStyle;
    onFocus?: () => void;
  };

/**
 * Stacks veil, logo and play sign over the picture. On mobile, focus fades this whole stack and
 * leaves the bare picture, but only if there is one: otherwise the logo would vanish and leave an
 * empty box.
 */
function Picture(props: PictureProps) {
  const { programme, logoUrl, logoWidth = Styles.LOGO_SIZE, isMobile, isFocused } = props;
  const [isHovered, setIsHovered] = useState(false);
  const { imageWidth, imageHeight } = getImageDimensions(props.thumbnailWidth);
  // An empty `thumbnailUrl` counts as none, so the programme's own picture steps in.
  const uri = props.thumbnailUrl || programme.thumbnailUrl;
  // Used for both ends of the gradient, which makes it an even tint. Without a picture there is
  // nothing to darken.
  const veil = uri ? 'rgba(0,0,0,0.2)' : 'transparent';
  // Without a picture the logo stands in for it at full width. Over a picture it appears smaller,
  // on mobile alone, and gives way while a pointer is over it. The pointer design shows no logo
  // over a picture.
  const hasLogo = logoUrl && (!uri || (isMobile && !isHovered));
  // The play sign is mounted all the time in the pointer design and merely made transparent, since
  // a layer that was added or removed on hover couldn't fade.
  return (
    <Pressable
      onPress={props.onPress}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
    >
      <ImageBackground source={{ uri }} width={imageWidth} height={imageHeight}>
        <View style={[styles.layer, fading, uri && isMobile && isFocused && styles.gone]}>
          <LinearGradient colors={[veil, veil]} style={styles.layer}>
            {!uri && <View style={[styles.layer, styles.noPicture]} />}
            {hasLogo && (
              <ChannelLogo url={logoUrl} width={logoWidth * (uri ? LOGO_SCALE_OVER_PICTURE : 1)} />
            )}
            {!isMobile && (
              <View style={[styles.layer, styles.hover, fading, !isHovered && styles.gone]}>
                <Play width={PLAY_SIZE} height={PLAY_SIZE} fill="#fff" />
              </View>
            )}
          </LinearGradient>
        </View>
      </ImageBackground>
    </Pressable>
  );
}

/** Between the times of the programme; for a thumb, alone along the edge of the picture. */
function TimeBar({
  programme,
  moment,
  isMobile,
  barColor,
  timeColor = DefaultStyles.TIME_COLOR,
  fontSizeMultiplier = 1,
}: TimeBarProps) {
  // A share of the whole, which becomes the width of the fill: 0.25 gives 25%.
  const progress = useEPGProgress(programme);
  const { startTime, endTime } = getFormattedTimeValues(programme, moment);
  const time = { color: timeColor, fontSize: Styles.FONT_SIZE_M_SMALLEST * fontSizeMultiplier };
  // For a pointer the bar sits in a row between both times, below the picture. On mobile the times
  // are left out and the bar is laid over the picture.
  return (
    <View style={isMobile ? styles.barOnPicture : styles.times}>
      {!isMobile && <Text style={time}>{startTime}</Text>}
      <View style={[styles.track, isMobile && styles.trackOnPicture]}>
        <View style={[styles.fill, { width: `${progress * 100}%`, backgroundColor: barColor }]} />
      </View>
      {!isMobile && <Text style={time}>{endTime}</Text>}
    </View>
  );
}

/** What is on a channel now, small, with its description for those who ask. */
export function LiveEPGCard(props: Props) {
  const { programme, thumbnailWidth, isMobile, isFocused, isRtl, onFocus } = props;
  // These defaults hold for the card's own texts and frame only. `Picture` and `TimeBar` get the
  // props as they came, so a default changed here, such as that of `fontSizeMultiplier`, has to be
  // changed in `TimeBar` too.
  const {
    onNowLabel = 'ON NOW',
    showDescLabel = 'Show Description',
    hideDescLabel = 'Hide Description',
    headerColor = DefaultStyles.HEADER_COLOR,
    titleColor = DefaultStyles.TITLE_COLOR,
    descLabelColor = DefaultStyles.DESC_LABEL_COLOR,
    descColor = DefaultStyles.DESC_COLOR,
    backgroundColor = 'transparent',
    fontSizeMultiplier = 1,
    focusStyles = DEFAULT_FOCUS_STYLES,
    cardAnimationScale = CARD_ANIMATION_SCALE,
  } = props;
  const [isOpen, setIsOpen] = useState(false);
  // Made once, because the debounced function keeps its own timer: a new one on each render would
  // no longer hold back the presses before it. Presses at 0 and 150 ms give one change at about
  // 350 ms. Turning the latest `open` round, instead of a captured value, keeps it right although
  // the function never changes.
  const toggle = useMemo(() => debounce(() => setIsOpen((open) => !open), TOGGLE_PAUSE), []);
  // Stops a change that is still waiting when the card is removed.
  useEffect(() => () => toggle.cancel(), [toggle]);

  // Focus counts on mobile only; in the pointer design it neither scales the card nor calls
  // `onFocus`.
  const isActive = Boolean(isMobile && isFocused);
  // Runs when the card becomes active, and again if `onFocus` itself changes meanwhile. Callers
  // should therefore pass a function that stays the same between renders.
  useEffect(() => {
    if (isActive) onFocus?.();
  }, [isActive, onFocus]);

  const description = props.descText || programme.description;
  // Needs the wish for it, a text that isn't empty, and the pointer design. It governs both the
  // toggle and the text below, so neither appears without the other.
  const canOpen = props.showDesc && description && !isMobile;
  // The common look of the card's texts: size and alignment are the same, colour and weight
  // differ. Styles that follow it in a list may still override it.
  const text = (color: string, fontWeight?: '700' | '900'): TextStyle => ({
    color,
    fontSize: Styles.FONT_SIZE_M_SMALLEST * fontSizeMultiplier,
    fontWeight,
    textAlign: isRtl ? 'right' : 'left',
  });
  const scale = isActive ? cardAnimationScale : 1;
  // `focusStyles` comes last and so wins; a `transform` in it would replace the scale. The texts
  // are at least as high as the picture, which centres short ones beside it. The description stays
  // mounted while closed, with no height, so that it can glide open; a press on it closes it as
  // well as the toggle does.
  return (
    <View
      style={[
        styles.card,
        growing,
        { backgroundColor, transform: [{ scale }] },
        isActive && focusStyles,
      ]}
    >
      <View style={styles.row}>
        <View>
          <Picture {...props} />
          {!props.hideProgressBar && <TimeBar {...props} />}
        </View>
        <View style={[styles.texts, { minHeight: getImageDimensions(thumbnailWidth).imageHeight }]}>
          {isMobile ? (
            <Text style={text(DefaultStyles.HEADER_ON_NOW_COLOR)}>{onNowLabel}</Text>
          ) : (
            <Text style={[text(headerColor, '700'), styles.header]}>
              {props.headerText || props.name}
            </Text>
          )}
          <Text numberOfLines={2} style={[text(titleColor, '900'), styles.title]}>
            {getProgrammeTitle(props.titleText, programme)}
          </Text>
          {canOpen && (
            <Pressable onPress={toggle} style={[styles.toggle, isRtl && styles.mirrored]}>
              <View style={[styles.badge, growing, isOpen && styles.turned]}>
                <ArrowDownIcon width={8} height={8} fill="#000000" />
              </View>
              <Text style={text(descLabelColor)}>{isOpen ? hideDescLabel : showDescLabel}</Text>
            </Pressable>
          )}
        </View>
      </View>
      {canOpen && (
        <Pressable onPress={toggle} style={[styles.description, opening, isOpen && styles.open]}>
          <Text style={text(descColor)}>{description}</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * These and the styles stand below the components that use them. That works because they are read
 * during rendering, when the module has been evaluated to its end.
 */
const fading = glide('opacity', CARD_ANIMATION_DURATION);
/**
 * Serves two movements: the scaling of the card and the half turn of the arrow.
 */
const growing = glide('transform', CARD_ANIMATION_DURATION);
const opening = glide('max-height', DESCRIPTION_ANIMATION_DURATION);

/**
 * Some entries work in pairs, the second laid over the first: `description` has no height until
 * `open` raises the limit, and `badge` turns its arrow up with `turned`. `barOnPicture` is placed
 * against the box around picture and bar. As it takes no room there itself, the bottom of that box
 * is the lower edge of the picture.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: Styles.BORDER_RADIUS_BIG,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row' },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  gone: { opacity: 0 },
  noPicture: { backgroundColor: '#FFFFFF', opacity: 0.1 },
  hover: { backgroundColor: 'rgba(0,0,0,0.6)' },
  times: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: Styles.GUTTER_SMALL,
  },
  barOnPicture: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    marginVertical: Styles.GUTTER_SMALLER,
  },
  track: {
    flexGrow: 1,
    height: Styles.PROGRESS_BAR_HEIGHT,
    marginHorizontal: Styles.GUTTER_SMALLEST,
    borderRadius: Styles.BORDER_RADIUS_BIGGER,
    overflow: 'hidden',
    backgroundColor: DefaultStyles.PROGRESS_COLOR,
  },
  trackOnPicture: { marginVertical: Styles.GUTTER_SMALLEST },
  fill: { height: '100%' },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: Styles.GUTTER_SMALL },
  header: { paddingBottom: Styles.GUTTER_SMALLER },
  title: { marginTop: Styles.GUTTER_SMALL / 2 },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: em(0.26),
    marginTop: em(0.38),
  },
  mirrored: { flexDirection: 'row-reverse' },
  badge: {
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Styles.BORDER_RADIUS_BIGGEST,
    backgroundColor: DefaultStyles.DESC_LABEL_COLOR,
  },
  turned: { transform: [{ rotate: '180deg' }] },
  description: { maxHeight: 0, overflow: 'hidden' },
  open: { maxHeight: DESCRIPTION_HEIGHT, paddingTop: em(0.16) },
});
