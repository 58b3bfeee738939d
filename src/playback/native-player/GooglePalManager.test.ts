/*
 * Checks when the manager talks to the ad service, using the calls that the fake device layer
 * records in a global list. The manager is one shared object, so its state is put back before each
 * test. The last table checks how consent strings are read.
 */
import { beforeEach, expect, it } from 'vitest';
import { ConsentManager } from '../../core/consent';
import { SupportedFeatures } from '../../core/platform/supportedFeatures';
import { AdProviderTypes, EContentType } from '../../data/content/enums';
import type { SessionVideo } from '../../data/playback/video/types';
import { isConsentTrackingEnabled } from './consentStrings';
import { GooglePalManager } from './GooglePalManager';

type Calls = { name: string; storageAllowed?: boolean; request?: { ppid: string } }[];
const { calls } = (globalThis as unknown as { __device: { adNonces: { calls: Calls } } }).__device
  .adNonces;

const film = (provider: string) =>
  ({
    id: 1,
    type: EContentType.VOD,
    hls: [{ url: '', ads: { provider } }],
    adsConfiguration: { adUnits: [] },
  }) as unknown as SessionVideo;

beforeEach(async () => {
  SupportedFeatures.config = { ...SupportedFeatures.config, enableGooglePalSdk: true };
  // Forgetting the last answer makes the `init` below tell the ad service again, whatever an
  // earlier test left behind.
  GooglePalManager.isStorageAllowed = undefined;
  await GooglePalManager.init();
  // Emptied in place, since the fake device keeps writing to this same array.
  calls.length = 0;
});

it('tells the ad service of a new answer to the question for consent, not of the same one', async () => {
  await GooglePalManager.init();
  expect(calls).toEqual([]);
  ConsentManager.services = [{ isTrackingEnabled: async () => false } as never];
  await GooglePalManager.init();
  // Restored before the check, so a failure here does not carry the refusal into later tests.
  ConsentManager.services = [];
  expect(calls).toEqual([{ name: 'initialize', storageAllowed: false }]);
});

it('gives an item one nonce however often it is drawn', () => {
  const item = film(AdProviderTypes.YOSPACE);
  GooglePalManager.addAdUnit(item);
  GooglePalManager.addAdUnit(item);
  GooglePalManager.onPlaybackStart();
  GooglePalManager.onPlaybackEnd();
  // The first end closes the session, so this one is not passed on.
  GooglePalManager.onPlaybackEnd();
  expect(item.adsConfiguration?.adUnits).toEqual([
    {
      adProvider: 'YOSPACE',
      insertionType: 'SSAI',
      adManifestParams: [{ key: 'givn', value: expect.any(String) }],
    },
  ]);
  expect(calls.map(({ name }) => name)).toEqual([
    'generateNonceForAdRequest',
    'onPlaybackStart',
    'onPlaybackEnd',
  ]);
  // No `adsId` was given, so the request carries the fallback.
  expect(calls[0]?.request?.ppid).toBe('yvdrpiby-tqu-qi');
});

it('leaves items of other ad services alone', () => {
  const item = film(AdProviderTypes.DIRECT_MANIFEST);
  GooglePalManager.addAdUnit(item, 'viewer');
  // Without a nonce there is no session, so the start is not reported either.
  GooglePalManager.onPlaybackStart();
  expect([item.adsConfiguration?.adUnits, calls]).toEqual([[], []]);
});

// The 153rd bit stands for the first purpose.
const consent = (letter: string) => `${'A'.repeat(25)}${letter}AAA`;

// Each letter holds six bits, so 25 of them cover 150 and the next one holds bits 151 to 156. `I`
// is 001000, which sets bit 153; `A` sets none. `short` ends before that bit and counts as a
// refusal, unlike an empty string.
it.each([
  ['', '', true],
  [consent('I'), '1YNN', true],
  [consent('A'), '', false],
  [consent('I'), '1YYN', false],
  ['short', '', false],
])('reads the consent strings %j and %j', (tcString, privacy, isAllowed) => {
  expect(isConsentTrackingEnabled(tcString, privacy)).toBe(isAllowed);
});
