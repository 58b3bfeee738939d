import { addConfig, handler } from '../../player/config';
import type { ShakaHandlerConfig } from './createConfig';
import { ShakaHandler } from './ShakaHandler';
import { shakaInput } from './shakaInput';

/** Plays DASH through Shaka, with the engine at hand from the start. */
export const addShakaHandler = (config?: ShakaHandlerConfig) =>
  addConfig({
    debug: { inputs: [shakaInput] },
    handlers: [handler({ Handler: ShakaHandler, config })],
  });
