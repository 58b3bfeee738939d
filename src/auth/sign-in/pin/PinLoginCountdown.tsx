/*
 * Polls the clock twice a second and shows the remaining seconds beside a shrinking bar once the
 * last minute begins. An interval, set up anew for each end time, writes the seconds to state;
 * while that state is undefined the row is transparent but keeps its place. With less than a
 * second left, the interval stops itself and reports the expiry through the callback.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { glide, sweep } from '../../../device/motion';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { Text } from '../../../ui/components/Text';
import { CountdownExpiration, CountdownState } from './constants';

const { EXPIRATION_THRESHOLD } = CountdownExpiration;
const TICK_MS = 500;
const FADE_MS = 300;
const SECOND = 1000;
/**
 * 60,000 / 1000 - 1 = 59: rounding down makes 59 the value seen as soon as less than the full
 * minute is left.
 */
const FIRST_SHOWN_SECOND = EXPIRATION_THRESHOLD / SECOND - 1;

const getSecondsLeft = (endTime: number) => Math.floor((endTime - Date.now()) / SECOND);

type Props = {
  /** In milliseconds since 1970. */
  endTime: number;
  countdownCallback: (isExpired: boolean) => void;
  countdownState: CountdownState;
};

/** The last minute of a PIN runs out before the viewer's eyes. */
export function PinLoginCountdown({ endTime, countdownCallback, countdownState }: Props) {
  const [secondsLeft, setSecondsLeft] = useState<number>();
  const latestCallback = useRef(countdownCallback);
  // Kept in a ref so that a new function from the parent does not restart the interval, which
  // would reset isShown and hide a running countdown.
  latestCallback.current = countdownCallback;

  useEffect(() => {
    let isShown = false;
    const timer = setInterval(() => {
      const left = getSecondsLeft(endTime);
      // The bar is given the whole threshold to empty, so the display may begin only at its start:
      // mounted with 40 seconds left, nothing appears, though the expiry is still reported.
      isShown ||= left === FIRST_SHOWN_SECOND;
      if (isShown && left > 0) setSecondsLeft(left);
      if (left > 0) return;
      clearInterval(timer);
      setSecondsLeft(undefined);
      latestCallback.current(true);
    }, TICK_MS);
    return () => {
      clearInterval(timer);
      setSecondsLeft(undefined);
    };
  }, [endTime]);

  const isShown = secondsLeft !== undefined && countdownState === CountdownState.STARTED;
  return (
    <View style={[styles.row, fading, !isShown && styles.hidden]}>
      <Text style={styles.seconds}>{isShown && `${secondsLeft}s`}</Text>
      <View style={styles.track}>
        <View style={[styles.fill, styles.ground]} />
        {isShown && <View style={[styles.fill, styles.bar, emptying]} />}
      </View>
    </View>
  );
}

const fading = glide('opacity', FADE_MS);
const emptying = sweep(1, 0, EXPIRATION_THRESHOLD);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  hidden: { opacity: 0 },
  seconds: { width: Styles.GUTTER_LARGE },
  track: { flex: 1, height: 3 * Styles.BORDER },
  fill: StyleSheet.absoluteFill,
  ground: { backgroundColor: theme.GREY_COLOR, opacity: 0.5 },
  bar: { backgroundColor: theme.PRIMARY_COLOR },
});
