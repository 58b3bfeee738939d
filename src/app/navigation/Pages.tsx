import {
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useReducer,
  useRef,
} from 'react';
import { type StyleProp, StyleSheet, TVFocusGuideView, type ViewStyle } from 'react-native';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { appear } from '../../device/motion';
import { EmptyPageContext } from '../../navigation/emptyPage';
import { shouldAnimateScreenTransitions } from '../../theme/animationSwitches';
import { changePage } from './pageChange';

/** How long a page that is left may stand in for an empty one. */
const PATIENCE_IN_MS = 500;
const ENTRY_IN_MS = 200;

const canAnimate = shouldAnimateScreenTransitions && !deviceFlags.isLowPoweredDevice;

type Page = {
  key: string;
  content: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** False for a page that is there at once. */
  isAnimated?: boolean;
};

type Props = {
  pages: readonly Page[];
  /** The key of the page that the viewer is on. */
  front: string;
};

/**
 * The pages of a navigator. Those that the viewer is not on keep their state, out of sight and reach.
 * The last one stays in sight until the next has something to show; the keys belong to that already.
 */
export function Pages({ pages, front }: Props) {
  const [change, tell] = useReducer(changePage, { front, isEntering: false });
  if (change.front !== front) tell({ type: 'moved', to: front });
  // Who goes back leaves no page behind, and finds the one before as it was.
  const left = pages.find(({ key }) => key === change.left)?.key;
  const isEntering = change.isEntering && left !== undefined;

  const isAnimated = canAnimate && pages.find(({ key }) => key === front)?.isAnimated !== false;
  const enter = useCallback(() => tell({ type: 'filled', isAnimated }), [isAnimated]);
  useEffect(() => {
    if (!left) return;
    const timer = isEntering
      ? setTimeout(() => tell({ type: 'entered' }), ENTRY_IN_MS)
      : setTimeout(enter, PATIENCE_IN_MS);
    return () => clearTimeout(timer);
  }, [left, isEntering, enter]);

  const isWaiting = change.left !== undefined && !change.isEntering;
  const above = isEntering ? front : left;
  return pages.map(({ key, content, style }) => {
    const isFront = key === front;
    const isLeft = key === left;
    return (
      <TVFocusGuideView
        key={key}
        enabled={isFront || isLeft}
        focusable={!isLeft}
        style={[
          style,
          isLeft && styles.left,
          key === above && styles.above,
          isFront && isEntering && entry,
        ]}
      >
        <Content onFilled={isFront && isWaiting ? enter : undefined}>{content}</Content>
      </TVFocusGuideView>
    );
  });
}

type ContentProps = { onFilled?: () => void; children: ReactNode };

/** Tells a navigator that waits for it when the page has something to show. */
function Content({ onFilled, children }: ContentProps) {
  // A page of a navigator that is itself a page of another is a part of that one.
  const reportToOuter = useContext(EmptyPageContext);
  const standIns = useRef(0);
  const [, checkAgain] = useReducer((count: number) => count + 1, 0);
  // After the effects of the page itself and before the frame: most have something to show at once.
  useLayoutEffect(() => {
    if (!standIns.current) onFilled?.();
  });

  const reportEmpty = useCallback(() => {
    standIns.current += 1;
    const endOuter = reportToOuter?.();
    return () => {
      standIns.current -= 1;
      endOuter?.();
      // What comes in its place may be as empty.
      checkAgain();
    };
  }, [reportToOuter]);
  return <EmptyPageContext.Provider value={reportEmpty}>{children}</EmptyPageContext.Provider>;
}

const entry = appear(ENTRY_IN_MS);

const styles = StyleSheet.create({
  left: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  above: { zIndex: 1 },
});
