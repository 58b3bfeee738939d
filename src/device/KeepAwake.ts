import { useEffect } from 'react';

/** Keeps the screen from going dark for as long as it is drawn. */
export function KeepAwake() {
  useEffect(() => {
    let isDrawn = true;
    let lock: WakeLockSentinel | undefined;
    const hold = async () => {
      if (document.visibilityState === 'hidden') return;
      // Refused when the device is low on power; it then decides itself.
      const granted = await navigator.wakeLock?.request('screen').catch(() => undefined);
      if (isDrawn) lock = granted;
      else await granted?.release();
    };
    void hold();
    // The system takes the lock away with the page.
    document.addEventListener('visibilitychange', hold);
    return () => {
      isDrawn = false;
      document.removeEventListener('visibilitychange', hold);
      void lock?.release();
    };
  }, []);
  return null;
}
