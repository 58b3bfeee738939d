// @vitest-environment happy-dom
import { expect, it, onTestFinished, vi } from 'vitest';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import { css } from '../../../../tolvar/layers/css';
import { PlayCountdown } from './PlayCountdown';
import { isShortcutPressed } from './page';
import { getLevelLabel, isActiveLevel } from './tracks';

// Falsy parts drop out, and an object gives the names whose value is true.
it.each<[Parameters<typeof css>, string]>([
  [[], ''],
  [[false, undefined, ''], ''],
  [
    ['kq-toggle', false, { 'kq-toggle--checked': true, off: false }, 'own'],
    'kq-toggle kq-toggle--checked own',
  ],
])('joins %j to one class attribute', (parts, attribute) => {
  expect(css(...parts)).toBe(attribute);
});

// 2,500,500 divided by 1000 is 2500.5, which rounds to 2501. 'AUTO' is matched in any case and
// keeps its spelling, even when the bitrate is asked for.
it.each([
  [{ label: 'AUTO', height: 0, bitrate: 0 }, true, 'AUTO'],
  [{ label: 'HD', height: 720, bitrate: 2_500_500 }, true, '720p (2501kbps)'],
  [{ height: 720, bitrate: 2_500_000 }, false, '720p'],
])('names the quality %j', (level, showBitrate, label) => {
  expect(getLevelLabel(level, showBitrate)).toBe(label);
});

// The bitrates agree and the variants, 1 and 0, don't; that counts only with `showLevelVariants`.
// An unknown current bitrate matches no level.
it('tells the active quality by its bitrate, and by its variant where variants show', () => {
  const choice = { currentBitrate: 8, levelBitrate: 8, currentVariant: 1, levelVariant: 0 };
  expect(isActiveLevel(choice)).toBe(true);
  expect(isActiveLevel({ ...choice, showLevelVariants: true })).toBe(false);
  expect(isActiveLevel({ ...choice, currentBitrate: undefined })).toBe(false);
});

// A modifier the shortcut doesn't name has to be up, so Ctrl in addition to Shift spoils the
// match.
it('knows a shortcut by its key in any case and by all four modifiers', () => {
  const press = (key: string, modifiers?: object) =>
    new KeyboardEvent('keydown', { key, ...modifiers });
  const shortcut = { key: 'm', shift: true };
  expect(isShortcutPressed(press('M', { shiftKey: true }), shortcut)).toBe(true);
  expect(isShortcutPressed(press('m'), shortcut)).toBe(false);
  expect(isShortcutPressed(press('M', { shiftKey: true, ctrlKey: true }), shortcut)).toBe(false);
});

// The numbers are the calls after the time has passed and after a press that follows. In the first
// row the press adds none, as the countdown is over.
it.each([
  ['ends by itself after five seconds, once', {}, 1, 1],
  ['waits for a press when it is off', { isCountdownDisabled: true }, 0, 1],
])('the countdown %s', (_, props, byItself, withPress) => {
  // Has to come before drawing, so that the countdown's timer is a fake one.
  vi.useFakeTimers();
  // Real timers return even if an expectation fails.
  onTestFinished(() => void vi.useRealTimers());
  const onCountdownEnd = vi.fn();
  const { press } = drawForTest(<PlayCountdown onCountdownEnd={onCountdownEnd} {...props} />);
  // 4900 and then 200 more milliseconds stand on either side of the 5000.
  vi.advanceTimersByTime(4900);
  expect(onCountdownEnd).not.toHaveBeenCalled();
  vi.advanceTimersByTime(200);
  expect(onCountdownEnd).toHaveBeenCalledTimes(byItself);
  press('button');
  expect(onCountdownEnd).toHaveBeenCalledTimes(withPress);
});
