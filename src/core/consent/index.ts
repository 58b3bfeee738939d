/*
 * Chooses the consent service that fits the tenant and the platform, and combines its answers for
 * the app. init comes first: it keeps the configuration, fills the list of services and then
 * settles whether there is a settings entry. Later changes travel the other way, from a service
 * through the callback it got at init to the registered listeners.
 */
import { Platform } from '../platform/Platform';
import { ConsentManagementProviderType } from '../realm/enums';
import type { ConsentManagementProvider } from '../realm/types';
import { OneTrustProvider as DeviceProvider } from './services/OneTrustDevice';
import { OneTrustProvider as WebTvProvider } from './services/OneTrustWebTv';
import type { ConsentListener, ConsentProviderType, ConsentService, ConsentStrings } from './types';

/**
 * Both providers are shared objects, so a later call reaches the same one that init has set up.
 */
const oneTrust = (): ConsentService => (Platform.isWebBased ? WebTvProvider : DeviceProvider);

/** Videos wait for the viewer's consent: what can't be read counts as none. */
async function read<Consent>(answer: Promise<Consent>, none: Consent): Promise<Consent> {
  try {
    // The await matters: returning the bare promise would let its rejection slip past this catch.
    return await answer;
  } catch (error) {
    console.warn('The consent could not be read', error);
    return none;
  }
}

const NO_STRINGS: ConsentStrings = { tcString: '', USPrivacy: '' };

/**
 * Asks the viewer for consent through the tenant's consent platform, and knows the answer.
 * A tenant without one needs no consent.
 */
export const ConsentManager = {
  consentManagementProvider: undefined as ConsentManagementProvider | undefined,
  services: [] as ConsentService[],
  listeners: [] as ConsentListener[],
  hasPrivacySettingsMenuItem: false,

  async init(configuration?: ConsentManagementProvider) {
    ConsentManager.consentManagementProvider = configuration;
    await ConsentManager.initProviders();
    ConsentManager.setPrivacySettingsMenuItem();
  },

  async initProviders() {
    const { consentManagementProvider: configuration } = ConsentManager;
    const isOneTrust = configuration?.type === ConsentManagementProviderType.ONETRUST;
    // Filled anew at each init, so a change of configuration leaves no earlier service behind.
    ConsentManager.services = isOneTrust ? [oneTrust()] : [];
    await Promise.all(
      ConsentManager.services.map(
        (service) =>
          configuration && service.init(configuration, ConsentManager.onConsentValueChange),
      ),
    );
  },

  /** For each service whether it is about to ask the viewer. */
  askForConsent: () =>
    Promise.all(ConsentManager.services.map((service) => service.askForConsent())),

  async isTrackingEnabled() {
    // Each answer gets its own fallback, so one failure counts as a no and doesn't reject the
    // whole.
    const answers = ConsentManager.services.map((service) =>
      read(service.isTrackingEnabled(), false),
    );
    // One no is enough to forbid tracking; an empty list gives true.
    return (await Promise.all(answers)).every(Boolean);
  },

  showPrivacySettings() {
    for (const service of ConsentManager.services) service.showPrivacySettings?.();
  },

  setPrivacySettingsMenuItem() {
    // Asks whether the method exists, not whether the service's setup succeeded.
    ConsentManager.hasPrivacySettingsMenuItem = ConsentManager.services.some(
      ({ showPrivacySettings }) => showPrivacySettings,
    );
  },

  async getOneTrustConsentStrings(): Promise<ConsentStrings> {
    // Before init, or without a configuration, the type is undefined and the empty strings are
    // returned.
    const { type } = ConsentManager.consentManagementProvider ?? {};
    return type === ConsentManagementProviderType.ONETRUST
      ? read(oneTrust().getConsentString(), NO_STRINGS)
      : NO_STRINGS;
  },

  /** One listener to a name; a new one takes the old one's place, at the end. */
  addListener(listener: ConsentListener) {
    const others = ConsentManager.listeners.filter(({ name }) => name !== listener.name);
    // A new array, not a change in place: a listener that registers another while being told
    // doesn't disturb the loop that is running.
    ConsentManager.listeners = [...others, listener];
  },

  async onConsentValueChange(kind?: ConsentProviderType) {
    await ConsentManager.isTrackingEnabled();
    ConsentManager.setPrivacySettingsMenuItem();
    for (const { notifyConsentChange } of ConsentManager.listeners) notifyConsentChange(kind);
  },
};
