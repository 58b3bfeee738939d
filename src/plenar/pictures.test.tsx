// @vitest-environment happy-dom
import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import { MappedHero } from './components/Hero/MappedHero';
import { Image, type ImageProps } from './components/Image/Image';
import { MappedImage } from './components/Image/MappedImage';
import { MappedImageOverlay } from './components/ImageOverlay/MappedImageOverlay';
import { CardContextProvider } from './context/CardContext';
import { ThemeProvider } from './ThemeProvider';
import { BackgroundTypes, type KitTheme, theme, Viewport } from './theme';

// The page of these tests has no fonts.
vi.mock('../device/fonts', () => ({}));

// Hoisted above the imports, so that modules which read the window's size while loading already
// find 1920 by 1080. The half size expected further down, 960x540, follows from it.
vi.hoisted(() =>
  Object.defineProperties(globalThis.document.documentElement, {
    clientWidth: { value: 1920 },
    clientHeight: { value: 1080 },
  }),
);

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/**
 * For tests that draw several times into the same root, so that the state of the components lives
 * on between draws.
 */
function openPage() {
  const page = globalThis.document.createElement('div');
  const root = createRoot(page);
  onTestFinished(() => act(() => root.unmount()));
  return { page, draw: (content: ReactNode) => act(async () => root.render(content)) };
}

/**
 * For tests that need a single draw and just its markup.
 */
async function draw(content: ReactNode) {
  const { page, draw } = openPage();
  await draw(content);
  return page.innerHTML;
}

/**
 * The segment "original" is the one that gives way to a size such as "350x197".
 */
const URL = 'https://pictures.test/original/a.jpg';
/**
 * Close to 16:9, as 350 * 9 / 16 = 196.9. That is why a height of 900 with "contain" comes out as
 * 197 again, and why half the size, 175 by 98.5, is rounded to 99.
 */
const SIZE = { width: 350, height: 197 };

test.each<[string, ImageProps, string | undefined]>([
  ['as large as given', SIZE, '350x197'],
  ['in the ratio of pictures', { ...SIZE, height: 900, resizeMode: 'contain' }, '350x197'],
  ['half as large', { ...SIZE, dimensionsMultiplier: 0.5 }, '175x99'],
  ['never without a size', {}, undefined],
])('a picture is asked for %s', async (_, props, size) => {
  const markup = await draw(<Image url={URL} {...props} />);
  // Takes the path segment behind the host. Undefined means that no such source was drawn at all;
  // the unchanged address would give "original".
  expect(markup.match(/src="[^"]*test\/([^/]*)/)?.[1]).toBe(size);
});

test('a picture that the resizer does not have is asked for as it is, once', async () => {
  const { page, draw } = openPage();
  // The failure is dispatched by hand, so the test doesn't depend on a network.
  const fail = () => act(async () => page.querySelector('img')?.dispatchEvent(new Event('error')));
  const source = () => page.innerHTML.match(/src="(https[^"]*)/)?.[1];
  const drawImage = (url: string) => draw(<Image url={url} {...SIZE} />);

  await drawImage(URL);
  await fail();
  expect(source()).toBe(URL);
  // The original has failed as well, so no address is left to try.
  await fail();
  expect(source()).toBeUndefined();
  // A new address forgets the earlier failures and starts with the resized picture again.
  await drawImage(URL.replace('a.jpg', 'b.jpg'));
  expect(source()).toBe('https://pictures.test/350x197/b.jpg');
});

/**
 * The look is spread last, so a row of the table can replace the TV viewport too.
 */
const drawHero = (look: Partial<KitTheme>) =>
  draw(
    <ThemeProvider theme={{ ...theme, viewport: Viewport.TV, ...look }}>
      <MappedHero
        context={{ key: 'top' }}
        image={<MappedImage context={{ key: 'top-image' }} source={URL} />}
      />
    </ThemeProvider>,
  );

const { GRADIENT_PRIMARY_COLOR, KEY_ART, SOLID_BACKGROUND_COLOR } = BackgroundTypes;

// The names are compared in the order of drawing. On mobile the same background type loses "text"
// and "full", and a solid background has no gradients.
test.each<[Partial<KitTheme>, string]>([
  [{ backgroundType: KEY_ART }, 'text top-to-bottom bottom-to-top'],
  [{ backgroundType: GRADIENT_PRIMARY_COLOR }, 'text full top-to-bottom bottom-to-top'],
  [{ backgroundType: SOLID_BACKGROUND_COLOR }, ''],
  [
    { backgroundType: GRADIENT_PRIMARY_COLOR, viewport: Viewport.MOBILE },
    'top-to-bottom bottom-to-top',
  ],
])('a hero in the look %j fades at its edges: %s', async (look, gradients) => {
  // The name is what stands between the prefix and the closing "-gradient", such as
  // "top-to-bottom".
  const drawn = (await drawHero(look)).matchAll(/background-gradient-([a-z-]+)-gradient"/g);
  expect([...drawn].map(([, name]) => name).join(' ')).toBe(gradients);
});

test('backdrop and key art are one picture, in half the size of the window', async () => {
  const sources = [...(await drawHero({})).matchAll(/src="([^"]+)"/g)].map(([, source]) => source);
  // Exactly two sources, so a third picture or one in another size would fail here.
  expect(sources).toEqual(Array(2).fill('https://pictures.test/960x540/a.jpg'));
});

// Both conditions are needed: an active card, and access that is granted on signing in.
test.each<[boolean, string, boolean]>([
  [true, 'GRANTED_ON_SIGN_IN', true],
  [false, 'GRANTED_ON_SIGN_IN', false],
  [true, 'GRANTED', false],
])('card active %s, access %s: asks to sign up %s', async (isActive, accessLevel, isShown) => {
  const markup = await draw(
    <CardContextProvider value={{ isActive }}>
      <MappedImageOverlay context={{ key: 'card' }} accessLevel={accessLevel} />
    </CardContextProvider>,
  );
  expect(markup.includes('signInToWatch')).toBe(isShown);
});
