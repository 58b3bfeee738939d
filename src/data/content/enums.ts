/*
 * Holds the fixed vocabularies of the content code as constant objects, each usually paired with a
 * type of the same name that is the union of its values. One import therefore serves both as a
 * value to compare with and as a type to annotate with. Since the members are plain strings, data
 * from outside can be compared with them directly, without conversion. Several sets share words
 * such as 'VOD' or 'LIVE', and the compiler accepts such a shared word in either set, so take care
 * which set a field belongs to.
 */
import { DisplayMode } from '../../core/realm/enums';

/**
 * Declared among the realm's enums and passed on here, so that there is one definition.
 */
export { DisplayMode };

/** What an item is, as its source names it. */
export const EContentType = {
  LIVE: 'LIVE',
  LIVE_EVENT: 'LIVE_EVENT',
  VOD: 'VOD',
  VOD_VIDEO: 'VOD_VIDEO',
  VOD_PLAYLIST: 'VOD_PLAYLIST',
  VOD_SEASON: 'VOD_SEASON',
  VOD_SERIES: 'VOD_SERIES',
  SEASON_VOD: 'SEASON_VOD',
  PLAYLIST: 'PLAYLIST',
  WATCHLIST: 'WATCHLIST',
  UPCOMING: 'UPCOMING',
  DATA_FEED: 'DATA_FEED',
  SECTION_LINK: 'SECTION_LINK',
  EPG: 'EPG',
  SERIES: 'SERIES',
} as const;
/**
 * Not each of these can be played: SERIES or WATCHLIST has no entry in VideoTypesConstants, so
 * getContentType answers null for it.
 */
export type EContentType = (typeof EContentType)[keyof typeof EContentType];

/** Under which playback type an item of a type is played; others cannot be. */
export const VideoTypesConstants = {
  VOD: 'VOD',
  LIVE: 'LIVE',
  VOD_VIDEO: 'VOD',
  VOD_PLAYLIST: 'PLAYLIST',
  LIVE_EVENT: 'LIVE',
  VOD_SEASON: 'VOD',
} as const;

/** What a card shows of an item; derived when drawn. */
export const VideoStates = {
  VOD: 'vod',
  VOD_STARTED: 'vod_started',
  VOD_ENDED: 'vod_ended',
  LIVE_STARTED: 'live_started',
  LIVE_UPCOMING: 'live_upcoming',
  LOCKED: 'locked',
} as const;
/**
 * LOCKED wins over the others in getVideoPlaybackState: a live event that the viewer is denied
 * shows 'locked', not 'live_started'.
 */
export type VideoStates = (typeof VideoStates)[keyof typeof VideoStates];

/** Whether the viewer may play an item. */
export const AccessTypes = {
  GRANTED: 'GRANTED',
  DENIED: 'DENIED',
  GEOBLOCKED: 'GEOBLOCKED',
  GRANTED_ON_SIGN_IN: 'GRANTED_ON_SIGN_IN',
} as const;
/**
 * Only DENIED locks a card in getVideoPlaybackState. An item with GEOBLOCKED or GRANTED_ON_SIGN_IN
 * still shows its ordinary playback state.
 */
export type AccessTypes = (typeof AccessTypes)[keyof typeof AccessTypes];

/** The built-in sections; custom ones go by their own names. */
export const ContentSection = {
  BROWSE: 'browse',
  EPG: 'epg',
  FAVOURITE: 'favourite',
  HISTORY: 'history',
  HOME: 'home',
  NEWS: 'news',
  PLAYLIST: 'playlist',
  SCHEDULE: 'schedule',
  SEARCH: 'search',
} as const;
/**
 * The initial content state has an entry for each of these but EPG and SEARCH.
 */
export type ContentSection = (typeof ContentSection)[keyof typeof ContentSection];

/**
 * Paths only, without host or query. Adding and removing a favourite channel are two separate
 * paths.
 */
export const Endpoints = {
  CONTENT: '/content',
  CONTENT_BY_TAG: '/tagged/vod',
  CONTENT_BY_EVENT_ID: '/vods/live',
  EPG_CATEGORY: '/epg/content/category',
  EPG_FAVOURITE_CHANNEL: '/epg/favourite/channel/add',
  EPG_PROGRAMMES: '/epg/content/programmes',
  EPG_UNFAVOURITE_CHANNEL: '/epg/favourite/channel/remove',
  FAVOURITE: '/favourite/vods',
  HISTORY: '/customer/history/vod',
  PLAYLIST: '/playlist',
  POPULAR: '/popular',
} as const;
export type Endpoints = (typeof Endpoints)[keyof typeof Endpoints];

/** Row types as the server sends them. */
export const OriginalBucketType = {
  AD_SOURCE: 'AD_SOURCE',
  DATA_FEED: 'DATA_FEED',
  DYNAMIC_WATCHLIST: 'DYNAMIC_WATCHLIST',
  EPG: 'EPG',
  EPG_NOW_NEXT: 'EPG_NOW_NEXT',
  LIST_OF_WATCHLISTS: 'LIST_OF_WATCHLISTS',
  LIVE: 'LIVE',
  PLAYLISTS: 'PLAYLISTS',
  SEASONS: 'SEASONS',
  SECTION_LINK: 'SECTION_LINK',
  SERIES: 'SERIES',
  UPCOMING: 'UPCOMING',
  VOD_FAVOURITES: 'VOD_FAVOURITES',
  VOD_PLAYLIST: 'VOD_PLAYLIST',
  VOD_RECOMMENDATIONS: 'VOD_RECOMMENDATIONS',
  VOD_RESUME: 'VOD_RESUME',
  VOD_VIDEO: 'VOD_VIDEO',
  WATCHLIST: 'WATCHLIST',
} as const;
/**
 * Some of these, such as VOD_RESUME, PLAYLISTS and AD_SOURCE, have no namesake in BucketType, so a
 * server type cannot simply be used as a row kind.
 */
export type OriginalBucketType = (typeof OriginalBucketType)[keyof typeof OriginalBucketType];

/** Row kinds as screens draw them. */
export const BucketType = {
  CONTENT_HIGHLIGHT: 'CONTENT_HIGHLIGHT',
  DATA_FEED: 'DATA_FEED',
  DYNAMIC: 'DYNAMIC',
  EPG: 'EPG',
  EPG_NOW_NEXT: 'EPG_NOW_NEXT',
  LIST_OF_WATCHLISTS: 'LIST_OF_WATCHLISTS',
  LIVE: 'LIVE',
  SEASONS: 'SEASONS',
  SERIES: 'SERIES',
  SECTION_LINK: 'SECTION_LINK',
  VOD: 'VOD',
  VOD_PLAYLIST: 'VOD_PLAYLIST',
  WATCHLIST: 'WATCHLIST',
} as const;
/**
 * CONTENT_HIGHLIGHT, DYNAMIC and VOD exist only on this side; the server's row types do not
 * include them.
 */
export type BucketType = (typeof BucketType)[keyof typeof BucketType];

/** Where a row has its header. */
export const RowTypes = {
  BASIC: 'BASIC',
  FEATURED: 'FEATURED',
  INLINE: 'INLINE',
  GENERAL: 'GENERAL',
  SOCIAL: 'SOCIAL',
} as const;
export type RowTypes = (typeof RowTypes)[keyof typeof RowTypes];

/** Which picture playlist cards show. */
export const PlaylistImageTypes = {
  TITLE: 'TITLE',
  POSTER: 'POSTER',
  NONE: 'NONE',
} as const;
export type PlaylistImageTypes = (typeof PlaylistImageTypes)[keyof typeof PlaylistImageTypes];

/** Types of a link's event. */
export const LinkTypes = {
  VOD: 'VOD',
  LIVE: 'LIVE',
  NEWS_ITEM: 'NEWS_ITEM',
  PLAYLIST: 'PLAYLIST',
  WATCH_PLAYLIST: 'WATCH_PLAYLIST',
  WATCH_WATCHLIST: 'WATCH_WATCHLIST',
  EXTERNAL: 'EXTERNAL',
  SECTION_LINK: 'SECTION_LINK',
  SEASON: 'SEASON',
  SERIES: 'SERIES',
  EPG: 'EPG',
  PLUGIN: 'PLUGIN',
  VOD_SERIES: 'VOD_SERIES',
  VOD_SEASON: 'VOD_SEASON',
} as const;
/**
 * Overlaps with EContentType only in part: NEWS_ITEM, EXTERNAL and PLUGIN, for example, are links
 * but not content types.
 */
export type LinkTypes = (typeof LinkTypes)[keyof typeof LinkTypes];

/**
 * Keys and values differ here: ADD_TO_WATCHLIST stands for 'AddToWatchlistLink'. Match received
 * text against the values, not the keys.
 */
export const CtaLinkTypes = {
  EXTERNAL: 'ExternalLink',
  CONTENT: 'ContentLink',
  ADD_TO_WATCHLIST: 'AddToWatchlistLink',
  ADD_TO_FAVOURITES: 'AddToFavouritesLink',
  SECTION: 'SectionNameLink',
  ROUTE: 'RouteLink',
} as const;
export type CtaLinkTypes = (typeof CtaLinkTypes)[keyof typeof CtaLinkTypes];

export const CtaViewTypes = {
  LOGIN: 'LOGIN',
  SIGNUP: 'SIGNUP',
} as const;
export type CtaViewTypes = (typeof CtaViewTypes)[keyof typeof CtaViewTypes];

export const AdProviderTypes = {
  YOSPACE: 'YOSPACE',
  DIRECT_MANIFEST: 'DIRECT_MANIFEST',
  MEDIATAILOR: 'MEDIATAILOR',
} as const;
export type AdProviderTypes = (typeof AdProviderTypes)[keyof typeof AdProviderTypes];

export const SkipMarkerType = {
  SKIP_INTRO: 'SKIP_INTRO',
  SKIP_CREDITS: 'SKIP_CREDITS',
} as const;
export type SkipMarkerType = (typeof SkipMarkerType)[keyof typeof SkipMarkerType];
/**
 * Shorter keys for the same values: INTRO gives 'SKIP_INTRO'. They refer to SkipMarkerType rather
 * than repeat its strings, so the two cannot drift apart.
 */
export const SKIP_MARKER_TYPES = {
  INTRO: SkipMarkerType.SKIP_INTRO,
  CREDITS: SkipMarkerType.SKIP_CREDITS,
} as const;

/**
 * Lower-case values, unlike most sets here, and comparison is case-sensitive.
 */
export const SubtitleFormats = {
  VTT: 'vtt',
  SCC: 'scc',
  SRT: 'srt',
} as const;
export type SubtitleFormats = (typeof SubtitleFormats)[keyof typeof SubtitleFormats];

export const WatermarkDimension = {
  HEIGHT: 'HEIGHT',
  WIDTH: 'WIDTH',
} as const;
export type WatermarkDimension = (typeof WatermarkDimension)[keyof typeof WatermarkDimension];

export const WatermarkPosition = {
  TOP_RIGHT: 'TOP_RIGHT',
  TOP_LEFT: 'TOP_LEFT',
  BOTTOM_RIGHT: 'BOTTOM_RIGHT',
  BOTTOM_LEFT: 'BOTTOM_LEFT',
} as const;
export type WatermarkPosition = (typeof WatermarkPosition)[keyof typeof WatermarkPosition];

export const PlaylistTypes = {
  BASIC: 'BASIC',
  SEASON: 'SEASON',
} as const;
export type PlaylistTypes = (typeof PlaylistTypes)[keyof typeof PlaylistTypes];

/**
 * Both values are non-empty strings and thus truthy, so compare with AVAILABLE instead of testing
 * the value itself.
 */
export const ONLINE_PLAYBACK_STATUS = {
  AVAILABLE: 'AVAILABLE',
  NOT_AVAILABLE: 'NOT_AVAILABLE',
} as const;
export type ONLINE_PLAYBACK_STATUS =
  (typeof ONLINE_PLAYBACK_STATUS)[keyof typeof ONLINE_PLAYBACK_STATUS];

/**
 * As with the playback status, DISALLOWED is truthy too; a bare test would let it through.
 */
export const ContentDownloadPermissions = {
  ALLOWED: 'ALLOWED',
  DISALLOWED: 'DISALLOWED',
} as const;
export type ContentDownloadPermissions =
  (typeof ContentDownloadPermissions)[keyof typeof ContentDownloadPermissions];

/**
 * Not to be confused with ComputedReleaseStates: a release can carry the state 'RELEASED' and the
 * computed state 'PLANNED' at once.
 */
export const VideoContentReleaseState = {
  READY_FOR_RELEASE: 'READY_FOR_RELEASE',
  RELEASED: 'RELEASED',
  CONTENT_MISSING: 'CONTENT_MISSING',
} as const;
export type VideoContentReleaseState =
  (typeof VideoContentReleaseState)[keyof typeof VideoContentReleaseState];

/**
 * A card's badge prefers the GENERAL release and falls back to the first one in the list, whatever
 * its type.
 */
export const ComputedReleaseType = {
  AUDIO: 'AUDIO',
  GENERAL: 'GENERAL',
  SUBTITLE: 'SUBTITLE',
  PREMIERE: 'PREMIERE',
} as const;
export type ComputedReleaseType = (typeof ComputedReleaseType)[keyof typeof ComputedReleaseType];

/**
 * These values become part of translation keys, so renaming one changes the label that is looked
 * up. RECENT gives 'releaseState_RECENT'. PLANNED also varies with the days left: 0 gives
 * 'releaseState_PLANNED_today', 1 gives 'releaseState_PLANNED_singular', and other numbers the
 * plain key.
 */
export const ComputedReleaseStates = {
  PLANNED: 'PLANNED',
  RECENT: 'RECENT',
  WAITING: 'WAITING',
  LIVE: 'LIVE',
  PAST: 'PAST',
} as const;
export type ComputedReleaseStates =
  (typeof ComputedReleaseStates)[keyof typeof ComputedReleaseStates];

/**
 * The value for WEB_COMPONENT is written with a hyphen, so it cannot be derived by lower-casing
 * the key.
 */
export const PluginType = {
  IFRAME: 'iframe',
  LIVELIKE: 'livelike',
  NATIVE: 'native',
  WEB_COMPONENT: 'web-component',
  KELVOR: 'kelvor',
} as const;
export type PluginType = (typeof PluginType)[keyof typeof PluginType];

export const HorizontalAlignment = {
  LEFT: 'LEFT',
  CENTER: 'CENTER',
  RIGHT: 'RIGHT',
} as const;
export type HorizontalAlignment = (typeof HorizontalAlignment)[keyof typeof HorizontalAlignment];

/**
 * The middle is MIDDLE here but CENTER on the horizontal axis, so the two sets are not
 * interchangeable.
 */
export const VerticalAlignment = {
  TOP: 'TOP',
  MIDDLE: 'MIDDLE',
  BOTTOM: 'BOTTOM',
} as const;
export type VerticalAlignment = (typeof VerticalAlignment)[keyof typeof VerticalAlignment];

/**
 * A pair of strings, not a boolean: 'DISABLED' is truthy, so compare with ENABLED.
 */
export const HeroDisplayMode = {
  ENABLED: 'ENABLED',
  DISABLED: 'DISABLED',
} as const;
export type HeroDisplayMode = (typeof HeroDisplayMode)[keyof typeof HeroDisplayMode];

/**
 * Narrower than EContentType: a LIVE_EVENT has no value of its own here.
 */
export const AnimatedHeroEntityType = {
  VOD: 'VOD',
  LIVE: 'LIVE',
} as const;
export type AnimatedHeroEntityType =
  (typeof AnimatedHeroEntityType)[keyof typeof AnimatedHeroEntityType];

/**
 * HIDE is truthy as well; compare with DISPLAY.
 */
export const DisplayLiveBadge = {
  DISPLAY: 'DISPLAY',
  HIDE: 'HIDE',
} as const;
export type DisplayLiveBadge = (typeof DisplayLiveBadge)[keyof typeof DisplayLiveBadge];

/**
 * The values are lower-case, so ViewType.VOD is 'vod' and does not equal EContentType.VOD, though
 * it does equal VideoStates.VOD.
 */
export const ViewType = {
  GRID: 'grid',
  INTERSTITIAL: 'interstitial',
  PLAYLIST: 'playlist',
  RELEASES: 'releases',
  SCHEDULE: 'schedule',
  SEARCH: 'search',
  SEASON: 'season',
  SERIES: 'series',
  VOD: 'vod',
  LIVE_EVENT: 'live_event',
  RELATED: 'related',
} as const;
export type ViewType = (typeof ViewType)[keyof typeof ViewType];
