type Box = { top: number; bottom: number; left: number; right: number };

/** Pixels that are no more than a matter of rounding. */
const TOLERANCE = 0.5;

/**
 * How far each box must move down, or up when negative, so that none covers another. The outermost
 * stay, the others give way towards the middle and keep their order.
 */
export function findShifts(boxes: Box[], middle: number): number[] {
  const shifts = boxes.map(() => 0);
  const placed: Box[] = [];
  const fromBelow = [...boxes.entries()].sort(
    ([index, box], [otherIndex, other]) => other.bottom - box.bottom || otherIndex - index,
  );
  const isUpper = ({ top, bottom }: Box) => top + bottom < 2 * middle;
  const upper = fromBelow.filter(([, box]) => isUpper(box)).reverse();
  const lower = fromBelow.filter(([, box]) => !isUpper(box));
  for (const [index, box] of [...lower, ...upper]) {
    const { left, right } = box;
    const height = box.bottom - box.top;
    let { top } = box;
    const findCovered = () =>
      placed.find(
        (other) =>
          other.left < right &&
          left < other.right &&
          Math.min(top + height, other.bottom) - Math.max(top, other.top) > TOLERANCE,
      );
    for (let other = findCovered(); other; other = findCovered()) {
      top = isUpper(box) ? other.bottom : other.top - height;
    }
    placed.push({ left, right, top, bottom: top + height });
    shifts[index] = top - box.top;
  }
  return shifts;
}

/** Captions that show together can all be read, however large the viewer has them. */
export function keepApart(cues: HTMLElement[], layer: HTMLElement) {
  if (cues.length < 2) return;
  const { top, bottom } = layer.getBoundingClientRect();
  const boxes = cues.map((cue) => cue.getBoundingClientRect());
  for (const [index, shift] of findShifts(boxes, (top + bottom) / 2).entries()) {
    const cue = cues[index];
    if (cue && shift) cue.style.transform += ` translateY(${shift}px)`;
  }
}
