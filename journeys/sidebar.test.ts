/*
 * Opens and leaves the side bar in both builds and checks its width, its entries and where the
 * focus goes. The main rule is that the focus belongs to the viewer: an answer that comes late,
 * good or bad, must not pull it out of the side bar. The live counter is tried with a published
 * message and with a list that fails after its count has come.
 */
import { describe, expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';
import { chooseTab, goToRow } from './home';

const menu = (tv: Television) => tv.page.getByTestId('sidebar-menu');

/**
 * A menu that has no box counts as 0 wide, so the polls go on until it is drawn.
 */
const widthOf = async (tv: Television) => (await menu(tv).boundingBox())?.width ?? 0;

/**
 * Goes down only, so it has to start above the wanted entry. The title is compared with the end of
 * the focus key, and after 20 presses the last check fails with the title in its message.
 */
async function goToTab(tv: Television, title: string) {
  for (let press = 0; press < 20; press += 1) {
    if ((await tv.focused())?.endsWith(title)) return;
    await tv.press('ArrowDown');
  }
  await tv.hasFocus(new RegExp(`${title}$`));
}

async function openSidebar(build: 'androidtv' | 'web') {
  const tv = await openTelevision({ build });
  await tv.hasFocus(/HERO/);
  // Width and focus are taken before the first press, while the side bar is still folded;
  // afterwards neither could be learned.
  const folded = await widthOf(tv);
  const place = (await tv.focused()) ?? '';
  await tv.press('ArrowLeft');
  await tv.hasFocus('SIDE_NAV_BAR-HOME-HOME');
  await expect.poll(() => widthOf(tv)).toBeGreaterThan(folded * 2);
  return { tv, folded, place };
}

describe.each(['androidtv', 'web'] as const)('the sidebar of the %s build', (build) => {
  test('opens under the focus, keeps it in and leads back to where the viewer was', async () => {
    const { tv, folded, place } = await openSidebar(build);
    // Nothing lies above the first entry or to the left of the side bar, so both presses leave the
    // focus where it is.
    await tv.press('ArrowUp', 'ArrowLeft');
    await tv.hasFocus('SIDE_NAV_BAR-HOME-HOME');
    // Leaving from another entry must still lead to the very card the viewer came from.
    await tv.press('ArrowDown', 'ArrowRight');
    await tv.hasFocus(place);
    await expect.poll(() => widthOf(tv)).toBe(folded);
  });

  test('opens sections, and asks for each once', async () => {
    const { tv, folded } = await openSidebar(build);
    for (const [title, screen] of [
      ['DOCS', 'screen-docs'],
      ['KIDS & FAMILY', 'screen-kids & family'],
      ['DOCS', 'screen-docs'],
    ] as const) {
      // After a section has opened, the focus is in its content. Five presses up lead back to the
      // top, since `goToTab` can't find an entry above it.
      if (!(await tv.focused())?.startsWith('SIDE_NAV_BAR')) {
        await tv.press('ArrowLeft');
        await tv.hasFocus(/^SIDE_NAV_BAR/);
        await tv.press('ArrowUp', 'ArrowUp', 'ArrowUp', 'ArrowUp', 'ArrowUp');
      }
      await goToTab(tv, title);
      await tv.press('Enter');
      await tv.page.getByTestId(screen).waitFor();
      await tv.hasFocus(/HERO|VIDEO_LIST/);
      await expect.poll(() => widthOf(tv)).toBe(folded);
    }
    // DOCS was opened twice, so the second visit had to do with what the first had loaded.
    expect(await tv.requests('/content/docs')).toHaveLength(1);

    await tv.press('Escape');
    await tv.hasFocus(/^Home.*HERO/);
    await tv.press('ArrowLeft');
    await tv.hasFocus('SIDE_NAV_BAR-HOME-HOME');
  });

  test('keeps who has gone into it when a series that he pressed before is there', async () => {
    const tv = await openTelevision({ build });
    await tv.hasFocus(/HERO/);
    await goToRow(tv, 'D');
    await tv.demo('answer', { path: '/series/', delay: 2000 });
    const answer = tv.page.waitForResponse(/\/series\//);
    // The series is still two seconds away when the viewer goes into the side bar. Only after its
    // answer has come is an entry chosen, which works only if the focus was left there.
    await tv.press('Enter', 'ArrowLeft');
    await answer;
    await chooseTab(tv, /DOCS/);
    await tv.page.getByTestId('screen-docs').waitFor();
    await tv.hasFocus(/HERO/);
  });

  test('keeps who is in it while a section fails to come, and leads to its button', async () => {
    const { tv } = await openSidebar(build);
    await tv.demo('answer', { path: '/content/docs', status: 500, delay: 3000 });
    await goToTab(tv, 'DOCS');
    await tv.press('Enter');
    await tv.hasFocus(/LOADING_INDICATOR$/);
    await tv.press('ArrowLeft');
    await tv.hasFocus('SIDE_NAV_BAR-DOCS-DOCS');
    await tv.press('ArrowDown');
    await tv.page.getByText('Sorry, something went wrong.').waitFor();
    // Read once, without waiting: at the moment the error shows, the focus must still be on the
    // entry the viewer moved to.
    expect(await tv.focused()).toBe('SIDE_NAV_BAR-KIDS & FAMILY-KIDS & FAMILY');
    await tv.press('ArrowRight');
    await tv.hasFocus('ERROR_BUTTON-tryAgain-docs');
  });

  test('shows what is live, keeps up with it and takes the focus back', async () => {
    const { tv } = await openSidebar(build);
    const label = () =>
      menu(tv)
        .getByText(/^Live Now \(\d+\)$/)
        .innerText();
    // Takes the number out of the label: "Live Now (3)" gives 3, and the message below must bring
    // it to 2.
    const count = Number(/\d+/.exec(await label())?.[0]);
    const channel = 'zop.parvel_prod_events_not_live';
    // The message is sent only after the app has asked for this channel, so that there is somebody
    // to receive it.
    await expect.poll(() => tv.requests(channel)).not.toHaveLength(0);
    await tv.demo('publish', { channel, message: { id: 2001, live: false } });
    await expect.poll(label).toBe(`Live Now (${count - 1})`);

    // Both ways out end on the first entry, from which the second round can go down again.
    for (const wayOut of ['ArrowLeft', 'Escape']) {
      await goToTab(tv, 'LIVE NOW');
      await tv.press('Enter');
      await tv.hasFocus(/VIDEO_CARD-\d+$/);
      const first = (await tv.focused()) ?? '';
      await tv.press('ArrowDown');
      await expect.poll(tv.focused).not.toBe(first);
      await tv.press(wayOut);
      await tv.hasFocus('SIDE_NAV_BAR-HOME-HOME');
    }
    expect(await tv.page.getByTestId('screen-home').isVisible()).toBe(true);
  });

  test('tells a list of live channels that can not be loaded from an empty one', async () => {
    const tv = await openTelevision({ build, page: '/device.html' });
    const counted = { events: [], totalResults: 3, page: 1, totalPages: 1 };
    // The two answers are used in turn: the first gives a count of 3, and each later request
    // fails. The entry is therefore there to be opened, but its list can't be filled.
    await tv.demo('answer', { path: '/event/live', body: counted });
    await tv.demo('answer', { path: '/event/live', status: 503, times: 0 });
    await tv.page.goto(tv.url + (build === 'web' ? '/web/' : ''));
    await tv.hasFocus(/HERO/);
    await tv.press('ArrowLeft');
    await tv.hasFocus('SIDE_NAV_BAR-HOME-HOME');
    await goToTab(tv, 'LIVE NOW');
    await tv.press('Enter');
    await tv.page.getByText('Sorry, something went wrong.').waitFor();
    await tv.hasFocus(/alert.button/i);
  });
});
