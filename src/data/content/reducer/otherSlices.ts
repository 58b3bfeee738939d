/*
 * Takes the success answers of video sessions, up next, live events, popular and upcoming lists,
 * search and the watchlist into the shared content store. One switch picks the path by action
 * type: lists go through addItems, search data goes straight to addContents, live events patch a
 * single flag, and the watchlist by id goes through a deep merge. An action that matches no case
 * gives back the state object it came with.
 */
import { mergeDeep } from '../../core/mergeDeep';
import { type UpNextAction, UpNextActionTypes } from '../../playback/upNext/actions';
import { type VideoAction, VideoActionTypes } from '../../playback/video/actions';
import {
  hasPopularEvents,
  type PopularAction,
  PopularActionTypes,
} from '../../search/popularActions';
import { type LegacySearchAction, LegacySearchActionTypes } from '../../search/searchActions';
import { type WatchlistAction, WatchlistActionTypes } from '../../user/watchlist/actions';
import { type LiveEventAction, LiveEventActionTypes } from '../liveEvent/actions';
import { ContentTransformers, getContentKey, getLiveKey } from '../transformers';
import type { ContentItem, ContentState } from '../types';
import { type UpcomingAction, UpcomingActionTypes } from '../upcoming/actions';
import { addContents, addItems, patch } from './changes';

export type OtherSliceAction =
  | LegacySearchAction
  | LiveEventAction
  | PopularAction
  | UpcomingAction
  | UpNextAction
  | VideoAction
  | WatchlistAction;

/** A watchlist knows less of an item than other answers do, so it only adds to what is stored. */
function mergeItems(state: ContentState, items: readonly ContentItem[]): ContentState {
  const { entities } = ContentTransformers.normalizeContentList(items);
  // For example, a stored item with a duration of 60 keeps it when the answer brings just an id, a
  // type and a new title. A key that is not stored yet has nothing to merge with.
  for (const [key, item] of Object.entries(entities)) {
    entities[key] = mergeDeep(state.contents[key], item);
  }
  return addContents(state, entities);
}

/** Keeps the items that other slices' answers carry; those slices hold their keys. */
export function storeOtherSlices(state: ContentState, action: OtherSliceAction): ContentState {
  switch (action.type) {
    case VideoActionTypes.CREATE_VIDEO_SESSION_SUCCESS: {
      const { video } = action.payload;
      // A stored video wins over the session's copy, and the state object stays the same.
      return state.contents[getContentKey(video)] ? state : addItems(state, [video]);
    }
    case UpNextActionTypes.FETCH_SUCCESS:
      return addItems(state, action.payload.precedingVods, action.payload.followingVods);

    case LiveEventActionTypes.ADDED_EVENT:
      // This payload is an object with an id, while that of a removed event is the bare id.
      return patch(state, 'contents', getLiveKey(action.payload.id), { live: true });
    case LiveEventActionTypes.REMOVED_EVENT:
      return patch(state, 'contents', getLiveKey(action.payload), { live: false });
    case LiveEventActionTypes.FETCH_SUCCESS:
    case LiveEventActionTypes.FETCH_NEXT_PAGE_SUCCESS:
    case UpcomingActionTypes.FETCH_SUCCESS:
    case UpcomingActionTypes.FETCH_NEXT_PAGE_SUCCESS:
      return addItems(state, action.payload.events);

    case PopularActionTypes.FETCH_SUCCESS: {
      const { popularEvents, popularVods } = action.payload;
      return addItems(state, popularEvents?.events, popularVods?.vods);
    }
    case PopularActionTypes.FETCH_NEXT_PAGE_SUCCESS: {
      const page = action.payload;
      // A page carries either events or videos, so the type guard decides which list may be read.
      return addItems(state, hasPopularEvents(page) ? page.events : page.vods);
    }
    case LegacySearchActionTypes.FETCH_SEARCH_SUCCESS:
    case LegacySearchActionTypes.FETCH_SEARCH_NEXT_PAGE_SUCCESS:
      // The data is already a map from content key to item, so it skips normalising.
      return addContents(state, action.payload.data);

    case WatchlistActionTypes.FETCH_BY_ID_SUCCESS:
      return mergeItems(state, action.payload.content ?? []);
    case WatchlistActionTypes.FETCH_NEXT_VODS_SUCCESS: {
      // Whatever its first entry is: a page may begin with a playlist or a series.
      const { content } = action.payload;
      // The first entry stands for the whole page: if it is no object, or the page is empty or
      // absent, nothing is stored.
      return typeof content?.[0] === 'object' ? addItems(state, content) : state;
    }
    default:
      return state;
  }
}
