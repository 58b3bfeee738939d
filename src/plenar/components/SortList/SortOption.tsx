/*
 * Draws one order as a round mark with a text, and hands back the whole item when pressed. The
 * navigation wrapper must stay outside the row, which takes its light from that wrapper's focus.
 */
import { StyleSheet, View } from 'react-native';
import { DefaultNavigationWrapper } from '../../context/DefaultNavigationWrapper';
import { useTheme } from '../../ThemeProvider';
import { Colors, Direction } from '../../theme';
import { PanelRow, PanelText } from '../Panel/PanelRow';

/**
 * The field and direction are what a press sends on; the text is what is shown. The label isn't
 * drawn here: it is the name by which MappedSortList looks up a text.
 */
export type SortItem = {
  field?: string;
  direction?: string;
  text?: string;
  label?: string;
  /** The order that is in force. */
  isActive?: boolean;
};

type Props = { sortItem: SortItem; handleSort?: (sortItem: SortItem) => void };

export function SortOption({ sortItem, handleSort }: Props) {
  const { colors, direction } = useTheme();
  const isRightToLeft = direction === Direction.RTL;
  const { isActive, text } = sortItem;
  // The active order has a circle in the primary colour with a white dot in it, the others a plain
  // white circle. The gap lies on the side towards the text.
  return (
    <DefaultNavigationWrapper onPress={() => handleSort?.(sortItem)}>
      <PanelRow>
        <View
          style={[
            styles.mark,
            isRightToLeft ? { marginLeft: SPACE } : { marginRight: SPACE },
            { backgroundColor: isActive ? colors.primary : Colors.WHITE },
          ]}
        >
          {isActive && <View style={styles.dot} />}
        </View>
        <PanelText>{text}</PanelText>
      </PanelRow>
    </DefaultNavigationWrapper>
  );
}

/**
 * Read during rendering, when the module has long been loaded, so it may stand below the
 * component.
 */
const SPACE = 10;

const styles = StyleSheet.create({
  mark: {
    width: 15,
    height: 15,
    borderRadius: 7.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.WHITE },
});
