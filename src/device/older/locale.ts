/** Where most speakers of a language live, if not in the country that is called like it. */
const HOMES: Record<string, string> = {
  af: 'ZA',
  ar: 'EG',
  be: 'BY',
  bn: 'BD',
  bs: 'BA',
  ca: 'ES',
  cs: 'CZ',
  cy: 'GB',
  da: 'DK',
  el: 'GR',
  en: 'US',
  et: 'EE',
  eu: 'ES',
  fa: 'IR',
  ga: 'IE',
  gl: 'ES',
  he: 'IL',
  hi: 'IN',
  hy: 'AM',
  ja: 'JP',
  ka: 'GE',
  kk: 'KZ',
  km: 'KH',
  ko: 'KR',
  ms: 'MY',
  nb: 'NO',
  sl: 'SI',
  sq: 'AL',
  sr: 'RS',
  sv: 'SE',
  sw: 'TZ',
  ta: 'IN',
  te: 'IN',
  uk: 'UA',
  ur: 'PK',
  vi: 'VN',
  zh: 'CN',
};

/** As much of a locale as the app asks for. */
class Locale {
  readonly language: string;
  readonly region?: string;

  constructor(tag: string) {
    const [language = '', ...others] = tag.split('-');
    this.language = language.toLowerCase();
    this.region = others.find((part) => /^([a-z]{2}|\d{3})$/i.test(part))?.toUpperCase();
  }

  maximize() {
    const region = this.region ?? HOMES[this.language] ?? this.language.toUpperCase();
    return new Locale(`${this.language}-${region}`);
  }
}

const intl = Intl as { Locale?: unknown };
intl.Locale ??= Locale;

/** The codes of two letters, each followed by those of three that streams use for it. */
const LONG_CODES =
  'af afr|ar ara|be bel|bg bul|bn ben|bs bos|ca cat|cs ces cze|cy cym wel|da dan|de deu ger|' +
  'el ell gre|en eng|es spa|et est|eu eus baq|fa fas per|fi fin|fil tgl|fr fra fre|ga gle|gl glg|' +
  'he heb|hi hin|hr hrv|hu hun|hy hye arm|id ind|is isl ice|it ita|ja jpn|ka kat geo|kk kaz|' +
  'km khm|ko kor|lt lit|lv lav|mn mon|ms msa may|nb nob|nl nld dut|nn nno|no nor|pl pol|pt por|' +
  'ro ron rum|ru rus|sk slk slo|sl slv|sq sqi alb|sr srp|sv swe|sw swa|ta tam|te tel|th tha|' +
  'tr tur|uk ukr|ur urd|vi vie|zh zho chi';

const shortCodes = new Map<string, string>();
for (const [short = '', ...codes] of LONG_CODES.split('|').map((codes) => codes.split(' '))) {
  for (const code of codes) shortCodes.set(code, short);
}

/** As newer browsers have it, which write a language with two letters where they can. */
export const getCanonicalLocales = (tags: string | readonly string[] = []) =>
  [tags].flat().map((tag) => {
    const short = tag.replace(/^[a-z]{3}\b/i, (code) => shortCodes.get(code.toLowerCase()) ?? code);
    return Intl.NumberFormat.supportedLocalesOf(short)[0] ?? short;
  });

if (Intl.getCanonicalLocales?.('eng')[0] !== 'en') Intl.getCanonicalLocales = getCanonicalLocales;
