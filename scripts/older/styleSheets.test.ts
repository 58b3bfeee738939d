/*
 * Runs small style sheets through the PostCSS plugin for older televisions and compares the text
 * that comes out. The cases cover what is rewritten, what is refused and what passes untouched.
 * The last ones try the search for such styles in code, which works on plain text without PostCSS.
 */
import postcss from 'postcss';
import { expect, it } from 'vitest';
import { findUnknownStyle, forOlderTelevisions } from './styleSheets.ts';

/**
 * Drops all white space, so expected sheets are written without any. `from` stands for the sheet's
 * path, by which the plugin exempts some.
 */
const translate = (css: string, from?: string) =>
  postcss([forOlderTelevisions]).process(css, { from }).css.replace(/\s+/g, '');

it.each([
  [
    '.a, .b { display: flex; gap: 4px }',
    '.a,.b{display:flex}.a>*+*,.b>*+*{-webkit-margin-start:4px}',
  ],
  [
    '.a { display: flex; flex-direction: column; gap: 4px }',
    '.a{display:flex;flex-direction:column}.a>*+*{margin-top:4px}',
  ],
  [
    '.a { display: flex; flex-wrap: wrap; gap: 4px 8px }',
    '.a{display:flex;flex-wrap:wrap}.a>*{margin-bottom:4px;-webkit-margin-end:8px}',
  ],
])('puts %s in older words', (css, expected) => {
  expect(translate(css)).toBe(expected);
});

it.each([
  '.a { aspect-ratio: 2 }',
  '.a { display: grid }',
  '.a { width: min(4px, 1vw) }',
  '.a { height: 5cqh }',
  '.a:has(.b) { top: 0 }',
])('refuses %s, except in Android TV’s own player', (css) => {
  expect(() => translate(css)).toThrow('Older televisions');
  expect(() => translate(css, '/app/src/device/video/controls.module.css')).not.toThrow();
});

it('leaves newer words to who knows them', () => {
  const sheet = '@supports(width:1cqw){.a:has(.b){width:clamp(1px,5cqw,9px)}}';
  expect(translate(sheet)).toBe(sheet);
});

// `Math.max(` passes because only a function right after a quote counts.
it.each([
  ["{ width: 'min(4px, 1vw)' }", true],
  ["{ height: '100dvh' }", true],
  ["{ display: 'grid' }", true],
  ["{ height: Math.max(one, 2), width: '100vw' }", false],
])('sees in the code %s whether a style has no older word: %s', (code, isFound) => {
  expect(findUnknownStyle(code) !== undefined).toBe(isFound);
});
