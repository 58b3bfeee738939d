/*
 * Connects the player's guide plug-in to the now-playing topic of a realm and environment, and
 * passes what is on to the screen's state setter. The first programme comes from the live info,
 * later ones from the plug-in's own callbacks. A player without the plug-in is left as it is.
 */
import { getPubnubChannelName, WebSocketManagerTopic } from '../../../live/config';
import type { Player } from '../../player/Player';
import { EPGPlugin } from './EPGPlugin';
import {
  type ChannelGuide,
  getEPGProgrammeFromLiveInfo,
  type NowAndNext,
  type ProgrammingInformation,
} from './programmes';

/**
 * A name outside the table is used unchanged: production becomes prod, while staging stays
 * staging.
 */
const SHORT_NAMES: Record<string, string | undefined> = { production: 'prod', development: 'dev' };

/** Has the player's guide follow a channel, and tells the screen what is on. */
export function updateEpgPlugin(
  player: Player,
  setState: (state: NowAndNext) => void,
  locale: string,
  info: ProgrammingInformation | undefined,
  subscribeKey: string,
  realm: string,
  environment: string,
  skipInitialProgrammes = false,
  guide?: ChannelGuide | null,
) {
  const plugin = player.getPluginByType(EPGPlugin);
  if (!plugin) return;
  const channelName = getPubnubChannelName(
    { realm, environment: SHORT_NAMES[environment] ?? environment },
    WebSocketManagerTopic.EPG_NOW_PLAYING,
  );
  if (info) plugin.init(info, channelName, subscribeKey, locale, guide, skipInitialProgrammes);
  if (info?.currentProgramme && !skipInitialProgrammes) {
    setState({ now: getEPGProgrammeFromLiveInfo(info.currentProgramme), next: null });
  }
  // Set even when info is undefined and init was skipped.
  plugin.onProgrammeChange((now) => setState({ now, next: null }));
  plugin.onProgrammeFinishing(setState);
}
