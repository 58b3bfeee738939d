import type { BuildRecord } from '../../../scripts/builds';

/** For which television this build was made. */
export const platformBuildEnv: BuildRecord = __BUILD_RECORD__;

/** Platforms that run the app in a browser of theirs, and Fire TV. */
export const PlatformId = {
  /** A plain web browser. */
  NONE: 'none',
  FIRE_TV: 'firetv',
  PANASONIC: 'panasonic',
  PLAYSTATION_4: 'ps4',
  PLAYSTATION_5: 'ps5',
  TIZEN: 'tizen',
  VIDAA: 'hisense',
  VIZIO: 'vizio',
  COMCAST: 'comcast',
  WEBOS: 'webos',
  XBOX: 'xbox',
} as const;

type AppBuildEnv = {
  NUVRA_APP_VERSION: string;
  /** Source revision, 7 characters. */
  COMMIT_HASH: string;
  /** Build for testers; some pipelines write the text "true". */
  qa: boolean | string | null;
  /** Build for acceptance tests. */
  uat: boolean | string | null;
  /** Build of the developers' app switcher. */
  isAppSwitcher: boolean | null;
  /** Pull request of a preview build. */
  prNumber: string | null;
};

export const appBuildEnv: AppBuildEnv = {
  NUVRA_APP_VERSION: '3.3.0',
  COMMIT_HASH: '8fbfe03',
  qa: null,
  uat: null,
  isAppSwitcher: null,
  prNumber: null,
};

/** The version under which webOS and Tizen know the packaged app. */
export const platformVersion = '3.3.0';

/** Bundle id of the tvOS app that only testers get. */
export const INTERNAL_TEST_BUNDLE_ID = 'test.parvel.tv.internal';
