/*
 * Reports errors, messages, breadcrumbs and navigation timings to Sentry, and loads its SDK only
 * when reporting is enabled. The callers don't wait: each call is queued on one shared promise,
 * which holds null until init replaces it with the loading SDK. Calls made before init are
 * therefore dropped, while those made during loading run once start has set up the filters and
 * tags. Failures in loading or reporting are swallowed, so they don't reach the app.
 */
import type { NavigationContainerRefWithCurrent } from '@react-navigation/native';
import type { Breadcrumb, Event, EventHint } from '@sentry/react';
import { getBundleId, getTotalMemory } from '../../device/deviceInfo';
import { getConnection } from '../../device/network';
import { UNTRACED_HOSTS } from '../http/deployment';
import { appVersionInfo } from '../platform/appVersion';
import { platformBuildEnv } from '../platform/buildEnv';
import { Platform } from '../platform/Platform';
import { $realm } from '../realm';
import { builtInRealmSettings } from '../realm/builtInSettings';
import { $authentication } from '../session';

/**
 * A type alone, which is erased when the code is built; it does not pull the SDK into the main
 * bundle.
 */
type Sdk = typeof import('./crashReportingSdk');

const DEFAULT_SAMPLE_RATE = 0.1;
const IDLE_TIMEOUT_IN_MS = 2000;
const FINAL_TIMEOUT_IN_MS = 60_000;
const LONGEST_TRANSACTION_IN_S = 60;

const SENTRY_TAGS = {
  REALM: 'realm',
  GUEST: 'guest',
  AUTH: 'auth',
  ENV: 'env',
  DEVICE_TYPE: 'device_type',
  ZARVI_RELEASE: 'zarvi_release',
  CONNECTION_TYPE: 'connectionType',
  EFFECTIVE_CONNECTION_TYPE: 'effectiveConnectionType',
  DEVICE_MEMORY: 'deviceMemory',
} as const;

const SENTRY_IGNORE_RULES = [
  { type: 'TypeError', value: "Cannot read property 'parsedData' of undefined" },
];

/** Fixed when the app loads: settings served later don't move the reports. */
const dsn = $realm.data.settings.sentryDsn || builtInRealmSettings.settings.SENTRY_DSN;
/**
 * All three must hold: an address, an environment other than development and a build that is not a
 * debug one.
 */
const isEnabled = Boolean(dsn) && platformBuildEnv.ENVIRONMENT !== 'development' && !__DEV__;

/** Loaded only where reports go somewhere; what is reported before waits for it. */
let sdk: Promise<Sdk | null> = Promise.resolve(null);

const withSdk = (use: (loaded: Sdk) => void) => {
  sdk.then((loaded) => loaded && use(loaded)).catch(() => undefined);
};

const isIgnored = ({ exception }: Event): boolean => {
  // What caused it comes before it.
  const reported = exception?.values?.at(-1);
  // Type and text must both match exactly. An event without an exception, such as a plain message,
  // matches no rule and is sent.
  return SENTRY_IGNORE_RULES.some(
    ({ type, value }) => reported?.type === type && reported.value === value,
  );
};

/** Requests of ours always count; others only when they failed. */
function isBreadcrumbKept({ category, data }: Breadcrumb): boolean {
  if (category !== 'xhr' && category !== 'fetch') return true;
  if (String(data?.url).includes('/api/')) return true;
  const status = Number(data?.status_code ?? 0);
  // Compares the hundreds: 204 gives 2 and is left out, 404 gives 4 and is kept. A missing status
  // counts as 0 and is left out too.
  return status !== 0 && Math.floor(status / 100) !== 2;
}

/**
 * The first usable number wins: the served setting, then the built-in one, then 0.1. Missing, zero
 * or non-numeric values fall through to the next. As the sampler, it is asked for each new trace,
 * so settings served later do count here, unlike the address.
 */
const getSampleRate = () =>
  Number($realm.data.settings.sentrySamplingRate) ||
  Number(builtInRealmSettings.settings.SENTRY_SAMPLING_RATE) ||
  DEFAULT_SAMPLE_RATE;

/**
 * Read once at the start, so later changes of connection or guest state don't show in these tags.
 * Memory is rounded to whole gigabytes: 1.5 × 1024³ bytes become "2 GB". The auth tag is left to
 * setAuthTag.
 */
function setTags(loaded: Sdk) {
  const { type, generation } = getConnection();
  loaded.setTags({
    [SENTRY_TAGS.REALM]: builtInRealmSettings.realm,
    [SENTRY_TAGS.GUEST]: $authentication.isGuest,
    [SENTRY_TAGS.ENV]: builtInRealmSettings.env,
    [SENTRY_TAGS.DEVICE_TYPE]: Platform.referrerDevice,
    [SENTRY_TAGS.ZARVI_RELEASE]: appVersionInfo.appVersionInternalPrefixed,
    [SENTRY_TAGS.CONNECTION_TYPE]: type,
    [SENTRY_TAGS.EFFECTIVE_CONNECTION_TYPE]: generation,
    [SENTRY_TAGS.DEVICE_MEMORY]: `${Math.round(getTotalMemory() / 1024 ** 3)} GB`,
  });
}

function start(loaded: Sdk): Sdk {
  loaded.init({
    dsn,
    environment: platformBuildEnv.ENVIRONMENT,
    release: `${getBundleId()}@${appVersionInfo.appVersionInternalPrefixed}`,
    integrations: [
      loaded.browserTracingIntegration({
        ...(Platform.isAndroid && { idleTimeout: IDLE_TIMEOUT_IN_MS }),
        finalTimeout: FINAL_TIMEOUT_IN_MS,
        instrumentNavigation: false,
        // An entry matches anywhere in the address, so "/media/" covers that path on whatever host
        // serves it.
        shouldCreateSpanForRequest: (url) => !UNTRACED_HOSTS.some((host) => url.includes(host)),
      }),
    ],
    beforeSend: (event) => (isIgnored(event) ? null : event),
    beforeSendTransaction: (event) => {
      const { timestamp = 0, start_timestamp: started = 0 } = event;
      // Both times are in seconds. A transaction from 100 to 160 is sent, one from 100 to 161 is
      // dropped. Returning null is how these hooks discard something.
      return timestamp - started > LONGEST_TRANSACTION_IN_S ? null : event;
    },
    tracesSampler: getSampleRate,
    beforeBreadcrumb: (breadcrumb) => (isBreadcrumbKept(breadcrumb) ? breadcrumb : null),
  });
  setTags(loaded);
  return loaded;
}

/** Starts the reports; without an address for them there are none. */
export function init(): void {
  // The promise is replaced at once, before loading ends, so reports made from now on line up
  // behind start.
  if (isEnabled) sdk = import('./crashReportingSdk').then(start);
}

/**
 * A UUID has 36 characters; without its four hyphens it is the 32 hexadecimal digits that Sentry
 * takes as an event id.
 */
const createEventId = () => globalThis.crypto.randomUUID().replaceAll('-', '');

/** Reports an error that was caught; the id names it to the viewer and in the reports. */
export function sendError(error: unknown, hint?: Omit<EventHint, 'event_id'>): string {
  // Made here and not by the SDK, so the id can be returned at once even while the SDK is loading.
  // It is returned as well when nothing is sent.
  const eventId = createEventId();
  if (__DEV__ || !isEnabled) console.warn(error);
  withSdk((loaded) => loaded.captureException(error, { ...hint, event_id: eventId }));
  return eventId;
}

/**
 * Called without an id, it clears the one set before.
 */
export const setSentryUser = (id?: string) => withSdk((loaded) => loaded.setUser({ id }));

export const setAuthTag = (value?: string) =>
  withSdk((loaded) => loaded.setTag(SENTRY_TAGS.AUTH, value));

export const captureMessage = (text: string, context?: Parameters<Sdk['captureMessage']>[1]) =>
  withSdk((loaded) => loaded.captureMessage(text, context));

export const addBreadcrumb = (breadcrumb: Breadcrumb) =>
  withSdk((loaded) => loaded.addBreadcrumb(breadcrumb));

/** Each move to another screen is measured as a transaction of its own. */
export function startNavigationSpan(name: string): void {
  withSdk((loaded) => {
    const client = loaded.getClient();
    // Without a client there is nothing to attach the span to.
    if (!client) return;
    loaded.startBrowserTracingNavigationSpan(client, {
      name,
      op: 'navigation',
      forceTransaction: true,
      attributes: { 'sentry.source': 'route' },
    });
  });
}

export const routingInstrumentation = {
  /** Devices have no page of their own: the container tells of the moves. */
  registerNavigationContainer<Params extends object>(
    container: NavigationContainerRefWithCurrent<Params>,
  ): void {
    if (!isEnabled) return;
    // The screen shown at registration is the starting point and is not itself reported as a move.
    let last = container.getCurrentRoute();
    container.addListener('state', () => {
      // Routes are compared as objects, not by name, so going from one screen to another of the
      // same name counts as a move.
      const route = container.getCurrentRoute();
      // A screen that is only drawn ahead is no move.
      if (route && route !== last) startNavigationSpan(route.name);
      last = route;
    });
  },
};
