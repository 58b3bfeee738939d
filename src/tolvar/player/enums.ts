/** Members whose value is their name. */
export function named<const Name extends string>(...members: Name[]) {
  // `named('YES', 'NO')` gives `{ YES: 'YES', NO: 'NO' }`. `Object.fromEntries` knows its keys
  // only as strings, so the cast brings the literal names back; without it the types derived below
  // would be no narrower than string.
  return Object.fromEntries(members.map((member) => [member, member])) as {
    readonly [Member in Name]: Member;
  };
}

/**
 * The union of a constant's values. Each constant below shares its name with such a type, so one
 * import serves both as value and as type.
 */
type ValueOf<T> = T[keyof T];

/**
 * `LOAD_START` comes only once a handler for the content type is there, not when the item is
 * requested. `ENDED` is what makes `Queue` go on, and `QUEUE_CHANGE` tells of new items, a step or
 * a changed autoplay switch.
 */
export const EventTypes = {
  LOAD_REQUEST: 'loadrequest',
  LOAD_START: 'loadstart',
  HANDLER_CREATED: 'handlercreated',
  HANDLER_DESTROYING: 'handlerdestroying',
  HANDLER_ELEMENT_CREATED: 'handlerelementcreated',
  HANDLER_ELEMENT_DESTROYING: 'handlerelementdestroying',
  READY: 'ready',
  LOADED_DATA: 'loadeddata',
  RESET: 'reset',
  DESTROYING: 'destroying',
  PLAY: 'play',
  PLAYING: 'playing',
  PAUSE: 'pause',
  WAITING: 'waiting',
  ENDED: 'ended',
  TIME_UPDATE: 'timeupdate',
  SEEKING: 'seeking',
  SEEKED: 'seeked',
  DURATION_CHANGE: 'durationchange',
  AUDIO_TRACK_CHANGE: 'audiotrackchange',
  TEXT_TRACK_CHANGE: 'texttrackchange',
  LEVEL_CHANGE: 'levelchange',
  VOLUME_CHANGE: 'volumechange',
  RATE_CHANGE: 'ratechange',
  QUEUE_CHANGE: 'queuechange',
  CAST_STATE_CHANGE: 'caststatechange',
  RESIZE: 'resize',
  ERROR: 'error',
} as const;
export type EventTypes = ValueOf<typeof EventTypes>;

/** The first two end playback. */
export const ErrorTypes = named('SOURCE_ERROR', 'TOTAL_FAILURE', 'AUTO_PLAY_FAILURE', 'UNKNOWN');
export type ErrorTypes = ValueOf<typeof ErrorTypes>;

export const AutoplayOptions = named('YES', 'NO');
export type AutoplayOptions = ValueOf<typeof AutoplayOptions>;

/**
 * Both kinds go through the source manager; what reaches a handler is a `URL` source in either
 * case.
 */
export const SourceTypes = named('URL', 'RESOLVABLE');
export type SourceTypes = ValueOf<typeof SourceTypes>;

export const CastStates = named(
  'DISABLED',
  'NOT_SUPPORTED',
  'INITIALIZING',
  'CONNECTING',
  'CONNECTED',
);
export type CastStates = ValueOf<typeof CastStates>;

export const BandwidthUsage = named('AUTO', 'DATA_SAVER', 'HIGHER_PICTURE_QUALITY');
export type BandwidthUsage = ValueOf<typeof BandwidthUsage>;

/** The values that plug-ins may change on their way. */
export const InterceptorTypes = named(
  'STREAM_TIME_TO_CONTENT_TIME',
  'CONTENT_TIME_TO_STREAM_TIME',
  'MEDIA_INFO',
  'RESOLVED_SOURCE',
);
export type InterceptorTypes = ValueOf<typeof InterceptorTypes>;

export const LibraryState = named('NOT_LOADED', 'LOADING', 'LOADED', 'FAILED');
export type LibraryState = ValueOf<typeof LibraryState>;

export const ReplayState = named('NOT_AVAILABLE', 'IDLE', 'LOADING', 'PLAYING');
export type ReplayState = ValueOf<typeof ReplayState>;

/** The words with which a video element answers `canPlayType`. */
export const CanPlaySource = { NO: '', MAYBE: 'maybe', PROBABLY: 'probably' } as const;
export type CanPlaySource = ValueOf<typeof CanPlaySource>;

/**
 * Numbers, unlike the named sets, rising with the gravity of the message, so that levels can be
 * compared.
 */
export const LogLevels = { DEBUG: 0, INFO: 1, WARN: 2, ERROR: 3 } as const;
export type LogLevels = ValueOf<typeof LogLevels>;

/**
 * The values are the words that HTML uses for the kind of a text track, so they can't be renamed
 * freely.
 */
export const TextTrackKinds = {
  SUBTITLES: 'subtitles',
  CAPTIONS: 'captions',
  DESCRIPTIONS: 'descriptions',
  CHAPTERS: 'chapters',
  METADATA: 'metadata',
} as const;
export type TextTrackKinds = ValueOf<typeof TextTrackKinds>;

/**
 * The modes of a text track in the DOM. A hidden track still loads its cues and fires their
 * events, a disabled one does not.
 */
export const TextTrackModes = {
  SHOWING: 'showing',
  HIDDEN: 'hidden',
  DISABLED: 'disabled',
} as const;
export type TextTrackModes = ValueOf<typeof TextTrackModes>;

/**
 * The names of the events that the browser's own track lists fire.
 */
export const TrackListEvents = {
  CHANGE: 'change',
  ADD_TRACK: 'addtrack',
  REMOVE_TRACK: 'removetrack',
} as const;
export type TrackListEvents = ValueOf<typeof TrackListEvents>;

export const LogoPositions = named('TOP_LEFT', 'TOP_RIGHT', 'BOTTOM_LEFT', 'BOTTOM_RIGHT');
export type LogoPositions = ValueOf<typeof LogoPositions>;

export const ConsentCookie = {
  EU_PUB_CONSENT_V2: 'eupubconsent-v2',
  EU_CONSENT_V2: 'euconsent-v2',
  US_PRIVACY: 'usprivacy',
} as const;
export type ConsentCookie = ValueOf<typeof ConsentCookie>;

export const USP_CCPA_DOES_NOT_APPLY = '1---';

export const GooglePalTypes = named('GOOGLE_PAL_WEB');
export type GooglePalTypes = ValueOf<typeof GooglePalTypes>;

export const DisplayLanguageTypes = named('STATIC');
export type DisplayLanguageTypes = ValueOf<typeof DisplayLanguageTypes>;

export const AutoCastPolicy = named('WHEN_IDLE');
export type AutoCastPolicy = ValueOf<typeof AutoCastPolicy>;

/**
 * `startLoading` compares with this member before it waits for a prerendered page to be shown.
 */
export const DelayLoadUntilDocumentActivation = named('RESOLVABLE_ONLY');
export type DelayLoadUntilDocumentActivation = ValueOf<typeof DelayLoadUntilDocumentActivation>;
