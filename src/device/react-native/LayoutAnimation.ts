/*
 * Swaps the web library's `configureNext` for one that watches the page for a moment and fades in
 * what is added. The three shorthands pass their preset through the same function; the library's
 * other members stay as they are.
 */
import { LayoutAnimation as WebLayoutAnimation } from 'react-native-web';

type Config = { duration?: number };

const DEFAULT_DURATION = 300;

/** Views that the next change of layout adds fade in; what was there takes its new place at once. */
function configureNext({ duration = DEFAULT_DURATION }: Config, onEnd?: () => void) {
  const observer = new MutationObserver((changes) => {
    const added = changes.flatMap(({ addedNodes }) => [...addedNodes]);
    for (const node of added) {
      // Text nodes turn up among the added ones too, and have no `animate`.
      if (node instanceof Element) node.animate({ opacity: [0, 1] }, duration);
    }
  });
  observer.observe(document.body, { childList: true, subtree: true });
  // Two frames give the app's redraw time to reach the page; whatever is added later appears
  // without a fade.
  requestAnimationFrame(() => requestAnimationFrame(() => observer.disconnect()));
  if (onEnd) setTimeout(onEnd, duration);
}

const { Presets } = WebLayoutAnimation;

export const LayoutAnimation = {
  ...WebLayoutAnimation,
  configureNext,
  easeInEaseOut: (onEnd?: () => void) => configureNext(Presets.easeInEaseOut, onEnd),
  linear: (onEnd?: () => void) => configureNext(Presets.linear, onEnd),
  spring: (onEnd?: () => void) => configureNext(Presets.spring, onEnd),
};
