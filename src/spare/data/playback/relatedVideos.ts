import { keepSame } from '../../../data/content/keepSame';
import { getContentArrayByIds } from '../../../data/content/lookup';
import { isContentEPG } from '../../../data/content/predicates';
import { SeasonSelectors } from '../../../data/content/season/selectors';
import { composedRows, LiveEventSelectors } from '../../../data/content/selectors';
import { ContentTransformers, getPlaylistBucketId } from '../../../data/content/transformers';
import type { ContentItem, Id } from '../../../data/content/types';
import { WatchlistSelectors } from '../../../data/user/watchlist/selectors';

type State = Parameters<typeof SeasonSelectors.getSeasonById>[0] &
  Parameters<typeof WatchlistSelectors.getWatchlistById>[0] &
  Parameters<typeof LiveEventSelectors.getData>[0];

const getBucketItems = (state: State, bucketId: string) =>
  getContentArrayByIds(state, state.content.buckets[bucketId]?.contentList ?? []);

/** What a channel showed and can be watched again. */
function getGuideItems(state: State, id: Id): ContentItem[] {
  const channel = state.content.contents[`EPG.${id}`];
  if (!channel || !isContentEPG(channel)) return [];
  return ContentTransformers.transformEPGContentToVods({ programmes: channel.programmes ?? [] });
}

/** The items of the list from which an item was chosen, by the kind of list. */
const sources: Record<string, (state: State, id: Id) => ContentItem[] | undefined> = {
  BUCKET: (state, id) => {
    const compose = composedRows[id];
    return compose ? compose(state)?.contentList : getBucketItems(state, String(id));
  },
  PLAYLIST: (state, id) => getBucketItems(state, getPlaylistBucketId(id)),
  SEASON: (state, id) => SeasonSelectors.getSeasonById(state, id)?.episodes,
  EPG: getGuideItems,
  WATCHLIST: (state, id) => WatchlistSelectors.getWatchlistById(state, id)?.content,
};

/** The other items of a list; those that are live now when there are none. */
function getRelatedVideos(
  state: State,
  kind?: string,
  sourceId?: Id,
  currentId?: Id,
): ContentItem[] {
  if (!kind || !sourceId) return [];
  const found = sources[kind]?.(state, sourceId);
  const items = found?.length ? found : LiveEventSelectors.getData(state);
  return items.filter(({ id }) => id !== currentId);
}

export function makeGetRelatedVideos() {
  let last: ContentItem[] | undefined;
  return (...args: Parameters<typeof getRelatedVideos>) => {
    last = keepSame(last, getRelatedVideos(...args));
    return last;
  };
}
