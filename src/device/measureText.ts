/**
 * Measures a text in a transparent element that stands in the page just long enough to be read,
 * and keeps each width by size, family and text.
 */
type Font = { fontFamily: string; fontSize: number };

const widths = new Map<string, number>();

/** How wide a text is on one line, in layout units. */
export function measureTextWidth(text: string, { fontFamily, fontSize }: Font): number {
  const key = `${fontSize} ${fontFamily} ${text}`;
  const known = widths.get(key);
  // Compared with undefined, since a width of 0 is a result too.
  if (known !== undefined) return known;
  const element = document.createElement('div');
  element.id = 'TEMP_TEXT';
  element.textContent = text;
  Object.assign(element.style, {
    position: 'absolute',
    opacity: '0',
    whiteSpace: 'nowrap',
    textAlign: 'center',
    direction: 'rtl',
    fontFamily,
    fontSize: `${fontSize}px`,
  });
  document.body.append(element);
  const { width } = element.getBoundingClientRect();
  element.remove();
  widths.set(key, width);
  return width;
}
