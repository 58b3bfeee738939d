/*
 * Holds the storage keys, header names, paths and methods that the HTTP client and its steps must
 * spell alike.
 */
import { StorageKeys } from '../storage/types';

/** Keys of the store under which tokens and identity stand. */
export const AUTH_TOKEN_KEY = StorageKeys.AUTH_TOKEN;
export const REFRESH_TOKEN_KEY = StorageKeys.REFRESH_TOKEN;
export const API_KEY = StorageKeys.API_KEY;
export const REALM_KEY = StorageKeys.REALM;
export const DEVICE_ID_KEY = 'device-id';

export const APPLICATION_JSON = 'application/json';
export const NUVRA_APP_HEADER = 'nuvra';
/**
 * Matched against the end of an address to keep token calls from renewing a token for themselves.
 */
export const REFRESH_TOKEN_PATH = '/token/refresh';
export const GUEST_CHECK_IN_PATH = '/login/guest/checkin';

/**
 * Headers are merged as plain objects, so a name in other letter case would stand beside the first
 * instead of replacing it.
 */
export const HTTPHeaders = {
  ACCEPT: 'Accept',
  ACCEPT_LANGUAGE: 'Accept-Language',
  API_KEY: 'x-api-key',
  APP: 'app',
  APP_VERSION: 'x-app-var',
  AUTHORIZATION: 'Authorization',
  CONTENT_TYPE: 'Content-Type',
  DATE: 'Date',
  DEVICE_ID: 'x-device-id',
  REALM: 'Realm',
} as const;

export const HTTPContentTypes = {
  JSON: APPLICATION_JSON,
  FORM_DATA: 'multipart/form-data',
} as const;

export const METHODS = {
  get: 'GET',
  post: 'POST',
  put: 'PUT',
  patch: 'PATCH',
  delete: 'DELETE',
} as const;
