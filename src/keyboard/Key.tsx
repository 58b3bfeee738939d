/*
 * Draws one key and puts it within reach of focus. WrappedKey decides whether the key appears, how
 * wide it grows and whether it can be pressed, then hands the focus state to Key, which picks an
 * icon or a text and reads shift, caps lock and language from the context. Both are memoised, so a
 * press redraws only the keys whose properties or context changed; handlers made anew on each
 * render would undo that.
 */
import { memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusableElement } from '../focus/FocusableElement';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/IconName';
import { em } from '../theme/em';
import { Styles } from '../theme/styles';
import { KEYBOARD_ID } from '../theme/testIds';
import { theme } from '../theme/theme';
import { Text } from '../ui/components/Text';
import { SPECIAL_KEYS_ICON_MAP } from './constants';
import { CustomKeyboardContext } from './contexts';
import {
  getKeyAccessibilityLabel,
  getKeyText,
  isDoubleSizedKey,
  isLockKey,
  isMultiCharacterKey,
  isShiftKey,
} from './keys';

const IconKey = ({ name, focused }: { name: IconName; focused: boolean }) => (
  <Icon
    name={name}
    width={Styles.FONT_SIZE_BIG}
    height={Styles.FONT_SIZE_BIG}
    fill={focused ? theme.BLACK_COLOR : theme.WHITE_COLOR}
  />
);

/** A key's face. */
const Key = memo(function Key({ keyValue, focused }: { keyValue: string; focused: boolean }) {
  // Read in the face rather than in WrappedKey, so a shift or language change gets past the memo
  // and redraws the faces alone.
  const { currentKeyboardLanguage, isShiftActive, isCapsLockActive } =
    useContext(CustomKeyboardContext);
  const isActive =
    (isShiftKey(keyValue) && isShiftActive) || (isLockKey(keyValue) && isCapsLockActive);
  // A key without an entry in the map is drawn as text.
  const icon = SPECIAL_KEYS_ICON_MAP[keyValue];
  return (
    <View
      style={[
        styles.face,
        isDoubleSizedKey(keyValue) && styles.large,
        isMultiCharacterKey(keyValue) && styles.multiCharacter,
        isActive && styles.active,
        focused && styles.focused,
      ]}
    >
      {icon ? (
        <IconKey name={icon} focused={focused} />
      ) : (
        <Text style={[styles.text, focused && styles.textFocused]}>
          {getKeyText(keyValue, currentKeyboardLanguage)}
        </Text>
      )}
    </View>
  );
});

type Props = {
  keyValue: string;
  /**
   * Made from row and column, not from the character, so a key keeps its focus when another
   * language or a candidate changes what it shows.
   */
  focusKey: string;
  /** Keeps its identity, so that a press draws no other key again. */
  onPress: (key: string) => void;
  disabled: boolean;
  /** Takes the rest of its row. */
  shouldStretch: boolean;
  /**
   * Set for all fields but those for e-mail addresses.
   */
  shouldHideMultiCharacter: boolean;
};

/** A key in its place, within reach of the remote. */
export const WrappedKey = memo(function WrappedKey({
  keyValue,
  focusKey,
  onPress,
  disabled,
  shouldStretch,
  shouldHideMultiCharacter,
}: Props) {
  // Leaves no gap: the place and its margin go too, and the row closes up.
  if (shouldHideMultiCharacter && isMultiCharacterKey(keyValue)) return null;
  return (
    <View style={[styles.place, shouldStretch && styles.stretched, disabled && styles.disabled]}>
      <FocusableElement
        focusKey={focusKey}
        disabled={disabled}
        testID={`${KEYBOARD_ID.CHARACTER_PREFIX}${keyValue}`}
        accessibilityLabel={getKeyAccessibilityLabel(keyValue)}
        onEnterPress={() => onPress(keyValue)}
        style={styles.element}
      >
        {(focused) => <Key keyValue={keyValue} focused={focused} />}
      </FocusableElement>
    </View>
  );
});

const KEY_WIDTH = em(3);
/** Five rows of them fit into the band at the bottom of the screen. */
const KEY_HEIGHT = em(2.7);
/**
 * Stands on each side of a key, so neighbours are two gaps apart. A large key is 2 * (3 + 0.2) =
 * 6.4 em wide, exactly two keys and the space between them.
 */
const GAP = em(0.2);

/**
 * In the face's list, later styles win, so focus replaces the background. The border has its width
 * at all times and `active` changes only its colour, which keeps the key's size steady.
 */
const styles = StyleSheet.create({
  place: { margin: GAP },
  stretched: { flexGrow: 1 },
  disabled: { opacity: Styles.BUTTON_DISABLED_OPACITY },
  element: { flexGrow: 1 },
  face: {
    minWidth: KEY_WIDTH,
    height: KEY_HEIGHT,
    borderRadius: Styles.BORDER_RADIUS_BIGGER,
    borderWidth: Styles.BORDER_SMALL,
    borderColor: theme.HIDDEN,
    backgroundColor: theme.WHITE_TRANSLUCENT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  large: { minWidth: 2 * (KEY_WIDTH + GAP) },
  multiCharacter: { paddingHorizontal: Styles.PADDING_SMALL },
  active: { borderColor: theme.WHITE_COLOR },
  focused: { backgroundColor: theme.WHITE_COLOR },
  // A bracket shows the side that it types.
  text: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_BIG, writingDirection: 'ltr' },
  textFocused: { color: theme.BLACK_COLOR },
});
