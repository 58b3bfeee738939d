import { readdirSync, readFileSync } from 'node:fs';
import builtIn from '../src/i18n/builtInTranslations.json' with { type: 'json' };
import { pairingAddress } from './phone.ts';

type Table = Record<string, string>;

const FOLDER = new URL('./labels/', import.meta.url);

/** Locale id to its texts. */
const translations: Record<string, Table> = { en_US: builtIn.translations.en_US };
for (const file of readdirSync(FOLDER)) {
  const texts: Table = JSON.parse(readFileSync(new URL(file, FOLDER), 'utf8'));
  const locale = file.replace('.json', '');
  translations[locale] = { ...translations[locale], ...texts };
}

/** The first language asked for that there is: "de-CH,de;q=0.9" reads German. */
function localeFor(languages: string) {
  for (const language of languages.split(',')) {
    const name = language.split(';')[0]?.trim().replace('-', '_') ?? '';
    if (Object.hasOwn(translations, name)) return name;
    const related = Object.keys(translations).find((one) => one.startsWith(`${name.slice(0, 2)}_`));
    if (related) return related;
  }
  return 'en_US';
}

/** The label file for the languages of a request, else the tenant's own. */
export function labelsFor(languages = '', origin = 'http://localhost') {
  const selected = localeFor(languages);
  return {
    default_locale: 'en_US',
    selected_locale: selected,
    translations: {
      [selected]: {
        // What a language lacks reads in plain English.
        ...translations.en_US,
        ...translations[selected],
        pinLoginUrl: pairingAddress(origin),
      },
    },
  };
}
