/*
 * Stores views under the key of their type and id, with flags for loading, updating and failure. A
 * first request starts a view afresh, whereas updates, further pages and tab choices change the
 * stored one. Successful answers are handed to `ViewTransformers`, which builds the new slice.
 */
import type { Id } from '../types';
import { CLEAR_FLAGS, ViewTransformers } from './transformers';
import type { StoredView, ViewState } from './types';
import { getViewId, ViewActionTypes as Types, type ViewAction } from './viewData';

const initialState: ViewState = { data: null };

type Named = { type: string; id?: Id };

/** The slice with one view changed; what is stored of it stays. */
function patch({ data }: ViewState, { type, id }: Named, change: Partial<StoredView>): ViewState {
  const key = getViewId(type, id);
  // The order matters: defaults first, then what is stored, then the change. Passing `CLEAR_FLAGS`
  // as the change therefore resets the flags and keeps the rest.
  return { data: { ...data, [key]: { ...CLEAR_FLAGS, ...data?.[key], ...change } } };
}

export function viewReducer(state = initialState, action: ViewAction): ViewState {
  switch (action.type) {
    case Types.EMPTY:
      return initialState;
    case Types.FETCH_REQUEST: {
      const { type, id } = action.payload;
      // Not done with `patch`: the earlier content of this view is dropped.
      const view = { ...CLEAR_FLAGS, isFetching: true };
      return { data: { ...state.data, [getViewId(type, id)]: view } };
    }
    case Types.FETCH_NEXT_REQUEST:
      return patch(state, action.payload, { isFetchingNext: true });
    case Types.UPDATE_REQUEST:
      return patch(state, action.payload, { isUpdating: true, error: false });
    case Types.SELECT_TAB:
      return patch(state, action.payload, { selectedTab: action.payload.tab });
    case Types.FETCH_SUCCESS:
      return ViewTransformers.normalize(action.payload, state);
    case Types.UPDATE_SUCCESS:
      // Its id is the view's key already.
      return ViewTransformers.normalize(action.payload, state, String(action.payload.id));
    case Types.FETCH_NEXT_SUCCESS:
      return ViewTransformers.normalizeNext(action.payload, state);
    case Types.FETCH_FAILURE: {
      // `isRefused` is split off so that `request` holds only what was asked for. Its fields tell
      // the kind: `attributes` marks a further page, `newUrl` an update.
      const { isRefused, ...request } = action.payload;
      // Without a further page the others stay, and the way to their end asks for it again.
      if ('attributes' in request) return patch(state, request, CLEAR_FLAGS);
      // The failed update is kept whole with the view; after a failed first load this is
      // undefined, which clears an older one.
      const failedUpdate = 'newUrl' in request ? request : undefined;
      return patch(state, request, { ...CLEAR_FLAGS, error: true, isRefused, failedUpdate });
    }
    default:
      return state;
  }
}
