import type { Http } from '../http/Http';
import { localeId } from '../localeId';
import { StorageKeys, type StorageProvider } from '../storage/types';
import { getLanguageFont } from './fonts';
import { transform } from './transform';
import type { RealmData, RealmSettings, RealmTheme } from './types';

type RealmListener = { notifyRealmChange: () => void };

type RealmOptions = {
  name?: string;
  /** Finds the tenant by the app's host when it has no name. */
  hostname?: string;
  storageProvider: StorageProvider;
  http: Http;
  defaultDataRaw: RealmSettings;
  defaultTheme: RealmTheme;
  /** Whether fonts and languages follow each new record. */
  useDynamicFonts?: boolean;
  defaultLocale?: string;
  shouldBypassStorageService?: boolean;
};

/** The settings of the one tenant a build serves: as they come, and as screens read them. */
export class Realm {
  static readonly KEY_ROOT = '_REALM_SERVICE';
  static readonly KEY_DATA = 'KEY_DATA';
  static readonly KEY_DATA_RAW = 'KEY_DATA_RAW';
  static readonly KEY_LAST_UPDATED = 'KEY_LAST_UPDATED';
  static readonly KEY_LOCALE = 'KEY_LOCALE';

  http: Http;
  readonly path: string;
  readonly listeners = new Set<RealmListener>();
  readonly defaultRealmData: RealmSettings;

  #storage: StorageProvider;
  #defaultTheme: RealmTheme;
  #useDynamicFonts: boolean;
  #shouldBypassStorageService: boolean;
  #activeLocale: string;
  #data: RealmData;
  #dataRaw: RealmSettings;
  #lastUpdated: number | null = null;

  constructor(options: RealmOptions) {
    const { name, hostname, defaultDataRaw, defaultTheme } = options;
    if (!name && !hostname) throw new Error('Either realm name or app hostname must be provided.');
    this.path = name ? `realm/${name}` : `domain/${hostname}`;
    this.http = options.http;
    this.defaultRealmData = defaultDataRaw;
    this.#storage = options.storageProvider;
    this.#defaultTheme = defaultTheme;
    this.#useDynamicFonts = options.useDynamicFonts ?? true;
    this.#shouldBypassStorageService = options.shouldBypassStorageService ?? false;
    this.#activeLocale = options.defaultLocale || 'en_US';
    this.#dataRaw = defaultDataRaw;
    this.#data = this.#transform(defaultDataRaw);
  }

  get data() {
    return this.#data;
  }

  get dataRaw() {
    return this.#dataRaw;
  }

  get lastUpdated() {
    return this.#lastUpdated;
  }

  /** The value at a path such as "settings.NAVBAR_POSITION". */
  getDataRawForKey(path: string): unknown {
    let value: unknown = this.#dataRaw;
    for (const member of path.split('.')) {
      if (!value) break;
      value = (value as Record<string, unknown>)[member];
    }
    return value;
  }

  addListener(listener: RealmListener) {
    this.listeners.add(listener);
  }

  removeListener(listener: RealmListener) {
    this.listeners.delete(listener);
  }

  /** Asks the service for the settings now in force. */
  async fetch(): Promise<RealmData> {
    const token = await this.#storage.get(StorageKeys.AUTH_TOKEN);
    const answer = await this.http.get<RealmSettings>(`/realm-settings/${this.path}`, {
      useAuth: Boolean(token),
      headers: { 'Accept-Language': this.#activeLocale },
    });
    if (!answer) throw new Error('The realm settings service did not answer');
    return this.processRawData(answer.parsedData);
  }

  async processRawData(dataRaw: RealmSettings): Promise<RealmData> {
    return this.update(this.#transform(dataRaw), dataRaw);
  }

  async update(data: RealmData, dataRaw: RealmSettings): Promise<RealmData> {
    const { theme, languages } = this.#data;
    this.#dataRaw = dataRaw;
    this.#data = this.#useDynamicFonts
      ? data
      : { ...data, theme: { ...data.theme, fonts: theme.fonts }, languages };
    await this.refreshCache();
    return this.#data;
  }

  /** Follows a change of the app's language with the fonts it is written in. */
  async updateFonts(languageCode: string, languageRegion: string): Promise<void> {
    this.#activeLocale = localeId(languageCode, languageRegion);
    this.#data.theme.fonts = getLanguageFont({
      realmDataRaw: this.#useDynamicFonts ? this.#dataRaw : this.defaultRealmData,
      languageCode,
      languageRegion,
      theme: this.#defaultTheme,
    });
    await this.refreshCache();
  }

  /** Writes the cache and tells the listeners, who need the new settings even when it can't be. */
  async refreshCache(): Promise<void> {
    if (!this.#shouldBypassStorageService) {
      try {
        await this.#storage.set(
          Realm.KEY_ROOT,
          JSON.stringify({
            [Realm.KEY_DATA]: this.#data,
            [Realm.KEY_LAST_UPDATED]: Date.now(),
            [Realm.KEY_DATA_RAW]: this.#dataRaw,
            [Realm.KEY_LOCALE]: this.#activeLocale,
          }),
        );
      } catch (error) {
        console.warn('The realm settings could not be cached', error);
      }
    }
    this.#notify();
  }

  /**
   * Goes on without an answer of the service: with the settings cached last, in whatever language
   * that was, or with those in force where none can be read.
   */
  async restore(): Promise<RealmData> {
    try {
      const stored = await this.#storage.get(Realm.KEY_ROOT);
      if (stored) return await this.processRawData(JSON.parse(stored)[Realm.KEY_DATA_RAW]);
    } catch (error) {
      console.warn('The cached realm settings could not be read', error);
    }
    return this.processRawData(this.#dataRaw);
  }

  /** Takes over the cached settings; gives whether there were any for this language. */
  async hydrate(): Promise<boolean> {
    const stored = await this.#storage.get(Realm.KEY_ROOT);
    if (!stored) return false;
    const record = JSON.parse(stored);
    if (record[Realm.KEY_LOCALE] !== this.#activeLocale) return false;
    this.#data = record[Realm.KEY_DATA] || this.#data;
    this.#lastUpdated = record[Realm.KEY_LAST_UPDATED] || this.#lastUpdated;
    this.#dataRaw = record[Realm.KEY_DATA_RAW] || this.#dataRaw;
    this.#notify();
    return true;
  }

  #transform(dataRaw: RealmSettings) {
    return transform(dataRaw, this.#defaultTheme, this.#activeLocale);
  }

  #notify() {
    for (const listener of this.listeners) listener.notifyRealmChange();
  }
}
