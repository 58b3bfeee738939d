import { pageOrigin } from './pageOrigin';

/** The consent platform's script for web televisions; the page loads it when a tenant needs it. */
const SCRIPT_URL = `${pageOrigin}/consent/tv.js`;

/** The app starts without it rather than not at all. */
const PATIENCE_IN_MS = 5000;

export type ConsentScript = {
  Settings: (options: {
    key: string;
    storageLocation: string;
    version: string;
    languageCode: string;
  }) => void;
  setRemoteKeycodes: (names: Record<number, string>) => void;
  setupUI: (
    node: Element,
    mode: 'BANNER' | 'PREFERENCE',
    flag: boolean,
    onClose: () => void,
  ) => void;
  getPurposeConsentStatus: (
    purposeId: string,
    reply: (error: unknown, status: unknown) => void,
  ) => void;
};

const page = globalThis as { oneTrustTV?: ConsentScript };

export async function loadConsentScript(): Promise<ConsentScript> {
  if (!page.oneTrustTV) {
    await new Promise<void>((resolve, reject) => {
      const script = document.createElement('script');
      script.src = SCRIPT_URL;
      script.onload = () => resolve();
      const fail = () => reject(new Error(`${SCRIPT_URL} could not be loaded`));
      script.onerror = fail;
      setTimeout(fail, PATIENCE_IN_MS);
      document.head.append(script);
    });
  }
  if (!page.oneTrustTV) throw new Error('The page has no consent script');
  return page.oneTrustTV;
}

/** The element that its dialogs are drawn in. */
export function getConsentNode(id: string): Element {
  const known = document.getElementById(id);
  if (known) return known;
  const node = document.createElement('div');
  node.id = id;
  document.body.append(node);
  return node;
}

/** Between the two events the remote's keys belong to the dialog. */
export const tellNavigation = (event: 'navdisable' | 'navenable') =>
  document.dispatchEvent(new Event(event));

/** Where the consent frameworks keep their strings, by their own standard. */
export const getConsentStrings = () => ({
  tcString: localStorage.getItem('IABTCF_TCString') ?? '',
  USPrivacy: localStorage.getItem('IABUSPrivacy_String') ?? '',
});
