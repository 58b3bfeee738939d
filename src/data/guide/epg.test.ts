/*
 * Checks the channel guide and the guide from the external table: how pages merge, what a failure
 * keeps, which of several answers wins and which times a tab covers. The helpers build short
 * answers on one fixed day, with programme ids equal to their starting hours, so expectations read
 * as hours. Most tests call the reducers, selectors or date functions directly; the race test
 * drives a whole store against a service that it answers by hand.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { configureStore } from '../../app/store/configureStore';
import { DependencyManager } from '../../core/DependencyManager';
import { EPGActions } from './epgActions';
import { epgReducer } from './epgReducer';
import { EPGSelectors } from './epgSelectors';
import {
  ExternalEPGActions,
  ExternalEPGTabs,
  externalEPGReducer,
  getFromToTs,
} from './externalEpg';
import type { EPGResponse, EPGSliceState } from './types';

// Gives the real clock back after the tests that freeze it, even when one of them fails halfway.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The hour is padded because ISO texts need two digits: 8 gives T08:00.
 */
const at = (hour: number) => `2026-05-17T${String(hour).padStart(2, '0')}:00:00.000Z`;

/**
 * hours is the window of the answer, and channels maps a channel id to the starting hours of its
 * programmes, each one hour long. lastSeen takes the end of the window, which shows later from
 * which page the value came. The cast allows leaving out the other fields.
 */
const page = (hours: [number, number], channels: Record<number, number[]>): EPGResponse =>
  ({
    channels: Object.entries(channels).map(([channelId, starts]) => ({
      channelId: Number(channelId),
      programmes: starts.map((start) => ({
        id: start,
        episode: `At ${start}`,
        startDate: at(start),
        endDate: at(start + 1),
        live: 'LIVE',
      })),
    })),
    pagingResponse: { moreDataAvailable: true, lastSeen: hours[1] },
    programmePagingResponse: { from: at(hours[0]), to: at(hours[1]) },
  }) as unknown as EPGResponse;

/**
 * Begins with undefined, so the reducer supplies its own initial state.
 */
const reduce = (actions: object[]) =>
  actions.reduce(
    (state: EPGSliceState | undefined, action) => epgReducer(state, action as never),
    undefined,
  ) as EPGSliceState;

const starts = (epg: EPGSliceState, channelId: number) =>
  epg.data[channelId]?.programmes.map(({ id }) => id);

test('further pages add channels and programmes in start order, each once', () => {
  // The second page overlaps the first: channel 7 already has the programme of 10, and the window
  // now reaches back to 8. Channel 9 is new and goes behind 7.
  const epg = reduce([
    EPGActions.fetchSuccess(page([10, 13], { 7: [10, 12] })),
    EPGActions.fetchNextProgrammeSuccess(page([8, 12], { 7: [8, 10], 9: [9] })),
  ]);
  expect(epg.ids).toEqual([7, 9]);
  expect(starts(epg, 7)).toEqual([8, 10, 12]);
  // A page of programmes leaves the channel cursor alone, so lastSeen is still 13 from the first
  // page, not 12.
  expect(epg.channelMetadata.lastSeen).toBe(13);
  expect(epg.programmeMetadata).toMatchObject({ from: Date.parse(at(8)), to: Date.parse(at(13)) });
  expect(reduce([EPGActions.fetchSuccess(page([1, 2], { 5: [1] }))]).ids).toEqual([5]);

  // The programme of 10 ends at 11 and the next starts at 12, so a placeholder must fill the hour
  // between.
  const shown = EPGSelectors.getChannelWithinTimeRangeById({ epg }, 7, [at(10), at(12)]);
  expect(shown?.map(({ episode, placeholder }) => episode || placeholder)).toEqual(['At 10', true]);
  expect(EPGSelectors.getChannelWithinTimeRangeById({ epg }, 1, [0, 1])).toBeNull();
});

test('a failure keeps what was loaded', () => {
  const epg = reduce([
    EPGActions.fetchSuccess(page([1, 2], { 5: [1] })),
    EPGActions.fetchFailure(),
  ]);
  // A failure changes flags only.
  expect(epg).toMatchObject({ ids: [5], error: true, isFetching: false });
});

test('only the day asked for last fills the guide, whichever answer comes first', async () => {
  // Requests in the order sent, each with a function that answers it when the test chooses.
  const asked: { url: string; query: object; answer: (parsedData: object) => void }[] = [];
  const get = (url: string, { queryParams: query }: { queryParams: object }) =>
    new Promise((resolve) => {
      asked.push({ url, query, answer: (parsedData) => resolve({ parsedData }) });
    });
  DependencyManager.init({ httpService: { baseUrl: '/api/v2', get } } as never);
  const store = configureStore();
  const [today, tomorrow] = [Date.parse(at(1)), Date.parse(at(20))];

  // Each round asks both guides, which fixes the positions in asked: 0 and 1 belong to today, 2
  // and 3 to tomorrow, the even ones to the channel guide.
  for (const from of [today, tomorrow]) {
    store.dispatch(EPGActions.fetchRequest({ from, to: from + 1, channel: 7 }));
    store.dispatch(ExternalEPGActions.fetchRequest({ fromTs: from, toTs: from + 1, epgId: 'e' }));
  }
  // Read without waiting, since the sagas have sent their requests by the time dispatch returns.
  // The base address names v2, yet the two guides must ask v4 and v3.
  expect(asked.slice(0, 2).map(({ url, query }) => ({ url, query }))).toEqual([
    { url: '/api/v4/epg', query: { from: at(1), to: at(1).replace('000Z', '001Z'), channel: '7' } },
    {
      url: '/api/v3/external-table/epg',
      query: { fromTs: `${today}`, toTs: `${today + 1}`, epgId: 'e' },
    },
  ]);
  const table = (startTime: number) => ({ epg: [{ videoID: 1, startTime }] });
  // Tomorrow, asked for last, is answered first; today's answers then come late and must change
  // nothing.
  asked[2]?.answer(page([20, 21], { 7: [20] }));
  asked[3]?.answer(table(tomorrow));
  await vi.waitFor(() => expect(store.getState().externalEPG.isFetching).toBe(false));
  asked[0]?.answer(page([1, 2], { 7: [1] }));
  asked[1]?.answer(table(today));
  // A timer fires after the pending promise callbacks, so the late answers have had their chance
  // to reach the store before it is read.
  await new Promise((resolve) => setTimeout(resolve));
  expect(starts(store.getState().epg, 7)).toEqual([20]);
  expect(store.getState().externalEPG.ids).toEqual([`1.${tomorrow}`]);
});

test('the day tabs cover the rest of today, tomorrow and all that follows', () => {
  // Months count from 0, so 4 is May. Half an hour of the day is left.
  vi.useFakeTimers({ now: new Date(2026, 4, 17, 23, 30) });
  const midnight = new Date(2026, 4, 18).valueOf();
  expect(getFromToTs().toTs).toBe(midnight - 1);
  expect(getFromToTs(ExternalEPGTabs.TOMORROW).fromTs).toBe(midnight);
  const later = getFromToTs(ExternalEPGTabs.LATER);
  // 86,400,000 milliseconds are one day. The window runs from 19 May 2026 to the same date in
  // 2027, so a clock change in spring and one in autumn cancel out.
  expect((later.toTs - later.fromTs) / 86_400_000).toBe(365);
});

// In Berlin the clocks go forward on the first date, leaving 23 hours, and back on the second,
// giving 25. Adding 24 hours to the start of such a day would miss midnight by an hour.
test.each([
  ['the shortest day of the year', '2026-03-29T00:30', '2026-03-30T00:00'],
  ['the longest', '2026-10-25T23:30', '2026-10-26T00:00'],
])('today ends at midnight on %s too', (_, now, midnight) => {
  // The zone is set before a date is made, because texts without a zone are read as local time.
  vi.stubEnv('TZ', 'Europe/Berlin');
  vi.useFakeTimers({ now: new Date(now) });
  const { fromTs, toTs } = getFromToTs();
  // Today ends one millisecond early, so adding it back must give midnight exactly.
  expect(new Date(toTs + 1)).toEqual(new Date(midnight));
  expect(fromTs).toBeLessThan(toTs);
});

test('entries of a table are kept by video and start', () => {
  const now = Date.now();
  // minutes counts from now; a negative number is a start in the past.
  const entry = (videoID: number, minutes: number) =>
    ({ videoID, title: `${videoID}`, duration: 60, startTime: now + minutes * 60_000 }) as never;
  const state = externalEPGReducer(
    undefined,
    ExternalEPGActions.fetchSuccess({
      epg: [entry(1, 90), entry(1, 30), entry(2, -1), entry(3, 25 * 60)],
      pagingResponse: null,
    }),
  );
  // Video 1 stays twice because its starts differ. Keys with a dot are no array indices, so
  // Object.values follows the order of insertion.
  expect(state).toMatchObject({ isFetching: false, canFetchMore: undefined });
  expect(Object.values(state.data).map(({ id }) => id)).toEqual([1, 1, 2, 3]);
});
