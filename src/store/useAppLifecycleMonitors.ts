/*
 * Compares the connection and visibility in the store with those of the component's previous draw,
 * and reports both states and the changes between them.
 */
import { useEffect, useRef } from 'react';
import { NetworkStatus, VisibilityStatus } from '../data/app/appLifecycle';
import { useStore } from './useStore';

/** Whether the app is online and in sight, and what of it has just changed. */
export function useAppLifecycleMonitors() {
  const isAppConnected = useStore(
    ({ appLifecycle }) => appLifecycle.networkStatus === NetworkStatus.CONNECTED,
  );
  const isAppVisible = useStore(
    ({ appLifecycle }) => appLifecycle.visibilityStatus === VisibilityStatus.VISIBLE,
  );
  // Starts with the current values, so the first draw reports no change.
  const last = useRef({ isAppConnected, isAppVisible });
  const { isAppConnected: wasAppConnected, isAppVisible: wasAppVisible } = last.current;
  // Without a dependency list this runs after every draw, so a change is reported until the next
  // draw, whatever causes that one.
  useEffect(() => {
    last.current = { isAppConnected, isAppVisible };
  });
  return {
    isAppConnected,
    isAppVisible,
    wasAppConnected,
    wasAppVisible,
    hasAppJustBecomeConnected: isAppConnected && !wasAppConnected,
    hasAppJustBecomeDisconnected: !isAppConnected && wasAppConnected,
    hasAppJustBecomeHidden: !isAppVisible && wasAppVisible,
    hasAppJustBecomeVisible: isAppVisible && !wasAppVisible,
  };
}
