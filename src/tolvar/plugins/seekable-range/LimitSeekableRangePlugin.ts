/*
 * Narrows a live stream to the start and end dates in the item's customData. A middleware cuts the
 * timeline, an interceptor sets where a finished programme starts, and two event handlers end
 * playback, with an error if the programme is gone and normally once its end is reached. All of
 * them turn to the same limits of the current item, so items without limits play as usual.
 */
import { addConfig, plugin } from '../../player/config';
import { ErrorTypes, EventTypes, InterceptorTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import { clamp } from '../../player/time';
import type { TimelineMiddleware } from '../../player/timeline';
import type { MediaInfo, Plugin, Range } from '../../player/types';

const getLimits = (media?: MediaInfo) => media?.customData?.seekableRangeLimits ?? {};
/**
 * Without an end the programme counts as still running.
 */
const isOver = (end?: Date) => !!end && end.getTime() <= Date.now();

/** Of a channel's stream, plays the programme that the item's limits mark. */
export class LimitSeekableRangePlugin implements Plugin {
  private subscription;
  private removeInterceptor;

  /**
   * The handlers are arrow fields, which are set before this body runs. They keep their this, and
   * destroy can find the same function again.
   */
  constructor(private player: Player) {
    const config = player.getConfig();
    // The live scale is made last, of the range that is left.
    config.middlewares = [
      ...config.middlewares.slice(0, -1),
      this.limit,
      ...config.middlewares.slice(-1),
    ];
    this.removeInterceptor = player
      .getServices()
      .interceptor.add(InterceptorTypes.MEDIA_INFO, this.startAtProgramme);
    this.subscription = player
      .createSubscriptionContext()
      .on(EventTypes.READY, this.refuseWhatIsGone)
      .on(EventTypes.TIME_UPDATE, this.stopAtEnd);
  }

  destroy() {
    const config = this.player.getConfig();
    config.middlewares = config.middlewares.filter((middleware) => middleware !== this.limit);
    this.removeInterceptor();
    this.subscription.unsubscribe();
  }

  /**
   * Limits outside the stream are clamped to it: with a range of 0 to 3600, an end still to come
   * becomes 3600 and moves on with the stream.
   */
  private limit: TimelineMiddleware = (timeline, player) => {
    const { start, end } = getLimits(player.getMediaInfo());
    if (!timeline.isLive || !(start || end)) return timeline;
    const { range } = timeline;
    const place = (date: Date) => clamp(this.toMediaTime(date, range), range.start, range.end);
    return {
      ...timeline,
      range: { start: start ? place(start) : range.start, end: end ? place(end) : range.end },
    };
  };

  /**
   * Seconds on the stream's own scale. Without a start date the end of the range is taken for now:
   * with an end of 3600, a date 20 minutes ago gives 2400.
   */
  private toMediaTime(date: Date, { end }: Range) {
    const begin = this.player.getStartDate();
    return begin
      ? (date.getTime() - begin.getTime()) / 1000
      : end + (date.getTime() - Date.now()) / 1000;
  }

  /**
   * Only a programme that is over starts at its beginning, and a startFrom given by the caller
   * wins.
   */
  private startAtProgramme = (media: MediaInfo): MediaInfo => {
    const { start, end } = getLimits(media);
    return isOver(end) && media.startFrom === undefined ? { ...media, startFrom: start } : media;
  };

  private refuseWhatIsGone = () => {
    const { end } = getLimits(this.player.getMediaInfo());
    // The handler's range is the uncut one. In the cut range the end is already clamped, so it
    // could not show that the programme lies before the stream.
    const range = this.player.getHandler().getSeekableRange();
    if (!end || !this.player.getIsLive() || this.toMediaTime(end, range) > range.start) return;
    this.player.endPlayback({
      type: ErrorTypes.SOURCE_ERROR,
      message: 'The stream no longer holds the programme.',
    });
  };

  private stopAtEnd = () => {
    const { end } = getLimits(this.player.getMediaInfo());
    const now = this.player.getIsLive() && this.player.getCurrentDate();
    // Time updates may go on after the end, and getHasEnded keeps playback from being ended again.
    if (end && now && now >= end && !this.player.getHasEnded()) this.player.endPlayback();
  };
}

export const addLimitSeekableRangePlugin = (name: string) =>
  addConfig({ plugins: [plugin({ name, Plugin: LimitSeekableRangePlugin })] });
