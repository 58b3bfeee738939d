import { useState } from 'react';
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import type { PlayerEvents } from '../../../../tolvar/player/types';

/**
 * What the viewer has just asked for, until the player says that it has taken it up, or `patience`
 * milliseconds have passed.
 */
export function useHeldValue(takenUp: keyof PlayerEvents, patience: number) {
  const { player } = usePlayerContext();
  const [held, setHeld] = useState<number>();

  const hold = (value: number) => {
    const release = () => {
      clearTimeout(timer);
      player?.off(takenUp, release);
      setHeld(undefined);
    };
    const timer = setTimeout(release, patience);
    player?.once(takenUp, release);
    setHeld(value);
  };
  return [held, hold] as const;
}
