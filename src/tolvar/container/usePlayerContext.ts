import { createContext, useContext } from 'react';
import type { Player } from '../player/Player';
import { type Controls, IDLE_CONTROLS } from './controls';
import { IDLE_OVERLAY_STATES, type OverlayStates } from './overlayStates';
import { FIRST_PLAYER_STATE, type PlayerState } from './playerState';
import { FIRST_PLAYER_TIME, type PlayerTime } from './playerTime';
import { TrackedStore, useTracked } from './trackedStore';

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

type ContainerValue = {
  player?: Player;
  state: TrackedStore<PlayerState>;
  time: TrackedStore<PlayerTime>;
  controls: Controls;
  overlayStates: OverlayStates;
  options: ContainerOptions;
};

export const PlayerContext = createContext<ContainerValue>({
  state: new TrackedStore(FIRST_PLAYER_STATE),
  time: new TrackedStore(FIRST_PLAYER_TIME),
  controls: IDLE_CONTROLS,
  overlayStates: IDLE_OVERLAY_STATES,
  options: DEFAULT_OPTIONS,
});

/**
 * A component is drawn again when a field of `state` changes that it reads while it draws: take
 * fields out at its top, never first in a callback, and don't hand `state` on.
 */
export function usePlayerContext() {
  const { player, state, controls, overlayStates, options } = useContext(PlayerContext);
  return { player, state: useTracked(state), controls, overlayStates, options };
}

/** As `usePlayerContext`, for times. */
export const usePlayerTimeContext = (): PlayerTime => useTracked(useContext(PlayerContext).time);
