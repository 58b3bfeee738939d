/*
 * Downloads a WebVTT file, turns it into cues and works out from the video's clock which of them
 * are active. Setting the mode starts it: the first mode other than disabled fetches the file, and
 * from then on time updates and seeks refresh activeCues. Listeners of onCueChange hear about it
 * when the set of active cues differs from the last one.
 */
import { Subject } from 'rxjs';
import { type ParsedCue, WebVTTParser } from '../../core/webVtt';
import { TextTrackModes } from '../player/enums';
import { removeUndefinedProps } from '../player/helpers';
import type { CreateLogger, Logger, TextTrack as ParsedTextTrack } from '../player/types';
import type { RawTextTrack } from './TextTrackCueHelpers';

type Config = {
  callbacks: { onModeChanged(): void };
  createLogger: CreateLogger;
  textTrackInit: ParsedTextTrack;
  video: HTMLVideoElement;
};

/** The browser refuses a cue that stands outside the picture. */
const toShare = (value = '') => {
  // Reads '50%' as 50. For an empty string parseFloat gives NaN, which fails both comparisons and
  // becomes undefined, as '120%' does. toCue then drops the property, so the cue keeps its
  // default.
  const share = Number.parseFloat(value);
  return share >= 0 && share <= 100 ? share : undefined;
};

function toCue({ startTime, endTime, text, settings }: ParsedCue): TextTrackCue {
  if (!globalThis.VTTCue) {
    // Without VTTCue nothing would interpret the markup, so 'a <i>b</i>' becomes 'a b'. This plain
    // object carries times and text only; the settings for its place are left out.
    const plain = text.replace(/<[^>]*>/g, '');
    return { startTime, endTime, text: plain } as unknown as TextTrackCue;
  }
  const cue = new VTTCue(startTime, endTime, text);
  const [line = '', lineAlign] = settings.line?.split(',') ?? [];
  const [position, positionAlign] = settings.position?.split(',') ?? [];
  const lineNumber = Number.parseFloat(line);
  const place = {
    position: toShare(position),
    positionAlign,
    size: toShare(settings.size),
    lineAlign,
  };
  return Object.assign(cue, removeUndefinedProps(place), {
    line: Number.isNaN(lineNumber) ? 'auto' : lineNumber,
    snapToLines: !line.includes('%'),
    align: settings.align ?? 'center',
  });
}

/** A caption file on a platform that can't read one: it tells its cues as a track of the video does. */
export class CustomTextTrack implements RawTextTrack {
  readonly onCueChange = new Subject<void>();
  readonly kind: string;
  readonly label: string;
  readonly language: string;
  cues: TextTrackCue[] | null = null;
  activeCues: TextTrackCue[] = [];
  private currentMode: string = TextTrackModes.DISABLED;
  /**
   * Set before the request goes out, so switching modes while the file is loading doesn't fetch it
   * twice.
   */
  private isAskedFor = false;
  private readonly logger: Logger;

  constructor(private config: Config) {
    const { kind, label, lang } = config.textTrackInit;
    this.kind = kind;
    this.label = label;
    this.language = lang;
    this.logger = config.createLogger('CustomTextTrack');
    // The handlers are one arrow function kept in a field, so "this" holds and destroy can remove
    // the very same function.
    config.video.addEventListener('timeupdate', this.update);
    config.video.addEventListener('seeked', this.update);
  }

  get mode() {
    return this.currentMode;
  }

  set mode(mode) {
    if (mode === this.currentMode) return;
    this.currentMode = mode;
    if (mode !== TextTrackModes.DISABLED && !this.isAskedFor) this.fetchCues();
    // Runs before the callback, so that activeCues already fits the new mode when others hear of
    // the change. Disabling empties it.
    this.update();
    this.config.callbacks.onModeChanged();
  }

  private async fetchCues() {
    this.isAskedFor = true;
    const { src = '' } = this.config.textTrackInit;
    try {
      const answer = await fetch(src);
      // fetch doesn't reject on an error status such as 404, so it is turned into an error here
      // and logged like a failed connection.
      if (!answer.ok) throw new Error(`The server answered ${answer.status}`);
      this.cues = new WebVTTParser().parse(await answer.text()).cues.map(toCue);
      this.update();
    } catch (error) {
      // Choosing it again tries again.
      this.isAskedFor = false;
      this.logger.error('Failed to load a text track', src, error);
    }
  }

  private update = () => {
    const { currentTime } = this.config.video;
    const isOff = this.currentMode === TextTrackModes.DISABLED;
    // The start belongs to a cue and the end doesn't: with cues from 1 to 3 and from 3 to 5, only
    // the second is active at 3. Before the file has arrived the list is empty.
    const active = (isOff ? [] : (this.cues ?? [])).filter(
      ({ startTime, endTime }) => startTime <= currentTime && currentTime < endTime,
    );
    // Compares the cue objects themselves, which works because they are made once per load. It
    // keeps the frequent time updates from causing a redraw when nothing has changed.
    const isSame =
      active.length === this.activeCues.length &&
      active.every((cue, index) => cue === this.activeCues[index]);
    if (isSame) return;
    this.activeCues = active;
    this.onCueChange.next();
  };

  destroy() {
    this.config.video.removeEventListener('timeupdate', this.update);
    this.config.video.removeEventListener('seeked', this.update);
    this.cues = null;
    this.onCueChange.complete();
  }
}
