/*
 * Renders icons to static markup and reads their class names, which tell the tests which drawing
 * was chosen. No browser page is needed, since nothing here depends on events or layout.
 */
import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { CastStates } from '../../../../tolvar/player/enums';
import * as icons from './WebSkinIcons';

/**
 * The match is the first class in the markup, that of the outer svg, or undefined where the svg
 * has none.
 */
const getClass = (icon: ReactNode) => /class="([^"]*)"/.exec(renderToStaticMarkup(icon))?.[1];

test.each([
  [{ muted: true, volume: 1 }, 'muted'],
  [{ muted: false, volume: 0 }, 'muted'],
  [{ volume: 0.24 }, 'low'],
  [{ volume: 0.25 }, 'mid'],
  [{ volume: 0.75 }, 'high'],
  [{}, 'high'],
])('a loudspeaker at %o shows "%s"', (sound, level) => {
  expect(getClass(<icons.VolumeIcon {...sound} />)).toBe(
    `kq-icon kq-icon__volume kq-icon__volume--${level}`,
  );
});

test('casting shows how far the connection is', () => {
  const { ChromecastIcon } = icons;
  // The part after "--" names the drawing: "kq-icon kq-icon--cast-connecting" gives
  // "cast-connecting". The expected list follows the order of the enum's values, so reordering
  // them breaks this test.
  const shown = [undefined, ...Object.values(CastStates)].map(
    (castState) => getClass(<ChromecastIcon castState={castState} />)?.split('--')[1],
  );
  const off = 'cast-disconnected';
  expect(shown).toEqual([off, off, off, off, 'cast-connecting', 'cast-connected']);
});

test("a caller's class replaces that of an icon, except where the icon is fixed", () => {
  expect(getClass(<icons.PlayIcon className="mine" />)).toBe('mine');
  // The type of a fixed icon accepts no props, so the cast is what lets a class be handed to it.
  const { ReplayIcon } = icons as Record<string, typeof icons.PlayIcon>;
  expect(getClass(ReplayIcon && <ReplayIcon className="mine" />)).toBe('kq-icon kq-icon--replay');
});
