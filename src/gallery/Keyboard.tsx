/*
 * Shows three text fields, one secret, one for search and one for mail, each with its own focus
 * key and settings. The search text is repeated below its field, where a test can read it, and the
 * mail text decides whether that field shows its error.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FocusContainer } from '../focus/FocusContainer';
import { KeyboardOverlayTypes } from '../keyboard/contexts';
import { TextField } from '../keyboard/TextField';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';

/** One field of each kind; they share the page's keyboard. */
export function Keyboard() {
  // An empty text counts as no error, so the field starts without a message: `ann` brings it up,
  // `ann@` takes it away.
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

/**
 * Stands in for a handler where the text isn't used, and stays the same function from render to
 * render.
 */
const ignore = () => {};

const styles = StyleSheet.create({
  fields: { gap: Styles.GUTTER },
  query: { color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE },
});
