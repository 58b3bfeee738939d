/**
 * From right to left, browsers before Chromium 85 count from the far end: a list at rest is where it
 * can scroll to, and not at 0. Here they learn to count as all do today.
 */

const place = Object.getOwnPropertyDescriptor(Element.prototype, 'scrollLeft');
const scroll = Element.prototype.scroll as
  | undefined
  | ((this: Element, to: ScrollToOptions) => void);

const farEndOf = (box: Element) =>
  getComputedStyle(box).direction === 'rtl' ? box.scrollWidth - box.clientWidth : 0;

function countsFromFarEnd() {
  const box = document.createElement('div');
  box.style.cssText = 'position:absolute;overflow:scroll;width:1px;height:1px;direction:rtl';
  // Without a height it would not count as wide.
  box.appendChild(document.createElement('div')).style.cssText = 'width:2px;height:1px';
  document.documentElement.appendChild(box);
  const { scrollLeft } = box;
  box.remove();
  return scrollLeft > 0;
}

if (countsFromFarEnd()) {
  Object.defineProperty(Element.prototype, 'scrollLeft', {
    ...place,
    get(this: Element) {
      const farEnd = farEndOf(this);
      const left = place?.get?.call(this) - farEnd;
      // Sizes are rounded, places are not.
      return farEnd && left > -2 ? 0 : left;
    },
    set(this: Element, left: number) {
      place?.set?.call(this, left + farEndOf(this));
    },
  });
  // The very oldest have none, and get one that sets the place above.
  if (scroll) {
    Element.prototype.scroll = function scrollBox(this: Element, to: ScrollToOptions = {}) {
      const left = to.left === undefined ? undefined : to.left + farEndOf(this);
      scroll.call(this, left === undefined ? to : { ...to, left });
    } as Element['scroll'];
  }
}

export {};
