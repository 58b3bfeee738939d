/*
 * Shows the consent dialog on web televisions and reads the viewer's choice through a script
 * loaded by init. Until that script is ready, no dialog opens and tracking counts as not
 * permitted, while the consent strings are read without it. Opening a dialog first turns the
 * page's navigation off and hands the script a callback that turns it on again.
 */
import { I18nManager } from 'react-native';
import {
  type ConsentScript,
  getConsentNode,
  getConsentStrings,
  loadConsentScript,
  tellNavigation,
} from '../../../device/consentScript';
import { deviceFlags } from '../../platform/deviceFlags';
import { Platform } from '../../platform/Platform';
import type { ConsentManagementProvider } from '../../realm/types';
import { type ConsentService, ONE_TRUST_NODE_ID } from '../types';

/** The script moves its focus by these names; in right-to-left layouts left and right change places. */
const MIRRORED_KEYS = {
  DOWN: 'down',
  UP: 'up',
  LEFT: 'right',
  RIGHT: 'left',
  BACK: 'back',
  ENTER: 'ok',
};

/**
 * Swaps codes and names: if the device's LEFT code is 37, the result holds 37 with 'right'.
 */
const getMirroredKeycodes = () =>
  Object.fromEntries(
    Object.entries(MIRRORED_KEYS).map(([key, name]) => [deviceFlags.inputs[key], name]),
  );

class OneTrust implements ConsentService {
  #script?: ConsentScript;
  #analyticsCategoryId?: string;

  async init(configuration: ConsentManagementProvider) {
    if (this.#script) return;
    const { analyticsCategoryId, domainId, sourceUrl, sdkVersion } = configuration;
    this.#analyticsCategoryId = analyticsCategoryId;
    try {
      const script = await loadConsentScript();
      getConsentNode(ONE_TRUST_NODE_ID);
      script.Settings({
        key: domainId,
        storageLocation: sourceUrl,
        version: sdkVersion,
        languageCode: Platform.lang,
      });
      if (I18nManager.isRTL) script.setRemoteKeycodes(getMirroredKeycodes());
      // Set last, so a failure in any step above leaves it empty and a later init tries again. The
      // error is only logged, and init resolves either way.
      this.#script = script;
    } catch (error) {
      console.error(
        `ERROR >>> OneTrustProvider in src/libraries/ConsentManager/services/OneTrust.web\n${error}`,
      );
    }
  }

  #open(mode: 'BANNER' | 'PREFERENCE') {
    if (!this.#script) return false;
    const giveKeysBack = () => tellNavigation('navenable');
    tellNavigation('navdisable');
    try {
      this.#script.setupUI(getConsentNode(ONE_TRUST_NODE_ID), mode, true, giveKeysBack);
      return true;
    } catch (error) {
      console.warn('The consent dialog did not open', error);
      // After a throw the callback may never come, and the page would stay without navigation.
      giveKeysBack();
      return false;
    }
  }

  askForConsent = async () => this.#open('BANNER');

  showPrivacySettings = () => {
    this.#open('PREFERENCE');
  };

  isTrackingEnabled = () =>
    new Promise<boolean>((resolve) => {
      if (!this.#script || !this.#analyticsCategoryId) resolve(false);
      else {
        // The error is not looked at: a missing status counts as no consent.
        this.#script.getPurposeConsentStatus(this.#analyticsCategoryId, (_error, status) =>
          resolve(Boolean(status)),
        );
      }
    });

  getConsentString = async () => getConsentStrings();
}

export const OneTrustProvider = new OneTrust();
