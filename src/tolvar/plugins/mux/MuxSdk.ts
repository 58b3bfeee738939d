import { type Observable, Subject } from 'rxjs';
import { LibraryLoader } from '../../player/LibraryLoader';
import type { Player } from '../../player/Player';
import type { Logger, StreamHandler } from '../../player/types';
import type { AttachedMux, MuxData, MuxMonitorOptions, MuxSettings } from './types';

type Script = { name: string; url: string; isLoaded(): boolean };

/** The analytics service's script, as it watches one handler. */
export abstract class MuxSdk {
  readonly libraryLoader: LibraryLoader;
  /** Tells each time the script has been attached. */
  readonly onMonitoring: Observable<undefined>;
  protected readonly logger: Logger;
  private readonly starts = new Subject<undefined>();
  private isMonitoring = false;

  constructor(
    protected player: Player,
    protected handler: StreamHandler,
    protected config: MuxSettings,
    loggerName: string,
    script: Script,
  ) {
    const { createLogger } = player.getServices().log;
    this.logger = createLogger(loggerName);
    this.onMonitoring = this.starts.asObservable();
    const { lazyLoadLibrary } = config;
    this.libraryLoader = new LibraryLoader({ createLogger, lazyLoadLibrary, ...script });
  }

  /** Fails when the script can't be had. */
  abstract monitor(options: MuxMonitorOptions): Promise<void>;

  /** What the script has left on the element or engine. */
  protected abstract getAttached(): AttachedMux | undefined;

  /** Where the script sits, for the log. */
  protected abstract readonly place: string;

  protected setMonitoring(message: string) {
    this.logger.info(message);
    this.isMonitoring = true;
    this.starts.next(undefined);
  }

  getIsMonitoring(): boolean {
    return this.isMonitoring;
  }

  /** Whether the script was told. */
  emit(event: string, data?: MuxData): boolean {
    const attached = this.getAttached();
    if (!attached) return false;
    this.logger.debug(`Emitting '${event}' event.`);
    attached.emit(event, data);
    return true;
  }

  /** Whether there was a script to detach. */
  destroy(): boolean {
    const attached = this.getAttached();
    if (!attached) return false;
    this.detachEngine(attached);
    this.logger.debug(`Destroying the mux instance on the ${this.place}.`);
    attached.destroy();
    this.isMonitoring = false;
    return true;
  }

  protected detachEngine(_attached: AttachedMux): void {}
}
