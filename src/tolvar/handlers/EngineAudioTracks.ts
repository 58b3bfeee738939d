/*
 * Turns the raw audio tracks of an engine into the player's own tracks. A subclass pushes lists
 * into `rawTracks`; the list controller parses and compares them through the callbacks below, and
 * its changes go out with the names that an audio track state uses.
 */
import { BehaviorSubject, map, NEVER, type Observable } from 'rxjs';
import { TrackListController } from '../captions/TrackListController';
import type { AudioTrack, AudioTrackState, LocalizationService } from '../player/types';

/** The languages of the sound, as an engine that keeps a list of its own tells them. */
export abstract class EngineAudioTracks<Raw> {
  protected readonly rawTracks = new BehaviorSubject<Raw[] | undefined>(undefined);

  /**
   * Arrow functions look the methods up at the time of the call. `isParsedTrackEqual` is a field
   * that is set further down, so handing it over directly here would pass undefined.
   */
  private readonly tracks = new TrackListController<Raw, AudioTrack>({
    trackListSource: this.rawTracks,
    parseTrack: (track) => this.parseAudioTrack(track),
    isParsedTrackEqual: (track, other) => this.isParsedTrackEqual(track, other),
    isTrackActive: (track) => this.isTrackActive(track),
    activateTrack: (track) => this.activateTrack(track),
    currentTrackChangedEventCreator: () => this.listenToChoice(),
    // A changed list comes in through `rawTracks`, so no second signal is needed.
    tracksChangedEventCreator: () => NEVER,
  });

  readonly onAudioTrackChange: Observable<AudioTrackState> = this.tracks.onChange.pipe(
    map(({ tracks, currentTrack }) => ({ audioTracks: tracks, currentAudioTrack: currentTrack })),
  );

  constructor(protected readonly localization: LocalizationService) {}

  abstract activateTrack(track: Raw): void;
  abstract isTrackActive(track: Raw): boolean;
  abstract parseAudioTrack(track: Raw): AudioTrack;
  /** Tells when another track plays. */
  protected abstract listenToChoice(): Observable<unknown>;

  isParsedTrackEqual = (track: AudioTrack, other: AudioTrack) => track.id === other.id;

  getAudioTracks = () => this.tracks.getTracks();
  getCurrentAudioTrack = () => this.tracks.getCurrentTrack();
  setCurrentAudioTrack = (track?: AudioTrack) => this.tracks.setCurrentTrack(track);

  destroy(): void {
    this.rawTracks.complete();
  }
}
