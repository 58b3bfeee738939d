import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react';
import type { KeyboardTypeOptions } from 'react-native';
import { useDispatch } from 'react-redux';
import { deviceFlags } from '../core/platform/deviceFlags';
import { CurrentRouteActions } from '../data/app/currentRoute';
import type { handleBackButton } from '../focus/backKey';
import { TextToSpeech } from '../focus/textToSpeech';
import { type KeyboardLayoutState, useKeyboardLayout } from './useKeyboardLayout';

/** Consoles bring a keyboard of their own. */
export const shouldUseNativeKeyboard =
  deviceFlags.isPlaystation4 || deviceFlags.isPlaystation5 || deviceFlags.isXbox;

/** Set while a console's keyboard takes the keys. */
export const isNativeKeyboardOpen: { current?: boolean } = {};

export const KeyboardOverlayTypes = {
  /** With a preview of the text above the keys. */
  FULLSCREEN: 'fullscreen',
  /** A band of keys; what is typed shows on the screen above it. */
  BOTTOM: 'bottom',
} as const;
export type KeyboardOverlayType = (typeof KeyboardOverlayTypes)[keyof typeof KeyboardOverlayTypes];

export type KeyboardOverlayPayload = {
  /** Of the screen that the field stands on; none in an overlay. */
  navigation: Parameters<typeof handleBackButton>[0];
  initialValue?: string;
  /** "email-address" brings keys such as ".com". */
  inputType?: KeyboardTypeOptions;
  overlayType?: KeyboardOverlayType;
  placeholder?: string;
  onChange?: (text: string) => void;
  onSubmit?: (text: string) => void;
  secureTextEntry?: boolean;
};

type KeyboardOverlay = {
  openKeyboardOverlay: (payload: KeyboardOverlayPayload) => void;
  closeKeyboardOverlay: () => void;
  isKeyboardOverlayOpen: boolean;
  payloadData?: KeyboardOverlayPayload;
};

const KeyboardOverlayContext = createContext<KeyboardOverlay>({
  openKeyboardOverlay: () => {},
  closeKeyboardOverlay: () => {},
  isKeyboardOverlayOpen: false,
});
KeyboardOverlayContext.displayName = 'KeyboardOverlayContext';

export const useKeyboardOverlay = () => useContext(KeyboardOverlayContext);

export const CustomKeyboardContext = createContext<Partial<KeyboardLayoutState>>({});
CustomKeyboardContext.displayName = 'CustomKeyboardContext';

function KeyboardOverlayContextWrapper({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  const [payloadData, setPayloadData] = useState<KeyboardOverlayPayload>();

  const openKeyboardOverlay = useCallback<KeyboardOverlay['openKeyboardOverlay']>(
    (payload) => {
      dispatch(CurrentRouteActions.stopBackpress(true));
      TextToSpeech.cancel();
      setPayloadData(payload);
    },
    [dispatch],
  );
  const closeKeyboardOverlay = useCallback(() => {
    dispatch(CurrentRouteActions.stopBackpress(false));
    TextToSpeech.cancel();
    setPayloadData(undefined);
  }, [dispatch]);

  const value = useMemo(
    () => ({
      openKeyboardOverlay,
      closeKeyboardOverlay,
      isKeyboardOverlayOpen: Boolean(payloadData),
      payloadData,
    }),
    [openKeyboardOverlay, closeKeyboardOverlay, payloadData],
  );
  return (
    <KeyboardOverlayContext.Provider value={value}>{children}</KeyboardOverlayContext.Provider>
  );
}

function OwnKeyboard({ children }: { children?: ReactNode }) {
  return (
    <CustomKeyboardContext.Provider value={useKeyboardLayout()}>
      <KeyboardOverlayContextWrapper>{children}</KeyboardOverlayContextWrapper>
    </CustomKeyboardContext.Provider>
  );
}

/** Encloses the whole app, and draws it whether or not a keyboard layout has loaded. */
export const CustomKeyboardContextProvider = ({ children }: { children?: ReactNode }) =>
  shouldUseNativeKeyboard ? children : <OwnKeyboard>{children}</OwnKeyboard>;
