import type { ContentItem, Id } from '../content/types';

/** Where a press came from, for those who choose the ads. */
export type AdConfig = { iuLevelFour?: string; row?: unknown; neighbourhood?: unknown };

/** The item to play, as much of it as the caller has. */
export type PlayContent = Partial<Omit<ContentItem, 'id' | 'type' | 'state' | 'channelId'>> & {
  id: Id;
  type: string;
  state?: string;
  playlistId?: Id;
  seasonId?: Id;
  seriesId?: Id;
  channelId?: Id;
  watchlistId?: Id;
  /** A programme of the guide that is over. */
  pastProgramme?: object;
  isScheduled?: boolean;
  onlinePlayback?: string;
  isTrailer?: boolean;
};

export type PlayRequest = {
  content: PlayContent;
  adConfig?: AdConfig;
  section?: string;
  isLoggedIn?: boolean;
  /** A press on a list of a page that the service composed. */
  isComposedBucketVod?: boolean;
  hideVideoPreview?: boolean;
};
