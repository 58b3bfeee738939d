import { I18nManager, StyleSheet, type TextStyle } from 'react-native';
import { Styles as CardStyles, em, getPictureSize } from './metrics';

/** What the two cards of a live programme have in common. */

export const Styles = {
  ...CardStyles,
  em,
  BORDER_RADIUS_BIGGER: em(0.33),
  BORDER_RADIUS_BIGGEST: em(0.66),
  PROGRESS_BAR_HEIGHT: em(0.2),
  PROGRESS_LIVE_HEIGHT: em(1),
  PROGRESS_LIVE_MOBILE_HEIGHT: em(0.8),
  CARD_IMAGE_WIDTH: em(3.7),
  FONT_SIZE_M_LARGE: em(1.8),
  FONT_SIZE_M_SMALLEST: em(0.8),
  GUTTER_LARGER: em(2),
  GUTTER_LARGE: em(1.3),
  GUTTER_MEDIUM: em(1),
  LOGO_SIZE: em(2.7),
  BUTTON_WIDTH: em(8),
};

export const DefaultStyles = {
  HEADER_ON_NOW_COLOR: '#A8A8A8',
  HEADER_COLOR: '#FFFFFF',
  TITLE_COLOR: '#FFFFFF',
  DESC_COLOR: '#FFFFFF',
  TIME_COLOR: '#FFFFFF',
  DESC_LABEL_COLOR: '#B1B1B1',
  /** Of the part of the bar that is still to come. */
  PROGRESS_COLOR: '#595959',
};

export type Programme = {
  startDate: number | string;
  endDate: number | string;
  duration?: number;
  episode?: string;
  programme?: string;
  title?: string;
  description?: string;
  thumbnailUrl?: string;
};

export const getProgrammeTitle = (
  titleText: string | undefined,
  { episode, programme, title }: Programme,
) => titleText || episode || programme || title;

export const getImageDimensions = (width?: number) =>
  getPictureSize(width || Styles.CARD_IMAGE_WIDTH);

type CardLooks = {
  imageHeight: number;
  fontSizeMultiplier: number;
  headerColor: string;
  titleColor: string;
  descLabelColor: string;
  descColor: string;
  timeColor: string;
  barColor?: string;
  backgroundColor: string;
  /** From 0 to 1. */
  progress: number;
  isRtl: boolean;
  /** Whether the viewer can open the description. */
  canOpen: boolean;
};

/** What the looks of the card depend on; the rest stands with the card. */
export function buildCardStyles(looks: CardLooks) {
  const textAlign = looks.isRtl ? 'right' : 'left';
  const fontSize = Styles.FONT_SIZE_M_SMALLEST * looks.fontSizeMultiplier;
  const text = (color: string): TextStyle => ({ color, fontSize, textAlign });
  return {
    ...StyleSheet.create({
      card: { backgroundColor: looks.backgroundColor },
      texts: { minHeight: looks.imageHeight, cursor: looks.canOpen ? 'pointer' : 'auto' },
      onNow: text(DefaultStyles.HEADER_ON_NOW_COLOR),
      header: {
        ...text(looks.headerColor),
        fontWeight: '700',
        paddingBottom: Styles.GUTTER_SMALLER,
      },
      title: {
        ...text(looks.titleColor),
        fontWeight: '900',
        marginTop: Styles.GUTTER_SMALL / 2,
      },
      toggle: { flexDirection: looks.isRtl === I18nManager.isRTL ? 'row' : 'row-reverse' },
      descLabel: { ...text(looks.descLabelColor), flexShrink: 1 },
      desc: { ...text(looks.descColor), paddingTop: em(0.16) },
      startTime: { color: looks.timeColor, fontSize },
      endTime: { color: looks.timeColor, fontSize, textAlign: 'right' },
    }),
    // Not for the sheet, which would keep the width of every minute.
    fill: { width: `${looks.progress * 100}%`, backgroundColor: looks.barColor } as const,
  };
}
