/*
 * Turns tracked events and changes of viewer into objects pushed onto an array that the caller
 * supplies. Event methods go through track, which first asks the inherited override list for a
 * name, while viewer data is pushed directly and meets no override.
 */
import type { AnalyticsPayload, AnalyticsUser } from './AnalyticsProvider';
import { AnalyticsProviderCommon, type EventOverride } from './AnalyticsProviderCommon';
import { SignupEvents } from './events/account';
import { NavigationEvents } from './events/app';

const PREFIX = 'nuvra_';

/** Appends what happens to the tag manager's list. */
export class GoogleAnalyticsProvider extends AnalyticsProviderCommon {
  userId?: string;
  country?: string;

  constructor(
    readonly dataLayer: object[],
    readonly flattenEvents = false,
    readonly useGA4 = false,
    globalEvents?: EventOverride[],
  ) {
    super(globalEvents);
  }

  track(name: string, payload?: AnalyticsPayload): void {
    const event = this.getEventOverrideName(name);
    // No name means the tenant left the event out, so nothing is pushed.
    if (!event) return;
    const isFlat = this.flattenEvents || this.useGA4;
    // Flat gives { event: 'nuvra_search', id: 7 }; otherwise the payload nests under the
    // unprefixed name, as in search: { id: 7 }.
    this.dataLayer.push({ event: PREFIX + event, ...(isFlat ? payload : { [event]: payload }) });
  }

  setUser({ id, userType, environment, country }: AnalyticsUser): void {
    this.dataLayer.push({ userId: id, userType, environment });
    this.userId = id;
    this.country = country;
  }

  unsetUser(): void {
    this.userId = undefined;
    this.country = undefined;
    // The tag manager keeps a value until a later push overwrites it, hence explicit nulls.
    this.dataLayer.push({ userId: null, userType: null, environment: null });
  }

  trackGeneralNavigation({ previousView, currentView }: Record<string, unknown>): void {
    this.track(NavigationEvents.GENERAL, { previousView, currentView });
  }

  signUpCompleted({ email }: { email?: string }): void {
    this.track(SignupEvents.SIGNUP_COMPLETED, { id: email });
  }
}
