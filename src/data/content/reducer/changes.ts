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

/** A copy with other entries laid over it. For thousands, a loop takes half as long as a spread. */
function withEntries<Entry>(
  entries: Record<string, Entry>,
  changed: Record<string, Entry>,
): Record<string, Entry> {
  const copy: Record<string, Entry> = {};
  for (const key in entries) copy[key] = entries[key] as Entry;
  for (const key in changed) copy[key] = changed[key] as Entry;
  return copy;
}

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
  const changed = { [key]: { ...(entry ?? newEntries[map]), ...changes } };
  return { ...state, [map]: withEntries<object>(entries, changed) };
}

export const addContents = (
  state: ContentState,
  items: Record<string, ContentItem>,
): ContentState =>
  Object.keys(items).length ? { ...state, contents: withEntries(state.contents, items) } : state;

type MaybeItems = readonly ContentItem[] | null | undefined;

/** Stores the items of an answer's lists, whichever of them it has. */
export const addItems = (state: ContentState, ...lists: MaybeItems[]): ContentState =>
  addContents(
    state,
    ContentTransformers.normalizeContentList(lists.flatMap((list) => list ?? [])).entities,
  );
