/*
 * Builds a complete fallback look once, when the module loads: fixed colours, four fonts under the
 * page's own origin, and no images or positions.
 */
import { pageOrigin } from '../../device/pageOrigin';
import { nameFonts } from './fonts';
import type { RealmTheme } from './types';

/**
 * No extension is added, so `getFontName` gives back exactly the name passed in here.
 */
const font = (name: string) => `${pageOrigin}/assets/fonts/${name}`;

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
  fonts: nameFonts({
    primaryUrl: font('poppins-bold-webfont'),
    secondaryUrl: font('Roboto-Regular'),
    secondaryBoldUrl: font('Roboto-Bold'),
    tertiaryUrl: font('robotocondensed-bold-webfont'),
  }),
  images: {},
  positions: {},
};
