/*
 * Keeps the flags for an open and a closing overlay, and shares them by context with the functions
 * that change them. Opening and closing both silence speech, dispatch to the store and then set
 * the flags. `startClosingOverlay` merely sets its flag; it is `closeOverlay` that dispatches the
 * closing.
 */
import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { OverlayRoute } from '../../data/overlay/model';
import { OverlayActions } from '../../data/overlay/overlayReducer';
import { TextToSpeech } from '../../focus/textToSpeech';

type OverlayRecord = {
  openOverlay: (route: OverlayRoute, payload?: object, styleOverrides?: object) => void;
  closeOverlay: () => void;
  /** For overlays that work on after the viewer's choice. */
  startClosingOverlay: (isClosing: boolean) => void;
  isOverlayClosing: boolean;
  isOverlayOpen: boolean;
};

/**
 * Outside the wrapper these defaults apply: calls do nothing and both flags stay false.
 */
const OverlayContext = createContext<OverlayRecord>({
  openOverlay: () => {},
  closeOverlay: () => {},
  startClosingOverlay: () => {},
  isOverlayClosing: false,
  isOverlayOpen: false,
});

export const useOverlay = () => useContext(OverlayContext);

/** The one way in which screens open and close overlays. */
export function OverlayContextWrapper({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  const [isOverlayOpen, setIsOpen] = useState(false);
  const [isOverlayClosing, startClosingOverlay] = useState(false);

  const openOverlay = useCallback<OverlayRecord['openOverlay']>(
    (route, payload, styleOverrides) => {
      TextToSpeech.cancel();
      dispatch(OverlayActions.loadOverlay({ route, payload, styleOverrides }));
      setIsOpen(true);
    },
    [dispatch],
  );

  const closeOverlay = useCallback(() => {
    TextToSpeech.cancel();
    dispatch(OverlayActions.closeOverlay());
    // Left set, it would make the next language overlay open with its loader instead of the list.
    startClosingOverlay(false);
    setIsOpen(false);
  }, [dispatch]);

  // A new record draws all its readers anew, so it is made only when a part changes.
  // `startClosingOverlay` is a state setter, which React keeps the same.
  const record = useMemo(
    () => ({ openOverlay, closeOverlay, startClosingOverlay, isOverlayClosing, isOverlayOpen }),
    [openOverlay, closeOverlay, isOverlayClosing, isOverlayOpen],
  );
  return <OverlayContext.Provider value={record}>{children}</OverlayContext.Provider>;
}
