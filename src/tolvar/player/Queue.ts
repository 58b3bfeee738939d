import { EventTypes } from './enums';
import type { Player } from './Player';
import type { MediaInfo } from './types';

/** What plays one after the other. */
export class Queue {
  private items: MediaInfo[] = [];
  private index = 0;
  private isAutoplayEnabled = true;

  constructor(private player: Player) {
    player.on(EventTypes.ENDED, () => {
      // Everyone hears of the end before the next item begins. Its errors are told as events.
      if (this.isAutoplayEnabled && player.getConfig().queue.enableAutoAdvance) {
        Promise.resolve()
          .then(this.next)
          .catch(() => {});
      }
    });
  }

  getItems = () => this.items;

  getIndex = () => this.index;

  /** Whether the viewer wants the next item to follow by itself, at once or after a countdown. */
  getIsAutoplayEnabled = () => this.isAutoplayEnabled;

  setIsAutoplayEnabled = (isEnabled: boolean) => {
    this.isAutoplayEnabled = isEnabled;
    this.player.emit(EventTypes.QUEUE_CHANGE);
  };

  /** Loads nothing: the item at the index is what plays, or is about to. */
  setItems = (items: MediaInfo[], index = 0) => {
    this.items = items;
    this.index = index;
    this.player.emit(EventTypes.QUEUE_CHANGE);
  };

  next = () => this.step(1);

  previous = () => this.step(-1);

  private async step(by: number) {
    const item = this.items[this.index + by];
    if (!item) return;
    this.index += by;
    this.player.emit(EventTypes.QUEUE_CHANGE);
    await this.player.load(item);
  }
}
