import type { DashHandlerConfig } from '../../../../tolvar/handlers/dash/createConfig';
import { DashHandler } from '../../../../tolvar/handlers/dash/DashHandler';
import { dashInput } from '../../../../tolvar/handlers/dash/dashInput';
import { addConfig, handler } from '../../../../tolvar/player/config';

/** Plays DASH with the engine at hand from the start. */
export const addDashHandler = (config?: DashHandlerConfig) =>
  addConfig({
    debug: { inputs: [dashInput] },
    handlers: [handler({ Handler: DashHandler, config })],
  });
