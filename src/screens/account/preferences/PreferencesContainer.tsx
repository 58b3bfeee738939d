/*
 * Frames the preferences as an account screen: `AccountScreen` gets the route name, and the title
 * stands above the sections that `Preferences` picks.
 */
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { ScreenTitle } from '../../../ui/components/ScreenTitle';
import { AccountScreen, AccountScreenTitles } from '../AccountScreen';
import { Preferences } from './Preferences';

/** What the viewer guards and gives away. */
export const PreferencesContainer = () => (
  <AccountScreen screenName={ROUTE_NAMES.Preferences}>
    <ScreenTitle title={AccountScreenTitles.PREFERENCES} />
    <Preferences />
  </AccountScreen>
);

export default PreferencesContainer;
