import { useEffect, useState } from 'react';
import { PartitionsActions } from '../../../data/user/partitions/actions';
import type { PartitionChanges, PartitionType } from '../../../data/user/partitions/types';
import { getStore } from '../../../store';
import { useStore } from '../../../store/useStore';
import {
  type Change,
  canBeSelected,
  getSelectedValues,
  getSelection,
  separatePartitionsToAddFromDelete,
} from './selection';

type Action = ReturnType<(typeof PartitionsActions)[keyof typeof PartitionsActions]>;
const dispatch = (action: Action) => getStore()?.dispatch(action);

const fetchTypes = () => dispatch(PartitionsActions.fetchPartitionsRequest());

export type PartitionsOptions = {
  /** The viewer goes from type to type at will. Else each is a step, and the last one saves. */
  isEditingMode?: boolean;
  /** Saves all at once; when what was held is edited, `onSaved` then loads what is held now. */
  submitPartitions?: (changes: PartitionChanges, onSaved?: () => void) => void;
  /** Saves each press by itself. */
  submitChange?: (change: Change, undo: () => void) => void;
  /** Called before another step is shown. */
  scrollToTop?: () => void;
};

/** What the viewer can choose, type by type, and what is chosen. */
export function usePartitions({
  isEditingMode = false,
  submitPartitions,
  submitChange,
  scrollToTop,
}: PartitionsOptions) {
  const state = useStore(({ partitions }) => partitions);
  const { data: types, pagingResponse } = state;
  const [step, setStep] = useState(0);
  const [isOpen, setIsOpen] = useState(true);
  const [changes, setChanges] = useState<Change[]>([]);
  const [isRefused, setIsRefused] = useState(false);
  // Loaded anew, the types come from the first page on.
  const index = Math.min(step, types.length - 1);
  const type: PartitionType | undefined = types[index];
  const selected = type ? getSelectedValues(type, changes) : [];

  useEffect(() => {
    fetchTypes();
    return () => {
      dispatch(PartitionsActions.clearPartitions());
    };
  }, []);

  const areMoreTypesWanted = step >= types.length - 1 && pagingResponse.moreDataAvailable;
  const fetchMoreTypes = () => {
    const { lastSeen } = pagingResponse;
    dispatch(PartitionsActions.fetchPartitionsNextPageRequest({ lastSeen }));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page that failed is asked again on return
  useEffect(() => {
    if (areMoreTypesWanted) fetchMoreTypes();
  }, [areMoreTypesWanted]);

  const forgetErrors = () => {
    setIsRefused(false);
    dispatch(PartitionsActions.clearPartitionsErrors());
  };
  const goTo = (next: number) => {
    scrollToTop?.();
    forgetErrors();
    setStep(next);
  };
  const submit = (made: Change[]) => {
    const selection = getSelection(types, made);
    if (!isEditingMode) {
      submitPartitions?.({ partitionDataToAdd: selection, partitionDataToDelete: {} });
      return;
    }
    const changed = separatePartitionsToAddFromDelete(types, selection);
    if (changed) submitPartitions?.(changed, fetchTypes);
  };
  const goOn = (made = changes) => {
    if (isEditingMode) submit(made);
    else if (index < types.length - 1) goTo(index + 1);
    // There are more steps, and they could not be loaded: this is not the last one.
    else if (pagingResponse.moreDataAvailable) fetchMoreTypes();
    else submit(made);
  };

  const hasSavingError = Boolean(isRefused || state.updatingError);
  const isFetchingTypes = state.isFetching;
  return {
    types,
    type,
    index,
    /** False once the viewer has closed the type that was open. */
    isOpen,
    selected,
    hasLoaded: state.hasFetched,
    hasLoadingError: Boolean(state.fetchingError || state.fetchingOptionsError),
    hasSavingError,
    fetchTypes,
    isFetchingOptions: state.isFetchingOptions,
    /** The next step is on its way, and nobody knows yet whether this is the last. */
    isNextStepLoading: !isEditingMode && isFetchingTypes && areMoreTypesWanted,
    canGoOn:
      !hasSavingError &&
      !state.fetchingOptionsError &&
      !state.isUpdating &&
      !isFetchingTypes &&
      !state.isFetchingOptions &&
      selected.length >= (type?.minOptions ?? 0),
    goOn: () => goOn(),
    goBack: () => goTo(index - 1),
    /** Opens a type, or closes the one that is open. */
    selectType(next: number) {
      forgetErrors();
      setStep(next);
      setIsOpen(next !== index || !isOpen);
    },
    fetchMoreOptions() {
      const { lastSeen, moreDataAvailable } = type?.options.pagingResponse ?? {};
      if (!type || !lastSeen || !moreDataAvailable || state.isFetchingOptions) return;
      const request = { lastSeen, partitionName: type.name };
      dispatch(PartitionsActions.fetchPartitionOptionsNextPageRequest(request));
    },
    press(value: string) {
      if (!type || !canBeSelected(type, selected, value, isEditingMode)) return;
      // What is being saved as a whole stays as it was sent.
      if (!isEditingMode && state.isUpdating) return;
      forgetErrors();
      const change = { mappingKey: type.mappingKey, value, isAdded: !selected.includes(value) };
      setChanges((made) => [...made, change]);
      submitChange?.(change, () => {
        setChanges((made) => made.filter((other) => other !== change));
        setIsRefused(true);
      });
      // With its one choice made, a step is done.
      if (!isEditingMode && change.isAdded && type.maxOptions <= 1) goOn([...changes, change]);
    },
  };
}
