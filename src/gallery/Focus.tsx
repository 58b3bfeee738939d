/*
 * Lays out 12 rows of 20 focusable cards and records which of them React renders, so that a test
 * can see how much a move of focus redraws. Each card's profiler adds its name to one shared list,
 * which the test control hands over. A press on a card of the grid mounts a layer that asks for
 * the focus, and the layer's own button takes it away again.
 */
import { Profiler, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { registerTestControl } from '../device/testing';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';

const ROWS = Array.from({ length: 12 }, (_, row) => row);
const CARDS = Array.from({ length: 20 }, (_, card) => card);

/** The cards that React has drawn since a test last asked. */
const drawn: string[] = [];
// `splice(0)` returns the names and empties the same array in one step, so a call covers just the
// time since the one before. The profilers push into that very array, so it mustn't be replaced.
registerTestControl('focusPage', { takeDrawn: () => drawn.splice(0) });

/**
 * A name is added at each commit that renders something inside its card, so it can stand in the
 * list repeatedly. React's ordinary production builds leave profiling out, and the list then stays
 * empty.
 */
const Card = ({ name, onPress }: { name: string; onPress?: () => void }) => (
  <Profiler id={name} onRender={(id) => drawn.push(id)}>
    <FocusableElement focusKey={name} onEnterPress={onPress} style={styles.card}>
      {(focused) => (
        <View style={[styles.face, focused && styles.faceFocused]}>
          <Text style={[styles.name, focused && styles.nameFocused]}>{name}</Text>
        </View>
      )}
    </FocusableElement>
  </Profiler>
);

/** Lies over the page and keeps focus in, until its button closes it. */
function Layer({ onClose }: { onClose: () => void }) {
  return (
    <View style={styles.layer} trapFocusUp trapFocusDown trapFocusLeft trapFocusRight>
      <FocusContainer focusKey="LAYER" isFocusBoundary shouldStealFocus>
        <Card name="close" onPress={onClose} />
      </FocusContainer>
    </View>
  );
}

/** Rows of cards as a page has them, and a layer over them. */
export function Focus() {
  // The layer exists only while this is true, so every opening mounts a new container that asks
  // for the focus.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      {ROWS.map((row) => (
        <FocusContainer key={row} focusKey={`row-${row}`}>
          <View style={styles.row}>
            {CARDS.map((card) => (
              <Card key={card} name={`${row}-${card}`} onPress={() => setIsOpen(true)} />
            ))}
          </View>
        </FocusContainer>
      ))}
      {isOpen && <Layer onClose={() => setIsOpen(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'scroll', padding: Styles.GUTTER_SMALL },
  card: { marginEnd: Styles.GUTTER_SMALL },
  face: {
    width: Styles.CARD_WIDTH / 2,
    height: Styles.CARD_HEIGHT / 2,
    marginEnd: Styles.GUTTER_SMALL,
    borderRadius: Styles.GUTTER_SMALL,
    backgroundColor: theme.DARK_GREY_COLOR,
    justifyContent: 'center',
    alignItems: 'center',
  },
  faceFocused: { backgroundColor: theme.WHITE_COLOR },
  name: { color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE_SMALL },
  nameFocused: { color: theme.BLACK_COLOR },
  layer: {
    position: 'absolute',
    top: Styles.GUTTER_LARGE,
    left: Styles.GUTTER_LARGE,
    padding: Styles.GUTTER_LARGE,
    backgroundColor: theme.NERO_COLOR,
  },
});
