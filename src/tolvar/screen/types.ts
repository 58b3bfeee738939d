import type { Id } from '../../data/content/types';
import type { StreamTypes } from '../../data/playback/playable';
import type { StreamEntry, StreamInfo } from '../../data/playback/video/types';
import type { LogoOptions } from '../../data/playback/watermark';
import type { PastProgramme, PlayerFacts } from '../../playback/native-player/types';
import type { Place } from '../../playback/session/resumePosition';
import type { HeroPlayer } from '../../ui/HeroVideoContext';
import type { Player } from '../player/Player';
import type { VideoContext, WebVideo } from './VideoContextWeb';

/** The hero whose picture the player takes the place of. */
export type AnimatedHeroData = {
  /** The player can play: the hero starts it. */
  onPlayerReady: (player: Player) => void;
  setVideoPlayer: (wrapper: HeroPlayer) => void;
  /** The hero goes back to its picture. */
  setIsError: () => void;
  onPlayerExit: () => void;
};

/** The stream that was chosen, as its playback answer gave it. */
export type ChosenStream = {
  streamUrl: string | null;
  streamType?: StreamTypes;
  hls?: StreamEntry;
  dash?: StreamEntry;
  ads?: StreamInfo['ads'];
  /** When the answer was asked for, in epoch milliseconds. */
  streamUrlRequestedAt?: number;
};

/** What the page hands to the player. */
export type WebPlayerWrapperProps = ChosenStream &
  Pick<
    VideoContext,
    | 'tracks'
    | 'isPlaylist'
    | 'followingVods'
    | 'skipMarkers'
    | 'getFollowingVods'
    | 'loadNextVideo'
    | 'loadPreviousVideo'
    | 'playNewVideo'
  > & {
    video: WebVideo;
    isLive: boolean;
    /** Start at the stored position. */
    customStart?: boolean;
    /** Where the picture was before a break or an error. */
    leftAt?: Place['at'];
    /** Where the viewer was when the picture went. */
    onPlaceLeft: (place: Place) => void;
    /** A programme that is over and is watched again. */
    pastProgramme?: PastProgramme;
    logoOptions?: LogoOptions | null;
    playlistId?: Id | null;
    seasonId?: Id;
    playlistTitle?: string;
    isTrailer?: boolean;
    watchContextDetails?: PlayerFacts['watchContextDetails'];
    animatedHeroData?: AnimatedHeroData;
    /** The player is the small preview of a hero. */
    isAnimatedHero?: boolean;
    /** Left out counts as true. */
    showControlsOverlay?: boolean;
    /** The next video is being offered. */
    showTeaseOverlay?: boolean;
    isAppConnected?: boolean;
    isAppActive?: boolean;
    /** The controls are to be seen; only `onToggleVideoControls` changes it. */
    forceShowVideoControls: boolean;
    onToggleVideoControls: (isShown: boolean) => void;
    /** Seconds of stream time. */
    onProgress: (seconds: number) => void;
    onVideoEnded: () => void;
    /** Leaves the player, after its end or before. */
    reset: (hasEnded?: boolean) => void;
    /** Empties the page's player. */
    clear: () => void;
    onVideoPlayerReady?: () => void;
  };
