import type { RealmFonts, RealmSettings, RealmTheme } from './types';

/** The font family of a font file: the last part of its URL, without ".ttf". */
export function getFontName(url: string): string;
export function getFontName(url?: string): string | undefined;
export function getFontName(url?: string) {
  return url?.slice(url.lastIndexOf('/') + 1).replace('.ttf', '');
}

type LanguageFontRequest = {
  realmDataRaw: Partial<RealmSettings>;
  languageCode: string;
  languageRegion?: string;
  theme: Pick<RealmTheme, 'fonts'>;
};

/** The fonts for a language: its own, else the tenant's, else the theme's. */
export function getLanguageFont(request: LanguageFontRequest): RealmFonts {
  const { realmDataRaw, languageCode, languageRegion, theme } = request;
  const { settings = {}, realmLanguages = [] } = realmDataRaw;
  const language = realmLanguages.find(
    (entry) => entry.language === languageCode && entry.region === languageRegion,
  );
  const ownPrimary = language?.primaryFontUrl;
  const ownSecondary = language?.secondaryFontUrl || ownPrimary;
  const ownTertiary = language?.tertiaryFontUrl || ownSecondary;

  const primaryUrl = ownPrimary || settings.PRIMARY_FONT_URL || theme.fonts.primaryUrl;
  const secondaryUrl = ownSecondary || settings.SECONDARY_FONT_URL || theme.fonts.secondaryUrl;
  const secondaryBoldUrl =
    ownSecondary || settings.SECONDARY_BOLD_FONT_URL || theme.fonts.secondaryBoldUrl;
  const tertiaryUrl = ownTertiary || settings.TERTIARY_FONT_URL || theme.fonts.tertiaryUrl;

  return {
    primaryUrl,
    primaryName: getFontName(primaryUrl),
    secondaryUrl,
    secondaryName: getFontName(secondaryUrl),
    secondaryBoldUrl,
    secondaryBoldName: getFontName(secondaryBoldUrl),
    tertiaryUrl,
    tertiaryName: getFontName(tertiaryUrl),
  };
}
