/*
 * Starts the app under good and bad conditions and checks that a viewer always has something to
 * read and to press. The tests prepare the service, the network or the clock, send keys, and then
 * look at the focus, the visible text or the requests that were recorded. Where the start itself
 * is under test, a neutral page is opened first and the app afterwards, so that the conditions
 * hold from its first request. Texts are polled, because the screen follows a key with some delay.
 */
import { describe, expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';
import { goToRow } from './home';

/**
 * Answers at once for the present moment, unlike the helper below, which waits. Both take the
 * first match, since a locator with several matches would throw.
 */
const isShown = (tv: Television, testId: string) =>
  tv.page.locator(`[data-testid="${testId}"]`).first().isVisible();

const waitFor = (tv: Television, testId: string) =>
  tv.page.locator(`[data-testid="${testId}"]`).first().waitFor({ timeout: 15_000 });

const texts = (tv: Television) => tv.page.locator('body').innerText();

describe.each(['androidtv', 'web'] as const)('the %s build', (build) => {
  test('starts as a guest and lands on Home, with something in focus', async () => {
    const tv = await openTelevision({ build });
    await waitFor(tv, 'screen-home');
    await tv.hasFocus(/HERO|VIDEO_LIST-home/);

    // Exactly one such request is allowed at the start; a second one would land in the rest.
    const [init, ...others] = await tv.requests('/v1/init');
    expect(others).toEqual([]);
    expect(init?.headers).toMatchObject({ realm: 'zop.parvel' });
    // A new guest has no token yet, so the first request must go out without one, and no profile
    // may be asked for.
    expect(init?.headers.authorization).toBeUndefined();
    expect(await tv.requests('/v2/user/profile')).toEqual([]);
    expect(await texts(tv)).not.toContain('__##');
    expect(tv.errors).toEqual([]);
  });

  test('tells what is wrong when the service is down, and lets the viewer try again', async () => {
    const tv = await openTelevision({ build, page: '/device.html' });
    // Both failures last, so the app's own repeated requests cannot get through and hide the error
    // screen.
    await tv.demo('answer', { path: '/v1/init', status: 500, times: 0 });
    await tv.demo('answer', { path: '/content/home', status: 500, times: 0 });
    await tv.page.goto(`${tv.url}${build === 'web' ? '/web/' : '/'}`);
    await waitFor(tv, 'error-heading');
    await tv.hasFocus(/ERROR_BUTTON/);
    expect(await texts(tv)).not.toContain('__##');
  });

  test('asks before it closes', async () => {
    const tv = await openTelevision({ build });
    await waitFor(tv, 'screen-home');
    await tv.hasFocus(/HERO|VIDEO_LIST-home/);
    const before = await tv.focused();
    await tv.press('Escape');
    await expect.poll(() => texts(tv)).toContain('Are you sure you want to exit?');
    // Goes to the second button, the one that stays in the app. The focus has to return to the
    // element that had it before the question.
    await tv.press(build === 'web' ? 'ArrowDown' : 'ArrowRight', 'Enter');
    await expect.poll(() => texts(tv)).not.toContain('Are you sure you want to exit?');
    await tv.hasFocus(before ?? '');
  });

  test('asks on the splash too, and goes on after it', async () => {
    const tv = await openTelevision({ build });
    // There are words to ask with as soon as they are kept.
    await tv.page.waitForFunction(() =>
      Object.keys(localStorage).join().includes('_LABEL_SERVICE'),
    );
    await tv.press('Escape');
    await expect.poll(() => texts(tv)).toContain('Are you sure you want to exit?');
    await tv.press('ArrowRight', 'Enter');
    await tv.hasFocus(/HERO|VIDEO_LIST-home/);
    expect(await texts(tv)).not.toContain('Are you sure you want to exit?');
  });

  test('opens a playlist and comes back to its card', async () => {
    const tv = await openTelevision({ build });
    await waitFor(tv, 'screen-home');
    await tv.hasFocus(/HERO|VIDEO_LIST-home/);
    // The key of the card that was opened is kept, to compare it with the focus after the way
    // back.
    const card = await goToRow(tv, 'C');
    await tv.press('Enter');
    await tv.hasFocus(/PLAYLIST_VIDEO_CARD-/);
    expect(await isShown(tv, 'screen-playlist')).toBe(true);
    await tv.press('Escape');
    await tv.hasFocus(card);
    const firstPages = (await tv.requests('/v4/content/home')).filter(
      (request) => !request.query.lastSeen,
    );
    // Coming back must not load Home again. Requests with lastSeen fetch further rows and are left
    // out of the count.
    expect(firstPages).toHaveLength(1);
  });
});

test('an app that has become too old leads to the store and nowhere else', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(/HERO/);
  // Raised while the app is already running, so the app learns of it on its return from the
  // background, not at its start.
  await tv.demo('settings', { appSettings: { ANDROID_TV: { supportedVersion: '99.0.0' } } });
  for (const state of ['background', 'active']) {
    await tv.page.evaluate(`__device.appState.set('${state}')`);
  }
  await waitFor(tv, 'screen-upgrade');
  // Back may not lead to Home from here; it brings the question about leaving. The reload then
  // shows that a new start ends on the same screen.
  await tv.press('Escape');
  await expect.poll(() => texts(tv)).toContain('Are you sure you want to exit?');
  await tv.page.reload();
  await waitFor(tv, 'screen-upgrade');
  await expect.poll(() => texts(tv)).toContain('is no longer supported');
});

test('says that the network is gone, until it is back', async () => {
  const tv = await openTelevision({ build: 'web' });
  await tv.hasFocus(/HERO|VIDEO_LIST-home/);
  // Kept before the network goes, because the notice takes the focus and has to give it back.
  const before = (await tv.focused()) ?? '';
  await tv.page.context().setOffline(true);
  await expect.poll(() => texts(tv)).toContain('you are offline');
  await tv.page.context().setOffline(false);
  await expect.poll(() => texts(tv)).not.toContain('you are offline');
  await tv.hasFocus(before);
});

test('shows no torn pictures without a network, and the right ones once it is back', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(/HERO/);
  await goToRow(tv, 'D');
  await tv.page.getByText('While the Kettle Boils').waitFor();
  await tv.page.context().setOffline(true);
  for (const row of ['E', 'F', 'NOWN', 'G']) {
    await tv.press('ArrowDown');
    // Each row must have the focus before the next press, so that the list really moves down to
    // rows whose pictures were not loaded.
    await tv.hasFocus(new RegExp(`home-${row}-`));
  }
  // An empty picture is drawn in place of each that is missing; the nearest rows have theirs already.
  const missing = () =>
    tv.page
      .getByTestId('screen-home')
      .locator('img')
      .evaluateAll(
        (pictures) =>
          pictures.filter((picture) => (picture as HTMLImageElement).naturalWidth === 1).length,
      );
  // Without this check the last one could pass with no picture ever having been missing.
  await expect.poll(missing).toBeGreaterThan(0);
  await tv.page.context().setOffline(false);
  await expect.poll(missing).toBe(0);
});

test('asks before it closes also when the network went before the first question', async () => {
  const tv = await openTelevision({ build: 'web' });
  // The screens come one after the other, and the question is the first.
  await tv.page.waitForRequest(/PlaylistContainer/);
  await tv.page.context().setOffline(true);
  await expect.poll(() => texts(tv)).toContain('you are offline');
  // Closes the notice. The question must then open without a network, as its screen was fetched
  // before.
  await tv.press('Enter');
  await tv.hasFocus(/HERO|VIDEO_LIST-home/);
  await tv.press('Escape');
  await tv.hasFocus('ALERT_BUTTON_OK');
});

test.each([
  ['Enter', '/'],
  ['Escape', '/'],
  ['ArrowDown', '/web/'],
])('%s wakes the sleeping app at %s and does nothing else', async (key, address) => {
  const tv = await openTelevision({ page: '/device.html' });
  // The clock has to be in the test's hands before the app starts and sets its timers.
  await tv.holdClock();
  await tv.page.goto(tv.url + address);
  await tv.hasFocus(/HERO|VIDEO_LIST-home/);
  // Waking loads the screens afresh, under new keys; the button is the same.
  const button = (await tv.focused())?.split('-HERO')[1] ?? '';
  // The part after -HERO names the button: a key such as Home-k1-HERO-0 would give -0. With the
  // focus on a video row it would be empty, and the pattern at the end would prove little.
  expect(button).not.toBe('');
  const logo = tv.page.locator('[data-testid="main-logo"]');
  const awake = await logo.count();
  // Twenty minutes in four steps of five. A jump fires a due timer at most once, so several jumps
  // let repeating timers run more than once.
  for (let sample = 0; sample < 4; sample += 1) await tv.page.clock.fastForward(300_000);
  // The sleeping screen adds one logo to those already there, so the count tells asleep from
  // awake.
  await expect.poll(() => logo.count()).toBe(awake + 1);
  await tv.press(key);
  await expect.poll(() => logo.count()).toBe(awake);
  // The middle of the key may differ, but the button must be the same: the key that woke the app
  // neither moved the focus nor pressed anything.
  await tv.hasFocus(new RegExp(`^Home-.*-HERO${button}$`));
  expect(await isShown(tv, 'screen-home')).toBe(true);
  expect(await texts(tv)).not.toContain('Are you sure');
});
