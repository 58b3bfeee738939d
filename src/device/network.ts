/*
 * Holds whether the device is online and tells listeners when that changes. The browser's events
 * and the test control all go through setConnected, which replaces the state before it calls
 * anyone, so a listener that asks getNetworkState gets the new one.
 */
import { registerTestControl } from './testing';

type NetworkState = { isConnected: boolean };
type NetworkListener = (state: NetworkState) => void;

const listeners = new Set<NetworkListener>();
/**
 * Where there is no navigator to ask, the device counts as connected.
 */
let state: NetworkState = { isConnected: globalThis.navigator?.onLine ?? true };

function setConnected(isConnected: boolean) {
  // A repeated report ends here and reaches no listener.
  if (isConnected === state.isConnected) return;
  state = { isConnected };
  for (const listener of [...listeners]) listener(state);
}

globalThis.addEventListener?.('online', () => setConnected(true));
globalThis.addEventListener?.('offline', () => setConnected(false));

export const getNetworkState = () => state;

type Connection = { type?: string; effectiveType?: string };

/** Such as "ethernet" or "wifi"; a cellular one has a generation. */
export function getConnection(): { type: string; generation?: string } {
  const { connection } = globalThis.navigator as { connection?: Connection };
  if (!state.isConnected) return { type: 'none' };
  // Browsers without this interface give "unknown" and no generation.
  const { type = 'unknown', effectiveType } = connection ?? {};
  return { type, generation: type === 'cellular' ? effectiveType : undefined };
}

/** Tells of every change until the returned function is called. */
export function addNetworkListener(listener: NetworkListener): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

registerTestControl('network', { setConnected });
