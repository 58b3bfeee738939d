/*
 * Connects the layers around the picture to the player context: overlay, loader, logo, poster,
 * title, tooltip and top bar. Each adapter reads the state when drawn and renames it to the props
 * its component expects. Visibility is decided in two ways: poster and top bar get a flag, while
 * the title gets no props at all when there is none.
 */
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { connect } from '../../../../tolvar/layers/connect';
import { Logo } from '../../../../tolvar/layers/Logo';
import { Title } from '../controls/Title';
import { Tooltip } from '../controls/Tooltip';
import { TopBar } from '../controls/TopBar';
import { Loader } from '../layers/Loader';
import { Poster } from '../layers/Poster';
import { Overlay } from '../pieces/Overlay';

export const ConnectedOverlay = connect(Overlay, () => {
  const { state, controls, overlayStates } = usePlayerContext();
  const { activateOverlay, activateOverlayTimed, deactivateOverlay } = overlayStates;
  return {
    activateOverlay,
    activateOverlayTimed,
    deactivateOverlay,
    keepOverlayActiveClassname: overlayStates.keepOverlayActiveClassname,
    isFullscreenAllowed: state.isFullscreenAllowed,
    loaded: state.hasLoaded,
    overlayIsActive: state.isOverlayActive,
    toggleFullscreen: controls.toggleFullscreen,
  };
});

export const ConnectedLoader = connect(Loader, () => ({
  waiting: usePlayerContext().state.waiting,
}));

/**
 * The logo in the state already has the form of the props, so it is passed on whole.
 */
export const ConnectedLogo = connect(Logo, () => usePlayerContext().state.logo);

export const ConnectedPoster = connect(Poster, () => {
  const { posterUrl, hasPlayed, hasEnded, isCasting, isAudioOnly } = usePlayerContext().state;
  // Without a URL nothing else counts. With one, a film that is playing hides the poster, unless
  // it is being cast or has sound only. It is sharp before the first play and blurred whenever it
  // comes back.
  return {
    isActive: !!posterUrl && (!hasPlayed || hasEnded || isCasting || isAudioOnly),
    posterUrl,
    isPosterBlurred: hasPlayed,
  };
});

export const ConnectedTitle = connect(Title, () => {
  const { title } = usePlayerContext().state;
  return !!title && { title };
});

export const ConnectedTooltip = connect(Tooltip, () => ({ player: usePlayerContext().player }));

export const ConnectedTopBar = connect(TopBar, () => {
  const { hasPlayed, hasEnded, isCasting } = usePlayerContext().state;
  // The poster's conditions without the one for sound only.
  return { isActive: !hasPlayed || hasEnded || isCasting };
});
