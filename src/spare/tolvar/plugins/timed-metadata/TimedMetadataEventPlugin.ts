/*
 * Collects timed messages from whichever engine plays the stream and emits them as frames of one
 * shape. When a handler's element is created, the listeners on the former handler are removed and
 * new ones set: dash.js events by scheme, Shaka events, or metadata text tracks for hls.js and
 * native playback. Parsed frames go through `metadata`, which drops empty batches and direct
 * repeats; emsg frames from Shaka first wait in the scheduler until their time. Unparsed data goes
 * to `raw`, which emits only if the config asks for it. Listeners put their removal into
 * `cleanUps`, which runs before another handler is served.
 */
import type { MediaPlayerClass } from 'dashjs';
import type Hls from 'hls.js';
import { filter, Subject } from 'rxjs';
import {
  isDashHandler,
  isHlsHandler,
  isNativeHandler,
  isShakaHandler,
} from '../../../../tolvar/handlers/guards';
import type { ShakaPlayer } from '../../../../tolvar/handlers/shaka/engine';
import { ShakaEvents } from '../../../../tolvar/handlers/shaka/ShakaEvents';
import {
  EventProxy,
  type Listener,
  type SubscriptionContext,
} from '../../../../tolvar/player/EventProxy';
import { EventTypes, TextTrackKinds, TextTrackModes } from '../../../../tolvar/player/enums';
import type { Player } from '../../../../tolvar/player/Player';
import type { Logger, PlayerEvents } from '../../../../tolvar/player/types';
import { hasId, TIMED_METADATA_EVENT_PLUGIN_ID } from '../../../../tolvar/plugins/guards';
import { addDateRangeCue, type DateRangeCue, toFrame } from './dateRanges';
import {
  base64DecodeUint8Array,
  extractId3FramesBySchemeId,
  extractNativeId3Frame,
  getCueType,
  isScte35EventStream,
  type MetadataCue,
  toBytes,
} from './decode';
import { HlsParser } from './HlsParser';
import { type EventNode, readMessageData, readSignal } from './shakaEvents';
import { TimedMetadataEventScheduler } from './TimedMetadataEventScheduler';
import {
  CueType,
  SchemeIdUris,
  type TimedMetadataConfig,
  TimedMetadataEvents,
  type TimedMetadataFrame,
  type TimedMetadataPluginEvents,
  TimedMetadataTypes,
} from './types';

/** Milliseconds. */
const NATIVE_TEXT_TRACK_CHECK_INTERVAL = 1000;

/**
 * Both are extras that have to be asked for: the first emits data before it is parsed, the second
 * fetches the playlist separately during native playback.
 */
const DEFAULTS: TimedMetadataConfig = {
  emitRawTimedMetadataEvent: false,
  loadAndParseHlsMetadata: false,
};

type MessageData = string | ArrayBufferLike | ArrayBufferView;
/**
 * The `type` is the scheme under which the listener was registered, so emsg handling can take it
 * as the scheme of the message. Without `event` there is nothing to read and the listeners return.
 */
type DashEvent = {
  type: string;
  event?: {
    id: number | string | null;
    eventStream: { schemeIdUri: string };
    messageData: MessageData;
    calculatedPresentationTime: number;
    duration: number;
  };
};
/**
 * One shape for both Shaka events that are listened to. `startTime` and `endTime` are in seconds,
 * while `eventDuration` counts in units of `timescale`: 540000 at 90000 is 6 seconds.
 */
export type ShakaMetadataEvent = {
  detail: {
    schemeIdUri: string;
    id?: number | string;
    startTime: number;
    endTime: number;
    messageData?: MessageData | null;
    eventDuration?: number;
    timescale?: number;
    eventNode?: EventNode | null;
  };
};

/** Two messages that differ only in their bytes count as the same. */
const serialise = (value: unknown) =>
  JSON.stringify(value, (key, entry) => (key === 'messageData' ? {} : entry));

/** Gathers what streams say about themselves, whoever plays them, in one form. */
export class TimedMetadataEventPlugin extends EventProxy<TimedMetadataPluginEvents> {
  private readonly log: Logger;
  private readonly config: TimedMetadataConfig;
  private readonly subscriptions: SubscriptionContext<PlayerEvents>;
  private readonly raw: Subject<{ data: unknown }>;
  /**
   * Frames of all engines pass through here, so the filters against empty and repeated batches
   * need to exist only once.
   */
  private readonly metadata: Subject<{ data: TimedMetadataFrame[] }>;
  private readonly scheduler: TimedMetadataEventScheduler;
  private parser?: HlsParser;
  /** Lets go of the present handler. */
  private cleanUps: (() => void)[] = [];

  constructor(
    private player: Player,
    config: TimedMetadataConfig = {},
  ) {
    // Fetched through the parameter, because `this` may not be used before `super` has been
    // called.
    const log = player.getServices().log.createLogger('TimedMetadataEventPlugin');
    super(log);
    this.log = log;
    this.config = { ...DEFAULTS, ...config };
    this.subscriptions = player
      .createSubscriptionContext()
      .on(EventTypes.DESTROYING, () => this.destroy())
      .on(EventTypes.HANDLER_ELEMENT_CREATED, () => this.onHandlerElementCreated())
      .on(EventTypes.LOAD_REQUEST, () => this.stopParser())
      .on(EventTypes.RESET, () => this.stopParser());
    // The subjects have to exist before the scheduler, which is handed `metadata` to deliver into.
    this.raw = this.createRawTimedMetadataEventSource();
    this.metadata = this.createTimedMetadataEventSource();
    this.scheduler = new TimedMetadataEventScheduler(player, this.metadata);
    log.debug('TimedMetadataEventPlugin starts with:', this.config);
  }

  getId() {
    return TIMED_METADATA_EVENT_PLUGIN_ID;
  }

  /**
   * The setting is looked at for each item, so the sources can send here without checking it
   * themselves.
   */
  private createRawTimedMetadataEventSource() {
    const source = new Subject<{ data: unknown }>();
    source
      .pipe(filter(() => !!this.config.emitRawTimedMetadataEvent))
      .subscribe((item) => this.emit(TimedMetadataEvents.RAW_TIMED_METADATA, item));
    return source;
  }

  /**
   * A batch is compared only with the one emitted just before it: of A, A, B, A the second A is
   * dropped and the last one is told again. The scan of date ranges relies on this, since it sends
   * the same batch every second as long as nothing has changed.
   */
  private createTimedMetadataEventSource() {
    const source = new Subject<{ data: TimedMetadataFrame[] }>();
    let last: string | undefined;
    source.pipe(filter(({ data }) => data.length > 0)).subscribe((batch) => {
      const text = serialise(batch);
      if (text === last) return;
      last = text;
      this.emit(TimedMetadataEvents.TIMED_METADATA, batch);
    });
    return source;
  }

  /**
   * Removing the listeners on the handler also ends the timers and the playlist parser, as these
   * are stopped by clean-ups too.
   */
  destroy() {
    this.letGo();
    this.scheduler.destroy();
    this.subscriptions.unsubscribe();
  }

  private letGo() {
    // `splice(0)` empties the list before the first clean-up runs, so each runs once and a second
    // call finds nothing to do.
    for (const cleanUp of this.cleanUps.splice(0)) cleanUp();
  }

  private onHandlerElementCreated() {
    // Comes first, or the former engine would go on sending and its listeners would add to the new
    // ones.
    this.letGo();
    const handler = this.player.getHandler();
    if (isDashHandler(handler)) this.listenToDash(handler.getEngine() as MediaPlayerClass);
    else if (isShakaHandler(handler)) this.listenToShaka(handler.getEngine() as ShakaPlayer);
    else if (isHlsHandler(handler) || isNativeHandler(handler)) {
      // The tracks are optional, as the handler may have no element; then nothing is attached and
      // the clean-up does nothing.
      const tracks = (handler.getElement() as HTMLVideoElement | undefined)?.textTracks;
      tracks?.addEventListener('addtrack', this.handleAddTrack);
      this.cleanUps.push(() => tracks?.removeEventListener('addtrack', this.handleAddTrack));
      // With hls.js the date ranges are taken from the engine itself, so the separate parser is
      // kept for native playback.
      if (isNativeHandler(handler) && this.config.loadAndParseHlsMetadata) {
        this.player.on(EventTypes.LOAD_START, this.handleSafariDateRange);
        this.cleanUps.push(() => {
          this.stopParser();
          this.player.off(EventTypes.LOAD_START, this.handleSafariDateRange);
        });
      }
    }
  }

  // DASH

  private listenToDash(dash: MediaPlayerClass) {
    // dash.js uses the scheme itself as the name of the event, hence one registration for each
    // known scheme.
    for (const scheme of Object.values(SchemeIdUris)) {
      const isSignal = isScte35EventStream(scheme);
      const listener = (isSignal ? this.handleDashEventStream : this.handleDashEmsg) as () => void;
      // Breaks are known as soon as they are announced, the rest when playback comes there.
      if (isSignal) dash.on(scheme, listener, undefined, { mode: 'eventModeOnReceive' });
      else dash.on(scheme, listener);
      // `off` needs the very function that was given to `on`. The handlers are arrow functions
      // held in fields, so the reference stays the same and `this` is kept.
      this.cleanUps.push(() => dash.off(scheme, listener));
    }
  }

  private handleDashEmsg = ({ type, event }: DashEvent) => {
    if (event) this.handleEmsg(type, event.messageData, event.calculatedPresentationTime);
  };

  private handleDashEventStream = ({ event }: DashEvent) => {
    if (!event) return;
    const { id, eventStream, messageData, calculatedPresentationTime, duration } = event;
    this.handleEventStream(
      id,
      eventStream.schemeIdUri,
      toBytes(messageData),
      calculatedPresentationTime,
      duration,
    );
  };

  /**
   * Shared by dash.js and Shaka. The raw message goes out before parsing, so a message that cannot
   * be parsed is still told there, while the error ends in a warning and yields no frames.
   */
  private handleEmsg(schemeIdUri: string, messageData: MessageData, startTime: number) {
    try {
      this.raw.next({ data: { schemeIdUri, messageData, startTime } });
      const frames = extractId3FramesBySchemeId(messageData, startTime, schemeIdUri);
      // Shaka tells when it loads a message, not when playback comes to it.
      if (isShakaHandler(this.player.getHandler())) {
        // Held until playback reaches `startTime`; the scheduler then passes the frames on to
        // `metadata`.
        this.scheduler.addTimedMetadataFrames(startTime, frames);
      } else this.metadata.next({ data: frames });
    } catch (error) {
      this.log.warn('emsg: failed to parse', schemeIdUri, 'error', error);
    }
  }

  private handleEventStream(
    id: number | string | null | undefined,
    schemeIdUri: string,
    messageData: Uint8Array,
    startTime: number,
    duration: number,
  ) {
    try {
      // An id of 0 or an empty string is accepted, only a missing one is refused. The error is
      // caught just below, so such an event leaves a warning and no frame.
      if (id === null || id === undefined) throw new Error('The event has no id.');
      // Cut to whole milliseconds, and the start time is read back from the date so that both
      // agree: 12.3456 becomes 12345 ms and then 12.345. The date counts from the epoch and is no
      // time of day of the broadcast.
      const startDate = new Date(Math.trunc(startTime * 1000));
      const frame: TimedMetadataFrame = {
        frameType: TimedMetadataTypes.IN_PLAYLIST,
        startTime: startDate.getTime() / 1000,
        id: String(id),
        startDate,
        duration,
        messageData,
        schemeIdUri,
        customAttributes: {},
      };
      this.metadata.next({ data: [frame] });
    } catch (error) {
      this.log.warn('event stream: failed to parse, error', error);
    }
  }

  // Shaka

  private listenToShaka(shaka: ShakaPlayer) {
    const listener = this.handleShakaMetadataEvent as unknown as EventListener;
    for (const type of [ShakaEvents.EMSG, ShakaEvents.TIMELINE_REGION_ADDED]) {
      shaka.addEventListener(type, listener);
      this.cleanUps.push(() => shaka.removeEventListener(type, listener));
    }
  }

  /**
   * Chooses by scheme where the message is to be found: in `messageData` for the XML form, in the
   * event node for the other two. Other schemes are passed over in silence, and so are events that
   * lack their message.
   */
  private handleShakaMetadataEvent = (event: ShakaMetadataEvent) => {
    try {
      const { schemeIdUri, id, startTime, endTime, messageData, eventNode } = event.detail;
      if (schemeIdUri === SchemeIdUris.SCTE35_XML && messageData) {
        // Without a timescale the duration is taken as seconds.
        const { eventDuration = 0, timescale = 1 } = event.detail;
        const duration = eventDuration / timescale;
        this.handleEventStream(id, schemeIdUri, toBytes(messageData), startTime, duration);
      } else if (schemeIdUri === SchemeIdUris.SCTE35_XML_BIN) {
        const signal = readSignal(eventNode);
        if (!signal) return;
        const start = Math.trunc(startTime * 1000) / 1000;
        const bytes = base64DecodeUint8Array(signal);
        this.handleEventStream(id, schemeIdUri, bytes, start, endTime - startTime);
      } else if (schemeIdUri === SchemeIdUris.GOOGLE_DAI) {
        const message = readMessageData(eventNode);
        if (message) this.handleEmsg(schemeIdUri, message, startTime);
      }
    } catch (error) {
      this.log.warn('shaka metadata: failed to parse,', event, 'error', error);
    }
  };

  // HLS

  handleAddTrack = ({ track }: Pick<TrackEvent, 'track'>) => {
    // Subtitles and captions are left alone, only tracks for metadata are read.
    if (track?.kind !== TextTrackKinds.METADATA) return;
    const metadataTrack = track as TextTrack;
    // Its cues are told, but not shown.
    metadataTrack.mode = TextTrackModes.HIDDEN;
    // A function of its own for each track, kept in a constant so that the clean-up can remove
    // exactly this one.
    const readActiveCues = () => this.readActiveCues(metadataTrack);
    metadataTrack.addEventListener('cuechange', readActiveCues);
    this.cleanUps.push(() => metadataTrack.removeEventListener('cuechange', readActiveCues));

    // From here on it is about date ranges, which are scanned with hls.js only; for native
    // playback they come from the playlist parser.
    if (!isHlsHandler(this.player.getHandler())) return;
    const scan = () => this.readDateRanges(metadataTrack);
    // The first scan is made at once, as the timer would bring it only after a second.
    scan();
    const timer = setInterval(scan, NATIVE_TEXT_TRACK_CHECK_INTERVAL);
    this.cleanUps.push(() => clearInterval(timer));
  };

  private readActiveCues({ activeCues }: TextTrack) {
    // The event also comes when a cue ends, and then there may be no active one left.
    if (!activeCues?.length) return;
    const batch: TimedMetadataFrame[] = [];
    for (const cue of Array.from(activeCues) as MetadataCue[]) {
      this.raw.next({ data: cue });
      const type = getCueType(cue);
      // Date ranges are left out here although their cues are told as raw data; `readDateRanges`
      // gathers them, with all attributes of a range together.
      if (type === CueType.ID3 || type === CueType.EMSG) batch.push(extractNativeId3Frame(cue));
    }
    this.metadata.next({ data: batch });
  }

  /**
   * Cues hold one attribute each, so all are read into one batch in which `addDateRangeCue` joins
   * those of the same id. If this gives no frame, also because the stream has no known start date,
   * the playlist that hls.js has loaded is used instead.
   */
  private readDateRanges({ cues }: TextTrack) {
    const batch: TimedMetadataFrame[] = [];
    for (const cue of Array.from(cues ?? []) as MetadataCue[]) {
      if (getCueType(cue) === CueType.DATE_RANGE) this.handleNativeDateRange(cue, batch);
    }
    this.metadata.next({ data: batch.length ? batch : this.readPlaylist() });
  }

  /** Browsers drop cues that come before a track has opened: with hls.js, all of a recording. */
  private readPlaylist() {
    const hls = this.player.getHandler().getEngine() as Hls | undefined;
    // Before a playlist is loaded there are no details, which gives an empty batch that `metadata`
    // drops.
    const dateRanges = Object.values(hls?.latestLevelDetails?.dateRanges ?? {});
    return this.toFrames(dateRanges.map((range) => ({ ...range?.attr }) as Record<string, string>));
  }

  /**
   * Returning a list for each range lets a faulty one vanish with a warning while the others are
   * kept.
   */
  private toFrames(dateRanges: Record<string, string>[]) {
    return dateRanges.flatMap((attributes) => {
      try {
        return [toFrame(attributes)];
      } catch (error) {
        this.log.warn('daterange: failed to parse,', attributes, 'error', error);
        return [];
      }
    });
  }

  private handleNativeDateRange(cue: DateRangeCue, batch: TimedMetadataFrame[]) {
    try {
      addDateRangeCue(cue, batch, this.player.getStartDate());
    } catch (error) {
      this.log.warn('daterange: failed to parse', cue, 'error', error);
    }
  }

  /** Of a live stream it would go on asking for the playlist. */
  private stopParser() {
    this.parser?.stop();
    this.parser = undefined;
  }

  /**
   * The former parser is stopped first, since it would otherwise go on reading its own playlist
   * beside the new one.
   */
  private handleSafariDateRange: Listener<PlayerEvents, 'loadstart'> = (_type, { source }) => {
    this.stopParser();
    this.parser = new HlsParser(({ custom }) =>
      this.metadata.next({ data: this.toFrames(custom.dateRanges) }),
    );
    // The element has the address only after this event.
    const url = source.url || this.player.getSourceUrl();
    // Without an address nothing is fetched, and the unstarted parser is harmless to stop later.
    if (url) this.parser.start(url);
  };
}

export const isTimedMetadataEventPlugin = hasId<TimedMetadataEventPlugin>(
  TIMED_METADATA_EVENT_PLUGIN_ID,
);
