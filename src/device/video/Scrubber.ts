import type { Playback } from './Playback';
import { clamp } from './range';

/** Seconds of one press. */
const STEP = 10;
/** A held key steps this often (ms). */
const STEP_PAUSE = 200;
/** A key held for so many steps covers this part of the stream with each, from the fastest on. */
const SPEEDS = [
  { after: 20, part: 1 / 50 },
  { after: 10, part: 1 / 100 },
];
/** The picture follows when the keys have been quiet this long (ms). */
const QUIET = 300;

/** How far the next step leads, of a key that has been held for some. */
export function stepSize(heldSteps: number, duration: number): number {
  const speed = SPEEDS.find(({ after }) => heldSteps >= after);
  return Math.max(STEP, Math.ceil(duration * (speed?.part ?? 0)));
}

/** Moves through a stream by presses: the place moves at once, the picture when they have ended. */
export class Scrubber {
  /** Where the viewer is heading; nothing once the picture follows. */
  target?: number;
  onMove?: () => void;
  #heldSteps = 0;
  #steppedAt = 0;
  #following?: ReturnType<typeof setTimeout>;

  constructor(readonly playback: Playback) {}

  /** A key that is held comes again and again, until it is released. */
  press(direction: 1 | -1) {
    const now = performance.now();
    if (this.#heldSteps > 0 && now - this.#steppedAt < STEP_PAUSE) return;
    const { range, video } = this.playback;
    if (!range) return;
    clearTimeout(this.#following);
    const size = stepSize(this.#heldSteps, range.end - range.start);
    this.target = clamp((this.target ?? video.currentTime) + direction * size, range);
    this.#steppedAt = now;
    this.#heldSteps += 1;
    this.onMove?.();
  }

  release() {
    if (!this.#heldSteps) return;
    this.#heldSteps = 0;
    this.#following = setTimeout(() => {
      const { target } = this;
      this.target = undefined;
      if (target !== undefined) this.playback.seekTo(target);
      this.onMove?.();
    }, QUIET);
  }

  stop() {
    clearTimeout(this.#following);
    this.target = undefined;
  }
}
