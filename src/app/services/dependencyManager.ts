import { $http } from '../../core/http/instances';
import { $realm } from '../../core/realm';
import { $storage } from '../../core/storage';
import { $translation } from '../../i18n/translationService';
import { $error } from './errorHandlingService';
import { $logger } from './logger';

/** The app's services by the names under which the data layer asks for them. */
export const DM = {
  httpService: $http,
  storageService: $storage,
  translationService: $translation,
  loggerService: $logger,
  errorHandlingService: $error,
  realmService: $realm,
};
