/*
 * Connects the app to events of the host that surrounds it, such as network, visibility and deep
 * links. `setPlatformIntegrations` stores what the host offers, and the listener functions look it
 * up when someone subscribes. So the host must be set before the first subscription, while this
 * module may load earlier.
 */
import type { PlatformIntegrations } from '../../device/hostIntegrations';
import { Platform } from './Platform';

/**
 * Empty until the host is set; subscriptions made before that attach nothing.
 */
let current: PlatformIntegrations = {};

const isWebBased = () => Platform.isWebBased;
/**
 * A function and not a value, because `Platform.isFireTV` turns true only after its setup has got
 * an answer.
 */
const isWebBasedOrFireTV = () => Platform.isWebBased || Platform.isFireTV;

/** Gives a function that listens where the host is asked, and a way to stop. */
function listenWhen<Listener>(
  isAsked: () => boolean,
  getPair: () => [attach?: (listener: Listener) => unknown, detach?: (handle: unknown) => void],
) {
  return (listener?: Listener) => {
    if (!listener) return undefined;
    // Read at subscription. Both functions thus come from the same host, even if `current` is
    // replaced before the listener stops.
    const [attach, detach] = getPair();
    // A caller with a listener gets a function to stop with in either case and needs no check of
    // the platform.
    if (!isAsked() || !attach) return () => {};
    const handle = attach(listener);
    // Passes back whatever `attach` returned, which need not be the listener. A host without
    // `detach` keeps the listener.
    return () => detach?.(handle);
  };
}

const listeners = {
  setNetworkStatusEventListener: listenWhen(isWebBasedOrFireTV, () => [
    current.attachNetworkStatusEventListener,
    current.detachNetworkStatusEventListener,
  ]),
  setVisibilityStatusEventListener: listenWhen(isWebBased, () => [
    current.attachVisibilityStatusEventListener,
    current.detachVisibilityStatusEventListener,
  ]),
  setDeepLinkEventListener: listenWhen(isWebBased, () => [
    current.attachDeepLinkingListener,
    current.detachDeepLinkingListener,
  ]),
  setTTSEventListener: listenWhen(isWebBased, () => [
    current.attachTTSEventListener,
    current.detachTTSEventListener,
  ]),
  setSubtitleSettingEventListener: listenWhen(isWebBased, () => [
    current.attachSubtitleSettingEventListener,
    current.detachSubtitleSettingEventListener,
  ]),
};

/** Before the app is first drawn, with what the host around it offers. */
export const setPlatformIntegrations = (integrations: PlatformIntegrations) => {
  current = integrations;
};

/**
 * `deepLink` is a snapshot of this moment, whereas the listener functions ask `current` at each
 * use.
 */
export const getPlatformIntegrations = () => ({ ...listeners, deepLink: current.deepLink });
