import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useDispatch } from 'react-redux';
import type { OverlayRoute } from '../../data/overlay/model';
import { OverlayActions } from '../../data/overlay/overlayReducer';
import { currentFocusKeyRef, engine } from '../../focus/state';
import { TextToSpeech } from '../../focus/textToSpeech';
import { isOverlayOpen as isAnyOverlayOpen } from '../../store/overlaySelectors';

type Opener = { requestTVFocus?: () => void };

type OverlayRecord = {
  openOverlay: (
    route: OverlayRoute,
    payload?: object,
    styleOverrides?: object,
    element?: Opener | null,
  ) => void;
  /** Gives the key of what had focus before; the overlay puts the focus back. */
  closeOverlay: () => string;
  /** For overlays that work on after the viewer's choice. */
  startClosingOverlay: (isClosing: boolean) => void;
  isOverlayClosing: boolean;
  isOverlayOpen: boolean;
};

const OverlayContext = createContext<OverlayRecord>({
  openOverlay: () => {},
  closeOverlay: () => '',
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
  /** One overlay may have opened the next, and that one the first again. */
  const openerKeys = useRef<string[]>([]);
  const element = useRef<Opener | null>(null);

  const openOverlay = useCallback<OverlayRecord['openOverlay']>(
    (route, payload, styleOverrides, opener = null) => {
      const { current: key } = currentFocusKeyRef;
      openerKeys.current = isAnyOverlayOpen() ? [...openerKeys.current, key] : [key];
      TextToSpeech.cancel();
      dispatch(OverlayActions.loadOverlay({ route, payload, styleOverrides }));
      setIsOpen(true);
      element.current = opener;
    },
    [dispatch],
  );

  const closeOverlay = useCallback(() => {
    TextToSpeech.cancel();
    dispatch(OverlayActions.closeOverlay());
    startClosingOverlay(false);
    setIsOpen(false);
    element.current?.requestTVFocus?.();
    // What lies in an overlay goes with it, and can't take the focus back.
    return openerKeys.current.find((key) => engine.get(key)) ?? openerKeys.current.at(-1) ?? '';
  }, [dispatch]);

  const record = useMemo(
    () => ({ openOverlay, closeOverlay, startClosingOverlay, isOverlayClosing, isOverlayOpen }),
    [openOverlay, closeOverlay, isOverlayClosing, isOverlayOpen],
  );
  return <OverlayContext.Provider value={record}>{children}</OverlayContext.Provider>;
}
