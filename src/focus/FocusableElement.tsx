import throttle from 'lodash.throttle';
import {
  type ComponentProps,
  type ReactNode,
  type RefCallback,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import { type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { deviceFlags } from '../core/platform/deviceFlags';
import { Platform } from '../core/platform/Platform';
import { afterEvent, afterFrame } from '../device/calm';
import { drawAtOnce } from '../device/drawAtOnce';
import { markFocused } from '../device/focusHost';
import { TTS_LABELS } from '../i18n/labelKeys';
import { translate } from '../i18n/translationService';
import { getActiveRoute } from '../navigation/navigationService';
import { SCALE_SIZE } from './focusKeys';
import { createPressPair } from './press';
import {
  backFocusNodes,
  currentFocusKeyRef,
  engine,
  screenFocusKeys,
  screenFocusKeysIgnoreList,
} from './state';
import { TextToSpeech } from './textToSpeech';
import { useFocusNode } from './useFocusNode';

type TouchableProps = ComponentProps<typeof TouchableOpacity>;

export type FocusableElementProps = Omit<TouchableProps, 'children' | 'onPress' | 'onLongPress'> & {
  /** Drawn with whether the element has focus. */
  children?: (focused: boolean) => ReactNode;
  focusKey?: string;
  onFocusChange?: (focused: boolean) => void;
  onEnterPress?: (event?: unknown) => void;
  onLongPress?: (event?: unknown) => void;
  /** Out of the remote's reach, and drawn as ever. */
  disabled?: boolean;
  /** Its frame shows the focus by itself, and the content is drawn anew after that frame. */
  isFramed?: boolean;
  /** Takes focus when drawn, and each time it turns true. */
  forceFocus?: boolean;
  isFocusRestorable?: boolean;
  /** Spoken on focus. */
  accessibilityLabel?: string;
  /** Spoken before the label when focus enters the list. */
  listTitle?: string;
  forceTTS?: boolean;
  ttsOnPress?: boolean | string;
  ttsOnPressDelay?: number;
  focusableRef?: (view: View | null) => void;
  enableParallax?: boolean;
  disableZoom?: boolean;
  zoomRatio?: number;
  testID?: string;
  /** Mouse clicks on web televisions, in place of the press. */
  onWebClick?: (event?: unknown) => void;
};

/** After a long press, the system still tells of a press. */
const LOCK_IN_MS = 2000;

let lastReadListTitle: string | undefined;

function speakLabel({ accessibilityLabel, listTitle, forceTTS = true }: FocusableElementProps) {
  if (!accessibilityLabel) return;
  if (forceTTS) TextToSpeech.cancel();
  const isNewList = listTitle && listTitle !== lastReadListTitle;
  lastReadListTitle = listTitle;
  TextToSpeech.speak(isNewList ? `${listTitle}: ${accessibilityLabel}` : accessibilityLabel);
}

function speakPress({ ttsOnPress, accessibilityLabel }: FocusableElementProps) {
  const inputValue = ttsOnPress === true ? accessibilityLabel : ttsOnPress;
  if (!inputValue) return;
  TextToSpeech.cancel();
  TextToSpeech.speak(translate(TTS_LABELS.TTS_INPUT, { inputValue }));
}

/** The screen in front remembers where focus was. */
function remember(focusKey: string, view: object | null | undefined) {
  currentFocusKeyRef.current = focusKey;
  if (screenFocusKeysIgnoreList.some((part) => focusKey.includes(part))) return;
  const route = getActiveRoute()?.key;
  if (!route) return;
  screenFocusKeys.set(route, focusKey);
  if (view) backFocusNodes.set(route, view);
}

type ContentProps = {
  children?: (focused: boolean) => ReactNode;
  /** Where the element finds what tells the content of its focus. */
  tell: { current: (focused: boolean) => void };
  isFramed?: boolean;
  disabled?: boolean;
};

/** All that is drawn anew with focus: the element around it stays as it is. */
function Content({ children, tell, isFramed, disabled }: ContentProps) {
  const [focused, setFocused] = useState(false);
  const cancel = useRef<() => void>(undefined);
  useEffect(() => () => cancel.current?.(), []);
  tell.current = (isFocused) => {
    cancel.current?.();
    cancel.current = isFramed ? afterFrame(() => setFocused(isFocused)) : undefined;
    if (!isFramed) setFocused(isFocused);
  };
  return children?.(focused && !disabled);
}

function useFocusable(props: FocusableElementProps) {
  const tell = useRef<(focused: boolean) => void>(() => {});
  const latest = useRef(props);
  latest.current = props;
  const { disabled = false, forceFocus = false, isFocusRestorable = true } = props;
  const callOffPress = useRef<() => void>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a press ends with the element's reach.
  useEffect(() => () => callOffPress.current?.(), [disabled]);

  const press = useCallback((event?: unknown) => {
    const { ttsOnPressDelay = 0 } = latest.current;
    speakPress(latest.current);
    // After the event, as what the press opens may take focus.
    const delay = TextToSpeech.isEnabled ? ttsOnPressDelay : 0;
    const act = () => drawAtOnce(() => latest.current.onEnterPress?.(event));
    if (delay) {
      const timer = setTimeout(act, delay);
      callOffPress.current = () => clearTimeout(timer);
    } else callOffPress.current = afterEvent(act);
  }, []);

  const [pair] = useState(() =>
    createPressPair(() => ({ onPress: press, onLongPress: latest.current.onLongPress })),
  );

  const handleFocusedChange = (isFocused: boolean) => {
    tell.current(isFocused);
    if (Platform.isWebBased) markFocused(node.current?.view, isFocused);
    latest.current.onFocusChange?.(isFocused);
    if (isFocused) speakLabel(latest.current);
    else pair.cancel();
  };

  const { focusKey, focusSelf, node, ref } = useFocusNode(
    props.focusKey,
    {
      isFocusRestorable,
      onEnterPress: pair.down,
      onEnterRelease: (event) => pair.up(event),
      onFocusedChange: (isFocused) => {
        if (isFocused) remember(focusKey, node.current?.view);
        handleFocusedChange(isFocused);
      },
    },
    !disabled,
  );

  useEffect(() => {
    if (forceFocus && !disabled) focusSelf();
  }, [forceFocus, disabled, focusSelf]);

  const focusableRef = disabled ? undefined : props.focusableRef;
  const setView: RefCallback<View> = useCallback(
    (view) => {
      ref(view);
      focusableRef?.(view);
    },
    [ref, focusableRef],
  );
  const content = (
    <Content tell={tell} isFramed={props.isFramed} disabled={disabled}>
      {props.children}
    </Content>
  );
  return { content, focusKey: disabled ? undefined : focusKey, node, pair, press, setView };
}

/** Follows the system's own focus. */
function NativeElement(props: FocusableElementProps) {
  const { content, focusKey, node, press, setView } = useFocusable(props);
  const lockedUntil = useRef(0);
  const {
    children: _children,
    focusKey: _key,
    onFocusChange: _onFocusChange,
    onEnterPress: _onEnterPress,
    onLongPress,
    forceFocus: _forceFocus,
    isFocusRestorable: _isFocusRestorable,
    isFramed: _isFramed,
    accessibilityLabel: _label,
    listTitle: _listTitle,
    forceTTS: _forceTTS,
    ttsOnPress: _ttsOnPress,
    ttsOnPressDelay: _ttsOnPressDelay,
    focusableRef: _focusableRef,
    onWebClick: _onWebClick,
    enableParallax = true,
    disableZoom = false,
    zoomRatio = SCALE_SIZE,
    dataSet,
    ...touchable
  } = props;

  const handlePress = (event: unknown) => {
    if (Date.now() >= lockedUntil.current) press(event);
  };
  const handleLongPress = (event: unknown) => {
    if (!onLongPress || node.current !== engine.focusedNode || Date.now() < lockedUntil.current)
      return;
    lockedUntil.current = Date.now() + LOCK_IN_MS;
    onLongPress(event);
  };
  return (
    <TouchableOpacity
      {...touchable}
      ref={setView}
      activeOpacity={1}
      dataSet={{ ...dataSet, focusKey }}
      onPress={handlePress}
      onLongPress={onLongPress && handleLongPress}
      onFocus={() => node.current && engine.follow(node.current)}
      onBlur={() => node.current && engine.leave(node.current)}
      tvParallaxProperties={{
        enabled: enableParallax,
        magnification: disableZoom ? 1 : zoomRatio,
      }}
    >
      {content}
    </TouchableOpacity>
  );
}

const POINTER_PAUSE_IN_MS = 400;

let pointedKey: string | undefined;

/** A pointer that sweeps over many elements stops at few, and at none that it has left by then. */
const focusPointed = throttle(() => {
  if (pointedKey) engine.setFocus(pointedKey);
}, POINTER_PAUSE_IN_MS);

/** Where the pointer was last, as text. */
let pointerPlace = '';

function followPointer(key: string) {
  const follow = ({ clientX, clientY }: { clientX: number; clientY: number }) => {
    const place = `${clientX} ${clientY}`;
    // What only scrolls by under it would scroll on and on.
    const isAtRest = place === pointerPlace;
    pointerPlace = place;
    if (isAtRest || pointedKey === key) return;
    pointedKey = key;
    focusPointed();
  };
  return {
    onMouseEnter: follow,
    onMouseMove: follow,
    onMouseLeave() {
      if (pointedKey === key) pointedKey = undefined;
    },
  };
}

/** Moved to by the engine, and clicked by the pointer that some web televisions have. */
function WebElement(props: FocusableElementProps) {
  const { content, focusKey, pair, setView } = useFocusable(props);
  const { style, dataSet, onWebClick, testID } = props;
  const mouse = focusKey && {
    onMouseDown: pair.down,
    onMouseUp: (event: unknown) => pair.up(event, onWebClick),
    ...(deviceFlags.isWebOs && followPointer(focusKey)),
  };
  return (
    <View
      {...mouse}
      ref={setView}
      testID={testID}
      dataSet={{ ...dataSet, ...(focusKey && { focusKey, focused: false }) }}
      style={style as StyleProp<ViewStyle>}
    >
      {content}
    </View>
  );
}

/** Everything the remote can reach is one of these: a card, a button, a tab, a key. */
export const FocusableElement = Platform.isWebBased ? WebElement : NativeElement;
