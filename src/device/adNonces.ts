/*
 * Hands out a random text for each ad request and keeps a record of the calls made to it.
 * `initialize` has to come first, since the flag it sets decides whether a request gets a text.
 * The same array of calls is handed over as a test control.
 */
import { registerTestControl } from './testing';

export type AdNonceRequest = {
  descriptionUrl: string;
  playerType: string;
  playerVersion: string;
  ppid: string;
  sessionId: string;
  continuousPlayback: boolean;
  iconsSupported: boolean;
  supportedApiFrameworks: number[];
  willAdAutoPlay: boolean;
  willAdPlayMuted: boolean;
  videoPlayerWidth: number;
  videoPlayerHeight: number;
};

type AdNonceCall =
  | { name: 'initialize'; storageAllowed: boolean }
  | { name: 'generateNonceForAdRequest'; request: AdNonceRequest }
  | { name: 'onPlaybackStart' | 'onPlaybackEnd' };

const calls: AdNonceCall[] = [];
let initialised = false;

/**
 * Padding keeps two digits for each byte, 5 becoming "05", so 24 bytes make 48 characters.
 */
const randomText = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(24)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');

/** Names each ad request, so that the ad service can tell real viewers from machines. */
export const adNonces = {
  async initialize(storageAllowed: boolean) {
    calls.push({ name: 'initialize', storageAllowed });
    initialised = true;
  },
  /** Nothing before the first `initialize`. */
  generateNonceForAdRequest(request: AdNonceRequest): string | undefined {
    // Recorded before the flag is looked at, so requests that get undefined are listed too.
    calls.push({ name: 'generateNonceForAdRequest', request });
    return initialised ? randomText() : undefined;
  },
  onPlaybackStart: () => void calls.push({ name: 'onPlaybackStart' }),
  onPlaybackEnd: () => void calls.push({ name: 'onPlaybackEnd' }),
};

registerTestControl('adNonces', { calls });
