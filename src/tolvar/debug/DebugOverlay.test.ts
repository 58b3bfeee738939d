// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { fakeHandler } from '../handlers/testing';
import { buildConfig } from '../player/config';
import { SourceTypes } from '../player/enums';
import { Player } from '../player/Player';

// The overlay samples on an interval, so the tests move the clock themselves.
beforeEach(() => {
  vi.useFakeTimers();
});
// The overlay remembers being shown in `localStorage`, which would otherwise open it in the next
// test.
afterEach(() => {
  vi.useRealTimers();
  localStorage.clear();
});

const root = document.createElement('div');
const makePlayer = (enabled = true) =>
  new Player(root, buildConfig({ handlers: [fakeHandler()], debug: { enabled } }));
const press = (key: string, shiftKey: boolean) =>
  window.dispatchEvent(new KeyboardEvent('keydown', { key, shiftKey }));

it('shows the statistics of the moment, also of the next player, until it is put away', async () => {
  const player = makePlayer();
  press('d', false);
  expect(root.textContent).toBe('');
  press('D', true);
  expect(root.textContent).toContain('Fallback');
  player.load({ source: { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' } });
  // Once shown, the panel changes only on a tick of its interval, so the clock must pass one after
  // the load.
  await vi.advanceTimersByTimeAsync(500);
  expect(root.textContent).toContain('Fake');
  await player.destroy();
  expect(root.childElementCount).toBe(0);
  expect(vi.getTimerCount()).toBe(0);

  // Destroying the first player left the remembered value at 'true', so this one opens at once.
  // The toggle then stores 'false', and the third stays closed.
  const next = makePlayer();
  expect(root.childElementCount).toBe(1);
  next.toggleDebugOverlay();
  await next.destroy();
  makePlayer();
  expect(root.childElementCount).toBe(0);
});

it('is not there unless it is enabled', () => {
  makePlayer(false).toggleDebugOverlay();
  expect(root.childElementCount).toBe(0);
});
