/*
 * Walks through one viewer's choices in order: none yet, accepted, then rejected, with the
 * platform's answers checked after each. The choice goes through a stubbed storage, and the test
 * control stands in for the viewer's press.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { consentPlatform } from './consentPlatform';

type Control = { choose(choice: 'accepted' | 'rejected'): void };
const viewer = (globalThis as unknown as { __device: { consentPlatform: Control } }).__device
  .consentPlatform;

afterEach(() => vi.unstubAllGlobals());

it('remembers what the viewer chose and tells everyone who listens', async () => {
  const stored = new Map<string, string>();
  // Stands before the first question, because the platform reads storage anew at each call.
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => stored.set(key, value),
  });
  const told: string[] = [];
  consentPlatform.addListener('C0002', () => told.push('category'));
  consentPlatform.addListener('OTConsentUpdated', () => told.push('any'));
  expect(await consentPlatform.shouldShowBanner()).toBe(true);
  expect(await consentPlatform.getCategoryStatus('C0002')).toBe(0);

  viewer.choose('accepted');
  // The category comes first because listeners are called in the order their keys were first
  // added.
  expect(told).toEqual(['category', 'any']);
  expect(await consentPlatform.shouldShowBanner()).toBe(false);
  expect(await consentPlatform.getCategoryStatus('C0002')).toBe(1);

  viewer.choose('rejected');
  expect(await consentPlatform.getCategoryStatus('C0002')).toBe(0);
  // The lazy match ends at the first closing brace, which suffices for a flat object; without a
  // match, parsing the empty text fails the test.
  const [, json = ''] =
    /var OTExternalConsent =(.*?\})/.exec(await consentPlatform.getConsentScript()) ?? [];
  expect(JSON.parse(json)).toHaveProperty('USPrivacy', '1YYN');
});
