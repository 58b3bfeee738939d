import { environmentDefault, getApiKey } from '../http/apiEnvironment';
import { appVersionInfo } from '../platform/appVersion';
import { $realm } from '../realm';
import { $storage } from '../storage';
import type { StorageProvider } from '../storage/types';
import { type LoggerConfig, RemoteLogger } from './remoteLogger';

export const LoggerMessageLevels = {
  DEBUG: 'DEBUG',
  INFO: 'INFO',
  WARN: 'WARN',
  ERROR: 'ERROR',
} as const;
export type LoggerMessageLevels = (typeof LoggerMessageLevels)[keyof typeof LoggerMessageLevels];

type LogMessage = {
  message: string;
  level: LoggerMessageLevels;
  /** The error as JSON. */
  stackTrace?: string;
};

type TokenStorage = Pick<StorageProvider, 'getDecodedToken'>;

/** Tells the logging service what went wrong, and for whom. */
export class Logger extends RemoteLogger {
  constructor(
    config: LoggerConfig,
    private readonly storageService: TokenStorage,
    connection?: ConstructorParameters<typeof RemoteLogger>[1],
  ) {
    super(config, connection);
  }

  async logMessage(message: LogMessage): Promise<void> {
    // Without a session, or a store to read it from, there is still something to tell.
    const token = await this.storageService.getDecodedToken().catch(() => undefined);
    return this.log({ ...message, ip: token?.ip, location: token?.loc, userId: token?.sub });
  }
}

export const $logger = new Logger(
  {
    environment: environmentDefault,
    realm: $realm.data.name ?? '',
    apiKey: getApiKey(),
    version: appVersionInfo.appVersionInternalPrefixed,
    appName: 'TV',
  },
  $storage,
);
