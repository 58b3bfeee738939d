import { BehaviorSubject, distinctUntilChanged, map, type Observable, skip } from 'rxjs';
import { LibraryState } from './enums';
import type { CreateLogger, Logger } from './types';

type Options = {
  createLogger: CreateLogger;
  /** Whether the page has the library, whoever brought it. */
  isLoaded(): boolean;
  name: string;
  url: string;
  /** Wait for `loadLibrary`; otherwise loading begins at once. */
  lazyLoadLibrary?: boolean;
};

/** Brings a library of somebody else's into the page, once. */
export class LibraryLoader {
  private readonly state: BehaviorSubject<LibraryState>;
  private readonly logger: Logger;
  private loading?: Promise<void>;

  readonly onLibraryStateChanged: Observable<{ state: LibraryState }>;

  constructor(private options: Options) {
    this.logger = options.createLogger('LibraryLoader');
    this.state = new BehaviorSubject<LibraryState>(
      options.isLoaded() ? LibraryState.LOADED : LibraryState.NOT_LOADED,
    );
    this.onLibraryStateChanged = this.state.pipe(
      distinctUntilChanged(),
      skip(1),
      map((state) => ({ state })),
    );
    // A failure is logged, and whoever needs the library will ask again.
    if (!options.lazyLoadLibrary) this.loadLibrary().catch(() => {});
  }

  getLibraryState = () => this.state.value;

  /** After a failure it may be tried again. */
  loadLibrary = (): Promise<void> => {
    if (this.options.isLoaded()) {
      this.state.next(LibraryState.LOADED);
      return Promise.resolve();
    }
    this.loading ??= this.load().finally(() => {
      this.loading = undefined;
    });
    return this.loading;
  };

  private async load() {
    const { name, url } = this.options;
    this.state.next(LibraryState.LOADING);
    const script = document.createElement('script');
    try {
      await new Promise((resolve, reject) => {
        script.onload = resolve;
        script.onerror = () => reject(new Error(`${name} could not be loaded from ${url}.`));
        script.async = true;
        script.src = url;
        document.head.append(script);
      });
      this.state.next(LibraryState.LOADED);
    } catch (error) {
      script.remove();
      this.logger.error(`Loading ${name} failed`, error);
      this.state.next(LibraryState.FAILED);
      throw error;
    }
  }
}
