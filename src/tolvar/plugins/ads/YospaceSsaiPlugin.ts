/*
 * Follows the playback position through the planned ad breaks and turns it into tracking events
 * and an ad state. The breaks arrive with the resolved source, and the same list serves the two
 * time interceptors. Time updates and seeks go through follow, which finds the advert at that
 * time; enter makes each change of advert, and tellState publishes what differs. A break that was
 * played or skipped to its end is marked as watched, and later visits jump over it.
 */
import { addConfig, plugin } from '../../player/config';
import { EventProxy } from '../../player/EventProxy';
import { EventTypes, InterceptorTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import { getContentTimeFromStreamTime, getStreamTimeFromContentTime } from '../../player/time';
import {
  AdPluginEvents,
  type AdState,
  YOSPACE_SSAI_PLUGIN_ID,
  type YospaceSsaiPlugin as Yospace,
} from '../guards';
import { type PlannedAdvert, type PlannedBreak, planBreaks } from './adverts';
import {
  YospaceTrackingTypes as Tracking,
  YospaceSsaiEvents,
  type YospaceSsaiPluginEvents,
} from './yospace';

/** Seconds by which a picture may stand before the place that was asked for. */
const EDGE = 0.05;

/**
 * In playing order: the quartiles count of what is playing is also the index of the next one to
 * track.
 */
const QUARTILES = [Tracking.FIRST_QUARTILE, Tracking.MIDPOINT, Tracking.THIRD_QUARTILE];

type Place = { adBreak: PlannedBreak; advert: PlannedAdvert };
type Playing = Place & { quartiles: number; isSkipped: boolean };

/**
 * Plays the ads that stand in a recording's stream. The service describes them with the stream,
 * which takes the place of the ad vendor's own program.
 */
class YospaceSsaiPlugin extends EventProxy<YospaceSsaiPluginEvents> implements Yospace {
  private breaks: PlannedBreak[] = [];
  private playing?: Playing;
  private isPaused = false;
  private state = createState([]);
  /**
   * What undoes the constructor's registrations, run by destroy.
   */
  private ends: (() => void)[];

  constructor(private player: Player) {
    const { interceptor, log } = player.getServices();
    super(log.createLogger('YospaceSsaiPlugin'));
    // The second argument says whether the advert being left counts as finished. A new load or a
    // reset doesn't finish it, normal progress and the end of the stream do, and a seek does only
    // when it comes from skipping.
    const subscription = player
      .createSubscriptionContext()
      .on(EventTypes.LOAD_REQUEST, () => this.enter(undefined, false))
      .on(EventTypes.RESET, () => this.enter(undefined, false))
      .on(EventTypes.TIME_UPDATE, (_, { currentTime }) => this.follow(currentTime, true))
      .on(EventTypes.SEEKING, (_, { seekingTo }) =>
        this.follow(seekingTo, !!this.playing?.isSkipped),
      )
      .on(EventTypes.PAUSE, () => this.setPaused(true))
      .on(EventTypes.PLAYING, () => this.setPaused(false))
      .on(EventTypes.ENDED, () => this.enter(undefined, true));
    this.ends = [
      () => subscription.unsubscribe(),
      interceptor.add(InterceptorTypes.RESOLVED_SOURCE, (source) => {
        this.setAds(source.ads);
        return source;
      }),
      interceptor.add(InterceptorTypes.STREAM_TIME_TO_CONTENT_TIME, (time) =>
        getContentTimeFromStreamTime(time, this.breaks),
      ),
      interceptor.add(InterceptorTypes.CONTENT_TIME_TO_STREAM_TIME, (time) =>
        getStreamTimeFromContentTime(time, this.breaks),
      ),
    ];
  }

  getId = () => YOSPACE_SSAI_PLUGIN_ID;

  getAdState = () => this.state;

  setAds(ads: unknown) {
    try {
      this.breaks = planBreaks(ads);
    } catch (error) {
      // Unreadable ads leave no breaks, so content time then equals stream time.
      this.breaks = [];
      this.emit(YospaceSsaiEvents.ERROR, { error });
    }
    this.tellState();
  }

  skipCurrentAd = () => {
    const { playing } = this;
    if (!playing || !this.state.isBreakSkippable) return;
    // Set before the seek, whose SEEKING event reads it: the break can then count as watched,
    // while COMPLETE isn't tracked.
    playing.isSkipped = true;
    this.track(Tracking.SKIP);
    this.player.seekTo(playing.advert.end);
  };

  onClickThroughClicked = () => this.track(Tracking.CLICK_THROUGH);

  destroy() {
    // Emptying the list while running it makes a second call harmless.
    for (const end of this.ends.splice(0)) end();
    this.removeAllListeners();
  }

  private find(time: number): Place | undefined {
    if (this.player.getIsLive()) return undefined;
    // An advert from 10 to 20 is found at 9.96, while 19.96 already belongs to what follows.
    // Without this margin, a seek that lands just short of a start would show the advert before.
    const isAt = ({ start, end }: PlannedAdvert) => start <= time + EDGE && time + EDGE < end;
    for (const adBreak of this.breaks) {
      const advert = adBreak.adverts.find(isAt);
      if (advert) return { adBreak, advert };
    }
    return undefined;
  }

  /** What was left by a seek wasn't watched to its end. */
  private follow(time: number, isFinished: boolean) {
    const found = this.find(time);
    // The break that is playing is exempt, so that only a return to a watched break is passed
    // over.
    const isSeenAgain = found?.adBreak.isWatched && found.adBreak !== this.playing?.adBreak;
    const place = isSeenAgain ? undefined : found;
    // Adverts are compared, not places, because find makes a new place object each time.
    if (place?.advert !== this.playing?.advert) this.enter(place, isFinished);
    if (isSeenAgain) this.passOver(found.adBreak, time);
    const { playing } = this;
    if (!playing) return;
    const { start, duration } = playing.advert;
    // For an advert of 20 seconds, 11 seconds in gives floor(44 / 20) = 2, so the first quartile
    // and the midpoint are due. The count only rises, so moving back within the advert repeats
    // none.
    const due = Math.floor((4 * (time - start)) / duration);
    for (; playing.quartiles < Math.min(due, QUARTILES.length); playing.quartiles++) {
      this.track(QUARTILES[playing.quartiles] as Tracking);
    }
    this.tellState(time - start);
  }

  /** The timeline no longer shows a break that was watched: for the viewer there is none. */
  private passOver({ startTime, duration }: PlannedBreak, time: number) {
    const { player } = this;
    const end = Math.min(startTime + duration, player.getSeekableRange().end);
    if (end - time <= EDGE) return;
    // With a watched break at 60 that lasts 30, going back from 100 to 70 leads on to 40: 30
    // seconds of content, as the viewer asked. Otherwise the target is the break's end, also where
    // subtracting would give a negative time.
    const isGoingBack = time < player.getCurrentTime() && time >= duration;
    // The seek that led here is still to be handed on.
    queueMicrotask(() => player.seekTo(isGoingBack ? time - duration : end));
  }

  private enter(next: Place | undefined, isFinished: boolean) {
    const { playing } = this;
    if (!playing && !next) return;
    // Tracked before playing is replaced, since track reports the advert that is current at that
    // moment. The same holds for the end of the break below.
    if (playing && isFinished && !playing.isSkipped) this.track(Tracking.COMPLETE);
    const leavesBreak = playing && playing.adBreak !== next?.adBreak;
    const entersBreak = next && next.adBreak !== playing?.adBreak;
    if (leavesBreak) {
      this.track(Tracking.AD_BREAK_END);
      if (isFinished) playing.adBreak.isWatched = true;
      // A new array lets tellState, which compares the list by identity, notice that isWatched
      // changed inside it.
      this.breaks = [...this.breaks];
    }
    this.playing = next && { ...next, quartiles: 0, isSkipped: false };
    this.tellState(0);
    // Both are true when one break follows another directly, and neither when the advert changes
    // within a break; in both cases whether a break is playing stays the same.
    if (leavesBreak !== entersBreak) {
      this.emit(YospaceSsaiEvents.IS_PLAYING_BREAK_CHANGED, { isPlayingBreak: !!next });
    }
    if (entersBreak) this.track(Tracking.AD_BREAK_START);
    if (!next) return;
    this.track(Tracking.LOADED);
    this.track(Tracking.START);
    this.emit(YospaceSsaiEvents.AD_START, { advert: next.advert.advert });
  }

  private setPaused(isPaused: boolean) {
    // PLAYING can come without a pause before it; only a real change may be tracked as PAUSE or
    // RESUME.
    if (isPaused === this.isPaused) return;
    this.isPaused = isPaused;
    if (this.playing) this.track(isPaused ? Tracking.PAUSE : Tracking.RESUME);
  }

  private track(type: Tracking) {
    this.emit(YospaceSsaiEvents.TRACKING, { type, advert: this.playing?.advert.advert });
  }

  /** Once a second while an ad plays, else when something changes. */
  private tellState(adTime = 0) {
    const state = createState(this.breaks, this.playing, adTime);
    // The status object is made anew each time, so it is compared by its content. Its times are
    // whole seconds, which keeps most time updates from emitting.
    const isSame =
      state.breaks === this.state.breaks &&
      state.adIndustryIcon === this.state.adIndustryIcon &&
      JSON.stringify(state.breakStatus) === JSON.stringify(this.state.breakStatus);
    if (isSame) return;
    this.state = state;
    this.emit(AdPluginEvents.AD_STATE_CHANGE);
  }
}

function createState(breaks: PlannedBreak[], playing?: Playing, adTime = 0): AdState {
  if (!playing) {
    return {
      breaks,
      isPlayingBreak: false,
      isPlayingClickableBreak: false,
      isBreakSkippable: false,
    };
  }
  const { adverts } = playing.adBreak;
  const { advert } = playing;
  const { clickThroughUrl, skipAfter, industryIcon } = advert;
  // With skipAfter 5, an ad time of 3.2 gives 2, and from 5 on it gives 0, which makes the advert
  // skippable. Without skipAfter it stays undefined and never equals 0.
  const whenSkippable =
    skipAfter === undefined ? undefined : Math.max(0, Math.ceil(skipAfter - adTime));
  return {
    breaks,
    isPlayingBreak: true,
    isPlayingClickableBreak: !!clickThroughUrl,
    isBreakSkippable: whenSkippable === 0,
    clickThroughUrl,
    adIndustryIcon: industryIcon,
    breakStatus: {
      breakClipIndex: adverts.indexOf(advert),
      breakClipCount: adverts.length,
      currentBreakClipDuration: advert.duration,
      currentBreakClipTime: Math.max(0, Math.floor(adTime)),
      whenSkippable,
    },
  };
}

export const addYospaceSsaiPlugin = (name: string) =>
  addConfig({ plugins: [plugin({ name, Plugin: YospaceSsaiPlugin })] });
