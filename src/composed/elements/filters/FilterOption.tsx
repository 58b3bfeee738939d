import { Text, View } from 'react-native';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { useLabels } from '../../../i18n/useLabels';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { getText } from '../../../plenar/utils';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import type { FilterOptionRecord } from './filterState';
import { styles } from './styles';

type Props = {
  item: FilterOptionRecord;
  index: number;
  toggleFilter: (option: FilterOptionRecord) => void;
  onFocus: (index: number) => void;
};

/** One value to filter by, ticked when the page was made with it. */
export function FilterOption({ item, index, toggleFilter, onFocus }: Props) {
  const { text: literalText, label, isActive } = item;
  const labels = useLabels(label ? [label] : []);
  const text = getText(literalText, labels, label) ?? '';
  return (
    <FocusableElement
      focusKey={`${FocusKeys.FILTER_OPTION}-${text}-${index}`}
      testID={`${text}-button${isActive ? '-selected' : ''}`}
      accessibilityLabel={text}
      forceFocus={index === 0}
      onFocusChange={(isFocused) => isFocused && onFocus(index)}
      onEnterPress={() => toggleFilter(item)}
      disableZoom
      style={styles.option}
    >
      {(focused) => {
        const color = focused ? theme.BLACK_COLOR : theme.WHITE_COLOR;
        return (
          <View style={[styles.line, focused && styles.lineInFocus]}>
            <Text numberOfLines={1} style={[styles.optionText, { color }]}>
              {text}
            </Text>
            {isActive && (
              <Icon
                name={IconName.TICK}
                width={Styles.FONT_SIZE_BIGGER}
                height={Styles.FONT_SIZE_BIGGER}
                fill={color}
              />
            )}
          </View>
        );
      }}
    </FocusableElement>
  );
}
