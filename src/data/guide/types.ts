import type { AccessTypes } from '../content/enums';

/** One programme of a channel, with its times in epoch milliseconds. */
export type EPGProgrammeItem = {
  id: number;
  /** The programme's title; the guide draws `episode`. */
  programme: string;
  episode: string;
  description: string;
  genre: string;
  /** Milliseconds. */
  duration: number;
  thumbnailUrl: string;
  vodId?: string | number;
  startDate: number;
  endDate: number;
  live: boolean;
  /** Set on what merely fills a gap in the guide. */
  placeholder?: boolean;
};

/** A programme as the server sends it; an id may be missing. */
export type EPGProgrammeAnswer = Omit<
  EPGProgrammeItem,
  'id' | 'startDate' | 'endDate' | 'live' | 'placeholder'
> & {
  id?: number;
  /** ISO 8601. */
  startDate: string | number;
  endDate: string | number;
  /** "LIVE" marks a live programme. */
  live?: string | boolean;
};

export type EPGChannelItem = {
  channelId: number;
  name: string;
  logoUrl: string;
  secondaryLogoUrl?: string;
  brandColour?: string;
  accessLevel: AccessTypes;
  favourite?: boolean;
  liveEventId: number;
  categoryId: number;
  /** In start order. */
  programmes: EPGProgrammeItem[];
};

type EPGChannelAnswer = Omit<EPGChannelItem, 'programmes'> & {
  programmes: EPGProgrammeAnswer[];
};

/** A page of the guide. */
export type EPGResponse = {
  channels: EPGChannelAnswer[];
  pagingResponse: { moreDataAvailable: boolean; lastSeen?: string | number | null };
  /** The time its programmes cover, in ISO 8601. */
  programmePagingResponse: { from: string; to: string };
};

export type EPGSliceState = {
  isFetching: boolean;
  isFetchingNextProgrammes: boolean;
  isFetchingNextChannels: boolean;
  /** Emptied on purpose and not filled since. */
  emptied: boolean;
  error: boolean;
  /** In display order. */
  ids: number[];
  data: Record<string, EPGChannelItem>;
  channelMetadata: { canFetchMore: boolean; lastSeen?: string | number | null };
  /** The time the loaded programmes cover, in milliseconds. */
  programmeMetadata: { from?: number; to?: number; length?: number };
};

/** An entry of a programme table that stands apart from the guide. */
export type ExternalEPGItem = {
  id?: string | number;
  videoID?: string | number;
  title: string;
  description?: string;
  /** Seconds; milliseconds when it comes from a guide programme. */
  duration: number;
  /** Epoch milliseconds. */
  startTime: number;
  thumbnailImage: string;
  location?: string;
};
