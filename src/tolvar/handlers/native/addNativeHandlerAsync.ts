/*
 * Registers the plain video element as a player for media files, loaded on demand.
 */
import { addConfig, handler } from '../../player/config';
import { CanPlaySource } from '../../player/enums';
import { canPlayHlsType, NATIVE_HANDLER_ID } from '../guards';

/** Plays files, such as MP4, in the bare video element. */
export const addNativeHandlerAsync = () =>
  addConfig({
    handlers: [
      handler({
        id: NATIVE_HANDLER_ID,
        // For example, video/mp4 gives MAYBE, while application/dash+xml gives NO, as does a type
        // that the HLS check accepts.
        canPlayType: (type) =>
          /^(video|audio)\//i.test(type) && canPlayHlsType(type) === CanPlaySource.NO
            ? CanPlaySource.MAYBE
            : CanPlaySource.NO,
        isCanPlayTypeConclusive: false,
        loadHandler: async () => (await import('./NativeHandler')).NativeHandler,
      }),
    ],
  });
