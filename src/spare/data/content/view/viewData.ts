import type { ViewState } from '../../../../data/content/view/types';
import { ViewSelectors as InUse } from '../../../../data/content/view/viewData';

type State = { view: ViewState };

/** The ways in which a search can sort its results. */
export const SortDirection = { ASC: 'ASC', DESC: 'DESC' } as const;

const getState = ({ view }: State) => view;
const getViewData = ({ view }: State) => view.data;

export const ViewSelectors = {
  ...InUse,
  getState,
  getViewData,
  makeGetState: () => getState,
  makeGetViewData: () => getViewData,
};
