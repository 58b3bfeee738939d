import { createContext, useContext } from 'react';
import type { Player } from '../player/Player';
import { type Controls, IDLE_CONTROLS } from './controls';
import { IDLE_OVERLAY_STATES, type OverlayStates } from './overlayStates';
import { FIRST_PLAYER_STATE, type PlayerState } from './playerState';
import { FIRST_PLAYER_TIME, type PlayerTime } from './playerTime';

export type ContainerOptions = {
  /** The position jumps to the target of a seek before the picture does. */
  useOptimisticSeeking: boolean;
  /** Milliseconds. */
  optimisticSeekingTimeout: number;
};

export const DEFAULT_OPTIONS: ContainerOptions = {
  useOptimisticSeeking: true,
  optimisticSeekingTimeout: 1000,
};

export type PlayerContextValue = {
  player?: Player;
  state: PlayerState;
  controls: Controls;
  overlayStates: OverlayStates;
  options: ContainerOptions;
};

export const PlayerContext = createContext<PlayerContextValue>({
  state: FIRST_PLAYER_STATE,
  controls: IDLE_CONTROLS,
  overlayStates: IDLE_OVERLAY_STATES,
  options: DEFAULT_OPTIONS,
});

export const PlayerTimeContext = createContext<PlayerTime>(FIRST_PLAYER_TIME);

/**
 * A component is drawn again when a field of `state` changes that it reads while it draws: take
 * fields out at its top, never first in a callback, and don't hand `state` on.
 */
export const usePlayerContext = () => useContext(PlayerContext);

/** As `usePlayerContext`, for times. */
export const usePlayerTimeContext = () => useContext(PlayerTimeContext);
