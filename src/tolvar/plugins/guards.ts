import type { PlayerState } from '../container/playerState';
import type { BreakStatus } from '../container/playerTime';
import type { EventProxy } from '../player/EventProxy';
import type { ReplayState } from '../player/enums';
import type { Player } from '../player/Player';
import type { Plugin } from '../player/types';
import type { GoogleImaClientSidePlugin, GoogleImaDaiPlugin } from './ads/googleIma';
import type { YospaceSsaiPluginEvents } from './ads/yospace';

/*
 * What others need to know about the plug-ins without loading them: import no plug-in here, types
 * aside.
 */

const pluginId = (name: string) => `@nuvratechnology/tolvar-plugin-${name}`;

export const BIF_PLUGIN_ID = pluginId('bif');
export const REPLAY_PLUGIN_ID = pluginId('replay');
export const MUX_PLUGIN_ID = pluginId('mux');
export const YOSPACE_SSAI_PLUGIN_ID = pluginId('yospace-ssai');
export const TIMED_METADATA_EVENT_PLUGIN_ID = pluginId('timed-metadata');
export const GOOGLE_IMA_CLIENT_SIDE_PLUGIN_ID = pluginId('google-ima-client-side');
export const GOOGLE_IMA_DAI_PLUGIN_ID = pluginId('google-ima-dai');

/** Preview pictures of the timeline. */
export interface BifPlugin extends Plugin {
  loadBif(bytes: ArrayBuffer): void;
  getImage(contentTime: number): string | undefined;
}

/** What the player's container shows of a break. */
export type AdState = Pick<
  PlayerState,
  | 'isPlayingBreak'
  | 'isPlayingClickableBreak'
  | 'isBreakSkippable'
  | 'breaks'
  | 'clickThroughUrl'
  | 'adIndustryIcon'
> & { breakStatus?: BreakStatus };

export const AdPluginEvents = { AD_STATE_CHANGE: 'adstatechange' } as const;

/** Whoever plays ads, whatever its source. During a break it also tells each second. */
interface AdPlugin extends Plugin, Pick<EventProxy<{ adstatechange: undefined }>, 'on' | 'off'> {
  getAdState(): AdState;
  skipCurrentAd(): void;
}

/** Says for whom the choice of captions isn't free. */
export interface SubtitlePolicyPlugin extends Plugin {
  getIsTextTrackSelectionRestricted(): boolean;
}

export const ReplayEvents = {
  REPLAY_STATE_CHANGED: 'replaystatechanged',
  REPLAY_STARTED: 'replaystarted',
  REPLAY_ENDED: 'replayended',
  REPLAY_INTERRUPTED: 'replayinterrupted',
} as const;

export type ReplayPluginEvents = {
  replaystatechanged: { state: ReplayState };
  replaystarted: { startFrom: number; duration: number };
  replayended: undefined;
  replayinterrupted: undefined;
};

/** Shows the last seconds again while the stream goes on. */
export interface ReplayPlugin extends Plugin, Pick<EventProxy<ReplayPluginEvents>, 'on' | 'off'> {
  getState(): ReplayState;
  getInternalPlayer(): Player | undefined;
  setRootElement(rootEl: HTMLElement | string): void;
  startReplay(startFrom: number, duration: number): Promise<void>;
  cancelReplay(): void;
  destroy(): void;
}

/** Plays the ads within the stream. */
export interface YospaceSsaiPlugin
  extends Omit<AdPlugin, 'on' | 'off'>,
    Pick<EventProxy<YospaceSsaiPluginEvents>, 'on' | 'off' | 'createSubscriptionContext'> {
  /** The stream's record of its ads. Whoever starts a recording midway gives it before the load. */
  setAds(ads: unknown): void;
  /** The viewer opens the advertiser's page. */
  onClickThroughClicked(): void;
}

export const hasId =
  <P extends Plugin>(id: string) =>
  (plugin: Plugin): plugin is P =>
    plugin.getId?.() === id;

export const isBifPlugin = hasId<BifPlugin>(BIF_PLUGIN_ID);
export const isYospaceSsaiPlugin = hasId<YospaceSsaiPlugin>(YOSPACE_SSAI_PLUGIN_ID);
export const isGoogleImaClientSidePlugin = hasId<GoogleImaClientSidePlugin>(
  GOOGLE_IMA_CLIENT_SIDE_PLUGIN_ID,
);
export const isGoogleImaDaiPlugin = hasId<GoogleImaDaiPlugin>(GOOGLE_IMA_DAI_PLUGIN_ID);

export const isAdPlugin = (plugin: Plugin): plugin is AdPlugin =>
  typeof (plugin as Partial<AdPlugin>).getAdState === 'function';

export const isReplayPlugin = hasId<ReplayPlugin>(REPLAY_PLUGIN_ID);

export const isSubtitlePolicyPlugin = (plugin: Plugin): plugin is SubtitlePolicyPlugin =>
  typeof (plugin as Partial<SubtitlePolicyPlugin>).getIsTextTrackSelectionRestricted === 'function';
