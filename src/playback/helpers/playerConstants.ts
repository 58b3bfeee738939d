import type { Environment } from '../../core/http/apiEnvironment';
import { VIDEO_ANALYTICS_KEYS, VIDEO_ANALYTICS_SCRIPTS } from '../../core/http/deployment';

/** Fixed values of the players. Times are in milliseconds and steps in seconds unless said otherwise. */

export const VIDEO_CONTROLS_FADE_TIMEOUT = 5000;

export const VIDEO_JUMP_SECONDS = 10;
export const VIDEO_JUMP_FIRST_SPEED = 2000;
/** A faster search covers the whole stream in so many steps of `VIDEO_JUMP_SECONDS` each. */
export const VIDEO_JUMP_SECOND_SPEED = 1000;
export const VIDEO_JUMP_THIRD_SPEED = 500;
/** One step of a search each. */
export const VIDEO_WRAPPER_ACTION_ASYNC = 200;
export const SET_TIME_DEBOUNCED_DELAY = 1000;
export const VIDEO_DVR_JUMP_INTERVAL = 30;

export const TTS_FF_REWIND_INTERVAL = 5000;
export const SPEAK_NAVIGATE_TO_THROTTLE_DELAY = 2000;
export const FIGHTERS_INFO_ANIMATION_DURATION = 500;

/** Ids of the web player's elements. */
export const TIZEN_VIDEO_ID = 'av-player';
export const LOCAL_VIDEO_ID = 'videoplayer';
export const TEXT_TRACK_ID = 'CC_HTML_TEXT_TRACK';

export const VIDEO_MIME_TYPE = 'application/x-mpegURL';
export const API_VERSION = 'v2';

export const SHAKA_MUX_SDK_URL = VIDEO_ANALYTICS_SCRIPTS.shaka;
export const MUX_SDK_URL = VIDEO_ANALYTICS_SCRIPTS.core;

/** The account of the video analytics service, unless the tenant has one of its own. */
export const MuxKeys: Record<Environment, string> = {
  production: VIDEO_ANALYTICS_KEYS.production,
  staging: VIDEO_ANALYTICS_KEYS.others,
  development: VIDEO_ANALYTICS_KEYS.others,
  qa: VIDEO_ANALYTICS_KEYS.others,
};

/** Stands for a viewer whom the ad service doesn't know. */
export const UNKNOWN_PPID = 'yvdrpiby-tqu-qi';

/** In `em`. */
export const WATERMARK_LOGO_WIDTH = 8.5;
export const WATERMARK_LOGO_MAX_WIDTH = '15%';

/** Two-letter language codes by their three-letter ones (ISO 639-2/T to 639-1). */
export const langToLocale: Record<string, string | undefined> = {
  aar: 'aa',
  abk: 'ab',
  afr: 'af',
  aka: 'ak',
  amh: 'am',
  ara: 'ar',
  arg: 'an',
  asm: 'as',
  ava: 'av',
  ave: 'ae',
  aym: 'ay',
  aze: 'az',
  bak: 'ba',
  bam: 'bm',
  bel: 'be',
  ben: 'bn',
  bis: 'bi',
  bod: 'bo',
  bos: 'bs',
  bre: 'br',
  bul: 'bg',
  cat: 'ca',
  ces: 'cs',
  cha: 'ch',
  che: 'ce',
  chu: 'cu',
  chv: 'cv',
  cor: 'kw',
  cos: 'co',
  cre: 'cr',
  cym: 'cy',
  dan: 'da',
  deu: 'de',
  div: 'dv',
  dzo: 'dz',
  ell: 'el',
  eng: 'en',
  epo: 'eo',
  est: 'et',
  eus: 'eu',
  ewe: 'ee',
  fao: 'fo',
  fas: 'fa',
  fij: 'fj',
  fin: 'fi',
  fra: 'fr',
  fry: 'fy',
  ful: 'ff',
  gla: 'gd',
  gle: 'ga',
  glg: 'gl',
  glv: 'gv',
  grn: 'gn',
  guj: 'gu',
  hat: 'ht',
  hau: 'ha',
  heb: 'he',
  her: 'hz',
  hin: 'hi',
  hmo: 'ho',
  hrv: 'hr',
  hun: 'hu',
  hye: 'hy',
  ibo: 'ig',
  ido: 'io',
  iii: 'ii',
  iku: 'iu',
  ile: 'ie',
  ina: 'ia',
  ind: 'id',
  ipk: 'ik',
  isl: 'is',
  ita: 'it',
  jav: 'jv',
  jpn: 'ja',
  kal: 'kl',
  kan: 'kn',
  kas: 'ks',
  kat: 'ka',
  kau: 'kr',
  kaz: 'kk',
  khm: 'km',
  kik: 'ki',
  kin: 'rw',
  kir: 'ky',
  kom: 'kv',
  kon: 'kg',
  kor: 'ko',
  kua: 'kj',
  kur: 'ku',
  lao: 'lo',
  lat: 'la',
  lav: 'lv',
  lim: 'li',
  lin: 'ln',
  lit: 'lt',
  ltz: 'lb',
  lub: 'lu',
  lug: 'lg',
  mah: 'mh',
  mal: 'ml',
  mar: 'mr',
  mkd: 'mk',
  mlg: 'mg',
  mlt: 'mt',
  mon: 'mn',
  mri: 'mi',
  msa: 'ms',
  mya: 'my',
  nau: 'na',
  nav: 'nv',
  nbl: 'nr',
  nde: 'nd',
  ndo: 'ng',
  nep: 'ne',
  nld: 'nl',
  nno: 'nn',
  nob: 'nb',
  nor: 'no',
  nya: 'ny',
  oci: 'oc',
  oji: 'oj',
  ori: 'or',
  orm: 'om',
  oss: 'os',
  pan: 'pa',
  pli: 'pi',
  pol: 'pl',
  por: 'pt',
  pus: 'ps',
  que: 'qu',
  roh: 'rm',
  ron: 'ro',
  run: 'rn',
  rus: 'ru',
  sag: 'sg',
  san: 'sa',
  sin: 'si',
  slk: 'sk',
  slv: 'sl',
  sme: 'se',
  smo: 'sm',
  sna: 'sn',
  snd: 'sd',
  som: 'so',
  sot: 'st',
  spa: 'es',
  sqi: 'sq',
  srd: 'sc',
  srp: 'sr',
  ssw: 'ss',
  sun: 'su',
  swa: 'sw',
  swe: 'sv',
  tah: 'ty',
  tam: 'ta',
  tat: 'tt',
  tel: 'te',
  tgk: 'tg',
  tgl: 'tl',
  tha: 'th',
  tir: 'ti',
  ton: 'to',
  tsn: 'tn',
  tso: 'ts',
  tuk: 'tk',
  tur: 'tr',
  twi: 'tw',
  uig: 'ug',
  ukr: 'uk',
  urd: 'ur',
  uzb: 'uz',
  ven: 've',
  vie: 'vi',
  vol: 'vo',
  wln: 'wa',
  wol: 'wo',
  xho: 'xh',
  yid: 'yi',
  yor: 'yo',
  zha: 'za',
  zho: 'zh',
  zul: 'zu',
};
