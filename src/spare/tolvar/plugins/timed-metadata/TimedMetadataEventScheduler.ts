import type { Subject } from 'rxjs';
import type { SubscriptionContext } from '../../../../tolvar/player/EventProxy';
import { EventTypes } from '../../../../tolvar/player/enums';
import type { Player } from '../../../../tolvar/player/Player';
import type { PlayerEvents } from '../../../../tolvar/player/types';
import type { TimedMetadataFrame } from './types';

/** Seconds after which a message of a place that was passed by is dropped. */
const TOO_LATE = 10;

type Entry = { startTime: number; frames: TimedMetadataFrame[] };

/** Holds messages back until playback has come to their place. */
export class TimedMetadataEventScheduler {
  private entries: Entry[] = [];
  private readonly subscriptions: SubscriptionContext<PlayerEvents>;

  constructor(
    private player: Player,
    private metadata: Subject<{ data: TimedMetadataFrame[] }>,
  ) {
    this.subscriptions = player
      .createSubscriptionContext()
      .on(EventTypes.TIME_UPDATE, () => this.deliver())
      .on(EventTypes.LOAD_REQUEST, () => {
        this.entries = [];
      });
  }

  /** The time is that of the video element, in seconds. */
  addTimedMetadataFrames(startTime: number, frames: TimedMetadataFrame[]) {
    if (frames.length) this.entries.push({ startTime, frames });
  }

  private deliver() {
    const now = this.player.getHandler().getCurrentTime();
    const due = this.entries.filter(({ startTime }) => startTime <= now);
    this.entries = this.entries.filter(({ startTime }) => startTime > now);
    for (const { startTime, frames } of due) {
      if (now - startTime < TOO_LATE) this.metadata.next({ data: frames });
    }
  }

  destroy() {
    this.subscriptions.unsubscribe();
    this.entries = [];
  }
}
