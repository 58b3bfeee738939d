import { addConfig, plugin } from '../../player/config';
import { MuxPlugin } from './MuxPlugin';
import type { MuxPluginConfig } from './types';

/** Reports each playback to the video analytics service. */
export const addMuxPlugin = (name: string, config: MuxPluginConfig) =>
  addConfig({ plugins: [plugin({ name, Plugin: MuxPlugin, config })] });
