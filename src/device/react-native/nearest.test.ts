/*
 * Presses arrows on one fixed screen and compares by name where they lead, then tries a very wide
 * row and a grown card.
 */
import { describe, expect, it } from 'vitest';
import { type Box, type Direction, nearest } from './nearest';

const box = (left: number, top: number, width: number, height: number): Box => ({
  left,
  top,
  right: left + width,
  bottom: top + height,
});

/** A screen as viewers know it: a menu at the side, buttons, rows of cards of which one is short. */
const screen: Record<string, Box> = {
  menu: box(0, 300, 80, 60),
  play: box(140, 200, 200, 60),
  info: box(360, 200, 200, 61),
  a1: box(140, 500, 300, 170),
  a2: box(460, 500, 300, 170),
  a3: box(780, 500, 300, 170),
  b1: box(140, 760, 160, 240),
  b2: box(320, 760, 160, 240),
  footer: box(140, 1100, 1000, 60),
};

describe('nearest', () => {
  // From `a3` down, the footer is in line but starts 430 below, past the far edge of `b2` at 330,
  // so `b2` wins.
  it.each<[from: string, direction: Direction, to: string | undefined]>([
    ['play', 'right', 'info'],
    ['play', 'left', 'menu'],
    ['a1', 'left', 'menu'],
    ['a2', 'left', 'a1'],
    ['a3', 'right', undefined],
    ['a3', 'down', 'b2'],
    ['b2', 'up', 'a1'],
    ['b1', 'down', 'footer'],
    ['footer', 'up', 'b2'],
    ['footer', 'down', undefined],
  ])('from %s %s leads to %s', (from, direction, to) => {
    // Names and boxes keep one order, so the index found names its box, and -1 reads as undefined.
    const others = Object.keys(screen).filter((name) => name !== from);
    const boxes = others.map((name) => screen[name] as Box);
    expect(others[nearest(screen[from] as Box, boxes, direction)]).toBe(to);
  });

  // The wide row scores worse, its middle being far aside, yet it ends 140 below `play`, before
  // the card begins at 240.
  it('passes over no row, however wide it is', () => {
    const rows = [box(-4000, 340, 5000, 60), box(140, 500, 300, 170)];
    expect(nearest(screen.play as Box, rows, 'down')).toBe(0);
    expect(nearest(screen.b1 as Box, rows, 'up')).toBe(1);
  });

  it('takes a focused card that has grown over its neighbours for one that has not', () => {
    const grown = box(448, 490, 324, 190);
    const row = [screen.a1, screen.a3, screen.b1] as Box[];
    // Up finds nothing, as the neighbours' tops at 500 lie below its own at 490.
    expect(
      ['left', 'right', 'down', 'up'].map((way) => nearest(grown, row, way as Direction)),
    ).toEqual([0, 1, 2, -1]);
  });
});
