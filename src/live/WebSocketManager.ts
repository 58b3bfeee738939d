import type { Dispatch } from 'redux';
import type { LiveEventListener, NowPlayingListener } from './handlers';
import { PubnubManager } from './PubnubManager';
import type { MessageHandler, SubscribeConfig } from './types';

type Listener = LiveEventListener | NowPlayingListener;

let manager: PubnubManager | undefined;
const listeners = new Map<string, Listener>();

/** The process's one connection for screens that subscribe a channel of their own. */
export const WebSocketManager = {
  /** The first one makes the connection; a screen that opens again finds its channels still there. */
  setup({ pubnubConfig }: { dispatch: Dispatch; pubnubConfig: SubscribeConfig }) {
    manager ??= new PubnubManager(pubnubConfig);
    manager.prepare();
  },
  subscribe(request: { channel: string; handler: MessageHandler; onListening?: () => void }) {
    manager?.subscribe({ ...request, subscriptionId: manager.subscriptionId });
  },
  unsubscribe(channel: string) {
    manager?.unsubscribe({ channel, subscriptionId: manager.subscriptionId });
  },

  /** What a screen says to the messages of a channel that others have subscribed. */
  addEventListeners(channels: string[], listener: Listener) {
    for (const channel of channels) listeners.set(channel, listener);
  },
  removeEventListeners(channels: string[]) {
    for (const channel of channels) listeners.delete(channel);
  },
  getEventListener: (channel: string) => listeners.get(channel),

  reconnect: () => manager?.pubnub?.reconnect(),
  disconnect: () => manager?.pubnub?.disconnect(),
};
