import { Platform } from '../../core/platform/Platform';
import { isVod } from '../../data/content/contentUtils';
import type { ContentItem, Id } from '../../data/content/types';
import {
  type Break,
  getPlaceAfterBreak,
  keepPlace,
  type Place,
  type Start,
} from '../session/resumePosition';
import { OVERLAY_TYPE } from './overlayType';

export type ScreenState = {
  /** Why the item can't be had, if it can't. */
  itemError?: unknown;
  /** The details, or the choice of where to start, stand over the player. */
  showVideoOverlayOrInterstitial: boolean;
  videoIsLoading: boolean;
  /** The player waits for data. */
  buffering: boolean;
  /** The player has loaded the current item. */
  videoLoaded: boolean;
  /** Playback was asked for on this screen. */
  playerLoaded: boolean;
  paused: boolean;
  /** The item has played to its end and its details are shown again. */
  ended: boolean;
  /** The item begins again after its end, without being loaded again. */
  isRestarting: boolean;
  /** How the last start of an item was meant; of any other the route says it. */
  lastStart?: { of: Id; start: Start };
  /** Where the picture was before a break of the app or an error. */
  lastPlace?: Place;
  showInfo: boolean;
  showNextOverlay: boolean;
  /** The next item was started and has not settled yet. */
  inTransitionFromPrevious: boolean;
  showMenuOverlay: boolean;
  isMenuOverlayAnimating: boolean;
  menuOverlayType: OVERLAY_TYPE;
  popupContent: ContentItem | null;
  isVideoScreenFocused: boolean;
};

export const getInitialState = (showVideoOverlay = false): ScreenState => ({
  itemError: undefined,
  showVideoOverlayOrInterstitial: showVideoOverlay,
  videoIsLoading: false,
  buffering: false,
  videoLoaded: false,
  playerLoaded: false,
  paused: false,
  ended: false,
  isRestarting: false,
  lastStart: undefined,
  lastPlace: undefined,
  showInfo: true,
  showNextOverlay: false,
  inTransitionFromPrevious: false,
  showMenuOverlay: false,
  isMenuOverlayAnimating: false,
  menuOverlayType: OVERLAY_TYPE.NONE,
  popupContent: null,
  isVideoScreenFocused: true,
});

export type ScreenEvent =
  /** Without an error it is on its way. */
  | { type: 'itemAsked'; error?: unknown }
  | { type: 'focusChanged'; isFocused: boolean }
  /** The details are due, or have faded away. */
  | { type: 'detailsChanged'; areShown: boolean }
  | { type: 'keyPressed' }
  /** A session is being made for the item. */
  | { type: 'sessionAsked' }
  | { type: 'started'; lastStart: ScreenState['lastStart'] }
  | { type: 'restarted' }
  | { type: 'placeLeft'; place: Place; isLive: boolean }
  /** The viewer goes on to another item. */
  | { type: 'itemLeft' }
  /** The app was away, or the service has failed, and the player begins anew. */
  | { type: 'returned'; from?: Break }
  | { type: 'loaded' }
  /** Comes at the start and at the end of a wait. */
  | { type: 'waitChanged' }
  | { type: 'pictureShown' }
  | { type: 'rateChanged'; playbackRate: number }
  /** From the picture back to the details. */
  | { type: 'stopped'; hasEnded: boolean }
  | { type: 'nextOffered'; isOffered: boolean }
  | { type: 'nextStarted'; showInfo: boolean }
  | { type: 'nextSettled' }
  | { type: 'menuToggled'; isShown: boolean }
  /** Without a menu the last one stays. */
  | { type: 'menuChanged'; isOpen?: boolean; menu?: OVERLAY_TYPE; content?: ContentItem | null }
  | { type: 'channelChosen'; lastStart: ScreenState['lastStart'] };

const NO_PICTURE = { videoLoaded: false, videoIsLoading: false };

export function getNextState(state: ScreenState, event: ScreenEvent): ScreenState {
  switch (event.type) {
    case 'itemAsked':
      return { ...state, itemError: event.error };
    case 'focusChanged':
      return { ...state, isVideoScreenFocused: event.isFocused };
    case 'detailsChanged':
      return { ...state, showVideoOverlayOrInterstitial: event.areShown };
    // Over a paused picture, the details go with any key.
    case 'keyPressed':
      return state.paused ? { ...state, showVideoOverlayOrInterstitial: false } : state;
    case 'sessionAsked':
      return { ...state, videoIsLoading: true, showNextOverlay: false };
    case 'started':
      return { ...state, playerLoaded: true, videoIsLoading: true, lastStart: event.lastStart };
    case 'restarted':
      return { ...state, ended: false, isRestarting: true };
    case 'placeLeft':
      return event.isLive
        ? { ...state, lastPlace: undefined, lastStart: { of: event.place.of, start: 'live' } }
        : { ...state, lastPlace: keepPlace(state.lastPlace, event.place) };
    case 'itemLeft':
      return { ...state, lastPlace: undefined, ended: false };
    case 'returned':
      return {
        ...state,
        lastPlace: event.from ? getPlaceAfterBreak(state.lastPlace, event.from) : state.lastPlace,
        showVideoOverlayOrInterstitial: false,
        videoLoaded: false,
        videoIsLoading: true,
        // A wait that the last player never ended is not the new one's.
        buffering: false,
      };
    case 'loaded':
      return {
        ...state,
        // The loader stays until the first picture where the player tells of it.
        videoIsLoading: state.buffering,
        videoLoaded: true,
        showVideoOverlayOrInterstitial: false,
      };
    case 'waitChanged':
      return {
        ...state,
        buffering: !state.buffering,
        videoIsLoading: state.videoIsLoading || !state.buffering,
      };
    case 'pictureShown': {
      const shown = { ...state, videoIsLoading: false };
      if (!state.isRestarting) return shown;
      const restarted = { isRestarting: false, videoLoaded: true };
      return { ...shown, ...restarted, showVideoOverlayOrInterstitial: false };
    }
    case 'rateChanged': {
      const isOwnPause = state.inTransitionFromPrevious || state.ended;
      return isOwnPause ? state : { ...state, paused: event.playbackRate === 0 };
    }
    case 'stopped':
      return {
        ...state,
        ...NO_PICTURE,
        showVideoOverlayOrInterstitial: true,
        ended: event.hasEnded,
        paused: !Platform.isTVOS && state.ended,
      };
    case 'nextOffered':
      return { ...state, showNextOverlay: event.isOffered };
    case 'nextStarted':
      return {
        ...state,
        ...NO_PICTURE,
        showVideoOverlayOrInterstitial: false,
        showNextOverlay: false,
        paused: true,
        inTransitionFromPrevious: true,
        showInfo: event.showInfo,
      };
    case 'nextSettled':
      return { ...state, paused: false, inTransitionFromPrevious: false, showInfo: true };
    case 'menuToggled':
      return { ...state, showMenuOverlay: event.isShown };
    case 'menuChanged': {
      const { isOpen, menu = state.menuOverlayType, content } = event;
      return {
        ...state,
        showMenuOverlay: isOpen ?? state.showMenuOverlay,
        isMenuOverlayAnimating: Boolean(isOpen),
        menuOverlayType: menu,
        popupContent: isOpen === false ? null : (content ?? state.popupContent),
      };
    }
    case 'channelChosen':
      return {
        ...state,
        lastStart: event.lastStart,
        menuOverlayType: OVERLAY_TYPE.NONE,
        showMenuOverlay: false,
      };
  }
}

type Ended = {
  type: ContentItem['type'];
  isTrailer?: boolean;
  /** A playlist or season that it is watched as a part of. */
  isInCollection: boolean;
  autoAdvance?: boolean;
};

/** Where the end of an item leads. */
export function getSequel(
  { inTransitionFromPrevious, videoLoaded }: ScreenState,
  { type, isTrailer, isInCollection, autoAdvance }: Ended,
): 'next' | 'trailerPage' | 'details' | 'collection' | 'leave' {
  // The next item is on its way.
  if (inTransitionFromPrevious && !videoLoaded) return 'next';
  if (isTrailer) return 'trailerPage';
  if (!autoAdvance || !isVod(type)) return 'leave';
  return isInCollection ? 'collection' : 'details';
}
