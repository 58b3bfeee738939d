import { registerTestControl, testPreset } from '../testing';
import { isTelevision } from './Platform';

type Listener = (event: { url: string }) => void;

const listeners = new Set<{ listener: Listener }>();
const opened: string[] = [];
let refuses = testPreset<{ refuses: boolean }>('linking').refuses ?? false;

/** The link that started the app stands in the page's address: `?link=`. */
const initialURL = new URLSearchParams(globalThis.location?.search).get('link');

export const Linking = {
  getInitialURL: async () => initialURL,
  addEventListener(event: string, listener: Listener) {
    const entry = { listener };
    if (event === 'url') listeners.add(entry);
    return { remove: () => void listeners.delete(entry) };
  },
  canOpenURL: async () => !refuses,
  /** A television here has no other app to show a link, so that it is only noted. */
  async openURL(url: string) {
    if (refuses) throw new Error(`Nothing on this device opens ${url}`);
    opened.push(url);
    if (!isTelevision) window.open(url, '_blank', 'noopener');
  },
  openSettings: async () => {},
  sendIntent: async () => {},
};

registerTestControl('linking', {
  /** What a link does that is opened while the app runs. */
  receive(url: string) {
    for (const { listener } of [...listeners]) listener({ url });
  },
  opened,
  refuse(value = true) {
    refuses = value;
  },
});
