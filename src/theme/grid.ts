import { Styles } from './styles';

/** How many cards fit; measured once, as the window of a television does not change. */

const across = (margins: number, card: number) =>
  Math.floor((Styles.DEVICE_WIDTH - margins) / card);

const { GUTTER, SIDEBAR_EXPANDED } = Styles;

export const CARDS_PER_ROW = across(
  Styles.SIDEBAR_COLLAPSED + 2 * GUTTER,
  Styles.CARD_WIDTH + Styles.GUTTER_SMALLER,
);
export const ACCOUNT_PAGE_CARDS_PER_ROW = across(
  SIDEBAR_EXPANDED + 2 * GUTTER,
  Styles.CARD_WIDTH + Styles.GUTTER_BIG,
);
export const PARTITIONS_PAGE_CARDS_PER_ROW = across(
  SIDEBAR_EXPANDED + 2 * GUTTER,
  Styles.CARD_WIDTH_SMALLER + 2 * GUTTER,
);
/** Two more than fit, so that a row never ends at the edge of the screen. */
export const SECTION_CARDS_PER_ROW =
  across(Styles.GUTTER_LARGE, Styles.SECTION_CARD_WIDTH + Styles.GUTTER_BIG) + 2;
export const ACCOUNT_CARDS_PER_PAGE = ACCOUNT_PAGE_CARDS_PER_ROW * 4;
