import { type ComponentType, useCallback, useEffect, useMemo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppStateListener } from '../../core/platform/useAppStateListener';
import { ERROR_CODES, type OverlayRoute, Overlays } from '../../data/overlay/model';
import { BACK_LAYERS, BackLayerContext } from '../../focus/backKey';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys, TRAP_FOCUS_ALL_DIRECTIONS } from '../../focus/focusKeys';
import { HoldFocus } from '../../focus/HoldFocus';
import { LazyComponent } from '../../icons/LazyComponent';
import { useStore } from '../../store/useStore';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { ErrorOverlay, type ErrorPayload } from '../../ui/overlays/ErrorOverlay';
import { useOverlay } from '../../ui/overlays/OverlayContext';
import { useCloseOverlay } from '../../ui/overlays/useCloseOverlay';

/**
 * With never as payload, components that take different payloads fit into one table. The price is
 * that nothing checks whether a payload belongs to its route.
 */
type OverlayComponent = ComponentType<{ payload: never }>;

/**
 * Shown when an error is opened without a payload, and the base of what a failed load shows.
 */
const DEFAULT_ERROR: ErrorPayload = {
  code: ERROR_CODES.ERROR,
  goBackButton: false,
  closeButton: true,
};

const NotLoaded = ({ retry }: { retry: () => void }) => (
  <ErrorOverlay payload={{ ...DEFAULT_ERROR, onRetry: retry }} />
);

/** An overlay that is still on its way has the remote already, and Back closes it. */
function Coming() {
  useCloseOverlay();
  return <HoldFocus />;
}

/**
 * The cast gives up the payload's type for the table's sake, and adds preload, which a plain
 * component type lacks.
 */
const lazy = <Payload,>(load: () => Promise<ComponentType<{ payload: Payload }>>) =>
  LazyComponent(load, NotLoaded, Coming) as OverlayComponent & { preload: () => Promise<unknown> };

/**
 * Has a name of its own because Overlay also preloads it, ahead of its being opened.
 */
const CaptionSettings = lazy(
  async () =>
    (await import('../../player-overlays/captions/ClosedCaptionsOptionsOverlay'))
      .ClosedCaptionsOptionsOverlay,
);

/** Each overlay is loaded when it is first opened. */
const COMPONENTS: Partial<Record<OverlayRoute, OverlayComponent>> = {
  [Overlays.Annotations]: lazy(
    async () =>
      (await import('../../player-overlays/menus/annotations/AnnotationsOverlay'))
        .AnnotationsOverlay,
  ),
  [Overlays.CaptionSettings]: CaptionSettings,
  [Overlays.LanguageOptions]: lazy(
    async () =>
      (await import('../../player-overlays/captions/VideoLanguageOverlay')).VideoLanguageOverlay,
  ),
  [Overlays.Epg]: lazy(
    async () => (await import('../../player-overlays/menus/epg/EPGOverlay')).EPGOverlay,
  ),
  [Overlays.LanguageToggle]: lazy(
    async () => (await import('../../ui/overlays/LanguageToggleOverlay')).LanguageToggleOverlay,
  ),
  [Overlays.GenericOverlay]: lazy(
    async () => (await import('../../ui/overlays/GenericOverlay')).GenericOverlay,
  ),
  [Overlays.PinOverlay]: lazy(
    async () => (await import('../../screens/profiles/pin/PinOverlay')).PinOverlay,
  ),
  [Overlays.ForgotPin]: lazy(
    async () => (await import('../../screens/profiles/pin/ForgotPinOverlay')).ForgotPinOverlay,
  ),
  [Overlays.SubEvents]: lazy(
    async () => (await import('../../player-overlays/menus/SubEventsOverlay')).SubEventsOverlay,
  ),
  [Overlays.Watchlist]: lazy(
    async () =>
      (await import('../../player-overlays/menus/watchlist/WatchlistOverlay')).WatchlistOverlay,
  ),
  [Overlays.VideoDescription]: lazy(
    async () => (await import('../../ui/overlays/VideoDescriptionOverlay')).VideoDescriptionOverlay,
  ),
};

/** Overlays of the player, which is gone when the app is in the background. */
const CLOSED_IN_BACKGROUND: (OverlayRoute | undefined)[] = [
  Overlays.LanguageOptions,
  Overlays.CaptionSettings,
];

function Content({ route, payload }: { route: OverlayRoute; payload?: object }) {
  // Handled before the table, where it has no entry: this overlay must also appear when scripts
  // can't be fetched, so it can't be one that loads late.
  if (route === Overlays.Error) {
    return <ErrorOverlay payload={(payload as ErrorPayload | undefined) ?? DEFAULT_ERROR} />;
  }
  const Component = COMPONENTS[route];
  // The table is partial. A route without an entry fails here, instead of leaving an empty frame
  // that holds the remote.
  if (!Component) throw new Error('Overlay not found');
  return <Component payload={payload as never} />;
}

/** Draws the open overlay above all screens, and keeps the remote in it. */
export function Overlay() {
  const { route, payload, styleOverrides } = useStore(({ overlay }) => overlay);
  const { closeOverlay } = useOverlay();
  // Made anew when the route changes, so that the listener judges the overlay that is open now.
  const handleAppState = useCallback(
    (state: string) => {
      // Other app states leave the overlay open. With none open the route isn't in the list, and
      // nothing is closed.
      if (state === 'background' && CLOSED_IN_BACKGROUND.includes(route)) closeOverlay();
    },
    [route, closeOverlay],
  );
  useAppStateListener(handleAppState);
  useEffect(() => {
    // The way to the one leads through the other. What fails here is tried again when it is opened.
    if (route === Overlays.LanguageOptions) CaptionSettings.preload().catch(() => {});
  }, [route]);
  // An override that is given as undefined clears the frame's own value.
  const style = useMemo(() => ({ ...frame, ...styleOverrides }), [styleOverrides]);

  // Comes after all hooks, since React needs the same hooks to run whether or not an overlay is
  // open.
  if (!route) return null;
  return (
    <BackLayerContext.Provider value={BACK_LAYERS.OVERLAY}>
      <FocusContainer focusKey={FocusKeys.OVERLAY} isLayer>
        <View {...TRAP_FOCUS_ALL_DIRECTIONS} style={style}>
          <Content route={route} payload={payload} />
        </View>
      </FocusContainer>
    </BackLayerContext.Provider>
  );
}

const onTop = { ...StyleSheet.absoluteFill, zIndex: Styles.OVERLAY_Z_INDEX };

/**
 * Declared below Overlay, which works because it is read while drawing, when the module has long
 * run to its end.
 */
const frame: ViewStyle = {
  ...onTop,
  backgroundColor: theme.OVERLAY_BACKGROUND_COLOR,
  justifyContent: 'center',
  alignItems: 'center',
};
