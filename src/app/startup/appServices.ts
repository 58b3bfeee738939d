import { $http } from '../../core/http/instances';
import { $error } from '../../core/log/errorHandlingService';
import { $logger } from '../../core/log/logger';
import { $realm } from '../../core/realm';
import { $storage } from '../../core/storage';
import { $translation } from '../../i18n/translationService';

/** The app's services by the names under which the data layer asks for them. */
export const appServices = {
  httpService: $http,
  storageService: $storage,
  translationService: $translation,
  loggerService: $logger,
  errorHandlingService: $error,
  realmService: $realm,
};
