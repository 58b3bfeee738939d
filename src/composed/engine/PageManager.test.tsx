// @vitest-environment happy-dom
import { act, type ReactElement, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { ViewElement } from '../../plenar/adapter';
import { PageManager } from './PageManager';
import type { BuiltElement, LayoutProps } from './types';

// The page of these tests has no fonts.
vi.mock('../../device/fonts', () => ({}));

// React expects this flag where `act` is used, and warns without it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/**
 * `trim` throws when there is no text, which gives the tests a component that fails while it is
 * drawn.
 */
const Text = ({ text }: { text: string }) => <b>{text.trim()}</b>;
const Box = ({ content }: { content?: ReactNode }) => <div>{content}</div>;
const Column = ({ zone }: LayoutProps) => <main>{zone('A')}</main>;

function setUp() {
  const manager = new PageManager({ text: Text, box: Box }, 'en');
  manager.registerLayout({ name: 'default', component: Column, zones: ['A'] });
  return manager;
}

const text = (words: unknown, more?: Partial<ViewElement>): ViewElement => ({
  $type: 'text',
  $zone: 'A',
  attributes: { text: words },
  ...more,
});

/**
 * The markup is read after `act` has flushed the render and its effects. Errors caught by a
 * boundary are kept out of the log, and the root is unmounted when the test ends.
 */
async function draw(content: ReactNode) {
  const page = globalThis.document.createElement('div');
  const root = createRoot(page, { onCaughtError: () => undefined });
  onTestFinished(() => act(() => root.unmount()));
  await act(async () => root.render(content));
  return page.innerHTML;
}

test('an element is built with its attributes, and elements among them under keys of their own', () => {
  // `next` holds an element one level too deep: attributes are searched as direct values and as
  // items of a list, not inside plain objects, so it must come out unbuilt.
  const next = { text: 'More', action: text('raw') };
  const built = setUp().build(
    {
      $type: 'box',
      attributes: {
        header: text('a'),
        content: [text('b'), 'plain', text('c')],
        actions: { next },
      },
      style: { size: '1.2', width: '12px', color: 'white', tv: { display: 'none' } },
    },
    { key: 'elements[0]' },
  );
  const { header, content, actions, ...props } = built?.props ?? {};
  expect(props).toMatchObject({
    context: { key: 'elements[0]' },
    language: 'en',
    style: { size: 1.2, width: 12, color: 'white', tv: { display: 'none' } },
  });
  // The plain text keeps its place and counts in the index, so the element after it gets `[2]`,
  // not `[1]`.
  const [first, plain, last] = content as [ReactElement, string, ReactElement];
  expect([(header as ReactElement).key, first.key, plain, last.key]).toEqual([
    'elements[0]-header',
    'elements[0]-content[0]',
    'plain',
    'elements[0]-content[2]',
  ]);
  expect(actions).toEqual({ next });
});

test('an attribute named like a fixed property takes its place', () => {
  // Attributes are spread after the fixed properties, so 'own' replaces the parsed `{ size: 2 }`.
  const element = { $type: 'text', attributes: { text: '', style: 'own' }, style: { size: 2 } };
  expect(setUp().build(element, { key: 'a' })?.props.style).toBe('own');
});

test('a transformer may make an element one of another type, and serves what is nested in it', () => {
  const manager = setUp();
  const upperCase = (element: ViewElement) => ({
    element: { ...element, attributes: { text: String(element.attributes.text).toUpperCase() } },
    transformers: {},
  });
  // No transformer for `text` is registered on the manager itself. The capital A below can thus
  // come only from the set that `grid` hands down to its content.
  manager.setTransformers({
    grid: (element) => ({
      element: { ...element, $type: 'box' },
      transformers: { text: upperCase },
    }),
  });
  const built = manager.build({ $type: 'grid', attributes: { content: text('a') } }, { key: 'k' });
  expect(built?.props.data).toMatchObject({ $type: 'box' });
  expect((built?.props.content as BuiltElement)?.props.text).toBe('A');
});

test('whatever is wrong with an element, the rest of the page is drawn', async () => {
  const manager = setUp();
  manager.setTransformers({
    text(element, transformers) {
      if (element.attributes.text === 'no date') throw new Error('Not a date');
      return { element, transformers };
    },
  });
  // One case each: no text, so drawing fails; a transformer that throws, so the element is drawn
  // untransformed; no element at all; a type without a component; the type `null`; a box without
  // attributes, drawn empty; then another zone and none. The first and last show that the
  // neighbours survive.
  const elements = [
    text('first'),
    text(undefined),
    text('no date'),
    null as unknown as ViewElement,
    { $type: 'unheard of', $zone: 'A', attributes: {} },
    { $type: 'null', $zone: 'A', attributes: {} },
    { $type: 'box', $zone: 'A' } as ViewElement,
    text('elsewhere', { $zone: 'B' }),
    text('nowhere', { $zone: undefined }),
    text('last'),
  ];
  expect(await draw(manager.render('default', { elements }))).toBe(
    '<main><b>first</b><b>no date</b><div></div><b>last</b></main>',
  );
  // A view without elements still gets its layout, with an empty zone.
  expect(await draw(manager.render('default', {}))).toBe('<main></main>');
  // Layouts read them, and a failing layout takes the whole page along.
  const bare = manager.build({ $type: 'box' } as ViewElement, { key: 'a' });
  expect(bare?.props.data).toMatchObject({ attributes: {} });
});

test('actions go to the newest handler of their type; the other handlers stay', () => {
  const manager = setUp();
  const [play, search, newPlay] = [vi.fn(), vi.fn(), vi.fn()];
  manager.setHandlers({ play, search });
  manager.setHandlers({ play: newPlay });
  // The type without a handler must pass without an error.
  for (const type of ['play', 'search', 'unknown']) {
    manager.handleComponentAction({ type, data: { id: type } });
  }
  expect(play).not.toHaveBeenCalled();
  expect(newPlay).toHaveBeenCalledExactlyOnceWith({ id: 'play' });
  expect(search).toHaveBeenCalledExactlyOnceWith({ id: 'search' });
});
