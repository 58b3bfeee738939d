import { pageOrigin } from '../../device/pageOrigin';
import { getFontName } from './fonts';
import type { RealmTheme } from './types';

const font = (name: string) => `${pageOrigin}/assets/fonts/${name}`;

const primaryUrl = font('poppins-bold-webfont');
const secondaryUrl = font('Roboto-Regular');
const secondaryBoldUrl = font('Roboto-Bold');
const tertiaryUrl = font('robotocondensed-bold-webfont');

/** What stands in for whatever look the tenant's settings leave open. */
export const DEFAULT_THEME: RealmTheme = {
  colors: {
    primary: '#0076C0',
    secondary: '#FFFFFF',
    tertiary: '#272727',
    background: '#000000',
    splashBackground: '#000000',
    epg: '#10253D',
  },
  fonts: {
    primaryUrl,
    primaryName: getFontName(primaryUrl),
    secondaryUrl,
    secondaryName: getFontName(secondaryUrl),
    secondaryBoldUrl,
    secondaryBoldName: getFontName(secondaryBoldUrl),
    tertiaryUrl,
    tertiaryName: getFontName(tertiaryUrl),
  },
  images: {},
  positions: {},
};
