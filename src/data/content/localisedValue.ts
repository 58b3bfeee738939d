/** A text in several languages, by locale: "en_US". */
export type LocalisedField = { localisedValues?: Record<string, string> };

/** The text of the locale, else of its language, else of whatever language comes first. */
export function getLocalisedValue(field: LocalisedField | undefined, locale: string) {
  const texts = field?.localisedValues ?? {};
  const locales = Object.keys(texts);
  const related = locales.find((name) => name.startsWith(locale.slice(0, 2)));
  const closest = [locale, related, locales[0]].map((name) => name && texts[name]);
  return closest.find((text) => text) ?? null;
}
