import type { ContentItem } from '../../../../data/content/types';

/** What the page of the web player hands to an item's details. */
export type VideoDetailsProps = {
  video: ContentItem;
  isLive: () => boolean;
  streamUrl?: string | null;
  /** The buttons may be seen. */
  showHeroButtons: boolean;
  /** The next video begins by itself. */
  showCountDownToNextVideo: boolean;
  isGeoBlocked: boolean;
  onClickPressPlayRestartBtn: () => void;
  onClickResumeVideo: () => void;
  onCountdownTimeElapsed: () => void;
  toggleFavourite: () => void;
};
