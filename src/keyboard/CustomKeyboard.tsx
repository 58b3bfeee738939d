/*
 * Keeps the text being typed and turns key presses into edits of it. A press from Keyboard reaches
 * `handleKeyPress`, which submits on an enter key and otherwise runs the latest text through
 * `edit`, stores it, reports it and returns it for the candidate lookup. The text is held twice,
 * as state for drawing and as a ref for the next press, and a new payload resets both. Enter and
 * Back end in the same function, which submits the text and closes the overlay.
 */
import { useCallback, useContext, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusContainer } from '../focus/FocusContainer';
import { TRAP_FOCUS_ALL_DIRECTIONS } from '../focus/focusKeys';
import { Color } from '../theme/Color';
import { em } from '../theme/em';
import { Styles } from '../theme/styles';
import { KEYBOARD_ID } from '../theme/testIds';
import { theme } from '../theme/theme';
import { LinearGradient } from '../ui/components/LinearGradient';
import { Text } from '../ui/components/Text';
import { useOverlayBackKey } from '../ui/overlays/useOverlayBackKey';
import { typeKey } from './accents';
import { SPECIAL_KEYS } from './constants';
import {
  CustomKeyboardContext,
  type KeyboardOverlayPayload,
  KeyboardOverlayTypes,
  useKeyboardOverlay,
} from './contexts';
import { getInputPreviewText } from './inputPreview';
import { Keyboard, type KeySource } from './Keyboard';
import { addChar, deleteLastChar, isEnterKey, isSpecialKey, replaceLastWord } from './keys';

/** The text as typed so far; each opening starts from the field's own. */
function useTypedText(payload?: KeyboardOverlayPayload) {
  const [text, setText] = useState('');
  // Two presses may come before the first one is drawn.
  const latest = useRef('');
  // Must keep its identity: the layout effect below depends on it, and a new function on each
  // render would reset the typed text each time.
  const change = useCallback((next: string) => {
    // Takes effect at once, unlike the state. With `a` and `b` pressed before a redraw, the second
    // press reads `a` here and makes `ab`; from the state it would make `b`.
    latest.current = next;
    setText(next);
  }, []);
  /** The last key was an accent whose letter is still to come. */
  const isAccentOpen = useRef(false);
  // Runs before the screen is painted, so the text of the previous field does not flash up. It
  // follows the identity of the payload: a new object resets the text even if its contents are
  // equal.
  useLayoutEffect(() => {
    isAccentOpen.current = false;
    change(payload?.initialValue ?? '');
  }, [payload, change]);
  return { text, latest, change, isAccentOpen };
}

/** The keyboard, with a preview of the text when it fills the screen. */
export function CustomKeyboard() {
  const { closeKeyboardOverlay, isKeyboardOverlayOpen, payloadData } = useKeyboardOverlay();
  const { inputType, onChange, onSubmit, overlayType, placeholder, secureTextEntry } =
    payloadData ?? {};
  const { text, latest, change, isAccentOpen } = useTypedText(payloadData);

  // Uses `releaseBackKey`, which is declared further down. That works because this runs on a
  // press, after the render has finished; calling it during the render would throw.
  const submitAndClose = () => {
    // First, as what the field does with its text may lead to another screen.
    releaseBackKey();
    // Reads the ref, so a letter pressed just before Enter is submitted even if it has not been
    // drawn.
    onSubmit?.(latest.current);
    closeKeyboardOverlay();
    return true;
  };
  const releaseBackKey = useOverlayBackKey(
    payloadData?.navigation,
    submitAndClose,
    // Not undefined, which stands for what is always shown.
    payloadData ?? false,
  );

  const { currentKeyboardLanguage } = useContext(CustomKeyboardContext);
  // Works out the new text without storing it. The accent flag is read and cleared first, so that
  // any key ends an open accent, and only a character typed on the screen can open one again.
  const edit = (text: string, key: string, source: KeySource) => {
    const before = { text, isAccentOpen: isAccentOpen.current };
    isAccentOpen.current = false;
    // Comes before the key tests, so a candidate is taken as a word whatever its characters are.
    if (source === 'candidate') return replaceLastWord(text, key);
    if (key === SPECIAL_KEYS.BACKSPACE) return deleteLastChar(text);
    // Special keys that have no text of their own change nothing; space goes on, to become a
    // character.
    if (isSpecialKey(key) && key !== SPECIAL_KEYS.SPACE) return text;
    const letter = key === SPECIAL_KEYS.SPACE ? ' ' : key;
    // A real keyboard has joined its accents already.
    if (source === 'realKeyboard') return addChar(text, letter);
    const typed = typeKey(before, letter, currentKeyboardLanguage);
    isAccentOpen.current = typed.isAccentOpen;
    return typed.text;
  };

  // Returns the text because Keyboard looks up candidates straight after the press, when its own
  // `currentValue` is still the old one.
  const handleKeyPress = (key: string, source: KeySource) => {
    if (isEnterKey(key)) {
      submitAndClose();
      return latest.current;
    }
    const next = edit(latest.current, key, source);
    change(next);
    // Called for each key but Enter, even when the text stayed the same.
    onChange?.(next);
    return next;
  };

  // Any other type, or no payload at all, gives the full-screen form.
  const isBottom = overlayType === KeyboardOverlayTypes.BOTTOM;
  const styles = isBottom ? bottomStyles : fullScreenStyles;
  return (
    <FocusContainer isFocusBoundary>
      <View
        {...TRAP_FOCUS_ALL_DIRECTIONS}
        style={[styles.container, { backgroundColor: Color.withOpacity(theme.PRIMARY_COLOR, 0.8) }]}
      >
        <LinearGradient
          colors={isBottom ? gradientColorBottom : gradientColorFullscreen}
          style={styles.gradient}
        >
          {!isBottom && (
            <View style={fullScreenStyles.previewArea}>
              <Text
                testID={KEYBOARD_ID.TEXT_PREVIEW}
                style={[fullScreenStyles.preview, !text && fullScreenStyles.placeholder]}
              >
                {getInputPreviewText(text, placeholder, secureTextEntry) || ' '}
              </Text>
            </View>
          )}
          <View testID={KEYBOARD_ID.KEYBOARD_CONTAINER} style={styles.keyArea}>
            <Keyboard
              currentValue={text}
              inputType={inputType}
              onKeyPress={handleKeyPress}
              isKeyboardOverlayOpen={isKeyboardOverlayOpen}
            />
          </View>
        </LinearGradient>
      </View>
    </FocusContainer>
  );
}

const gradientColorFullscreen = Color.gradientFrom(theme.BLACK_COLOR, [0.5, 0.7, 0.9, 0.9, 0.9]);
const gradientColorBottom = Color.gradientFrom(theme.BLACK_COLOR, [0.8, 0.9, 1]);

const { DEVICE_HEIGHT, DEVICE_WIDTH } = Styles;
const gradient = { flexGrow: 1, paddingHorizontal: Styles.PADDING_BIG };
/**
 * On the full screen this area has a flex of 3 against 2 for the preview, so the keys get about
 * three fifths of the height.
 */
const keyArea = { alignItems: 'center', paddingTop: Styles.GUTTER_SMALL } as const;

const fullScreenStyles = StyleSheet.create({
  container: { width: DEVICE_WIDTH, height: DEVICE_HEIGHT },
  // Older browsers share out only a height that is named.
  gradient: { ...gradient, height: DEVICE_HEIGHT },
  previewArea: { flex: 2, alignItems: 'center', justifyContent: 'flex-end' },
  preview: {
    width: '50%',
    paddingHorizontal: Styles.PADDING,
    borderRadius: Styles.BORDER_RADIUS,
    backgroundColor: theme.WHITE_COLOR,
    color: theme.BLACK_COLOR,
    fontSize: em(1.5),
    lineHeight: em(3),
    textAlign: 'justify',
  },
  placeholder: { color: theme.BLACK_TRANSLUCENT },
  keyArea: { ...keyArea, flex: 3 },
});

/**
 * A screen height of 1080 gives a band of 432.
 */
const BAND_HEIGHT = DEVICE_HEIGHT / 2.5;

const bottomStyles = StyleSheet.create({
  container: { width: DEVICE_WIDTH, height: BAND_HEIGHT },
  gradient,
  keyArea,
});
