/*
 * Draws a row of tabs that scrolls sideways between two arrows. The scroll view reports its width,
 * content and scrolling to useStrip, which answers with the arrows to show and the functions that
 * move the strip. The selection belongs to the caller: a press reports an index, and the underline
 * moves once that index comes back as a prop.
 */
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DefaultNavigationWrapper, useHasFocus } from '../../context/DefaultNavigationWrapper';
import { useTheme } from '../../ThemeProvider';
import { Colors, Direction } from '../../theme';
import { ArrowLeft, ArrowRight } from '../icons/icons';
import { useStrip } from './useStrip';

const ARROW_SIZE = 16;

/** Lights up what has the focus. */
const Lit = ({ children }: { children?: ReactNode }) => (
  <View style={[styles.fill, useHasFocus() && styles.lit]}>{children}</View>
);

type ArrowProps = { isShown: boolean; pointsLeft: boolean; onPress: () => void };

/**
 * A hidden arrow is disabled and empty but keeps its wrapper and its width of 50. Were it left
 * out, the strip between the arrows would change its width each time one came or went.
 */
function ArrowButton({ isShown, pointsLeft, onPress }: ArrowProps) {
  const Arrow = pointsLeft ? ArrowLeft : ArrowRight;
  return (
    <DefaultNavigationWrapper disabled={!isShown} onPress={onPress} wrapperStyle={styles.button}>
      <Lit>{isShown && <Arrow width={ARROW_SIZE} height={ARROW_SIZE} fill={Colors.WHITE} />}</Lit>
    </DefaultNavigationWrapper>
  );
}

type Props = {
  /** Drawn, each with a key. */
  items: ReactElement[];
  selectedItemIndex?: number;
  onSelect: (index: number) => void;
  /**
   * The arrows stay by default, even where they lead nowhere. With this set, the one for going
   * back is hidden at the start, and the next prop does the same for the end.
   */
  hideArrowOnStart?: boolean;
  hideArrowOnEnd?: boolean;
  /**
   * May be called again and again while the strip stands at its end, as each check there calls it,
   * so the caller must bear repeats. The same holds for fetchAdjacent at the start.
   */
  fetchNext?: () => void;
  fetchAdjacent?: () => void;
};

/** A strip of tabs between two arrows that move it by its own width. */
export function Tabs({ hideArrowOnStart = false, hideArrowOnEnd = false, ...props }: Props) {
  // The selected index is optional. Left out, no tab is underlined and the strip isn't centred on
  // one.
  const { items, selectedItemIndex, onSelect, fetchNext, fetchAdjacent } = props;
  const { colors, direction } = useTheme();
  const isRightToLeft = direction === Direction.RTL;
  const { strip, hasBack, hasForward, goBack, goForward, handleScroll, handleSize } = useStrip({
    isRightToLeft,
    selectedItemIndex,
    itemCount: items.length,
    hideArrowOnStart,
    hideArrowOnEnd,
    fetchNext,
    fetchAdjacent,
  });
  // The button for going back comes first in the row whatever the direction. Only its picture
  // changes: it points left in left-to-right reading and right otherwise, and the forward one does
  // the opposite.
  return (
    <View style={styles.row}>
      <ArrowButton isShown={hasBack} pointsLeft={!isRightToLeft} onPress={goBack} />
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        onScroll={({ nativeEvent }) => handleScroll(nativeEvent)}
        onLayout={({ nativeEvent }) => handleSize({ width: nativeEvent.layout.width })}
        onContentSizeChange={(content) => handleSize({ content })}
        contentContainerStyle={styles.tabs}
      >
        {items.map((item, index) => (
          <DefaultNavigationWrapper key={item.key} onPress={() => onSelect(index)}>
            <Lit>
              {item}
              <View
                style={[
                  styles.underline,
                  index === selectedItemIndex && { backgroundColor: colors.primary },
                ]}
              />
            </Lit>
          </DefaultNavigationWrapper>
        ))}
      </ScrollView>
      <ArrowButton isShown={hasForward} pointsLeft={isRightToLeft} onPress={goForward} />
    </View>
  );
}

/**
 * Each tab has the underline's height of 3, coloured or not, so a new selection doesn't shift the
 * texts.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch', width: '100%' },
  button: { width: 50 },
  fill: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  lit: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  tabs: { gap: 24 },
  underline: { alignSelf: 'stretch', height: 3 },
});
