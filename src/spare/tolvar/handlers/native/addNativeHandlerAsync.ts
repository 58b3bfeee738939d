import { canPlayHlsType, NATIVE_HANDLER_ID } from '../../../../tolvar/handlers/guards';
import { addConfig, handler } from '../../../../tolvar/player/config';
import { CanPlaySource } from '../../../../tolvar/player/enums';

/** Plays files, such as MP4, in the bare video element. */
export const addNativeHandlerAsync = () =>
  addConfig({
    handlers: [
      handler({
        id: NATIVE_HANDLER_ID,
        canPlayType: (type) =>
          /^(video|audio)\//i.test(type) && canPlayHlsType(type) === CanPlaySource.NO
            ? CanPlaySource.MAYBE
            : CanPlaySource.NO,
        isCanPlayTypeConclusive: false,
        loadHandler: async () => (await import('./NativeHandler')).NativeHandler,
      }),
    ],
  });
