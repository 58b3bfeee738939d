/*
 * Works out how this build names itself, once for reports and once for the viewer. The build
 * record and the development switch are parameters, while the device comes from the shared
 * `Platform`. The version texts are computed when the object is created and don't follow later
 * changes of the platform; `getIsQABuild` and `getBuildPrefix` are worked out anew at each call.
 */
import { getBundleId, getVersion } from '../../device/deviceInfo';
import { appBuildEnv, INTERNAL_TEST_BUNDLE_ID, platformVersion } from './buildEnv';
import { platformBuildFlags } from './buildFlags';
import { Platform } from './Platform';

/**
 * A plain truth test would take the text "false" for a yes.
 */
const isTrue = (value: unknown) => value === true || value === 'true';

export function createVersionInfo(build = appBuildEnv, isDevelopment = __DEV__) {
  const getIsQABuild = () => {
    if (isTrue(build.qa)) return true;
    // In a browser, an app switcher build or a preview of a pull request counts as a QA build too.
    if (Platform.isWebBased) return !!build.isAppSwitcher || !!build.prNumber;
    return Platform.isTVOS && getBundleId() === INTERNAL_TEST_BUNDLE_ID;
  };

  // The first match wins: development hides QA, and QA hides UAT. With `qa: 'true'` and `uat:
  // true` the prefix is "QA-".
  const getBuildPrefix = () => {
    if (isDevelopment) return 'DEV-';
    if (getIsQABuild()) return 'QA-';
    return build.uat ? 'UAT-' : '';
  };

  /** What the viewer's device has installed, which a store may have numbered itself. */
  const getPublicVersion = () => {
    if (Platform.isTVOS || Platform.isAndroidTV || Platform.isFireTV) return getVersion();
    if (platformBuildFlags.isPlatformWebos || platformBuildFlags.isPlatformTizen)
      return platformVersion;
    return build.NUVRA_APP_VERSION;
  };

  // Cuts longer revisions to 7 characters; a development build shows a fixed word instead.
  const shortBuildNumber = isDevelopment ? 'development' : build.COMMIT_HASH.slice(0, 7);
  const appVersionPublic = getPublicVersion();
  return {
    getIsQABuild,
    getBuildPrefix,
    shortBuildNumber,
    appVersionInternal: build.NUVRA_APP_VERSION,
    /** For the service and our own reports: "QA-3.3.0 (8fbfe03)". */
    appVersionInternalPrefixed: `${getBuildPrefix()}${build.NUVRA_APP_VERSION} (${shortBuildNumber})`,
    appVersionPublic,
    /** For the viewer. */
    appVersionPublicWithBuild: `${appVersionPublic} (${shortBuildNumber})`,
  };
}

export const appVersionInfo = createVersionInfo();
