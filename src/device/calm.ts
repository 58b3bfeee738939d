/** How long the first screen has the line and the processor to itself. */
const RUSH_IN_MS = 2000;

let rush: Promise<void> | undefined;

/** Resolves once the rush of the app's start is over, for what only serves later. */
export function calm(): Promise<void> {
  rush ??= new Promise((resolve) => {
    if (!globalThis.requestIdleCallback) resolve();
    else
      setTimeout(() => requestIdleCallback(() => resolve(), { timeout: RUSH_IN_MS }), RUSH_IN_MS);
  });
  return rush;
}

/** Resolves when the processor has nothing else to do, as between two presses of the viewer. */
export const idle = () =>
  new Promise<void>((resolve) => {
    if (!globalThis.requestIdleCallback) resolve();
    else requestIdleCallback(() => resolve());
  });

/** Calls back once the next frame is drawn, for what must not hold it up. Gives what calls it off. */
export function afterFrame(callback: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(callback);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}

let doBeforeNextKey: (() => void) | undefined;

/**
 * Calls back once the event at hand is over, and before the next key is heard: on a busy television
 * keys come before timers. Gives what calls it off.
 */
export function afterEvent(callback: () => void): () => void {
  const callOff = () => {
    clearTimeout(timer);
    if (doBeforeNextKey === run) doBeforeNextKey = undefined;
  };
  const run = () => {
    callOff();
    callback();
  };
  const timer = setTimeout(run);
  doBeforeNextKey = run;
  return callOff;
}

/** How long no key has gone down when a viewer looks at what they reached. */
const REST_IN_MS = 250;

let lastKeyAt = Number.NEGATIVE_INFINITY;
const noteKey = () => {
  lastKeyAt = performance.now();
  doBeforeNextKey?.();
};
// Tests of single modules run without a page.
if (globalThis.document) window.addEventListener('keydown', noteKey, true);

/** Calls back once the keys rest, at once if they do, so that no press waits. Gives what calls it off. */
export function whenKeysRest(callback: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const check = () => {
    const rest = lastKeyAt + REST_IN_MS - performance.now();
    if (rest > 0) timer = setTimeout(check, rest);
    else callback();
  };
  check();
  return () => clearTimeout(timer);
}
