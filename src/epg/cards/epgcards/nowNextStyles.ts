/*
 * Builds the style sheet for a card that tells what is on now and, where there is room, what
 * follows. The size, colours and font multiplier arrive in one looks object, while gutters and
 * default borders come from the shared metrics. Font sizes are held at or above the app's least
 * size. Finished sheets stay in a map under the content of the looks object, so equal looks get
 * the very same sheet back.
 */
import { StyleSheet, type ViewStyle } from 'react-native';
import { LEAST_FONT_SIZE } from '../../../theme/em';
import { getPictureSize, Styles } from './metrics';

const LINE_HEIGHT = 1.25;

/**
 * A width of 0 falls back to the default just as a missing one does; 320 gives 320 by 180.
 */
export const getImageDimensions = (width?: number) =>
  getPictureSize(width || Styles.CARD_IMAGE_WIDTH);

type FocusStyles = Pick<ViewStyle, 'borderWidth' | 'borderColor'> & {
  borderRadius?: number;
};

export type CardLooks = {
  cardWidth: number;
  imageWidth: number;
  imageHeight: number;
  /** Whether there is room for the next programme. */
  canShowNext: boolean;
  backgroundColor: string;
  headerColor: string;
  textColor: string;
  timeColor: string;
  fontSizeMultiplier: number;
  /**
   * The resting card already has a transparent border of this width, so colouring it on focus
   * moves nothing.
   */
  focusStyles: FocusStyles;
};

function build(looks: CardLooks) {
  const { imageHeight, fontSizeMultiplier, focusStyles } = looks;
  const toFontSize = (size: number) => Math.max(LEAST_FONT_SIZE, size * fontSizeMultiplier);
  const fontSize = toFontSize(Styles.FONT_SIZE_X_SMALLEST);
  const lineHeight = fontSize * LINE_HEIGHT;
  return StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'stretch',
      width: looks.cardWidth - 2 * Styles.GUTTER_SMALLER,
      backgroundColor: looks.backgroundColor,
      borderColor: 'transparent',
      borderWidth: focusStyles.borderWidth ?? Styles.BORDER,
      borderRadius: focusStyles.borderRadius ?? Styles.BORDER_RADIUS_BIG,
    },
    texts: {
      flex: 1,
      justifyContent: 'space-evenly',
      maxHeight: imageHeight,
      overflow: 'hidden',
      paddingHorizontal: Styles.GUTTER_SMALL,
      paddingVertical: Styles.GUTTER_SMALL / 2,
    },
    now: { maxHeight: looks.canShowNext ? imageHeight / 2 : imageHeight },
    next: { maxHeight: imageHeight / 2 },
    // One line high: where it is too narrow for the whole time, "10:00 PM" reads "10:00".
    header: {
      color: looks.headerColor,
      fontSize,
      fontWeight: 'bold',
      lineHeight,
      height: lineHeight,
      overflow: 'hidden',
      marginBottom: Styles.GUTTER_SMALLER,
    },
    title: { color: looks.textColor, fontSize, overflow: 'hidden' },
    time: {
      color: looks.timeColor,
      fontSize: toFontSize(Styles.FONT_SIZE_XS_SMALLEST),
      fontWeight: 'normal',
      paddingStart: Styles.GUTTER_SMALLEST,
    },
  });
}

const built = new Map<string, ReturnType<typeof build>>();

/** Cards that look the same share their styles: to make them for each one holds up a new row. */
export function buildStyles(looks: CardLooks) {
  // Whatever build reads must be part of looks, or two different cards would share one sheet. The
  // order of the fields counts too: equal values written in another order make a second sheet.
  const key = JSON.stringify(looks);
  const styles = built.get(key) ?? build(looks);
  built.set(key, styles);
  return styles;
}
