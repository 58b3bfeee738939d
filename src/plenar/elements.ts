/** The kinds of elements that pages are composed of. */
export const ElementType = {
  BUCKET: 'bucket',
  BUTTON: 'button',
  BUTTON_LIST: 'buttonList',
  CARD: 'card',
  CARD_LIST: 'cardList',
  COUNTDOWN: 'countdown',
  FILTER_LIST: 'filterList',
  SORT_LIST: 'sortList',
  FILTER: 'filter',
  GRID_BLOCK: 'gridBlock',
  GROUP_LIST: 'groupList',
  ICON: 'icon',
  IMAGE_OVERLAY: 'imageOverlay',
  HEADER: 'header',
  HERO: 'hero',
  IMAGE: 'image',
  LIVE_INDICATOR: 'liveIndicator',
  PROGRESS_BAR: 'progressBar',
  SEARCH: 'search',
  SECTION_HEADER: 'sectionHeader',
  SERIES: 'series',
  TAG_LIST: 'tagList',
  TAG: 'tag',
  TEXT_BLOCK: 'textBlock',
  /** Draws nothing. */
  NULL: 'null',
} as const;

/** What elements ask of the page they stand on. */
export const ActionType = {
  APPLY_FILTER: 'APPLY_VIEW_FILTER',
  CARDLIST_PAGE_NEXT: 'CARDLIST_PAGE_NEXT',
  CLEAR_FILTERS: 'CLEAR_FILTERS',
  TOGGLE_FILTER: 'TOGGLE_FILTER',
  TOGGLE_SORT: 'TOGGLE_SORT',
  DOWNLOAD: 'download',
  FAVOURITES: 'favourites',
  PLAY: 'play',
  SIGN_IN: 'signIn',
  RESTART: 'restart',
  ROUTE: 'route',
  SEARCH: 'search',
  SHARE: 'share',
  SORT: 'APPLY_SORT',
  WATCHLIST: 'watchlist',
  TRAILER: 'trailer',
} as const;

/**
 * The values, not the keys, are the strings to compare with: ICON_PRIMARY stands for
 * "icon-primary", with a hyphen and in lower case.
 */
export const ButtonType = {
  PRIMARY: 'primary',
  SECONDARY: 'secondary',
  TERTIARY: 'tertiary',
  ICON_PRIMARY: 'icon-primary',
  ICON_SECONDARY: 'icon-secondary',
} as const;

/**
 * "as const" keeps the values as literal types, so a misspelt one fails in type checking where a
 * union of them is expected.
 */
export const CardListType = {
  GRID: 'grid',
  VERTICAL: 'vertical',
  HORIZONTAL: 'horizontal',
} as const;

/**
 * Upper and lower case are mixed here, "PLAYLIST" and "VOD" beside "season", so a comparison must
 * keep the exact case. Some strings occur in the other lists too: "series" is also an element and
 * "watchlist" also an action, so the string alone doesn't tell which list it came from.
 */
export const ComposedContentType = {
  PLAYLIST: 'PLAYLIST',
  SEASON: 'season',
  SERIES: 'series',
  VOD: 'VOD',
  WATCHLIST: 'watchlist',
} as const;
