import type { ViewType } from '../enums';
import type { Id, Paging } from '../types';

export type ElementAction = { type: string; data?: Record<string, unknown> };

/** One element of a page that the service composed. */
export type ViewElement = {
  /** Its kind: "hero", "bucket", "cardList". */
  $type: string;
  /** Its place in the page's layout; without one it is not drawn. */
  $zone?: string;
  id?: Id;
  attributes: Record<string, unknown>;
  style?: Record<string, unknown>;
};

export type ComposedView = {
  elements: ViewElement[];
  id: Id;
  viewTemplate: ViewType;
  [other: string]: unknown;
};

export type ViewFlags = {
  isFetching: boolean;
  isFetchingNext: boolean;
  isUpdating: boolean;
  error: boolean;
};

/** Which view a request is about. */
export type ViewRequest = { type: ViewType; id?: Id };

export type ViewUpdateRequest = ViewRequest & { newUrl: string; timezone: string };

/** A view as it is kept; one asked for the first time has only its flags. */
export type StoredView = Partial<ComposedView> &
  ViewFlags & {
    selectedTab?: unknown;
    /** With `error`: the service said no, and did not just fail to answer. */
    isRefused?: boolean;
    /** What the view was to become; what is stored is of no more use until that has come. */
    failedUpdate?: ViewUpdateRequest;
  };

export type ViewState = { data: Record<string, StoredView> | null };

/** What came in for one list of a view. */
export type ElementPage = {
  /** Of the element that was paged. */
  attributes: {
    /** The kind of the listed content. */
    type?: string;
    id?: Id;
    paging?: Paging;
    /** Search and grid lists: the address of the next page. */
    newUrl?: string;
  };
  id?: Id;
  viewTemplate: ViewType;
  seriesId?: Id;
  newElements: ViewElement[];
};
