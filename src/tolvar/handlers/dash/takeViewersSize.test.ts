// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { takeViewersSize } from './takeViewersSize';

it('gives the text the size of all captions, and smaller text its share of it', () => {
  const caption = document.createElement('div');
  caption.innerHTML =
    '<div style="overflow: hidden"><p style="font-size: 80px; line-height: 100px">Hello<span style="font-size: 40px">you</span></p></div>';
  takeViewersSize(caption);
  const styles = Array.from(caption.querySelectorAll<HTMLElement>('[style]'), ({ style }) => style);
  // The largest size, 80px, gets the factor 1, and 40px becomes 40 / 80 = 0.5. The outer element
  // has no size of its own and gets none.
  expect(styles.map(({ fontSize }) => fontSize)).toEqual([
    '',
    'calc(var(--kq-caption-font-size, 3rem) * 1)',
    'calc(var(--kq-caption-font-size, 3rem) * 0.5)',
  ]);
  expect(styles[0]?.overflow).toBe('visible');
  // 100px / 80px: a bare number grows with the text, as pixels would not.
  expect(styles[1]?.lineHeight).toBe('1.25');
});
