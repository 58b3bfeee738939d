import { registerTestControl } from './testing';

export type DeviceLocale = { languageCode: string; countryCode: string };

let tags: readonly string[] | undefined;

const toLocale = (tag: string): DeviceLocale => {
  // A browser takes its time over the first one.
  const [, languageCode, country] = /^([a-z]{2})-([A-Z]{2})$/.exec(tag) ?? [];
  if (languageCode && country) return { languageCode, countryCode: country };
  const locale = new Intl.Locale(tag);
  // A language without a country means the one where most of its speakers live.
  const countryCode = locale.region ?? locale.maximize().region ?? 'US';
  return { languageCode: locale.language, countryCode };
};

/** The viewer's preferred locales, best first. */
export const getLocales = () => (tags ?? globalThis.navigator?.languages ?? []).map(toLocale);

export const getCountry = () => getLocales()[0]?.countryCode ?? 'US';

/** Takes language tags such as "fr-CA". */
export function setDeviceLocales(languageTags: readonly string[]) {
  tags = languageTags;
}

registerTestControl('locales', { set: setDeviceLocales });
