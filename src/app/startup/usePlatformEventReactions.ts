/*
 * Connects the host's events to the app while the component is mounted: network and visibility go
 * into the store, links to the deep link service, speech to the text-to-speech switch. It does so
 * only on Fire TV and web platforms.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { getPlatformIntegrations } from '../../core/platform/integrations';
import { Platform } from '../../core/platform/Platform';
import {
  AppLifecycleActions,
  type NetworkStatus,
  type VisibilityStatus,
} from '../../data/app/appLifecycle';
import { TextToSpeech } from '../../focus/textToSpeech';
import { $deepLink, type DeepLinkTarget } from '../deeplink/DeepLinkService';

/** Passes on what the host tells of itself: network, visibility, links, speech. */
export function useDefaultPlatformEventReactions(): void {
  const dispatch = useDispatch();
  // With every drawing: a Fire TV may be recognised only after the first.
  useEffect(() => {
    // Checked anew each time, as the effect has no dependency list.
    if (!Platform.isFireTV && !Platform.isWebBased) return undefined;
    const integrations = getPlatformIntegrations();
    // What each setter gives back is kept and called to end its listening.
    const stops = [
      integrations.setNetworkStatusEventListener((status) =>
        dispatch(AppLifecycleActions.setAppNetworkStatus(status as NetworkStatus)),
      ),
      integrations.setVisibilityStatusEventListener((status) =>
        dispatch(AppLifecycleActions.setAppVisibilityStatus(status as VisibilityStatus)),
      ),
      integrations.setDeepLinkEventListener((target) =>
        $deepLink.handleDeeplinkRedirect(target as DeepLinkTarget),
      ),
      integrations.setTTSEventListener((isOn) => TextToSpeech.setTTSEnabled(Boolean(isOn))),
    ];
    // Runs before each new round as well as at the end, so listeners don't pile up with repeated
    // drawings. A setter that gave nothing back is skipped.
    return () => {
      for (const stop of stops) stop?.();
    };
  });
}
