/*
 * Keeps the viewer's agreement in memory and in storage, and holds the banner's text once it is
 * known. init reads the stored agreement, requests the text and, where the settings want a banner,
 * listens for its arrival; texts must be set by then, or neither happens.
 */
import { $realm } from '../realm';
import type { Realm } from '../realm/Realm';
import { $storage } from '../storage';
import type { TextStorage } from '../storage/types';

const STORAGE_KEY = 'cookiePolicyAgreed';
const TEXT_KEY = 'cookieBannerText';

/** The platform's texts in the viewer's language. */
type StoredTexts = {
  request: (key: string) => void;
  read: (key: string) => string | undefined;
  subscribe: (listener: () => void) => void;
};

/** Remembers whether the viewer agreed to the cookie policy, and finds the text that asks. */
class CookieNotificationService {
  cookiePolicyAgreed = false;
  cookieBannerText?: string;
  /** Handed in by the store, which is made later. */
  texts?: StoredTexts;

  constructor(
    readonly storageService: TextStorage,
    readonly realmService: Realm,
  ) {}

  async init(): Promise<void> {
    const { withCookieBanner } = this.realmService.data.settings;
    this.cookiePolicyAgreed = await this.getAgreed();
    this.texts?.request(TEXT_KEY);
    if (withCookieBanner) this.texts?.subscribe(this.handleStoreChange);
  }

  /**
   * An arrow function, so that this survives being handed to subscribe.
   */
  handleStoreChange = (): void => {
    // The first text that isn't empty stays; later changes of the store don't replace it.
    this.cookieBannerText ||= this.texts?.read(TEXT_KEY) || undefined;
  };

  showCookieNotification(): void {
    if (this.cookieBannerText && !this.cookiePolicyAgreed) this.agreePolicy();
  }

  /**
   * Anything but the exact text true, a missing entry included, counts as not agreed.
   */
  getAgreed = async () => (await this.storageService.get(STORAGE_KEY)) === 'true';

  async setAgreed(isAgreed: boolean): Promise<void> {
    // Set before the write, so the agreement holds for this session even if storing fails.
    this.cookiePolicyAgreed = isAgreed;
    await this.storageService.set(STORAGE_KEY, String(isAgreed));
  }

  agreePolicy(): void {
    this.setAgreed(true).catch((error) => console.warn('The agreement was not stored', error));
  }
}

export const $cookieNotification = new CookieNotificationService($storage, $realm);
