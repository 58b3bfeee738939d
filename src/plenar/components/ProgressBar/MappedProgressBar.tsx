/*
 * Turns seconds seen and seconds in all into a share to fill and a text of the time left. Labels
 * are looked up in two steps, as the sentence about the remaining time needs a duration already
 * written with the translated units.
 */
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps } from '../../adapter';
import { formatDuration } from '../../dates';
import { ProgressBar } from './ProgressBar';

/** So much is always filled, so that the bar is seen to be one. */
const LEAST_PROGRESS = 2;

const UNITS = ['hoursH', 'minutesM', 'secondsS'] as const;

type Attributes = {
  /** In seconds, like the duration. */
  progress?: number;
  duration?: number;
  fontSizeMultiplier?: number;
};

/** The "progressBar" element. */
export function MappedProgressBar({
  context,
  progress = 0,
  duration = 0,
  fontSizeMultiplier,
}: AdapterProps<Attributes>) {
  const { hoursH, minutesM, secondsS } = useLabels(UNITS);
  const units = { hours: hoursH.value, minutes: minutesM.value, seconds: secondsS.value };
  // Held at zero, so that progress past the duration doesn't give a negative time.
  const remainingTime = formatDuration(Math.max(duration - progress, 0), false, false, units);
  const { remaining } = useLabels(['remaining'], { remaining: { duration: remainingTime } });
  // Without a duration there is nothing to divide by, and the share is 0. 30 of 120 seconds give
  // 25, while 1 of 100 gives 1, which is raised to 2 below.
  const percentage = duration > 0 ? (progress / duration) * 100 : 0;
  return (
    <ProgressBar
      progress={Math.max(percentage, LEAST_PROGRESS)}
      durationText={remaining.value}
      fontSizeMultiplier={fontSizeMultiplier}
      testID={`${context.key}-mapped-progress-bar`}
    />
  );
}
