/*
 * Draws one row of the playlist's list: the video's picture at the start, and its title, duration
 * and description beside it. The list decides which card is focused and passes that in; CardFrame
 * shows it around the whole row, not just around the picture.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import type { ContentItem } from '../../data/content/types';
import { getDuration } from '../../i18n/dates';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { getBaseVideoCardProps } from '../../ui/cardImages';
import { CardFrame } from '../../ui/components/cards/FocusIndicator';
import { VideoCard } from '../../ui/components/cards/VideoCard';
import { Text } from '../../ui/components/Text';

type Props = { data: ContentItem; focused?: boolean };

/** A video of a collection: its picture, and beside it what it is about. */
export const PlaylistVideoCard = memo(function PlaylistVideoCard({ data, focused }: Props) {
  const { title, description, duration } = data;
  // The picture's card leaves out its own metadata and duration, since both would repeat the text
  // beside it. The duration is tested with a ternary because `0 && ...` would yield the number 0,
  // which React Native cannot render outside a Text.
  return (
    <CardFrame focused={focused}>
      <View style={styles.row}>
        <VideoCard
          {...getBaseVideoCardProps()}
          data={data}
          isMetadataHidden
          isDurationEnabled={false}
        />
        <View style={styles.details}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          {duration ? <Text style={styles.duration}>{getDuration(duration)}</Text> : null}
          <Text numberOfLines={2} style={styles.description}>
            {description}
          </Text>
        </View>
      </View>
    </CardFrame>
  );
});

/**
 * On tvOS the row fills the width its parent gives it. Elsewhere it takes 0.45 of the screen, so
 * 864 of 1920, unless the maximum content width less em(4) is smaller. The details take what the
 * picture leaves.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    backgroundColor: theme.TAB_NAV_COLOR,
    ...(Platform.isTVOS
      ? { width: '100%' }
      : { width: Styles.DEVICE_WIDTH * 0.45, maxWidth: Styles.CONTENT_MAX_WIDTH - em(4) }),
  },
  details: { flex: 1, padding: em(1) },
  title: {
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_BIG,
    fontFamily: theme.PRIMARY_FONT,
  },
  duration: {
    color: theme.TEXT_COLOR,
    fontSize: Styles.FONT_SIZE,
    fontFamily: theme.SECONDARY_FONT,
  },
  description: {
    color: theme.TEXT_COLOR,
    fontSize: Styles.FONT_SIZE,
    fontFamily: theme.TERTIARY_FONT,
  },
});
