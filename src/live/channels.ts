/*
 * Joins channel names to the handlers for their messages. The tables map each name to a handler,
 * which fetches the store when a message comes and passes the message on with `dispatch`. Names
 * are built anew on each call, so they follow the realm at that moment.
 */
import { getStore } from '../store';
import { epgMessageClientListener, getChannelName, WebSocketManagerTopic as Topic } from './config';
import { type LiveEventListener, WebSocketHandlers } from './handlers';
import type { MessageHandler } from './types';
import { WebSocketManager } from './WebSocketManager';

export type ChannelTable = Record<string, { handler: MessageHandler }>;

export const onNowPlaying: MessageHandler = (event) => {
  const store = getStore();
  if (store) {
    WebSocketHandlers.onEPGMessageReceived(event, store.dispatch, epgMessageClientListener);
  }
};

const onLiveEvent: MessageHandler = (event) => {
  // Before there is a store the message is dropped, not kept for later.
  const store = getStore();
  if (!store) return;
  // Asked when the event is due, for the screen that shows it then.
  const listener: LiveEventListener = (id) =>
    Boolean((WebSocketManager.getEventListener(event.channel) as LiveEventListener)?.(id));
  WebSocketHandlers.onLiveMessageReceived(event, store.dispatch, listener);
};

export const pubnubChannels = {
  epg: () => getChannelName(Topic.EPG_NOW_PLAYING),
  epgWithHandlers: (): ChannelTable => ({
    [getChannelName(Topic.EPG_NOW_PLAYING)]: { handler: onNowPlaying },
  }),
  // Both channels share a handler, since the message's own `live` field tells a start from an end.
  liveWithHandlers: (): ChannelTable => ({
    [getChannelName(Topic.EVENTS_LIVE)]: { handler: onLiveEvent },
    [getChannelName(Topic.EVENTS_NOT_LIVE)]: { handler: onLiveEvent },
  }),
  pinLogin: () => getChannelName(Topic.PIN_LOGIN),
  vcid: () => getChannelName(Topic.VCID),
  kelvorMatchEvents: (matchId: string | number) =>
    getChannelName(Topic.KELVOR_MATCH_EVENTS, matchId),
};
