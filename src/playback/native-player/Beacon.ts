/*
 * Reports the current video and position to a service at an interval that the service may change.
 * Setting `video` picks the action code and starts a new list of told positions; each `progress`
 * then updates the position and tries `send`, which passes only when due and when no request is
 * under way. `sendImmediate` does the request itself and skips those checks, which the last
 * heartbeat needs. All changing values but `told` and the stop flag sit in one state object that
 * is replaced, never altered, on a change.
 */
import type { HttpResult } from '../../core/http/types';
import type { Id } from '../../data/content/types';

/**
 * The member names double as lookup keys for the video's `type`, so renaming one changes which
 * videos are reported.
 */
enum EBeaconAction {
  VOD = 2,
  LIVE = 3,
}

export enum EBeaconContext {
  STANDARD = 0,
  HERO_PREVIEW = 1,
  BUCKET_PREVIEW = 2,
}

const EWatchContextType = {
  SEASON: 'SEASON',
  SERIES: 'SERIES',
  PLAYLIST: 'PLAYLIST',
  WATCHLIST: 'WATCHLIST',
} as const;
type EWatchContextType = (typeof EWatchContextType)[keyof typeof EWatchContextType];

export const EBeaconErrors = {
  VIDEO_FORBIDDEN: 'VIDEO_FORBIDDEN',
  CONFLICT: 'CONFLICT',
  VIDEO_ERROR: 'VIDEO_ERROR',
} as const;
export type EBeaconErrors = (typeof EBeaconErrors)[keyof typeof EBeaconErrors];

const DEFAULT_BEACON_INTERVAL = 5000;
const MIN_BEACON_INTERVAL = 4000;

type BeaconVideo = {
  type: string;
  id: Id;
  /** Whole seconds; not of live videos. */
  watchProgress?: number;
  watchlistId?: Id;
  seasonId?: Id;
  seriesId?: Id;
  playlistId?: Id;
};

export type BeaconPayload = [
  {
    video: Id;
    cid: string;
    startedAt: number;
    action: EBeaconAction;
    ctx: EBeaconContext;
    progress?: number;
    watchContext?: { type: EWatchContextType; id: string }[];
    nature?: 'last';
  },
];

type Answer = HttpResult<{ heartbeatInterval?: number }>;

type BeaconConfig = {
  url: string;
  /** Names the playback in place of a new random text. */
  sessionID?: string;
  onError: (error: unknown) => void;
};

type BeaconHttp = { post: (url: string, body: object) => Promise<HttpResult | undefined> };

type BeaconState = {
  video?: BeaconVideo;
  action?: EBeaconAction;
  cid: string;
  startedAt: number;
  ctx: EBeaconContext;
  /** Milliseconds between two heartbeats. */
  interval: number;
  lastBeaconSentAt: number;
  isSendingBeacon: boolean;
};

/**
 * What a new video starts from. It leaves out `video`, `action`, `cid` and `startedAt`, so a reset
 * keeps them.
 */
const DEFAULT_STATE = {
  isSendingBeacon: false,
  lastBeaconSentAt: 0,
  interval: DEFAULT_BEACON_INTERVAL,
  ctx: EBeaconContext.STANDARD,
};

const getRandomString = () => Math.random().toString(36).slice(2);

/** Tells the service what is being watched and how far it has got, for as long as one player lives. */
export class Beacon {
  config: BeaconConfig;
  readonly #http: BeaconHttp;
  #state: BeaconState = { cid: '', startedAt: 0, ...DEFAULT_STATE };
  #isStopped = false;
  /** The seconds that the service may hold from here: what it took last, and all sent since. */
  told: number[] = [];

  constructor({ http, ...config }: BeaconConfig & { http: BeaconHttp }) {
    this.#http = http;
    // Has to precede `setSessionID`, which reads the configured name.
    this.config = config;
    this.setSessionID();
  }

  #merge(change: Partial<BeaconState>) {
    this.#state = { ...this.#state, ...change };
  }

  get state(): Readonly<BeaconState> {
    return this.#state;
  }

  get newCid() {
    return `${getRandomString()}-${getRandomString()}`;
  }

  get isLive() {
    return this.#state.video && this.#state.video.type === 'LIVE';
  }

  setSessionID() {
    this.#merge({ cid: this.config.sessionID || this.newCid, startedAt: Date.now() });
  }

  set video(video: BeaconVideo) {
    // Clears the send time and the request flag, so the new video's first heartbeat waits for
    // neither the interval nor an answer to the old one.
    if (this.#state.lastBeaconSentAt) this.resetState();
    // A new array, not an emptied one: a request still under way holds the old array and trims
    // only that.
    this.told = [];
    // A type other than VOD or LIVE finds no action, which leaves the payload null and sends
    // nothing.
    this.#merge({ video, action: EBeaconAction[video.type as keyof typeof EBeaconAction] });
  }

  set context(ctx: EBeaconContext) {
    this.#merge({ ctx });
  }

  /** Seconds from the start. Each report may send a heartbeat. */
  set progress(seconds: number) {
    const { video } = this.#state;
    if (!video) return;
    // 12.9 is stored as 12. Live videos keep no position, yet still trigger a heartbeat.
    if (!this.isLive) this.#merge({ video: { ...video, watchProgress: Math.floor(seconds) } });
    this.send();
  }

  set updateConfig(change: Partial<BeaconConfig>) {
    this.config = { ...this.config, ...change };
    // Renames the running playback but leaves `startedAt` as it was.
    if (change.sessionID) this.#merge({ cid: change.sessionID });
  }

  get payload(): BeaconPayload | null {
    const { video, cid, startedAt, action, ctx } = this.#state;
    // Null without an id or a known action; callers must check before use.
    if (!video?.id || !action) return null;
    const context = [
      { type: EWatchContextType.WATCHLIST, id: video.watchlistId },
      { type: EWatchContextType.SEASON, id: video.seasonId },
      { type: EWatchContextType.SERIES, id: video.seriesId },
      { type: EWatchContextType.PLAYLIST, id: video.playlistId },
    ].flatMap(({ type, id }) => (id ? [{ type, id: String(id) }] : []));
    return [
      {
        video: video.id,
        cid,
        startedAt,
        action,
        ctx,
        ...(!this.isLive && { progress: video.watchProgress }),
        ...(context.length > 0 && { watchContext: context }),
      },
    ];
  }

  get isValidPayload() {
    const { video, cid, startedAt, action } = this.#state;
    // A missing position counts as 0, while a negative one or NaN fails.
    const isProgressValid = this.isLive || (video?.watchProgress ?? 0) >= 0;
    return Boolean(video?.id && cid && startedAt && action && isProgressValid);
  }

  get canSendBeacon() {
    const { lastBeaconSentAt, interval, isSendingBeacon, video } = this.#state;
    // With a send at 10 000 and an interval of 5000, the next is due from 15 000 on. A send time
    // of 0 makes the first one due at once.
    const isDue = lastBeaconSentAt + interval <= Date.now();
    return !this.#isStopped && isDue && !isSendingBeacon && !!video;
  }

  send() {
    if (!this.canSendBeacon) return;
    // First, since an invalid payload ends the sending at once.
    this.#merge({ isSendingBeacon: true });
    void this.sendImmediate();
  }

  async sendImmediate(last = false) {
    const { payload } = this;
    if (!payload || !this.isValidPayload) return this.handleBeaconError();
    // Counted from the sending, not the answer, so a slow service does not stretch the interval.
    this.#merge({ lastBeaconSentAt: Date.now() });
    if (last) payload[0].nature = 'last';
    const { told } = this;
    const { progress = 0 } = payload[0];
    // Noted before the request, because the service may store a position even if its answer is
    // lost.
    told.push(progress);
    try {
      const answer = (await this.#http.post(this.config.url, payload)) as Answer | undefined;
      this.handleBeaconResponse(answer);
      // With [10, 15, 20] and an answer for 15, this leaves [15, 20]. If a later answer has
      // already removed the position, the index is -1 and `splice` removes nothing.
      if (answer?.response?.ok) told.splice(0, told.lastIndexOf(progress));
    } catch (error) {
      this.handleBeaconError(error);
    }
  }

  /** Without an answer the client gives nothing. */
  handleBeaconResponse(answer?: Answer) {
    // Caught in `sendImmediate`, which reports it and lowers the request flag there.
    if (!answer?.response) throw new Error('The heartbeat got no answer');
    this.#merge({ isSendingBeacon: false });
    if (answer.response.ok) this.handleBeaconIntervalChange(answer.parsedData?.heartbeatInterval);
  }

  handleBeaconIntervalChange(seconds?: number) {
    const interval = seconds ? seconds * 1000 : this.#state.interval;
    // A shorter wait is ignored rather than raised to the minimum: 3 s leaves the present interval
    // standing.
    if (interval >= MIN_BEACON_INTERVAL) this.#merge({ interval });
  }

  handleBeaconError(error?: unknown) {
    this.#merge({ isSendingBeacon: false });
    // Called without an error for an unsendable payload, which frees the sender but tells nobody.
    if (error) this.config.onError(error);
  }

  /** Keeps the video and the name of the playback. */
  resetState() {
    this.#merge(DEFAULT_STATE);
  }

  start() {
    this.#isStopped = false;
  }

  /** Ends with the answer to the last heartbeat. */
  async stop(last = false) {
    // Runs as far as the request before the flag below is set, so the last heartbeat is already
    // out when sending is closed.
    const isSent = last && this.sendImmediate(true);
    this.#isStopped = true;
    await isSent;
  }
}
