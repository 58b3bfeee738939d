/*
 * Drives the player's screen between details, picture, menus and the next item. Player callbacks,
 * remote keys and presses become events passed to `tell`, where `getNextState` works out the new
 * state; navigation, animations and store actions happen around that. A next item runs through
 * `startNextVideo`, then `handleOnLoad`, then a timer that ends the transition, and until then no
 * further one can start. Subclasses supply `loadVideoPlayer`. The animated values are shared by
 * the fades and replaced on each load.
 */
import { type ContextType, createRef, PureComponent } from 'react';
import { Animated, TVEventHandler } from 'react-native';
import { AnalyticsContext } from '../../analytics/AnalyticsContext';
import { VideoEvents } from '../../analytics/events/video';
import { removeProtectedData } from '../../analytics/removeProtectedData';
import { captureMessage } from '../../core/log/crashReporting';
import { Platform } from '../../core/platform/Platform';
import { triggerAndroidDpad } from '../../core/platform/platformHelpers';
import { EContentType } from '../../data/content/enums';
import { isContentLive, isContentVod } from '../../data/content/predicates';
import type { Id } from '../../data/content/types';
import type { PlayContent } from '../../data/playback/types';
import type { NativeVideoHandle } from '../../device/video/types';
import { TVEventKeys } from '../../focus/remoteKeys';
import { goBack, goBackToVideoDetails } from '../../navigation/navigationService';
import { playVideoHandler } from '../../navigation/playbackFlow';
import { getAnimatedValue } from '../../ui/animation/getAnimatedValue';
import { getStart, isLivePlace, type Place } from '../session/resumePosition';
import { readSavedProgress } from '../session/savedProgress';
import type { VideoContext } from './contexts/VideoContextNative';
import type { ScreenProps } from './mapState';
import { OVERLAY_TYPE } from './overlayType';
import {
  getInitialState,
  getNextState,
  getSequel,
  type ScreenEvent,
  type ScreenState,
} from './screenState';
import type { AnimatedValues, AnimateMenuOverlay, LoadVideoPlayerOptions } from './types';
import { VideoManager } from './videoManager';

/** How long a next item settles before pauses count and another one may follow. */
const TRANSITION_IN_MS = 5000;
const FADE_OUT_IN_MS = 500;
/**
 * The fades start this far apart. With the usual three, texts begin at 0, buttons at 1500 and the
 * background at 3000 ms, so the whole takes about 3500 ms.
 */
const FADE_OUT_STEP_IN_MS = 1500;

/**
 * The background starts visible and the other two hidden, ready for `animatedOverlayIn` to raise
 * them.
 */
const createAnimatedValues = (): AnimatedValues => ({
  background: new Animated.Value(1),
  buttons: new Animated.Value(0),
  texts: new Animated.Value(0),
});

export type PlayableItem = { id: Id; type: string };

/** How the player's screen moves: from details to picture, to the next item, to a menu and back. */
export abstract class PlayerTransitions extends PureComponent<ScreenProps, ScreenState> {
  static contextType = AnalyticsContext;
  /**
   * `declare` gives the type without creating a field, which could overwrite the context that
   * React sets.
   */
  declare context: ContextType<typeof AnalyticsContext>;

  /**
   * The base constructor has already set the props when this field is filled.
   */
  state = getInitialState(this.props.showVideoOverlay);

  /** What was asked for last, which may be a later item than the route's. */
  asked: PlayableItem = this.props;
  /**
   * Replaced as a whole and not reset, so a running fade can tell by identity that it belongs to
   * an earlier picture.
   */
  animatedValues = createAnimatedValues();
  onLoadStateUpdateTimeout?: ReturnType<typeof setTimeout>;
  /** This screen's own: above it, a trailer brings another one. */
  player = createRef<NativeVideoHandle>();
  /** The picture goes on by itself once the viewer is back. */
  isPausedForPage = false;
  /**
   * The subscription to the remote's keys, kept so that it can be ended.
   */
  #remote?: { remove: () => void };

  /** `getNextState` decides what comes of it. */
  tell(event: ScreenEvent, callback?: () => void) {
    // The updater form lets several events in a row build on each other, where reading
    // `this.state` could miss one still waiting. The callback runs once the new state is in place.
    this.setState((state) => getNextState(state, event), callback);
  }

  abstract loadVideoPlayer: (options: LoadVideoPlayerOptions) => void;

  /** An item watched as part of what this screen was opened for. */
  getPlayContent({ id, type }: { id: Id; type: string }): PlayContent {
    // The list, season and series come from this screen's props, so the item keeps its place in
    // the collection.
    const { playlistId, seasonId, seriesId } = this.props;
    return { id, type, playlistId, seasonId, seriesId };
  }

  // --- The end of an item ---

  /** An open menu keeps the screen from being left: it closes first. */
  #leave() {
    if (!this.state.showMenuOverlay) {
      goBack();
      return;
    }
    this.animateMenuOverlay(false, OVERLAY_TYPE.NONE);
    // A `null` update changes nothing, but its callback waits until the menu's closing has been
    // applied. The timeout then moves the navigation out of React's update.
    this.setState(null, () => setTimeout(goBack));
  }

  /**
   * `getSequel` names what follows. `next` needs nothing more here, a trailer goes back to its
   * page, and `details` keeps the screen open. `collection` is logged and then leaves the screen
   * like the remaining answers.
   */
  handleOnEnd = () => {
    const { data, isTrailer, playlistId, seasonId, userPreferences } = this.props;
    const sequel = getSequel(this.state, {
      type: data.type,
      isTrailer,
      isInCollection: Boolean(playlistId || seasonId),
      autoAdvance: userPreferences.data?.autoAdvance,
    });
    if (sequel === 'next') return;
    if (sequel === 'trailerPage') return goBackToVideoDetails();
    if (sequel === 'details') return this.returnToDetails(true);
    if (sequel === 'collection') {
      captureMessage(
        `VideoPlayerContainer::handleOnEnd display interstitial page with id: ${data.id}`,
      );
    }
    this.#leave();
  };

  // --- The details over the player ---

  returnToDetails(hasEnded = false) {
    // What was open over the picture goes with it.
    if (this.state.showMenuOverlay) this.animateMenuOverlay(false, OVERLAY_TYPE.NONE);
    // The fade-in waits for the state change, so that it starts from the details as they are now.
    this.tell({ type: 'stopped', hasEnded }, this.resetOverlay);
  }

  /**
   * Both values go to 0 first, or details that were still partly visible would not fade in from
   * the start.
   */
  resetOverlay = () => {
    const { buttons, texts } = this.animatedValues;
    texts.setValue(0);
    buttons.setValue(0);
    this.animatedOverlayIn([texts, buttons]);
  };

  /**
   * The background is not among the usual values, so a caller that wants it to fade in has to pass
   * it.
   */
  animatedOverlayIn = (values?: Animated.Value[]) => {
    const { buttons, texts } = this.animatedValues;
    const fades = (values ?? [texts, buttons]).map((value) =>
      getAnimatedValue(value, { toValue: 1 }),
    );
    Animated.parallel(fades).start();
  };

  animatedOverlayOut = (values?: Animated.Value[]) => {
    // Read when the fade begins: a fade that starts during a transition does not hide the details
    // at its end, even if the transition is over by then.
    const { inTransitionFromPrevious } = this.state;
    const { animatedValues } = this;
    const { background, buttons, texts } = animatedValues;
    const fades = (values ?? [texts, buttons, background]).map((value) =>
      getAnimatedValue(value, { toValue: 0, duration: FADE_OUT_IN_MS }),
    );
    Animated.stagger(FADE_OUT_STEP_IN_MS, fades).start(({ finished }) => {
      // With the picture came new values: details shown since then are to stay.
      if (!finished || inTransitionFromPrevious || animatedValues !== this.animatedValues) return;
      this.tell({ type: 'detailsChanged', areShown: false });
    });
  };

  enableTVEventHandler() {
    this.#remote = TVEventHandler.addListener(({ eventType }) => {
      // Moves of the focus arrive through the same listener but are not key presses, so they must
      // not count as the viewer's action.
      if (eventType === TVEventKeys.focus || eventType === TVEventKeys.blur) return;
      this.tell({ type: 'keyPressed' });
    });
  }

  disableTVEventHandler() {
    this.#remote?.remove();
  }

  // --- The next item ---

  askForNext({ id, type }: PlayableItem) {
    const { sessionId, playNextVideo } = this.props;
    // Noted at once, because the props keep the old item until the new session arrives.
    this.asked = { id, type };
    this.tell({ type: 'itemLeft' });
    playNextVideo({ sessionId, videoId: id, videoType: type as EContentType });
  }

  onRelatedVideoPress = (item: PlayableItem) => {
    const { adConfig, playlistId, seasonId } = this.props;
    // Inside a list or season another video replaces this one on the same screen. Any other item
    // first brings back the details and then goes through the usual way of starting playback.
    if (item.type === EContentType.VOD && (playlistId || seasonId)) {
      this.askForNext(item);
      return;
    }
    this.returnToDetails();
    playVideoHandler({ adConfig, content: this.getPlayContent(item) });
  };

  activateNextOverlay = () => {
    // Without a following video there is nothing to offer, and the D-pad setting stays untouched.
    // A missing `upNext` ends here too.
    if (!this.props.upNext?.followingVods.length) return;
    triggerAndroidDpad(false);
    this.tell({ type: 'nextOffered', isOffered: true });
  };

  /**
   * Counterpart of `activateNextOverlay`: the D-pad call there passes `false` and has to be
   * answered by `true` here.
   */
  deactivateNextOverlay = () => {
    triggerAndroidDpad(true);
    this.tell({ type: 'nextOffered', isOffered: false });
  };

  /**
   * Takes no argument, so that whatever a button passes to its handler cannot end up as
   * `showInfo`.
   */
  playNextVideo = () => this.startNextVideo(false);

  startNextVideo(showInfo = true) {
    const nextVideo = this.props.upNext?.followingVods[0];
    // A second press during a transition does nothing. The block lasts until `nextSettled`, which
    // comes 5 seconds after the new item has loaded.
    if (!nextVideo || this.state.inTransitionFromPrevious) return;
    this.context.analytics?.track(VideoEvents.PLAYLIST_NEXT);
    this.tell({ type: 'nextStarted', showInfo });
    // The fade-out is handed over as the callback, so `loadVideoPlayer` decides when the details
    // begin to go.
    this.loadVideoPlayer({
      callback: this.animatedOverlayOut,
      nextVideo,
    });
  }

  #endTransition = () => this.tell({ type: 'nextSettled' });

  // --- What the player tells ---

  /** What lies behind another page is neither seen nor heard. */
  pauseForPage() {
    // Noted beside the pause itself, so that this one can be told from a pause the viewer asked
    // for.
    this.isPausedForPage = true;
    this.player.current?.setNativeProps({ paused: true });
  }

  handleOnLoad = (player: NativeVideoHandle | undefined, videoContext: unknown) => {
    // A video may finish loading after the viewer has opened another page; it must not start to
    // play behind it.
    if (!this.state.isVideoScreenFocused) this.pauseForPage();
    const { controls } = videoContext as VideoContext;
    // Set once: as soon as the controls have a `seekTo`, later loads leave it alone.
    if (player && controls && !controls.seekTo) {
      // Whichever player is on screen then: another item may bring another one.
      controls.updateControls({ seekTo: (seconds) => VideoManager.player?.seekTo(seconds) });
    }
    // Read before `loaded` is told, since the callback below already runs with the new state.
    const isTransition = this.state.inTransitionFromPrevious;
    this.tell({ type: 'loaded' }, () => {
      this.animatedValues = createAnimatedValues();
      if (!isTransition) return;
      // A timer from an earlier load would end this transition too soon. With loads at 0 and 3
      // seconds, the transition settles at 8 seconds and not at 5.
      clearTimeout(this.onLoadStateUpdateTimeout);
      this.onLoadStateUpdateTimeout = setTimeout(this.#endTransition, TRANSITION_IN_MS);
    });
  };

  handleOnPlayPause = (playbackRate: number) => this.tell({ type: 'rateChanged', playbackRate });

  handleOnBuffer = () => {
    if (Platform.isAndroid) this.tell({ type: 'waitChanged' });
  };

  handleOnReadyForDisplay = () => {
    if (Platform.isAndroid) this.tell({ type: 'pictureShown' });
  };

  fetchUpNext = (videoId: Id) => {
    const { playlistId, seasonId, sessionId } = this.props;
    // What comes next exists only within a list or season, and the request needs a session.
    if (!videoId || !sessionId || !(playlistId || seasonId)) return;
    this.props.fetchUpNext({ playlistId, videoId, sessionId });
  };

  onPlaceLeft = (place: Place) => {
    // What makes room for another item begins as usual when it is chosen again.
    if (place.of !== this.props.data.id) return;
    // The place counts as live only if the item is being watched live and the place itself is a
    // live one.
    this.tell({ type: 'placeLeft', place, isLive: this.isCurrentlyLive() && isLivePlace(place) });
  };

  onProgressSaved = () => readSavedProgress(this.props.data);

  seekToBeginning() {
    // Besides the jump, the controls are shown and a paused video goes on.
    VideoManager.seekToBeginning();
    VideoManager.setControlsVisibility(true);
    VideoManager.setPaused(false);
  }

  /**
   * A past programme comes from a live channel, but watching it again does not count as live.
   */
  isCurrentlyLive = () => Boolean(this.props.data.live && !this.props.pastProgramme);

  /**
   * Videos are marked by their own id, live items by their channel. A live item without a channel
   * id changes nothing, and only the video's change is tracked.
   */
  setAsFavourite = () => {
    const { data } = this.props;
    if (isContentVod(data)) {
      const { FAVORITES_ADD, FAVORITES_REMOVE } = VideoEvents;
      const event = data.favourite ? FAVORITES_REMOVE : FAVORITES_ADD;
      // The event takes the item as it was before the change, after `removeProtectedData` has gone
      // over it.
      this.context.analytics?.track(event, removeProtectedData(data));
      const { VOD: type } = EContentType;
      this.props.setFavourite({ id: data.id, type, favourite: !data.favourite });
    }
    const channelId = data.programmingInfo?.channelId;
    if (isContentLive(data) && channelId) {
      const shouldFavourite = !data.favouriteChannel;
      this.props.setFavouriteEPGChannel({ channelIds: [channelId], shouldFavourite });
    }
  };

  // --- Menus and the live start popup ---

  toggleMenuOverlayVisibility = (show: boolean) => {
    // The D-pad setting is the opposite of the menu's: off while it is shown, on again when it
    // closes.
    triggerAndroidDpad(!show);
    this.tell({ type: 'menuToggled', isShown: show });
  };

  animateMenuOverlay: AnimateMenuOverlay = (isOpen, menu, content) => {
    // `isOpen` may be something other than a boolean; then the menu's content can change while the
    // D-pad setting stays as it is.
    if (typeof isOpen === 'boolean') triggerAndroidDpad(!isOpen);
    this.tell({ type: 'menuChanged', isOpen, menu, content });
  };

  playNewVideo = (isFromStart: boolean) => {
    // Taken out of the state before `channelChosen` is told, because it is needed again afterwards
    // to start playback.
    const { popupContent } = this.state;
    // Remembers for which item the choice between the beginning and the live point was made.
    // Without popup content no start is passed on and no playback begins.
    const lastStart = popupContent && {
      of: popupContent.id,
      start: getStart(true, isFromStart),
    };
    this.tell({ type: 'channelChosen', lastStart: lastStart ?? undefined });
    if (popupContent) playVideoHandler({ content: popupContent });
  };
}
