/*
 * Runs the guide that comes from an external table: the times of each tab, the slice with its
 * entries, and the requests that fill it. getFromToTs gives the window of a tab in the form that a
 * request takes; the saga sends it, and the reducer stores the answer. A first page replaces the
 * entries, a further page adds to them. The counter asked ties a first page to its request, so an
 * answer for a tab already left is dropped.
 */
import { call, put, takeEvery } from 'redux-saga/effects';
import { parsedAnswer } from '../../core/http/answers';
import { apiUrl, http } from '../../core/http/api';
import { createAction } from '../core/createAction';
import { union } from '../core/dataUtils';
import { guarded } from '../core/sagaGuard';
import type { EPGProgrammeItem, ExternalEPGItem } from './types';

// --- Records ---

type ExternalEPGAnswer = ExternalEPGItem & { videoID: string | number };

type ExternalEPGResponse = {
  epg?: ExternalEPGAnswer[];
  /**
   * null or missing leaves canFetchMore and lastSeen undefined.
   */
  pagingResponse?: { moreDataAvailable: boolean; lastSeen?: string | number } | null;
};

/**
 * Both times are epoch milliseconds and are sent as such, unlike those of the channel guide, which
 * go out as ISO text.
 */
type ExternalEPGRequest = { fromTs: number; toTs: number; epgId: string | number };

type ExternalEPGSliceState = {
  canFetchMore?: boolean;
  data: Record<string, ExternalEPGItem>;
  error: boolean;
  /**
   * Keys into data in the order of the answer, made of video and start: video 7 starting at 1000
   * is "7.1000".
   */
  ids: string[];
  isFetching: boolean;
  isFetchingNext: boolean;
  /** The window last asked for. */
  fromTs: number;
  toTs: number;
  lastSeen?: string | number;
};

/**
 * isFetching is true from the start, unlike in the channel guide, so the slice reads as loading
 * before its first request.
 */
const externalEPGInitialState: ExternalEPGSliceState = {
  canFetchMore: false,
  data: {},
  error: false,
  ids: [],
  isFetching: true,
  isFetchingNext: false,
  fromTs: 0,
  toTs: 0,
  lastSeen: 0,
};

// --- Days of the guide panel ---

export const ExternalEPGTabs = { TODAY: 'today', TOMORROW: 'tomorrow', LATER: 'later' } as const;
export type ExternalEPGTabs = (typeof ExternalEPGTabs)[keyof typeof ExternalEPGTabs];

/**
 * In a common year 29 February rolls over to 1 March, so the day of the month tells: 29 for 2028,
 * 1 for 2026.
 */
const isLeapYear = (year: number) => new Date(year, 1, 29).getDate() === 29;

/** The time that a day's tab covers. */
export function getFromToTs(tab: ExternalEPGTabs = ExternalEPGTabs.TODAY) {
  // Read once, so that all bounds come from the same moment. setHours works in local time and
  // carries hours beyond the day into later ones: at 23:30 on 17 May, midnightAfter(1) is the
  // start of 18 May.
  const now = Date.now();
  // Where clocks change, a day has 23 or 25 hours.
  const midnightAfter = (days: number) => new Date(now).setHours(24 * days, 0, 0, 0);
  // Today starts at this moment, not at its first hour, and ends one millisecond before tomorrow's
  // window begins.
  if (tab === ExternalEPGTabs.TODAY) return { fromTs: now, toTs: midnightAfter(1) - 1 };
  if (tab === ExternalEPGTabs.TOMORROW) {
    return { fromTs: midnightAfter(1), toTs: midnightAfter(2) };
  }
  // The window starts the day after tomorrow and has 366 days when today lies in a leap year. On
  // 17 May 2026 it runs from 19 May 2026 to 19 May 2027.
  const days = isLeapYear(new Date(now).getFullYear()) ? 366 : 365;
  return { fromTs: midnightAfter(2), toTs: midnightAfter(2 + days) };
}

/** A guide programme as an entry. */
export const mapChannelEPGProgrammeToProgramme = (
  programme: EPGProgrammeItem,
): ExternalEPGItem => ({
  description: programme.description,
  duration: programme.duration,
  startTime: programme.startDate,
  thumbnailImage: programme.thumbnailUrl,
  title: programme.programme || programme.episode,
  videoID: programme.vodId,
  location: '',
});

// --- Slice ---

const ExternalEPGActionTypes = {
  FETCH_REQUEST: '[External EPG] FETCH_REQUEST',
  FETCH_SUCCESS: '[External EPG] FETCH_SUCCESS',
  FETCH_FAILURE: '[External EPG] FETCH_FAILURE',
  FETCH_NEXT_PAGE_REQUEST: '[External EPG] FETCH_NEXT_PAGE_REQUEST',
  FETCH_NEXT_PAGE_SUCCESS: '[External EPG] FETCH_NEXT_PAGE_SUCCESS',
} as const;

const Types = ExternalEPGActionTypes;

export const ExternalEPGActions = {
  fetchRequest: (payload: ExternalEPGRequest) => createAction(Types.FETCH_REQUEST, payload),
  fetchSuccess: (payload: ExternalEPGResponse) => createAction(Types.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
  fetchNextPageRequest: (payload: ExternalEPGRequest) =>
    createAction(Types.FETCH_NEXT_PAGE_REQUEST, payload),
  fetchNextPageSuccess: (payload: ExternalEPGResponse) =>
    createAction(Types.FETCH_NEXT_PAGE_SUCCESS, payload),
};

type ExternalEPGAction = ReturnType<(typeof ExternalEPGActions)[keyof typeof ExternalEPGActions]>;

/**
 * Makes the ids and the table for the next state without changing the old ones. append decides
 * whether the entries join those already there or take their place.
 */
function normalizeData(
  state: Pick<ExternalEPGSliceState, 'ids' | 'data'>,
  entries: readonly ExternalEPGAnswer[] | undefined,
  append = false,
): Pick<ExternalEPGSliceState, 'ids' | 'data'> {
  // A missing list keeps the old entries, while an empty first page clears them.
  if (!entries) return { ids: state.ids, data: state.data };
  // A video can be on more than once, so its id alone is no key: video 1 at 1000 and at 5000 gives
  // "1.1000" and "1.5000". Where both parts agree, the later entry overwrites the earlier one in
  // data.
  const ids = entries.map(({ videoID, startTime }) => `${videoID}.${startTime}`);
  const data: ExternalEPGSliceState['data'] = append ? { ...state.data } : {};
  entries.forEach((entry, index) => {
    // Picked field by field, so extra fields of the answer stay out of the store, and videoID
    // becomes id.
    const { videoID, title, description, duration, startTime, thumbnailImage, location } = entry;
    data[ids[index] as string] = {
      id: videoID,
      title,
      description,
      duration,
      startTime,
      thumbnailImage,
      location,
    };
  });
  // union keeps an entry that both pages bring from being listed twice.
  return { ids: append ? union(state.ids, ids) : ids, data };
}

export function externalEPGReducer(
  state = externalEPGInitialState,
  action: ExternalEPGAction,
): ExternalEPGSliceState {
  switch (action.type) {
    case Types.FETCH_REQUEST: {
      const { fromTs, toTs } = action.payload;
      // The window is stored with the request, while the entries of the window before stay until
      // an answer comes.
      return { ...state, fromTs, toTs, isFetching: true };
    }
    case Types.FETCH_NEXT_PAGE_REQUEST:
      return { ...state, isFetchingNext: true };
    case Types.FETCH_SUCCESS:
    case Types.FETCH_NEXT_PAGE_SUCCESS: {
      // Both successes share this branch; they differ in whether entries are appended and in which
      // loading flag goes down.
      const isNext = action.type === Types.FETCH_NEXT_PAGE_SUCCESS;
      const { epg, pagingResponse } = action.payload;
      return {
        ...state,
        ...normalizeData(state, epg, isNext),
        canFetchMore: pagingResponse?.moreDataAvailable,
        lastSeen: pagingResponse?.lastSeen,
        ...(isNext ? { isFetchingNext: false } : { isFetching: false }),
        error: false,
      };
    }
    // The failure does not say which request it belongs to, so both loading flags go down. The
    // entries stay.
    case Types.FETCH_FAILURE:
      return { ...state, isFetching: false, isFetchingNext: false, error: true };
    default:
      return state;
  }
}

// --- Requests ---

function getExternalEPG(params: ExternalEPGRequest): Promise<ExternalEPGResponse> {
  // Zero is dropped like a missing value: { fromTs: 0, toTs: 5000, epgId: 'e' } sends only toTs
  // and epgId.
  const set = Object.entries(params).filter(([, value]) => value);
  const queryParams = Object.fromEntries(set.map(([name, value]) => [name, String(value)]));
  return parsedAnswer(http().get(apiUrl('v3', '/external-table/epg'), { queryParams }));
}

type Action<Creator extends keyof typeof ExternalEPGActions> = ReturnType<
  (typeof ExternalEPGActions)[Creator]
>;

/** Counts the first pages asked for: the viewer has left the earlier tabs. */
let asked = 0;

function* handleFetchExternalEPGRequest({ payload }: Action<'fetchRequest'>) {
  asked += 1;
  // Fixed for this run, while asked counts on. With today as 1 and tomorrow as 2, today's late
  // answer compares 1 with 2 and is not stored.
  const mine = asked;
  try {
    const answer: ExternalEPGResponse = yield call(getExternalEPG, payload);
    if (mine === asked) yield put(ExternalEPGActions.fetchSuccess(answer));
  } catch (error) {
    console.debug('>>>zop-brevan:content:saga:handleFetchExternalEPGRequest:err', error);
    // A late failure is dropped as well, or it would lower isFetching while the newer request
    // still runs.
    if (mine === asked) yield put(ExternalEPGActions.fetchFailure());
  }
}

function* handleFetchExternalEPGNextPageRequest({ payload }: Action<'fetchNextPageRequest'>) {
  try {
    const answer: ExternalEPGResponse = yield call(getExternalEPG, payload);
    // This success takes the append path of normalizeData, so the entries already there stay.
    yield put(ExternalEPGActions.fetchNextPageSuccess(answer));
  } catch (error) {
    console.debug('>>>zop-brevan:content:saga:handleFetchExternalEPGNextPageRequest:err', error);
    yield put(ExternalEPGActions.fetchFailure());
  }
}

/**
 * takeEvery lets requests for two tabs run side by side, which is why the first-page handler needs
 * its counter.
 */
export const externalEPGSagas = [
  takeEvery(Types.FETCH_REQUEST, guarded(handleFetchExternalEPGRequest)),
  takeEvery(Types.FETCH_NEXT_PAGE_REQUEST, guarded(handleFetchExternalEPGNextPageRequest)),
];
