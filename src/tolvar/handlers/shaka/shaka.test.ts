/*
 * Checks two parts of the Shaka handler without a real engine: when repeated network errors add up
 * to a signal, and which variants are listed as sounds. A plain EventTarget and bare objects stand
 * in for the engine.
 */
import { expect, it, vi } from 'vitest';
import type { ShakaPlayer, Variant } from './engine';
import { NetworkErrorMonitor } from './NetworkErrorMonitor';
import { listSounds } from './ShakaAudioTrackController';

const BAD_STATUS = 1001;
const NO_ANSWER = 1002;
const OTHER = 3016;

// In a story, 1 to 3 pick an error code. In the fourth row the fifth 1 signals and also wipes the
// count of the 2, so the four that follow stay below five.
it.each([
  ['five in a row', [1, 1, 1, 1, 1], 1],
  ['a part that came in between', [1, 1, 1, 1, 'part', 1, 1, 1, 1], 0],
  ['two kinds, counted apart', [1, 1, 1, 1, 2, 2, 2, 2], 0],
  ['all counts begin anew after a signal', [1, 1, 1, 1, 2, 1, 2, 2, 2, 2], 1],
  ['other errors', [3, 3, 3, 3, 3], 0],
])('a network that fails for good: %s', (_, story, signals) => {
  const engine = new EventTarget();
  const monitor = new NetworkErrorMonitor(engine as unknown as ShakaPlayer);
  const signal = vi.fn();
  monitor.onSustainedNetworkError.subscribe(signal);
  for (const step of story) {
    const code = [BAD_STATUS, NO_ANSWER, OTHER][Number(step) - 1];
    const detail = { severity: 2, category: 1, code };
    engine.dispatchEvent(
      step === 'part'
        ? new Event('segmentappended')
        : Object.assign(new Event('error'), { detail }),
    );
  }
  expect(signal).toHaveBeenCalledTimes(signals);
});

it('each language and role of the sound is listed once, that which plays first of all', () => {
  const variant = (id: number, language: string, isActive: boolean, videoId = 1) =>
    ({ id, language, audioRoles: ['main'], videoId, active: isActive }) as Variant;
  const variants = (active: number) => [
    variant(3, 'fr', active === 3),
    variant(1, 'en', active === 1),
    variant(2, 'en', active === 2),
    variant(4, 'de', false, 2),
  ];
  const ids = (active: number) => listSounds(variants(active)).map(({ id }) => id);
  // German belongs to another picture and is left out. Of the two English variants the active one
  // stays, and with none active the list is empty.
  expect([ids(1), ids(2), ids(0)]).toEqual([[1, 3], [2, 3], []]);
});
