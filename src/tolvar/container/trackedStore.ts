import isEqual from 'fast-deep-equal';
import { useEffect, useLayoutEffect, useReducer, useRef } from 'react';

/** A record that tells when it changes. What stays equal stays the same object. */
export class TrackedStore<T extends object> {
  private listeners = new Set<() => void>();

  constructor(private current: T) {}

  get = () => this.current;

  set = (change: Partial<T>) => {
    const news = (Object.keys(change) as (keyof T)[]).filter(
      (key) => !isEqual(this.current[key], change[key]),
    );
    if (!news.length) return;
    this.current = { ...this.current };
    for (const key of news) this.current[key] = change[key] as T[keyof T];
    for (const listener of [...this.listeners]) listener();
  };

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };
}

/** The record as it is now. The component is drawn again when a field changes that it has read. */
export function useTracked<T extends object>(store: TrackedStore<T>): T {
  const [, draw] = useReducer((count: number) => count + 1, 0);
  const record = store.get();
  const read = new Set<PropertyKey>();
  const drawn = useRef({ record, read });

  useLayoutEffect(() => {
    drawn.current = { record, read };
  });

  useEffect(() => {
    const look = () => {
      const now = store.get();
      const { record, read } = drawn.current;
      const isNews = [...read].some(
        (key) => !Object.is(now[key as keyof T], record[key as keyof T]),
      );
      if (isNews) draw();
    };
    // It may have changed since the component was drawn.
    look();
    return store.subscribe(look);
  }, [store]);

  return new Proxy(record, {
    get(target, key) {
      read.add(key);
      return target[key as keyof T];
    },
  });
}
