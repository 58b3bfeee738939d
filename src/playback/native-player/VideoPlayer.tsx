/*
 * Connects one playback session to the native video component. New props first pass through
 * `getDerivedStateFromProps`, which picks the streams, and then `componentDidUpdate`, which moves
 * the heartbeat, guide, controls and next-item offer along. Events from the native side come back
 * through the handlers: progress feeds the heartbeat and the programme title, and errors lead to
 * another stream or an alert. Controls and pausing are also set directly on the native handle,
 * past React. On unmount the order counts, since the last position must be flushed, sent and
 * handed over before the state is cleared.
 */
import throttle from 'lodash.throttle';
import { PureComponent } from 'react';
import { AppState, type AppStateStatus, StyleSheet, TVEventHandler, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { getLanguageHeaderKey } from '../../core/http/appSteps';
import type { HttpError } from '../../core/http/types';
import { APP_STATES, isAppAway } from '../../core/platform/appStates';
import { Platform } from '../../core/platform/Platform';
import { triggerAndroidDpad } from '../../core/platform/platformHelpers';
import { SupportedFeatures } from '../../core/platform/supportedFeatures';
import { $realm } from '../../core/realm';
import { AvailabilityState } from '../../core/realm/enums';
import { $storage } from '../../core/storage';
import { noop } from '../../core/values';
import { isVod } from '../../data/content/contentUtils';
import { EContentType } from '../../data/content/enums';
import { isContentLive, isContentVod } from '../../data/content/predicates';
import type { ContentItem, Id } from '../../data/content/types';
import { EPGActions } from '../../data/guide/epgActions';
import { KeepAwake } from '../../device/KeepAwake';
import { NativeVideo } from '../../device/video/NativeVideo';
import { goBack, navigate } from '../../navigation/navigationService';
import { getWatchContextPayload, showPlaybackError } from '../../navigation/playbackFlow';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { showAlert } from '../../navigation/showAlert';
import { getStore } from '../../store';
import { VIDEO_PLAYER_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { Loader } from '../../ui/components/Loader';
import { VideoContextNative } from '../screen/contexts/VideoContextNative';
import { OVERLAY_TYPE } from '../screen/overlayType';
import { VideoManager } from '../screen/videoManager';
import { getFirstPlace, getNativeResumePosition, getStart } from '../session/resumePosition';
import { VCIDOverlay } from '../vcid/VCIDOverlay';
import { getIMAConfigWithAdTagParams } from './adParameters';
import { Beacon, EBeaconContext } from './Beacon';
import { GooglePalManager } from './GooglePalManager';
import { BEACON_CONFIG, BEACON_ERRORS } from './nativePlayerConstants';
import type { NativeVideoHandle, NowPlayingInfo } from './nativeVideo';
import { getNowPlaying, isProgrammeUnknown } from './nowPlaying';
import { getPlayerLabels } from './playerLabels';
import {
  getIsFavourite,
  getMetadata,
  getPlayerButtons,
  getPlayerTheme,
  getRelatedVideos,
} from './playerRecords';
import { type AdUnit, isSourceExpired } from './sourceHelpers';
import type { PlayerItem, VideoPlayerProps } from './types';
import { getSourceList, getVideoSource, type SourceEntry } from './videoSource';

type VideoPlayerState = {
  controls: boolean;
  item?: PlayerItem;
  /** The last item that came with streams: it plays until the next one has some. */
  playedItem?: PlayerItem;
  /**
   * `currentSourceIndex` points into this list; a failed stream moves it on by one.
   */
  sourceList: SourceEntry[];
  currentSourceIndex: number;
  /**
   * Kept from the item before when the new one brings none.
   */
  adsConfiguration?: ContentItem['adsConfiguration'];
  /** The viewer is being told why they may not go on watching. */
  showErrorAlert: boolean;
  /** How the item itself says it was found. */
  existingWatchContext?: Record<string, Id | undefined>;
  nowPlaying?: NowPlayingInfo;
};

/**
 * Milliseconds; progress events that come faster are merged into the latest one.
 */
const PROGRESS_PAUSE = 500;
const CONTROLS_DELAY_ON_RETURN = 200;
/** A guide that knew no programme is left alone for so long. */
const GUIDE_PAUSE = 60_000;

/**
 * An empty list also counts as streams. `#checkStreams` handles the items that then turn out to
 * have no playable source.
 */
const hasStreams = ({ hls, dash }: PlayerItem) => Boolean(hls || dash);

/** Plays the item of a session: gives the video component all it needs and answers what it tells. */
export class VideoPlayer extends PureComponent<VideoPlayerProps, VideoPlayerState> {
  static defaultProps = {
    seek: false,
    onLoad: noop,
    onBuffer: noop,
    onReadyForDisplay: noop,
    onEnd: goBack,
  };

  /** The streams follow the item at once, so that no picture of the old one shows with the new. */
  static getDerivedStateFromProps({ data, adConfig }: VideoPlayerProps, state: VideoPlayerState) {
    // Compared by identity, so updates of the component's own state do not choose the streams
    // again.
    if (data === state.item) return null;
    // Only the item is noted; the picture of the last one goes on until streams arrive.
    if (!hasStreams(data)) return { item: data };
    // The index is kept where the new list has an entry for it: 1 stays 1 in a list of two, while
    // 2 goes back to 0.
    const sourceList = getSourceList(data, adConfig);
    return {
      item: data,
      playedItem: data,
      sourceList,
      // What was reached in a longer list may be missing in the next item's.
      currentSourceIndex: sourceList[state.currentSourceIndex] ? state.currentSourceIndex : 0,
      adsConfiguration: data.adsConfiguration ?? state.adsConfiguration,
    };
  }

  state: VideoPlayerState = {
    controls: !this.props.isDisplayingEPG,
    sourceList: [],
    currentSourceIndex: 0,
    showErrorAlert: false,
  };

  /**
   * Stays set when React clears the ref, so the position can still be asked for.
   */
  player?: NativeVideoHandle;
  beacon?: Beacon;
  user?: string;
  /**
   * What `toggleControls` set last. It is separate from `state.controls`, which is passed as a
   * prop.
   */
  areControlsActive = false;
  timeoutId?: ReturnType<typeof setTimeout>;
  /**
   * Set while an alert about playback is open, so that repeated errors do not stack up more of
   * them.
   */
  #hasPlaybackAlert = false;
  /**
   * Remembers the event for the case that related videos arrive after it.
   */
  #isAboutToEnd = false;
  /**
   * Set between closing the menu and going back.
   */
  #isLeaving = false;
  #isGone = false;
  /**
   * Time of the last question to the guide; 0 lets the first one through.
   */
  #guideAskedAt = 0;
  #subscriptions: { remove: () => void }[] = [];

  get isPlayerReady() {
    return !!this.player;
  }

  // --- Life ---

  componentDidMount() {
    this.#subscriptions.push(AppState.addEventListener('change', this.handleAppStateChange));
    if (Platform.isTVOS) this.registerListener();
    void this.getUser();
    // Has to exist before `#startBeacon` below, which does nothing without it.
    this.beacon = new Beacon({
      http: BEACON_CONFIG.$http,
      url: BEACON_CONFIG.url,
      onError: this.handleBeaconError,
    });
    triggerAndroidDpad(true);
    this.#fetchUpNext();
    this.#startBeacon();
    if (hasStreams(this.props.data)) this.getNowPlayingData();
    this.#checkStreams();
  }

  componentDidUpdate(previous: VideoPlayerProps) {
    const { data, isDisplayingEPG, sessionId, showMenuOverlay, showNextOverlay } = this.props;
    // An item without an id is one still to come and does not count as a change.
    const isOtherItem = !!data.id && data.id !== previous.data.id;

    if (isDisplayingEPG !== previous.isDisplayingEPG) {
      // Both are needed: the state keeps later renders right, and the call also switches the
      // native view and the remote's keys.
      this.setState({ controls: !isDisplayingEPG });
      this.toggleControls(!isDisplayingEPG);
    }
    this.#captureWatchContext();
    this.#startBeacon();
    if (data !== previous.data) this.#checkStreams();
    if (data !== previous.data && hasStreams(data)) {
      // A fresh copy of the same item keeps the title that is already showing.
      if (isOtherItem || !this.state.nowPlaying) this.getNowPlayingData();
    }
    if (sessionId !== previous.sessionId || isOtherItem) this.#fetchUpNext();
    // Must come before the check below, or related videos arriving with a new item would open an
    // offer for the old one's end.
    if (isOtherItem) this.#isAboutToEnd = false;
    // What comes next may be known late.
    const isNextKnown = this.props.relatedVideos?.length && !previous.relatedVideos?.length;
    if (isNextKnown && this.#isAboutToEnd) this.onVideoAboutToEnd({ isAboutToEnd: true });
    if (showMenuOverlay !== previous.showMenuOverlay) {
      this.toggleControls(!showMenuOverlay);
      // Second half of `leave`: the menu has closed, so the player can go back now.
      if (!showMenuOverlay && this.#isLeaving) this.#leaveSoon();
    } else if (previous.showNextOverlay && !showNextOverlay && !showMenuOverlay) {
      // The offer took the keys; whatever became of it, they belong to the player again.
      this.toggleControls(true);
    }
    // Only for a change of item within one session. An item that follows an empty one is not
    // sought here; its start belongs to `setPlayerRef` or `handleOnLoad`.
    if (sessionId === previous.sessionId && previous.data.id && isOtherItem) {
      this.resumePlayback();
    }
  }

  componentWillUnmount() {
    // From here on a reload that fails late no longer opens an alert.
    this.#isGone = true;
    for (const subscription of this.#subscriptions) subscription.remove();
    // The service keeps the very last place.
    this.onProgress.flush();
    // The request starts before this returns, so its position is already in `told` when
    // `#tellPlace` reads it. `onProgressSaved` waits for the answer, and a failed request does not
    // hold it back.
    void this.beacon?.stop(true).then(this.props.onProgressSaved);
    this.#tellPlace();
    this.beacon?.resetState();
    VideoManager.clear();
    triggerAndroidDpad(true);
    clearTimeout(this.timeoutId);
    GooglePalManager.onPlaybackEnd();
  }

  #tellPlace() {
    // The played item, not the one in the props, which may still be waiting for streams.
    const { playedItem } = this.state;
    if (!playedItem) return;
    const at = isContentLive(playedItem) ? this.player?.getDate() : this.player?.getPosition();
    if (at === undefined) return;
    // Stored position first, then those sent from here: 45 and [110, 120] give [45, 110, 120]. A
    // position that is no number becomes 0.
    const known = [Number(playedItem.watchProgress) || 0, ...(this.beacon?.told ?? [])];
    this.props.onPlaceLeft?.({ of: playedItem.id, at, known });
  }

  /**
   * An arrow field keeps the same identity across renders. A new function each time would make
   * React detach and attach the ref again, and each attachment may seek.
   */
  setPlayerRef = (player: NativeVideoHandle | null) => {
    VideoManager.setPlayerRef(player);
    if (this.props.playerRef) this.props.playerRef.current = player;
    if (!player) return;
    this.player = player;
    // Android seeks in `handleOnLoad` instead, once the video has loaded.
    if (!Platform.isAndroid) this.resumePlayback();
  };

  async getUser() {
    // Not part of the state, so the name reaches the source only with the next render.
    this.user = (await $storage.getDecodedToken()).sub;
  }

  #fetchUpNext() {
    const { data, fetchUpNext } = this.props;
    if (isContentVod(data)) fetchUpNext?.(data.id);
  }

  /** Remotes without a key for it bring the controls back with any key. */
  registerListener() {
    const subscription = TVEventHandler.addListener(({ eventType }) => {
      const { isPaused, data, hasSubEvents, hasVideoBackground, showMenuOverlay } = this.props;
      // Moving the focus also arrives here as an event, but is no key press.
      if (!eventType || eventType === 'focus' || eventType === 'blur') return;
      // Keys are left alone while the video is paused, the controls are active, a menu is open or
      // the video is just a background.
      const isFree = !isPaused && !this.areControlsActive && !hasVideoBackground;
      if (isFree && !showMenuOverlay && (data.live || hasSubEvents)) this.toggleControls(true);
    });
    if (subscription) this.#subscriptions.push(subscription);
  }

  // --- Heartbeat ---

  #captureWatchContext() {
    const { watchContext, episodeInformation } = this.props.data;
    if (this.state.existingWatchContext) return;
    if (watchContext?.length) {
      this.setState({ existingWatchContext: getWatchContextPayload(watchContext) });
    } else if (episodeInformation) {
      const { season, seriesInformation } = episodeInformation;
      this.setState({
        existingWatchContext: { seasonId: season, seriesId: seriesInformation?.id },
      });
    }
  }

  #startBeacon() {
    const { data, watchContextDetails = {}, isAnimatedHero } = this.props;
    const { beacon } = this;
    // Runs on each update, so the same id must not start the heartbeat over.
    if (!beacon || !data.id || !hasStreams(data) || data.id === beacon.state.video?.id) return;
    // The context handed in with the props wins over what the item says of itself.
    const context = Object.keys(watchContextDetails).length
      ? watchContextDetails
      : this.state.existingWatchContext;
    // A place that is still to be told is the last item's.
    this.onProgress.flush();
    beacon.video = {
      type: data.type === EContentType.LIVE ? 'LIVE' : 'VOD',
      id: data.id,
      watchProgress: data.watchProgress ?? 0,
      ...context,
    };
    // Set after the video, because assigning the video can reset the context to the standard one.
    beacon.context = isAnimatedHero ? EBeaconContext.HERO_PREVIEW : EBeaconContext.STANDARD;
    // Usually goes out at once, as a new video has no earlier send to wait for.
    beacon.send();
  }

  handleBeaconError = (error: unknown) => {
    const { response, status } = (error ?? {}) as Partial<HttpError> & { status?: number };
    // Only statuses listed in `BEACON_ERRORS` interrupt the viewer; other failures pass silently
    // and the heartbeat goes on.
    const alert = BEACON_ERRORS[response?.status ?? status ?? 0];
    if (!alert || this.state.showErrorAlert) return;
    // Pausing and the alert wait until the state holds the flag, which keeps further errors from
    // opening a second alert.
    this.setState({ showErrorAlert: true }, () => {
      this.player?.setNativeProps({ paused: true });
      showPlaybackError(alert, this.handleAlertPress);
    });
  };

  handleAlertPress = () => {
    this.setState({ showErrorAlert: false });
    this.leave();
  };

  /** An open menu holds the screen: it closes first. */
  leave = () => {
    const { showMenuOverlay, animateMenuOverlay } = this.props;
    // Without an open menu, or a way to close it, there is nothing to wait for.
    if (!showMenuOverlay || !animateMenuOverlay) return goBack();
    this.#isLeaving = true;
    // `componentDidUpdate` finishes the job when the prop shows the menu closed.
    animateMenuOverlay(false, OVERLAY_TYPE.NONE);
  };

  #leaveSoon() {
    this.#isLeaving = false;
    // Puts the navigation off until the current update is through.
    setTimeout(goBack);
  }

  // --- Errors ---

  getSource(): SourceEntry | undefined {
    return this.state.sourceList[this.state.currentSourceIndex];
  }

  /** An item may come in forms alone that this player doesn't know. */
  #checkStreams() {
    const { data, isAnimatedHero } = this.props;
    // An animated hero is a preview, so a missing stream raises no alert there.
    if (hasStreams(data) && !this.getSource() && !isAnimatedHero) {
      this.handleBehindLiveWindowError();
    }
  }

  #showPlaybackAlert(subtitle: string, buttons: { text: string; onPress: () => void }[]) {
    if (this.#hasPlaybackAlert) return;
    this.#hasPlaybackAlert = true;
    const onClose = () => {
      this.#hasPlaybackAlert = false;
    };
    showAlert({
      title: '',
      subtitle,
      onClose,
      buttons: buttons.map(({ text, onPress }) => ({
        text,
        dismissAlert: true,
        // The block is lifted before the button's action, which may need to open the next alert
        // itself.
        onPress: () => {
          onClose();
          onPress();
        },
      })),
    });
  }

  handleBehindLiveWindowError = () =>
    this.#showPlaybackAlert('errorAccessingVideo', [{ text: 'goBack', onPress: this.leave }]);

  /** Another stream of the item takes over, if there is one. */
  handlePlaybackError = () => {
    // With three streams, errors move the index from 0 to 1 to 2; one more finds no entry and
    // leaves only the way back. An expired next stream ends the search too. A single stream has no
    // substitute, so the viewer is offered a reload.
    const { sourceList, currentSourceIndex } = this.state;
    if (sourceList.length > 1) {
      const next = sourceList[currentSourceIndex + 1];
      if (next?.url && !isSourceExpired(next.url)) {
        this.setState({ currentSourceIndex: currentSourceIndex + 1 });
      } else {
        this.handleBehindLiveWindowError();
      }
      return;
    }
    this.#offerReload();
  };

  /**
   * Also serves as the failure callback of the reload, so each failed attempt brings the question
   * back.
   */
  #offerReload = () => {
    if (this.#isGone) return;
    this.#showPlaybackAlert('errorOccurredPleaseTryAgain', [
      { text: 'reload', onPress: this.reloadVideo },
      { text: 'cancel', onPress: this.leave },
    ]);
  };

  reloadVideo = () => this.props.reloadVideoSession?.(this.props.sessionId, this.#offerReload);

  // --- What the video component tells ---

  handleOnLoad = (videoContext: unknown) => {
    this.props.onLoad?.(this.player, videoContext);
    if (Platform.isAndroid) this.resumePlayback();
    // Reported only if the item got a nonce; the manager checks that itself.
    GooglePalManager.onPlaybackStart();
  };

  resumePlayback = () => {
    const { data, leftAt, seek, showNextOverlay } = this.props;
    // Behind the offer of the next item the position must not jump.
    if (showNextOverlay) return;
    const isLive = isContentLive(data);
    const place = getFirstPlace({
      video: data,
      isLive,
      start: getStart(isLive, seek),
      leftAt,
      stored: getNativeResumePosition(data),
    });
    // Live streams are sought by date, others by position. A place of 0 is falsy and means no
    // seek.
    if (place && isLive) this.player?.seekToDate(place);
    else if (place) this.player?.seekToResume(place);
  };

  /**
   * The first event passes at once and the last of a burst follows after the pause. `flush` hands
   * that one over early, and is called before the video ends, changes or goes away.
   */
  onProgress = throttle(
    ({ currentTime, currentDate }: { currentTime: number; currentDate: number }) => {
      // Negative times are not reported as positions.
      if (this.beacon && currentTime >= 0) this.beacon.progress = currentTime;
      if (this.props.data.live && !this.props.pastProgramme) {
        // The player gives seconds, while the guide works in milliseconds: 1 790 000 000 becomes 1
        // 790 000 000 000.
        this.getNowPlayingData(currentDate * 1000);
      }
    },
    PROGRESS_PAUSE,
  );

  handleOnEnd = () => {
    const { showNextOverlay, userPreferences, onEnd } = this.props;
    // What is offered next starts by itself.
    if (showNextOverlay && userPreferences?.data?.autoAdvance) return;
    // The details that come now are asked of the service, and say how far the viewer has got.
    this.onProgress.flush();
    // Skips the interval, which would usually hold this back. The request starts before `onEnd`
    // runs.
    void this.beacon?.sendImmediate();
    onEnd?.();
  };

  onPlaybackRateChange = ({ playbackRate }: { playbackRate: number }) =>
    this.props.onPlayPause?.(playbackRate);

  onVideoAboutToEnd = ({ isAboutToEnd }: { isAboutToEnd: boolean }) => {
    // Noted before any check, as `componentDidUpdate` repeats the event once related videos are
    // known.
    this.#isAboutToEnd = isAboutToEnd;
    const { data, userPreferences, showNextOverlay, relatedVideos } = this.props;
    // Only an explicit `false` switches the offer off; an unset preference leaves it on.
    if (userPreferences?.data?.autoAdvance === false || !isVod(data.type)) return;
    // The viewer has moved back from the end, so the offer is withdrawn and the controls return.
    if (!isAboutToEnd && showNextOverlay) {
      if (!this.areControlsActive) this.toggleControls(true);
      this.props.deactivateNextOverlay?.();
    }
    // Without a next item nothing would take over the keys.
    if (isAboutToEnd && !showNextOverlay && relatedVideos?.length) {
      this.toggleControls(false);
      this.props.activateNextOverlay?.();
    }
  };

  /** `time` is the moment that the viewer sees; without one the guide is not asked. */
  getNowPlayingData(time?: number) {
    const { nowPlaying } = this.state;
    const next = getNowPlaying(this.props, time ?? Date.now(), nowPlaying);
    // The same object means no change, so neither the guide nor the state is touched.
    if (next === nowPlaying) return;
    // Until the guide has answered, the last programme stands; if it knows no next one, the channel.
    if (time && isProgrammeUnknown(this.props, time) && this.#isGuideAsked(time)) return;
    // Progress calls this up to twice a second for live video; equal contents must not cause a
    // render.
    if (!shallowEqual(next, nowPlaying)) this.setState({ nowPlaying: next });
  }

  /** Asks the guide when it is time to, and tells whether its answer is still to come. */
  #isGuideAsked(from: number) {
    if (this.props.isFetchingNextProgrammes) return true;
    // Asked 30 s ago, this gives false and the channel's title takes over; from 60 s on the guide
    // is asked again.
    if (Date.now() - this.#guideAskedAt < GUIDE_PAUSE) return false;
    this.#guideAskedAt = Date.now();
    const channel = this.props.data.programmingInfo?.channelId;
    getStore()?.dispatch(EPGActions.fetchNextProgrammes({ from, channel }));
    return true;
  }

  handleRequireAdParameters = () => {
    const { data, adConfig } = this.props;
    const url = this.getSource()?.url;
    // Ad parameters need both a stream and a channel; without either the native side gets no
    // reply.
    if (!url || !data.programmingInfo?.channelId) return;
    this.replaceAdTagParameters(getIMAConfigWithAdTagParams(url, data, adConfig));
  };

  replaceAdTagParameters(ima: object) {
    this.player?.replaceAdTagParameters(ima);
  }

  // --- Controls ---

  toggleControls = (isOn: boolean) => {
    // Flag, native view and the remote's keys are switched together; changing just one leaves keys
    // with no visible effect or controls that cannot be reached.
    this.areControlsActive = isOn;
    this.player?.setNativeProps({ controls: isOn });
    triggerAndroidDpad(isOn);
  };

  handleAppStateChange = (state: AppStateStatus) => {
    // Leaving again within 200 ms cancels the pending return of the controls.
    clearTimeout(this.timeoutId);
    if (state === APP_STATES.ACTIVE) {
      this.timeoutId = setTimeout(() => this.toggleControls(true), CONTROLS_DELAY_ON_RETURN);
    } else if (isAppAway(state)) {
      // Coming back restores the controls but does not start the video from here.
      this.player?.setNativeProps({ paused: true });
      this.toggleControls(false);
    }
  };

  /**
   * These four only ask the parent to open a menu; the controls follow when `showMenuOverlay`
   * changes.
   */
  openEpg = () => this.props.animateMenuOverlay?.(true, OVERLAY_TYPE.EPG);
  openSubEvents = () => this.props.animateMenuOverlay?.(true, OVERLAY_TYPE.SUBEVENTS);
  openAnnotations = () => this.props.animateMenuOverlay?.(true, OVERLAY_TYPE.ANNOTATIONS);
  openWatchlists = () => this.props.animateMenuOverlay?.(true, OVERLAY_TYPE.WATCHLIST);

  /** The page of the season or playlist that the item is part of. */
  onRelatedVideosIconPress = () => {
    const { seasonId, playlistId } = this.props;
    // The season wins if both ids are given.
    if (seasonId) navigate(STACK_NAMES.Season, { id: seasonId });
    // The page has to ask for its videos itself.
    else if (playlistId) {
      navigate(STACK_NAMES.Playlist, { id: playlistId, isFromComposedCard: true });
    }
    // Tells the caller whether there was a page to open.
    return Boolean(seasonId || playlistId);
  };

  render() {
    const { props, state } = this;
    const entry = this.getSource();
    // Waits until an item with a usable stream has come.
    if (!entry || !state.playedItem) return <Loader />;
    const { data, hasEPG, hasSubEvents, isDisplayingEPG, isCurrentlyLive } = props;
    const realm = $realm.data;
    const isFavourite = getIsFavourite(data);
    // Source and item must belong together, so the item last seen with streams replaces a newer
    // one that has none yet.
    const played = { ...props, data: state.playedItem };
    const source = getVideoSource(realm, played, {
      entry,
      adUnits: state.adsConfiguration?.adUnits as AdUnit[] | undefined,
      nowPlaying: state.nowPlaying,
      user: this.user,
      cid: this.beacon?.state.cid,
      isCurrentlyLive: Boolean(isCurrentlyLive?.()),
    });
    return (
      <VideoContextNative.Consumer>
        {(videoContext) => (
          <View testID={VIDEO_PLAYER_ID.VIDEO_PLAYER_CONTEXT} style={styles.container}>
            <View style={styles.frame}>
              <NativeVideo
                ref={this.setPlayerRef}
                source={source}
                controls={state.controls}
                mediaKeys={!isDisplayingEPG}
                live={Boolean(data.live)}
                hasStats={Boolean(hasSubEvents && !hasEPG)}
                buttons={getPlayerButtons(props)}
                isFavourite={isFavourite}
                metadata={getMetadata(props)}
                nowPlaying={state.nowPlaying}
                relatedVideos={getRelatedVideos(props.relatedVideos, data.id)}
                translations={getPlayerLabels(isFavourite)}
                theme={getPlayerTheme(realm.theme)}
                colorProgressBar={realm.theme.colors.primary}
                labelFontName={realm.theme.fonts.primaryName}
                locale={getLanguageHeaderKey()}
                hideAdUiElements={SupportedFeatures.config.enableHideAdUiElements}
                isWhyThisAdIconEnabled={SupportedFeatures.config.enableWhyThisAdIcon}
                resizeMode="contain"
                playInBackground={false}
                overlayAutoHideTimeout={3000}
                stateMiddleCoreControls="ACTIVE"
                subtitleHorizontalPadding={20}
                onLoad={() => this.handleOnLoad(videoContext)}
                onProgress={this.onProgress}
                onEnd={this.handleOnEnd}
                onError={this.handlePlaybackError}
                onBehindLiveWindowError={this.handleBehindLiveWindowError}
                onBuffer={props.onBuffer}
                onReadyForDisplay={props.onReadyForDisplay}
                onPlaybackRateChange={this.onPlaybackRateChange}
                onVideoAboutToEnd={this.onVideoAboutToEnd}
                onRequireAdParameters={this.handleRequireAdParameters}
                onReloadCurrentSource={this.reloadVideo}
                onAudioTrackChanged={videoContext.updateUserAudio ?? undefined}
                onSubtitleTrackChanged={videoContext.updateUserSubtitles ?? undefined}
                onEpgIconClick={this.openEpg}
                onStatsIconClick={this.openSubEvents}
                onAnnotationsButtonClick={this.openAnnotations}
                onWatchlistButtonClick={this.openWatchlists}
                onFavouriteButtonClick={props.setAsFavourite}
                onRelatedVideoClicked={props.onRelatedVideoPress}
                onRelatedVideosIconClicked={this.onRelatedVideosIconPress}
              />
            </View>
            {realm.settings.vcidInjection === AvailabilityState.ENABLED && (
              <VCIDOverlay id={data.id} type={data.type} />
            )}
            {Platform.isAndroid && <KeepAwake />}
          </View>
        )}
      </VideoContextNative.Consumer>
    );
  }
}

const styles = StyleSheet.create({
  container: {
    flex: 1,
    backgroundColor: theme.BACKGROUND_COLOR,
    alignItems: 'center',
    justifyContent: 'center',
  },
  frame: { width: '100%', height: '100%' },
});
