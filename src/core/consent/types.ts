import type { ConsentManagementProvider } from '../realm/types';

/** The page element that the consent dialog of web televisions is drawn in. */
export const ONE_TRUST_NODE_ID = 'privacy-root';

export const ConsentProviderType = {
  APP_TRACKING_TRANSPARENCY: 'appTrackingTransparency',
  ONE_TRUST: 'oneTrust',
} as const;
export type ConsentProviderType = (typeof ConsentProviderType)[keyof typeof ConsentProviderType];

/** A change of one category comes without a kind, the viewer's decision as a whole with its own. */
export type NotifyConsentChange = (kind?: ConsentProviderType) => void;

export type ConsentListener = { name: string; notifyConsentChange: NotifyConsentChange };

/** Consent as advertisers read it: the TCF string, and the string of the US framework. */
export type ConsentStrings = { tcString: string; USPrivacy: string };

export type ConsentService = {
  init: (configuration: ConsentManagementProvider, onChange: NotifyConsentChange) => Promise<void>;
  /** True when the viewer is about to be asked. */
  askForConsent: () => Promise<boolean>;
  isTrackingEnabled: () => Promise<boolean>;
  showPrivacySettings?: () => void;
  getConsentString: () => Promise<ConsentStrings>;
};
