/*
 * Keeps the tracks of whichever list its source last gave, and reports them parsed. Each new list
 * replaces the event subscriptions of the one before, and each event leads to a fresh reading
 * rather than to a stored copy. Reading and choosing both go through the optional filter, while
 * the hooks do what depends on the kind of track.
 */
import { type Observable, Subject, Subscription } from 'rxjs';

/** As browsers and engines keep their tracks. */
type TrackList<Raw> = Iterable<Raw> | ArrayLike<Raw>;

type Hooks<Raw, Parsed, List extends TrackList<Raw>> = {
  trackListSource: Observable<List | undefined>;
  parseTrack(raw: Raw): Parsed;
  isParsedTrackEqual(track: Parsed, other: Parsed): boolean;
  isTrackActive(raw: Raw): boolean;
  activateTrack(raw: Raw, list: Raw[]): void;
  /** Without it, activating one track is enough. */
  deactivateTrack?(raw: Raw, list: Raw[]): void;
  /** Whether the viewer may choose the track. */
  filterRawTrack?(raw: Raw, index: number, list: Raw[]): boolean;
  /** Both tell when to look again. */
  currentTrackChangedEventCreator(list: List): Observable<unknown>;
  tracksChangedEventCreator(list: List): Observable<unknown>;
};

/** The tracks of an engine or element as the viewer chooses among them. */
export class TrackListController<Raw, Parsed, List extends TrackList<Raw> = TrackList<Raw>> {
  private readonly changes = new Subject<{ currentTrack?: Parsed; tracks: Parsed[] }>();
  readonly onChange: Observable<{ currentTrack?: Parsed; tracks: Parsed[] }> = this.changes;
  private list?: List;

  constructor(private hooks: Hooks<Raw, Parsed, List>) {
    let events = new Subscription();
    hooks.trackListSource.subscribe({
      next: (list) => {
        events.unsubscribe();
        events = new Subscription();
        // Set before the subscriptions below, since an event source that emits at once makes
        // `tell` read this list.
        this.list = list;
        if (list) {
          events.add(hooks.currentTrackChangedEventCreator(list).subscribe(this.tell));
          events.add(hooks.tracksChangedEventCreator(list).subscribe(this.tell));
        }
        this.tell();
      },
      complete: () => {
        events.unsubscribe();
        this.list = undefined;
        this.changes.complete();
      },
    });
  }

  /**
   * An arrow field, so that it can be handed to `subscribe` unbound and exists before the
   * constructor's body runs.
   */
  private tell = () =>
    this.changes.next({ currentTrack: this.getCurrentTrack(), tracks: this.getTracks() });

  private getRawTracks(): Raw[] {
    const { filterRawTrack } = this.hooks;
    const all = Array.from(this.list ?? []);
    return filterRawTrack ? all.filter((raw, index) => filterRawTrack(raw, index, all)) : all;
  }

  getTracks(): Parsed[] {
    return this.getRawTracks().map((raw) => this.hooks.parseTrack(raw));
  }

  getCurrentTrack(): Parsed | undefined {
    const current = this.getRawTracks().find((raw) => this.hooks.isTrackActive(raw));
    return current && this.hooks.parseTrack(current);
  }

  /**
   * Matches by parsed value, as callers hold parsed tracks. Without a match, the tracks that pass
   * the filter are all given to `deactivateTrack`, if there is one; filtered ones are left alone.
   * The hooks are called off their object, so they can't rely on `this`.
   */
  setCurrentTrack(track?: Parsed): void {
    const { parseTrack, isParsedTrackEqual, activateTrack, deactivateTrack } = this.hooks;
    const tracks = this.getRawTracks();
    const all = Array.from(this.list ?? []);
    const chosen = track && tracks.find((raw) => isParsedTrackEqual(parseTrack(raw), track));
    if (chosen) activateTrack(chosen, all);
    for (const raw of tracks) {
      if (raw !== chosen) deactivateTrack?.(raw, all);
    }
  }
}
