import { TCString } from '@iabtcf/core';
import { ConsentCookie, USP_CCPA_DOES_NOT_APPLY } from '../../player/enums';

/** Purposes of the IAB's framework, by number; ads need all of them. */
const TcfPurposeConsentsTypes = {
  STORE_AND_ACCESS_INFORMATION_ON_A_DEVICE: 1,
  SELECT_BASIC_ADS: 2,
  CREATE_A_PERSONALISED_ADS_PROFILE: 3,
  SELECT_PERSONALISED_ADS: 4,
  MEASURE_AD_PERFORMANCE: 7,
  APPLY_MARKET_RESEARCH_TO_GENERATE_AUDIENCE_INSIGHTS: 9,
  DEVELOP_AND_IMPROVE_PRODUCTS: 10,
} as const;

function getCookieByName(name: string): string | undefined {
  const cookies = (globalThis.document?.cookie ?? '').split('; ');
  return cookies.find((cookie) => cookie.startsWith(`${name}=`))?.slice(name.length + 1);
}

const isDoNotTrackEnabled = (): boolean =>
  ['1', 'yes'].includes(globalThis.navigator?.doNotTrack ?? '');

function isTcfConsentTrackingEnabled(tcString?: string): boolean {
  const text =
    tcString ||
    getCookieByName(ConsentCookie.EU_PUB_CONSENT_V2) ||
    getCookieByName(ConsentCookie.EU_CONSENT_V2);
  if (!text) return true;
  try {
    const { purposeConsents } = TCString.decode(text);
    return Object.values(TcfPurposeConsentsTypes).every((purpose) => purposeConsents.has(purpose));
  } catch {
    // A consent that can't be read is none.
    return false;
  }
}

/** "1YNN": the third letter says whether the viewer has objected to the sale of data. */
function isUspConsentTrackingEnabled(uspString?: string): boolean {
  const text = uspString || getCookieByName(ConsentCookie.US_PRIVACY);
  return !text || text === USP_CCPA_DOES_NOT_APPLY || text.charAt(2) === 'N';
}

/** Whether ads may keep and read something on the device. */
export const isConsentStorageEnabled = (
  isDntEnabled = isDoNotTrackEnabled(),
  tcString?: string,
  uspString?: string,
): boolean =>
  !isDntEnabled && isTcfConsentTrackingEnabled(tcString) && isUspConsentTrackingEnabled(uspString);
