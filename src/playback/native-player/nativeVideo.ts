/** The device's video component as the player sees it. Imports nothing heavy. */
export type {
  NativeVideoHandle,
  NativeVideoMetadata,
  NativeVideoSource,
  NowPlaying as NowPlayingInfo,
  PlayerButtons,
  RelatedVideos,
} from '../../device/video/types';

/** The parts of the app that the player shows in a band at its bottom, by their registered names. */
export const ControlledOverlayKeys = {
  CONTROLLED_BOTTOM_OVERLAY: 'CONTROLLED_BOTTOM_OVERLAY',
  NUVRA_MESSAGING_OVERLAY: 'NUVRA_MESSAGING_OVERLAY',
} as const;

export const OverlayComponentType = { BOTTOM: 'bottom', FULL: 'full', SIDE: 'side' } as const;
