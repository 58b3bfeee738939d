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

const intl = Intl as { Locale?: unknown; getCanonicalLocales?: typeof Intl.getCanonicalLocales };
intl.Locale ??= Locale;
// It answers in the same words, and leaves out only what it can't write numbers for.
intl.getCanonicalLocales ??= (tags) => Intl.NumberFormat.supportedLocalesOf(tags ?? []);
