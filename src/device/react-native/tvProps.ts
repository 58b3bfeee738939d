import { handleOf } from './focus';

/** The properties that television adds to every view, and `dataSet` of the browser. */
export type TVProps = {
  dataSet?: Record<string, string | number | boolean | undefined>;
  trapFocusUp?: boolean;
  trapFocusDown?: boolean;
  trapFocusLeft?: boolean;
  trapFocusRight?: boolean;
  nextFocusUp?: unknown;
  nextFocusDown?: unknown;
  nextFocusLeft?: unknown;
  nextFocusRight?: unknown;
  /** Apple's alone: Android TV leaves them unread, and apps draw their focus themselves. */
  tvParallaxProperties?: { enabled?: boolean; magnification?: number };
};

function trapsOf(props: TVProps) {
  const traps = [
    props.trapFocusUp && 'up',
    props.trapFocusDown && 'down',
    props.trapFocusLeft && 'left',
    props.trapFocusRight && 'right',
  ];
  return traps.filter(Boolean).join(' ') || undefined;
}

export const hasTrap = (props: TVProps) =>
  !!(props.trapFocusUp || props.trapFocusDown || props.trapFocusLeft || props.trapFocusRight);

/** The search for the next element reads these from the page. */
export const trapData = (props: TVProps) => ({ ...props.dataSet, trap: trapsOf(props) });

export function focusableData(props: TVProps) {
  return {
    // Kept up to date in the page itself: React always sees the same value and leaves it alone.
    focused: 'false',
    trap: hasTrap(props) ? trapsOf(props) : undefined,
    nextUp: handleOf(props.nextFocusUp),
    nextDown: handleOf(props.nextFocusDown),
    nextLeft: handleOf(props.nextFocusLeft),
    nextRight: handleOf(props.nextFocusRight),
    ...props.dataSet,
  };
}
