import { StyleSheet, Text, View } from 'react-native';
import type { PartitionType } from '../../../data/user/partitions/types';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { FocusIndicator } from '../../../ui/components/cards/FocusIndicator';

type Props = {
  partition: PartitionType;
  isSelected: boolean;
  onPress: () => void;
  onFocusChange: (isFocused: boolean) => void;
};

/** One type of what can be chosen. */
export const PartitionTab = ({ partition, isSelected, onPress, onFocusChange }: Props) => (
  <FocusableElement
    // By the key that its choices are held under: an option may have the name of a type.
    focusKey={`${FocusKeys.PARTITIONS}-${partition.mappingKey}`}
    accessibilityLabel={partition.displayName}
    isFocusRestorable={false}
    onEnterPress={onPress}
    onFocusChange={onFocusChange}
  >
    {(focused) => (
      <FocusIndicator focused={focused} color={theme.PRIMARY_COLOR} style={styles.frame}>
        <View style={[styles.tab, isSelected && styles.selected]}>
          <Text style={[styles.text, (isSelected || focused) && styles.strong]}>
            {partition.displayName}
          </Text>
          {/* Keeps the tab as wide as it is in bold. */}
          <Text aria-hidden style={[styles.text, styles.strong, styles.measure]}>
            {partition.displayName}
          </Text>
        </View>
      </FocusIndicator>
    )}
  </FocusableElement>
);

const styles = StyleSheet.create({
  frame: {
    borderWidth: Styles.BORDER,
    borderColor: theme.WHITE_COLOR,
    padding: Styles.PADDING_SMALLER,
  },
  tab: {
    marginHorizontal: em(0.4),
    borderBottomWidth: Styles.BORDER,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: theme.PRIMARY_COLOR },
  text: {
    color: theme.BLACK_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE,
    textAlign: 'center',
    opacity: 0.6,
  },
  strong: { fontWeight: 'bold', opacity: 1 },
  measure: { height: 0, opacity: 0 },
});
