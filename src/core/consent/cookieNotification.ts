import { TextActions, TextSelector } from '../../data/content/text/text';
import { getStore } from '../../store';
import { Platform } from '../platform/Platform';
import { $realm } from '../realm';
import type { Realm } from '../realm/Realm';
import { $storage } from '../storage';
import type { TextStorage } from '../storage/types';

const STORAGE_KEY = 'cookiePolicyAgreed';
const TEXT_KEY = 'cookieBannerText';

/** Remembers whether the viewer agreed to the cookie policy, and finds the text that asks. */
export class CookieNotificationService {
  cookiePolicyAgreed = false;
  cookieBannerText?: string;

  constructor(
    readonly storageService: TextStorage,
    readonly realmService: Realm,
  ) {}

  async init(): Promise<void> {
    const { withCookieBanner } = this.realmService.data.settings;
    this.cookiePolicyAgreed = await this.getAgreed();
    const store = getStore();
    store?.dispatch(TextActions.fetchRequest([TEXT_KEY]));
    if (withCookieBanner) store?.subscribe(this.handleStoreChange);
  }

  handleStoreChange = (): void => {
    const state = getStore()?.getState();
    if (this.cookieBannerText || !state) return;
    this.cookieBannerText =
      TextSelector.getTextByKey(state, Platform.locale(), TEXT_KEY) || undefined;
  };

  showCookieNotification(): void {
    if (this.cookieBannerText && !this.cookiePolicyAgreed) this.agreePolicy();
  }

  getAgreed = async () => (await this.storageService.get(STORAGE_KEY)) === 'true';

  async setAgreed(isAgreed: boolean): Promise<void> {
    this.cookiePolicyAgreed = isAgreed;
    await this.storageService.set(STORAGE_KEY, String(isAgreed));
  }

  agreePolicy(): void {
    this.setAgreed(true).catch((error) => console.warn('The agreement was not stored', error));
  }
}

export const $cookieNotification = new CookieNotificationService($storage, $realm);
