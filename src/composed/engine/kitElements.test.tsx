// @vitest-environment happy-dom
import { act, type ReactElement, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import builtInTranslations from '../../i18n/builtInTranslations.json';
import { LabelsContext } from '../../i18n/LabelsContext';
import type { ViewElement } from '../../plenar/adapter';
import { Button } from '../../plenar/components/Button/Button';
import { getCentredOffset, isAtEnd, isAtStart } from '../../plenar/components/Series/stripPlace';
import { ThemeProvider } from '../../plenar/ThemeProvider';
import { Direction, type KitTheme, theme, Viewport } from '../../plenar/theme';
import { PageManager } from './PageManager';

// The page of these tests has no fonts.
vi.mock('../../device/fonts', () => ({}));

// React warns about updates made through `act` unless this flag is set, so it has to be there
// before the first draw.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/**
 * Fixes the sizes from which the pixels expected below are reckoned, whatever the default theme
 * holds.
 */
const look: KitTheme = {
  ...theme,
  viewport: Viewport.TV,
  paragraphFontSize: 24,
  primaryCtaHeight: 60,
  primaryCtaFontSize: 20,
  secondaryCtaHeight: 60,
};

/**
 * Mounts the content under the label and theme providers in a fresh div of the document, and
 * registers its own clean-up. `change` is spread last, so it overrides `look` for one test.
 */
function draw(content: ReactNode, change?: Partial<KitTheme>) {
  const page = globalThis.document.body.appendChild(globalThis.document.createElement('div'));
  const root = createRoot(page);
  // Unmounting comes first, so that effects clean up while their nodes are still in the document.
  onTestFinished(() => {
    act(() => root.unmount());
    page.remove();
  });
  // `act` finishes the render and its effects before it returns, so a test can query the page at
  // once.
  act(() =>
    root.render(
      <LabelsContext.Provider
        value={{ activeLocale: 'en_US', labels: builtInTranslations.translations.en_US }}
      >
        <ThemeProvider theme={{ ...look, ...change }}>{content}</ThemeProvider>
      </LabelsContext.Provider>,
    ),
  );
  const find = (testID: string) => page.querySelector<HTMLElement>(`[data-testid="${testID}"]`);
  // `find` gives null for what was not drawn, and tests of absence rely on that. `styleOf` casts
  // the null away, so it takes for granted that the element exists.
  return { page, find, styleOf: (testID: string) => getComputedStyle(find(testID) as HTMLElement) };
}

/**
 * Builds through a real `PageManager`, but records actions in `sent` instead of carrying them out.
 * The key given here begins the test ids that the tests look for.
 */
function drawElement(element: ViewElement, change?: Partial<KitTheme>) {
  const manager = new PageManager(undefined, 'en');
  const sent = vi.spyOn(manager, 'handleAction').mockReturnValue(undefined);
  return { ...draw(manager.build(element, { key: 'elements[0]' }), change), sent };
}

const textBlock = (text: string, more?: Partial<ViewElement>): ViewElement => ({
  $type: 'textBlock',
  attributes: { text },
  ...more,
});

/**
 * Adds no node of its own around the button.
 */
const Plain = ({ children }: { children?: ReactNode }) => children;
const button = (props: object) => (
  <Button navigationWrapper={Plain} testID="b" text="Play" {...props} />
);

// Each row holds a state, the button, and the styles of its container and its text; styles that a
// row leaves out are not checked. With size 2 and a font multiplier of 2, the height is 60 × 2 =
// 120 and the font 20 × 2 × 2 = 80.
test.each<[string, ReactElement, object, object]>([
  [
    'at rest',
    button({}),
    { height: '60px', minWidth: '180px', backgroundColor: 'rgba(140, 170, 50, 1.00)' },
    { fontSize: '20px', lineHeight: '22px', color: 'rgba(255, 255, 255, 1.00)' },
  ],
  ['small', button({ isSmall: true }), { height: '50px', minWidth: '0px' }, { fontSize: '16px' }],
  [
    'twice as large',
    button({ style: { size: 2 }, fontSizeMultiplier: 2 }),
    { height: '120px', minWidth: '360px' },
    { fontSize: '80px' },
  ],
  [
    'secondary, which keeps its height',
    button({ type: 'secondary', style: { size: 2 } }),
    { height: '60px', minWidth: '360px', paddingTop: '20px' },
    {},
  ],
  [
    'focused',
    button({ focused: true }),
    { backgroundColor: 'rgba(255, 255, 255, 1.00)', borderTopLeftRadius: '6px' },
    { color: 'rgba(0, 0, 0, 1.00)' },
  ],
  [
    'disabled, whatever else it is',
    button({ focused: true, isActive: true, disabled: true }),
    { backgroundColor: 'rgba(0, 0, 0, 0.00)', borderTopLeftRadius: '4px' },
    { color: 'rgba(87, 86, 86, 1.00)' },
  ],
])('a button %s', (_state, drawn, body, label) => {
  const { styleOf } = draw(drawn);
  expect(styleOf('b_container')).toMatchObject(body);
  expect(styleOf('b_text')).toMatchObject(label);
});

test('a paragraph is as large as its style says, and reads in its own direction on any page', () => {
  // The size arrives as a string and still multiplies: 24 × 1.5 = 36 pixels.
  const words = textBlock('Sea', {
    attributes: { text: 'Sea', lineHeightMultiplier: 1.25 },
    style: { size: '1.5' },
  });
  const { find, styleOf } = drawElement(words, { direction: Direction.RTL });
  expect(styleOf('elements[0]-mapped-text-block')).toMatchObject({
    fontSize: '36px',
    lineHeight: '58.5px',
  });
  expect(find('elements[0]-mapped-text-block')?.textContent).toBe('Sea');
  expect(styleOf('elements[0]-mapped-text-block')).toMatchObject({
    direction: 'ltr',
    textAlign: 'right',
  });
});

test('tags that draw nothing leave no gap, and their texts are grey', () => {
  // The middle tag has no component. Indexes count only what is drawn, so "2024", third in the
  // data, gets index 1, and two tags need one separator.
  const tags = [textBlock('4K'), { $type: 'unheard of', attributes: {} }, textBlock('2024')];
  const { page, find, styleOf } = drawElement({ $type: 'tagList', attributes: { tags } });
  const id = 'elements[0]-mapped-tag-list';
  expect(find(`${id}-tag-index-1`)?.textContent).toBe('2024');
  expect(find(`${id}-tag-index-2`)).toBeNull();
  expect(page.querySelectorAll(`[data-testid="${id}-tag_separator"]`)).toHaveLength(1);
  expect(styleOf('elements[0]-tags[0]-mapped-text-block').color).toBe('rgba(157, 158, 159, 1.00)');
});

// Half of 3600 seconds leaves 1800, which is 30 minutes. No progress still fills 2%, and so does a
// missing duration. Beyond the end the fill goes on to 4000 / 3600 = 111.1%, while the remaining
// time stops at 0.
test.each([
  [1800, 3600, '50%', '30m remaining'],
  [0, 3600, '2%', '1h 0m remaining'],
  [4000, 3600, '111.1%', '0m remaining'],
  [100, undefined, '2%', '0m remaining'],
])('%s of %s seconds fill %s of the bar', (progress, duration, width, text) => {
  const { find } = drawElement({ $type: 'progressBar', attributes: { progress, duration } });
  const id = 'elements[0]-mapped-progress-bar';
  const fill = Number.parseFloat(find(`${id}_bar_fill`)?.style.width ?? '');
  expect(fill).toBeCloseTo(Number.parseFloat(width), 1);
  expect(find(`${id}_duration`)?.textContent).toBe(text);
});

test('each change of the search field asks for its whole text, and for nothing else', () => {
  const { page, sent } = drawElement({
    $type: 'search',
    attributes: { value: '', action: { type: 'other', data: { url: '/search', page: 2 } } },
  });
  const input = page.querySelector('input') as HTMLInputElement;
  // React notes an input's value through a setter on the node itself. Writing with the prototype's
  // setter goes past it, so the event counts as a change.
  const write = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;
  expect(sent).not.toHaveBeenCalled();
  // The empty text comes last because clearing the field has to send an action too.
  for (const text of ['a', 'ab', '']) {
    act(() => {
      write?.call(input, text);
      input.dispatchEvent(new Event('input', { bubbles: true }));
    });
  }
  // The element's own action has the type "other" and page 2. What is sent keeps only its url, so
  // a new query does not inherit the old page.
  expect(sent.mock.calls.map(([action]) => action)).toEqual(
    ['a', 'ab', ''].map((query) => ({ type: 'search', data: { url: '/search', query } })),
  );
});

test('a strip of tabs knows its ends, and centres a tab', () => {
  // The furthest offset is 1000 - 500 = 500, and both ends allow 20 pixels of slack: 480 is at the
  // end, 479 is not.
  const strip = { width: 500, content: 1000 };
  expect([20, 21].map((offset) => isAtStart({ ...strip, offset }))).toEqual([true, false]);
  expect([479, 480].map((offset) => isAtEnd({ ...strip, offset }))).toEqual([false, true]);
  // Ten equal tabs are 100 wide each, so the one at index 5 has its centre at 550; less half the
  // strip, 250, that is 300.
  expect(getCentredOffset({ ...strip, offset: 0 }, 5, 10)).toBe(300);
});
