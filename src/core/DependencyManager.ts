import type { Http } from './http/Http';
import type { ErrorHandlingService } from './log/errorHandlingService';
import type { Logger } from './log/logger';
import type { Realm } from './realm/Realm';
import type { StorageProvider } from './storage/types';

/** What the data layer reaches of the app; filled once at start. */
export type Services = {
  httpService: Http;
  storageService: StorageProvider;
  translationService: { get: (key: string, tokens?: Record<string, string | number>) => string };
  loggerService: Logger;
  errorHandlingService: ErrorHandlingService;
  realmService: Realm;
};

let services: Services;

/** Read the services when a request is made, never while modules load: they come with the start. */
export const DependencyManager = {
  init(record: Services) {
    services = record;
  },
  get instance() {
    return services;
  },
  searchClient: () => ({}),
};
