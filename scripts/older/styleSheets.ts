import type { Declaration, Node, Plugin, Rule } from 'postcss';

/** Nothing can stand in for these: who writes a style sheet has to find another way. */
const UNKNOWN = [
  /^(aspect-ratio|scale|rotate|translate|container(-type|-name)?):/,
  /^display: (inline-)?grid/,
  /\b(min|max|clamp|color-mix)\(/,
  /\d(cq(w|h|i|b|min|max)|[dsl]v[hw])\b/,
];
const UNKNOWN_SELECTOR = /:(has|where|focus-visible)\b/;

/** The same words where a style is written in code. */
const UNKNOWN_IN_CODE =
  /\bdisplay: 'grid'|['"`](min|max|clamp|color-mix)\([^'"`]*|\d(cq(w|h|i|b|min|max)|[dsl]v[hw])(?=['"`])/;

/** The first style in this code that has no older word. */
export const findUnknownStyle = (code: string) => UNKNOWN_IN_CODE.exec(code)?.[0];

/** Android TV's own player, which no web television keeps. */
const EXEMPT = /src\/device\/video\//;

/** Only browsers that know the words read what stands under such a condition. */
function isConditional({ parent }: Node): boolean {
  if (!parent) return false;
  return ('name' in parent && parent.name === 'supports') || isConditional(parent as Node);
}

/** What the rule says elsewhere about the same box. */
function getValue(rule: Rule, property: string) {
  let value = '';
  rule.walkDecls(property, (declaration) => {
    ({ value } = declaration);
  });
  return value;
}

/** A gap between flexible boxes as their margins. */
function replaceGap(declaration: Declaration) {
  const rule = declaration.parent as Rule;
  const { prop, value } = declaration;
  const [below = '0', beside = below] = value.split(' ');
  const isColumn = getValue(rule, 'flex-direction').startsWith('column');
  const wraps = getValue(rule, 'flex-wrap') === 'wrap';
  const children = rule.selectors.map((selector) => `${selector}>*${wraps ? '' : '+*'}`);
  const spaced = rule.cloneAfter({ selectors: children, nodes: [] });
  if (prop !== 'column-gap' && (isColumn || wraps)) {
    spaced.append(
      declaration.clone({ prop: wraps ? 'margin-bottom' : 'margin-top', value: below }),
    );
  }
  if (prop !== 'row-gap' && !isColumn) {
    spaced.append(
      declaration.clone({
        prop: wraps ? '-webkit-margin-end' : '-webkit-margin-start',
        value: beside,
      }),
    );
  }
  declaration.remove();
}

/** Puts our own style sheets in words that a browser of 2016 knows, and refuses what has none. */
export const forOlderTelevisions: Plugin = {
  postcssPlugin: 'for-older-televisions',
  Once(sheet) {
    if (EXEMPT.test(sheet.source?.input.file ?? '')) return;
    sheet.walkRules((rule) => {
      if (UNKNOWN_SELECTOR.test(rule.selector) && !isConditional(rule)) {
        throw rule.error('Older televisions know no such selector');
      }
    });
    sheet.walkDecls((declaration) => {
      const text = `${declaration.prop}: ${declaration.value}`;
      if (UNKNOWN.some((pattern) => pattern.test(text)) && !isConditional(declaration)) {
        throw declaration.error(`Older televisions don't know "${text}"`);
      }
    });
    sheet.walkDecls(/^(row-|column-)?gap$/, replaceGap);
  },
};
