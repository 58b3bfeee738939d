/*
 * Draws the body of the preferences page from three sections, of which at most two stand together:
 * parental controls or the profile PIN, and consent below. Realm settings, the session and the
 * consent manager decide which appear. The focus guide around them leads to the section that was
 * given `ref`.
 */
import { StyleSheet, View } from 'react-native';
import { ConsentManager } from '../../../core/consent';
import { $realm } from '../../../core/realm';
import { AvailabilityState } from '../../../core/realm/enums';
import { useRealmSettings } from '../../../core/realm/settingsContext';
import { $authentication } from '../../../core/session';
import { FocusGuide, useFocusGuideDestinationRef } from '../../../focus/FocusGuide';
import { Styles } from '../../../theme/styles';
import { ConsentManagement } from './ConsentManagement';
import { ParentalControls } from './ParentalControls';
import { ProfilePin } from './ProfilePin';

/** With profiles for children, their PIN takes the place of the account's. */
export function Preferences() {
  const isDisabled = useRealmSettings().parentalControlStatus === AvailabilityState.DISABLED;
  const { destinations, ref } = useFocusGuideDestinationRef();
  const hasProfilePin = $realm.isKidsProfilesEnabled && !$authentication.isKidsProfile;
  // Parental controls need `isDisabled` to be false, and consent gets `ref` and the forced focus
  // just when it is true, so the two never compete for focus.
  const hasParentalControls = !isDisabled && !hasProfilePin;
  const hasConsent = ConsentManager.hasPrivacySettingsMenuItem;
  return (
    <FocusGuide destinations={destinations} style={styles.body}>
      <View style={styles.body}>
        {hasParentalControls && <ParentalControls focusRef={ref} forceFocus />}
        {hasProfilePin && <ProfilePin />}
        {hasConsent && (
          <ConsentManagement focusRef={isDisabled ? ref : undefined} forceFocus={isDisabled} />
        )}
      </View>
    </FocusGuide>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, width: Styles.DEVICE_WIDTH - Styles.SIDEBAR_EXPANDED - 1 },
});
