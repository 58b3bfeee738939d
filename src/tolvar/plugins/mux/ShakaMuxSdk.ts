/*
 * Attaches the Shaka variant of the analytics script to the engine instead of the page element.
 * Once the library is there and the handler still has an element, the global init function
 * receives the engine, the options and the Shaka library. An early playback error is handed over
 * separately, and setMonitoring then tells the listeners.
 */
import { isShakaHandler } from '../../handlers/guards';
import { ErrorTypes, EventTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import type { PlayerError, StreamHandler } from '../../player/types';
import { isMuxShakaPlayer } from './guards';
import { MuxSdk } from './MuxSdk';
import type { MuxMonitorOptions, MuxSettings } from './types';

type InitShakaPlayerMux = (
  engine: unknown,
  options: MuxMonitorOptions,
  shaka: unknown,
) => { loadErrorHandler(error?: unknown): void };

const getGlobal = () =>
  (globalThis as { initShakaPlayerMux?: InitShakaPlayerMux }).initShakaPlayerMux;

/** Watches Shaka, whose script sits on the engine. */
export class ShakaMuxSdk extends MuxSdk {
  protected readonly place = 'shaka player instance';

  constructor(player: Player, handler: StreamHandler, config: MuxSettings) {
    super(player, handler, config, 'ShakaMuxSdk', {
      name: 'Shaka Mux SDK',
      url: config.shakaMuxSdkUrl,
      isLoaded: () => !!getGlobal(),
    });
  }

  async monitor(options: MuxMonitorOptions) {
    await this.libraryLoader.loadLibrary();
    const { handler, player } = this;
    const init = getGlobal();
    // Rejects the promise; MuxPlugin's monitor logs the failure.
    if (!init) throw new Error('Shaka MUX SDK not available!');
    // The viewer may have left while the script was on its way.
    if (!isShakaHandler(handler) || !handler.getElement()) return;
    const shaka = (handler as StreamHandler & { getShaka(): unknown }).getShaka();
    const watch = init(handler.getEngine(), options, shaka);
    // The script hears of errors only once the stream plays.
    const { ERROR, PLAYING, HANDLER_DESTROYING } = EventTypes;
    player.once([ERROR, PLAYING, HANDLER_DESTROYING], (type, payload) => {
      // The other two event types are listened to just to end the wait: once the stream plays or
      // the handler goes, there is no early error left to hand over.
      if (type !== ERROR) return;
      const { nativeEvent, type: errorType } = payload as PlayerError;
      // An error with a native event is handed on whatever its type. One without is handed on as
      // undefined, unless it is a TOTAL_FAILURE, which is left out.
      if (nativeEvent || errorType !== ErrorTypes.TOTAL_FAILURE)
        watch.loadErrorHandler(nativeEvent);
    });
    this.setMonitoring('Mux attached to shaka player instance.');
  }

  protected getAttached() {
    const engine = isShakaHandler(this.handler) ? this.handler.getEngine() : undefined;
    return isMuxShakaPlayer(engine) ? engine.mux : undefined;
  }
}
