import { expect, it, vi } from 'vitest';
import { handleBackButton } from './backKey';

it('keeps a screen in place until its back key is given back', () => {
  const removals = new Set<(event: { preventDefault: () => void }) => void>();
  const navigation = {
    addListener(_type: string, listener: (event: { preventDefault: () => void }) => void) {
      removals.add(listener);
      return () => removals.delete(listener);
    },
  };
  const isKept = () => {
    const preventDefault = vi.fn();
    for (const tell of removals) tell({ preventDefault });
    return preventDefault.mock.calls.length > 0;
  };
  const release = handleBackButton(navigation as never, () => true);
  expect(isKept()).toBe(true);
  release();
  expect(isKept()).toBe(false);
  const releaseOpen = handleBackButton(navigation as never, () => true, false);
  expect(isKept()).toBe(false);
  releaseOpen();
});
