/*
 * Gives a function that opens the profile editor directly when the profiles are not protected or a
 * PIN is already held, and otherwise opens the PIN overlay with the same details.
 */
import { useNavigation } from '@react-navigation/native';
import { Overlays, PinOverlayMode } from '../../../data/overlay/model';
import { UserProfileSelector } from '../../../data/user/profiles/selectors';
import { getState } from '../../../store';
import { useOverlay } from '../../../ui/overlays/OverlayContext';
import { type EditorParams, openEditor } from './profileRoutes';

/** The way to the editor; the account's PIN lies on it until it has been entered once. */
export function useOpenEditor() {
  const { openOverlay } = useOverlay();
  const navigation = useNavigation();
  return ({ id, editType }: EditorParams, openerKey: string) => {
    // Read at the press, not while rendering, so a PIN stored since the last render already
    // counts.
    const state = getState();
    if (!UserProfileSelector.getIsPinProtected(state) || state.userProfile.pin) {
      openEditor({ id, editType }, openerKey);
      return;
    }
    openOverlay(Overlays.PinOverlay, {
      navigation,
      pinType: PinOverlayMode.PROFILE_LOCK_EDIT,
      profileId: id,
      focusKeyOnClose: openerKey,
      editType,
    });
  };
}
