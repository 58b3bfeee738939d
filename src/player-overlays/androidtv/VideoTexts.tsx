/*
 * Lays out what is told about a video: title, description, date and place, an ultra HD mark, a
 * countdown and where to watch, with the caller's children last. The parent's flags and the data
 * decide which of these appear, and no state is held here. The same flags first pick the
 * accessibility names, so that title and description are named after the situation they are shown
 * in. Whether content is live is asked again before its date, countdown or broadcasters are used,
 * as the flags alone do not settle it.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isContentLive, isContentUltraHd } from '../../data/content/predicates';
import type { SessionVideo } from '../../data/playback/video/types';
import { FORMAT_KEYS, getLocalisedDateTime, getLocalisedTime } from '../../i18n/dates';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import { Styles } from '../../theme/styles';
import { AccessibilityLabels } from '../../ui/components/accessibilityLabels';
import { Countdown } from '../../ui/components/Countdown';
import { Text } from '../../ui/components/Text';
import { BroadcasterPosition, WhereToWatch } from '../../ui/components/WhereToWatch';

/**
 * A longer description is cut off here, so that it cannot push the date, the countdown and the
 * buttons down without limit.
 */
const DESCRIPTION_LINES = 8;

/** The share of the screen's width that texts beside a picture take. */
const COLUMN_SHARE = '47.5%';

type Props = {
  data: SessionVideo;
  /**
   * Owned by the parent, which can fade the whole block through this value without rendering it
   * again.
   */
  opacity: Animated.Value;
  isCentred: boolean;
  /**
   * Adds the date and place and makes the description smaller. The countdown does not depend on
   * it.
   */
  isUpcoming: boolean;
  /**
   * Changes the accessibility names alone, and only while neither hasCountdown nor isBlocked is
   * set.
   */
  isPaused: boolean;
  /**
   * Adds the broadcasters; content that is not live gives an empty list of them.
   */
  isBlocked: boolean;
  /**
   * The countdown also needs live content, but the accessibility names change with this flag for
   * any content.
   */
  hasCountdown: boolean;
  onCountdownEnd: () => void;
  children?: ReactNode;
};

/** When and where an event takes place. */
function EventDate({ data }: { data: SessionVideo }) {
  // An upcoming item without a start date shows no place either, since everything below hangs on
  // the date.
  if (!isContentLive(data) || !data.startDate) return null;
  const { location, startDate } = data;
  // Shared by both layouts below. Without a location the icon goes too, so it never stands without
  // words.
  const place = location ? (
    <View style={styles.place}>
      <Icon name={IconName.LOCATION} width={Styles.ICON_SIZE} height={Styles.ICON_SIZE} />
      <Text accessibilityLabel={AccessibilityLabels.UPCOMING_PAGE_LOCATION}>{location}</Text>
    </View>
  ) : null;
  // An event with sub-events has its date in one text above the place. An empty list has length 0
  // and falls through to the row below.
  if (data.subEvents?.length) {
    const date = getLocalisedDateTime(startDate, {
      hideYear: true,
      dateFormat: FORMAT_KEYS.upcomingEvent,
    });
    return (
      <View style={styles.block}>
        <Text>{date.toUpperCase()}</Text>
        {place}
      </View>
    );
  }
  // Time and date are separate texts here, so that each has its own accessibility name; the dates
  // style puts them in one row with the place.
  return (
    <View style={[styles.block, styles.dates]}>
      <Text accessibilityLabel={AccessibilityLabels.UPCOMING_PAGE_TIME}>
        {getLocalisedTime(startDate).toUpperCase()}
      </Text>
      <Text accessibilityLabel={AccessibilityLabels.UPCOMING_PAGE_DATE}>
        {getLocalisedDateTime(startDate, { hideYear: true })}
      </Text>
      {place}
    </View>
  );
}

/**
 * Gives a pair in fixed order, title before description, which VideoTexts takes apart by position.
 */
function getSpokenNames({ hasCountdown, isBlocked, isPaused }: Props) {
  // Asked before isPaused, so a video that is both blocked and paused gets the upcoming names.
  if (hasCountdown || isBlocked) {
    return [AccessibilityLabels.UPCOMING_PAGE_TITLE, AccessibilityLabels.UPCOMING_TEXT];
  }
  return isPaused
    ? [AccessibilityLabels.PAUSED_VIDEO_TITLE, AccessibilityLabels.PAUSED_VIDEO_TEXT]
    : [
        AccessibilityLabels.VIDEO_DESCRIPTION_PAGE_TITLE,
        AccessibilityLabels.VIDEO_DESCRIPTION_TEXT,
      ];
}

/** All that is said about an item, with its buttons below. */
export function VideoTexts(props: Props) {
  const { data, isCentred, isUpcoming, isBlocked, hasCountdown } = props;
  const [titleName, descriptionName] = getSpokenNames(props);
  // Centring the boxes does not centre wrapped lines inside them, so the texts need an alignment
  // of their own.
  const align = isCentred ? styles.centredText : undefined;
  return (
    <View style={isCentred ? styles.wholeWidth : styles.column}>
      <Animated.View
        style={[styles.content, isCentred && styles.centred, { opacity: props.opacity }]}
      >
        <Text heading accessibilityLabel={titleName} style={align}>
          {data.title}
        </Text>
        {data.description ? (
          <Text
            numberOfLines={DESCRIPTION_LINES}
            accessibilityLabel={descriptionName}
            style={[styles.description, isUpcoming && styles.small, align]}
          >
            {data.description}
          </Text>
        ) : null}
        {isUpcoming && <EventDate data={data} />}
        {isContentUltraHd(data) && (
          <View style={styles.mark}>
            <Icon
              name={IconName.FOUR_K}
              width={Styles.ICON_SIZE_BIG}
              height={Styles.ICON_SIZE_BIG}
            />
          </View>
        )}
        {hasCountdown && isContentLive(data) && (
          <Countdown
            startDate={Number(data.startDate)}
            onCountdownEnd={props.onCountdownEnd}
            containerStyle={isCentred && styles.centred}
          />
        )}
        {isBlocked && (
          <WhereToWatch
            position={BroadcasterPosition.HORIZONTAL}
            localBroadcasters={isContentLive(data) ? data.localBroadcasters : []}
            imageWidth={Styles.LOGO_WIDTH}
            wrapperStyle={styles.block}
          />
        )}
        {props.children}
      </Animated.View>
    </View>
  );
}

/**
 * Content takes 90% of a column of 47.5%, which leaves the texts about 42.75% of the parent's
 * width. The column aligns to its end, so the free tenth lies at the start side; when centred, it
 * is split between both sides.
 */
const styles = StyleSheet.create({
  // Its free tenth keeps the texts off the edge, which televisions cut off.
  column: { width: COLUMN_SHARE, alignItems: 'flex-end' },
  wholeWidth: { width: '100%', alignItems: 'center' },
  content: { width: '90%', alignItems: 'flex-start' },
  centred: { alignItems: 'center' },
  centredText: { textAlign: 'center' },
  description: { marginTop: Styles.GUTTER },
  mark: { marginTop: Styles.GUTTER_SMALL },
  small: { fontSize: Styles.FONT_SIZE_SMALL },
  block: { marginVertical: Styles.GUTTER },
  dates: { flexDirection: 'row', columnGap: Styles.GUTTER_BIG },
  place: { flexDirection: 'row', alignItems: 'center', columnGap: Styles.GUTTER_SMALLER },
});
