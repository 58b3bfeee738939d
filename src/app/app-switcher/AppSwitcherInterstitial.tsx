/*
 * Draws the form in which a developer picks a pull request, tenant, environment or own machine,
 * and then opens that build. The values and the submit step belong to the useFormData hook; the
 * only state kept here is whether the realm is typed by hand. Buttons and text fields write
 * straight into the hook, which reads the values together on submit.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Environment } from '../../core/http/apiEnvironment';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { Platform } from '../../core/platform/Platform';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys } from '../../focus/focusKeys';
import { TextField } from '../../keyboard/TextField';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Button } from '../../ui/components/button/Button';
import { REALM_BUTTONS } from './realms';
import { useFormData } from './useFormData';

type ChoiceProps<Value> = {
  /** By what stands on their buttons. */
  values: Record<string, Value>;
  /**
   * Compared with === against the values; if none matches, no button is marked.
   */
  selected: Value;
  onSelect: (value: Value) => void;
};

/**
 * The type parameter lets one component serve realms and environments, with onSelect still
 * receiving the exact type. Captions double as React keys, which an object's unique property names
 * allow.
 */
function Choice<Value extends string>({ values, selected, onSelect }: ChoiceProps<Value>) {
  return (
    <View style={styles.row}>
      {Object.entries(values).map(([name, value]) => (
        <Button
          key={name}
          text={name}
          style={value === selected && styles.selected}
          onPress={() => onSelect(value)}
        />
      ))}
    </View>
  );
}

/**
 * Environments serve as their own captions, so the list follows the enum without upkeep.
 */
const ENVIRONMENTS = Object.fromEntries(
  Object.values(Environment).map((environment) => [environment, environment]),
) as Record<string, Environment>;

/** Leads developers from one deployed web build to another. */
export function AppSwitcherInterstitial() {
  const form = useFormData();
  // Cannot be derived from the realm: once a name is typed, the selection no longer equals the
  // value of "Other", and the field would vanish after its first letter.
  const [isOtherRealm, setIsOtherRealm] = useState(false);
  // For the buttons only. The text field calls the form's setter directly, so emptying it does not
  // change the mode.
  const selectRealm = (realm: string) => {
    form.setRealmSelection(realm);
    setIsOtherRealm(!realm);
  };
  // One element with two possible places: before the address field on PlayStation 5, last
  // elsewhere. The two conditions exclude each other, so it appears once.
  const submit = (
    <View style={styles.row}>
      <Button text="Let's go" onPress={form.handleSubmit} />
    </View>
  );
  // Whatever is typed in the address field outranks the other choices on submit.
  return (
    <FocusContainer focusKey={FocusKeys.APP_SWITCHER} shouldStealFocus>
      <View style={styles.column}>
        <TextField
          focusKey="PR_NUMBER"
          placeholder="Pull Request Number"
          onChangeText={form.setPrNumber}
        />
        <Choice
          values={REALM_BUTTONS}
          selected={isOtherRealm ? '' : form.realmSelection}
          onSelect={selectRealm}
        />
        {isOtherRealm && (
          <TextField
            focusKey="REALM_NAME"
            placeholder="Realm"
            onChangeText={form.setRealmSelection}
          />
        )}
        <Choice values={ENVIRONMENTS} selected={form.environment} onSelect={form.setEnvironment} />
        {deviceFlags.isPlaystation5 && submit}
        {Platform.isWebBased && (
          <TextField
            focusKey="LOCAL_URL"
            placeholder="Local IP [Port 19006] OR Cloudflare Identifier"
            onChangeText={form.setCustomUrl}
          />
        )}
        {!deviceFlags.isPlaystation5 && submit}
      </View>
    </FocusContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: {
    flex: 1,
    width: Styles.MODAL_WIDTH_WIDE,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Styles.GUTTER,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Styles.GUTTER_SMALL },
  selected: { borderWidth: 3, borderColor: theme.WHITE_COLOR },
});
