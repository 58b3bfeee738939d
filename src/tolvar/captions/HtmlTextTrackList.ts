/*
 * Draws the captions of a video as page elements, from the video's own tracks and from caption
 * files read by script. Each track of the video gets a wrapper that remembers whether it is chosen
 * and keeps the browser from drawing it. Cue changes, track changes, new display settings and
 * container changes lead to draw, which builds the shown cues anew. The events subject tells the
 * outside about added, removed and switched tracks, as a browser's track list would.
 */
import { fromEvent, type Observable, Subject, Subscription } from 'rxjs';
import { getBackgroundStyles } from '../../data/captions/captionStyleBuilders';
import { defaultDisplayOptions } from '../../data/captions/closedCaptionDisplaySettings';
import { TextTrackKinds, TextTrackModes, TrackListEvents } from '../player/enums';
import { getEl } from '../player/helpers';
import type { CreateLogger, TextTrackDisplaySettings } from '../player/types';
import './captions.css';
import type { CustomTextTrack } from './CustomTextTrack';
import { type CueClassNames, drawCue } from './drawCue';
import { keepApart } from './keepApart';
import type { RawTextTrack } from './TextTrackCueHelpers';

type HtmlTextTrackListConfig = CueClassNames & {
  createLogger: CreateLogger;
  displaySettings: Observable<TextTrackDisplaySettings>;
  textTrackContainer: HTMLElement | string;
  video: HTMLVideoElement;
  visible: boolean;
};

/**
 * What drawing needs beyond a plain track. A null activeCues means there is nothing for this list
 * to draw.
 */
type DrawnTrack = RawTextTrack & {
  activeCues: TextTrackCue[] | null;
  onCueChange: Observable<unknown>;
};

/** An engine marks the tracks that it draws by itself. It does so only while they are showing. */
const isDrawnByEngine = (track: TextTrack & { renderingType?: string }) =>
  track.renderingType === 'html';

/**
 * A track of the video. What shows in the list is hidden on the element: the browser reads and
 * times the cues, but doesn't draw them.
 */
class ElementTrack implements DrawnTrack {
  readonly onCueChange: Observable<unknown>;
  /**
   * The viewer's choice, kept apart from the element's mode, which reads hidden while the captions
   * are on.
   */
  private isShowing = false;

  constructor(
    private track: TextTrack,
    private onModeChanged: () => void,
  ) {
    this.onCueChange = fromEvent(track, 'cuechange');
  }

  get kind() {
    return this.track.kind;
  }
  get label() {
    return this.track.label;
  }
  get language() {
    return this.track.language;
  }
  get activeCues() {
    const { track } = this;
    // Null for a track that the engine draws, or its text would appear twice. The others are
    // copied into an array, since the browser's cue list is live.
    return track.activeCues && !isDrawnByEngine(track) ? Array.from(track.activeCues) : null;
  }

  get mode() {
    return this.isShowing ? TextTrackModes.SHOWING : TextTrackModes.DISABLED;
  }
  set mode(mode: string) {
    // Any mode other than showing counts as off, hidden included.
    this.isShowing = mode === TextTrackModes.SHOWING;
    this.track.mode = this.isShowing ? this.activeMode : TextTrackModes.DISABLED;
    this.onModeChanged();
  }

  private get activeMode() {
    return isDrawnByEngine(this.track) ? TextTrackModes.SHOWING : TextTrackModes.HIDDEN;
  }

  /** Engines switch tracks too, and theirs would be drawn by the browser. */
  keepMode() {
    // Corrects the element directly and not through the setter, so no change is announced. Writing
    // a mode makes the browser fire another change event; the comparisons let that second round
    // end without writing. A track that isn't chosen but is hidden is left alone.
    const { activeMode } = this;
    const { SHOWING, DISABLED } = TextTrackModes;
    if (this.isShowing && this.track.mode !== activeMode) this.track.mode = activeMode;
    if (!this.isShowing && this.track.mode === SHOWING) this.track.mode = DISABLED;
  }
}

const DEFAULT_BACKGROUND = getBackgroundStyles(defaultDisplayOptions).backgroundColor;

/**
 * Maps a CSS variable to the setting it is read from. draw walks through this table, so a new
 * variable needs just an entry here. The background alone has a default; the others are removed
 * when the viewer has set nothing.
 */
const VARIABLES: Record<string, (settings: TextTrackDisplaySettings) => string | undefined> = {
  '--kq-caption-font-family': ({ fontFamily }) => fontFamily,
  '--kq-caption-font-size': ({ fontSize }) => fontSize?.value,
  '--kq-caption-color': ({ fontColor }) => fontColor?.value,
  '--kq-caption-background': ({ backgroundColor }) => backgroundColor?.value ?? DEFAULT_BACKGROUND,
  '--kq-caption-window': ({ windowColor }) => windowColor?.value,
  '--kq-caption-edge': ({ characterEdgeStyle }) => characterEdgeStyle?.cssValue,
};

/** The text tracks of a video, drawn as elements of the page. */
export class HtmlTextTrackList {
  readonly events = new Subject<TrackListEvents>();
  /**
   * One wrapper per track, found again on later calls. A fresh wrapper would forget that its track
   * is chosen.
   */
  private readonly elementTracks = new Map<TextTrack, ElementTrack>();
  /**
   * Owned by the controller that adds them: destroy ends the subscriptions here but doesn't
   * destroy the tracks.
   */
  private readonly customTracks: CustomTextTrack[] = [];
  private readonly subscriptions = new Subscription();
  private readonly layer = document.createElement('div');
  /**
   * Open to the outside, so that an engine which draws by itself has an element to draw in.
   */
  readonly engineLayer = document.createElement('div');
  private container: HTMLElement | string;
  private isVisible: boolean;
  private settings: TextTrackDisplaySettings = {};

  constructor(private config: HtmlTextTrackListConfig) {
    // Set before the subscription below: a source that emits at once calls draw while the
    // constructor is still running.
    this.container = config.textTrackContainer;
    this.isVisible = config.visible;
    this.layer.className = 'kq-text-track__cues';
    this.engineLayer.className = 'kq-text-track__engine';
    // There is less room beside open controls.
    this.layer.addEventListener('transitionend', this.draw);
    this.subscriptions.add(
      config.displaySettings.subscribe((settings) => {
        this.settings = settings;
        this.draw();
      }),
    );
    const list = config.video.textTracks;
    // A platform without text tracks has no list to listen to. The custom tracks still work, as
    // getTracks treats the missing list as empty.
    if (!list) return;
    const { ADD_TRACK, REMOVE_TRACK, CHANGE } = TrackListEvents;
    for (const type of [ADD_TRACK, REMOVE_TRACK]) {
      this.subscriptions.add(
        fromEvent(list, type).subscribe(() => {
          // Drawing comes first because it takes up new tracks, so a track that arrives showing is
          // already switched off when listeners hear of it.
          this.draw();
          this.events.next(type);
        }),
      );
    }
    this.subscriptions.add(
      fromEvent(list, CHANGE).subscribe(() => {
        for (const track of this.elementTracks.values()) track.keepMode();
      }),
    );
  }

  private getTracks(): DrawnTrack[] {
    const own = Array.from(this.config.video.textTracks ?? [], (track) => this.takeUp(track));
    return [...own, ...this.customTracks];
  }

  /**
   * Lets the list be walked through like an array. It goes over a new array, so tracks added
   * meanwhile don't disturb the walk.
   */
  [Symbol.iterator](): Iterator<RawTextTrack> {
    return this.getTracks().values();
  }

  private takeUp(track: TextTrack) {
    const known = this.elementTracks.get(track);
    if (known) return known;
    const made = new ElementTrack(track, this.tellChange);
    this.elementTracks.set(track, made);
    this.subscriptions.add(made.onCueChange.subscribe(this.draw));
    // A new wrapper starts as not chosen, so a track that the engine or the page left showing is
    // disabled here.
    made.keepMode();
    return made;
  }

  private tellChange = () => {
    this.draw();
    this.events.next(TrackListEvents.CHANGE);
  };

  /**
   * No drawing is needed yet, since a custom track starts disabled and has no active cues.
   */
  addTrack(track: CustomTextTrack) {
    this.customTracks.push(track);
    this.subscriptions.add(track.onCueChange.subscribe(this.draw));
    this.events.next(TrackListEvents.ADD_TRACK);
  }

  setTextTrackContainer(container: HTMLElement | string) {
    this.container = container;
    this.draw();
  }

  setTextTrackVisibility(isVisible: boolean) {
    this.isVisible = isVisible;
    this.draw();
  }

  /**
   * Rebuilds the cues from scratch on each call. Metadata tracks are left out, as their cues are
   * data and not text for viewers. If the container can't be found, the layer is filled but stays
   * where it is, and a later draw attaches it.
   */
  private draw = () => {
    const cues = this.getTracks()
      .filter(
        ({ kind, mode }) => kind !== TextTrackKinds.METADATA && mode === TextTrackModes.SHOWING,
      )
      .flatMap(({ activeCues }) => [...(activeCues ?? [])])
      .map((cue) => drawCue(cue, this.config));
    this.layer.textContent = '';
    if (this.isVisible) this.layer.append(...cues);
    // The page may draw the container long after the player is made, or again.
    const container = getEl(this.container);
    if (!container) return;
    // An element has one parent, so appending moves both layers when the container changes. The
    // engine's layer goes in first, which puts the cues after it in the page.
    if (this.layer.parentElement !== container) container.append(this.engineLayer, this.layer);
    this.engineLayer.hidden = !this.isVisible;
    for (const [name, read] of Object.entries(VARIABLES)) {
      const value = read(this.settings);
      // Set on the container, so that both layers inherit it. An empty value removes the variable,
      // which hands the choice back to the stylesheet.
      if (value) container.style.setProperty(name, value);
      else container.style.removeProperty(name);
    }
    // Comes last because the cues have real sizes only when they are in the page and the font
    // variables are set.
    keepApart(cues, this.layer);
  };

  destroy() {
    this.subscriptions.unsubscribe();
    this.events.complete();
    this.layer.remove();
    this.engineLayer.remove();
  }
}
