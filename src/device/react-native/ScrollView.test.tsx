// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, onTestFinished } from 'vitest';
import { ScrollView } from './ScrollView';
import { View } from './View';

// React expects this flag wherever `act` is used, and warns without it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

it('keeps what it holds when the first header comes', () => {
  const root = createRoot(document.body);
  onTestFinished(() => act(() => root.unmount()));
  const draw = (rows: string[], headers?: number[]) =>
    act(() =>
      root.render(
        <ScrollView stickyHeaderIndices={headers}>
          <View testID="top" />
          {rows.map((row) => (
            <View key={row} testID={row} />
          ))}
        </ScrollView>,
      ),
    );
  const find = (id: string) => document.querySelector(`[data-testid="${id}"]`);
  draw(['row']);
  const before = [find('top'), find('row')];
  // Index 2 counts through the nested array: `top` is 0, `row` is 1 and `header` is 2.
  draw(['row', 'header'], [2]);
  expect([find('top'), find('row')]).toEqual(before);
  // Equality alone could be met by new elements that look the same. The old ones still being in
  // the page shows that they weren't replaced.
  expect(before.every((view) => view?.isConnected)).toBe(true);
  // The pinned header has a wrapper of its own, so its parent differs from the row's.
  expect(find('header')?.parentElement).not.toBe(find('row')?.parentElement);
});
