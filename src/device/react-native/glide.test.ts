// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { glideTo, placeOf, sizesOf } from './glide';

type Sizes = { width: number; content: number };

/**
 * Holds the callback of the observer made last, so that `layOut` can report a new size by hand.
 * Imports run before the stub is set, so it serves only an observer that is made later than that.
 */
let resize: (entries: { target: Element }[]) => void = () => {};
vi.stubGlobal(
  'ResizeObserver',
  class {
    constructor(callback: typeof resize) {
      resize = callback;
    }
    observe() {}
  },
);

const define = (element: Element, values: Record<string, number>) => {
  for (const [name, value] of Object.entries(values)) {
    // Each case may lay out the same box again; without `configurable`, defining a changed value
    // would throw.
    Object.defineProperty(element, name, { value, configurable: true });
  }
};

/** A row that the browser has laid out so. */
function layOut(box: Element, { width, content }: Sizes, isRTL: boolean) {
  // A width of 0 makes the height 0 too, like a box that isn't displayed.
  define(box, { clientWidth: width, clientHeight: width && 100 });
  define(box.firstElementChild as Element, {
    offsetLeft: isRTL ? width - content : 0,
    offsetTop: 0,
    offsetWidth: content,
    offsetHeight: width && 100,
  });
  resize([{ target: box }]);
}

const START = { width: 300, content: 1000 };

// The furthest place is content less width: 1000 - 300 = 700 at the start, 500 - 300 = 200 once
// the content shrinks, 1000 - 600 = 400 once the box grows. A size of 0 in between must not pull
// the place back to 0.
test.each<[string, Sizes[], number]>([
  ['goes no further than its content', [], 700],
  ['comes back as far as its content has shrunk', [{ width: 300, content: 500 }], 200],
  ['comes back as it grows itself', [{ width: 600, content: 1000 }], 400],
  ['stays where it is as more is drawn', [{ width: 300, content: 2000 }], 700],
  ['is found again where it was left', [{ width: 0, content: 0 }, START], 700],
])('a row %s, in either direction of reading', (_what, changes, expected) => {
  for (const isRTL of [false, true]) {
    const box = document.createElement('div');
    box.dataset.scrolls = 'true';
    box.append(document.createElement('div'));
    layOut(box, START, isRTL);
    // Far beyond either end, so that the limit decides where the row stops.
    glideTo(box, isRTL ? -5000 : 5000, 0);
    for (const sizes of changes) layOut(box, sizes, isRTL);

    const x = isRTL ? -expected : expected;
    expect(placeOf(box)).toEqual({ x, y: 0 });
    // The content moves against the place: at 700 it is shifted by -700px, and from right to left
    // at -700 by 700px.
    expect((box.firstElementChild as HTMLElement).style.transform).toBe(`translate(${-x}px, 0px)`);
    expect(sizesOf(box).contentWidth).toBe((changes.at(-1) ?? START).content);
  }
});
