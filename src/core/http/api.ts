import { DependencyManager } from '../DependencyManager';
import { replaceApiVersion } from './apiHelpers';

/** The client of the platform's API, which comes with the start. */
export const http = () => DependencyManager.instance.httpService;

/** Where a path stands in one version of the API; a path alone is asked in the client's own. */
export const apiUrl = (version: string, path: string) =>
  replaceApiVersion(http().baseUrl, version) + path;
