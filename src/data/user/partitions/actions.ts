/*
 * Builds the actions for reading partitions page by page, reading more options of one partition,
 * and saving the user's choices. Each of these has a request, a success and a failure; the sagas
 * take the requests and put the other two. Page payloads keep their paging data, which the reducer
 * stores for the next request. Two further actions clear the errors alone or the whole state.
 */
import { createAction } from '../../core/createAction';
import type { PartitionChanges, PartitionOptionsPage, PartitionPage } from './types';

/**
 * First page and next page have separate types because the reducer replaces the list for one and
 * appends for the other.
 */
export const PartitionsActionTypes = {
  FETCH_REQUEST: '[Partitions] FETCH_REQUEST',
  FETCH_SUCCESS: '[Partitions] FETCH_SUCCESS',
  FETCH_FAILURE: '[Partitions] FETCH_FAILURE',
  FETCH_NEXT_PAGE_REQUEST: '[Partitions] FETCH_NEXT_PAGE_REQUEST',
  FETCH_NEXT_PAGE_SUCCESS: '[Partitions] FETCH_NEXT_PAGE_SUCCESS',
  FETCH_NEXT_PAGE_FAILURE: '[Partitions] FETCH_NEXT_PAGE_FAILURE',
  FETCH_OPTIONS_NEXT_PAGE_REQUEST: '[Partitions] FETCH_OPTIONS_NEXT_PAGE_REQUEST',
  FETCH_OPTIONS_NEXT_PAGE_SUCCESS: '[Partitions] FETCH_OPTIONS_NEXT_PAGE_SUCCESS',
  FETCH_OPTIONS_NEXT_PAGE_FAILURE: '[Partitions] FETCH_OPTIONS_NEXT_PAGE_FAILURE',
  UPDATE_USER_PARTITIONS_REQUEST: '[Partitions] UPDATE_USER_PARTITIONS_REQUEST',
  UPDATE_USER_PARTITIONS_SUCCESS: '[Partitions] UPDATE_USER_PARTITIONS_SUCCESS',
  UPDATE_USER_PARTITIONS_FAILURE: '[Partitions] UPDATE_USER_PARTITIONS_FAILURE',
  CLEAR_ERRORS: '[Partitions] CLEAR_ERRORS',
  CLEAR_STATE: '[Partitions] CLEAR_STATE',
} as const;

const Types = PartitionsActionTypes;

/**
 * Both fields may be left out: the API then asks with authentication and from the start.
 */
export type PartitionsRequest = { useAuth?: boolean; lastSeen?: string };
/**
 * The cursor belongs to the options of the named partition, not to the list of partitions.
 */
export type PartitionOptionsRequest = { lastSeen: string; partitionName: string };

export const PartitionsActions = {
  fetchPartitionsRequest: (payload?: PartitionsRequest) =>
    createAction(Types.FETCH_REQUEST, payload),
  fetchPartitionsSuccess: (payload: PartitionPage) => createAction(Types.FETCH_SUCCESS, payload),
  // Failures carry the caught value as it is, hence `unknown`; readers must check its shape before
  // using it.
  fetchPartitionsFailure: (payload: unknown) => createAction(Types.FETCH_FAILURE, payload),
  // Here `lastSeen` is required, since without it the first page would come back and be appended.
  fetchPartitionsNextPageRequest: (payload: { lastSeen: string }) =>
    createAction(Types.FETCH_NEXT_PAGE_REQUEST, payload),
  fetchPartitionsNextPageSuccess: (payload: PartitionPage) =>
    createAction(Types.FETCH_NEXT_PAGE_SUCCESS, payload),
  fetchPartitionsNextPageFailure: (payload: unknown) =>
    createAction(Types.FETCH_NEXT_PAGE_FAILURE, payload),
  fetchPartitionOptionsNextPageRequest: (payload: PartitionOptionsRequest) =>
    createAction(Types.FETCH_OPTIONS_NEXT_PAGE_REQUEST, payload),
  // Needs the partition's name beside the items, because the reducer uses it to find where they
  // belong.
  fetchPartitionOptionsNextPageSuccess: (payload: PartitionOptionsPage) =>
    createAction(Types.FETCH_OPTIONS_NEXT_PAGE_SUCCESS, payload),
  fetchPartitionOptionsNextPageFailure: (payload: unknown) =>
    createAction(Types.FETCH_OPTIONS_NEXT_PAGE_FAILURE, payload),
  /** The callback gets the new authorisation token, which the caller has to store. */
  updateUserPartitionsRequest: (
    payload: PartitionChanges & {
      /**
       * The token can be undefined even after a successful update, when the answer holds none.
       */
      callback: (authorisationToken?: string) => void;
      /**
       * Takes no arguments; the reason is found in the state as `updatingError`.
       */
      onFailure?: () => void;
    },
  ) => createAction(Types.UPDATE_USER_PARTITIONS_REQUEST, payload),
  updateUserPartitionsSuccess: () => createAction(Types.UPDATE_USER_PARTITIONS_SUCCESS),
  updateUserPartitionsFailure: (payload: unknown) =>
    createAction(Types.UPDATE_USER_PARTITIONS_FAILURE, payload),
  // Leaves data, paging and progress flags alone, so a message can be dismissed without a reload.
  clearPartitionsErrors: () => createAction(Types.CLEAR_ERRORS),
  // Also forgets that a fetch has ever succeeded, as `hasFetched` goes back to false.
  clearPartitions: () => createAction(Types.CLEAR_STATE),
};

export type PartitionsAction = ReturnType<
  (typeof PartitionsActions)[keyof typeof PartitionsActions]
>;
