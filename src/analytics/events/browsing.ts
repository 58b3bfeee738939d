/** Events of sections, lists and the guide. */

export const CarouselEvents = {
  CARD_CLICK: 'carousel.card.click',
  PAGINATION_PREVIOUS: 'carousel.pagination.previous',
  PAGINATION_NEXT: 'carousel.pagination.next',
  CTA_PRIMARY: 'carousel.cta.primary',
  CTA_SECONDARY: 'carousel.cta.secondary',
} as const;

export const SectionEvents = {
  CTA_PRIMARY: 'section.cta.primary',
  CTA_SECONDARY: 'section.cta.secondary',
  LOAD_MORE: 'section.more',
  CLICK_PRIMARY_CTA: 'section.primary',
  CLICK_SECONDARY_CTA: 'section.secondary',
  CLICK_MORE: 'section.more',
} as const;

export const PlaylistEvents = {
  CARD_CLICK: 'playlist.card.click',
  CTA_PRIMARY: 'playlist.cta.primary',
  CTA_SECONDARY: 'playlist.cta.secondary',
  LOAD_MORE: 'playlist.more',
} as const;

export const WatchlistEvents = {
  ADD_TO_LIST: 'watchlists.add.to.list',
  REMOVE_FROM_LIST: 'watchlists.remove.from.list',
  CREATE: 'watchlists.create',
  DELETE: 'watchlists.delete',
  RENAME: 'watchlists.rename',
  SHARE: 'watchlists.share',
  MORE_CONTENT: 'watchlists.more.content',
  MORE_LISTS: 'watchlists.more.lists',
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

export const NewsEvents = {
  CARD_CLICK: 'news.card.click',
  LOAD_MORE: 'news.more',
} as const;

export const LiveNowEvents = {
  OPEN: 'live-now.open',
  CLOSE: 'live-now.close',
  CARD_CLICK: 'live-now.card.click',
  LOAD_MORE: 'live-now.more',
} as const;

export const SearchEvents = {
  QUERY: 'search',
  RESULTS: 'search.results',
  CLICK: 'search.results.click',
  OPEN: 'search.open',
} as const;

export const FighterPageEvents = {
  CATEGORY: 'fighter-page.category',
  PROFILE: 'fighter-page.profile',
  VIDEO: 'fighter-page.video',
} as const;

export const PromoEvents = {
  VIEW: 'promo.view',
  CLICK: 'promo.click',
  DISMISS: 'promo.dismiss',
} as const;

export const PlayButtonEvents = {
  PLAY_FROM_LIVE_BUTTON: 'play.from.live.button',
  PLAY_FROM_BEGINNING_BUTTON: 'play.from.beginning.button',
} as const;

export const CalendarEvents = {
  ADD_TO_CALENDAR: 'calendar.add',
} as const;

export const EpgEvents = {
  PROGRAMME_CLICK: 'epg.click',
  PAGINATE_NEXT: 'epg.pagination.next',
  PAGINATE_PREVIOUS: 'epg.pagination.previous',
  SCROLL_NEXT: 'epg.scroll.next',
  SCROLL_PREVIOUS: 'epg.scroll.previous',
  FOCUS_NEXT: 'epg.focus.next',
  FOCUS_PREVIOUS: 'epg.focus.previous',
  FAVOURITES_ADD: 'epg.favourites.add',
  FAVOURITES_REMOVE: 'epg.favourites.remove',
  SIDEBAR_CLICK: 'epg.sidebar.click',
} as const;
