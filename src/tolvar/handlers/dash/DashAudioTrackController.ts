/*
 * Feeds the audio tracks of a dash.js player into the list kept by `EngineAudioTracks`. Stream and
 * period events fetch the list anew, and the engine's track change event tells of a new choice. A
 * track's index serves as its identity throughout.
 */
import type { MediaInfo as DashTrack, MediaPlayerClass } from 'dashjs';
import { filter, merge } from 'rxjs';
import type { AudioTrack, LocalizationService } from '../../player/types';
import { EngineAudioTracks } from '../EngineAudioTracks';
import { fromEngine, readLabel, readTrack } from './engine';

type Config = { dash: MediaPlayerClass; localizationService: LocalizationService };

/** The languages of a DASH stream's sound. */
export class DashAudioTrackController extends EngineAudioTracks<DashTrack> {
  private readonly dash: MediaPlayerClass;
  private readonly lists;

  constructor(config: Config) {
    super(config.localizationService);
    this.dash = config.dash;
    // The arrow field it calls is set once `super` returns, before this line runs.
    this.lists = this.mapElementSourceToAudioTrackList(config);
  }

  activateTrack(track: DashTrack): void {
    this.dash.setCurrentTrack(track);
  }

  isTrackActive(track: DashTrack): boolean {
    return readTrack(this.dash, 'audio')?.index === track.index;
  }

  protected listenToChoice() {
    return fromEngine<{ newMediaInfo?: DashTrack }>(this.dash, 'currentTrackChanged').pipe(
      filter(({ newMediaInfo }) => newMediaInfo?.type === 'audio'),
    );
  }

  /** Each stream brings its own list, and so does each of its periods. */
  mapElementSourceToAudioTrackList = ({ dash }: Config) =>
    merge(
      fromEngine(dash, 'streamInitialized'),
      fromEngine(dash, 'periodSwitchCompleted'),
    ).subscribe(() => this.rawTracks.next(dash.getTracksFor('audio')));

  parseAudioTrack({ index, lang, labels }: DashTrack): AudioTrack {
    // The index becomes the id by which tracks are compared, so a track without one can't be told
    // apart.
    if (typeof index !== 'number') throw new Error('AudioTracks must have index properties.');
    const code = lang ?? '';
    return {
      id: index,
      label: this.localization.formatLanguageLabel('audio', code, readLabel(labels)),
      lang: this.localization.formatLanguageCode('audio', code),
    };
  }

  override destroy(): void {
    // Stops the engine's events from reaching `rawTracks` before the base completes it.
    this.lists.unsubscribe();
    super.destroy();
  }
}
