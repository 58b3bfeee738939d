import type { ErrorHandlingService } from '../../app/services/errorHandlingService';
import type { Logger } from '../../app/services/logger';
import type { Http } from '../../core/http/Http';
import type { Realm } from '../../core/realm/Realm';
import type { StorageProvider } from '../../core/storage/types';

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
