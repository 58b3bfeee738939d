/*
 * Builds the session that the app shares; importing it already starts reading the stored token,
 * but `connect` must still follow.
 */
import { $cookieNotification } from '../consent/cookieNotification';
import { $http } from '../http/instances';
import { $realm } from '../realm';
import { $storage } from '../storage';
import { AuthenticationService } from './AuthenticationService';

export const $authentication = new AuthenticationService(
  $http,
  $storage,
  $realm,
  $cookieNotification,
);
