import createSheet from 'react-native-web/dist/exports/StyleSheet/dom/createOrderedCSSStyleSheet.js';
import { addRatio } from './aspectRatio';
import { classOf } from './styleClass';

/** The one place where React Native's styles become rules of the page. */

const ROW = `.${classOf({ flexDirection: 'row' })}`;
const WRAPPING = `.${classOf({ flexWrap: 'wrap' })}`;

const RULE = /^([^{]+)\{(inset|gap|row-gap|column-gap|aspect-ratio):([^;]+);\}$/;

/**
 * A gap as the margins of what stands beside or below another. Children in several lines have it
 * behind and below them, since nobody knows which ones are first in their line.
 */
function toMargins(box: string, property: string, size: string) {
  const below = property === 'column-gap' ? '0' : size;
  const beside = property === 'row-gap' ? '0' : size;
  return [
    `${box}:not(${ROW})>*+*{margin-top:${below}}`,
    `${box}${ROW}:not(${WRAPPING})>*+*{-webkit-margin-start:${beside}}`,
    `${box}${ROW}${WRAPPING}>*{margin-bottom:${below};-webkit-margin-end:${beside}}`,
  ];
}

/** A rule in words that a browser of 2016 knows. */
function toOlderRules(rule: string): string[] {
  const [, selector = '', property = '', value = ''] = RULE.exec(rule) ?? [];
  if (property === 'inset') {
    return [`${selector}{top:${value};right:${value};bottom:${value};left:${value}}`];
  }
  if (property === 'aspect-ratio') {
    addRatio(selector.slice(1), value);
    return [];
  }
  if (property) return toMargins(selector, property, value);
  return [
    rule
      .replace(/([{;]overflow[-xy]*):clip/g, '$1:hidden')
      .replace('justify-content:space-evenly', 'justify-content:space-around;$&')
      // Lines are as high as the families in `fonts.ts` are told to be, which older browsers ignore.
      .replace(/(\bfont:[\d.]+px) /, '$1/1.22 '),
  ];
}

export default function createOlderSheet(page: CSSStyleSheet | null) {
  const sheet = createSheet(page);
  return {
    ...sheet,
    insert(rule: string, group: number) {
      for (const olderRule of toOlderRules(rule)) sheet.insert(olderRule, group);
    },
  };
}
