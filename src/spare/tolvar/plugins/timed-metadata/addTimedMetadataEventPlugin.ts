import { addConfig, plugin } from '../../../../tolvar/player/config';
import { TimedMetadataEventPlugin } from './TimedMetadataEventPlugin';
import type { TimedMetadataConfig } from './types';

/** Tells of what a stream says about itself: chapters, songs, advertising breaks. */
export const addTimedMetadataEventPlugin = (name: string, config?: TimedMetadataConfig) =>
  addConfig({ plugins: [plugin({ name, Plugin: TimedMetadataEventPlugin, config })] });
