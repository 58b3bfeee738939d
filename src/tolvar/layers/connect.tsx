import type { ComponentType } from 'react';
import { removeUndefinedProps } from '../player/helpers';

/**
 * Gives a component what it shows and does from the player's container. `useProps` reads the
 * container; without an answer nothing is drawn. What the caller gives comes last.
 */
export function connect<P extends object>(
  Component: ComponentType<P>,
  useProps: () => Partial<P> | undefined | false,
) {
  return function Connected(given: Partial<P>) {
    const derived = useProps();
    return derived ? (
      <Component {...({ ...derived, ...removeUndefinedProps(given) } as P)} />
    ) : null;
  };
}
