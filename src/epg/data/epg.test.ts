/*
 * Checks the guide's state: how pages merge, what a failure leaves, how a time range is cut out
 * and how the day tabs divide time. Made-up responses run through the real reducers from their
 * initial state, and the result is read directly or through selectors.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { EPGActions } from './epgActions';
import { epgReducer } from './epgReducer';
import { EPGSelectors } from './epgSelectors';
import {
  ExternalEPGActions,
  ExternalEPGTabs,
  externalEPGReducer,
  filterAndSort,
  getFromToTs,
} from './externalEpg';
import type { EPGResponse, EPGSliceState } from './types';

afterEach(() => {
  vi.useRealTimers();
});

/**
 * Takes hours from 0 to 23; page also asks for the hour after each start, so starts go up to 22.
 */
const at = (hour: number) => `2026-05-17T${String(hour).padStart(2, '0')}:00:00.000Z`;

/**
 * Each programme lasts an hour and has its starting hour as id, so a list of ids reads as a list
 * of hours. The last hour of the page doubles as lastSeen.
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
 * Starting from undefined makes the reducer supply its own initial state.
 */
const reduce = (actions: object[]) =>
  actions.reduce(
    (state: EPGSliceState | undefined, action) => epgReducer(state, action as never),
    undefined,
  ) as EPGSliceState;

const starts = (epg: EPGSliceState, channelId: number) =>
  epg.data[channelId]?.programmes.map(({ id }) => id);

test('further pages add channels and programmes in start order, each once', () => {
  const epg = reduce([
    EPGActions.fetchSuccess(page([10, 13], { 7: [10, 12] })),
    EPGActions.fetchNextProgrammeSuccess(page([8, 12], { 7: [8, 10], 9: [9] })),
  ]);
  expect(epg.ids).toEqual([7, 9]);
  // The pages bring 10 and 12, then 8 and 10; the shared programme at 10 is kept once.
  expect(starts(epg, 7)).toEqual([8, 10, 12]);
  // The second page carries a lastSeen of 12, yet 13 stays: loading more programmes leaves the
  // paging of channels alone.
  expect(epg.channelMetadata.lastSeen).toBe(13);
  // The loaded range is the union of 10 to 13 and 8 to 12.
  expect(epg.programmeMetadata).toMatchObject({ from: Date.parse(at(8)), to: Date.parse(at(13)) });
  expect(reduce([EPGActions.fetchSuccess(page([1, 2], { 5: [1] }))]).ids).toEqual([5]);

  const shown = EPGSelectors.getChannelWithinTimeRangeById({ epg }, 7, [at(10), at(12)]);
  // The programme at 10 ends at 11, so a placeholder fills the hour up to 12. The one that starts
  // at 12 is outside.
  expect(shown?.map(({ episode, placeholder }) => episode || placeholder)).toEqual(['At 10', true]);
  expect(EPGSelectors.getChannelWithinTimeRangeById({ epg }, 1, [0, 1])).toBeNull();
});

test('a failure keeps what was loaded', () => {
  const epg = reduce([
    EPGActions.fetchSuccess(page([1, 2], { 5: [1] })),
    EPGActions.fetchFailure(),
  ]);
  expect(epg).toMatchObject({ ids: [5], error: true, isFetching: false });
});

test('the day tabs cover the rest of today, tomorrow and all that follows', () => {
  // Built from local time, as is midnight below, so the test holds in any time zone.
  vi.useFakeTimers({ now: new Date(2026, 4, 17, 23, 30) });
  const midnight = new Date(2026, 4, 18).valueOf();
  expect(getFromToTs().toTs).toBe(midnight - 1);
  expect(getFromToTs(ExternalEPGTabs.TOMORROW).fromTs).toBe(midnight);
  const later = getFromToTs(ExternalEPGTabs.LATER);
  expect((later.toTs - later.fromTs) / 86_400_000).toBe(365);
});

test('entries of a table are kept by video and start, and shown by time', () => {
  const now = Date.now();
  const entry = (videoID: number, minutes: number) =>
    ({ videoID, title: `${videoID}`, duration: 60, startTime: now + minutes * 60_000 }) as never;
  const state = externalEPGReducer(
    undefined,
    ExternalEPGActions.fetchSuccess({
      epg: [entry(1, 90), entry(1, 30), entry(2, -1), entry(3, 25 * 60)],
      pagingResponse: null,
    }),
  );
  expect(state).toMatchObject({ isFetching: false, canFetchMore: undefined });
  const entries = Object.values(state.data);
  // Video 1 appears twice because its starts differ. The entry 25 hours ahead is left out both
  // times, while the one that began a minute ago shows only with the flag set.
  expect(filterAndSort(entries, false, now).map(({ id }) => id)).toEqual([1, 1]);
  expect(filterAndSort(entries, true, now).map(({ id }) => id)).toEqual([2, 1, 1]);
});
