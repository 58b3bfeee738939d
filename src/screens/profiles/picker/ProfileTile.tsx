/*
 * Draws one profile with its edit button and carries out the choice of it. A press either opens
 * the editor, while a profile is being created, or asks switchProfile to change the session. From
 * there the way leads to the default screen, to the PIN overlay or to a failure message. The
 * owner's loading state starts before the switch and ends on the last two ways, whereas success
 * navigates on without ending it here.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { $authentication } from '../../../core/session';
import { Overlays, PinOverlayMode } from '../../../data/overlay/model';
import { UserProfileActions } from '../../../data/user/profiles/actions';
import {
  type UserProfile,
  UserProfileFlow,
  UserProfileType,
} from '../../../data/user/profiles/types';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { tellFailure } from '../../../navigation/tell';
import { getState, getStore } from '../../../store';
import { isOverlayOpen } from '../../../store/overlaySelectors';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { useOverlay } from '../../../ui/overlays/OverlayContext';
import { EditType } from '../editor/vocabulary';
import { EditButton } from '../switching/EditButton';
import { AVATAR_SIZE, ProfileAvatar } from '../switching/ProfileAvatar';
import { navigateToDefaultAfterProfileSelection } from '../switching/profileRoutes';
import { switchProfile } from '../switching/switchProfile';
import { useOpenEditor } from '../switching/useOpenEditor';

type Props = {
  item: UserProfile;
  index: number;
  onFocus: (index: number) => void;
  /**
   * Shared by the whole picker and not kept per tile, so each way that stays on this screen has to
   * set it back to false.
   */
  setIsLoading: (isLoading: boolean) => void;
  /** Takes focus when it is drawn. */
  forceFocus: boolean;
};

/** The profiles come back once the viewer has read it, so that the one he pressed has the focus. */
function tellOfFailure(onClose: () => void) {
  // The stored errors are cleared first, as the message is told from here. The same callback
  // serves the press and the closing, so it has to bear being called twice.
  getStore()?.dispatch(UserProfileActions.clearErrors());
  tellFailure({ onPress: onClose, onClose });
}

/** One of those who may be watching. */
export const RenderItem = memo(function RenderItem(props: Props) {
  // With memo, a tile whose props stay the same is not redrawn by its parent. The session is read
  // while drawing and is no prop, so a redraw has to come from the hooks below.
  const { item, index, onFocus, setIsLoading, forceFocus } = props;
  const { profileId, displayName, avatar, type } = item;
  const { translate, translations } = useTranslate();
  const { openOverlay } = useOverlay();
  const openEditor = useOpenEditor();
  const navigation = useNavigation();
  // True while focus is anywhere in the tile, the edit button included; the avatar's own focused
  // flag would hide that button as soon as focus moved onto it.
  const [hasFocus, setHasFocus] = useState(false);
  // The session may have changed its profile while another screen was in front.
  useIsFocused();
  // Names the avatar, begins the key of the edit button and tells the PIN overlay where focus goes
  // on closing, so all three have to stay in step.
  const focusKey = `${FocusKeys.SELECT_PROFILE}-${profileId}-${index}`;
  const { KIDS, CHILD_BADGE } = TRANSLATION_LABELS;
  // The built-in labels have the second alone.
  const kidsTag = KIDS in translations ? KIDS : CHILD_BADGE;

  // Focus that moves into an overlay does not count as leaving: hasFocus stays true and the edit
  // button stays visible behind it. The list hears only of focus coming in.
  const handleFocusChange = (isInside: boolean) => {
    if (isInside) onFocus(index);
    // What opened an overlay gets the focus back, and has to be there for it.
    if (isInside || !isOverlayOpen()) setHasFocus(isInside);
  };

  // Reached both when no request could be made and when the answer asks for a PIN.
  const askForPin = () => {
    openOverlay(Overlays.PinOverlay, {
      navigation,
      pinType: PinOverlayMode.PROFILE_LOCK,
      profileId,
      focusKeyOnClose: focusKey,
    });
    // The overlay takes over from here, and nothing else in this tile would end the loading on
    // this way.
    setIsLoading(false);
  };

  const choose = () => {
    // Read at the moment of the press, so a change of flow needs no redraw. This way returns
    // before the loading begins and hence has none to end.
    if (getState().userProfile.flow === UserProfileFlow.CREATE_PROFILE) {
      openEditor({ id: profileId, editType: EditType.EDIT }, focusKey);
      return;
    }
    // Set before the switch, so that a callback which ends the loading cannot be overtaken by this
    // line.
    setIsLoading(true);
    // A failure goes two ways: if a PIN is needed the viewer is asked for it, otherwise the
    // message is shown and loading lasts until it is closed.
    const isAsked = switchProfile(profileId, {
      onSuccess: navigateToDefaultAfterProfileSelection,
      onError: (isPinNeeded) =>
        isPinNeeded ? askForPin() : tellOfFailure(() => setIsLoading(false)),
    });
    // A falsy result leads to the PIN at once, without waiting for either callback.
    if (!isAsked) askForPin();
  };

  // The outer container watches the avatar and the edit button as one. The button is hidden while
  // focus is outside, and throughout while the session belongs to a kids profile, whichever
  // profile this tile shows.
  return (
    <FocusContainer onFocusChange={handleFocusChange}>
      <FocusGuide autoFocus isEnabledForAndroid style={styles.tile}>
        <View style={styles.tile}>
          <FocusableElement
            focusKey={focusKey}
            forceFocus={forceFocus}
            accessibilityLabel={`${translate(TRANSLATION_LABELS.SELECT_PROFILE)} ${displayName}`}
            onEnterPress={choose}
          >
            {(focused) => (
              <ProfileAvatar
                name={displayName}
                imageSource={getSourceImage(avatar)}
                label={type === UserProfileType.CHILD ? kidsTag : undefined}
                isActive={profileId === $authentication.profileState?.id}
                focused={focused}
              />
            )}
          </FocusableElement>
          <EditButton
            focusKey={`${focusKey}-${FocusKeys.EDIT_AVATAR_ICON}`}
            id={profileId}
            name={displayName}
            hidden={!hasFocus || $authentication.isKidsProfile}
          />
        </View>
      </FocusGuide>
    </FocusContainer>
  );
});

/**
 * Wider than the avatar by a fifth: an avatar of 100 would get a tile of 120. Guide and inner view
 * share the style, so both have the same width.
 */
const styles = StyleSheet.create({
  tile: { width: AVATAR_SIZE * 1.2, alignItems: 'center', gap: Styles.GUTTER_SMALL },
});
