import Hls, { type ErrorData, ErrorDetails, ErrorTypes, Events, type LevelDetails } from 'hls.js';
import {
  clamp,
  findLiveWindow,
  findSkipMarker,
  isSameStretch,
  keepReach,
  type LiveWindow,
  limitRange,
  type Stretch,
} from './range';
import { Subtitles } from './Subtitles';
import { findChosen, findLanguage, findNamed, findPreferred } from './tracks';
import type { NativeVideoEvents, NativeVideoSource, SkipMarker } from './types';
import { Waits } from './Waits';
import { isRefused, RETRY_PAUSE, waitForParts } from './waitForParts';

/** What the controls draw again for; the position is read from the picture itself. */
export type PlaybackState = {
  isPaused: boolean;
  /** The first picture of the source is there. */
  isShown: boolean;
  audioLanguages: string[];
  /** As the stream calls them. */
  audioNames: string[];
  audioIndex: number;
  subtitleLanguages: string[];
  /** -1 for none. */
  subtitleIndex: number;
  isAtLiveEdge: boolean;
  skipMarker?: SkipMarker;
};

const INITIAL: PlaybackState = {
  isPaused: false,
  isShown: false,
  audioLanguages: [],
  audioNames: [],
  audioIndex: -1,
  subtitleLanguages: [],
  subtitleIndex: -1,
  isAtLiveEdge: false,
};

/** How long before its end a video is said to be about to end. */
const END_ZONE = 5;
/** Closer than this to the newest picture counts as live. */
const LIVE_ZONE = 15;
/** A stream that breaks again so soon after a repair is given up. */
const REPAIR_PAUSE = 10_000;

/** The viewer's last choice holds as long as the app goes on wishing for what it was made against. */
let lastSubtitles: { wished?: string; chosen?: string } | undefined;

/** One stream at a time over a video element: loads it, tells of it and moves in it. */
export class Playback {
  readonly subtitles: Subtitles;
  #hls?: Hls;
  #source?: NativeVideoSource;
  #startAt?: number;
  /** The same of a live stream, whose seconds are known late: in ms since the epoch. */
  #startDate?: number;
  #isPlaced = false;
  /** Of a live stream: what can be had now, and the clock (in ms) at its second 0. */
  #liveWindow?: LiveWindow;
  #epoch?: number;
  /** Where the viewer was led when the place had gone. */
  #keptAt?: number;
  #isAboutToEnd = false;
  #hasEnded = false;
  #hasFailed = false;
  /** Paused by the viewer or the app, perhaps before there was anything to play. */
  #isHeld = false;
  #repairedAt = 0;
  #state = INITIAL;
  readonly #waits: Waits;
  readonly #listeners = new Set<() => void>();
  readonly #stopListening = new AbortController();

  /** `events` gives the callbacks of the moment, so that new ones need no new playback. */
  constructor(
    readonly video: HTMLVideoElement,
    readonly events: () => NativeVideoEvents & { onReloadCurrentSource?: () => void },
  ) {
    this.subtitles = new Subtitles(video);
    this.#waits = new Waits(video, {
      onChange: () => this.events().onBuffer?.(),
      onReady: () => {
        this.#change({ isShown: true });
        this.events().onReadyForDisplay?.();
      },
      onTooLong: () => this.#fail(),
    });
    const { signal } = this.#stopListening;
    const listen = (event: string, handler: (event: Event) => void) =>
      video.addEventListener(event, handler, { signal });
    listen('timeupdate', this.#onTime);
    listen('seeking', this.#readPlace);
    listen('seeked', this.#onTime);
    listen('loadedmetadata', this.#goToRange);
    listen('play', () => this.#onPlay(true));
    listen('pause', () => this.#onPlay(false));
    listen('ended', this.#end);
    listen('error', this.#onPictureError);
  }

  getState = () => this.#state;

  subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  #change(change: Partial<PlaybackState>) {
    this.#state = { ...this.#state, ...change };
    for (const listener of this.#listeners) listener();
  }

  /** Starts the source, unless it is the one that plays: then only what is said of it is new. */
  load(source: NativeVideoSource) {
    const current = this.#source;
    const { limitedSeekableRange: range } = source;
    const isSameVideo =
      current?.id === source.id && isSameStretch(current.limitedSeekableRange, range);
    const reach = isSameVideo ? keepReach(range, current.limitedSeekableRange) : range;
    this.#source = { ...source, limitedSeekableRange: reach };
    const isSame =
      current?.id === source.id && current.uri === source.uri && current.session === source.session;
    if (isSame || !source.uri) return;
    // Where a stream broke, the next one of the same video goes on.
    const place = isSameVideo && !this.#hasEnded ? this.#getPlace() : {};
    this.#unload();
    this.#startAt = place.position;
    this.#startDate = place.date;
    this.#change(INITIAL);
    this.#waits.begin();
    this.#hls = this.#start(source);
  }

  /** Where the viewer is, or is to be once there is a picture. */
  get position(): number | undefined {
    return this.#hasPlace ? this.video.currentTime : this.#startAt;
  }

  /** The same of a live stream, in milliseconds since the epoch. */
  get date(): number | undefined {
    return this.#hasPlace ? this.toDate(this.video.currentTime) : this.#startDate;
  }

  /** A repair empties the element, which stands at 0 until its parts have come. */
  get #hasPlace() {
    return this.#state.isShown && this.video.readyState > 0;
  }

  #getPlace(): { position?: number; date?: number } {
    const { position, date } = this;
    if (!this.isLive) return { position, date };
    // What is live by then may be further on.
    return { date: this.#state.isAtLiveEdge ? Infinity : date };
  }

  #unload() {
    this.#hls?.destroy();
    this.#hls = undefined;
    this.#waits.stop();
    this.#startAt = undefined;
    this.#startDate = undefined;
    this.#isPlaced = false;
    this.#liveWindow = undefined;
    this.#epoch = undefined;
    this.#keptAt = undefined;
    this.#isAboutToEnd = false;
    this.#hasEnded = false;
    this.#hasFailed = false;
    this.#isHeld = false;
  }

  destroy() {
    this.#stopListening.abort();
    this.#unload();
    this.subtitles.destroy();
  }

  #start(source: NativeVideoSource) {
    const hls = new Hls({
      // The viewer's place is known once the app has heard of the stream: nothing is loaded twice.
      autoStartLoad: false,
      testBandwidth: false,
      startFragPrefetch: true,
      // Where a stream begins anew its parts overlap a little: the engine would load both in turn.
      maxBufferHole: 0.25,
      backBufferLength: 60,
    });
    waitForParts(hls);
    hls.on(Events.MANIFEST_PARSED, () => {
      const sounds = hls.allAudioTracks;
      const languages = sounds.map(({ lang }) => lang ?? '');
      const preferred = sounds[findPreferred(languages, source.preferredAudioTracks)];
      const track = findNamed(sounds, preferred, ({ name }) => name === source.chosenAudioName);
      if (track) hls.setAudioOption({ lang: track.lang, name: track.name });
      this.events().onLoad?.();
      if (hls !== this.#hls) return;
      hls.startLoad(this.#startAt ?? -1);
      if (!this.#isHeld) this.#play();
    });
    hls.on(Events.AUDIO_TRACKS_UPDATED, () => this.#readAudio());
    hls.on(Events.AUDIO_TRACK_SWITCHED, () => this.#readAudio());
    hls.on(Events.LEVEL_UPDATED, (_event, { details }) => this.#readWindow(details));
    hls.on(Events.ERROR, (_event, data) => this.#onStreamError(hls, data));
    hls.on(Events.SUBTITLE_TRACKS_UPDATED, () => {
      if (source.subtitles?.length) return;
      this.subtitles.offerStream(hls);
      this.#followWishes();
    });
    this.subtitles.offerFiles(source.subtitles ?? []);
    this.#followWishes();
    hls.loadSource(source.uri);
    hls.attachMedia(this.video);
    return hls;
  }

  // --- Tracks ---

  #readAudio() {
    const hls = this.#hls;
    if (!hls) return;
    this.#change({
      audioLanguages: hls.audioTracks.map(({ lang }) => lang ?? ''),
      audioNames: hls.audioTracks.map(({ name }) => name),
      audioIndex: hls.audioTrack,
    });
    this.#followWishes();
  }

  /** Shows the subtitles that are due; with each list that a stream brings, and with each sound. */
  #followWishes() {
    const source = this.#source;
    const wished = source?.selectedSubtitleTrack;
    const isKept = source?.shouldSaveSubtitleSelection && lastSubtitles?.wished === wished;
    const language = isKept ? lastSubtitles?.chosen : wished;
    const { languages } = this.subtitles;
    const ofSound = this.#getSubtitlesOfSound();
    const due = findChosen(languages, source?.chosenSubtitleTrack, language, ofSound);
    // Of two in the same language the one that is shown stays.
    const { subtitleIndex: shown } = this.#state;
    this.#showSubtitles(languages[shown] === languages[due] ? shown : due);
  }

  #getSubtitlesOfSound() {
    const { audioLanguages, audioIndex } = this.#state;
    const { items = [] } = this.#source?.tracksPolicy ?? {};
    const sounds = items.map(({ audio }) => audio);
    return items[findLanguage(sounds, audioLanguages[audioIndex])]?.subtitle;
  }

  #showSubtitles(index: number) {
    this.subtitles.choose(index);
    this.#change({ subtitleLanguages: this.subtitles.languages, subtitleIndex: index });
  }

  chooseAudio(index: number) {
    const language = this.#state.audioLanguages[index];
    if (!this.#hls || language === undefined || index === this.#state.audioIndex) return;
    this.#hls.audioTrack = index;
    this.#change({ audioIndex: index });
    this.#followWishes();
    const name = this.#state.audioNames[index];
    this.events().onAudioTrackChanged?.({ nativeEvent: { language, name } });
  }

  chooseSubtitles(index: number) {
    if (index === this.#state.subtitleIndex) return;
    this.#showSubtitles(index);
    const language = this.#state.subtitleLanguages[index];
    lastSubtitles = { wished: this.#source?.selectedSubtitleTrack, chosen: language };
    if (this.#source) this.#source = { ...this.#source, chosenSubtitleTrack: language ?? '' };
    this.events().onSubtitleTrackChanged?.({ nativeEvent: language ? { language } : {} });
  }

  // --- Positions ---

  #readWindow(details: LevelDetails) {
    const [first] = details.fragments;
    this.#epoch = first?.programDateTime ? first.programDateTime - first.start * 1000 : undefined;
    const newest = this.#hls?.liveSyncPosition ?? details.edge;
    this.#liveWindow = details.live ? findLiveWindow(details, newest, this.#liveWindow) : undefined;
    this.#keepInWindow();
  }

  /**
   * Where the viewer waits for what has gone meanwhile, the engine would leap to what is live. It may
   * do so when what lies further on has gone as well before it came: this line is too slow for more.
   */
  #keepInWindow() {
    const { currentTime, readyState, HAVE_ENOUGH_DATA } = this.video;
    const { oldest, start } = this.#liveWindow ?? { oldest: 0, start: 0 };
    // At 0 the stream has not been given its place yet.
    const isGone = currentTime > 0 && currentTime < oldest && readyState < HAVE_ENOUGH_DATA;
    if (!isGone || currentTime === this.#keptAt) return;
    this.video.currentTime = start + (start - oldest);
    this.#keptAt = this.video.currentTime;
  }

  /** Where the viewer may go now; nowhere before the stream has begun. */
  get range(): Stretch | undefined {
    const { duration } = this.video;
    const whole = this.#liveWindow ?? (Number.isFinite(duration) && { start: 0, end: duration });
    if (!whole) return undefined;
    return limitRange(whole, this.#source?.limitedSeekableRange, this.#epoch);
  }

  get isLive() {
    return !!this.#liveWindow;
  }

  /** Milliseconds since the epoch that a position was on air. */
  toDate = (position: number) =>
    this.#epoch === undefined ? undefined : this.#epoch + position * 1000;

  /** A programme that is watched from its start begins there, once the stream's clock is known. */
  #goToRange = () => {
    if (this.#isPlaced) return;
    this.#isPlaced = true;
    const { start, end, seekToStart } = this.#source?.limitedSeekableRange ?? {};
    const { range } = this;
    if (range) {
      if (this.#startDate !== undefined) this.seekToDate(this.#startDate);
      else if (seekToStart) this.video.currentTime = range.start;
      else if (this.#isEndBeyond(range)) this.video.currentTime = range.end - 1;
    } else if (start || end) {
      this.#hls?.stopLoad();
      this.video.pause();
      this.events().onBehindLiveWindowError?.();
    }
  };

  /** The end of the video as the app knows it may lie beyond its stream, which would begin anew. */
  #isEndBeyond({ end }: Stretch) {
    const startAt = this.#startAt ?? 0;
    return startAt > end && startAt >= Number(this.#source?.duration) - END_ZONE;
  }

  /** Before the stream has begun, says where it is to begin. */
  seekTo(position: number) {
    if (this.video.readyState === 0) {
      this.#startAt = position;
      return;
    }
    this.#hasEnded = false;
    const { range } = this;
    this.video.currentTime = range ? clamp(position, range) : position;
  }

  /** Begins at a stored position, unless the video goes on from a later one. */
  resumeAt(position: number) {
    if (this.#startAt === undefined) this.seekTo(position);
  }

  /** As `seekTo`; a stream that goes on from where it broke keeps to that. */
  seekToDate(date: number) {
    if (this.#isPlaced && this.#epoch !== undefined) this.seekTo((date - this.#epoch) / 1000);
    else this.#startDate ??= date;
  }

  goLive() {
    if (this.#liveWindow) this.video.currentTime = this.#liveWindow.end;
    this.setPaused(false);
  }

  setPaused(isPaused: boolean) {
    this.#isHeld = isPaused;
    if (isPaused) this.video.pause();
    else if (this.#hasFailed) this.events().onReloadCurrentSource?.();
    else {
      this.#returnToWindow();
      this.#play();
    }
  }

  #play() {
    // A browser may want a key first; the controls then offer to play.
    this.video.play().catch(() => this.#change({ isPaused: this.video.paused }));
  }

  /** What was on air when a long pause began may be gone; what has ended begins anew. */
  #returnToWindow() {
    const { range, video } = this;
    const oldest = this.#liveWindow?.oldest ?? 0;
    if (range && (this.#hasEnded || video.currentTime < oldest)) video.currentTime = range.start;
  }

  // --- What the picture tells ---

  #onPlay(isPlaying: boolean) {
    this.#change({ isPaused: !isPlaying });
    if (isPlaying) this.#hasEnded = false;
    // The stop at the end is no pause of the viewer's.
    else if (this.video.ended || this.#hasEnded) return;
    this.events().onPlaybackRateChange?.({ playbackRate: isPlaying ? 1 : 0 });
  }

  /** What the place offers, as soon as the viewer has chosen it: its picture may take a while. */
  #readPlace = () => {
    const { currentTime } = this.video;
    const skipMarker = findSkipMarker(this.#source?.skipMarkers, currentTime);
    const isAtLiveEdge = currentTime > (this.#liveWindow?.end ?? Infinity) - LIVE_ZONE;
    const before = this.#state;
    if (
      skipMarker?.startTime !== before.skipMarker?.startTime ||
      isAtLiveEdge !== before.isAtLiveEdge
    ) {
      this.#change({ skipMarker, isAtLiveEdge });
    }
  };

  #onTime = ({ type }: Event) => {
    const { currentTime, duration, paused } = this.video;
    this.#readPlace();
    if (!this.#liveWindow) this.#watchEnd(duration - currentTime <= END_ZONE);
    // A place that was looked for during a pause counts too.
    if (paused && type !== 'seeked') return;
    const currentDate = (this.toDate(currentTime) ?? Date.now()) / 1000;
    this.events().onProgress?.({ currentTime, currentDate });
    const limit = this.#source?.limitedSeekableRange?.end;
    if (!paused && limit && this.#epoch !== undefined && currentDate * 1000 >= limit) this.#end();
  };

  #watchEnd(isAboutToEnd: boolean) {
    if (isAboutToEnd === this.#isAboutToEnd) return;
    this.#isAboutToEnd = isAboutToEnd;
    this.events().onVideoAboutToEnd?.({ isAboutToEnd });
  }

  #end = () => {
    if (this.#hasEnded) return;
    this.#hasEnded = true;
    this.video.pause();
    this.events().onEnd?.();
  };

  /** The engine is silent about parts that only the decoder finds damaged. */
  #onPictureError = () => {
    const { error } = this.video;
    if (!this.#hls) this.#fail();
    else if (error) this.#repair(this.#hls);
  };

  #onStreamError(hls: Hls, data: ErrorData) {
    const { fatal, type, details } = data;
    if (!fatal || hls !== this.#hls) return;
    if (type === ErrorTypes.NETWORK_ERROR && this.#state.isShown && !isRefused(data)) {
      // The line may come back. What is loaded plays on, and a wait for more says when it is too late.
      setTimeout(() => {
        if (hls !== this.#hls || this.#hasFailed) return;
        const { readyState, currentTime } = this.video;
        // By itself the engine forgets a leap that it hasn't reached. It is not to begin anew: then
        // it would take a place that has gone for the viewer's, and leap to what is live.
        if (readyState) hls.startLoad(currentTime, true);
        // A repair has emptied the element: now the engine alone knows the place.
        else hls.startLoad();
      }, RETRY_PAUSE);
      return;
    }
    // No repair brings a television the codecs that it lacks.
    const isRepairable =
      type === ErrorTypes.MEDIA_ERROR &&
      details !== ErrorDetails.MANIFEST_INCOMPATIBLE_CODECS_ERROR;
    if (isRepairable) this.#repair(hls);
    else this.#fail();
  }

  #repair(hls: Hls) {
    if (Date.now() - this.#repairedAt <= REPAIR_PAUSE) return this.#fail();
    this.#repairedAt = Date.now();
    this.#startAt = this.position;
    this.#startDate = this.date;
    hls.recoverMediaError();
  }

  #fail() {
    if (this.#hasFailed) return;
    this.#hasFailed = true;
    this.#hls?.stopLoad();
    this.video.pause();
    this.#waits.stop();
    this.events().onError?.();
  }
}
