import type { HlsConfig } from 'hls.js';
import { addConfig, handler } from '../../player/config';
import { canPlayHlsType, HLS_HANDLER_ID } from '../guards';
import { hlsInput } from './hlsInput';

export type HlsHandlerConfig = {
  hlsConfig?: Partial<HlsConfig> & {
    /** Codecs that the manifest names, each with the one to use in its place. */
    replaceCodecs?: [string, string][];
  };
};

/** Plays HLS; the engine is loaded with the first stream that needs it. */
export const addHlsHandlerAsync = (config?: HlsHandlerConfig) =>
  addConfig({
    debug: { inputs: [hlsInput] },
    handlers: [
      handler({
        id: HLS_HANDLER_ID,
        canPlayType: canPlayHlsType,
        isCanPlayTypeConclusive: true,
        loadHandler: async () => (await import('./HlsHandler')).HlsHandler,
        config,
      }),
    ],
  });
