import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Platform } from '../core/platform/Platform';
import { useTranslate } from '../i18n/TranslationContext';
import { KEYBOARD_LAYOUT_TYPES, KEYBOARD_SET_TYPES, type KeyboardLayoutType } from './constants';
import { getLastWord } from './keys';
import { ENGLISH_ALONE, getLanguageKeyboardLayouts, type KeyboardLayouts } from './layouts';

/** The number keys from 2 to 9 show a candidate each. */
const SHOWN_CANDIDATES = 8;

export type CandidateWindow = {
  candidates: string[];
  previousPageAvailable: boolean;
  nextPageAvailable: boolean;
};

/** The candidates from `offset` on, which counts from 1. */
export function getCandidateWindow(words: readonly string[], offset: number): CandidateWindow {
  return {
    candidates: words.slice(offset - 1, offset + SHOWN_CANDIDATES),
    previousPageAvailable: offset > 1,
    nextPageAvailable: words.length >= offset + SHOWN_CANDIDATES,
  };
}

/** The slot after this one, among those that there are. */
export function getNextSlot(layouts: KeyboardLayouts, slot: KeyboardLayoutType) {
  const slots = Object.values(KEYBOARD_LAYOUT_TYPES).filter((name) => layouts[name]);
  return slots[(slots.indexOf(slot) + 1) % slots.length] ?? KEYBOARD_LAYOUT_TYPES.DEFAULT;
}

/** English stands in until the viewer's own layouts have come: there is a keyboard at any time. */
function useLayouts(): KeyboardLayouts {
  const [layouts, setLayouts] = useState(ENGLISH_ALONE);
  const { locale } = useTranslate();
  // At start-up the locale in use may change without a switch by the viewer.
  const appLocale = locale || Platform.locale();
  useEffect(() => {
    let isCurrent = true;
    getLanguageKeyboardLayouts(appLocale).then((loaded) => {
      if (isCurrent) setLayouts(loaded);
    });
    return () => {
      isCurrent = false;
    };
  }, [appLocale]);
  return layouts;
}

/** Language, shift and caps lock of the one keyboard; they outlive each opening of it. */
export function useKeyboardLayout() {
  const layouts = useLayouts();
  const [chosenSlot, setChosenSlot] = useState<KeyboardLayoutType>(KEYBOARD_LAYOUT_TYPES.DEFAULT);
  const [{ isShiftActive, isCapsLockActive }, setCase] = useState({
    isShiftActive: false,
    isCapsLockActive: false,
  });
  const candidateOffset = useRef(1);

  // Another language may come without the slot that was chosen.
  const slot = layouts[chosenSlot] ? chosenSlot : KEYBOARD_LAYOUT_TYPES.DEFAULT;
  const [entry] = Object.entries(layouts[slot] ?? {});
  const [currentKeyboardLanguage, currentLayout] = entry ?? [];

  const toggleLanguage = useCallback(
    () => setChosenSlot(getNextSlot(layouts, slot)),
    [layouts, slot],
  );
  const toggleCapsLock = useCallback(
    () =>
      setCase(({ isCapsLockActive: wasActive }) => ({
        isShiftActive: !wasActive,
        isCapsLockActive: !wasActive,
      })),
    [],
  );
  const toggleShift = useCallback(
    () =>
      setCase((before) => ({
        isShiftActive: !before.isShiftActive,
        isCapsLockActive: before.isCapsLockActive && !before.isShiftActive,
      })),
    [],
  );

  const getLayoutCandidates = useCallback(
    (text: string, direction?: 'prev' | 'next'): CandidateWindow | undefined => {
      const { layoutCandidates = {} } = currentLayout ?? {};
      const word = getLastWord(text) ?? '';
      const words = Object.hasOwn(layoutCandidates, word) && layoutCandidates[word]?.split(' ');
      if (!words) return undefined;
      const step = direction === 'next' ? 1 : -1;
      candidateOffset.current = direction ? Math.max(candidateOffset.current + step, 1) : 1;
      return getCandidateWindow(words, candidateOffset.current);
    },
    [currentLayout],
  );

  const setType =
    isShiftActive || isCapsLockActive ? KEYBOARD_SET_TYPES.SHIFT : KEYBOARD_SET_TYPES.DEFAULT;
  const currentKeySet = currentLayout?.layout[setType];
  const shouldShowSingleLayout = !layouts[KEYBOARD_LAYOUT_TYPES.ALTERNATIVE];

  return useMemo(
    () => ({
      currentKeySet,
      currentKeyboardLanguage,
      getLayoutCandidates,
      isShiftActive,
      isCapsLockActive,
      shouldShowSingleLayout,
      toggleLanguage,
      toggleCapsLock,
      toggleShift,
    }),
    [
      currentKeySet,
      currentKeyboardLanguage,
      getLayoutCandidates,
      isShiftActive,
      isCapsLockActive,
      shouldShowSingleLayout,
      toggleLanguage,
      toggleCapsLock,
      toggleShift,
    ],
  );
}

export type KeyboardLayoutState = ReturnType<typeof useKeyboardLayout>;
