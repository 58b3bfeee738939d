/*
 * Folds content actions into the next state, whose maps hold sections, buckets, contents, events
 * and tags. An answer is split by ContentTransformers into items, which addContents stores, and
 * keys, which patch writes to the list they belong to. Both return a new state and leave the old
 * one as it was, so calls can be nested, each working on the result of the one inside. Larger
 * changes to favourites, sections and programmes are left to the imported helpers.
 */
import { isRefusal } from '../../../core/http/answers';
import { union } from '../../core/dataUtils';
import { type ContentAction, type ContentFailure, ContentActionTypes as Types } from '../actions';
import {
  contentInitialState,
  eventsInitialState,
  sectionInitialState,
  tagInitialState,
} from '../initialState';
import { ContentTransformers, getContentKey, getLiveKey } from '../transformers';
import type { ContentItem, ContentState, Id, Paging, ServerBucket } from '../types';
import { addContents, patch } from './changes';
import { setFavourite, setFavouriteChannels } from './favourites';
import { addProgrammes, updateNowPlaying } from './nowPlaying';
import { type OtherSliceAction, storeOtherSlices } from './otherSlices';
import { expireSections, replaceSection, storeSectionAnswer } from './section';

/** The request clears the first error there is: whoever tries again has seen it. */
function startSection(state: ContentState, section: string): ContentState {
  // The search stops at the first failed section, so one request clears one error; with two failed
  // sections the second keeps its flag. If the failed one is the section asked for, both patches
  // fall on it.
  const failed = Object.keys(state.sections).find((name) => state.sections[name]?.error);
  const cleared = failed ? patch(state, 'sections', failed, { error: false }) : state;
  return patch(cleared, 'sections', section, { isFetching: true, isAsked: true });
}

/**
 * Drops the section's rows from a copy of the map, so the old state is untouched, and resets the
 * section to a fresh copy of its start. The items stay in contents, where other lists may still
 * point to them.
 */
function emptySection(state: ContentState, section: string): ContentState {
  const buckets = { ...state.buckets };
  for (const id of state.sections[section]?.bucketIds ?? []) delete buckets[id];
  return {
    ...state,
    buckets,
    sections: { ...state.sections, [section]: { ...sectionInitialState } },
  };
}

/** Whether there is something to look at, which then stays while it is asked for again. */
const isShown = ({ sections }: ContentState, section: string): boolean =>
  Boolean(sections[section]?.bucketIds.length || sections[section]?.heroes?.length);

type ListPage = { contentList: ContentItem[]; paging: Paging };

/** Stores the items of an event's or tag's list, and their keys behind those it keeps. */
function storeList(
  state: ContentState,
  map: 'events' | 'tags',
  id: Id,
  { contentList, paging }: ListPage,
  kept: string[] = [],
): ContentState {
  const { ids, entities } = ContentTransformers.normalizeContentList(contentList);
  // For tags too, the fields of eventsInitialState go back to their start. Kept keys come first:
  // [a, b] and a page of [b, c] give [a, b, c].
  const list = { ...eventsInitialState, paging, contentList: union(kept, ids) };
  return addContents(patch(state, map, id, list), entities);
}

const FAILED = { error: true, isFetching: false, isFetchingNext: false };

/** Marks whatever the failed request was for; its data stays. */
function setFailure(state: ContentState, failure: ContentFailure): ContentState {
  // A failure can name several things at once, and each patch builds on the one before. Only
  // sections record whether the service refused.
  const { section, bucketId, eventId, id } = failure;
  let next = state;
  if (section) {
    next = patch(next, 'sections', section, { ...FAILED, isRefused: isRefusal(failure) });
  }
  if (bucketId) {
    next = patch(next, 'buckets', bucketId, { ...FAILED, isFetchingNextProgrammes: false });
  }
  if (eventId) next = patch(next, 'events', eventId, FAILED);
  if (id) next = patch(next, 'tags', id, FAILED);
  return next;
}

/** More channels of a guide row. */
function storeChannels(state: ContentState, answer: ServerBucket): ContentState {
  const { ids, entities } = ContentTransformers.normalizeContentList(answer.contentList);
  const bucketId = String(answer.exid);
  const stored = state.buckets[bucketId];
  // Without the row only the items are stored, because patch would otherwise start a new row from
  // an empty contentList.
  if (!stored) return addContents(state, entities);
  const row = {
    isFetchingNext: false,
    isFetchingNextProgrammes: false,
    contentList: union(stored.contentList, ids),
  };
  return addContents(patch(state, 'buckets', bucketId, row), entities);
}

/** Keeps every item once, under its type and id; all lists hold keys. */
export function contentReducer(
  state: ContentState = contentInitialState,
  action: ContentAction | OtherSliceAction,
): ContentState {
  switch (action.type) {
    case Types.EMPTY:
      return contentInitialState;
    case Types.EMPTY_SECTION:
      return emptySection(state, action.payload.section);
    case Types.EXPIRE:
      return expireSections(state);
    case Types.RENEW_SECTION_REQUEST: {
      const { section } = action.payload;
      // Clears the mark of an earlier failed renewal. A section with rows or heroes gets no
      // isFetching flag; an empty one is started like a first request.
      const renewed = patch(state, 'sections', section, { renewal: undefined });
      return isShown(state, section) ? renewed : startSection(renewed, section);
    }
    case Types.RENEW_SECTION_SUCCESS:
      return replaceSection(state, action.payload);
    case Types.RENEW_SECTION_FAILURE: {
      const { section } = action.payload;
      if (isRefusal(action.payload)) {
        // A refusal takes the content away even if it is shown. The section must be emptied first,
        // since emptySection would wipe the marks that setFailure makes; isAsked is set again for
        // the same reason.
        const emptied = patch(emptySection(state, section), 'sections', section, { isAsked: true });
        return setFailure(emptied, action.payload);
      }
      // Other failures leave shown content in place and only note the failed renewal; with nothing
      // shown, the section gets its error flag.
      return isShown(state, section)
        ? patch(state, 'sections', section, { renewal: 'failed' })
        : setFailure(state, action.payload);
    }
    case Types.FETCH_CONTENT_REQUEST:
      return startSection(state, action.payload.section);
    case Types.FETCH_EPG_BY_CHANNEL_ID_REQUEST:
    case Types.FETCH_CONTENT_NEXT_PAGE_REQUEST: {
      const { section, bucketId } = action.payload;
      return bucketId
        ? patch(state, 'buckets', bucketId, { isFetchingNext: true })
        : patch(state, 'sections', section, { isFetchingNext: true });
    }
    case Types.FETCH_CONTENT_SUCCESS:
      return storeSectionAnswer(state, action.payload);
    case Types.FETCH_CONTENT_FAILURE:
      return setFailure(state, action.payload);

    case Types.FETCH_SHORTCUTS_REQUEST: {
      const { section } = action.payload;
      const stored = (state.sections[section] ?? sectionInitialState).bucketShortcuts;
      const bucketShortcuts = { ...stored, isFetchingNext: true };
      return patch(state, 'sections', section, { bucketShortcuts });
    }
    case Types.FETCH_SHORTCUTS_SUCCESS: {
      const { section, bucketShortcuts } = action.payload;
      const { items, paging } = bucketShortcuts;
      // The new shortcuts are appended to those stored, without a check for duplicates. An answer
      // without paging counts as the last page: moreDataAvailable false, lastSeen null.
      return patch(state, 'sections', section, {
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

    case Types.FETCH_CONTENT_BY_ID_SUCCESS: {
      const item = ContentTransformers.normalizeContent(action.payload);
      return addContents(state, { [getContentKey(action.payload)]: item });
    }
    case Types.FETCH_CONTENTS_BY_EVENT_ID_REQUEST: {
      const list = { ...eventsInitialState, isFetching: true };
      return patch(state, 'events', action.payload.eventId, list);
    }
    case Types.FETCH_CONTENTS_BY_EVENT_ID_SUCCESS:
      return storeList(state, 'events', action.payload.eventId, action.payload);
    case Types.FETCH_CONTENTS_BY_TAG_REQUEST:
      return patch(state, 'tags', action.payload.id, tagInitialState);
    case Types.FETCH_CONTENTS_BY_TAG_SUCCESS:
      return storeList(state, 'tags', action.payload.id, action.payload);
    case Types.FETCH_NEXT_CONTENTS_BY_TAG_REQUEST: {
      const flags = { error: false, isFetching: false, isFetchingNext: true };
      return patch(state, 'tags', action.payload.id, flags);
    }
    case Types.FETCH_NEXT_CONTENTS_BY_TAG_SUCCESS: {
      const { id } = action.payload;
      // The stored keys are passed as those to keep. The first page passes none, so it replaces
      // the list, while this one extends it.
      return storeList(state, 'tags', id, action.payload, state.tags[id]?.contentList);
    }

    case Types.FAVOURITE_CONTENT_SUCCESS:
      return setFavourite(state, action.payload);
    case Types.FAVOURITE_EPG_CHANNEL_SUCCESS:
      return setFavouriteChannels(state, action.payload);

    case Types.FETCH_EPG_BY_CHANNEL_ID_SUCCESS:
      return storeChannels(state, action.payload);
    case Types.FETCH_EPG_NEXT_PROGRAMME_REQUEST: {
      const flags = { isFetchingNext: true, isFetchingNextProgrammes: true };
      return patch(state, 'buckets', action.payload.bucketId, flags);
    }
    case Types.FETCH_EPG_NEXT_PROGRAMME_SUCCESS: {
      const { bucketId, channels, maxProgrammeWindow, maxProgrammeWindowSecs } = action.payload;
      const row = state.buckets[bucketId];
      // If the row is gone by the time of the answer, it is not created again, and the programmes
      // are not stored either.
      if (!row) return state;
      // The row keeps its window when the answer names none, while a 0 in the answer is taken.
      const changes = {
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
      // Lays the new fields over the stored ones, so those the programme lacks remain. The result
      // is a new object, so patch sees a difference even when the values are equal.
      const programmingInfo = { ...state.contents[key]?.programmingInfo, ...programme };
      return patch(state, 'contents', key, { programmingInfo });
    }
    case Types.UPDATE_LOCALIZED_LIVE_PROGRAMME:
      return updateNowPlaying(state, action.payload);
    case Types.UPDATE_PROGRAMMING_INFO:
      return addProgrammes(state, action.payload);

    default:
      // Actions without a case above go on to storeOtherSlices, whose result is the next state.
      return storeOtherSlices(state, action as OtherSliceAction);
  }
}
