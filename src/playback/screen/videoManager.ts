import type { NativeVideoHandle } from '../../device/video/types';

/** The way to the one player on screen; without one, every call is ignored. */
export const VideoManager = {
  player: null as NativeVideoHandle | null,

  setPlayerRef(player: NativeVideoHandle | null) {
    VideoManager.player = player;
  },
  seekToBeginning() {
    VideoManager.player?.seekTo(0);
  },
  /** Milliseconds since the epoch, in a live stream. */
  seekToDate(date: number) {
    VideoManager.player?.seekToDate(date);
  },
  setControlsVisibility(controls: boolean) {
    VideoManager.player?.setNativeProps({ controls });
  },
  setPaused(paused: boolean) {
    VideoManager.player?.setNativeProps({ paused });
  },
  clear() {
    VideoManager.player = null;
  },
};
