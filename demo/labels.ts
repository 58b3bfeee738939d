import { readdirSync, readFileSync } from 'node:fs';
import builtIn from '../src/i18n/builtInTranslations.json' with { type: 'json' };

type Table = Record<string, string>;

const FOLDER = new URL('./labels/', import.meta.url);

/** Locale id to its texts. */
const translations: Record<string, Table> = { en_US: builtIn.translations.en_US };
for (const file of readdirSync(FOLDER)) {
  const texts: Table = JSON.parse(readFileSync(new URL(file, FOLDER), 'utf8'));
  const locale = file.replace('.json', '');
  translations[locale] = { ...translations[locale], ...texts };
}

/** The label file for a language such as "fr-FR", else the tenant's own. */
export function labelsFor(language = '', origin = '') {
  const locale = language.replace('-', '_');
  const selected = Object.hasOwn(translations, locale) ? locale : 'en_US';
  return {
    default_locale: 'en_US',
    selected_locale: selected,
    translations: {
      [selected]: {
        // What a language lacks reads in plain English.
        ...translations.en_US,
        ...translations[selected],
        // Where a second device signs this television in.
        pinLoginUrl: `${origin}/tv`,
      },
    },
  };
}
