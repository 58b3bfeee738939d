import { useEffect, useState } from 'react';
import { $storage } from '../../../core/storage';
import { StorageKeys } from '../../../core/storage/types';
import { PartitionsActions } from '../../../data/user/partitions/actions';
import type { PartitionType } from '../../../data/user/partitions/types';
import { getStore } from '../../../store';
import { useStore } from '../../../store/useStore';
import { type Change, canBeSelected, getSelectedValues, toChangeRecord } from './selection';

type Action = ReturnType<(typeof PartitionsActions)[keyof typeof PartitionsActions]>;
const dispatch = (action: Action) => getStore()?.dispatch(action);

const storeToken = (token: string) =>
  $storage
    .set(StorageKeys.AUTH_TOKEN, token)
    .catch((error) => console.warn('The new token could not be stored', error));

/** What the viewer can choose, type by type. Each press is saved at once, and undone when refused. */
export function usePartitions() {
  const state = useStore(({ partitions }) => partitions);
  const { data: types, pagingResponse } = state;
  const [index, setIndex] = useState(0);
  const [changes, setChanges] = useState<Change[]>([]);
  const [isRefused, setIsRefused] = useState(false);
  const type: PartitionType | undefined = types[index];
  const selected = type ? getSelectedValues(type, changes) : [];

  useEffect(() => {
    dispatch(PartitionsActions.fetchPartitionsRequest());
    return () => {
      dispatch(PartitionsActions.clearPartitions());
    };
  }, []);

  const areMoreTypesWanted = index >= types.length - 1 && pagingResponse.moreDataAvailable;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page that failed is asked again on return
  useEffect(() => {
    if (!areMoreTypesWanted) return;
    const { lastSeen } = pagingResponse;
    dispatch(PartitionsActions.fetchPartitionsNextPageRequest({ lastSeen }));
  }, [areMoreTypesWanted]);

  const forgetErrors = () => {
    setIsRefused(false);
    dispatch(PartitionsActions.clearPartitionsErrors());
  };

  return {
    types,
    type,
    index,
    selected,
    hasLoaded: state.hasFetched,
    hasError: Boolean(
      isRefused || state.fetchingError || state.fetchingOptionsError || state.updatingError,
    ),
    isFetchingOptions: state.isFetchingOptions,
    selectType(next: number) {
      if (next === index) return;
      forgetErrors();
      setIndex(next);
    },
    fetchMoreOptions() {
      const { lastSeen, moreDataAvailable } = type?.options.pagingResponse ?? {};
      if (!type || !lastSeen || !moreDataAvailable || state.isFetchingOptions) return;
      const request = { lastSeen, partitionName: type.name };
      dispatch(PartitionsActions.fetchPartitionOptionsNextPageRequest(request));
    },
    press(value: string) {
      if (!type || !canBeSelected(type, selected, value)) return;
      forgetErrors();
      const change = { mappingKey: type.mappingKey, value, isAdded: !selected.includes(value) };
      const undo = () => {
        setChanges((made) => made.filter((other) => other !== change));
        setIsRefused(true);
      };
      setChanges((made) => [...made, change]);
      dispatch(
        PartitionsActions.updateUserPartitionsRequest({
          ...toChangeRecord(change),
          callback: (token) => (token && typeof token === 'string' ? storeToken(token) : undo()),
          onFailure: undo,
        }),
      );
    },
  };
}
