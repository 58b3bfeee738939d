import { $authentication } from '../../../core/session';
import { $storage } from '../../../core/storage';
import { StorageKeys } from '../../../core/storage/types';
import { PartitionsActions } from '../../../data/user/partitions/actions';
import type { PartitionChanges } from '../../../data/user/partitions/types';
import { getStore } from '../../../store';

type Outcome = { onSaved?: () => void; onRefused?: () => void };

/** Saves what was chosen. The service answers with a new token; without one nothing has changed. */
export function savePartitions(changes: PartitionChanges, { onSaved, onRefused }: Outcome) {
  const profileId = $authentication.profileState?.id;
  getStore()?.dispatch(
    PartitionsActions.updateUserPartitionsRequest({
      ...changes,
      callback(token) {
        if (!token || typeof token !== 'string') {
          onRefused?.();
          return;
        }
        // A late token must not lead back into the profile that was left meanwhile.
        if ($authentication.profileState?.id !== profileId) return;
        $storage
          .set(StorageKeys.AUTH_TOKEN, token)
          .catch((error) => console.warn('The new token could not be stored', error));
        onSaved?.();
      },
      onFailure: onRefused,
    }),
  );
}
