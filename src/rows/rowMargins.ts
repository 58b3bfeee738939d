import { Styles } from '../theme/styles';

/**
 * Where the texts of heroes and rows begin. The margin lies inside the lists, so that a focused card
 * at the edge is not cut off.
 */
export const TITLE_START = Styles.GUTTER_BIG + Styles.GUTTER;
/** Of a card within its margin. */
export const CARD_INSET = Styles.GUTTER_SMALL + 1;
/** The cards begin where their title does. */
export const CARDS_START = TITLE_START - CARD_INSET;
