// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { ViewElement } from '../../../data/content/view/types';
import { DateSliderStepType, makeDateSliderTransformer } from './dateSliderTransformer';
import { ScheduleViewApi } from './ScheduleViewApi';
import { useScheduleView } from './useScheduleView';

// React looks for this flag when act is used and warns without it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

type Call = {
  url: string;
  query: Record<string, unknown>;
  answer: (view?: unknown) => Promise<void>;
};

/**
 * The optional next becomes the group's actions; without it the group has no further cards to ask
 * for.
 */
const group = (id: string, cards: string[], next?: string): ViewElement => ({
  $type: 'cardList',
  id,
  attributes: { cards, ...(next && { actions: { next } }) },
});

const schedule = (groups: ViewElement[], next?: string) => ({
  elements: [
    { $type: 'groupList', $zone: 'A', attributes: { groups, ...(next && { actions: { next } }) } },
  ],
});

type Schedule = ReturnType<typeof useScheduleView>;

/**
 * Draws nothing: it exists to run the hook inside a component and hand out the result of each
 * render.
 */
function Screen({ api, onDraw }: { api: ScheduleViewApi; onDraw: (schedule: Schedule) => void }) {
  onDraw(useScheduleView(api));
  return null;
}

/** The schedule on a screen, before a service that answers when the test says so. */
function openSchedule() {
  const calls: Call[] = [];
  const api = new ScheduleViewApi({
    baseUrl: 'https://parvel.test/api/v2',
    get: ((url: string, { queryParams: query = {} }) =>
      new Promise((resolve, reject) => {
        // With a view the request succeeds, without one it fails as if offline. Running inside act
        // lets the hook's updates settle before the test reads on.
        const answer = (parsedData?: unknown) =>
          act(async () => (parsedData ? resolve({ parsedData }) : reject(new Error('offline'))));
        // The url is cut only up to /api, so the version stays in what the tests compare, as in
        // /v1/view/schedule/mon.
        calls.push({ url: url.replace('https://parvel.test/api', ''), query, answer });
      })) as never,
  });
  // A fixed time zone keeps the expected queries the same on every machine.
  api.timezone = '+00:00';
  let current = {} as Schedule;
  const onDraw = (schedule: Schedule) => {
    current = schedule;
  };
  const root = createRoot(globalThis.document.createElement('div'));
  act(() => root.render(<Screen api={api} onDraw={onDraw} />));
  // Each test takes its own screen down, so no hook stays mounted into the next one.
  onTestFinished(() => act(() => root.unmount()));
  return {
    calls,
    last: () => calls.at(-1) as Call,
    // A getter, because every render hands over a new object; a copied value would go stale after
    // the next step.
    get now() {
      return current;
    },
    // The action's promise is dropped with void. Were act to wait for it, send would hang until
    // the request is answered, which the test does only afterwards.
    send: <Type extends keyof typeof current.actions>(type: Type, data?: unknown) =>
      act(async () => void current.actions[type](data as never)),
    /** "monday: a b", and what comes next. */
    get shown() {
      // Before the first answer there are no elements, and the defaults turn that into an empty
      // list.
      const { groups = [], actions } = (current.view.elements[0]?.attributes ?? {}) as {
        groups?: ViewElement[];
        actions?: { next?: string };
      };
      const rows = groups.map(({ id, attributes }) => {
        const { cards, actions: more } = attributes as {
          cards: string[];
          actions?: { next: string };
        };
        // A group mon with card a and next c1 reads "mon: a (c1)".
        return `${id}: ${[...cards, ...(more ? [`(${more.next})`] : [])].join(' ')}`;
      });
      return [...rows, ...(actions?.next ? [`(${actions.next})`] : [])];
    },
  };
}

// Failed requests warn by design, and these tests let several fail.
beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

test('further groups and cards are asked for once, and added where they belong', async () => {
  const screen = openSchedule();
  expect(screen.now.state.isFetching).toBe(true);
  await screen.last().answer(schedule([group('mon', ['a'], 'c1'), group('tue', ['b'])], 'p1'));
  expect(screen.now.state.isFetching).toBe(false);
  expect(screen.now.isMissing).toBe(false);

  await screen.send('FETCH_VIEW_NEXT', { lastSeen: 'p1' });
  await screen.send('FETCH_VIEW_NEXT', { lastSeen: 'p1' });
  // One call for the first view and one for p1: the second send finds p1 already among the pages
  // asked for.
  expect(screen.calls).toHaveLength(2);
  expect(screen.now.state.isFetchingNext).toBe(true);
  expect(screen.last().query).toEqual({ timezone: '+00:00', lastSeen: 'p1', facet: [] });
  // A failure takes p1 off the list of asked pages, so the same send now leads to a third call.
  await screen.last().answer();
  await screen.send('FETCH_VIEW_NEXT', { lastSeen: 'p1' });
  await screen.last().answer(schedule([group('wed', ['d'])]));

  await screen.send('FETCH_ROW_NEXT', { groupId: 'mon', lastSeen: 'c1' });
  await screen.send('FETCH_ROW_NEXT', { groupId: 'mon', lastSeen: 'c1' });
  // The first view, p1 twice and one row make four; the repeated row request adds none.
  expect(screen.calls).toHaveLength(4);
  expect(screen.last().url).toBe('/v1/view/schedule/mon');
  await screen.last().answer({ elements: [group('mon', ['e'])] });
  // Neither the last page nor the row named a next one, so both (p1) and (c1) are gone.
  expect(screen.shown).toEqual(['mon: a e', 'tue: b', 'wed: d']);
});

test('the newest step decides, and a failed one leaves the month that is shown', async () => {
  const screen = openSchedule();
  const [first] = screen.calls;
  await screen.send('FETCH_VIEW', { from: '2024-07-01T00:00:00' });
  await screen.send('FETCH_VIEW', { from: '2024-08-01T00:00:00' });
  const [, july, august] = screen.calls;
  // The answers come in the reverse order of the requests. Only August belongs to the newest one;
  // July's success and the first request's failure must both leave no trace.
  await august?.answer(schedule([group('august', [])], 'p1'));
  await july?.answer(schedule([group('july', [])]));
  await first?.answer();
  expect(screen.shown).toEqual(['august: ', '(p1)']);
  // Months count from zero here, so 7 is August.
  expect(screen.now.date).toEqual(new Date(2024, 7, 1));

  await screen.send('FETCH_VIEW_NEXT', { lastSeen: 'p1' });
  const next = screen.last();
  await screen.send('FETCH_VIEW', { from: '2024-09-01T00:00:00' });
  // The new step ends the wait for the next page at once, although that request is still open.
  expect(screen.now.state).toEqual({ isFetching: false, isUpdating: true, isFetchingNext: false });
  // This page belonged to the view before the step, so it is dropped even though September then
  // fails and August stays.
  await next.answer(schedule([group('late', [])]));
  await screen.last().answer();
  expect(screen.shown).toEqual(['august: ', '(p1)']);
  expect(screen.now.date).toEqual(new Date(2024, 7, 1));
  expect(screen.now.state.isUpdating).toBe(false);

  await screen.send('APPLY_VIEW_FILTER', { facets: { genre: ['drama', 'film'], rating: ['6+'] } });
  // The date is local midnight turned into UTC text, worked out here as in the hook, so the test
  // holds in any time zone. Each facet key becomes one text with its values joined by commas.
  expect(screen.last().query).toEqual({
    timezone: '+00:00',
    from: new Date(2024, 7, 1).toISOString().slice(0, 19),
    facet: ['genre:drama,film', 'rating:6+'],
  });
});

test('a row asked for during a step ends the wait for the month', async () => {
  const screen = openSchedule();
  await screen.last().answer(schedule([group('june', [])]));
  const { date } = screen.now;
  await screen.send('FETCH_VIEW', { from: '2024-07-01T00:00:00' });
  const july = screen.last();
  // The row request takes over from July, whose answer is then ignored and can't end the progress
  // it began; the row has to do that itself, even when it fails.
  await screen.send('FETCH_ROW', { groupId: 'june' });
  await july.answer(schedule([group('july', [])]));
  await screen.last().answer();
  expect(screen.now.state.isUpdating).toBe(false);
  // The very same Date object comes back, since the hook returns to the date it kept for the view
  // shown.
  expect(screen.now.date).toBe(date);
  expect(screen.shown).toEqual(['june: ']);
});

const { DAY, WEEK, MONTH, YEAR } = DateSliderStepType;

// The dates sit on edges: a leap day, a year's end, and the 31st, where adding a month to January
// 31 would overflow past February. Month steps land on the first of the month and year steps on
// January 1. The hour 15 shows that the time of day is dropped.
test.each([
  ['a day', DAY, new Date(2024, 2, 1, 15), '2024-02-29', '2024-03-02'],
  ['a week', WEEK, new Date(2024, 2, 1, 15), '2024-02-23', '2024-03-08'],
  ['a month, from the 31st', MONTH, new Date(2024, 0, 31), '2023-12-01', '2024-02-01'],
  ['a month, in December', MONTH, new Date(2024, 11, 24), '2024-11-01', '2025-01-01'],
  ['a year', YEAR, new Date(2024, 5, 5), '2023-01-01', '2025-01-01'],
])('arrows step by %s', (_step, type, date, previous, next) => {
  // The action's data starts empty, so the expected from can only come from the transformer.
  const button = { $type: 'button', attributes: { action: { type: 'FETCH_VIEW', data: {} } } };
  const text = { $type: 'textBlock', attributes: { text: 'Soon' } };
  const slider = { $type: 'dateSlider', attributes: { back: button, text, forward: button } };
  const { attributes } = makeDateSliderTransformer(date, type)(slider, {}).element;
  const stepTo = (from: string) => ({
    attributes: { action: { type: 'FETCH_VIEW', data: { from: `${from}T00:00:00` } } },
  });
  // Only the named fields are compared; the text between the arrows has to come through unchanged.
  expect(attributes).toMatchObject({ back: stepTo(previous), text, forward: stepTo(next) });
});
