/*
 * Turns the variants of Shaka, which pair a picture with a sound, into a list of audio tracks.
 * Engine events lead to a fresh list, which goes into the rawTracks of the base class; a choice
 * travels back through activateTrack to the engine.
 */
import { filter, map, merge } from 'rxjs';
import type { AudioTrack, LocalizationService } from '../../player/types';
import { EngineAudioTracks } from '../EngineAudioTracks';
import { fromEngine, type ShakaPlayer, type Variant } from './engine';
import { ShakaEvents } from './ShakaEvents';

type Config = { shaka: ShakaPlayer; localizationService: LocalizationService };
type VariantChange = { oldTrack?: Variant; newTrack?: Variant };

/**
 * Variants without roles are never alike, not even to each other; otherwise language and the roles
 * in their order must agree.
 */
const soundsLike = (one: Variant, other: Variant) =>
  one.language === other.language &&
  !!one.audioRoles &&
  one.audioRoles.join() === other.audioRoles?.join();

/** One variant for each language and role of the sound, all with the picture that plays. */
export function listSounds(variants: Variant[]): Variant[] {
  const active = variants.find((variant) => variant.active);
  if (!active) return [];
  // The active variant goes in first, so that a later one with the same sound is dropped in its
  // favour and not the reverse.
  const sounds = [active];
  for (const variant of variants) {
    const isNew = !sounds.some((sound) => sound === variant || soundsLike(sound, variant));
    if (variant.videoId === active.videoId && isNew) sounds.push(variant);
  }
  // Sorting by id keeps the order steady when another sound becomes active. It changes only the
  // local array.
  return sounds.sort((one, other) => one.id - other.id);
}

/** The languages of the sound. */
export class ShakaAudioTrackController extends EngineAudioTracks<Variant> {
  private readonly shaka: ShakaPlayer;
  private readonly lists;

  constructor(config: Config) {
    super(config.localizationService);
    this.shaka = config.shaka;
    // Has to follow super, because the subscription writes to rawTracks.
    this.lists = this.mapElementSourceToAudioTrackList(config);
  }

  /**
   * Matches by language and first role. A sound without roles finds a track without roles, since
   * both sides are then undefined.
   */
  activateTrack({ language, audioRoles }: Variant): void {
    const sound = this.shaka
      .getAudioTracks()
      .find((track) => track.language === language && track.roles[0] === audioRoles?.[0]);
    if (sound) this.shaka.selectAudioTrack(sound);
  }

  isTrackActive({ active }: Variant): boolean {
    return active;
  }

  protected listenToChoice() {
    // A mere change of picture keeps the audioId and is filtered out, so it doesn't count as a
    // change of sound.
    return fromEngine<VariantChange>(this.shaka, ShakaEvents.VARIANT_CHANGED).pipe(
      filter(({ oldTrack, newTrack }) => oldTrack?.audioId !== newTrack?.audioId),
    );
  }

  /**
   * A new manifest empties the list, so that the sounds of the last stream don't linger until the
   * new tracks are known.
   */
  mapElementSourceToAudioTrackList = ({ shaka }: Config) =>
    merge(
      fromEngine(shaka, ShakaEvents.MANIFEST_PARSED).pipe(map(() => [])),
      merge(
        fromEngine(shaka, ShakaEvents.TRACKS_CHANGED),
        fromEngine(shaka, ShakaEvents.VARIANT_CHANGED),
      ).pipe(map(() => listSounds(shaka.getVariantTracks()))),
    ).subscribe((variants) => this.rawTracks.next(variants));

  parseAudioTrack({ id, language, label }: Variant): AudioTrack {
    return {
      id,
      label: this.localization.formatLanguageLabel('audio', language, label ?? undefined),
      lang: this.localization.formatLanguageCode('audio', language),
    };
  }

  override destroy(): void {
    this.lists.unsubscribe();
    super.destroy();
  }
}
