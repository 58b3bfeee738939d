import { canPlayHlsType, NATIVE_HANDLER_ID } from '../../../../tolvar/handlers/guards';
import { HtmlVideoHandlerBase } from '../../../../tolvar/handlers/HtmlVideoHandlerBase';
import { CanPlaySource, ErrorTypes } from '../../../../tolvar/player/enums';
import type { Player } from '../../../../tolvar/player/Player';
import type { MediaInfo } from '../../../../tolvar/player/types';

/** Plays an address in the bare video element. */
export class NativeHandler extends HtmlVideoHandlerBase {
  /** What elements say of HLS can't be relied on. */
  static override canPlayType(type: string): CanPlaySource {
    if (canPlayHlsType(type) !== CanPlaySource.NO) return CanPlaySource.NO;
    return document.createElement('video').canPlayType(type);
  }

  constructor(player: Player) {
    super({ id: NATIVE_HANDLER_ID, friendlyName: 'Native', player });
    this.configureEvents();
    this.init();
  }

  override init() {
    super.init();
    const element = this.getElement();
    element?.addEventListener('loadedmetadata', () => this.readySource.next({ isReady: true }));
    element?.addEventListener('error', () => {
      if (!this.mediaInfo) return;
      const { error } = element;
      const isUnplayable = error?.code === MediaError.MEDIA_ERR_SRC_NOT_SUPPORTED;
      this.emitError({
        type: isUnplayable ? ErrorTypes.TOTAL_FAILURE : ErrorTypes.SOURCE_ERROR,
        message: error?.message || 'The video element could not play the address.',
        nativeEvent: error,
      });
    });
  }

  override getEngineVersion() {
    return '';
  }
  override getEngine() {
    return this.getElement();
  }

  override async load(media: MediaInfo) {
    const element = this.getElement();
    // Other servers often allow to play a file, but not to read it, which only captions need.
    if (element) element.crossOrigin = media.textTracks?.length ? 'anonymous' : null;
    await super.load(media);
    const { url } = await this.resolveSource(media.source);
    if (!element || this.mediaInfo !== media) return;
    const isReady = this.untilReady();
    element.src = url;
    const start = this.getStartPositionFromMediaInfo();
    if (typeof start === 'number') element.currentTime = start;
    this.handleAutoplay(media.autoplay);
    await isReady;
  }

  override reset() {
    super.reset();
    const element = this.getElement();
    if (!element?.hasAttribute('src')) return;
    element.removeAttribute('src');
    element.load();
  }

  override destroy() {
    this.startDestroying();
    this.reset();
    super.destroy();
  }
}
