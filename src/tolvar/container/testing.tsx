import type { ReactNode } from 'react';
import type { Player } from '../player/Player';
import { type Controls, IDLE_CONTROLS } from './controls';
import { IDLE_OVERLAY_STATES, type OverlayStates } from './overlayStates';
import { FIRST_PLAYER_STATE, type PlayerState } from './playerState';
import { FIRST_PLAYER_TIME, type PlayerTime } from './playerTime';
import { DEFAULT_OPTIONS, PlayerContext, PlayerTimeContext } from './usePlayerContext';

type Props = {
  state?: Partial<PlayerState>;
  time?: Partial<PlayerTime>;
  controls?: Partial<Controls>;
  overlayStates?: Partial<OverlayStates>;
  player?: Player;
  children?: ReactNode;
};

/** Shows what stands on the player's container with given values, and without a player. */
export function ContainerForTest(props: Props) {
  const { state, time, controls, overlayStates, player, children } = props;
  return (
    <PlayerContext.Provider
      value={{
        player,
        state: { ...FIRST_PLAYER_STATE, ...state },
        controls: { ...IDLE_CONTROLS, ...controls },
        overlayStates: { ...IDLE_OVERLAY_STATES, ...overlayStates },
        options: DEFAULT_OPTIONS,
      }}
    >
      <PlayerTimeContext.Provider value={{ ...FIRST_PLAYER_TIME, ...time }}>
        {children}
      </PlayerTimeContext.Provider>
    </PlayerContext.Provider>
  );
}
