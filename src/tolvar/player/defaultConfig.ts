/*
 * Holds the settings that every configuration starts from, and the level that stands for automatic
 * choice. `buildConfig` lays fragments over them without changing them. From `config.ts` only a
 * type is imported, because that module needs these values at run time and a real import would
 * close a circle.
 */
import { DEFAULT_METRICS } from '../debug/metrics';
import type { PlayerConfig } from './config';
import {
  AutoCastPolicy,
  AutoplayOptions,
  BandwidthUsage,
  DelayLoadUntilDocumentActivation,
  DisplayLanguageTypes,
  LogLevels,
} from './enums';
import { defaultGenerateLabel, defaultGetCanonicalLocale } from './localization';
import { dvrMiddleware, linearDvrMiddleware } from './timeline';
import type { QualityLevel } from './types';

/** Stands for the engine's own choice. */
export const AUTO_LEVEL: QualityLevel = { width: 0, height: 0, label: 'Auto', bitrate: 0, id: -1 };

/**
 * Gives each track type its own key, so a fragment can change one alone: `{ text: 'fr' }` over
 * `both('en')` leaves audio at 'en'.
 */
const both = <T>(value: T) => ({ audio: value, text: value });

/**
 * Lists only grow under fragments, so an entry placed in one here can't be taken out by them. The
 * last of `middlewares` has a special part: `buildConfig` moves it behind whatever fragments add,
 * so a further default belongs before it.
 */
export const DEFAULT_CONFIG: PlayerConfig = {
  capLevelToPlayerSize: true,
  cast: {
    autoCastPolicy: AutoCastPolicy.WHEN_IDLE,
    castingClassName: 'kq-casting',
    enabled: false,
  },
  bandwidthUsage: { defaultValue: BandwidthUsage.AUTO, dataSaverMaxBandwidth: 1_500_000 },
  debug: {
    bufferSize: 120,
    enabled: false,
    inputs: [(_player, handler) => ({ handlerType: handler.getFriendlyName() })],
    localStorageKey: 'TOLVAR_DEBUG',
    metrics: DEFAULT_METRICS,
    shortcut: { key: 'd', shift: true },
    updateInterval: 500,
  },
  defaultAutoplay: AutoplayOptions.YES,
  defaultBandwidthEstimate: 3_500_000,
  defaultContentType: 'application/octet-stream',
  defaultInitialAudioTrack: [],
  defaultInitialTextTrack: [],
  defaultTargetDuration: 6,
  delayLoadUntilDocumentActivation: DelayLoadUntilDocumentActivation.RESOLVABLE_ONLY,
  dvrMinDuration: 120,
  enableContentTypeDetection: { fromExtension: true, fromGetRequest: true, fromHeadRequest: true },
  enableMediaSessions: false,
  enableWebVttStylesWithHtmlTextTracks: true,
  handlers: [],
  htmlTextTrackContainer: 'kqCustomTextTrackContainer',
  liveToleranceSeconds: 18,
  localization: {
    displayLanguage: both('en'),
    displayLanguageType: both(DisplayLanguageTypes.STATIC),
    generateLabel: both(defaultGenerateLabel),
    getCanonicalLocale: defaultGetCanonicalLocale,
    ignoreCountryCodes: both(false),
    ignoreCountryCodesForLabels: both(false),
    mapLanguageCodes: both(true),
    mapLanguageLabels: both(true),
    overrideLabels: both(false),
    overrideLabelsWithLanguageCode: both(true),
  },
  logging: { console, logLevel: LogLevels.WARN, writeToConsole: true },
  middlewares: [linearDvrMiddleware, dvrMiddleware],
  mountPluginsToWindow: false,
  mountToWindow: false,
  plugins: [],
  queue: { enableAutoAdvance: true, resetItemsOnModeTransition: false },
  sourceExpiryThreshold: 2000,
  sourceResolvers: [],
  useHtmlTextTracks: false,
};
