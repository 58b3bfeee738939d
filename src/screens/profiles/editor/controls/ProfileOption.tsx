/*
 * Draws one row of the editor, with the name on one side and either the value or an arrow on the
 * other. A press hands the row's description back through onEnterPress, without the selected
 * value, and the row itself changes nothing. The arrow replaces the value when the value is picked
 * on a second screen or when selected is null.
 */
import { StyleSheet, View } from 'react-native';
import { FocusableElement } from '../../../../focus/FocusableElement';
import { FocusKeys } from '../../../../focus/focusKeys';
import { useTranslate } from '../../../../i18n/TranslationContext';
import { Icon } from '../../../../icons/Icon';
import { IconName } from '../../../../icons/IconName';
import { Styles } from '../../../../theme/styles';
import { theme } from '../../../../theme/theme';
import { Text } from '../../../../ui/components/Text';
import type { ProfileFieldItem } from '../profileFields';
import { InputType } from '../vocabulary';
import { ROW_WIDTH, rowStyles } from './styles';
import { getValueText } from './valueText';

/** What a press tells the editor of its row. */
export type PressedField = Omit<ProfileFieldItem, 'selected' | 'onEnterPress'>;

type Props = Omit<ProfileFieldItem, 'onEnterPress'> & {
  onEnterPress: (field: PressedField) => void;
  forceFocus?: boolean;
};

/**
 * KeyboardOption builds its key here too, so a row is found by its label whichever control draws
 * it. Two rows with one label would share a key.
 */
export const getOptionKey = (label: string) => `${FocusKeys.PROFILE_OPTION}-${label}`;

/** One field of the editor: its name and its value. */
export function ProfileOption({ selected, onEnterPress, forceFocus = false, ...field }: Props) {
  const { translate } = useTranslate();
  const name = translate(field.label);
  // Only null leads on, not undefined: a field without a value yet, such as a missing profile
  // type, shows an empty text and no arrow.
  const leadsOn = field.type === InputType.SECOND_SCREEN || selected === null;
  // An empty value also keeps the spoken label down to the name alone.
  const value = leadsOn ? '' : getValueText(selected);
  return (
    <FocusableElement
      focusKey={getOptionKey(field.label)}
      forceFocus={forceFocus}
      enableParallax={false}
      accessibilityLabel={value ? `${name} ${value}` : name}
      onEnterPress={() => onEnterPress(field)}
    >
      {(focused) => (
        <View style={[rowStyles.row, styles.row, focused && rowStyles.focusedRow]}>
          <Text numberOfLines={1} style={[rowStyles.text, focused && rowStyles.focusedText]}>
            {name}
          </Text>
          {leadsOn ? (
            <Icon
              name={IconName.RIGHT_ARROW}
              width={Styles.FONT_SIZE_TITLE}
              height={Styles.FONT_SIZE_TITLE}
              fill={focused ? theme.BLACK_COLOR : theme.WHITE_COLOR}
            />
          ) : (
            <Text numberOfLines={1} style={[rowStyles.text, focused && rowStyles.focusedText]}>
              {value}
            </Text>
          )}
        </View>
      )}
    </FocusableElement>
  );
}

const styles = StyleSheet.create({ row: { width: ROW_WIDTH } });
