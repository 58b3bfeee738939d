/*
 * Keeps the place of a strip in a ref and derives arrows, moves and fetches from it. Scroll and
 * size events write the place without a render; a check then reads it, sets the arrows and calls
 * the fetch callbacks. Sizes are checked at once, scrolling at most once per interval. Offsets
 * count from the start of reading, and x from the left appears only where events come in and
 * scrolls go out.
 */
import throttle from 'lodash.throttle';
import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, ScrollView } from 'react-native';
import { getCentredOffset, isAtEnd, isAtStart, type StripPlace } from './stripPlace';

const SCROLL_EVENTS_IN_MS = 400;

type StripOptions = {
  isRightToLeft: boolean;
  selectedItemIndex?: number;
  itemCount: number;
  hideArrowOnStart: boolean;
  hideArrowOnEnd: boolean;
  /** Told whenever the strip is seen to stand at its end. */
  fetchNext?: () => void;
  /** The same for its start. */
  fetchAdjacent?: () => void;
};

/** Scrolls a strip of tabs, and knows which of its arrows lead anywhere. */
export function useStrip(options: StripOptions) {
  const strip = useRef<ScrollView>(null);
  const place = useRef<StripPlace>({ offset: 0, width: 0, content: 0 });
  // Makes the centring happen once, so that later sizes or selections don't pull the strip away
  // from where the user has moved it.
  const isCentred = useRef(false);
  const [hasBack, setHasBack] = useState(!options.hideArrowOnStart);
  const [hasForward, setHasForward] = useState(!options.hideArrowOnEnd);

  // Keeps the target within what can be scrolled. With a width of 300 and content of 1000 the last
  // offset is 700, so 800 becomes 700, which is x 0 in right-to-left reading. Content that fits
  // gives 0.
  const scrollTo = (offset: number) => {
    const { width, content } = place.current;
    const last = Math.max(content - width, 0);
    const from = Math.min(Math.max(offset, 0), last);
    // Scroll views count from the left, whatever the direction of reading.
    strip.current?.scrollTo({ x: options.isRightToLeft ? last - from : from, animated: true });
  };

  const check = () => {
    const { width, content } = place.current;
    // Before both sizes are known, the zeros would count as standing at both ends and set off both
    // fetches.
    if (!width || !content) return;
    const { selectedItemIndex, itemCount } = options;
    if (!isCentred.current && selectedItemIndex !== undefined) {
      isCentred.current = true;
      // Ten tabs over 1000 in a width of 300 put index 4 at 100 * 4.5 - 150 = 300.
      scrollTo(getCentredOffset(place.current, selectedItemIndex, itemCount));
    }
    // Both can be true: a strip whose content fits stands at its start and its end, and calls both
    // callbacks.
    const [start, end] = [isAtStart(place.current), isAtEnd(place.current)];
    setHasForward(!(end && options.hideArrowOnEnd));
    if (end) options.fetchNext?.();
    setHasBack(!(start && options.hideArrowOnStart));
    if (start) options.fetchAdjacent?.();
  };
  // The throttled function is made once and would hold on to the options of the first render.
  // Through this ref it runs the check of the latest one.
  const latestCheck = useRef(check);
  latestCheck.current = check;

  // Kept in state so that one throttle, with its timer, lasts over all renders.
  const [checkScroll] = useState(() => throttle(() => latestCheck.current(), SCROLL_EVENTS_IN_MS));
  // Drops a check still waiting at unmount, which would otherwise call the fetch callbacks
  // afterwards.
  useEffect(() => () => checkScroll.cancel(), [checkScroll]);

  return {
    strip,
    hasBack,
    hasForward,
    goBack() {
      if (!isAtStart(place.current)) scrollTo(place.current.offset - place.current.width);
    },
    goForward: () => scrollTo(place.current.offset + place.current.width),
    handleScroll({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
      const [width, content] = [layoutMeasurement.width, contentSize.width];
      const { x } = contentOffset;
      // In right-to-left reading the start is at the far right: with content of 1000 and a width
      // of 300, x 700 is offset 0 and x 0 is offset 700.
      place.current = { offset: options.isRightToLeft ? content - width - x : x, width, content };
      checkScroll();
    },
    // Width and content are measured in separate events, so each is merged into the place without
    // losing the other.
    handleSize(size: { width: number } | { content: number }) {
      place.current = { ...place.current, ...size };
      check();
    },
  };
}
