// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it, onTestFinished, vi } from 'vitest';
import { I18nManager } from './I18nManager';
import { Image } from './Image';

// React expects this flag wherever `act` is used, and warns without it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

// The flag is shared and read at each drawing, so changing it is enough here, and it has to be put
// back afterwards.
it('stands at the end of its frame in both directions', () => {
  const draw = () => renderToStaticMarkup(<Image style={{ position: 'absolute', end: 7 }} />);
  onTestFinished(() => {
    I18nManager.isRTL = false;
  });
  expect(draw()).toContain('right:7px');
  I18nManager.isRTL = true;
  expect(draw()).toContain('left:7px');
});

it('comes when the network does, also where the failure is told only then', () => {
  vi.useFakeTimers();
  const root = createRoot(document.body);
  onTestFinished(() => {
    act(() => root.unmount());
    vi.useRealTimers();
  });
  const address = 'https://tv.test/picture.jpg';
  act(() => root.render(<Image source={address} />));
  const picture = document.querySelector('img') as HTMLImageElement;
  const fail = () => {
    act(() => void picture.dispatchEvent(new Event('error')));
    expect(picture.src).not.toBe(address);
  };

  fail();
  // The browser counts as online and no `online` event came lately, so this failure plans no
  // second try, even after a minute.
  vi.advanceTimersByTime(60_000);
  expect(picture.src).not.toBe(address);

  // Puts the address back by hand, as if loading went on. The failure now follows an `online`
  // event within ten seconds, so the picture is asked for again after the pause of 1000 ms.
  picture.src = address;
  window.dispatchEvent(new Event('online'));
  fail();
  vi.advanceTimersByTime(1000);
  expect(picture.src).toBe(address);
});
