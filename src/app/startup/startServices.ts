import { $http } from '../../core/http/instances';
import { $realm } from '../../core/realm';
import { $storage } from '../../core/storage';
import { DependencyManager } from '../../data/core/DependencyManager';
import { $translation } from '../../i18n/translationService';

/** Hands the app's services to the data layer, before its first request. */
export function startServices(): void {
  DependencyManager.init({
    httpService: $http,
    storageService: $storage,
    translationService: $translation,
    loggerService: console,
    errorHandlingService: {},
    realmService: $realm,
  });
}
