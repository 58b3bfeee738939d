/*
 * Shows the row of profiles to choose from, with one more tile for making a profile while there is
 * room, and a button below to sign out. `useItems` builds the row from the store and the realm's
 * settings, and `getListState` decides between the loader, an error with a retry button, and the
 * row. Each tile reports its focus to `handleFocus`, which scrolls the row and remembers the
 * index. Tiles also receive `setIsLoading`; while it is set, the loader takes the place of the row
 * and the buttons, so the tiles are mounted anew afterwards and need the remembered index.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { LoginHeader } from '../../../auth/sign-in/frame/LoginHeader';
import { useRealmSettings } from '../../../core/realm/settingsContext';
import { $authentication } from '../../../core/session';
import { isEqual } from '../../../core/values';
import { UserProfileActions } from '../../../data/user/profiles/actions';
import { editProfileActions } from '../../../data/user/profiles/editProfileActions';
import { UserProfileSelector } from '../../../data/user/profiles/selectors';
import type { UserProfile, UserProfileSliceState } from '../../../data/user/profiles/types';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { ScreenContainer } from '../../../focus/ScreenContainer';
import { useFocusScroll } from '../../../focus/useFocusScroll';
import { BUTTON_LABELS, ERROR_TITLE_LABELS, TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { useStore } from '../../../store/useStore';
import { Styles } from '../../../theme/styles';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { Loader } from '../../../ui/components/Loader';
import { Text } from '../../../ui/components/Text';
import { EditType } from '../editor/vocabulary';
import { AVATAR_SIZE } from '../switching/ProfileAvatar';
import { useOpenEditor } from '../switching/useOpenEditor';
import { CreateProfile } from './CreateProfile';
import { RenderItem } from './ProfileTile';

/** Stands for the profile that could still be made. */
const CREATE_MARKER = { type: 'CREATE_PROFILE' } as const;

/**
 * Both members carry a `type`, and its value is what tells the marker from a real profile.
 */
type Item = UserProfile | typeof CREATE_MARKER;

const isCreateMarker = (item: Item): item is typeof CREATE_MARKER =>
  item.type === CREATE_MARKER.type;

/**
 * The marker comes last, so the index of a profile is the same with or without it. With a limit of
 * 5, four profiles give five items, the last being the marker; five profiles give five items and
 * no marker.
 */
function useItems(): Item[] {
  // Without a configured limit this is 0, which is never greater than the number of profiles, so
  // the tile for making one stays away.
  const maxAvailable = useRealmSettings().profileConfiguration?.maxAvailable ?? 0;
  const profiles = useStore(UserProfileSelector.getUserProfileList, isEqual);
  return useMemo(() => {
    // Gaps in the list are dropped before counting, so they neither reach a tile nor use up room:
    // three entries with one undefined count as two.
    const items: Item[] = profiles.filter((profile) => profile !== undefined);
    // A kids profile is not offered the tile, however much room is left.
    const hasRoom = maxAvailable > items.length && !$authentication.isKidsProfile;
    return hasRoom ? [...items, CREATE_MARKER] : items;
  }, [profiles, maxAvailable]);
}

/** Without the list nobody could be chosen: neither while it is on its way nor when it failed. */
const getListState = ({ userProfile }: { userProfile: UserProfileSliceState }) => ({
  isAwaited: !userProfile.hasFetched && userProfile.isFetching,
  hasFailed: !userProfile.hasFetched && Boolean(userProfile.error),
});

/**
 * Defined outside the component so that its identity stays the same between renders; a function
 * made inline would be a new component type each time, and React would remount every gap.
 */
const Gap = () => <View style={styles.gap} />;

/** Asks who is watching. */
export function SelectProfile() {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const openEditor = useOpenEditor();
  const [isLoading, setIsLoading] = useState(false);
  const items = useItems();
  // `getListState` builds a new object on each call, so comparing by reference would see a change
  // every time; `isEqual` is passed to compare the contents.
  const { isAwaited, hasFailed } = useStore(getListState, isEqual);
  const { listProps, scrollTo } = useFocusScroll<Item>({
    dataLength: items.length,
    viewPosition: 0.5,
  });
  // Tiles that come back after a failed switch give the focus to the one that was pressed.
  const focusedIndex = useRef(0);
  // The index goes into a ref, not into state, so moving along the row causes no render by itself.
  // It is read when the tiles are next rendered, as they are once the loader has gone.
  const handleFocus = useCallback(
    (index: number) => {
      focusedIndex.current = index;
      scrollTo(index);
    },
    [scrollTo],
  );

  // Runs each time the screen gains focus, so also on the way back from another screen, where a
  // plain mount effect would not. The inner `useCallback` is required: with a new function on
  // every render the effect would run again each time.
  useFocusEffect(
    useCallback(() => {
      dispatch(editProfileActions.clearProfiles());
    }, [dispatch]),
  );

  // No id goes along, because the profile is still to be made.
  const create = () => openEditor({ editType: EditType.CREATE }, FocusKeys.CREATE_PROFILE_AVATAR);
  // A failed sign-out is only logged; catching it keeps the rejection from going unhandled, and
  // the screen stays as it is.
  const logOut = () => {
    $authentication
      .logout()
      .catch((error) => console.warn('The viewer could not be signed out', error));
  };

  // The loader wins over the error, so pressing the retry button swaps the message for the loader
  // once the store says it is fetching. A fetch that fails after an earlier success leaves the row
  // in place, since `hasFailed` needs a list that was never fetched.
  return (
    <ScreenContainer screenName={ROUTE_NAMES.SelectProfile}>
      <LoginHeader focusKeySuffix={FocusKeys.SELECT_PROFILE} showLanguageToggle={false} />
      <Text heading style={styles.title}>
        {translate(TRANSLATION_LABELS.WHOS_WATCHING)}
      </Text>
      {isLoading || isAwaited ? (
        <View style={styles.loader}>
          <Loader />
        </View>
      ) : (
        <>
          {hasFailed ? (
            <View style={styles.buttons}>
              <Text style={styles.failure}>
                {translate(ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE)}
              </Text>
              <Button
                size="medium"
                label={BUTTON_LABELS.TRY_AGAIN}
                focusKey={`${FocusKeys.SELECT_PROFILE}-${BUTTON_LABELS.TRY_AGAIN}`}
                forceFocus
                backgroundColor={BackgroundColor.PRIMARY}
                onPress={() => dispatch(UserProfileActions.fetchProfileListRequest())}
              />
            </View>
          ) : (
            <FocusGuide autoFocus>
              <FlatList<Item>
                {...listProps}
                horizontal
                scrollEnabled={false}
                showsHorizontalScrollIndicator={false}
                data={items}
                keyExtractor={(item) => (isCreateMarker(item) ? item.type : item.profileId)}
                ItemSeparatorComponent={Gap}
                style={styles.list}
                contentContainerStyle={styles.row}
                renderItem={({ item, index }) =>
                  isCreateMarker(item) ? (
                    <CreateProfile index={index} onFocus={handleFocus} onPress={create} />
                  ) : (
                    <RenderItem
                      item={item}
                      index={index}
                      onFocus={handleFocus}
                      setIsLoading={setIsLoading}
                      forceFocus={index === focusedIndex.current}
                    />
                  )
                }
              />
            </FocusGuide>
          )}
          <FocusGuide autoFocus>
            <View style={styles.buttons}>
              <Button
                size="medium"
                label={BUTTON_LABELS.LOGOUT}
                accessibilityLabel={translate(BUTTON_LABELS.LOGOUT)}
                focusKey={`${FocusKeys.SELECT_PROFILE}-${FocusKeys.LOGOUT}`}
                backgroundColor={BackgroundColor.SECONDARY}
                onPress={logOut}
              />
            </View>
          </FocusGuide>
        </>
      )}
    </ScreenContainer>
  );
}

/**
 * The loader's margins add up to one avatar plus two gutters, roughly the height of the row it
 * replaces: with an avatar of 100 and a gutter of 20, that is 70 above and 70 below. `flexGrow: 0`
 * keeps the list from taking the free height of the screen, while `flexGrow: 1` on its content
 * fills the width, without which a few tiles could not be centred.
 */
const styles = StyleSheet.create({
  title: { textAlign: 'center', marginVertical: Styles.GUTTER_LARGE },
  loader: { marginVertical: AVATAR_SIZE / 2 + Styles.GUTTER_LARGE },
  list: { flexGrow: 0 },
  // Room for the mark above the pictures.
  row: { flexGrow: 1, justifyContent: 'center', padding: Styles.GUTTER },
  gap: { width: Styles.GUTTER_BIG },
  failure: { marginBottom: Styles.GUTTER_BIG },
  buttons: { alignItems: 'center', marginTop: Styles.GUTTER_LARGE },
});
