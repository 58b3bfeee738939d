import type { Range } from '../player/types';

export type BreakStatus = {
  /** 0 for the first ad. */
  breakClipIndex: number;
  breakClipCount: number;
  currentBreakClipDuration: number;
  currentBreakClipTime: number;
  /** Seconds until the ad may be skipped; absent or negative when it can't be. */
  whenSkippable?: number;
};

/** Seconds of stream time; content time leaves stitched ads out. */
export type PlayerTime = {
  currentTime: number;
  contentTime: number;
  currentDate?: Date;
  /** The target of a seek in progress, else the present time. */
  optimisticCurrentTime: number;
  optimisticContentTime: number;

  seekable: Range;
  seekableDuration: number;

  live: boolean;
  atLiveEdge: boolean;
  /** One value under two names: the position can be moved, on demand too. */
  canSeek: boolean;
  canDvr: boolean;
  /** As `canSeek`, but not during ads. */
  canNudge: boolean;
  duration: number;
  contentDuration: number;

  breakStatus?: BreakStatus;
};

export const FIRST_PLAYER_TIME: PlayerTime = {
  currentTime: 0,
  contentTime: 0,
  currentDate: undefined,
  optimisticCurrentTime: 0,
  optimisticContentTime: 0,
  seekable: { start: 0, end: 0 },
  seekableDuration: 0,
  live: false,
  atLiveEdge: false,
  canSeek: false,
  canDvr: false,
  canNudge: false,
  duration: 0,
  contentDuration: 0,
  breakStatus: undefined,
};
