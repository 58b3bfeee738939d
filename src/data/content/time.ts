/** Epoch milliseconds of a date text; a number is taken for such already. */
export const convertISOToUnix = (value: string | number): number => new Date(value).valueOf();

export const convertUnixToISO = (milliseconds: number): string =>
  new Date(milliseconds).toISOString();

/** How far universal time is ahead of the device's, in milliseconds. */
export const TIME_ZONE_OFFSET = new Date().getTimezoneOffset() * 60_000;

/** A premiere has begun once its time lies further back than this. */
export const VOD_LIVE_BEGINNING_THRESHOLD_MS = 30_000;
