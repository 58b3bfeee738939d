/*
 * Carries what happens in the player into the two stores. It reads everything once, then lets each
 * event read again just the subject it is about; times go to a store of their own. A new request
 * or a reset empties what belonged to the last item. The returned function ends the subscriptions
 * to player, settings and plug-ins.
 */
import { AUTO_LEVEL } from '../player/defaultConfig';
import { EventTypes } from '../player/enums';
import type { Player } from '../player/Player';
import type { PlayerEvents } from '../player/types';
import { AdPluginEvents, isAdPlugin, isReplayPlugin, ReplayEvents } from '../plugins/guards';
import type { PlayerState } from './playerState';
import { FIRST_PLAYER_TIME, type PlayerTime } from './playerTime';
import {
  readAds,
  readAll,
  readCast,
  readItem,
  readLevels,
  readPlayback,
  readQueue,
  readReplay,
  readSound,
  readTime,
  readTracks,
} from './readPlayer';
import type { TrackedStore } from './trackedStore';

type Stores = { state: TrackedStore<PlayerState>; time: TrackedStore<PlayerTime> };

/** As the next item is asked for, the player still answers for the last one. */
const NOTHING_LOADED: Partial<PlayerState> = {
  isPaused: true,
  seekingTo: undefined,
  playbackRate: 1,
  audioTracks: [],
  audioTrack: undefined,
  textTracks: [],
  currentTextTrack: undefined,
  levels: [],
  level: AUTO_LEVEL,
  levelVariant: 0,
  levelVariants: 1,
  isPlayingBreak: false,
  isPlayingClickableBreak: false,
  isBreakSkippable: false,
  breaks: [],
  clickThroughUrl: undefined,
  adIndustryIcon: undefined,
};

/** Which subject an event is about. */
const SUBJECTS: [read: (player: Player) => Partial<PlayerState>, ...(keyof PlayerEvents)[]][] = [
  [
    readPlayback,
    EventTypes.READY,
    EventTypes.LOADED_DATA,
    EventTypes.PLAY,
    EventTypes.PLAYING,
    EventTypes.PAUSE,
    EventTypes.WAITING,
    EventTypes.ENDED,
    EventTypes.SEEKING,
    EventTypes.SEEKED,
    EventTypes.ERROR,
  ],
  [readSound, EventTypes.VOLUME_CHANGE, EventTypes.RATE_CHANGE],
  [readTracks, EventTypes.LOADED_DATA, EventTypes.AUDIO_TRACK_CHANGE, EventTypes.TEXT_TRACK_CHANGE],
  [readLevels, EventTypes.READY, EventTypes.LEVEL_CHANGE],
  [readQueue, EventTypes.QUEUE_CHANGE],
  [readCast, EventTypes.CAST_STATE_CHANGE],
];

/** Keeps both records in step with the player until the returned function is called. */
export function followPlayer(player: Player, { state, time }: Stores): () => void {
  const subscription = player.createSubscriptionContext();
  // Hands over the last record and the target of an open seek, since the new times depend on both.
  const tellTime = () => time.set(readTime(player, time.get(), state.get().seekingTo));

  const tellAds = () => {
    // The status of the break goes to the store of times and the rest to the state, so readers of
    // the state are left alone as the ad's clock runs.
    const { breakStatus, ...ads } = readAds(player);
    state.set(ads);
    time.set({ breakStatus });
    tellTime();
  };
  const tellReplay = () => state.set(readReplay(player));

  // Some plug-ins join the player only after it was made.
  let leavePlugins = () => {};
  // Runs at the start and on each READY. It leaves the plug-ins first, or a second run would add
  // the same listeners again.
  const joinPlugins = () => {
    leavePlugins();
    const ads = player.findPlugin(isAdPlugin);
    const replay = player.findPlugin(isReplayPlugin);
    ads?.on(AdPluginEvents.AD_STATE_CHANGE, tellAds);
    replay?.on(ReplayEvents.REPLAY_STATE_CHANGED, tellReplay);
    leavePlugins = () => {
      ads?.off(AdPluginEvents.AD_STATE_CHANGE, tellAds);
      replay?.off(ReplayEvents.REPLAY_STATE_CHANGED, tellReplay);
    };
    tellAds();
    tellReplay();
  };

  const beginAnew = () => {
    // `NOTHING_LOADED` comes last so that it wins over what the player still says of the last
    // item. Volume and queue are not named here and keep their values.
    state.set({ ...readItem(player), ...readPlayback(player), ...NOTHING_LOADED });
    time.set(FIRST_PLAYER_TIME);
  };

  // Catches up with whatever happened before the subscription.
  state.set(readAll(player));
  joinPlugins();

  // The listeners that set and clear `seekingTo` are added before the ones that call `tellTime`,
  // which reads it from the state.
  subscription
    .on(EventTypes.LOAD_REQUEST, beginAnew)
    .on(EventTypes.RESET, beginAnew)
    .on(EventTypes.SEEKING, (_, { seekingTo }) => state.set({ seekingTo }))
    .on(EventTypes.SEEKED, () => state.set({ seekingTo: undefined }))
    .on(EventTypes.READY, joinPlugins);
  for (const [read, ...events] of SUBJECTS) {
    // An event can stand under several subjects: LOADED_DATA reads both playback and tracks.
    for (const event of events) subscription.on(event, () => state.set(read(player)));
  }
  for (const event of [
    EventTypes.READY,
    EventTypes.DURATION_CHANGE,
    EventTypes.TIME_UPDATE,
    EventTypes.SEEKING,
    EventTypes.SEEKED,
  ]) {
    subscription.on(event, tellTime);
  }
  // Not part of the player's subscription context, so it needs an unsubscribe of its own.
  const settings = player
    .getServices()
    .displaySettings.subscribe((htmlTextTrackDisplaySettings) =>
      state.set({ htmlTextTrackDisplaySettings }),
    );

  return () => {
    subscription.unsubscribe();
    settings.unsubscribe();
    leavePlugins();
  };
}
