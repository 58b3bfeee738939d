/*
 * Opens links at the app's start, on the splash and while it runs, and checks what is shown and
 * what Back leads to. `startWith` hands a link over in the address the app starts with, `receive`
 * gives it to a running app. Several tests also count videos or look at the back end's requests,
 * since focus alone would not show a video that was opened too early or loaded in vain.
 */
import { describe, expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';
import { chooseTab } from './home';
import { leavePicture } from './picture';

const viewer = { id: 'viewer@parvel.test', secret: 'watch' };

/**
 * Encoded, because a link may have a query of its own: `?action=play` must stay part of it.
 */
const startWith = (link: string) =>
  openTelevision({ signedIn: viewer, page: `/?link=${encodeURIComponent(link)}` });

test('a link that starts the app plays its video, with Home behind it', async () => {
  const tv = await startWith('parveltv://video/VOD_VIDEO/1001?action=play');
  await tv.hasFocus(/^PLAYER/);
  await tv.press('Escape');
  await tv.hasFocus(/HERO/);
  // It hears of new settings as after any start.
  await tv.demo('settings', { appSettings: { ANDROID_TV: { supportedVersion: '99.0.0' } } });
  // Leaving the app and coming back makes it take the new settings, which ask for a newer version
  // than this one.
  for (const state of ['background', 'active']) {
    await tv.page.evaluate(`__device.appState.set('${state}')`);
  }
  await tv.page.getByTestId('screen-upgrade').waitFor();
});

test('a link to a video that is gone says so and leads to Home', async () => {
  const tv = await startWith('parveltv://video/VOD/999');
  await tv.page.getByText('There was an error accessing this video').waitFor();
  await tv.press('Enter');
  await tv.hasFocus(/HERO/);
});

test('a link that nobody can read does not keep the app from starting', async () => {
  // The link lacks the video's number.
  const tv = await startWith('parveltv://video/VOD');
  await tv.hasFocus(/HERO/);
});

test('a page that the television asks for on the splash opens over Home', async () => {
  const tv = await openTelevision({ build: 'web', signedIn: viewer });
  // The page must be asked for while the splash still shows, as that is the case under test.
  await tv.page.getByTestId('Splash').waitFor();
  await tv.page.evaluate(
    `__device.host.openDeepLink({ stackName: 'Playlist', params: { id: 42 } })`,
  );
  await tv.page.getByTestId('screen-playlist').waitFor();
  await tv.press('Escape');
  await tv.hasFocus(/HERO/);
});

/** Opens a link while the app runs. */
const receive = (tv: Television, link: string) =>
  tv.page.evaluate(`__device.linking.receive('${link}')`);

const FILM = 'parveltv://video/VOD/1005';

test('of the links that come before the app is up, the last one is followed', async () => {
  const tv = await startWith('parveltv://video/VOD/1001');
  await tv.page.getByTestId('Splash').waitFor();
  for (const id of [1003, 1005]) await receive(tv, `parveltv://video/VOD/${id}`);
  await tv.hasFocus(/^PLAYER/);
  const asked = (await tv.requests('/v2/vod/')).map(({ path }) => path);
  // A set, as the same video may be asked for more than once. 1001 and 1003 must not be asked for
  // at all.
  expect(new Set(asked)).toEqual(new Set(['/api/v2/vod/1005']));
});

test('OK on the exit question closes the app, but not over the film of a link', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(/HERO/);
  await tv.press('Escape');
  await tv.hasFocus('alert-button-0');
  // Comes while the exit question is open, so the next Enter could still reach the question's
  // button and close the app.
  await receive(tv, FILM);
  await expect.poll(() => tv.page.locator('video').count()).toBe(1);
  await tv.press('Enter');
  await tv.hasFocus(/^PLAYER/);
  await leavePicture(tv);
  await tv.hasFocus(/HERO/);
  // The same question without a link in between: now Enter does close the app, which shows that
  // the button works.
  await tv.press('Escape');
  await tv.hasFocus('alert-button-0');
  await tv.press('Enter');
  await tv.page.getByTestId('closed-page').waitFor();
});

test('a link opened while another video plays takes its place', async () => {
  const tv = await startWith('parveltv://video/VOD/1001?action=play');
  await tv.hasFocus(/^PLAYER/);
  await receive(tv, FILM);
  await tv.page.getByText('High Water').first().waitFor();
});

describe.each(['androidtv', 'web'] as const)('in the %s build', (build) => {
  const videos = (tv: Television) => tv.page.locator('video').count();

  test('a link waits until it is known who is watching, and opens for a child too', async () => {
    const tv = await openTelevision({ build, tenant: 'closed', signedIn: viewer });
    await tv.hasFocus('SELECT_PROFILE-p-1-0');
    await receive(tv, FILM);
    await tv.press('Enter');
    await tv.hasFocus('PIN_INPUT1');
    // The PIN is still asked for, so the film must be neither shown nor fetched.
    expect(await videos(tv)).toBe(0);
    expect(await tv.requests('/vod/1005')).toEqual([]);
    await tv.press('Escape');
    await tv.hasFocus('SELECT_PROFILE-p-1-0');
    await tv.press('ArrowRight', 'ArrowRight');
    // The last number in the key is the place in the row from zero: two presses to the right of 0
    // give 2.
    await tv.hasFocus('SELECT_PROFILE-p-3-2');
    await tv.press('Enter');
    // The link has outlasted the abandoned PIN and opens for the profile chosen in the end.
    await expect.poll(() => videos(tv), { timeout: 15_000 }).toBe(1);
  });

  test('a guest whom the tenant lets see nothing is asked to sign in', async () => {
    const tv = await openTelevision({ build, tenant: 'closed' });
    await tv.hasFocus('WELCOME_SCREEN_LOGIN_BUTTON');
    await receive(tv, FILM);
    // The link moves the guest from the welcome screen to signing in, without a video behind it.
    await tv.hasFocus('PIN_LOGIN');
    expect(await videos(tv)).toBe(0);
  });

  test('a link of a guest to what only needs signing in leads there, as its card does', async () => {
    const tv = await openTelevision({ build });
    await tv.hasFocus(/HERO/);
    await receive(tv, 'parveltv://video/VOD/1007');
    await tv.hasFocus('PIN_LOGIN');
    // Home must be behind the sign-in page, so a guest who doesn't sign in can go on.
    await tv.press('Escape');
    await tv.hasFocus(/HERO/);
  });

  test('a link closes the panel that lies over the page', async () => {
    const tv = await openTelevision({ build, signedIn: viewer });
    await tv.hasFocus(/HERO/);
    await tv.press('ArrowLeft');
    await chooseTab(tv, /LIVE/);
    // Waits until a card of the page has focus, so that the link doesn't arrive while the page is
    // still opening.
    await tv.hasFocus(/VIDEO_CARD-\d+$/);
    await receive(tv, FILM);
    // Exactly one: nothing else may go on playing beside the film.
    await expect.poll(() => videos(tv)).toBe(1);
    await tv.hasFocus(/^PLAYER/);
  });
});
