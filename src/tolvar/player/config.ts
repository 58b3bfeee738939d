/*
 * Describes the player's configuration and builds it from fragments. A caller hands partial
 * records to `buildConfig`, which folds them from left to right over `DEFAULT_CONFIG` through
 * `merge` and gives a full `PlayerConfig`. `mergeSettings` uses the same `merge` for an engine's
 * settings, but starts from an empty record. `plugin` and `handler` check a definition's config
 * against its class and then forget that type, so that definitions of different kinds fit into one
 * list.
 */
import type { DebugMetricFactory, DebugSample } from '../debug/types';
import { DEFAULT_CONFIG } from './defaultConfig';
import type {
  AutoCastPolicy,
  AutoplayOptions,
  BandwidthUsage,
  CanPlaySource,
  DelayLoadUntilDocumentActivation,
  DisplayLanguageTypes,
  LogLevels,
} from './enums';
import type { Player } from './Player';
import type { TimelineMiddleware } from './timeline';
import type { Plugin, SourceResolver, StreamHandler, TrackType } from './types';

type PerTrackType<T> = Record<TrackType, T>;

export type DebugInput = (player: Player, handler: StreamHandler) => DebugSample | undefined;

/**
 * `canPlayType` belongs to the class, not the instance, so a handler can be asked about a type
 * before one is made.
 */
export type HandlerClass<C> = {
  new (player: Player, config?: C): StreamHandler;
  canPlayType(type: string): CanPlaySource;
};
/** A handler whose code is loaded when a stream needs it. */
export type AsyncHandlerDefinition<C = unknown> = {
  id: string;
  canPlayType(type: string): CanPlaySource;
  /** Whether that answer holds, or the handler itself has to be asked once it is loaded. */
  isCanPlayTypeConclusive: boolean;
  /**
   * Not called while choosing if the definition's own answer is conclusive; otherwise the loaded
   * class is asked and may still say no.
   */
  loadHandler(): Promise<HandlerClass<C>>;
  config?: C;
};
type SyncHandlerDefinition<C = unknown> = { Handler: HandlerClass<C>; config?: C };
export type HandlerDefinition = SyncHandlerDefinition | AsyncHandlerDefinition;

type PluginClass<C, P extends Plugin = Plugin> = new (player: Player, config: C) => P;
/**
 * The name is the key in `PluginHost`: of two definitions with the same name, the later ends the
 * plug-in made from the earlier.
 */
export type PluginDefinition = { name: string; Plugin: PluginClass<unknown>; config?: unknown };

export type PlayerConfig = {
  capLevelToPlayerSize: boolean;
  cast: { autoCastPolicy: AutoCastPolicy; castingClassName: string; enabled: boolean };
  bandwidthUsage: { defaultValue: BandwidthUsage; dataSaverMaxBandwidth: number };
  debug: {
    bufferSize: number;
    enabled: boolean;
    inputs: DebugInput[];
    localStorageKey: string;
    metrics: DebugMetricFactory[];
    shortcut: { key: string; shift?: boolean };
    updateInterval: number;
  };
  /**
   * The last resort: an autoplay wish of the playback, then one of the item, goes before it.
   */
  defaultAutoplay: AutoplayOptions;
  /** Bits per second: each engine's first estimate, unless its own settings have one. */
  defaultBandwidthEstimate: number;
  /**
   * Stands in when neither the address nor a request tells the type.
   */
  defaultContentType: string;
  /** Languages in order of wish. */
  defaultInitialAudioTrack: string[];
  defaultInitialTextTrack: string[];
  defaultTargetDuration: number;
  /**
   * With `RESOLVABLE_ONLY`, a resolvable source waits while the page is prerendered; a plain URL
   * does not.
   */
  delayLoadUntilDocumentActivation: DelayLoadUntilDocumentActivation;
  /** Seconds. */
  dvrMinDuration: number;
  enableContentTypeDetection: {
    fromExtension: boolean;
    fromGetRequest: boolean;
    fromHeadRequest: boolean;
  };
  enableMediaSessions: boolean;
  enableWebVttStylesWithHtmlTextTracks: boolean;
  handlers: HandlerDefinition[];
  /** The element, or its id, into which captions are drawn. */
  htmlTextTrackContainer: HTMLElement | string;
  htmlTextTrackTextTrackCueClassName?: string;
  htmlTextTrackVttCueClassName?: string;
  liveToleranceSeconds: number;
  localization: {
    displayLanguage: PerTrackType<string>;
    displayLanguageType: PerTrackType<DisplayLanguageTypes>;
    /**
     * May throw or give nothing: the label falls back to the track's own, then to the code.
     */
    generateLabel: PerTrackType<(code: string, displayLanguage: string) => string | undefined>;
    /**
     * Gets the code with hyphens for underscores. On undefined the code is kept as it was.
     */
    getCanonicalLocale(code: string): string | undefined;
    ignoreCountryCodes: PerTrackType<boolean>;
    ignoreCountryCodesForLabels: PerTrackType<boolean>;
    mapLanguageCodes: PerTrackType<boolean>;
    mapLanguageLabels: PerTrackType<boolean>;
    overrideLabels: PerTrackType<boolean>;
    /**
     * Replaces a label that is a mere code, such as "eng", by the language's name, while "SDH"
     * stays.
     */
    overrideLabelsWithLanguageCode: PerTrackType<boolean>;
  };
  logging: {
    console: Pick<Console, 'debug' | 'info' | 'warn' | 'error'>;
    logLevel: LogLevels;
    writeToConsole: boolean;
  };
  middlewares: TimelineMiddleware[];
  mountPluginsToWindow: boolean;
  mountToWindow: boolean;
  muted?: boolean;
  plugins: PluginDefinition[];
  /**
   * Auto-advance also needs the viewer's own switch in `Queue` to be on.
   */
  queue: { enableAutoAdvance: boolean; resetItemsOnModeTransition: boolean };
  sourceExpiryThreshold: number;
  sourceResolvers: SourceResolver[];
  useHtmlTextTracks: boolean;
};

/**
 * What a fragment gives whole or not at all. Without this, `Partly` would make the members of
 * lists and elements optional too.
 */
type Leaf =
  ((...args: never[]) => unknown) | readonly unknown[] | HTMLElement | Pick<Console, 'debug'>;
type Partly<T> = T extends Leaf ? T : T extends object ? { [Key in keyof T]?: Partly<T[Key]> } : T;
export type ConfigFragment = Partly<PlayerConfig>;

/** This and the next two only type what they get. */
export function addConfig(fragment: ConfigFragment): ConfigFragment {
  return fragment;
}

export function plugin<C>(definition: {
  name: string;
  Plugin: PluginClass<C>;
  config?: C;
}): PluginDefinition {
  return definition as PluginDefinition;
}

export function handler<C>(
  definition: SyncHandlerDefinition<C> | AsyncHandlerDefinition<C>,
): HandlerDefinition {
  return definition as HandlerDefinition;
}

type Fields = Record<string, unknown>;

/**
 * Lists, elements and class instances fail this, so `merge` replaces them whole or, for two lists,
 * joins them.
 */
const isPlainRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Lays one record over the other, key by key; lists grow. */
function merge(under: Fields, over: Fields): Fields {
  // Copying keeps `under` unchanged, which `DEFAULT_CONFIG` relies on. Nested records that `over`
  // doesn't touch are still shared with it.
  const merged = { ...under };
  for (const [key, value] of Object.entries(over)) {
    const before = merged[key];
    // An undefined value counts as not given and leaves the earlier one; null does replace it.
    if (value === undefined) continue;
    if (isPlainRecord(before) && isPlainRecord(value)) merged[key] = merge(before, value);
    else if (Array.isArray(before) && Array.isArray(value)) merged[key] = [...before, ...value];
    else merged[key] = value;
  }
  return merged;
}

/** What an engine is set to: later records hold. */
export const mergeSettings = <T extends object>(...records: (T | undefined)[]): T =>
  records.reduce<Fields>((under, over) => merge(under, (over ?? {}) as Fields), {}) as T;

/** Lays the fragments over the defaults: records merge, lists grow. */
export function buildConfig(...fragments: ConfigFragment[]): PlayerConfig {
  const config = fragments.reduce<Fields>(merge, DEFAULT_CONFIG) as PlayerConfig;
  // The live scale is made last, from the range that the others leave.
  const [makesScale] = DEFAULT_CONFIG.middlewares.slice(-1);
  // Compared by identity: defaults [linear, dvr] and a fragment's [cut] grow to [linear, dvr,
  // cut], and come out as [linear, cut, dvr]. A fragment that lists the last default again doesn't
  // make it run twice.
  const others = config.middlewares.filter((middleware) => middleware !== makesScale);
  return { ...config, middlewares: makesScale ? [...others, makesScale] : others };
}
