import { CommonActions } from '@react-navigation/native';
import { PureComponent } from 'react';
import { captureMessage } from '../../../core/log/crashReporting';
import { $realm } from '../../../core/realm';
import { isNonEmptyObj } from '../../../core/values';
import { AccessTypes, ONLINE_PLAYBACK_STATUS } from '../../../data/content/enums';
import type { ContentItem, Id } from '../../../data/content/types';
import {
  getAdjacentVideos,
  getVideoStream,
  getVideos,
  type LoadedVideo,
  StreamTypes,
} from '../../../data/playback/playable';
import { TextToSpeech } from '../../../focus/textToSpeech';
import { translate } from '../../../i18n/translationService';
import {
  getDefaultRoute,
  goBack,
  navigate,
  navigateToDefaultRoute,
} from '../../../navigation/navigationService';
import { navigatorRef } from '../../../navigation/navigatorRef';
import { getWatchContextPayload, showPlaybackError } from '../../../navigation/playbackFlow';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { isGeoBlocked } from '../../../playback/helpers/geoBlock';
import { setFavourite } from '../../../playback/helpers/setFavourite';
import type { BeaconAlert } from '../../../playback/native-player/nativePlayerConstants';
import { shouldShowInterstitial } from '../../../playback/session/liveProgramme';
import { PLAYBACK_ERRORS } from '../../../tolvar/screen/errors/playbackErrors';
import {
  DEFAULT_STATE,
  getInitialState,
  NOTHING_LOADED,
  type PageProps,
  type PageState,
} from './videoPageState';

/** From the press on Play to the picture, at least. */
const START_DELAY_IN_MS = 1000;
/** So long before its end a video offers the next one. */
const TEASER_IN_S = 5;

/** What fails has been told by then; an item without a stream may still have details to read. */
type Outcome = 'loaded' | 'empty' | 'failed' | 'overtaken';

/** What the page of the web player plays, and what it does before, after and in between. */
export abstract class VideoPageBase extends PureComponent<PageProps, PageState> {
  override state = getInitialState(this.props);

  protected fadeTimeout?: ReturnType<typeof setTimeout>;
  /** Whole seconds, as last reported. */
  protected currentProgress = 0;
  #latestLoad = 0;
  /** Whose neighbours are held or on their way. */
  #neighboursOf?: Id | null;
  #movingTo?: Id;

  protected cancelLoading() {
    this.#latestLoad += 1;
    clearTimeout(this.fadeTimeout);
  }

  isLive = () => /^live(_event)?$/i.test(this.props.type);

  isPlaylist = () => Boolean(this.state.playlistId || this.state.video?.episodeInformation?.season);

  wasLastVideo = () => this.state.followingVods.length === 0;

  // --- Loading ---

  /** The viewer can't go on: a hero shows its picture again. */
  setError = () => this.props.animatedHeroData?.setIsError();

  #showError(alert: BeaconAlert) {
    this.setError();
    if (!this.props.isAnimatedHero) showPlaybackError(alert, this.handleAlertPress);
  }

  /** Without an id the current item. */
  loadVideoInfo = async (
    id = this.state.currentVideoId,
    isForcedReady = false,
  ): Promise<Outcome> => {
    const { eventDetails, isScheduled, onlinePlaybackNotAvailable } = this.props;
    if (isScheduled || onlinePlaybackNotAvailable || this.state.isGrantedOnSignIn) return 'failed';
    if (isGeoBlocked(eventDetails?.accessLevel)) return 'failed';
    this.#latestLoad += 1;
    const load = this.#latestLoad;
    const isOvertaken = () => load !== this.#latestLoad;
    try {
      const videos = await getVideos([{ params: { eventId: String(id) } }], this.isLive());
      const video = videos.at(-1);
      if (isOvertaken()) return 'overtaken';
      return video ? this.#take(video, isForcedReady) : 'failed';
    } catch (error) {
      if (isOvertaken()) return 'overtaken';
      console.error('The playback information could not be had', error);
      // Without a network the app says so itself.
      if (this.props.isAppConnected) this.#showError(PLAYBACK_ERRORS.default);
      return 'failed';
    }
  };

  #take(loaded: LoadedVideo, isForcedReady: boolean): Outcome {
    const { eventInfo, subtitles, logoOptions, requestedAt } = loaded;
    const video = { subtitles, ...eventInfo };
    if (eventInfo.accessLevel === AccessTypes.DENIED) {
      this.#refuse(loaded);
      return 'failed';
    }
    const isGeoBlockedContent = isGeoBlocked(eventInfo.accessLevel);
    const isUnavailable = eventInfo.onlinePlayback === ONLINE_PLAYBACK_STATUS.NOT_AVAILABLE;
    if (isUnavailable || isGeoBlockedContent) {
      this.setState({ video, isGeoBlockedContent });
      return 'failed';
    }
    const { annotations, skipMarkers, ...stream } = getVideoStream(loaded, StreamTypes.HLS);
    const { showVideoOverlay, isAnimatedHero } = this.props;
    const beginsByItself = isAnimatedHero || eventInfo.episodeInformation?.season;
    const needsNoQuestion =
      !showVideoOverlay && (Boolean(beginsByItself) || !shouldShowInterstitial(eventInfo));
    this.setState({
      ...stream,
      video,
      annotations,
      skipMarkers: skipMarkers ?? [],
      logoOptions: logoOptions ?? null,
      streamUrlRequestedAt: requestedAt,
      playerReady: isForcedReady || needsNoQuestion,
    });
    this.#keepWatchContext(eventInfo);
    const hasNeighbours = eventInfo.episodeInformation || this.state.playlistId;
    if (hasNeighbours && this.#neighboursOf !== eventInfo.id) {
      this.getFollowingVods().catch((error) => console.warn('No neighbours', error));
    }
    const isAwaited = this.isLive() && !eventInfo.live;
    return stream.streamUrl || isAwaited ? 'loaded' : 'empty';
  }

  /** A page composed by the service tells by itself what the viewer may do; elsewhere we say it. */
  #refuse({ eventInfo }: LoadedVideo) {
    this.setState({ video: eventInfo });
    if (this.props.isAnimatedHero) {
      const extra = { entry: eventInfo, error: PLAYBACK_ERRORS[401] };
      captureMessage('Animated Hero video is not accessible', { extra });
    }
    if ($realm.hasEnhancedVodDetails) this.setError();
    else this.#showError(PLAYBACK_ERRORS[401]);
  }

  /** The collections that the first item is watched as a part of hold for those after it. */
  #keepWatchContext({ watchContext, episodeInformation }: ContentItem) {
    if (!this.props.route?.params || isNonEmptyObj(this.state.watchContextDetails)) return;
    if (watchContext?.length) {
      this.setState({ watchContextDetails: getWatchContextPayload(watchContext) });
    } else if (episodeInformation) {
      const { season: seasonId, seriesInformation } = episodeInformation;
      this.setState({ watchContextDetails: { seasonId, seriesId: seriesInformation?.id } });
    }
  }

  /** With the id of the last item held, the page after it. Gives what was fetched. */
  getFollowingVods = async (id?: Id): Promise<ContentItem[]> => {
    const { currentVideoId, playlistId } = this.state;
    if (id === undefined) this.#neighboursOf = currentVideoId;
    const { followingVods = [], precedingVods = [] } = await getAdjacentVideos(
      id ?? currentVideoId ?? '',
      playlistId ?? undefined,
    );
    // Another item may have come meanwhile.
    if (currentVideoId === this.state.currentVideoId) {
      this.setState((state) => ({
        followingVods:
          id === undefined ? followingVods : [...state.followingVods, ...followingVods],
        precedingVods,
      }));
    }
    return followingVods;
  };

  // --- Starting ---

  /** At the stored position or as usual; each start asks for a fresh address. */
  startVideo = async (customStart = this.state.customStart): Promise<void> => {
    const pressedAt = Date.now();
    this.setState({ customStart, isStarting: true });
    const outcome = await this.loadVideoInfo();
    if (outcome === 'overtaken') return;
    const isStarting = outcome === 'loaded' && !this.isPlaylist();
    this.setState({ isLoadingNextVideo: false, isStarting });
    if (outcome === 'empty') this.#showError(PLAYBACK_ERRORS.default);
    if (outcome !== 'loaded') return;
    if (this.isPlaylist()) this.setState({ playerReady: true, ignorePreviewScreen: false });
    else this.#becomeReadyIn(START_DELAY_IN_MS - (Date.now() - pressedAt));
  };

  #becomeReadyIn(delay: number) {
    clearTimeout(this.fadeTimeout);
    this.fadeTimeout = setTimeout(
      () => this.setState({ playerReady: true, isStarting: false }),
      delay,
    );
  }

  startPlaylist = () => {
    this.setState({ playerReady: true, showHeroButtons: false });
    void this.startVideo();
  };

  onClickPressPlayRestartBtn = () => {
    if (!this.state.playerReady) this.#start(false);
  };

  onClickCustomStart = () => this.#start(true);

  /** More presses would only put off what the first one has begun. */
  #start(customStart: boolean) {
    if (!this.state.isStarting) void this.startVideo(customStart);
  }

  async mountVideo() {
    if (this.isPlaylist()) {
      this.startPlaylist();
      return;
    }
    const outcome = await this.loadVideoInfo();
    const hasDetails = this.props.showVideoOverlay && $realm.hasEnhancedVodDetails;
    if (outcome === 'empty' && !hasDetails) this.#showError(PLAYBACK_ERRORS.default);
  }

  // --- Another item ---

  /** Of the same kind, say another channel; without an id the current one again. */
  playNewVideo = async (customStart?: boolean, id = this.state.currentVideoId): Promise<void> => {
    clearTimeout(this.fadeTimeout);
    this.currentProgress = 0;
    this.setState({
      ...NOTHING_LOADED,
      isLoadingNextVideo: true,
      currentVideoId: id,
      customStart,
      forceShowVideoControls: false,
    });
    const outcome = await this.loadVideoInfo(id, true);
    if (outcome === 'overtaken') return;
    const { route } = this.props;
    if (route && id !== this.props.id) {
      navigatorRef.dispatch({ ...CommonActions.setParams({ id }), source: route.key });
    }
    this.setState({ isLoadingNextVideo: false });
    if (outcome === 'empty') this.#showError(PLAYBACK_ERRORS.default);
  };

  async #moveTo(id: Id, change: Pick<PageState, 'showCountDownToNextVideo'>) {
    // A second press comes before the first has drawn anything.
    if (id === this.#movingTo) return;
    this.#movingTo = id;
    clearTimeout(this.fadeTimeout);
    this.currentProgress = 0;
    // What starts next reads the state.
    await new Promise<void>((resolve) => {
      const next = {
        ...NOTHING_LOADED,
        ...change,
        showTeaserOverlay: false,
        currentVideoId: id,
        followingVods: [],
        precedingVods: [],
        isLoadingNextVideo: true,
      };
      this.setState(next, resolve);
    });
    await this.startVideo();
    if (this.#movingTo === id) this.#movingTo = undefined;
  }

  /** Without an id the first of those that follow. */
  loadNextVideo = async (id = this.state.followingVods[0]?.id): Promise<void> => {
    if (id === undefined) return;
    const isKnown = this.state.followingVods.some((item) => item.id === id);
    await this.#moveTo(id, { showCountDownToNextVideo: !isKnown });
  };

  loadPreviousVideo = async (): Promise<void> => {
    const previous = this.state.precedingVods.at(-1);
    if (previous) await this.#moveTo(previous.id, { showCountDownToNextVideo: false });
  };

  // --- Progress and the end ---

  onProgress = (seconds: number) => {
    this.currentProgress = Math.floor(seconds);
    const { type, duration } = this.state.video ?? {};
    if (type === 'VOD' && this.currentProgress === Number(duration) - TEASER_IN_S) {
      this.onVideoAboutToEnd();
    }
  };

  onVideoAboutToEnd() {
    if (!this.props.userPreferences.data?.autoAdvance || this.wasLastVideo()) return;
    this.setState({ showTeaserOverlay: true });
  }

  onVideoEnded = () => {
    const { showTeaserOverlay } = this.state;
    if (this.props.userPreferences.data?.autoAdvance === false) goBack();
    else if (this.props.isTrailer || !this.isPlaylist()) this.reset(true);
    else if (this.wasLastVideo()) this.#openCollection();
    // A next video that is being offered starts by itself.
    else if (!showTeaserOverlay) void this.loadNextVideo();
  };

  /** After its last video, a playlist or season is there to choose from. */
  #openCollection() {
    const { playlistId, video } = this.state;
    const seasonId = video?.episodeInformation?.season;
    // The player is not to be found on the way back.
    goBack();
    if (playlistId) navigate(STACK_NAMES.Playlist, { id: playlistId });
    else if (seasonId) navigate(STACK_NAMES.Season, { id: seasonId });
  }

  // --- Stopping and leaving ---

  showVideoInfo(showHeroButtons: boolean) {
    this.setState({ playerReady: false, showHeroButtons, hasPlayed: true });
  }

  /** Leads from the picture to where the viewer started it: the item's details, or another screen. */
  reset = (hasEnded = false, shouldGoBack = true) => {
    const { isTrailer, showVideoOverlay } = this.props;
    this.setState(({ video }) => ({
      showHeroButtons: true,
      showCountDownToNextVideo: false,
      video: video && { ...video, watchProgress: this.#getWatchProgress(video, hasEnded) },
    }));
    TextToSpeech.speak(translate(hasEnded ? 'thisEventHasEnded' : 'stopped'));
    if (!shouldGoBack) return;
    if (showVideoOverlay && !isTrailer) this.showVideoInfo(true);
    else goBack();
  };

  #getWatchProgress({ watchProgress }: ContentItem, hasEnded: boolean) {
    if (hasEnded) return undefined;
    return this.isLive() ? watchProgress : this.currentProgress || watchProgress;
  }

  resetVideoPlayer = (hasEnded?: boolean) => {
    const { animatedHeroData } = this.props;
    if (animatedHeroData) animatedHeroData.onPlayerExit();
    else this.reset(hasEnded);
  };

  clearVideoPlayer = () => this.setState(DEFAULT_STATE);

  /** From where the picture had come to. */
  handleTryAgainPress = () => {
    this.keepPosition();
    this.reset(false, false);
  };

  handleAlertPress = () => navigate(STACK_NAMES.Main);

  exitFromVideoPlayer = () => {
    const { animatedHeroData } = this.props;
    if (animatedHeroData) return animatedHeroData.setIsError();
    this.clearVideoPlayer();
    if (navigatorRef.canGoBack()) goBack();
    else navigateToDefaultRoute(STACK_NAMES.Main, getDefaultRoute());
  };

  // --- Interruptions ---

  getLiveCurrentProgressMS = () => (this.currentProgress - 60) * 1000;

  /** Without a network, or away from the screen: the next player goes on from here. */
  protected keepPosition() {
    if (!this.currentProgress && !this.isLive()) return;
    const watchProgress = this.isLive()
      ? Date.now() + this.getLiveCurrentProgressMS()
      : this.currentProgress;
    this.setState(({ video }) => ({
      customStart: true,
      video: video && { ...video, watchProgress },
    }));
  }

  // --- For the details and the controls ---

  toggleVideoControls = (forceShowVideoControls: boolean) =>
    this.setState({ forceShowVideoControls });

  toggleFavourite = () => {
    const { video } = this.state;
    if (!video) return;
    const favourite = !video.favourite;
    const hold = (isFavourite: boolean) =>
      this.setState((state) => ({
        video: state.video && { ...state.video, favourite: isFavourite },
      }));
    setFavourite(video.id, video.type, favourite, () => hold(!favourite));
    hold(favourite);
  };
}
