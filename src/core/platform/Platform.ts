import { Platform as NativePlatform } from 'react-native';
import { getModel, hasSystemFeature } from '../../device/deviceInfo';
import { type DeviceLocale, getCountry, getLocales } from '../../device/locales';
import { localeId } from '../localeId';
import { builtInRealmSettings } from '../realm/builtInSettings';
import type { RealmLanguage } from '../realm/types';
import { deviceFlags } from './deviceFlags';
import { ImageType } from './imageType';

/** What the UI framework says of the device. */
type FrameworkFacts = { OS: string; isTV?: boolean; isTVOS?: boolean; isPad?: boolean };

/** Fire TV models as the device names them. */
const AmazonFireModels = {
  CUBE_GEN_1: 'AFTR',
  CUBE_GEN_2: 'AFTA',
  STICK_GEN_1: 'AFTM',
  STICK_GEN_2: 'AFTT',
  STICK_GEN_3: 'AFTSSS',
  STICK_BASIC_EDITION: 'AFTT',
  STICK_LITE_GEN_1: 'AFTSS',
  STICK_4K: 'AFTMM',
} as const;

const LOW_END_MODELS: string[] = [
  AmazonFireModels.STICK_GEN_1,
  AmazonFireModels.STICK_GEN_2,
  AmazonFireModels.STICK_GEN_3,
  AmazonFireModels.STICK_LITE_GEN_1,
  AmazonFireModels.STICK_4K,
];

const toLocaleText = ({ language, region }: RealmLanguage) => localeId(language, region);

function readModel() {
  try {
    return getModel();
  } catch {
    return '';
  }
}

export function createPlatform(framework: FrameworkFacts, flags = deviceFlags) {
  let name = framework.OS;
  /** Unset until the device has answered. */
  let isFireTV: boolean | undefined;
  let isLowEndFireTv = false;
  let model: string | undefined;
  let country: string | undefined;
  let locale: string | undefined;
  let realmLocales = builtInRealmSettings.realmLanguages;
  let defaultRealmLocale = builtInRealmSettings.defaultRealmLanguage;

  return {
    /** "android", "ios", "web", or "firetv" once a Fire TV is known as one. */
    get platform() {
      return name;
    },
    get isAndroid() {
      return name === 'android' || name === 'firetv';
    },
    get isIOS() {
      return name === 'ios';
    },
    get isTV() {
      return !!framework.isTV;
    },
    get isTVOS() {
      return name === 'ios' && !!framework.isTV && !!framework.isTVOS;
    },
    get isIPad() {
      return name === 'ios' && !!framework.isPad;
    },
    /** True on a Fire TV too, until it is known as one. */
    get isAndroidTV() {
      return name === 'android' && !!framework.isTV && !isFireTV;
    },
    get isFireTV() {
      return !!isFireTV;
    },
    get isLowEndFireTv() {
      return isLowEndFireTv;
    },
    get isWebBased() {
      return name === 'web';
    },

    /** Finds out whether this is a Fire TV. Nobody waits for it. */
    async setup() {
      if (isFireTV !== undefined) return;
      try {
        isFireTV = (await hasSystemFeature('amazon.hardware.fire_tv')) || flags.isFireTV;
      } catch {
        isFireTV = false;
      }
      if (!isFireTV) return;
      name = 'firetv';
      isLowEndFireTv = LOW_END_MODELS.includes(this.deviceModel);
    },

    get deviceModel() {
      model ??= readModel();
      return model === 'unknown' ? 'web-browser' : model;
    },

    /** The kind of device as the back end and crash reports know it. */
    get referrerDevice() {
      if (this.isAndroidTV) return 'android_tv';
      if (this.isTVOS) return 'apple_tv';
      if (this.isFireTV) return 'amazon_fire_tv';
      if (flags.isTizen) return 'samsung_tv';
      if (flags.isWebOs) return 'lg_tv';
      if (flags.isPanasonic) return 'panasonic_tv';
      if (flags.isVidaa) return 'hisense_tv';
      if (flags.isXbox) return 'xbox';
      if (flags.isPlaystation4) return 'playstation';
      if (flags.isPlaystation5) return 'playstation_5';
      if (flags.isVizio) return 'vizio';
      if (flags.isComcast) return 'comcast';
      if (flags.PLATFORM.toLowerCase().includes('android')) return 'android_tv';
      return this.isWebBased ? 'browser' : 'unknown';
    },

    get imageResizerFormat(): ImageType {
      return this.isTVOS ? ImageType.PNG : ImageType.WEBP;
    },

    getDeviceLocale: (): DeviceLocale | undefined => getLocales()[0],

    get country() {
      country ??= getCountry();
      return country;
    },

    getIsLocaleSupported: (device?: DeviceLocale) =>
      realmLocales.some(
        ({ language, region }) =>
          language === device?.languageCode && region === device.countryCode,
      ),

    /** The locale in use, "en_US". Only `setLocale` changes it after the first read. */
    locale(): string {
      if (locale === undefined) {
        const device = this.getDeviceLocale();
        locale =
          device && this.getIsLocaleSupported(device)
            ? localeId(device.languageCode, device.countryCode)
            : toLocaleText(builtInRealmSettings.defaultRealmLanguage);
      }
      return locale;
    },
    setLocale(text: string) {
      locale = text;
    },
    /** The language in use, "en". */
    get lang() {
      return this.formattedLocale.languageCode;
    },
    get formattedLocale(): { languageCode: string; region?: string } {
      const [languageCode = '', region] = this.locale().split('_');
      return { languageCode, region };
    },

    /** The languages the tenant offers now. They don't change the locale in use. */
    get realmLocales(): RealmLanguage[] {
      return realmLocales;
    },
    setRealmLocales(languages: RealmLanguage[]) {
      realmLocales = languages;
    },
    get defaultRealmLocale(): RealmLanguage {
      return defaultRealmLocale;
    },
    setDefaultRealmLocale(language: RealmLanguage) {
      defaultRealmLocale = language;
    },
  };
}

/** On which device the app runs, and in which language. */
export const Platform = createPlatform(NativePlatform);
