/*
 * Turns the looks a caller may choose into the full set of named styles for the live programme
 * panel. The defaults are worked out first, with font sizes that depend on the size mode and two
 * multipliers, and the caller's own styles are then merged in name by name. Nothing is cached, so
 * each call returns a new set.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { mergeDeep } from '../../../data/core/mergeDeep';
import { LEAST_FONT_SIZE } from '../../../theme/em';
import { DefaultStyles, Styles } from './liveCardStyles';

const { em } = Styles;

/**
 * The texts that can be scaled one by one. For 'live' the multiplier also changes the label's
 * height and least width, and the room above the bar.
 */
type TextName = 'description' | 'header' | 'live' | 'timeLabels' | 'title';

/** What a caller may choose of the panel's looks. */
export type ProgrammeLooks = {
  smallMode?: boolean;
  /** The picture above the texts, with the times on it. */
  showImage?: boolean;
  /** The buttons one below the other. */
  isColumn?: boolean;
  cardWidth?: number;
  headerColor?: string;
  titleColor?: string;
  descColor?: string;
  /** Of the live label too. */
  timeColor?: string;
  /**
   * Colours both the filled part of the bar and the ground of the live label. It has no default,
   * so without it neither has a background.
   */
  barColor?: string;
  backgroundColor?: string;
  textAlign?: 'left' | 'center' | 'right';
  textTransform?: TextStyle['textTransform'];
  fontSizeMultiplier?: number;
  customFontSizeMultipliers?: Partial<Record<TextName, number>>;
};

/**
 * Turns a text alignment into a place for the box around the text. The const keeps the exact
 * words, which the alignItems type asks for.
 */
const SIDES = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

/**
 * Boxes and texts are listed apart so that each name takes only the style properties of its kind.
 * A name added here must also get a default below, or the types no longer match.
 */
export type ProgrammeStyles = {
  [name in
    | 'programmeWrapper'
    | 'timeBar'
    | 'timeTextWrapper'
    | 'track'
    | 'fill'
    | 'textTitleView'
    | 'textDescView'
    | 'buttons'
    | 'button']: ViewStyle;
} & {
  [name in
    | 'textHeader'
    | 'timeText'
    | 'progressLive'
    | 'progressLiveEarly'
    | 'textTitle'
    | 'textDesc']: TextStyle;
};

function getDefaultStyles(looks: ProgrammeLooks): ProgrammeStyles {
  const { smallMode, showImage, isColumn, barColor, textAlign = 'left' } = looks;
  const { timeColor = DefaultStyles.TIME_COLOR } = looks;
  // The general and the single multiplier are multiplied: 1.5 for all and 1.2 for the title make
  // 1.8. Only a missing value counts as 1; a 0 is kept.
  const scale = (name: TextName) =>
    (looks.fontSizeMultiplier ?? 1) * (looks.customFontSizeMultipliers?.[name] ?? 1);
  // A title at scale 1.5 takes 1.5 times em(0.72) in small mode and 1.5 times FONT_SIZE_M_LARGE
  // otherwise. The live word alone also has a lower limit, LEAST_FONT_SIZE.
  const size = (name: TextName, large: number, small: number) =>
    scale(name) * (smallMode ? small : large);
  const alignItems = SIDES[textAlign];
  const padding = smallMode || showImage ? Styles.GUTTER_MEDIUM : Styles.GUTTER_LARGER;
  // Serves as height and line height of the live label, which centres its word, and half of it as
  // the margin above the track. The label sticks out above the thin bar, and that margin keeps it
  // off the times.
  const markHeight = size('live', Styles.PROGRESS_LIVE_HEIGHT, Styles.PROGRESS_LIVE_MOBILE_HEIGHT);
  // With showImage the time bar leaves the flow and sits at the foot of the picture. The buttons'
  // row has side margins of -0.5 em that cancel the 0.5 em around each button, so the outer edges
  // line up with the panel while the gap between two buttons stays. The transparent border holds
  // its place, so giving it a colour moves nothing.
  return {
    programmeWrapper: {
      width: looks.cardWidth,
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      paddingTop: showImage ? 0 : Styles.GUTTER_MEDIUM,
      paddingStart: padding,
      paddingEnd: padding,
      paddingBottom: showImage ? Styles.GUTTER_MEDIUM : Styles.GUTTER_LARGER,
      borderWidth: 1,
      borderColor: 'transparent',
      borderRadius: Styles.BORDER_RADIUS_BIG,
      backgroundColor: looks.backgroundColor ?? 'transparent',
    },
    textHeader: {
      color: looks.headerColor ?? DefaultStyles.HEADER_COLOR,
      fontSize: size('header', Styles.FONT_SIZE_M_SMALLEST, Styles.FONT_SIZE_X_SMALLEST),
      fontWeight: 'bold',
      paddingBottom: Styles.GUTTER_SMALLER,
    },
    timeBar: {
      width: '100%',
      marginVertical: em(1),
      ...(showImage && {
        position: 'absolute',
        bottom: 0,
        left: 0,
        paddingHorizontal: Styles.GUTTER_SMALL,
      }),
    },
    timeTextWrapper: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      paddingHorizontal: Styles.GUTTER_SMALL,
    },
    timeText: {
      color: timeColor,
      fontSize: size('timeLabels', em(0.63), Styles.FONT_SIZE_X_SMALLEST),
    },
    track: {
      height: Styles.PROGRESS_BAR_HEIGHT,
      marginTop: markHeight / 2,
      marginHorizontal: showImage ? em(0.3) : 0,
      borderRadius: Styles.BORDER_RADIUS_BIGGER,
      backgroundColor: DefaultStyles.PROGRESS_COLOR,
    },
    fill: {
      height: '100%',
      borderTopStartRadius: Styles.BORDER_RADIUS_BIGGER,
      borderBottomStartRadius: Styles.BORDER_RADIUS_BIGGER,
      backgroundColor: barColor,
    },
    progressLive: {
      flexShrink: 0,
      minWidth: em(scale('live') + 1),
      paddingHorizontal: em(smallMode ? 0.3 : 0.5),
      borderRadius: em(0.1),
      overflow: 'hidden',
      backgroundColor: barColor,
      color: timeColor,
      fontSize: Math.max(LEAST_FONT_SIZE, size('live', em(0.43), em(0.36))),
      fontWeight: '700',
      lineHeight: markHeight,
      // It stays, without its word, once the programme is over.
      height: markHeight,
      textAlign: 'center',
      textTransform: looks.textTransform ?? 'uppercase',
    },
    // In the first half it leaves more of the short fill in sight.
    progressLiveEarly: {
      marginEnd: -(Styles.FONT_SIZE_XS_SMALLEST * scale('live') + em(0.6)),
    },
    textTitleView: {
      width: '100%',
      alignItems,
      marginTop: Styles.GUTTER_MEDIUM,
      marginBottom: Styles.GUTTER_SMALL,
    },
    textTitle: {
      color: looks.titleColor ?? DefaultStyles.TITLE_COLOR,
      fontSize: size('title', Styles.FONT_SIZE_M_LARGE, em(0.72)),
      textAlign,
    },
    textDescView: {
      width: '100%',
      alignItems,
      marginTop: showImage ? Styles.GUTTER_SMALL : Styles.GUTTER_MEDIUM,
      marginBottom: showImage ? Styles.GUTTER_MEDIUM : Styles.GUTTER_LARGER,
    },
    textDesc: {
      color: looks.descColor ?? DefaultStyles.DESC_COLOR,
      fontSize: size('description', em(0.744), em(0.575)),
    },
    buttons: {
      flexDirection: isColumn ? 'column' : 'row',
      flexWrap: 'wrap',
      alignSelf: isColumn ? 'center' : 'stretch',
      justifyContent: 'space-between',
      marginHorizontal: em(-0.5),
    },
    button: {
      flexGrow: 1,
      minWidth: isColumn ? em(7.5) : undefined,
      marginHorizontal: em(0.5),
      marginBottom: em(0.6),
    },
  };
}

/** The panel's own styles, with the caller's laid over them by name. */
export function buildProgrammeStyles(
  looks: ProgrammeLooks,
  customStyles: Partial<ProgrammeStyles> = {},
): ProgrammeStyles {
  const styles = getDefaultStyles(looks);
  // The names come from the defaults, so an unknown name in customStyles is dropped.
  const names = Object.keys(styles) as (keyof ProgrammeStyles)[];
  // Runs for every name, also where the caller gave nothing and the second argument is undefined.
  const entries = names.map((name) => [name, mergeDeep(styles[name], customStyles[name])]);
  return StyleSheet.create(Object.fromEntries(entries));
}
