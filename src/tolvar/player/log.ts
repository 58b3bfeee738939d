/*
 * Builds named loggers whose four methods share one path: check the settings, prefix the name,
 * write to the configured console. No setting is kept between messages.
 */
import type { PlayerConfig } from './config';
import { LogLevels } from './enums';
import type { CreateLogger } from './types';

/** Loggers that write to the configured console, from the configured level up. */
export function createLogService(settings: () => PlayerConfig['logging']): {
  createLogger: CreateLogger;
} {
  return {
    createLogger: (name) => {
      const method =
        (level: LogLevels, write: 'debug' | 'info' | 'warn' | 'error') =>
        (message: string, ...more: unknown[]) => {
          // Read for each message, so a logger made early follows later changes of level or
          // console.
          const { console, logLevel, writeToConsole } = settings();
          if (writeToConsole && level >= logLevel) console[write](`[${name}] ${message}`, ...more);
        };
      return {
        debug: method(LogLevels.DEBUG, 'debug'),
        info: method(LogLevels.INFO, 'info'),
        warn: method(LogLevels.WARN, 'warn'),
        error: method(LogLevels.ERROR, 'error'),
      };
    },
  };
}
