/*
 * Gives an owner a short way to subscribe and unsubscribe channels on a `PubnubManager`, its own
 * or one passed in.
 */
import { PubnubManager } from './PubnubManager';
import type { MessageHandler, SubscribeConfig } from './types';

type SubscriberOptions = { manager?: PubnubManager; pubnubConfig: SubscribeConfig };

/** One owner's subscriptions. */
export class Subscriber {
  readonly manager: PubnubManager;
  readonly id: string;

  constructor({ manager, pubnubConfig }: SubscriberOptions) {
    this.manager = manager ?? new PubnubManager(pubnubConfig);
    // Subscribers that share a manager share this id, so on one channel the latest handler
    // replaces the earlier one and the uses add up.
    this.id = this.manager.subscriptionId;
  }

  subscribe({ channel, handler }: { channel: string; handler: MessageHandler }) {
    return this.manager.subscribe({ channel, handler, subscriptionId: this.id });
  }

  unsubscribe({ channel }: { channel: string }) {
    this.manager.unsubscribe({ channel, subscriptionId: this.id });
  }
}
