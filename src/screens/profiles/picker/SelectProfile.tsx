import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { LoginHeader } from '../../../auth/sign-in/frame/LoginHeader';
import { useRealmSettings } from '../../../core/realm/settingsContext';
import { $authentication } from '../../../core/session';
import { isEqual } from '../../../core/values';
import { Overlays, PinOverlayMode } from '../../../data/overlay/model';
import { editProfileActions } from '../../../data/user/userProfile/editProfileActions';
import { UserProfileSelector } from '../../../data/user/userProfile/selectors';
import type { UserProfile } from '../../../data/user/userProfile/types';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { ScreenContainer } from '../../../focus/ScreenContainer';
import { useFocusScroll } from '../../../focus/useFocusScroll';
import { BUTTON_LABELS, TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { useStore } from '../../../store/useStore';
import { Styles } from '../../../theme/styles';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { Loader } from '../../../ui/components/Loader';
import { Text } from '../../../ui/components/Text';
import { useOverlay } from '../../../ui/overlays/OverlayContext';
import { EditType } from '../editor/vocabulary';
import { isPinAwaited } from '../switching/EditButton';
import { AVATAR_SIZE } from '../switching/ProfileAvatar';
import { openEditor } from '../switching/profileRoutes';
import { CreateProfile } from './CreateProfile';
import { RenderItem } from './ProfileTile';

/** Stands for the profile that could still be made. */
const CREATE_MARKER = { type: 'CREATE_PROFILE' } as const;

type Item = UserProfile | typeof CREATE_MARKER;

const isCreateMarker = (item: Item): item is typeof CREATE_MARKER =>
  item.type === CREATE_MARKER.type;

function useItems(): Item[] {
  const maxAvailable = useRealmSettings().profileConfiguration?.maxAvailable ?? 0;
  const profiles = useStore(UserProfileSelector.getUserProfileList, isEqual);
  return useMemo(() => {
    const items: Item[] = profiles.filter((profile) => profile !== undefined);
    const hasRoom = maxAvailable > items.length && !$authentication.isKidsProfile;
    return hasRoom ? [...items, CREATE_MARKER] : items;
  }, [profiles, maxAvailable]);
}

const Gap = () => <View style={styles.gap} />;

/** Asks who is watching. */
export function SelectProfile() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const { openOverlay } = useOverlay();
  const [isLoading, setIsLoading] = useState(false);
  const items = useItems();
  const { listProps, scrollTo } = useFocusScroll<Item>({
    dataLength: items.length,
    viewPosition: 0.5,
  });
  // Tiles that come back after a failed switch give the focus to the one that was pressed.
  const focusedIndex = useRef(0);
  const handleFocus = useCallback(
    (index: number) => {
      focusedIndex.current = index;
      scrollTo(index);
    },
    [scrollTo],
  );

  useFocusEffect(
    useCallback(() => {
      dispatch(editProfileActions.clearProfiles());
    }, [dispatch]),
  );

  const create = () => {
    if (!isPinAwaited()) {
      openEditor({ editType: EditType.CREATE });
      return;
    }
    openOverlay(Overlays.PinOverlay, {
      navigation,
      pinType: PinOverlayMode.PROFILE_LOCK_EDIT,
      focusKeyOnClose: FocusKeys.CREATE_PROFILE_AVATAR,
      editType: EditType.CREATE,
    });
  };
  const logOut = () => {
    $authentication
      .logout()
      .catch((error) => console.warn('The viewer could not be signed out', error));
  };

  return (
    <ScreenContainer screenName={ROUTE_NAMES.SelectProfile}>
      <LoginHeader focusKeySuffix={FocusKeys.SELECT_PROFILE} showLanguageToggle={false} />
      <Text heading style={styles.title}>
        {translate(TRANSLATION_LABELS.WHOS_WATCHING)}
      </Text>
      {isLoading ? (
        <View style={styles.loader}>
          <Loader />
        </View>
      ) : (
        <>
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

const styles = StyleSheet.create({
  title: { textAlign: 'center', marginVertical: Styles.GUTTER_LARGE },
  loader: { marginVertical: AVATAR_SIZE / 2 + Styles.GUTTER_LARGE },
  list: { flexGrow: 0 },
  // Room for the mark above the pictures.
  row: { flexGrow: 1, justifyContent: 'center', padding: Styles.GUTTER },
  gap: { width: Styles.GUTTER_BIG },
  buttons: { alignItems: 'center', marginTop: Styles.GUTTER_LARGE },
});
