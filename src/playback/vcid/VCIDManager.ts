import { Subscriber } from '../../live/Subscriber';
import type { MessageHandler, SubscribeConfig } from '../../live/types';

let channel = '';
let subscriber: Subscriber | undefined;

/** The subscription through which a tenant asks players to show who is watching. */
export const VCIDManager = {
  setup(options: { pubnubConfig: SubscribeConfig; channel: string }) {
    channel = options.channel;
    // Each player sets it up anew, and a client of the service never quite goes away.
    subscriber ??= new Subscriber({ pubnubConfig: options.pubnubConfig });
  },
  subscribeToVCIDChannel(handler: MessageHandler) {
    subscriber?.subscribe({ channel, handler });
  },
  unsubscribeFromVCIDChannel() {
    subscriber?.unsubscribe({ channel });
  },
};
