import type PubNub from 'pubnub';
import { PUBSUB_HOST } from '../core/http/deployment';
import { calm } from '../device/calm';
import { pageOrigin } from '../device/pageOrigin';
import type { MessageHandler, SubscribeConfig } from './types';

type Subscription = { channel: string; subscriptionId: string };
type Entry = { handler: MessageHandler; uses: number };

const isSecurePage = pageOrigin.startsWith('https:');

let count = 0;

/** A client of the publish/subscribe service, loaded when the first channel is asked for. */
export class PubnubManager {
  readonly subscriptionId: string;
  /** Absent until the client has loaded. */
  pubnub?: PubNub;

  #config: SubscribeConfig;
  #loading?: Promise<PubNub>;
  /** By channel, then by subscription: several screens may share one subscription. */
  #handlers = new Map<string, Map<string, Entry>>();

  constructor(config: SubscribeConfig) {
    this.#config = config;
    count += 1;
    this.subscriptionId = `subscription-${count}`;
  }

  subscribe({ channel, handler, subscriptionId }: Subscription & { handler: MessageHandler }) {
    const entries = this.#handlers.get(channel) ?? new Map<string, Entry>();
    const isNew = entries.size === 0;
    const uses = (entries.get(subscriptionId)?.uses ?? 0) + 1;
    entries.set(subscriptionId, { handler, uses });
    this.#handlers.set(channel, entries);
    if (!isNew) return;
    this.#load().then(
      (client) => {
        // Its owner may have gone while the client was loading.
        if (this.#handlers.has(channel)) client.subscribe({ channels: [channel] });
      },
      (error) => console.error('The publish/subscribe client could not be loaded', error),
    );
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

  #load() {
    this.#loading ??= calm().then(async () => {
      const { default: Client } = await import('pubnub');
      const client = new Client({
        ...this.#config,
        ssl: this.#config.ssl ?? isSecurePage,
        origin: PUBSUB_HOST,
        userId: `tv-${Math.random().toString(36).slice(2)}`,
      });
      client.addListener({
        message: ({ channel, message }) => this.#deliver(channel, message),
      });
      this.pubnub = client;
      return client;
    });
    return this.#loading;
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
