/** What a caption file may style, by the standard: its text, never its place or the page. */
const PROPERTY =
  /^\s*(color|opacity|visibility|white-space|line-height|text-(decoration|shadow|combine)|background|outline|font|ruby)[-\w]*\s*:/i;
/** Each can fetch something, or hide what follows it. */
const RISKS = /\\|@|\/\*|\*\/|(url|image|image-set|src)\s*\(/i;
const STRINGS = /"[^"\n]*"|'[^'\n]*'/g;

/** A quote without its twin would take in the end of its rule. */
const isSafe = (css: string) => !RISKS.test(css) && !/["']/.test(css.replace(STRINGS, ''));

/**
 * Of rules that `extractStyles` has made, those for the scope. Caption files come from outside:
 * any other rule would hold for the whole page.
 */
export function keepCueRules(css: string, scopeSelector: string): string {
  // Split, not matched: of a long text without braces each place would be searched to its end.
  const rules = css
    .replace(/\/\*[\s\S]*?(\*\/|$)/g, '')
    .split('}')
    .slice(0, -1);
  return rules
    .map((rule) => {
      const [selectors = '', body = ''] = rule.split('{').slice(-2);
      if (!selectors.trim().startsWith(`${scopeSelector} `) || !isSafe(selectors)) return '';
      const scoped = selectors
        .split(',')
        .map((selector) => selector.trim())
        .map((each) => (each.startsWith(`${scopeSelector} `) ? each : `${scopeSelector} ${each}`));
      const declarations = body
        .split(';')
        .filter((declaration) => PROPERTY.test(declaration) && isSafe(declaration))
        .map((declaration) => `${declaration.trim()};`);
      return declarations.length ? `${scoped.join(', ')} { ${declarations.join(' ')} }` : '';
    })
    .filter(Boolean)
    .join('\n');
}
