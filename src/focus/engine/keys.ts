/*
 * Turns key events of the page into calls on the focus engine: arrows become moves, Enter a press
 * and a release on the engine's pressed node. Nothing is heard before `listen` runs. Pausing
 * leaves the listeners in place and drops what they receive.
 */
import type { Direction } from '../../device/focusHost';
import { addKeyListener } from '../../device/page';
import { getKeyFromEvent, Keys } from '../remoteKeys';
import type { FocusEngine } from './FocusEngine';

const DIRECTIONS: Partial<Record<number, Direction>> = {
  [Keys.UP]: 'up',
  [Keys.DOWN]: 'down',
  [Keys.LEFT]: 'left',
  [Keys.RIGHT]: 'right',
};

export type Throttle = { throttle?: number; throttleKeypresses?: boolean };

/** Text fields keep the keys that write and move the cursor. */
const isForText = ({ target }: KeyboardEvent, direction?: Direction) => {
  const { value, selectionStart } = (target ?? {}) as Partial<HTMLInputElement>;
  if (value === undefined || !direction) return false;
  if (direction === 'left') return selectionStart !== 0;
  // In "abc" the right arrow stays with the field at cursor 0 to 2 and moves the focus at 3.
  return direction === 'right' && selectionStart !== value.length;
};

/** Leads the keys of a web television to the engine. */
export function createKeyControl(engine: FocusEngine) {
  let isPaused = false;
  let limits: Throttle = {};
  let lastMove = 0;

  /** Every press counts; a held key steps evenly. */
  const isTooSoon = ({ repeat, timeStamp }: KeyboardEvent) => {
    const isLimited = repeat || limits.throttleKeypresses;
    // A refused repeat leaves `lastMove` alone: with a throttle of 200 and a move at 1000, 1120 is
    // refused and 1240 passes.
    if (isLimited && timeStamp - lastMove < (limits.throttle ?? 0)) return true;
    lastMove = timeStamp;
    return false;
  };

  const onKeyDown = (event: KeyboardEvent) => {
    const key = getKeyFromEvent(event);
    if (isPaused || key === null) return;
    engine.notePress();
    const direction = DIRECTIONS[key];
    if (isForText(event, direction)) return;
    if (direction) {
      // Also for a throttled arrow, or the browser would scroll the page by it.
      event.preventDefault();
      if (!isTooSoon(event)) engine.navigate(direction);
    } else if (key === Keys.ENTER && !event.repeat) {
      engine.pressedNode?.options.onEnterPress?.(event);
    }
  };
  const onKeyUp = (event: KeyboardEvent) => {
    if (isPaused || getKeyFromEvent(event) !== Keys.ENTER) return;
    engine.pressedNode?.options.onEnterRelease?.(event);
  };

  return {
    listen() {
      addKeyListener('keydown', onKeyDown);
      addKeyListener('keyup', onKeyUp);
    },
    pause: () => {
      isPaused = true;
    },
    resume: () => {
      isPaused = false;
    },
    setThrottle: (next: Throttle) => {
      // Merged, so a limit that is left out keeps its earlier value.
      limits = { ...limits, ...next };
    },
  };
}
