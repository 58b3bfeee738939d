/** Shorter waits, such as a leap within what is loaded, are not worth telling. */
const NOTICEABLE = 250;
/** After so many steps, in milliseconds each, nothing is going to come: a television that slept takes one. */
const PATIENCE_STEP = 10_000;
const PATIENCE_STEPS = 9;

type WaitEvents = {
  /** At the start and at the end of each wait. */
  onChange: () => void;
  /** Whenever the picture is there again, told waits or not. */
  onReady: () => void;
  onTooLong: () => void;
};

/** Tells a viewer's waits from what the video element reports of its buffer. */
export class Waits {
  #isWaiting = false;
  #isTold = false;
  #timer?: ReturnType<typeof setTimeout>;
  #patience?: ReturnType<typeof setInterval>;

  constructor(
    readonly video: HTMLVideoElement,
    readonly events: WaitEvents,
  ) {
    for (const event of ['waiting', 'seeking']) video.addEventListener(event, this.#pause);
    for (const event of ['canplay', 'playing', 'seeked'])
      video.addEventListener(event, this.#check);
    for (const event of ['play', 'seeking']) video.addEventListener(event, this.#beginPatience);
  }

  /** A new stream: its viewer waits from the first moment. */
  begin() {
    this.#isWaiting = true;
    this.#tell();
  }

  /** The wait is over without a picture. */
  stop() {
    clearTimeout(this.#timer);
    this.#isWaiting = false;
    if (this.#isTold) this.#tell();
  }

  #tell() {
    this.#isTold = !this.#isTold;
    this.#beginPatience();
    this.events.onChange();
  }

  /** Anew when the viewer plays on, or looks elsewhere: who has paused waits for nothing. */
  #beginPatience = () => {
    clearInterval(this.#patience);
    if (!this.#isTold) return;
    const { video } = this;
    const from = video.currentTime;
    let steps = 0;
    this.#patience = setInterval(() => {
      steps += 1;
      if (steps < PATIENCE_STEPS) return;
      clearInterval(this.#patience);
      // Some televisions don't say when they play on.
      const isMoving = video.currentTime > from + 1;
      if (!video.paused && !isMoving) this.events.onTooLong();
    }, PATIENCE_STEP);
  };

  #pause = () => {
    if (this.#isWaiting || this.video.ended) return;
    this.#isWaiting = true;
    this.#timer = setTimeout(() => this.#tell(), NOTICEABLE);
  };

  #check = () => {
    const { seeking, readyState, HAVE_FUTURE_DATA, HAVE_CURRENT_DATA, duration, currentTime } =
      this.video;
    // At the very end nothing more can come.
    const needed = duration - currentTime < 1 ? HAVE_CURRENT_DATA : HAVE_FUTURE_DATA;
    if (!this.#isWaiting || seeking || readyState < needed) return;
    this.stop();
    this.events.onReady();
  };
}
