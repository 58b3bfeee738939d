/*
 * DOM rows that the metrics write into. `Row` builds the label and value and attaches itself to
 * the parent on construction, so rows stand in the order in which they are made. The subclasses
 * differ in what `update` draws: text, text that can be copied, or text with a bar chart.
 */
import type { Display } from './types';

/** A labelled row of the statistics. */
abstract class Row<Data> implements Display<Data> {
  protected readonly row = document.createElement('div');
  protected readonly value = document.createElement('span');

  constructor(label: string, parent: HTMLElement) {
    this.row.className = 'kq-debug__row';
    const name = document.createElement('span');
    name.className = 'kq-debug__label';
    name.textContent = label;
    this.value.className = 'kq-debug__value';
    this.row.append(name, this.value);
    parent.append(this.row);
  }

  show(isShown: boolean) {
    // The row is hidden, not removed, and so keeps its place among the others.
    this.row.hidden = !isShown;
  }

  abstract update(data: Data): void;

  destroy() {
    this.row.remove();
  }
}

export class KeyValue extends Row<{ value: string }> {
  update({ value }: { value: string }) {
    this.value.textContent = value;
  }
}

/** A long text: it is cut off, and a press copies it. */
export class CopyValue extends KeyValue {
  constructor(label: string, parent: HTMLElement) {
    super(label, parent);
    this.row.classList.add('kq-debug__row--copy');
    this.row.addEventListener('click', () => {
      // Without a clipboard the whole chain is skipped, `catch` included. A refused write is
      // ignored.
      navigator.clipboard?.writeText(this.value.textContent ?? '').catch(() => {});
    });
  }
}

export type ChartData = {
  /** Where lines are drawn. */
  limits: number[];
  maxValue: number;
  value: string;
  values: number[];
  /** Values at the bottom of the window have one end of the palette, those at its top the other. */
  windowTop: number;
  windowBottom: number;
};

const WIDTH = 360;
const HEIGHT = 48;

export class Chart extends Row<ChartData> {
  private readonly canvas = document.createElement('canvas');
  private readonly isInverted: boolean;

  constructor(label: string, parent: HTMLElement, options: { invertPalette?: boolean } = {}) {
    super(label, parent);
    this.isInverted = !!options.invertPalette;
    this.canvas.width = WIDTH;
    this.canvas.height = HEIGHT;
    this.row.append(this.canvas);
  }

  update({ limits, maxValue, value, values, windowTop, windowBottom }: ChartData) {
    this.value.textContent = value;
    const context = this.canvas.getContext('2d');
    // The text is already set by now, so a missing 2D context costs only the bars.
    if (!context) return;
    context.clearRect(0, 0, WIDTH, HEIGHT);
    // Pixels per unit, counted from zero or from a negative bottom. A maximum of 3 with a bottom
    // of -1 gives 48 / 4 = 12. The `|| 1` avoids dividing by zero when all values are 0.
    const scale = HEIGHT / (maxValue - Math.min(windowBottom, 0) || 1);
    const width = WIDTH / Math.max(values.length, 1);
    values.forEach((each, index) => {
      const share = (each - windowBottom) / (windowTop - windowBottom || 1);
      // 1 is green (hue 120) and 0 is red. In a window of 0 to 6, the value 3 has share 0.5 and
      // hue 60; values outside the window are clamped to its ends.
      const quality = Math.min(Math.max(this.isInverted ? share : 1 - share, 0), 1);
      // At least one pixel, so that a zero still shows as a bar.
      const height = Math.max((each - Math.min(windowBottom, 0)) * scale, 1);
      context.fillStyle = `hsl(${Math.round(quality * 120)} 75% 50%)`;
      context.fillRect(index * width, HEIGHT - height, Math.max(width - 1, 1), height);
    });
    context.fillStyle = 'rgb(255 255 255 / 35%)';
    for (const limit of limits) {
      if (limit <= maxValue) context.fillRect(0, HEIGHT - 1 - limit * scale, WIDTH, 1);
    }
  }
}
