/*
 * Runs the player's screen on Android TV: it gets the item and its session, starts playback, and
 * reacts to focus, app state and the back key. Changes of state go as messages through the
 * inherited `tell`, while the store's data arrives as props. If no details are due, a session is
 * created as soon as there is an item; otherwise the viewer's choice leads to it. A flag in the
 * store marks a player left in the background, and session and player are built again once the app
 * is active and the screen has the focus.
 */
import { AppRegistry, AppState } from 'react-native';
import { connect } from 'react-redux';
import { VideoEvents } from '../../../analytics/events/video';
import { removeProtectedData } from '../../../analytics/removeProtectedData';
import { APP_STATES } from '../../../core/platform/appStates';
import { SupportedFeatures } from '../../../core/platform/supportedFeatures';
import { $storage } from '../../../core/storage';
import { isNonEmptyObj } from '../../../core/values';
import { ContentApi } from '../../../data/content/api';
import { isVod } from '../../../data/content/contentUtils';
import type { EContentType } from '../../../data/content/enums';
import { isContentLive } from '../../../data/content/predicates';
import { canTryAgain } from '../../../data/playback/playable';
import { BackPressComponent } from '../../../focus/BackPressComponent';
import { ScreenContainer } from '../../../focus/ScreenContainer';
import { pubnubChannels } from '../../../live/channels';
import { WebSocketManager } from '../../../live/WebSocketManager';
import { NavigationCallbackComponent } from '../../../navigation/NavigationCallbackComponent';
import {
  getActiveRoute,
  goBack,
  goBackAndRefreshContent,
  goBackToVideoDetails,
} from '../../../navigation/navigationService';
import {
  getVideoParams,
  REFRESH_ON_BACK_TIMEOUT,
  shouldRefreshAppAfterUnmount,
} from '../../../navigation/playbackFlow';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../../navigation/withMappedNavigationProps';
import { GooglePalManager } from '../../../playback/native-player/GooglePalManager';
import { ControlledOverlayKeys } from '../../../playback/native-player/nativeVideo';
import { BaseAppContextWrapper } from '../../../playback/screen/BaseAppContextWrapper';
import { VideoContextsWrapper } from '../../../playback/screen/contexts/VideoContextsWrapper';
import {
  dispatched,
  type MappedProps,
  makeMapState,
  type RouteParams,
  type ScreenProps,
} from '../../../playback/screen/mapState';
import { OVERLAY_TYPE } from '../../../playback/screen/overlayType';
import { type PlayableItem, PlayerTransitions } from '../../../playback/screen/PlayerTransitions';
import { getLastStart, getPropertyGroups } from '../../../playback/screen/propertyGroups';
import type { ScreenState } from '../../../playback/screen/screenState';
import type { LoadVideoPlayerOptions } from '../../../playback/screen/types';
import { VideoManager } from '../../../playback/screen/videoManager';
import { shouldShowInterstitial } from '../../../playback/session/liveProgramme';
import { type Break, isLongBreak } from '../../../playback/session/resumePosition';
import { ControlledVideoOverlay } from '../../../player-overlays/androidtv/ControlledVideoOverlay';
import {
  getNuvraMessagingOverlayProps,
  NuvraMessagingOverlay,
} from '../../../player-overlays/androidtv/NuvraMessagingOverlay';
import { getState } from '../../../store';
import { VideoError } from '../VideoError';
import { VideoPlayerWrapper } from './VideoPlayerWrapper';

/** The screen of the player: keeps its session, and leads from details to picture and back. */
class Screen extends PlayerTransitions {
  /**
   * Turns true when live content has been open for `REFRESH_ON_BACK_TIMEOUT`; going back then
   * refreshes the content as well.
   */
  shouldRefreshSectionOnBack = false;
  /**
   * Undefined until the token has been read from storage, and afterwards too if the token names no
   * ads id.
   */
  userAdsId?: string;
  sectionRefreshTimeout?: ReturnType<typeof setTimeout>;
  /**
   * Keeps the registration of the strip to one for each mounted screen, as `#offerChannelStrip` is
   * tried after every update.
   */
  #hasChannelStrip = false;
  /** When the app was last sent to the background, in epoch milliseconds. */
  #awaySince = Infinity;
  /** When playback was first asked for here, in epoch milliseconds. */
  #sessionStartedAt?: number;
  #subscriptions: { remove: () => void }[] = [];

  // --- Life ---

  componentDidMount() {
    const { data } = this.props;
    this.#subscriptions.push(AppState.addEventListener('change', this.handleAppStateChange));
    const isOverlayDue = this.#isOverlayDue();
    this.tell({ type: 'detailsChanged', areShown: isOverlayDue });
    // With data and no details due, the session is created now. With data and details due, nothing
    // happens until the viewer chooses. Without data the item is fetched, and `componentDidUpdate`
    // makes the same decision when it arrives.
    if (!isOverlayDue && isNonEmptyObj(data)) {
      this.createVideoSession();
    } else if (!isNonEmptyObj(data)) {
      this.#fetchItem();
    }
    // Left over when an earlier player was closed from outside, say by a link.
    if (getState().videoPlayerStatus.isInBackground) {
      this.props.updateVideoPlayerStatus({ isInBackground: false });
    }
    this.enableTVEventHandler();
    // An event that is still to begin is the one that waits for this message.
    WebSocketManager.addEventListeners(
      Object.keys(pubnubChannels.liveWithHandlers()),
      (eventId) => isContentLive(this.props.data) && this.props.data.id === eventId,
    );
    if (isContentLive(data)) {
      this.sectionRefreshTimeout = setTimeout(() => {
        this.shouldRefreshSectionOnBack = true;
      }, REFRESH_ON_BACK_TIMEOUT);
    }
    void this.getUserAdsId();
    this.#offerStatistics();
    this.#offerChannelStrip();
  }

  componentDidUpdate(previous: ScreenProps, previousState: ScreenState) {
    this.#offerChannelStrip();
    const { data, id, sessionId } = this.props;
    // Also when it was chosen on a page over the player, which is still going away.
    const isOtherStart = previous.id !== id || previous.sessionId !== sessionId;
    if (isOtherStart) this.tell({ type: 'itemLeft' });
    // Leaving a trailer creates no session here.
    if (isOtherStart && !previous.isTrailer) this.createVideoSession();
    // What follows waits until this screen has the focus and its route has parameters. The change
    // of item above is handled even without them.
    if (!this.state.isVideoScreenFocused || !getActiveRoute()?.params) return;
    const { videoLoaded } = this.state;

    // The item has just arrived, so the decision made on mounting is taken again with its data. If
    // a start was already under way, a second session would compete with it.
    if (!isNonEmptyObj(previous.data) && isNonEmptyObj(data)) {
      const isOverlayDue = this.#isOverlayDue();
      this.tell({ type: 'detailsChanged', areShown: isOverlayDue });
      const hasStarted = previousState.videoLoaded || previousState.videoIsLoading;
      if (!isOverlayDue && !hasStarted) this.createVideoSession();
    }
    if (videoLoaded !== previousState.videoLoaded) this.#tellLoaded(videoLoaded);
    // True when an event goes on air or off it: false to true, or true to false. A previous flag
    // that was undefined counts as false, while an undefined new one never counts as a change.
    const hasLiveFlagChanged =
      isContentLive(previous.data) &&
      isContentLive(data) &&
      typeof data.live === 'boolean' &&
      data.live === !previous.data.live;
    if (hasLiveFlagChanged && sessionId) this.props.reloadVideoSession(sessionId);
  }

  /**
   * Undoes what mounting set up. A timer or listener left behind would go on calling a screen that
   * is gone.
   */
  componentWillUnmount() {
    clearTimeout(this.onLoadStateUpdateTimeout);
    clearTimeout(this.sectionRefreshTimeout);
    this.props.updateVideoPlayerReady(false);
    this.disableTVEventHandler();
    WebSocketManager.removeEventListeners(Object.keys(pubnubChannels.liveWithHandlers()));
    for (const subscription of this.#subscriptions) subscription.remove();
    // The time is still undefined if playback was never asked for here.
    if (shouldRefreshAppAfterUnmount(this.#sessionStartedAt)) {
      this.props.triggerDelayedAppReload();
    }
  }

  /** Asked apart from the store's own requests, which don't tell the page that one has failed. */
  #fetchItem() {
    const { id, type, storeContent } = this.props;
    // The same message marks both ends of the request: without an error when it goes out, with one
    // when it fails. The catch also covers an exception thrown by `storeContent`.
    this.tell({ type: 'itemAsked' });
    ContentApi.getById({ id: Number(id), type: type as EContentType })
      .then(storeContent)
      .catch((error) => {
        console.warn('The item could not be had', error);
        this.tell({ type: 'itemAsked', error });
      });
  }

  /** What is over is played at once; of all else the details or a choice may come first. */
  #isOverlayDue() {
    const { data, pastProgramme, showVideoOverlay } = this.props;
    // The start prompt is part of the details, so a programme that offers it needs them even if
    // `showVideoOverlay` is not set.
    return !pastProgramme && (Boolean(showVideoOverlay) || shouldShowInterstitial(data));
  }

  #tellLoaded(isLoaded: boolean) {
    const { title, id, type, accessLevel } = this.props.data;
    // Analytics gets these four fields after `removeProtectedData`, not the whole item.
    const payload = removeProtectedData({ title, id, type, accessLevel });
    this.context.analytics?.track(VideoEvents.LOAD, payload);
    this.props.handleVideoLoaded?.(isLoaded);
  }

  async getUserAdsId() {
    this.userAdsId = (await $storage.getDecodedToken()).ads?.id;
  }

  onScreenFocus = () => {
    // The shared manager has to know this player before the next line lets it go on.
    VideoManager.setPlayerRef(this.player.current);
    // Lifts only a pause that was made for another page; one chosen by the viewer stays.
    if (this.isPausedForPage) VideoManager.setPaused(false);
    this.isPausedForPage = false;
    // `#returnIfDue` reads the focus from the state, so it has to wait in the callback until this
    // message has been applied.
    this.tell({ type: 'focusChanged', isFocused: true }, () => this.#returnIfDue());
  };

  /** Alerts see to the player themselves. */
  onScreenBlur = () => {
    this.tell({ type: 'focusChanged', isFocused: false });
    const { paused, ended, inTransitionFromPrevious } = this.state;
    // A next item that has just begun counts as paused.
    const isAtRest = ended || (paused && !inTransitionFromPrevious);
    if (!isAtRest && getActiveRoute()?.name !== STACK_NAMES.Alert) this.pauseForPage();
  };

  // --- The session ---

  createVideoSession = () => this.#createSession(this.props);

  #createSession({ id, type }: PlayableItem) {
    const { sessionId, playlistId, seasonId } = this.props;
    // Remembered so that `tryAgain` and the return from the background ask for this item again,
    // whatever the props say by then.
    this.asked = { id, type };
    this.props.updateVideoPlayerReady(true);
    this.tell({ type: 'sessionAsked' });
    this.props.createVideoSession({
      sessionId,
      videoId: id,
      videoType: type as EContentType,
      playlistId,
      seasonId,
    });
  }

  /**
   * Starts the current item, or `nextVideo` if there is one. `reloadVideo` first marks a restart
   * and seeks to the beginning. Whether or not anything is started, the background flag is cleared
   * and the player is marked as ready.
   */
  loadVideoPlayer = ({ start, callback, nextVideo, reloadVideo }: LoadVideoPlayerOptions) => {
    const { id, type } = this.props;
    const target = nextVideo ?? { id: Number(id), type };
    if (reloadVideo) {
      this.tell({ type: 'restarted' });
      this.seekToBeginning();
    }
    // The current item is started only while no video is loaded, but a next one also replaces a
    // loaded one. A missing id becomes NaN through `Number`, which is falsy, so nothing is
    // started.
    if (target.id && target.type && (nextVideo || !this.state.videoLoaded)) {
      if (nextVideo) this.askForNext(nextVideo);
      // Stays undefined without a `start`. Otherwise the start is stored with its item's id, so
      // that it can't be taken for another item's.
      const lastStart = start && { of: target.id, start };
      this.tell({ type: 'started', lastStart }, callback);
    }
    this.props.updateVideoPlayerStatus({ isInBackground: false });
    this.props.updateVideoPlayerReady(true);
    // Keeps the first time only: starts at 1000 and 5000 leave 1000, which unmounting hands to the
    // check for an app reload.
    this.#sessionStartedAt ??= Date.now();
  };

  /** After an error of the service: the player begins anew. */
  tryAgain = () => {
    // Without an `error` from the store it was the item's own request that failed, so that is
    // repeated. Otherwise the session is created anew, after `returned` has been applied. The test
    // is for undefined because 0 is an error code as well.
    if (this.props.error === undefined) this.#fetchItem();
    else this.tell({ type: 'returned' }, () => this.#createSession(this.asked));
  };

  // --- Background and return ---

  handleAppStateChange = (next: string) => {
    // Noted even if no video is loaded, since the length of the break also matters to one that is
    // still loading.
    if (next === APP_STATES.BACKGROUND) this.#awaySince = Date.now();
    if (next === APP_STATES.BACKGROUND && this.state.videoLoaded) {
      // The player comes back with the keys.
      if (this.state.showMenuOverlay) this.animateMenuOverlay(false, OVERLAY_TYPE.NONE);
      this.props.updateVideoPlayerStatus({ isInBackground: true });
    }
    if (next !== APP_STATES.ACTIVE) return;
    // What was still loading goes on, unless it has grown old.
    if (this.state.videoIsLoading && isLongBreak(this.#getBreak())) {
      // Setting the flag is enough here: `#returnIfDue` below reads it from the store and begins
      // the return.
      this.props.updateVideoPlayerStatus({ isInBackground: true });
    }
    this.#returnIfDue();
  };

  /**
   * Behind another page the picture waits for the viewer. Asks the store itself: what it was told a
   * moment ago has not reached the properties yet.
   */
  #returnIfDue() {
    // Called when the screen gets the focus and when the app becomes active. Whichever comes last
    // finds all conditions met and starts the return; the earlier call does nothing.
    if (!this.props.videoPlayerStatus || !this.state.isVideoScreenFocused) return;
    const { appLocus, videoPlayerStatus } = getState();
    if (videoPlayerStatus.isInBackground && appLocus.status === APP_STATES.ACTIVE) {
      this.handleVideoReturnedFromBackground();
    }
  }

  /**
   * Away since 10000 and back at 70000 gives a length of 60000 ms. If the app was never away,
   * `Infinity` makes the length negative infinity, which is shorter than any limit.
   */
  #getBreak = (): Break => ({
    length: Date.now() - this.#awaySince,
    isLive: isContentLive(this.props.data),
    isReplay: Boolean(this.props.pastProgramme),
  });

  handleVideoReturnedFromBackground() {
    // Read before `returned` is told, because that message may change the state from which the
    // last start is taken. The callback then creates the session, asks for the player at that
    // start, and clears the flag so that the page is drawn again.
    const start = getLastStart(this);
    this.tell({ type: 'returned', from: this.#getBreak() }, () => {
      this.#createSession(this.asked);
      this.loadVideoPlayer({ start });
      this.props.updateVideoPlayerStatus({ isInBackground: false });
    });
  }

  // --- Leaving ---

  handleBackPress = () => {
    // Returns true on each path, which by React Native's convention means that the press has been
    // dealt with and the default action is not wanted.
    const { data, isTrailer } = this.props;
    if (isTrailer) {
      goBackToVideoDetails();
      return true;
    }
    // Only for a VOD that was loaded in the player and left before its end. It comes before the
    // navigation, which may take this screen down.
    if (isVod(data.type) && this.state.playerLoaded && !this.state.ended) this.resetVodSession();
    if (isContentLive(data) && this.shouldRefreshSectionOnBack) goBackAndRefreshContent();
    else goBack();
    return true;
  };

  /** The item is kept as the last one asked for, with a session of its own. */
  resetVodSession() {
    const { adConfig, data } = this.props;
    const content = { ...this.getPlayContent(this.props), subEvents: data.subEvents };
    const navigationState = getVideoParams({ adConfig, content });
    this.props.updateVideoPlayerProps({ navigationState });
  }

  // --- The parts of the app that the player shows in its band ---

  #offerStatistics() {
    if (!SupportedFeatures.config.enableStatsOverlay) return;
    // AppRegistry offers the component to native code under this key. It is drawn in a root of its
    // own and reads `this.props` whenever it is drawn.
    AppRegistry.registerComponent(
      ControlledOverlayKeys.NUVRA_MESSAGING_OVERLAY,
      () => this.getNuvraMessagingOverlayComponent,
    );
  }

  #offerChannelStrip() {
    // Nothing is registered until the content is live, so this is tried on mounting and again
    // after each update.
    if (this.#hasChannelStrip || !this.isCurrentlyLive()) return;
    this.#hasChannelStrip = true;
    AppRegistry.registerComponent(
      ControlledOverlayKeys.CONTROLLED_BOTTOM_OVERLAY,
      () => this.getControlledOverlayComponent,
    );
  }

  /**
   * React contexts don't cross from one root to another, so the overlay brings its own wrapper.
   * The session's id as key mounts it afresh for each session.
   */
  getControlledOverlayComponent = () => {
    const { data, sessionId } = this.props;
    return (
      <BaseAppContextWrapper>
        <ControlledVideoOverlay
          key={sessionId}
          sessionId={sessionId}
          currentVideoId={data.id}
          openOverlay={this.animateMenuOverlay}
        />
      </BaseAppContextWrapper>
    );
  };

  getNuvraMessagingOverlayComponent = () => (
    <NuvraMessagingOverlay
      isLive={isContentLive(this.props.data)}
      overlay={getNuvraMessagingOverlayProps(this.props.data.plugins)}
    />
  );

  #renderPage() {
    const { appState, data, error, id, videoPlayerStatus } = this.props;
    const isAway = appState === APP_STATES.BACKGROUND || videoPlayerStatus?.isInBackground;
    // A video that has ended rests beneath its details; drawn anew, it would begin to play.
    if (isAway && !this.state.ended) return null;
    // The first of the error codes is 0.
    const failure = error ?? this.state.itemError;
    if (failure !== undefined) {
      return (
        <VideoError
          error={failure}
          imageUrl={data?.thumbnailUrl}
          onRetry={canTryAgain(failure) ? this.tryAgain : undefined}
        />
      );
    }
    // `userAdsId` is a plain field, so its arrival causes no render; the next one passes it on.
    GooglePalManager.addAdUnit(data, this.userAdsId);
    // The id as key gives each item a new player wrapper, so nothing kept inside the old one
    // carries over.
    return (
      <ScreenContainer screenName={STACK_NAMES.VideoPlayer}>
        <VideoContextsWrapper data={data}>
          <VideoPlayerWrapper key={id} {...getPropertyGroups(this)} />
        </VideoContextsWrapper>
        <BackPressComponent callback={this.handleBackPress} />
      </ScreenContainer>
    );
  }

  /**
   * The navigation callbacks stand outside `#renderPage`, so focus and blur are heard even while
   * it returns null or an error. The return from the background depends on that: the page stays
   * empty until `onScreenFocus` or the app's state brings it back.
   */
  render() {
    return (
      <>
        {this.#renderPage()}
        <NavigationCallbackComponent
          focusCallback={this.onScreenFocus}
          blurCallback={this.onScreenBlur}
        />
      </>
    );
  }
}

/** A route's own parameters win over what the store says under the same name. */
const mergeProps = (mapped: MappedProps, actions: typeof dispatched, route: RouteParams) => ({
  ...mapped,
  ...actions,
  ...route,
});

/**
 * `mergeProps` replaces the default merge of `connect`, in which the store's values would win over
 * the route's.
 */
const Connected = connect(makeMapState, dispatched, mergeProps)(Screen);

export const VideoPlayerContainer = withMappedNavigationProps(Connected);
