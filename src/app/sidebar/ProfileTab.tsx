/*
 * Draws the sidebar line with the current profile's picture and name, and opens the profile screen
 * when pressed. The session supplies the id and the store the profile, while SidebarElement takes
 * care of focus, height and the press. The texts stay mounted when the sidebar is folded and are
 * only hidden by style.
 */
import { Image, View } from 'react-native';
import { $authentication } from '../../core/session';
import { UserProfileSelector } from '../../data/user/profiles/selectors';
import { FocusKeys } from '../../focus/focusKeys';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { navigate } from '../../navigation/navigationService';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { useStore } from '../../store/useStore';
import { getSourceImage } from '../../theme/images';
import { theme } from '../../theme/theme';
import { Text } from '../../ui/components/Text';
import { SidebarElement } from './SidebarElement';
import { styles } from './styles';

type Props = { focusRef?: (view: View | null) => void; expanded: boolean };

const openProfiles = () => navigate(STACK_NAMES.Profile);

/** Who is watching, and the way to the other profiles. */
export function ProfileTab({ focusRef, expanded }: Props) {
  const { translate } = useTranslate();
  // The session may have no profile state, which makes the id undefined; the picture and the name
  // below are read so that a missing profile does not throw.
  const profile = useStore((state) =>
    UserProfileSelector.getProfileById(state, $authentication.profileState?.id),
  );
  const caption = translate(TRANSLATION_LABELS.SELECT_PROFILE);
  // The focus key has to hold SIDE_NAV_BAR: MainStackSidebar looks for that text in the remembered
  // key to decide whether to start expanded, and HiddenFocus leaves focus alone on tvOS when a key
  // starts with it.
  return (
    <SidebarElement
      focusKey={`${FocusKeys.SIDE_NAV_BAR}-${FocusKeys.SELECT_PROFILE}`}
      label={caption}
      expanded={expanded}
      onPress={openProfiles}
      focusRef={focusRef}
    >
      <View style={styles.profileImageContainer}>
        <Image source={getSourceImage(profile?.avatar)} style={styles.profileImage} />
      </View>
      <View style={[styles.profileTexts, !expanded && styles.textHidden]}>
        <Text numberOfLines={1} style={[styles.profileName, { color: theme.WHITE_COLOR }]}>
          {profile?.displayName}
        </Text>
        <Text numberOfLines={1}>{caption}</Text>
      </View>
    </SidebarElement>
  );
}
