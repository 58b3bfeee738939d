import { ContentApi } from './api';
import { getVideoPlaybackState } from './contentUtils';
import type { EContentType } from './enums';

/** What the guide must know of an item before it plays it; nothing when it can't be fetched. */
export async function getContentInfo(id: string | number, type: EContentType) {
  try {
    const item = await ContentApi.getById({ id, type });
    const channelId = item.programmingInfo?.channelId;
    return {
      content: {
        id: item.id,
        type: item.type,
        subEvents: item.subEvents ?? [],
        state: getVideoPlaybackState(item),
        ...(channelId ? { channelId: String(channelId) } : {}),
      },
    };
  } catch (error) {
    console.warn('>>>zop-brevan:content:getContentInfo:err', error);
    return undefined;
  }
}
