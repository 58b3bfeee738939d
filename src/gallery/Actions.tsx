import { StyleSheet, Text, View } from 'react-native';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';

type Props = {
  focusKey: string;
  /** What each button does, by its text; a row for each record. */
  rows: Record<string, () => void>[];
};

/** Rows of buttons below what a page shows; the first one has focus. */
export const Actions = ({ focusKey, rows }: Props) => (
  <FocusContainer focusKey={focusKey}>
    {rows.map((row, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: rows keep their place
      <View key={index} style={styles.row}>
        {Object.entries(row).map(([name, act], place) => (
          <FocusableElement
            key={name}
            focusKey={`${focusKey}-${name}`}
            forceFocus={index + place === 0}
            onEnterPress={act}
          >
            {(focused) => <Text style={[styles.action, focused && styles.focused]}>{name}</Text>}
          </FocusableElement>
        ))}
      </View>
    ))}
  </FocusContainer>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: Styles.GUTTER_SMALL },
  action: {
    color: theme.TEXT_COLOR,
    fontSize: Styles.FONT_SIZE,
    padding: Styles.GUTTER_SMALL,
    borderRadius: Styles.GUTTER_SMALL,
  },
  focused: { color: theme.BLACK_COLOR, backgroundColor: theme.WHITE_COLOR },
});
