/*
 * Connects a device's consent platform to the app's consent service. init checks the
 * configuration, starts the platform and registers two listeners; until then the banner and
 * tracking questions are answered with no, and the settings don't open. On Apple televisions the
 * system's tracking permission is asked before the platform. The consent strings come from a
 * script of the platform and are read without regard to the setup.
 */
import { consentPlatform } from '../../../device/consentPlatform';
import { requestTrackingPermission } from '../../../device/trackingPermission';
import { Platform } from '../../platform/Platform';
import type { ConsentManagementProvider } from '../../realm/types';
import {
  ConsentProviderType,
  type ConsentService,
  type ConsentStrings,
  type NotifyConsentChange,
} from '../types';

/** The platform tells of changes and shows its banner a moment too early. */
const SETTLING_IN_MS = 1000;

/** Raised by the platform for the viewer's decision as a whole. */
const GENERIC_OR_EVENT = 'OTConsentUpdated';

const WEB_VIEW_DECLARATION = 'var OTExternalConsent';

/** The record in the script that the platform writes for web views. */
export function readConsentScript(script: string): ConsentStrings {
  // The match ends at the first closing brace, which leaves out code that follows but needs a flat
  // record. With {"tcString":"CP"}; more() the result is CP and an empty USPrivacy.
  const [, record] = /var OTExternalConsent =(.*?\})/.exec(script) ?? [];
  try {
    const { tcString = '', USPrivacy = '' } = JSON.parse(record ?? '{}');
    return { tcString, USPrivacy };
  } catch (error) {
    // Requests for videos wait for these strings: better none than no video.
    console.warn('The consent script can not be read', error);
    return { tcString: '', USPrivacy: '' };
  }
}

/** Apple televisions ask first: without a yes there nobody is tracked, nor asked again here. */
const isTrackingRefused = async () =>
  Platform.isTVOS && (await requestTrackingPermission()) !== 'granted';

class OneTrust implements ConsentService {
  #isSetupCompleted = false;
  #onConsentValueChange?: NotifyConsentChange;
  #analyticsCategoryId?: string;

  async init(configuration: ConsentManagementProvider, onChange: NotifyConsentChange) {
    // Stored before the early return, so a repeated init swaps the callback without registering
    // the platform's listeners twice.
    this.#onConsentValueChange = onChange;
    if (this.#isSetupCompleted) return;
    try {
      await this.#setUp(configuration);
    } catch (error) {
      console.error(
        `ERROR >>> OneTrustProvider in src/libraries/ConsentManager/services/OneTrust\n${error}`,
      );
    }
  }

  async #setUp(configuration: ConsentManagementProvider) {
    const { analyticsCategoryId, domainId, sourceUrl, sdkVersion } = configuration;
    if (!analyticsCategoryId || !sourceUrl || !domainId) {
      console.warn(
        `>>>Error:OneTrust:init:InvalidConfiguration [${domainId}, ${sourceUrl}, ${analyticsCategoryId}]`,
      );
      // The setup stays incomplete, and a later init with a full configuration can still do it.
      return;
    }
    this.#analyticsCategoryId = analyticsCategoryId;
    // A failed download is caught here on its own, so the listeners are attached all the same.
    try {
      const { status } = await consentPlatform.start(
        sourceUrl,
        domainId,
        Platform.lang,
        { sdkVersion },
        false,
      );
      console.info(`Download status is ${status}.`);
    } catch (error) {
      console.error(`OneTrust download failed with error ${error}`);
    }
    this.#isSetupCompleted = true;
    this.#attachListeners(analyticsCategoryId);
  }

  #attachListeners(categoryId: string) {
    // The callback is looked up when the timer fires, so the one from the latest init is told.
    const tell = (kind?: ConsentProviderType) => () =>
      setTimeout(() => this.#onConsentValueChange?.(kind), SETTLING_IN_MS);
    if (Platform.isTVOS) consentPlatform.setAllowedKeys([categoryId, GENERIC_OR_EVENT]);
    consentPlatform.addListener(categoryId, tell());
    consentPlatform.addListener(GENERIC_OR_EVENT, tell(ConsentProviderType.ONE_TRUST));
  }

  async askForConsent() {
    // The permission comes first in the condition, so an Apple television asks for it even when
    // the platform isn't set up.
    if ((await isTrackingRefused()) || !this.#isSetupCompleted) return false;
    if (!(await consentPlatform.shouldShowBanner())) return false;
    setTimeout(() => consentPlatform.showBanner(), SETTLING_IN_MS);
    return true;
  }

  async isTrackingEnabled() {
    // Here the setup is checked first, and without it no permission is requested.
    if (!this.#isSetupCompleted || !this.#analyticsCategoryId) return false;
    if (await isTrackingRefused()) return false;
    return Boolean(await consentPlatform.getCategoryStatus(this.#analyticsCategoryId));
  }

  showPrivacySettings = () => {
    if (this.#isSetupCompleted) consentPlatform.showPreferenceCentre({});
  };

  /** The platform's script, ready to run inside a web view. */
  async getWebViewInjectableParams() {
    const script = await consentPlatform.getConsentScript();
    // The start is cut off by length, not searched for, so the script must begin with exactly that
    // declaration: "var OTExternalConsent = {}" becomes "window.OTExternalConsent = {}".
    return `window.OTExternalConsent${script.slice(WEB_VIEW_DECLARATION.length)}`;
  }

  getConsentString = async () => readConsentScript(await consentPlatform.getConsentScript());
}

export const OneTrustProvider = new OneTrust();
