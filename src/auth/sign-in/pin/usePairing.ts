/*
 * Ties the pairing logic to React, the session and the live channels, and returns its state with a
 * debounced way to renew the PIN. One pairing is made per mounted screen; its changes flow into
 * state through onChange. Showing the PIN sets up the socket manager and then requests a PIN,
 * while unmounting ends the pairing for good.
 */
import debounce from 'lodash.debounce';
import { useContext, useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { AnalyticsContext } from '../../../analytics/AnalyticsContext';
import { LoginEvents } from '../../../analytics/events/account';
import { removeProtectedData } from '../../../analytics/removeProtectedData';
import { failureFields } from '../../../core/http/answers';
import { sendError } from '../../../core/log/crashReporting';
import { Platform } from '../../../core/platform/Platform';
import { $authentication } from '../../../core/session';
import { onPageFocus } from '../../../device/page';
import { pubnubChannels } from '../../../live/channels';
import { pinLoginPubnubConfig } from '../../../live/config';
import { WebSocketManager } from '../../../live/WebSocketManager';
import { createPairing } from './pairing';
import { requestPin } from './requestPin';

const RENEWAL_RESTS_MS = 200;

/** The pairing with another device, from the first time that the PIN is shown until the screen goes. */
export function usePairing(isPinMode: boolean) {
  const dispatch = useDispatch();
  const { analytics } = useContext(AnalyticsContext);
  const latestAnalytics = useRef(analytics);
  latestAnalytics.current = analytics;

  // Made in a state initialiser so that later renders keep the same pairing with its timers and
  // channel.
  const [pairing] = useState(() =>
    createPairing({
      requestPin,
      redeem: (anchor, pin) => $authentication.loginWithAnchor(anchor, pin),
      subscribe: WebSocketManager.subscribe,
      unsubscribe: WebSocketManager.unsubscribe,
      channelBase: pubnubChannels.pinLogin(),
      // setState is declared further down, which works because the pairing reports no change while
      // it is being created.
      onChange: (next) => setState(next),
      onRequestFailed(error) {
        console.warn('No PIN could be had for the sign-in', failureFields(error));
        latestAnalytics.current?.track(
          LoginEvents.ERROR,
          removeProtectedData({ error: failureFields(error) }),
        );
        sendError(error);
      },
    }),
  );
  const [state, setState] = useState(pairing.initialState);
  // Has to be one lasting function, as the debounce timer lives in it: calls at 0 and 150 ms give
  // one request at 350 ms.
  const [renew] = useState(() => debounce(pairing.request, RENEWAL_RESTS_MS));

  useEffect(() => {
    if (!isPinMode) return undefined;
    // Comes before the request, which will subscribe through the same manager.
    WebSocketManager.setup({ dispatch, pubnubConfig: pinLoginPubnubConfig });
    pairing.request();
    const stop = Platform.isWebBased ? onPageFocus(renew) : undefined;
    return () => {
      stop?.();
      // Drops a renewal still resting, so that none starts after the PIN is hidden. The pairing
      // itself goes on.
      renew.cancel();
    };
  }, [isPinMode, dispatch, pairing, renew]);
  // The effect returns leave as its cleanup. It stands apart from the effect above because leaving
  // cannot be undone, and the PIN may be hidden and shown again.
  useEffect(() => pairing.leave, [pairing]);

  return { ...state, renew };
}
