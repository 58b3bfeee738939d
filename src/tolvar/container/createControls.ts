/*
 * Builds the operations that components call. Most go through `withPlayer`, which looks up the
 * player at the time of the call, does nothing without one, and logs what throws or rejects. The
 * getters ask the player directly, since they have a result to return. Nudging also reads the
 * shared state, for a running break and for the target of an open seek.
 */
import { InterceptorTypes } from '../player/enums';
import type { Player } from '../player/Player';
import { isAdPlugin, isBifPlugin } from '../plugins/guards';
import type { Controls } from './controls';
import { getVideo } from './followPage';
import type { PlayerState } from './playerState';
import type { TrackedStore } from './trackedStore';

/**
 * Functions and not values, because the controls outlive a player and are made before the layer is
 * in the page.
 */
type Surroundings = {
  getPlayer(): Player | undefined;
  getLayer(): HTMLElement | undefined;
  state: TrackedStore<PlayerState>;
};

/** What broke off goes on from where it was, a live stream from where it is. */
function loadAgain(player: Player) {
  // Without media there is nothing to ask for again, and the result is undefined.
  const media = player.getMediaInfo();
  // Before anything has loaded, the current time is no place in the item, so the media is
  // requested as it was first given. An item on demand that broke off at 12 seconds is loaded with
  // `startFrom: 12`.
  const hasPlace = player.getLoadState().hasLoaded && !player.getIsLive();
  return media && player.load(hasPlace ? { ...media, startFrom: player.getCurrentTime() } : media);
}

/** Operations on whichever player the container has at the time. */
export function createControls({ getPlayer, getLayer, state }: Surroundings): Controls {
  /** What fails is logged: the viewer sees that nothing happened, and can press again. */
  const withPlayer =
    <A extends unknown[]>(operation: (player: Player, ...args: A) => unknown) =>
    (...args: A): void => {
      const player = getPlayer();
      if (!player) return;
      const log = (error: unknown) =>
        player.getServices().log.createLogger('Controls').error('An operation failed', error);
      try {
        // `Promise.resolve` takes plain results and promises alike, so a rejection ends in the
        // log. What is thrown before a promise exists goes to the `catch` below.
        Promise.resolve(operation(player, ...args)).catch(log);
      } catch (error) {
        log(error);
      }
    };

  // Interceptors may change the time on its way, for instance to leave out stitched ads.
  const toContent = (player: Player, time: number) =>
    player
      .getServices()
      .interceptor.runInterceptors(InterceptorTypes.STREAM_TIME_TO_CONTENT_TIME, time);

  return {
    play: withPlayer((player) => player.play()),
    pause: withPlayer((player) => player.pause()),
    // Buttons hand in their event.
    togglePlay: withPlayer((player) => {
      // Comes before the question of pause: after a failure there is nothing to resume, and the
      // item has to be loaded anew.
      if (player.getLoadState().hasFailed) return loadAgain(player);
      return player.getIsPaused() ? player.play() : player.pause();
    }),
    seekTo: withPlayer((player, time: number | Date) => player.seekTo(time)),
    nudge: withPlayer((player, seconds: number) => {
      // It would lead out of the ads.
      if (state.get().isPlayingBreak) return;
      // A second press counts from where the first one leads.
      const from = state.get().seekingTo ?? player.getCurrentTime();
      // The step is added in content time and the sum turned back into stream time. With an ad
      // stitched in from 100 to 130, ten seconds on from 95 are 105 in content time and 135 in the
      // stream, past the ad and not inside it.
      const { runInterceptors } = player.getServices().interceptor;
      return player.seekTo(
        runInterceptors(
          InterceptorTypes.CONTENT_TIME_TO_STREAM_TIME,
          toContent(player, from) + seconds,
        ),
      );
    }),

    getAudioTrack: () => getPlayer()?.getCurrentAudioTrack(),
    setAudioTrack: withPlayer((player, track) => player.setCurrentAudioTrack(track)),
    getTextTrack: () => getPlayer()?.getCurrentTextTrack(),
    setTextTrack: withPlayer((player, track) => player.setCurrentTextTrack(track)),
    setLevel: withPlayer((player, level, variant) => player.setCurrentLevel(level, variant)),
    setCurrentBandwidthUsage: withPlayer((player, usage) => player.setCurrentBandwidthUsage(usage)),
    setPlaybackRate: withPlayer((player, rate: number) => player.setPlaybackRate(rate)),
    setVolume: withPlayer((player, volume: number) => player.setVolume(volume)),
    toggleMute: withPlayer((player) => player.setIsMuted(!player.getIsMuted())),
    updateHtmlTextTrackDisplaySettings: withPlayer((player, change) => {
      // The settings are replaced as a whole, so the present ones are spread first. Whoever
      // subscribes to them, as `followPlayer` does, hears of the change.
      const { displaySettings } = player.getServices();
      displaySettings.next({ ...displaySettings.value, ...change });
    }),
    resetHtmlTextTrackDisplaySettings: withPlayer((player) =>
      player.getServices().displaySettings.next({}),
    ),

    getBifImage: (streamTime) => {
      // Undefined without a player or without the plug-in.
      const player = getPlayer();
      return player?.findPlugin(isBifPlugin)?.getImage(toContent(player, streamTime));
    },
    skipCurrentAd: withPlayer((player) => player.findPlugin(isAdPlugin)?.skipCurrentAd()),

    playNextQueueItem: withPlayer((player) => player.queue.next()),
    playPreviousQueueItem: withPlayer((player) => player.queue.previous()),
    toggleIsAutoplayQueueEnabled: withPlayer(({ queue }) =>
      queue.setIsAutoplayEnabled(!queue.getIsAutoplayEnabled()),
    ),

    toggleFullscreen: withPlayer(() =>
      document.fullscreenElement === getLayer()
        ? document.exitFullscreen()
        : getLayer()?.requestFullscreen(),
    ),
    requestPip: withPlayer((player) => getVideo(player)?.requestPictureInPicture()),
    exitPip: withPlayer(() => document.pictureInPictureElement && document.exitPictureInPicture()),
    startCasting: withPlayer(() => {}),
    showAirPlayTargetPicker: withPlayer(() => {}),
    getRootElement: () => getPlayer()?.getRootElement(),
  };
}
