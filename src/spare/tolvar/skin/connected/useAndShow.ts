import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';

/** The operation of a button, after which the controls stay for another while. */
export function useAndShow(operation: () => void) {
  const { activateOverlayTimed } = usePlayerContext().overlayStates;
  return () => {
    operation();
    activateOverlayTimed();
  };
}
