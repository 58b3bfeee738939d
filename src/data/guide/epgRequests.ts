/*
 * Sends the requests of the channel guide and puts the answers back as actions. For further
 * channels the cursor and the window come from the store, where earlier pages left them. Times are
 * epoch milliseconds inside the program and ISO texts in the query. Of several first pages under
 * way, only the one asked for last may write to the store.
 */
import { call, put, select, takeEvery } from 'redux-saga/effects';
import { parsedAnswer } from '../../core/http/answers';
import { apiUrl, http } from '../../core/http/api';
import { time1day } from '../content/epgProgrammeUtils';
import { convertUnixToISO } from '../content/time';
import { guarded } from '../core/sagaGuard';
import { EPGActions, type EPGRequest, EPGActionTypes as Types } from './epgActions';
import { EPGSelectors } from './epgSelectors';
import type { EPGResponse, EPGSliceState } from './types';

const CHANNELS_PER_PAGE = 5;

/** The query parameters that have a value. */
const toQuery = (params: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(params)
      .filter(([, value]) => value)
      .map(([name, value]) => [name, Array.isArray(value) ? value.map(String) : String(value)]),
  );

/**
 * The two times are taken out and put back as ISO text, while other fields go to toQuery as they
 * are. A missing time or 0 stays falsy and is dropped there: { from: 0, channel: 7 } sends only
 * channel "7".
 */
const get = ({ from, to, ...others }: EPGRequest = {}): Promise<EPGResponse> => {
  const queryParams = toQuery({
    ...others,
    from: from && convertUnixToISO(from),
    to: to && convertUnixToISO(to),
  });
  return parsedAnswer(http().get(apiUrl('v4', '/epg'), { queryParams }));
};

const EPGApi = { get };

/**
 * Ties a handler's payload to the creator it names, so the two can't drift apart.
 */
type Action<Creator extends keyof typeof EPGActions> = ReturnType<(typeof EPGActions)[Creator]>;

/** Counts the first pages asked for: the viewer has left the earlier ones. */
let asked = 0;

function* handleFetchEPGRequest({ payload }: Action<'fetchRequest'>) {
  asked += 1;
  // Fixed for this run, while asked moves on. If one day is request 1 and another request 2, the
  // answer to 1 finds asked at 2 and is dropped, whichever comes first.
  const mine = asked;
  try {
    const answer: EPGResponse = yield call(EPGApi.get, payload);
    if (mine === asked) yield put(EPGActions.fetchSuccess(answer));
  } catch (error) {
    console.debug('>>>zop-brevan:epg:saga:handleFetchEPGRequest:err', error);
    // An outdated failure is dropped too; otherwise it would mark the guide of the newer day as
    // failed.
    if (mine === asked) yield put(EPGActions.fetchFailure());
  }
}

function* handleFetchNextChannelRequest({ payload }: Action<'fetchNextChannels'>) {
  try {
    const { channelMetadata, programmeMetadata }: EPGSliceState = yield select(
      EPGSelectors.getState,
    );
    // The loaded window is asked for again, so the new channels cover the same times as those
    // already there.
    const answer: EPGResponse = yield call(EPGApi.get, {
      lastSeen: channelMetadata.lastSeen,
      rpp: payload?.rpp ?? CHANNELS_PER_PAGE,
      from: programmeMetadata.from,
      to: programmeMetadata.to,
    });
    yield put(EPGActions.fetchNextChannelSuccess(answer));
  } catch (error) {
    console.debug('>>>zop-brevan:epg:saga:handleFetchNextChannelRequest:err', error);
    yield put(EPGActions.fetchFailure());
  }
}

function* handleFetchNextProgrammeRequest({ payload }: Action<'fetchNextProgrammes'>) {
  try {
    const { channelMetadata }: EPGSliceState = yield select(EPGSelectors.getState);
    // The defaults build on each other: without from the window starts now, and without to it ends
    // time1day after from.
    const { from = Date.now(), channel } = payload ?? {};
    const answer: EPGResponse = yield call(EPGApi.get, {
      from,
      to: payload?.to ?? from + time1day,
      channel,
      lastSeen: channelMetadata.lastSeen,
    });
    yield put(EPGActions.fetchNextProgrammeSuccess(answer));
  } catch (error) {
    console.debug('>>>zop-brevan:epg:saga:handleFetchNextProgrammeRequest:err', error);
    yield put(EPGActions.fetchFailure());
  }
}

/**
 * takeEvery cancels nothing, so requests can overlap. For first pages the counter picks the answer
 * that counts; further pages are merged as they come.
 */
export const epgSagas = [
  takeEvery(Types.FETCH_REQUEST, guarded(handleFetchEPGRequest)),
  takeEvery(Types.FETCH_NEXT_CHANNELS_REQUEST, guarded(handleFetchNextChannelRequest)),
  takeEvery(Types.FETCH_NEXT_PROGRAMMES_REQUEST, guarded(handleFetchNextProgrammeRequest)),
];
