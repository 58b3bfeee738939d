import type { MediaPlayerSettingClass } from 'dashjs';
import { mergeSettings, type PlayerConfig } from '../../player/config';
import type { CodecReplacements } from '../replaceCodecs';

type Streaming = NonNullable<MediaPlayerSettingClass['streaming']>;
type Capabilities = NonNullable<Streaming['capabilities']>;

export type DashHandlerConfig = {
  dashConfig?: Omit<MediaPlayerSettingClass, 'streaming'> & {
    streaming?: Omit<Streaming, 'capabilities'> & {
      capabilities?: Capabilities & { replaceCodecs?: CodecReplacements };
    };
  };
};

/** The engine asks again for a minute: a network that is gone may come back. */
const PATIENCE = { attempts: 20, interval: 3000 };

/** Only once a stream plays: at its start, a manifest that fails is told soon. */
export const PATIENT_WITH_MANIFESTS: MediaPlayerSettingClass = {
  streaming: {
    retryAttempts: { MPD: PATIENCE.attempts },
    retryIntervals: { MPD: PATIENCE.interval },
  },
};

const DEFAULTS: DashHandlerConfig = {
  dashConfig: {
    streaming: {
      abr: { autoSwitchBitrate: { video: true } },
      retryAttempts: {
        MPD: 3,
        MediaSegment: PATIENCE.attempts,
        InitializationSegment: PATIENCE.attempts,
      },
      retryIntervals: {
        MPD: 500,
        MediaSegment: PATIENCE.interval,
        InitializationSegment: PATIENCE.interval,
      },
      // The player and its plug-ins remember what a viewer wants.
      lastBitrateCachingInfo: { enabled: false },
      lastMediaSettingsCachingInfo: { enabled: false },
      text: { defaultEnabled: false },
    },
  },
};

/** The engine's settings: those given hold over what follows from the player's. */
export function createConfig(
  config: DashHandlerConfig | undefined,
  { capLevelToPlayerSize, defaultBandwidthEstimate }: PlayerConfig,
): DashHandlerConfig {
  const fromPlayer: DashHandlerConfig = {
    dashConfig: {
      streaming: {
        abr: {
          limitBitrateByPortal: capLevelToPlayerSize,
          usePixelRatioInLimitBitrateByPortal: capLevelToPlayerSize,
          initialBitrate: { video: defaultBandwidthEstimate / 1000 },
        },
      },
    },
  };
  return mergeSettings(DEFAULTS, fromPlayer, config);
}
