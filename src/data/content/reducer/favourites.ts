import { union } from '../../core/dataUtils';
import type { Favourite, FavouriteChannels } from '../actions';
import { ContentSection } from '../enums';
import { keepSame } from '../keepSame';
import { isContentEPG, isContentLive, isContentVod } from '../predicates';
import { FAVOURITE_BUCKET_ID, getContentKey } from '../transformers';
import type { ContentItem, ContentState } from '../types';
import { addContents, patch } from './changes';

/** Marks a video, and puts it first in the row of favourites or takes it out. */
export function setFavourite(
  state: ContentState,
  { id, type, favourite }: Favourite,
): ContentState {
  const key = getContentKey({ type, id });
  const item = state.contents[key];
  if (!item || !isContentVod(item)) return state;
  const stored = state.buckets[FAVOURITE_BUCKET_ID]?.contentList ?? [];
  const contentList = favourite ? union([key], stored) : stored.filter((other) => other !== key);
  const marked = patch(
    patch(state, 'contents', key, { favourite }),
    'buckets',
    FAVOURITE_BUCKET_ID,
    {
      contentList: keepSame(stored, contentList),
    },
  );
  // Who had none until now has the row, but no section that shows it.
  const listed = state.sections[ContentSection.FAVOURITE]?.bucketIds;
  return listed?.length === 0 && favourite
    ? patch(marked, 'sections', ContentSection.FAVOURITE, { bucketIds: [FAVOURITE_BUCKET_ID] })
    : marked;
}

/** Marks channels wherever they stand: in the guide, and as live items. */
export function setFavouriteChannels(
  state: ContentState,
  { channelIds, shouldFavourite }: FavouriteChannels,
): ContentState {
  const isNamed = (channelId?: number) => channelId !== undefined && channelIds.includes(channelId);
  const marked: Record<string, ContentItem> = {};
  for (const [key, item] of Object.entries(state.contents)) {
    if (isContentEPG(item) && isNamed(item.channelId)) {
      marked[key] = { ...item, favourite: shouldFavourite };
    } else if (isContentLive(item) && isNamed(item.programmingInfo?.channelId)) {
      marked[key] = { ...item, favouriteChannel: shouldFavourite };
    }
  }
  return addContents(state, marked);
}
