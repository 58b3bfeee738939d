import { eventsInitialState, sectionInitialState, tagInitialState } from '../initialState';
import { ContentTransformers } from '../transformers';
import type { ContentItem, ContentState, Id } from '../types';

/** What an entry starts from when a change names one that is not stored. */
const newEntries: { [Map in keyof ContentState]: Partial<ContentState[Map][string]> } = {
  sections: sectionInitialState,
  buckets: { contentList: [] },
  contents: {},
  events: eventsInitialState,
  tags: tagInitialState,
};

/** Changes fields of one entry; without a difference the state stays the very same. */
export function patch<Map extends keyof ContentState>(
  state: ContentState,
  map: Map,
  key: Id,
  changes: Partial<ContentState[Map][string]>,
): ContentState {
  const entries = state[map];
  const entry = entries[key];
  const fields = Object.keys(changes) as (keyof typeof changes)[];
  if (entry && fields.every((field) => entry[field as keyof typeof entry] === changes[field])) {
    return state;
  }
  return {
    ...state,
    [map]: { ...entries, [key]: { ...(entry ?? newEntries[map]), ...changes } },
  };
}

export const addContents = (
  state: ContentState,
  items: Record<string, ContentItem>,
): ContentState =>
  Object.keys(items).length ? { ...state, contents: { ...state.contents, ...items } } : state;

type MaybeItems = readonly ContentItem[] | null | undefined;

/** Stores the items of an answer's lists, whichever of them it has. */
export const addItems = (state: ContentState, ...lists: MaybeItems[]): ContentState =>
  addContents(
    state,
    ContentTransformers.normalizeContentList(lists.flatMap((list) => list ?? [])).entities,
  );
