import {
  DelayLoadUntilDocumentActivation,
  ErrorTypes,
  EventTypes,
  InterceptorTypes,
  SourceTypes,
} from './enums';
import type { HandlerHost } from './HandlerHost';
import { errorToString } from './helpers';
import type { Playback } from './Playback';
import type { Player } from './Player';
import { detectContentType } from './sources';
import type { MediaInfo, UrlSource } from './types';

const nextTask = () => new Promise<void>((resolve) => setTimeout(resolve));

/** A page that is drawn ahead asks for nothing until it is shown. */
async function pageIsShown(signal: AbortSignal) {
  const page = globalThis.document as (Document & { prerendering?: boolean }) | undefined;
  if (!page?.prerendering) return;
  await new Promise<unknown>((resolve) => {
    page.addEventListener('prerenderingchange', resolve, { once: true, signal });
    signal.addEventListener('abort', resolve, { once: true });
  });
}

/** From the request of an item to its stream in a handler. Whatever fails ends in one error event. */
export async function startLoading(player: Player, playback: Playback, handlers: HandlerHost) {
  const { signal } = playback;
  const config = player.getConfig();
  const services = player.getServices();
  // Who asked for the item may still be about to register listeners.
  await nextTask();

  let media: MediaInfo;
  let source: UrlSource;
  try {
    media = services.interceptor.runInterceptors(InterceptorTypes.MEDIA_INFO, playback.media);
    if (
      media.source.sourceType === SourceTypes.RESOLVABLE &&
      config.delayLoadUntilDocumentActivation === DelayLoadUntilDocumentActivation.RESOLVABLE_ONLY
    ) {
      await pageIsShown(signal);
    }
    if (signal.aborted) return;
    playback.expectProgress();
    handlers.expectFirst();
    const resolved = services.interceptor.runInterceptors(
      InterceptorTypes.RESOLVED_SOURCE,
      await services.sourceManager.resolve(media.source),
    );
    if (signal.aborted) return;
    const contentType =
      resolved.contentType ?? (await detectContentType(resolved.url, config, signal));
    source = { sourceType: SourceTypes.URL, url: resolved.url, contentType };

    const handler = await handlers.provide(contentType, signal);
    if (signal.aborted) return;
    if (!handler) {
      playback.fail({
        type: ErrorTypes.TOTAL_FAILURE,
        message: `Nothing here plays "${contentType}".`,
      });
      return;
    }
    playback.follow(handler);
    player.emit(EventTypes.LOAD_START, { mediaInfo: playback.media, source: resolved });
    if (signal.aborted) return;
    const autoplay = playback.autoplay ?? media.autoplay ?? config.defaultAutoplay;
    await handler.load({ ...media, autoplay, source });
    playback.tellReady();
    // An address knows no live scale, so its handler leaves such a start to the player.
    const { startFrom } = media;
    if (typeof startFrom === 'number' && startFrom < 0) await player.seekTo(startFrom);
  } catch (error) {
    playback.fail({
      type: ErrorTypes.SOURCE_ERROR,
      message: errorToString(error),
      nativeEvent: error,
    });
  }
}
