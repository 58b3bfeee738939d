/*
 * Wraps a button with a bar that runs for four seconds and then reports that it is done. Focus,
 * the app's status and a press decide whether it counts; while it does, the bar is mounted, and
 * mounting is what starts the timer. Whatever stops the count unmounts the bar and so clears the
 * timer, which makes a later count begin from zero.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAppAway } from '../core/platform/appStates';
import { sweep } from '../device/motion';
import { useIsRTL } from '../i18n/RTLContext';
import { useStore } from '../store/useStore';
import { em } from '../theme/em';
import { theme } from '../theme/theme';
import { Button, type ButtonProps } from '../ui/components/button/Button';

const COUNTDOWN_DURATION = 4000;

type Props = ButtonProps & {
  /** Counts while the button has focus. */
  countdownEnabled?: boolean;
  onCountdownComplete?: () => void;
  /** Over the whole height, in place of a bar along the edge. */
  fill?: boolean;
};

/** Runs once; taken away before its end, it tells nothing. */
function CountdownBar({ fill, onComplete }: { fill: boolean; onComplete?: () => void }) {
  const isRTL = useIsRTL();
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was given at the start holds
  useEffect(() => {
    // Were onComplete a dependency, a parent that passes a new function on each render would
    // restart the four seconds each time.
    const timer = setTimeout(() => onComplete?.(), COUNTDOWN_DURATION);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[styles.track, fill && styles.whole]}>
      <View style={[styles.bar, fill && styles.light, isRTL ? emptying : filling]} />
    </View>
  );
}

function BaseButtonWithCountdown({
  countdownEnabled = false,
  onCountdownComplete,
  fill = false,
  forceFocus = false,
  onFocusChange,
  onPress,
  children,
  ...button
}: Props) {
  const isAway = useStore(({ appLocus }) => isAppAway(appLocus.status));
  const [isFocused, setIsFocused] = useState(forceFocus);
  // Starts with forceFocus, so that the bar can be there on the first render; the effect below
  // then corrects it if counting is disabled or the app is away.
  const [isCounting, setIsCounting] = useState(forceFocus);

  useEffect(() => {
    setIsCounting(countdownEnabled && isFocused && !isAway);
  }, [countdownEnabled, isFocused, isAway]);

  return (
    <Button
      {...button}
      forceFocus={forceFocus}
      hasTVPreferredFocus
      hasFill={fill}
      onFocusChange={(focused) => {
        setIsFocused(focused);
        onFocusChange?.(focused);
      }}
      onPress={() => {
        // Stops the count, else onCountdownComplete could still follow the press. The press
        // changes none of the effect's dependencies, so counting stays off until focus, the app's
        // status or countdownEnabled changes.
        setIsCounting(false);
        onPress();
      }}
    >
      {children}
      {countdownEnabled && isCounting && (
        <CountdownBar fill={fill} onComplete={onCountdownComplete} />
      )}
    </Button>
  );
}

/** A button that presses itself when the viewer leaves focus on it. */
export const ButtonWithCountdown = memo(BaseButtonWithCountdown);

/**
 * Both take the timer's own duration, so that the bar and the callback end together.
 */
const filling = sweep(0, 1, COUNTDOWN_DURATION);
const emptying = sweep(1, 0, COUNTDOWN_DURATION);

const styles = StyleSheet.create({
  track: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    height: em(0.16),
    overflow: 'hidden',
  },
  whole: { height: '100%', zIndex: -1 },
  bar: { width: '100%', height: '100%', backgroundColor: theme.PRIMARY_COLOR },
  light: { backgroundColor: theme.WHITE_COLOR },
});
