import type PubNub from 'pubnub';
import { PUBSUB_HOST } from '../core/http/deployment';
import { calm } from '../device/calm';
import { pageOrigin } from '../device/pageOrigin';
import type { MessageHandler, SubscribeConfig } from './types';

type Subscription = { channel: string; subscriptionId: string };
/** Is told once nothing more is missed of what is said on the channel. */
type ListeningHandler = () => void;
type Entry = { handler: MessageHandler; uses: number; onListening?: ListeningHandler };
type Request = Subscription & Omit<Entry, 'uses'>;

const isSecurePage = pageOrigin.startsWith('https:');

/** Between two tries to load the client. */
const LOADING_PAUSE_IN_MS = 30_000;

/** In seconds. The service may be gone for an hour; its messages are wanted whenever it is back. */
const RETRIES = { minimumDelay: 2, maximumDelay: 30, maximumRetry: Number.POSITIVE_INFINITY };

/** What the client says when it has begun to listen, and when it does so to more channels. */
const LISTENING = ['PNConnectedCategory', 'PNSubscriptionChangedCategory'];

type ListeningStatus = { affectedChannels?: string[] };

let count = 0;

/** A client of the publish/subscribe service, loaded when the first channel is asked for. */
export class PubnubManager {
  readonly subscriptionId: string;
  /** Absent until the client has loaded. */
  pubnub?: PubNub;

  #config: SubscribeConfig;
  #isLoading = false;
  /** By channel, then by subscription: several screens may share one subscription. */
  #handlers = new Map<string, Map<string, Entry>>();

  constructor(config: SubscribeConfig) {
    this.#config = config;
    count += 1;
    this.subscriptionId = `subscription-${count}`;
  }

  /** Has the client there when the first channel comes, for a viewer who waits for its messages. */
  prepare() {
    if (!this.pubnub) this.#load(Promise.resolve());
  }

  subscribe({ channel, handler, subscriptionId, onListening }: Request) {
    const entries = this.#handlers.get(channel) ?? new Map<string, Entry>();
    const isNew = entries.size === 0;
    const uses = (entries.get(subscriptionId)?.uses ?? 0) + 1;
    entries.set(subscriptionId, { handler, uses, onListening });
    this.#handlers.set(channel, entries);
    if (!isNew) return;
    if (this.pubnub) this.pubnub.subscribe({ channels: [channel] });
    else this.#load();
  }

  /** Ends one use; the channel stays open for the others. */
  unsubscribe({ channel, subscriptionId }: Subscription) {
    const entries = this.#handlers.get(channel);
    const entry = entries?.get(subscriptionId);
    if (!entries || !entry) return;
    entry.uses -= 1;
    if (entry.uses > 0) return;
    entries.delete(subscriptionId);
    if (entries.size > 0) return;
    this.#handlers.delete(channel);
    this.pubnub?.unsubscribe({ channels: [channel] });
  }

  /** Listens from now on, without the messages since the connection was cut. */
  startAfresh() {
    this.pubnub?.unsubscribeAll();
    this.#subscribeAll();
  }

  #subscribeAll() {
    const channels = [...this.#handlers.keys()];
    if (channels.length) this.pubnub?.subscribe({ channels });
  }

  async #load(turn = calm()) {
    if (this.#isLoading) return;
    this.#isLoading = true;
    await turn;
    try {
      this.pubnub = await this.#createClient();
      this.#subscribeAll();
    } catch (error) {
      console.error('The publish/subscribe client could not be loaded', error);
      setTimeout(() => this.#handlers.size && this.#load(), LOADING_PAUSE_IN_MS);
    }
    this.#isLoading = false;
  }

  async #createClient() {
    const { default: Client } = await import('pubnub');
    const client = new Client({
      ...this.#config,
      ssl: this.#config.ssl ?? isSecurePage,
      origin: PUBSUB_HOST,
      userId: `tv-${Math.random().toString(36).slice(2)}`,
      retryConfiguration: Client.ExponentialRetryPolicy(RETRIES),
    });
    client.addListener({
      message: ({ channel, message }) => this.#deliver(channel, message),
      status: (status) => {
        if (LISTENING.includes(status.category)) this.#tellListening(status as ListeningStatus);
      },
    });
    return client;
  }

  #tellListening({ affectedChannels = [] }: ListeningStatus) {
    for (const channel of affectedChannels) {
      for (const { onListening } of this.#handlers.get(channel)?.values() ?? []) onListening?.();
    }
  }

  #deliver(channel: string, message: unknown) {
    for (const { handler } of this.#handlers.get(channel)?.values() ?? []) {
      try {
        handler({ channel, message });
      } catch (error) {
        // One broken handler must not keep the message from the others.
        console.error('A live message could not be handled', channel, error);
      }
    }
  }
}
