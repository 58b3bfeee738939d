/*
 * Fills a text pattern with the current time, a delimiter and the duration, and draws the result
 * as one label. Both times are formatted with or without hours together.
 */
import { formatTime } from '../../../../device/formatTime';
import { SECONDS_PER_HOUR } from '../pieces/time';
import '../base.css';
import './texts.css';

export const TimeVariables = {
  CURRENT_TIME: '%CURRENT_TIME%',
  DELIMITER: '%DELIMITER%',
  DURATION: '%DURATION%',
} as const;

export const DEFAULT_DELIMITER = '/';
export const DEFAULT_TIME_LABEL_PATTERN = Object.values(TimeVariables).join(' ');

export type TimeProps = {
  currentTime: number;
  duration: number;
  delimiter?: string;
  labelPattern?: string;
};

/** How far the film is, and how long. */
export function Time(props: TimeProps) {
  const { currentTime, duration } = props;
  const { delimiter = DEFAULT_DELIMITER, labelPattern = DEFAULT_TIME_LABEL_PATTERN } = props;
  // The duration alone decides: 65 seconds of a 3600 second film read 0:01:05.
  const showHours = duration >= SECONDS_PER_HOUR;
  const values = [
    [TimeVariables.CURRENT_TIME, formatTime(currentTime, showHours)],
    [TimeVariables.DELIMITER, delimiter],
    [TimeVariables.DURATION, formatTime(duration, showHours)],
  ] as const;
  // Replaces only the first occurrence of each variable. The function keeps a delimiter such as
  // `$&` literal, where a plain string would be read as a replacement pattern.
  const label = values.reduce(
    (text, [variable, value]) => text.replace(variable, () => value),
    labelPattern,
  );
  return <div className="kq-time-label">{label}</div>;
}
