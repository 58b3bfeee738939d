/*
 * Fills the screen with a picture for a stream that has sound alone, and lays a darkened layer
 * with a microphone and a label over it while the controls are closed. Opening the controls takes
 * that layer away and leaves the picture.
 */
import { useMemo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { VIDEO_PLAYER_LABELS } from '../../i18n/labelKeys';
import { useLabels } from '../../i18n/useLabels';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { styles as shared } from './styles';

/**
 * Made once, outside the component, so the hook is given the same array on every render.
 */
const BADGE_LABELS = [VIDEO_PLAYER_LABELS.AUDIO_ONLY_BADGE] as const;

/**
 * One number sets both the icon and the letters, so they grow and shrink together.
 */
function AudioOnlyBadge({ size }: { size: number }) {
  const labels = useLabels(BADGE_LABELS);
  return (
    <>
      <Icon name={IconName.MICROPHONE} width={size} height={size} />
      <Text style={[styles.label, { fontSize: size }]}>
        {labels[VIDEO_PLAYER_LABELS.AUDIO_ONLY_BADGE].value}
      </Text>
    </>
  );
}

type Props = { backgroundImage?: string; isControlsOpen: boolean };

/** What there is to see where there is only something to hear. */
export function AudioOnlyBackground({ backgroundImage, isControlsOpen }: Props) {
  // Worked out again just when the address of the picture changes. Opening and closing the
  // controls hands the image the same source object.
  const source = useMemo(
    () => getSourceImage(backgroundImage, Styles.DEVICE_WIDTH, Styles.DEVICE_HEIGHT),
    [backgroundImage],
  );
  return (
    <>
      <Image source={source} style={shared.screen} />
      {!isControlsOpen && (
        <View style={[shared.screen, styles.above]}>
          <View style={[shared.screen, styles.shade]} />
          <AudioOnlyBadge size={Styles.ICON_SIZE_XLARGE} />
        </View>
      )}
    </>
  );
}

/**
 * The shade is a view of its own beside the badge, since opacity on a parent would make the icon
 * and the words fade with it.
 */
const styles = StyleSheet.create({
  above: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: Styles.GUTTER_SMALL,
  },
  shade: { backgroundColor: theme.BLACK_COLOR, opacity: 0.25 },
  label: { color: theme.WHITE_COLOR, fontFamily: theme.PRIMARY_FONT },
});
