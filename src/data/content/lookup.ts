import type { ContentItem, ContentState, Id } from './types';

type State = { content: ContentState };

/** The items of a list of keys, in its order; keys without an item are skipped. */
export const getContentArrayByIds = (state: State, keys: readonly string[]): ContentItem[] =>
  keys.flatMap((key) => state.content.contents[key] ?? []);

/** An item by its key, or by its id and type. */
export const getContent = (state: State, keyOrId: Id, type?: string): ContentItem | undefined =>
  state.content.contents[keyOrId] ??
  (type ? state.content.contents[`${type}.${keyOrId}`] : undefined);
