import type { ReactNode } from 'react';

export { default as isEqual } from 'fast-deep-equal';

export const noop = () => {};

/** Content that is costly to build is given as a function. */
export function conditionalRender(
  condition: unknown,
  content: ReactNode | (() => ReactNode),
): ReactNode {
  if (!condition) return null;
  return typeof content === 'function' ? content() : content;
}

export function getKeyFromValue(
  record: Record<string, unknown> | null | undefined,
  value: unknown,
): string | null | undefined {
  if (!record || value === null || value === undefined) return null;
  return Object.keys(record).find((key) => record[key] === value);
}

export const transformEnumToLowerCaseKeys = <Value>(record: Record<string, Value>) =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [key.toLowerCase(), value]),
  ) as Record<string, Value>;

/** Settings come as flags or as texts. */
export const toBoolean = (value: unknown) => value === true || value === 'true';

export const isNonEmptyObj = (value: unknown) =>
  Boolean(value) && !Array.isArray(value) && Object.keys(value as object).length > 0;

/** Whether a place is near the centre, the centre itself left out. */
export const inVicinityOf = (value: number, centre: number, before = 1, after = before) =>
  value !== centre && value >= centre - before && value <= centre + after;

/** Whether the on-screen keyboard is the band at the bottom, which leaves the screen in sight. */
export const isBottomKeyboard = (overlayType?: string | null) => overlayType === 'bottom';
