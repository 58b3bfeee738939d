import type { Favourite, FavouriteChannels } from '../actions';
import { isContentEPG, isContentLive, isContentVod } from '../predicates';
import { FAVOURITE_BUCKET_ID, getContentKey } from '../transformers';
import type { ContentBucket, ContentItem, ContentState } from '../types';

/** Marks a video, and puts it first in the row of favourites or takes it out. */
export function setFavourite(state: ContentState, { id, type, favourite }: Favourite) {
  const key = getContentKey({ type, id });
  const item = state.contents[key];
  if (!item || !isContentVod(item)) return state;
  const row =
    state.buckets[FAVOURITE_BUCKET_ID] ?? ({ contentList: [] } as object as ContentBucket);
  const others = row.contentList.filter((stored) => stored !== key);
  return {
    ...state,
    contents: { ...state.contents, [key]: { ...item, favourite } },
    buckets: {
      ...state.buckets,
      [FAVOURITE_BUCKET_ID]: { ...row, contentList: favourite ? [key, ...others] : others },
    },
  };
}

/** Marks channels wherever they stand: in the guide, and as live items. */
export function setFavouriteChannels(
  state: ContentState,
  { channelIds, shouldFavourite }: FavouriteChannels,
): ContentState {
  const isMarked = (channelId?: number) =>
    channelId !== undefined && channelIds.includes(channelId);
  const updated: Record<string, ContentItem> = {};
  for (const [key, item] of Object.entries(state.contents)) {
    if (isContentEPG(item) && isMarked(item.channelId)) {
      updated[key] = { ...item, favourite: shouldFavourite };
    } else if (isContentLive(item) && isMarked(item.programmingInfo?.channelId)) {
      updated[key] = { ...item, favouriteChannel: shouldFavourite };
    }
  }
  return Object.keys(updated).length
    ? { ...state, contents: { ...state.contents, ...updated } }
    : state;
}
