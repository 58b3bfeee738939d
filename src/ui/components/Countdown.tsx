/*
 * Counts down to a start date and tells its owner when it is reached. A timer in Countdown turns
 * the clock into four strings once a second and keeps them in state; CountdownView draws them,
 * leaving out the large units that are used up. The pure functions in between do the arithmetic
 * and the labels.
 */
import { PureComponent } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { useTranslate } from '../../i18n/TranslationContext';
import { Styles } from '../../theme/styles';
import { EVENTS_PAGE_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { Figures } from './Figures';
import { Text } from './Text';

const SECOND = 1000;
const UNITS = ['days', 'hours', 'minutes', 'seconds'] as const;
type Unit = (typeof UNITS)[number];
type Time = Record<Unit, string>;

/**
 * Singular keys; getCountdownLabel adds the plural s before it translates.
 */
const UNIT_LABELS: Time = { days: 'day', hours: 'hour', minutes: 'minute', seconds: 'second' };

/**
 * 7 becomes '07', and a time that is past becomes '0'.
 */
const getTime = (value: number) => (value < 0 ? '0' : String(value).padStart(2, '0'));

export function formatCountdown(startDate: number, now: number): Time {
  // 93,784 seconds come out as 1 day, 02 hours, 03 minutes and 04 seconds: 26 whole hours leave 2
  // after the day, and 1563 whole minutes leave 3 after the hours. Days have no upper bound and
  // aren't padded.
  const seconds = Math.trunc((startDate - now) / SECOND);
  return {
    days: String(Math.trunc(seconds / 86_400)),
    hours: getTime(Math.trunc(seconds / 3600) % 24),
    minutes: getTime(Math.trunc(seconds / 60) % 60),
    seconds: getTime(seconds % 60),
  };
}

/** From the largest unit that is not over down to the seconds. */
export function getShownUnits(time: Time): readonly Unit[] {
  // Zeros after the first running unit stay, so 2 hours and 9 seconds still show '00' minutes.
  // When nothing is left, the seconds stand alone and the row isn't empty.
  const first = UNITS.findIndex((unit) => Number(time[unit]) > 0);
  return first < 0 ? ['seconds'] : UNITS.slice(first);
}

type LabelProps = {
  /** Shown as they are, in place of the translated ones. */
  customLabels?: Partial<Time>;
  shouldExcludeSuffix?: boolean;
};

type Props = LabelProps & {
  /** In milliseconds; taken as it is when the countdown is first shown. */
  startDate: number;
  onCountdownEnd?: () => void;
  /** Label key of the heading. */
  label?: string;
  showHeading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  digitTextStyle?: StyleProp<TextStyle>;
  unitTextStyle?: StyleProp<TextStyle>;
  timeBoxStyle?: StyleProp<ViewStyle>;
  timeBoxMarginRight?: number;
};

type Translate = (key: string) => string;

export function getCountdownLabel(
  value: string,
  unit: Unit,
  { customLabels, shouldExcludeSuffix }: LabelProps,
  translate: Translate,
): string {
  const custom = customLabels?.[unit];
  const base = custom ?? UNIT_LABELS[unit];
  // Number makes '01' equal to 1, so it stays singular, while '00' takes the s. Custom labels get
  // the s too, unless the suffix is excluded.
  const label = shouldExcludeSuffix || Number(value) === 1 ? base : `${base}s`;
  if (custom !== undefined) return label;
  // A locale such as tr_TR must become tr-TR, because toLocaleUpperCase throws on a tag with an
  // underscore.
  return translate(label).toLocaleUpperCase(Platform.locale().replace('_', '-'));
}

function CountdownView({ time, ...props }: Omit<Props, 'startDate'> & { time: Time }) {
  const { translate } = useTranslate();
  const { label = 'eventStartsIn', showHeading = true, containerStyle } = props;
  const { timeBoxMarginRight = Styles.GUTTER_BIG } = props;
  return (
    <View style={containerStyle}>
      {showHeading && <Text style={styles.heading}>{translate(label).toUpperCase()}</Text>}
      <View style={styles.row}>
        {getShownUnits(time).map((unit) => (
          <View
            key={unit}
            testID={EVENTS_PAGE_ID.TIME_UNIT_CONTAINER}
            style={[
              props.timeBoxStyle ?? styles.box,
              unit !== 'seconds' && { marginEnd: timeBoxMarginRight },
            ]}
          >
            <Figures value={time[unit]} style={props.digitTextStyle ?? styles.digits} />
            <Text style={props.unitTextStyle ?? styles.unit}>
              {getCountdownLabel(time[unit], unit, props, translate)}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** The time left until something starts. */
export class Countdown extends PureComponent<Props, { time: Time }> {
  /**
   * Worked out before the first draw, so the right time shows without waiting a second for the
   * timer.
   */
  state = { time: formatCountdown(this.props.startDate, Date.now()) };

  private timer?: ReturnType<typeof setInterval>;

  componentDidMount() {
    // Owners may pass a new date at each of their redraws; the first one holds.
    const { startDate, onCountdownEnd } = this.props;
    // Each tick reads the clock instead of taking a second off, so late or skipped ticks add up to
    // no error.
    this.timer = setInterval(() => {
      const now = Date.now();
      if (startDate > now) {
        this.setState({ time: formatCountdown(startDate, now) });
        return;
      }
      // Stopped before the owner is told, so the end is announced once. A date already past at
      // mounting is announced at the first tick, a second later.
      clearInterval(this.timer);
      onCountdownEnd?.();
    }, SECOND);
  }

  componentWillUnmount() {
    // Otherwise the timer would go on and could still call onCountdownEnd after the view is gone.
    clearInterval(this.timer);
  }

  render() {
    // The date is held back from the view, which draws from the state alone.
    const { startDate: _, ...props } = this.props;
    return <CountdownView {...props} time={this.state.time} />;
  }
}

const base: TextStyle = {
  color: theme.TEXT_COLOR,
  fontFamily: theme.PRIMARY_FONT,
  fontSize: Styles.FONT_SIZE,
  fontWeight: 'bold',
  ...Styles.TEXT_SHADOW,
};

/**
 * The base is spread first in each text style, so the entries after it override its colour and
 * size.
 */
const styles = StyleSheet.create({
  heading: {
    ...base,
    color: theme.TITLE_COLOR,
    textShadowColor: theme.DARK_GREY_COLOR,
    textShadowOffset: { width: 1, height: 1 },
    textShadowRadius: 1,
  },
  row: { flexDirection: 'row', marginTop: Styles.GUTTER_SMALL },
  box: { alignItems: 'center', justifyContent: 'center' },
  digits: { ...base, color: theme.TITLE_COLOR, fontSize: Styles.FONT_SIZE_TITLE * 1.3 },
  unit: { ...base, textAlign: 'center', fontSize: Styles.FONT_SIZE_SMALL },
});
