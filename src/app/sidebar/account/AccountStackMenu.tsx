/*
 * Lists the account's entries as tabs and marks the one whose route is in front. The entries come
 * from getAccountEntries, TabList supplies a focus handler for each index, and Tab draws the
 * result. A guest gets an empty list and is sent to the login screen once, after the first
 * drawing.
 */
import { useEffect, useState } from 'react';
import { useRealmSettings } from '../../../core/realm/settingsContext';
import { $authentication } from '../../../core/session';
import { currentFocusKeyRef } from '../../../focus/state';
import { useTranslate } from '../../../i18n/TranslationContext';
import { navigate } from '../../../navigation/navigationService';
import { ROUTE_NAMES, STACK_NAMES } from '../../../navigation/routeConstants';
import { isScreenAvailable } from '../../navigation/screenRegistry';
import { Tab } from '../Tab';
import { TabList } from '../TabList';
import { getAccountEntries } from './accountEntries';

type Props = { isExpanded: boolean; routeName: string };

/** The account's screens; a guest has none and is asked to sign in. */
export function AccountStackMenu({ isExpanded, routeName }: Props) {
  const { translate } = useTranslate();
  const settings = useRealmSettings();
  useEffect(() => {
    if (!$authentication.isGuest) return;
    navigate(STACK_NAMES.Authentication, { screen: ROUTE_NAMES.Login });
  }, []);

  // Both sides are compared in small letters, because focus keys are written in capitals: route
  // "History" becomes "history" and is found in a key that ends in "-HISTORY".
  const shown = routeName.toLowerCase();
  // As the account opens. Whoever is on the screen itself stays there.
  const [openedTab] = useState(
    () => !currentFocusKeyRef.current.toLowerCase().includes(shown) && shown,
  );
  return (
    <TabList
      data={$authentication.isGuest ? [] : getAccountEntries(settings, isScreenAvailable)}
      renderItem={(getFocusHandler) =>
        ({ item, index }) => {
          // Equals openedTab for one entry at most. When openedTab is false no tab matches, and
          // none takes the focus by force.
          const tab = item.routeName.toLowerCase();
          return (
            <Tab
              section={item.routeName}
              title={translate(item.label)}
              iconName={item.iconName}
              isActive={tab === shown}
              forceFocus={tab === openedTab}
              expanded={isExpanded}
              isFirstTab={index === 0}
              isAccountStack
              onFocusChange={getFocusHandler(index)}
              onPress={item.onPress}
            />
          );
        }}
    />
  );
}
