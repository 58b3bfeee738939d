import { useMemo } from 'react';
import { usePlayerContext, usePlayerTimeContext } from '../../../tolvar/container/usePlayerContext';
import { InterceptorTypes } from '../../../tolvar/player/enums';
import type { Player } from '../../../tolvar/player/Player';
import type { Scale } from './positions';

/** Both give back what they get as long as there is no player, and no ads in its stream. */
const convert =
  (kind: 'STREAM_TIME_TO_CONTENT_TIME' | 'CONTENT_TIME_TO_STREAM_TIME') =>
  (player: Player | undefined, time: number): number =>
    player?.getServices().interceptor.runInterceptors(InterceptorTypes[kind], time) ?? time;

export const toContentTime = convert('STREAM_TIME_TO_CONTENT_TIME');
export const toStreamTime = convert('CONTENT_TIME_TO_STREAM_TIME');

/** What the timeline stretches over. */
export function useTimelineScale(): Scale {
  const { live, seekable, duration } = usePlayerTimeContext();
  const { breaks } = usePlayerContext().state;
  return useMemo(() => ({ live, seekable, duration, breaks }), [live, seekable, duration, breaks]);
}
