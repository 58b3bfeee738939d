import { $storage } from '../../../core/storage';
import { StorageKeys } from '../../../core/storage/types';
import { PartitionsActions } from '../../../data/user/partitions/actions';
import type { PartitionChanges } from '../../../data/user/partitions/types';
import { getStore } from '../../../store';

type Outcome = { onSaved?: () => void; onRefused?: () => void };

/** Saves what was chosen. The service answers with a new token; without one nothing has changed. */
export const savePartitions = (changes: PartitionChanges, { onSaved, onRefused }: Outcome) =>
  getStore()?.dispatch(
    PartitionsActions.updateUserPartitionsRequest({
      ...changes,
      callback(token) {
        if (!token || typeof token !== 'string') {
          onRefused?.();
          return;
        }
        $storage
          .set(StorageKeys.AUTH_TOKEN, token)
          .catch((error) => console.warn('The new token could not be stored', error));
        onSaved?.();
      },
      onFailure: onRefused,
    }),
  );
