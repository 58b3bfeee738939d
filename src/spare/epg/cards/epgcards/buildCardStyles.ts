import { I18nManager, StyleSheet, type TextStyle } from 'react-native';
import { DefaultStyles, Styles } from '../../../../epg/cards/epgcards/liveCardStyles';

const { em } = Styles;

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
