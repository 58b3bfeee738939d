/*
 * Turns events of the page, the network and the test control into pairs of attach and detach
 * functions for the app. Each signal keeps its own set of listeners, and its attach returns the
 * listener itself as the handle for detach. A deep link is either emitted at once or kept in a
 * module variable until deepLink collects it. On a television only the network pair is offered.
 */
import { addNetworkListener } from './network';
import { isTelevision } from './react-native/Platform';
import { registerTestControl } from './testing';

type Listener<Value> = (value: Value) => void;
type Attach<Value> = (listener: Listener<Value>) => unknown;
type Detach = (handle: unknown) => void;

/** Where in the app a host wants to lead. */
export type HostDeepLink = { stackName: string; params?: object };

/** What the host around the app tells it. Each attach gives the handle that detach takes. */
export type PlatformIntegrations = {
  attachNetworkStatusEventListener?: Attach<'connected' | 'disconnected'>;
  detachNetworkStatusEventListener?: Detach;
  attachVisibilityStatusEventListener?: Attach<'visible' | 'hidden'>;
  detachVisibilityStatusEventListener?: Detach;
  attachDeepLinkingListener?: Attach<HostDeepLink>;
  detachDeepLinkingListener?: Detach;
  attachTTSEventListener?: Attach<boolean>;
  detachTTSEventListener?: Detach;
  attachSubtitleSettingEventListener?: Attach<void>;
  detachSubtitleSettingEventListener?: Detach;
  /** Hands over the link that waits, if any. */
  deepLink?: (callback: Listener<HostDeepLink>) => void;
};

/**
 * The functions work on the closure and not on "this", so they can be handed out one by one, as is
 * done below.
 */
function createSignal<Value>() {
  const listeners = new Set<Listener<Value>>();
  return {
    attach(listener: Listener<Value>) {
      // A function attached twice is held once, and a single detach ends it.
      listeners.add(listener);
      return listener;
    },
    detach: (handle: unknown) => void listeners.delete(handle as Listener<Value>),
    emit(value: Value) {
      // Walks a copy: a listener attached during the round waits for the next value, and one
      // detached during it is still called.
      for (const listener of [...listeners]) listener(value);
    },
    isHeard: () => listeners.size > 0,
  };
}

const visibility = createSignal<'visible' | 'hidden'>();
const deepLinks = createSignal<HostDeepLink>();
const screenReader = createSignal<boolean>();
const captionSettings = createSignal<void>();

globalThis.document?.addEventListener('visibilitychange', () =>
  visibility.emit(document.visibilityState === 'visible' ? 'visible' : 'hidden'),
);

let areCaptionsOn: boolean | undefined;

/** The television's own switch for captions, once it is known. */
export const getCaptionSwitch = () => areCaptionsOn;

/**
 * Holds one link at most; a later one takes its place.
 */
let waitingLink: HostDeepLink | undefined;

/**
 * Attaching a listener later does not deliver a kept link; only deepLink does.
 */
function openDeepLink(link: HostDeepLink) {
  if (deepLinks.isHeard()) deepLinks.emit(link);
  else waitingLink = link;
}

const networkIntegration: PlatformIntegrations = {
  attachNetworkStatusEventListener: (listener) =>
    addNetworkListener(({ isConnected }) => listener(isConnected ? 'connected' : 'disconnected')),
  // The handle here is the function that addNetworkListener returned, so detaching means calling
  // it.
  detachNetworkStatusEventListener: (handle) => (handle as () => void)(),
};

/** An Android television tells the app all but the network through the system itself. */
export const platformIntegrations: PlatformIntegrations = isTelevision
  ? networkIntegration
  : {
      ...networkIntegration,
      attachVisibilityStatusEventListener: visibility.attach,
      detachVisibilityStatusEventListener: visibility.detach,
      attachDeepLinkingListener: deepLinks.attach,
      detachDeepLinkingListener: deepLinks.detach,
      attachTTSEventListener: screenReader.attach,
      detachTTSEventListener: screenReader.detach,
      attachSubtitleSettingEventListener: captionSettings.attach,
      detachSubtitleSettingEventListener: captionSettings.detach,
      deepLink(callback) {
        const link = waitingLink;
        // Emptied before the callback runs, so that a link is handed over once and one arriving
        // meanwhile is kept.
        waitingLink = undefined;
        if (link) callback(link);
      },
    };

registerTestControl('host', {
  openDeepLink,
  setScreenReader: screenReader.emit,
  changeCaptionSettings(isOn?: boolean) {
    // Set first, because the signal carries no value and listeners have to ask getCaptionSwitch.
    areCaptionsOn = isOn;
    captionSettings.emit();
  },
});
