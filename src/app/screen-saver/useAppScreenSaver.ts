/*
 * Samples the focused key at a fixed interval and puts the app to sleep once it has stayed the
 * same for long enough. The two callbacks need each other: watch hands wake to the screen saver,
 * and wake starts the next watch. Refs carry the timer, the last key and the pause across renders.
 */
import { useCallback, useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { ScreenSaverActions } from '../../data/app/screenSaver';
import { currentFocusKeyRef } from '../../focus/state';
import { useKeyboardOverlay } from '../../keyboard/contexts';
import { navigatorRef } from '../../navigation/navigatorRef';
import { useStore } from '../../store/useStore';
import { refreshAppData } from '../startup/refresh';

const SAMPLE_IN_MS = 300_000;
/**
 * A new key counts 0, 1, 2, 3, so sleep comes at the fourth sample, after 20 minutes. A key known
 * from the watch before counts from 1 and needs only 15.
 */
const SAMPLES_TO_SLEEP = 3;
const REFRESH_IN_MS = 200;

/** Shows the screen saver when focus has rested for a long time, but never over a video. */
export function useAppScreenSaver(): void {
  const dispatch = useDispatch();
  const { isKeyboardOverlayOpen } = useKeyboardOverlay();
  const isPlayerReady = useStore(({ videoPlayerStatus }) => videoPlayerStatus.isPlayerReady);
  const isPaused = isKeyboardOverlayOpen || Boolean(isPlayerReady);

  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const lastKey = useRef('');
  const isPausedNow = useRef(isPaused);
  // Set while rendering, so that the effect below already finds the new value when it calls wake.
  isPausedNow.current = isPaused;

  const watch = useCallback(() => {
    clearInterval(timer.current);
    let unchanged = 0;
    if (isPausedNow.current) return;
    timer.current = setInterval(() => {
      const { current: key } = currentFocusKeyRef;
      // A sample without a key neither adds to the count nor resets it.
      if (!key) return;
      unchanged = key === lastKey.current ? unchanged + 1 : 0;
      lastKey.current = key;
      if (unchanged < SAMPLES_TO_SLEEP) return;
      clearInterval(timer.current);
      dispatch(
        ScreenSaverActions.loadScreenSaver({
          payload: { focusKeyOnClose: key, navigation: navigatorRef, goBackCallback: wake.current },
        }),
      );
    }, SAMPLE_IN_MS);
  }, [dispatch]);

  const wake = useRef((shouldRefreshContent = false) => {
    dispatch(ScreenSaverActions.beginScreenSaverRefresh());
    if (shouldRefreshContent) refreshAppData();
    watch();
    setTimeout(() => dispatch(ScreenSaverActions.finishScreenSaverRefresh()), REFRESH_IN_MS);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of `isPaused` starts the watch anew
  useEffect(() => {
    wake.current();
    return () => clearInterval(timer.current);
  }, [isPaused]);
}
