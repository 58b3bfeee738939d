/** Events that no screen reports yet. */

export const AppEvents = {
  SESSION_START: 'session.start',
} as const;

/**
 * `AnalyticsEvents` spreads this module after the account, browsing, video and app catalogues. An
 * export added here under a name that one of those uses would replace that whole object, not merge
 * with it.
 */
export const ReviewEvents = {
  POPUP_NEGATIVE_CLICK: 'review.popup.negative.click',
  POPUP_POSITIVE_CLICK: 'review.popup.positive.click',
  POPUP_ASK_AGAIN_CLICK: 'review.popup.ask-again.click',
  POPUP_SHOWN: 'review.popup.shown',
  NATIVE_REVIEW_SHOWN: 'review.native.shown',
} as const;

export const MenuEvents = {
  MENU_CLICK: 'menu.click',
} as const;

/**
 * The second part of each string names the area. Profile and address both have edited, submitted
 * and error, so the last part alone does not identify an event.
 */
export const AccountEvents = {
  DELETE_STARTED: 'account.delete.started',
  DELETE_NEXT: 'account.delete.next',
  DELETE_CANCELLED: 'account.delete.cancelled',
  DELETE_CONSENT: 'account.delete.consent',
  DELETE_ERROR: 'account.delete.error',
  DELETE_CONFIRMED: 'account.delete.confirmed',
  TAB_CHANGED: 'account.tab.changed',
  PROFILE_EDITED: 'account.profile.edited',
  PROFILE_SUBMITTED: 'account.profile.submitted',
  PROFILE_ERROR: 'account.profile.error',
  ADDRESS_EDITED: 'account.address.edited',
  ADDRESS_SUBMITTED: 'account.address.submitted',
  ADDRESS_ERROR: 'account.address.error',
  CONSENT_UPDATED: 'account.consent.updated',
  CONSENT_ERROR: 'account.consent.error',
  PASSWORD_UPDATED: 'account.password.updated',
} as const;

/**
 * The stem is written with a hyphen, as in `live-now` and `fighter-page` below, so it cannot be
 * derived by lower-casing the name of the export.
 */
export const UserProfilesEvents = {
  SWITCH: 'user-profiles.switch',
  CREATE: 'user-profiles.create',
  DELETE: 'user-profiles.delete',
} as const;

/**
 * Matching the stem `preferences` takes in the playback quality too, whereas matching
 * `preferences.update` exactly leaves it out.
 */
export const PreferencesEvents = {
  OPEN: 'preferences.open',
  CLOSE: 'preferences.close',
  UPDATE: 'preferences.update',
  PLAYBACK_QUALITY_SET: 'preferences.playback.quality.set',
} as const;

/**
 * `CARD_CLICK` is also a key of the news and live-now catalogues; only the stem of the string
 * tells the three apart.
 */
export const CarouselEvents = {
  CARD_CLICK: 'carousel.card.click',
  PAGINATION_PREVIOUS: 'carousel.pagination.previous',
  PAGINATION_NEXT: 'carousel.pagination.next',
  CTA_PRIMARY: 'carousel.cta.primary',
  CTA_SECONDARY: 'carousel.cta.secondary',
} as const;

/**
 * The strings begin with the plural `watchlists`, unlike the name of the export, which matters
 * when searching by value.
 */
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

/**
 * `LOAD_MORE` is sent as plain `news.more`, and the live-now catalogue shortens it in the same
 * way.
 */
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

/**
 * Paging, scrolling and moving the focus each have their own next and previous. A click on a
 * programme is plain `epg.click`, with no part that names the programme.
 */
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

/**
 * Play, pause and restart occur twice, for the expanded and the mini controls; the second part of
 * the string keeps them distinct.
 */
export const ChromecastEvents = {
  CHROMECAST_EXPANDED_OPEN: 'chromecast.expanded.open',
  CHROMECAST_EXPANDED_CLOSE: 'chromecast.expanded.close',
  CHROMECAST_EXPANDED_DISCONNECTED: 'chromecast.expanded.disconnect',
  CHROMECAST_EXPANDED_SETTINGS: 'chromecast.expanded.settings',
  CHROMECAST_EXPANDED_SETTINGS_PRESSED: 'chromecast.expanded.settingsPressd',
  CHROMECAST_EXPANDED_REWIND: 'chromecast.expanded.rewind',
  CHROMECAST_EXPANDED_FORWARD: 'chromecast.expanded.forward',
  CHROMECAST_EXPANDED_PLAY: 'chromecast.expanded.play',
  CHROMECAST_EXPANDED_PAUSE: 'chromecast.expanded.pause',
  CHROMECAST_EXPANDED_RESTART: 'chromecast.expanded.restart',
  CHROMECAST_MINI_PLAY: 'chromecast.mini.play',
  CHROMECAST_MINI_PAUSE: 'chromecast.mini.pause',
  CHROMECAST_MINI_RESTART: 'chromecast.mini.restart',
} as const;

export const FullscreenEvents = {
  ON: 'fullscreen.on',
  OFF: 'fullscreen.off',
} as const;

/**
 * Values to compare with, not event names. Case matters: these are capitals, while those of `Tabs`
 * are not.
 */
export const Orientation = { LANDSCAPE: 'LANDSCAPE', PORTRAIT: 'PORTRAIT' } as const;

/**
 * `FIGHT_CARD` stands for `fightCard`, so lower-casing a key does not give its value.
 */
export const Tabs = { INFO: 'info', FIGHT_CARD: 'fightCard', SCHEDULE: 'schedule' } as const;
