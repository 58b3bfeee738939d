type Look = Partial<
  Record<'borderColor' | 'borderRadius' | 'outline' | 'outlineOffset' | 'transform', string>
>;

let count = 0;

const toRule = (look: Look) =>
  Object.entries(look)
    .map(
      ([name, value]) =>
        `${name.replace(/[A-Z]/g, (capital) => `-${capital.toLowerCase()}`)}:${value}`,
    )
    .join(';');

/**
 * A look that the page itself gives to a view as soon as the element around it has focus, and that
 * waits for nothing to be drawn anew. Gives the `dataSet` that marks the view.
 */
export function createFocusLook(look: Look): Record<string, string> {
  const name = `focus${++count}`;
  if (globalThis.document) {
    const sheet = document.createElement('style');
    // From no scale to one, a browser lays the page out anew.
    const atRest = look.transform ? `[data-look="${name}"]{transform:scale(1)}` : '';
    sheet.textContent = `${atRest}[data-focused="true"] [data-look="${name}"]{${toRule(look)}}`;
    document.head.append(sheet);
  }
  return { look: name };
}
