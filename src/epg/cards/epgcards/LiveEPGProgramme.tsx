/*
 * Draws a panel for one programme on a live channel: logo or heading, title, times with a progress
 * bar, description and room for two buttons. The panel works out its defaults first, builds one
 * set of styles from them, and hands that set to the time bar; the picture uses only the fixed
 * styles at the foot. With showImage the header and the time bar lie on the picture and the title
 * follows below it, otherwise the three simply stack. The buttons themselves come from the
 * caller's getButton, which is given the label, the callback and the size mode.
 */
import { memo, type ReactNode } from 'react';
import { I18nManager, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { glide, steady } from '../../../device/motion';
import { LinearGradient } from '../../../ui/components/LinearGradient';
import { Text } from '../../../ui/components/Text';
import { ChannelLogo } from './ChannelLogo';
import { ImageBackground } from './ImageBackground';
import { getImageDimensions, getProgrammeTitle, type Programme, Styles } from './liveCardStyles';
import {
  buildProgrammeStyles,
  type ProgrammeLooks,
  type ProgrammeStyles,
} from './liveProgrammeStyles';
import { CARD_ANIMATION_DURATION, CARD_ANIMATION_SCALE, DEFAULT_FOCUS_STYLES } from './metrics';
import { type DateFunction, getFormattedTimeValues } from './time';
import { useEPGProgress } from './useEPGProgress';

const DESCRIPTION_LINES = 5;

/** Draws one of the two buttons. */
export type GetButton = (
  label: string,
  onPress: (() => void) | undefined,
  isSecond: boolean,
  smallMode: boolean,
) => ReactNode;

type TimeBarProps = {
  programme: Programme;
  /** The date library of whoever draws. */
  moment: DateFunction;
  /** Empty for the date library's own way to write a time. */
  dateFormat?: string;
  liveLabel?: string;
};

/**
 * isColumn is left out because the panel derives it from smallMode and isHoverMode; a caller
 * cannot set it alone.
 */
type Props = TimeBarProps &
  Omit<ProgrammeLooks, 'isColumn'> & {
    /** Of the channel. */
    name?: string;
    logoUrl?: string;
    logoWidth?: number;
    /**
     * Used only when there is no logoUrl, and then in place of name.
     */
    headerText?: string;
    titleText?: string;
    descText?: string;
    thumbnailUrl?: string;
    primaryBtnLabel?: string;
    /** Empty for one button only. */
    secondaryBtnLabel?: string;
    onPrimaryBtnClick?: () => void;
    onSecondaryBtnClick?: () => void;
    /**
     * Without it the boxes for the buttons are still laid out, but stay empty.
     */
    getButton?: GetButton;
    /**
     * Turns animations on unless enableAnimations says otherwise, and keeps the buttons side by
     * side even in small mode.
     */
    isHoverMode?: boolean;
    enableAnimations?: boolean;
    /**
     * Changes nothing unless enableAnimations is on as well.
     */
    isFocused?: boolean;
    cardAnimationScale?: number;
    focusStyles?: ViewStyle;
    /** Laid over the panel's own, by their names. */
    customStyles?: Partial<ProgrammeStyles>;
  };

/** Times, and how far the programme is, with a word at that point. */
function TimeBar({
  programme,
  moment,
  dateFormat = 'h:mm A',
  liveLabel,
  looks,
}: TimeBarProps & { looks: ProgrammeStyles }) {
  // The hook has to stay above the early return below, since React needs the same hooks in the
  // same order on each render.
  const progress = useEPGProgress(programme);
  const dates = [programme.startDate, programme.endDate];
  // A date that cannot be parsed gives NaN, and then the whole bar is left out while the rest of
  // the panel still draws.
  if (dates.some((date) => Number.isNaN(new Date(date).getTime()))) return null;
  // The default format stands in only for undefined, so an empty one gets through to the second
  // branch.
  const { startTime, endTime } = dateFormat
    ? {
        startTime: moment(programme.startDate).format(dateFormat),
        endTime: moment(programme.endDate).format(dateFormat),
      }
    : getFormattedTimeValues(programme, moment);
  // Read while rendering, so the word goes away with the first render after the end, not at the
  // very moment. An end equal to now does not yet count as over.
  const isOver = new Date(programme.endDate).getTime() < Date.now();
  // A progress of 0.25 fills 25% of the track and makes the point at least that wide, with the
  // label at its end. Being under 0.5, it also gets progressLiveEarly, whose negative margin
  // pushes the label on past that end.
  return (
    <View style={looks.timeBar}>
      <View style={looks.timeTextWrapper}>
        <Text style={looks.timeText}>{startTime}</Text>
        <Text style={looks.timeText}>{endTime}</Text>
      </View>
      <View style={looks.track}>
        <View style={[looks.fill, { width: `${progress * 100}%` }]} />
        <View style={[styles.point, { minWidth: `${progress * 100}%` }]}>
          <Text style={[looks.progressLive, progress < 0.5 && looks.progressLiveEarly]}>
            {isOver ? '' : liveLabel}
          </Text>
        </View>
      </View>
    </View>
  );
}

type PictureProps = { uri?: string; width?: number; children: ReactNode };

/** The picture of the programme, darker towards its foot, with what stands on it. */
function Picture({ uri, width, children }: PictureProps) {
  const { imageWidth, imageHeight } = getImageDimensions(width);
  // Later children paint over earlier ones: first the fade to the foot, then the dark corner
  // behind the logo, then a faint white wash if there is no picture, and the content on top.
  // Without a picture the corner gradient runs from transparent to transparent and the content is
  // centred.
  return (
    <ImageBackground
      source={{ uri }}
      width={imageWidth}
      height={imageHeight}
      animatedViewStyle={styles.sides}
    >
      <LinearGradient
        colors={['rgba(23, 23, 23, 0)', '#171717']}
        locations={[0.3, 0.88]}
        style={styles.layer}
      />
      <LinearGradient
        colors={[uri ? 'black' : 'transparent', 'transparent']}
        locations={[0, 0.5]}
        start={CORNER}
        end={OPPOSITE_CORNER}
        style={styles.layer}
      />
      {!uri && <View style={[styles.layer, styles.noPicture]} />}
      <View style={[styles.content, uri ? styles.corner : styles.centred]}>{children}</View>
    </ImageBackground>
  );
}

/** What is on a live channel, and two ways to watch it. It knows nothing of the app that draws it. */
export const LiveEPGProgramme = memo(function LiveEPGProgramme(props: Props) {
  // memo compares props one by one by identity, so a caller that makes a new programme,
  // customStyles or callback on each render gets a redraw each time.
  const {
    programme,
    logoUrl,
    logoWidth = Styles.LOGO_SIZE,
    primaryBtnLabel = 'PLAY FROM LIVE',
    secondaryBtnLabel = 'PLAY FROM BEGINNING',
    getButton,
    smallMode = Platform.OS === 'ios' || Platform.OS === 'android',
    isHoverMode = false,
    enableAnimations = isHoverMode,
    isFocused = false,
    cardAnimationScale = CARD_ANIMATION_SCALE,
    focusStyles = DEFAULT_FOCUS_STYLES,
    customStyles,
  } = props;
  // smallMode comes after the spread so that the platform's default replaces an undefined prop. On
  // a phone without hover mode this gives small sizes and buttons in a column.
  const looks = buildProgrammeStyles(
    { ...props, smallMode, isColumn: smallMode && !isHoverMode },
    customStyles,
  );
  // An empty thumbnailUrl also falls back to the programme's own.
  const uri = props.thumbnailUrl || programme.thumbnailUrl;
  const timeBar = <TimeBar {...props} looks={looks} />;
  // The default logo width of 2.7 em doubles to 5.4 em when no picture address is found. The test
  // is on uri, not on showImage, so a panel that shows no picture but has an address keeps the
  // single width.
  const header = logoUrl ? (
    // Without a picture of its own, the programme is known by its channel.
    <ChannelLogo url={logoUrl} width={logoWidth * (uri ? 1 : 2)} />
  ) : (
    <Text style={looks.textHeader}>{props.headerText || props.name}</Text>
  );
  const title = (
    <View style={looks.textTitleView}>
      <Text style={looks.textTitle}>{getProgrammeTitle(props.titleText, programme)}</Text>
    </View>
  );
  const hasFocusLook = enableAnimations && isFocused;
  const scale = hasFocusLook ? cardAnimationScale : 1;
  // Later styles win, so focusStyles goes over the wrapper's looks, those from customStyles
  // included, and a transform in it would replace the scale. With animations on, the transform is
  // also set at scale 1, so focus changes its value instead of adding or removing it.
  return (
    <View
      style={[
        looks.programmeWrapper,
        enableAnimations && [growing, steady, { transform: [{ scale }] }],
        hasFocusLook && focusStyles,
      ]}
    >
      {props.showImage ? (
        <>
          <Picture uri={uri} width={props.cardWidth}>
            {header}
            {timeBar}
          </Picture>
          {title}
        </>
      ) : (
        <>
          {header}
          {title}
          {timeBar}
        </>
      )}
      <View style={looks.textDescView}>
        <Text numberOfLines={DESCRIPTION_LINES} style={looks.textDesc}>
          {props.descText || programme.description}
        </Text>
      </View>
      <View style={looks.buttons}>
        <View style={looks.button}>
          {getButton?.(primaryBtnLabel, props.onPrimaryBtnClick, false, smallMode)}
        </View>
        {secondaryBtnLabel ? (
          <View style={looks.button}>
            {getButton?.(secondaryBtnLabel, props.onSecondaryBtnClick, true, smallMode)}
          </View>
        ) : null}
      </View>
    </View>
  );
});

/** Where a line begins, which is where the logo stands. */
const CORNER = { x: I18nManager.isRTL ? 1 : 0, y: 0 };
/**
 * From left to right the gradient runs from (0, 0) to (1, 1), from right to left from (1, 0) to
 * (0, 1). The direction is read once, when the module loads.
 */
const OPPOSITE_CORNER = { x: 1 - CORNER.x, y: 1 };
const growing = glide('transform', CARD_ANIMATION_DURATION);

const { em } = Styles;

/**
 * Nothing here depends on props, so one set serves every panel. The point is only as high as the
 * track, and the taller label is centred in it, so it sticks out equally above and below.
 */
const styles = StyleSheet.create({
  // Ends where the fill does, but is never narrower than the word, which so stays on the bar.
  point: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  layer: StyleSheet.absoluteFill,
  sides: { borderColor: 'transparent', borderLeftWidth: em(0.0333), borderRightWidth: em(0.0333) },
  content: { flex: 1, marginTop: em(0.33), marginHorizontal: em(0.33) },
  corner: { alignItems: 'flex-start', paddingTop: Styles.GUTTER_SMALL / 2 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  noPicture: { backgroundColor: '#FFFFFF', opacity: 0.1 },
});
