import type { AdapterProps } from '../../adapter';
import { LiveIndicatorWithDuration } from './LiveIndicatorWithDuration';

/** The "liveIndicator" element. */
export const MappedLiveIndicator = ({ duration }: AdapterProps<{ duration?: string }>) => (
  <LiveIndicatorWithDuration durationText={duration} />
);
