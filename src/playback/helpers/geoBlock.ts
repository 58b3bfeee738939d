import { AccessTypes } from '../../data/content/enums';

export const isGeoBlocked = (accessLevel?: string): boolean =>
  accessLevel === AccessTypes.GEOBLOCKED;

/** Local stations show what is blocked here. */
export const shouldShowBroadcasters = (accessLevel?: string, broadcasters?: readonly unknown[]) =>
  isGeoBlocked(accessLevel) && Boolean(broadcasters?.length);

export const shouldShowBroadcastersNotAvailable = (
  accessLevel?: string,
  broadcasters?: readonly unknown[],
) => isGeoBlocked(accessLevel) && !broadcasters?.length;
