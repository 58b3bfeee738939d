/*
 * Turns the stored keys of a session's neighbours back into items, either as a record with the
 * loading state or as one list around the current item. The plain selectors build their result
 * afresh, while those from the `make` functions hold on to the last one, so a consumer should make
 * its selector once and keep it.
 */
import { getContentArrayByIds } from '../../content/lookup';
import type { ContentItem, ContentState, Id } from '../../content/types';
import { memoiseLast } from '../../core/memoiseLast';
import { initialSingleState, type SingleUpNextState, type UpNextState } from './reducer';

type State = { content: ContentState; upNext: UpNextState };

/**
 * One shared array, so that an empty play list is the same reference at each call.
 */
const NONE: ContentItem[] = [];

const getSessionData = (state: State, sessionId: Id): SingleUpNextState =>
  state.upNext[sessionId] ?? initialSingleState;

const toData = (
  { error, isFetching, playlistId, videoId }: SingleUpNextState,
  sessionId: Id,
  precedingVods: ContentItem[],
  followingVods: ContentItem[],
) => ({ error, followingVods, isFetching, playlistId, precedingVods, sessionId, videoId });

export type UpNextData = ReturnType<typeof toData>;

/**
 * The plain selector leaves `build` at its default; the `make` variant passes a memoised one, so
 * both share the same lookups.
 */
function selectData(state: State, sessionId: Id, build = toData) {
  const data = getSessionData(state, sessionId);
  const precedingVods = getContentArrayByIds(state, data.precedingIds);
  return build(data, sessionId, precedingVods, getContentArrayByIds(state, data.followingIds));
}

const getUpNextData = (state: State, sessionId: Id) => selectData(state, sessionId);

const toPlayList = (before: ContentItem[], current: ContentItem, after: ContentItem[]) => [
  ...before,
  current,
  ...after,
];

/** The item playing among its neighbours, in play order. */
function selectPlayList(state: State, sessionId: Id, build = toPlayList): ContentItem[] {
  const { precedingIds, followingIds, videoId } = getSessionData(state, sessionId);
  // Only stored VOD items are found: video 1004 is looked up as `VOD.1004`, and without such an
  // entry the list is empty, even if neighbours are known.
  const current = videoId ? state.content.contents[`VOD.${videoId}`] : undefined;
  // A current item without neighbours gives an empty list, not a list of one.
  if (!current || !(precedingIds.length || followingIds.length)) return NONE;
  return build(
    getContentArrayByIds(state, precedingIds),
    current,
    getContentArrayByIds(state, followingIds),
  );
}

const getUpNextDataFormatted = (state: State, sessionId: Id) => selectPlayList(state, sessionId);

export const UpNextSelectors = {
  getSessionData,
  getUpNextData,
  getUpNextDataFormatted,
  // These stay the same record until something in them changes.
  makeGetUpNextData: () => {
    // Each selector gets a memory of its own, so two consumers with different sessions don't push
    // out each other's last result.
    const build = memoiseLast(toData);
    return (state: State, sessionId: Id) => selectData(state, sessionId, build);
  },
  makeGetUpNextDataFormatted: () => {
    const build = memoiseLast(toPlayList);
    return (state: State, sessionId: Id) => selectPlayList(state, sessionId, build);
  },
};
