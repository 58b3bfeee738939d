import throttled from 'lodash.throttle';
import { useEffect, useState } from 'react';

/**
 * The size of an element: give it `setRef`. `error` where the page can't observe sizes.
 * @param throttle milliseconds between two reports
 */
export function useResizeObserver(throttle = 0) {
  const [element, setRef] = useState<Element | null>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const error = !globalThis.ResizeObserver;

  useEffect(() => {
    if (!element || error) return;
    const report = ({ width, height }: { width: number; height: number }) =>
      setSize((before) =>
        before.width === width && before.height === height ? before : { width, height },
      );
    const tell = throttled(report, throttle);
    const observer = new ResizeObserver(([entry]) => entry && tell(entry.contentRect));
    observer.observe(element);
    return () => {
      observer.disconnect();
      tell.cancel();
    };
  }, [element, error, throttle]);

  return { setRef, ...size, error };
}
