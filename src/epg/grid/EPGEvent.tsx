/*
 * Draws a programme's cell: its title and time, a mark if it can be played, and under focus also
 * its picture and description. A programme without an episode text gets ProgrammesMissing instead.
 * Focus comes in from the caller as isFocused, which changes the look and has the label spoken.
 * Whether the programme is on now comes from useIsLiveNow, and that one answer drives the
 * background, the play mark and the live badge.
 */
import { memo, useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { $realm } from '../../core/realm';
import type { EPGProgrammeItem } from '../../data/guide/types';
import { TextToSpeech } from '../../focus/textToSpeech';
import { getFromDateFN } from '../../i18n/dates';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Text } from '../../ui/components/Text';
import { useIsLiveNow } from '../../ui/useIsLiveNow';
import { LiveBadge } from '../cards/LiveBadge';
import { EPG_CHANNEL_HEIGHT } from '../epgConstants';
import { getAccessibilityLabel, getCardWidth, isProgrammePlayable } from '../epgTimeUtils';
import { ProgrammesMissing } from './ProgrammesMissing';

/**
 * Hours run to 23 and have no leading zero, as in 9:05.
 */
const TIME_PATTERN = 'H:mm';

/**
 * `live` is left out because the caller passes it as isLiveContent, which keeps it apart from
 * isLiveNow, the answer of the clock.
 */
type Props = Omit<EPGProgrammeItem, 'live'> & {
  bucketId: string;
  /**
   * Brings the LiveBadge as long as the end has not passed, and only while the cell has no focus.
   * What is on now may lack this mark, and what has it may be yet to start.
   */
  isLiveContent: boolean;
  isFocused: boolean;
  visibleTimeRange: [start: string, end: string];
};

/** Tells what a press does: join what is on, or watch from its beginning what has been on. */
const PlayMark = ({ isLiveNow }: { isLiveNow: boolean }) =>
  isLiveNow ? (
    <View style={[styles.chip, styles.liveChip]}>
      <Icon name={IconName.PLAY} width={em(0.5)} height={em(0.5)} fill={theme.DARK_GREY_COLOR} />
    </View>
  ) : (
    <View
      style={[
        styles.chip,
        styles.startChip,
        { backgroundColor: theme.PRIMARY_COLOR, borderColor: theme.PRIMARY_COLOR },
      ]}
    >
      <Icon
        name={IconName.PLAY_BEGINNING}
        width={Styles.FONT_SIZE_SMALLER}
        height={Styles.FONT_SIZE_SMALLER}
        fill={theme.WHITE_COLOR}
      />
    </View>
  );

/** A programme, as wide as the part of it that is in sight. */
export const EPGEvent = memo(function EPGEvent(props: Props) {
  const { id, episode, description, startDate, endDate, thumbnailUrl } = props;
  const { bucketId, isLiveContent, isFocused, visibleTimeRange } = props;
  const isLiveNow = useIsLiveNow(startDate, endDate);
  // Reads like "20:15 - 21:00", and serves both the text in the cell and the spoken label.
  const time = `${getFromDateFN(startDate, TIME_PATTERN)} - ${getFromDateFN(endDate, TIME_PATTERN)}`;
  // Only the part inside visibleTimeRange counts. The spacer comes off twice, once for each side,
  // so the cell is narrower than its hours and neighbours do not touch.
  const width = getCardWidth(startDate, endDate, visibleTimeRange) - 2 * Styles.FOCUS_SPACER;
  // With the flag off, only what is on air gets the mark. With it on, isProgrammePlayable may also
  // admit programmes by their start.
  const isPlayable =
    isLiveNow || ($realm.isEpgPlaybackContentStatusEnabled && isProgrammePlayable(startDate));

  const label = getAccessibilityLabel(episode, time);
  // Runs when the cell gains focus, or when its label changes while it has it. Cancelling first
  // keeps a quick move along the row from queueing a label for each cell passed. Losing focus does
  // not cut the speech off; the next cell to speak does.
  useEffect(() => {
    if (!isFocused) return;
    TextToSpeech.cancel();
    TextToSpeech.speak(label);
  }, [isFocused, label]);

  // Left off under focus, when the picture, if there is one, and the white frame set the cell
  // apart.
  const background = isLiveNow ? styles.onAir : styles.notOnAir;
  return (
    <View
      style={[styles.cell, { width }, !isFocused && background]}
      testID={`programme-item-${id}`}
    >
      {isFocused && thumbnailUrl ? (
        <>
          <Image
            source={{ uri: thumbnailUrl }}
            resizeMode="cover"
            style={[styles.picture, { width }]}
          />
          <View style={[styles.picture, styles.shade, { width }]} />
        </>
      ) : null}
      <View
        style={[
          styles.inner,
          { width: width - Styles.BORDER },
          isFocused && styles.focused,
          !episode && styles.empty,
          !episode && isFocused && styles.bright,
        ]}
      >
        {episode ? (
          <>
            <Text numberOfLines={1} style={styles.title}>
              {episode}
            </Text>
            <View style={styles.timeRow}>
              {isPlayable && <PlayMark isLiveNow={isLiveNow} />}
              <Text numberOfLines={1} style={styles.time}>
                {time}
              </Text>
            </View>
            {isFocused && (
              <Text numberOfLines={2} style={styles.description}>
                {description}
              </Text>
            )}
          </>
        ) : (
          <ProgrammesMissing bucketId={bucketId} />
        )}
      </View>
      {isLiveContent && endDate >= Date.now() && !isFocused && <LiveBadge isLiveNow={isLiveNow} />}
    </View>
  );
});

/**
 * Both chips have this border, the second in its own fill colour, so it adds to the size of each
 * alike.
 */
const chipBorder = em(0.05);

/**
 * `inner` has a transparent border even without focus, and `focused` changes only its colour, so
 * texts do not shift when the frame appears. `bright` must come after `empty` in the cell's style
 * list, as the later opacity wins and an empty cell is to be fully opaque under focus.
 */
const styles = StyleSheet.create({
  cell: {
    height: EPG_CHANNEL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Styles.BORDER_RADIUS,
  },
  onAir: { backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  notOnAir: { backgroundColor: 'rgba(255, 255, 255, 0.15)' },
  picture: { position: 'absolute', top: 0, start: 0, height: EPG_CHANNEL_HEIGHT },
  // Texts must be read on any picture.
  shade: { backgroundColor: theme.BLACK_TRANSLUCENT_DARK },
  inner: {
    height: EPG_CHANNEL_HEIGHT - Styles.BORDER,
    padding: Styles.GUTTER_SMALL + Styles.BORDER_SMALL,
    borderWidth: Styles.BORDER,
    borderColor: 'transparent',
    borderRadius: Styles.BORDER_RADIUS,
  },
  focused: { borderColor: theme.WHITE_COLOR },
  empty: { justifyContent: 'center', opacity: Styles.EPG_EVENT_OPACITY },
  bright: { opacity: 1 },
  title: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE,
  },
  timeRow: { flexDirection: 'row', alignItems: 'center', marginTop: Styles.GUTTER_SMALLER },
  time: {
    flexShrink: 1,
    marginTop: Styles.GUTTER_SMALLER,
    color: 'rgba(255, 255, 255, 0.6)',
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_SMALL,
  },
  description: {
    paddingTop: Styles.GUTTER_SMALLER,
    color: 'rgba(255, 255, 255, 0.6)',
    fontFamily: 'System',
    fontSize: Styles.FONT_SIZE_SMALL,
  },
  chip: {
    marginTop: Styles.GUTTER_SMALLER,
    marginEnd: Styles.GUTTER_SMALLER,
    borderWidth: chipBorder,
    borderRadius: Styles.GUTTER,
  },
  liveChip: {
    padding: Styles.BORDER_RADIUS,
    paddingEnd: Styles.BORDER,
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
    borderColor: 'rgba(128, 128, 128, 0.8)',
  },
  startChip: { padding: Styles.BORDER_SMALL, paddingBottom: Styles.BORDER },
});
