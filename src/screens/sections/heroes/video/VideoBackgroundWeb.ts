import { LazyComponent } from '../../../../icons/LazyComponent';

/** The player comes with the first hero that shows a video. */
export const VideoBackgroundWeb = LazyComponent(
  async () => (await import('./VideoBackground')).VideoBackground,
);
