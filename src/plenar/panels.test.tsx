// @vitest-environment happy-dom
import { act, type ReactNode, StrictMode, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { ElementAction } from './adapter';
import { MappedFilter } from './components/Filter/MappedFilter';
import { MappedFilters } from './components/FilterList/MappedFilters';
import { MappedSortList } from './components/SortList/MappedSortList';
import { ComponentsContextProvider, type FilterState } from './context/ComponentsContext';

// The page of these tests has no fonts.
vi.mock('../device/fonts', () => ({}));

// React looks for this flag; without it, updates inside act give warnings.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

type OnAction = (action: ElementAction) => void;

/**
 * The key serves as title and each value as its own text, so that tests can press what they see by
 * name.
 */
const filter = (filterKey: string, values: string[]) => (
  <MappedFilter
    key={filterKey}
    context={{ key: filterKey }}
    title={filterKey}
    options={values.map((value) => ({ filterKey, value, text: value }))}
  />
);

// New records at each draw, as the page engine gives them.
const drawFilters = (onAction: OnAction) => (
  <MappedFilters
    context={{ key: 'filters' }}
    onAction={onAction}
    filters={[filter('kind', ['film', 'series']), filter('genre', ['drama'])]}
    actions={{
      apply: { action: { type: 'apply', data: { url: '/a', facets: 'old' } } },
      reset: { text: 'Clear', action: { type: 'reset', data: { url: '/r' } } },
    }}
  />
);
/**
 * The type "other" and the sort "old" are there to be replaced; the url must survive.
 */
const drawOrders = (onAction: OnAction) => (
  <MappedSortList
    context={{ key: 'orders' }}
    onAction={onAction}
    options={[{ text: 'Title', field: 'title', direction: 'ASC' }]}
    action={{ type: 'other', data: { url: '/s', sort: 'old' } }}
  />
);

/** A page with its panels open, which keeps the choices as screens do. */
function Page({ initial, children }: { initial?: FilterState; children: ReactNode }) {
  // Without initial choices the state stays undefined until the first press, which is not the same
  // as an empty record.
  const [filterState, setFilterState] = useState(initial);
  const panels = { shouldShowFilterPanel: true, shouldShowSortPanel: true };
  return (
    <ComponentsContextProvider value={{ filterState, setFilterState, ...panels }}>
      {children}
    </ComponentsContextProvider>
  );
}

async function openPage(drawPanel: typeof drawFilters, initial?: FilterState) {
  // Collects the actions in the order in which the panel sends them.
  const sent: ElementAction[] = [];
  const page = globalThis.document.createElement('div');
  globalThis.document.body.append(page);
  const root = createRoot(page);
  // Registered before the first draw, so the page is also taken down when a test fails.
  onTestFinished(() => act(() => root.unmount()));
  // Drawing again keeps the state of Page, as root and component stay the same, but hands the
  // panel new records. StrictMode runs effects twice on mounting in development, which would show
  // a send that is repeated by mistake.
  const draw = () =>
    act(async () =>
      root.render(
        <StrictMode>
          <Page initial={initial}>{drawPanel((action) => sent.push(action))}</Page>
        </StrictMode>,
      ),
    );
  await draw();
  const press = (text: string) =>
    act(async () => {
      const texts = [...page.querySelectorAll<HTMLElement>('[data-focused] *')];
      // The innermost element is wanted, as its parents can have the same text. If none matches,
      // nothing is clicked and the expectations after it must notice.
      texts.find(({ textContent, children }) => textContent === text && !children.length)?.click();
      // Lets timers that are already due run before the test looks.
      await new Promise((resolve) => setTimeout(resolve));
    });
  return { page, sent, draw, press };
}

/**
 * The choices replace the "old" facets of the panel's apply action, and the url stays.
 */
const apply = (facets: FilterState) => ({ type: 'apply', data: { url: '/a', facets } });
const RESET = { type: 'reset', data: { url: '/r' } };

test('each change of the choices is sent once, all of them together', async () => {
  const { sent, draw, press } = await openPage(drawFilters);
  // With nothing chosen there is nothing to clear, and opening the page has sent nothing either.
  await press('Clear');
  expect(sent).toEqual([]);

  // The steps build on each other. A second press on a value takes it out again, a key whose last
  // value goes leaves no empty list behind, and when no choice is left the reset action is sent in
  // place of apply.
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
    // Taking the actions out empties the list, so the next step sees just its own.
    expect(sent.splice(0), text).toEqual([action]);
  }
  // New records with the same choices must not count as a change.
  await draw();
  expect(sent).toEqual([]);
});

// An empty record is a choice that the page has made, so it sends a reset, unlike a page that
// begins without one.
test.each<[FilterState, ElementAction]>([
  [{}, RESET],
  [{ kind: ['film'] }, apply({ kind: ['film'] })],
])('a page that begins with the choices %j sends them', async (choices, action) => {
  const { sent } = await openPage(drawFilters, choices);
  expect(sent).toEqual([action]);
});

test('a folded group lists nothing, and still knows its choices', async () => {
  const { page, press } = await openPage(drawFilters, { kind: ['film'] });
  // The first press on the title folds the group, the second opens it again.
  await press('kind');
  expect(page.textContent).not.toContain('film');
  await press('kind');
  expect(page.textContent).toContain('film');
});

test('an order is sent with what else the action holds', async () => {
  const { sent, press } = await openPage(drawOrders);
  await press('Title');
  // The option's field replaces the old sort, its direction is added, and the type becomes the one
  // for sorting.
  expect(sent).toEqual([
    { type: 'APPLY_SORT', data: { url: '/s', sort: 'title', sortDirection: 'ASC' } },
  ]);
});
