/*
 * Writes to the state whether the picture is, or can be, in fullscreen or picture-in-picture. One
 * function reads it all afresh, at the start and on each event, and the returned function removes
 * the listeners.
 */
import { EventTypes } from '../player/enums';
import type { Player } from '../player/Player';
import type { PlayerState } from './playerState';
import type { TrackedStore } from './trackedStore';

export function getVideo(player?: Player): HTMLVideoElement | undefined {
  // A handler may have no element yet, or one that is no video.
  const element = player?.getHandler().getElement();
  return element instanceof HTMLVideoElement ? element : undefined;
}

const PAGE_EVENTS = ['fullscreenchange', 'enterpictureinpicture', 'leavepictureinpicture'];

/** Keeps what the page does with the picture in step, until the returned function is called. */
export function followPage(
  layer: HTMLElement | null,
  player: Player | undefined,
  state: TrackedStore<PlayerState>,
): () => void {
  const tell = () => {
    // Looked up each time, because the handler's element can be created after following began.
    const video = getVideo(player);
    state.set({
      isFullscreenAllowed: !!document.fullscreenEnabled,
      isFullscreenActive: !!layer && document.fullscreenElement === layer,
      isPipSupported:
        !!document.pictureInPictureEnabled && !!video && !video.disablePictureInPicture,
      isPipActive: !!video && document.pictureInPictureElement === video,
    });
  };
  tell();
  for (const event of PAGE_EVENTS) document.addEventListener(event, tell);
  player?.on(EventTypes.HANDLER_ELEMENT_CREATED, tell);
  return () => {
    // Removal works only with the very function that was added.
    for (const event of PAGE_EVENTS) document.removeEventListener(event, tell);
    player?.off(EventTypes.HANDLER_ELEMENT_CREATED, tell);
  };
}
