import { keepSame } from './keepSame';
import type { ContentItem, ContentState, Id } from './types';

type State = { content: ContentState };

/** The items last read for a list of keys. */
const lastItems = new WeakMap<readonly string[], ContentItem[]>();

/**
 * The items of a list of keys, in its order; keys without an item are skipped. While neither the
 * list nor its items change, every reader gets the same array: copy it before you sort it.
 */
export function getContentArrayByIds(state: State, keys: readonly string[]): ContentItem[] {
  const { contents } = state.content;
  const items = keepSame(
    lastItems.get(keys),
    keys.flatMap((key) => contents[key] ?? []),
  );
  lastItems.set(keys, items);
  return items;
}

/** An item by its key, or by its id and type. */
export const getContent = (state: State, keyOrId: Id, type?: string): ContentItem | undefined =>
  state.content.contents[keyOrId] ??
  (type ? state.content.contents[`${type}.${keyOrId}`] : undefined);
