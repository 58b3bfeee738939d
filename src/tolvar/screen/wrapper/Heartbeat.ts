import { Beacon, EBeaconContext } from '../../../playback/native-player/Beacon';
import type { BeaconAlert } from '../../../playback/native-player/nativePlayerConstants';
import { DEFAULT_BEACON_CONFIG } from '../errors/beaconConfig';
import { PLAYBACK_ERRORS } from '../errors/playbackErrors';
import type { WrapperProps } from './types';

type Watched = Pick<
  WrapperProps,
  'video' | 'isLive' | 'leftAt' | 'isAnimatedHero' | 'watchContextDetails'
>;

/**
 * Tells the service what is being watched: a live item by the clock, from the first moment on,
 * another by its progress. It ends once, with one last report, or none when the service refused.
 */
export class Heartbeat {
  private readonly beacon: Beacon;
  private timer?: ReturnType<typeof setTimeout>;
  private isOver = false;

  constructor(private readonly onRefused: (refusal: BeaconAlert) => void) {
    this.beacon = new Beacon({
      http: DEFAULT_BEACON_CONFIG.http,
      url: DEFAULT_BEACON_CONFIG.url ?? '',
      onError: this.handleBeaconPlaybackError,
    });
  }

  /** Names this playback to the service, and to analytics. */
  get correlationId() {
    return this.beacon.state.cid;
  }

  get told() {
    return this.beacon.told;
  }

  start({ video, isLive, leftAt, isAnimatedHero, watchContextDetails }: Watched) {
    // An environment of its own has nobody who counts.
    if (!DEFAULT_BEACON_CONFIG.url) return;
    const { id, type, watchProgress } = video;
    this.beacon.video = {
      type,
      id,
      watchProgress: isLive ? undefined : (leftAt ?? watchProgress),
      ...watchContextDetails,
    };
    this.beacon.context = isAnimatedHero ? EBeaconContext.HERO_PREVIEW : EBeaconContext.STANDARD;
    if (isLive) this.sendBeacon();
  }

  private sendBeacon = () => {
    this.beacon.send();
    // The service may have changed the rhythm since the last one.
    const { lastBeaconSentAt, interval } = this.beacon.state;
    const rest = lastBeaconSentAt + interval - Date.now();
    this.timer = setTimeout(this.sendBeacon, rest > 0 ? rest : interval);
  };

  /** Seconds of content; the beacon itself keeps to its rhythm. */
  report(contentTime: number) {
    if (!this.isOver) this.beacon.progress = contentTime;
  }

  /** Ends with the answer to the last report. */
  stop = () => this.end(true);

  private async end(isLastSent: boolean) {
    if (this.isOver) return;
    this.isOver = true;
    clearTimeout(this.timer);
    await this.beacon.stop(isLastSent);
  }

  private handleBeaconPlaybackError = (error: unknown) => {
    const { status, response } = (error ?? {}) as { status?: number; response?: Response };
    const refusal = PLAYBACK_ERRORS[status ?? response?.status ?? 0];
    if (!refusal) {
      console.warn('Unknown beacon error', error);
      return;
    }
    // Whoever has left needn't be told.
    if (this.isOver) return;
    void this.end(false);
    this.onRefused(refusal);
  };
}
