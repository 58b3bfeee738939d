import { type ReactNode, useCallback, useContext, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Platform } from '../core/platform/Platform';
import { TTS_LABELS } from '../i18n/labelKeys';
import { translate } from '../i18n/translationService';
import { BackLayerContext } from './backKey';
import { NavigationDirection } from './remoteKeys';
import { TextToSpeech } from './textToSpeech';
import { ParentIdContext, useFocusNode } from './useFocusNode';

const { LEFT, RIGHT, UP, DOWN } = NavigationDirection;
const ALL_DIRECTIONS: readonly NavigationDirection[] = [LEFT, RIGHT, UP, DOWN];

/** All directions but one: focus leaves only there. */
export const allBoundariesExcept = (direction: string): NavigationDirection[] =>
  ALL_DIRECTIONS.filter((boundary) => boundary !== direction);

type Props = {
  children: ReactNode | ((hasFocusedChild: boolean) => ReactNode);
  focusKey?: string;
  focusable?: boolean;
  /** Focus does not leave in the boundary directions. */
  isFocusBoundary?: boolean;
  /** Lies over the page, and has the remote from the moment it is drawn until it is gone or closed. */
  isLayer?: boolean;
  /** Who has gone into it stays there, whatever comes to the page beside it. */
  isMenu?: boolean;
  focusBoundaryDirections?: readonly NavigationDirection[];
  preferredChildFocusKey?: string;
  /** Focus that comes back goes to the child that had it last. */
  saveLastFocusedChild?: boolean;
  onFocusChange?: (hasFocusedChild: boolean) => void;
  onBoundaryHit?: (direction: NavigationDirection) => void;
  skipTTSOnBoundary?: boolean;
  shouldStealFocus?: boolean;
  /** Draws `children` anew as focus enters and leaves. */
  trackFocus?: boolean;
  /** Whoever gives one of these, even an empty one, gets a box for good. */
  webStyles?: StyleProp<ViewStyle>;
  hasBottomMargin?: boolean;
};

/**
 * Groups what the remote can reach: a row, a menu, a screen, an overlay. It has no box of its own, so
 * that both builds lay out the same; `webStyles` give it one.
 */
export function FocusContainer({
  children,
  focusKey: givenKey,
  focusable = true,
  isFocusBoundary = false,
  isLayer = false,
  isMenu,
  focusBoundaryDirections = ALL_DIRECTIONS,
  preferredChildFocusKey,
  saveLastFocusedChild = true,
  onFocusChange,
  onBoundaryHit,
  skipTTSOnBoundary = false,
  shouldStealFocus = false,
  trackFocus = false,
  webStyles,
  hasBottomMargin,
}: Props) {
  if (!children) throw new TypeError('FocusContainer must have child components');
  const [hasFocusedChild, setHasFocusedChild] = useState(false);

  const handleFocusedChange = useCallback(
    (hasFocus: boolean) => {
      if (trackFocus) setHasFocusedChild(hasFocus);
      onFocusChange?.(hasFocus);
    },
    [trackFocus, onFocusChange],
  );
  const handleBoundaryHit = (direction: NavigationDirection) => {
    if (skipTTSOnBoundary) return;
    TextToSpeech.cancel();
    TextToSpeech.speak(translate(TTS_LABELS.TTS_BOUNDARY));
    onBoundaryHit?.(direction);
  };

  const layer = useContext(BackLayerContext);
  const { id, focusSelf, ref } = useFocusNode(
    givenKey,
    {
      isContainer: true,
      focusable,
      isFocusBoundary: isFocusBoundary || isLayer,
      layer: isLayer ? layer : undefined,
      isMenu,
      focusBoundaryDirections,
      preferredChildFocusKey,
      saveLastFocusedChild,
      onBoundaryHit: handleBoundaryHit,
      onFocusedChange: handleFocusedChange,
    },
    focusable || !isLayer,
  );

  useEffect(() => {
    if (shouldStealFocus) focusSelf();
  }, [shouldStealFocus, focusSelf]);

  const content = typeof children === 'function' ? children(hasFocusedChild) : children;
  const hasBox = Platform.isWebBased && (webStyles !== undefined || hasBottomMargin !== undefined);
  return (
    <ParentIdContext.Provider value={id}>
      {hasBox ? (
        <View ref={ref} style={[hasBottomMargin && styles.margin, webStyles]}>
          {content}
        </View>
      ) : (
        content
      )}
    </ParentIdContext.Provider>
  );
}

const styles = StyleSheet.create({ margin: { marginBottom: 1 } });
