import { useCallback, useEffect, useRef } from 'react';
import { Platform } from '../core/platform/Platform';
import { addKeyListener } from '../device/page';
import {
  getKeyFromEvent,
  TVEventActions,
  TVEventKeyCodes,
  TVEventKeys,
  useTVEventHandler,
} from './remoteKeys';

const { focus: _focus, blur: _blur, ...presses } = TVEventKeys;
const names: Record<string, string | undefined> = presses;

/**
 * Tells of every press on the remote in either build, by the key's value in `TVEventKeys`. Devices tell
 * before the press moves the focus, web televisions only if it says `isFirst`.
 */
export function useKeyPress(onPress: (key?: string) => void, { isFirst = false } = {}): void {
  const latest = useRef(onPress);
  latest.current = onPress;
  useTVEventHandler(
    useCallback(({ eventType, eventKeyAction }) => {
      if (eventKeyAction !== TVEventActions.UP) latest.current(names[eventType]);
    }, []),
  );
  useEffect(() => {
    if (!Platform.isWebBased) return;
    const tell = (event: KeyboardEvent) =>
      latest.current(TVEventKeyCodes[getKeyFromEvent(event) ?? -1]);
    return addKeyListener('keydown', tell, { isFirst });
  }, [isFirst]);
}
