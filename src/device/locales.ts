import { registerTestControl } from './testing';

export type DeviceLocale = { languageCode: string; countryCode: string };

let tags: readonly string[] | undefined;

const toLocale = (tag: string): DeviceLocale => {
  // A language without a country means the one where most of its speakers live.
  const { language, region = 'US' } = new Intl.Locale(tag).maximize();
  return { languageCode: language, countryCode: region };
};

/** The viewer's preferred locales, best first. */
export const getLocales = () => (tags ?? globalThis.navigator?.languages ?? []).map(toLocale);

export const getCountry = () => getLocales()[0]?.countryCode ?? 'US';

/** Takes language tags such as "fr-CA". */
export function setDeviceLocales(languageTags: readonly string[]) {
  tags = languageTags;
}

registerTestControl('locales', { set: setDeviceLocales });
