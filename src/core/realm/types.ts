/*
 * Describes the tenant's settings on both sides of `transform`: `RealmSettings` as they arrive and
 * `RealmData` as screens read them. Many keys are not written out here but taken from the tables
 * in `settingsTables`, so a new entry in a table extends the types along with the data that
 * `transform` copies. The declarations leave nothing behind at run time, so they check no value
 * that the service sends. `RealmTheme` serves both for the tenant's look and for the defaults that
 * fill its gaps.
 */
import type {
  AuthenticationProviderNames,
  AvailabilityState,
  ConsentManagementProviderType,
  ContentSearchEngineType,
  CurrentProgrammePlaybackStatus,
  DeviceTypes,
  DisplayMode,
  FieldNames,
  FieldTypes,
  GuestAccessType,
  IPartitionStatus,
  LanguageBadgeStyles,
  MarketingProviderTypes,
  NavbarPositions,
  ProfileFlow,
  ProfileStatus,
  SignUpConsentType,
  SponsorshipDisplayMode,
  TextTransformation,
} from './enums';
import type {
  DEVICE_NAMESPACES,
  IMAGE_KEYS,
  RENAMED_SWITCHES,
  SETTINGS_KEYS,
  SWITCHES,
} from './settingsTables';

export type RealmLanguage = {
  /** "en" */
  language: string;
  /** "US" */
  region: string;
  primaryFontUrl?: string;
  secondaryFontUrl?: string;
  tertiaryFontUrl?: string;
};

/** Lists what is left out ("BLACKLIST") or what alone is let in ("WHITELIST"). */
type Restriction = { restrictionType: 'BLACKLIST' | 'WHITELIST'; elements: string[] };

/** A field of a sign-up form; its texts are label keys. */
export type AuthenticationProviderField = {
  fieldName: FieldNames;
  fieldType: FieldTypes;
  fieldSize: string;
  fieldLabel: string;
  invalidMessageLabel: string;
  isRequiredMessageLabel: string;
  required: boolean;
  order: number;
  serverValidated?: boolean;
  functionalPurpose?: string[];
  deviceValidation?: { deviceTypeList: string[]; validationType: string };
  addressCountryRestriction?: Restriction;
};

type AuthenticationProvider = {
  /**
   * `isPinLoginOnly` looks for the provider named ID; without one there is no form for e-mail and
   * password.
   */
  name: AuthenticationProviderNames;
  order: number;
  signUpUrl?: string;
  fields: AuthenticationProviderField[];
  deviceRestriction?: Restriction;
};

export type MarketingProvider = {
  provider: MarketingProviderTypes;
  id: number;
  deviceType: DeviceTypes;
  settings: Record<string, string>;
};

export type ConsentManagementProvider = {
  type: ConsentManagementProviderType;
  domainId: string;
  sourceUrl: string;
  analyticsCategoryId: string;
  sdkVersion: string;
};

type ProfileConfiguration = {
  status: ProfileStatus;
  /**
   * `getMainProfileId` gives an id only when this and the flow in the profile answer are both
   * CREATE_PROFILE.
   */
  flow?: ProfileFlow;
  maxAvailable?: number;
  defaultAvatar?: string;
  avatars?: string[];
};

type PartitionSettings = {
  status: IPartitionStatus;
  partitions?: Record<string, unknown>;
  partitionNames?: string[];
  partitionSearchFacets?: string[];
  requestedPartitions?: Record<string, unknown>;
};

type PalSdkConfiguration = { enableMode?: AvailabilityState; whyThisAdIcon?: DisplayMode };

/** What the tenant says of its app on one family of devices. */
export type AppSettings = {
  supportedVersion?: string;
  id?: string;
  displayName?: string;
  appleId?: string;
  appStoreId?: string;
  appStoreUrl?: string;
  languageBadgeStyle?: LanguageBadgeStyles;
  /**
   * Lets unlisted texts through. The fields above must fit this type too, so a number or boolean
   * field would not compile.
   */
  [other: string]: string | undefined;
};

/**
 * The service's own key names: indexing a table by its keys gives the values on its right side,
 * not the names that screens use. The colours are written out because `toColors` reads them
 * directly instead of through a table.
 */
type SettingsKey =
  | (typeof SETTINGS_KEYS)[keyof typeof SETTINGS_KEYS]
  | (typeof IMAGE_KEYS)[keyof typeof IMAGE_KEYS]
  | 'PRIMARY_COLOR'
  | 'SECONDARY_COLOR'
  | 'TERTIARY_COLOR'
  | 'BG_COLOR'
  | 'EPG_COLOR'
  | 'SPLASH_BACKGROUND_COLOR'
  | 'SPLASH_BG_COLOR'
  | 'PRIMARY_FONT_URL'
  | 'SECONDARY_FONT_URL'
  | 'SECONDARY_BOLD_FONT_URL'
  | 'TERTIARY_FONT_URL'
  /** A decimal number. */
  | 'LOGO_SCALE';

/**
 * Keys whose values are more closely typed than plain text. Listing one here takes it out of the
 * string keys of `TenantSettings`.
 */
type TypedSettings = {
  NAVBAR_POSITION?: NavbarPositions;
  TEXT_TRANSFORMATION?: TextTransformation;
  INTERSTITIAL_VIDEO_PAGE?: AvailabilityState;
  ENHANCED_METADATA_VIEWS?: AvailabilityState;
  PERSIST_CLOSED_CAPTIONS?: AvailabilityState;
  ANIMATED_SPLASH_SCREEN_STATUS?: AvailabilityState;
  APS_TEST_MODE?: AvailabilityState;
  SPONSORSHIP_LOGO_DISPLAY_MODE?: SponsorshipDisplayMode;
  /** "true", "false" or a real boolean. */
  WITH_COOKIE_BANNER?: string | boolean;
};

/** The look of the tenant and a few more texts. */
export type TenantSettings = TypedSettings & {
  /**
   * A key typed above must be left out, as an intersection keeps only what both sides allow:
   * `string | boolean` with `string` would lose the boolean.
   */
  [key in Exclude<SettingsKey, keyof TypedSettings>]?: string;
};

/**
 * The tenant's settings as the service sends them. It may leave out anything but the languages
 * and the inner `settings`, and sends more than is listed here.
 */
export type RealmSettings = {
  /**
   * The type demands it, but the answer comes from outside, so `transform` still checks this and
   * `realmLanguages` and throws if either is missing.
   */
  settings: TenantSettings;
  realmLanguages: RealmLanguage[];

  realm?: string;
  realmFullName?: string;
  env?: string;
  defaultRealmLanguage?: RealmLanguage;
  domains?: string[];
  preferredDomain?: string;

  /**
   * Keyed by the service's names for devices; DEVICE_NAMESPACES leads to them from the names that
   * screens use.
   */
  appSettings?: Record<string, AppSettings>;
  androidSettings?: Record<string, string>;
  iosSettings?: Record<string, string>;
  webSettings?: Record<string, string>;

  authenticationProviders?: AuthenticationProvider[];
  /**
   * With ALLOWED, `logout` checks in a guest afterwards and calls the app's `leave` with true;
   * otherwise `leave` gets false.
   */
  fullGuestAccess?: GuestAccessType;
  /**
   * Enough by itself for a guest check-in after a sign-out, even where `fullGuestAccess` is not
   * ALLOWED.
   */
  allowGuestSchedule?: boolean;
  pinLoginEnabled?: boolean;
  /** This form is the one that counts. */
  allowSelfregistration?: boolean;
  allowSelfRegistration?: boolean;
  signupWithConsent?: boolean;
  signUpConsentType?: SignUpConsentType;
  signupWithCredentials?: boolean;
  requiresConfirmation?: boolean;
  guestsAllowed?: boolean;
  showWelcomeScreen?: boolean;
  vpnAllowed?: boolean;

  profileConfiguration?: ProfileConfiguration;
  parentalControlStatus?: AvailabilityState;
  parentalRestrictionFacets?: string[];
  partitionSettings?: PartitionSettings;
  optionalPartitionsStatus?: AvailabilityState;
  watchlistsEnabled?: boolean;

  hasLive?: boolean;
  hasVod?: boolean;
  hasDvr?: boolean;
  epgDvrHoursLive?: number;
  epgPlaybackContentStatus?: AvailabilityState;
  currentProgramPlaybackStatus?: CurrentProgrammePlaybackStatus;
  geoBlockedContentDisplayMode?: DisplayMode;
  contentSearchEngine?: ContentSearchEngineType;
  vcidInjection?: AvailabilityState;
  audioLanguages?: string[];
  subtitleLanguages?: string[];
  /** Which subtitle language goes with an audio language. */
  audioSubtitleLanguages?: { audioToSubtitleLanguages?: Record<string, string> };
  seekForwardIntervalInSecondsForLive?: number;
  seekBackwardIntervalInSecondsForLive?: number;
  seekForwardIntervalInSecondsForVod?: number;
  seekBackwardIntervalInSecondsForVod?: number;
  videoEndpoint?: string;
  liveEndpoint?: string;
  epgMatrix?: AvailabilityState;
  scheduleSection?: AvailabilityState;
  socialSharingStatus?: AvailabilityState;
  hideSpoilers?: AvailabilityState;
  downloadIconStatus?: AvailabilityState;
  missingInfoNrTimesViewedUntilMandatory?: number;
  missingInfoNrTimesViewedUntilDismissed?: number;

  adsConfigurationStatus?: AvailabilityState;
  advertisingIdMode?: AvailabilityState;
  adUiElements?: DisplayMode;
  palSdkConfiguration?: PalSdkConfiguration;
  omSdkEnableMode?: AvailabilityState;
  consentManagementProvider?: ConsentManagementProvider;
  /**
   * Handed on unread by `transform`; code that uses the entries must first narrow their type.
   */
  consentManagerProviders?: unknown[];
  marketingProviders?: MarketingProvider[];
  contentTitles?: DisplayMode;
  /**
   * Works like `Restriction` but under other field names, so only the type of the list's kind is
   * shared.
   */
  geoRestriction?: { geoRestrictionType: Restriction['restrictionType']; countries: string[] };

  customizations?: { fonts?: { cardTitle?: { scale?: number; weight?: string } } };
  datazoomConfigId?: string;
  hasPromoNotification?: boolean;
  dynamicLinks?: unknown;
};

/**
 * No colour is optional: `toColors` fills each gap from the default theme, so screens need no
 * fallback of their own.
 */
export type RealmColors = {
  primary: string;
  secondary: string;
  tertiary: string;
  background: string;
  splashBackground: string;
  epg: string;
};

/** Font files; the name is the family under which the app draws text. */
export type RealmFonts = {
  primaryUrl: string;
  primaryName: string;
  secondaryUrl: string;
  secondaryName: string;
  secondaryBoldUrl: string;
  secondaryBoldName: string;
  tertiaryUrl: string;
  tertiaryName: string;
};

/**
 * `transform` takes only colours and fonts from the default theme. Images and the navbar position
 * come from the tenant alone and may therefore be missing.
 */
export type RealmTheme = {
  colors: RealmColors;
  fonts: RealmFonts;
  images: { [image in keyof typeof IMAGE_KEYS]?: string };
  positions: { navbar?: NavbarPositions };
};

/**
 * Switches keep their names; the two other tables map a screen's name to a service key, and the
 * type follows that key. Keep names distinct across the tables: `transform` spreads them one after
 * another, so the later value would win, while the type would demand both.
 */
type RealmDataSettings = Pick<RealmSettings, (typeof SWITCHES)[number]> & {
  [name in keyof typeof RENAMED_SWITCHES]?: RealmSettings[(typeof RENAMED_SWITCHES)[name]];
} & {
  [name in keyof typeof SETTINGS_KEYS]?: TenantSettings[(typeof SETTINGS_KEYS)[name]];
} & { withCookieBanner?: boolean };

/** The tenant's settings as screens read them. */
export type RealmData = {
  /**
   * Holds each device of the table, with an empty object where the tenant says nothing.
   */
  appSettings: Record<keyof typeof DEVICE_NAMESPACES, AppSettings>;
  languages: RealmLanguage[];
  name?: string;
  settings: RealmDataSettings;
  theme: RealmTheme;
} & Pick<
  RealmSettings,
  | 'authenticationProviders'
  | 'consentManagerProviders'
  | 'consentManagementProvider'
  | 'domains'
  | 'preferredDomain'
  | 'geoBlockedContentDisplayMode'
  | 'geoRestriction'
  | 'audioLanguages'
  | 'subtitleLanguages'
  | 'marketingProviders'
  | 'profileConfiguration'
  | 'dynamicLinks'
>;
