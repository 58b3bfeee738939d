import { type Http, REQUEST_TIMEOUT_MS } from '../core/http/Http';
import type { StorageProvider } from '../core/storage/types';
import { getFormattedLabel, type LabelTokens } from './format';

export type LabelTable = Record<string, string>;

/** What the back end sends, and what the built-in file holds. */
export type LabelFile = {
  default_locale: string;
  selected_locale: string;
  translations: Record<string, LabelTable>;
};

type TranslationListener = { notifyTranslationChange: () => void };

type TranslationOptions = {
  storageProvider: StorageProvider;
  http: Http;
  shouldBypassStorageService?: boolean;
};

/** Whether the file holds the texts of the language it selects; an error page, say, holds none. */
export const isLabelFile = (file: unknown): file is LabelFile => {
  const { selected_locale: locale, translations } = (file ?? {}) as Partial<LabelFile>;
  return Boolean(locale && translations?.[locale]);
};

/** Holds the label texts of one locale and answers every lookup of a label key. */
export class Translation {
  static readonly KEY_ROOT = '_LABEL_SERVICE';
  static readonly KEY_DEFAULT_LOCALE = 'DEFAULT_LOCALE';
  static readonly KEY_LAST_UPDATED = 'LAST_UPDATED';
  static readonly KEY_SELECTED_LOCALE = 'SELECTED_LOCALE';
  static readonly KEY_SERIALISED_TRANSLATIONS = 'SERIALISED_TRANSLATIONS';

  readonly listeners = new Set<TranslationListener>();

  #options: TranslationOptions;
  #defaultLocale: string | null = null;
  #selectedLocale: string | null = null;
  #lastUpdated: number | null = null;
  #labels: LabelTable = {};
  #isFallback = false;

  constructor(options: TranslationOptions) {
    this.#options = options;
  }

  get defaultLocale() {
    return this.#defaultLocale;
  }

  get selectedLocale() {
    return this.#selectedLocale;
  }

  get lastUpdated() {
    return this.#lastUpdated;
  }

  get labels() {
    return this.#labels;
  }

  /** Whether the labels only stand in for those that the service did not give. */
  get isFallback() {
    return this.#isFallback;
  }

  addListener(listener: TranslationListener) {
    this.listeners.add(listener);
  }

  removeListener(listener: TranslationListener) {
    this.listeners.delete(listener);
  }

  /** The text of a key; a missing one shows as "__##key##__". */
  get(key: string, tokens: LabelTokens = {}): string {
    const missing = `__##${key}##__`;
    const text = Object.hasOwn(this.#labels, key) ? this.#labels[key] : undefined;
    if (Object.keys(tokens).length === 0) return text ?? missing;
    return getFormattedLabel(text || missing, tokens);
  }

  /** Asks the back end for the labels; the present ones stay unless a usable table comes. */
  async fetch(locale?: string): Promise<LabelTable> {
    const result = await this.#options.http.get('/label', {
      // The start may wait for it.
      timeout: REQUEST_TIMEOUT_MS,
      ...(locale && { headers: { 'Accept-Language': locale } }),
    });
    const file: unknown = result?.parsedData;
    if (!isLabelFile(file)) throw new Error('The answer to the label request holds no labels');
    return this.update(file);
  }

  async update(file: LabelFile): Promise<LabelTable> {
    this.#apply(file);
    this.#isFallback = false;
    if (!this.#options.shouldBypassStorageService) {
      await this.#options.storageProvider.set(
        Translation.KEY_ROOT,
        JSON.stringify({
          [Translation.KEY_DEFAULT_LOCALE]: file.default_locale,
          [Translation.KEY_LAST_UPDATED]: Date.now(),
          [Translation.KEY_SELECTED_LOCALE]: file.selected_locale,
          [Translation.KEY_SERIALISED_TRANSLATIONS]: file.translations,
        }),
      );
    }
    this.#notify();
    return this.#labels;
  }

  /** Applies a file that must not take the place of the viewer's cached one. */
  applyFallback(file: LabelFile) {
    this.#apply(file);
    this.#isFallback = true;
    this.#notify();
  }

  /** Loads the cached labels; gives false when there are none. */
  async hydrate(): Promise<boolean> {
    const stored = await this.#options.storageProvider.get(Translation.KEY_ROOT);
    if (!stored) return false;
    const record = JSON.parse(stored);
    this.#defaultLocale = record[Translation.KEY_DEFAULT_LOCALE] || this.#defaultLocale;
    this.#lastUpdated = record[Translation.KEY_LAST_UPDATED] || this.#lastUpdated;
    this.#selectedLocale = record[Translation.KEY_SELECTED_LOCALE] || this.#selectedLocale;
    const translations = record[Translation.KEY_SERIALISED_TRANSLATIONS];
    if (translations) {
      this.#labels = this.getSelectedLabels(translations, this.#selectedLocale);
    }
    this.#notify();
    return true;
  }

  getSelectedLabels(
    translations?: Record<string, LabelTable> | null,
    locale?: string | null,
  ): LabelTable {
    return (locale && translations?.[locale]) || {};
  }

  #apply(file: LabelFile) {
    this.#defaultLocale = file.default_locale;
    this.#selectedLocale = file.selected_locale;
    this.#labels = this.getSelectedLabels(file.translations, file.selected_locale);
  }

  #notify() {
    for (const listener of this.listeners) listener.notifyTranslationChange();
  }
}
