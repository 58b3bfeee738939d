/*
 * Keeps the draft of a profile in the store and gives the editor its rows, its name check and its
 * save. The draft wins over the stored profile, and until there is one the stored profile with its
 * defaults is shown. Each change is merged into a ref first and then dispatched as a whole
 * profile, which comes back through the store as the next draft. Saving sends what is shown, and
 * the callback of the request refreshes the store before it leaves the screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { isEqual } from '../../../core/values';
import { AccountActions } from '../../../data/user/account/actions';
import { UserProfileActions } from '../../../data/user/profiles/actions';
import { editProfileActions } from '../../../data/user/profiles/editProfileActions';
import { UserProfileSelector } from '../../../data/user/profiles/selectors';
import type { ProfileFields, UserProfile } from '../../../data/user/profiles/types';
import { goBack, resetTo } from '../../../navigation/navigationService';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { getState } from '../../../store';
import { useStore } from '../../../store/useStore';
import { type EditedProfile, getErrorMessage, normalizeData, setupData } from './profileFields';
import { EditType } from './vocabulary';

/** The name that the service gives to a profile nobody has named yet. */
const UNNAMED = 'User';

/**
 * normalizeData returns undefined for a missing profile, so this empty one gives the editor
 * something to draw before the stored one is there.
 */
const NO_PROFILE: Partial<UserProfile> = {};

/** The draft, or what it would begin with. */
function useEditedProfile(id: string | undefined, editType: EditType): EditedProfile {
  // Compared by content, so that an equal copy in the store does not rebuild the draft and its
  // rows. An undefined id is looked up as 'undefined'.
  const draft = useStore(
    ({ editProfile }) => editProfile[String(id)] as EditedProfile | undefined,
    isEqual,
  );
  const stored = useStore((state) => UserProfileSelector.getProfileById(state, id), isEqual);
  return useMemo(
    () => draft ?? (normalizeData(stored ?? NO_PROFILE, editType) as EditedProfile),
    [draft, stored, editType],
  );
}

/** A first editing starts without the name that nobody chose. */
function useShownName({ displayName = '' }: EditedProfile, isFirstEditing: boolean): string {
  const shown = useRef('');
  // The given name is hidden only while the last shown one was empty. Someone who types 'Use' and
  // then 'r' has 'Use' in the ref, so the typed 'User' stays visible.
  const name = isFirstEditing && !shown.current && displayName === UNNAMED ? '' : displayName;
  // Without dependencies, so that after each render the ref holds the name just shown and the next
  // render can compare with it.
  useEffect(() => {
    shown.current = name;
  });
  return name;
}

export function useEditProfile(id: string | undefined, editType: EditType, isFirstEditing = false) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { isFetching, isCreating, isUpdating, isDeleting } = useStore(UserProfileSelector.getState);
  const edited = useEditedProfile(id, editType);
  const displayName = useShownName(edited, isFirstEditing);
  // Carries the shown name, not the stored one, so a hidden 'User' counts as an empty name in the
  // check and in the save.
  const profile = useMemo(() => ({ ...edited, displayName }), [edited, displayName]);
  const latest = useRef(profile);
  // Each render brings the ref in line with the store again; between renders, change moves it
  // ahead.
  latest.current = profile;

  // For a stored profile only. The state is read without subscribing, so the end of a fetch does
  // not start another.
  useEffect(() => {
    // Whoever opened the editor has mostly asked already; a second failure would be told as another.
    if (!id || editType !== EditType.EDIT || getState().userProfile.isFetching) return;
    dispatch(UserProfileActions.fetchProfileRequest({ id }));
  }, [dispatch, id, editType]);

  // Made once, and always changing the newest draft: fields report their value to each new handler.
  const [setters] = useState(() => {
    const change = (fields: Partial<EditedProfile>) => {
      // Updated before the dispatch, because whole profiles are sent: a name and a language
      // changed before the next render would otherwise each start from the old profile, and the
      // second would drop the first.
      latest.current = { ...latest.current, ...fields };
      const { profileId } = latest.current;
      dispatch(editProfileActions.setProfile({ id: profileId, profile: latest.current }));
    };
    return {
      change,
      // Merges one level deeper, since change alone would replace all preferences with the single
      // one given.
      changePreferences: (fields: UserProfile['preferences']) =>
        change({ preferences: { ...latest.current.preferences, ...fields } }),
      setText: (name: string) => change({ displayName: name }),
      // Called without a name, it checks that of the newest draft.
      validateTextInput: (name = latest.current.displayName) => getErrorMessage(name),
    };
  });
  const data = useMemo(
    () => setupData(profile, setters.change, setters.changePreferences),
    [profile, setters],
  );

  // The answer may come when the viewer has gone on.
  const leave = () => navigation.isFocused() && goBack();

  const saveProfileChanges = () => {
    // A second press while a request is under way does nothing. The length of the name is not
    // looked at here, so callers go by errorMessage first.
    if (isCreating || isUpdating) return;
    // What the service needs is there as soon as the name is valid.
    const fields = profile as ProfileFields & Partial<UserProfile>;
    if (editType === EditType.CREATE) {
      // The list is asked for again before leaving, because the new profile is not in it yet.
      const callback = () => {
        dispatch(UserProfileActions.fetchProfileListRequest());
        leave();
      };
      dispatch(UserProfileActions.createProfileRequest({ ...fields, callback }));
      return;
    }
    const { profileId } = profile;
    if (!profileId) return;
    // Refreshes the list, this profile and the user's preferences, then leaves. A first editing
    // resets to the main stack instead of going back, and does so without asking whether the
    // screen is still in front.
    const callback = () => {
      dispatch(UserProfileActions.fetchProfileListRequest());
      dispatch(UserProfileActions.fetchProfileRequest({ id: profileId }));
      dispatch(AccountActions.fetchUserPreferencesRequest());
      if (isFirstEditing) resetTo(STACK_NAMES.Main);
      else leave();
    };
    dispatch(UserProfileActions.updateProfileRequest({ ...fields, id: profileId, callback }));
  };

  return {
    isFetching,
    isUpdating: isCreating || isUpdating,
    isDeleting,
    profile,
    data,
    errorMessage: getErrorMessage(displayName),
    setText: setters.setText,
    validateTextInput: setters.validateTextInput,
    saveProfileChanges,
  };
}
