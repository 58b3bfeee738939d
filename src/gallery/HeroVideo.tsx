/*
 * Shows the hero background video in a frame, with a button below that toggles full screen. The
 * outer component sets up the surroundings, a navigation context and the hero video context, and
 * marks the app as active in the store. The preview inside them leaves the frame empty and changes
 * the button's text when its hook reports that there is only an image.
 */
import { NavigationContext } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppLocusActions } from '../data/app/appLocus';
import { EContentType } from '../data/content/enums';
import { FocusableElement } from '../focus/FocusableElement';
import { useHeroVideoBackground } from '../screens/sections/heroes/video/useHeroVideoBackground';
import { VideoBackgroundWeb } from '../screens/sections/heroes/video/VideoBackgroundWeb';
import { getStore } from '../store';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { HeroVideoContextProvider } from '../ui/HeroVideoContext';
import { screenInFront } from './screenInFront';

const WIDTH = Styles.DEVICE_WIDTH * 0.7;
/**
 * Keeps the frame at 16:9: a device width of 1920 would give 1344 by 756.
 */
const HEIGHT = (WIDTH * 9) / 16;

/**
 * A component of its own, so that its hook is called below the providers and not beside them.
 */
function Preview() {
  const { isImageOnly, toggleFullScreen } = useHeroVideoBackground();
  return (
    <>
      <View style={styles.frame}>
        {!isImageOnly && (
          <VideoBackgroundWeb
            entityId={1003}
            entityType={EContentType.VOD}
            width={WIDTH}
            height={HEIGHT}
            isFullScreenAllowed
          />
        )}
      </View>
      <FocusableElement focusKey="HERO_VIDEO" forceFocus onEnterPress={() => toggleFullScreen()}>
        {(focused) => (
          <Text style={[styles.action, focused && styles.focused]}>
            {isImageOnly ? 'The picture alone' : 'Full screen'}
          </Text>
        )}
      </FocusableElement>
    </>
  );
}

/** What plays behind a hero of the web build, once its switch is on. */
export function HeroVideo() {
  // React runs the effects of children first, so the preview's own mount effects come before this
  // dispatch.
  useEffect(() => {
    getStore()?.dispatch(AppLocusActions.setAppLocus({ status: 'active' }));
  }, []);
  return (
    <NavigationContext.Provider value={screenInFront}>
      <HeroVideoContextProvider>
        <Preview />
      </HeroVideoContextProvider>
    </NavigationContext.Provider>
  );
}

const styles = StyleSheet.create({
  frame: { width: WIDTH, height: HEIGHT, backgroundColor: theme.DARK_GREY_COLOR },
  action: { padding: Styles.GUTTER_SMALL, color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE },
  focused: { color: theme.BLACK_COLOR, backgroundColor: theme.WHITE_COLOR },
});
