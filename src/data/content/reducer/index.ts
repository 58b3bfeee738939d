import { union } from '../../core/dataUtils';
import { type ContentAction, ContentActionTypes as Types } from '../actions';
import {
  contentInitialState,
  eventsInitialState,
  sectionInitialState,
  tagInitialState,
} from '../initialState';
import { ContentTransformers, getContentKey } from '../transformers';
import type {
  ContentBucket,
  ContentItem,
  ContentListState,
  ContentState,
  Id,
  SectionState,
} from '../types';
import { setFavourite, setFavouriteChannels } from './favourites';
import { itemSources } from './itemSources';
import { mergeDeep } from '../../core/mergeDeep';
import { addProgrammes, getLiveKey, updateNowPlaying } from './nowPlaying';
import { storeSectionAnswer } from './section';

const { normalizeContent, normalizeContentList } = ContentTransformers;

/** Actions of other slices that change single items. */
type ForeignAction =
  | { type: '[Video] CREATE_VIDEO_SESSION_SUCCESS'; payload: { video?: ContentItem } }
  | { type: '[LiveEvent] ADDED_EVENT'; payload: { id: Id } }
  | { type: '[LiveEvent] REMOVED_EVENT'; payload: Id }
  | {
      type: '[Algolia Search] FETCH_SUCCESS' | '[Algolia Search] FETCH_NEXT_PAGE_SUCCESS';
      payload: { data: Record<string, ContentItem> };
    }
  | { type: '[Watchlist] FETCH_BY_ID_SUCCESS'; payload: { content?: ContentItem[] } };

const FAILED = { error: true, isFetching: false, isFetchingNext: false };

/** A copy of the state with one entry of one of its maps changed. */
function patch<Map extends keyof ContentState>(
  state: ContentState,
  map: Map,
  key: Id,
  changes: Partial<ContentState[Map][string]>,
): ContentState {
  const entries = state[map];
  return { ...state, [map]: { ...entries, [key]: { ...entries[key], ...changes } } };
}

const patchSection = (state: ContentState, section: string, changes: Partial<SectionState>) =>
  patch(state, 'sections', section, {
    ...(state.sections[section] ?? sectionInitialState),
    ...changes,
  });

function addContents(state: ContentState, items: Record<string, ContentItem>): ContentState {
  for (const _ in items) return { ...state, contents: { ...state.contents, ...items } };
  return state;
}

/** The request clears the first error there is: whoever tries again has seen it. */
function startSection(state: ContentState, section: string): ContentState {
  const failed = Object.keys(state.sections).find((name) => state.sections[name]?.error);
  const cleared = failed ? patchSection(state, failed, { error: false }) : state;
  return patchSection(cleared, section, { isFetching: true });
}

function emptySection(state: ContentState, section: string): ContentState {
  const buckets = { ...state.buckets };
  for (const id of state.sections[section]?.bucketIds ?? []) delete buckets[id];
  return {
    ...state,
    buckets,
    sections: { ...state.sections, [section]: { ...sectionInitialState } },
  };
}

type ListPage = { contentList: ContentItem[]; paging: ContentListState['paging'] };

/** Stores the items of an event's or tag's list, and their keys behind those it keeps. */
function storeList(
  state: ContentState,
  map: 'events' | 'tags',
  id: Id,
  { contentList, paging }: ListPage,
  kept: string[] = [],
): ContentState {
  const { ids, entities } = normalizeContentList(contentList);
  const list = { ...eventsInitialState, paging, contentList: union(kept, ids) };
  return addContents({ ...state, [map]: { ...state[map], [id]: list } }, entities);
}

function setFailure(
  state: ContentState,
  {
    section,
    bucketId,
    eventId,
    id,
  }: Extract<ContentAction, { type: typeof Types.FETCH_CONTENT_FAILURE }>['payload'],
): ContentState {
  let next = state;
  if (section) next = patchSection(next, section, FAILED);
  if (bucketId) {
    next = patch(next, 'buckets', bucketId, { ...FAILED, isFetchingNextProgrammes: false });
  }
  if (eventId)
    next = patch(next, 'events', eventId, {
      ...eventsInitialState,
      ...next.events[eventId],
      ...FAILED,
    });
  if (id) next = patch(next, 'tags', id, { ...tagInitialState, ...next.tags[id], ...FAILED });
  return next;
}

function storeForeignItems(state: ContentState, action: ForeignAction): ContentState {
  switch (action.type) {
    case '[Video] CREATE_VIDEO_SESSION_SUCCESS': {
      const { video } = action.payload;
      if (!video || state.contents[getContentKey(video)]) return state;
      return addContents(state, { [getContentKey(video)]: normalizeContent(video) });
    }
    case '[LiveEvent] ADDED_EVENT':
      return patch(state, 'contents', getLiveKey(action.payload.id), { live: true });
    case '[LiveEvent] REMOVED_EVENT':
      return patch(state, 'contents', getLiveKey(action.payload), { live: false });
    case '[Algolia Search] FETCH_SUCCESS':
    case '[Algolia Search] FETCH_NEXT_PAGE_SUCCESS':
      return addContents(state, action.payload.data);
    case '[Watchlist] FETCH_BY_ID_SUCCESS': {
      const { entities } = normalizeContentList(action.payload.content ?? []);
      // A watchlist knows less of an item than other answers do.
      for (const [key, item] of Object.entries(entities)) {
        entities[key] = mergeDeep(state.contents[key], item);
      }
      return addContents(state, entities);
    }
    default: {
      const { type, payload } = action as { type: string; payload: unknown };
      const lists = itemSources[type]?.(payload) ?? [];
      const items = lists.flatMap((list) => list ?? []);
      return items.length ? addContents(state, normalizeContentList(items).entities) : state;
    }
  }
}

/** Keeps every item once, under its type and id; all lists hold keys. */
export function contentReducer(
  state: ContentState = contentInitialState,
  action: ContentAction,
): ContentState {
  switch (action.type) {
    case Types.EMPTY:
      return contentInitialState;
    case Types.EMPTY_SECTION:
      return emptySection(state, action.payload.section);
    case Types.FETCH_CONTENT_REQUEST:
      return startSection(state, action.payload.section);
    case Types.FETCH_EPG_BY_CHANNEL_ID_REQUEST:
    case Types.FETCH_CONTENT_NEXT_PAGE_REQUEST: {
      const { section, bucketId } = action.payload;
      return bucketId
        ? patch(state, 'buckets', bucketId, { isFetchingNext: true })
        : patchSection(state, section, { isFetchingNext: true });
    }
    case Types.FETCH_CONTENT_SUCCESS:
      return storeSectionAnswer(state, action.payload);
    case Types.FETCH_CONTENT_FAILURE:
      return setFailure(state, action.payload);

    case Types.FETCH_SHORTCUTS_REQUEST: {
      const { section } = action.payload;
      const stored =
        state.sections[section]?.bucketShortcuts ?? sectionInitialState.bucketShortcuts;
      return patchSection(state, section, { bucketShortcuts: { ...stored, isFetchingNext: true } });
    }
    case Types.FETCH_SHORTCUTS_SUCCESS: {
      const { section, bucketShortcuts } = action.payload;
      const { items, paging } = bucketShortcuts;
      return patchSection(state, section, {
        bucketShortcuts: {
          items: [...(state.sections[section]?.bucketShortcuts.items ?? []), ...items],
          paging: {
            moreDataAvailable: paging?.moreDataAvailable ?? false,
            lastSeen: paging?.lastSeen ?? null,
          },
          isFetchingNext: false,
        },
      });
    }

    case Types.FETCH_CONTENT_BY_ID_SUCCESS:
      return addContents(state, {
        [getContentKey(action.payload)]: normalizeContent(action.payload),
      });
    case Types.FETCH_CONTENTS_BY_EVENT_ID_REQUEST:
      return patch(state, 'events', action.payload.eventId, {
        ...eventsInitialState,
        isFetching: true,
      });
    case Types.FETCH_CONTENTS_BY_EVENT_ID_SUCCESS:
      return storeList(state, 'events', action.payload.eventId, action.payload);
    case Types.FETCH_CONTENTS_BY_TAG_REQUEST:
      return patch(state, 'tags', action.payload.id, tagInitialState);
    case Types.FETCH_CONTENTS_BY_TAG_SUCCESS:
      return storeList(state, 'tags', action.payload.id, action.payload);
    case Types.FETCH_NEXT_CONTENTS_BY_TAG_REQUEST: {
      const { id } = action.payload;
      const list = state.tags[id] ?? tagInitialState;
      return patch(state, 'tags', id, {
        ...list,
        error: false,
        isFetching: false,
        isFetchingNext: true,
      });
    }
    case Types.FETCH_NEXT_CONTENTS_BY_TAG_SUCCESS: {
      const { id } = action.payload;
      return storeList(state, 'tags', id, action.payload, state.tags[id]?.contentList);
    }

    case Types.FAVOURITE_CONTENT_SUCCESS:
      return setFavourite(state, action.payload);
    case Types.FAVOURITE_EPG_CHANNEL_SUCCESS:
      return setFavouriteChannels(state, action.payload);

    case Types.FETCH_EPG_BY_CHANNEL_ID_SUCCESS: {
      const { buckets, contents } = ContentTransformers.normalizeData([action.payload]);
      const key = String(action.payload.exid);
      const stored = state.buckets[key];
      const page = Object.values(buckets.byId)[0];
      if (!stored || !page) return addContents(state, contents.byId);
      const row: Partial<ContentBucket> = {
        isFetchingNext: false,
        isFetchingNextProgrammes: false,
        contentList: union(stored.contentList, page.contentList),
      };
      return addContents(patch(state, 'buckets', key, row), contents.byId);
    }
    case Types.FETCH_EPG_NEXT_PROGRAMME_REQUEST:
      return patch(state, 'buckets', action.payload.bucketId, {
        isFetchingNext: true,
        isFetchingNextProgrammes: true,
      });
    case Types.FETCH_EPG_NEXT_PROGRAMME_SUCCESS: {
      const { bucketId, channels, maxProgrammeWindow, maxProgrammeWindowSecs } = action.payload;
      const row = state.buckets[bucketId];
      if (!row) return state;
      const changes: Partial<ContentBucket> = {
        maxProgrammeWindow: maxProgrammeWindow ?? row.maxProgrammeWindow,
        maxProgrammeWindowSecs: maxProgrammeWindowSecs ?? row.maxProgrammeWindowSecs,
        isFetchingNext: false,
        isFetchingNextProgrammes: false,
      };
      return addContents(
        patch(state, 'buckets', bucketId, changes),
        ContentTransformers.normalizeEPGProgrammeResponse(state, channels, bucketId),
      );
    }

    case Types.UPDATE_LIVE_PROGRAMME: {
      const { id, programme } = action.payload;
      const key = getLiveKey(id);
      return patch(state, 'contents', key, {
        programmingInfo: { ...state.contents[key]?.programmingInfo, ...programme },
      });
    }
    case Types.UPDATE_LOCALIZED_LIVE_PROGRAMME:
      return updateNowPlaying(state, action.payload);
    case Types.UPDATE_PROGRAMMING_INFO:
      return addProgrammes(state, action.payload);

    default:
      return storeForeignItems(state, action as unknown as ForeignAction);
  }
}
