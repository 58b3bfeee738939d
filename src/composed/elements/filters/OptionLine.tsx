/*
 * Draws the words of an option and its tick, and leaves focus and presses to the component around
 * it.
 */
import { View } from 'react-native';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { Text } from '../../../ui/components/Text';
import { styles } from './styles';

/**
 * Without isActive the line has no tick.
 */
type Props = { text: string; focused: boolean; isActive?: boolean };

/** How one option of a panel looks, ticked while it is in force. */
export function OptionLine({ text, focused, isActive }: Props) {
  // Words and tick share this colour, so both change together when the line gains or loses focus.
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
}
