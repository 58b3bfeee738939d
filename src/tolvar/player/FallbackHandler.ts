/*
 * Implements a stream handler with fixed answers, so that HandlerHost has a current handler before
 * the first load and after the end of another. A few shared functions give the empty answers, and
 * setters drop what they are given. The event streams stay silent, so code can subscribe to them
 * as to those of a real handler.
 */
import { NEVER } from 'rxjs';
import { AUTO_LEVEL } from './defaultConfig';
import { BandwidthUsage } from './enums';
import type { MediaInfo, StreamHandler } from './types';

export const FALLBACK_HANDLER_ID = '@nuvratechnology/tolvar-handler-fallback';

const nothing = () => undefined;
/**
 * A new array for each call, so a caller that changes its list doesn't alter what the next one
 * gets.
 */
const none = () => [];
const zero = () => 0;

/** Stands in while nothing is loaded: does nothing, and answers as a player without a stream. */
export class FallbackHandler implements StreamHandler {
  getId = () => FALLBACK_HANDLER_ID;
  getFriendlyName = () => 'Fallback';
  getEngineVersion = () => '';
  getEngine = nothing;
  getElement = nothing;
  getSourceUrl = nothing;
  getDimensions = () => ({ videoWidth: 0, videoHeight: 0 });
  getBufferedRanges = none;

  getCurrentTime = zero;
  getSeekableRange = () => ({ start: 0, end: 0 });
  getDuration = zero;
  getStartDate = nothing;
  getIsLive = () => false;
  getIsPaused = () => true;

  /**
   * Resolves without loading anything, so a caller that awaits it simply goes on.
   */
  load = async (_media: MediaInfo) => {};
  play = async () => {};
  pause = nothing;
  seekTo = async () => {};
  reset = nothing;
  destroy = nothing;

  getAudioTracks = none;
  getCurrentAudioTrack = nothing;
  setCurrentAudioTrack = nothing;
  getTextTracks = none;
  getCurrentTextTrack = nothing;
  setCurrentTextTrack = nothing;
  /**
   * The element is dropped here, which is why ConnectedTextTrack writes it into the configuration
   * while this handler is current.
   */
  setHtmlTextTrackContainer = nothing;

  getCurrentLevel = () => AUTO_LEVEL;
  getCurrentLevelVariant = zero;
  getFrameRate = nothing;
  getLevelVariants = () => 1;
  getLevels = none;
  setCurrentLevel = nothing;
  setCurrentLevelVariant = nothing;
  getCurrentBandwidthUsage = () => BandwidthUsage.AUTO;
  setCurrentBandwidthUsage = nothing;

  /**
   * Neutral values and not zero: normal speed here, and full volume without muting below.
   */
  getPlaybackRate = () => 1;
  setPlaybackRate = nothing;
  getVolume = () => 1;
  setVolume = nothing;
  getIsMuted = () => false;
  setIsMuted = nothing;

  /**
   * NEVER neither emits nor completes, so a subscriber isn't told of an end either.
   */
  onReady = NEVER;
  onLoadedData = NEVER;
  onPlay = NEVER;
  onPlaying = NEVER;
  onPause = NEVER;
  onWaiting = NEVER;
  onEnded = NEVER;
  onTimeUpdate = NEVER;
  onSeeking = NEVER;
  onSeeked = NEVER;
  onDurationChange = NEVER;
  onAudioTrackChange = NEVER;
  onTextTrackChange = NEVER;
  onLevelChange = NEVER;
  onVolumeChange = NEVER;
  onRateChange = NEVER;
  onResize = NEVER;
  onError = NEVER;
}
