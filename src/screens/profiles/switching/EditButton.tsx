import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Overlays, PinOverlayMode } from '../../../data/overlay/model';
import { userProfileActionCreators as UserProfileActions } from '../../../data/user/userProfile/actions';
import { UserProfileSelector } from '../../../data/user/userProfile/selectors';
import { FocusableElement } from '../../../focus/FocusableElement';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { getState, getStore } from '../../../store';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { useOverlay } from '../../../ui/overlays/OverlayContext';
import { EditType } from '../editor/vocabulary';
import { openEditor } from './profileRoutes';

type Props = {
  focusKey: string;
  id: string;
  /** Takes its room, but is neither seen nor reached. */
  hidden: boolean;
  name: string;
};

/** Whether the account's PIN is still to be entered before a profile may be changed. */
export const isPinAwaited = () => {
  const state = getState();
  return UserProfileSelector.getIsPinProtected(state) && !state.userProfile.pin;
};

/** Leads to the editor of a profile. */
export const EditButton = memo(function EditButton({ focusKey, id, hidden, name }: Props) {
  const { translate } = useTranslate();
  const { openOverlay } = useOverlay();
  const navigation = useNavigation();

  const edit = () => {
    if (isPinAwaited()) {
      openOverlay(Overlays.PinOverlay, {
        navigation,
        pinType: PinOverlayMode.PROFILE_LOCK_EDIT,
        profileId: id,
        focusKeyOnClose: focusKey,
        editType: EditType.EDIT,
      });
      return;
    }
    getStore()?.dispatch(UserProfileActions.fetchProfileRequest({ id }));
    openEditor({ id, editType: EditType.EDIT }, focusKey);
  };
  return (
    <FocusableElement
      focusKey={focusKey}
      disabled={hidden}
      accessibilityLabel={`${translate(TRANSLATION_LABELS.EDIT_PROFILE)} ${name}`}
      onEnterPress={edit}
    >
      {(focused) => (
        <View style={[styles.circle, hidden && styles.hidden, !focused && styles.resting]}>
          <Icon
            name={IconName.EDIT}
            width={Styles.ICON_SIZE}
            height={Styles.ICON_SIZE}
            fill={hidden ? theme.HIDDEN : theme.WHITE_COLOR}
          />
        </View>
      )}
    </FocusableElement>
  );
});

export const EDIT_BUTTON_SIZE = Styles.ICON_SIZE_XLARGE;

const styles = StyleSheet.create({
  circle: {
    width: EDIT_BUTTON_SIZE,
    height: EDIT_BUTTON_SIZE,
    borderRadius: EDIT_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.DARK_GREY_COLOR,
  },
  hidden: { backgroundColor: theme.HIDDEN },
  resting: { opacity: 0.4 },
});
