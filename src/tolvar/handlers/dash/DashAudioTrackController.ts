import type { MediaInfo as DashTrack, MediaPlayerClass } from 'dashjs';
import { BehaviorSubject, filter, map, NEVER, type Observable } from 'rxjs';
import { TrackListController } from '../../captions/TrackListController';
import type { AudioTrack, AudioTrackState, LocalizationService } from '../../player/types';
import { fromEngine, readLabel, readTrack } from './engine';

type Config = { dash: MediaPlayerClass; localizationService: LocalizationService };

/** The languages of a DASH stream's sound. */
export class DashAudioTrackController {
  readonly onAudioTrackChange: Observable<AudioTrackState>;
  private readonly dash: MediaPlayerClass;
  private readonly localization: LocalizationService;
  private readonly rawTracks = new BehaviorSubject<DashTrack[] | undefined>(undefined);
  private readonly tracks: TrackListController<DashTrack, AudioTrack>;
  private readonly lists;

  constructor(config: Config) {
    this.dash = config.dash;
    this.localization = config.localizationService;
    this.tracks = new TrackListController<DashTrack, AudioTrack>({
      trackListSource: this.rawTracks,
      parseTrack: this.parseAudioTrack,
      isParsedTrackEqual: this.isParsedTrackEqual,
      isTrackActive: this.isTrackActive,
      activateTrack: this.activateTrack,
      currentTrackChangedEventCreator: () =>
        fromEngine<{ newMediaInfo?: DashTrack }>(this.dash, 'currentTrackChanged').pipe(
          filter(({ newMediaInfo }) => newMediaInfo?.type === 'audio'),
        ),
      tracksChangedEventCreator: () => NEVER,
    });
    this.onAudioTrackChange = this.tracks.onChange.pipe(
      map(({ tracks, currentTrack }) => ({
        audioTracks: tracks,
        currentAudioTrack: currentTrack,
      })),
    );
    this.lists = this.mapElementSourceToAudioTrackList(config);
  }

  getAudioTracks = () => this.tracks.getTracks();
  getCurrentAudioTrack = () => this.tracks.getCurrentTrack();
  setCurrentAudioTrack = (track?: AudioTrack) => this.tracks.setCurrentTrack(track);

  activateTrack = (track: DashTrack) => this.dash.setCurrentTrack(track);
  isParsedTrackEqual = (track: AudioTrack, other: AudioTrack) => track.id === other.id;
  isTrackActive = (track: DashTrack) => readTrack(this.dash, 'audio')?.index === track.index;

  /** Each stream brings its own list. */
  mapElementSourceToAudioTrackList = ({ dash }: Config) =>
    fromEngine(dash, 'streamInitialized').subscribe(() =>
      this.rawTracks.next(dash.getTracksFor('audio')),
    );

  parseAudioTrack = ({ index, lang, labels }: DashTrack): AudioTrack => {
    if (typeof index !== 'number') throw new Error('AudioTracks must have index properties.');
    const code = lang ?? '';
    return {
      id: index,
      label: this.localization.formatLanguageLabel('audio', code, readLabel(labels)),
      lang: this.localization.formatLanguageCode('audio', code),
    };
  };

  destroy = () => {
    this.lists.unsubscribe();
    this.rawTracks.complete();
  };
}
