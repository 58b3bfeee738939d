/*
 * Checks the storage providers through their public methods: which stored tokens count for the
 * realm, how claims are read, how browser keys are formed and what happens when the browser's
 * store throws.
 */
import { expect, test, vi } from 'vitest';
import { pageStore } from '../../device/storage';
import { createLocalStorageProvider, createMemoryStorageProvider } from './providers';

/**
 * Only the middle part is decoded for the claims, so the header and the signature can be mere
 * filler.
 */
const jwt = (payload: object) =>
  `x.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.x`;

test.each([
  ['a list that names it', { aud: ['zop.other', 'zop.parvel'] }, true],
  ['its very name', { aud: 'zop.parvel' }, true],
  ['a longer name', { aud: 'zop.parvel.old' }, false],
  ['none', {}, false],
])('a session whose audience is %s', async (_, payload, isKept) => {
  // The refresh token alone decides about the pair; the authorisation token "a" could not even be
  // decoded.
  const refresh = jwt(payload);
  const storage = createMemoryStorageProvider({ realm: 'zop.parvel', refresh, authToken: 'a' });
  expect(await storage.getTokens()).toEqual(
    isKept ? { authToken: 'a', refreshToken: refresh } : { authToken: null, refreshToken: null },
  );
  // A refused pair is also removed from the store, not just left out of the answer.
  expect(Boolean(await storage.get('authToken'))).toBe(isKept);
});

test('claims are read from a good token, and are absent without one', async () => {
  const storage = createMemoryStorageProvider();
  expect(await storage.getDecodedToken()).toEqual({});
  await storage.set('authToken', jwt({ sub: 'viewer', gue: true }));
  expect(await storage.getDecodedToken()).toEqual({ sub: 'viewer', gue: true });
});

test("the browser's entries carry the tenant's prefix", async () => {
  const storage = createLocalStorageProvider('nuvra-tv_zop.parvel');
  await storage.set('authToken', 'a');
  expect(await pageStore.getItem('nuvra-tv_zop.parvel_authToken')).toBe('a');
});

test('what a full or closed store refuses is remembered while the app runs', async () => {
  const refuse = () => {
    throw new Error('full');
  };
  // Created under the prefix "tv", so its key "kept" is "tv_kept" in the stub below.
  const storage = createLocalStorageProvider('tv');
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => (key === 'tv_kept' ? 'before' : null),
    setItem: refuse,
    removeItem: refuse,
  });
  await storage.set('realm', 'zop.parvel');
  expect(await storage.get('realm')).toBe('zop.parvel');
  // The stub still holds "before"; the remembered removal has to hide it.
  await storage.remove('kept');
  expect(await storage.get('kept')).toBeNull();
  vi.stubGlobal('localStorage', { getItem: refuse });
  // Nothing was remembered for this key, so the read reaches the store, fails and gives null.
  expect(await storage.get('authToken')).toBeNull();
  vi.unstubAllGlobals();
});
