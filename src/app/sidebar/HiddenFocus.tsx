import { useRef } from 'react';
import { View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { FocusableElement } from '../../focus/FocusableElement';
import { FocusKeys } from '../../focus/focusKeys';
import { currentFocusKeyRef, engine, screenFocusKeys } from '../../focus/state';
import { getActiveRoute } from '../../navigation/navigationService';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { styles } from './styles';

/** Who has focus on one of these keeps it, whatever the name of the screen. */
const SCREEN_KEY_PARTS = [
  FocusKeys.VIDEO_LIST,
  FocusKeys.COMPOSED_ELEMENTS_PREFIX,
  FocusKeys.WATCHLIST,
  FocusKeys.CUSTOM_KEYBOARD_PREFIX,
  FocusKeys.EPG_PREFIX,
  FocusKeys.ERROR_BUTTON,
  FocusKeys.PROFILE_OPTION,
  FocusKeys.LOGIN_PAGE,
  FocusKeys.FORGOT_PASSWORD,
].map((part) => part.toUpperCase());

type Situation = {
  isTVOS: boolean;
  /** The key focused last, and the name of the route in front. */
  focusKey: string;
  routeName: string;
  isFirstReturn: boolean;
  /** What had focus is still there to have it, or the screen remembers where it was. */
  hasPlace: boolean;
};

/** Whether focus would otherwise be nowhere, as on the way back from the account's screens. */
export function shouldTakeFocus(situation: Situation): boolean {
  const { isTVOS, isFirstReturn, hasPlace } = situation;
  const focusKey = situation.focusKey.toUpperCase();
  if (!isTVOS) return isFirstReturn && !hasPlace && isFromAccount(focusKey);
  if (focusKey.startsWith(FocusKeys.SIDE_NAV_BAR)) return false;
  const parts = [situation.routeName.toUpperCase(), ...SCREEN_KEY_PARTS];
  return !parts.some((part) => focusKey.includes(part));
}

const isFromAccount = (focusKey: string) => focusKey.includes(STACK_NAMES.Account.toUpperCase());

/**
 * Holds focus, unseen, until the screen has something to give it to. The remote can't reach it: it
 * is focusable only while it is needed.
 */
export function HiddenFocus() {
  const isFirstReturn = useRef(true);
  const { current: focusKey } = currentFocusKeyRef;
  const route = getActiveRoute();
  const isNeeded = shouldTakeFocus({
    isTVOS: Platform.isTVOS,
    focusKey,
    routeName: route?.name ?? '',
    isFirstReturn: isFirstReturn.current,
    hasPlace: Boolean(engine.get(focusKey)) || screenFocusKeys.has(route?.key ?? ''),
  });
  if (isNeeded) isFirstReturn.current = false;
  if (!isNeeded && focusKey !== FocusKeys.HIDDEN_FORCE_FOCUS) {
    return <View style={styles.hiddenFocus} />;
  }
  return (
    <FocusableElement
      focusKey={FocusKeys.HIDDEN_FORCE_FOCUS}
      forceFocus={isNeeded}
      disableZoom
      style={styles.hiddenFocus}
    />
  );
}
