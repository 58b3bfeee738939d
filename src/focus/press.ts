/** Enter or the mouse held this long is a long press, told when it is let go. */
const LONG_PRESS_IN_MS = 1000;

type Handlers = { onPress: (event?: unknown) => void; onLongPress?: (event?: unknown) => void };

/** Pairs key down and key up of one element into short and long presses. */
export function createPressPair(getHandlers: () => Handlers) {
  let pressedAt: number | undefined;
  return {
    /** Focus has left: the key will be let go elsewhere. */
    cancel() {
      pressedAt = undefined;
    },
    down() {
      pressedAt ??= Date.now();
    },
    up(event?: unknown, onClick?: (event?: unknown) => void) {
      if (pressedAt === undefined) return;
      const isLong = Date.now() - pressedAt >= LONG_PRESS_IN_MS;
      pressedAt = undefined;
      const { onPress, onLongPress } = getHandlers();
      if (isLong && onLongPress) onLongPress(event);
      else (onClick ?? onPress)(event);
    },
  };
}
