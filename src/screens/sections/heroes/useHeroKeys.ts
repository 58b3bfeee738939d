import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { TVEventHandler } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { addKeyListener } from '../../../device/page';
import { useFocus } from '../../../focus/FocusContext';
import {
  getKeyFromEvent,
  NavigationDirection,
  TVEventActions,
  TVEventKeyCodes,
  TVEventKeys,
} from '../../../focus/remoteKeys';
import type { useIsHeroButtonFocused } from './useIsHeroButtonFocused';

const { LEFT, RIGHT, UP, DOWN } = NavigationDirection;

/** A key that has just moved focus or changed the slide does not change it (again). */
const REST_IN_MS = 200;

const DIRECTIONS: Record<string, NavigationDirection | undefined> = {
  [TVEventKeys.up]: UP,
  [TVEventKeys.swipeUp]: UP,
  [TVEventKeys.down]: DOWN,
  [TVEventKeys.swipeDown]: DOWN,
  [TVEventKeys.left]: LEFT,
  [TVEventKeys.swipeLeft]: LEFT,
  [TVEventKeys.right]: RIGHT,
  [TVEventKeys.swipeRight]: RIGHT,
};

type Slides = { activeSlideIndex: number; slideCount: number; isRTL: boolean };

/** On its way to the next slide focus stays; only from the first one does it reach the sidebar. */
export function getFocusBoundaries({ activeSlideIndex, slideCount, isRTL }: Slides) {
  const [forward, backward] = isRTL ? [LEFT, RIGHT] : [RIGHT, LEFT];
  if (activeSlideIndex === 0) return [forward, UP];
  return activeSlideIndex === slideCount - 1 ? [backward, UP] : [LEFT, RIGHT, UP];
}

type ButtonFocus = { isFirstButtonFocused: boolean; isLastButtonFocused: boolean };

/** The slide that an arrow leads to; none while it has a button to go to, or past either end. */
export function getNextSlide(
  direction: NavigationDirection,
  { activeSlideIndex, slideCount, isRTL }: Slides,
  buttonCount: number,
  { isFirstButtonFocused, isLastButtonFocused }: ButtonFocus,
): number | undefined {
  if (direction !== LEFT && direction !== RIGHT) return undefined;
  const isForward = direction === (isRTL ? LEFT : RIGHT);
  const isAtEdge = isForward ? isLastButtonFocused : isFirstButtonFocused;
  const next = activeSlideIndex + (isForward ? 1 : -1);
  const isThere = next >= 0 && next < slideCount;
  return isThere && (isAtEdge || !buttonCount) ? next : undefined;
}

type Options = Slides & {
  buttonCount: number;
  buttonFocus: ReturnType<typeof useIsHeroButtonFocused>;
  onSelectSlide: (index: number) => void;
};

/** Turns the arrows at the first and last button into steps between the slides. */
export function useHeroKeys(options: Options) {
  const { activeSlideIndex, slideCount, buttonCount } = options;
  const { setLastNavigationDirection } = useFocus();
  const isListening = useIsFocused() && slideCount > 1;
  const latest = useRef(options);
  const areButtonsFocused = useRef(false);
  const changedAt = useRef(0);
  const rest = () => {
    changedAt.current = performance.now();
  };

  useLayoutEffect(() => {
    latest.current = options;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: rests after each of these changes
  useLayoutEffect(rest, [isListening, activeSlideIndex, slideCount, buttonCount]);

  useEffect(() => {
    if (!isListening) return undefined;
    const press = (type: string | undefined) => {
      const direction = type && DIRECTIONS[type];
      const isResting = performance.now() - changedAt.current < REST_IN_MS;
      if (!direction || isResting || !areButtonsFocused.current) return;
      const { buttonFocus, onSelectSlide, ...slides } = latest.current;
      const next = getNextSlide(direction, slides, slides.buttonCount, buttonFocus);
      if (next !== undefined) onSelectSlide(next);
      setLastNavigationDirection(direction);
    };
    if (Platform.isWebBased) {
      return addKeyListener('keydown', (event) =>
        press(TVEventKeyCodes[getKeyFromEvent(event) ?? -1]),
      );
    }
    const subscription = TVEventHandler.addListener(({ eventType, eventKeyAction }) => {
      // One press is one step, however long the key is held down.
      if (eventKeyAction !== TVEventActions.UP) press(TVEventKeys[eventType as 'left']);
    });
    return () => subscription?.remove();
  }, [isListening, setLastNavigationDirection]);

  return {
    /** To be told of each change of focus between the buttons. */
    rest,
    setButtonsFocused(areFocused: boolean) {
      areButtonsFocused.current = areFocused;
      rest();
    },
  };
}
