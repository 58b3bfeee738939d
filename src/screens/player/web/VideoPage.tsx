import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { ComposedVideoPage } from '../../../composed/screens/ComposedVideoPage';
import { $realm } from '../../../core/realm';
import type { ContentItem } from '../../../data/content/types';
import type { Programme } from '../../../epg/cards/LiveEPGProgramme';
import { BackPressComponent } from '../../../focus/BackPressComponent';
import { HoldFocus } from '../../../focus/HoldFocus';
import { ScreenContainer } from '../../../focus/ScreenContainer';
import { TextToSpeech } from '../../../focus/textToSpeech';
import { translate } from '../../../i18n/translationService';
import { pubnubChannels } from '../../../live/channels';
import { WebSocketManager } from '../../../live/WebSocketManager';
import { shouldRefreshAppAfterUnmount } from '../../../navigation/playbackFlow';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../../navigation/withMappedNavigationProps';
import { isGeoBlocked } from '../../../playback/helpers/geoBlock';
import {
  getCurrentEPGProgramme,
  shouldShowInterstitial,
} from '../../../playback/session/liveProgramme';
import { LiveStartPrompt } from '../../../player-overlays/native/LiveStartPrompt';
import { Styles } from '../../../theme/styles';
import { VideoPlayerErrorBoundary } from '../../../tolvar/screen/errors/VideoPlayerErrorBoundary';
import { Scene } from '../../../tolvar/screen/Scene';
import { VideoPlayerWrapper } from '../../../tolvar/screen/wrapper/VideoPlayerWrapper';
import { Loader } from '../../../ui/components/Loader';
import { VideoDetailsView } from './details/VideoDetailsView';
import { VideoPageBase } from './VideoPageBase';
import { dispatched, mapState, type PageProps, type PageState } from './videoPageState';

/** The player's page on web televisions: an item's details, its picture, and the way between them. */
class Page extends VideoPageBase {
  /** As the store was told last. */
  #isPlayerReady?: boolean;

  // --- Life ---

  override componentDidMount() {
    const { id, type, eventDetails, isLiveUpcoming } = this.props;
    if (isLiveUpcoming && !eventDetails) {
      this.props.fetchContentById({ id, type: type as ContentItem['type'] });
    }
    if (isGeoBlocked(eventDetails?.accessLevel)) this.setState({ isGeoBlockedContent: true });
    // An event that is still to begin is the one that waits for this message.
    WebSocketManager.addEventListeners(
      Object.keys(pubnubChannels.liveWithHandlers()),
      (eventId) => this.isLive() && String(this.props.id) === String(eventId),
    );
    void this.mountVideo();
    this.#tellReadiness();
  }

  override componentDidUpdate(previous: PageProps, previousState: PageState) {
    const { playerReady, streamUrl, video, isLoadingNextVideo, currentVideoId } = this.state;
    const { eventDetails, isAppActive, isAppConnected } = this.props;
    if (playerReady !== previousState.playerReady && streamUrl) TextToSpeech.cancel();
    this.#tellReadiness();

    const wasShown = previous.isAppActive && previous.isAppConnected;
    if (wasShown && !(isAppActive && isAppConnected) && this.#isPlayerReady) this.keepPosition();

    const isOnlineAgain = isAppConnected && !previous.isAppConnected;
    const isEmpty = !video && !isLoadingNextVideo && currentVideoId;
    if (isOnlineAgain && isEmpty) void this.mountVideo();

    const hasGoneLive = eventDetails?.live && !previous.eventDetails?.live;
    if (hasGoneLive && video && !video.live && this.isLive()) void this.startVideo();
  }

  override componentWillUnmount() {
    this.cancelLoading();
    WebSocketManager.removeEventListeners(Object.keys(pubnubChannels.liveWithHandlers()));
    this.props.updateVideoPlayerReady(false);
    if (shouldRefreshAppAfterUnmount(this.state.sessionStartedTimestamp)) {
      this.props.triggerDelayedAppReload();
    }
  }

  /** A video that makes room for the next one leaves the player as ready as it was. */
  isReadyForVideoPlayer(): boolean {
    const { video, streamUrl, playerReady, isGeoBlockedContent, isLoadingNextVideo } = this.state;
    if (isLoadingNextVideo) return true;
    if (!video || !streamUrl || isGeoBlockedContent) return false;
    if (this.props.pastProgramme) return true;
    return playerReady && (!this.isLive() || Boolean(video.live));
  }

  #tellReadiness() {
    const isReady = this.isReadyForVideoPlayer();
    if (isReady === this.#isPlayerReady) return;
    this.#isPlayerReady = isReady;
    this.props.updateVideoPlayerReady(isReady);
    if (isReady && !this.state.sessionStartedTimestamp) {
      this.setState({ sessionStartedTimestamp: Date.now() });
    }
  }

  // --- What is drawn ---

  #getPlaylistTitle() {
    const { season, seasonNumber, episodeNumber } = this.state.video?.episodeInformation ?? {};
    if (this.props.playlistTitle || !season) return this.props.playlistTitle ?? '';
    return translate('seasonAndEpisodeNumber', {
      seasonNumber: String(seasonNumber),
      episodeNumber: String(episodeNumber),
    });
  }

  #leaveLoader = () => {
    this.reset();
    return true;
  };

  getVideoPlayer() {
    const { props, state } = this;
    const isShown = props.isAppConnected && props.isAppActive && !state.isLoadingNextVideo;
    if (!isShown || !state.video) {
      return (
        <>
          {!props.animatedHeroData && <BackPressComponent callback={this.#leaveLoader} />}
          <PlayerLoader isInHero={props.isAnimatedHero} />
        </>
      );
    }
    return (
      <VideoPlayerErrorBoundary
        onTryAgainAfterFatalError={this.handleTryAgainPress}
        onGoBackAfterFatalError={this.exitFromVideoPlayer}
      >
        <VideoPlayerWrapper
          key={props.id}
          video={state.video}
          streamUrl={state.streamUrl}
          streamType={state.streamType}
          hls={state.hls}
          dash={state.dash}
          ads={state.ads}
          streamUrlRequestedAt={state.streamUrlRequestedAt}
          customStart={state.customStart}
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
    if (!this.state.video) return null;
    return (
      <>
        <HoldFocus />
        <LiveStartPrompt
          channelLogo={item.programmingInfo?.channelLogoUrl}
          programme={getCurrentEPGProgramme(item) as Programme}
          handleStartFromLive={() => void this.startVideo(false)}
          handleStartFromStart={this.onClickCustomStart}
        />
      </>
    );
  }

  #getVideoDetailsView(item: ContentItem) {
    const { state } = this;
    // The service composes pages of recordings only.
    if ($realm.hasEnhancedVodDetails && !this.isLive()) {
      return (
        <ComposedVideoPage
          id={this.props.id}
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
        isGeoBlocked={state.isGeoBlockedContent}
        hasPlayed={state.hasPlayed}
        showHeroButtons={state.showHeroButtons}
        showCountDownToNextVideo={state.showCountDownToNextVideo}
        onClickPressPlayRestartBtn={this.onClickPressPlayRestartBtn}
        onClickResumeVideo={this.onClickCustomStart}
        onCountdownTimeElapsed={this.startPlaylist}
        toggleFavourite={this.toggleFavourite}
      />
    );
  }

  renderContent() {
    if (this.isReadyForVideoPlayer()) return this.getVideoPlayer();
    const { video, isGeoBlockedContent, isGrantedOnSignIn } = this.state;
    const item = video ?? this.props.eventDetails;
    // What the store knows is not enough to say whether it can be played.
    const isSettled = video || isGeoBlockedContent || isGrantedOnSignIn;
    const { isAnimatedHero } = this.props;
    // Behind a hero nothing may ask for focus.
    if (!item || !isSettled || isAnimatedHero) return <PlayerLoader isInHero={isAnimatedHero} />;
    return (
      <>
        <ScreenContainer screenName={STACK_NAMES.VideoPlayer}>
          {shouldShowInterstitial(item)
            ? this.#getLivePrompt(item)
            : this.#getVideoDetailsView(item)}
        </ScreenContainer>
        {this.state.isStarting && <Loader />}
      </>
    );
  }

  override render() {
    const { id, isScheduled, onlinePlaybackNotAvailable, eventDetails } = this.props;
    const { state } = this;
    if (isScheduled || onlinePlaybackNotAvailable) {
      return (
        <ScreenContainer screenName={STACK_NAMES.VideoPlayer}>
          <ComposedVideoPage id={id} />
        </ScreenContainer>
      );
    }
    const isKnown = Boolean(state.video || eventDetails || state.isLoadingNextVideo);
    return (
      <Scene
        hasOpenPlaylist={
          state.forceShowVideoControls && this.isPlaylist() && state.followingVods.length > 0
        }
      >
        {isKnown && !state.ignorePreviewScreen ? (
          this.renderContent()
        ) : (
          <PlayerLoader isInHero={this.props.isAnimatedHero} />
        )}
      </Scene>
    );
  }
}

const PlayerLoader = ({ isInHero }: { isInHero?: boolean }) => (
  <View style={styles.loader}>
    {!isInHero && <HoldFocus />}
    <Loader />
  </View>
);

const Connected = connect(mapState, dispatched)(Page);

/** Each play request has a session of its own, and the page begins anew with it. */
const PageOfSession = (props: Omit<Parameters<typeof Connected>[0], 'isInFront'>) => (
  <Connected key={props.sessionId} {...props} isInFront={useIsFocused()} />
);

export const VideoPage = withMappedNavigationProps(PageOfSession);

const styles = StyleSheet.create({
  loader: {
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
