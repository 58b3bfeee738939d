import { BehaviorSubject, filter, map, merge, NEVER, type Observable } from 'rxjs';
import { TrackListController } from '../../captions/TrackListController';
import type { AudioTrack, AudioTrackState, LocalizationService } from '../../player/types';
import { fromEngine, type ShakaPlayer, type Variant } from './engine';
import { ShakaEvents } from './ShakaEvents';

type Config = { shaka: ShakaPlayer; localizationService: LocalizationService };
type VariantChange = { oldTrack?: Variant; newTrack?: Variant };

const soundsLike = (one: Variant, other: Variant) =>
  one.language === other.language &&
  !!one.audioRoles &&
  one.audioRoles.join() === other.audioRoles?.join();

/** One variant for each language and role of the sound, all with the picture that plays. */
export function listSounds(variants: Variant[]): Variant[] {
  const active = variants.find((variant) => variant.active);
  if (!active) return [];
  const sounds = [active];
  for (const variant of variants) {
    const isNew = !sounds.some((sound) => sound === variant || soundsLike(sound, variant));
    if (variant.videoId === active.videoId && isNew) sounds.push(variant);
  }
  return sounds.sort((one, other) => one.id - other.id);
}

/** The languages of the sound. */
export class ShakaAudioTrackController {
  readonly onAudioTrackChange: Observable<AudioTrackState>;
  private readonly shaka: ShakaPlayer;
  private readonly localization: LocalizationService;
  private readonly rawTracks = new BehaviorSubject<Variant[] | undefined>(undefined);
  private readonly tracks: TrackListController<Variant, AudioTrack>;
  private readonly lists;

  constructor(config: Config) {
    this.shaka = config.shaka;
    this.localization = config.localizationService;
    this.tracks = new TrackListController<Variant, AudioTrack>({
      trackListSource: this.rawTracks,
      parseTrack: this.parseAudioTrack,
      isParsedTrackEqual: this.isParsedTrackEqual,
      isTrackActive: this.isTrackActive,
      activateTrack: this.activateTrack,
      currentTrackChangedEventCreator: () =>
        fromEngine<VariantChange>(this.shaka, ShakaEvents.VARIANT_CHANGED).pipe(
          filter(({ oldTrack, newTrack }) => oldTrack?.audioId !== newTrack?.audioId),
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

  activateTrack = ({ language, audioRoles }: Variant) => {
    const sound = this.shaka
      .getAudioTracks()
      .find((track) => track.language === language && track.roles[0] === audioRoles?.[0]);
    if (sound) this.shaka.selectAudioTrack(sound);
  };

  isParsedTrackEqual = (track: AudioTrack, other: AudioTrack) => track.id === other.id;
  isTrackActive = ({ active }: Variant) => active;

  mapElementSourceToAudioTrackList = ({ shaka }: Config) =>
    merge(
      fromEngine(shaka, ShakaEvents.MANIFEST_PARSED).pipe(map(() => [])),
      merge(
        fromEngine(shaka, ShakaEvents.TRACKS_CHANGED),
        fromEngine(shaka, ShakaEvents.VARIANT_CHANGED),
      ).pipe(map(() => listSounds(shaka.getVariantTracks()))),
    ).subscribe((variants) => this.rawTracks.next(variants));

  parseAudioTrack = ({ id, language, label }: Variant): AudioTrack => ({
    id,
    label: this.localization.formatLanguageLabel('audio', language, label ?? undefined),
    lang: this.localization.formatLanguageCode('audio', language),
  });

  destroy = () => {
    this.lists.unsubscribe();
    this.rawTracks.complete();
  };
}
