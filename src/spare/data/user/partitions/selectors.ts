/*
 * Reads the known partitions from the `partitions` slice and the viewer's own from the session.
 * The latter go through `getSessionUser` and need no such slice, which is why those selectors
 * accept any object as state.
 */
import { memoiseLast } from '../../../../data/core/memoiseLast';
import type { PartitionsState } from '../../../../data/user/partitions/types';
import { getSessionUser } from '../authentication/sessionSelectors';

type State = { partitions: PartitionsState };
type Fallback = { clb?: string[] };

const getState = (state: State) => state.partitions;
const getPartitions = (state: State) => state.partitions.data;
const getPartition = (state: State, name: string) =>
  state.partitions.data.find((type) => type.name === name);

/** Those of the session's token, else of the given record. */
const getUserPartitions = (state: object, fallback?: Fallback) =>
  getSessionUser(state)?.rpd?.clb ?? fallback?.clb;

/** The viewer's partition when there is just one. */
export const getPartitionKey = (state: object, fallback?: Fallback) => {
  // Only a list of exactly one is conclusive: ['a'] gives 'a', while [] and ['a', 'b'] give
  // undefined. An empty list in the token is an answer too, so the fallback is not consulted then.
  const partitions = getUserPartitions(state, fallback);
  return partitions?.length === 1 ? partitions[0] : undefined;
};

export const PartitionsSelectors = {
  getState,
  getPartitions,
  getPartition,
  getUserPartitions,
  getPartitionKey,
  makeGetState: () => memoiseLast(getState),
  makeGetPartitions: () => memoiseLast(getPartitions),
  makeGetPartition: () => memoiseLast(getPartition),
  makeGetUserPartitions: () => memoiseLast(getUserPartitions),
  makeGetPartitionKey: () => memoiseLast(getPartitionKey),
};
