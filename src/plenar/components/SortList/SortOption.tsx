import { StyleSheet, Text, View } from 'react-native';
import { DefaultNavigationWrapper } from '../../context/DefaultNavigationWrapper';
import { useTheme } from '../../ThemeProvider';
import { Colors, Direction } from '../../theme';
import { FocusRow } from '../Panel/FocusRow';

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
  const { colors, direction, tertiaryCtaFontSize: fontSize } = useTheme();
  const isRightToLeft = direction === Direction.RTL;
  const { isActive, text } = sortItem;
  return (
    <DefaultNavigationWrapper onPress={() => handleSort?.(sortItem)}>
      <FocusRow>
        <View
          style={[
            styles.mark,
            isRightToLeft ? { marginLeft: SPACE } : { marginRight: SPACE },
            { backgroundColor: isActive ? colors.primary : Colors.WHITE },
          ]}
        >
          {isActive && <View style={styles.dot} />}
        </View>
        <Text style={[styles.text, { fontSize }]}>{text}</Text>
      </FocusRow>
    </DefaultNavigationWrapper>
  );
}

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
  text: { color: Colors.WHITE, flexShrink: 1 },
});
