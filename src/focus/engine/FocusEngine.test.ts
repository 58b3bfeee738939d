import { beforeEach, expect, test, vi } from 'vitest';
import type { Box, HostView } from '../../device/focusHost';
import { FocusEngine, type NodeOptions, TOP } from './FocusEngine';

const NOWHERE: Box = { left: 0, top: 0, right: 0, bottom: 0 };

// Where things are is all that these tests need of a page.
vi.mock('../../device/focusHost', async (load) => ({
  ...(await load<object>()),
  measure: (views: (HostView | null)[]) => views.map((view) => view ?? NOWHERE),
}));

let engine: FocusEngine;
let focused: Set<string>;

beforeEach(() => {
  engine = new FocusEngine();
  focused = new Set();
});

function add(key: string, parentKey = TOP, options: NodeOptions = {}, left = 0) {
  const node = engine.add(key, parentKey, {
    ...options,
    onFocusedChange(isFocused) {
      if (isFocused) focused.add(key);
      else focused.delete(key);
      options.onFocusedChange?.(isFocused);
    },
  });
  if (!options.isContainer) node.view = { left, top: 0, right: left + 10, bottom: 10 };
  return node;
}

test('one element looks focused, also when losing focus makes a panel move it', () => {
  add('tab');
  add('panel', TOP, {
    isContainer: true,
    onFocusedChange: (isFocused) => isFocused || engine.setFocus('tab'),
  });
  add('card', 'panel');
  add('notice', TOP, { isContainer: true });
  add('close', 'notice');
  engine.setFocus('card');
  engine.setFocus('close');
  expect([...focused]).toEqual(['tab']);
  expect(engine.focusedNode?.key).toBe('tab');
});

test('an element that hands on the focus of the system keeps none of it', () => {
  const button = add('button');
  const entrance = add('entrance', TOP, {
    onFocusedChange: (isFocused) => isFocused && engine.nativeFocus?.(button.view as HostView),
  });
  let systemFocus: HostView | undefined;
  engine.nativeFocus = (view) => {
    if (view === systemFocus) return;
    systemFocus = view;
    engine.follow(view === button.view ? button : entrance);
  };
  engine.setFocus('entrance');
  expect(systemFocus).toBe(button.view);
  expect(engine.focusedNode).toBe(button);
  expect([...focused]).toEqual(['button']);
});

test('a press reaches nothing that another page hides', () => {
  const card = add('card');
  engine.setFocus('card');
  expect(engine.pressedNode).toBe(card);
  card.view = NOWHERE;
  expect(engine.pressedNode).toBeUndefined();
});

test('a layer that was put out of reach gives the focus back to its opener', () => {
  add('first');
  add('field', TOP, {}, 50);
  const layer = add('layer', TOP, { isContainer: true, isFocusBoundary: true });
  const key = add('key', 'layer');
  add('suggestions', 'layer', { isContainer: true });
  engine.setFocus('field');
  engine.setFocus('key');
  layer.options = { ...layer.options, focusable: false };
  key.view = NOWHERE;
  engine.navigate('left');
  expect(engine.focusedNode?.key).toBe('field');
});

/** A row of cards, 100 wide each. */
function addRow(name: string, { left = 0, top = 0, count = 4 }) {
  add(name, 'screen', {
    isContainer: true,
    isFocusBoundary: true,
    focusBoundaryDirections: ['right'],
  });
  for (let index = 0; index < count; index += 1) {
    const start = left + index * 100;
    add(`${name}${index}`, name).view = { left: start, top, right: start + 90, bottom: top + 90 };
  }
}

test.each([
  ['left', 'indented0', 'menu entry', 'the menu, and no row further down'],
  ['down', 'field', 'indented0', 'the first card below a wide field'],
  ['down', 'indented1', 'low3', 'the card right below a card'],
] as const)('%s of %s is %s: %s', (direction, start, end, _name) => {
  const edges = { isContainer: true, isFocusBoundary: true };
  add('menu', TOP, { ...edges, focusBoundaryDirections: ['left', 'up', 'down'] });
  add('menu entry', 'menu').view = { left: -100, top: 900, right: -10, bottom: 950 };
  add('screen', TOP, { ...edges, focusBoundaryDirections: ['right', 'up', 'down'] });
  add('field', 'screen').view = { left: 0, top: 0, right: 1000, bottom: 50 };
  addRow('indented', { left: 200, top: 100 });
  addRow('low', { top: 200 });
  engine.setFocus(start);
  engine.navigate(direction);
  expect(engine.focusedNode?.key).toBe(end);
});
