/*
 * Gathers the facts about an item, its realm and its viewer into one record and returns what
 * removeProtectedData makes of it. The realm's own analytics key wins; the environment's key steps
 * in only when that one is null or undefined. Live or not is told twice, from separate fields:
 * videoIsLive follows item.live, while videoStreamType is 'live' for every type but VOD.
 */
import { removeProtectedData } from '../../analytics/removeProtectedData';
import { environmentDefault } from '../../core/http/apiEnvironment';
import { appVersionInfo } from '../../core/platform/appVersion';
import { Platform } from '../../core/platform/Platform';
import type { RealmData } from '../../core/realm/types';
import { EContentType } from '../../data/content/enums';
import { MuxKeys } from '../helpers/playerConstants';
import type { PlayerItem } from './types';

/**
 * Fire TV is asked first, so a device that also counts as Android TV still gets its own name. A
 * platform that fits none gets an empty string.
 */
function getPlayerName() {
  if (Platform.isFireTV) return 'Fire TV App';
  if (Platform.isAndroidTV) return 'Android TV App';
  return Platform.isTVOS ? 'Apple TV App' : '';
}

/** What the video analytics service is told of a playback. */
export const getMuxData = (
  item: PlayerItem,
  realm: RealmData,
  { user, cid }: { user?: string; cid?: string },
) =>
  removeProtectedData({
    envKey: realm.settings.videoAnalyticsKey ?? MuxKeys[environmentDefault],
    subPropertyId: realm.name,
    viewerUserId: user,
    videoId: String(item.id),
    videoDuration: item.duration,
    videoIsLive: Boolean(item.live),
    videoStreamType: item.type === EContentType.VOD ? 'on-demand' : 'live',
    videoTitle: item.title,
    playerName: getPlayerName(),
    playerVersion: appVersionInfo.appVersionInternalPrefixed,
    // The heartbeat's name for the playback, by which both can be looked up.
    correlationId: cid,
    experimentName: 'zarvi',
  });
