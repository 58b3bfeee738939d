// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { DenormalizedBucket } from '../../data/content/types';
import { type AppStore, setStore } from '../../store';
import { EPG_TIMESLOT_WIDTH } from '../epgConstants';
import { epgChannelTransform } from '../epgSectionUtils';
import { useEPGBucket } from './useEPGBucket';

// The page of these tests has no fonts.
vi.mock('../../device/fonts', () => ({}));

// React warns about act unless this flag is set on the global object.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const at = (time: string) => Date.parse(`2024-06-05T${time}Z`);
const MINUTE = 60_000;
const GUIDE = 'G001';

/**
 * Filled by the fake store's dispatch and emptied in place before each test, since that dispatch
 * pushes to this one array.
 */
const dispatched: { type: string; payload: { from: number; to: number } }[] = [];

// Sets the clock to 10:47:13, so the first window is the one from 10:30. The returned function
// puts the real timers back after each test.
beforeEach(() => {
  vi.useFakeTimers({ now: at('10:47:13') });
  dispatched.length = 0;
  setStore({ dispatch: (action: never) => dispatched.push(action) } as unknown as AppStore);
  return () => vi.useRealTimers();
});

const getRows = (count: number) =>
  epgChannelTransform({
    bucketId: GUIDE,
    contentList: Array.from({ length: count }, (_, index) => ({
      id: `10001.${201 + index}`,
      type: 'EPG',
      programmes: [{}],
    })),
  } as unknown as DenormalizedBucket);

type Guide = ReturnType<typeof useEPGBucket>;

function Page({ count, tell }: { count: number; tell: (guide: Guide) => void }) {
  tell(useEPGBucket({ sectionId: 'epg', isFetchingNext: false, buckets: getRows(count) }));
  return null;
}

/**
 * Keeps the value of the latest render in guide, so that start, line and do see the hook as it is
 * after the last step and not as it was on opening.
 */
function open() {
  let guide = {} as Guide;
  const tell = (latest: Guide) => {
    guide = latest;
  };
  const root = createRoot(globalThis.document.createElement('div'));
  onTestFinished(() => act(() => root.unmount()));
  const draw = (count: number) => act(() => root.render(<Page count={count} tell={tell} />));
  draw(3);
  return {
    draw,
    do: (step: (hook: Guide) => void) => act(() => step(guide)),
    start: () => guide.findVisibleTimeRange(GUIDE)?.[0].slice(11, 16),
    // Counts in half-hour slots from the window's start; NaN stands for no line.
    line: () => (guide.findLiveIndicatorPosition(GUIDE) ?? Number.NaN) / EPG_TIMESLOT_WIDTH,
  };
}

/** Whether the last request asked for all of the two hours from then on. */
const coversFrom = (time: string) => {
  // Without any request both ends are 0, so the check fails.
  const { from = 0, to = 0 } = dispatched.at(-1)?.payload ?? {};
  return from <= at(time) && to >= at(time) + 120 * MINUTE;
};

test('each move shows two other hours and asks for their programmes once', () => {
  const page = open();
  expect([page.start(), dispatched.length]).toEqual(['10:30', 0]);
  const steps = [
    ['moveForward', '12:30'],
    ['moveForward', '14:30'],
    ['moveBack', '12:30'],
    ['moveBack', '10:30'],
    ['moveBack', '08:30'],
    ['getAndUpdateTimeRange', '10:30'],
  ] as const;
  steps.forEach(([move, start], index) => {
    page.do((guide) => guide[move](GUIDE));
    expect([page.start(), dispatched.length, coversFrom(start)]).toEqual([start, index + 1, true]);
  });
});

test('a move back from later hours falls into step with the present', () => {
  const page = open();
  page.do((guide) => guide.moveForward(GUIDE));
  act(() => vi.advanceTimersByTime(30 * MINUTE));
  // At 11:17 a plain step back from 12:30 would land on 10:30, before the present half hour, so
  // the window from 11:00 is taken instead.
  page.do((guide) => guide.moveBack(GUIDE));
  expect(page.start()).toBe('11:00');
});

test('the live line goes with the clock, and is drawn only where the present is in sight', () => {
  const page = open();
  // 10:47:13 is 17.2 minutes past 10:30, about 0.57 of a slot.
  expect(page.line()).toBeCloseTo(17.2 / 30, 1);
  act(() => vi.advanceTimersByTime(30 * MINUTE));
  // The clock moves the line but not the window, which still begins at 10:30: 47.2 minutes are
  // about 1.57 slots.
  expect(page.line()).toBeCloseTo(47.2 / 30, 1);
  page.do((guide) => guide.moveForward(GUIDE));
  expect(page.line()).toBeNaN();
});

test('channels that come later bring the programmes of the hours in sight', () => {
  const page = open();
  const loadMore = () =>
    page.do((guide) => guide.handleEPGVerticalPagination(3)('10001.203', 3, GUIDE));
  loadMore();
  page.draw(6);
  // Only the request for the page: the present hours are in sight, so no programmes are asked for
  // on top.
  expect(dispatched).toHaveLength(1);
  page.do((guide) => guide.moveForward(GUIDE));
  loadMore();
  page.draw(9);
  // One for the first page, one for the move, one for the second page, and one for the new
  // channels' programmes once the rows have grown.
  expect(dispatched).toHaveLength(4);
  expect(dispatched.at(-1)?.payload).toMatchObject({ from: at('12:30'), to: at('14:30') });
});
