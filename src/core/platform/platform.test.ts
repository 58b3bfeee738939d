/*
 * Checks how builds and devices are told apart and what follows from it: flags, kind of device,
 * locale, picture format, version texts, features and host events. Most cases create their own
 * platform or flags from explicit inputs, so they don't touch the shared instances. Device facts,
 * device locales and `SupportedFeatures` are set from outside instead. The last group reloads the
 * modules, because the platform reads its system while loading.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { setDeviceFacts } from '../../device/deviceInfo';
import { setDeviceLocales } from '../../device/locales';
import { createVersionInfo } from './appVersion';
import { appBuildEnv, platformBuildEnv } from './buildEnv';
import { createBuildFlags } from './buildFlags';
import { createDeviceFlags } from './deviceFlags';
import { createPlatform } from './Platform';
import { SupportedFeatures } from './supportedFeatures';
import { getIsHardwareSupported } from './tizenVersion';

const ANDROID_TV = { OS: 'android', isTV: true };
const APPLE_TV = { OS: 'ios', isTV: true, isTVOS: true };
const BROWSER = { OS: 'web' };

/**
 * Replaces the platform in the real build record. `PROXY_API` is forced to false because it is
 * passed on as a flag and would otherwise show up among the true names.
 */
const flagsOf = (PLATFORM: string, userAgent = '') =>
  createDeviceFlags({ ...platformBuildEnv, PLATFORM, PROXY_API: false }, userAgent);

/**
 * Counts only a strict `true`, so texts and objects among the flags are skipped. The names come in
 * the order in which the object declares them, which the expected texts must follow.
 */
const namesOfTrue = (flags: object) =>
  Object.entries(flags)
    .flatMap(([name, value]) => (value === true ? name : []))
    .join(' ');

// The first two rows carry the user agent of a webOS 4 television and must not gain a webOS flag
// from it. The old generations of webOS and Tizen get an extra flag, but only webOS counts as low
// powered.
it.each([
  // build, user agent, device flags, kind of device
  ['androidtv', 'Chrome/53', '', 'android_tv'],
  ['none', 'Chrome/53', 'isWeb', 'browser'],
  ['panasonic', '', 'isPanasonic isLowPoweredDevice', 'panasonic_tv'],
  ['ps4', '', 'isPlaystation4', 'playstation'],
  ['ps5', '', 'isPlaystation5', 'playstation_5'],
  ['hisense', '', 'isVidaa', 'hisense_tv'],
  ['vizio', '', 'isVizio', 'vizio'],
  ['comcast', '', 'isComcast', 'comcast'],
  ['xbox', '', 'isXbox', 'xbox'],
  ['webos', 'Chrome/38.0', 'isWebOs isWebOs3 isOldWebOs isLowPoweredDevice', 'lg_tv'],
  ['webos', 'Chrome/53.0', 'isWebOs isWebOs4 isOldWebOs isLowPoweredDevice', 'lg_tv'],
  ['webos', 'Chrome/68.0', 'isWebOs isWebOs5', 'lg_tv'],
  ['webos', 'Chrome/79.0', 'isWebOs isWebOs6', 'lg_tv'],
  ['tizen', 'Tizen 4.0) Version/4.0', 'isTizen isTizen4 isOldTizen', 'samsung_tv'],
  ['tizen', 'Tizen 5.0) Version/5.0', 'isTizen isTizen5 isOldTizen', 'samsung_tv'],
  ['tizen', 'Tizen 5.5)', 'isTizen isTizen5dot5', 'samsung_tv'],
  ['tizen', '76.0.3809.146/6.0 TV', 'isTizen isTizen6', 'samsung_tv'],
])('a "%s" build with the user agent "%s" is: %s', (build, userAgent, names, kind) => {
  const flags = flagsOf(build, userAgent);
  expect(namesOfTrue(flags)).toBe(names);
  // With the browser facts, the kind has to come from the device flags. The "none" build passes
  // every one of those checks without a match and ends at "browser".
  const framework = build === 'androidtv' ? ANDROID_TV : BROWSER;
  expect(createPlatform(framework, flags).referrerDevice).toBe(kind);
});

// A Tizen build is a web build as well, so three flags are true at once; a Fire TV build is an
// Android build but not an Android TV build.
it.each([
  ['androidtv', 'isPlatformAndroid isPlatformAndroidtv'],
  ['firetv', 'isPlatformAndroid isPlatformFiretv'],
  ['tvos', 'isPlatformTvos'],
  ['none', 'isPlatformWeb isPlatformWebtv'],
  ['tizen', 'isPlatformWeb isPlatformWebtv isPlatformTizen'],
])('the build flags of "%s" are: %s', (build, names) => {
  expect(namesOfTrue(createBuildFlags(build))).toBe(names);
});

// The third row has a version without a minor part. "Chrome/79" names no Tizen version: a Tizen
// build is refused with it, another build is not.
it.each([
  [true, 'Tizen 2.4', false],
  [true, 'Tizen 3.0', true],
  [true, 'Tizen 5', true],
  [true, 'Chrome/79', false],
  [false, 'Chrome/79', true],
])('Tizen build %s with "%s": hardware supported %s', (isTizen, userAgent, supported) => {
  expect(getIsHardwareSupported(isTizen, userAgent)).toBe(supported);
});

describe('a Fire TV', () => {
  // The facts are set outside the platform under test, so a plain device is put back for the next
  // test.
  afterEach(() => setDeviceFacts({ systemFeatures: [], model: 'Parvel Box' }));

  it('counts as an Android TV until the device has answered', async () => {
    // A placeholder for the compiler. The promise runs its callback at once, so `answer` is
    // already the real resolver when it is called below.
    let answer: (features: string[]) => void = () => {};
    const systemFeatures = new Promise<string[]>((resolve) => {
      answer = resolve;
    });
    setDeviceFacts({ systemFeatures, model: 'AFTMM' });
    const platform = createPlatform(ANDROID_TV, flagsOf('androidtv'));
    // Not awaited on purpose: the checks that follow look at the time before the answer, when
    // `isFireTV` is still unset inside the platform and reads as false.
    const ready = platform.setup();
    expect(platform.referrerDevice).toBe('android_tv');
    expect(platform.isFireTV).toBe(false);

    answer(['amazon.hardware.fire_tv']);
    await ready;
    // The name has changed from "android" to "firetv". `isAndroidTV` wants the first name and
    // turns false, while `isAndroid` accepts both.
    expect(platform.referrerDevice).toBe('amazon_fire_tv');
    expect(platform.isAndroidTV).toBe(false);
    expect(platform.isAndroid).toBe(true);
    // "AFTMM" is on the list of low-end models, which `setup` consults only after it has found a
    // Fire TV.
    expect(platform.isLowEndFireTv).toBe(true);
  });

  // The cube is a Fire TV whose model "AFTR" is not on the low-end list. The other box reports a
  // feature, but not the one asked for.
  it.each([
    ['a cube', { model: 'AFTR', systemFeatures: ['amazon.hardware.fire_tv'] }, true, false],
    ['another box', { systemFeatures: ['android.hardware.wifi'] }, false, false],
  ])('%s is told from it', async (_name, facts, isFireTV, isLowEnd) => {
    setDeviceFacts(facts);
    const platform = createPlatform(ANDROID_TV, flagsOf('androidtv'));
    await platform.setup();
    expect([platform.isFireTV, platform.isLowEndFireTv]).toEqual([isFireTV, isLowEnd]);
  });

  it('is none where the question fails', async () => {
    // `setup` catches the failure and settles on "no Fire TV", so awaiting it does not throw and
    // the name stays "android".
    setDeviceFacts({ systemFeatures: Promise.reject(new Error('no such service')) });
    const platform = createPlatform(ANDROID_TV, flagsOf('androidtv'));
    await platform.setup();
    expect(platform.isAndroidTV).toBe(true);
  });
});

describe('the locale in use', () => {
  afterEach(() => setDeviceLocales(['en-US']));

  // The platform looks at the first device language only. "en-GB" is not offered, so the second
  // row gets the default of the built-in settings and not its own second entry. Language and
  // region must both match.
  it.each([
    [['fr-CA'], 'en_US'],
    [['en-GB', 'en-US'], 'en_US'],
    [['de-DE', 'en-US'], 'en_US'],
    [[], 'en_US'],
    [['pt-BR'], 'pt_BR'],
  ])('is for the device languages %j: %s', (languages, locale) => {
    setDeviceLocales(languages);
    const platform = createPlatform(ANDROID_TV);
    // Has to come before the first `locale()` call, which keeps its result; afterwards the new
    // list would no longer matter.
    if (locale === 'pt_BR') platform.setRealmLocales([{ language: 'pt', region: 'BR' }]);
    expect(platform.locale()).toBe(locale);
  });

  it('stays when the tenant offers other languages, and follows the viewer', () => {
    const platform = createPlatform(ANDROID_TV);
    // This first read fixes the locale, and the changes of the tenant that follow must leave it
    // alone.
    expect(platform.locale()).toBe('en_US');
    platform.setRealmLocales([{ language: 'fr', region: 'FR' }]);
    platform.setDefaultRealmLocale({ language: 'fr', region: 'FR' });
    expect([platform.locale(), platform.lang]).toEqual(['en_US', 'en']);

    platform.setLocale('pt_BR');
    // `lang` and `formattedLocale` are split from the locale at each read, so "pt_BR" gives "pt"
    // and "BR" without further steps.
    expect(platform.lang).toBe('pt');
    expect(platform.formattedLocale).toEqual({ languageCode: 'pt', region: 'BR' });
  });
});

// Apple TV is the one case that gets PNG; any other platform asks for WebP.
it('asks pictures in a format that the device can draw', () => {
  expect(createPlatform(APPLE_TV).imageResizerFormat).toBe('png');
  expect(createPlatform(ANDROID_TV).imageResizerFormat).toBe('webp');
});

// Row two shows that development wins over QA and replaces the revision too. In row three the text
// "true" counts and QA wins over UAT. In row four the text "false" does not count, so UAT is next
// in line.
it.each([
  [{}, false, '3.3.0 (8fbfe03)'],
  [{ qa: true }, true, 'DEV-3.3.0 (development)'],
  [{ qa: 'true', uat: true }, false, 'QA-3.3.0 (8fbfe03)'],
  [{ qa: 'false', uat: true }, false, 'UAT-3.3.0 (8fbfe03)'],
  [{ COMMIT_HASH: '' }, false, '3.3.0 ()'],
])('a build with %j, for development %s, calls itself %s', (changes, isDevelopment, text) => {
  const info = createVersionInfo({ ...appBuildEnv, ...changes }, isDevelopment);
  expect(info.appVersionInternalPrefixed).toBe(text);
});

// Rows three and four differ only in the ads status: with ads disabled, the advertising id and the
// hidden ad elements stay off although their own settings ask for them.
it.each([
  ['', {}],
  ['enableStatsOverlay', { realm: 'zop.kelvortv', adsConfigurationStatus: 'DISABLED' }],
  ['', { adsConfigurationStatus: 'DISABLED', advertisingIdMode: 'ENABLED', adUiElements: 'HIDE' }],
  [
    'enableAds enableAdvertisingId enableHideAdUiElements',
    { adsConfigurationStatus: 'ENABLED', advertisingIdMode: 'ENABLED', adUiElements: 'HIDE' },
  ],
  [
    'enableAds enableGooglePalSdk enableWhyThisAdIcon',
    {
      adsConfigurationStatus: 'ENABLED',
      palSdkConfiguration: { enableMode: 'ENABLED', whyThisAdIcon: 'SHOW' },
    },
  ],
] as const)('switches on "%s" for %j', (names, settings) => {
  // The row is spread last, so it can add to or replace the two required fields. One shared object
  // is set up again for each row.
  SupportedFeatures.setup({ settings: {}, realmLanguages: [], ...settings });
  expect(namesOfTrue(SupportedFeatures.config)).toBe(names);
});

describe('the host around the app', () => {
  // Drops the modules loaded under the replaced `react-native`, so that later imports start
  // afresh.
  afterEach(() => vi.resetModules());

  // The "android" row is a television but no known Fire TV, as nobody has called `setup`; it must
  // therefore hear nothing, not even the network.
  it.each([
    ['web', ['connected'], ['hidden']],
    ['android', [], []],
  ])('is listened to on "%s" until the app stops', async (OS, networkTold, visibilityTold) => {
    // The order matters: empty the module cache, replace `react-native`, then import. `Platform`
    // takes its system at loading, and a static import would have run before the replacement.
    vi.resetModules();
    vi.doMock('react-native', () => ({ Platform: { OS, isTV: true } }));
    const { getPlatformIntegrations, setPlatformIntegrations } = await import('./integrations');
    // The sets play the host: being in one means being told of its events.
    const network = new Set<(status: 'connected') => void>();
    const visibility = new Set<(status: 'hidden') => void>();
    setPlatformIntegrations({
      // `add` returns the set, which is truthy, so the expression yields the listener, and that
      // serves as the handle for detaching.
      attachNetworkStatusEventListener: (listener) => network.add(listener) && listener,
      detachNetworkStatusEventListener: (handle) => network.delete(handle as never),
      // Has no counterpart for detaching, which the host may leave out.
      attachVisibilityStatusEventListener: (listener) => visibility.add(listener) && listener,
    });
    const heard: string[] = [];
    const host = getPlatformIntegrations();
    const stop = host.setNetworkStatusEventListener((status) => heard.push(status));
    host.setVisibilityStatusEventListener((status) => heard.push(status));
    // Hosts may leave out what they can't tell.
    host.setTTSEventListener(() => heard.push('speech'))?.();

    // On "android" nothing was attached, so these loops have nobody to tell.
    for (const tell of network) tell('connected');
    for (const tell of visibility) tell('hidden');
    stop?.();
    // Told again after stopping: a second "connected" in `heard` would mean that the handle did
    // not reach the host.
    for (const tell of network) tell('connected');
    expect(heard).toEqual([...networkTold, ...visibilityTold]);
  });
});
