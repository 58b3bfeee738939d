/*
 * Shows the form in which a profile is created, changed or deleted. useEditProfile holds the
 * draft, its fields and the saving; the form draws a row for each field and sends a press to an
 * alert, a slideout, the avatar screen or the deletion, depending on the field's type. Failures
 * arrive through the store and are announced by useFailureAlert. The editor and the alert hook
 * live in the screen and not in the form, because the form is unmounted while a loader takes its
 * place.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Platform } from '../../../core/platform/Platform';
import { UserProfileActions } from '../../../data/user/profiles/actions';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide } from '../../../focus/FocusGuide';
import { ScreenContainer } from '../../../focus/ScreenContainer';
import { ALERTS, TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { $translation } from '../../../i18n/translationService';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { showAlert } from '../../../navigation/showAlert';
import { tell, tellFailure } from '../../../navigation/tell';
import { withMappedNavigationProps } from '../../../navigation/withMappedNavigationProps';
import { useStore } from '../../../store/useStore';
import { em } from '../../../theme/em';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { Loader } from '../../../ui/components/Loader';
import { Text } from '../../../ui/components/Text';
import { openProfileScreen } from '../switching/profileRoutes';
import { switchProfile } from '../switching/switchProfile';
import { KeyboardOption } from './controls/KeyboardOption';
import { getOptionKey, type PressedField, ProfileOption } from './controls/ProfileOption';
import { SlideoutOverlay } from './controls/SlideoutOverlay';
import { useEditProfile } from './useEditProfile';
import { EditType, InputType } from './vocabulary';

/** The text for a missing name is a tenant's own, and may be none. */
const tellOfName = (error: string) =>
  tell({ title: $translation.labels[error] ? error : ALERTS.NAME_IS_REQUIRED });

/** Says what the service has against the last request, where it says so in words that are known. */
function useFailureAlert() {
  const dispatch = useDispatch();
  const error = useStore(({ userProfile }) => userProfile.error);
  // What failed before the editor opened is not its business.
  const [formerError] = useState(error);
  useEffect(() => {
    // Compared by identity: the object found on opening stays silent, while a later failure with
    // the same text is a new object and is reported.
    if (!error || error === formerError) return;
    const [message = ''] = error.messages ?? [];
    // Object.hasOwn keeps out inherited names, so a message such as 'toString' does not pass for a
    // label.
    const isKnown = Object.hasOwn($translation.labels, message);
    // The error stays in the store until the message is dismissed with its button.
    const onPress = () => dispatch(UserProfileActions.clearErrors());
    if (isKnown) tell({ title: message, onPress });
    else tellFailure({ onPress });
  }, [dispatch, error, formerError]);
}

/** The session leaves the profile before it goes. */
function askToDelete(id: string, remove: (payload: { id: string; callback: () => void }) => void) {
  // Travels in the payload of the deletion and leads back to the choice of profiles.
  const callback = () => openProfileScreen(ROUTE_NAMES.SelectProfile);
  const confirm = () => {
    // The deletion waits for onSuccess, so a switch that fails leaves the profile in place. A
    // falsy result means that the switch was not even started, and the user is told so at once.
    const isAsked = switchProfile(null, { onSuccess: () => remove({ id, callback }) });
    if (!isAsked) tell({ title: TRANSLATION_LABELS.ENABLE_PROFILE_PIN_PROTECTION_DESCRIPTION });
  };
  showAlert({
    title: TRANSLATION_LABELS.DELETE_PROFILE_TITLE,
    subtitle: TRANSLATION_LABELS.DELETE_PROFILE_DESCRIPTION,
    cancelable: true,
    buttons: [
      { text: TRANSLATION_LABELS.YES, dismissAlert: true, onPress: confirm },
      { text: TRANSLATION_LABELS.NO, dismissAlert: true },
    ],
  });
}

type Props = { id?: string; editType: EditType; isFirstEditing?: boolean };
/**
 * The screen owns the editor and passes it down, so the draft outlives a form that is unmounted
 * and drawn again.
 */
type FormProps = Props & { editor: ReturnType<typeof useEditProfile> };

function Form({ editType, isFirstEditing, editor }: FormProps) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const { profile, data, errorMessage } = editor;
  // Later on, whoever comes back to the form is where he left it.
  const [forceFocus] = useState(() => navigation.isFocused() && !errorMessage);
  // Keeps the label and not the field. The field is looked up in data on each render, so an open
  // slideout shows the current options and selection. For this, and for the React keys below,
  // labels must be unique within the form.
  const [openLabel, setOpenLabel] = useState<string>();
  const openField = data.find(({ label }) => label === openLabel);

  // Handles the press on any row but the keyboard's, which works on the text itself.
  const enter = ({ type, label, disabled, disabledLabel = '' }: PressedField) => {
    // Checked before the type, so a disabled field explains itself and never opens anything.
    if (disabled) {
      // Android gets an OK button; on other platforms the alert has no buttons and is closed by
      // cancelling it.
      showAlert({
        title: disabledLabel,
        cancelable: true,
        buttons: Platform.isAndroid ? [{ text: ALERTS.OK, dismissAlert: true }] : [],
      });
    } else if (type === InputType.SLIDE_OUT) {
      setOpenLabel(label);
    } else if (type === InputType.SECOND_SCREEN) {
      // The row was given this handler in place of the field's own onEnterPress, so the field's
      // callback has to be fetched from data again.
      const onEnterPress = data.find((field) => field.label === label)?.onEnterPress;
      // The avatar screen calls onEnterPress with the chosen address and then goes back to this
      // form.
      openProfileScreen(ROUTE_NAMES.AvatarSelection, {
        onEnterPress,
        currentAvatar: profile.avatar,
      });
    } else if (type === InputType.DELETE && profile.profileId) {
      // Reached only with a profileId: a profile that has not been saved yet has nothing to
      // delete, and the press does nothing.
      askToDelete(profile.profileId, (payload) =>
        dispatch(UserProfileActions.deleteProfileRequest(payload)),
      );
    }
  };

  // The heading and the button follow different rules. With EditType.EDIT and isFirstEditing set,
  // the heading reads CREATE_PROFILE while the button reads SAVE_PROFILE.
  const isNew = editType === EditType.CREATE || isFirstEditing;
  const saveLabel =
    editType === EditType.EDIT
      ? TRANSLATION_LABELS.SAVE_PROFILE
      : TRANSLATION_LABELS.CREATE_PROFILE;
  // In the rows, onEnterPress stands after the spread so that enter replaces the field's own
  // callback. An errorMessage disables saving and dims the button. The slideout needs a field with
  // options; choosing and closing are separate callbacks. While an update runs, the loader is
  // added after the form instead of replacing it, so the form keeps its state.
  return (
    <>
      <Text heading style={styles.heading}>
        {translate(isNew ? TRANSLATION_LABELS.CREATE_PROFILE : TRANSLATION_LABELS.EDIT_PROFILE)}
      </Text>
      <FocusContainer isFocusBoundary>
        <View style={styles.content}>
          <FocusGuide autoFocus isEnabledForAndroid>
            <View trapFocusDown style={styles.fields}>
              {data.map((field) =>
                field.type === InputType.KEYBOARD ? (
                  <KeyboardOption
                    key={field.label}
                    label={field.label}
                    text={profile.displayName}
                    setText={editor.setText}
                    validateTextInput={editor.validateTextInput}
                    showErrorAlert={tellOfName}
                    forceFocus={forceFocus}
                  />
                ) : (
                  <ProfileOption key={field.label} {...field} onEnterPress={enter} />
                ),
              )}
            </View>
          </FocusGuide>
          <FocusGuide autoFocus isEnabledForAndroid style={styles.side}>
            <View trapFocusDown style={styles.side}>
              <Image
                source={getSourceImage(profile.avatar, AVATAR_SIZE, AVATAR_SIZE)}
                style={styles.avatar}
              />
              <Button
                label={saveLabel}
                focusKey={getOptionKey(saveLabel)}
                accessibilityLabel={translate(saveLabel)}
                backgroundColor={BackgroundColor.PRIMARY}
                disabled={Boolean(errorMessage)}
                style={errorMessage && styles.disabled}
                textStyle={errorMessage && styles.disabledCaption}
                onPress={editor.saveProfileChanges}
              />
            </View>
          </FocusGuide>
        </View>
        {openField?.options && (
          <SlideoutOverlay
            navigation={navigation}
            options={openField.options}
            selected={openField.selected}
            onEnterPress={openField.onEnterPress}
            closeOverlay={() => setOpenLabel(undefined)}
          />
        )}
      </FocusContainer>
      {editor.isUpdating && <Loader />}
    </>
  );
}

/** Makes a profile, or changes one. */
function EditProfileScreen(props: Props) {
  const editor = useEditProfile(props.id, props.editType, props.isFirstEditing);
  useFailureAlert();
  // Fetching and deleting replace the form altogether. When it returns it is a new one: no
  // slideout is open, and whether to force the focus is decided afresh.
  return (
    <ScreenContainer screenName={ROUTE_NAMES.EditProfile}>
      {editor.isFetching || editor.isDeleting ? <Loader /> : <Form {...props} editor={editor} />}
    </ScreenContainer>
  );
}

export const EditProfile = withMappedNavigationProps(EditProfileScreen);

/**
 * Used both for the size of the requested picture and for the box it is drawn in, so the two
 * cannot drift apart. It has to stand above the styles, which read it as the module loads.
 */
const AVATAR_SIZE = em(15);

const styles = StyleSheet.create({
  heading: { margin: Styles.GUTTER_LARGE, marginBottom: Styles.GUTTER_BIG },
  content: { flex: 1, flexDirection: 'row', paddingHorizontal: Styles.GUTTER_LARGE },
  fields: { gap: Styles.GUTTER_SMALL },
  side: { flex: 1, alignItems: 'center', gap: Styles.GUTTER_BIG },
  avatar: { width: AVATAR_SIZE, height: AVATAR_SIZE },
  disabled: { opacity: Styles.BUTTON_DISABLED_OPACITY },
  disabledCaption: { color: theme.WHITE_COLOR },
});
