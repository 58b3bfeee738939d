/*
 * Plays the viewer with a remote control against both builds: choosing, making, editing and
 * deleting profiles, the PIN pad, and switching on parental control. Each test opens its own
 * television and moves by arrow keys, and nearly every step waits for a named focus key before the
 * next press, because a press sent too early would land on another element. Failures are prepared
 * with `tv.demo('answer', …)` before the press or reload that meets them. What must outlast a
 * start is read from local storage, whose key names depend on the build.
 */
import { describe, expect, test } from 'vitest';
import { openTelevision, type Television, WEB_STORAGE_PREFIX } from './harness';
import { pressKey, typeWord } from './typing';

/**
 * The keys in reading order, three to a row, so that an index gives both coordinates: '5' is at 4,
 * which is row 1, column 1; '0' is at 10, which is row 3, column 1. The '<' at 9 takes back the
 * last digit.
 */
const PLACES = '123456789<0';

/** Presses the keys of the PIN pad one after the other, from wherever the focus is on it. */
async function enterPin(tv: Television, keys: string) {
  const placeOf = (key: string) => [Math.floor(PLACES.indexOf(key) / 3), PLACES.indexOf(key) % 3];
  for (const key of keys) {
    const [row = 0, column = 0] = placeOf(key);
    // The longest way, from submit up to '3', takes four presses up and two to the right, so nine
    // leave some room. If the focus gets stuck the loop simply ends, and the focus check below it
    // reports the failure.
    for (let press = 0; press < 9; press += 1) {
      const now = (await tv.focused())?.replace('PIN_INPUT', '') ?? '';
      // The submit button is no part of PLACES. It counts as a fifth row below the digits, so that
      // a second PIN can be entered right after one was submitted.
      const [nowRow = 0, nowColumn = 0] = now === 'submit' ? [4, 0] : placeOf(now);
      // The focus is read anew before each press and the row is settled before the column, so it
      // doesn't matter in which column a vertical move ends.
      if (nowRow !== row) await tv.press(nowRow < row ? 'ArrowDown' : 'ArrowUp');
      else if (nowColumn !== column) {
        await tv.press(nowColumn < column ? 'ArrowRight' : 'ArrowLeft');
      } else break;
    }
    // Enter must not be pressed on a neighbouring key, as that would put a wrong digit into the
    // PIN and fail much later.
    await tv.hasFocus(`PIN_INPUT${key}`);
    await tv.press('Enter');
  }
}

async function submitPin(tv: Television) {
  await goTo(tv, 'ArrowDown', 'PIN_INPUTsubmit');
  await tv.press('Enter');
}

/**
 * Presses one arrow until the wanted key has the focus, not at all if it has it already. After 20
 * presses it gives up, and `hasFocus` makes the test fail with the key that was expected.
 */
async function goTo(tv: Television, arrow: string, key: string) {
  for (let press = 0; press < 20 && (await tv.focused()) !== key; press += 1) await tv.press(arrow);
  await tv.hasFocus(key);
}

/**
 * Counts boxes with anything in them, so it makes no difference whether the digit itself or a mark
 * in its place is shown.
 */
const filledBoxes = (tv: Television) =>
  tv.page.locator('[data-testid^="PIN_TEXT_BOX"]:not(:empty)').count();

const text = (tv: Television, words: string) => tv.page.getByText(words, { exact: true });

const secret = 'watch';
const viewer = { id: 'viewer@parvel.test', secret };
const family = { id: 'family@parvel.test', secret };

describe.each(['androidtv', 'web'] as const)('profiles in the %s build', (build) => {
  // The web build puts a prefix before its storage keys and the other build none; without it a
  // lookup would give null, and a check for an absent key would pass for nothing.
  const prefix = build === 'web' ? WEB_STORAGE_PREFIX : '';
  const stored = (tv: Television, key: string) =>
    tv.page.evaluate((name) => localStorage.getItem(name), `${prefix}${key}`);
  /** Some makes of television never keep any. */
  const forgetSettings = (tv: Television) =>
    tv.page.evaluate((name) => localStorage.removeItem(name), `${prefix}_REALM_SERVICE`);

  // The focus key holds the profile's id and its place in the list: `p-4-0` is the first of this
  // account, `p-5-1` the second. Waiting for it means that the list has come.
  async function openPicker(signedIn: typeof viewer, first: string) {
    const tv = await openTelevision({ build, tenant: 'closed', signedIn });
    await tv.hasFocus(first);
    return tv;
  }

  test('the viewer says who is watching, and is told when that fails', async () => {
    const tv = await openPicker(family, 'SELECT_PROFILE-p-4-0');
    // Prepared before the reload, since the list is asked for at the start. It serves for one
    // request, so the one that "try again" sends gets the real list.
    await tv.demo('answer', { path: '/v1/profile', method: 'GET', status: 500 });
    await tv.page.reload();
    await tv.hasFocus('SELECT_PROFILE-tryAgain');
    await tv.press('Enter');
    await tv.hasFocus('SELECT_PROFILE-p-4-0');

    // One edit button is there whichever profile has the focus: it is counted here for the first
    // and below for the second.
    const buttons = tv.page.locator('[data-focus-key$="EDIT_AVATAR_ICON"]');
    expect(await buttons.count()).toBe(1);
    expect(await text(tv, 'Kids').count()).toBe(1);
    await tv.press('ArrowRight');
    await tv.hasFocus('SELECT_PROFILE-p-5-1');
    await expect.poll(() => buttons.count()).toBe(1);

    await tv.press('Escape');
    await text(tv, 'Are you sure you want to exit?').waitFor();
    // The buttons of this question stand one above the other in the web build and side by side in
    // the other, so a different arrow leads to the one that stays.
    await tv.press(build === 'web' ? 'ArrowDown' : 'ArrowRight', 'Enter');
    await tv.hasFocus('SELECT_PROFILE-p-5-1');

    await tv.demo('answer', { path: '/v1/profile/p-5', method: 'POST', status: 500 });
    await tv.press('Enter');
    await text(tv, 'Sorry, something went wrong.').waitFor();
    await tv.press('Enter');
    // A failed choice leaves the viewer on the profile he chose, and the same press then works
    // once the prepared answer is used up.
    await tv.hasFocus('SELECT_PROFILE-p-5-1');

    // Read just before the press that succeeds. Choosing a profile must bring a new `authToken`
    // and leave `refresh` as it was.
    const before = [await stored(tv, 'authToken'), await stored(tv, 'refresh')];
    await tv.press('Enter');
    await tv.hasFocus(/^Home.*HERO/);
    expect(await stored(tv, 'authToken')).not.toBe(before[0]);
    expect(await stored(tv, 'refresh')).toBe(before[1]);
    await tv.press('ArrowLeft');
    await text(tv, 'Bo').waitFor();
    await goTo(tv, 'ArrowDown', 'SIDE_NAV_BAR-SELECT_PROFILE');
    await tv.press('Enter');
    await tv.hasFocus(/^SELECT_PROFILE/);
    await tv.press('Escape');
    // Back from the picker leads into the app again, and either the page or the side bar may take
    // the focus.
    await tv.hasFocus(/^(Home|SIDE_NAV_BAR)/);
  });

  test('a start without settings asks who is watching, by the last ones or once there are some', async () => {
    const tv = await openPicker(family, 'SELECT_PROFILE-p-4-0');
    // Three failures, so that a second or third attempt within the same start gets no settings
    // either. The picker must then come up from what an earlier start has stored.
    await tv.demo('answer', { path: '/v1/init', status: 500, times: 3 });
    await tv.page.reload();
    await tv.hasFocus('SELECT_PROFILE-p-4-0');
    expect(await text(tv, 'Kids').count()).toBe(1);

    // Now nothing is left to fall back on. The failing home page adds an error button, which holds
    // the app still while the next answer for the settings is prepared.
    await forgetSettings(tv);
    await tv.demo('answer', { path: '/v1/init', status: 500, times: 3 });
    await tv.demo('answer', { path: '/content/home', status: 500 });
    await tv.page.reload();
    await tv.hasFocus(/ERROR_BUTTON-tryAgain/);
    // There may be none of the tenant's labels at all.
    const { settings } = await (await fetch(`${tv.url}/api/v1/init/`)).json();
    // The real settings are wrapped in a body with `labels: null`. With `times: 0` the answer
    // stays in force, as the start that follows the choice of a profile must get it too.
    await tv.demo('answer', { path: '/v1/init', body: { settings, labels: null }, times: 0 });
    await tv.press('Enter');
    await tv.hasFocus('SELECT_PROFILE-p-4-0');

    // The next answer brings no labels either, and must not ask him once more.
    const countLists = async () =>
      (await tv.requests('/v1/profile')).filter(({ method }) => method === 'GET').length;
    // Only GET requests count as asking for the list, because choosing a profile posts to a path
    // that begins the same way. If there were 3 before, there must be 4 after the choice.
    const before = await countLists();
    await tv.press('Enter');
    await tv.hasFocus(/^Home.*HERO/);
    await expect.poll(countLists).toBe(before + 1);
    // Moving on to another page shows that Home really has the focus and no picker came up over
    // it.
    await tv.press('ArrowLeft');
    await tv.hasFocus('SIDE_NAV_BAR-HOME-HOME');
    await tv.press('ArrowDown', 'Enter');
    await tv.hasFocus(/^VIDEO_LIST-browse/);
  });

  test('children get out of their profile with the PIN only', async () => {
    const tv = await openPicker(viewer, 'SELECT_PROFILE-p-1-0');
    await tv.press('ArrowRight', 'ArrowRight');
    await tv.hasFocus('SELECT_PROFILE-p-3-2');
    await tv.press('Enter');
    await tv.hasFocus(/^Home.*HERO/);
    // The reload has to wait for this flag to go, so that it is tried as an ordinary start and not
    // as the tail of the profile change.
    await expect.poll(() => stored(tv, 'isChangingProfile')).toBeNull();
    await tv.page.reload();
    await tv.hasFocus('SELECT_PROFILE-p-1-0');
    // Someone in a child's profile gets a picker without edit buttons and without a way to create
    // a profile.
    expect(await tv.page.locator('[data-focus-key*="EDIT_AVATAR"]').count()).toBe(0);
    expect(await text(tv, 'Create Profile').count()).toBe(0);

    await tv.press('Enter');
    await tv.hasFocus('PIN_INPUT1');
    await text(tv, 'Please Enter a Pin').waitFor();
    // Matches the requests that choose the first profile, so the count tells whether a PIN was
    // sent or turned down on the television itself.
    const asked = () => tv.requests('/profile/p-1');
    const count = (await asked()).length;
    // Three digits are too few: the message comes without a request.
    await enterPin(tv, '999');
    await submitPin(tv);
    await text(tv, 'Invalid Pin').waitFor();
    expect(await asked()).toHaveLength(count);

    // The three digits from before are still in their boxes, and only together with them is this
    // long enough to be sent. The message goes as soon as typing starts again.
    await enterPin(tv, '99');
    await expect.poll(() => text(tv, 'Invalid Pin').count()).toBe(0);
    await submitPin(tv);
    await text(tv, 'Invalid Pin').waitFor();
    // This time the service was asked, exactly once. Its refusal empties the boxes, while the
    // short PIN was left standing.
    expect(await asked()).toHaveLength(count + 1);
    await expect.poll(() => filledBoxes(tv)).toBe(0);

    // The '<' takes the 9 back, so six presses leave the four digits 1234.
    await enterPin(tv, '9<1234');
    await expect.poll(() => filledBoxes(tv)).toBe(4);
    // A lost connection says nothing about the PIN, so the general message is expected and not
    // "Invalid Pin".
    await tv.demo('answer', { path: '/v1/profile/p-1', method: 'POST', drop: true });
    await submitPin(tv);
    await text(tv, 'Sorry, something went wrong.').waitFor();
    // The app starts anew without settings: who has just entered the PIN is not asked again.
    await forgetSettings(tv);
    await tv.demo('answer', { path: '/v1/init', status: 500, times: 3 });
    // No digit is typed again: the PIN must have survived the lost connection.
    await submitPin(tv);
    await tv.hasFocus(/^Home.*HERO/);
    // Being in the document is enough, as the name need not be visible before the next press opens
    // the side bar.
    await text(tv, 'Alex').waitFor({ state: 'attached' });
    await tv.press('ArrowLeft');
    await tv.hasFocus(/^SIDE_NAV_BAR/);
    // The next start is another evening's.
    await tv.page.reload();
    await tv.hasFocus('SELECT_PROFILE-p-1-0');
    expect(tv.errors).toEqual([]);
  });

  test('a forgotten PIN is renewed by mail, and the truth told about it', async () => {
    const tv = await openPicker(viewer, 'SELECT_PROFILE-p-1-0');
    // Both rounds take the same path and differ only in the status, which must decide the message.
    // Each round has to end on the profile card, because the next begins with ArrowDown from
    // there.
    for (const [status, message] of [
      [500, 'Sorry, something went wrong.'],
      [204, 'Email Sent'],
    ] as const) {
      await tv.demo('answer', { path: '/v1/profile/pin', method: 'POST', status });
      await tv.press('ArrowDown');
      await tv.hasFocus(/EDIT_AVATAR_ICON$/);
      await tv.press('Enter');
      await tv.hasFocus('PIN_INPUT1');
      await goTo(tv, 'ArrowDown', 'PIN_INPUTforgot');
      await tv.press('Enter');
      await text(tv, message).waitFor();
      // The message has a button of its own, and closing it leads to the edit button where the
      // viewer began, not back to the PIN pad.
      await tv.hasFocus('OVERLAY_GENERIC_ACTION');
      await tv.press('Enter');
      await tv.hasFocus('SELECT_PROFILE-p-1-0-EDIT_AVATAR_ICON');
      await tv.press('ArrowUp');
    }
  });

  test('a profile is made, with a name that will do', async () => {
    const tv = await openPicker(family, 'SELECT_PROFILE-p-4-0');
    await goTo(tv, 'ArrowRight', 'CREATE_PROFILE_AVATAR');
    await tv.press('Enter');
    const name = 'PROFILE_OPTION-name-TEXT_INPUT-Name';
    await tv.hasFocus(name);
    // From the name field this arrow leads nowhere; from the profile type further down it reaches
    // the create button.
    await tv.press('ArrowRight');
    expect(await tv.focused()).toBe(name);

    await tv.press('Enter');
    await tv.hasFocus(/^CUSTOM_KEYBOARD/);
    // A single space is no name: confirming it brings an alert, and closing that leads back to the
    // field.
    await pressKey(tv, '{space}');
    await pressKey(tv, '{enter}');
    await tv.hasFocus(/alert/i);
    await tv.press('Enter');
    await tv.hasFocus(name);
    await tv.press('Enter');
    await typeWord(tv, 'kim');
    await tv.hasFocus(name);

    await goTo(tv, 'ArrowDown', 'PROFILE_OPTION-profileType');
    await tv.press('Enter');
    await tv.hasFocus('SLIDEOUT_OPTION-ADULT-0');
    await tv.press('ArrowDown', 'Enter');
    // Found twice because the list is still open beside the form, which already shows the choice.
    await expect.poll(() => text(tv, 'Child').count()).toBe(2);
    await tv.press('Escape');
    await tv.hasFocus('PROFILE_OPTION-profileType');
    await tv.press('Enter');
    // Opened again, the list starts on the chosen entry, number 1, where it first started on
    // number 0.
    await tv.hasFocus('SLIDEOUT_OPTION-CHILD-1');
    await tv.press('Escape');
    await tv.hasFocus('PROFILE_OPTION-profileType');

    // Creating fails once. Closing the alert leads back to the button, and a second press there
    // succeeds with the name and type still filled in.
    await tv.demo('answer', { path: '/v1/profile', method: 'POST', status: 500 });
    await tv.press('ArrowRight', 'Enter');
    await tv.hasFocus(/alert/i);
    await tv.press('Enter');
    await tv.hasFocus('PROFILE_OPTION-createProfile');
    await tv.press('Enter');
    await tv.hasFocus(/^SELECT_PROFILE/);
    await text(tv, 'kim').waitFor();
    // With the new profile added, the picker no longer offers to create another.
    expect(await text(tv, 'Create Profile').count()).toBe(0);
    expect(tv.errors).toEqual([]);
  });

  test('a profile in Arabic turns the app around, and can be deleted there', async () => {
    const tv = await openTelevision({ build, tenant: 'closed', signedIn: family });
    // More than the list shows at once.
    const codes = 'en_US af_ZA cs_CZ da_DK de_DE el_GR es_ES fi_FI fr_FR it_IT nl_NL pl_PL ar_AE';
    // Turns `ar_AE` into `{ language: 'ar', region: 'AE' }`. The order is kept, and as the
    // thirteenth of the list it gets the focus key ending in 12.
    const realmLanguages = codes.split(' ').map((code) => {
      const [language, region] = code.split('_');
      return { language, region };
    });
    await tv.demo('settings', { realmLanguages });
    await tv.page.reload();
    await tv.hasFocus('SELECT_PROFILE-p-4-0');
    await tv.press('ArrowRight');
    await tv.hasFocus('SELECT_PROFILE-p-5-1');
    await tv.press('ArrowDown', 'Enter');
    await tv.hasFocus(/^PROFILE_OPTION-name/);
    await goTo(tv, 'ArrowDown', 'PROFILE_OPTION-displayLanguage');
    await tv.press('Enter');
    await tv.hasFocus('SLIDEOUT_OPTION-en_US-0');
    await goTo(tv, 'ArrowDown', 'SLIDEOUT_OPTION-ar_AE-12');
    await tv.press('Enter');
    // The second match is waited for, as the name stands in the open list and, once chosen, in the
    // form as well. It may be written in either language.
    await tv.page
      .getByText(/العربية|Arabic/)
      .nth(1)
      .waitFor();
    await tv.press('Escape');
    await tv.hasFocus('PROFILE_OPTION-displayLanguage');
    await tv.press('Enter');
    // The list must open at its far end, on an entry that is out of sight from the top.
    await tv.hasFocus('SLIDEOUT_OPTION-ar_AE-12');
    await tv.press('Escape');
    await tv.hasFocus('PROFILE_OPTION-displayLanguage');
    await goTo(tv, 'ArrowRight', 'PROFILE_OPTION-saveProfile');
    await tv.press('Enter');
    await tv.hasFocus('SELECT_PROFILE-p-5-1');

    // The app starts anew, and doesn't ask him once more who is watching.
    await tv.press('Enter');
    // The direction turns when the profile is chosen, not when its language is saved.
    await tv.page.locator('html[dir=rtl]').waitFor();
    await tv.hasFocus(/^Home.*HERO/);
    await expect.poll(() => stored(tv, 'isChangingProfile')).toBeNull();
    await tv.page.reload();
    await tv.page.getByText('من يشاهد الآن؟').waitFor();
    await tv.hasFocus('SELECT_PROFILE-p-4-0');
    // Right to left, the second profile lies to the left of the first, so the arrow is the
    // opposite of the one used above.
    await tv.press('ArrowLeft');
    await tv.hasFocus('SELECT_PROFILE-p-5-1');
    await tv.press('ArrowDown', 'Enter');
    await tv.hasFocus(/^PROFILE_OPTION-name/);
    await tv.press('ArrowDown', 'ArrowDown', 'Enter');
    await tv.hasFocus('SLIDEOUT_OPTION-ADULT-0');
    // The arrow that leaves the list is turned round too. Exactly one element may be marked as
    // focused afterwards, in the list and the form together.
    await tv.press('ArrowRight');
    await tv.hasFocus(/^PROFILE_OPTION/);
    expect(await tv.page.locator('[data-focused="true"]').count()).toBe(1);

    await goTo(tv, 'ArrowDown', 'PROFILE_OPTION-deleteProfile');
    await tv.press('Enter');
    await tv.hasFocus(/alert/i);
    // The focus of the alert starts on the button that confirms, so one Enter deletes the profile.
    await tv.press('Enter');
    await tv.hasFocus(/^SELECT_PROFILE/);
    const bo = tv.page.locator('[data-focus-key^="SELECT_PROFILE-p-5"]');
    await expect.poll(() => bo.count()).toBe(0);
    expect(tv.errors).toEqual([]);
  });

  test('parental control is switched on with a new PIN', async () => {
    const tv = await openTelevision({ build, tenant: 'open', signedIn: viewer });
    await tv.hasFocus(/HERO/);
    // The account entry first leads into the history, and ArrowLeft from there returns to the side
    // bar, where the preferences are found. It is needed twice, since setting a PIN ends on Home.
    const openPreferences = async () => {
      await tv.press('ArrowLeft');
      await tv.hasFocus(/^SIDE_NAV_BAR/);
      await goTo(tv, 'ArrowDown', 'SIDE_NAV_BAR-ACCOUNT-ACCOUNT');
      await tv.press('Enter');
      await tv.hasFocus(/^HISTORY/);
      await tv.press('ArrowLeft');
      await tv.hasFocus(/^SIDE_NAV_BAR-ACCOUNT/);
      await goTo(tv, 'ArrowDown', 'SIDE_NAV_BAR-ACCOUNT-PREFERENCES-PREFERENCES');
      await tv.press('Enter');
      await tv.hasFocus('TOGGLE_LOCK');
    };
    await openPreferences();
    // Without a PIN there is none to forget. The same words at the end show that one has been set.
    expect(await text(tv, 'Forgot Pin').count()).toBe(0);
    await tv.press('Enter');
    await tv.hasFocus('PIN_INPUT1');
    await text(tv, 'Enter new PIN').waitFor();
    // Cancel stands in the last row of digits, to the right of '<' and '0'. It leads back to the
    // switch, and the next Enter again asks for a new PIN.
    await goTo(tv, 'ArrowDown', 'PIN_INPUT<');
    await goTo(tv, 'ArrowRight', 'PIN_INPUTcancel');
    await tv.press('Enter');
    await tv.hasFocus('TOGGLE_LOCK');

    await tv.press('Enter');
    await tv.hasFocus('PIN_INPUT1');
    await enterPin(tv, '4711');
    await submitPin(tv);
    await tv.hasFocus(/HERO/);
    await openPreferences();
    await text(tv, 'Forgot Pin').waitFor();
    expect(tv.errors).toEqual([]);
  });
});
