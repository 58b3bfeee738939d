/*
 * Draws a card for the programme on a channel now: a picture with a time bar, texts beside it, and
 * a description that unfolds below. `LiveEPGCard` settles defaults, progress and styles, then
 * passes its own props on to `Picture` and `TimeBar`, which draw inside one another. Two modes run
 * through it all: with `isMobile` the card reacts to focus and shows fewer texts, without it the
 * card reacts to hovering and can open its description. Styles that depend on props come from
 * `buildCardStyles`, fixed ones stand at the end.
 */
import debounce from 'lodash.debounce';
import { type ReactNode, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { glide, steady } from '../../../../device/motion';
import { ChannelLogo } from '../../../../epg/cards/epgcards/ChannelLogo';
import { ImageBackground } from '../../../../epg/cards/epgcards/ImageBackground';
import {
  DefaultStyles,
  getImageDimensions,
  getProgrammeTitle,
  type Programme,
  Styles,
} from '../../../../epg/cards/epgcards/liveCardStyles';
import {
  CARD_ANIMATION_DURATION,
  CARD_ANIMATION_SCALE,
  DEFAULT_FOCUS_STYLES,
  LOGO_SCALE_OVER_PICTURE,
} from '../../../../epg/cards/epgcards/metrics';
import { type DateFunction, getFormattedTimeValues } from '../../../../epg/cards/epgcards/time';
import { useEPGProgress } from '../../../../epg/cards/epgcards/useEPGProgress';
import { LinearGradient } from '../../../../ui/components/LinearGradient';
import { Text } from '../../../../ui/components/Text';
import { buildCardStyles } from './buildCardStyles';
import { ArrowDownIcon, Play } from './icons';

const { em } = Styles;

/** Presses that follow each other faster count as one. */
const TOGGLE_PAUSE = 200;
/**
 * The open description grows no higher than this; longer text is cut off, because its box hides
 * what overflows.
 */
const DESCRIPTION_HEIGHT = 120;
const DESCRIPTION_ANIMATION_DURATION = 350;
const PLAY_SIZE = 40;
/**
 * Rounding down before doubling keeps the size a whole, even number.
 */
const BADGE_SIZE = 2 * Math.floor(em(0.2) + 4);

type PictureProps = {
  programme: Programme;
  thumbnailUrl?: string;
  thumbnailWidth?: number;
  logoUrl?: string;
  logoWidth?: number;
  /** For a thumb instead of a pointer: less to read, and a look of its own in focus. */
  isMobile?: boolean;
  /**
   * Has an effect only together with `isMobile`; a card for a pointer ignores it.
   */
  isFocused?: boolean;
  onPress?: () => void;
};

type Props = PictureProps & {
  moment: DateFunction;
  /** Of the channel. */
  name?: string;
  /**
   * Takes the place of `name` when it is not empty. With `isMobile` neither is shown, as
   * `onNowLabel` stands there instead.
   */
  headerText?: string;
  titleText?: string;
  descText?: string;
  /** Offers to read the description. */
  showDesc?: boolean;
  onNowLabel?: string;
  showDescLabel?: string;
  hideDescLabel?: string;
  /**
   * Hides the start and end times too, since `TimeBar` draws them together with the bar.
   */
  hideProgressBar?: boolean;
  isRtl?: boolean;
  headerColor?: string;
  titleColor?: string;
  descLabelColor?: string;
  descColor?: string;
  timeColor?: string;
  barColor?: string;
  backgroundColor?: string;
  fontSizeMultiplier?: number;
  cardAnimationScale?: number;
  /**
   * Applied last in the card's style list, so a key given here replaces the card's own, including
   * the `transform` that scales it.
   */
  focusStyles?: ViewStyle;
  onFocus?: () => void;
};

/** The programme's picture, and what belongs to it. */
function Picture(props: PictureProps & { children: ReactNode }) {
  const { programme, logoUrl, logoWidth = Styles.LOGO_SIZE, isMobile, isFocused } = props;
  const [isHovered, setIsHovered] = useState(false);
  const { imageWidth, imageHeight } = getImageDimensions(props.thumbnailWidth);
  // With `||` an empty `thumbnailUrl` also falls back to the picture of the programme.
  const uri = props.thumbnailUrl || programme.thumbnailUrl;
  // The gradient gets this colour twice, which makes it an even tint. Without a picture there is
  // nothing to darken.
  const veil = uri ? 'rgba(0,0,0,0.2)' : 'transparent';
  // Without a picture the logo stands in for it in both modes. Over a picture it shows only with
  // `isMobile`, smaller, and leaves while a pointer hovers.
  const hasLogo = logoUrl && (!uri || (isMobile && !isHovered));
  return (
    <Pressable
      onPress={props.onPress}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={styles.picture}
    >
      <ImageBackground source={{ uri }} width={imageWidth} height={imageHeight}>
        <View style={[styles.layer, fading, steady, uri && isMobile && isFocused && styles.gone]}>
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
      {props.children}
    </Pressable>
  );
}

type TimeBarProps = {
  programme: Programme;
  /** The date library of whoever draws. */
  moment: DateFunction;
  isMobile?: boolean;
  looks: ReturnType<typeof buildCardStyles>;
};

/** Between the times of the programme; for a thumb, alone along the edge of the picture. */
function TimeBar({ programme, moment, isMobile, looks }: TimeBarProps) {
  const dates = [programme.startDate, programme.endDate];
  // One unreadable date removes the whole bar, not just its text: an `endDate` of '' gives NaN
  // here. The check comes before formatting, so the formatter is not given such dates.
  if (dates.some((date) => Number.isNaN(new Date(date).getTime()))) return null;
  const { startTime, endTime } = getFormattedTimeValues(programme, moment);
  return (
    <View style={[styles.times, isMobile && styles.barOnPicture]}>
      {!isMobile && <Text style={looks.startTime}>{startTime}</Text>}
      <View style={[styles.track, isMobile && styles.trackOnPicture]}>
        <View style={[styles.fill, looks.fill]} />
      </View>
      {!isMobile && <Text style={looks.endTime}>{endTime}</Text>}
    </View>
  );
}

/** What is on a channel now, small, with its description for those who ask. */
export function LiveEPGCard(props: Props) {
  const { programme, isMobile, isRtl = false, onFocus } = props;
  const {
    onNowLabel = 'ON NOW',
    showDescLabel = 'Show Description',
    hideDescLabel = 'Hide Description',
    headerColor = DefaultStyles.HEADER_COLOR,
    titleColor = DefaultStyles.TITLE_COLOR,
    descLabelColor = DefaultStyles.DESC_LABEL_COLOR,
    descColor = DefaultStyles.DESC_COLOR,
    timeColor = DefaultStyles.TIME_COLOR,
    barColor,
    backgroundColor = 'transparent',
    fontSizeMultiplier = 1,
    focusStyles = DEFAULT_FOCUS_STYLES,
    cardAnimationScale = CARD_ANIMATION_SCALE,
  } = props;
  const [isOpen, setIsOpen] = useState(false);
  // The state initialiser keeps one debounced function for the life of the card. Made anew on each
  // draw, it would lose count of presses on either side of a redraw and toggle twice. It fires
  // after the last press: presses at 0 and 100 ms give one toggle at 300 ms. The updater form
  // reads the value current at that time.
  const [toggle] = useState(() => debounce(() => setIsOpen((open) => !open), TOGGLE_PAUSE));
  // Drops a toggle still waiting when the card goes away.
  useEffect(() => () => toggle.cancel(), [toggle]);

  // Drives the scale, the focus styles and the report to `onFocus`.
  const isActive = Boolean(isMobile && props.isFocused);
  // Reads the latest `onFocus` without making it a dependency. As a dependency, an inline callback
  // would be new on each draw and focus would be reported again and again.
  const reportFocus = useEffectEvent(() => onFocus?.());
  // Runs on the first draw as well, so a card that appears already focused reports at once. Losing
  // focus reports nothing.
  useEffect(() => {
    if (isActive) reportFocus();
  }, [isActive]);

  const description = props.descText || programme.description;
  // Guards both the toggle and the description itself, so neither is drawn without the other. An
  // empty description counts as none.
  const canOpen = Boolean(props.showDesc && description && !isMobile);
  // Computed from the same width as in `Picture`, so that the texts, which take it as their
  // minimum height, are at least as tall as the picture.
  const { imageHeight } = getImageDimensions(props.thumbnailWidth);
  const progress = useEPGProgress(programme);
  // Building the styles creates a style sheet, so it is repeated only when an input changes. An
  // input added to the call must join the list below too, or the card keeps outdated looks. As
  // `progress` is among them, the bar's width follows the time.
  const looks = useMemo(
    () =>
      buildCardStyles({
        imageHeight,
        fontSizeMultiplier,
        headerColor,
        titleColor,
        descLabelColor,
        descColor,
        timeColor,
        barColor,
        backgroundColor,
        progress,
        isRtl,
        canOpen,
      }),
    [
      imageHeight,
      fontSizeMultiplier,
      headerColor,
      titleColor,
      descLabelColor,
      descColor,
      timeColor,
      barColor,
      backgroundColor,
      progress,
      isRtl,
      canOpen,
    ],
  );
  const scale = isActive ? cardAnimationScale : 1;
  return (
    <View
      style={[
        styles.card,
        looks.card,
        growing,
        steady,
        { transform: [{ scale }] },
        isActive && focusStyles,
      ]}
    >
      <View style={styles.row}>
        <Picture {...props}>
          {!props.hideProgressBar && <TimeBar {...props} looks={looks} />}
        </Picture>
        <View style={[styles.texts, looks.texts]}>
          {isMobile ? (
            <Text style={looks.onNow}>{onNowLabel}</Text>
          ) : (
            <Text style={looks.header}>{props.headerText || props.name}</Text>
          )}
          <Text numberOfLines={2} style={looks.title}>
            {getProgrammeTitle(props.titleText, programme)}
          </Text>
          {canOpen && (
            <Pressable onPress={toggle} style={[styles.toggle, looks.toggle]}>
              <View style={[styles.badge, growing, isOpen && styles.turned]}>
                <ArrowDownIcon width={8} height={8} fill="#000000" />
              </View>
              <Text style={looks.descLabel}>{isOpen ? hideDescLabel : showDescLabel}</Text>
            </Pressable>
          )}
        </View>
      </View>
      {canOpen && (
        <Pressable
          onPress={toggle}
          focusable={isOpen}
          style={[styles.description, opening, steady, isOpen && styles.open]}
        >
          <Text style={looks.desc}>{description}</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * These constants stand below the components that use them, which works because they are read only
 * while drawing, after the module has loaded. The property named in each must be the one its
 * styles change, such as `opacity` for `gone`.
 */
const fading = glide('opacity', CARD_ANIMATION_DURATION);
const growing = glide('transform', CARD_ANIMATION_DURATION);
/**
 * CSS cannot glide to an automatic height, so the description moves between a `maxHeight` of 0 and
 * `DESCRIPTION_HEIGHT`. It stays in the tree while closed.
 */
const opening = glide('max-height', DESCRIPTION_ANIMATION_DURATION);

/**
 * A layer marked `gone` is only transparent and stays mounted, which lets it fade both ways.
 * `barOnPicture` is positioned absolutely at the foot of `picture`, so it takes no height from the
 * row.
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
  // What stands in it is no higher than it needs, so that a bar at the foot lies on the picture.
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  // The times may be wider.
  picture: { alignItems: 'center' },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  gone: { opacity: 0 },
  noPicture: { backgroundColor: '#FFFFFF', opacity: 0.1 },
  hover: {
    backgroundColor: 'rgba(0,0,0,0.6)',
    backdropFilter: `blur(${em(0.07)}px)`,
  } as ViewStyle,
  times: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'stretch',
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
    minWidth: Styles.GUTTER_LARGER,
    height: Styles.PROGRESS_BAR_HEIGHT,
    marginHorizontal: Styles.GUTTER_SMALLEST,
    borderRadius: Styles.BORDER_RADIUS_BIGGER,
    overflow: 'hidden',
    backgroundColor: DefaultStyles.PROGRESS_COLOR,
  },
  trackOnPicture: { marginVertical: Styles.GUTTER_SMALLEST },
  fill: { height: '100%' },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: Styles.GUTTER_SMALL },
  toggle: {
    alignItems: 'center',
    columnGap: em(0.26),
    marginTop: em(0.38),
  },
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
  open: { maxHeight: DESCRIPTION_HEIGHT },
});
