// @vitest-environment happy-dom
import { act, StrictMode, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import { PageManager } from '../composed/engine/PageManager';
import type { ElementAction, ViewElement } from './adapter';
import { ComponentsContextProvider, type FilterState } from './context/ComponentsContext';

// The page of these tests has no fonts.
vi.mock('../device/fonts', () => ({}));

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const option = (filterKey: string, value: string) => ({ filterKey, value, text: value });
const filter = (key: string, values: string[]) => ({
  $type: 'filter',
  attributes: { title: key, filterKey: key, options: values.map((value) => option(key, value)) },
});
const FILTERS: ViewElement = {
  $type: 'filterList',
  attributes: {
    title: 'Filter',
    filters: [filter('kind', ['film', 'series']), filter('genre', ['drama'])],
    actions: {
      apply: { action: { type: 'apply', data: { url: '/a', facets: 'old' } } },
      reset: { text: 'Clear', action: { type: 'reset', data: { url: '/r' } } },
    },
  },
};
const SORTS: ViewElement = {
  $type: 'sortList',
  attributes: {
    options: [{ text: 'Title', field: 'title', direction: 'ASC' }],
    action: { type: 'other', data: { url: '/s', sort: 'old' } },
  },
};

type PageProps = { manager: PageManager; element: ViewElement; initial?: FilterState };

/** A page with its panel open, which keeps the choices as screens do. */
function Page({ manager, element, initial }: PageProps) {
  const [filterState, setFilterState] = useState(initial);
  const panels = { shouldShowFilterPanel: true, shouldShowSortPanel: true };
  return (
    <ComponentsContextProvider value={{ filterState, setFilterState, ...panels }}>
      {manager.build(structuredClone(element), { key: 'elements[0]' })}
    </ComponentsContextProvider>
  );
}

async function openPage(element: ViewElement, initial?: FilterState) {
  const sent: ElementAction[] = [];
  const manager = new PageManager();
  manager.handleAction = (action) => sent.push(action);
  const page = globalThis.document.createElement('div');
  globalThis.document.body.append(page);
  const root = createRoot(page);
  onTestFinished(() => act(() => root.unmount()));
  const draw = () =>
    act(async () =>
      root.render(
        <StrictMode>
          <Page {...{ manager, element, initial }} />
        </StrictMode>,
      ),
    );
  await draw();
  const press = (text: string) =>
    act(async () => {
      const texts = [...page.querySelectorAll<HTMLElement>('[data-focused] *')];
      texts.find(({ textContent, children }) => textContent === text && !children.length)?.click();
      await new Promise((resolve) => setTimeout(resolve));
    });
  return { page, sent, draw, press };
}

const apply = (facets: FilterState) => ({ type: 'apply', data: { url: '/a', facets } });
const RESET = { type: 'reset', data: { url: '/r' } };

test('each change of the choices is sent once, all of them together', async () => {
  const { sent, draw, press } = await openPage(FILTERS);
  await press('Clear');
  expect(sent).toEqual([]);

  const steps: [string, ElementAction][] = [
    ['film', apply({ kind: ['film'] })],
    ['series', apply({ kind: ['film', 'series'] })],
    ['drama', apply({ kind: ['film', 'series'], genre: ['drama'] })],
    ['film', apply({ kind: ['series'], genre: ['drama'] })],
    ['series', apply({ genre: ['drama'] })],
    ['drama', RESET],
    ['film', apply({ kind: ['film'] })],
    ['Clear', RESET],
  ];
  for (const [text, action] of steps) {
    await press(text);
    expect(sent.splice(0), text).toEqual([action]);
  }
  await draw();
  expect(sent).toEqual([]);
});

test.each<[FilterState, ElementAction]>([
  [{}, RESET],
  [{ kind: ['film'] }, apply({ kind: ['film'] })],
])('a page that begins with the choices %j sends them', async (choices, action) => {
  const { sent } = await openPage(FILTERS, choices);
  expect(sent).toEqual([action]);
});

test('a folded group lists nothing, and still knows its choices', async () => {
  const { page, press } = await openPage(FILTERS, { kind: ['film'] });
  await press('kind');
  expect(page.textContent).not.toContain('film');
  await press('kind');
  expect(page.textContent).toContain('film');
});

test('an order is sent with what else the action holds', async () => {
  const { sent, press } = await openPage(SORTS);
  await press('Title');
  expect(sent).toEqual([
    { type: 'APPLY_SORT', data: { url: '/s', sort: 'title', sortDirection: 'ASC' } },
  ]);
});
