/*
 * Subscribes to the error events of an HLS or DASH engine and turns them into one common shape.
 * For other handlers nothing is subscribed, and `tellsErrors` lets the caller know to rely on the
 * player's events instead.
 */
import { isDashHandler, isHlsHandler } from '../../../../tolvar/handlers/guards';
import type { StreamHandler } from '../../../../tolvar/player/types';

export type ErrorModalMessage = {
  errorType: string;
  message: string;
  /** ISO 8601. */
  timestamp: string;
  reason?: string;
};

/**
 * The receiver adds the time when the error arrives.
 */
export type ReportedError = Omit<ErrorModalMessage, 'timestamp'>;

type HlsEngine = {
  on(
    event: 'hlsError',
    listener: (event: string, data: { type: string; details: string; reason?: string }) => void,
  ): void;
};

type DashError = { code?: number; message?: string };
type DashEngine = { on(event: 'error', listener: (event: { error?: unknown }) => void): void };
type DashLibrary = { MediaPlayer?: { errors?: Record<string, unknown> } };

/**
 * Looks the code up by value in the library's error table. If 10 belongs to MANIFEST_ERROR_ID, the
 * text is 'MANIFEST_ERROR_ID - Not there'; an unlisted code, or a handler without a table, leaves
 * the message alone.
 */
function getDashMessage(handler: StreamHandler, { code, message }: DashError) {
  const library = (handler as { getDashJs?(): DashLibrary }).getDashJs?.();
  const name = Object.entries(library?.MediaPlayer?.errors ?? {}).find(
    ([, value]) => value === code,
  )?.[0];
  return name ? `${name} - ${message}` : String(message);
}

/** These engines tell more than the player hands on, such as what they recovered from. */
export const tellsErrors = (handler: StreamHandler) =>
  isHlsHandler(handler) || isDashHandler(handler);

/** For as long as the engine lives. */
export function followEngine(handler: StreamHandler, tell: (error: ReportedError) => void): void {
  if (isHlsHandler(handler)) {
    (handler.getEngine() as HlsEngine).on('hlsError', (_, { type, details, reason }) =>
      tell({ errorType: 'HLS Error', message: `${type} - ${details}`, reason }),
    );
  } else if (isDashHandler(handler)) {
    (handler.getEngine() as DashEngine).on('error', ({ error }) => {
      // Errors that are not objects with a message, such as a bare string, are skipped.
      if (!error || typeof error !== 'object' || !('message' in error)) return;
      tell({ errorType: 'Dash Error', message: getDashMessage(handler, error as DashError) });
    });
  }
}
