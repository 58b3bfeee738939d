/*
 * Renders a hero's video player through a portal, either into an element that this component draws
 * itself or, in full screen, without a target id. The portal waits until that element is found in
 * the page. Playback state comes from the hero hook, useVideoReveal decides when the picture
 * becomes visible, and useVideoLimit ends a preview that has run long enough.
 */
import isEqual from 'fast-deep-equal';
import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { captureMessage } from '../../../../core/log/crashReporting';
import { hasPageElement, PagePortal } from '../../../../device/PagePortal';
import { currentFocusKeyRef, setFocusRef } from '../../../../focus/state';
import { Styles } from '../../../../theme/styles';
import { theme } from '../../../../theme/theme';
import { VideoPage } from '../../../player/web/VideoPage';
import { ANIMATION_LENGTH, PORTAL_ID } from '../heroConstants';
import type { VideoBackgroundProps } from '../heroTypes';
import { OverlayFadeView } from './OverlayFadeView';
import { useHeroVideoBackground } from './useHeroVideoBackground';
import { useVideoLimit, useVideoReveal } from './useVideoReveal';

const SEARCH_IN_MS = 100;

/** True once the page holds the element. */
function useHasElement(id: string) {
  const [isFound, setIsFound] = useState(false);
  useEffect(() => {
    const search = () => {
      // The interval must exist before the direct call to `search`, because a hit clears `timer`
      // at once.
      if (!hasPageElement(id)) return;
      setIsFound(true);
      clearInterval(timer);
    };
    const timer = setInterval(search, SEARCH_IN_MS);
    search();
    return () => clearInterval(timer);
  }, [id]);
  return isFound;
}

/** After full screen, however it ends, the button that led there has focus again. */
function useFocusReturn(isFullScreen: boolean) {
  const opener = useRef<string>(undefined);
  // Taken while rendering, before the full-screen view can move focus. `??=` keeps this first key
  // through later renders, when the focused key may be another one.
  if (isFullScreen) opener.current ??= currentFocusKeyRef.current ?? undefined;
  useEffect(() => {
    if (!isFullScreen) return undefined;
    // This cleanup runs both on leaving full screen and on unmounting. Clearing the key lets the
    // next full screen record its own opener.
    return () => {
      if (opener.current) setFocusRef?.(opener.current);
      opener.current = undefined;
    };
  }, [isFullScreen]);
}

/** Plays what a hero promotes, in place of its picture, and over the whole screen when asked to. */
export const VideoBackground = memo(function VideoBackground(props: VideoBackgroundProps) {
  // Props are compared by value, so equal objects made anew cause no render, while changes in the
  // hero context still do.
  const { entityId, entityType, width, height, isFullScreenAllowed = false } = props;
  const hero = useHeroVideoBackground();
  const { isFullScreen } = hero;
  // Until this is true the wrapper is transparent but mounted, so the player can load unseen.
  const isShown = useVideoReveal(hero);
  useVideoLimit(hero, entityType, isFullScreenAllowed);
  const isFound = useHasElement(PORTAL_ID);
  useFocusReturn(isFullScreen);

  // `isFound` stays true once set, so the page is asked again at each render. Full screen doesn't
  // use the element and is left out.
  const isLost = isFound && !isFullScreen && !hasPageElement(PORTAL_ID);
  useEffect(() => {
    if (isLost) captureMessage(`Element with id ${PORTAL_ID} not found.`);
  }, [isLost]);

  // A size counts only when both numbers are nonzero, and `containerStyle` comes last so that it
  // wins.
  const container = [
    styles.container,
    width && height ? { width, height } : undefined,
    props.containerStyle,
  ];
  return (
    <>
      <OverlayFadeView
        startOpacity={0}
        midOpacity={1}
        endOpacity={0}
        duration={ANIMATION_LENGTH}
        isHidden={!hero.isAnimatedHeroReady}
        animationStyle={[container, styles.fade]}
        useNativeDriverOnAnimation={props.useNativeDriverOnAnimation}
      />
      <View nativeID={PORTAL_ID} />
      {isFound && (
        <PagePortal id={isFullScreen ? undefined : PORTAL_ID}>
          <View
            testID="VIDEO_WRAPPER"
            style={[
              styles.preview,
              isFullScreen ? styles.foregrounded : container,
              { opacity: isShown ? 1 : 0 },
            ]}
          >
            <VideoPage
              type={entityType}
              id={entityId}
              animatedHeroData={hero}
              showControlsOverlay={isFullScreen}
              isAnimatedHero={!isFullScreen}
              onVideoEnded={hero.onVideoEnds}
            />
          </View>
        </PagePortal>
      )}
    </>
  );
}, isEqual);

const styles = StyleSheet.create({
  container: { borderRadius: Styles.BORDER_RADIUS_BIG, overflow: 'hidden' },
  fade: { position: 'absolute' },
  preview: {
    ...StyleSheet.absoluteFill,
    width: '100%',
    height: '100%',
    zIndex: 1,
    backgroundColor: theme.BLACK_COLOR,
  },
  foregrounded: { zIndex: 10 },
});
