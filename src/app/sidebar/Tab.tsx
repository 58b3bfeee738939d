/*
 * Draws one entry of a sidebar and decides when it needs drawing again. The section goes to a hook
 * that can hide the tab or add a suffix to its label; what remains is handed to SidebarElement,
 * which gets the focus key and handlers, with TabIcon and the title as its content. While the
 * sidebar is closed the title stays mounted and only takes on the hidden style.
 */
import { memo } from 'react';
import type { View } from 'react-native';
import { FocusKeys } from '../../focus/focusKeys';
import type { IconName } from '../../icons/IconName';
import { theme } from '../../theme/theme';
import { Text } from '../../ui/components/Text';
import { SidebarElement } from './SidebarElement';
import { styles } from './styles';
import { TabIcon } from './TabIcon';
import { useShouldHideTab } from './useShouldHideTab';

/**
 * The section and title make the key, all in capitals: "live" and "News" end in "-LIVE-NEWS", or
 * "-ACCOUNT-LIVE-NEWS" in the account's sidebar. Two tabs with the same section and title would
 * share one key.
 */
export const getTabFocusKey = (section: string, title: string, isAccountStack = false) =>
  `${FocusKeys.SIDE_NAV_BAR}${isAccountStack ? '-account' : ''}-${section}-${title}`.toUpperCase();

type Props = {
  title: string;
  section: string;
  iconUrl?: string;
  /**
   * Takes the place of iconUrl while the tab is active; if it is missing or empty, iconUrl stays.
   */
  activeIconUrl?: string;
  iconName?: IconName;
  /** Its screen is in front. */
  isActive: boolean;
  /** Told the tab's native element. */
  focusRef?: (view: View | null) => void;
  onPress: () => void;
  onFocusChange?: (isFocused: boolean) => void;
  expanded: boolean;
  hasActiveIndicator?: boolean;
  forceFocus?: boolean;
  isFirstTab?: boolean;
  isLastTab?: boolean;
  isFocusRestorable?: boolean;
  isAccountStack?: boolean;
};

/**
 * A change in any other prop does not redraw the tab by itself, so a new handler is taken up only
 * along with one of these.
 */
const REDRAWN_FOR = ['isActive', 'expanded', 'title', 'iconUrl', 'forceFocus'] as const;

/** Lists make their handlers anew at each drawing; they always do the same. */
const isSameTab = (before: Props, after: Props) =>
  REDRAWN_FOR.every((name) => before[name] === after[name]);

/** An entry of a sidebar: an icon, and while the sidebar is open its title. */
export const Tab = memo(function Tab({
  title,
  section,
  iconUrl,
  activeIconUrl,
  iconName,
  isActive,
  focusRef,
  onPress,
  onFocusChange,
  expanded,
  hasActiveIndicator = true,
  forceFocus = false,
  isFirstTab = false,
  isLastTab = false,
  isFocusRestorable = true,
  isAccountStack = false,
}: Props) {
  const { shouldHideTab, tabLabelSuffix } = useShouldHideTab(section);
  if (shouldHideTab) return null;

  // The suffix is for reading only; the focus key is made from the bare title and stays the same
  // when the suffix changes.
  const label = `${title}${tabLabelSuffix}`;
  const indicator = isActive ? styles.activeIndicator : styles.inactiveIndicator;
  return (
    <SidebarElement
      focusKey={getTabFocusKey(section, title, isAccountStack)}
      label={label}
      expanded={expanded}
      onPress={onPress}
      onFocusChange={onFocusChange}
      focusRef={focusRef}
      forceFocus={forceFocus}
      isFocusRestorable={isFocusRestorable}
      isFirst={isFirstTab}
      isLast={isLastTab}
    >
      <TabIcon
        iconUrl={isActive ? activeIconUrl || iconUrl : iconUrl}
        iconName={iconName}
        indicatorStyle={hasActiveIndicator ? indicator : undefined}
      />
      <Text
        numberOfLines={1}
        style={[styles.tabText, { color: theme.WHITE_COLOR }, !expanded && styles.textHidden]}
      >
        {label}
      </Text>
    </SidebarElement>
  );
}, isSameTab);
