import metropolisMedium from '@fontsource/metropolis/files/metropolis-latin-500-normal.woff2?url';
import metropolisSemiBold from '@fontsource/metropolis/files/metropolis-latin-600-normal.woff2?url';
import arabic from '@fontsource/noto-sans-arabic/files/noto-sans-arabic-arabic-400-normal.woff2?url';
import arabicBold from '@fontsource/noto-sans-arabic/files/noto-sans-arabic-arabic-700-normal.woff2?url';
import chinese from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2?url';
import chineseBold from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2?url';
import cyrillic from '@fontsource/roboto/files/roboto-cyrillic-400-normal.woff2?url';
import cyrillicBold from '@fontsource/roboto/files/roboto-cyrillic-700-normal.woff2?url';
import greek from '@fontsource/roboto/files/roboto-greek-400-normal.woff2?url';
import greekBold from '@fontsource/roboto/files/roboto-greek-700-normal.woff2?url';
import roboto from '@fontsource/roboto/files/roboto-latin-400-normal.woff2?url';
import robotoMedium from '@fontsource/roboto/files/roboto-latin-500-normal.woff2?url';
import robotoBold from '@fontsource/roboto/files/roboto-latin-700-normal.woff2?url';
import robotoExt from '@fontsource/roboto/files/roboto-latin-ext-400-normal.woff2?url';
import robotoMediumExt from '@fontsource/roboto/files/roboto-latin-ext-500-normal.woff2?url';
import robotoBoldExt from '@fontsource/roboto/files/roboto-latin-ext-700-normal.woff2?url';
import condensedBold from '@fontsource/roboto-condensed/files/roboto-condensed-latin-700-normal.woff2?url';
import condensedBoldExt from '@fontsource/roboto-condensed/files/roboto-condensed-latin-ext-700-normal.woff2?url';

const LATIN =
  'U+0000-00FF, U+0131, U+0152-0153, U+02BB-02BC, U+02C6, U+02DA, U+02DC, U+2000-206F, U+20AC, U+2122, U+2212, U+FEFF, U+FFFD';
const LATIN_EXT = 'U+0100-0130, U+0132-0151, U+0154-02BA, U+1E00-1EFF, U+20A0-20AB, U+20AD-20C0';
const CYRILLIC = 'U+0301, U+0400-045F, U+0490-0491, U+04B0-04B1, U+2116';
const GREEK = 'U+0370-03FF';
const ARABIC = 'U+0600-06FF, U+0750-077F, U+08A0-08FF, U+FB50-FDFF, U+FE70-FEFC';
/** Also its punctuation, and Latin letters as wide as the others. */
const CHINESE = 'U+3000-303F, U+3400-4DBF, U+4E00-9FFF, U+FF00-FFEF';

type Files = Record<string, string>;

/** What a family has no letters of its own for. */
const OTHERS: Files = {
  [CYRILLIC]: cyrillic,
  [GREEK]: greek,
  [ARABIC]: arabic,
  [CHINESE]: chinese,
};
const OTHERS_BOLD: Files = {
  [CYRILLIC]: cyrillicBold,
  [GREEK]: greekBold,
  [ARABIC]: arabicBold,
  [CHINESE]: chineseBold,
};

const METROPOLIS_BOLD: Files = {
  [LATIN]: metropolisSemiBold,
  [LATIN_EXT]: metropolisSemiBold,
  ...OTHERS_BOLD,
};
const ROBOTO_BOLD: Files = { [LATIN]: robotoBold, [LATIN_EXT]: robotoBoldExt, ...OTHERS_BOLD };

type Family = { normal: Files; bold: Files };

const REGULAR: Family = {
  normal: { [LATIN]: roboto, [LATIN_EXT]: robotoExt, ...OTHERS },
  bold: ROBOTO_BOLD,
};

/** Bold as it is, and no bolder. */
const only = (files: Files): Family => ({ normal: files, bold: files });

/** The families that the app carries, each under the name of its file, by which settings call it. */
const FAMILIES: Record<string, Family> = {
  // What an Android television writes in by itself.
  System: REGULAR,
  'Metropolis-Medium': {
    normal: { [LATIN]: metropolisMedium, [LATIN_EXT]: metropolisMedium, ...OTHERS },
    bold: METROPOLIS_BOLD,
  },
  'Metropolis-SemiBold': only(METROPOLIS_BOLD),
  'Roboto-Regular': REGULAR,
  'Roboto-Medium': {
    normal: { [LATIN]: robotoMedium, [LATIN_EXT]: robotoMediumExt, ...OTHERS },
    bold: ROBOTO_BOLD,
  },
  'Roboto-Bold': only(ROBOTO_BOLD),
  'RobotoCondensed-Bold': only({
    [LATIN]: condensedBold,
    [LATIN_EXT]: condensedBoldExt,
    ...OTHERS_BOLD,
  }),
};

/** Lines are equally high in every family and script, with capitals in their middle. */
const METRICS = {
  ascentOverride: '96%',
  descentOverride: '26%',
  lineGapOverride: '0%',
};

/** Together they stand for every weight: no browser may thicken a letter by itself. */
const WEIGHTS = { normal: '100 599', bold: '600 900' } as const;

// Tests of single modules run without a page.
if (globalThis.document) {
  for (const [family, faces] of Object.entries(FAMILIES)) {
    for (const name of ['normal', 'bold'] as const) {
      for (const [unicodeRange, file] of Object.entries(faces[name])) {
        const descriptors = { ...METRICS, weight: WEIGHTS[name], unicodeRange };
        document.fonts.add(new FontFace(family, `url(${file})`, descriptors));
      }
    }
  }
}
