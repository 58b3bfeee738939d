// @vitest-environment happy-dom
import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { Programme } from '../../../../epg/cards/epgcards/liveCardStyles';
import { useEPGProgress } from '../../../../epg/cards/epgcards/useEPGProgress';
import { LiveEPGCard } from './LiveEPGCard';

// The page of these tests has no fonts.
vi.mock('../../../../device/fonts', () => ({}));

// Tells React that updates here are wrapped in `act`; without it React warns about them.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const MINUTE = 60_000;
/**
 * The half minute matters: it shows that progress ticks a full minute after drawing, not when the
 * clock reaches the next minute.
 */
const NOW = Date.UTC(2027, 0, 5, 20, 15, 30);
/**
 * The programme runs from 20:00:30 to 21:00:30, so 15 of its 60 minutes have passed, which is
 * 0.25.
 */
const START = NOW - 15 * MINUTE;
const END = NOW + 45 * MINUTE;
const programme = { startDate: START, endDate: END, title: 'Ferry', description: 'A full moon.' };

// The clock is faked too, so `Date.now()` starts at `NOW` in each test. Vitest runs the returned
// function as cleanup afterwards.
beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
  return () => vi.useRealTimers();
});

/**
 * The element is never attached to the document; React listens on the root's container, so clicks
 * inside still arrive. Unmounting at the end lets effects clean up.
 */
function openPage() {
  const page = globalThis.document.createElement('div');
  const root = createRoot(page);
  onTestFinished(() => act(() => root.unmount()));
  return { page, draw: (content: ReactNode) => act(() => root.render(content)) };
}

/**
 * Advancing inside `act` makes React apply the resulting updates before the next expectation.
 */
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));

/**
 * A hook needs a component to run in; this one draws the bare number as its text.
 */
const Progress = (props: Programme) => useEPGProgress(props);

// A length of its own beats the dates: 15 of 30 minutes give 0.5. A length of 0 counts as none.
// Results stay between 0 and 1, and an unreadable start gives 0.
test.each<[string, Partial<Programme>, number]>([
  ['by its dates', {}, 0.25],
  ['by its dates when its length is 0', { duration: 0 }, 0.25],
  ['by its own length', { duration: 30 * MINUTE }, 0.5],
  [
    'with dates as text',
    { startDate: new Date(START).toISOString(), endDate: new Date(END).toISOString() },
    0.25,
  ],
  ['before the start', { startDate: NOW + MINUTE }, 0],
  ['after the end', { endDate: NOW - MINUTE }, 1],
  ['with a date that cannot be read', { startDate: 'soon' }, 0],
])('knows how far a programme is %s', (_case, fields, progress) => {
  const { page, draw } = openPage();
  draw(<Progress {...programme} {...fields} />);
  expect(Number(page.textContent)).toBe(progress);
});

test('progress moves on a minute after it was shown, and at once with another programme', () => {
  const { page, draw } = openPage();
  draw(<Progress {...programme} />);
  wait(MINUTE - 1);
  expect(page.textContent).toBe('0.25');
  wait(1);
  expect(Number(page.textContent)).toBeCloseTo(16 / 60);
  // By now 16 minutes have passed, so a length of 32 gives exactly 0.5 without waiting for a tick.
  draw(<Progress {...programme} duration={32 * MINUTE} />);
  expect(page.textContent).toBe('0.5');
  // A single timer means that the one of the earlier programme was cleared.
  expect(vi.getTimerCount()).toBe(1);
});

/**
 * Ignores the format asked for and cuts hours and minutes out of the ISO text, which is in UTC, so
 * the machine's time zone has no influence.
 */
const moment = (date: number | string) => ({
  format: () => new Date(date).toISOString().slice(11, 16),
});
const card = { programme, moment, name: 'Parvel One', showDesc: true };
const TIMES = ['20:00', '21:00'];

test.each<[string, Partial<Parameters<typeof LiveEPGCard>[0]>, string[]]>([
  ['everything', {}, [...TIMES, 'Parvel One', 'Ferry', 'Show Description', 'A full moon.']],
  ['no times for a thumb, nor a description', { isMobile: true }, ['ON NOW', 'Ferry']],
  [
    'no way to a description that is not there',
    { programme: { ...programme, description: '' } },
    [...TIMES, 'Parvel One', 'Ferry'],
  ],
  [
    'no times that cannot be read',
    { programme: { ...programme, endDate: '' }, showDesc: false },
    ['Parvel One', 'Ferry'],
  ],
])('the card shows %s', (_case, props, texts) => {
  const { page, draw } = openPage();
  draw(<LiveEPGCard {...card} {...props} />);
  // Only elements without children count; otherwise each text would appear again for its parents.
  const leaves = [...page.querySelectorAll('*')].filter((element) => !element.children.length);
  expect(leaves.map((leaf) => leaf.textContent).filter(Boolean)).toEqual(texts);
});

test('quick presses open the description once, also when the card is drawn again meanwhile', () => {
  const { page, draw } = openPage();
  const press = (label: string) => {
    const texts = [...page.querySelectorAll<HTMLElement>('*')];
    // Parents come before children in document order, so the last match is the innermost element.
    // Its click bubbles up to whatever handles the press.
    act(() => texts.findLast((element) => element.textContent === label)?.click());
  };
  draw(<LiveEPGCard {...card} />);
  press('Show Description');
  wait(100);
  draw(<LiveEPGCard {...card} name="Parvel Two" />);
  // The second press, at 100 ms, restarts the pause of 200, so the description opens at 300 ms:
  // still closed at 299, open one later.
  press('Show Description');
  wait(199);
  expect(page.textContent).toContain('Show Description');
  wait(1);
  expect(page.textContent).toContain('Hide Description');
  press('A full moon.');
  wait(200);
  expect(page.textContent).toContain('Show Description');
});

test('the card tells of focus when it comes, not when it is drawn again', () => {
  const { draw } = openPage();
  const calls: string[] = [];
  // Each draw passes a new `onFocus` that records its own name, so a report caused merely by a
  // changed callback would show up in `calls`.
  const drawCard = (name: string, isFocused: boolean, isMobile = true) =>
    draw(<LiveEPGCard {...card} {...{ isFocused, isMobile }} onFocus={() => calls.push(name)} />);
  drawCard('not for a thumb', true, false);
  drawCard('at rest', false);
  drawCard('focused', true);
  drawCard('drawn again', true);
  drawCard('left', false);
  drawCard('focused again', true);
  expect(calls).toEqual(['focused', 'focused again']);
});
