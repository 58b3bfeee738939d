/*
 * Reshapes the tenant settings as the service sends them into the record that screens read.
 * `transform` first makes sure of the two parts it cannot do without, then fills the result from
 * the tables in `settingsTables`: `pick` renames keys through a table, while `pickSwitches` keeps
 * the names. Colours fall back to the default theme one at a time, and `getLanguageFont` settles
 * the fonts from the two halves of the locale. Lists and nested objects such as `domains` are
 * handed on uncopied, so changing them in the result also changes `raw`.
 */
import { getLanguageFont } from './fonts';
import {
  DEVICE_NAMESPACES,
  IMAGE_KEYS,
  RENAMED_SWITCHES,
  SETTINGS_KEYS,
  SWITCHES,
} from './settingsTables';
import type { RealmColors, RealmData, RealmSettings, RealmTheme, TenantSettings } from './types';

/** A record with the table's names and, under each, what the source holds under the table's key. */
const pick = <Table extends Record<string, keyof Source>, Source extends object>(
  source: Source,
  table: Table,
) =>
  Object.fromEntries(Object.entries(table).map(([name, key]) => [name, source[key]])) as {
    [Name in keyof Table]: Source[Table[Name]];
  };

const pickSwitches = (raw: RealmSettings) =>
  Object.fromEntries(SWITCHES.map((name) => [name, raw[name]])) as Pick<
    RealmSettings,
    (typeof SWITCHES)[number]
  >;

/**
 * `||` lets an empty text fall back as well as a missing one. The splash colour has two keys: with
 * SPLASH_BACKGROUND_COLOR empty and SPLASH_BG_COLOR "#111" it is "#111", and the default counts
 * only when both are empty.
 */
const toColors = (settings: TenantSettings, fallback: RealmColors): RealmColors => ({
  primary: settings.PRIMARY_COLOR || fallback.primary,
  secondary: settings.SECONDARY_COLOR || fallback.secondary,
  tertiary: settings.TERTIARY_COLOR || fallback.tertiary,
  background: settings.BG_COLOR || fallback.background,
  splashBackground:
    settings.SPLASH_BACKGROUND_COLOR || settings.SPLASH_BG_COLOR || fallback.splashBackground,
  epg: settings.EPG_COLOR || fallback.epg,
});

/** Makes the tenant's settings into the record that screens read. Fails without languages. */
export function transform(
  raw: RealmSettings,
  defaultTheme: Pick<RealmTheme, 'colors' | 'fonts'>,
  locale: string,
): RealmData {
  const { settings, realmLanguages, appSettings = {} } = raw;
  if (!settings || !realmLanguages) throw new Error('Realm settings without settings or languages');
  // "en_US" gives "en" and "US"; "en" alone leaves the region undefined, and so does "en-US",
  // which stays whole as the code.
  const [languageCode = '', languageRegion] = locale.split('_');
  const cookieBanner = settings.WITH_COOKIE_BANNER;

  // A device without settings gets an empty object, so that a field can be read without a check.
  return {
    appSettings: Object.fromEntries(
      Object.entries(DEVICE_NAMESPACES).map(([device, name]) => [device, appSettings[name] ?? {}]),
    ) as RealmData['appSettings'],
    authenticationProviders: raw.authenticationProviders,
    consentManagerProviders: raw.consentManagerProviders,
    consentManagementProvider: raw.consentManagementProvider,
    domains: raw.domains,
    preferredDomain: raw.preferredDomain,
    geoBlockedContentDisplayMode: raw.geoBlockedContentDisplayMode,
    geoRestriction: raw.geoRestriction,
    languages: realmLanguages,
    audioLanguages: raw.audioLanguages,
    subtitleLanguages: raw.subtitleLanguages,
    marketingProviders: raw.marketingProviders,
    name: raw.realm,
    profileConfiguration: raw.profileConfiguration,
    settings: {
      ...pickSwitches(raw),
      ...pick(raw, RENAMED_SWITCHES),
      ...pick(settings, SETTINGS_KEYS),
      // The text must be exactly "true"; a real boolean holds as it is.
      withCookieBanner: typeof cookieBanner === 'string' ? cookieBanner === 'true' : cookieBanner,
    },
    theme: {
      colors: toColors(settings, defaultTheme.colors),
      fonts: getLanguageFont({
        realmDataRaw: raw,
        languageCode,
        languageRegion,
        theme: defaultTheme,
      }),
      images: pick(settings, IMAGE_KEYS),
      positions: { navbar: settings.NAVBAR_POSITION },
    },
    dynamicLinks: raw.dynamicLinks,
  };
}
