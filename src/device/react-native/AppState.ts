/*
 * Tells listeners when the page is hidden or seen again. The page's event and the test control
 * both go through `change`, which drops a repeated state and stores a new one before it tells
 * anybody.
 */
import { registerTestControl } from '../testing';

type AppStateName = 'active' | 'background' | 'inactive';
type Listener = (state: AppStateName) => void;

const listeners = new Set<{ listener: Listener }>();

const ofPage = (): AppStateName =>
  globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active';

let currentState = ofPage();

function change(state: AppStateName) {
  if (state === currentState) return;
  currentState = state;
  for (const { listener } of [...listeners]) listener(state);
}

globalThis.document?.addEventListener('visibilitychange', () => change(ofPage()));

export const AppState = {
  isAvailable: true,
  get currentState() {
    return currentState;
  },
  addEventListener(event: string, listener: Listener) {
    // Wrapped in an object of its own, so a function that is added twice is called twice, and each
    // `remove` takes away one.
    const entry = { listener };
    if (event === 'change') listeners.add(entry);
    return { remove: () => void listeners.delete(entry) };
  },
};

registerTestControl('appState', { set: change });
