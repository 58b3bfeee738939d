import { CommonActions } from '@react-navigation/native';
import type { Action } from 'redux';
import { call, take } from 'redux-saga/effects';
import type { AnalyticsFacade } from '../../analytics/AnalyticsContext';
import { initAnalytics } from '../../analytics/initAnalytics';
import { ConsentManager } from '../../core/consent';
import { ConsentProviderType } from '../../core/consent/types';
import { DependencyManager } from '../../core/DependencyManager';
import { isRefusal } from '../../core/http/answers';
import { getApiKey } from '../../core/http/apiEnvironment';
import { getLanguageHeaderKey } from '../../core/http/appSteps';
import { ZOPGeneralNative } from '../../core/platform/generalNative';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { builtInRealmSettings } from '../../core/realm/builtInSettings';
import type { RealmData, RealmSettings } from '../../core/realm/types';
import { $authentication } from '../../core/session';
import { $storage } from '../../core/storage';
import { StorageKeys } from '../../core/storage/types';
import { AppLocusActions } from '../../data/app/appLocus';
import { defaultDisplayOptions } from '../../data/captions/closedCaptionDisplaySettings';
import { SubtitlesCustomisationActions } from '../../data/captions/SubtitlesCustomisation';
import { ContentActionTypes } from '../../data/content/actions';
import { MenuActions } from '../../data/content/menu/actions';
import { MenuApi } from '../../data/content/menu/api';
import type { NavigationMenu } from '../../data/content/menu/types';
import { contentSagas } from '../../data/content/sagas';
import { VideoPlayerStatusActions } from '../../data/playback/videoPlayerStatus';
import { AccountActions } from '../../data/user/account/actions';
import { UserProfileActionTypes } from '../../data/user/profiles/actions';
import { loadLocale } from '../../i18n/loadLocale';
import type { LabelFile } from '../../i18n/Translation';
import { $translation, setupTranslations } from '../../i18n/translationService';
import { navigatorRef } from '../../navigation/navigatorRef';
import { isChangingProfile } from '../../navigation/profileChoice';
import { STACK_NAMES } from '../../navigation/routeConstants';
import type { AppStore } from '../../store';
import { injectGeneratorSaga } from '../../store/injectors';
import { updateTheme } from '../../theme/theme';
import { appServices } from './appServices';
import { connectSession } from './appSessionHost';
import { dispatchInitialisationActions, requestSessionData } from './initialisationActions';
import { getInitialisationData, type InitialisationData } from './initialisationData';
import { getTarget } from './landing';
import { refreshAppLanguage } from './refresh';

/** What the start tells the app's contexts. */
type StartupUpdate = {
  realmData?: RealmData;
  realmRawData?: RealmSettings;
  analytics?: AnalyticsFacade | null;
  hasConsentEnded?: boolean;
  isInitialised?: boolean;
};

type Options = {
  store: AppStore;
  update: (change: StartupUpdate) => void;
  /** Web televisions don't wait for consent. */
  isConsentAwaited: boolean;
  applyTextDirection: (locale: string) => void;
};

async function applySettings(settings: RealmSettings | null, { update }: Options) {
  // Who has to say who is watching has to also when the service gives no settings.
  await (settings ? $realm.processRawData(settings) : $realm.restore());
  const { dataRaw, data } = $realm;
  if (dataRaw.defaultRealmLanguage) Platform.setDefaultRealmLocale(dataRaw.defaultRealmLanguage);
  Platform.setRealmLocales(dataRaw.realmLanguages);
  updateTheme(data);
  update({ realmData: data, realmRawData: dataRaw });
  ZOPGeneralNative.Module.setBackgroundColor(data.theme.colors.background ?? '');
}

function applyPreferences({ preferences }: InitialisationData, { store }: Options) {
  if (preferences && Object.keys(preferences).length) {
    store.dispatch(AccountActions.fetchUserPreferencesSuccess(preferences));
  }
}

async function setUpLabels(labels: LabelFile | null, options: Options) {
  await setupTranslations(labels);
  loadLocale(Platform.locale()).catch((error) => console.warn('No dates in this language', error));
  options.applyTextDirection(Platform.locale());
}

async function setUpAnalytics({ update }: Options) {
  const { marketingProviders } = $realm.data;
  if (marketingProviders?.length) update({ analytics: await initAnalytics(marketingProviders) });
}

/** Signed-in viewers have profiles; guests get content only where they may see some. */
async function requestInitialisationActions() {
  const { sub, gue } = await $storage.getDecodedToken();
  const isServed = !gue || $realm.data.settings.allowGuestSchedule || $realm.isOpenToGuests;
  if (sub && isServed) await dispatchInitialisationActions(false);
}

/** The menu that was served stays until the one in the viewer's language is there. */
async function translateMenu({ store }: Options) {
  const { menus }: { menus?: NavigationMenu[] } = await MenuApi.get('TV');
  if (menus) store.dispatch(MenuActions.fetchSuccess({ menus, deviceType: 'TV' }));
}

async function applyServedData(
  data: InitialisationData,
  askedLanguage: string | undefined,
  options: Options,
) {
  const { store } = options;
  const { menu, settings, preferences, labels } = data;
  // First of all: the landing asks the menu for the section to open.
  if (menu?.menus) {
    store.dispatch(MenuActions.fetchSuccess({ menus: menu.menus, deviceType: 'TV' }));
  }
  await applySettings(settings, options);
  applyPreferences(data, options);
  await setUpLabels(labels, options);
  await setUpAnalytics(options);
  // A viewer's menu comes in the language of the account, a guest's in that of the question.
  if (!preferences?.language && getLanguageHeaderKey() !== askedLanguage) {
    translateMenu(options).catch((error) => console.warn('The menu was not translated', error));
  }
}

/** The page may just have been refused to somebody of whom the service knows nothing yet. */
const isAnswered = ({ type, payload }: Action & { payload?: unknown }) =>
  type === ContentActionTypes.FETCH_CONTENT_SUCCESS ||
  (type === ContentActionTypes.FETCH_CONTENT_FAILURE && isRefusal(payload));

/** Other settings may have let in whom the tenant only welcomes, or asks who is watching. */
async function closeSections(hasAsked: boolean) {
  const { target } = await getTarget();
  if (target === STACK_NAMES.Main || (target === STACK_NAMES.Profile && hasAsked)) return;
  const { routes = [], index = 0 } = navigatorRef.getRootState() ?? {};
  const closed = routes.map((route) =>
    route.name === STACK_NAMES.Main ? { name: target } : route,
  );
  const state = { index, routes: closed } as Parameters<typeof CommonActions.reset>[0];
  navigatorRef.dispatch(CommonActions.reset(state));
}

const PROFILE_ANSWERS = [
  UserProfileActionTypes.FETCH_PROFILE_LIST_SUCCESS,
  UserProfileActionTypes.FETCH_PROFILE_LIST_FAILURE,
];

/** What a start without the service lacks, of the tenant and the viewer, comes once it answers. */
function* completeStart(options: Options) {
  // Nobody is asked twice, however long there are no labels, nor who has just changed profile.
  let hasAsked: boolean = $realm.isProfilesEnabled || (yield call(isChangingProfile));
  while ($translation.isFallback) {
    yield take(isAnswered);
    const data: InitialisationData = yield call(getInitialisationData);
    if (!data.settings) continue;
    const language = getLanguageHeaderKey();
    yield call(applySettings, data.settings, options);
    applyPreferences(data, options);
    yield call(setUpLabels, data.labels, options);
    if (getLanguageHeaderKey() !== language) refreshAppLanguage();
    requestSessionData();
    // With one profile there is no choice.
    if ($authentication.isLoggedIn && $realm.isProfilesEnabled) yield take(PROFILE_ANSWERS);
    yield call(closeSections, hasAsked);
    hasAsked = $realm.isProfilesEnabled;
  }
}

async function requestConsent({ update, isConsentAwaited }: Options) {
  await ConsentManager.init($realm.data.consentManagementProvider);
  const [isBannerShown] = await ConsentManager.askForConsent();
  if (!isConsentAwaited) return;
  const end = () => update({ hasConsentEnded: true });
  if (!isBannerShown) {
    end();
    return;
  }
  ConsentManager.addListener({
    name: 'genericListener',
    notifyConsentChange: (kind) => {
      if (kind === ConsentProviderType.ONE_TRUST) end();
    },
  });
}

/** The ad service hears what the viewer allows: now, and whenever a category's consent changes. */
async function initAdNonceManager() {
  if (Platform.isWebBased) return;
  const { GooglePalManager } = await import('../../playback/native-player/GooglePalManager');
  await GooglePalManager.init();
  ConsentManager.addListener({
    name: 'GooglePalManager',
    notifyConsentChange: (kind) => {
      if (kind !== ConsentProviderType.ONE_TRUST) void GooglePalManager.init();
    },
  });
}

async function restoreCaptionStyle({ store }: Options) {
  let style = defaultDisplayOptions;
  try {
    style = JSON.parse((await $storage.get(StorageKeys.SUBTITLES_CUSTOMISATION)) ?? 'null');
  } catch {
    // Unreadable: the default style takes its place.
  }
  store.dispatch(SubtitlesCustomisationActions.setSubtitlesCustomisation(style));
}

/** Everything between the first frame and the first screen; whatever fails, it goes on to the end. */
export async function runInitialisation(options: Options): Promise<void> {
  const { store, update } = options;
  DependencyManager.init(appServices);
  connectSession();
  await $storage.set(StorageKeys.API_KEY, getApiKey());
  await $storage.set(StorageKeys.REALM, builtInRealmSettings.realm);
  // Sections can be reached without a session too, and would wait for ever without their workers.
  injectGeneratorSaga('content', contentSagas);
  const askedLanguage = getLanguageHeaderKey();
  const data = await getInitialisationData();
  try {
    await applyServedData(data, askedLanguage, options);
  } catch (error) {
    console.warn('Failed to fetch realm settings', error);
    await applySettings(null, options);
    // What broke off may have done so before there were any words.
    if (!Object.keys($translation.labels).length) await setupTranslations(data.labels);
  }
  await requestInitialisationActions().catch((error) =>
    console.warn('What the session needs was not asked for', error),
  );
  await requestConsent(options).catch((error) => {
    console.warn('Consent could not be asked', error);
    update({ hasConsentEnded: true });
  });
  await initAdNonceManager().catch((error) => console.warn('No ad nonces', error));
  await restoreCaptionStyle(options);
  store.dispatch(AppLocusActions.setAppLocus({ status: 'active' }));
  store.dispatch(VideoPlayerStatusActions.clearVideoPlayerStatus());
  update({ isInitialised: true });
  injectGeneratorSaga('start', [call(completeStart, options)]);
}
