import type { MessageHandler } from '../../../live/types';
import { CountdownExpiration, CountdownState } from './constants';
import type { PinAndAnchor } from './requestPin';

export type PairingState = PinAndAnchor & {
  countdownState: CountdownState;
  /** When the PIN's life ends, in milliseconds since 1970. */
  expiryTime: number;
  /** The viewer has opened the sign-in page on the other device. */
  isWaiting: boolean;
  /** There is no PIN to show, or the one that was entered got no answer: it is tried again. */
  hasFailed: boolean;
};

type Services = {
  requestPin: () => Promise<Partial<PinAndAnchor>>;
  /** Tells whether the viewer is signed in; nothing when the PIN may still be good. */
  redeem: (anchor: string, pin: string) => Promise<boolean | undefined>;
  subscribe: (subscription: {
    channel: string;
    handler: MessageHandler;
    /** Is told once nothing more is missed of what the other device says. */
    onListening: () => void;
  }) => void;
  unsubscribe: (channel: string) => void;
  /** What the channel of every PIN begins with. */
  channelBase: string;
  onChange: (state: PairingState) => void;
  onRequestFailed: (error: unknown) => void;
};

type PairingMessage = { status?: string; redeemInMillis?: number };

/** Without a PIN the screen is of no use, so the next try comes soon. */
const RETRY_IN_MS = 10_000;

/** Who has entered the PIN is waiting for it. */
const REDEEM_AGAIN_IN_MS = 3000;

/** A PIN that nobody listens for yet is better than none. */
const LISTENING_PATIENCE_IN_MS = 5000;

/** The next PIN is asked for within the last second of the one before. */
const RENEWED_BEFORE_MS = 1000;

const getExpiryTime = () => Date.now() + CountdownExpiration.EXPIRATION_TIME;

function readMessage(message: unknown): PairingMessage {
  try {
    return JSON.parse(String(message)) ?? {};
  } catch {
    return {};
  }
}

/** Signs this television in from another device, by a PIN that both know. */
export function createPairing(services: Services) {
  let state: PairingState = {
    pin: '',
    anchor: '',
    countdownState: CountdownState.READY,
    expiryTime: getExpiryTime(),
    isWaiting: false,
    hasFailed: false,
  };
  let isRequesting = false;
  let hasLeft = false;
  let currentChannel: string | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  const redemptions = new Set<ReturnType<typeof setTimeout>>();

  const change = (changes: Partial<PairingState>) => {
    if (hasLeft) return;
    state = { ...state, ...changes };
    services.onChange(state);
  };

  const isPinAlive = () => Boolean(state.pin) && state.expiryTime - Date.now() > RENEWED_BEFORE_MS;

  const leaveChannel = () => {
    if (currentChannel) services.unsubscribe(currentChannel);
    currentChannel = undefined;
  };

  const redeem = async (pair: PinAndAnchor) => {
    const isSignedIn = await services.redeem(pair.anchor, pair.pin);
    if (isSignedIn === undefined && isPinAlive() && !hasLeft) {
      change({ hasFailed: true });
      redeemIn(REDEEM_AGAIN_IN_MS, pair);
      return;
    }
    leaveChannel();
    if (isSignedIn || hasLeft) return;
    // The PIN is spent: the viewer tries again with the next one.
    change({ isWaiting: false });
    await request();
  };

  const redeemIn = (delay: number, pair: PinAndAnchor) =>
    redemptions.add(setTimeout(() => redeem(pair), delay));

  /** Resolves once the other device is heard: the viewer may be quick with a PIN that he sees. */
  const listen = (pair: PinAndAnchor, channel: string) =>
    new Promise<void>((resolve) => {
      setTimeout(resolve, LISTENING_PATIENCE_IN_MS);
      let isRedeemed = false;
      services.subscribe({
        channel,
        onListening: resolve,
        handler({ channel: source, message }) {
          if (source !== currentChannel) return;
          const { status, redeemInMillis } = readMessage(message);
          if (status === 'connected') {
            if (state.isWaiting) return;
            change({ isWaiting: true });
          }
          // The service may repeat itself, but a PIN serves once.
          if (!redeemInMillis || isRedeemed) return;
          isRedeemed = true;
          redeemIn(redeemInMillis, pair);
        },
      });
    });

  async function request() {
    // Who is signing in on the other device needs the PIN that is there.
    if (isRequesting || state.isWaiting || hasLeft) return;
    isRequesting = true;
    clearTimeout(retry);
    try {
      const { pin, anchor } = await services.requestPin();
      if (hasLeft) return;
      if (!pin || !anchor) throw new Error('The answer held no PIN');
      const expiryTime = getExpiryTime();
      const channel = `${services.channelBase}-${anchor}`;
      await listen({ pin, anchor }, channel);
      // The viewer has gone, or is signing in with the PIN before.
      if (hasLeft || state.isWaiting) {
        services.unsubscribe(channel);
        return;
      }
      leaveChannel();
      currentChannel = channel;
      const countdownState = CountdownState.STARTED;
      change({ pin, anchor, countdownState, expiryTime, hasFailed: false });
    } catch (error) {
      services.onRequestFailed(error);
      if (hasLeft || isPinAlive()) return;
      change({ pin: '', anchor: '', hasFailed: true });
      retry = setTimeout(request, RETRY_IN_MS);
    } finally {
      isRequesting = false;
    }
  }

  return {
    initialState: state,
    request,
    /** The viewer has gone: nothing may sign the television in any more. */
    leave() {
      hasLeft = true;
      leaveChannel();
      clearTimeout(retry);
      for (const redemption of redemptions) clearTimeout(redemption);
    },
  };
}
