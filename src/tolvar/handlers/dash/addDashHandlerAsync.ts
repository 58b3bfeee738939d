import { addConfig, handler } from '../../player/config';
import { canPlayDashType, DASH_HANDLER_ID } from '../guards';
import type { DashHandlerConfig } from './createConfig';
import { dashInput } from './dashInput';

/** Plays DASH; the engine is loaded with the first stream that needs it. */
export const addDashHandlerAsync = (config?: DashHandlerConfig) =>
  addConfig({
    debug: { inputs: [dashInput] },
    handlers: [
      handler({
        id: DASH_HANDLER_ID,
        canPlayType: canPlayDashType,
        isCanPlayTypeConclusive: true,
        loadHandler: async () => (await import('./DashHandler')).DashHandler,
        config,
      }),
    ],
  });
