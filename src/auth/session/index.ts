/*
 * Creates the one session service that its importers share, from the app's HTTP, storage, realm
 * and cookie notification instances.
 */
import { $http } from '../../core/http/instances';
import { $realm } from '../../core/realm';
import { $storage } from '../../core/storage';
import { $cookieNotification } from '../../libraries/CookieNotification';
import { AuthenticationService } from './AuthenticationService';

export const $authentication = new AuthenticationService(
  $http,
  $storage,
  $realm,
  $cookieNotification,
);
