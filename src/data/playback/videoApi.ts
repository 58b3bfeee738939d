import { parsedAnswer } from '../../core/http/answers';
import { apiUrl, http } from '../../core/http/api';
import { getContentEndpoint } from '../content/contentUtils';
import { EContentType } from '../content/enums';
import { isContentTypeLive } from '../content/predicates';
import type { Id } from '../content/types';
import type { PlaybackInfo } from './videoTransformers';

/** How much of an item's playback the service is to tell with it. */
export const IncludePlaybackDetailsType = { NONE: 'NONE', URL: 'URL', ALL: 'ALL' } as const;
export type IncludePlaybackDetailsType =
  (typeof IncludePlaybackDetailsType)[keyof typeof IncludePlaybackDetailsType];

/** Why a session has nothing to play. Zero is an error too. */
export enum VideoError {
  NO_ACCESS = 0,
  NO_HLS_URL = 1,
}

/** The whole of a live stream, not only what comes from now on. */
const LIVE_SUFFIX = '&dvr=true';

function getStreamUrl(id: Id, type: EContentType): string {
  const path = `${getContentEndpoint(type, 'getPlaybackUrl')}/${id}`;
  const isVod = type === EContentType.VOD || type === EContentType.VOD_VIDEO;
  return isVod ? apiUrl('v3', path) : path;
}

async function fetchCallback(id: Id, type: EContentType): Promise<string> {
  const { playerUrlCallback } = await parsedAnswer<{ playerUrlCallback?: string }>(
    http().get(getStreamUrl(id, type)),
  );
  if (!playerUrlCallback) throw new Error('The service knows no streams of the item');
  return playerUrlCallback;
}

/** Where the streams of an item are; null when that can't be found out. */
async function getPlaybackInfo(
  { id, type }: { id: Id; type: EContentType },
  playerUrlCallback?: string,
): Promise<PlaybackInfo | null> {
  try {
    const url = playerUrlCallback || (await fetchCallback(id, type));
    const suffix = isContentTypeLive(type) ? LIVE_SUFFIX : '';
    return (await parsedAnswer<PlaybackInfo>(http().fetch(url + suffix, {}))) ?? null;
  } catch (error) {
    console.debug('>>>zop-brevan:video:api:getPlaybackInfo:err', error);
    return null;
  }
}

export const VideoApi = { getPlaybackInfo };
