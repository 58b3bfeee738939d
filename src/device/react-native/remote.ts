/*
 * Passes remote events on to the registered listeners at once, in the order they were added.
 */
import { useEffect } from 'react';

export type RemoteEvent = { eventType: string; eventKeyAction?: 0 | 1 };
type Listener = (event: RemoteEvent) => void;

const listeners = new Set<{ listener: Listener }>();

export function sendRemoteEvent(event: RemoteEvent) {
  // A copy is walked, so a listener added meanwhile waits for the next event.
  for (const { listener } of [...listeners]) listener(event);
}

/** Every press of the remote, and every change of focus. */
export const TVEventHandler = {
  addListener(listener: Listener) {
    // A new object per call lets one function be added twice and removed singly.
    const entry = { listener };
    listeners.add(entry);
    return { remove: () => void listeners.delete(entry) };
  },
};

export function useTVEventHandler(listener: Listener) {
  useEffect(() => TVEventHandler.addListener(listener).remove, [listener]);
}
