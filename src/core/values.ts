export { default as isEqual } from 'fast-deep-equal';

export const noop = () => {};

export const isNonEmptyObj = (value: unknown) =>
  Boolean(value) && !Array.isArray(value) && Object.keys(value as object).length > 0;

/** Whether the on-screen keyboard is the band at the bottom, which leaves the screen in sight. */
export const isBottomKeyboard = (overlayType?: string | null) => overlayType === 'bottom';
