// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { DeviceEventEmitter } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import { $realm } from '../../core/realm';
import { SettingsContext } from '../../core/realm/settingsContext';
import { Splash } from './Splash';
import { SPLASH_ANIMATION_ENDED_EVENT } from './splashConstants';

// The page of these tests has no fonts.
vi.mock('../../device/fonts', () => ({}));

// React reads this flag to know that updates are wrapped in act, and warns without it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const settings = {
  ...$realm.dataRaw,
  settings: { ...$realm.dataRaw.settings, ANIMATED_SPLASH_SCREEN_STATUS: 'ENABLED' as const },
};

// The cases leave the normal path at different points: without fr the record is not playable, with
// fr it passes that check and reaches the player, a web page fails as JSON, and the last answer
// settles only when the fetch is aborted.
test.each([
  ['has no frame rate', () => Response.json({ op: 60 })],
  ['holds nothing to draw', () => Response.json({ fr: 60, op: 60 })],
  ['is a web page', () => new Response('<html>')],
  [
    'never arrives',
    (signal?: AbortSignal | null) =>
      new Promise<Response>((_, reject) => signal?.addEventListener('abort', reject)),
  ],
])('an opening whose animation %s ends all the same', async (_case, answer) => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('fetch', async (_url: string, init?: RequestInit) => answer(init?.signal));
  const hasEnded = vi.fn();
  const listener = DeviceEventEmitter.addListener(SPLASH_ANIMATION_ENDED_EVENT, hasEnded);
  // Errors that a boundary catches are expected here and kept out of the output.
  const root = createRoot(globalThis.document.createElement('div'), { onCaughtError: () => {} });
  // Runs after a failed case too, so fake timers and the stubbed fetch don't leak into the next
  // one.
  onTestFinished(async () => {
    await act(() => root.unmount());
    listener.remove();
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });
  await act(async () =>
    root.render(
      <SettingsContext.Provider value={settings}>
        <Splash />
      </SettingsContext.Provider>,
    ),
  );
  // Each attempt moves the fake clock on by 1000 ms. The answer that never arrives takes 5000 ms
  // to be aborted and another 1000 ms for the still picture, hence several rounds.
  await vi.waitFor(async () => {
    await act(() => vi.advanceTimersByTimeAsync(1000));
    expect(hasEnded).toHaveBeenCalled();
  });
});
