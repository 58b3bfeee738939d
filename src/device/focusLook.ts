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
 * waits for nothing to be drawn anew; only what makes it grow waits for the next frame. Gives the
 * `dataSet` that marks the view.
 */
export function createFocusLook({ transform, ...look }: Look): Record<string, string> {
  const name = `focus${++count}`;
  const view = `[data-look="${name}"]`;
  if (globalThis.document) {
    const sheet = document.createElement('style');
    sheet.textContent = `[data-focused="true"] ${view}{${toRule(look)}}`;
    // From no scale to one, a browser lays the page out anew.
    if (transform) {
      sheet.textContent += `${view}{transform:scale(1)}[data-grown] ${view}{transform:${transform}}`;
    }
    document.head.append(sheet);
  }
  return { look: name };
}
