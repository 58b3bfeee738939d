/*
 * Shows a title and a description in a translucent box and reads the description aloud. The box
 * takes the focus as it appears, so that OK reaches it and calls `close`, which the back key calls
 * too. Long texts are cut to two and five lines on screen, while speech gets the whole
 * description.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusableElement } from '../../focus/FocusableElement';
import { TextToSpeech } from '../../focus/textToSpeech';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import { Color } from '../../theme/Color';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Text } from '../components/Text';
import { useCloseOverlay } from './useCloseOverlay';
import type { OverlayNavigation } from './useOverlayBackKey';

type Payload = { title: string; description: string; navigation?: OverlayNavigation };

/** What the playing video is about, at the top of its picture, until the next OK or Back. */
export function VideoDescriptionOverlay({ payload }: { payload: Payload }) {
  const { title, description, navigation } = payload;
  const close = useCloseOverlay(navigation);
  // Runs when the overlay appears and again for a new description, cancelling first so that the
  // old text doesn't run on. On closing, `closeOverlay` stops the speech, not a clean-up here.
  useEffect(() => {
    TextToSpeech.cancel();
    TextToSpeech.speak(description);
  }, [description]);
  return (
    <FocusableElement
      forceFocus
      isFocusRestorable={false}
      onEnterPress={close}
      disableZoom
      style={styles.box}
    >
      {() => (
        <>
          <View style={styles.header}>
            <Text heading numberOfLines={2} style={styles.title}>
              {title}
            </Text>
            <Icon name={IconName.DESCRIPTION} />
          </View>
          <Text subheading numberOfLines={5}>
            {description}
          </Text>
        </>
      )}
    </FocusableElement>
  );
}

const BOX_Z_INDEX = 10_000;
/**
 * A lower limit only: the box grows with its text, as far as the line limits of title and
 * description let it.
 */
const LEAST_HEIGHT = 200;
/**
 * Goes into the background colour and not into the style's opacity, which would fade the texts as
 * well.
 */
const OPACITY = 0.65;

const styles = StyleSheet.create({
  box: {
    width: Styles.DEVICE_WIDTH * 0.6,
    minHeight: LEAST_HEIGHT,
    overflow: 'hidden',
    backgroundColor: Color.withOpacity(theme.BACKGROUND_COLOR, OPACITY),
    zIndex: BOX_Z_INDEX,
    paddingVertical: Styles.GUTTER,
    paddingHorizontal: Styles.GUTTER_BIGGER,
  },
  header: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  title: { flexShrink: 1 },
});
