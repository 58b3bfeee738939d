/*
 * Lists, adds and selects the text tracks of whichever video element the source emitted last. The
 * browser's track list is the only record of what exists and what is showing: getters parse it
 * afresh, and selecting writes modes back to it. Changes are reported from the list's own events,
 * with both values read at that moment.
 */
import { fromEvent, map, merge, NEVER, type Observable, type Subscription, switchMap } from 'rxjs';
import { TextTrackKinds, TextTrackModes, TrackListEvents } from '../player/enums';
import { normalizeTextTrackLang } from '../player/helpers';
import type { LocalizationService, TextTrackState, TextTrack as Track } from '../player/types';
import type { TextTracks } from './HtmlVideoHandlerBase';

/** The captions of a video element, drawn by the browser. */
export class ElementTextTracks implements TextTracks {
  readonly onTextTrackChange: Observable<TextTrackState>;
  private element?: HTMLVideoElement;
  private readonly subscription: Subscription;

  constructor(
    elementSource: Observable<HTMLVideoElement | undefined>,
    private localization: LocalizationService,
  ) {
    this.subscription = elementSource.subscribe((element) => {
      this.element = element;
    });
    // `switchMap` drops the listeners of the previous element when a new one comes, and `NEVER`
    // keeps the stream open while there is none. A new element alone emits nothing; its first
    // track event does.
    this.onTextTrackChange = elementSource.pipe(
      switchMap((element) =>
        element
          ? merge(
              ...Object.values(TrackListEvents).map((type) => fromEvent(element.textTracks, type)),
            )
          : NEVER,
      ),
      map(() => ({
        textTracks: this.getTextTracks(),
        currentTextTrack: this.getCurrentTextTrack(),
      })),
    );
  }

  private get raw() {
    // Metadata tracks carry no captions, so they are neither listed nor touched when a track is
    // selected.
    return [...(this.element?.textTracks ?? [])].filter(
      ({ kind }) => kind !== TextTrackKinds.METADATA,
    );
  }

  private parse = ({ kind, label, language }: TextTrack): Track => ({
    kind,
    label: this.localization.formatLanguageLabel('text', language, label),
    lang: this.localization.formatLanguageCode('text', language),
  });

  addTextTrack({ src, kind, label, lang }: Track) {
    // Without an address or an element the call is dropped, not kept for later.
    if (!src || !this.element) return;
    const track = document.createElement('track');
    Object.assign(track, { src, kind, label, srclang: normalizeTextTrackLang(lang) });
    this.element.append(track);
  }

  getTextTracks = () => this.raw.map(this.parse);

  getCurrentTextTrack() {
    const showing = this.raw.find(({ mode }) => mode === TextTrackModes.SHOWING);
    return showing && this.parse(showing);
  }

  setCurrentTextTrack(wanted?: Track) {
    // Callers hold parsed tracks, so raw ones are parsed before comparing; their own labels and
    // codes may differ. Without a wanted track nothing matches and the loop below turns all of
    // them off.
    const chosen = this.raw.find((raw) => {
      const track = this.parse(raw);
      return (
        track.kind === wanted?.kind && track.label === wanted.label && track.lang === wanted.lang
      );
    });
    for (const raw of this.raw) {
      // Compares by identity, so if two tracks look alike only the first is shown.
      raw.mode = raw === chosen ? TextTrackModes.SHOWING : TextTrackModes.DISABLED;
    }
  }

  setTextTrackContainer() {
    // The browser draws over the picture itself.
  }

  destroy() {
    this.subscription.unsubscribe();
  }
}
