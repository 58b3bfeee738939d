/*
 * Pairs the visible field with a tiny transparent system input that brings up the console's
 * keyboard. A press, or on some consoles focus alone, moves system focus to the hidden input; what
 * is typed there goes to the visible field, the state and the caller. On PlayStation 4 the hidden
 * input exists only from a press until a direction key, so its focus has to wait for it to mount.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, TextInput as SystemTextInput } from 'react-native';
import { deviceFlags } from '../core/platform/deviceFlags';
import { Platform } from '../core/platform/Platform';
import { FocusContainer } from '../focus/FocusContainer';
import { useFocus } from '../focus/FocusContext';
import {
  isKeyBack,
  isKeyCancel,
  isKeyDirection,
  isKeySelect,
  type NavigationDirection,
} from '../focus/remoteKeys';
import { isNativeKeyboardOpen } from './contexts';
import { TextInput, type TextInputProps } from './TextInput';
import type { TextInputHandle } from './TVTextInput';

type KeyPress = {
  keyCode?: number;
  keyIdentifier?: string;
  key?: string;
  stopPropagation?: () => void;
};
type Blurable = { blur: () => void };

/** The keys that close a console's keyboard end the typing as well. */
function blurOnCloseKeyboard(event: KeyPress, input?: Blurable | null): void {
  if (isKeyCancel(event) || isKeyBack(event) || isKeySelect(event)) input?.blur();
}

const { isPlaystation4, isPlaystation5, isXbox } = deviceFlags;

/** "Up" and "ArrowUp" are one direction. */
const toDirection = ({ keyIdentifier, key = '' }: KeyPress) =>
  (keyIdentifier ?? key).toLowerCase().replace('arrow', '') as NavigationDirection;

/** A text field on consoles: an input that no one sees brings up the console's keyboard. */
export function NativeTextInput({ ref, ...props }: TextInputProps) {
  const { initialValue = '', onChangeText, onFocusChange, onPress, secureTextEntry } = props;
  const [value, setValue] = useState(initialValue);
  const [isMounted, setIsMounted] = useState(!isPlaystation4);
  const field = useRef<TextInputHandle>(null);
  const input = useRef<SystemTextInput>(null);
  const { navigateByDirection } = useFocus();
  // Callers get the visible field's handle, not the hidden input.
  useImperativeHandle(ref, () => field.current as TextInputHandle, []);

  // At the first press on PlayStation 4 the hidden input is not there yet, so the focus call in
  // `handlePress` finds nothing and this one does the work. If it is mounted already, the state
  // does not change and `handlePress` focuses it directly.
  useEffect(() => {
    if (isPlaystation4 && isMounted) input.current?.focus();
  }, [isMounted]);

  const handlePress = () => {
    setIsMounted(true);
    input.current?.focus();
    onPress?.();
  };
  const handleFocusChange = (focused: boolean) => {
    // Here focus alone reaches the hidden input; elsewhere that takes a press.
    if (focused && (isXbox || isPlaystation5)) input.current?.focus();
    if (!focused && Platform.isWebBased) input.current?.blur();
    onFocusChange?.(focused);
  };
  const handleChangeText = (text: string) => {
    // The visible field takes the text through its handle; the state below feeds only the hidden
    // input.
    field.current?.setValue(text);
    setValue(text);
    onChangeText(text);
  };
  const handleKeyPress = (event: KeyPress) => {
    // Set before the direction test, so that a direction key can end with the flag cleared.
    isNativeKeyboardOpen.current = true;
    if ((isPlaystation4 || isPlaystation5) && isKeyDirection(event)) {
      // Takes the hidden input away, so the next press mounts and focuses a new one.
      if (isPlaystation4) setIsMounted(false);
      isNativeKeyboardOpen.current = false;
      // One press, one step: the focus engine listens too.
      event.stopPropagation?.();
      navigateByDirection(toDirection(event));
    }
    blurOnCloseKeyboard(event, input.current);
  };

  return (
    <FocusContainer>
      <TextInput
        {...props}
        ref={field}
        disabledKeyboard
        onPress={handlePress}
        onFocusChange={handleFocusChange}
      />
      {isMounted && (
        <SystemTextInput
          ref={input}
          // A given value would stand in the page as an attribute, readable for a secret too.
          {...(!secureTextEntry && { value })}
          secureTextEntry={secureTextEntry}
          onChangeText={handleChangeText}
          onKeyPress={({ nativeEvent }) => handleKeyPress(nativeEvent as KeyPress)}
          autoCorrect={false}
          spellCheck={false}
          focusable={false}
          style={styles.hidden}
        />
      )}
    </FocusContainer>
  );
}

/**
 * Kept at one pixel and transparent rather than undisplayed, because a browser does not focus an
 * element that is not displayed.
 */
const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 1, height: 1, opacity: 0 },
});
