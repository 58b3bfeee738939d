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

const DEFAULTS: DashHandlerConfig = {
  dashConfig: {
    streaming: {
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
