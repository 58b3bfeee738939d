/** Where the consent to the first purpose, storing on the device, stands in the IAB's bit string. */
const STORAGE_BIT = 152;
const BITS_PER_LETTER = 6;
const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

function allowsStorage(tcString: string): boolean {
  const value = LETTERS.indexOf(tcString.charAt(Math.floor(STORAGE_BIT / BITS_PER_LETTER)) || ' ');
  const shift = BITS_PER_LETTER - 1 - (STORAGE_BIT % BITS_PER_LETTER);
  return value >= 0 && ((value >> shift) & 1) === 1;
}

/** "1YYN": the third letter tells whether the viewer has objected to the sale of data. */
const hasOptedOut = (privacy: string) => privacy.charAt(2).toUpperCase() === 'Y';

/** Whether the viewer lets ads store something. A missing string says nothing against it. */
export const isConsentTrackingEnabled = (tcString = '', privacy = '') =>
  (!tcString || allowsStorage(tcString)) && !hasOptedOut(privacy);
