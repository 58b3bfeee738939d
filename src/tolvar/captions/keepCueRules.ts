/** What a caption file may style, by the standard: its text, never its place or the page. */
const PROPERTY =
  /^\s*(color|opacity|visibility|white-space|line-height|text-(decoration|shadow|combine)|background|outline|font|ruby)[-\w]*\s*:/i;
/** Each can fetch something; a backslash can hide the others. */
const LOADS = /\\|@|(url|image|image-set|src)\s*\(/i;

/**
 * Of rules that `extractStyles` has made, those for the scope. Caption files come from outside:
 * any other rule would hold for the whole page.
 */
export function keepCueRules(css: string, scopeSelector: string): string {
  const rules = css.replace(/\/\*[\s\S]*?\*\//g, '').matchAll(/([^{}]+)\{([^{}]*)\}/g);
  return Array.from(rules, ([, selectors = '', body = '']) => {
    if (!selectors.trim().startsWith(`${scopeSelector} `) || selectors.includes('@')) return '';
    const scoped = selectors
      .split(',')
      .map((selector) => selector.trim())
      .map((each) => (each.startsWith(`${scopeSelector} `) ? each : `${scopeSelector} ${each}`));
    const declarations = body
      .split(';')
      .filter((declaration) => PROPERTY.test(declaration) && !LOADS.test(declaration))
      .map((declaration) => `${declaration.trim()};`);
    return declarations.length ? `${scoped.join(', ')} { ${declarations.join(' ')} }` : '';
  })
    .filter(Boolean)
    .join('\n');
}
