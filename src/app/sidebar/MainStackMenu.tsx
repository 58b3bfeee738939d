/*
 * Turns the items of one menu into the tabs of a TabList, marks the one that stands for the
 * current route and sends presses on to pressTab. The same component serves the primary and the
 * secondary list, and isSecondaryMenu tells which end of the sidebar its rows can form.
 */
import { useCallback } from 'react';
import type { View } from 'react-native';
import type { NavigationMenu, NavigationMenuItem } from '../../data/content/menu/types';
import { SIDEBAR_FIRST_TAB_KEY, useNodeContext } from './NodeContext';
import { Tab } from './Tab';
import { TabList } from './TabList';
import { pressTab } from './tabPress';
import { getSectionText, isTabActive, type RouteParams } from './tabTarget';

type Props = {
  menu?: NavigationMenu;
  isSecondaryMenu: boolean;
  isExpanded: boolean;
  routeName: string;
  routeParams: RouteParams;
  setIsLiveTabOpen: (isOpen: boolean) => void;
  shouldRestoreFocus: boolean;
  /** Folds the sidebar at once. */
  onPressCallback: () => void;
};

/**
 * Shared by all renders, so a missing menu doesn't give the list a new array each time.
 */
const NO_ITEMS: NavigationMenuItem[] = [];

/** One of the two lists of the sections' sidebar. */
export function MainStackMenu({
  menu,
  isSecondaryMenu,
  isExpanded,
  routeName,
  routeParams,
  setIsLiveTabOpen,
  shouldRestoreFocus,
  onPressCallback,
}: Props) {
  const items = menu?.items ?? NO_ITEMS;
  const { setNode } = useNodeContext();
  const registerFirstTab = useCallback(
    (view: View | null) => {
      // React also calls this with null when the view goes; the registry takes elements only and
      // clears the key by itself on unmount.
      if (view) setNode(SIDEBAR_FIRST_TAB_KEY, view);
    },
    [setNode],
  );

  // This is -1 when no item of this list matches, for example when the active one is in the other
  // list.
  const activeIndex = items.findIndex((item) => isTabActive(item, routeName, routeParams));
  return (
    <TabList
      data={items}
      restingIndex={isExpanded ? undefined : activeIndex}
      renderItem={(getFocusHandler) =>
        ({ item, index }) => {
          // Both lists form one column. With four primary and two secondary items, the first tab
          // is index 0 of the primary list and the last is index 1 of the secondary one; the rows
          // where the lists meet are neither. If the secondary list is empty, no row is marked as
          // last.
          const isFirstTab = !isSecondaryMenu && index === 0;
          return (
            <Tab
              section={getSectionText(item)}
              title={item.title}
              iconUrl={item.style?.iconUrl}
              activeIconUrl={item.style?.activeIconUrl}
              isActive={isTabActive(item, routeName, routeParams)}
              expanded={isExpanded}
              isFirstTab={isFirstTab}
              isLastTab={isSecondaryMenu && index === items.length - 1}
              isFocusRestorable={shouldRestoreFocus}
              focusRef={isFirstTab ? registerFirstTab : undefined}
              onFocusChange={getFocusHandler(index)}
              onPress={() =>
                pressTab(item, {
                  collapse: onPressCallback,
                  openLiveNow: () => setIsLiveTabOpen(true),
                })
              }
            />
          );
        }}
    />
  );
}
