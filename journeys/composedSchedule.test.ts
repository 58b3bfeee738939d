/*
 * Opens the releases from the side menu, steps two months back, scrolls down through the groups
 * and visits the page a second time. What the service was asked is reduced to short words or a
 * month's first day, so that each step can be checked against it. Expected months are reckoned
 * from the journeys' clock, not from the machine's date.
 */
import { describe, expect, test } from 'vitest';
import { now } from './clock';
import { openTelevision, type Television } from './harness';

const FIRST_CARD = 'elementselements[0]-groups[0]-cards[0]';

/**
 * Has to start with the focus on Home's hero. It serves both visits.
 */
async function openReleases(tv: Television) {
  await tv.hasFocus(/HERO/);
  await tv.press('ArrowLeft');
  await tv.hasFocus(/^SIDE_NAV_BAR/);
  // Twelve presses are the limit, so a missing entry ends in a failed focus check instead of an
  // endless loop.
  for (let press = 0; press < 12 && !(await tv.focused())?.endsWith('RELEASES'); press += 1) {
    await tv.press('ArrowDown');
  }
  await tv.press('Enter');
  await tv.hasFocus(FIRST_CARD);
}

/** Those for whole views: a page's first, and its further groups. */
async function askedFor(tv: Television) {
  const requests = await tv.requests('/api/v1/view/schedule');
  // A start date wins over lastSeen, so "next" stands only for further groups of the view that
  // opened without a date.
  return requests.map(({ query }) => query.from ?? (query.lastSeen ? 'next' : 'today'));
}

/** How the month so many steps from a day is asked for, and what stands between the arrows then. */
const monthFrom = (today: Date, steps: number) => {
  // Date.UTC carries months over the year's end: one step back from January gives 1 December of
  // the year before. From 10 June 2026 it gives 2026-05-01T00:00:00 and "May 2026". The name is
  // formatted in UTC too, or zones west of it would show the month before.
  const first = new Date(Date.UTC(today.getFullYear(), today.getMonth() + steps, 1));
  const name = { month: 'long', year: 'numeric', timeZone: 'UTC' } as const;
  return { from: first.toISOString().slice(0, 19), name: first.toLocaleDateString('en-US', name) };
};

describe.each(['androidtv', 'web'] as const)('the releases of the %s build', (build) => {
  test('are stepped through by month, go on below, and begin anew at the next visit', async () => {
    const tv = await openTelevision({ build });
    const today = new Date(now());
    await openReleases(tv);
    await expect.poll(() => askedFor(tv)).toEqual(['today', 'next']);

    await tv.press('ArrowLeft');
    await tv.hasFocus(/dateSlider/);
    await tv.press('ArrowUp');
    await tv.hasFocus(/dateSlider-back$/);
    // The second press comes before the page is drawn again.
    await tv.page.evaluate(() => {
      // All four events go out in one call without a pause, which separate presses from the test
      // could not ensure.
      for (const type of ['keydown', 'keyup', 'keydown', 'keyup']) {
        const event = new KeyboardEvent(type, { key: 'Enter', keyCode: 13, bubbles: true });
        document.activeElement?.dispatchEvent(event);
      }
    });
    const [one, two] = [monthFrom(today, -1), monthFrom(today, -2)];
    await tv.page.getByText(two.name, { exact: true }).waitFor();
    // Both months have to be asked for, in whatever order and among other requests.
    await expect.poll(() => askedFor(tv)).toEqual(expect.arrayContaining([one.from, two.from]));
    await tv.page.getByTestId('ComposedGroupList').waitFor();
    await tv.hasFocus(/dateSlider-back$/);

    await tv.press('ArrowRight');
    await tv.hasFocus(FIRST_CARD);
    for (let group = 1; group < 7; group += 1) {
      // Further days come page by page: until then there is nowhere to go.
      const card = tv.page.locator(`[data-focus-key*="groups[${group}]-cards"]`);
      // Attached is enough, as the group may still lie below the visible part.
      await card.first().waitFor({ state: 'attached' });
      await tv.press('ArrowDown');
      await tv.hasFocus(new RegExp(`groups\\[${group}\\]-cards`));
    }

    await tv.press('Escape');
    await tv.hasFocus(/^Home/);
    await openReleases(tv);
    // One for each visit: the second does not go on from the month that the first had reached.
    expect((await askedFor(tv)).filter((from) => from === 'today')).toHaveLength(2);
    expect(tv.errors).toEqual([]);
  });
});
