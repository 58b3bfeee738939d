import { type Ref, useCallback, useLayoutEffect, useRef } from 'react';
import { requestFocus } from './focus';

/** The element that a component draws, for itself and for whoever gave it a reference. */
export function useHost<Host extends HTMLElement>(ref?: Ref<HTMLElement>) {
  const host = useRef<Host | null>(null);
  const setHost = useCallback(
    (element: HTMLElement | null) => {
      host.current = element as Host | null;
      if (typeof ref === 'function') return ref(element);
      if (ref) ref.current = element;
    },
    [ref],
  );
  return { host, setHost };
}

/** Asks for focus when drawn with the wish, and each time it comes up again. */
export function usePreferredFocus(host: { current: HTMLElement | null }, isPreferred?: boolean) {
  useLayoutEffect(() => {
    if (isPreferred && host.current) requestFocus(host.current);
  }, [host, isPreferred]);
}
