import { addConfig, plugin } from '../../../../tolvar/player/config';
import { ReplayPlugin, type ReplayPluginConfig } from './ReplayPlugin';

/** Lets the viewer see the last seconds again without leaving the stream. */
export const addReplayPlugin = (name: string, config?: ReplayPluginConfig) =>
  addConfig({ plugins: [plugin({ name, Plugin: ReplayPlugin, config })] });
