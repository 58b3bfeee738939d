/*
 * Checks over plain HTTP what a viewer's account can do: change profiles, set a PIN, keep
 * watchlists, store choices, and what stays closed to guests. Every test opens a service of its
 * own, so its changes reach no other test. Most sign in first and send the access token along;
 * where a change answers with a new token, its claims are decoded to see that the change arrived
 * there.
 */
import { expect, test } from 'vitest';
import { claimsOf, openDemo } from './testClient.ts';

const ADULT = 'p-1';
const KID = 'p-3';

test('the way to an adult profile asks for the PIN, and a refresh stays in the profile', async () => {
  const { ask, signIn } = await openDemo();
  const { access, refresh } = await signIn();
  // A call without a PIN sends no such field at all, since JSON leaves out undefined values. The
  // token is the one from the sign-in for each change, so no call builds on the profile chosen
  // before it.
  const change = (id: string, pin?: string) =>
    ask('POST', `/api/v1/profile/${id}`, { 'profile-id': id, pin }, access);

  expect(await change(ADULT, '9999')).toMatchObject({ status: 403, body: { status: 403 } });
  expect((await change(ADULT)).status).toBe(403);
  expect(claimsOf((await change(ADULT, '1234')).body.authToken).pro).toEqual({
    id: ADULT,
    tp: 'a',
  });

  // The child's profile opens without a PIN, unlike the adult one above.
  const { authToken } = (await change(KID)).body;
  expect(claimsOf(authToken).pro).toEqual({ id: KID, tp: 'c' });
  expect((await ask('PUT', '/api/v1/profile/pin', {}, `Bearer ${authToken}`)).status).toBe(403);
  // This refresh token dates from the sign-in, before any profile was chosen. The renewed claims
  // must still name the child, whose token goes along as authorization.
  const body = { refreshToken: refresh };
  const renewed = await ask('POST', '/api/v2/token/refresh', body, `Bearer ${authToken}`);
  expect(claimsOf(renewed.body.authorisationToken).pro).toEqual({ id: KID, tp: 'c' });
});

test('profiles are made, edited and deleted; the main one stays', async () => {
  const { ask, signIn } = await openDemo();
  const { access } = await signIn();
  const draft = { displayName: 'Kit', type: 'CHILD', avatar: 'https://a.test/k.png' };
  const { id } = (await ask('POST', '/api/v1/profile', draft, access)).body;
  // Category and id are sent here to be ignored: the profile read back must still be SECONDARY and
  // have the id it was made with.
  const edited = { displayName: 'Kim', category: 'MAIN', profileId: 'p-1' };
  await ask('PUT', `/api/v1/profile/${id}`, edited, access);
  const profile = (await ask('GET', `/api/v1/profile/${id}`, undefined, access)).body;
  expect(profile).toMatchObject({ ...draft, displayName: 'Kim', profileId: id });
  expect(profile.category).toBe('SECONDARY');

  // The main profile answers 409 and stays in the list, while the new one can be deleted.
  expect((await ask('DELETE', `/api/v1/profile/${ADULT}`, undefined, access)).status).toBe(409);
  expect((await ask('DELETE', `/api/v1/profile/${id}`, undefined, access)).status).toBe(204);
  const { items } = (await ask('GET', '/api/v1/profile', undefined, access)).body;
  expect(items.map((one: { profileId: string }) => one.profileId)).toEqual(['p-2', KID, ADULT]);
});

test('the PIN that switches parental control on is the one that switches it off', async () => {
  const { ask, signIn } = await openDemo();
  const { access } = await signIn('solo@parvel.test');
  const set = (pin: string, status: string) =>
    ask('POST', '/api/v1/parental-control', { pin, status }, access);
  // No PIN was sent before this one, so switching on sets it. A different PIN is then refused with
  // 403, and the first one is accepted.
  expect(claimsOf((await set('5678', 'RESTRICTED')).body.authToken).par).toBe(true);
  expect((await set('1111', 'NON_RESTRICTED')).status).toBe(403);
  expect(claimsOf((await set('5678', 'NON_RESTRICTED')).body.authToken).par).toBe(false);
});

test('watchlists take an item once and keep the order given', async () => {
  const { ask, signIn } = await openDemo();
  const { access } = await signIn();
  const lists = '/api/v3/user/watchlist';
  const { id } = (await ask('POST', lists, { name: 'Tonight' }, access)).body;
  const path = `/api/v4/user/watchlist/${id}`;
  const add = (contentType: string, item: string) =>
    ask('POST', `${path}/content`, { content: [{ contentType, id: item }] }, access);
  // Ids go out as strings and come back as numbers: '1003' is added, 1003 is read.
  const ids = async () =>
    (await ask('GET', `${path}?rpp=25`, undefined, access)).body.content.map(
      (item: { id: number }) => item.id,
    );

  for (const item of ['1001', '1002', '1003']) expect((await add('VOD', item)).status).toBe(200);
  expect((await add('VOD', '1001')).body).toMatchObject({ status: 409 });
  expect((await add('PLAYLIST', '42')).status).toBe(200);
  await ask('POST', path, { content: [{ id: '1003', contentType: 'VOD' }] }, access);
  await ask('DELETE', `${path}/content/VOD/1002`, undefined, access);
  // The adds left 1001, 1002, 1003, 42, the second 1001 being refused. The new order names just
  // 1003, which moves to the front, and the others follow as they stood; deleting 1002 leaves
  // 1003, 1001, 42.
  expect(await ids()).toEqual([1003, 1001, 42]);
});

test('a choice changes only as its type allows, and the token tells it', async () => {
  const { ask, signIn } = await openDemo();
  const { access } = await signIn();
  // Gives the club list of the new token on success and the bare status otherwise, so that one
  // comparison covers both outcomes.
  const put = async (added: object, deleted: object = {}) => {
    const body = { partitionDataToAdd: added, partitionDataToDelete: deleted };
    const answer = await ask('PUT', '/api/v4/partition', body, access);
    return answer.status === 200 ? claimsOf(answer.body.authorisationToken).rpd.clb : answer.status;
  };
  const leagues = ['coast-league', 'coast-cup', 'island-shield'];
  expect(await put({ favTeam: ['owls'] }, { favTeam: [] })).toEqual(['owls', 'lantern-isles']);
  expect(await put({ favLeagues: leagues })).toEqual(['owls', 'lantern-isles', ...leagues]);
  // Three leagues are stored by now, and one more is refused. The refusal must leave them
  // untouched, which the last deletion shows.
  expect(await put({ favLeagues: ['harbour-fives'] })).toBe(400);
  expect(await put({ country: ['mainland'] })).toBe(400);
  expect(await put({}, { favLeagues: leagues })).toEqual(['owls', 'lantern-isles']);
});

test('guests and strangers have no account', async () => {
  const { ask } = await openDemo();
  const wrong = { id: 'viewer@parvel.test', secret: 'guess' };
  expect((await ask('POST', '/api/v2/login', wrong)).status).toBe(403);
  const guest = (await ask('POST', '/api/v2/login/guest/checkin')).body.authorisationToken;
  expect((await ask('GET', '/api/v1/profile', undefined, `Bearer ${guest}`)).status).toBe(403);
});

test('a tenant closed to guests shows them its schedule and keeps the rest for members', async () => {
  const { ask, control, signIn } = await openDemo();
  // The tenant is switched first, so that both tokens below are given out while it is closed.
  await control('tenant', { name: 'closed' });
  const guest = (await ask('POST', '/api/v2/login/guest/checkin')).body.authorisationToken;
  const { access } = await signIn();
  // Asks without a token, as a guest and as a member. Promise.all keeps this order, whichever
  // answer comes first.
  const statuses = (path: string) =>
    Promise.all(
      [undefined, `Bearer ${guest}`, access].map(
        async (who) => (await ask('GET', path, undefined, who)).status,
      ),
    );
  for (const path of ['/api/v4/content/home', '/api/v4/vod/1001', '/api/v3/user/watchlist']) {
    expect(await statuses(path), path).toEqual([401, 401, 200]);
  }
  expect(await statuses('/api/v2/event/upcoming')).toEqual([200, 200, 200]);
});
