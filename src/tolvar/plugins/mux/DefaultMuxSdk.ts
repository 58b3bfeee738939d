/*
 * Attaches the general analytics script to the element that a handler plays into. A video element
 * goes to the SDK together with the dash.js or hls.js engine behind it; a Tizen object element
 * goes to a monitor function from the config. Both paths end in setMonitoring, which tells the
 * listeners of the base class.
 */
import { isDashHandler, isHlsHandler, isTizenHandler } from '../../handlers/guards';
import type { Player } from '../../player/Player';
import type { StreamHandler } from '../../player/types';
import { isMuxVideoElement } from './guards';
import { MuxSdk } from './MuxSdk';
import type { AttachedMux, MuxGlobal, MuxMonitorOptions, MuxSettings } from './types';

const getGlobal = () => (globalThis as { mux?: MuxGlobal }).mux;

/** Watches what plays into an element of the page. */
export class DefaultMuxSdk extends MuxSdk {
  protected readonly place = 'video element';

  constructor(player: Player, handler: StreamHandler, config: MuxSettings) {
    super(player, handler, config, 'DefaultMuxSdk', {
      name: 'Mux SDK',
      url: config.muxSdkUrl,
      // An SDK handed over in the config counts as loaded, and it also wins over the global one
      // when watching starts.
      isLoaded: () => !!(config.muxSdk ?? getGlobal()),
    });
  }

  async monitor(options: MuxMonitorOptions) {
    await this.libraryLoader.loadLibrary();
    const element = this.handler.getElement();
    if (element instanceof HTMLVideoElement) this.monitorVideo(element, options);
    else if (element instanceof HTMLObjectElement && isTizenHandler(this.handler)) {
      this.monitorObject(element, options);
    } else this.logger.warn('Element not found, Mux not attached.');
  }

  private monitorVideo(element: HTMLVideoElement, options: MuxMonitorOptions) {
    const { handler } = this;
    // The engine references must be in the options before the SDK's monitor call, which is what
    // receives them.
    if (isDashHandler(handler)) options.dashjs = handler.getEngine();
    if (isHlsHandler(handler)) {
      options.hlsjs = handler.getEngine();
      options.Hls = (handler as StreamHandler & { getHlsJs(): unknown }).getHlsJs();
    }
    const sdk = this.config.muxSdk ?? getGlobal();
    if (!sdk) throw new Error('Mux SDK is not loaded on the page.');
    sdk.monitor(element, options);
    this.setMonitoring('Mux attached to media element.');
  }

  private monitorObject(element: HTMLObjectElement, options: MuxMonitorOptions) {
    // Without that function the method returns before setMonitoring, so getIsMonitoring doesn't
    // turn true and no MONITORING event follows.
    if (!this.config.monitor) {
      this.logger.warn('Missing Tizen `monitor` from the config');
      return;
    }
    const engine = this.handler.getEngine() as { getPlaybackListener(): unknown };
    options.playbackListener = engine.getPlaybackListener();
    // The source address is written onto the object element before it is handed over.
    Object.assign(element, { url: this.handler.getSourceUrl() });
    this.config.monitor(element, options);
    this.setMonitoring('Mux attached to media element.');
  }

  protected getAttached() {
    const element = this.handler.getElement();
    return isMuxVideoElement(element) ? element.mux : undefined;
  }

  /**
   * The base class calls this before it destroys the attached script, while the script can still
   * let go of its engine.
   */
  protected override detachEngine(attached: AttachedMux) {
    if (isDashHandler(this.handler)) attached.removeDashJS?.();
    if (isHlsHandler(this.handler)) attached.removeHLSJS?.();
  }
}
