/*
 * Walks through the season pages of both builds, from a card on Home to the tabs, episodes and
 * related films, and back again. The first journey plays an episode and checks that leaving it, or
 * a film further down, returns to the very card. The second goes through fifty seasons in both
 * reading directions, while earlier tabs are fetched on the way. Focus keys carry the ids, so the
 * patterns tell which season is open.
 */
import { describe, expect, test } from 'vitest';
import { openTelevision, type Television, WEB_STORAGE_PREFIX } from './harness';
import { goToRow } from './home';
import { leavePicture } from './picture';

const viewer = { id: 'viewer@parvel.test', secret: 'watch' };

/**
 * Gives null when the focused element is not visible, hence the optional chaining in the polls
 * that use it.
 */
const box = (tv: Television) => tv.page.locator('[data-focused="true"]').boundingBox();

/** Opens the last of fifty seasons from Home. */
async function openLastSeason(tv: Television, forward = 'ArrowRight') {
  // The caller passes the arrow that leads onwards in its reading direction. The actions can have
  // the focus before the tabs exist, so the first tab is awaited and callers may press Down at
  // once.
  await tv.hasFocus(/HERO/);
  await goToRow(tv, 'J');
  await tv.press(forward);
  await tv.hasFocus(/-162-1$/);
  await tv.press(forward);
  await tv.hasFocus(/-850-2$/);
  await tv.press('Enter');
  await tv.hasFocus(/^Season.*actions/);
  await tv.page.locator('[data-focus-key^="COMPOSED_PAGE_TAB"]').first().waitFor();
}

describe.each(['androidtv', 'web'] as const)('a page of the %s build', (build) => {
  test('shows the episodes of a season, and plays one of them', async () => {
    const tv = await openTelevision({ build, tenant: 'built-in', signedIn: viewer });
    await tv.hasFocus(/HERO/);
    await goToRow(tv, 'D');
    // The page has the remote before there is anything on it.
    await tv.demo('answer', { path: '/v1/view', delay: 2000 });
    await tv.press('Enter');
    // The two seconds of delay make this state last long enough to be seen.
    await tv.hasFocus('LOADING_INDICATOR');
    await tv.hasFocus(/^Season.*actions/);
    // A channel of Home may show it too.
    await tv.page.getByTestId('vod-card-title').getByText('The Goat Question').waitFor();
    await tv.press('ArrowDown');
    await tv.hasFocus(/^COMPOSED_PAGE_TAB-71-1$/);
    await tv.press('ArrowDown', 'ArrowRight');
    await tv.hasFocus(/^VIDEO_LIST-playlist-PLAYLIST.71-\d+-1$/);
    // The pattern leaves the episode's id open, so the whole key is kept to check that the same
    // card has the focus afterwards.
    const episode = (await tv.focused()) ?? '';
    await tv.press('Enter');
    const video = tv.page.locator('video').first();
    // A position past one second shows that the picture is running and not merely loaded.
    await expect
      .poll(() => video.evaluate(({ currentTime }: HTMLVideoElement) => currentTime))
      .toBeGreaterThan(1);
    await leavePicture(tv);
    await tv.hasFocus(episode);

    // Further down, the page is found again as it was left.
    await tv.press('ArrowDown');
    await tv.hasFocus(/related-71-/);
    const film = (await tv.focused()) ?? '';
    await tv.press('Enter');
    await tv.hasFocus(/^VideoPlayer.*actions/);
    await tv.press('Escape');
    await tv.hasFocus(film);
    // Having the focus is not enough: the card must also have been scrolled back up to where it
    // can be seen.
    await expect.poll(async () => (await box(tv))?.y).toBeLessThan(1000);
  });

  test.each([
    { locale: 'en_US', back: 'ArrowLeft', forward: 'ArrowRight' },
    { locale: 'ar_AE', back: 'ArrowRight', forward: 'ArrowLeft' },
  ])('leads through all seasons, $locale', async ({ locale, back, forward }) => {
    // The device page comes from the same origin as the app, so the locale can be stored before
    // the app first starts at the goto below.
    const tv = await openTelevision({ build, tenant: 'languages', page: '/device.html' });
    await tv.page.evaluate(
      ([key, chosen, forced]) => {
        localStorage.setItem(key as string, chosen as string);
        localStorage.setItem('device:layoutDirection', JSON.stringify({ forced }));
      },
      [`${build === 'web' ? WEB_STORAGE_PREFIX : ''}SELECTED_LOCALE`, locale, locale === 'ar_AE'],
    );
    await tv.page.goto(`${tv.url}${build === 'web' ? '/web/' : '/'}`);
    await openLastSeason(tv, forward);
    await tv.press('ArrowDown');
    await tv.hasFocus(/^COMPOSED_PAGE_TAB-850-50$/);

    // The first answer reaches back to the thirtieth.
    await tv.press(...Array(20).fill(back));
    // Twenty steps back from season 50.
    await tv.hasFocus(/-30$/);
    await expect
      .poll(() =>
        tv.page.locator('[data-focus-key^="COMPOSED_PAGE_TAB"][data-focus-key$="-10"]').count(),
      )
      .toBe(1);
    await tv.press(...Array(5).fill(back));
    await tv.hasFocus(/-25$/);
    // Earlier tabs are put in before the focused one, which must not push it out of sight on
    // either side.
    await expect.poll(async () => (await box(tv))?.x).toBeGreaterThan(0);
    await expect.poll(async () => (await box(tv))?.x).toBeLessThan(1800);

    await tv.press('Enter');
    await tv.hasFocus(/^Season.*actions/);
    await tv.page.locator('[data-focus-key="COMPOSED_PAGE_TAB-825-25"]').last().waitFor();
    await tv.press('ArrowDown');
    await tv.hasFocus(/^COMPOSED_PAGE_TAB-825-25$/);
    await tv.press('Escape');
    await tv.hasFocus(/-25$/);
  });
});
