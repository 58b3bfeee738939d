/*
 * Draws an icon, a text field and optional buttons in one underlined row. Two kinds of focus meet
 * here: the element around the field takes that of the remote, and pressing enter on it passes the
 * keyboard's to the input. When the outer focus leaves, the input is blurred as well, so typing
 * doesn't go on in a field that is no longer lit.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { FocusableElement } from '../../../focus/FocusableElement';
import { useTheme } from '../../ThemeProvider';
import { Colors } from '../../theme';
import { Search as SearchIcon } from '../icons/icons';

const ICON_SIZE = 18;

type Props = {
  /** Shown while the field is empty. */
  placeholder?: string;
  /** Told the whole text after each change. */
  onChange: (text: string) => void;
  buttonList?: ReactNode;
  defaultValue?: string;
};

/** The field that a search is typed into. The text is its own from the first letter on. */
export function Search({ placeholder, onChange, buttonList, defaultValue }: Props) {
  const { fonts, paragraphFontSize } = useTheme();
  // The input is marked as not focusable and the element around it stands in for it, so it is
  // focused and blurred by hand through this ref.
  const input = useRef<TextInput>(null);
  const font = { fontFamily: fonts.secondaryName, fontSize: paragraphFontSize };
  // The input is uncontrolled, so a later default value doesn't replace what has been typed.
  // Changes are passed on without delay or grouping: five letters typed one by one are five calls.
  return (
    <View style={styles.row}>
      <SearchIcon width={ICON_SIZE} height={ICON_SIZE} fill={Colors.WHITE} />
      <FocusableElement
        onEnterPress={() => input.current?.focus()}
        onFocusChange={(hasFocus) => !hasFocus && input.current?.blur()}
        style={styles.field}
        disableZoom
      >
        {(hasFocus) => (
          <TextInput
            ref={input}
            focusable={false}
            defaultValue={defaultValue}
            placeholder={placeholder}
            placeholderTextColor={Colors.GREY}
            onChangeText={onChange}
            style={[styles.input, font, hasFocus && styles.focused]}
          />
        )}
      </FocusableElement>
      {buttonList}
    </View>
  );
}

/**
 * The field takes the width that the icon and the buttons leave, and the input fills the field.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: '100%',
    borderBottomWidth: 1,
    borderColor: Colors.GREY,
  },
  field: { flex: 1 },
  input: {
    width: '100%',
    paddingVertical: 10,
    paddingHorizontal: 8,
    color: Colors.GREY,
    backgroundColor: 'transparent',
  },
  focused: { backgroundColor: 'rgba(255, 255, 255, 0.15)' },
});
