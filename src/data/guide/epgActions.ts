/*
 * Defines the messages of the channel guide. The requests for a first page, more channels and more
 * programmes each have a success of their own, because the reducer replaces on the first and
 * merges on the others. They share one failure.
 */
import { createAction } from '../core/createAction';
import type { EPGResponse } from './types';

/**
 * RELOAD carries the text EMPTY_REFRESH, the name to look for in action logs.
 */
export const EPGActionTypes = {
  RELOAD: '[EPG] EMPTY_REFRESH',
  FETCH_REQUEST: '[EPG] FETCH_REQUEST',
  FETCH_SUCCESS: '[EPG] FETCH_SUCCESS',
  FETCH_FAILURE: '[EPG] FETCH_FAILURE',
  FETCH_NEXT_CHANNELS_REQUEST: '[EPG] FETCH_NEXT_CHANNELS_REQUEST',
  FETCH_NEXT_CHANNELS_SUCCESS: '[EPG] FETCH_NEXT_CHANNELS_SUCCESS',
  FETCH_NEXT_PROGRAMMES_REQUEST: '[EPG] FETCH_NEXT_PROGRAMMES_REQUEST',
  FETCH_NEXT_PROGRAMMES_SUCCESS: '[EPG] FETCH_NEXT_PROGRAMMES_SUCCESS',
} as const;

const Types = EPGActionTypes;

/** Times in epoch milliseconds; other fields become query parameters of their name. */
export type EPGRequest = {
  from?: number;
  to?: number;
  channel?: string | number;
  /**
   * The channel cursor from an earlier answer; null or 0 is left out of the query.
   */
  lastSeen?: string | number | null;
  /**
   * Falls back to five when further channels are asked for; a first page has no such default.
   */
  rpp?: number;
  [parameter: string]: unknown;
};

export const EPGActions = {
  // epgSagas has no handler for it: the reducer empties the slice, and a new page needs its own
  // request.
  reload: () => createAction(Types.RELOAD),
  fetchRequest: (payload: EPGRequest) => createAction(Types.FETCH_REQUEST, payload),
  fetchSuccess: (payload: EPGResponse) => createAction(Types.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
  fetchNextChannels: (payload?: { rpp?: number }) =>
    createAction(Types.FETCH_NEXT_CHANNELS_REQUEST, payload),
  fetchNextChannelSuccess: (payload: EPGResponse) =>
    createAction(Types.FETCH_NEXT_CHANNELS_SUCCESS, payload),
  // The saga fills in what is left out: from becomes now, and to is reckoned from it.
  fetchNextProgrammes: (payload?: Pick<EPGRequest, 'from' | 'to' | 'channel'>) =>
    createAction(Types.FETCH_NEXT_PROGRAMMES_REQUEST, payload),
  fetchNextProgrammeSuccess: (payload: EPGResponse) =>
    createAction(Types.FETCH_NEXT_PROGRAMMES_SUCCESS, payload),
};

export type EPGAction = ReturnType<(typeof EPGActions)[keyof typeof EPGActions]>;
