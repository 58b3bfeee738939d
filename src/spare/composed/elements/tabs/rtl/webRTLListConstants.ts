import { EContentType } from '../../../../../data/content/enums';

/** Content whose cards have a shape of their own. */
export const CardTypes = {
  PLAYLIST: EContentType.PLAYLIST,
  VOD_PLAYLIST: EContentType.VOD_PLAYLIST,
  SECTION: EContentType.SECTION_LINK,
  EPG: EContentType.EPG,
  VOD_SERIES: EContentType.VOD_SERIES,
} as const;

export const PADDING_SIZE = 10;
/** How often lists hear of their scrolling, in milliseconds. */
export const scrollThrottle = 300;
export const overscanCount = 3;
export const totalHorizontalItems = 6;
export const totalVerticalItems = 3;

/** Records at the ends of a list that take room but no focus. */
export const PLACEHOLDER_ITEM_ID = { HEADER: 'Header', FOOTER: 'Footer' } as const;
export const HEADER_PLACEHOLDER = { id: PLACEHOLDER_ITEM_ID.HEADER };
export const FOOTER_PLACEHOLDER = { id: PLACEHOLDER_ITEM_ID.FOOTER };
