/*
 * Passes what the viewer does on to a list of analytics services and keeps the page's digital data
 * up to date alongside. Calls about the page change only the digital data, calls about sign-up,
 * search or playback go only to the services, and those about the user or a campaign do both, the
 * digital data first. The services share one shape in which each operation is optional, and a
 * single private method finds and calls them.
 */
import { AnalyticsProviderCommon, type EventOverride } from './AnalyticsProviderCommon';
import { type DigitalData, DigitalDataConstructor } from './DigitalDataConstructor';

export type AnalyticsPayload = Record<string, unknown>;

export type AnalyticsUser = {
  id?: string;
  country?: string;
  userType?: string;
  environment?: string;
};

/** What a service may offer; the others are passed over. */
type AnalyticsService = {
  track?: (name: string, payload?: AnalyticsPayload) => void;
  setUser?: (user: AnalyticsUser) => void;
  unsetUser?: () => void;
  setInternalCampaign?: (id: string) => void;
  signUpStarted?: () => void;
  signUpDetailsEntered?: () => void;
  signUpCompleted?: (user: { email?: string }) => void;
  setGuestUser?: (value: unknown) => void;
  trackSearch?: (value: unknown) => void;
  trackSearchResultsClick?: (value: unknown) => void;
  trackGeneralNavigation?: (views: AnalyticsPayload) => void;
  trackFullScreenClick?: (value: unknown) => void;
  trackPlaybackError?: (value: unknown) => void;
};

type Options = {
  services: AnalyticsService[];
  digitalData: DigitalData;
  /**
   * Hears of tracked events only; the other operations don't pass through it.
   */
  debug?: (kind: 'track', name: string, payload?: AnalyticsPayload) => void;
  globalEvents?: EventOverride[];
};

/**
 * Taken from the service's type, so an operation added there can be told to the services at once.
 */
type Operation = keyof AnalyticsService;
/**
 * The arguments that belong to an operation: `setUser` gives `[user: AnalyticsUser]`.
 * `NonNullable` takes away the `undefined` of the optional member, which `Parameters` wouldn't
 * accept.
 */
type ArgumentsOf<Name extends Operation> = Parameters<NonNullable<AnalyticsService[Name]>>;

/** The one way in which screens report what the viewer does. */
export class AnalyticsProvider extends AnalyticsProviderCommon {
  readonly services: AnalyticsService[];
  readonly digitalDataConstructor: DigitalDataConstructor;
  readonly #debug: Options['debug'];

  constructor({ services, digitalData, debug, globalEvents }: Options) {
    super(globalEvents);
    this.services = services;
    this.digitalDataConstructor = new DigitalDataConstructor(digitalData);
    this.#debug = debug;
  }

  /** Asks every service that has the operation, in order. */
  #tell<Name extends Operation>(name: Name, ...values: ArgumentsOf<Name>): void {
    for (const service of this.services) {
      // `apply` keeps the service as `this`, which a method taken out by its name would lose. A
      // service without the operation gives `undefined`, and `?.` passes over it. The cast is
      // needed because TypeScript can't tie the looked-up member to `Name`.
      (service[name] as ((...args: ArgumentsOf<Name>) => void) | undefined)?.apply(service, values);
    }
  }

  track(name: string, payload?: AnalyticsPayload): void {
    // Comes ahead of the services, so an event shows up here even when the list of them is empty.
    this.#debug?.('track', name, payload);
    this.#tell('track', name, payload);
  }

  /**
   * Arrow functions in fields keep their `this`, so a screen can take one out of the provider and
   * call it alone.
   */
  setPageInfo = (values: AnalyticsPayload) => this.digitalDataConstructor.setPageInfo(values);
  setPageAttributes = (values: AnalyticsPayload) =>
    this.digitalDataConstructor.setPageAttributes(values);
  setPageContent = (values: AnalyticsPayload) => this.digitalDataConstructor.setPageContent(values);
  resetPageContent = () => this.digitalDataConstructor.resetPageContent();
  setPageInternalSearch = (values: AnalyticsPayload) =>
    this.digitalDataConstructor.setPageInternalSearch(values);
  resetPageInternalSearch = () => this.digitalDataConstructor.resetPageInternalSearch();
  setUserProfile = (isLoggedIn: boolean, profileId?: string) =>
    this.digitalDataConstructor.setUserProfile(isLoggedIn, profileId);
  setErrorReason = (reason: string) => this.digitalDataConstructor.setErrorReason(reason);
  resetErrorReason = () => this.digitalDataConstructor.resetErrorReason();

  /**
   * Sorts one flat record into the parts of the digital data; fields not named here are dropped,
   * and no service is told. `userStatus` counts only as there or not: `undefined` or an empty text
   * means not logged in. Note the spelling `profileID`, where `setUserProfile` says `profileId`.
   */
  setPageLoadAttributes(record: AnalyticsPayload & { profileID?: string }): void {
    const { pageType, country, language, userStatus, profileID } = record;
    const { channel, brand, lob, platform, siteSection1, siteSection2 } = record;
    const data = this.digitalDataConstructor;
    data.setPageInfo({ pageType });
    data.setPageCategory({ channel, brand, lob, platform, siteSection1, siteSection2 });
    data.setPageAttributes({ country, language });
    data.setUserProfile(Boolean(userStatus), profileID);
  }

  setInternalCampaign(id: string): void {
    this.digitalDataConstructor.setInternalCampaign(id);
    this.#tell('setInternalCampaign', id);
  }

  /**
   * A user counts as logged in by having an `id`: `{ id: '7', country: 'DE' }` sets the profile to
   * `true` and '7' and the page's country to 'DE'. `userType` and `environment` reach only the
   * services, which get the whole object.
   */
  setUser(user: AnalyticsUser): void {
    this.digitalDataConstructor.setUserProfile(Boolean(user.id), user.id);
    this.digitalDataConstructor.setPageAttributes({ country: user.country });
    this.#tell('setUser', user);
  }

  /**
   * From here on the calls leave the digital data as it is.
   */
  unsetUser = () => this.#tell('unsetUser');
  setGuestUser = (value: unknown) => this.#tell('setGuestUser', value);
  signUpStarted = () => this.#tell('signUpStarted');
  signUpDetailsEntered = () => this.#tell('signUpDetailsEntered');
  signUpCompleted = (user: { email?: string }) => this.#tell('signUpCompleted', user);
  trackSearch = (value: unknown) => this.#tell('trackSearch', value);
  trackSearchResultsClick = (value: unknown) => this.#tell('trackSearchResultsClick', value);
  trackGeneralNavigation = (views: AnalyticsPayload) => this.#tell('trackGeneralNavigation', views);
  trackFullScreenClick = (value: unknown) => this.#tell('trackFullScreenClick', value);
  trackPlaybackError = (value: unknown) => this.#tell('trackPlaybackError', value);
}
