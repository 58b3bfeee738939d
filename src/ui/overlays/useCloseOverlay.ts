import { setFocusRef } from '../../focus/state';
import { useOverlay } from './OverlayContext';
import { type OverlayNavigation, useOverlayBackKey } from './useOverlayBackKey';

/** Closes the calling overlay, as the back key does too, and puts the focus back. */
export function useCloseOverlay(navigation?: OverlayNavigation, focusKeyOnClose?: string) {
  const { closeOverlay } = useOverlay();
  const close = () => {
    // Work that ends after its overlay has gone leaves alone what took its place.
    if (!releaseBack()) return true;
    const openerKey = closeOverlay();
    setFocusRef?.(focusKeyOnClose || openerKey);
    return true;
  };
  const releaseBack = useOverlayBackKey(navigation, close);
  return close;
}
