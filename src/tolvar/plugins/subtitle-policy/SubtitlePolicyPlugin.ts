/*
 * Picks captions by the language of the sound and steps back when the viewer picks others. Changes
 * of the sound lead through followSound, and captions being turned off through replaceNone, both
 * to give, which looks up the policy and sets the track. The last language and the last given
 * track are remembered to tell the policy's choice from the viewer's, and a new load clears both.
 */
import { findLanguage } from '../../../device/video/tracks';
import { addConfig, plugin } from '../../player/config';
import { EventTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import type { TextTrack } from '../../player/types';
import type { SubtitlePolicyPlugin as Policy } from '../guards';

/** The language of the captions for each language of the sound that needs some. */
export type SubtitlePolicyConfiguration = { subtitlePolicy?: Record<string, string> };

/** Gives the tenant's captions with a sound that not everyone understands. */
class SubtitlePolicyPlugin implements Policy {
  private subscription;
  private policy: Record<string, string>;
  private lang?: string;
  /** What the policy chose. */
  private given?: TextTrack;

  constructor(
    private player: Player,
    { subtitlePolicy = {} }: SubtitlePolicyConfiguration = {},
  ) {
    this.policy = subtitlePolicy;
    this.subscription = player
      .createSubscriptionContext()
      .on(EventTypes.LOAD_REQUEST, this.forget)
      .on(EventTypes.LOADED_DATA, this.followSound)
      .on(EventTypes.AUDIO_TRACK_CHANGE, this.followSound)
      .on(EventTypes.TEXT_TRACK_CHANGE, this.replaceNone);
  }

  destroy() {
    this.subscription.unsubscribe();
  }

  /**
   * True while the policy has a track for the current sound, since turning captions off would then
   * only bring that track back.
   */
  getIsTextTrackSelectionRestricted = () => !!this.getTrack(this.lang);

  /**
   * Two lookups: with { fr_FR: 'en_US' }, the sound fr finds the key fr_FR, and en_US then finds
   * the track en. If either finds nothing, the result is undefined, meaning no captions.
   */
  private getTrack(sound?: string): TextTrack | undefined {
    const sounds = Object.keys(this.policy);
    const wanted = this.policy[sounds[findLanguage(sounds, sound)] ?? ''];
    const tracks = this.player.getTextTracks();
    return tracks[
      findLanguage(
        tracks.map(({ lang }) => lang),
        wanted,
      )
    ];
  }

  /**
   * Otherwise a next item with the same language would look unchanged to followSound and get no
   * captions.
   */
  private forget = () => {
    this.lang = undefined;
    this.given = undefined;
  };

  private followSound = () => {
    const { player, given } = this;
    const lang = player.getCurrentAudioTrack()?.lang;
    // Changes before the item has loaded are left to LOADED_DATA, and a repeated language does
    // nothing.
    if (!player.getLoadState().hasLoaded || lang === this.lang) return;
    this.lang = lang;
    // Who reads something else goes on with it.
    if (player.getCurrentTextTrack()?.lang === given?.lang) this.give();
  };

  private replaceNone = () => {
    if (!this.player.getCurrentTextTrack()) this.give();
  };

  private give() {
    // Set before the player is told, because the change of track can lead back here through
    // replaceNone. The comparison below then finds nothing to do, which ends the round.
    this.given = this.getTrack(this.lang);
    if (this.given?.lang !== this.player.getCurrentTextTrack()?.lang) {
      this.player.setCurrentTextTrack(this.given);
    }
  }
}

export const addSubtitlePolicyPlugin = (name: string, config: SubtitlePolicyConfiguration) =>
  addConfig({ plugins: [plugin({ name, Plugin: SubtitlePolicyPlugin, config })] });
