import { useCallback, useContext, useEffect, useRef } from 'react';
import { BackLayerContext, handleBackButton } from '../../focus/backKey';

export type OverlayNavigation = Parameters<typeof handleBackButton>[0];

/**
 * Gives the back key to what lies over a screen while it is shown; without `onBack`, nobody has
 * it. The returned function gives it up earlier, and tells whether there was something to give up:
 * until then the screen below can't be left, not even by the overlay itself.
 */
export function useOverlayBackKey(
  navigation: OverlayNavigation,
  onBack: (() => unknown) | undefined,
  /** For what stays drawn while it is hidden; each new value takes the key anew. */
  shown: unknown = true,
) {
  const layer = useContext(BackLayerContext);
  const latest = useRef(onBack);
  latest.current = onBack;
  const release = useRef<() => void>(undefined);

  useEffect(() => {
    if (!shown) return undefined;
    const stop = handleBackButton(navigation, () => latest.current?.(), true, layer);
    release.current = () => {
      stop();
      release.current = undefined;
    };
    return () => release.current?.();
  }, [navigation, shown, layer]);

  return useCallback(() => {
    const wasHeld = release.current !== undefined;
    release.current?.();
    return wasHeld;
  }, []);
}
