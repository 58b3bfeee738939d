/*
 * Draws a layer and gives its children, through a context, the player, two stores, the controls
 * and the overlay states. Stores and functions are made once for a mounted container; the layout
 * effect then ties them to the present player. When the player changes, the effect lets go of the
 * last one, puts both stores back to their first values and follows the next, while the controls
 * keep their identity.
 */
import { type ReactNode, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { Player } from '../player/Player';
import './container.css';
import { createControls } from './createControls';
import { createOverlayStates } from './createOverlayStates';
import { followPage } from './followPage';
import { followPlayer } from './followPlayer';
import { FIRST_PLAYER_STATE } from './playerState';
import { FIRST_PLAYER_TIME } from './playerTime';
import { readAll, readTime } from './readPlayer';
import { TrackedStore } from './trackedStore';
import { type ContainerOptions, DEFAULT_OPTIONS, PlayerContext } from './usePlayerContext';

type Props = { player?: Player; options?: Partial<ContainerOptions>; children?: ReactNode };

/** A layer over the picture, whose children read the player's state and steer it. */
export function PlayerContainer({ player, options, children }: Props) {
  const { useOptimisticSeeking, optimisticSeekingTimeout } = { ...DEFAULT_OPTIONS, ...options };
  const layer = useRef<HTMLDivElement>(null);
  // The controls are made once but must act on the present player, so they read it from here when
  // called.
  const present = useRef(player);

  const [model] = useState(() => {
    const state = new TrackedStore({ ...FIRST_PLAYER_STATE, ...(player && readAll(player)) });
    const time = new TrackedStore({
      ...FIRST_PLAYER_TIME,
      ...(player && readTime(player, FIRST_PLAYER_TIME)),
    });
    const surroundings = {
      getPlayer: () => present.current,
      getLayer: () => layer.current ?? undefined,
      state,
    };
    return {
      state,
      time,
      controls: createControls(surroundings),
      overlayStates: createOverlayStates(surroundings),
    };
  });

  useLayoutEffect(() => {
    present.current = player;
    // The ref is filled before layout effects run, so the layer is there to compare with the
    // fullscreen element.
    const leavePage = followPage(layer.current, player, model.state);
    const leavePlayer = player && followPlayer(player, model);
    return () => {
      // Listeners go first, so that no late event writes into stores that have been put back.
      leavePage();
      leavePlayer?.();
      model.state.set(FIRST_PLAYER_STATE);
      model.time.set(FIRST_PLAYER_TIME);
    };
  }, [player, model]);
  // Hiding also clears the running timer, which would otherwise fire after the container is gone.
  useLayoutEffect(() => () => model.overlayStates.keepOverlayActivated(false), [model]);

  const value = useMemo(
    () => ({
      player,
      ...model,
      options: { useOptimisticSeeking, optimisticSeekingTimeout },
    }),
    [player, model, useOptimisticSeeking, optimisticSeekingTimeout],
  );
  return (
    <div ref={layer} className="kq-container">
      <PlayerContext.Provider value={value}>{children}</PlayerContext.Provider>
    </div>
  );
}
