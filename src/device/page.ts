/** The page that web televisions run the app in. */

/**
 * Calls the handler for each such key event until the returned function is called. One that hears
 * them first can keep them from all others.
 */
export function addKeyListener(
  type: 'keydown' | 'keyup',
  handler: (event: KeyboardEvent) => void,
  { isFirst = false } = {},
): () => void {
  window.addEventListener(type, handler, isFirst);
  return () => window.removeEventListener(type, handler, isFirst);
}

/** Calls the handler each time the viewer comes back to the page, until the returned function is called. */
export function onPageFocus(handler: () => void): () => void {
  window.addEventListener('focus', handler);
  return () => window.removeEventListener('focus', handler);
}

export const hasNodeWithContent = (id: string) =>
  Boolean(document.getElementById(id)?.hasChildNodes());

export const removeNode = (id: string) => document.getElementById(id)?.remove();

export const getPageAddress = () => globalThis.location?.href ?? '';

export const openPage = (address: string) => window.location.assign(address);

type SamsungPage = {
  tizen?: { tvinputdevice?: { registerKeyBatch?(names: readonly string[]): void } };
};

/** Asks a Samsung television for keys of the remote that it keeps to itself. */
export const registerTizenKeys = (names: readonly string[]) =>
  (globalThis as SamsungPage).tizen?.tvinputdevice?.registerKeyBatch?.(names);

/** How far from the left a mouse event lies in the element that hears of it: 0 to 1. */
export function getPointedShare(event: unknown): number | undefined {
  const { clientX, currentTarget } = (event ?? {}) as Partial<MouseEvent>;
  const box = (currentTarget as Element | null | undefined)?.getBoundingClientRect?.();
  return box?.width && clientX !== undefined ? (clientX - box.left) / box.width : undefined;
}
