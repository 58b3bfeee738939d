import { defaultDisplayOptions } from '../../../data/captions/closedCaptionDisplaySettings';

const USUAL_SIZE = defaultDisplayOptions.fontSize.value;

/**
 * The engine draws TTML in fixed pixels. The largest text takes the size that all captions have,
 * chosen or usual, the rest stays in proportion, and what outgrows its place is not cut off.
 */
export function takeViewersSize(caption: HTMLElement): void {
  const elements = Array.from(caption.querySelectorAll<HTMLElement>('[style]'));
  const sizes = elements.map(({ style }) => Number.parseFloat(style.fontSize) || 0);
  const largest = Math.max(...sizes);
  for (const [index, { style }] of elements.entries()) {
    const size = sizes[index];
    style.overflow = 'visible';
    if (!size) continue;
    if (style.lineHeight.endsWith('px')) {
      style.lineHeight = String(Number.parseFloat(style.lineHeight) / size);
    }
    style.fontSize = `calc(var(--kq-caption-font-size, ${USUAL_SIZE}) * ${size / largest})`;
  }
}
