/*
 * Connects a video element's captions to the player: it lists the tracks, switches them, adds
 * caption files and decides who draws them. When an element arrives, a list is made for it, either
 * the browser's own or an HtmlTextTrackList, and published through lists. TrackListController
 * works from that list with the callbacks given here, and its changes come out as
 * onTextTrackChange. Container and visibility are remembered here as well, so that the next list
 * starts with the current values.
 */
import {
  BehaviorSubject,
  filter,
  fromEvent,
  map,
  merge,
  type Observable,
  Subject,
  type Subscription,
} from 'rxjs';
import { TextTrackKinds, TextTrackModes, TrackListEvents } from '../player/enums';
import { normalizeTextTrackLang } from '../player/helpers';
import type {
  CreateLogger,
  LocalizationService,
  Logger,
  TextTrack as ParsedTextTrack,
  TextTrackDisplaySettings,
  TextTrackState,
} from '../player/types';
import { CustomTextTrack } from './CustomTextTrack';
import { HtmlTextTrackList } from './HtmlTextTrackList';
import {
  isCc1Track,
  isTextTrackEqual,
  isXboxOne,
  parseTextTrackKind,
  type RawTextTrack,
} from './TextTrackCueHelpers';
import { TrackListController } from './TrackListController';
import { WebVttStyleManager } from './WebVttStyleManager';

export type TextTrackControllerConfig = {
  createLogger: CreateLogger;
  localizationService: LocalizationService;
  elementSource: Observable<HTMLVideoElement | undefined>;
  enableWebVttStylesWithHtmlTextTracks: boolean;
  /** Whether the page draws the captions, not the browser. */
  useHtmlTextTracks: boolean;
  textTrackContainer: HTMLElement | string;
  playerId: number;
  displaySettings: Observable<TextTrackDisplaySettings>;
  htmlTextTrackTextTrackCueClassName?: string;
  htmlTextTrackVttCueClassName?: string;
};

/**
 * Both kinds are used side by side. isHtmlTextTrackList tells them apart where only the page-drawn
 * one has the method needed.
 */
type RawList = TextTrackList | HtmlTextTrackList;
type RawFilter = (
  track: RawTextTrack,
  index: number,
  list: RawTextTrack[],
  isKept: boolean,
) => boolean;

/** The captions of a video element: lists and switches them, and has them drawn. */
export class TextTrackController {
  readonly onTextTrackChange: Observable<TextTrackState>;

  private readonly logger: Logger;
  protected readonly localization: LocalizationService;
  /**
   * Holds kind, label and normalised language as they were registered, because getTextTrackSrc
   * finds the address by these three.
   */
  private sideLoadedTracks: Required<ParsedTextTrack>[] = [];
  private customTracks: CustomTextTrack[] = [];
  private readonly subscriptions: Subscription[];
  /** Elements that are to be taken afresh. */
  private readonly renewals = new Subject<HTMLVideoElement>();
  private isVisible = true;
  protected element?: HTMLVideoElement;
  private container: HTMLElement | string;
  private styleManager?: WebVttStyleManager;
  /**
   * Asked again on each filtering, and unset until setFilterRawTrack is called.
   */
  private externalFilter?: RawFilter;

  /**
   * A BehaviorSubject, so that the current list can be read at any time and a late subscriber
   * still receives it.
   */
  private readonly lists = new BehaviorSubject<RawList | undefined>(undefined);
  /**
   * Carries the mode changes of custom tracks, which the list itself doesn't announce.
   */
  private readonly modeChanges = new Subject<void>();
  private readonly containerChanges = new Subject<HTMLElement | string>();
  private readonly trackList;

  constructor(private config: TextTrackControllerConfig) {
    this.logger = config.createLogger('TextTrackController');
    this.localization = config.localizationService;
    this.container = config.textTrackContainer;
    // Gives both kinds of list one shape: the page-drawn list has a single stream to filter by
    // type, while the browser's list needs a listener per event name.
    const on = (list: RawList, ...types: TrackListEvents[]): Observable<unknown> =>
      this.isHtmlTextTrackList(list)
        ? list.events.pipe(filter((type) => types.includes(type)))
        : merge(...types.map((type) => fromEvent(list, type)));
    // The callbacks are arrow functions that call methods of this class, so a subclass that
    // overrides activateTrack, parseTextTrack or filterRawTrack is heeded here too.
    this.trackList = new TrackListController<RawTextTrack, ParsedTextTrack, RawList>({
      activateTrack: (track, list) => this.activateTrack(track, list),
      deactivateTrack: (track) => this.deactivateTrack(track),
      parseTrack: (track) => this.parseTextTrack(track),
      isParsedTrackEqual: isTextTrackEqual,
      // Holds for both lists: the wrapper of a chosen track reports showing even though its
      // element is hidden.
      isTrackActive: ({ mode }) => mode === TextTrackModes.SHOWING,
      filterRawTrack: (track, index, list) => this.filterRawTrack(track, index, list),
      currentTrackChangedEventCreator: (list) =>
        merge(on(list, TrackListEvents.CHANGE), this.modeChanges),
      tracksChangedEventCreator: (list) =>
        on(list, TrackListEvents.ADD_TRACK, TrackListEvents.REMOVE_TRACK),
      trackListSource: this.lists,
    });
    this.onTextTrackChange = this.trackList.onChange.pipe(
      map(({ currentTrack, tracks }) => ({ currentTextTrack: currentTrack, textTracks: tracks })),
    );
    const elements = merge(config.elementSource, this.renewals);
    // The order matters: the first subscription stores the element and renews the style manager,
    // the second then publishes the list. Whoever reacts to the new list finds the element that
    // belongs to it.
    this.subscriptions = [
      elements.subscribe((element) => {
        this.element = element;
        this.renewStyleManager();
      }),
      this.mapElementSourceToTextTrackList(elements),
    ];
  }

  private renewStyleManager() {
    const { config, container, element, onTextTrackChange, containerChanges } = this;
    const { createLogger, playerId } = config;
    // The old manager goes before the new one is made, so two are not at work at once. Without an
    // element, or with the option off, none takes its place.
    this.styleManager?.destroy();
    this.styleManager =
      element && config.enableWebVttStylesWithHtmlTextTracks
        ? new WebVttStyleManager({
            onTextTrackChange,
            onTextTrackContainerChange: containerChanges,
            playerId,
            textTrackContainer: container,
            createLogger,
          })
        : undefined;
  }

  private mapElementSourceToTextTrackList(elements: Observable<HTMLVideoElement | undefined>) {
    let { useHtmlTextTracks } = this.config;
    // Page-drawn captions are used if they are asked for or if the browser can't do it. This is
    // settled once, when the controller is made, and holds for later elements.
    if (!useHtmlTextTracks && !this.isTextTrackApiSupported()) {
      this.logger.warn(
        'Text tracks are not supported by the browser. Falling back to using HTMLTextTracks.',
      );
      useHtmlTextTracks = true;
    }
    // Reads container and visibility when it is called, so a list for a later element starts with
    // what was set in the meantime and not with the first configuration.
    const toList = (video: HTMLVideoElement) =>
      useHtmlTextTracks
        ? new HtmlTextTrackList({
            ...this.config,
            textTrackContainer: this.container,
            video,
            visible: this.isVisible,
          })
        : video.textTracks;
    return elements.subscribe((element) => {
      // Must come before the next value, because it finds the old list through lists.value. An
      // undefined element then publishes undefined.
      this.destroyCurrentTextTrackList();
      this.lists.next(element && toList(element));
    });
  }

  /** Another item comes into the same element: nothing of the last one stays. */
  reset() {
    this.sideLoadedTracks = [];
    this.destroyCustomTracks();
    // Sends the same element through both subscriptions again, which builds a new list and style
    // manager. This is done after emptying the caption files, so the new list starts without them.
    if (this.element) this.renewals.next(this.element);
  }

  destroy() {
    // Unsubscribing comes first, so that no element arriving during the teardown can make a new
    // list.
    for (const subscription of this.subscriptions) subscription.unsubscribe();
    this.destroyCustomTracks();
    this.destroyCurrentTextTrackList();
    this.modeChanges.complete();
    this.lists.complete();
    this.element = undefined;
    this.styleManager?.destroy();
    this.containerChanges.complete();
  }

  private destroyCustomTracks() {
    for (const track of this.customTracks) track.destroy();
    this.customTracks = [];
  }

  private destroyCurrentTextTrackList() {
    const list = this.lists.value;
    // The browser's list belongs to the video and is left as it is; only a list made here is taken
    // down.
    if (list && this.isHtmlTextTrackList(list)) list.destroy();
  }

  private isHtmlTextTrackList(list: RawList): list is HtmlTextTrackList {
    // A browser's TextTrackList has no destroy method, so its presence is enough to tell the two
    // apart.
    return 'destroy' in list;
  }

  private isTextTrackApiSupported() {
    // Xbox One counts as unsupported even when the interface exists. That selects page-drawn
    // captions and sends caption files through CustomTextTrack.
    return 'addTextTrack' in HTMLVideoElement.prototype && 'TextTrack' in window && !isXboxOne();
  }

  // The viewer's choice

  getTextTracks(): ParsedTextTrack[] {
    return this.trackList.getTracks();
  }

  getCurrentTextTrack(): ParsedTextTrack | undefined {
    return this.trackList.getCurrentTrack();
  }

  /** Nothing switches captions off. */
  setCurrentTextTrack(track?: ParsedTextTrack): void {
    this.trackList.setCurrentTrack(track);
  }

  /** Has the last word on which tracks are offered. */
  setFilterRawTrack(filterRawTrack: RawFilter): void {
    // Only stores the filter; it takes effect the next time the tracks are filtered.
    this.externalFilter = filterRawTrack;
  }

  // Files beside the stream

  addTextTrack({ src, kind, label, lang }: ParsedTextTrack): void {
    const { element } = this;
    // Without an element the file is dropped, not kept for later, so this has to be called after
    // the element has arrived.
    if (!element) return;
    if (!src) {
      this.logger.error('Failed to add text track: `src` is missing');
      return;
    }
    const track = {
      kind: parseTextTrackKind(kind),
      label: label ?? '',
      lang: normalizeTextTrackLang(lang),
      src,
    };
    // Registered before the track is added: adding a custom track announces it at once, and
    // parseTextTrack may then look for its address. The normalised kind and language are stored,
    // the same ones the track will carry.
    this.setTextTrackSrc(track.kind, track.label, track.lang, src);
    if (this.isTextTrackApiSupported()) {
      // A track element names its caption language srclang. Its lang property is the general HTML
      // attribute and would not describe the file.
      const { lang: srclang, ...attributes } = track;
      element.append(Object.assign(document.createElement('track'), { ...attributes, srclang }));
      return;
    }
    const list = this.lists.value;
    // Without the browser's interface, a list that exists is a page-drawn one. This returns when
    // no list has been published yet.
    if (!list || !this.isHtmlTextTrackList(list)) return;
    const customTrack = new CustomTextTrack({
      callbacks: { onModeChanged: () => this.modeChanges.next() },
      createLogger: this.config.createLogger,
      textTrackInit: track,
      video: element,
    });
    // Remembered here because the list doesn't destroy custom tracks; reset and destroy go through
    // this array.
    this.customTracks.push(customTrack);
    list.addTrack(customTrack);
  }

  getSideLoadedTextTracks(): ParsedTextTrack[] {
    // Returns new objects with labels and codes as the localization service formats them. The
    // stored entries stay as they are, or the search by label and language would miss.
    return this.sideLoadedTracks.map((track) => ({
      ...track,
      label: this.localization.formatLanguageLabel('text', track.lang, track.label),
      lang: this.localization.formatLanguageCode('text', track.lang),
    }));
  }

  // Where captions are drawn

  /** For what an engine draws by itself; only a page that draws captions has a place for it. */
  protected getEngineLayer(): HTMLDivElement | undefined {
    const list = this.lists.value;
    // Undefined before an element arrives and whenever the browser draws the captions.
    return list && this.isHtmlTextTrackList(list) ? list.engineLayer : undefined;
  }

  setTextTrackContainer(container: HTMLElement | string): void {
    // The new place has to reach three users: lists made later read the field, the current list is
    // told directly, and the style manager hears it through containerChanges.
    this.container = container;
    const list = this.lists.value;
    if (list && this.isHtmlTextTrackList(list)) list.setTextTrackContainer(container);
    this.containerChanges.next(container);
  }

  setTextTrackVisibility(isVisible: boolean): void {
    // Kept for lists made later. The current list is told only if the page draws it; the tracks of
    // a browser's list are not touched.
    this.isVisible = isVisible;
    const list = this.lists.value;
    if (list && this.isHtmlTextTrackList(list)) list.setTextTrackVisibility(isVisible);
  }

  // An engine with tracks of its own puts others in their place

  protected filterRawTrack(track: RawTextTrack, index: number, list: RawTextTrack[]) {
    // Of tracks with the same kind, label and language only the first is kept. If those at 0 and 2
    // are alike, the search from 2 finds 0, so the later one is dropped.
    const isFirst =
      index ===
      list.findIndex(
        ({ kind, label, language }) =>
          kind === track.kind && label === track.label && language === track.language,
      );
    const isHiddenChannel = isCc1Track(track) && isXboxOne();
    const isKept = isFirst && track.kind !== TextTrackKinds.METADATA && !isHiddenChannel;
    // A filter from outside overrules the result either way: true keeps even a duplicate, false
    // drops a track that would have stayed. Without a filter the call gives undefined and isKept
    // decides.
    return this.externalFilter?.(track, index, list, isKept) ?? isKept;
  }

  protected activateTrack(track: RawTextTrack, _list: RawTextTrack[]): void {
    // On a page-drawn list this reaches the wrapper's setter, which hides the element's track and
    // draws its cues; on a browser's list it makes the browser draw.
    track.mode = TextTrackModes.SHOWING;
  }

  protected deactivateTrack(track: RawTextTrack): void {
    track.mode = TextTrackModes.DISABLED;
  }

  protected parseTextTrack({ kind, label, language }: RawTextTrack): ParsedTextTrack {
    // Searches with the raw label and language. The formatted ones returned below may differ from
    // what was registered.
    const src = this.getTextTrackSrc(kind, label, language);
    return {
      kind,
      label: this.localization.formatLanguageLabel('text', language, label),
      lang: this.localization.formatLanguageCode('text', language),
      ...(src && { src }),
    };
  }

  /**
   * The first match wins, in line with filterRawTrack, which keeps the first of several equal
   * tracks. A track that came with the stream has no entry and gives undefined, so the parsed
   * track has no src key.
   */
  protected getTextTrackSrc(kind: string, label: string, lang: string): string | undefined {
    return this.sideLoadedTracks.find(
      (track) => track.kind === kind && track.label === label && track.lang === lang,
    )?.src;
  }

  protected setTextTrackSrc(kind: string, label: string, lang: string, src: string): void {
    this.sideLoadedTracks.push({ kind, label, lang, src });
  }
}
