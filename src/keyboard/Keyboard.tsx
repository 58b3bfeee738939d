/*
 * Lays out the keys of the current language and routes their presses. Presses from the screen,
 * from candidates and from a real keyboard meet in `press`, which deals with mode and paging keys
 * itself and sends the rest to `onKeyPress`; the text that returns decides the next candidates.
 * These flow back into the drawing, where they replace number keys and bring the paging keys
 * within reach. Opening the keyboard sets the focus and starts listening, and closing ends the
 * listening and drops the candidates.
 */
import { useCallback, useContext, useEffect, useRef, useState } from 'react';
import { type KeyboardTypeOptions, StyleSheet, View } from 'react-native';
import { deviceFlags } from '../core/platform/deviceFlags';
import { allBoundariesExcept, FocusContainer } from '../focus/FocusContainer';
import { useFocus } from '../focus/FocusContext';
import { FocusKeys } from '../focus/focusKeys';
import { NavigationDirection } from '../focus/remoteKeys';
import { setFocusRef } from '../focus/state';
import { SPECIAL_KEYS } from './constants';
import { CustomKeyboardContext } from './contexts';
import { WrappedKey } from './Key';
import {
  getCandidateKeyIfAvailable,
  isNextCandidatesKey,
  isNumberKey,
  isPrevCandidatesKey,
  isSpecialKey,
  isTabKey,
} from './keys';
import { hasPhysicalKeyboard, hearRealKeyboard } from './physicalKeys';
import type { CandidateWindow } from './useKeyboardLayout';

const { DOWN, LEFT, RIGHT } = NavigationDirection;

/** The second key of the second row, near most letters. */
const FIRST_KEY = `${FocusKeys.CUSTOM_KEYBOARD_PREFIX}1-1`;

const boundaries = allBoundariesExcept(DOWN);

/** Some layouts have two blanks where a key is missing. */
const getKeys = (row: string) => row.split(' ').filter(Boolean);

/** A real keyboard's keys write what they say. */
export type KeySource = 'screen' | 'candidate' | 'realKeyboard';

type Props = {
  /**
   * Used for turning pages of candidates; after a key press, the text returned by `onKeyPress`
   * counts instead.
   */
  currentValue: string;
  inputType?: KeyboardTypeOptions;
  /** Types, deletes or submits, and returns the new text. */
  onKeyPress: (key: string, source: KeySource) => string;
  isKeyboardOverlayOpen: boolean;
};

function useKeyPresses({ currentValue, onKeyPress, isKeyboardOverlayOpen }: Props) {
  const keyboard = useContext(CustomKeyboardContext);
  const { navigateByDirection } = useFocus();
  const [candidateWindow, setCandidateWindow] = useState<CandidateWindow>();

  const turnPage = (direction: 'prev' | 'next') => {
    const turned = keyboard.getLayoutCandidates?.(currentValue, direction);
    setCandidateWindow(turned);
    // At either end the key goes out of reach, and focus to the candidate beside it.
    if (direction === 'next' && !turned?.nextPageAvailable) navigateByDirection(LEFT);
    if (direction === 'prev' && !turned?.previousPageAvailable) navigateByDirection(RIGHT);
  };

  // The keys named in the switch return early: they leave the text alone and do not use up a
  // shift.
  const press = (key: string, source: KeySource) => {
    switch (key) {
      case SPECIAL_KEYS.LOCK:
        return keyboard.toggleCapsLock?.();
      case SPECIAL_KEYS.SHIFT:
        return keyboard.toggleShift?.();
      case SPECIAL_KEYS.TAB:
        // The candidates belong to the language being left, so they go before the switch.
        setCandidateWindow(undefined);
        keyboard.toggleLanguage?.();
        return setFocusRef?.(FIRST_KEY);
      case SPECIAL_KEYS.PREV_CANDIDATES:
        return turnPage('prev');
      case SPECIAL_KEYS.NEXT_CANDIDATES:
        return turnPage('next');
    }
    // Shift lasts for one key unless caps lock is on. Releasing it before the key is typed does no
    // harm, as `key` was fixed at the press.
    if (keyboard.isShiftActive && !keyboard.isCapsLockActive) keyboard.toggleShift?.();
    const text = onKeyPress(key, source);
    // A chosen candidate completes its word, so the window closes; any other key looks for
    // candidates that fit the new text.
    setCandidateWindow(source === 'candidate' ? undefined : keyboard.getLayoutCandidates?.(text));
  };

  // One handler for good: keys that look the same are not drawn again.
  const latest = useRef(press);
  // Renewed on each render, so the lasting handlers below reach the current context and text
  // instead of those of the first render.
  latest.current = press;
  const pressKey = useCallback((key: string) => latest.current(key, 'screen'), []);
  const pressCandidate = useCallback((key: string) => latest.current(key, 'candidate'), []);

  // Depends on the open state alone. Listing `press` would move the focus back to the first key on
  // each render; the listener goes through the ref instead.
  useEffect(() => {
    if (!isKeyboardOverlayOpen) return undefined;
    setFocusRef?.(FIRST_KEY);
    // False on devices without a real keyboard, hence the test before it is called.
    const stopListening =
      hasPhysicalKeyboard(deviceFlags) &&
      hearRealKeyboard((key) => latest.current(key, 'realKeyboard'));
    return () => {
      if (stopListening) stopListening();
      // Another field starts with digits on its number keys.
      setCandidateWindow(undefined);
    };
  }, [isKeyboardOverlayOpen]);

  return { candidateWindow, pressKey, pressCandidate };
}

/** The keys of the current language. */
export function Keyboard(props: Props) {
  const { inputType, isKeyboardOverlayOpen } = props;
  // Without a key set there are simply no rows.
  const { currentKeySet = [], shouldShowSingleLayout } = useContext(CustomKeyboardContext);
  const { candidateWindow, pressKey, pressCandidate } = useKeyPresses(props);

  // A closed keyboard stays mounted, so its keys are disabled to keep focus from landing on them.
  // The rest applies to the language key when there is one layout, and to paging keys with no page
  // to turn to.
  const isDisabled = (key: string) =>
    !isKeyboardOverlayOpen ||
    (isTabKey(key) && shouldShowSingleLayout) ||
    (isPrevCandidatesKey(key) && !candidateWindow?.previousPageAvailable) ||
    (isNextCandidatesKey(key) && !candidateWindow?.nextPageAvailable);

  const renderKey = (key: string, place: string, isLast: boolean) => {
    // Only number keys can carry candidates. If `1` stands for a candidate, the key shows that
    // candidate and its press replaces the last word; a result equal to `1` itself counts as the
    // plain digit.
    const candidate = isNumberKey(key)
      ? getCandidateKeyIfAvailable(key, candidateWindow?.candidates)
      : undefined;
    const isCandidate = candidate !== undefined && candidate !== key;
    const keyValue = candidate ?? key;
    return (
      <WrappedKey
        key={place}
        keyValue={keyValue}
        focusKey={`${FocusKeys.CUSTOM_KEYBOARD_PREFIX}${place}`}
        onPress={isCandidate ? pressCandidate : pressKey}
        disabled={Boolean(isDisabled(keyValue))}
        shouldStretch={isLast && isSpecialKey(key)}
        shouldHideMultiCharacter={inputType !== 'email-address'}
      />
    );
  };

  return (
    <FocusContainer isFocusBoundary focusBoundaryDirections={boundaries}>
      <View>
        {currentKeySet.map((row, rowIndex) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
          <FocusContainer key={rowIndex} saveLastFocusedChild={false}>
            <View trapFocusLeft trapFocusRight style={styles.row}>
              {getKeys(row).map((key, index, { length }) =>
                renderKey(key, `${rowIndex}-${index}`, index === length - 1),
              )}
            </View>
          </FocusContainer>
        ))}
      </View>
    </FocusContainer>
  );
}

const styles = StyleSheet.create({
  // Keyboards are not mirrored where texts run from right to left.
  row: { flexDirection: 'row', direction: 'ltr' },
});
