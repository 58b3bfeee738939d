import { parsedAnswer } from '../../../core/http/answers';
import { $httpv3 } from '../../../core/http/instances';
import { Platform } from '../../../core/platform/Platform';

export type PinAndAnchor = { pin: string; anchor: string };

/** A service that keeps silent must not keep the next request from being made. */
const PATIENCE_IN_MS = 20_000;

/** Asks for a PIN with which another device signs this one in. */
export function requestPin(): Promise<Partial<PinAndAnchor>> {
  const body = JSON.stringify({ meta: { referrer: Platform.referrerDevice } });
  return Promise.race([
    parsedAnswer<Partial<PinAndAnchor>>($httpv3.post('/token/alt/pin', body, { useAuth: false })),
    new Promise<never>((_, reject) => {
      setTimeout(() => reject(new Error('The request for a PIN got no answer')), PATIENCE_IN_MS);
    }),
  ]);
}
