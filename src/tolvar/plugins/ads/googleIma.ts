/*
 * Lists the event names of two ad plug-ins and the shapes through which other code deals with
 * them. Both share a base of subscribing, activity and an ad container. The client-side one also
 * hands out a second event proxy, so its own events stay apart from those of the SDK.
 */
import type { EventProxy } from '../../player/EventProxy';
import { named } from '../../player/enums';
import type { Plugin } from '../../player/types';

/** Google's two ad plug-ins, as others know them. No build carries them yet. */

export const GoogleImaClientSideEvents = { ADS_REQUEST: 'adsrequest', ERROR: 'error' } as const;

export const AdEventTypes = named(
  'AD_METADATA',
  'LOADED',
  'CONTENT_PAUSE_REQUESTED',
  'CONTENT_RESUME_REQUESTED',
  'STARTED',
  'FIRST_QUARTILE',
  'MIDPOINT',
  'THIRD_QUARTILE',
  'COMPLETE',
  'PAUSED',
  'RESUMED',
);
export type AdEventTypes = keyof typeof AdEventTypes;
export const AdErrorEventTypes = named('AD_ERROR');

export type ImaAd = {
  getAdId(): string;
  getMediaUrl(): string | null;
  getUniversalAdIds(): { getAdIdValue(): string }[];
  getCreativeId(): string;
};
/**
 * The ad may be null for each of these events, so a listener has to check it. The error has no
 * known shape and must be narrowed before use.
 */
export type ImaSdkEvents = Record<AdEventTypes, { getAd(): ImaAd | null }> & { AD_ERROR: unknown };

interface GoogleImaPlugin<Events extends object>
  extends Plugin,
    Pick<EventProxy<Events>, 'on' | 'off' | 'createSubscriptionContext'> {
  getIsActive(): boolean;
  getAdContainer(): HTMLElement | undefined;
}

export interface GoogleImaClientSidePlugin
  extends GoogleImaPlugin<{ adsrequest: { adTagUrl: string }; error: unknown }> {
  getIsPlayingLinearBreak(): boolean;
  getImaSdkEventProxy(): EventProxy<ImaSdkEvents>;
}

export interface GoogleImaDaiPlugin
  extends GoogleImaPlugin<{ loaded: { originalEvent: unknown } }> {}
