import type { DeviceSubtitleSetting } from '../../../data/app/appLifecycle';
import type { Id } from '../../../data/content/types';
import type { AccountPreferences } from '../../../data/user/account/types';
import type { Player } from '../../player/Player';
import type { WebPlayerWrapperProps } from '../types';
import type { EpgState } from '../VideoContextWeb';

/** What the store adds to the page's properties. */
export type StoreProps = {
  userPreferences?: { data?: Partial<AccountPreferences> };
  /** Null until the television has told it. */
  deviceSubtitleSetting: DeviceSubtitleSetting | null;
  /** What a voice command asks for, in seconds; null and false when there is none. */
  voicePlayPosition: number | null;
  voiceSkipOffset: number | null;
  voicePlayNextTrackFlag: boolean;
  voicePlayPreviousTrackFlag: boolean;
};

export type WrapperProps = WebPlayerWrapperProps & StoreProps;

/** Offered by some ads: a picture that says why the viewer sees them. */
type IconClickFallbackImage = { altText?: string; staticResource?: string };

export type HeldState = {
  player?: Player;
  /** There is a picture. */
  hasLoaded: boolean;
  /** Stream time: where playback is, or where a search has got to. */
  currentTime: number;
  /** The same without the ads in the stream. */
  contentTime: number;
  /** 0 without a search, else which of its three steps is taken. */
  searchSpeed: number;
  searchGoingForward: boolean;
  /** A position was chosen with the remote, and the picture isn't there yet. */
  playerTryingToSetTime: boolean;
  /** An arrow is held down on the timeline. */
  isLongPressSeeking: boolean;
  /** As it was when the controls were last shown or hidden. */
  isPlaying: boolean;
  isLoading: boolean;
  hasBeaconErrored: boolean;
  epgState: EpgState | null;
  isPlayingBreak: boolean;
  iconClickFallbackImage: IconClickFallbackImage;
  showPopupUi: boolean;
  /** Of the item's football statistics. */
  matchId?: Id;
};

/** The wrapper, as those know it that work for it. */
export interface Wrapper {
  readonly props: Readonly<WrapperProps>;
  /** The state as of now; what is drawn follows a moment later. */
  readonly held: Readonly<HeldState>;
  hold(change: Partial<HeldState>): void;
  /** Playing, pausing or stopping is under way. */
  readonly playbackActionRunning: boolean;
  play(isSpoken?: boolean): Promise<void>;
  pause(): Promise<void>;
  togglePlayPause(): Promise<void>;
  showVideoControls(): void;
  hideVideoControls(): void;
  setShowPopupUi(isShown: boolean): void;
  /** Ends playback and the screen. */
  leave(): void;
}
