/** How far a single playlist may pull the edge back: its stream may have halted, or it came late. */
const TRUST = 0.05;

/**
 * Where the newest picture of a live stream stands. Playlists tell of it in leaps and late; this
 * moves evenly with the clock.
 */
export class LiveEdge {
  /** Media time less the clock. */
  private lead?: number;

  /** A playlist tells of pictures up to this media time. */
  see(time: number, now = Date.now()) {
    const seen = time - now / 1000;
    const lead = this.lead ?? seen;
    this.lead = Math.max(seen, lead + (seen - lead) * TRUST);
  }

  /** Its media time at this moment, once a playlist has come. */
  read(now = Date.now()) {
    return this.lead === undefined ? undefined : this.lead + now / 1000;
  }

  forget() {
    this.lead = undefined;
  }
}
