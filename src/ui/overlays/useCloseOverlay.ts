import { engine, setFocusRef } from '../../focus/state';
import { useOverlay } from './OverlayContext';
import { type OverlayNavigation, useOverlayBackKey } from './useOverlayBackKey';

/** Closes the calling overlay, as the back key does too, and puts the focus back. */
export function useCloseOverlay(navigation?: OverlayNavigation, focusKeyOnClose?: string) {
  const { closeOverlay } = useOverlay();
  const close = () => {
    // Work that ends after its overlay has gone leaves alone what took its place.
    if (!releaseBack()) return true;
    const openerKey = closeOverlay();
    // What was to get the focus may have gone meanwhile, with an overlay that this one took over from.
    const isThere = focusKeyOnClose && engine.get(focusKeyOnClose);
    setFocusRef?.(isThere ? focusKeyOnClose : openerKey);
    return true;
  };
  const releaseBack = useOverlayBackKey(navigation, close);
  return close;
}
