import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { isBottomKeyboard } from '../core/values';
import { BACK_LAYERS, BackLayerContext } from '../focus/backKey';
import { FocusContainer } from '../focus/FocusContainer';
import { FocusKeys, TRAP_FOCUS_ALL_DIRECTIONS } from '../focus/focusKeys';
import { HoldFocus } from '../focus/HoldFocus';
import { IconRegistry } from '../icons/IconRegistry';
import { LazyComponent } from '../icons/LazyComponent';
import { Styles } from '../theme/styles';
import { useOverlayBackKey } from '../ui/overlays/useOverlayBackKey';
import { SPECIAL_KEYS_ICON_MAP } from './constants';
import { shouldUseNativeKeyboard, useKeyboardOverlay } from './contexts';

/** Gives the remote back to the field; its next press asks for the keyboard again. */
function KeyboardNotLoaded() {
  const { closeKeyboardOverlay, isKeyboardOverlayOpen } = useKeyboardOverlay();
  useEffect(() => {
    if (isKeyboardOverlayOpen) closeKeyboardOverlay();
  }, [closeKeyboardOverlay, isKeyboardOverlayOpen]);
  return null;
}

/** A keyboard that is still on its way has the remote already, and Back closes it. */
function KeyboardComing() {
  const { closeKeyboardOverlay, isKeyboardOverlayOpen } = useKeyboardOverlay();
  useOverlayBackKey(undefined, closeKeyboardOverlay, isKeyboardOverlayOpen);
  return <HoldFocus />;
}

const CustomKeyboard = LazyComponent(
  async () => (await import('./CustomKeyboard')).CustomKeyboard,
  KeyboardNotLoaded,
  KeyboardComing,
);

/** Lets the keyboard stand with the next frame after a field is pressed, icons included. */
export async function prepareKeyboard(): Promise<void> {
  const icons = Object.values(SPECIAL_KEYS_ICON_MAP).map((name) => name && IconRegistry.get(name));
  await Promise.all([CustomKeyboard, ...icons].map((part) => part?.preload()));
}

/** Holds the keyboard above all else, and out of sight while it is closed. */
function KeyboardFrame() {
  const { isKeyboardOverlayOpen, payloadData } = useKeyboardOverlay();
  // Drawn from its first opening on: its many keys would hold up the start of the app.
  const wasOpened = useRef(false);
  wasOpened.current ||= isKeyboardOverlayOpen;
  const isAtBottom = isBottomKeyboard(payloadData?.overlayType);
  const style = useMemo(
    () => [styles.frame, isAtBottom && styles.bottom, !isKeyboardOverlayOpen && styles.closed],
    [isAtBottom, isKeyboardOverlayOpen],
  );
  return (
    <BackLayerContext.Provider value={BACK_LAYERS.KEYBOARD}>
      <FocusContainer focusKey={FocusKeys.OVERLAY} focusable={isKeyboardOverlayOpen} isLayer>
        <View {...TRAP_FOCUS_ALL_DIRECTIONS} style={style}>
          {wasOpened.current && <CustomKeyboard />}
        </View>
      </FocusContainer>
    </BackLayerContext.Provider>
  );
}

export const AppKeyboardOverlay = () => (shouldUseNativeKeyboard ? null : <KeyboardFrame />);

const styles = StyleSheet.create({
  frame: {
    ...StyleSheet.absoluteFill,
    zIndex: Styles.KEYBOARD_Z_INDEX,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bottom: { justifyContent: 'flex-end' },
  closed: { display: 'none' },
});
