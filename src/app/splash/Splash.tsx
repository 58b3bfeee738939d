/*
 * Fills the screen with a tenant's animation or still picture during the start and ends it through
 * SPLASH_ANIMATION_ENDED_EVENT. The animation record is taken from animatedSplashJsonRef if it is
 * there at mount; otherwise devices that are not web based fetch it once. A playable record goes
 * to the lazily loaded player, inside a boundary that falls back to the still picture. Wherever
 * the still picture is the outcome, a timer of STATIC_SPLASH_IN_MS has to emit the event, since
 * the picture itself tells nobody that it is done.
 */
import { Component, lazy, type ReactNode, Suspense, useEffect, useState } from 'react';
import { DeviceEventEmitter, ImageBackground, StyleSheet, View } from 'react-native';
import { sendError } from '../../core/log/crashReporting';
import { Platform } from '../../core/platform/Platform';
import { AvailabilityState } from '../../core/realm/enums';
import { useRealmSettings } from '../../core/realm/settingsContext';
import { removeNode } from '../../device/page';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { Styles } from '../../theme/styles';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import { getSourceImage } from '../../ui/cardImages';
import { Loader } from '../../ui/components/Loader';
import { fetchAnimatedSplashURL } from './fetchAnimatedSplash';
import {
  type AnimationRecord,
  animatedSplashJsonRef,
  isAnimatedSplashSupportedByDevice,
  SPLASH_ANIMATION_ENDED_EVENT,
} from './splashConstants';

const STATIC_SPLASH_IN_MS = 1000;
/**
 * Stands in when op gives no length. A record with op 60 and fr 60 lasts 60 / 60 * 1000 = 1000 ms;
 * without op the sum is 0, which is falsy, so this value is taken.
 */
const DEFAULT_ANIMATION_IN_MS = 2000;

/**
 * React's lazy wants a module with a default export, so the named one is wrapped. The import
 * starts when the player is first rendered, and if it fails the error surfaces in rendering, where
 * AnimationBoundary catches it.
 */
const AnimatedSplash = lazy(async () => ({
  default: (await import('./AnimatedSplash')).AnimatedSplash,
}));

const endSplash = () => DeviceEventEmitter.emit(SPLASH_ANIMATION_ENDED_EVENT, []);

function StaticSplash() {
  const { settings } = useRealmSettings();
  return (
    <ImageBackground
      source={getSourceImage(settings?.SPLASH_SCREEN)}
      resizeMode="cover"
      style={styles.image}
    >
      <View style={styles.loader}>
        <Loader />
      </View>
    </ImageBackground>
  );
}

/** An animation that fails to load or to draw gives way to the still picture, which ends in time. */
class AnimationBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });
  /**
   * For a playable record the effects in Splash start no timer, so after a failure this one has to
   * end the splash.
   */
  override componentDidCatch(error: Error) {
    sendError(error);
    setTimeout(endSplash, STATIC_SPLASH_IN_MS);
  }
  override render() {
    return this.state.hasFailed ? <StaticSplash /> : this.props.children;
  }
}

/** A record without a frame rate can't be played, and would never end. */
const isPlayable = (record: AnimationRecord | null) => Boolean(record?.fr);

/** The tenant's picture or animation while the app gets ready. */
export function Splash() {
  const { settings } = useRealmSettings();
  const isAnimated =
    isAnimatedSplashSupportedByDevice &&
    settings?.ANIMATED_SPLASH_SCREEN_STATUS === AvailabilityState.ENABLED;
  const [source, setSource] = useState(animatedSplashJsonRef.current);
  // True only when there is something to wait for. On the web a missing record is not fetched, and
  // the still picture shows at once.
  const [isFetching, setIsFetching] = useState(isAnimated && !Platform.isWebBased && !source);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the opening begins once
  useEffect(() => {
    const endSoon = () => setTimeout(endSplash, STATIC_SPLASH_IN_MS);
    if (!isFetching) {
      // A playable record gets no timer here, or the event would come after one second whatever
      // the animation's length.
      if (!isAnimated || !isPlayable(source)) endSoon();
      return;
    }
    // An undefined path selects the default address. A failed or aborted fetch resolves to null,
    // so it too reaches endSoon; until then the container stays empty.
    fetchAnimatedSplashURL(settings?.ANIMATED_SPLASH_SCREEN_PATH).then((record) => {
      setIsFetching(false);
      if (isPlayable(record)) setSource(record);
      else endSoon();
    });
  }, []);

  const isPlaying = isAnimated && isPlayable(source);
  useEffect(() => {
    // The node goes only once an animation is about to play; with a still picture it is left in
    // place.
    if (Platform.isWebBased && isPlaying) removeNode('staticSplash');
  }, [isPlaying]);

  return (
    <ScreenContainer screenName={STACK_NAMES.Splash} focusable={false}>
      <View style={styles.container} testID={GENERIC_TEST_ID.SPLASH}>
        {isPlaying && source ? (
          <AnimationBoundary>
            <Suspense>
              <AnimatedSplash
                source={source}
                duration={((source.op ?? 0) / (source.fr ?? 1)) * 1000 || DEFAULT_ANIMATION_IN_MS}
              />
            </Suspense>
          </AnimationBoundary>
        ) : (
          !isFetching && <StaticSplash />
        )}
      </View>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  container: {
    flex: 1,
    height: Styles.DEVICE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'transparent',
  },
  image: { width: Styles.DEVICE_WIDTH, height: Styles.DEVICE_HEIGHT },
  loader: { position: 'absolute', top: '75%', alignSelf: 'center' },
});
