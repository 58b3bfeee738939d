// @vitest-environment happy-dom
import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { I18nManager } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import { Icon, type IconProps } from './Icon';
import { IconName } from './IconName';
import { IconRegistry } from './IconRegistry';
import { LazyComponent } from './LazyComponent';

// The page of these tests has no fonts.
vi.mock('../device/fonts', () => ({}));

// React looks for this global when act runs; without it, updates here would bring warnings about
// an unsupported environment.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/**
 * Each test gets its own root on a div that stays outside the document. Drawing twice on one root
 * updates what is there, and the async act also lets promises that are ready settle before a test
 * looks at the page.
 */
function openPage() {
  const page = globalThis.document.createElement('div');
  // React would otherwise print errors caught by a boundary to the console, and failed loads are
  // expected here.
  const root = createRoot(page, { onCaughtError: () => undefined });
  onTestFinished(() => act(() => root.unmount()));
  return { page, draw: (content: ReactNode) => act(async () => root.render(content)) };
}

const Word = ({ text }: { text: string }) => <b>{text}</b>;

// The second draw comes while the load is still pending. The result `cd` instead of `ab` shows
// that the properties are read when the load ends, not when it starts.
test('all places share one load and show the latest properties when it ends', async () => {
  let finish: (component: typeof Word) => void = () => undefined;
  const loader = vi.fn(
    () =>
      new Promise<typeof Word>((resolve) => {
        // Handing the resolver out lets the test choose the moment the load ends.
        finish = resolve;
      }),
  );
  const Lazy = LazyComponent(loader);
  const { page, draw } = openPage();
  expect(loader).not.toHaveBeenCalled();

  await draw([<Lazy key="1" text="a" />, <Lazy key="2" text="b" />]);
  await draw([<Lazy key="1" text="c" />, <Lazy key="2" text="d" />]);
  expect(page.textContent).toBe('');

  await act(async () => finish(Word));
  expect(page.textContent).toBe('cd');
  expect(loader).toHaveBeenCalledOnce();
});

test('a failed load leaves its surroundings alone and is tried again by the next draw only', async () => {
  const loader = vi
    .fn(async () => Word)
    .mockRejectedValueOnce(new Error('offline'))
    .mockRejectedValueOnce(new Error('offline'));
  const Lazy = LazyComponent(loader);
  const { page, draw } = openPage();
  const drawScreen = () =>
    draw(
      <>
        around <Lazy text="it" />
      </>,
    );

  // The first two loads fail and the third succeeds. The expected call counts for attempts 0 to 3
  // are therefore 1, 2, 3 and 3: the last draw uses what is loaded.
  for (const [attempt, shown] of ['around ', 'around ', 'around it', 'around it'].entries()) {
    await drawScreen();
    expect(page.textContent).toBe(shown);
    expect(loader).toHaveBeenCalledTimes(Math.min(attempt + 1, 3));
  }
});

// A rejected preload reaches its caller, and the next one starts afresh. Those two calls are all:
// the draw adds none.
test('what was loaded ahead is not loaded again, and a failure ahead spoils nothing', async () => {
  const load = vi.fn(async () => Word).mockRejectedValueOnce(new Error('offline'));
  const Lazy = LazyComponent(load);
  await expect(Lazy.preload()).rejects.toThrow('offline');
  await Lazy.preload();
  const { page, draw } = openPage();
  await draw(<Lazy text="it" />);
  expect(page.textContent).toBe('it');
  expect(load).toHaveBeenCalledTimes(2);
});

test('what stands in for a failed load can ask for another', async () => {
  let retry: () => void = () => undefined;
  const load = vi.fn(async () => Word).mockRejectedValueOnce(new Error('offline'));
  const Lazy = LazyComponent(load, (props) => {
    ({ retry } = props);
    return <i>no {props.text}</i>;
  });
  const { page, draw } = openPage();
  await draw(<Lazy text="it" />);
  expect(page.textContent).toBe('no it');
  await act(async () => retry());
  expect(page.textContent).toBe('it');
});

test('every name but the three badges leads to a drawing', async () => {
  const badges: string[] = [IconName.LIVE, IconName.PREMIERE, IconName.TEXT];
  // The set removes names that share a value, which would give duplicate React keys and a wrong
  // count for the registry.
  const names = [...new Set(Object.values(IconName))].filter((name) => !badges.includes(name));
  const { page, draw } = openPage();
  await draw(names.map((name) => <Icon key={name} name={name} testID={name} width={20} />));
  // Waits for the imports that drawing has started, inside act so that the drawings they bring are
  // on the page afterwards.
  await act(() => vi.dynamicImportSettled());

  // A name passes only if its svg received the width of 20 and holds at least one shape, so an
  // empty svg fails too.
  const withoutDrawing = names.filter(
    (name) =>
      !page.querySelector(`[data-testid=${name}] > svg[width="20"] :is(path, rect, circle)`),
  );
  expect(withoutDrawing).toEqual([]);
  expect(IconRegistry.size).toBe(names.length);
});

// Each row is a title, the properties and the text expected on the page. The name `constructor` is
// there because plain objects inherit a property so called, which a careless lookup would find.
test.each<[string, Partial<IconProps>, string]>([
  ['a live badge ignores a text of its own', { name: 'Live', text: 'x' }, '__##LIVE##__'],
  ['a text badge shows its text', { name: 'Text', text: '4K HDR' }, '4K HDR'],
  ['a text badge without a text shows nothing', { name: 'Text', text: '' }, ''],
  ['an unknown name shows nothing', { name: 'constructor' as IconName, text: 'x' }, ''],
  ['a label follows a drawing', { name: 'Play', text: 'Play' }, 'Play'],
])('%s', async (_, props, shown) => {
  const { page, draw } = openPage();
  await draw(<Icon {...(props as IconProps)} />);
  expect(page.textContent).toBe(shown);
});

test('only icons that point along the reading direction are mirrored', async () => {
  const { page, draw } = openPage();
  // I18nManager is shared by all tests here, so the direction is put back even when an expectation
  // fails.
  onTestFinished(() => void Object.assign(I18nManager, { isRTL: false }));
  const cases = [
    [IconName.LOGOUT, false, false],
    [IconName.LOGOUT, true, true],
    [IconName.PLAY, true, false],
  ] as const;
  for (const [name, isRTL, isMirrored] of cases) {
    Object.assign(I18nManager, { isRTL });
    // The key changes with the direction, so each case mounts a new icon and nothing drawn for the
    // former direction remains.
    await draw(<Icon key={`${name} ${isRTL}`} name={name} testID="icon" />);
    const { transform } = page.querySelector<HTMLElement>('[data-testid=icon]')?.style ?? {};
    expect(Boolean(transform), `${name} ${isRTL}`).toBe(isMirrored);
  }
});

// The opacity of 0.7 is ignored while the width stays 10 and appears once the width becomes 11.
// Callers cannot rely on a style change alone to reach the page.
test('a new style alone does not draw an icon again', async () => {
  const { page, draw } = openPage();
  const drawIcon = (opacity: number, width: number) =>
    draw(<Icon name={IconName.HOME} testID="icon" width={width} style={{ opacity }} />);
  const opacity = () => page.querySelector<HTMLElement>('[data-testid=icon]')?.style.opacity;
  await drawIcon(0.5, 10);
  const first = opacity();
  await drawIcon(0.7, 10);
  expect(opacity()).toBe(first);
  await drawIcon(0.7, 11);
  expect(opacity()).not.toBe(first);
});
