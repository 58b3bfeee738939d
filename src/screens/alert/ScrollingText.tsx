import { type ReactNode, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { TVEventKeys } from '../../focus/remoteKeys';
import { useKeyPress } from '../../focus/useKeyPress';
import { Styles } from '../../theme/styles';

/** Of the height in sight, so that the viewer finds the line again. */
const STEP = 0.5;

const readHeight = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.height;

/** A text of any length: up and down scroll it while the buttons below it keep the focus. */
export function ScrollingText({ children }: { children: ReactNode }) {
  const scroller = useRef<ScrollView>(null);
  const position = useRef(0);
  const heights = useRef({ text: 0, inSight: 0 });

  useKeyPress((key) => {
    const direction = { [TVEventKeys.up]: -1, [TVEventKeys.down]: 1 }[key ?? ''];
    const { text, inSight } = heights.current;
    if (!direction || text <= inSight) return;
    const next = position.current + direction * inSight * STEP;
    position.current = Math.max(0, Math.min(next, text - inSight));
    scroller.current?.scrollTo({ y: position.current, animated: true });
  });

  return (
    <ScrollView
      ref={scroller}
      style={styles.text}
      showsVerticalScrollIndicator={false}
      onLayout={(event) => {
        heights.current.inSight = readHeight(event);
      }}
    >
      <View
        onLayout={(event) => {
          heights.current.text = readHeight(event);
        }}
      >
        {children}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ text: { flexGrow: 0, marginTop: Styles.GUTTER_BIG } });
