/*
 * Turns the video state shared through HeroVideoContext into operations for the parts of a hero. A
 * player that mounts hands itself over with `setVideoPlayer`, and `playVideo` and `pauseVideo` do
 * nothing before that. Losing focus or reaching the end lets go of it again. The position travels
 * in `startFromSeconds`, so that the next player can resume where the last one stopped.
 */
import { useContext, useEffect, useMemo } from 'react';
import { isInternalLink } from '../../../../data/content/predicates';
import { type HeroPlayer, type HeroVideo, HeroVideoContext } from '../../../../ui/HeroVideoContext';

type AnimatedBackground = { entityId?: string | number; entityType?: string };

/**
 * `||` makes an id of 0 or an empty one count as no video.
 */
export const getAnimatedBackgroundId = (background?: {
  animatedBackground?: AnimatedBackground | null;
}) => background?.animatedBackground?.entityId || undefined;

/** Whether a hero's button leads to the video that plays behind it. */
export function checkButtonEqualAnimated(
  button: { link?: object } | null | undefined,
  id: string | number | undefined,
): boolean {
  if (!button) return false;
  const { link } = button;
  // The ids are compared strictly: '7' in the link doesn't match 7.
  const event = link && isInternalLink(link) ? (link.event as { id?: string | number }) : undefined;
  return event?.id === id;
}

/** A player that can play, before it does. */
type ReadyPlayer = {
  seekTo: (seconds: number) => void;
  setIsMuted: (isMuted: boolean) => void;
  play: () => void;
};

/** What may happen to the preview; each works on the state as it was drawn last. */
function createOperations(video: HeroVideo) {
  // These values are fixed when the operations are made, whereas `playerRef` is read at the time
  // of each call.
  const { hasAudio, isFullScreen, isVideoLoaded, playerRef, startFromSeconds } = video;
  const getCurrentTime = () => playerRef?.current?.getCurrentTime();
  const hold = (player: HeroPlayer | null) => {
    if (playerRef) playerRef.current = player;
  };
  const release = () => {
    video.setIsVideoLoaded(false);
    video.setIsAnimatedHeroReady(false);
    hold(null);
  };
  // Nothing is left to fill the screen.
  const showPicture = () => {
    video.setIsFullScreen(false);
    video.setImageOnly(true);
  };
  return {
    onFocusChange(isFocused: boolean) {
      // In full screen, focus leaves the hero's buttons, and that must not release the player.
      if (isFullScreen) return;
      if (!isFocused) {
        // The position has to be read before `release` empties the ref, or it would be undefined.
        video.setStartFromSeconds(getCurrentTime());
        release();
      }
      video.setHideVideo(!isFocused);
      video.setIsHeroFocused(isFocused);
      video.setImageOnly(false);
    },
    onSlideChange() {
      video.setImageOnly(false);
      // Without a loaded video the stored position stays. With one, the next slide starts from 0.
      if (!isVideoLoaded) return;
      video.setStartFromSeconds(0);
      video.setIsVideoLoaded(false);
      video.setIsAnimatedHeroReady(false);
    },
    setVideoPlayer(player: HeroPlayer) {
      // Only a preview without audio is muted here; in full screen the sound is on even when
      // `hasAudio` is false.
      player.player.setIsMuted(!isFullScreen && !hasAudio);
      hold(player);
      video.setIsVideoLoaded(true);
    },
    onPlayerReady(player: ReadyPlayer) {
      // Seeking comes before playing, so playback begins at the stored position. Zero or undefined
      // needs no seek.
      if (startFromSeconds) player.seekTo(startFromSeconds);
      player.setIsMuted(!hasAudio);
      player.play();
    },
    playVideo() {
      const player = playerRef?.current;
      if (isVideoLoaded && player && !player.player.getIsPlaying()) player.play();
    },
    pauseVideo() {
      if (isVideoLoaded) playerRef?.current?.pause();
    },
    setFullScreen() {
      video.setIsFullScreen(true);
      video.setStartFromSeconds(getCurrentTime());
    },
    onPlayerExit() {
      video.setIsFullScreen(false);
      video.setStartFromSeconds(getCurrentTime());
    },
    toggleFullScreen(onLeave?: (buttonIndex: number) => void) {
      // `isFullScreen` below still holds the value from before the flip. Entering at 12 seconds
      // stores 12; leaving calls `onLeave` with button 0 and stores 0.
      video.setIsFullScreen((was) => !was);
      if (isFullScreen) onLeave?.(0);
      video.setStartFromSeconds(isFullScreen ? 0 : getCurrentTime());
    },
    onVideoEnds() {
      release();
      showPicture();
      video.setStartFromSeconds(0);
    },
    setIsError: showPicture,
    setImageOnly: video.setImageOnly,
    setIsAnimatedHeroReady: video.setIsAnimatedHeroReady,
  };
}

/** The preview behind a hero, for everyone who takes part in it. */
export function useHeroVideoBackground(animatedBackground?: AnimatedBackground | null) {
  const video = useContext(HeroVideoContext);
  // The operations are made anew with each context value, so a timer or effect that outlives a
  // render should reach them through a ref, as `useVideoReveal` does.
  const operations = useMemo(() => createOperations(video), [video]);
  const { hideVideo, isFullScreen, isHeroFocused } = video;
  const { setHideVideo, setIsAnimatedHeroReady, setIsVideoLoaded } = video;

  // Full screen and back, the video gets a new player.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs at each change of the view
  useEffect(() => {
    // Also runs when a component that uses this hook mounts, not only when the view changes.
    setIsVideoLoaded(false);
    setIsAnimatedHeroReady(false);
  }, [isFullScreen, setIsVideoLoaded, setIsAnimatedHeroReady]);

  useEffect(() => {
    // Takes effect only for callers that pass a background.
    if (hideVideo && isHeroFocused && animatedBackground) setHideVideo(false);
  }, [hideVideo, isHeroFocused, animatedBackground, setHideVideo]);

  // `isPlayerRef` is read while rendering. Changing the ref draws nothing by itself, so it relies
  // on the state setters called along with it.
  return {
    ...operations,
    hideVideo,
    isAnimatedHeroReady: video.isAnimatedHeroReady,
    isFullScreen,
    isImageOnly: video.isImageOnly,
    isPlayerRef: Boolean(video.playerRef?.current),
    isVideoBackground: video.isVideoBackground,
    isVideoLoaded: video.isVideoLoaded,
    startFromSeconds: video.startFromSeconds,
  };
}
