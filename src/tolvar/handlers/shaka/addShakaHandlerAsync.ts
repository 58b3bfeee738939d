import { addConfig, handler } from '../../player/config';
import { canPlayShakaType, SHAKA_HANDLER_ID } from '../guards';
import type { ShakaHandlerConfig } from './createConfig';
import { shakaInput } from './shakaInput';

/** Plays DASH on televisions that the other engine is too heavy for; loaded when needed. */
export const addShakaHandlerAsync = (config?: ShakaHandlerConfig) =>
  addConfig({
    debug: { inputs: [shakaInput] },
    handlers: [
      handler({
        id: SHAKA_HANDLER_ID,
        canPlayType: canPlayShakaType,
        isCanPlayTypeConclusive: true,
        loadHandler: async () => (await import('./ShakaHandler')).ShakaHandler,
        config,
      }),
    ],
  });
