/*
 * Draws one row of the guest schedule: a picture with a countdown over it, and the title and date
 * beside it. The card keeps no state of its own; the list tells it whether it has focus and
 * whether to show the countdown without it. For a geoblocked event, a line below the row names the
 * broadcasters or says that there are none.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { AccessTypes } from '../../data/content/enums';
import type { ContentItem } from '../../data/content/types';
import { getDateTimeLong, getTimezoneOffsetInMs } from '../../i18n/dates';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Countdown } from '../../ui/components/Countdown';
import { LinearGradient } from '../../ui/components/LinearGradient';
import { Text } from '../../ui/components/Text';
import { WhereToWatch } from '../../ui/components/WhereToWatch';

/**
 * Kept outside the component, so the countdown gets the same object at each render.
 */
const UNIT_LABELS = { days: 'd', hours: 'h', minutes: 'm', seconds: 's' };

/**
 * Picks just the fields that are drawn. `showCountdown` is apart from `focused` because one card
 * goes on counting down after focus has left the list, without the look of a focused card.
 */
type Props = Pick<
  ContentItem,
  'title' | 'startDate' | 'thumbnailUrl' | 'accessLevel' | 'localBroadcasters'
> & {
  focused: boolean;
  showCountdown: boolean;
};

/** Who shows the event where we may not, or that nobody does. */
function Broadcasters({ localBroadcasters }: Pick<Props, 'localBroadcasters'>) {
  // A missing list and an empty one are treated alike: `?.length` gives undefined or 0, and both
  // lead to the notice.
  const { translate } = useTranslate();
  return (
    <View style={styles.broadcasters}>
      {localBroadcasters?.length ? (
        <WhereToWatch localBroadcasters={localBroadcasters} />
      ) : (
        <Text style={styles.notAvailable}>{translate(TRANSLATION_LABELS.WTW_NOT_AVAILABLE)}</Text>
      )}
    </View>
  );
}

/** One event to come: when it starts, and where it can be seen. */
export function GuestEventCard(props: Props) {
  // Without a start date the event counts as starting at 0, the epoch, so the date and the
  // countdown still get a number. The default replaces undefined but not null.
  const { title, startDate = 0, thumbnailUrl, focused } = props;
  // The date is in words too, and changes with their language.
  useTranslate();
  const date = getDateTimeLong(startDate, Platform.lang, getTimezoneOffsetInMs());
  // Within the picture the order of the children is the order of the layers: image, gradient, then
  // countdown, which stays legible on top. `new Date(startDate).valueOf()` turns a date string
  // into milliseconds and leaves a number as it is, so 5000 stays 5000.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={[styles.picture, focused && styles.pictureFocused]}>
          <Image source={{ uri: thumbnailUrl }} style={StyleSheet.absoluteFill} />
          <LinearGradient colors={theme.BLACK_GRADIENT} style={StyleSheet.absoluteFill} />
          {(focused || props.showCountdown) && (
            <Countdown
              startDate={new Date(startDate).valueOf()}
              customLabels={UNIT_LABELS}
              shouldExcludeSuffix
              showHeading={false}
              containerStyle={styles.countdown}
              timeBoxMarginRight={Styles.GUTTER_SMALL}
              digitTextStyle={styles.countdownText}
              unitTextStyle={styles.countdownText}
            />
          )}
        </View>
        <View style={styles.texts}>
          <Text numberOfLines={2} style={[styles.title, focused && styles.titleFocused]}>
            {title}
          </Text>
          <Text style={[styles.date, focused && styles.dateFocused]}>{date}</Text>
        </View>
      </View>
      {props.accessLevel === AccessTypes.GEOBLOCKED && (
        <Broadcasters localBroadcasters={props.localBroadcasters} />
      )}
    </View>
  );
}

/**
 * The focused variants come second in their style arrays and override just what they name. A
 * focused picture thus changes size and gains a border but keeps its rounded corners, to which
 * `overflow: 'hidden'` clips the image and the gradient. The countdown is positioned absolutely,
 * so its coming and going doesn't move anything else.
 */
const styles = StyleSheet.create({
  card: { width: Styles.GUEST_SCHEDULE_CARD_WIDTH },
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: {
    width: Styles.GUEST_SCHEDULE_CARD_IMAGE_WIDTH,
    height: Styles.GUEST_SCHEDULE_CARD_IMAGE_HEIGHT,
    borderRadius: Styles.BORDER_RADIUS_LARGE,
    overflow: 'hidden',
  },
  pictureFocused: {
    width: Styles.GUEST_SCHEDULE_CARD_IMAGE_WIDTH_FOCUSED,
    height: Styles.GUEST_SCHEDULE_CARD_IMAGE_HEIGHT_FOCUSED,
    borderWidth: Styles.BORDER,
    borderColor: theme.WHITE_COLOR,
  },
  countdown: { position: 'absolute', bottom: Styles.GUTTER, alignSelf: 'center' },
  countdownText: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_SMALL,
  },
  texts: {
    flex: 1,
    height: Styles.CARD_HEIGHT,
    justifyContent: 'center',
    marginStart: Styles.GUTTER,
  },
  title: { color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE_BIG },
  titleFocused: {
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_BIGGER,
    fontWeight: 'bold',
  },
  date: { color: theme.GREY_COLOR, fontSize: Styles.FONT_SIZE_SMALL },
  dateFocused: { fontSize: Styles.FONT_SIZE },
  broadcasters: { width: em(8), alignItems: 'center', marginTop: Styles.GUTTER_SMALL },
  notAvailable: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE,
    textAlign: 'center',
  },
});
