/*
 * Tries out the device layer on a test page of its own: arrows, presses, Back, alerts, lists,
 * links and the pointer. The tests set the focus directly, press keys, and read the focus or the
 * lines that the page has logged. Reading the log empties it, so a test reads it once beforehand
 * to drop what its own preparation caused. The last two use the web build, where the app gets most
 * keys itself.
 */
import { describe, expect, it } from 'vitest';
import { openTelevision, type Television } from './harness';

/**
 * Facility first, then the name of the control, as in __device.page.take().
 */
type Page = { __device: Record<string, Record<string, (...values: unknown[]) => unknown>> };

/** Calls one of the controls under `window.__device`. */
const control = (tv: Television, facility: string, name: string, ...values: unknown[]) =>
  tv.page.evaluate(
    ([facility, name, values]) =>
      (window as unknown as Page).__device[facility as string]?.[name as string]?.(
        ...(values as unknown[]),
      ),
    [facility, name, values] as const,
  );

/** What the page has heard since it was last asked, without the keys themselves. */
async function heard(tv: Television) {
  // The remote lines are taken from the log as well and then dropped, so a test that needs them
  // has to call take itself.
  const lines = (await control(tv, 'page', 'take')) as string[];
  return lines.filter((line) => !line.startsWith('remote'));
}

const openPage = (search = '') => openTelevision({ page: `/device.html${search}` });

/**
 * Requests the focus from the element itself, so a test can start anywhere without finding its way
 * there by arrows.
 */
async function focus(tv: Television, key: string) {
  await tv.page.evaluate((name) => {
    const element = document.querySelector(`[data-focus-key="${name}"]`);
    (element as unknown as { requestTVFocus(): void }).requestTVFocus();
  }, key);
  await tv.hasFocus(key);
}

describe('arrows', () => {
  it('lead to the element that the viewer expects', async () => {
    const tv = await openPage();
    await tv.hasFocus('a1');
    // All of these run on one page without a reload, so what one leaves behind can matter to the
    // next: remembered2 has had the focus before guided2 leads to it.
    const journeys: [from: string, keys: string, to: string][] = [
      ['a1', 'Right Right Down', 'b3'],
      ['a1', 'Left', 'a1'],
      ['a1', 'Up', 'a1'],
      ['linked', 'Right', 'target'],
      ['target', 'Left Left', 'linked'],
      ['trapped1', 'Right Right Up Down', 'trapped2'],
      ['trapped1', 'Left', 'target'],
      ['beforeGuides', 'Right', 'guided2'],
      ['guided2', 'Left', 'guided1'],
      ['remembered2', 'Down', 'far'],
      ['guided2', 'Right', 'remembered2'],
      ['near', 'Right', 'far'],
      ['far', 'Left', 'near'],
    ];
    for (const [from, keys, to] of journeys) {
      await focus(tv, from);
      await tv.press(...keys.split(' ').map((key) => `Arrow${key}`));
      // Comparing all three makes a failure name the journey that went wrong.
      expect([from, keys, await tv.focused()]).toEqual([from, keys, to]);
      expect(await tv.page.locator('[data-focused="true"]').count()).toBe(1);
    }
  });

  it('move a held key along once a frame, bring the card into sight and stop with the key', async () => {
    const tv = await openPage();
    await tv.hasFocus('a1');
    // Further downs without an up reach the page as repeats of a held key.
    for (let repeat = 0; repeat < 60; repeat++) await tv.page.keyboard.down('ArrowRight');
    await tv.page.keyboard.up('ArrowRight');
    const reached = await tv.focused();
    expect(reached).toMatch(/^a(\d+)$/);
    expect(reached).not.toBe('a1');
    await focus(tv, 'a14');
    const rowEnd = 1560;
    // The card's left edge has to come below 1560 - 210 = 1350. It is polled because the row may
    // still be moving.
    await expect
      .poll(async () => (await tv.page.locator('[data-focus-key=a14]').boundingBox())?.x)
      .toBeLessThan(rowEnd - 210);
  });

  it('do not leave a long list whose next cards are still being drawn', async () => {
    const tv = await openPage();
    await focus(tv, 'list1');
    // Sends one keydown a frame from inside the page, the first as a fresh press and the other 29
    // as repeats. This pace does not depend on the test's connection to the browser.
    await tv.page.evaluate(async () => {
      for (let repeat = 0; repeat < 30; repeat++) {
        const press = { key: 'ArrowDown', bubbles: true, repeat: repeat > 0 };
        document.body.dispatchEvent(new KeyboardEvent('keydown', press));
        await new Promise(requestAnimationFrame);
      }
    });
    await tv.page.keyboard.up('ArrowDown');
    // Which card is reached depends on how fast they are drawn. What counts is that the focus is
    // still on one of the list's.
    expect(await tv.focused()).toMatch(/^list\d+$/);
  });

  it('are left to the app while it asks for them', async () => {
    const tv = await openPage();
    await focus(tv, 'arrowsOff');
    // Enter hands the arrows to the app. The two that follow are still logged but no longer move
    // the focus.
    await tv.press('Enter', 'ArrowLeft', 'ArrowUp');
    expect(await tv.focused()).toBe('arrowsOff');
    expect(await control(tv, 'page', 'take')).toContain('remote up 0');
    await focus(tv, 'arrowsOn');
    await tv.press('Enter', 'ArrowLeft');
    // After Enter has given the arrows back, the same ArrowLeft moves the focus again.
    expect(await tv.focused()).toBe('arrowsOff');
  });

  // Measured again where the machine was busy all the while.
  it('find the way among 300 cards in under 2 ms', { retry: 2 }, async () => {
    const tv = await openPage('?rows=25');
    await focus(tv, 'row12-6');
    const times = await tv.page.evaluate(() => {
      const card = document.querySelector('[data-focus-key="row12-6"]') as HTMLElement;
      return Array.from({ length: 40 }, (_, press) => {
        // Makes the browser finish any pending layout before the clock starts, so that work left
        // by the last press is not counted.
        card.getBoundingClientRect();
        const start = performance.now();
        // Right and left take turns, so the focus stays near the middle of the rows instead of
        // running to an end.
        const key = press % 2 ? 'ArrowLeft' : 'ArrowRight';
        document.body.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
        return performance.now() - start;
      });
    });
    // The quicker half tells of the search; the rest of what else the machine does.
    expect(times.sort((one, other) => one - other)[10]).toBeLessThan(2);
  });
});

it('never loses focus when an element is removed, hidden or disabled', async () => {
  const tv = await openPage();
  // What may take over the focus from each. Two neighbours are accepted for the one that hides.
  const neighbours = { removes: /stays/, hides: /stays|disables/, disables: /stays/ };
  for (const [name, neighbour] of Object.entries(neighbours)) {
    await focus(tv, name);
    await tv.press('Enter');
    await tv.hasFocus(neighbour);
    // An arrow that still leads somewhere shows that the focus is really in use and not just
    // marked.
    await tv.press('ArrowUp');
    await tv.hasFocus(/near|far/);
  }
});

it('presses once, on release, and tells a long press from a short one', async () => {
  const tv = await openPage();
  await focus(tv, 'long');
  await heard(tv);
  // Three downs without an up are one held key: the page logs a single "select 0", where 0 stands
  // for down and 1 for up. The press itself follows on release.
  for (let repeat = 0; repeat < 3; repeat++) await tv.page.keyboard.down('Enter');
  expect(await control(tv, 'page', 'take')).toEqual(['remote select 0']);
  await tv.page.keyboard.up('Enter');
  expect(await control(tv, 'page', 'take')).toEqual(['remote select 1', 'press long']);

  await tv.page.keyboard.down('Enter');
  // Held without a release, the key turns into a long press after a while. Letting go then must
  // not add a short press, which the empty log below confirms.
  await expect.poll(() => heard(tv)).toEqual(['long press long']);
  await tv.page.keyboard.up('Enter');
  expect(await heard(tv)).toEqual([]);

  for (const name of ['highlight', 'plain']) {
    await focus(tv, name);
    await heard(tv);
    await tv.press('Enter');
    expect(await heard(tv)).toEqual([`press ${name}`]);
  }
  // This one asks for its neighbour to be preferred.
  await focus(tv, 'pressable');
  await tv.press('Enter');
  await tv.hasFocus('plain');
});

it('asks the app about Back first, leaves text its Backspace, and closes when nobody minds', async () => {
  const tv = await openPage();
  await focus(tv, 'text');
  // Home puts the caret before the first letter and ArrowRight behind it, so Backspace deletes
  // that letter and leaves "b".
  await tv.press('Home', 'ArrowRight', 'Backspace');
  expect(await tv.page.locator('[data-focus-key=text]').inputValue()).toBe('b');
  // The first press takes the caret past "b", and the second, at the end of the text, leaves the
  // field.
  await tv.press('ArrowRight', 'ArrowRight');
  expect(await tv.focused()).toBe('afterText');
  await focus(tv, 'email');
  // Here a single ArrowLeft already leaves the field, without moving through its text first.
  await tv.press('ArrowLeft');
  expect(await tv.focused()).toBe('afterText');
  await focus(tv, 'a2');
  await heard(tv);
  // Outside a text field Backspace counts as Back. The app takes this first one, and the Escape
  // after it closes the page.
  await tv.press('Backspace');
  expect(await heard(tv)).toEqual(['back asked']);
  await tv.press('Escape');
  await tv.page.getByTestId('closed-page').waitFor();
});

it('shows alerts one after the other, above everything, and gives focus back', async () => {
  const tv = await openPage();
  const title = tv.page.getByTestId('alert-title');
  await focus(tv, 'alerts');
  await tv.press('Enter');
  expect(await title.textContent()).toBe('First question');
  await heard(tv);
  // It can't be left by Back or the arrows.
  await tv.press('Escape', 'ArrowUp', 'ArrowLeft', 'ArrowRight', 'ArrowRight');
  // Two presses to the right end on the second button, and neither Back nor an arrow has led out
  // of the alert.
  expect(await tv.focused()).toBe('alert-button-1');
  await tv.press('Enter');
  expect(await title.textContent()).toBe('Second question');
  // Unlike the first alert, this one can be dismissed by Back, and the focus returns to the button
  // that opened them.
  await tv.press('Escape');
  await tv.hasFocus('alerts');
  expect(await title.count()).toBe(0);
  // Further lines, such as those about the focus or the lists, are left out, as only the order of
  // the answers matters.
  const answers = (await heard(tv)).filter((line) => /answer|dismiss/.test(line));
  expect(answers).toEqual(['answer save', 'dismiss Second question']);
});

it.each(['ltr', 'rtl'])('brings a list where the app wants it, %s', async (direction) => {
  const tv = await openPage();
  if (direction === 'rtl') {
    await focus(tv, 'direction');
    await tv.press('Enter');
    await tv.page.locator('html[dir=rtl]').waitFor();
  }
  // 20 cards of 228 and the gaps of 22 between them, seen through 1500.
  const fromLeft = (offset: number) => (direction === 'rtl' ? 4978 - 1500 - offset : offset);
  // The list has to know its width before it can be steered, so this line is awaited first.
  await expect.poll(() => heard(tv)).toEqual(expect.arrayContaining(['steered is 4978 wide']));
  const placeOf = async (name: string) => {
    // The list is found as the element three levels above the card. Both boxes are read together
    // and can be missing while the page is drawn.
    const [list, card] = await Promise.all(
      [`*:has(> * > * > [data-focus-key=${name}])`, `[data-focus-key=${name}]`].map((selector) =>
        tv.page.locator(selector).first().boundingBox(),
      ),
    );
    if (!list || !card) return undefined;
    const fromStart =
      direction === 'rtl' ? list.x + list.width - card.x - card.width : card.x - list.x;
    return Math.round(fromStart);
  };
  // The list begins with its tenth card at the starting edge, before that card has had the focus.
  expect(await placeOf('steered10')).toBe(0);
  await focus(tv, 'steered10');
  // Nine cards at a pitch of 250 come before it, and (1500 - 250) / 2 = 625 centres it: 2250 - 625
  // = 1625. From right to left this is reported as 3478 - 1625 = 1853.
  const middle = 9 * 250 - (1500 - 250) / 2;
  const scrolled = [`steered at ${fromLeft(middle)}`];
  await expect.poll(() => heard(tv)).toEqual(expect.arrayContaining(scrolled));
});

it('turns the layout round from the next start on, arrows included', async () => {
  const tv = await openPage();
  await focus(tv, 'direction');
  await tv.press('Enter');
  await tv.page.locator('html[dir=rtl]').waitFor();
  // The focus is back on the first card, as after any start, so the row can be counted from there.
  await tv.hasFocus('a1');
  await tv.press('ArrowLeft');
  expect(await tv.focused()).toBe('a2');
  // Twelve steps on from a2 end at a14, now reached by ArrowLeft.
  for (let press = 0; press < 12; press++) await tv.press('ArrowLeft');
  await tv.hasFocus('a14');
  await tv.press('ArrowDown');
  expect(await tv.focused()).toMatch(/^b/);
});

it('hears of links and of being sent to the background', async () => {
  // The link is percent-encoded to fit into the query, and the page must report it decoded.
  const tv = await openPage('?link=tv%3A%2F%2Fsections%2F1');
  await tv.hasFocus('a1');
  await expect.poll(() => heard(tv)).toContain('started by tv://sections/1 on android');
  await control(tv, 'linking', 'receive', 'tv://videos/2');
  await control(tv, 'appState', 'set', 'background');
  // The page's lists may only now tell of their sizes.
  const told = (await heard(tv)).filter((line) => /^(link|app) /.test(line));
  expect(told).toEqual(['link tv://videos/2', 'app background']);
});

it('leaves the keys to the app in the web build, but for those that answer an alert', async () => {
  const tv = await openTelevision({ build: 'web', page: '/web/device.html' });
  // In this build the alert is opened by a click, since the page leaves the keys to the app until
  // an alert is up.
  await tv.page.locator('[data-focus-key=alert]').click();
  await tv.hasFocus('alert-button-0');
  await tv.press('ArrowRight', 'Enter');
  await expect.poll(() => heard(tv)).toContain('answer save');
  // With the alert answered, Escape goes to the app again as a question about Back.
  await tv.press('Escape');
  expect(await heard(tv)).toEqual(['back asked']);
});

it('brings a list into sight for a pointer, whose wheel turns it', async () => {
  const tv = await openTelevision({ build: 'web', page: '/web/device.html' });
  const card = tv.page.locator('[data-focus-key=list1]');
  await card.hover();
  const getTop = async () => (await card.boundingBox())?.y ?? 0;
  // Read only after hovering, which may itself move the list. The wheel then has to shift the card
  // by exactly its 150.
  const top = await getTop();
  await tv.page.mouse.wheel(0, 150);
  await expect.poll(getTop).toBe(top - 150);
});
