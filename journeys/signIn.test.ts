/*
 * Signs in by picture code and by form, signs out, and lets codes and sessions run out, mostly
 * from the welcome page that guests see. The helpers build on one another: `openWelcome` waits for
 * the way in, `openPin` goes on to the code and `openForm` from there to the fields. Pictures are
 * read from a screenshot, and what the service was asked is compared with what the screen says.
 * Where an answer or the clock has to be set before the app starts, the television opens on a
 * plain device page first.
 */
import jsQR from 'jsqr';
import sharp from 'sharp';
import { describe, expect, test } from 'vitest';
import { openTelevision, type Television, WEB_STORAGE_PREFIX } from './harness';
import { typeWord } from './typing';

const BUILDS = ['androidtv', 'web'] as const;
const VIEWER = { id: 'viewer@parvel.test', secret: 'watch' };
const EMAIL = /^LOGIN_PAGE_EMAIL/;

/** A tenant that welcomes guests with its schedule and a way in. */
async function openWelcome(build: (typeof BUILDS)[number]) {
  const tv = await openTelevision({ build, tenant: 'closed' });
  await tv.hasFocus('WELCOME_SCREEN_LOGIN_BUTTON');
  return tv;
}

/**
 * Needs the focus on an entry that leads to signing in. The code is read only once all six
 * characters are drawn, as a part of it would be taken for the whole.
 */
async function openPin(tv: Television) {
  await tv.press('Enter');
  const characters = tv.page.getByTestId('pin-login-pin').locator('> *');
  await expect.poll(() => characters.count()).toBe(6);
  // Marks of the reading direction are no part of it.
  return (await characters.allTextContents()).join('').replace(/\W/g, '');
}

async function openForm(tv: Television) {
  await openPin(tv);
  await tv.press('ArrowDown');
  await tv.hasFocus(EMAIL);
}

/** Adds to what the focused field holds. */
async function write(tv: Television, text: string) {
  // The focus has to return to the same field after typing, so callers can go on with arrows from
  // there.
  const field = (await tv.focused()) ?? '';
  await tv.press('Enter');
  await typeWord(tv, text);
  await tv.hasFocus(field);
}

/** What a phone's camera reads off the screen. */
async function scan(tv: Television) {
  // The reader expects four bytes for each pixel, so an alpha channel is added before the picture
  // is unpacked. The result is undefined if no code is found.
  const { data, info } = await sharp(await tv.page.screenshot())
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  return jsQR(new Uint8ClampedArray(data), info.width, info.height)?.data;
}

const stored = (tv: Television, build: string, key: string) =>
  tv.page.evaluate(
    (name) => localStorage.getItem(name),
    `${build === 'web' ? WEB_STORAGE_PREFIX : ''}${key}`,
  );

const errorLines = (tv: Television) => tv.page.getByTestId('error-message').allTextContents();

describe.each(BUILDS)('signing in on the %s build', (build) => {
  test('a guest reads what is to come, page by page, and is asked in', async () => {
    const tv = await openWelcome(build);
    // Finds the cards that hold a running countdown, not all cards of the schedule.
    const countdowns = tv.page.locator('[data-focus-key^="GUEST_EVENT_CARD"]', {
      has: tv.page.getByTestId('time-unit-container').first(),
    });
    expect(await countdowns.count()).toBe(1);
    await tv.press('ArrowRight');
    await tv.hasFocus(/^GUEST_EVENT_CARD/);
    // Waits for the focus to change after each press, so that one call is exactly one card.
    const goDown = async () => {
      const before = await tv.focused();
      await tv.press('ArrowDown');
      await expect.poll(tv.focused).not.toBe(before);
    };
    while ((await tv.focused()) !== 'GUEST_EVENT_CARD-2061') await goDown();
    await tv.page.getByText('This event is not available in your region').waitFor();
    // Far enough down for the second page of the schedule to be needed. The list below must match
    // in length too, so a page asked for twice would fail.
    for (let card = 0; card < 14; card += 1) await goDown();
    const last = await tv.focused();
    await expect
      .poll(async () => (await tv.requests('/event/upcoming')).map(({ query }) => query))
      .toMatchObject([{ p: '1' }, { p: '2', rpp: '25', bucketId: 'upcomingEvents' }]);
    // Enter does nothing on a card of the schedule, and the focus stays.
    await tv.press('Enter');
    expect(await tv.focused()).toBe(last);
    await tv.press('ArrowLeft');
    await tv.hasFocus('WELCOME_SCREEN_LOGIN_BUTTON');
    // The countdown moves along with the focus and stays on the card visited last, even after the
    // viewer has gone back to the button.
    await expect.poll(() => countdowns.first().getAttribute('data-focus-key')).toBe(last);
    expect(tv.errors).toEqual([]);
  });

  test('a phone scans the picture and signs the television in', async () => {
    const tv = await openWelcome(build);
    const pin = await openPin(tv);
    const link = (await scan(tv)) ?? '';
    // The address in the picture must carry the same code as the one written on the screen.
    expect(link).toBe(`${tv.url}/tv?pin=${pin}`);

    // A second page plays the phone. Merely opening the link is enough for the television to
    // change its text; it signs in only after the form has been sent.
    const phone = await tv.page.context().newPage();
    await phone.goto(link);
    await tv.page.getByText('Complete login on web').waitFor();
    await phone.close();
    await fetch(`${tv.url}/tv`, { method: 'POST', body: new URLSearchParams({ pin, ...VIEWER }) });

    await tv.hasFocus(/^SELECT_PROFILE/);
    // Asking for a code comes before there is a user, so no authorization may go with it. The code
    // is then exchanged once, together with an anchor.
    const [asked] = await tv.requests('/v3/token/alt/pin');
    expect(asked?.headers.authorization).toBeUndefined();
    expect((await tv.requests('/v2/token/alt/pin')).map(({ body }) => body)).toEqual([
      { anchor: expect.any(String), pin },
    ]);
    expect(await stored(tv, build, 'refresh')).toBeTruthy();
    expect(tv.errors).toEqual([]);
  });

  test('the form says what is missing, and Back leads out step by step', async () => {
    const tv = await openWelcome(build);
    await openForm(tv);
    expect(await tv.page.getByTestId('pin-login-pin').count()).toBe(0);
    // Passes the password field and leaves both fields empty, so both messages are due, in the
    // order of the fields.
    await tv.press('ArrowDown', 'ArrowDown');
    await tv.hasFocus('LOGIN_PAGE_LOGIN_BUTTON');
    await tv.press('Enter');
    await expect
      .poll(() => errorLines(tv))
      .toEqual(['A VALID EMAIL ADDRESS IS REQUIRED', 'PASSWORD IS REQUIRED']);
    // Other requests may share this beginning, such as the check-in of a guest, so only a path
    // that ends in `/login` counts as an attempt to sign in.
    expect(await tv.requests('/v2/login')).not.toContainEqual(
      expect.objectContaining({ path: expect.stringMatching(/\/login$/) }),
    );
    await tv.press('Escape');
    await tv.page.getByTestId('pin-login-pin').waitFor();
    await tv.press('Escape');
    await tv.hasFocus('WELCOME_SCREEN_LOGIN_BUTTON');
  });
});

test('a wrong password is told, what was typed is kept, and the right one leads in', async () => {
  const tv = await openWelcome('androidtv');
  await openForm(tv);
  await write(tv, VIEWER.id);
  await tv.press('ArrowDown');
  // The beginning of the right password. Adding "ch" later completes it only if the field has kept
  // what was typed.
  await write(tv, 'wat');
  await tv.press('ArrowDown');
  // The first attempt gets no answer at all and must not blame the password, so no line is
  // expected beside the alert. The second reaches the service, is refused and brings the line.
  await tv.demo('answer', { path: '/v2/login', drop: true });
  for (const lines of [[], ['EMAIL OR PASSWORD IS INCORRECT']]) {
    await tv.press('Enter');
    await tv.hasFocus(/alert-button/);
    await tv.press('Enter');
    await tv.hasFocus('LOGIN_PAGE_LOGIN_BUTTON');
    expect(await errorLines(tv)).toEqual(lines);
  }
  expect(await tv.page.getByTestId('email-field').textContent()).toContain(VIEWER.id);
  await tv.press('ArrowUp');
  await write(tv, 'ch');
  await tv.press('ArrowDown', 'Enter');
  await tv.hasFocus(/^SELECT_PROFILE/);
  // Local storage holds text only, hence the word and not a boolean.
  expect(await stored(tv, 'androidtv', 'cookiePolicyAgreed')).toBe('false');
});

test('a new password is on its way only when the service says so', async () => {
  const tv = await openWelcome('web');
  await openForm(tv);
  await tv.press('ArrowDown', 'ArrowDown', 'ArrowDown', 'Enter');
  await tv.hasFocus(/^FORGOT_PASSWORD-/);
  await write(tv, VIEWER.id);
  // Fails once, so the first press must not claim that a mail was sent. The second gets through,
  // and only then do the words appear.
  await tv.demo('answer', { path: '/reset-password/create', status: 500 });
  await tv.press('ArrowDown', 'Enter');
  await tv.hasFocus(/^ALERT_BUTTON/);
  await tv.press('Enter');
  await tv.hasFocus('FORGOT_PASSWORD_SUBMIT');
  expect(await tv.page.getByText('Reset Password Email Sent').count()).toBe(0);
  await tv.press('Enter');
  await tv.page.getByText("We've emailed you").waitFor();
  await tv.press('Enter');
  await tv.page.getByText('Reset Password Email Sent').waitFor();
  await tv.hasFocus('FORGOT_PASSWORD_BACK');
  await tv.press('Enter');
  await tv.hasFocus(EMAIL);
});

test('a schedule that never comes keeps no guest from signing in', async () => {
  const tv = await openTelevision({ tenant: 'closed', page: '/device.html' });
  // The answer is held back for a minute while the button is awaited for 20 seconds, so it can
  // only come without the schedule.
  await tv.demo('answer', { path: '/event/upcoming', delay: 60_000, times: 0 });
  await tv.page.goto(`${tv.url}/`);
  await tv.page.getByTestId('loading-icon').last().waitFor();
  await expect.poll(tv.focused, { timeout: 20_000 }).toBe('WELCOME_SCREEN_LOGIN_BUTTON');
});

test('a code that nobody uses runs out before the eyes of the viewer, and a new one comes', async () => {
  const tv = await openTelevision({ tenant: 'closed', page: '/device.html' });
  // The clock is held before the app loads, so that its timers run on it from the start. The five
  // seconds below let the start get through its own waits.
  await tv.holdClock();
  await tv.page.goto(`${tv.url}/`);
  await tv.page.clock.runFor(5000);
  await tv.hasFocus('WELCOME_SCREEN_LOGIN_BUTTON');
  const pin = await openPin(tv);
  const seconds = tv.page.getByTestId('screen-login').getByText(/^\d+s$/);
  expect(await seconds.count()).toBe(0);
  // No countdown shows at first. After 215 seconds it stands between 50 and 59, and another 60
  // seconds take it past zero, whatever it showed.
  await tv.page.clock.runFor(215_000);
  await expect.poll(() => seconds.textContent()).toMatch(/^5\ds$/);
  await tv.page.clock.runFor(60_000);
  await expect.poll(async () => (await tv.requests('/v3/token/alt/pin')).length).toBe(2);
  await expect.poll(() => tv.page.getByTestId('pin-login-pin').textContent()).not.toBe(pin);
  // The new code has its full time ahead of it, so the countdown is gone again.
  expect(await seconds.count()).toBe(0);
});

test.each(BUILDS)(
  'whose session the service ends is told once, and is a guest, on the %s build',
  async (build) => {
    const tv = await openTelevision({ build, tenant: 'classic', signedIn: VIEWER });
    await tv.hasFocus(/HERO/);
    await tv.demo('expire');
    // A service that is merely unavailable must not end the session: the viewer can try again. The
    // 401 further down is what ends it, with one message and one check-in as a guest.
    await tv.demo('answer', { path: '/token/refresh', status: 503, times: 0 });
    await tv.press('ArrowLeft', 'ArrowDown', 'Enter');
    await tv.hasFocus(/^ERROR_BUTTON-tryAgain/);
    await fetch(`${tv.url}/demo/answer`, { method: 'DELETE' });
    await tv.demo('answer', { path: '/token/refresh', status: 401 });
    await tv.press('Enter');
    await tv.page.getByText('Your session has expired').waitFor();
    await tv.hasFocus(/alert.button/i);
    await tv.press('Enter');
    await tv.hasFocus(/^Home.*HERO/);
    expect(await tv.requests('/login/guest/checkin')).toHaveLength(1);
  },
);

test('who signs out is a guest again, and sees what is coming', async () => {
  const tv = await openTelevision({ tenant: 'closed', signedIn: VIEWER });
  await tv.hasFocus(/^SELECT_PROFILE/);
  const before = await stored(tv, 'androidtv', 'refresh');
  // The list has no fixed length here, so it goes down until the focus is on the entry for signing
  // out.
  while ((await tv.focused()) !== 'SELECT_PROFILE-LOGOUT') await tv.press('ArrowDown');
  await tv.press('Enter');
  await tv.hasFocus('WELCOME_SCREEN_LOGIN_BUTTON');
  await tv.page.getByTestId('events-list').waitFor();
  expect(await tv.requests('/login/guest/checkin')).toHaveLength(1);
  // A guest gets a token of his own, so the stored one must have been replaced and not kept.
  expect(await stored(tv, 'androidtv', 'refresh')).not.toBe(before);
});

test('in Arabic, all runs from the right but the code and its address', async () => {
  const tv = await openTelevision({ build: 'web', tenant: 'languages', page: '/device.html' });
  // Language and direction are stored while the device page is open, because the app reads them
  // when it starts. Both pages share one storage, as they have the same origin.
  await tv.page.evaluate((prefix) => {
    localStorage.setItem(`${prefix}SELECTED_LOCALE`, 'ar_AE');
    localStorage.setItem('device:layoutDirection', '{"forced":true}');
  }, WEB_STORAGE_PREFIX);
  await tv.page.goto(`${tv.url}/web/`);
  await tv.hasFocus(/HERO/);
  // The side bar lies on the right in this direction, so the opposite arrow leads into it.
  await tv.press('ArrowRight');
  await tv.hasFocus(/^SIDE_NAV_BAR/);
  while (!(await tv.focused())?.startsWith('SIDE_NAV_BAR-ACCOUNT')) await tv.press('ArrowDown');
  const pin = await openPin(tv);
  expect(await scan(tv)).toBe(`${tv.url}/tv?pin=${pin}`);
  const places = await tv.page
    .getByTestId('pin-login-pin')
    .locator('> *')
    .evaluateAll((characters) => characters.map((one) => one.getBoundingClientRect().left));
  // The characters of the code must stand from left to right even here, so their left edges have
  // to rise already. A copy is sorted, because `sort` changes its array and the comparison would
  // then always hold.
  expect(places).toEqual([...places].sort((one, other) => one - other));
  await tv.press('ArrowDown');
  await tv.hasFocus(EMAIL);
});
