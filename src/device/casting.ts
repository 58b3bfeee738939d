import { registerTestControl } from './testing';

type CastLoadRequest = {
  customData?: Record<string, unknown>;
  media?: { customData?: Record<string, unknown> };
};

type LoadInterceptor<Item> = (request: CastLoadRequest, item: Item) => Promise<CastLoadRequest>;
type MessageListener = (message: unknown) => void;

const messageListeners = new Map<string, MessageListener[]>();
/** What the receiver has been given, oldest first. */
const sentMessages: { channel: string; message: unknown }[] = [];
const loadRequests: CastLoadRequest[] = [];

const messageHandler = {
  addMessageListener(channel: string, listener: MessageListener) {
    messageListeners.set(channel, [...(messageListeners.get(channel) ?? []), listener]);
  },
  sendMessage(channel: string, message: unknown) {
    sentMessages.push({ channel, message });
  },
};

/** The sending side of a cast: videos go to the receiver, messages both ways. */
export class CastHandler<Item = unknown> {
  private readonly interceptors: LoadInterceptor<Item>[] = [];

  /** Each may change a load request, or refuse it by failing. */
  addLoadInterceptor(interceptor: LoadInterceptor<Item>) {
    this.interceptors.push(interceptor);
  }

  getCustomMessageHandler() {
    return messageHandler;
  }

  async load(request: CastLoadRequest, item: Item) {
    let current = request;
    for (const interceptor of this.interceptors) current = await interceptor(current, item);
    loadRequests.push(current);
  }
}

/** Plays the receiver: hands a message to everyone who listens on the channel. */
function receive(channel: string, message: unknown) {
  for (const listener of messageListeners.get(channel) ?? []) listener(message);
}

registerTestControl('casting', { sentMessages, loadRequests, receive });
