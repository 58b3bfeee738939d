/** Where the device keeps the layout direction, so that it stands before the app starts. */
const DIRECTION_KEY = 'device:layoutDirection';

type Direction = { allowed: boolean; forced?: boolean };

function read(): Direction {
  try {
    return { allowed: true, ...JSON.parse(localStorage.getItem(DIRECTION_KEY) ?? '{}') };
  } catch {
    return { allowed: true };
  }
}

function keep(change: Partial<Direction>) {
  localStorage.setItem(DIRECTION_KEY, JSON.stringify({ ...read(), ...change }));
}

const isDeviceRTL = () => /^(ar|fa|he|ur)\b/.test(globalThis.navigator?.language ?? '');

const { allowed, forced } = read();
const isRTL = forced ?? (allowed && isDeviceRTL());

if (globalThis.document) document.documentElement.dir = isRTL ? 'rtl' : 'ltr';

/** A changed direction holds from the next start on, as on a device. */
export const I18nManager = {
  isRTL,
  doLeftAndRightSwapInRTL: false,
  getConstants: () => ({ isRTL, doLeftAndRightSwapInRTL: false }),
  allowRTL: (allowed: boolean) => keep({ allowed }),
  forceRTL: (forced: boolean) => keep({ forced }),
  swapLeftAndRightInRTL() {},
};
