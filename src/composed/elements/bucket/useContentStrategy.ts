import { useContext, useEffect, useMemo, useState } from 'react';
import { useDispatch } from 'react-redux';
import { ContentActions } from '../../../data/content/actions';
import { ContentSection, EContentType, Endpoints, ViewType } from '../../../data/content/enums';
import { SeasonActions } from '../../../data/content/season/actions';
import { SeasonSelectors } from '../../../data/content/season/selectors';
import { ContentSelectors } from '../../../data/content/selectors';
import { getPlaylistBucketId } from '../../../data/content/transformers';
import type { ContentItem, Id, Paging } from '../../../data/content/types';
import { getActiveRoute } from '../../../navigation/navigationService';
import { useStore } from '../../../store/useStore';
import { ComposedPageContext } from '../../page/ComposedPageContext';
import useRelatedContent, { type ContentStrategy } from './useRelatedContent';

const VIDEOS_PER_PAGE = 25;

type Options = {
  /** Of the playlist or season. */
  id?: Id;
  /** "playlist", "season" or "related". */
  type?: string;
  viewItems?: ContentItem[];
  viewPagingDetails?: Partial<Paging>;
};

/** The item that the screen in front is about. */
function useViewedItem() {
  const [params] = useState(() => (getActiveRoute()?.params ?? {}) as { id?: Id; type?: string });
  const page = useContext(ComposedPageContext);
  // An episode plays as a part of its season, yet the page is about the episode.
  const isEpisode = params.type === EContentType.VOD_SEASON && page.type === ViewType.VOD;
  return { viewId: params.id, viewType: isEpisode ? EContentType.VOD : params.type };
}

/** The videos of a playlist or season as they are stored, once a page of them is. */
function useStoredVideos({ id = '', type }: Options) {
  const getPlaylist = useMemo(ContentSelectors.makeGetPlaylistInfoById, []);
  const playlist = useStore((state) => getPlaylist(state, id));
  const season = useStore((state) => SeasonSelectors.getSeasonById(state, id));
  const isFetchingSeason = useStore(
    (state) => state.season.isFetching || state.season.isFetchingNext,
  );
  if (type === ViewType.SEASON) {
    return { videos: season?.episodes, paging: season?.paging, isFetching: isFetchingSeason };
  }
  const {
    vods,
    paging,
    isFetchingNext = false,
  } = (type === ViewType.PLAYLIST && playlist.data?.videos) || {};
  return { videos: vods, paging, isFetching: playlist.isFetching || isFetchingNext };
}

/** Where the items of a row come from, by the kind of the row; nothing for kinds unknown. */
export function useContentStrategy(options: Options): ContentStrategy | undefined {
  const { id = '', type, viewItems = [], viewPagingDetails = {} } = options;
  const dispatch = useDispatch();
  const related = useRelatedContent({ viewItems, viewPagingDetails, ...useViewedItem() });
  const stored = useStoredVideos(options);
  const [page, setPage] = useState({ items: viewItems, paging: viewPagingDetails });

  const { videos = [], paging, isFetching } = stored;
  const accessLevel = videos[0]?.accessLevel;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a further page has a cursor of its own, and signing in changes what may be watched
  useEffect(() => {
    if (paging?.lastSeen) setPage({ items: [...viewItems, ...videos], paging });
  }, [paging?.lastSeen, accessLevel]);

  const { lastSeen, moreDataAvailable } = page.paging;
  const fetchPlaylist = () => {
    dispatch(
      ContentActions.fetchContentNextPageRequest({
        section: ContentSection.PLAYLIST,
        bucketId: getPlaylistBucketId(id),
        endpoint: Endpoints.PLAYLIST,
        sectionProps: { resultPerPage: VIDEOS_PER_PAGE, lastSeen },
        id,
      }),
    );
  };
  const shared = { isFetching, items: page.items, lastSeen, moreDataAvailable };
  switch (type) {
    case ViewType.PLAYLIST:
      return { ...shared, fetchContent: fetchPlaylist, fetchNextPage: fetchPlaylist };
    case ViewType.SEASON:
      return {
        ...shared,
        fetchContent: () => dispatch(SeasonActions.fetchRequest({ seasonId: id })),
        fetchNextPage: () => dispatch(SeasonActions.fetchNextRequest({ seasonId: id, lastSeen })),
      };
    case ViewType.RELATED:
      return related;
    default:
      return undefined;
  }
}
