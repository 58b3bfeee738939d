/** How ad services write what the app tells them. */

/** The first of the codes in `DeviceType`, as numbers. */
export const AD_CONFIGURATION_DEVICE_TYPES = {
  MobileTabletGeneral: 1,
  PersonalComputer: 2,
  ConnectedTV: 3,
  Phone: 4,
  Tablet: 5,
} as const;

/** The places that a template of an ad's address leaves open. */
export const VastUrlTag = {
  DEVICE_DO_NOT_TRACK: 'device.dnt',
  DEVICE_HEIGHT: 'device.h',
  DEVICE_LANGUAGE: 'device.lang',
  DEVICE_OS: 'device.os',
  DEVICE_TYPE: 'device.type',
  DEVICE_WIDTH: 'device.w',
  SITE_DOMAIN: 'site.domain',
  SITE_MOBILE_WEB: 'site.mobile',
  SITE_PAGE: 'site.page',
  STREAM_TYPE: 'stream.type',
  USER_EXID: 'user.exid',
  VIDEO_ID: 'video.id',
  VIDEO_LENGTH: 'video.len',
} as const;
