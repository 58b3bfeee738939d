/*
 * Draws one choice of a panel as a focusable row. Gaining focus reports the index, by which the
 * panel scrolls, and a press reports the value, which the panel's owner handles.
 */
import { View } from 'react-native';
import { FocusableElement } from '../../../../focus/FocusableElement';
import { FocusKeys } from '../../../../focus/focusKeys';
import { Text } from '../../../../ui/components/Text';
import type { Choice, FieldValue } from '../profileFields';
import { rowStyles } from './styles';

type Props = Choice & {
  /**
   * Position in the list; it is also part of the focus key, so that equal values stay apart.
   */
  index: number;
  forceFocus: boolean;
  /**
   * Called on gaining focus only, never on losing it.
   */
  onFocus: (index: number) => void;
  onEnterPress: (value: FieldValue) => void;
  headerLabel: string;
};

/** One choice of the panel. */
export const SlideoutItem = ({
  label,
  value,
  index,
  forceFocus,
  onFocus,
  onEnterPress,
  headerLabel,
}: Props) => (
  <FocusableElement
    focusKey={`${FocusKeys.SLIDEOUT_OPTION}-${value}-${index}`}
    forceFocus={forceFocus}
    enableParallax={false}
    accessibilityLabel={`${headerLabel} ${label}`}
    onFocusChange={(isFocused) => isFocused && onFocus(index)}
    onEnterPress={() => onEnterPress(value)}
  >
    {(focused) => (
      <View
        style={[rowStyles.row, focused ? rowStyles.focusedRow : { backgroundColor: undefined }]}
      >
        <Text numberOfLines={1} style={[rowStyles.text, focused && rowStyles.focusedText]}>
          {label}
        </Text>
      </View>
    )}
  </FocusableElement>
);
