import { useEffect, useRef } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** Tells of every move between foreground and background, with the state before. */
export function useAppStateListener(
  callback: (state: AppStateStatus, previous: AppStateStatus) => void,
): void {
  const previous = useRef<AppStateStatus>('active');
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      callback(state, previous.current);
      previous.current = state;
    });
    return () => subscription.remove();
  }, [callback]);
}
