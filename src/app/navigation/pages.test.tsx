// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import { EmptyPage } from '../../navigation/emptyPage';
import { Pages } from './Pages';

// The page of these tests has no fonts.
vi.mock('../../device/fonts', () => ({}));

// Tells React that updates here are wrapped in act; without it React warns about them.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/** Draws pages on top of each other. "film?" is the film's page while it has nothing to show. */
function openNavigator() {
  // Faked before the first drawing, so that waiting and fading move on only when pass advances the
  // clock.
  vi.useFakeTimers();
  const screen = globalThis.document.createElement('div');
  const root = createRoot(screen);
  // Unmounting comes first, while the timers are still the faked ones that the pages have set.
  onTestFinished(async () => {
    await act(() => root.unmount());
    vi.useRealTimers();
  });
  return {
    // Names run from the bottom of the stack to the top, and the last one is the page in front.
    go: (names: string[]) =>
      act(async () => {
        const pages = names.map((name) => {
          const [key = '', standIn] = name.split(/(?=\?)/);
          return { key, content: standIn ? [key, <EmptyPage key={standIn} />] : key };
        });
        root.render(<Pages pages={pages} front={pages.at(-1)?.key ?? ''} />);
      }),
    // The async variant also lets promises settle between the timers.
    pass: (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds)),
    /** The pages in sight; those out of the remote's reach are in brackets. */
    getSeen: () =>
      ([...screen.children] as HTMLElement[])
        .filter(({ style }) => style.display !== 'none')
        .map(({ dataset, textContent }) =>
          dataset.guide === 'closed' ? `(${textContent})` : textContent,
        )
        .join(' '),
  };
}

type Step = [pages: string[], seenAtOnce: string, milliseconds: number, seenThen: string];

/**
 * Opens each case, so that there is a page to leave.
 */
const HOME: Step = [['home'], 'home', 0, 'home'];

// In the second case the wait ends at 500 ms and the fade begins, so home is still in sight; 200
// ms later it is gone. When the viewer hurries on, film was never filled, so home remains the page
// that is left and film isn't seen at all.
test.each<[string, Step[]]>([
  [
    'stays until the next one has something to show',
    [
      [['home', 'film?'], '(home) film', 400, '(home) film'],
      // Its script is there, and its item isn't.
      [['home', 'film??'], '(home) film', 50, '(home) film'],
      [['home', 'film'], '(home) film', 200, 'film'],
    ],
  ],
  [
    'stays for half a second and the fade at most',
    [
      [['home', 'film?'], '(home) film', 500, '(home) film'],
      [['home', 'film?'], '(home) film', 200, 'film'],
    ],
  ],
  [
    'is there again at once after Back',
    [
      [['home', 'film?'], '(home) film', 100, '(home) film'],
      [['home'], 'home', 100, 'home'],
      [['home', 'film'], '(home) film', 200, 'film'],
      [['home'], 'home', 100, 'home'],
      [['home', 'film?'], '(home) film', 100, '(home) film'],
    ],
  ],
  [
    'stays while the viewer hurries on',
    [
      [['home', 'film?'], '(home) film', 100, '(home) film'],
      [['home', 'film?', 'player?'], '(home) player', 100, '(home) player'],
    ],
  ],
  ['goes at once with all that was open', [[['welcome?'], 'welcome', 0, 'welcome']]],
])('the page that the viewer leaves %s', async (_case, steps) => {
  // One navigator serves all steps of a case, so pages and elapsed time carry over from step to
  // step.
  const { go, pass, getSeen } = openNavigator();
  for (const [pages, seenAtOnce, milliseconds, seenThen] of [HOME, ...steps]) {
    await go(pages);
    expect(getSeen()).toBe(seenAtOnce);
    await pass(milliseconds);
    expect(getSeen()).toBe(seenThen);
  }
});
