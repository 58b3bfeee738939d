/**
 * Lists the locale ids of two date libraries and derives the tables that translate an app locale
 * for each. Both tables are keyed by lower-case ids with a hyphen, so a lookup has to turn "pt_BR"
 * into "pt-br" first. The shared list keeps those ids of the first library that are also keys of
 * the second table.
 */
const words = (text: string) => text.trim().split(/\s+/);

const PRIMARY = words(`
  af ar-dz ar-kw ar-ly ar-ma ar-sa ar-tn ar az be bg bm bn bo br bs ca cs cv cy da de-at de-ch
  de dv el en-sg en-au en-ca en-gb en-ie en-il en-nz eo es-do es-us es et eu fa fi fo fr-ca
  fr-ch fr fy ga gd gl gom-latn gu he hi hr hu hy-am id is it-ch it ja jv ka kk km kn ko ku ky
  lb lo lt lv me mi mk ml mn mr ms-my ms mt my nb ne nl-be nl nn oc-lnc pa-in pl pt-br pt ro
  ru sd se si sk sl sq sr-cyrl sr ss sv sw ta te tet tg th tl-ph tlh tr tzl tzm-latn tzm ug-cn
  uk ur uz-latn uz vi x-pseudo yo zh-cn zh-hk zh-tw
`);

/**
 * Persian is "fa-ir" here but "fa" in the primary list, so neither id is shared and its dates fall
 * back to US English.
 */
const SECONDARY = words(`
  af ar ar-dz ar-eg ar-ma ar-sa ar-tn az be be-tarask bg bn bs ca cs cy da de de-at el en-au
  en-ca en-gb en-ie en-in en-nz en-us en-za eo es et eu fa-ir fi fr fr-ca fr-ch fy gd gl gu he
  hi hr ht hu hy id is it it-ch ja ja-hira ka kk km kn ko lb lt lv mk mn ms mt nb nl nl-be nn
  oc pl pt pt-br ro ru sk sl sq sr sr-latn sv ta te th tr ug uk uz uz-cyrl vi zh-cn zh-hk
  zh-tw
`);

/** "en-gb" gives "en-GB", "sr-latn" gives "sr-Latn"; other parts stay. */
function toLanguageTag(id: string) {
  // The length of the second part decides: two letters are a region, four a script, and
  // "be-tarask" with its six stays whole.
  const [language, part] = id.split('-');
  if (part?.length === 2) return `${language}-${part.toUpperCase()}`;
  if (part?.length === 4) return `${language}-${part[0]?.toUpperCase()}${part.slice(1)}`;
  return id;
}

/** Locale ids of the primary date library; US English is its own default and has no entry. */
export const PRIMARY_DATE_LOCALES: Record<string, string> = {
  ...Object.fromEntries(PRIMARY.map((id) => [id, id])),
  'en-sg': 'en-SG',
};

export const SECONDARY_DATE_LOCALES: Record<string, string> = Object.fromEntries(
  SECONDARY.map((id) => [id, toLanguageTag(id)]),
);

/** The locales that both libraries know. */
export const SUPPORTED_LOCALES = ['en-us', ...PRIMARY.filter((id) => id in SECONDARY_DATE_LOCALES)];
