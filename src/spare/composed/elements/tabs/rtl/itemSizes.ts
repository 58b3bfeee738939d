import { RowTypes } from '../../../../../data/content/enums';
import type { SeasonSummary } from '../../../../../data/content/series/types';
import type { ContentItem } from '../../../../../data/content/types';
import { measureTextWidth } from '../../../../../device/measureText';
import { getActiveSceneName } from '../../../../../navigation/navigationService';
import { ROUTE_NAMES } from '../../../../../navigation/routeConstants';
import { em } from '../../../../../theme/em';
import { Styles } from '../../../../../theme/styles';
import { theme } from '../../../../../theme/theme';
import { getCardDimensions } from '../../../../../ui/cardSizes';
import { CardTypes } from './webRTLListConstants';

type Size = { width: number; height: number };

const TAB: Size = { width: em(4), height: em(3.5) };
/** Of the search screen's text field, which stands above its cards. */
const SEARCH_INPUT_HEIGHT = Styles.DEVICE_HEIGHT * 0.1;

/** A tab is as wide as its title and the room around it. */
export function getRTLSeasonTab(seasons: readonly SeasonSummary[], index = 0): Size {
  const title = seasons[index]?.title;
  if (!title) return TAB;
  const font = { fontFamily: theme.PRIMARY_FONT, fontSize: Styles.FONT_SIZE };
  return { ...TAB, width: measureTextWidth(title, font) + 2 * Styles.GUTTER };
}

/** How large the card of a record is, by what it shows. */
export function getItemSizeGeneric(
  records: readonly Pick<ContentItem, 'type'>[],
  index = 0,
  isPoster = false,
  isPlaylist = false,
  withSearchInput = false,
): Size {
  const type = records[index]?.type;
  const { width, height } = getCardDimensions({
    isPoster,
    isPlaylist: isPlaylist && (type === CardTypes.PLAYLIST || type === CardTypes.VOD_SERIES),
    isVODPlaylist: type === CardTypes.VOD_PLAYLIST,
    isSection: type === CardTypes.SECTION,
    isEPG: type === CardTypes.EPG,
  });
  const isBelowInput = withSearchInput && getActiveSceneName() === ROUTE_NAMES.Search;
  return { width, height: height + (isBelowInput ? SEARCH_INPUT_HEIGHT : 0) };
}

export const getHeaderOrFooter = <Value>(value: Value | (() => Value)): Value =>
  value instanceof Function ? value() : value;

/** How far a page moves for a row; tall rows take the place of the hero. */
export function getItemOffset(hasHero: boolean, row?: { rowType?: string }): number {
  if (!hasHero) return Styles.HERO_FULL_HEIGHT;
  const isTall = row?.rowType === RowTypes.FEATURED || row?.rowType === RowTypes.INLINE;
  return isTall ? Styles.HERO_HEIGHT : 0;
}

type Place = {
  /** Of the item, counted from the start of the list. */
  start: number;
  size: number;
  /** Where the list stands now. */
  offset: number;
  viewLength: number;
  contentLength: number;
};

/** Where a list goes to show an item: no further than needed, or to its middle from far away. */
export function getSmartOffset({ start, size, offset, viewLength, contentLength }: Place): number {
  const last = Math.max(0, Math.min(contentLength - viewLength, start));
  const first = Math.min(last, Math.max(0, start - viewLength + size));
  if (offset < first - viewLength || offset > last + viewLength) return (first + last) / 2;
  return Math.min(last, Math.max(first, offset));
}
