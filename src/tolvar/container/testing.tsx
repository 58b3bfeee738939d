/*
 * Provides `PlayerContext` from props, each part laid over its idle or first value. State and time
 * become real `TrackedStore`s, so components read them through the same hooks as in the player's
 * container.
 */
import { type ReactNode, useMemo } from 'react';
import type { Player } from '../player/Player';
import { type Controls, IDLE_CONTROLS } from './controls';
import { IDLE_OVERLAY_STATES, type OverlayStates } from './overlayStates';
import { FIRST_PLAYER_STATE, type PlayerState } from './playerState';
import { FIRST_PLAYER_TIME, type PlayerTime } from './playerTime';
import { TrackedStore } from './trackedStore';
import { type ContainerOptions, DEFAULT_OPTIONS, PlayerContext } from './usePlayerContext';

/**
 * Each part may be partial or absent, but a key given as undefined still replaces its default.
 */
type Props = {
  state?: Partial<PlayerState>;
  time?: Partial<PlayerTime>;
  controls?: Partial<Controls>;
  overlayStates?: Partial<OverlayStates>;
  options?: Partial<ContainerOptions>;
  player?: Player;
  children?: ReactNode;
};

/** Shows what stands on the player's container with given values, and without a player. */
export function ContainerForTest(props: Props) {
  const { state, time, controls, overlayStates, options, player, children } = props;
  // The props are compared by identity. An object literal written inline by a parent that renders
  // again makes new stores, and anything set on the old ones is lost; keep such objects constant.
  const value = useMemo(
    () => ({
      player,
      state: new TrackedStore({ ...FIRST_PLAYER_STATE, ...state }),
      time: new TrackedStore({ ...FIRST_PLAYER_TIME, ...time }),
      controls: { ...IDLE_CONTROLS, ...controls },
      overlayStates: { ...IDLE_OVERLAY_STATES, ...overlayStates },
      options: { ...DEFAULT_OPTIONS, ...options },
    }),
    [state, time, controls, overlayStates, options, player],
  );
  return <PlayerContext.Provider value={value}>{children}</PlayerContext.Provider>;
}
