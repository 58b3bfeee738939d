/*
 * Registers HLS playback by id and type check alone, so that sources can be matched before the
 * handler's module is there.
 */
import type { HlsConfig } from 'hls.js';
import { addConfig, handler } from '../../player/config';
import { canPlayHlsType, HLS_HANDLER_ID } from '../guards';
import type { CodecReplacements } from '../replaceCodecs';
import { hlsInput } from './hlsInput';

export type HlsHandlerConfig = {
  hlsConfig?: Partial<HlsConfig> & {
    replaceCodecs?: CodecReplacements;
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
        // The dynamic import keeps the handler's module out of the first download, and the import
        // of hls.js above is of types only.
        loadHandler: async () => (await import('./HlsHandler')).HlsHandler,
        config,
      }),
    ],
  });
