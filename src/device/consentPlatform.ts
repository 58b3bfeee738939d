import { Alert } from 'react-native';
import { registerTestControl } from './testing';

const STORAGE_KEY = 'consentPlatform.choice';

type Choice = 'accepted' | 'rejected';

const listeners = new Map<string, Set<() => void>>();

const getChoice = () => localStorage.getItem(STORAGE_KEY) as Choice | null;

function choose(choice: Choice) {
  try {
    localStorage.setItem(STORAGE_KEY, choice);
  } catch (error) {
    console.warn('The choice holds until the next start only', error);
  }
  // One choice holds for all categories, so each of them has changed.
  for (const ofKey of listeners.values()) for (const listener of ofKey) listener();
}

const ask = (title: string) =>
  Alert.alert(
    title,
    'We and our partners use data about what you watch to choose the ads you see.',
    [
      { text: 'Accept', onPress: () => choose('accepted') },
      { text: 'Reject', onPress: () => choose('rejected') },
    ],
    { cancelable: false },
  );

/** Asks the viewer once for consent and remembers the answer. */
export const consentPlatform = {
  async start(
    _sourceUrl: string,
    _domainId: string,
    _language: string,
    _options: { sdkVersion?: string },
    _forceShow: boolean,
  ) {
    return { status: true };
  },
  shouldShowBanner: async () => getChoice() === null,
  showBanner: () => ask('Your privacy'),
  showPreferenceCentre: (_options: object) => ask('Privacy settings'),
  /** 1 with consent, else 0. */
  getCategoryStatus: async (_categoryId: string) => (getChoice() === 'accepted' ? 1 : 0),
  /** Script text that hands the consent strings to a web view. */
  async getConsentScript() {
    const accepted = getChoice() === 'accepted';
    const strings = {
      tcString: accepted ? 'CPdemoAccepted' : 'CPdemoRejected',
      USPrivacy: accepted ? '1YNN' : '1YYN',
    };
    return `var OTExternalConsent = ${JSON.stringify(strings)};`;
  },
  /** Apple televisions tell only of the keys named here. */
  setAllowedKeys(_keys: string[]) {},
  /** The key is a category id, or "OTConsentUpdated" for any change. */
  addListener(key: string, listener: () => void) {
    const ofKey = listeners.get(key) ?? new Set();
    listeners.set(key, ofKey.add(listener));
  },
};

registerTestControl('consentPlatform', {
  getChoice,
  choose,
  reset: () => localStorage.removeItem(STORAGE_KEY),
});
