/*
 * A focusable card that writes its presses and focus changes to the page's log under its own name,
 * which is also its focus key.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { note } from './log';

type CardProps = ComponentProps<typeof TouchableOpacity> & { name: string };

/** Something to focus and press, as an app's cards and buttons are. */
export function Card({ name, style, ...props }: CardProps) {
  // The caller's props come after the handlers and replace them: a card given its own `onPress` no
  // longer logs presses. Style is taken out beforehand, so it adds to the card's look instead of
  // replacing it.
  return (
    <TouchableOpacity
      testID="card"
      dataSet={{ focusKey: name }}
      onPress={() => note(`press ${name}`)}
      onFocus={() => note(`focus ${name}`)}
      onBlur={() => note(`blur ${name}`)}
      {...props}
      style={[styles.card, props.disabled && styles.disabled, style]}
    >
      <Text style={styles.name}>{name}</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 210,
    height: 96,
    marginEnd: 18,
    borderRadius: 10,
    backgroundColor: '#2c2e3a',
    justifyContent: 'center',
    alignItems: 'center',
  },
  disabled: { opacity: 0.4 },
  name: { color: '#f2f2f5', fontSize: 20, fontFamily: 'sans-serif' },
});
