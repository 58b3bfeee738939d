import { Platform } from '../../../core/platform/Platform';
import { Styles } from '../../../ui/theme/styles';

/** Lies inside the lists, so that a focused card at the edge is not cut off; heroes keep it too. */
const PAGE_MARGIN = Platform.isWebBased ? Styles.GUTTER : Styles.GUTTER_BIG;

export const TITLE_START = PAGE_MARGIN + Styles.GUTTER;
/** Of a card within its margin. */
const CARD_INSET = Styles.GUTTER_SMALL + 1;
/** The cards begin where their title does. */
export const CARDS_START = TITLE_START - CARD_INSET;
