/*
 * Lays down the record that components read of a player, and its values before there is one. The
 * values come from different sides: most from the player and its plug-ins, some from the page, and
 * one from the overlay. The first values serve as the start of the store and again to empty it
 * when a player leaves.
 */
import { AUTO_LEVEL } from '../player/defaultConfig';
import { BandwidthUsage, CastStates, ReplayState } from '../player/enums';
import type {
  AdBreak,
  AudioTrack,
  Logo,
  MediaInfo,
  QualityLevel,
  TextTrack,
  TextTrackDisplaySettings,
  VodAnnotation,
} from '../player/types';

/** The small mark of an ad that leads to why it is shown. */
export type AdIndustryIcon = {
  staticResource?: string;
  hoverText?: string;
  width?: number;
  height?: number;
  /** "left", "right", "top" or "bottom". */
  xPosition?: string;
  yPosition?: string;
  clickThroughUrl?: string;
  onClickThrough?(): void;
};

/** What components read of the player, times aside. */
export type PlayerState = {
  // The item
  title?: string;
  posterUrl?: string;
  logo?: Logo;
  vodAnnotations: VodAnnotation[];
  isAudioOnly: boolean;
  /**
   * Comes before `hasLoaded`: a ready item can still be waiting for its first picture.
   */
  isReady: boolean;
  hasLoaded: boolean;

  // Playback
  isPaused: boolean;
  hasPlayed: boolean;
  /**
   * True from the request until the first picture, and again whenever playback stalls later. Only
   * the later waits count as `isRebuffering`.
   */
  waiting: boolean;
  /** Waits after the first picture, also after a seek. */
  isRebuffering: boolean;
  /** Until it plays or seeks again. */
  hasEnded: boolean;
  /**
   * Set while a seek is open, cleared when it is done or the next item is asked for. Zero is a
   * target like any other, so compare with undefined.
   */
  seekingTo?: number;

  // Sound and speed
  volume: number;
  isMuted: boolean;
  /** The volume is that of the device. */
  isReadonlyVolume: boolean;
  playbackRate: number;

  // Tracks
  audioTracks: AudioTrack[];
  audioTrack?: AudioTrack;
  textTracks: TextTrack[];
  currentTextTrack?: TextTrack;
  useHtmlTextTracks: boolean;
  /**
   * Holds only what was changed; a reset makes it an empty object.
   */
  htmlTextTrackDisplaySettings: TextTrackDisplaySettings;
  isTextTrackSelectionRestricted: boolean;

  // Quality
  levels: QualityLevel[];
  level?: QualityLevel;
  levelVariant: number;
  levelVariants: number;
  bandwidthUsage: BandwidthUsage;

  // Ads
  isPlayingBreak: boolean;
  isPlayingClickableBreak: boolean;
  isBreakSkippable: boolean;
  /**
   * Emptied along with the other fields on ads as soon as the next item is requested.
   */
  breaks: AdBreak[];
  clickThroughUrl?: string;
  adIndustryIcon?: AdIndustryIcon;

  // Queue and replay
  queueItems: MediaInfo[];
  hasNextItemInQueue: boolean;
  hasPreviousItemInQueue: boolean;
  isAutoplayQueueEnabled: boolean;
  replayState: ReplayState;

  // Other screens
  castState: CastStates;
  isCasting: boolean;
  castDeviceName?: string;
  showCast: boolean;
  isAirPlaying: boolean;
  showAirPlay: boolean;

  // The page
  isFullscreenActive: boolean;
  /**
   * These fields on fullscreen and picture-in-picture are read from the document, not from player
   * events.
   */
  isFullscreenAllowed: boolean;
  isPipActive: boolean;
  isPipSupported: boolean;
  /**
   * Written by the overlay states, which work without a player too.
   */
  isOverlayActive: boolean;
};

/**
 * Optional fields are spelled out as undefined on purpose: the store keeps what a change doesn't
 * name, so a title left out here would outlive its player.
 */
export const FIRST_PLAYER_STATE: PlayerState = {
  title: undefined,
  posterUrl: undefined,
  logo: undefined,
  vodAnnotations: [],
  isAudioOnly: false,
  isReady: false,
  hasLoaded: false,
  isPaused: true,
  hasPlayed: false,
  waiting: false,
  isRebuffering: false,
  hasEnded: false,
  seekingTo: undefined,
  volume: 1,
  isMuted: false,
  isReadonlyVolume: false,
  playbackRate: 1,
  audioTracks: [],
  audioTrack: undefined,
  textTracks: [],
  currentTextTrack: undefined,
  useHtmlTextTracks: false,
  htmlTextTrackDisplaySettings: {},
  isTextTrackSelectionRestricted: false,
  levels: [],
  level: AUTO_LEVEL,
  levelVariant: 0,
  levelVariants: 1,
  bandwidthUsage: BandwidthUsage.AUTO,
  isPlayingBreak: false,
  isPlayingClickableBreak: false,
  isBreakSkippable: false,
  breaks: [],
  clickThroughUrl: undefined,
  adIndustryIcon: undefined,
  queueItems: [],
  hasNextItemInQueue: false,
  hasPreviousItemInQueue: false,
  isAutoplayQueueEnabled: true,
  replayState: ReplayState.NOT_AVAILABLE,
  castState: CastStates.DISABLED,
  isCasting: false,
  castDeviceName: undefined,
  showCast: false,
  isAirPlaying: false,
  showAirPlay: false,
  isFullscreenActive: false,
  isFullscreenAllowed: false,
  isPipActive: false,
  isPipSupported: false,
  isOverlayActive: false,
};
