/** Epoch milliseconds of a date text; a number is taken for such already. */
export const convertISOToUnix = (value: string | number): number => new Date(value).valueOf();

export const convertUnixToISO = (milliseconds: number): string =>
  new Date(milliseconds).toISOString();
