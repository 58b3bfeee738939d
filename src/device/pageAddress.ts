/**
 * Reads the address anew at each call, and does not throw without a global `location`.
 */
export const getPageAddress = () => globalThis.location?.href ?? '';
