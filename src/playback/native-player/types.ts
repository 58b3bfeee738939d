import type { RefObject } from 'react';
import type { Id } from '../../data/content/types';
import type { EPGProgrammeItem } from '../../data/guide/types';
import type { AdConfig } from '../../data/playback/types';
import type { SessionVideo } from '../../data/playback/video/types';
import type { AccountPreferences } from '../../data/user/account/types';
import type { NativeVideoHandle } from '../../device/video/types';
import type { OVERLAY_TYPE } from '../screen/overlayType';
import type { Place } from '../session/resumePosition';
import type { AdItem } from './adParameters';

/** The session's item with its streams. */
export type PlayerItem = SessionVideo & Pick<AdItem, 'ssai'> & { epgId?: string };

/** A programme of the guide that is over and is watched again. */
export type PastProgramme = Partial<EPGProgrammeItem> &
  Pick<EPGProgrammeItem, 'startDate' | 'endDate'>;

type OverlayType = (typeof OVERLAY_TYPE)[keyof typeof OVERLAY_TYPE];

/** What the player's screen knows of the item, the viewer and the place it was started from. */
export type PlayerFacts = {
  data: PlayerItem;
  sessionId: Id;
  adConfig?: AdConfig;
  /** The guide's channel of a live item. */
  channel?: { channelId?: Id; programmes?: EPGProgrammeItem[] };
  /** The guide's channel and, after a ".", the live event. */
  channelId?: Id;
  pastProgramme?: PastProgramme;
  playlistId?: Id;
  seasonId?: Id;
  seriesId?: Id;
  watchContextDetails?: Partial<Record<'seasonId' | 'seriesId' | 'playlistId' | 'watchlistId', Id>>;
  /** Whether the video may go on where it was left. */
  seek?: boolean;
  /** Where the picture was before a break. */
  leftAt?: Place['at'];
  userPreferences?: { data?: Partial<AccountPreferences> };
  relatedVideos?: PlayerItem[];
  hasEPG?: boolean;
  hasSubEvents?: boolean;
  hasAnnotations?: boolean;
  hasVideoBackground?: boolean;
  isTrailer?: boolean;
  isAnimatedHero?: boolean;
  isPaused?: boolean;
  isDisplayingEPG?: boolean;
  isFetchingNextProgrammes?: boolean;
  showMenuOverlay?: boolean;
  /** What comes next is being offered. */
  showNextOverlay?: boolean;
};

/** What the screen does when the player tells it something. */
export type PlayerHandlers = {
  isCurrentlyLive: () => boolean;
  onLoad: (player: NativeVideoHandle | undefined, videoContext: unknown) => void;
  onEnd: () => void;
  onBuffer: () => void;
  onReadyForDisplay: () => void;
  onPlayPause: (playbackRate: number) => void;
  reloadVideoSession: (sessionId: Id, onFailure?: () => void) => void;
  fetchUpNext: (videoId: Id) => void;
  /** Where the picture was when it went. */
  onPlaceLeft: (place: Place) => void;
  /** The player is gone, and the service knows how far it got. */
  onProgressSaved: () => void;
  activateNextOverlay: () => void;
  deactivateNextOverlay: () => void;
  animateMenuOverlay: (isShown: boolean, type?: OverlayType) => void;
  setAsFavourite: () => void;
  onRelatedVideoPress: (item: { id: Id; type: string }) => void;
};

export type VideoPlayerProps = PlayerFacts &
  Partial<PlayerHandlers> & { playerRef?: RefObject<NativeVideoHandle | null> };
