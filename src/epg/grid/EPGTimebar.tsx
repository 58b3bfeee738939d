/*
 * Turns a start and an end into a row of labels, one for each half hour begun between them. Each
 * slot has the fixed width EPG_TIMESLOT_WIDTH and the row starts at EPG_MARGIN_LEFT, so a label's
 * place follows from its index alone.
 */
import { StyleSheet, View } from 'react-native';
import { getLocalisedTime, HALF_HOUR } from '../../i18n/dates';
import { Styles } from '../../theme/styles';
import { EPG_PAGE_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { Text } from '../../ui/components/Text';
import {
  EPG_MARGIN_LEFT,
  EPG_TIMEBAR_HEIGHT,
  EPG_TIMESLOT_WIDTH,
  EPG_WIDTH,
} from '../epgConstants';

type Moment = string | number;

/** The half hours above the programmes. */
export function EPGTimebar({ from, to }: { from: Moment; to: Moment }) {
  const [start, end] = [new Date(from).valueOf(), new Date(to).valueOf()];
  // Rounds up, so 10:30 to 12:15 is 3.5 half hours and gives 4 slots. An end before the start
  // gives 0, and an unreadable date makes NaN, which passes through Math.max and becomes 0 in the
  // last step.
  const count = Math.max(0, Math.ceil((end - start) / HALF_HOUR)) || 0;
  if (!count) return null;
  return (
    <View style={styles.bar}>
      {Array.from({ length: count }, (_, index) => start + index * HALF_HOUR).map((time) => (
        <View key={time} style={styles.slot} testID={EPG_PAGE_ID.TIME}>
          <Text numberOfLines={1} style={styles.label}>
            {getLocalisedTime(time)}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    flexDirection: 'row',
    width: EPG_WIDTH,
    height: EPG_TIMEBAR_HEIGHT,
    marginStart: EPG_MARGIN_LEFT,
    marginBottom: Styles.GUTTER_SMALLER,
  },
  slot: {
    width: EPG_TIMESLOT_WIDTH,
    justifyContent: 'center',
    paddingHorizontal: Styles.GUTTER_SMALL,
    borderEndWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.8)',
  },
  label: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.TERTIARY_FONT,
    fontSize: Styles.FONT_SIZE,
  },
});
