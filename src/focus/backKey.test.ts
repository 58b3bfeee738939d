/*
 * Presses the back key and tries to leave screens, to see who answers and who stays.
 * `createScreen` plays a navigation that can lose focus and be removed, and `pressBack` tells
 * whether anyone took the press. The list of owners outlives a test, so each test releases all
 * that it has registered.
 */
import { expect, it, vi } from 'vitest';
import { pressBack } from '../device/react-native/BackHandler';
import { whileHere } from '../navigation/whileHere';
import { BACK_LAYERS, handleBackButton, ownBackKey } from './backKey';

const createScreen = () => {
  const removals = new Set<(event: { preventDefault: () => void }) => void>();
  const screen = {
    isInFront: true,
    isFocused: () => screen.isInFront,
    addListener(_type: string, listener: (event: { preventDefault: () => void }) => void) {
      removals.add(listener);
      return () => removals.delete(listener);
    },
    // Plays an attempt to leave: true when a listener has prevented the removal.
    isKept() {
      const preventDefault = vi.fn();
      for (const tell of removals) tell({ preventDefault });
      return preventDefault.mock.calls.length > 0;
    },
  };
  return screen;
};

it('keeps a screen in place until its back key is given back', () => {
  const screen = createScreen();
  const release = handleBackButton(screen as never, () => true);
  expect(screen.isKept()).toBe(true);
  release();
  expect(screen.isKept()).toBe(false);
  const releaseOpen = handleBackButton(screen as never, () => true, false);
  expect(screen.isKept()).toBe(false);
  releaseOpen();
});

it('belongs to what the viewer sees in front, whatever came last or went first', () => {
  const asked: string[] = [];
  // Returns the new length of `asked`, never `true`: a handler that blocks ends the press all the
  // same, one that doesn't passes it on.
  const answer = (name: string) => () => asked.push(name);
  const press = () => {
    asked.length = 0;
    const isTaken = pressBack();
    return [...asked, isTaken];
  };
  const releaseRoot = ownBackKey(() => {
    asked.push('root');
    return true;
  }, BACK_LAYERS.ROOT);
  const page = createScreen();
  const releasePage = handleBackButton(page as never, answer('page'));
  const releaseSaver = handleBackButton(null, answer('saver'), true, BACK_LAYERS.SCREEN_SAVER);
  const releaseNotice = handleBackButton(
    page as never,
    answer('notice'),
    true,
    BACK_LAYERS.OVERLAY,
  );
  // Registered last, but on the layer of screens: it comes before the page and still after the
  // saver and the notice.
  const releasePlayer = handleBackButton(createScreen() as never, answer('player'), false);
  expect(press()).toEqual(['saver', true]);
  releaseSaver();
  expect(press()).toEqual(['notice', true]);
  releaseNotice();
  expect(press()).toEqual(['player', 'page', true]);
  page.isInFront = false;
  expect(press()).toEqual(['player', 'root', true]);
  releasePlayer();
  releasePage();
  releaseRoot();
  expect(press()).toEqual([false]);
});

it('is pressed instead of waiting for what was pressed before', async () => {
  const release = ownBackKey(() => true, BACK_LAYERS.ROOT);
  const open = vi.fn();
  // The promise has resolved already, but its callbacks run only after this turn; the press comes
  // before them.
  whileHere(7, Promise.resolve()).then(open);
  pressBack();
  release();
  await new Promise((resolve) => setTimeout(resolve));
  expect(open).not.toHaveBeenCalled();
});
