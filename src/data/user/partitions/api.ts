/*
 * Reads partitions and their options in pages and saves the user's changes, all below the
 * versioned partition path. The sagas call these and handle their failures.
 */
import { parsedAnswer } from '../../../core/http/answers';
import { apiUrl, http } from '../../../core/http/api';
import type { PartitionOptionsRequest, PartitionsRequest } from './actions';
import type { PartitionChanges, PartitionOptionsPage, PartitionPage } from './types';

/**
 * One size for partitions and for the options nested in them.
 */
const PAGE_SIZE = '20';

const url = (path = '') => apiUrl('v4', `/partition${path}`);

export const PartitionsApi = {
  // An empty or missing `lastSeen` spreads to nothing, so the first page is asked for without a
  // cursor.
  getPartitions: ({ useAuth = true, lastSeen }: PartitionsRequest = {}) =>
    parsedAnswer<PartitionPage>(
      http().get(url(), {
        useAuth,
        queryParams: { rpp: PAGE_SIZE, optionRpp: PAGE_SIZE, ...(lastSeen && { lastSeen }) },
      }),
    ),
  getNextPartitionOptions: ({ lastSeen, partitionName }: PartitionOptionsRequest) =>
    parsedAnswer<Omit<PartitionOptionsPage, 'partitionName'>>(
      http().get(url(`/${encodeURIComponent(partitionName)}/options`), {
        queryParams: { lastSeen, rpp: PAGE_SIZE },
      }),
    ),
  // The answer may be undefined, so the token must be read with care.
  updateUserPartitions: (changes: PartitionChanges) =>
    parsedAnswer<{ authorisationToken?: string } | undefined>(
      http().put(url(), JSON.stringify(changes)),
    ),
};
