import type { Player } from './Player';
import type { Range, StreamHandler } from './types';

/** In media time. Stream time is media time less the origin. */
type Timeline = { isLive: boolean; canDvr: boolean; range: Range; origin: number };

/** Bends the timeline on its way from the handler. */
export type TimelineMiddleware = (timeline: Timeline, player: Player) => Timeline;

/** A live window that is too short can't be moved in. */
export const linearDvrMiddleware: TimelineMiddleware = (timeline, player) => {
  const { start, end } = timeline.range;
  const isTooShort = timeline.isLive && end - start < player.getConfig().dvrMinDuration;
  return isTooShort ? { ...timeline, canDvr: false } : timeline;
};

/** On a live stream, 0 is where live playback stands. */
export const dvrMiddleware: TimelineMiddleware = (timeline) =>
  timeline.isLive ? { ...timeline, origin: timeline.range.end } : timeline;

export function readTimeline(handler: StreamHandler, player: Player): Timeline {
  const range = handler.getSeekableRange();
  const isLive = handler.getIsLive();
  return player
    .getConfig()
    .middlewares.reduce<Timeline>((timeline, bend) => bend(timeline, player), {
      isLive,
      canDvr: range.end > range.start,
      range,
      origin: 0,
    });
}
