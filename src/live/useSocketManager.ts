import { useCallback, useEffect } from 'react';
import type { AppStateStatus } from 'react-native';
import { APP_STATES } from '../core/platform/appStates';
import { Platform } from '../core/platform/Platform';
import { useAppStateListener } from '../core/platform/useAppStateListener';
import { addNetworkListener } from '../device/network';
import { type ChannelTable, pubnubChannels } from './channels';
import { pubnubConfig } from './config';
import { Subscriber } from './Subscriber';
import { WebSocketManager } from './WebSocketManager';

/** Maps back to the names too. */
export enum ChannelType {
  LIVE = 0,
  EPG = 1,
}

const CHANNELS: Record<ChannelType, () => ChannelTable> = {
  [ChannelType.LIVE]: pubnubChannels.liveWithHandlers,
  [ChannelType.EPG]: pubnubChannels.epgWithHandlers,
};

/** One connection for all screens that use the hook. */
const subscriber = new Subscriber({ pubnubConfig: { ...pubnubConfig, keepAlive: true } });

function setConnected(isConnected: boolean) {
  const { pubnub } = subscriber.manager;
  if (isConnected) {
    pubnub?.reconnect();
    WebSocketManager.reconnect();
  } else {
    pubnub?.disconnect();
    WebSocketManager.disconnect();
  }
}

/** Keeps the store up with live events and programmes for as long as a screen wants it. */
export function useSocketManager(types: readonly ChannelType[] = []): void {
  // Callers may write their list anew at each drawing.
  const wanted = types.join();
  useEffect(() => {
    const tables = wanted
      ? wanted.split(',').map((type) => CHANNELS[Number(type) as ChannelType]())
      : [];
    const channels = tables.flatMap(Object.entries<ChannelTable[string]>);
    for (const [channel, { handler }] of channels) subscriber.subscribe({ channel, handler });
    return () => {
      for (const [channel] of channels) subscriber.unsubscribe({ channel });
    };
  }, [wanted]);

  useEffect(() => {
    if (Platform.isWebBased) return;
    return addNetworkListener(({ isConnected }) => setConnected(isConnected));
  }, []);

  useAppStateListener(
    useCallback((state: AppStateStatus, previous: AppStateStatus) => {
      if (state === APP_STATES.BACKGROUND) setConnected(false);
      if (state !== APP_STATES.ACTIVE) return;
      // What is live is asked anew after an absence: messages from then would count it twice.
      if (previous === APP_STATES.BACKGROUND) subscriber.manager.startAfresh();
      setConnected(true);
    }, []),
  );
}
