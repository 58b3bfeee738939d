/*
 * Draws a teaser for the next item: picture, title and description near the bottom at the end
 * side, with a play button below them that counts down. The press and the end of the countdown
 * call the same onPress, so the caller cannot tell a viewer who acted from one who waited.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { FocusContainer } from '../focus/FocusContainer';
import { FocusKeys } from '../focus/focusKeys';
import { BUTTON_LABELS } from '../i18n/labelKeys';
import { IconName } from '../icons/IconName';
import type { NextOverlayProps } from '../playback/screen/types';
import { Color } from '../theme/Color';
import { getSourceImage } from '../theme/images';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { BackgroundColor } from '../ui/components/button/BaseButton';
import { LinearGradient } from '../ui/components/LinearGradient';
import { Loader } from '../ui/components/Loader';
import { Text } from '../ui/components/Text';
import { ButtonWithCountdown } from './ButtonWithCountdown';

const PICTURE_WIDTH = Math.round(Styles.CARD_WIDTH * 0.75);
/**
 * Taken from the rounded width at 16:9: a CARD_WIDTH of 400 would give a width of 300, and 300 * 9
 * / 16 = 168.75 becomes 169.
 */
const PICTURE_HEIGHT = Math.round((PICTURE_WIDTH * 9) / 16);
/**
 * Column and button share this width, so their edges line up. With a picture of 300 it is 720,
 * which leaves 420 less the gutter for the texts.
 */
const CONTENT_WIDTH = PICTURE_WIDTH * 2.4;

/** What comes next, near the end of an item; it begins by itself. */
export const TeaserOverlay = memo(function TeaserOverlay({ data, onPress }: NextOverlayProps) {
  // The button is not mounted until there is data, so the countdown cannot run out while the
  // loader shows.
  if (!data) return <Loader />;
  // With forceFocus and countdownEnabled together the button counts from its first render, without
  // waiting for a focus event.
  return (
    <FocusContainer isFocusBoundary>
      <View style={styles.layer}>
        <LinearGradient
          colors={Color.gradientFrom(theme.BLACK_COLOR, [0, 0.5, 0.8, 1, 1])}
          style={styles.gradient}
        />
        <View style={styles.content}>
          <View style={styles.item}>
            <Image source={getSourceImage(data.thumbnailUrl)} style={styles.picture} />
            <View style={styles.texts}>
              <Text subheading numberOfLines={2}>
                {data.title}
              </Text>
              <Text numberOfLines={4}>{data.description}</Text>
            </View>
          </View>
          <ButtonWithCountdown
            forceFocus
            focusKey={`TEASE_OVERLAY-${FocusKeys.PLAY}`}
            backgroundColor={BackgroundColor.TRANSLUCENT}
            disableZoom
            fill
            icon={IconName.PLAY}
            iconWidth={Styles.ICON_SIZE_BIG}
            iconHeight={Styles.ICON_SIZE_BIG}
            iconFocusedColor={theme.BLACK_COLOR}
            justifyPosition="alignCenter"
            size="small"
            label={BUTTON_LABELS.PLAY}
            countdownEnabled
            onPress={onPress}
            onCountdownComplete={onPress}
            style={styles.button}
            textStyle={styles.buttonText}
          >
            <View style={styles.buttonGround} />
          </ButtonWithCountdown>
        </View>
      </View>
    </FocusContainer>
  );
});

/**
 * The button's ground and the bar that fills it share zIndex -1, which keeps both behind the
 * label. The bar comes later among the children and so covers the ground as it grows. The button's
 * own opacity applies on top: the ground shows at 0.7 * 0.8 = 0.56, the bar at 0.8, and that
 * difference makes the progress visible.
 */
const styles = StyleSheet.create({
  layer: { width: Styles.DEVICE_WIDTH, height: Styles.DEVICE_HEIGHT },
  gradient: { position: 'absolute', start: 0, end: 0, bottom: 0, height: '50%' },
  content: {
    position: 'absolute',
    end: Styles.GUTTER_BIGGER,
    bottom: Styles.GUTTER_BIGGER,
    width: CONTENT_WIDTH,
  },
  item: { flexDirection: 'row', marginBottom: Styles.GUTTER },
  picture: { width: PICTURE_WIDTH, height: PICTURE_HEIGHT },
  texts: { flex: 1, marginStart: Styles.GUTTER },
  button: { width: CONTENT_WIDTH, opacity: 0.8 },
  // Bright enough for black words, and darker than what fills it.
  buttonGround: {
    ...StyleSheet.absoluteFill,
    zIndex: -1,
    opacity: 0.7,
    backgroundColor: theme.WHITE_COLOR,
  },
  buttonText: {
    color: theme.BLACK_COLOR,
    textAlign: 'center',
    textTransform: theme.TEXT_TRANSFORM,
  },
});
