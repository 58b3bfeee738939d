import { Linking } from 'react-native';
import { FLAGS } from '../../core/platform/flags';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { $authentication } from '../../core/session';
import { $storage } from '../../core/storage';
import { StorageKeys, type StorageProvider } from '../../core/storage/types';
import { DeepLinkActions } from '../../data/app/deepLinks';
import { closeLayers } from '../../focus/backKey';
import { isInApp } from '../../navigation/navigationHelpers';
import { getActiveStackName, navigate, resetTo } from '../../navigation/navigationService';
import { navigatorRef } from '../../navigation/navigatorRef';
import { isChangingProfile, isProfileChoiceDue } from '../../navigation/profileChoice';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { getStore } from '../../store';
import { isScreenAvailable } from '../navigation/screenRegistry';

const DeepLinkEvents = { DEFAULT: 'defaultRoute' } as const;

const VIDEO_ROUTE = 'video';

/** Part of the address that the tooling opens a development build with. */
const DEVELOPMENT_CLIENT = 'expo-development-client';

const TYPES: Record<string, string> = { VOD_VIDEO: 'VOD', LIVE_EVENT: 'LIVE' };

export type DeepLinkTarget = { stackName: string; params?: object };

/** A link as it was opened, or a page that the host names. */
type Link = string | DeepLinkTarget;

type Callback = () => void;

/** Viewers, and guests where the tenant lets them look around; any other guest is nobody. */
const mayLookAround = () => $authentication.isLoggedIn || $realm.isOpenToGuests;

const isOnSplash = () => getActiveStackName() === STACK_NAMES.Splash;

/** "parveltv://video/VOD/123?action=play" in its parts. */
export function readLink(url: string) {
  const isWebAddress = FLAGS.universalLinks && url.startsWith('https');
  const path = isWebAddress ? url.replace(/^https?:\/\/[^/]*\//, '') : url.replace(/^.*:\/\//, '');
  const [route, type = '', idPart] = path.split('/');
  const [id, query] = idPart?.split('?') ?? [];
  return { route, type: TYPES[type] ?? type, id, action: query?.split('=')[1] };
}

/** Opens what a link names; tells when a start has none, so that the app lands by itself. */
class DeepLinkService {
  listeners: Record<string, Callback[]> = {};
  #isSetUp = false;
  /** The newest that came while the app was still starting. */
  #earlyUrl?: string;
  #waitingLink?: Link;
  #stopWaiting?: () => void;

  constructor(readonly storageService: StorageProvider) {}

  handleOpenUrl = ({ url }: { url?: string | null }): void => {
    if (!url) return;
    if (this.#isSetUp) this.handleDeepLink(url);
    else this.#earlyUrl = url;
  };

  /** From the very start on: a link may come before anybody can follow it. */
  listen(): void {
    Linking.addEventListener('url', this.handleOpenUrl);
  }

  /** Whether the link led anywhere. */
  async handleDeepLink(url: string): Promise<boolean> {
    try {
      const { authToken, refreshToken } = await this.storageService.getTokens();
      const isKnown = Boolean(authToken || refreshToken) && mayLookAround();
      // Where nobody is asked who is watching, the link that starts the app takes the landing's place.
      const isAsked = await isProfileChoiceDue();
      if (isKnown && !isInApp() && (isAsked || !isOnSplash())) {
        this.#wait(url);
        return false;
      }
      const { route, type, id, action } = readLink(url);
      if (!isKnown || route !== VIDEO_ROUTE) {
        if (!isScreenAvailable(STACK_NAMES.Authentication)) return false;
        navigate(STACK_NAMES.Authentication, {
          screen: ROUTE_NAMES.Login,
          params: { showPinLogin: true },
        });
        return true;
      }
      if (!id) return false;
      this.forget();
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
  handleDeeplinkRedirect({ stackName, params }: DeepLinkTarget): void {
    if (isOnSplash() || (mayLookAround() && !isInApp())) {
      this.#wait({ stackName, params });
      return;
    }
    if (!mayLookAround()) {
      resetTo(STACK_NAMES.Guest);
      return;
    }
    if (!Object.hasOwn(STACK_NAMES, stackName)) return;
    closeLayers();
    // What lies behind the choice of a profile may ask for the PIN first.
    navigate(stackName, stackName === STACK_NAMES.Profile ? undefined : params);
  }

  /**
   * Until the viewer has signed in and said who is watching. The link is stored, as the app starts
   * anew for some profiles.
   */
  #wait(link: Link): void {
    this.#waitingLink = link;
    this.#store(JSON.stringify(link));
    this.#stopWaiting ??= navigatorRef.addListener('state', () => this.#goOn());
  }

  #goOn(): void {
    if (!isInApp() && mayLookAround()) return;
    const link = this.#waitingLink;
    this.forget();
    if (!link || !isInApp()) return;
    if (typeof link === 'string') this.handleDeepLink(link);
    else this.handleDeeplinkRedirect(link);
  }

  /** Whoever signs out takes the link along. */
  forget(): void {
    if (!this.#waitingLink) return;
    this.#waitingLink = undefined;
    this.#stopWaiting?.();
    this.#stopWaiting = undefined;
    this.#store();
  }

  #store(link?: string): void {
    const { storageService } = this;
    const change = link
      ? storageService.set(StorageKeys.WAITING_LINK, link)
      : storageService.remove(StorageKeys.WAITING_LINK);
    change.catch((error) => console.warn('The link that waits could not be stored', error));
  }

  /** Goes on waiting with a link after the app has started anew for the profile that was chosen. */
  async #restore(): Promise<void> {
    const stored = await this.storageService.get(StorageKeys.WAITING_LINK);
    if (!stored || this.#waitingLink) return;
    if (await isChangingProfile()) this.#wait(JSON.parse(stored));
    else this.#store();
  }

  /**
   * Follows the link that started the app, and all that come later; tells whether the first led
   * anywhere.
   */
  async setup(): Promise<boolean> {
    await this.#restore().catch((error) => console.warn('The link that waited is lost', error));
    const started = Platform.isWebBased ? null : await Linking.getInitialURL();
    const url = this.#earlyUrl ?? started;
    this.#earlyUrl = undefined;
    this.#isSetUp = true;
    const isLink = url && !url.includes(DEVELOPMENT_CLIENT);
    if (isLink && (await this.handleDeepLink(url))) return true;
    this.emitEvent(DeepLinkEvents.DEFAULT);
    return false;
  }
}

export const $deepLink = new DeepLinkService($storage);
