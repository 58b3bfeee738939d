import { engine } from '../../focus/state';
import { useOverlay } from './OverlayContext';
import { type OverlayNavigation, useOverlayBackKey } from './useOverlayBackKey';

/**
 * Closes the calling overlay, as the back key does too. Focus goes back by itself, or to a key of the
 * overlay's own.
 */
export function useCloseOverlay(navigation?: OverlayNavigation, focusKeyOnClose?: string) {
  const { closeOverlay } = useOverlay();
  const close = () => {
    // Work that ends after its overlay has gone leaves alone what took its place.
    if (!releaseBack()) return true;
    closeOverlay();
    // It may have gone meanwhile, with an overlay that this one took over from.
    if (focusKeyOnClose && engine.get(focusKeyOnClose)) engine.setFocus(focusKeyOnClose);
    return true;
  };
  const releaseBack = useOverlayBackKey(navigation, close);
  return close;
}
