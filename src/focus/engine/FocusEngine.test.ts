/*
 * Runs the engine over boxes instead of a drawn page: a node's `view` is its own box, and moving
 * that box out of sight is how a test hides something. Every test starts with a new engine, and
 * `focused` collects the nodes that were last told they have focus, to be compared with what the
 * engine itself holds. Without `nativeFocus` the engine moves focus on its own, as on web
 * televisions; one test sets it to play the system.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { Box, HostView } from '../../device/focusHost';
import { FocusEngine, type FocusNode, type NodeOptions, TOP } from './FocusEngine';

const NOWHERE: Box = { left: 0, top: 0, right: 0, bottom: 0 };

// Where things are is all that these tests need of a page.
vi.mock('../../device/focusHost', async (load) => ({
  ...(await load<object>()),
  // A node without a view measures as `NOWHERE`, which has no width or height and so counts as not
  // drawn.
  measure: (views: (HostView | null)[]) => views.map((view) => view ?? NOWHERE),
}));

let engine: FocusEngine;
let focused: Set<string>;

beforeEach(() => {
  engine = new FocusEngine();
  focused = new Set();
});

/**
 * Containers get no view, so the engine takes them to be where their nodes are.
 */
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
    // `card` and `panel` hear of the loss before `close` hears of its gain. By then the panel has
    // moved focus to `tab`, so `close` is never told anything.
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
    // Focus on what has it already is no news. The nested call for the button has run `follow`
    // before `setFocus` comes back, so the engine doesn't put focus on `entrance` again.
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
  // The empty `suggestions` counts as there, and would keep the layer there too. Only when closed
  // to focus does the layer let `recover` look further, to the `field` it was entered from;
  // reading order alone would give `first`.
  layer.options = { ...layer.options, focusable: false };
  key.view = NOWHERE;
  engine.navigate('left');
  expect(engine.focusedNode?.key).toBe('field');
});

test('a page that was drawn ahead opens with what has asked for focus in it', () => {
  add('page', TOP, { isContainer: true });
  const first = add('first', 'page');
  const wanted = add('wanted', 'page', {}, 50);
  const places = [first.view, wanted.view];
  first.view = NOWHERE;
  wanted.view = NOWHERE;
  engine.ask('wanted');
  add('film');
  // Focus that lands elsewhere clears the key the engine waits for. From here on only the page's
  // `askedUnseenKey` remembers `wanted`.
  engine.setFocus('film');
  [first.view = null, wanted.view = null] = places;
  engine.enterPage('page');
  expect(engine.focusedNode).toBe(wanted);
});

describe('a layer over the page', () => {
  const LAYER: NodeOptions = { isContainer: true, isFocusBoundary: true, layer: 1 };
  const settle = () => vi.runAllTimers();
  let layer: FocusNode;

  beforeEach(() => {
    vi.useFakeTimers();
    add('menu', TOP, { isContainer: true, isMenu: true });
    add('tab', 'menu', {}, 300);
    add('page', TOP, { isContainer: true });
    add('card', 'page');
    add('other card', 'page', {}, 50);
    engine.setFocus('card');
    layer = add('layer', TOP, LAYER);
  });
  afterEach(() => void vi.useRealTimers());

  // The layer goes before what it holds. Focus is given back in a timer, hence `settle`.
  const closeLayer = (...inside: FocusNode[]) => {
    for (const node of [layer, ...inside]) engine.remove(node);
    settle();
  };

  test('has the remote before there is anything to press in it', () => {
    expect(engine.pressedNode).toBeUndefined();
    // `card` is covered, so there is no place to start from: the arrow only tries to recover, and
    // finds nothing in the empty layer.
    expect(engine.navigate('right')).toBe(false);
    expect(engine.focusedNode?.key).toBe('card');
    closeLayer();
    expect(engine.pressedNode?.key).toBe('card');
  });

  test.each([
    ['where it was', [], 'card'],
    ['what the page has asked for meanwhile', ['other card'], 'other card'],
    ['that, and not the page as a whole', ['other card', 'page'], 'other card'],
  ])('gives focus back to %s', (_name, asked, expected) => {
    const button = add('button', 'layer');
    engine.ask('button');
    // Unlike `ask`, `setFocus` on something covered is kept as the layer's `askedBelowKey`. `page`
    // doesn't replace `other card`, which lies inside it.
    for (const key of asked) engine.setFocus(key);
    expect(engine.focusedNode?.key).toBe('button');
    closeLayer(button);
    expect(engine.focusedNode?.key).toBe(expected);
  });

  test('that follows another at once gives the focus back to where that one came from', () => {
    closeLayer();
    engine.setFocus('tab');
    layer = add('layer', TOP, LAYER);
    const button = add('button', 'layer');
    engine.ask('button');
    // No timer runs before `question` is added, so the focused node is still the removed button.
    // The new layer takes its opener from what the last one gave back, `tab`.
    engine.remove(layer);
    engine.remove(button);
    layer = add('question', TOP, LAYER);
    closeLayer();
    expect(engine.focusedNode?.key).toBe('tab');
  });

  test('keeps the remote when a lower one of the same name comes later', () => {
    // Both layers have the key `layer`; children find theirs by the id, the last argument. The
    // higher one stays in front though the other is newer.
    engine.add('layer', TOP, { ...LAYER, layer: 2 }, 'screen saver');
    add('wake', 'screen saver');
    engine.ask('wake');
    engine.add('layer', TOP, LAYER, 'notice');
    add('close', 'notice');
    engine.ask('close');
    expect(engine.focusedNode?.key).toBe('wake');
  });

  test('is where the viewer is, as the menu may be, unless focus has only fled there', () => {
    const button = add('button', 'layer');
    engine.ask('button');
    expect(engine.area).toBe('layer');
    closeLayer(button);
    expect(engine.area).toBeUndefined();
    engine.setFocus('tab');
    expect(engine.area).toBe('menu');
    engine.setFocus('card');
    engine.remove(engine.get('card') as FocusNode);
    // With `card` gone the engine still waits for its key, so `tab` has focus without the viewer
    // having gone to the menu.
    engine.follow(engine.get('tab') as FocusNode);
    expect(engine.area).toBeUndefined();
  });

  test('says more than the page that comes to the front with it, until the next key', () => {
    closeLayer();
    engine.setFocus('tab');
    layer = add('layer', TOP, LAYER);
    closeLayer();
    engine.enterPage('page');
    expect(engine.focusedNode?.key).toBe('tab');
    // Until this call the key that the layer gave back, `tab`, wins over the page's own.
    engine.notePress();
    engine.enterPage('page');
    expect(engine.focusedNode?.key).toBe('card');
  });

  test('leaves who was in the menu there, whatever has come to the page', () => {
    closeLayer();
    engine.setFocus('tab');
    // Focus stays, but the way to `other card` is noted as the page's last child, which
    // `setFocus('page')` follows at the end.
    engine.ask('other card');
    expect(engine.focusedNode?.key).toBe('tab');
    layer = add('layer', TOP, LAYER);
    engine.ask('other card');
    closeLayer();
    expect(engine.focusedNode?.key).toBe('tab');
    engine.setFocus('page');
    expect(engine.focusedNode?.key).toBe('other card');
  });
});

/** A row of cards, 100 wide each. */
function addRow(name: string, { left = 0, top = 0, count = 4 }) {
  // Closed to the right only: a container that isn't closed upwards counts as a row, which can't
  // be entered sideways from another height.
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
  // Far below the cards, yet within reach: `screen` is closed up and down, so it is no row and its
  // neighbours needn't be level with the card.
  add('menu entry', 'menu').view = { left: -100, top: 900, right: -10, bottom: 950 };
  add('screen', TOP, { ...edges, focusBoundaryDirections: ['right', 'up', 'down'] });
  // More than twice as wide as a card, so left edges are compared: `indented0` is 200 away, the
  // nearest. By centres it would be `indented3`, at 545 against 500.
  add('field', 'screen').view = { left: 0, top: 0, right: 1000, bottom: 50 };
  addRow('indented', { left: 200, top: 100 });
  // These cards start at 0, so `low3` spans 300 to 390, exactly as `indented1` does above it.
  addRow('low', { top: 200 });
  engine.setFocus(start);
  engine.navigate(direction);
  expect(engine.focusedNode?.key).toBe(end);
});
