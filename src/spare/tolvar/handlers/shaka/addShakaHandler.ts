import type { ShakaHandlerConfig } from '../../../../tolvar/handlers/shaka/createConfig';
import { ShakaHandler } from '../../../../tolvar/handlers/shaka/ShakaHandler';
import { shakaInput } from '../../../../tolvar/handlers/shaka/shakaInput';
import { addConfig, handler } from '../../../../tolvar/player/config';

/** Plays DASH through Shaka, with the engine at hand from the start. */
export const addShakaHandler = (config?: ShakaHandlerConfig) =>
  addConfig({
    debug: { inputs: [shakaInput] },
    handlers: [handler({ Handler: ShakaHandler, config })],
  });
