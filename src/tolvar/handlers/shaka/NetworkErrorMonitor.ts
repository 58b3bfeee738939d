import { type Observable, Subject } from 'rxjs';
import type { ShakaError, ShakaPlayer } from './engine';
import { ShakaEvents } from './ShakaEvents';

/** The engine's codes for an answer with a bad status and for a request without an answer. */
const WATCHED = [1001, 1002];
const LIMIT = 5;

const isEngineError = (error: unknown): error is ShakaError =>
  typeof error === 'object' &&
  error !== null &&
  ['severity', 'category', 'code'].every((field) => field in error);

/** Tells when requests fail again and again with nothing new to play in between. */
export class NetworkErrorMonitor {
  private readonly signals = new Subject<void>();
  readonly onSustainedNetworkError: Observable<void> = this.signals;
  private readonly counts = new Map<number, number>();

  constructor(private engine: Pick<ShakaPlayer, 'addEventListener' | 'removeEventListener'>) {
    engine.addEventListener(ShakaEvents.ERROR, this.handleError);
    engine.addEventListener(ShakaEvents.SEGMENT_APPENDED, this.handleSuccess);
  }

  handleError = (event: object) => {
    const error = (event as { detail?: unknown }).detail ?? event;
    if (!isEngineError(error) || !WATCHED.includes(error.code)) return;
    const count = (this.counts.get(error.code) ?? 0) + 1;
    this.counts.set(error.code, count);
    if (count < LIMIT) return;
    this.counts.clear();
    this.signals.next();
  };

  handleSuccess = () => this.counts.clear();

  destroy = () => {
    this.engine.removeEventListener(ShakaEvents.ERROR, this.handleError);
    this.engine.removeEventListener(ShakaEvents.SEGMENT_APPENDED, this.handleSuccess);
    this.signals.complete();
  };
}
