/*
 * Runs the playback of one item from mounting to removal. Mounting configures a service and awaits
 * a player; the player's listeners then start playback, feed the position into the held state and
 * report the end. Search, keys and speech share this instance and its held state, while play,
 * pause and stop go through one guarded call that holds back seeks in the meantime. Stopping, a
 * refusal and removal meet in one teardown, whose isOver flag makes late asynchronous results
 * clean up after themselves. Rendering reads the React copy of the held state.
 */
import { type ContextType, PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { deviceFlags } from '../../../core/platform/deviceFlags';
import { fireboltStartContent, fireboltStopContent } from '../../../core/platform/firebolt';
import { $realm } from '../../../core/realm';
import { SettingsContext } from '../../../core/realm/settingsContext';
import { $storage } from '../../../core/storage';
import { EContentType, PluginType } from '../../../data/content/enums';
import { isContentLive } from '../../../data/content/predicates';
import type { Id } from '../../../data/content/types';
import { Overlays } from '../../../data/overlay/model';
import { OverlayActions } from '../../../data/overlay/overlayReducer';
import { BackPressComponent } from '../../../focus/BackPressComponent';
import { HoldFocus } from '../../../focus/HoldFocus';
import { TTS_LABELS } from '../../../i18n/labelKeys';
import { translate } from '../../../i18n/translationService';
import { goBackAndRefreshContent, navigate } from '../../../navigation/navigationService';
import { REFRESH_ON_BACK_TIMEOUT, showPlaybackError } from '../../../navigation/playbackFlow';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import {
  LOCAL_VIDEO_ID,
  VIDEO_CONTROLS_FADE_TIMEOUT,
} from '../../../playback/helpers/playerConstants';
import type { BeaconAlert } from '../../../playback/native-player/nativePlayerConstants';
import type { Place } from '../../../playback/session/resumePosition';
import { readSavedProgress } from '../../../playback/session/savedProgress';
import { getState, getStore } from '../../../store';
import { isOverlayOpen } from '../../../store/overlaySelectors';
import { Loader } from '../../../ui/components/Loader';
import { ErrorTypes, EventTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import type { PlayerError } from '../../player/types';
import { TolvarVideoPlayerConfiguration } from '../TolvarVideoPlayerConfiguration';
import { TolvarVideoPlayerService, type VideoListeners } from '../TolvarVideoPlayerService';
import { VideoContextWebProvider } from '../VideoContextWeb';
import { chooseTracks, followCaptionSwitch } from './chooseTracks';
import { Heartbeat } from './Heartbeat';
import { MediaSearch } from './MediaSearch';
import { PlayerLayers } from './PlayerLayers';
import { followGuide, getAdsInfo, getBeginning, getMedia } from './playbackRequest';
import { createRemoteKeys } from './remoteKeys';
import { SpokenTime } from './spokenTime';
import type { HeldState, Wrapper, WrapperProps } from './types';
import VideoLoader from './VideoLoader';
import { areControlsShown, getLoadingPicture, getVideoContext } from './videoContext';
import { answerVoiceRequests } from './voiceRequests';

/**
 * All instances start from this one object, which stays unchanged because hold builds a new one.
 * Speed 0 means that no search is on: the first press forward counts 0 + 1 = 1, and the first
 * press back starts at 1 as well, since the direction differs.
 */
const FIRST_STATE: HeldState = {
  hasLoaded: false,
  currentTime: 0,
  contentTime: 0,
  searchSpeed: 0,
  searchGoingForward: true,
  playerTryingToSetTime: false,
  isLongPressSeeking: false,
  isPlaying: false,
  isLoading: false,
  hasBeaconErrored: false,
  epgState: null,
  isPlayingBreak: false,
  iconClickFallbackImage: {},
  showPopupUi: false,
};

const isCorrectVideoType = ({ type }: { type: EContentType }) =>
  type === EContentType.LIVE || type === EContentType.VOD;

/**
 * Errors of other types are dropped by the listener and leave playback as it is.
 */
const isFatal = ({ type }: PlayerError) =>
  type === ErrorTypes.SOURCE_ERROR || type === ErrorTypes.TOTAL_FAILURE;

/** A menu over the picture is of no use without it; the news of a lost network stay. */
function closeMenu() {
  if (!isOverlayOpen() || getState().overlay.route === Overlays.Error) return;
  getStore()?.dispatch(OverlayActions.closeOverlay());
}

/** Plays one item: another item is given to a new one. */
export class WebPlayerWrapperBase
  extends PureComponent<WrapperProps, HeldState>
  implements Wrapper
{
  static contextType = SettingsContext;
  /**
   * Gives the type alone; declare creates no field that could overwrite the context set by React.
   */
  declare context: ContextType<typeof SettingsContext>;

  state = FIRST_STATE;
  /**
   * The current truth for code outside render. React may apply setState later, so state can still
   * be old within the same turn.
   */
  held = FIRST_STATE;
  playbackActionRunning = false;

  /**
   * Initialisers run from top to bottom: search needs speech, and keys needs both. The helpers
   * receive an instance whose later arrow fields, such as play, are not assigned yet, so they may
   * keep the reference but must not read those fields while being built.
   */
  private readonly speech = new SpokenTime(this);
  private readonly search = new MediaSearch(this, this.speech);
  private readonly keys = createRemoteKeys(this, this.search, this.speech);
  private readonly heartbeat = new Heartbeat((refusal) => this.handleRefusal(refusal));
  private hideVideoControlsTimeout?: ReturnType<typeof setTimeout>;
  private sectionRefreshTimeout?: ReturnType<typeof setTimeout>;
  /**
   * Set by the timer that a live item starts at mounting, and read in leave.
   */
  private shouldRefreshSectionOnBack = false;
  /**
   * Cleared again by a position within the item, so that after seeking back the end can be
   * reported once more.
   */
  private hasEnded = false;
  private pointerPlace?: string;
  /** Stopped or removed: what is still under way comes to nothing. */
  private isOver = false;

  /**
   * Updates held at once and then asks React to redraw. Calling setState alone would leave the
   * helpers with old values, and changing held alone would not redraw.
   */
  hold(change: Partial<HeldState>) {
    this.held = { ...this.held, ...change };
    this.setState(change as HeldState);
  }

  get player() {
    return this.held.player;
  }

  getCurrentTime = () => this.held.currentTime;

  // --- Life ---

  componentDidMount() {
    const { video } = this.props;
    document.body.addEventListener('keydown', this.keys.onKeyDown);
    document.body.addEventListener('keyup', this.keys.onKeyUp);
    document.body.addEventListener('mousemove', this.onHover);
    // Another type gets no player. The listeners above are already attached by then, and removal
    // takes them off in this case too.
    if (!isCorrectVideoType(video)) {
      console.error('Video type is not VOD or LIVE');
      return;
    }
    this.heartbeat.start(this.props);
    const service = new TolvarVideoPlayerService(new TolvarVideoPlayerConfiguration());
    // A failure at any step of the setup ends here. The service is destroyed in either case, but
    // the error is raised only while the wrapper is in use, as nobody waits for an item that has
    // been left.
    void this.initVideo(service).catch((error: Error) => {
      void service.destroy();
      if (!this.isOver) this.raise({ type: ErrorTypes.TOTAL_FAILURE, message: error.message });
    });
    if (isContentLive(video)) {
      this.sectionRefreshTimeout = setTimeout(() => {
        this.shouldRefreshSectionOnBack = true;
      }, REFRESH_ON_BACK_TIMEOUT);
    }
  }

  componentDidUpdate(previous: WrapperProps) {
    // Updates also follow each change of the held state, such as a new position. Without this
    // comparison the captions would be chosen anew each time, over what the viewer has picked
    // since.
    if (this.props.deviceSubtitleSetting !== previous.deviceSubtitleSetting) {
      followCaptionSwitch(this);
    }
    answerVoiceRequests(this, this.search, previous);
  }

  componentWillUnmount() {
    // Removal works by identity, so the handlers must be the very functions that were added. That
    // is why onHover is an arrow field and not a method.
    document.body.removeEventListener('keydown', this.keys.onKeyDown);
    document.body.removeEventListener('keyup', this.keys.onKeyUp);
    document.body.removeEventListener('mousemove', this.onHover);
    clearTimeout(this.sectionRefreshTimeout);
    this.unMountVideoPlayer();
    if (deviceFlags.isComcast) fireboltStopContent(String(this.props.video.id));
  }

  /** Stopping and removal both come here; the second finds nothing left to do. */
  private unMountVideoPlayer() {
    if (!this.isOver && !this.props.isAnimatedHero) closeMenu();
    // Must be worked out before isOver is set, or it would be false each time. A refused playback
    // doesn't count as played, so its place is neither reported nor read back.
    const hasPlayed = !this.isOver && Boolean(this.player) && !this.held.hasBeaconErrored;
    this.isOver = true;
    // Drops a delayed seek and the next search step, which would otherwise reach for a player that
    // is gone.
    this.search.end();
    clearTimeout(this.hideVideoControlsTimeout);
    const { video } = this.props;
    void this.heartbeat.stop().then(() => hasPlayed && readSavedProgress(video));
    // Comes before the player is destroyed and let go, because getPlace asks it for its date and
    // time. Before any data has loaded there is no place worth telling.
    if (hasPlayed && this.held.hasLoaded) this.props.onPlaceLeft(this.getPlace());
    void this.player?.destroy();
    this.hold({ player: undefined });
  }

  /** Where the viewer is. A place that is still being looked for counts already. */
  private getPlace(): Place {
    const { player, currentTime, contentTime } = this.held;
    const { video, isLive } = this.props;
    // A missing or unreadable progress becomes 0.
    const known = [Number(video.watchProgress) || 0, ...this.heartbeat.told];
    // For a recording the place is in whole seconds of content; for a live item it is a moment in
    // milliseconds.
    if (!isLive || !player) return { of: video.id, at: Math.floor(contentTime), known };
    const shown = player.getCurrentDate()?.getTime() ?? Date.now();
    // Shifts the moment on screen by the distance searched so far. With the player at 600 s and
    // the search at 540 s, the place is (540 - 600) * 1000 = 60,000 ms before what is shown.
    return { of: video.id, at: shown + (currentTime - player.getCurrentTime()) * 1000, known };
  }

  private async initVideo(service: TolvarVideoPlayerService): Promise<void> {
    const { props } = this;
    const { realm = '', settings } = this.context ?? $realm.dataRaw;
    const { video } = props;
    const { sub: userId } = await $storage.getDecodedToken();
    const { VIDEO_ANALYTICS_KEY } = settings;
    const adsInfo = getAdsInfo(props);
    await service.configure(userId, VIDEO_ANALYTICS_KEY, video.thumbnailsPreview, adsInfo);
    // The wrapper may be removed during any await, and the teardown can't destroy what it doesn't
    // know yet. So each stage checks again and destroys what it has: here the service, further
    // down the player.
    if (this.isOver) return service.destroy();
    this.configurePlugins();
    const { correlationId } = this.heartbeat;
    const player = await service.initializeVideoPlayer(
      getMedia(props, this.listeners, correlationId, realm),
    );
    if (this.isOver) return player.destroy();
    // Held before the listeners are attached, since chooseTracks and the timer for the controls
    // look for the player here.
    this.hold({ player });
    this.listenTo(player);
    if (props.isLive) followGuide(player, video, (epgState) => this.hold({ epgState }));
    if (deviceFlags.isComcast) fireboltStartContent(String(video.id));
  }

  private configurePlugins() {
    const plugin = this.props.video.plugins?.find(({ type }) => type === PluginType.KELVOR);
    if (plugin) this.hold({ matchId: plugin.configuration?.kelvorMatchId as Id | undefined });
  }

  private listenTo(player: Player) {
    const { animatedHeroData } = this.props;
    // The length of the steps depends on the seekable duration, so it is worked out when the
    // player is ready.
    player.once(EventTypes.READY, () => {
      this.search.updateVideoJumps();
      animatedHeroData?.onPlayerReady(player);
    });
    player.once(EventTypes.PLAYING, () =>
      animatedHeroData?.setVideoPlayer(this as this & { player: Player }),
    );
    // Playing may begin after the controls were shown, and no timer is set for a player that isn't
    // playing. This starts the countdown then.
    player.on(EventTypes.PLAYING, () => {
      if (!isOverlayOpen()) this.updateVideoControlsHideTimeout();
    });
    player.on(EventTypes.LOADED_DATA, () => {
      this.hold({ hasLoaded: true });
      chooseTracks(this);
    });
    player.on(EventTypes.ERROR, (_, error) => {
      if (isFatal(error)) this.raise(error);
    });
  }

  /** From within an update of the state the error reaches the boundary around this component. */
  private raise(error: PlayerError) {
    // A preview fails quietly: the hero is told, and nothing is thrown at the screen around it.
    if (this.props.isAnimatedHero) {
      console.warn('The preview of a hero failed', error);
      this.props.animatedHeroData?.setIsError();
      return;
    }
    this.setState(() => {
      throw { ...error, name: 'player-error-event' };
    });
  }

  private handleRefusal(refusal: BeaconAlert) {
    // Set before stop, whose teardown reads it. The action of stop runs to its end before the call
    // returns, so an open menu is closed before the error is shown.
    this.hold({ hasBeaconErrored: true });
    void this.stop();
    showPlaybackError(refusal, () => navigate(STACK_NAMES.Main));
    this.props.animatedHeroData?.setIsError();
  }

  // --- What the player tells ---

  private onPlayerReady = () => {
    const { isLive, isPlaylist, onVideoPlayerReady } = this.props;
    onVideoPlayerReady?.();
    // A place of 0 is falsy and counts as none, so playback simply starts without a seek.
    const place = getBeginning(this.props, this.player?.getSeekableDuration());
    if (place && !isLive) {
      // The position is held first, so the display shows the starting place while the seek is
      // under way.
      this.updateCurrentTimeInState(place, place);
      void this.search.setPlayerPlaybackTime(place);
    } else if (place && deviceFlags.isPlaystation4) {
      // This one can't be told where to begin.
      void this.search.setPlayerPlaybackTime(new Date(place));
    } else if (!place && isPlaylist) {
      this.updateCurrentTimeInState(0, 0);
    }
    // Comes after the seek has been started: while a playback action is running,
    // setPlayerPlaybackTime would put the seek off. The start is not spoken.
    void this.play(false);
  };

  private updateCurrentTimeInState = (currentTime: number, contentTime: number) => {
    const { player, searchSpeed, playerTryingToSetTime } = this.held;
    const { isLive, video, onProgress } = this.props;
    // A negative time of a recording is dropped, while a live stream may have one.
    if (!player || (!isLive && currentTime < 0)) return;
    const { duration = 0 } = video;
    // Leaves more than a second of grace. With a duration of 100, a content time of 101.9 gives
    // 101 - 1 = 100 and still counts as within; 102 gives 101 and is past the end. A duration of 0
    // or none at all turns the check off.
    const isPastEnd = !isLive && duration > 0 && Math.floor(contentTime) - 1 > duration;
    // The picture plays on while the viewer looks for another place.
    if (!isLive && !isPastEnd) this.heartbeat.report(contentTime);
    // During a search or a pending seek the held position is the one chosen by the viewer, and the
    // player's time must not overwrite it. The end isn't acted on here either.
    if (searchSpeed || playerTryingToSetTime) return;
    if (isPastEnd) {
      this.handleEnd();
      return;
    }
    this.hasEnded = false;
    this.hold({ currentTime, contentTime, isLoading: player.getIsBuffering() });
    onProgress(isLive ? currentTime : contentTime);
  };

  /** A stream may go on after its item is over: what comes first counts. */
  private handleEnd = () => {
    if (this.hasEnded) return;
    this.hasEnded = true;
    this.props.onVideoEnded();
  };

  /**
   * Must stand below the three arrow fields it names, as they would still be undefined further up.
   */
  private readonly listeners: VideoListeners = {
    onReady: this.onPlayerReady,
    onTimeUpdate: this.updateCurrentTimeInState,
    onVideoEnded: this.handleEnd,
    setLoading: (isLoading) => this.hold({ isLoading }),
    setIsPlayingBreak: (isPlayingBreak) => this.hold({ isPlayingBreak }),
    setIconClickFallbackImage: (image) => this.hold({ iconClickFallbackImage: image }),
  };

  // --- Playing ---

  private async playbackActionCall(action: () => unknown, description: string) {
    // Ends a running search first; the place it found is sought after a delay, and put off again
    // for as long as the action runs.
    this.search.resetMediaSearch();
    this.playbackActionRunning = true;
    try {
      // Failures are logged and go no further, so the flag below is released in any case. Were it
      // to stay set, canNavigate would refuse each step and seeks would be put off again and
      // again.
      await action();
    } catch (error) {
      console.error('playbackActionCall', description, error);
    }
    this.playbackActionRunning = false;
    this.showVideoControls();
  }

  play = (isSpoken = true) =>
    this.playbackActionCall(() => {
      if (isSpoken) this.speech.sayWithTime(TTS_LABELS.PLAYING_CURRENT_TIME);
      return this.player?.play();
    }, 'Error while trying to play in Video Wrapper: ');

  pause = () =>
    this.playbackActionCall(() => {
      this.speech.sayWithTime(TTS_LABELS.PAUSED_CURRENT_TIME);
      return this.player?.pause();
    }, 'Error while trying to pause in Video Wrapper: ');

  togglePlayPause = () =>
    this.playbackActionCall(() => {
      // Asked once, so that the spoken words and the action can't disagree.
      const isPlaying = this.player?.getIsPlaying();
      this.speech.sayTurn(!isPlaying);
      return isPlaying ? this.player?.pause() : this.player?.play();
    }, 'Error while trying to play/pause in Video Wrapper: ');

  /**
   * The teardown sets isOver, so the call that shows the controls after the action returns at
   * once.
   */
  private stop = () =>
    this.playbackActionCall(() => {
      this.speech.say(translate(TTS_LABELS.STOPPED));
      this.props.clear();
      this.unMountVideoPlayer();
    }, 'Error while trying to stop in Video Wrapper: ');

  // --- Controls ---

  showVideoControls = () => {
    if (this.isOver) return;
    // Forced controls are not toggled on again, but their timer is still renewed.
    if (!this.props.forceShowVideoControls) this.toggleVideoControls(true);
    this.updateVideoControlsHideTimeout();
  };

  hideVideoControls = () => this.toggleVideoControls(false);

  private toggleVideoControls(isShown: boolean) {
    this.props.onToggleVideoControls(isShown);
    // Showing or hiding the controls is also the moment at which the held isPlaying is brought up
    // to date.
    this.hold({ isPlaying: Boolean(this.player?.getIsPlaying()) });
  }

  private updateVideoControlsHideTimeout() {
    // Clearing first keeps a single countdown, started afresh by each call. While paused or with
    // the popup open none follows, so the controls stay.
    clearTimeout(this.hideVideoControlsTimeout);
    if (!this.player?.getIsPlaying() || this.held.showPopupUi) return;
    this.hideVideoControlsTimeout = setTimeout(() => {
      // Who comes back from a menu finds the button that led there.
      if (isOverlayOpen()) this.updateVideoControlsHideTimeout();
      else this.hideVideoControls();
    }, VIDEO_CONTROLS_FADE_TIMEOUT);
  }

  setShowPopupUi = (showPopupUi: boolean) => {
    if (!this.player) return;
    this.hold({ showPopupUi });
    // Opening the popup stops the countdown, and closing it starts a new one if the item is
    // playing.
    this.updateVideoControlsHideTimeout();
  };

  /** What moves beneath a pointer at rest tells of a hover too. */
  private onHover = ({ screenX, screenY }: MouseEvent) => {
    const place = `${screenX},${screenY}`;
    // Two events at "640,360" count as one, and the second changes nothing. The first event finds
    // no earlier place and so shows the controls, provided there is a player.
    if (this.player && place !== this.pointerPlace) this.showVideoControls();
    this.pointerPlace = place;
  };

  /** To where the viewer came from. After a long time with a channel that screen is out of date. */
  leave() {
    const { animatedHeroData, reset } = this.props;
    // A hero's preview takes the plain way back, however long it has run.
    if (this.shouldRefreshSectionOnBack && !animatedHeroData) goBackAndRefreshContent();
    else reset(false);
  }

  // --- Drawing ---

  /** The same functions each time: readers are drawn again only for what is new. */
  private readonly actions = {
    setTimelineSelection: this.keys.setTimelineSelection,
    setShowPopupUi: this.setShowPopupUi,
    // Wrapped so that readers get nothing back instead of a promise.
    togglePlayPause: () => void this.togglePlayPause(),
  };

  /**
   * The element for the video is there from the first render, before any player exists. The
   * loading picture stays until data has loaded; after that, buffering shows the plain loader, so
   * the two never appear together. Without a player HoldFocus stands in for the layers, except in
   * a hero.
   */
  render() {
    const { props, state } = this;
    const { player } = state;
    return (
      <VideoContextWebProvider value={{ ...getVideoContext(props, state), ...this.actions }}>
        {!props.isAnimatedHero && <BackPressComponent callback={this.keys.onBack} />}
        <View nativeID={LOCAL_VIDEO_ID} style={StyleSheet.absoluteFill} />
        {player && (
          <PlayerLayers
            player={player}
            isPlayingBreak={state.isPlayingBreak}
            iconClickFallbackImage={state.iconClickFallbackImage}
            isLoading={state.isLoading}
            matchId={state.matchId}
            video={props.video}
            isLive={props.isLive}
            isPlaylist={props.isPlaylist}
            followingVods={props.followingVods}
            loadNextVideo={props.loadNextVideo}
            playlistId={props.playlistId}
            seasonId={props.seasonId}
            playlistTitle={props.playlistTitle}
            pastProgramme={props.pastProgramme}
            areControlsShown={areControlsShown(props, state)}
            showControlsOverlay={props.showControlsOverlay}
            showTeaseOverlay={props.showTeaseOverlay}
          />
        )}
        {!player && !props.isAnimatedHero && <HoldFocus />}
        {!state.hasLoaded && <VideoLoader imageUrl={getLoadingPicture(props)} />}
        {state.hasLoaded && state.isLoading && <Loader />}
      </VideoContextWebProvider>
    );
  }
}
