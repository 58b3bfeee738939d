import type { RealmFonts, RealmSettings, RealmTheme } from './types';

type FontUrls = Pick<
  RealmFonts,
  'primaryUrl' | 'secondaryUrl' | 'secondaryBoldUrl' | 'tertiaryUrl'
>;

/** The font family of a font file: the last part of its URL, without ".ttf". */
export function getFontName(url: string): string;
export function getFontName(url?: string): string | undefined;
export function getFontName(url?: string) {
  return url?.slice(url.lastIndexOf('/') + 1).replace('.ttf', '');
}

/** Each font file with the family that it is drawn under. */
export const nameFonts = (urls: FontUrls): RealmFonts => ({
  ...urls,
  primaryName: getFontName(urls.primaryUrl),
  secondaryName: getFontName(urls.secondaryUrl),
  secondaryBoldName: getFontName(urls.secondaryBoldUrl),
  tertiaryName: getFontName(urls.tertiaryUrl),
});

type LanguageFontRequest = {
  realmDataRaw: Partial<RealmSettings>;
  languageCode: string;
  languageRegion?: string;
  theme: Pick<RealmTheme, 'fonts'>;
};

/** The fonts for a language: its own, else the tenant's, else the theme's. */
export function getLanguageFont(request: LanguageFontRequest): RealmFonts {
  const { realmDataRaw, languageCode, languageRegion } = request;
  const { fonts } = request.theme;
  const { settings = {}, realmLanguages = [] } = realmDataRaw;
  const language = realmLanguages.find(
    (entry) => entry.language === languageCode && entry.region === languageRegion,
  );
  const ownPrimary = language?.primaryFontUrl;
  const ownSecondary = language?.secondaryFontUrl || ownPrimary;
  const ownTertiary = language?.tertiaryFontUrl || ownSecondary;

  return nameFonts({
    primaryUrl: ownPrimary || settings.PRIMARY_FONT_URL || fonts.primaryUrl,
    secondaryUrl: ownSecondary || settings.SECONDARY_FONT_URL || fonts.secondaryUrl,
    secondaryBoldUrl: ownSecondary || settings.SECONDARY_BOLD_FONT_URL || fonts.secondaryBoldUrl,
    tertiaryUrl: ownTertiary || settings.TERTIARY_FONT_URL || fonts.tertiaryUrl,
  });
}
