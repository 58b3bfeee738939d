import debounce from 'lodash.debounce';
import { TTS_LABELS } from '../../../i18n/labelKeys';
import { translate } from '../../../i18n/translationService';
import {
  SET_TIME_DEBOUNCED_DELAY,
  VIDEO_JUMP_SECONDS,
  VIDEO_STRETCH_AT_SPEED_2,
  VIDEO_STRETCH_AT_SPEED_3,
  VIDEO_WRAPPER_ACTION_ASYNC,
} from '../../../playback/helpers/playerConstants';
import { InterceptorTypes } from '../../player/enums';
import { clamp } from '../../player/time';
import type { SpokenTime } from './spokenTime';
import type { Wrapper } from './types';

const MAX_SPEED = 3;
const MIN_SPEED = 1;

/** Seconds. The picture plays on between two presses, which must lead further all the same. */
const SHORTEST_STEP = 3;

const { CONTENT_TIME_TO_STREAM_TIME, STREAM_TIME_TO_CONTENT_TIME } = InterceptorTypes;
type TimeConversion = typeof CONTENT_TIME_TO_STREAM_TIME | typeof STREAM_TIME_TO_CONTENT_TIME;

/**
 * Steps through the item while the picture plays on, and seeks once when the viewer has found the
 * place. Until then the wrapper holds the position chosen so far.
 */
export class MediaSearch {
  /** Seconds of a step at each speed. */
  private videoJumps: number[] = [];
  private playerSettingTime = false;
  private nextNavigationTimeout?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly wrapper: Wrapper,
    private readonly speech: SpokenTime,
  ) {}

  /** The higher speeds reach further in a longer item. */
  updateVideoJumps() {
    const length = this.wrapper.held.player?.getSeekableDuration() ?? 0;
    this.videoJumps = [
      VIDEO_JUMP_SECONDS,
      Math.ceil(length / VIDEO_STRETCH_AT_SPEED_2) * VIDEO_JUMP_SECONDS,
      Math.ceil(length / VIDEO_STRETCH_AT_SPEED_3) * VIDEO_JUMP_SECONDS,
    ];
  }

  private get jump() {
    return this.videoJumps[this.wrapper.held.searchSpeed - 1] || VIDEO_JUMP_SECONDS;
  }

  private convert(way: TimeConversion, time: number): number {
    const services = this.wrapper.held.player?.getServices();
    return services ? services.interceptor.runInterceptors(way, time) : time;
  }

  /** In content time. */
  getSeekableRange() {
    const { start = 0, end = 0 } = this.wrapper.held.player?.getSeekableRange() ?? {};
    return {
      start: this.convert(STREAM_TIME_TO_CONTENT_TIME, start),
      end: this.convert(STREAM_TIME_TO_CONTENT_TIME, end),
    };
  }

  // --- Seeking ---

  /** Takes a moment of a live stream, or seconds of content. */
  async setPlayerPlaybackTime(target: number | Date) {
    const { wrapper } = this;
    const { player } = wrapper.held;
    if (!player) return;
    if (this.playerSettingTime || wrapper.playbackActionRunning) {
      // The place that was wished for last is gone to all the same.
      this.debouncedSetPlaybackTime(target);
      return;
    }
    this.playerSettingTime = true;
    try {
      await player.seekTo(target instanceof Date ? target : this.getReachableTime(target));
    } catch (error) {
      console.error('Error in setPlayerPlaybackTime in Video Wrapper: ', error);
    }
    this.playerSettingTime = false;
    wrapper.hold({ playerTryingToSetTime: false });
  }

  /** Of a burst of wishes only the last counts. */
  debouncedSetPlaybackTime = debounce(
    (target: number | Date) => void this.setPlayerPlaybackTime(target),
    SET_TIME_DEBOUNCED_DELAY,
  );

  /** In stream time. At the very end a recording would be over at once. */
  private getReachableTime(contentTime: number) {
    const time = this.convert(CONTENT_TIME_TO_STREAM_TIME, contentTime);
    const { player } = this.wrapper.held;
    const isAtEnd = player && !player.getIsLive() && time >= player.getSeekableRange().end;
    return isAtEnd ? time - 1 : time;
  }

  // --- Searching ---

  canNavigate(forward: boolean) {
    const { held, playbackActionRunning } = this.wrapper;
    if (this.playerSettingTime || held.isLoading || playbackActionRunning) return false;
    const { start, end } = this.getSeekableRange();
    return forward ? held.contentTime < end : held.contentTime > start;
  }

  private setSearchSpeedAndDirection(forward: boolean, maxSpeed: number) {
    const { held } = this.wrapper;
    if (held.isLongPressSeeking && held.searchSpeed === maxSpeed) return;
    const next = forward === held.searchGoingForward ? held.searchSpeed + 1 : MIN_SPEED;
    // What was found before is only a stage of the way.
    this.debouncedSetPlaybackTime.cancel();
    this.wrapper.hold({
      searchSpeed: next > maxSpeed ? MIN_SPEED : next,
      searchGoingForward: forward,
      playerTryingToSetTime: true,
    });
  }

  private setNavigationCurrentTimeInState() {
    const { jump } = this;
    const { searchGoingForward, ...held } = this.wrapper.held;
    const { start, end } = this.getSeekableRange();
    // A live picture may be a little ahead of its clock.
    const contentTime = clamp(held.contentTime, start, end);
    const [round, way] = searchGoingForward ? [Math.floor, 1] : [Math.ceil, -1];
    const from = round(contentTime / VIDEO_JUMP_SECONDS) * VIDEO_JUMP_SECONDS;
    const full = from + way * jump;
    const isTooShort = Math.abs(full - contentTime) < SHORTEST_STEP;
    const wanted = isTooShort ? full + way * VIDEO_JUMP_SECONDS : full;
    const isEndNear = searchGoingForward && end - contentTime < jump;
    const next = isEndNear ? end : clamp(wanted, start, end);
    this.wrapper.hold({
      contentTime: next,
      currentTime: this.convert(CONTENT_TIME_TO_STREAM_TIME, next),
    });
  }

  /** One step, for a press. */
  navigateTo(forward: boolean) {
    if (this.canNavigate(forward)) {
      this.speech.stopSpeakingDirection();
      this.speech.announceStep(forward, this.jump);
      this.clearNextNavigationDelay();
      this.setSearchSpeedAndDirection(forward, MIN_SPEED);
      this.setNavigationCurrentTimeInState();
    }
    this.announceVideoEnd(forward);
  }

  /** Step after step; each call may make the steps longer. */
  navigateToLoop(forward: boolean) {
    const { isLongPressSeeking, searchSpeed } = this.wrapper.held;
    // A key that is held down can't make it any faster.
    if (isLongPressSeeking && searchSpeed === MAX_SPEED) return;
    if (!this.canNavigate(forward)) return;
    this.speech.stopSpeakingDirection();
    this.setSearchSpeedAndDirection(forward, MAX_SPEED);
    this.setNextNavigation(forward);
    this.speech.say(translate(forward ? TTS_LABELS.FORWARD : TTS_LABELS.REWINDING), () => {
      if (this.canNavigate(forward)) this.speech.startSpeakingDirection(forward);
    });
  }

  private setNextNavigation = (forward: boolean) => {
    this.clearNextNavigationDelay();
    if (this.wrapper.held.searchSpeed > 0 && this.canNavigate(forward)) {
      this.wrapper.showVideoControls();
      this.setNavigationCurrentTimeInState();
      this.nextNavigationTimeout = setTimeout(
        this.setNextNavigation,
        VIDEO_WRAPPER_ACTION_ASYNC,
        forward,
      );
    } else if (!this.announceVideoEnd(forward)) {
      this.resetMediaSearch();
    }
  };

  private clearNextNavigationDelay() {
    clearTimeout(this.nextNavigationTimeout);
  }

  /** Ends the search, if there is one, and soon goes where it has led. */
  resetMediaSearch() {
    const { searchSpeed, contentTime } = this.wrapper.held;
    this.clearNextNavigationDelay();
    this.speech.stopSpeakingDirection();
    if (!searchSpeed) return;
    this.wrapper.hold({ searchSpeed: 0, searchGoingForward: true });
    this.debouncedSetPlaybackTime(contentTime);
  }

  /** Back to what the picture shows. */
  cancel() {
    const currentTime = this.wrapper.held.player?.getCurrentTime() ?? 0;
    this.end();
    this.wrapper.hold({
      searchSpeed: 0,
      searchGoingForward: true,
      playerTryingToSetTime: false,
      currentTime,
      contentTime: this.convert(STREAM_TIME_TO_CONTENT_TIME, currentTime),
    });
  }

  /** Tells whether the item is over, so that there is nothing further on. */
  private announceVideoEnd(forward: boolean) {
    const { wrapper, speech } = this;
    if (!forward || !wrapper.held.player?.getHasEnded()) return false;
    wrapper.hold({ isLongPressSeeking: false });
    this.resetMediaSearch();
    void wrapper.pause();
    speech.announceEnd();
    this.setNavigationCurrentTimeInState();
    return true;
  }

  /** Forgets all that was still to be done. */
  end() {
    this.clearNextNavigationDelay();
    this.speech.stopSpeakingDirection();
    this.debouncedSetPlaybackTime.cancel();
  }
}
