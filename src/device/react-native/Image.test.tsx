import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it, onTestFinished } from 'vitest';
import { I18nManager } from './I18nManager';
import { Image } from './Image';

it('stands at the end of its frame in both directions', () => {
  const draw = () => renderToStaticMarkup(<Image style={{ position: 'absolute', end: 7 }} />);
  onTestFinished(() => {
    I18nManager.isRTL = false;
  });
  expect(draw()).toContain('right:7px');
  I18nManager.isRTL = true;
  expect(draw()).toContain('left:7px');
});
