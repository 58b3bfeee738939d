/*
 * Builds the SVG strings that scenes are made of. The small helpers at the top write rounded
 * elements and spread chance, and the larger shapes join them into skies, hills, houses and
 * figures, with colours from the light of the canvas. Nothing is stored here: what links the calls
 * is the generator in the canvas, which moves on with each number taken. The gradient ids 's', 'g'
 * and 'w' are fixed, so other shapes can refer to them by name.
 */
import { type Light, mix } from './palette.ts';

/** What a scene is drawn on: its size, its light and its own chance. */
export type Canvas = { width: number; height: number; light: Light; random: () => number };

/**
 * One decimal is fine enough for the eye and keeps the markup short.
 */
const round = (value: number) => Math.round(value * 10) / 10;

/**
 * The count may be a fraction and is rounded, so 2.4 draws two. Calls run in order of the index,
 * which keeps chains of random numbers repeatable.
 */
export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: Math.round(count) }, (_, index) => draw(index)).join('');

export const between = (random: () => number, from: number, to: number) =>
  from + random() * (to - from);

/** A colour by distance: 0 is at the horizon, 1 right before the viewer. */
export const atDepth = ({ light }: Canvas, near: number) => mix(light.horizon, light.ground, near);

/**
 * The last argument goes into the element as it is, so it must already be complete, quoted
 * attributes.
 */
export const rect = (x: number, y: number, width: number, height: number, more: string) =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" ${more}/>`;

export const circle = (x: number, y: number, r: number, more: string) =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(r)}" ${more}/>`;

/**
 * Numbers are rounded and strings pass through untouched. Arc flags can therefore be given as one
 * string, such as '0 0 1'.
 */
export const path = (points: (string | number)[], more: string) =>
  `<path d="${points.map((one) => (typeof one === 'number' ? round(one) : one)).join(' ')}" ${more}/>`;

/** Sky, stars at night, and the sun or moon with its halo. */
export function sky(canvas: Canvas, horizon = 0.68) {
  const { width, height, light, random } = canvas;
  // Spreads the colours evenly: four of them stand at 0%, 33.3%, 66.7% and 100%.
  const stops = light.sky
    .map(
      (colour, index) =>
        `<stop offset="${round((index / (light.sky.length - 1)) * 100)}%" stop-color="${colour}"/>`,
    )
    .join('');
  const x = width * between(random, 0.55, 0.85);
  // The upper limit depends on the horizon, so the centre of the sun or moon stays above it. With
  // a horizon of 0.56 it lies between 0.16 and 0.448 of the height.
  const y = height * between(random, 0.16, horizon * 0.8);
  const size = height * between(random, 0.05, 0.11);
  // Stars take random numbers only when it is dark, so the same seed gives another composition by
  // day for whatever is drawn after the sky.
  const stars = light.isDark
    ? times(46, () =>
        circle(
          random() * width,
          random() * height * horizon * 0.7,
          height * between(random, 0.0008, 0.0026),
          `opacity="${round(0.25 + random() * 0.6)}"`,
        ),
      )
    : '';
  // The rectangle reaches 2 units below the horizon, so that no gap shows where the next layer
  // begins. The halo is 4.2 times as large as the disc and must lie beneath it.
  return `<defs><linearGradient id="s" x2="0" y2="1">${stops}</linearGradient><radialGradient id="g"><stop offset="0" stop-color="${light.glow}" stop-opacity=".75"/><stop offset="1" stop-color="${light.glow}" stop-opacity="0"/></radialGradient></defs>
${rect(0, 0, width, height * horizon + 2, 'fill="url(#s)"')}<g fill="#fff">${stars}</g>${circle(x, y, size * 4.2, 'fill="url(#g)"')}${circle(x, y, size, `fill="${light.glow}"`)}`;
}

/** A line of hills or rocks across the picture, filled down to its foot. */
export function ridge(
  canvas: Canvas,
  base: number,
  rise: number,
  near: number,
  steps = 7,
  jagged = false,
) {
  const { width, height, random } = canvas;
  const step = width / steps;
  // Two points more than steps, since the line starts half a step left of the picture and ends
  // half a step right of it. At a width of 640 with 4 steps they lie at -80, 80, 240, 400, 560 and
  // 720. Heights count from the top, between base minus rise and base.
  const heights = Array.from({ length: steps + 2 }, () => height * (base - random() * rise));
  // A jagged line gets an extra corner between two points, lifted a fifth of the rise above their
  // mean. A smooth one has its control points level with its ends, so the pieces join without a
  // kink.
  const line = heights.flatMap((y, index) => {
    const x = (index - 0.5) * step;
    if (index === 0) return ['M', x, y];
    const before = heights[index - 1] ?? y;
    return jagged
      ? [
          'L',
          x - step * between(random, 0.3, 0.7),
          (before + y) / 2 - height * rise * 0.2,
          'L',
          x,
          y,
        ]
      : ['C', x - step / 2, before, x - step / 2, y, x, y];
  });
  // Closes the shape along the foot of the picture a full step outside both edges, which keeps its
  // sides out of sight.
  return path(
    [...line, 'L', width + step, height, 'L', -step, height, 'Z'],
    `fill="${atDepth(canvas, near)}"`,
  );
}

export const clouds = ({ width, height, light, random }: Canvas, count = 4, top = 0.3) =>
  times(count, () => {
    const x = random() * width;
    const y = height * between(random, 0.08, top + 0.1);
    const size = height * between(random, 0.03, 0.07);
    // Five flat ellipses stand 1.1 sizes apart and are at least 0.9 wide to each side, so they
    // overlap into one cloud. The sine only lifts and lowers them a little.
    const puffs = times(
      5,
      (index) =>
        `<ellipse cx="${round(x + index * size * 1.1)}" cy="${round(y + Math.sin(index * 2) * size * 0.2)}" rx="${round(size * between(random, 0.9, 1.6))}" ry="${round(size * between(random, 0.28, 0.5))}"/>`,
    );
    // The opacity belongs to the group and not to the ellipses; otherwise their overlaps would
    // show as brighter patches.
    return `<g fill="${mix(light.horizon, '#ffffff', 0.35)}" opacity="${light.isDark ? 0.16 : 0.5}">${puffs}</g>`;
  });

/** Water down from the horizon, with the light lying on it. */
export function water(canvas: Canvas, horizon: number) {
  const { width, height, light, random } = canvas;
  const top = mix(light.horizon, light.sky[1] ?? light.ground, 0.45);
  // The power of 1.4 pushes the depth towards 0, so more glints lie near the horizon: 0.5 becomes
  // about 0.38. The same depth makes a glint longer and thicker, and that gives the water its
  // distance.
  return `<defs><linearGradient id="w" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${mix(light.sky[0] ?? light.ground, light.ground, 0.6)}"/></linearGradient></defs>
${rect(0, height * horizon, width, height * (1 - horizon) + 1, 'fill="url(#w)"')}
<g fill="${light.glow}">${times(34, () => {
    const depth = random() ** 1.4;
    const length = width * (0.02 + depth * 0.1);
    return rect(
      random() * width - length / 2,
      height * (horizon + 0.012 + depth * (0.97 - horizon)),
      length,
      height * (0.002 + depth * 0.004),
      `rx="2" opacity="${round(0.1 + random() * 0.3)}"`,
    );
  })}</g>`;
}

/** How bright windows are. Those alike are one outline: a town has hundreds of them. */
const WINDOW_LIGHTS = [0.45, 0.65, 0.85];

/** Houses or towers side by side, some of their windows lit. */
export function buildings(
  canvas: Canvas,
  base: number,
  tallest: number,
  near: number,
  widest = 0.09,
) {
  const { width, height, light, random } = canvas;
  const colour = atDepth(canvas, near);
  // One outline for each brightness, at the same index as in WINDOW_LIGHTS.
  const lit = WINDOW_LIGHTS.map(() => '');
  let drawn = '';
  // Starts slightly outside the left edge and places houses until the right one is passed. The
  // widest value must be above 0, as x would not grow otherwise and the loop would not end.
  for (let x = -width * 0.02; x < width; ) {
    const w = width * between(random, widest * 0.5, widest);
    const h = height * between(random, tallest * 0.35, tallest);
    const top = height * base - h;
    // One unit of extra width closes the seam to the next house. The height runs on below the
    // picture, so a layer painted later has to set the ground line.
    drawn += rect(x, top, w + 1, h + height, '');
    if (random() > 0.6) drawn += rect(x + w * 0.45, top - h * 0.12, w * 0.06, h * 0.14, '');
    const size = height * 0.014;
    // Near houses get nine tries for a window, far ones four.
    for (let window = near > 0.4 ? 9 : 4; window > 0; window -= 1) {
      // A window is lit with a chance of 75% in the dark and 20% by day. An unlit one takes no
      // further random numbers.
      if (random() <= (light.isDark ? 0.25 : 0.8)) continue;
      const left = round(x + w * between(random, 0.1, 0.85));
      const up = round(top + h * between(random, 0.08, 0.9));
      const lamp = Math.floor(random() * WINDOW_LIGHTS.length);
      // Adds a closed rectangle to the outline of its brightness, in relative steps after the
      // first point, so that many windows share one element.
      lit[lamp] += `M${left} ${up}h${round(size * 0.7)}v${round(size)}h${-round(size * 0.7)}z`;
    }
    x += w;
  }
  const windows = lit.map(
    (outline, lamp) => `<path d="${outline}" opacity="${WINDOW_LIGHTS[lamp]}"/>`,
  );
  return `<g fill="${colour}">${drawn}</g><g fill="${light.glow}">${windows.join('')}</g>`;
}

/** Somebody seen against the light, standing on a line with their hands in their pockets. */
export function person(
  { light, random }: Canvas,
  x: number,
  foot: number,
  size: number,
  colour = light.ground,
) {
  // A value of -1 mirrors the whole figure through the horizontal scale below, including hat and
  // bag.
  const side = random() > 0.5 ? 1 : -1;
  const stride = between(random, 0.01, 0.05);
  // Measured upwards from the feet, so 0.27 is a long coat and 0.45 a short one. The body tells
  // them apart by the limit of 0.4 and sets the width of the hem to match.
  const hem = random() > 0.5 ? 0.27 : 0.45;
  const headwear = HEADWEAR[Math.floor(random() * HEADWEAR.length)];
  const bag = random() > 0.7 ? BAG : '';
  const leg = (hip: number, ankle: number) =>
    `M${hip - 44} -480L${ankle - 20} -20Q${ankle} 4 ${ankle + 46} 0L${ankle + 22} -40L${hip + 40} -480Z`;
  // The origin lies between the feet and up is negative, so the head ends near -1000. That is why
  // size works as the person's height in the picture.
  const body = `M-32 -885Q-38 -848 -84 -836Q-128 -824 -136 -762L-156 -610Q-158 -556 -116 -520L-${hem < 0.4 ? 128 : 92} -${hem * 1000}H${hem < 0.4 ? 122 : 92}L116 -520Q158 -556 154 -610L136 -762Q128 -824 84 -836Q38 -848 32 -885Z`;
  const legs = leg(-44, Math.round(-50 - stride * 1000)) + leg(44, Math.round(46 + stride * 1000));
  // Drawn a thousand units tall, so that its outlines read as whole numbers.
  return `<g transform="translate(${round(x)} ${round(foot)}) scale(${((side * size) / 1000).toFixed(3)} ${(size / 1000).toFixed(3)})" fill="${colour}"><path d="${legs}${body}"/><ellipse cx="6" cy="-934" rx="47" ry="62"/>${headwear}${bag}</g>`;
}

/** Bare, a hat, long hair, a bun, a woollen cap. */
const HEADWEAR = [
  '',
  '<path d="M-92 -962Q6 -940 104 -962L58 -976L50 -1034Q6 -1050 -38 -1034L-46 -976Z"/>',
  '<path d="M-50 -940Q-54 -1008 6 -1006Q66 -1008 60 -930L72 -815H-62Z"/>',
  '<circle cx="-18" cy="-1004" r="27"/>',
  '<path d="M-46 -950Q-48 -1016 6 -1016Q60 -1016 58 -950Z"/><circle cx="6" cy="-1020" r="15"/>',
];

const BAG =
  '<path d="M-84 -830L120 -560" stroke="#fff" stroke-opacity=".14" stroke-width="12"/><rect x="84" y="-580" width="118" height="120" rx="18"/>';

/** A footballer at the moment of the kick, the ball to the right. */
export const player = ({ light }: Canvas, x: number, foot: number, size: number) =>
  `<g transform="translate(${round(x)} ${round(foot)}) scale(${(size / 1000).toFixed(3)})" fill="none" stroke="${light.ground}" stroke-linecap="round" stroke-linejoin="round"><path d="M-62 -770L-190 -650L-290 -700M66 -780L180 -670L150 -540" stroke-width="50"/><path d="M-24 -450L-46 -230L-110 -14L-60 -14M34 -450L170 -290L300 -130L345 -160" stroke-width="66"/><path d="M-54 -770L64 -782L52 -470L-42 -460Z" fill="${light.ground}" stroke-width="60"/><circle cx="22" cy="-925" r="56" fill="${light.ground}" stroke="none"/></g>`;

/**
 * Half of the outline mirrors the other around x. The size is the full height from foot to tip,
 * with two tiers of branches above a short trunk.
 */
export const pine = (x: number, foot: number, size: number, colour: string) =>
  path(
    [
      'M',
      x,
      foot - size,
      'L',
      x + size * 0.2,
      foot - size * 0.55,
      'L',
      x + size * 0.11,
      foot - size * 0.55,
      'L',
      x + size * 0.28,
      foot - size * 0.12,
      'L',
      x + size * 0.05,
      foot - size * 0.12,
      'L',
      x + size * 0.05,
      foot,
      'L',
      x - size * 0.05,
      foot,
      'L',
      x - size * 0.05,
      foot - size * 0.12,
      'L',
      x - size * 0.28,
      foot - size * 0.12,
      'L',
      x - size * 0.11,
      foot - size * 0.55,
      'L',
      x - size * 0.2,
      foot - size * 0.55,
      'Z',
    ],
    `fill="${colour}"`,
  );

/**
 * All parts have the same solid colour, so their overlaps do not show and they read as one crown.
 */
export const tree = (x: number, foot: number, size: number, colour: string) =>
  `${rect(x - size * 0.04, foot - size * 0.45, size * 0.08, size * 0.45, `fill="${colour}"`)}${circle(x, foot - size * 0.68, size * 0.3, `fill="${colour}"`)}${circle(x - size * 0.2, foot - size * 0.52, size * 0.2, `fill="${colour}"`)}${circle(x + size * 0.21, foot - size * 0.54, size * 0.22, `fill="${colour}"`)}`;

/**
 * The y is the waterline: the hull rises 0.12 of the size above it and sinks 0.07 below. The size
 * is the length of the hull and, with a sail, also the height of its tip.
 */
export function boat({ light }: Canvas, x: number, y: number, size: number, hasSail: boolean) {
  const hull = path(
    [
      'M',
      x - size / 2,
      y - size * 0.12,
      'H',
      x + size / 2,
      'L',
      x + size * 0.36,
      y + size * 0.07,
      'H',
      x - size * 0.36,
      'Z',
    ],
    `fill="${light.ground}"`,
  );
  const sail = `${path(['M', x, y - size, 'L', x + size * 0.42, y - size * 0.17, 'H', x, 'Z'], `fill="${mix(light.glow, light.horizon, 0.35)}"`)}${path(['M', x - size * 0.05, y - size * 0.86, 'L', x - size * 0.34, y - size * 0.17, 'H', x - size * 0.05, 'Z'], `fill="${mix(light.glow, light.horizon, 0.6)}"`)}`;
  const cabin = `${rect(x - size * 0.2, y - size * 0.32, size * 0.32, size * 0.21, `fill="${light.ground}"`)}${rect(x - size * 0.14, y - size * 0.27, size * 0.07, size * 0.07, `fill="${light.glow}"`)}${rect(x - size * 0.02, y - size * 0.27, size * 0.07, size * 0.07, `fill="${light.glow}"`)}${rect(x - size * 0.02, y - size * 0.62, size * 0.02, size * 0.32, `fill="${light.ground}"`)}`;
  // Both versions have been built by now, but neither takes random numbers, so the choice does not
  // disturb the chain.
  return hull + (hasSail ? sail : cabin);
}

export function lighthouse({ light, width }: Canvas, x: number, foot: number, size: number) {
  const w = size * 0.13;
  // Only in the dark is there a beam. It widens to the right over 0.7 of the picture's width, not
  // of the tower's size, and is painted first so that the tower covers its start.
  const beam = light.isDark
    ? path(
        [
          'M',
          x,
          foot - size * 0.93,
          'L',
          x + width * 0.7,
          foot - size * 1.35,
          'V',
          foot - size * 0.72,
          'Z',
        ],
        `fill="${light.glow}" opacity=".13"`,
      )
    : '';
  // The tower narrows from w at its foot to 0.6 w at 0.85 of the size. The red band follows this
  // slope, hence 0.87 w at 0.28 and 0.76 w at 0.52; moving the band means working out both widths
  // again.
  return `${beam}${path(['M', x - w, foot, 'L', x - w * 0.6, foot - size * 0.85, 'H', x + w * 0.6, 'L', x + w, foot, 'Z'], `fill="${mix('#f3e9da', light.ground, light.isDark ? 0.35 : 0.08)}"`)}${path(['M', x - w * 0.87, foot - size * 0.28, 'L', x - w * 0.76, foot - size * 0.52, 'H', x + w * 0.76, 'L', x + w * 0.87, foot - size * 0.28, 'Z'], `fill="${mix('#d0453c', light.ground, light.isDark ? 0.3 : 0)}"`)}${rect(x - w * 0.5, foot - size * 0.98, w, size * 0.13, `fill="${light.glow}"`)}${path(['M', x - w * 0.7, foot - size * 0.98, 'L', x, foot - size * 1.1, 'L', x + w * 0.7, foot - size * 0.98, 'Z'], `fill="${light.ground}"`)}`;
}
