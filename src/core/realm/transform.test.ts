/*
 * Pins down how `transform` turns a raw record into what screens read, without `$realm` or storage
 * in between. The first group feeds it the built-in record, the second small served records with
 * gaps, and the last test covers the font naming used by both. `read` fixes the theme, so whatever
 * a record leaves open must come out as in `DEFAULT_THEME`.
 */
import { describe, expect, it } from 'vitest';
import { builtInRealmSettings } from './builtInSettings';
import { DEFAULT_THEME } from './defaultTheme';
import { getFontName } from './fonts';
import { transform } from './transform';
import type { RealmSettings } from './types';

const read = (settings: RealmSettings, locale = 'en_US') =>
  transform(settings, DEFAULT_THEME, locale);

describe('the built-in settings', () => {
  // Runs while the tests are being collected, so a throw here fails the whole file and not one
  // test. Both tests below share the result and only read it.
  const data = read(builtInRealmSettings);

  it('give the tenant its look', () => {
    expect(data.theme.colors).toEqual({
      primary: '#e51837',
      secondary: '#ffffff',
      tertiary: '#000000',
      background: '#000000',
      splashBackground: '#e51837',
      epg: '#10253D',
    });
    const { primaryName, secondaryName, secondaryBoldName, tertiaryName } = data.theme.fonts;
    expect([primaryName, secondaryName, secondaryBoldName, tertiaryName]).toEqual([
      'Metropolis-SemiBold',
      'Metropolis-Medium',
      'Roboto-Bold',
      'Metropolis-Medium',
    ]);
    expect(data.theme.images.logo).toMatch(/^http.*\/images\/original\/.*\.png$/);
    expect(data.theme.positions.navbar).toBe('TOP_LEFT');
  });

  it('give the switches their names and television boxes the settings of phones', () => {
    // Only the listed members are compared. `useDashLive` stays the string 'false', which is
    // truthy, while switches such as `hasLive` come out as real booleans.
    expect(data.settings).toMatchObject({
      hasLive: true,
      allowSelfRegistration: true,
      signUpWithConsent: true,
      interstitialVideoPage: 'ENABLED',
      withCookieBanner: true,
      android: { useDashLive: 'false' },
    });
    // `toBe` holds because the very same object is handed on, so a change to the settings for
    // `android_tv` would also change those for phones.
    expect(data.appSettings.android_tv).toBe(builtInRealmSettings.appSettings?.ANDROID);
    expect(data.appSettings.tvos).toBe(builtInRealmSettings.appSettings?.IOS);
    // A device without settings gets an empty object, so readers can look up members without a
    // check.
    expect(data.appSettings.samsung_tv).toEqual({});
  });
});

describe('served settings', () => {
  const served = (settings: RealmSettings['settings']): RealmSettings => ({
    realm: 'zop.parvel',
    realmLanguages: [
      { language: 'en', region: 'US' },
      { language: 'ar', region: 'EG', primaryFontUrl: 'https://cdn.test/Cairo.ttf' },
    ],
    settings,
  });

  it('may leave out nearly everything', () => {
    const data = read(served({}));
    expect(data.theme.colors).toEqual(DEFAULT_THEME.colors);
    expect(data.theme.fonts).toEqual(DEFAULT_THEME.fonts);
    expect(data.appSettings.android_tv).toEqual({});
    // A switch that was not served stays undefined, which is distinct from a served 'false'.
    expect(data.settings.withCookieBanner).toBeUndefined();
  });

  it('bring the fonts of a language before those of the tenant', () => {
    const settings = served({ SECONDARY_FONT_URL: 'https://cdn.test/Lato' });
    expect(read(settings, 'en_US').theme.fonts.secondaryName).toBe('Lato');
    // A language entry must match in both code and region. Plain 'ar' has no region, so the EG
    // entry is passed over and the tenant's Lato is used.
    expect(read(settings, 'ar').theme.fonts.secondaryName).toBe('Lato');
    const { primaryName, secondaryName, secondaryBoldName, tertiaryName } = read(settings, 'ar_EG')
      .theme.fonts;
    // The entry names only a primary font. The secondary falls back to it and the tertiary to the
    // secondary, so Cairo fills all four places, ahead of the tenant's Lato.
    expect([primaryName, secondaryName, secondaryBoldName, tertiaryName]).toEqual(
      Array(4).fill('Cairo'),
    );
  });

  it.each([
    ['true', true],
    ['TRUE', false],
    ['false', false],
    [true, true],
  ])('read the cookie banner switch %j as %s', (WITH_COOKIE_BANNER, shown) => {
    // Only the boolean `true` and the exact string 'true' switch the banner on; the match is
    // case-sensitive.
    expect(read(served({ WITH_COOKIE_BANNER })).settings.withCookieBanner).toBe(shown);
  });

  it('take the older splash colour where the newer one is empty', () => {
    const settings = served({ SPLASH_BACKGROUND_COLOR: '', SPLASH_BG_COLOR: '#123456' });
    expect(read(settings).theme.colors.splashBackground).toBe('#123456');
  });

  it.each(['settings', 'realmLanguages'])('are refused without their %s', (member) => {
    // The computed key comes after the spread, so it overwrites the member with undefined. `Realm`
    // relies on this throw to keep its old data when a record is unusable.
    expect(() => read({ ...served({}), [member]: undefined })).toThrow();
  });
});

it('names a font by its file', () => {
  expect(getFontName('https://cdn.test/fonts/Lato-Bold.ttf')).toBe('Lato-Bold');
  // With no slash `lastIndexOf` gives -1, so the slice starts at 0 and keeps the whole name.
  expect(getFontName('Lato')).toBe('Lato');
  expect(getFontName()).toBeUndefined();
});
