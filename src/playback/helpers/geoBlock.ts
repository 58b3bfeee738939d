/*
 * Compares an access level with the geoblocked one; a missing level doesn't match.
 */
import { AccessTypes } from '../../data/content/enums';

export const isGeoBlocked = (accessLevel?: string): boolean =>
  accessLevel === AccessTypes.GEOBLOCKED;
