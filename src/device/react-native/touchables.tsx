/*
 * Turns the properties of touchables into those of a View. useTouchable maps presses to click,
 * context menu and pointer events, registers the focus callbacks on the element and marks it for
 * the focus search through data attributes. Touchable draws a View with the result, while
 * TouchableWithoutFeedback clones it on to its child. Opacity and highlight travel as data
 * attributes and need no state; StatefulPressable alone keeps focus and press as state.
 */
import {
  Children,
  cloneElement,
  memo,
  type ReactElement,
  type ReactNode,
  type SyntheticEvent,
  useLayoutEffect,
  useState,
} from 'react';
import { listenToFocus } from './focus';
import { focusableData } from './tvProps';
import { useHost, usePreferredFocus } from './useHost';
import { View, type ViewProps } from './View';

type PressHandler = (event: SyntheticEvent) => void;

type TouchableProps = Omit<ViewProps, 'onFocus' | 'onBlur'> & {
  onFocus?: () => void;
  onBlur?: () => void;
  disabled?: boolean | null;
  focusable?: boolean;
  hasTVPreferredFocus?: boolean;
  onPress?: PressHandler;
  onLongPress?: PressHandler;
  onPressIn?: PressHandler;
  onPressOut?: PressHandler;
};

/** The innermost touchable alone takes a press. */
const taking = (handler: PressHandler | undefined, isLongPress = false) =>
  handler &&
  ((event: SyntheticEvent) => {
    // Without a handler there is no wrapper at all, so the event goes on to an outer touchable.
    event.stopPropagation();
    // A long press arrives as a context menu event, whose default would open the browser's own
    // menu.
    if (isLongPress) event.preventDefault();
    handler(event);
  });

/** The view's properties of something that can be focused and pressed. */
function useTouchable({ ref, hasTVPreferredFocus, ...props }: TouchableProps): ViewProps {
  const { host, setHost } = useHost(ref);
  const { disabled, focusable, onPress, onLongPress, onPressIn, onPressOut, ...others } = props;
  const { onFocus, onBlur, ...rest } = others;
  useLayoutEffect(() => {
    // Registers again when either callback changes identity, so callbacks written inline do so
    // after every render. This happens for disabled touchables too.
    if (host.current) listenToFocus(host.current, { onFocus, onBlur });
  }, [host, onFocus, onBlur]);
  // Leaving out `focusable` counts as true, and a null `disabled` as enabled.
  const isEnabled = !disabled && focusable !== false;
  usePreferredFocus(host, hasTVPreferredFocus && isEnabled);
  // Without the handlers and the data of focusableData it can be neither pressed nor marked as
  // focusable; a `dataSet` of the caller stays. With `focusable` false alone, `aria-disabled` is
  // left out.
  if (!isEnabled) return { ...rest, ref: setHost, 'aria-disabled': disabled || undefined };
  return {
    ...rest,
    ref: setHost,
    dataSet: focusableData(props),
    onClick: taking(onPress),
    onContextMenu: taking(onLongPress, true),
    onPointerDown: onPressIn,
    onPointerUp: onPressOut,
  };
}

/**
 * A plain function call and no element: the hooks of useTouchable run in the component that calls
 * this, so the call must never be conditional.
 */
const Touchable = (props: TouchableProps) => View(useTouchable(props));

type Feedback = { pressedOpacity?: number; pressedColour?: string };

/** How the remote's press shows; a pointer event cannot tell it without drawing again. */
const withFeedback = (props: TouchableProps, feedback: Feedback): TouchableProps => ({
  ...props,
  dataSet: { ...feedback, ...props.dataSet },
});

const OPACITY_WHILE_PRESSED = 0.2;

export const TouchableOpacity = memo(function TouchableOpacity({
  activeOpacity = OPACITY_WHILE_PRESSED,
  ...props
}: TouchableProps & { activeOpacity?: number }) {
  // From 1 upwards a press would not dim anything, so no attribute is set.
  return Touchable(
    activeOpacity < 1 ? withFeedback(props, { pressedOpacity: activeOpacity }) : props,
  );
});

export const TouchableHighlight = memo(function TouchableHighlight({
  activeOpacity,
  underlayColor = 'black',
  ...props
}: TouchableProps & { activeOpacity?: number; underlayColor?: string }) {
  return Touchable(
    withFeedback(props, { pressedOpacity: activeOpacity, pressedColour: underlayColor }),
  );
});

/** Adds no view of its own: its one child becomes the element that is focused. */
export const TouchableWithoutFeedback = memo(function TouchableWithoutFeedback({
  children,
  ...props
}: TouchableProps) {
  // Throws unless there is exactly one child element.
  const child = Children.only(children) as ReactElement<ViewProps>;
  // What useTouchable returns replaces the child's properties of the same name, its ref included.
  return cloneElement(child, useTouchable(props));
});

export const TouchableNativeFeedback = TouchableWithoutFeedback;

type PressableState = { focused: boolean; pressed: boolean; hovered: boolean };
type OfState<Value> = Value | ((state: PressableState) => Value);
type PressableProps = Omit<TouchableProps, 'children' | 'style'> & {
  children?: OfState<ReactNode>;
  style?: OfState<ViewProps['style']>;
};

const ofState = <Value,>(value: OfState<Value>, state: PressableState) =>
  typeof value === 'function' ? (value as (state: PressableState) => Value)(state) : value;

/** Draws again with focus and presses, and so is only for those who ask to be told. */
function StatefulPressable({ children, style, ...props }: PressableProps) {
  const [focused, setFocused] = useState(false);
  const [pressed, setPressed] = useState(false);
  // Hover is not followed: functions of the state are told false.
  const state = { focused, pressed, hovered: false };
  const { onFocus, onBlur, onPressIn, onPressOut } = props;
  // The handlers below stand after the spread and so replace the caller's, which each of them
  // calls after setting the state.
  return Touchable({
    ...props,
    children: ofState(children, state),
    style: ofState(style, state),
    onFocus() {
      setFocused(true);
      onFocus?.();
    },
    onBlur() {
      setFocused(false);
      onBlur?.();
    },
    onPressIn(event) {
      setPressed(true);
      onPressIn?.(event);
    },
    onPressOut(event) {
      setPressed(false);
      onPressOut?.(event);
    },
  });
}

export const Pressable = memo(function Pressable(props: PressableProps) {
  // A change between function and plain value swaps the component type, so React mounts the
  // element anew and its state is lost.
  const isStateful = typeof props.children === 'function' || typeof props.style === 'function';
  return isStateful ? (
    <StatefulPressable {...props} />
  ) : (
    <Touchable {...(props as TouchableProps)} />
  );
});
