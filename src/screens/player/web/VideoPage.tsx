/*
 * Joins the state of a playback page to loading, navigation, the store and the drawing. Presses,
 * player callbacks and changed props become events, and once the new state is in place
 * componentDidUpdate starts what follows from it: a request is loaded, a problem is announced,
 * neighbours are fetched. Their results return as events that name the request or item they belong
 * to, so they can be matched with the current one. From the same state the drawing picks the
 * player, the details, a prompt, an error or a loader. A new session id discards the whole
 * instance and its state.
 */
import { CommonActions, useIsFocused } from '@react-navigation/native';
import { PureComponent, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { ComposedVideoPage } from '../../../composed/screens/ComposedVideoPage';
import { captureMessage } from '../../../core/log/crashReporting';
import type { ContentItem, Id } from '../../../data/content/types';
import {
  canTryAgain,
  getAdjacentVideos,
  getVideoStream,
  getVideos,
  StreamTypes,
} from '../../../data/playback/playable';
import type { Programme } from '../../../epg/cards/LiveEPGProgramme';
import { BackPressComponent } from '../../../focus/BackPressComponent';
import { HoldFocus } from '../../../focus/HoldFocus';
import { ScreenContainer } from '../../../focus/ScreenContainer';
import { TextToSpeech } from '../../../focus/textToSpeech';
import { ERROR_TITLE_LABELS } from '../../../i18n/labelKeys';
import { translate } from '../../../i18n/translationService';
import { pubnubChannels } from '../../../live/channels';
import { WebSocketManager } from '../../../live/WebSocketManager';
import {
  getDefaultRoute,
  goBack,
  navigate,
  navigateToDefaultRoute,
} from '../../../navigation/navigationService';
import { navigatorRef } from '../../../navigation/navigatorRef';
import { shouldRefreshAppAfterUnmount, showPlaybackError } from '../../../navigation/playbackFlow';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../../navigation/withMappedNavigationProps';
import { isGeoBlocked } from '../../../playback/helpers/geoBlock';
import { setFavourite } from '../../../playback/helpers/setFavourite';
import { forgetChosenTracks } from '../../../playback/session/chosenTracks';
import {
  getCurrentEPGProgramme,
  shouldShowInterstitial,
} from '../../../playback/session/liveProgramme';
import {
  getLeftAt,
  getStart,
  isCustomStart,
  isLivePlace,
  type Place,
} from '../../../playback/session/resumePosition';
import { LiveStartPrompt } from '../../../player-overlays/LiveStartPrompt';
import { isOverlayOpen } from '../../../store/overlaySelectors';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { PLAYBACK_ERRORS } from '../../../tolvar/screen/errors/playbackErrors';
import { VideoPlayerErrorBoundary } from '../../../tolvar/screen/errors/VideoPlayerErrorBoundary';
import { Scene } from '../../../tolvar/screen/Scene';
import { WebPlayerWrapper } from '../../../tolvar/screen/wrapper/WebPlayerWrapper';
import { Loader } from '../../../ui/components/Loader';
import { PageLoader } from '../../../ui/components/PageLoader';
import { VideoError } from '../VideoError';
import { VideoDetailsView } from './details/VideoDetailsView';
import { dispatched, mapState, type PageProps } from './pageProps';
import {
  canPlay,
  getInitialState,
  getNextState,
  getSequel,
  hasServicePage,
  isLiveType,
  isPlaylist,
  NOTHING_LOADED,
  type PageEvent,
  type PageState,
  type Problem,
  type Request,
} from './videoPageState';

/** From the press on Play to the picture, at least. */
const START_DELAY_IN_MS = 1000;
/** So long before its end a video offers the next one. */
const TEASER_IN_S = 5;

/** Without a code where there is nothing to tell our support. */
const ALERTS: Record<Exclude<Problem, 'unreachable'>, Parameters<typeof showPlaybackError>[0]> = {
  broken: PLAYBACK_ERRORS.default,
  denied: PLAYBACK_ERRORS[401],
  blocked: { title: ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE, message: 'contentNotAvailable' },
};

/**
 * Used both for noticing a break and for drawing, so the two agree on what counts as one: no
 * network, or the app not active.
 */
const canShowPicture = ({ isAppConnected, isAppActive }: PageProps) =>
  isAppConnected && isAppActive;

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * The player's page on web televisions: an item's details, its picture, and the way between them.
 * What happens is told to `getNextState`, which decides; here it is drawn, loaded and said.
 */
class Page extends PureComponent<PageProps, PageState> {
  /**
   * Built from the props the page is created with; later props do not rebuild it, and only a new
   * key does.
   */
  override state = getInitialState(this.props);

  /** As the store was told last. */
  #isPlayerReady = false;
  /** When the player was first drawn, in epoch milliseconds. */
  #sessionStartedAt?: number;

  /**
   * The function form makes each event work on the result of the one before it, so two events told
   * before a redraw do not overwrite each other.
   */
  #tell = (event: PageEvent) => this.setState((state) => getNextState(state, event));

  // --- Life ---

  override componentDidMount() {
    const { id, type, eventDetails, isLiveUpcoming } = this.props;
    if (isLiveUpcoming && !eventDetails) {
      this.props.fetchContentById({ id, type: type as ContentItem['type'] });
    }
    // An event that is still to begin is the one that waits for this message.
    WebSocketManager.addEventListeners(
      Object.keys(pubnubChannels.liveWithHandlers()),
      (eventId) => this.isLive() && String(this.props.id) === String(eventId),
    );
    this.mountVideo();
    // Brings the store in line with #isPlayerReady, which starts as false. #tellReadiness relies
    // on this when it skips values that have not changed.
    this.props.updateVideoPlayerReady(false);
  }

  override componentDidUpdate(previous: PageProps, previousState: PageState) {
    const { playerReady, streamUrl, video, request, problem } = this.state;
    const { showTeaserOverlay } = this.state;
    // Compared by identity, so a new request for the same id loads again, while other state
    // changes do not repeat the load.
    if (request && request !== previousState.request) void this.loadVideoInfo(request);
    // The same problem twice in a row is announced once, unless the state was cleared of it in
    // between.
    if (problem && problem !== previousState.problem) this.#say(problem);
    // A menu would lie over the offer.
    const isNextOffered = showTeaserOverlay && !previousState.showTeaserOverlay;
    if (isNextOffered && isOverlayOpen()) this.props.closeOverlay();
    if (playerReady !== previousState.playerReady && streamUrl) TextToSpeech.cancel();
    // The id is compared and not the object, as a changed favourite also makes a new video object
    // but needs no new neighbours.
    if (video && video.id !== previousState.video?.id) this.#follow(video);
    this.#tellReadiness();
    this.#followConnection(previous);
  }

  /** The route leads to what was watched last, and its neighbours are at hand. */
  #follow({ id, episodeInformation }: ContentItem) {
    const { route } = this.props;
    // Ids can come as numbers or as text; as strings, 1003 and '1003' are the same and the route
    // is left alone. The source key aims the change at this page's route, whichever one has the
    // focus.
    if (route && String(id) !== String(this.props.id)) {
      navigatorRef.dispatch({ ...CommonActions.setParams({ id }), source: route.key });
    }
    // A single film has no neighbours to fetch. For others a failure is just logged, since the
    // current video can play without them.
    if (!episodeInformation && !this.state.playlistId) return;
    this.getFollowingVods().catch((error) => console.warn('No neighbours', error));
  }

  #followConnection(previous: PageProps) {
    const { eventDetails, isAppConnected } = this.props;
    const { video, isLoadingNextVideo } = this.state;
    const isThere = canShowPicture(this.props);
    if (isThere !== canShowPicture(previous)) this.#followBreak(isThere);
    const isOnlineAgain = isAppConnected && !previous.isAppConnected;
    // If the network failed before anything was loaded, its return opens the page again. A video
    // already held goes on through the returned event instead, and a next one being loaded is left
    // to its own request.
    if (isOnlineAgain && !video && !isLoadingNextVideo) this.mountVideo();

    const hasGoneLive = eventDetails?.live && !previous.eventDetails?.live;
    // Applies when the details turn from not live to live while the page still holds the video as
    // it was before the event; a video loaded as live is not started again.
    if (hasGoneLive && video && !video.live && this.isLive()) this.startVideo();
  }

  /** The preview of a hero goes on where it was. */
  #followBreak(isOver: boolean) {
    const { isAnimatedHero, pastProgramme } = this.props;
    // The time goes with both events, so the length of a break can be worked out from them.
    const at = Date.now();
    const isLive = this.isLive();
    if (isOver) this.#tell({ type: 'returned', at, isLive, isReplay: Boolean(pastProgramme) });
    else if (!isAnimatedHero) this.#tell({ type: 'wentAway', at });
  }

  override componentWillUnmount() {
    WebSocketManager.removeEventListeners(Object.keys(pubnubChannels.liveWithHandlers()));
    this.props.updateVideoPlayerReady(false);
    // The start time is still undefined if the player was never ready on this page.
    if (shouldRefreshAppAfterUnmount(this.#sessionStartedAt)) {
      this.props.triggerDelayedAppReload();
    }
  }

  /** A video that makes room for the next one leaves the player as ready as it was. */
  isReadyForVideoPlayer = () =>
    this.state.isLoadingNextVideo || canPlay(this.state, Boolean(this.props.pastProgramme));

  #tellReadiness() {
    const isReady = this.isReadyForVideoPlayer();
    if (isReady === this.#isPlayerReady) return;
    // Noted before the store is told, so that an update caused by the store finds the value
    // already in place and does not tell it again.
    this.#isPlayerReady = isReady;
    this.props.updateVideoPlayerReady(isReady);
    // Set the first time only: going on to further videos counts as the same session.
    if (isReady) this.#sessionStartedAt ??= Date.now();
  }

  isLive = () => isLiveType(this.props.type);

  isPlaylist = () => isPlaylist(this.state);

  // --- Loading ---

  mountVideo = () => {
    const { isScheduled, onlinePlaybackNotAvailable, isGrantedOnSignIn } = this.props;
    // For these three nothing is requested, also when the network returns, as that path comes
    // through here too.
    if (isScheduled || onlinePlaybackNotAvailable || isGrantedOnSignIn) return;
    this.#tell({ type: 'opened' });
  };

  loadVideoInfo = async (request: Request): Promise<void> => {
    // Started before the request so that both run side by side: an answer after 300 ms waits
    // another 700, one after 1400 ms does not wait. When nothing is starting this is false, and
    // awaiting it causes no noticeable delay. A failure skips the pause and is told at once.
    const pause = this.state.isStarting && wait(START_DELAY_IN_MS);
    try {
      const item = await this.#getItem(request.id);
      await pause;
      this.#tell({ type: 'loaded', request, item });
    } catch (error) {
      console.error('The playback information could not be had', error);
      const problem = canTryAgain(error) ? 'unreachable' : 'broken';
      // Without a network the app says so itself.
      const isSaid = !this.props.isAppConnected;
      // The event is told even without a network, just with no problem in it, so the request does
      // not stay open without an outcome.
      this.#tell({ type: 'failed', request, problem: isSaid ? undefined : problem });
    }
  };

  async #getItem(id: Id) {
    // Gives what the loaded event carries. A failure is thrown and turned into a problem by
    // loadVideoInfo.
    const { eventDetails } = this.props;
    // What is known to be blocked here has no stream to ask for.
    if (id === this.props.id && eventDetails && isGeoBlocked(eventDetails.accessLevel)) {
      // The known details replace the video among the empty fields, so the page has an item to
      // describe but no stream.
      return { ...NOTHING_LOADED, video: eventDetails };
    }
    const [loaded] = await getVideos([{ params: { eventId: String(id) } }], this.isLive());
    // The list may come back empty, which leaves loaded undefined; thrown here, it takes the same
    // way as a failed request.
    if (!loaded) throw new Error('The service knows no such item');
    const { eventInfo, subtitles, logoOptions, requestedAt } = loaded;
    const { skipMarkers, ...stream } = getVideoStream(loaded, StreamTypes.HLS);
    // Fields of eventInfo win over the separate subtitles if both have them. Missing markers
    // become an empty list and a missing logo null, so the state has no undefined in these two.
    return {
      ...stream,
      video: { subtitles, ...eventInfo },
      skipMarkers: skipMarkers ?? [],
      logoOptions: logoOptions ?? null,
      streamUrlRequestedAt: requestedAt,
    };
  }

  /** With the id of the last item held, the page after it. Gives what was fetched. */
  getFollowingVods = async (id?: Id): Promise<ContentItem[]> => {
    // The current id is taken before the wait and sent along, because another video may be current
    // when the answer arrives. With 1003 playing and 1010 passed as the last one held, the service
    // is asked for what follows 1010, but the event still says of 1003 and isMore true.
    const { currentVideoId: of, playlistId } = this.state;
    const { followingVods = [], precedingVods = [] } = await getAdjacentVideos(
      id ?? of ?? '',
      playlistId ?? undefined,
    );
    const isMore = id !== undefined;
    this.#tell({ type: 'neighboursLoaded', of, isMore, followingVods, precedingVods });
    return followingVods;
  };

  /** A hero shows its picture again. */
  setError = () => this.props.animatedHeroData?.setIsError();

  /** The viewer can't go on: outside a hero, that is put into words. */
  #say(problem: Problem) {
    const { isAnimatedHero } = this.props;
    // Comes before the early return, so a hero falls back to its picture for every kind of
    // problem; without a hero it does nothing.
    this.setError();
    // In place of the item, with a way to try again.
    if (problem === 'unreachable') return;
    if (!isAnimatedHero) {
      // After a blocked item the viewer goes back one step; after the other alerts, to the main
      // screen.
      showPlaybackError(ALERTS[problem], problem === 'blocked' ? goBack : this.handleAlertPress);
    } else if (problem === 'denied') {
      // A hero shows no alert. Denied access is reported in the log instead, together with the
      // item.
      const extra = { entry: this.state.video, error: ALERTS.denied };
      captureMessage('Animated Hero video is not accessible', { extra });
    }
  }

  // --- Starting ---

  /** At the stored position, as usual, or the way it was meant last. */
  startVideo = (isCustom?: boolean) => {
    // Undefined and false differ: without an argument no start is sent and the one held applies,
    // while false asks getStart for the other kind of start.
    const start = isCustom === undefined ? undefined : getStart(this.isLive(), isCustom);
    this.#tell({ type: 'started', start });
  };

  tryAgain = () => this.#tell({ type: 'triedAgain' });

  /**
   * Wrapped so that an argument passed by the countdown is not taken for isCustom.
   */
  startPlaylist = () => this.startVideo();

  onClickPressPlayRestartBtn = () => this.startVideo(false);

  onClickCustomStart = () => this.startVideo(true);

  /** Of the same kind, say another channel; without an id the current one again. */
  playNewVideo = (isCustom?: boolean, id: Id | null = this.state.currentVideoId) => {
    // The default applies to undefined only. A null, whether passed in or held because nothing is
    // loaded, leads to no event.
    const start = getStart(this.isLive(), isCustom);
    if (id !== null) this.#tell({ type: 'switched', id, start });
  };

  /** Without an id the first of those that follow. */
  loadNextVideo = (id = this.state.followingVods[0]?.id) => {
    // With an empty list the id is undefined and nothing happens.
    if (id !== undefined) this.#tell({ type: 'moved', id });
  };

  loadPreviousVideo = () => {
    // The list runs in playing order, so its last entry is the one just before the current video.
    const previous = this.state.precedingVods.at(-1);
    if (previous) this.#tell({ type: 'moved', id: previous.id });
  };

  // --- Progress and the end ---

  onProgress = (seconds: number) => {
    const { type, duration } = this.state.video ?? {};
    // With a duration of 120, positions from 115 up to just under 116 match, so several reports in
    // that second may tell the event again. Without a duration the right side is NaN, which equals
    // nothing.
    const isNearEnd = Math.floor(seconds) === Number(duration) - TEASER_IN_S;
    if (type === 'VOD' && isNearEnd) this.onVideoAboutToEnd();
  };

  onVideoAboutToEnd = () => {
    // Here missing preferences count as no, so no offer is made until they are loaded.
    if (this.props.userPreferences.data?.autoAdvance) this.#tell({ type: 'aboutToEnd' });
  };

  /** An open menu would keep the page from being left. */
  onVideoEnded = () => {
    if (!isOverlayOpen()) return this.#goOn();
    this.props.closeOverlay();
    // Put off to a later turn, so the menu can close before the page is left.
    setTimeout(this.#goOn);
  };

  #goOn = () => {
    const { isTrailer, userPreferences } = this.props;
    const { autoAdvance } = userPreferences.data ?? {};
    // A missing autoAdvance is passed on as undefined and not as false. An answer other than the
    // three below leaves the page where it is.
    const sequel = getSequel(this.state, { isTrailer, autoAdvance });
    if (sequel === 'next') this.loadNextVideo();
    if (sequel === 'leave') this.reset(true);
    if (sequel === 'collection') this.#openCollection();
  };

  /** After its last video, a playlist or season is there to choose from. */
  #openCollection() {
    // Read before leaving, because these decide the target. Going back first and then navigating
    // turns list, player into list, playlist, so Back leads to the list. A playlist wins over a
    // season when both are known.
    const { playlistId, video } = this.state;
    const seasonId = video?.episodeInformation?.season;
    // The player is not to be found on the way back.
    goBack();
    if (playlistId) navigate(STACK_NAMES.Playlist, { id: playlistId });
    else if (seasonId) navigate(STACK_NAMES.Season, { id: seasonId });
  }

  // --- Leaving and coming back ---

  /** To where the viewer came from. */
  reset = (hasEnded = false) => {
    TextToSpeech.speak(translate(hasEnded ? 'thisEventHasEnded' : 'stopped'));
    goBack();
  };

  resetVideoPlayer = (hasEnded?: boolean) => {
    const { animatedHeroData } = this.props;
    // A hero is part of another screen, so its own handler ends the preview and no navigation
    // takes place.
    if (animatedHeroData) animatedHeroData.onPlayerExit();
    else this.reset(hasEnded);
  };

  clearVideoPlayer = () => this.#tell({ type: 'cleared' });

  handleAlertPress = () => navigate(STACK_NAMES.Main);

  exitFromVideoPlayer = () => {
    if (this.props.animatedHeroData) return this.setError();
    this.clearVideoPlayer();
    // A page opened directly has no history; then the default route takes its place.
    if (navigatorRef.canGoBack()) goBack();
    else navigateToDefaultRoute(STACK_NAMES.Main, getDefaultRoute());
  };

  /** After an error, without a network or away from the screen: the next player goes on from here. */
  keepPlace = (place: Place) => {
    // A past programme on a live channel is a recording with a position of its own, so its place
    // does not count as live.
    const isLive = this.isLive() && !this.props.pastProgramme && isLivePlace(place);
    this.#tell({ type: 'placeLeft', place, isLive });
  };

  // --- For the details and the controls ---

  toggleVideoControls = (areShown: boolean) => this.#tell({ type: 'controlsToggled', areShown });

  toggleFavourite = () => {
    const { video } = this.state;
    if (!video) return;
    const favourite = !video.favourite;
    // The new value is shown at once, and the callback puts the old one back: false becomes true
    // on the press and false again if the change is undone. The id says which item is meant, in
    // case another has become current by then.
    const hold = (isFavourite: boolean) =>
      this.#tell({ type: 'favouriteChanged', of: video.id, favourite: isFavourite });
    setFavourite(video.id, video.type, favourite, () => hold(!favourite));
    hold(favourite);
  };

  // --- What is drawn ---

  #getPlaylistTitle() {
    const { season, seasonNumber, episodeNumber } = this.state.video?.episodeInformation ?? {};
    // A title from the props wins; otherwise an episode is named by its season and number, and
    // other items get no title.
    if (this.props.playlistTitle || !season) return this.props.playlistTitle ?? '';
    return translate('seasonAndEpisodeNumber', {
      seasonNumber: String(seasonNumber),
      episodeNumber: String(episodeNumber),
    });
  }

  #leaveLoader = () => {
    this.reset();
    // Marks the press as dealt with, as React Native's back handlers do, so it is not handled a
    // second time.
    return true;
  };

  getVideoPlayer() {
    const { props, state } = this;
    // When the connection is back, awaySince still holds until the returned event is taken in.
    // Until then the loader stays, so the player is not created with the state from before the
    // break.
    const isThere = canShowPicture(props) && state.awaySince === undefined;
    const isShown = isThere && !state.isLoadingNextVideo;
    if (!isShown || !state.video) {
      return (
        <>
          {!props.animatedHeroData && <BackPressComponent callback={this.#leaveLoader} />}
          <PlayerLoader isInHero={props.isAnimatedHero} />
        </>
      );
    }
    // The key makes a new player for each video, so nothing inside it carries over to the next.
    // After a break the place kept through onPlaceLeft comes back as leftAt. An onVideoEnded from
    // the props replaces the page's own way of going on.
    return (
      <VideoPlayerErrorBoundary onGoBackAfterFatalError={this.exitFromVideoPlayer}>
        <WebPlayerWrapper
          key={state.currentVideoId}
          video={state.video}
          streamUrl={state.streamUrl}
          streamType={state.streamType}
          hls={state.hls}
          dash={state.dash}
          ads={state.ads}
          streamUrlRequestedAt={state.streamUrlRequestedAt}
          customStart={isCustomStart(this.isLive(), state.start)}
          leftAt={getLeftAt(state.lastPlace, state.video)}
          onPlaceLeft={this.keepPlace}
          playlistId={state.playlistId}
          seasonId={state.video.episodeInformation?.season}
          playlistTitle={this.#getPlaylistTitle()}
          skipMarkers={state.skipMarkers}
          logoOptions={state.logoOptions}
          tracks={state.annotations}
          followingVods={state.followingVods}
          forceShowVideoControls={state.forceShowVideoControls}
          showTeaseOverlay={state.showTeaserOverlay}
          watchContextDetails={state.watchContextDetails}
          isLive={this.isLive()}
          isPlaylist={this.isPlaylist()}
          isTrailer={props.isTrailer}
          isAppConnected={props.isAppConnected}
          isAppActive={props.isAppActive}
          pastProgramme={props.pastProgramme}
          animatedHeroData={props.animatedHeroData}
          isAnimatedHero={props.isAnimatedHero}
          showControlsOverlay={props.showControlsOverlay}
          getFollowingVods={this.getFollowingVods}
          loadNextVideo={this.loadNextVideo}
          loadPreviousVideo={this.loadPreviousVideo}
          playNewVideo={this.playNewVideo}
          onProgress={this.onProgress}
          onToggleVideoControls={this.toggleVideoControls}
          onVideoEnded={props.onVideoEnded ?? this.onVideoEnded}
          reset={this.resetVideoPlayer}
          clear={this.clearVideoPlayer}
        />
      </VideoPlayerErrorBoundary>
    );
  }

  #getLivePrompt(item: ContentItem) {
    // The details from the store may already be known, but the choice between live and the
    // beginning needs the loaded item.
    if (!this.state.video) return null;
    return (
      <>
        <HoldFocus />
        <LiveStartPrompt
          channelLogo={item.programmingInfo?.channelLogoUrl}
          programme={getCurrentEPGProgramme(item) as Programme}
          handleStartFromLive={this.onClickPressPlayRestartBtn}
          handleStartFromStart={this.onClickCustomStart}
        />
      </>
    );
  }

  #getVideoDetailsView(item: ContentItem) {
    const { state } = this;
    // For these types the service describes the page, but its buttons start the video through the
    // same handlers as the view below.
    if (hasServicePage(this.props.type)) {
      return (
        <ComposedVideoPage
          id={item.id}
          handleVideoRestart={this.onClickPressPlayRestartBtn}
          handleVideoResume={this.onClickCustomStart}
        />
      );
    }
    return (
      <VideoDetailsView
        video={item}
        isLive={this.isLive}
        streamUrl={state.streamUrl}
        isGeoBlocked={isGeoBlocked(item.accessLevel)}
        showHeroButtons={!state.showCountDownToNextVideo}
        showCountDownToNextVideo={state.showCountDownToNextVideo}
        onClickPressPlayRestartBtn={this.onClickPressPlayRestartBtn}
        onClickResumeVideo={this.onClickCustomStart}
        onCountdownTimeElapsed={this.startPlaylist}
        toggleFavourite={this.toggleFavourite}
      />
    );
  }

  renderContent() {
    // This comes first and stays true while a next video is loading, so the way from one video to
    // another shows the player's loader and not the details in between.
    if (this.isReadyForVideoPlayer()) return this.getVideoPlayer();
    const { isAnimatedHero, isGrantedOnSignIn, eventDetails } = this.props;
    // What the store knows is not enough to say whether it can be played.
    const item = this.state.video ?? (isGrantedOnSignIn ? eventDetails : undefined);
    // Behind a hero nothing may ask for focus.
    if (isAnimatedHero) return <PlayerLoader isInHero />;
    if (this.state.problem === 'unreachable') {
      return <VideoError imageUrl={item?.thumbnailUrl} onRetry={this.tryAgain} />;
    }
    if (!item) return <PlayerLoader />;
    // The details stay in place during a start, with the ring over them, until the player is ready
    // to replace them.
    return (
      <>
        <ScreenContainer screenName={STACK_NAMES.VideoPlayer}>
          {shouldShowInterstitial(item)
            ? this.#getLivePrompt(item)
            : this.#getVideoDetailsView(item)}
        </ScreenContainer>
        {this.state.isStarting && <Loader containerStyle={styles.dimmed} />}
      </>
    );
  }

  override render() {
    const { id, isScheduled, onlinePlaybackNotAvailable, isAnimatedHero } = this.props;
    const { state } = this;
    // The same two conditions keep mountVideo from loading, so this page does not wait for a
    // stream. An item granted on sign-in goes on below and is drawn from the known details.
    if (isScheduled || onlinePlaybackNotAvailable) {
      return (
        <ScreenContainer screenName={STACK_NAMES.VideoPlayer}>
          <ComposedVideoPage id={id} />
        </ScreenContainer>
      );
    }
    // While the preview is to be ignored, the loader stands in for all content, including a player
    // that is ready.
    return (
      <Scene
        hasOpenPlaylist={
          state.forceShowVideoControls && this.isPlaylist() && state.followingVods.length > 0
        }
      >
        {state.ignorePreviewScreen ? (
          <PlayerLoader isInHero={isAnimatedHero} />
        ) : (
          this.renderContent()
        )}
      </Scene>
    );
  }
}

/**
 * Outside a hero the loader takes the focus, so that there is something to receive key presses;
 * inside one the focus stays with the surrounding screen.
 */
const PlayerLoader = ({ isInHero }: { isInHero?: boolean }) => (
  <View style={styles.loader}>{isInHero ? <Loader /> : <PageLoader holdsFocus />}</View>
);

const Connected = connect(mapState, dispatched)(Page);

/** Each play request has a session of its own, and the page begins anew with it. */
function PageOfSession(props: Omit<Parameters<typeof Connected>[0], 'isInFront'>) {
  const { isAnimatedHero } = props;
  // The function is returned as the clean-up, so the choice of tracks is dropped when this
  // component goes. It sits outside the keyed page, so a new session alone keeps the choice, and a
  // hero does not touch it.
  useEffect(() => (isAnimatedHero ? undefined : forgetChosenTracks), [isAnimatedHero]);
  // A changed session id unmounts the old page, with its state and private fields, and mounts a
  // new one. The focus comes after the spread, so it cannot be overridden by a prop.
  return <Connected key={props.sessionId} {...props} isInFront={useIsFocused()} />;
}

export const VideoPage = withMappedNavigationProps(PageOfSession);

const styles = StyleSheet.create({
  /** The ring belongs to the page as a whole, not to the picture in its middle. */
  dimmed: { backgroundColor: theme.BLACK_TRANSLUCENT_DARK },
  loader: {
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
