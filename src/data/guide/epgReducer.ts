/*
 * Keeps the channel guide: a table of channels by id, their order in ids, and the window of time
 * loaded so far. A first page replaces these, while further pages are added by mergePage. Both
 * ways pass through normalizeData, so dates are compared as numbers. Loaded channels survive a
 * failure and are dropped only by RELOAD or a new first page.
 */
import { getProgrammeId } from '../content/epgProgrammeUtils';
import { sortBy, union, uniqBy } from '../core/dataUtils';
import { type EPGAction, EPGActionTypes as Types } from './epgActions';
import { EPGTransformers } from './epgTransformers';
import type { EPGResponse, EPGSliceState } from './types';

/**
 * mergePage starts from this too, so a flag added here is also reset by each merged page.
 */
const initialState: EPGSliceState = {
  isFetching: false,
  isFetchingNextProgrammes: false,
  isFetchingNextChannels: false,
  emptied: false,
  error: false,
  ids: [],
  data: {},
  channelMetadata: { canFetchMore: false },
  programmeMetadata: {},
};

/** Adds a page: new channels behind the others, new programmes among those of their channel. */
function mergePage(state: EPGSliceState, answer: EPGResponse, bringsChannels: boolean) {
  const page = EPGTransformers.normalizeData(answer);
  // A shallow copy is enough, since each channel touched below gets a new object and the old state
  // stays as it was.
  const data = { ...state.data };
  for (const id of page.ids) {
    const channel = page.data[id];
    if (!channel) continue;
    // Pages can overlap, so a programme may come twice: 10 and 12 joined with 8 and 10 must end as
    // 8, 10, 12. The sort is needed because an earlier window is appended behind a later one.
    const programmes = [...(state.data[id]?.programmes ?? []), ...channel.programmes];
    data[id] = {
      ...state.data[id],
      ...channel,
      programmes: sortBy(uniqBy(programmes, getProgrammeId), 'startDate'),
    };
  }
  // The window only grows: 10 to 13 joined with 8 to 12 gives 8 to 13. Without an earlier window
  // the bounds of the page are taken.
  const { from, to } = state.programmeMetadata;
  return {
    ...initialState,
    ids: union(state.ids, page.ids),
    data,
    channelMetadata: bringsChannels
      ? { canFetchMore: page.canFetchMore, lastSeen: page.lastSeen }
      : state.channelMetadata,
    programmeMetadata: {
      from: from ? Math.min(from, page.from) : page.from,
      to: to ? Math.max(to, page.to) : page.to,
      length: page.length,
    },
  };
}

export function epgReducer(state = initialState, action: EPGAction): EPGSliceState {
  switch (action.type) {
    case Types.RELOAD:
      // emptied tells this state from the initial one until a page arrives.
      return { ...initialState, emptied: true };
    case Types.FETCH_REQUEST:
      // The channels on show stay until the answer replaces them.
      return { ...state, isFetching: true, error: false };
    case Types.FETCH_SUCCESS: {
      const { ids, data, canFetchMore, lastSeen, from, to, length } = EPGTransformers.normalizeData(
        action.payload,
      );
      return {
        ...state,
        ids,
        data,
        channelMetadata: { canFetchMore, lastSeen },
        programmeMetadata: { from, to, length },
        isFetching: false,
        emptied: false,
        error: false,
      };
    }
    case Types.FETCH_NEXT_CHANNELS_REQUEST:
      return { ...state, isFetchingNextChannels: true };
    case Types.FETCH_NEXT_PROGRAMMES_REQUEST:
      return { ...state, isFetchingNextProgrammes: true };
    // The last argument says whether the page moves the channel cursor. A page of channels does; a
    // page of programmes must not, or the next channels would be asked for from another place.
    case Types.FETCH_NEXT_CHANNELS_SUCCESS:
      return mergePage(state, action.payload, true);
    case Types.FETCH_NEXT_PROGRAMMES_SUCCESS:
      return mergePage(state, action.payload, false);
    // All three loading flags go down because the action does not say which request failed.
    case Types.FETCH_FAILURE:
      return {
        ...state,
        isFetching: false,
        isFetchingNextProgrammes: false,
        isFetchingNextChannels: false,
        error: true,
      };
    default:
      return state;
  }
}
