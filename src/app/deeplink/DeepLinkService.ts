import { Linking } from 'react-native';
import { FLAGS } from '../../core/platform/flags';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { GuestAccessType } from '../../core/realm/enums';
import { $authentication } from '../../core/session';
import { $storage } from '../../core/storage';
import type { StorageProvider } from '../../core/storage/types';
import { DeepLinkActions } from '../../data/app/deepLinks';
import { getActiveStackName, navigate, resetTo } from '../../navigation/navigationService';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { getStore } from '../../store';
import { isScreenAvailable } from '../navigation/screenRegistry';

export const DeepLinkEvents = { DEFAULT: 'defaultRoute' } as const;

const VIDEO_ROUTE = 'video';

/** Part of the address that the tooling opens a development build with. */
const DEVELOPMENT_CLIENT = 'expo-development-client';

const TYPES: Record<string, string> = { VOD_VIDEO: 'VOD', LIVE_EVENT: 'LIVE' };

export type DeepLinkTarget = { stackName: string; params?: object };

type Callback = () => void;

/** "parveltv://video/VOD/123?action=play" in its parts. */
export function readLink(url: string) {
  const isWebAddress = FLAGS.universalLinks && url.startsWith('https');
  const path = isWebAddress ? url.replace(/^https?:\/\/[^/]*\//, '') : url.replace(/^.*:\/\//, '');
  const [route, type = '', idPart] = path.split('/');
  const [id, query] = idPart?.split('?') ?? [];
  return { route, type: TYPES[type] ?? type, id, action: query?.split('=')[1] };
}

/** Opens what a link names; tells when a start has none, so that the app lands by itself. */
export class DeepLinkService {
  listeners: Record<string, Callback[]> = {};
  #isSubscribed = false;
  #waitingTarget?: DeepLinkTarget;

  constructor(readonly storageService: StorageProvider) {}

  handleOpenUrl = ({ url }: { url?: string | null }): void => {
    if (url) this.handleDeepLink(url);
  };

  /** Whether the link led anywhere. */
  async handleDeepLink(url: string): Promise<boolean> {
    try {
      const { authToken, refreshToken } = await this.storageService.getTokens();
      const { route, type, id, action } = readLink(url);
      if ((!authToken && !refreshToken) || route !== VIDEO_ROUTE) {
        if (!isScreenAvailable(STACK_NAMES.Authentication)) return false;
        navigate(STACK_NAMES.Authentication, {
          screen: ROUTE_NAMES.Login,
          params: { showPinLogin: true },
        });
        return true;
      }
      if (!id) return false;
      this.goToVideo(type, id, url, action);
      return true;
    } catch (error) {
      console.warn('The link could not be opened', error);
      return false;
    }
  }

  goToVideo(type: string, id: string, url: string, actionParam?: string): void {
    getStore()?.dispatch(
      DeepLinkActions.handleVodDeepLink({ id: Number(id), type, url, actionParam }),
    );
  }

  emitEvent(name: string): void {
    for (const callback of this.listeners[name] ?? []) callback();
  }

  addEventListener(name: string, callback: Callback): void {
    this.listeners[name] = [...(this.listeners[name] ?? []), callback];
  }

  removeEventListener(name: string, callback: Callback): void {
    const callbacks = [...(this.listeners[name] ?? [])];
    const index = callbacks.indexOf(callback);
    if (index >= 0) callbacks.splice(index, 1);
    if (callbacks.length) this.listeners[name] = callbacks;
    else delete this.listeners[name];
  }

  /** A page that the television asks for, once the viewer may see it. */
  handleDeeplinkRedirect(target: DeepLinkTarget, isLandingOnProfiles: boolean): void {
    const isOpen = $realm.data.settings.fullGuestAccess === GuestAccessType.ALLOWED;
    if (!$authentication.isLoggedIn && !isOpen) {
      resetTo(STACK_NAMES.Guest);
    } else if (isLandingOnProfiles) {
      navigate(STACK_NAMES.Profile, { deepLinkData: target });
    } else if (Object.hasOwn(STACK_NAMES, target.stackName)) {
      navigate(target.stackName, target.params);
    }
  }

  /** A page that the television asks for now. On the splash it waits for the landing. */
  openTarget(target: DeepLinkTarget): void {
    if (getActiveStackName() === STACK_NAMES.Splash) this.#waitingTarget = target;
    else this.handleDeeplinkRedirect(target, false);
  }

  openWaitingTarget(isLandingOnProfiles: boolean): void {
    const target = this.#waitingTarget;
    this.#waitingTarget = undefined;
    if (target) this.handleDeeplinkRedirect(target, isLandingOnProfiles);
  }

  /** Follows the link that started the app, and all that come later. */
  async setup(): Promise<void> {
    if (!this.#isSubscribed) {
      this.#isSubscribed = true;
      Linking.addEventListener('url', this.handleOpenUrl);
    }
    const url = Platform.isWebBased ? null : await Linking.getInitialURL();
    const isLink = url && !url.includes(DEVELOPMENT_CLIENT);
    if (isLink && (await this.handleDeepLink(url))) return;
    this.emitEvent(DeepLinkEvents.DEFAULT);
  }
}

export const $deepLink = new DeepLinkService($storage);
