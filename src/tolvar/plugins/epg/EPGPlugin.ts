import type { Http } from '../../../core/http/Http';
import { Subscriber } from '../../../live/Subscriber';
import type { MessageHandler } from '../../../live/types';
import { isChromecastHandler } from '../../handlers/guards';
import { CastStates, EventTypes, named } from '../../player/enums';
import type { Player } from '../../player/Player';
import type { Logger, PlayerEvents, Plugin } from '../../player/types';
import {
  type ChannelGuide,
  type EpgPluginProgramme,
  type Guide,
  getEPGProgrammeFromLiveInfo,
  getProgrammeFromMessage,
  type MessageProgramme,
  type NowAndNext,
  type NowPlaying,
  type ProgrammeStore,
  type ProgrammingInformation,
  type SourceProgramme,
} from './programmes';

const ErrorType = named(
  'ACCESS_DENIED',
  'BEACON_ERROR',
  'SOURCE_ERROR',
  'MISSING_EPG_DATA',
  'UNKNOWN',
);
type ErrorType = keyof typeof ErrorType;

type OnError = (type: ErrorType, details: { terminating: boolean; data: { time: number } }) => void;

export type EPGPluginConfiguration = {
  http: Pick<Http, 'get'>;
  /** Of the programme guide. */
  url: string;
  onError: OnError;
  /** Milliseconds before the end of a programme from which the next one is told. */
  endingDistance?: number;
};

type CastRequest = { media?: { customData?: object } };
type Caster = { addLoadInterceptor(intercept: (request: CastRequest) => CastRequest): void };

/** Milliseconds that one request covers. */
const WINDOW = 6 * 60 * 60 * 1000;
/** Milliseconds after which a guide that knew nothing is asked again. */
const PAUSE = 30_000;
/** Milliseconds by which a viewer may be behind the start of the programme that is told. */
const BEHIND = 60_000;

const LOADING = { id: null, duration: 10, title: '...', description: '', isLoading: true };

/** A client of the service stays for good: players with the same key share one. */
const subscribers = new Map<string, Subscriber>();
function getSubscriber(subscribeKey: string): Subscriber {
  const subscriber =
    subscribers.get(subscribeKey) ?? new Subscriber({ pubnubConfig: { subscribeKey } });
  subscribers.set(subscribeKey, subscriber);
  return subscriber;
}

/**
 * Knows which programme of a channel is on at the place that the viewer watches, and near its end
 * which one follows: from the live item, the guide and the service's messages.
 */
export class EPGPlugin implements Plugin {
  private readonly logger: Logger;
  private channelId?: number;
  private channelName = '';
  private locale = '';
  private programmes: ProgrammeStore = {};
  private current?: EpgPluginProgramme;
  private next?: EpgPluginProgramme | null;

  private request?: Promise<Guide | undefined>;
  /** Of a load that a later seek has made pointless, only the programmes are kept. */
  private seeks = 0;
  /** Milliseconds since the epoch. */
  private pausedUntil = 0;
  private missingSince?: number;

  private subscriber?: Subscriber;
  private isListening = false;
  private tellChange?: (now: EpgPluginProgramme | null) => void;
  private tellFinishing?: (state: NowAndNext) => void;

  constructor(
    private readonly player: Player,
    private readonly config: EPGPluginConfiguration,
  ) {
    this.logger = player.getServices().log.createLogger('EPGPlugin');
    const caster = player.getCastHandler();
    if (player.getCastState() !== CastStates.DISABLED && isChromecastHandler(caster)) {
      (caster as unknown as Caster).addLoadInterceptor(this.loadInterceptor);
    }
  }

  /** May be called again, for another channel or with more of the guide. */
  init(
    info: ProgrammingInformation | undefined,
    channelName: string,
    subscribeKey: string,
    locale: string,
    guide?: ChannelGuide | null,
    skipInitialProgrammes = false,
  ) {
    this.stopListeningForMessages();
    if (info?.channelId !== this.channelId) this.forget();
    this.channelId = info?.channelId;
    this.channelName = channelName;
    if (info?.currentProgramme && !skipInitialProgrammes) {
      const now = getEPGProgrammeFromLiveInfo(info.currentProgramme);
      this.currentProgramme = now;
      this.storeEPGProgramme(now);
    }
    if (info?.nextProgramme && !skipInitialProgrammes) {
      const next = getEPGProgrammeFromLiveInfo(info.nextProgramme);
      this.nextProgramme = next;
      this.storeEPGProgramme(next);
    }
    if (guide?.programmes) {
      const programmes = this.getEPGItemsFromLiveInfoChannel({ programmes: guide.programmes });
      this.programmes = { ...this.programmes, ...programmes };
    }
    this.locale = locale;
    this.leavePlayer();
    this.player.on(EventTypes.TIME_UPDATE, this.handleTimeUpdate);
    this.player.on(EventTypes.SEEKING, this.handleSeek);
    this.player.on(EventTypes.CAST_STATE_CHANGE, this.handleCastStateChange);
    this.listenForMessages(subscribeKey);
  }

  destroy() {
    this.forget();
    this.leavePlayer();
    this.stopListeningForMessages();
  }

  private forget() {
    this.current = undefined;
    this.next = undefined;
    this.request = undefined;
    this.channelId = undefined;
    this.programmes = {};
    this.pausedUntil = 0;
  }

  private leavePlayer() {
    this.player.off(EventTypes.TIME_UPDATE, this.handleTimeUpdate);
    this.player.off(EventTypes.SEEKING, this.handleSeek);
    this.player.off(EventTypes.CAST_STATE_CHANGE, this.handleCastStateChange);
  }

  onProgrammeChange(callback: (now: EpgPluginProgramme | null) => void) {
    this.tellChange = callback;
  }

  onProgrammeFinishing(callback: (state: NowAndNext) => void) {
    this.tellFinishing = callback;
  }

  // Now and next

  /** None while it is looked for. */
  get currentProgramme(): EpgPluginProgramme | null {
    const { current } = this;
    return current && !current.isMissing && !current.isLoading ? current : null;
  }

  set currentProgramme(programme: EpgPluginProgramme) {
    const { current } = this;
    // The guide gives some programmes without an id.
    const isKnown = programme.id !== null || (programme.isLoading && current?.isLoading);
    if (current?.id === programme.id && isKnown) return;
    this.current = programme;
    this.tellChange?.(programme);
  }

  get nextProgramme(): EpgPluginProgramme | null | undefined {
    return this.next;
  }

  set nextProgramme(programme: EpgPluginProgramme | null) {
    if (this.next === programme) return;
    this.next = programme;
    this.tellFinishing?.({ now: this.currentProgramme, next: programme });
  }

  cleanUpNextProgramme = () => {
    this.tellFinishing?.({ now: this.currentProgramme, next: null });
  };

  // The programmes that are known

  storeEPGProgramme = (programme: EpgPluginProgramme) => {
    this.programmes = { ...this.programmes, [programme.startTime.getTime()]: programme };
  };

  getEPGItemsFromLiveInfoChannel = ({ programmes }: { programmes: SourceProgramme[] }) =>
    Object.fromEntries(
      programmes
        .map(getEPGProgrammeFromLiveInfo)
        .map((programme) => [programme.startTime.getTime(), programme]),
    );

  /** Latest first, so that of two that overlap the one that began last is found. */
  getSortedEpg = (programmes: ProgrammeStore): EpgPluginProgramme[] =>
    Object.values(programmes).sort(
      (one, other) => other.startTime.getTime() - one.startTime.getTime(),
    );

  getProgramIndexFromTime = (time: Date, sorted: EpgPluginProgramme[]) =>
    sorted.find(({ startTime, endTime }) => startTime <= time && !!endTime && endTime > time);

  private find = (time: Date, programmes = this.programmes) =>
    this.getProgramIndexFromTime(time, this.getSortedEpg(programmes));

  async getProgramForTime(time: Date, loadWhenMissing = false) {
    if (loadWhenMissing && !this.find(time)) await this.loadDataForTime(time, false);
    return this.find(time);
  }

  /** What is on at a moment; when that isn't known, something to show while it is looked for. */
  getProgramData = (time: number, loadWhenMissing = true): EpgPluginProgramme => {
    const date = new Date(time);
    const known = this.find(date);
    if (known) return known;
    if (loadWhenMissing) {
      this.loadDataForTime(date);
    } else {
      this.missingSince = time;
      this.config.onError(ErrorType.MISSING_EPG_DATA, { terminating: true, data: { time } });
    }
    return { ...LOADING, startTime: date };
  };

  getUnresolveableEpgItem = (time: Date): ProgrammeStore => ({
    [time.toISOString()]: {
      ...LOADING,
      startTime: time,
      endTime: time,
      duration: 1800,
      isLoading: false,
      isMissing: true,
    },
  });

  // The guide

  /** One request at a time: who comes meanwhile gets its answer, whatever it is about. */
  fetchContent = async (from: Date, to = new Date(from.getTime() + WINDOW)) => {
    if (!this.channelId) return null;
    if (!this.request) {
      const { http, url } = this.config;
      const queryParams = {
        from: from.toISOString(),
        to: to.toISOString(),
        channel: String(this.channelId),
      };
      const request = http
        .get<Guide>(url, { queryParams })
        .then((result) => result?.parsedData)
        .catch(() => undefined)
        .finally(() => {
          if (this.request === request) this.request = undefined;
        });
      this.request = request;
    }
    return this.request;
  };

  loadDataForTime = async (time: Date, resolveMissing = true): Promise<void> => {
    const { channelId, seeks } = this;
    let programme: EpgPluginProgramme | undefined;
    let isOfOthers: boolean;
    do {
      isOfOthers = !!this.request;
      const guide = await this.fetchContent(time);
      if (!channelId || channelId !== this.channelId) return;
      programme = this.updateEpgData(guide, time) ?? this.find(time);
    } while (!programme && isOfOthers && seeks === this.seeks);

    if (!programme) {
      this.pausedUntil = Date.now() + PAUSE;
      if (resolveMissing) this.markMissing(time);
    }
    if (seeks !== this.seeks) return;
    if (programme) {
      const { current } = this;
      // One that was moved, or takes longer than planned, is told again with its new times.
      if (current && !this.getProgramIndexFromTime(time, [current])) this.current = undefined;
      this.currentProgramme = programme;
    } else if (this.current?.isLoading) {
      this.current = undefined;
      this.tellChange?.(null);
    }
  };

  /** Keeps an answer that knows what is on at the time, and gives that programme. */
  updateEpgData = (guide: Guide | null | undefined, time: Date) => {
    const [channel] = guide?.channels ?? [];
    const programmes = channel ? this.getEPGItemsFromLiveInfoChannel(channel) : {};
    const programme = this.find(time, programmes);
    if (programme) this.programmes = { ...this.programmes, ...programmes };
    return programme;
  };

  /** Once for each window that could be asked for. */
  private markMissing(time: Date) {
    const isMarked = Object.values(this.programmes).some(
      ({ isMissing, startTime }) =>
        isMissing && Math.abs(startTime.getTime() - time.getTime()) < WINDOW,
    );
    if (!isMarked) this.programmes = { ...this.programmes, ...this.getUnresolveableEpgItem(time) };
  }

  // The place that the viewer watches

  checkBoundaries = (time: number, loadWhenMissing: boolean) => {
    const { startTime, endTime } = this.currentProgramme ?? {};
    if (!startTime || !endTime) return;
    const end = endTime.getTime();
    const { endingDistance = 5000 } = this.config;
    const mayAsk = loadWhenMissing || (!this.request && Date.now() >= this.pausedUntil);
    // Who goes on where playback was cut off may be in the programme before.
    const isElsewhere = time > end || time + BEHIND < startTime.getTime();
    if (isElsewhere && mayAsk) this.loadDataForTime(new Date(time));
    if (time < end && time + endingDistance > end) {
      // Of one that is missing, a single word is enough.
      const isTold = !loadWhenMissing && this.missingSince === end && !this.find(new Date(end));
      if (!isTold) this.nextProgramme = this.getProgramData(end, loadWhenMissing);
    } else if (this.next) {
      this.nextProgramme = null;
    }
  };

  handleTimeUpdate = (_: string, { currentDate }: PlayerEvents['timeupdate']) => {
    if (!currentDate || this.player.getHasEnded()) return;
    this.checkBoundaries(currentDate.getTime(), false);
  };

  handleSeek = (_: string, { seekingTo }: PlayerEvents['seeking']) => {
    this.seeks += 1;
    this.cleanUpNextProgramme();
    const now = this.player.getCurrentDate();
    if (!now || this.player.getHasEnded()) return;
    const distance = seekingTo - this.player.getCurrentTime();
    const target = (Math.floor(now.getTime() / 1000) + distance) * 1000;
    this.currentProgramme = this.getProgramData(target, true);
    this.checkBoundaries(target, true);
  };

  // Messages

  listenForMessages = (subscribeKey: string) => {
    this.stopListeningForMessages();
    this.subscriber = getSubscriber(subscribeKey);
    if (this.player.getCastState() !== CastStates.CONNECTED) this.startListeningForMessages();
  };

  startListeningForMessages = () => {
    if (this.isListening) return;
    this.subscriber?.subscribe({ channel: this.channelName, handler: this.handlePubNubMessage });
    this.isListening = true;
  };

  stopListeningForMessages = () => {
    if (!this.isListening) return;
    this.subscriber?.unsubscribe({ channel: this.channelName });
    this.isListening = false;
  };

  /** While another screen plays, that one follows the guide. */
  handleCastStateChange = (_: string, { castState }: PlayerEvents['caststatechange']) => {
    if (castState === CastStates.CONNECTED) this.stopListeningForMessages();
    else this.startListeningForMessages();
  };

  getProgrammeFromMessage = (programme: MessageProgramme) =>
    getProgrammeFromMessage(programme, this.locale);

  handlePubNubMessage: MessageHandler = ({ message }) => {
    let now: EpgPluginProgramme | undefined;
    let next: EpgPluginProgramme | undefined;
    try {
      const { programmingInfo = [] } = JSON.parse(String(message)) as NowPlaying;
      const entry = programmingInfo.find(({ channelId }) => channelId === this.channelId);
      if (!entry) return;
      const { currentProgramme, nextProgramme } = entry;
      now = currentProgramme && this.getProgrammeFromMessage(currentProgramme);
      next = nextProgramme && this.getProgrammeFromMessage(nextProgramme);
    } catch (error) {
      this.logger.warn('A now-playing message could not be read', error);
      return;
    }
    if (next) this.storeEPGProgramme(next);
    if (!now) {
      this.logger.warn('A now-playing message does not say what is on');
      return;
    }
    this.storeEPGProgramme(now);
    // Who watches what was on before is not there yet.
    const position = this.player.getCurrentDate()?.getTime() ?? Date.now();
    if (position + BEHIND < now.startTime.getTime()) return;
    this.currentProgramme = now;
    this.nextProgramme = next ?? null;
  };

  loadInterceptor = (request: CastRequest): CastRequest => {
    const { channelId, channelName: pubNubChannel, config } = this;
    const { media } = request;
    if (media) {
      media.customData = {
        ...media.customData,
        epg: { apiUrl: config.url, channelId, pubNubChannel },
      };
    }
    return request;
  };
}
