/*
 * Compares the player's state with the copy that was last emitted, one copy for each kind of
 * event, and emits only on a difference. Duration, levels and volume are read from the player
 * here; the audio and text states are handed in. The copy is replaced before the event goes out,
 * so a listener that leads back here with the same state causes no second event.
 */
import isEqual from 'fast-deep-equal';
import { EventTypes } from './enums';
import { compareDurationChangeEvents, compareLevelChangeEvents } from './helpers';
import type { Player } from './Player';
import type { AudioTrackState, PlayerEvents, TextTrackState } from './types';

/** Tells what differs from what was told last, however often it is asked. */
export class Changes {
  private duration?: PlayerEvents['durationchange'];
  private levels?: PlayerEvents['levelchange'];
  private volume?: PlayerEvents['volumechange'];
  private audio?: AudioTrackState;
  private text?: TextTrackState;

  constructor(private player: Player) {}

  /** Another item: all of it is news. The volume stays. */
  forget() {
    // With the copy gone the next call emits even when the values are equal, as for two items of
    // the same length.
    this.duration = undefined;
    this.levels = undefined;
    this.audio = undefined;
    this.text = undefined;
  }

  tellAudio(state: AudioTrackState) {
    if (isEqual(this.audio, state)) return;
    this.audio = state;
    this.player.emit(EventTypes.AUDIO_TRACK_CHANGE, state);
  }

  tellText(state: TextTrackState) {
    if (isEqual(this.text, state)) return;
    this.text = state;
    this.player.emit(EventTypes.TEXT_TRACK_CHANGE, state);
  }

  tellDuration() {
    const { player } = this;
    const duration = {
      canDvr: player.getCanDvr(),
      duration: player.getDuration(),
      isLive: player.getIsLive(),
      seekableDuration: player.getSeekableDuration(),
      seekableRange: player.getSeekableRange(),
      startDate: player.getStartDate(),
    };
    // The helper compares two events, so it is skipped while none has been told.
    if (this.duration && compareDurationChangeEvents(this.duration, duration)) return;
    this.duration = duration;
    player.emit(EventTypes.DURATION_CHANGE, duration);
  }

  tellLevels() {
    const { player } = this;
    const levels = {
      ...player.getLevelState(),
      bandwidthUsage: player.getCurrentBandwidthUsage(),
    };
    // The bandwidth usage is compared on its own beside the helper, so a change in it alone is
    // enough for an event.
    const isTold =
      this.levels?.bandwidthUsage === levels.bandwidthUsage &&
      compareLevelChangeEvents(this.levels, levels);
    if (isTold) return;
    this.levels = levels;
    player.emit(EventTypes.LEVEL_CHANGE, levels);
  }

  tellVolume() {
    const { player } = this;
    const volume = { volume: player.getVolume(), isMuted: player.getIsMuted() };
    // The object is new on each call, so its content is compared and not its identity.
    if (isEqual(this.volume, volume)) return;
    this.volume = volume;
    player.emit(EventTypes.VOLUME_CHANGE, volume);
  }
}
