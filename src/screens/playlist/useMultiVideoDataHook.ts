/*
 * Gathers what the page of a playlist or season needs from the store and asks for whatever is
 * missing. Both kinds are brought into the same Collection shape, so that the code after the
 * choice need not tell them apart. Two effects share the first request: one follows the id, the
 * other watches for a playlist that nobody has asked for or that was dropped from the store.
 * Further pages go through fetchData, and the results reach the view as heroes, videos and paging
 * flags.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useMemo } from 'react';
import { useDispatch } from 'react-redux';
import { AnalyticsContext } from '../../analytics/AnalyticsContext';
import { PlaylistEvents } from '../../analytics/events/browsing';
import { removeProtectedData } from '../../analytics/removeProtectedData';
import { ContentActions } from '../../data/content/actions';
import { ContentSection, EContentType, Endpoints } from '../../data/content/enums';
import { SeasonActions } from '../../data/content/season/actions';
import { SeasonSelectors } from '../../data/content/season/selectors';
import { displayGeoblocked } from '../../data/content/sectionRequests';
import { ContentSelectors } from '../../data/content/selectors';
import { getPlaylistBucketId, transformBucketToVideoInfo } from '../../data/content/transformers';
import type { ContentItem, Id, Paging } from '../../data/content/types';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import type { RootState } from '../../store/rootReducers';
import { useStore } from '../../store/useStore';

/**
 * Sent with both season requests and with the playlist's further pages; the first playlist request
 * names no size.
 */
const VIDEOS_PER_PAGE = 20;

type Collection = {
  id: Id;
  title?: string;
  description?: string;
  coverUrl?: string;
  videos: { vods: ContentItem[]; paging?: Paging; isFetchingNext?: boolean };
};

/** The collection as the hero beside its videos; its button plays the first of them. */
function getHeroFromData(
  { id, title, description, coverUrl, videos }: Collection,
  ctaText: string,
) {
  // Undefined for an empty collection, which leaves the hero without a primary button. Otherwise
  // the link carries the video together with the collection's id as playlistId.
  const [first] = videos.vods;
  return {
    id,
    title,
    description,
    enabled: true,
    background: {
      imageUrl: coverUrl,
      gradientBottom: true,
      gradientLeft: false,
      gradientRight: false,
      gradientTop: false,
    },
    primaryButton: first && { ctaText, link: { event: { ...first, playlistId: id } } },
  };
}

/**
 * A section that is not in the store at all counts as unasked too.
 */
const isPlaylistUnasked = ({ content }: RootState) =>
  !content.sections[ContentSection.PLAYLIST]?.isAsked;

function usePlaylist(id: Id) {
  // Creates the selector once per mounted page, so two pages with different ids do not share one.
  const getInfo = useMemo(ContentSelectors.makeGetPlaylistInfoById, []);
  const { data, ...answer } = useStore((state) => getInfo(state, id));
  return { data: data as Collection | null, ...answer };
}

function useSeason(id: Id) {
  const season = useStore((state) => SeasonSelectors.getSeasonById(state, id));
  // The flags and the error belong to the season state as a whole, not to this id.
  const isFetching = useStore((state) => state.season.isFetching);
  const isFetchingNext = useStore((state) => state.season.isFetchingNext);
  const error = useStore((state) => state.season.error);
  // Memoised so that the collection remains the same object until the season or isFetchingNext
  // changes. A season without episodes gets an empty list, so the code below can rely on vods.
  const data = useMemo(
    () =>
      season
        ? ({
            ...season,
            videos: { vods: season.episodes ?? [], paging: season.paging, isFetchingNext },
          } as Collection)
        : null,
    [season, isFetchingNext],
  );
  return { data, isFetching, error };
}

/** Everything a page of one playlist or season shows. */
export function useMultiVideoDataHook({
  id,
  type,
  isFromComposedCard = false,
}: {
  id: Id;
  type: string;
  /** The page asks for its videos in any case; otherwise whoever opened it has. */
  isFromComposedCard?: boolean;
}) {
  const dispatch = useDispatch();
  const { analytics } = useContext(AnalyticsContext);
  const { translate } = useTranslate();
  const isSeason = type === EContentType.VOD_SEASON;
  // Both hooks run whatever the type is, because hooks must not be called conditionally; the
  // choice falls afterwards.
  const playlist = usePlaylist(id);
  const season = useSeason(id);
  const { data, isFetching, error } = isSeason ? season : playlist;

  const isFocused = useIsFocused();
  const isUnasked = useStore(isPlaylistUnasked);
  // A link from outside leads here without anyone having asked.
  const isMissing = isUnasked || (!data && !isFetching && !error);
  const askPlaylist = () =>
    dispatch(
      ContentActions.fetchContentRequest({
        id,
        endpoint: Endpoints.PLAYLIST,
        section: ContentSection.PLAYLIST,
      }),
    );
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each id
  useEffect(() => {
    // The playlist is asked for here only if it is not missing. A missing one is left to the next
    // effect; without that check a first visit from a composed card would send the same request
    // twice.
    if (isSeason) dispatch(SeasonActions.fetchRequest({ seasonId: id, rpp: VIDEOS_PER_PAGE }));
    else if (isFromComposedCard && !isMissing) askPlaylist();
  }, [dispatch, id, isSeason, isFromComposedCard]);

  // After an absence the store has been emptied under the page.
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer without videos is not asked again
  useEffect(() => {
    // Waits for the focus, so a page lying under another one does not ask. It runs again when
    // isUnasked changes, which covers a store emptied while the page is open. An answer that
    // merely lacks data changes none of the dependencies and so starts no loop.
    if (!isSeason && isFocused && isMissing) askPlaylist();
  }, [id, isSeason, isFocused, isUnasked]);

  // A season takes its own action and returns early; the tracking below concerns playlists alone.
  const fetchData = useCallback(() => {
    if (isSeason) {
      dispatch(SeasonActions.fetchNextRequest({ seasonId: id, rpp: VIDEOS_PER_PAGE }));
      return;
    }
    const request = {
      id,
      section: ContentSection.PLAYLIST,
      endpoint: Endpoints.PLAYLIST,
      bucketId: getPlaylistBucketId(id),
      sectionProps: { resultPerPage: VIDEOS_PER_PAGE, displayGeoblocked },
    };
    // Tracked before the dispatch, with the request passed through removeProtectedData first.
    analytics?.track(PlaylistEvents.LOAD_MORE, removeProtectedData({ playlistId: id, ...request }));
    dispatch(ContentActions.fetchContentNextPageRequest(request));
  }, [dispatch, analytics, id, isSeason]);

  // Going from 20 to 40 videos redraws the list and the hero, while a changed state within the
  // same 20 does not. Undefined before the data and 0 for an empty collection differ, so the
  // arrival of an empty one is noticed as well.
  const count = data?.videos.vods.length;
  // A new video changes the page; a new state of one of them does not.
  // biome-ignore lint/correctness/useExhaustiveDependencies: drawn anew with their number
  const vods = useMemo(() => data?.videos.vods.map(transformBucketToVideoInfo), [count, data?.id]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: drawn anew with their number
  const heroes = useMemo(
    () => (data ? [getHeroFromData(data, translate(TRANSLATION_LABELS.VIEW_ALL))] : []),
    [data?.id, count],
  );
  // videos stays empty until both the data and the transformed list exist. Its paging comes from
  // the current data even when vods is the memoised list.
  return {
    heroes,
    canPaginate: data?.videos.paging?.moreDataAvailable ?? false,
    error,
    isRefused: playlist.isRefused,
    onRetry: askPlaylist,
    title: data?.title ?? '',
    isFetching,
    videos: data && vods && { ...data.videos, vods },
    fetchData,
  };
}
