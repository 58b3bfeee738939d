import type { PlatformIntegrations } from '../../device/hostIntegrations';
import { Platform } from './Platform';

let current: PlatformIntegrations = {};

const isWebBased = () => Platform.isWebBased;
const isWebBasedOrFireTV = () => Platform.isWebBased || Platform.isFireTV;

/** Gives a function that listens where the host is asked, and a way to stop. */
function listenWhen<Listener>(
  isAsked: () => boolean,
  getPair: () => [attach?: (listener: Listener) => unknown, detach?: (handle: unknown) => void],
) {
  return (listener?: Listener) => {
    if (!listener) return undefined;
    const [attach, detach] = getPair();
    if (!isAsked() || !attach) return () => {};
    const handle = attach(listener);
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

/** What the host around the app offers. The root component passes the host's record first. */
export function usePlatformIntegrations(integrations?: PlatformIntegrations) {
  if (integrations) current = integrations;
  return {
    ...listeners,
    getPlatformIntegrations: () => current,
    setPlatformIntegrations: (next: PlatformIntegrations) => {
      current = next;
    },
    deepLink: current.deepLink,
  };
}
