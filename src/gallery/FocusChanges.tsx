/*
 * Puts the focused element through changes: it gets a new key, is removed, hidden or disabled, or
 * its whole screen gives way to another. Pressing an entry causes the change, while the sidebar
 * stays mounted throughout. `change` decides how the first screen looks, and `screen` which screen
 * is there. Presses without a handler of their own go to a list that the test control takes and
 * empties.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { registerTestControl } from '../device/testing';
import { FocusableElement, type FocusableElementProps } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import { setFocusRef } from '../focus/state';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';

/** What the entries have reported since a test last asked. */
const reports: string[] = [];
registerTestControl('focusChanges', { take: () => reports.splice(0) });

/**
 * The caller's props come last, so an `onEnterPress` of its own replaces the reporting one: `last`
 * reports its press, `opens` doesn't. Both report a long press.
 */
const Entry = ({ focusKey, ...props }: FocusableElementProps & { focusKey: string }) => (
  <FocusableElement
    focusKey={focusKey}
    onEnterPress={() => reports.push(`press ${focusKey}`)}
    onLongPress={() => reports.push(`long press ${focusKey}`)}
    style={styles.entry}
    {...props}
  >
    {(focused) => <Text style={[styles.name, focused && styles.nameFocused]}>{focusKey}</Text>}
  </FocusableElement>
);

const LOADING_IN_MS = 300;

/** What happens to the focused element of a screen while the viewer looks at it. */
export function FocusChanges() {
  // Holds one change at a time, so a new one undoes the one before: after `removed`, pressing `is
  // hidden` brings the removed entry back. The renamed entry keeps its place in the tree, so React
  // hands the new focus key to the mounted element instead of mounting another.
  const [change, setChange] = useState('');
  const [screen, setScreen] = useState<'first' | 'loading' | 'second'>('first');
  // Focus is sent to `SCREEN-SECOND` before a container with that key is mounted. For the 300 ms
  // until then only the sidebar is there.
  const open = () => {
    setScreen('loading');
    setFocusRef?.('SCREEN-SECOND');
    setTimeout(() => setScreen('second'), LOADING_IN_MS);
  };
  return (
    <View style={styles.page}>
      <FocusContainer focusKey="SIDEBAR">
        <View>
          <Entry focusKey="sidebar" />
          <Entry focusKey="moves" onEnterPress={() => setFocusRef?.('opens')} />
        </View>
      </FocusContainer>
      {screen === 'first' && (
        <FocusContainer
          focusKey="SCREEN-FIRST"
          isFocusBoundary
          focusBoundaryDirections={['up', 'right', 'down']}
        >
          <View trapFocusUp trapFocusRight trapFocusDown>
            <Entry focusKey="opens" forceFocus onEnterPress={open} />
            <Entry
              focusKey={change === 'renamed' ? 'has new key' : 'gets new key'}
              onEnterPress={() => setChange('renamed')}
            />
            {change !== 'removed' && (
              <Entry focusKey="is removed" onEnterPress={() => setChange('removed')} />
            )}
            <View style={change === 'hidden' && styles.hidden}>
              <Entry focusKey="is hidden" onEnterPress={() => setChange('hidden')} />
            </View>
            <Entry
              focusKey="is disabled"
              disabled={change === 'disabled'}
              onEnterPress={() => setChange('disabled')}
            />
            <Entry focusKey="last" />
          </View>
        </FocusContainer>
      )}
      {screen === 'second' && (
        <FocusContainer focusKey="SCREEN-SECOND" isFocusBoundary preferredChildFocusKey="preferred">
          <View>
            <Entry focusKey="other" />
            <Entry focusKey="preferred" />
          </View>
        </FocusContainer>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexDirection: 'row' },
  entry: { marginEnd: Styles.GUTTER },
  hidden: { display: 'none' },
  name: { color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE, padding: Styles.GUTTER_SMALL },
  nameFocused: { color: theme.BLACK_COLOR, backgroundColor: theme.WHITE_COLOR },
});
