/*
 * Holds the topics, the subscribe keys and the rules for naming channels. A name joins realm,
 * environment, topic and an optional suffix with underscores, and publisher and subscriber must
 * agree on it to the letter. The keys are picked once, as the module loads, while the realm is
 * read at each call.
 */
import { Environment, environmentDefault } from '../core/http/apiEnvironment';
import { MATCH_EVENT_BASES, PUBSUB_KEYS } from '../core/http/deployment';
import { Platform } from '../core/platform/Platform';
import { $realm } from '../core/realm';
import type { SubscribeConfig } from './types';

export const WebSocketManagerTopic = {
  EPG_NOW_PLAYING: 'epg_now_playing',
  EVENTS_LIVE: 'events_live',
  EVENTS_NOT_LIVE: 'events_not_live',
  PIN_LOGIN: 'pinLogin',
  VCID: 'vcid',
  KELVOR_MATCH_EVENTS: 'kelvor-match-events',
  BASKETBALL_LIVE_STATS: 'basketball_live_stats',
  GOLF_LIVE_STATS: 'golf_live_stats',
  MMA_LIVE_STATS: 'mma_live_stats',
  LIVE_STATS: 'live_stats',
} as const;

const isDevelopment = environmentDefault === Environment.DEV;

/**
 * Development has a key of its own; staging uses the live one and differs in the channel names.
 */
export const pubnubConfig: SubscribeConfig = {
  subscribeKey: isDevelopment ? PUBSUB_KEYS.liveInDevelopment : PUBSUB_KEYS.live,
};
export const pinLoginPubnubConfig: SubscribeConfig = { subscribeKey: PUBSUB_KEYS.pinLogin };
export const pubnubVCIDConfig: SubscribeConfig = { subscribeKey: PUBSUB_KEYS.viewerId };

/** The environment as channel names write it. */
export function getEnv(environment: string = environmentDefault): string {
  // Anything but staging and development counts as production, unknown values included.
  if (environment === Environment.STG) return 'stag';
  return environment === Environment.DEV ? 'dev' : 'prod';
}

export function getPubnubChannelName(
  { realm, environment }: { realm: string; environment?: string },
  topic: string,
  suffix?: string | number,
): string {
  // Realm "r", environment "dev", topic "t" and suffix 42 give "r_dev_t_42"; without a suffix
  // there is no trailing underscore.
  return [realm, environment || 'prod', topic, ...(suffix ? [suffix] : [])].join('_');
}

export const getChannelName = (topic: string, suffix?: string | number) =>
  getPubnubChannelName({ realm: $realm.data.name ?? '', environment: getEnv() }, topic, suffix);

/** The language in which now-playing messages are read. */
export const epgMessageClientListener = () => ({ preferredLocale: Platform.locale() });

export const getMatchEventsPluginConfig = (matchId: string | number) => {
  // An environment without a base leaves `apiHost` without an address.
  const base = MATCH_EVENT_BASES[environmentDefault];
  return {
    pubnubSubscribeKey: pubnubConfig.subscribeKey,
    pubnubChannelName: getChannelName(WebSocketManagerTopic.KELVOR_MATCH_EVENTS, matchId),
    apiHost: base && `${base}/${$realm.data.name}`,
  };
};
