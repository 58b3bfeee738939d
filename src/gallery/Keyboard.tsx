import { useState } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { FocusContainer } from '../focus/FocusContainer';
import { AppKeyboardOverlay } from '../keyboard/AppKeyboardOverlay';
import { CustomKeyboardContextProvider, KeyboardOverlayTypes } from '../keyboard/contexts';
import { TextField } from '../keyboard/TextField';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';

function Fields() {
  const [email, setEmail] = useState('');
  const [query, setQuery] = useState('');
  return (
    <FocusContainer>
      <View trapFocusUp trapFocusDown style={styles.fields}>
        <TextField
          focusKey="SECRET"
          innerLabel="PIN"
          testID="secret"
          initialValue="4711"
          onChangeText={ignore}
          secureTextEntry
        />
        <TextField
          focusKey="SEARCH"
          placeholder="Search"
          testID="search"
          keyboardOverlayType={KeyboardOverlayTypes.BOTTOM}
          onChangeText={setQuery}
        />
        <Text testID="query" style={styles.query}>
          {query}
        </Text>
        <TextField
          focusKey="MAIL"
          label="EMAIL"
          testID="mail"
          keyboardType="email-address"
          onChangeText={setEmail}
          hasError={Boolean(email) && !email.includes('@')}
          errorMessage="An address has an @"
        />
      </View>
    </FocusContainer>
  );
}

const ignore = () => {};

/** One field of each kind, and the keyboard that they share. */
export const Keyboard = () => (
  <CustomKeyboardContextProvider>
    <Fields />
    <View style={styles.screen}>
      <AppKeyboardOverlay />
    </View>
  </CustomKeyboardContextProvider>
);

const styles = StyleSheet.create({
  fields: { gap: Styles.GUTTER },
  query: { color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE },
  // The section scrolls; the keyboard belongs to the whole screen.
  screen: { position: 'fixed' as ViewStyle['position'], top: 0, left: 0, right: 0, bottom: 0 },
});
