import { StyleSheet, type ViewStyle } from 'react-native';

/** Motion that the system draws by itself, however busy the app is: no script runs per frame. */

// Keyframes only work in a style that the sheet has made.
const toStyle = (style: object) => StyleSheet.create({ motion: style as ViewStyle }).motion;

/** From now on, a change of this property takes some time. */
export const glide = (
  property: 'opacity' | 'transform' | 'max-height',
  milliseconds: number,
): ViewStyle => toStyle({ transitionProperty: property, transitionDuration: `${milliseconds}ms` });

/** Makes what glides do so at one speed from start to end. */
export const steady = toStyle({ transitionTimingFunction: 'linear' });

/** Painted on its own, so that the page around it can move and change without painting it anew. */
export const ownLayer = toStyle({ willChange: 'transform' });

/** Comes into sight once, from the moment on that it bears this. */
export const appear = (milliseconds: number): ViewStyle =>
  toStyle({
    // Not from nothing at all: what can't be seen can't take focus.
    animationKeyframes: [{ from: { opacity: 0.01 } }],
    animationDuration: `${milliseconds}ms`,
    animationTimingFunction: 'ease-out',
  });

/** Turns without end. */
export const spin = (milliseconds: number): ViewStyle =>
  toStyle({
    animationKeyframes: [{ to: { transform: 'rotate(360deg)' } }],
    animationDuration: `${milliseconds}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  });

/** Goes from one opacity to another and back without end, so long each way. */
export const pulse = (from: number, to: number, milliseconds: number): ViewStyle =>
  toStyle({
    animationKeyframes: [{ from: { opacity: from }, to: { opacity: to } }],
    animationDuration: `${milliseconds}ms`,
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
    animationTimingFunction: 'ease-in-out',
  });

/** Goes about without end within this distance of its place, and comes back to it. */
export const wander = (across: number, down: number, milliseconds: number): ViewStyle => {
  const stops = [
    [0, 0],
    [1, -0.6],
    [0.4, 1],
    [-0.8, 0.5],
    [-1, -1],
    [0, 0],
  ].map(([x = 0, y = 0], index, { length }) => [
    `${(index * 100) / (length - 1)}%`,
    { transform: `translate(${Math.round(x * across)}px, ${Math.round(y * down)}px)` },
  ]);
  return toStyle({
    animationKeyframes: [Object.fromEntries(stops)],
    animationDuration: `${milliseconds}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  });
};

/** Fills its place from the start side on, or empties it towards there, once. */
export const sweep = (from: 0 | 1, to: 0 | 1, milliseconds: number): ViewStyle =>
  toStyle({
    animationKeyframes: [
      { from: { transform: `scaleX(${from})` }, to: { transform: `scaleX(${to})` } },
    ],
    animationDuration: `${milliseconds}ms`,
    animationTimingFunction: 'linear',
    animationFillMode: 'both',
    transformOrigin: 'left',
  });
