/*
 * Holds one observable state for the picture's quality and keeps it in step with the engine both
 * ways: a choice goes to the engine's settings first and then into the state, and a switch that
 * the engine reports is read back into it. Both ways rely on ids being places in the unfiltered
 * list, so they must read the same list. The levels have to be filled by `sync` before a reported
 * switch can be matched to one.
 */
import type { MediaPlayerClass, QualityChangeRequestedEvent } from 'dashjs';
import { BehaviorSubject, distinctUntilChanged, type Observable } from 'rxjs';
import type { PlayerConfig } from '../../player/config';
import { AUTO_LEVEL } from '../../player/defaultConfig';
import { compareLevelChangeEvents } from '../../player/helpers';
import type { LevelState, QualityLevel } from '../../player/types';
import { readQualities, readRepresentation, setQuality } from './engine';

/** The qualities of the picture: a level's id is its place in the engine's list. */
export class DashLevels {
  readonly onChange: Observable<LevelState>;
  private readonly state: BehaviorSubject<LevelState>;

  constructor(
    private dash: MediaPlayerClass,
    private config: PlayerConfig,
    /** While no stream is there. */
    private none: LevelState,
  ) {
    this.state = new BehaviorSubject(none);
    this.onChange = this.state.pipe(distinctUntilChanged(compareLevelChangeEvents));
  }

  get value() {
    return this.state.value;
  }

  /**
   * Fields left out keep their value, but one given as undefined, such as a missing `frameRate`,
   * overwrites the old.
   */
  private change(change: Partial<LevelState>) {
    this.state.next({ ...this.value, ...change });
  }

  /**
   * Subscribers stay and get the starting state, whereas `destroy` completes the subject, after
   * which no change reaches them.
   */
  reset() {
    this.state.next(this.none);
  }

  destroy() {
    this.state.complete();
  }

  /** A stream has come. */
  sync() {
    // Ids are counted before entries without a size are dropped: if the first of three has none,
    // the levels keep ids 1 and 2, which still fit the engine's list.
    const pictures = readQualities(this.dash).flatMap(({ bandwidth, width, height }, id) =>
      width && height ? [{ id, width, height, bitrate: bandwidth, label: `${height}p` }] : [],
    );
    this.change({
      levels: [...pictures, AUTO_LEVEL],
      levelVariants: this.dash.getTracksFor('video').length,
      frameRate: readRepresentation(this.dash, 'video')?.frameRate || undefined,
    });
  }

  choose(level: QualityLevel) {
    const isAuto = level.id === AUTO_LEVEL.id;
    const abr = {
      autoSwitchBitrate: { video: isAuto },
      limitBitrateByPortal: isAuto && this.config.capLevelToPlayerSize,
    };
    // Automatic switching goes off before the quality is set, or the engine could soon leave it
    // again.
    this.dash.updateSettings({ streaming: { abr } });
    if (!isAuto) setQuality(this.dash, level.id);
    this.change({ currentLevel: level });
  }

  chooseVariant(variant: number) {
    if (variant < 0 || variant >= this.value.levelVariants) {
      throw new Error('Invalid level variant!');
    }
    this.change({ currentLevelVariant: variant });
  }

  /** Keeps the engine's choice below so many kbit/s; -1 for no limit. */
  limit(video: number) {
    this.dash.updateSettings({ streaming: { abr: { maxBitrate: { video } } } });
    // What the viewer chose may have been out of reach until now.
    const { id } = this.value.currentLevel;
    if (id !== AUTO_LEVEL.id) setQuality(this.dash, id);
  }

  handleQualityChangeRequested = (event: QualityChangeRequestedEvent) => {
    // Sound has qualities too.
    if (event.mediaType !== 'video') return;
    const { newRepresentation, streamInfo } = event;
    const isAuto = this.dash.getSettings().streaming?.abr?.autoSwitchBitrate?.video;
    // A quality that the list lacks gives -1, which is no picture's id, so the state falls back to
    // `AUTO_LEVEL`.
    const place = readQualities(this.dash).findIndex(({ id }) => id === newRepresentation.id);
    const level = this.value.levels.find(({ id }) => id === place);
    this.change({
      currentLevel: (!isAuto && level) || AUTO_LEVEL,
      currentLevelVariant: streamInfo?.index ?? this.value.currentLevelVariant,
      frameRate: newRepresentation.frameRate || undefined,
    });
  };
}
