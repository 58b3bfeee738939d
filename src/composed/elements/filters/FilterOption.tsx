/*
 * Draws one option as a focusable line and reports to its parent, which scrolls to the line on
 * focus and toggles the option on a press. It holds no choice of its own: the tick comes from the
 * item.
 */
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { useLabels } from '../../../i18n/useLabels';
import { getText } from '../../../plenar/utils';
import type { FilterOptionRecord } from './filterState';
import { OptionLine } from './OptionLine';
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
  // The fallback gives the key, the test id and the spoken label a string in any case. The index
  // in the focus key tells apart options with the same words.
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
      {(focused) => <OptionLine text={text} focused={focused} isActive={isActive} />}
    </FocusableElement>
  );
}
