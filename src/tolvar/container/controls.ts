/*
 * Describes what components can ask of a player, and offers a set of the same shape that does
 * nothing. Because the shapes agree, a component can call its controls without first checking for
 * a player. Operations return nothing, and the getters answer undefined when there is nothing to
 * give.
 */
import type { BandwidthUsage } from '../player/enums';
import type {
  AudioTrack,
  QualityLevel,
  TextTrack,
  TextTrackDisplaySettings,
} from '../player/types';

/** What components do with the player. None of it throws into a press, or changes its identity. */
export type Controls = {
  play(): void;
  pause(): void;
  togglePlay(): void;
  seekTo(time: number | Date): void;
  /**
   * Counts in content time, so stitched ads are not part of the step; negative seconds go back.
   * Does nothing during a break.
   */
  nudge(seconds: number): void;
  getAudioTrack(): AudioTrack | undefined;
  setAudioTrack(track?: AudioTrack): void;
  getTextTrack(): TextTrack | undefined;
  setTextTrack(track?: TextTrack): void;
  setLevel(level: QualityLevel, variant?: number): void;
  setCurrentBandwidthUsage(usage: BandwidthUsage): void;
  setPlaybackRate(rate: number): void;
  setVolume(volume: number): void;
  toggleMute(): void;
  /**
   * Merged into the present settings: what `change` leaves out stays as it is.
   */
  updateHtmlTextTrackDisplaySettings(change: TextTrackDisplaySettings): void;
  resetHtmlTextTrackDisplaySettings(): void;
  /**
   * Takes stream time and converts it to content time for the lookup.
   */
  getBifImage(streamTime: number): string | undefined;
  skipCurrentAd(): void;
  playNextQueueItem(): void;
  playPreviousQueueItem(): void;
  toggleIsAutoplayQueueEnabled(): void;
  toggleFullscreen(): void;
  requestPip(): void;
  exitPip(): void;
  startCasting(): void;
  showAirPlayTargetPicker(): void;
  /** That of the player. */
  getRootElement(): HTMLElement | undefined;
};

/**
 * Its undefined suits the operations and the getters alike.
 */
const nothing = () => undefined;

/** For as long as there is no player. */
export const IDLE_CONTROLS: Controls = {
  play: nothing,
  pause: nothing,
  togglePlay: nothing,
  seekTo: nothing,
  nudge: nothing,
  getAudioTrack: nothing,
  setAudioTrack: nothing,
  getTextTrack: nothing,
  setTextTrack: nothing,
  setLevel: nothing,
  setCurrentBandwidthUsage: nothing,
  setPlaybackRate: nothing,
  setVolume: nothing,
  toggleMute: nothing,
  updateHtmlTextTrackDisplaySettings: nothing,
  resetHtmlTextTrackDisplaySettings: nothing,
  getBifImage: nothing,
  skipCurrentAd: nothing,
  playNextQueueItem: nothing,
  playPreviousQueueItem: nothing,
  toggleIsAutoplayQueueEnabled: nothing,
  toggleFullscreen: nothing,
  requestPip: nothing,
  exitPip: nothing,
  startCasting: nothing,
  showAirPlayTargetPicker: nothing,
  getRootElement: nothing,
};
