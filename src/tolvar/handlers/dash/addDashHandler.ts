import { addConfig, handler } from '../../player/config';
import type { DashHandlerConfig } from './createConfig';
import { DashHandler } from './DashHandler';
import { dashInput } from './dashInput';

/** Plays DASH with the engine at hand from the start. */
export const addDashHandler = (config?: DashHandlerConfig) =>
  addConfig({
    debug: { inputs: [dashInput] },
    handlers: [handler({ Handler: DashHandler, config })],
  });
