/*
 * Asks the service for the videos before and after a given one, at a path that depends on which
 * ids the request has.
 */
import { parsedAnswer } from '../../../core/http/answers';
import { apiUrl, http } from '../../../core/http/api';
import type { AdjacentVods, UpNextRequest } from './actions';

/** Enough for the row of episodes below the picture. */
const DEFAULT_SIZE = 20;

/**
 * The first match decides, and a watchlist counts only with its owner: video 5 with watchlist 7
 * but no owner is asked for at `/vod/5/adjacent`.
 */
function getPath({ playlistId, videoId, watchlistId, watchlistOwnerId }: UpNextRequest) {
  if (playlistId) return { version: 'v4', path: `/playlist/${playlistId}/adjacentTo/${videoId}` };
  if (watchlistId && watchlistOwnerId) {
    const path = `/user/watchlist/${watchlistOwnerId}/${watchlistId}/adjacentTo/${videoId}`;
    return { version: 'v3', path };
  }
  return { version: 'v4', path: `/vod/${videoId}/adjacent` };
}

function getUpNext(request: UpNextRequest): Promise<AdjacentVods> {
  const { version, path } = getPath(request);
  const queryParams = { size: String(request.size ?? DEFAULT_SIZE) };
  return parsedAnswer(http().get(apiUrl(version, path), { queryParams }));
}

export const UpNextApi = { getUpNext };
