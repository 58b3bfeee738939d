import { useEffect, useRef, useState } from 'react';
import { EContentType } from '../../../../data/content/enums';
import { ANIMATION_LENGTH, PLAYBACK_DELAY, PLAYBACK_LIMIT } from '../heroConstants';
import type { useHeroVideoBackground } from './useHeroVideoBackground';

type Hero = ReturnType<typeof useHeroVideoBackground>;

/** Lets the preview play once the viewer has rested on the hero, and tells when it is to be seen. */
export function useVideoReveal(hero: Hero) {
  const { isAnimatedHeroReady, isFullScreen, isVideoLoaded, isPlayerRef } = hero;
  const latest = useRef(hero);
  latest.current = hero;
  const [isShown, setIsShown] = useState(false);
  const [hasRested, setHasRested] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: any change of the player is a new start
  useEffect(() => {
    const { playVideo, pauseVideo, setIsAnimatedHeroReady } = latest.current;
    if (isAnimatedHeroReady) return undefined;
    if (isFullScreen) {
      setIsAnimatedHeroReady(true);
      setIsShown(true);
      return undefined;
    }
    // Back from full screen there is a new player.
    setIsShown(false);
    if (isVideoLoaded && isPlayerRef) {
      if (hasRested) {
        playVideo();
        setIsAnimatedHeroReady(true);
        // Under the black of the fade.
        setTimeout(() => setIsShown(true), ANIMATION_LENGTH / 2);
      } else pauseVideo();
    }
    const timer = setTimeout(() => setHasRested(true), PLAYBACK_DELAY);
    return () => clearTimeout(timer);
  }, [isAnimatedHeroReady, isFullScreen, isShown, hasRested, isVideoLoaded, isPlayerRef]);

  return isShown;
}

/** A preview does not go on for ever: it fills the screen, where a button leads there, or goes. */
export function useVideoLimit(hero: Hero, entityType: string, isFullScreenAllowed: boolean) {
  const { isAnimatedHeroReady, isFullScreen, isPlayerRef } = hero;
  const latest = useRef(hero);
  latest.current = hero;
  const isEndless = entityType === EContentType.LIVE && !isFullScreenAllowed;
  const isLimited = !isEndless && isAnimatedHeroReady && !isFullScreen && isPlayerRef;
  useEffect(() => {
    if (!isLimited) return undefined;
    const timer = setTimeout(() => {
      if (isFullScreenAllowed) latest.current.setFullScreen();
      else latest.current.setImageOnly(true);
    }, PLAYBACK_LIMIT);
    return () => clearTimeout(timer);
  }, [isLimited, isFullScreenAllowed]);
}
