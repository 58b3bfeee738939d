/** Fixed element ids by which tests find the parts of a screen; automation outside relies on them. */

export const GENERIC_TEST_ID = {
  TRASH_ICON: 'trash-icon',
  PLAY_ICON: 'play-icon',
  MICROPHONE_ICON: 'microphone-icon',
  LOADING_ICON: 'loading-icon',
  BUTTON: 'button',
  BUTTON_PREFIX: 'button-',
  SELECTED_TAG: '-selected',
  FOCUS_ELEMENT: 'focus-element',
  CARD: 'card',
  MAIN_LOGO: 'main-logo',
  LIVE_BADGE: 'LIVE_BADGE',
  COMPOSED_GROUP_LIST: 'ComposedGroupList',
  ALERT_MESSAGE: 'alert-message',
  RESET_SETTINGS: 'reset-settings',
  ROOT: 'root',
  SPLASH: 'Splash',
  CONTENT_CONTAINER: 'contentContainer',
  CONTENT_LIST: 'contentList',
  HEADER_TEXT: 'header-text',
  SUB_HEADER_TEXT: 'subheader-text',
  BIG_WRAPPER: 'big-wrapper',
  LINEAR_GRADIENT: 'linear-gradient',
  TEST_ID: 'test-id',
  LOAD_MORE: 'loadMore',
} as const;

/**
 * An object even for a single id, like its neighbours. With "as const" the type of the value is
 * the literal 'sidebar-menu', not just string.
 */
export const SIDE_BAR_MENU_ID = {
  SIDE_BAR_MENU: 'sidebar-menu',
} as const;

/**
 * ERROR_BUTTON is a whole id with a plural "s", while ERROR_BUTTON_PREFIX stops at its hyphen and
 * needs an ending. A search for ids that start with 'error-button' matches both kinds.
 */
export const GENERIC_ERROR_TEST_ID = {
  ERROR_BUTTON: 'error-buttons',
  ERROR_MESSAGE: 'error-message',
  ERROR_BUTTON_PREFIX: 'error-button-',
  ERROR_MESSAGE_HEADER_GENERIC: 'error-heading',
  ERROR_SUB_HEADER_GENERIC: 'error-sub-header',
  NO_CONTENT_MESSAGE: 'noContentAvailable',
} as const;

/**
 * The title has a second id for the failed state, so a test can tell the two states apart by id
 * alone. Match the whole id: the plain one is also the beginning of the other.
 */
export const FAVOURITE_PAGE_ID = {
  TITLE: 'favourite-screen-title',
  ERROR_TITLE: 'favourite-screen-title-if-error',
} as const;

export const LANGUAGE_TOGGLE_OVERLAY_ID = {
  TITLE: 'language-toggle-overlay-title',
} as const;

/**
 * Follows the pairs of the favourites page and adds an id for the message. Here too
 * 'history-screen-title' is the beginning of the error title's id.
 */
export const HISTORY_PAGE_ID = {
  TITLE: 'history-screen-title',
  ERROR_TITLE: 'history-screen-title-if-error',
  ERROR_MESSAGE: 'history-error-message-if-error',
} as const;

/**
 * Two of the values are in capitals and the rest in small letters with hyphens. Ids are compared
 * letter by letter, so evening out the spelling would change them.
 */
export const VIDEO_PLAYER_ID = {
  VIDEO_OVERLAY_PLAY_RESUME_BUTTON: 'video-overlay-play-resume-button',
  VIDEO_PLAYER_CONTROLS: 'video-player-controls',
  VIDEO_WRAPPER: 'VIDEO_WRAPPER',
  LIVE_START_PROMPT: 'LIVESTARTPROMPT',
  VIDEO_PLAYER_CONTEXT: 'video-player-context',
} as const;

/**
 * Keys don't foretell the values: the button is 'watchlist-add-button', but the overlay is
 * 'add-to-watchlist-overlay'. Refer to the constant instead of building the string.
 */
export const INTERSTITIAL_PAGE_ID = {
  ADD_TO_WATCHLIST_BUTTON: 'watchlist-add-button',
  ADD_TO_WATCHLIST_OVERLAY: 'add-to-watchlist-overlay',
  DUPLICATED_ITEM_MESSAGE: 'duplicated-item-message',
  ADDED_TO_WATCHLIST_SUCCESS_MESSAGE: 'added-to-watchlist-success',
} as const;

export const PLAYLIST_PAGE_ID = {
  PLAYLIST_LOADING: 'playlist-loading',
} as const;

/**
 * DATE_SELECTOR_WRAPPER has no hyphens, so a search for ids that start with 'epg-' finds the time
 * but not the selector.
 */
export const EPG_PAGE_ID = {
  NO_PROGRAMMES_MESSAGE: 'no-programmes-message',
  DATE_SELECTOR_WRAPPER: 'EPGDateSelectorWrapper',
  TIME: 'epg-time',
} as const;

/**
 * 'edit-watchlist-button' is contained in 'cancel-edit-watchlist-button'. A search by part of an
 * id would find the cancel button as well, so these two need an exact match.
 */
export const WATCHLIST_PAGE_ID = {
  WATCHLIST_NO_CONTENT_MESSAGE: 'watchlist-no-content',
  EDIT_WATCHLIST_BUTTON: 'edit-watchlist-button',
  CANCEL_EDIT_WATCHLIST_BUTTON: 'cancel-edit-watchlist-button',
  MY_WATCHLIST_TITLE: 'my-watchlist-title',
  WATCHLIST_CONTENT: 'watchlist-content',
  WATCHLIST_SELECTION_SCREEN: 'watchlist-selection-screen',
  WATCHLIST_NAME: 'watchlist-name',
} as const;

/**
 * The values start with 'content-card-', not with the word in the constant's name.
 */
export const DEFAULT_CARD_ID = {
  IMAGE: 'content-card-image',
  DESCRIPTION: 'content-card-description',
  TITLE: 'content-card-title',
} as const;

export const LIVE_CARD_ID = {
  TITLE: 'live-card-title',
} as const;

/**
 * The badge leaves out the word "card", so the beginning 'season-card-' finds the title and the
 * thumbnail but not the count.
 */
export const SEASON_CARD_ID = {
  TITLE: 'season-card-title',
  VOD_COUNT_BADGE: 'season-vod-count-badge',
  THUMBNAIL: 'season-card-thumbnail',
} as const;

/**
 * The key THUMBNAIL_IMAGE stands for 'vod-card-thumbnail' here, without the '-image' ending that
 * the series and playlist cards have.
 */
export const VOD_CARD_ID = {
  TITLE: 'vod-card-title',
  DURATION: 'vod-card-duration',
  THUMBNAIL_IMAGE: 'vod-card-thumbnail',
  PADLOCK: 'vod-card-padlock',
} as const;

/**
 * Thumbnail, title image and poster have ids of their own, so a test can tell which picture a card
 * shows.
 */
export const SERIES_CARD_ID = {
  TITLE: 'series-card-title',
  DESCRIPTION: 'series-card-description',
  THUMBNAIL_IMAGE: 'series-card-thumbnail-image',
  TITLE_IMAGE: 'series-card-title-image',
  POSTER_IMAGE: 'series-card-poster-image',
  SEASON_COUNT_BADGE: 'series-season-count-badge',
} as const;

/**
 * Has the same keys as the series card except for the badge, which is named for videos here and
 * for seasons there.
 */
export const PLAYLIST_CARD_ID = {
  DESCRIPTION: 'playlist-card-description',
  TITLE: 'playlist-card-title',
  THUMBNAIL_IMAGE: 'playlist-card-thumbnail-image',
  TITLE_IMAGE: 'playlist-card-title-image',
  POSTER_IMAGE: 'playlist-card-poster-image',
  VOD_COUNT_BADGE: 'playlist-vod-count-badge',
} as const;

/**
 * 'pin-login-pin' is also the beginning of 'pin-login-pin-instruction', so a search by prefix
 * returns the code and its explanation together.
 */
export const AUTHORIZATION_PAGE_ID = {
  PIN_LOGIN_PIN: 'pin-login-pin',
  SIGN_IN_BUTTON: 'signin-button',
  PIN_LOGIN_INSTRUCTION: 'pin-login-instruction',
  PIN_LOGIN_URL_LINK: 'pin-login-login-url-link',
  PIN_LOGIN_PIN_INSTRUCTION: 'pin-login-pin-instruction',
  PIN_LOGIN_SWITCH_TO_EMAIL: 'pin-login-switch-to-email',
  EMAIL_FIELD: 'email-field',
  LOGIN_FORM: 'login-form',
  SIGN_UP_BUTTON: 'signup-button',
  PASSWORD_FIELD: 'password-field',
  LOGIN_SUBMISSION_BUTTON: 'login-submission-button',
  LOGIN_FORGET_PASSWORD_BUTTON: 'login-forgot-password-button',
} as const;

/**
 * Ends like the login form's 'email-field' but is longer, which keeps the two fields apart when
 * the whole id is compared.
 */
export const FORGOT_PASSWORD_PAGE_ID = {
  EMAIL_FIELD: 'forgot-password-email-field',
} as const;

export const SEARCH_PAGE_ID = {
  SEARCH_BAR: 'search-bar',
  SEARCH_BUTTONS: 'search-buttons',
  SEARCH_INPUT: 'search-input',
} as const;

/**
 * The key says FILTER in the singular, the value 'clear-filters-button' has the plural.
 */
export const SEARCH_FILTERS_MENU_ID = {
  FILTER_MENU: 'filter-menu',
  CLEAR_FILTER_BUTTON: 'clear-filters-button',
  FILTER_OPTIONS: 'filter-options',
} as const;

/**
 * The row prefix is incomplete by itself and needs an ending. 'no-results-error' is the header,
 * and also the beginning of the id of the line below it.
 */
export const SEARCH_RESULTS_ID = {
  SEARCH_RESULTS_CARD_ROW_PREFIX: 'card-grid-row-',
  SEARCH_RESULTS_LIST: 'search-result-list',
  NO_RESULTS_ERROR_SUB_HEADER: 'no-results-error-sub-header',
  NO_RESULTS_ERROR_HEADER: 'no-results-error',
} as const;

/**
 * CHARACTER_PREFIX needs an ending that tells the keys apart: with "a" added it reads
 * 'character-id-a'.
 */
export const KEYBOARD_ID = {
  CHARACTER_PREFIX: 'character-id-',
  KEYBOARD_CONTAINER: 'keyboard-container',
  TEXT_PREVIEW: 'text-preview',
} as const;

export const HERO_GRADIENT_ID = {
  CONTAINER: 'hero-gradient-container',
  LEFT: 'hero-gradient-left',
  RIGHT: 'hero-gradient-right',
  TOP: 'hero-gradient-top',
  BOTTOM: 'hero-gradient-bottom',
} as const;

export const EVENTS_PAGE_ID = {
  EVENTS_LIST: 'events-list',
  TIME_UNIT_CONTAINER: 'time-unit-container',
} as const;

/**
 * Seven ids start with 'hero-slide'. The container and the button wrapper start with 'hero-'
 * alone, so a search for the longer beginning leaves them out.
 */
export const HERO_SLIDE_ID = {
  SLIDE: 'hero-slide',
  TITLE: 'hero-slide-title',
  DESCRIPTION: 'hero-slide-description',
  CTA_BUTTON: 'hero-slide-cta-button',
  IMAGE: 'hero-slide-image',
  NAVIGATION: 'hero-slide-navigation',
  INDICATOR: 'hero-slide-indicator',
  CONTAINER: 'hero-container',
  BUTTON_WRAPPER: 'hero-button-wrapper',
} as const;
