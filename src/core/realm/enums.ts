/** The values of tenant settings, as the settings service spells them. */

export const AvailabilityState = { ENABLED: 'ENABLED', DISABLED: 'DISABLED' } as const;
/**
 * Type and object share a name, so one import serves for both. Thanks to `as const` the type is
 * the union 'ENABLED' | 'DISABLED'; without it the members would widen to plain `string` and a
 * misspelt value would compile.
 */
export type AvailabilityState = (typeof AvailabilityState)[keyof typeof AvailabilityState];

/**
 * Ad features read this in opposite directions: `whyThisAdIcon` must be SHOW and `adUiElements`
 * must be HIDE to switch theirs on. A setting that is left out matches neither, so both features
 * stay off.
 */
export const DisplayMode = { SHOW: 'SHOW', HIDE: 'HIDE' } as const;
export type DisplayMode = (typeof DisplayMode)[keyof typeof DisplayMode];

export const NavbarPositions = {
  RIGHT: 'RIGHT',
  LEFT: 'LEFT',
  TOP: 'TOP',
  BOTTOM: 'BOTTOM',
  HAMBURGER: 'HAMBURGER',
  TOP_LEFT: 'TOP_LEFT',
} as const;
export type NavbarPositions = (typeof NavbarPositions)[keyof typeof NavbarPositions];

export const DeviceTypes = {
  IOS: 'IOS',
  APPLE_TV: 'APPLE_TV',
  ANDROID: 'ANDROID',
  ANDROID_TV: 'ANDROID_TV',
  FIRE_TABLET: 'FIRE_TABLET',
  FIRE_TV: 'FIRE_TV',
  WEB: 'WEB',
  LG_TV: 'LG_TV',
  SAMSUNG_TV: 'SAMSUNG_TV',
  EMBEDDED_PLAYER: 'EMBEDDED_PLAYER',
} as const;
export type DeviceTypes = (typeof DeviceTypes)[keyof typeof DeviceTypes];

/**
 * CATCH_MEDIA is spelled 'CATCHMEDIA' as a value, so compare settings with the constant and not
 * with the name of its key.
 */
export const MarketingProviderTypes = {
  ADOBE: 'ADOBE',
  CATCH_MEDIA: 'CATCHMEDIA',
  MIXPANEL: 'MIXPANEL',
  GOOGLE: 'GOOGLE',
} as const;
export type MarketingProviderTypes =
  (typeof MarketingProviderTypes)[keyof typeof MarketingProviderTypes];

/**
 * A pair of its own, not interchangeable with `AvailabilityState`: `AppRealm.isOpenToGuests` holds
 * for exactly 'ALLOWED', so 'ENABLED' or a missing setting keeps guests out.
 */
export const GuestAccessType = { ALLOWED: 'ALLOWED', DISALLOWED: 'DISALLOWED' } as const;
export type GuestAccessType = (typeof GuestAccessType)[keyof typeof GuestAccessType];

export const SponsorshipDisplayMode = {
  BOTTOM_LOGO: 'BOTTOM_LOGO',
  FULL_SCREEN: 'FULL_SCREEN',
} as const;
export type SponsorshipDisplayMode =
  (typeof SponsorshipDisplayMode)[keyof typeof SponsorshipDisplayMode];

/**
 * Two values differ from their keys: APPLE is 'APPLE_ID' and OPEN_ID is 'OPENID_CONNECT'. Looking
 * up a served value as a key therefore fails for these two.
 */
export const AuthenticationProviderNames = {
  ADOBE: 'ADOBE',
  ADOBE_DCR: 'ADOBE_DCR',
  APPLE: 'APPLE_ID',
  FACEBOOK: 'FACEBOOK',
  FIREBASE: 'FIREBASE',
  GENERIC_OAUTH: 'GENERIC_OAUTH',
  GIGYA: 'GIGYA',
  GOOGLE: 'GOOGLE',
  ID: 'ID',
  OPEN_ID: 'OPENID_CONNECT',
  HOLVIK: 'HOLVIK',
  DOVRIN: 'DOVRIN',
  TURKCELL: 'TURKCELL',
  OPIN: 'OPIN',
} as const;
export type AuthenticationProviderNames =
  (typeof AuthenticationProviderNames)[keyof typeof AuthenticationProviderNames];

/**
 * The values are camelCase, unlike the keys: the type accepts 'birthDate' but not 'BIRTH_DATE'.
 */
export const FieldNames = {
  ADDRESS: 'address',
  BIRTH_DATE: 'birthDate',
  DATE: 'date',
  EMAIL: 'email',
  FIRST_NAME: 'firstName',
  FULL_NAME: 'fullName',
  GENDER: 'gender',
  LAST_NAME: 'lastName',
  PHONE_NUMBER: 'phoneNumber',
  PREFERRED_NAME: 'preferredName',
  TAX_NUMBER: 'taxNumber',
} as const;
export type FieldNames = (typeof FieldNames)[keyof typeof FieldNames];

/**
 * Shares the keys ADDRESS, DATE, EMAIL and GENDER with `FieldNames`, but the values differ in
 * case: 'EMAIL' here, 'email' there. Comparing a field's type with a field name never matches.
 */
export const FieldTypes = {
  ADDRESS: 'ADDRESS',
  DATE: 'DATE',
  EMAIL: 'EMAIL',
  GENDER: 'GENDER',
  PASSWORD: 'PASSWORD',
  TEXT: 'TEXT',
} as const;
export type FieldTypes = (typeof FieldTypes)[keyof typeof FieldTypes];

export const ProfileFlow = {
  DEFAULT_PROFILE: 'DEFAULT_PROFILE',
  CREATE_PROFILE: 'CREATE_PROFILE',
} as const;
export type ProfileFlow = (typeof ProfileFlow)[keyof typeof ProfileFlow];

/**
 * `AppRealm` reads two answers from this one value: anything but NONE turns profiles on, and ALL
 * alone turns on those for kids. ADULT_ONLY thus gives profiles without kids profiles.
 */
export const ProfileStatus = { ALL: 'ALL', NONE: 'NONE', ADULT_ONLY: 'ADULT_ONLY' } as const;
export type ProfileStatus = (typeof ProfileStatus)[keyof typeof ProfileStatus];

/**
 * NONE is a non-empty string and so truthy; compare with the constant instead of testing the
 * setting for truth.
 */
export const SignUpConsentType = { POPUP: 'POPUP', INLINE: 'INLINE', NONE: 'NONE' } as const;
export type SignUpConsentType = (typeof SignUpConsentType)[keyof typeof SignUpConsentType];

/**
 * DISABLED is truthy too, so a bare `if (status)` would take it for switched on.
 */
export const CurrentProgrammePlaybackStatus = {
  DISABLED: 'DISABLED',
  RESTART: 'RESTART',
  SKIP_TO_LIVE: 'SKIP_TO_LIVE',
} as const;
export type CurrentProgrammePlaybackStatus =
  (typeof CurrentProgrammePlaybackStatus)[keyof typeof CurrentProgrammePlaybackStatus];

export const IPartitionStatus = {
  PARTITIONED: 'PARTITIONED',
  NOT_PARTITIONED: 'NOT_PARTITIONED',
} as const;
export type IPartitionStatus = (typeof IPartitionStatus)[keyof typeof IPartitionStatus];

export const TextTransformation = { AUTO: 'AUTO', NONE: 'NONE' } as const;
export type TextTransformation = (typeof TextTransformation)[keyof typeof TextTransformation];

export const LanguageBadgeStyles = { FLAG: 'FLAG', CODE: 'CODE', ALL: 'ALL' } as const;
export type LanguageBadgeStyles = (typeof LanguageBadgeStyles)[keyof typeof LanguageBadgeStyles];

/**
 * With a single member the type is just the literal 'ONETRUST'; a member added here joins the type
 * by itself.
 */
export const ConsentManagementProviderType = { ONETRUST: 'ONETRUST' } as const;
export type ConsentManagementProviderType =
  (typeof ConsentManagementProviderType)[keyof typeof ConsentManagementProviderType];

export const ContentSearchEngineType = { QUORIN: 'QUORIN', ALGOLIA: 'ALGOLIA' } as const;
export type ContentSearchEngineType =
  (typeof ContentSearchEngineType)[keyof typeof ContentSearchEngineType];
