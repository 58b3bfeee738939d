/*
 * Draws one row of text with an optional tick, and leaves it to the caller to say whether the row
 * is in focus or selected. Focus decides the ground and outranks selection in the colour, while
 * weight and tick follow selection alone, so a selected row can still be told apart in focus.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import { Color } from '../../theme/Color';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

/** Of the ground that these rows stand on. */
export const panelColor = Color.withOpacity(theme.BACKGROUND_COLOR, 0xa5 / 0xff);

const TICK_SIZE = 20;

type Props = {
  text: string;
  isFocused: boolean;
  isSelected: boolean;
  /** What is selected here is what holds, and says so. */
  hasTick?: boolean;
  /**
   * Undefined falls back to the theme's primary font, so callers can pass it for rows without a
   * font of their own.
   */
  fontFamily?: string;
};

/**
 * Focus is asked first, because the white of a selected row would vanish on the white ground of a
 * focused one.
 */
const getColor = ({ isFocused, isSelected }: Props) => {
  if (isFocused) return theme.BLACK_COLOR;
  return isSelected ? theme.WHITE_COLOR : theme.TEXT_COLOR;
};

/** One of several things to choose from, over the picture. */
export function OptionRow(props: Props) {
  const { text, isFocused, isSelected, hasTick = false, fontFamily = theme.PRIMARY_FONT } = props;
  const color = getColor(props);
  return (
    <View style={[styles.row, isFocused && styles.focused]}>
      <Text
        numberOfLines={1}
        style={[
          styles.text,
          !isFocused && Styles.TEXT_SHADOW,
          { color, fontFamily, fontWeight: isSelected ? '300' : 'normal' },
        ]}
      >
        {text}
      </Text>
      {hasTick && isSelected && (
        <Icon name={IconName.TICK} width={TICK_SIZE} height={TICK_SIZE} fill={color} />
      )}
    </View>
  );
}

/**
 * The text may shrink, so a long label is cut short and leaves room for the tick.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: Styles.GUTTER_SMALL,
    paddingVertical: em(0.4),
    paddingHorizontal: Styles.GUTTER,
    borderRadius: 10,
  },
  focused: { backgroundColor: theme.WHITE_COLOR },
  text: { flexShrink: 1, fontSize: em(1.2) },
});
