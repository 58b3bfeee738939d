/*
 * Draws the icons to static markup and reads view box, colour, width and mirroring back from it.
 * The first table goes through the icon components themselves, the second through the Icon element
 * that finds them by name.
 */
import type { ComponentType } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { Icon, type NamedIconProps } from './Icon';
import type { IconProps } from './IconFrame';
import * as icons from './icons';

/**
 * Keyed by export name, so the first table can name icons as plain strings.
 */
const set = new Map<string, ComponentType<IconProps>>(Object.entries(icons));

const draw = (name: string, props: IconProps) => {
  const Icon = set.get(name);
  if (!Icon) throw new Error(`No icon ${name}`);
  const markup = renderToStaticMarkup(<Icon {...props} />);
  // Reads from the opening svg tag. The space before the name keeps "color" from matching an
  // attribute that merely ends in it.
  return (attribute: string) => markup.match(`<svg[^>]* ${attribute}="([^"]*)"`)?.[1];
};

test.each<[string, IconProps, string, string]>([
  ['Close', {}, '0 0 32 32', '#D8D8D8'],
  ['Close', { fill: 'red', color: 'blue', viewBox: '0 0 9 9' }, '0 0 9 9', 'red'],
  ['Subtitle', { viewBox: '0 0 9 9' }, '0 0 9 9', '#D8D8D8'],
  ['PlayFromBeginning', { viewBox: '0 0 9 9' }, '0 0 19 21', '#D8D8D8'],
  ['Episode', {}, '0 0 88 63', 'white'],
  ['Episode', { fill: 'red' }, '0 0 88 63', 'red'],
  ['Filter', {}, '0 0 24 24', '#000000'],
  ['Filter', { fill: 'red' }, '0 0 24 24', 'red'],
  ['Filter', { fill: 'red', color: 'blue' }, '0 0 24 24', 'blue'],
])('%s with %j is drawn in its view box and colour', (name, props, viewBox, color) => {
  const read = draw(name, props);
  expect([read('viewBox'), read('color')]).toEqual([viewBox, color]);
});

// Width is size times multiplier, 20 * 2 = 40, and 25 where no size is given. An undefined width
// means that nothing was drawn, as for a name without a drawing or no name.
test.each<[NamedIconProps, string | undefined, boolean]>([
  [{ icon: 'Resume' }, '25', true],
  [{ icon: 'ArrowLeft', size: 20, scaleMultiplier: 2 }, '40', true],
  [{ icon: 'series', size: 20, scaleMultiplier: 0 }, '20', false],
  [{ icon: 'heart' }, undefined, false],
  [{}, undefined, false],
])(
  'the icon element %j is as wide as %s, and mirrored from right to left: %s',
  (props, width, isMirrored) => {
    const drawIcon = (direction: string) =>
      renderToStaticMarkup(<Icon {...props} direction={direction} />);
    expect(drawIcon('ltr').match(/width="(\d+)"/)?.[1]).toBe(width);
    expect(drawIcon('ltr')).not.toContain('scaleX(-1)');
    expect(drawIcon('rtl').includes('scaleX(-1)')).toBe(isMirrored);
  },
);
