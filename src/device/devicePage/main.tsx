/*
 * Builds and starts a page on which focus, keys and system events can be tried out. The sections
 * supply things to focus, while subscriptions here turn what the device reports into log lines.
 * These lines go through the log module, whose listeners redraw the text at the side.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import {
  AppRegistry,
  AppState,
  BackHandler,
  Linking,
  Platform,
  ScrollView,
  StyleSheet,
  Text,
  useTVEventHandler,
  View,
} from 'react-native';
import { Card } from './Card';
import { note, onNote, readLog } from './log';
import {
  Guides,
  LinksAndTraps,
  LongList,
  ScrollingRow,
  Section,
  SteeredList,
  SystemParts,
  Touchables,
  Unreachable,
  Vanishing,
} from './sections';

function Log() {
  // The snapshot is a joined string, so two reads without a new line compare as equal and cause no
  // redraw.
  return <Text style={styles.log}>{useSyncExternalStore(onNote, readLog)}</Text>;
}

const noteRemote = ({
  eventType,
  eventKeyAction,
}: {
  eventType: string;
  eventKeyAction?: number;
}) => {
  // Events that carry no key action are left out of the log.
  if (eventKeyAction !== undefined) note(`remote ${eventType} ${eventKeyAction}`);
};

/** Rows enough to measure a press on a full page: `?rows=25`. */
const extraRows = Array.from(
  { length: Number(new URLSearchParams(location.search).get('rows') ?? 0) },
  (_, row) => `row${row + 1}-`,
);

function DevicePage() {
  // True until the first press of back: that press is taken, the next one is left to the system.
  const [takesBack, setTakesBack] = useState(true);
  useTVEventHandler(noteRemote);
  useEffect(() => {
    const subscriptions = [
      AppState.addEventListener('change', (state) => note(`app ${state}`)),
      Linking.addEventListener('url', ({ url }) => note(`link ${url}`)),
      BackHandler.addEventListener('hardwareBackPress', () => {
        note('back asked');
        setTakesBack(false);
        // Returns the value from when this handler was added. The first press gives true, meaning
        // handled; the state change then adds a handler that gives false.
        return takesBack;
      }),
    ];
    // Removes the old handlers before the effect adds new ones, or each change of `takesBack`
    // would log every event once more.
    return () => subscriptions.forEach((subscription) => void subscription.remove());
  }, [takesBack]);
  useEffect(() => {
    Linking.getInitialURL().then((url) => note(`started by ${url} on ${Platform.OS}`));
  }, []);
  // With `?rows=25` the page gains 25 × 12 = 300 cards. The hyphen in the prefix keeps row1-11
  // apart from row11-1.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Section title="Rows that scroll with focus">
          <ScrollingRow prefix="a" count={14} />
        </Section>
        <ScrollingRow prefix="b" count={14} />
        <LinksAndTraps />
        <Guides />
        <Unreachable />
        <Vanishing />
        <Touchables />
        <SystemParts />
        <LongList />
        <SteeredList />
        {extraRows.map((prefix) => (
          <ScrollingRow key={prefix} prefix={prefix} count={12} />
        ))}
      </ScrollView>
      <Log />
      <Card name="offScreen" style={styles.offScreen} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  content: { padding: 40 },
  /** Above the first row, where no list brings it in. */
  offScreen: { position: 'absolute', top: -200, start: 40 },
  log: { width: 330, padding: 24, color: '#9be28f', fontSize: 17, fontFamily: 'monospace' },
});

// The name has to be registered before it can be run.
AppRegistry.registerComponent('device', () => DevicePage);
AppRegistry.runApplication('device', { rootTag: document.getElementById('root') });
