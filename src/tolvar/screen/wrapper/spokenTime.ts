import { TextToSpeech } from '../../../focus/textToSpeech';
import { TTS_LABELS, VIDEO_PLAYER_LABELS } from '../../../i18n/labelKeys';
import { translate } from '../../../i18n/translationService';
import { TTS_FF_REWIND_INTERVAL } from '../../../playback/helpers/playerConstants';
import type { Wrapper } from './types';

const count = (amount: number, unit: string) =>
  amount > 0 ? `${amount} ${unit}${amount === 1 ? '' : 's'}` : '';

/** "at 1 hour, 2 minutes, and 5 seconds", always in English; nothing at the very beginning. */
export function getCurrentTimeLabel(contentTime: number): string {
  // Live times count back from the live picture.
  const time = Math.floor(Math.abs(contentTime));
  const [hours, minutes, seconds] = [
    Math.floor(time / 3600) % 24,
    Math.floor(time / 60) % 60,
    time % 60,
  ];
  if (!hours && !minutes && !seconds) return '';
  const units = [count(hours, 'hour'), count(minutes, 'minute'), minutes > 0 ? 'and' : ''];
  return `at ${units.join(', ')} ${count(seconds, 'second')}`;
}

/** What viewers hear who have the app read to them. */
export class SpokenTime {
  private speakingDirectionInterval?: ReturnType<typeof setInterval>;
  private isDirectionBeingAnnounced = false;
  private isVideoEndBeingAnnounced = false;
  /** The timeline hasn't been selected yet. */
  private isVideoStart = true;

  constructor(private readonly wrapper: Wrapper) {}

  private get time() {
    return getCurrentTimeLabel(this.wrapper.held.contentTime);
  }

  say(text: string, onSpoken?: () => void) {
    TextToSpeech.cancel();
    TextToSpeech.speak(text, onSpoken);
  }

  sayWithTime(label: string) {
    this.say(translate(label, { currentTime: this.time }));
  }

  sayTurn(isPlaying: boolean) {
    this.say(`${translate(isPlaying ? TTS_LABELS.PLAYING : TTS_LABELS.PAUSING)} ${this.time}`);
  }

  /** Once for each press. */
  announceStep(forward: boolean, seconds: number) {
    if (this.isDirectionBeingAnnounced) return;
    this.isDirectionBeingAnnounced = true;
    this.say(this.getTimelineJumpTTSLabel(forward, seconds));
  }

  finishPress() {
    this.isDirectionBeingAnnounced = false;
  }

  getTimelineJumpTTSLabel(forward: boolean, seconds: number) {
    const { FORWARD, BACK, SECONDS } = VIDEO_PLAYER_LABELS;
    return `${translate(forward ? FORWARD : BACK)} ${seconds} ${translate(SECONDS)}`;
  }

  /** While a search runs through an item whose length is known, it is told where it has got to. */
  startSpeakingDirection(forward: boolean) {
    this.stopSpeakingDirection();
    const { held, props } = this.wrapper;
    const isInside = held.contentTime >= 0 && held.contentTime < (props.video.duration ?? 0);
    if (!isInside || !held.searchSpeed) return;
    this.speakingDirectionInterval = setInterval(() => {
      const direction = translate(forward ? TTS_LABELS.FORWARD : TTS_LABELS.REWIND);
      TextToSpeech.speak(`${direction} ${this.time}`);
    }, TTS_FF_REWIND_INTERVAL);
  }

  stopSpeakingDirection() {
    clearInterval(this.speakingDirectionInterval);
  }

  announceEnd() {
    if (!TextToSpeech.isEnabled || this.isVideoEndBeingAnnounced) return;
    this.isVideoEndBeingAnnounced = true;
    this.stopSpeakingDirection();
    this.say(translate(TTS_LABELS.END_OF_VIDEO_PAUSE), () => {
      this.isVideoEndBeingAnnounced = false;
    });
  }

  /** The first time the viewer also hears what plays. */
  announceTimeline(isPlaying: boolean) {
    const { PAUSED_CURRENT_TIME, PLAYING_CURRENT_TIME } = TTS_LABELS;
    const label = isPlaying || this.isVideoStart ? PLAYING_CURRENT_TIME : PAUSED_CURRENT_TIME;
    const title = this.isVideoStart ? (this.wrapper.props.video.title ?? '') : '';
    this.isVideoStart = false;
    this.say(`${title} - ${translate(label, { currentTime: this.time })}`);
  }
}
