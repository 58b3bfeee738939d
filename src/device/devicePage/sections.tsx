/*
 * The sections of the device page, each setting up one situation that focus, scrolling or the
 * system has to cope with. They are built from named cards that log what happens to them, so a run
 * can be followed by the names in the log. Most keep no state; those that do use it to pass a view
 * on to a neighbour or to change a card after a press.
 */
import { type ReactNode, useRef, useState } from 'react';
import {
  Alert,
  BackHandler,
  FlatList,
  findNodeHandle,
  I18nManager,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  TextInput,
  TouchableHighlight,
  TouchableWithoutFeedback,
  TVFocusGuideView,
  UIManager,
  View,
} from 'react-native';
import { restartApp } from '../lifecycle';
import { Card } from './Card';
import { note } from './log';

/**
 * Counts from 1: `names('a', 3)` gives a1, a2, a3. The names serve as React keys and as focus
 * keys, so rows on one page need different prefixes.
 */
const names = (prefix: string, count: number) =>
  Array.from({ length: count }, (_, index) => `${prefix}${index + 1}`);

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.row}>{children}</View>
    </View>
  );
}

/**
 * Wider than its frame on purpose of scrolling: a card takes 210 + 18 = 228, so 14 of them need
 * 3192 in a frame of 1500.
 */
export function ScrollingRow({ prefix, count }: { prefix: string; count: number }) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.scroller}>
      {names(prefix, count).map((name) => (
        <Card key={name} name={name} />
      ))}
    </ScrollView>
  );
}

/** Neighbours that are named, a box that focus can leave to one side only. */
export function LinksAndTraps() {
  const target = useRef<View>(null);
  // Kept in state because filling a ref draws nothing anew, and `linked` needs another render to
  // receive the handle.
  const [handle, setHandle] = useState<number | null>(null);
  // Until `target` has been laid out, `linked` has no named neighbour. Afterwards, right from
  // `linked` leads past `between` to `target`. The box traps up, down and right, which leaves left
  // as the way out.
  return (
    <Section title="Named neighbours, and a box that opens to the left only">
      <Card name="linked" nextFocusRight={handle ?? undefined} />
      <Card name="between" />
      <Card name="target" ref={target} onLayout={() => setHandle(findNodeHandle(target.current))} />
      <View trapFocusUp trapFocusDown trapFocusRight style={styles.box}>
        <Card name="trapped1" />
        <Card name="trapped2" />
      </View>
      <Card name="outside" />
    </Section>
  );
}

export function Guides() {
  // State rather than a ref: `setSecond` is called with the view once it is mounted, and the
  // render that follows gives the guides their destination. On the first render the list holds
  // null.
  const [second, setSecond] = useState<View | null>(null);
  // The first guide wraps its cards and sends focus to the second of them, the next has the same
  // destination but no children, and the last names no destination and returns to the child that
  // had focus before.
  return (
    <Section title="Guides: to a destination, and to what had focus last">
      <Card name="beforeGuides" />
      <TVFocusGuideView destinations={[second as never]} style={styles.row}>
        <Card name="guided1" />
        <Card name="guided2" ref={setSecond} />
      </TVFocusGuideView>
      <TVFocusGuideView destinations={[second as never]} />
      <TVFocusGuideView autoFocus style={styles.row}>
        <Card name="remembered1" />
        <Card name="remembered2" />
      </TVFocusGuideView>
    </Section>
  );
}

/** What cannot be reached is passed over. */
export function Unreachable() {
  // Each card is out of reach in its own way: by its `disabled` prop, by a parent that is not
  // displayed, by a parent with no opacity, and by a sibling laid on top. That sibling comes after
  // the card, so it is drawn above it, and its zero insets stretch it over their common parent.
  return (
    <Section title="Disabled, hidden, transparent and covered cards stand between these two">
      <Card name="near" />
      <Card name="disabled" disabled />
      <View style={styles.hidden}>
        <Card name="hidden" />
      </View>
      <View style={styles.transparent}>
        <Card name="transparent" />
      </View>
      <View>
        <Card name="covered" />
        <View style={styles.cover} />
      </View>
      <Card name="far" />
    </Section>
  );
}

/** Each of these takes itself away when pressed. */
export function Vanishing() {
  // Holds the ways of leaving that were used so far; nothing takes an entry out, so a card stays
  // gone until the section is mounted anew.
  const [gone, setGone] = useState<string[]>([]);
  // Makes a new array, since React would skip the render if it were given the same one.
  const leave = (how: string) => setGone([...gone, how]);
  // The three ways differ in what remains: `removes` is unmounted, `hides` stays mounted inside a
  // parent that is not displayed, and `disables` stays in view but takes no focus. Their own
  // `onPress` replaces the card's, so these presses write no press line.
  return (
    <Section title="Press one: it goes, and its neighbour takes over">
      <Card name="stays1" />
      {!gone.includes('removed') && <Card name="removes" onPress={() => leave('removed')} />}
      <Card name="stays2" />
      <View style={gone.includes('hidden') && styles.hidden}>
        <Card name="hides" onPress={() => leave('hidden')} />
      </View>
      <Card
        name="disables"
        disabled={gone.includes('disabled')}
        onPress={() => leave('disabled')}
      />
      <Card name="stays3" />
    </Section>
  );
}

export function Touchables() {
  // Set by the Pressable and never set back, so the preferred focus of the plain touchable turns
  // from false to true once, at the first press.
  const [isPreferred, setPreferred] = useState(false);
  // The card `long` adds a long press and keeps its own logging of short ones. The touchables that
  // are not cards carry a focus key of their own, as `Card` would give them. In the email field
  // the later style wins, making it 120 wide instead of 210.
  return (
    <Section title="Every kind of touchable, and a text field">
      <Card name="long" onLongPress={() => note('long press long')} />
      <Pressable
        dataSet={{ focusKey: 'pressable' }}
        style={({ pressed }) => [styles.touchable, pressed && styles.pressed]}
        onPress={() => setPreferred(true)}
      >
        <Text style={styles.title}>Pressable</Text>
      </Pressable>
      <TouchableHighlight
        dataSet={{ focusKey: 'highlight' }}
        style={styles.touchable}
        underlayColor="#7a5cff"
        onPress={() => note('press highlight')}
      >
        <Text style={styles.title}>Highlight</Text>
      </TouchableHighlight>
      <TouchableWithoutFeedback
        dataSet={{ focusKey: 'plain' }}
        onPress={() => note('press plain')}
        hasTVPreferredFocus={isPreferred}
      >
        <View style={styles.touchable}>
          <Text style={styles.title}>Without feedback</Text>
        </View>
      </TouchableWithoutFeedback>
      <TextInput
        dataSet={{ focusKey: 'text' }}
        defaultValue="ab"
        style={styles.text}
        onSubmitEditing={() => note('submit text')}
      />
      <Card name="afterText" />
      <TextInput
        dataSet={{ focusKey: 'email' }}
        keyboardType="email-address"
        defaultValue="a@b"
        style={[styles.text, styles.email]}
      />
    </Section>
  );
}

/** Its cards are drawn as it scrolls, and a held key may come to the last one first. */
export function LongList() {
  // Four of the 80 cards are drawn at first, enough for a height of 300 at 96 each. A window of 3
  // then keeps about one list height drawn on either side of what is visible. `belowList` stands
  // outside the list, so it is there from the start, even while the last cards are not.
  return (
    <Section title="A long list with a card below it">
      <View>
        <FlatList
          style={styles.list}
          data={names('list', 80)}
          initialNumToRender={4}
          windowSize={3}
          keyExtractor={(name) => name}
          renderItem={({ item }) => <Card name={item} />}
        />
        <Card name="belowList" />
      </View>
    </Section>
  );
}

/**
 * Defined outside the component so that it stays the same function; a new one at each render would
 * make the list mount its separators afresh.
 */
const Gap = () => <View style={styles.gap} />;

/** Begins at its tenth card. The viewer never scrolls it: the app brings what has focus to its middle. */
export function SteeredList() {
  const list = useRef<FlatList<string>>(null);
  // Index 9 is `steered10`. With 210 for the card, 18 for its margin and 22 for the gap, cards lie
  // 250 apart, so it begins at 9 × 250 = 2250. Turning scrolling off stops the viewer's gestures
  // but not `scrollToIndex`, which a card calls on focus; 0.5 asks for the middle. That `onFocus`
  // replaces the card's own, so the log shows the offsets instead of the focus.
  return (
    <Section title="A list that the app scrolls">
      <FlatList
        ref={list}
        horizontal
        scrollEnabled={false}
        initialScrollIndex={9}
        style={[styles.scroller, styles.steered]}
        data={names('steered', 20)}
        keyExtractor={(name) => name}
        ItemSeparatorComponent={Gap}
        onContentSizeChange={(width) => note(`steered is ${width} wide`)}
        onScroll={({ nativeEvent }) => note(`steered at ${nativeEvent.contentOffset.x}`)}
        renderItem={({ item, index }) => (
          <Card
            name={item}
            onFocus={() => list.current?.scrollToIndex({ index, viewPosition: 0.5 })}
          />
        )}
      />
    </Section>
  );
}

/**
 * Not cancelable unless asked, so by default one of the two buttons has to be pressed. Each button
 * logs its own answer, and a dismissal logs the title, which tells apart alerts that follow one
 * another.
 */
const showAlert = (title: string, cancelable = false) =>
  Alert.alert(
    title,
    'Your changes have not been saved. You can go on watching and save them later.',
    [
      { text: 'Later', onPress: () => note('answer later') },
      { text: 'Save now', onPress: () => note('answer save') },
    ],
    { cancelable, onDismiss: () => note(`dismiss ${title}`) },
  );

export function SystemParts() {
  // The arrow switches use an optional call, so they do nothing on a platform that lacks the
  // method.
  return (
    <Section title="Alerts, arrows, direction, exit">
      <Card name="alert" onPress={() => showAlert('Leave without saving?', true)} />
      <Card
        name="alerts"
        onPress={() => {
          // Both are asked for in the same press, without waiting for an answer to the first. The
          // first must be answered by a button, while the second may also be dismissed.
          showAlert('First question');
          showAlert('Second question', true);
        }}
      />
      <Card name="arrowsOff" onPress={() => UIManager.setDpadEnabled?.(false)} />
      <Card
        name="arrowsOn"
        hasTVPreferredFocus={false}
        onPress={() => UIManager.setDpadEnabled?.(true)}
      />
      <Card
        name="direction"
        onPress={() => {
          // Flips the direction in force at the time of the press, so a second press after the
          // restart turns it back.
          I18nManager.forceRTL(!I18nManager.isRTL);
          // Comes after the flip, because a forced direction takes effect only when the app starts
          // again.
          restartApp();
        }}
      />
      <Card name="exit" onPress={() => BackHandler.exitApp()} />
    </Section>
  );
}

/**
 * Sizes here decide what the sections show: the scrolling frames must stay narrower than their
 * cards together, and the long list needs its fixed height to scroll by itself.
 */
const styles = StyleSheet.create({
  section: { marginBottom: 26 },
  title: { color: '#a6a8b8', fontSize: 18, fontFamily: 'sans-serif', marginVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  scroller: { width: 1500, paddingVertical: 8 },
  box: { flexDirection: 'row', padding: 8, borderWidth: 1, borderColor: '#7a5cff', marginEnd: 18 },
  hidden: { display: 'none' },
  transparent: { opacity: 0 },
  cover: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, backgroundColor: '#1c1d25' },
  touchable: { width: 210, height: 96, marginEnd: 18, padding: 16, backgroundColor: '#2c2e3a' },
  pressed: { backgroundColor: '#7a5cff' },
  list: { height: 300, flexGrow: 0 },
  gap: { width: 22 },
  steered: { flexGrow: 0 },
  email: { width: 120 },
  text: {
    width: 210,
    height: 96,
    marginEnd: 18,
    padding: 16,
    color: '#fff',
    fontSize: 20,
    backgroundColor: '#2c2e3a',
  },
});
