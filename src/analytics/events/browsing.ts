/** Events of sections, lists and the guide. */

export const SectionEvents = {
  CTA_PRIMARY: 'section.cta.primary',
  CTA_SECONDARY: 'section.cta.secondary',
  LOAD_MORE: 'section.more',
  CLICK_PRIMARY_CTA: 'section.primary',
  CLICK_SECONDARY_CTA: 'section.secondary',
  CLICK_MORE: 'section.more',
} as const;

/**
 * The first segment tells a playlist's card click from the same action in favorites or history.
 */
export const PlaylistEvents = {
  CARD_CLICK: 'playlist.card.click',
  CTA_PRIMARY: 'playlist.cta.primary',
  CTA_SECONDARY: 'playlist.cta.secondary',
  LOAD_MORE: 'playlist.more',
} as const;

export const FavoritesEvents = {
  CARD_CLICK: 'favorites.card.click',
  LOAD_MORE: 'favorites.more',
  ADD: 'favorites.add',
  REMOVE: 'favorites.remove',
} as const;

export const HistoryEvents = {
  CARD_CLICK: 'history.card.click',
  LOAD_MORE: 'history.more',
} as const;

/**
 * QUERY is the bare word 'search'. Overrides match whole names, so switching it off leaves
 * 'search.open' and the others untouched.
 */
export const SearchEvents = {
  QUERY: 'search',
  RESULTS: 'search.results',
  CLICK: 'search.results.click',
  OPEN: 'search.open',
} as const;
