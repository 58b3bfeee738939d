/*
 * Turns the player's getters and plugins into plain partial records of container state. The small
 * readers each cover one subject and keep nothing between calls, apart from the volume probe,
 * whose answer is stored for the module. `readAll` runs them together over the ad state. Times go
 * another way: `readTime` also takes the previous times, so that an almost unchanged seekable
 * window can keep its old object.
 */
import { CastStates, InterceptorTypes, ReplayState } from '../player/enums';
import type { Player } from '../player/Player';
import type { Range } from '../player/types';
import {
  type AdState,
  isAdPlugin,
  isReplayPlugin,
  isSubtitlePolicyPlugin,
} from '../plugins/guards';
import type { PlayerState } from './playerState';
import type { PlayerTime } from './playerTime';

/*
 * What the player says of itself, by subject. A container that comes late reads all of it at once;
 * after that each event has its subject read again.
 */

type Read = (player: Player) => Partial<PlayerState>;

/**
 * Without media info the fallback `{}` still yields each key, so titles and images of an earlier
 * item are overwritten with undefined when the result is merged.
 */
export const readItem: Read = (player) => {
  const {
    title,
    posterUrl,
    logo,
    vodAnnotations = [],
    isAudioOnly = false,
  } = player.getMediaInfo()?.metadata ?? {};
  return { title, posterUrl, logo, vodAnnotations, isAudioOnly };
};

export const readPlayback: Read = (player) => {
  const { isReady, hasLoaded, hasPlayed, hasFailed } = player.getLoadState();
  const isBuffering = player.getIsBuffering();
  // An item counts as loading from the moment there is media info until it has loaded or failed.
  // Without the failure check, `waiting` would stay true after an error.
  const isLoading = !!player.getMediaInfo() && !hasLoaded && !hasFailed;
  // A failed player is reported as paused whatever it says itself. Buffering before the first load
  // is only `waiting`; it becomes `isRebuffering` once `hasLoaded` is true.
  return {
    isReady,
    hasLoaded,
    hasPlayed,
    hasEnded: player.getHasEnded(),
    isPaused: hasFailed || player.getIsPaused(),
    waiting: isBuffering || isLoading,
    isRebuffering: isBuffering && hasLoaded,
  };
};

/** On some devices only the viewer's own buttons change the volume. */
let isVolumeOfDevice: boolean | undefined;
function getIsReadonlyVolume() {
  // Probed on the first call and not on import, so the module loads where there is no `document`.
  // A device that ignores the assignment still reads 1 after 0.5 was set.
  if (isVolumeOfDevice === undefined) {
    const probe = document.createElement('video');
    probe.volume = 0.5;
    isVolumeOfDevice = probe.volume === 1;
  }
  return isVolumeOfDevice;
}

export const readSound: Read = (player) => ({
  volume: player.getVolume(),
  isMuted: player.getIsMuted(),
  isReadonlyVolume: getIsReadonlyVolume(),
  playbackRate: player.getPlaybackRate(),
});

export const readTracks: Read = (player) => ({
  audioTracks: player.getAudioTracks(),
  audioTrack: player.getCurrentAudioTrack(),
  textTracks: player.getTextTracks(),
  currentTextTrack: player.getCurrentTextTrack(),
  useHtmlTextTracks: player.getConfig().useHtmlTextTracks,
  isTextTrackSelectionRestricted:
    player.findPlugin(isSubtitlePolicyPlugin)?.getIsTextTrackSelectionRestricted() ?? false,
});

export const readLevels: Read = (player) => {
  const { currentLevel, currentLevelVariant, levelVariants, levels } = player.getLevelState();
  return {
    level: currentLevel,
    levelVariant: currentLevelVariant,
    levelVariants,
    levels,
    bandwidthUsage: player.getCurrentBandwidthUsage(),
  };
};

export const readQueue: Read = ({ queue }) => {
  const queueItems = queue.getItems();
  // With 3 items and index 2, 3 < 3 is false and there is no next item; an empty queue has neither
  // neighbour.
  return {
    queueItems,
    hasNextItemInQueue: queue.getIndex() + 1 < queueItems.length,
    hasPreviousItemInQueue: queue.getIndex() > 0 && queueItems.length > 0,
    isAutoplayQueueEnabled: queue.getIsAutoplayEnabled(),
  };
};

export const readCast: Read = (player) => {
  const castState = player.getCastState();
  return {
    castState,
    isCasting: castState === CastStates.CONNECTED,
    showCast: castState !== CastStates.DISABLED && castState !== CastStates.NOT_SUPPORTED,
  };
};

export const readReplay: Read = (player) => ({
  replayState: player.findPlugin(isReplayPlugin)?.getState() ?? ReplayState.NOT_AVAILABLE,
});

const NO_ADS: AdState = {
  isPlayingBreak: false,
  isPlayingClickableBreak: false,
  isBreakSkippable: false,
  breaks: [],
  clickThroughUrl: undefined,
  adIndustryIcon: undefined,
  breakStatus: undefined,
};

/**
 * Spreading undefined adds nothing, so without an ad plugin the result is a fresh copy of
 * `NO_ADS`. The `breaks` array is still shared between such copies and must not be changed in
 * place.
 */
export const readAds = (player: Player): AdState => ({
  ...NO_ADS,
  ...player.findPlugin(isAdPlugin)?.getAdState(),
});

export const readAll: Read = (player) => {
  // `breakStatus` is kept out of the container's state. The rest is a new object, which lets
  // `Object.assign` below write into it without touching `NO_ADS`.
  const { breakStatus, ...ads } = readAds(player);
  const subjects = [
    readItem,
    readPlayback,
    readSound,
    readTracks,
    readLevels,
    readQueue,
    readCast,
    readReplay,
  ];
  return Object.assign(ads, ...subjects.map((read) => read(player)));
};

/**
 * Compares rounded seconds, not distance: 9.6 and 10.4 are the same, 10.4 and 10.6 are not.
 */
const isSameSecond = (one: number, other: number) => Math.round(one) === Math.round(other);

/** A live window slides all the time; whoever shows it needs it once a second. */
function readWindow(
  player: Player,
  before: PlayerTime,
): Pick<PlayerTime, 'seekable' | 'seekableDuration'> {
  const seekable: Range = player.getSeekableRange();
  const isKept =
    isSameSecond(seekable.start, before.seekable.start) &&
    isSameSecond(seekable.end, before.seekable.end);
  // When 10.2–70.2 slides to 10.4–70.4, both ends round as before and the old range object and
  // duration are returned. At 10.6–70.6 a new range is made.
  return isKept ? before : { seekable, seekableDuration: seekable.end - seekable.start };
}

export function readTime(
  player: Player,
  before: PlayerTime,
  seekingTo?: number,
): Partial<PlayerTime> {
  const { runInterceptors } = player.getServices().interceptor;
  const toContent = (time: number) =>
    runInterceptors(InterceptorTypes.STREAM_TIME_TO_CONTENT_TIME, time);
  const { seekable, seekableDuration } = readWindow(player, before);
  const currentTime = player.getCurrentTime();
  const live = player.getIsLive();
  const canSeek = player.getCanDvr();
  // `??` lets a seek to 0 count as a target.
  const optimisticCurrentTime = seekingTo ?? currentTime;
  // Live positions are compared with a negative bound: with a tolerance of 10, -4 is at the edge
  // and -25 is not. A live stream's duration is that of its window. For `contentDuration` both
  // ends are converted before subtracting, because the interceptors map positions, not lengths.
  return {
    currentTime,
    contentTime: toContent(currentTime),
    currentDate: player.getCurrentDate(),
    optimisticCurrentTime,
    optimisticContentTime: toContent(optimisticCurrentTime),
    seekable,
    seekableDuration,
    live,
    atLiveEdge: live && currentTime >= -player.getConfig().liveToleranceSeconds,
    canSeek,
    canDvr: canSeek,
    canNudge: canSeek && !readAds(player).isPlayingBreak,
    duration: live ? seekableDuration : player.getDuration(),
    contentDuration: toContent(seekable.end) - toContent(seekable.start),
  };
}
