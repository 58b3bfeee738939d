import { useLayoutEffect, useMemo } from 'react';

const FIRST_OF_MANY = { isFirstButtonFocused: true, isLastButtonFocused: false };

/**
 * Whether an arrow has another button to go to. Read when a key is pressed and no React state: a
 * step from one button to the other redraws nothing.
 */
export function createButtonFocus(buttonCount: number) {
  const focus = {
    ...FIRST_OF_MANY,
    setIsHeroButtonFocused(index: number) {
      focus.isFirstButtonFocused = buttonCount > 0 && index === 0;
      focus.isLastButtonFocused = buttonCount > 0 && index === buttonCount - 1;
    },
  };
  return focus;
}

export function useIsHeroButtonFocused(buttonCount: number, activeSlideIndex: number) {
  const focus = useMemo(() => createButtonFocus(buttonCount), [buttonCount]);
  // Each slide begins at its first button.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs at each change of the slide
  useLayoutEffect(() => focus.setIsHeroButtonFocused(0), [focus, activeSlideIndex]);
  return focus;
}
