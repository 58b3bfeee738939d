/*
 * Restores volume, caption style and track languages from localStorage and writes them back as
 * they change. Volume and style are applied in the constructor, while the tracks have to wait for
 * LOADED_DATA, when the item's tracks are known. Changes go through keep, which updates the copy
 * in memory and the stored text together, so a later item in the same player gets the latest
 * choices too. Between a load request and the end of chooseTracks, changes of track are not
 * recorded.
 */
import { findLanguage } from '../../../device/video/tracks';
import { addConfig, plugin } from '../../player/config';
import { EventTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import type { Plugin, TextTrackDisplaySettings } from '../../player/types';
import { isSubtitlePolicyPlugin } from '../guards';

export type UserPreferencesConfiguration = {
  localStorageKey: string;
  persistTextTrackSelection?: boolean;
};

type Preferences = {
  volume?: number;
  audioLanguage?: string;
  /** Null for no captions. */
  textTrackLanguage?: string | null;
  displaySettings?: TextTrackDisplaySettings;
};

/**
 * What was stored may be anything, so its shape is checked before use. Arrays pass as well.
 */
const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

const languagesOf = (tracks: { lang: string }[]) => tracks.map(({ lang }) => lang);

/**
 * Keeps what the viewer chose in the player for the next one. Whether the sound is on isn't kept:
 * the app itself mutes previews, and a television's remote has no way to take that back.
 */
class UserPreferencesPlugin implements Plugin {
  private preferences: Preferences;
  private subscription;
  private settings;
  /** What changes before that is the stream's doing. */
  private isApplied = false;

  constructor(
    private player: Player,
    private config: UserPreferencesConfiguration,
  ) {
    // Reading and applying come before the subscriptions below, so restoring the volume isn't
    // taken for a change by the viewer.
    this.preferences = this.read();
    const { volume, displaySettings } = this.preferences;
    if (typeof volume === 'number') player.setVolume(volume);
    const settings = player.getServices().displaySettings;
    if (isRecord(displaySettings)) settings.next(displaySettings);

    this.settings = settings.subscribe((value) => this.keep({ displaySettings: value }));
    this.subscription = player
      .createSubscriptionContext()
      .on(EventTypes.LOAD_REQUEST, () => {
        this.isApplied = false;
      })
      .on(EventTypes.LOADED_DATA, this.chooseTracks)
      .on(EventTypes.VOLUME_CHANGE, (_, { volume }) => this.keep({ volume }))
      .on(EventTypes.AUDIO_TRACK_CHANGE, (_, { currentAudioTrack }) => {
        if (this.isApplied && currentAudioTrack) {
          this.keep({ audioLanguage: currentAudioTrack.lang });
        }
      })
      .on(EventTypes.TEXT_TRACK_CHANGE, (_, { textTracks, currentTextTrack }) => {
        // An item without text tracks offers no choice, so having none there must not be kept as
        // the viewer's wish.
        if (this.isApplied && textTracks.length && this.isTextKept()) {
          // Null, because JSON.stringify leaves out undefined, and no captions would then read as
          // nothing chosen.
          this.keep({ textTrackLanguage: currentTextTrack?.lang ?? null });
        }
      });
  }

  destroy() {
    this.settings.unsubscribe();
    this.subscription.unsubscribe();
  }

  /**
   * While the subtitle policy imposes captions, the current track says nothing certain about the
   * viewer's choice, so it is neither kept nor restored.
   */
  private isTextKept() {
    const policy = this.player.findPlugin(isSubtitlePolicyPlugin);
    return this.config.persistTextTrackSelection && !policy?.getIsTextTrackSelectionRestricted();
  }

  private chooseTracks = () => {
    const { player } = this;
    const { audioLanguage, textTrackLanguage } = this.preferences;
    const sounds = player.getAudioTracks();
    // The sound goes first, since the policy that isTextKept asks about depends on its language.
    player.setCurrentAudioTrack(sounds[findLanguage(languagesOf(sounds), audioLanguage)]);
    if (this.isTextKept() && textTrackLanguage !== undefined) {
      const texts = player.getTextTracks();
      const track = texts[findLanguage(languagesOf(texts), textTrackLanguage ?? undefined)];
      // A kept language that this item lacks leaves the captions as they are. Only null turns them
      // off.
      if (track || textTrackLanguage === null) player.setCurrentTextTrack(track);
    }
    // Set last, so that the choices made above are not recorded. Otherwise an item without the
    // kept language could overwrite it.
    this.isApplied = true;
  };

  /**
   * A missing entry, broken JSON, a value that is no object and a store that throws all give empty
   * preferences, so the player starts with its defaults.
   */
  private read(): Preferences {
    try {
      const value: unknown = JSON.parse(localStorage.getItem(this.config.localStorageKey) ?? '{}');
      return isRecord(value) ? value : {};
    } catch {
      return {};
    }
  }

  /**
   * Merges one change into the rest and compares the texts, so an unchanged value, such as one
   * just restored, costs no write.
   */
  private keep(change: Preferences) {
    const text = JSON.stringify({ ...this.preferences, ...change });
    if (text === JSON.stringify(this.preferences)) return;
    // Updated before the store is tried, so the choice holds for this player even when writing
    // fails.
    this.preferences = { ...this.preferences, ...change };
    try {
      localStorage.setItem(this.config.localStorageKey, text);
    } catch {
      // A full store costs no more than this.
    }
  }
}

export const addUserPreferencesPlugin = (name: string, config: UserPreferencesConfiguration) =>
  addConfig({ plugins: [plugin({ name, Plugin: UserPreferencesPlugin, config })] });
