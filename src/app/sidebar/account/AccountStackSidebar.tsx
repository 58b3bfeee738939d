/*
 * Fills the shared SidebarWrapper for the account: the email on top, the menu in the middle, and
 * the buttons and the app version at the bottom. The drawer's state supplies the active route,
 * which is passed down to AccountStackMenu. The wrapper starts open and keepOpen stops it from
 * folding when the focus leaves, so the parts that depend on the expanded flag stay in sight here.
 */
import { View } from 'react-native';
import { appVersionInfo } from '../../../core/platform/appVersion';
import { FocusGuide } from '../../../focus/FocusGuide';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { useStore } from '../../../store/useStore';
import { theme } from '../../../theme/theme';
import { AccessibilityLabels } from '../../../ui/components/accessibilityLabels';
import { Text } from '../../../ui/components/Text';
import type { DrawerContentProps } from '../../navigation/drawerNavigator';
import { SidebarWrapper } from '../SidebarWrapper';
import { styles } from '../styles';
import { AccountStackMenu } from './AccountStackMenu';
import { DevMenuButton } from './DevMenuButton';
import { LanguageToggle } from './LanguageToggle';
import { LogoutButton } from './LogoutButton';
import { accountStyles } from './styles';

/**
 * Read once as the module loads, since the version can't change while the app runs.
 */
const { appVersionPublicWithBuild: version } = appVersionInfo;

/** Beside the account's screens: whose account it is, what belongs to it, and the way out. */
export function AccountStackSidebar({ state }: DrawerContentProps) {
  // The drawer keeps its routes as a list and the active one as an index: with index 1 of
  // "History" and "Favourites" the menu is told "Favourites".
  const routeName = state.routeNames[state.index] ?? '';
  // Selecting just the address keeps other changes of the profile from redrawing the sidebar.
  const email = useStore(({ profile }) => profile.data.contactEmail);
  return (
    <FocusGuide autoFocus isEnabledForAndroid>
      <SidebarWrapper stackName={STACK_NAMES.Account} initialExpandedState keepOpen>
        {(expanded) => (
          <View style={styles.sidebarMenuSectionList}>
            {expanded && (
              <Text
                numberOfLines={3}
                style={accountStyles.email}
                accessibilityLabel={`${AccessibilityLabels.ACCOUNT_EMAIL} ${email}`}
              >
                {email}
              </Text>
            )}
            <View style={accountStyles.menu}>
              <AccountStackMenu routeName={routeName} isExpanded={expanded} />
            </View>
            <View style={[styles.menuSeparator, { backgroundColor: theme.WHITE_TRANSLUCENT }]} />
            <View style={accountStyles.bottom}>
              <DevMenuButton expanded={expanded} />
              <LanguageToggle expanded={expanded} />
              <LogoutButton expanded={expanded} />
              {expanded && (
                <Text
                  style={accountStyles.version}
                  accessibilityLabel={`${AccessibilityLabels.APP_VERSION} ${version}`}
                >
                  {version}
                </Text>
              )}
            </View>
          </View>
        )}
      </SidebarWrapper>
    </FocusGuide>
  );
}
