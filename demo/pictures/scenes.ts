/*
 * Draws places as strings of SVG elements, to be put inside an outer svg by the caller. A scene
 * stacks shapes from back to front, and since hills and houses are filled far down, later layers
 * are what hides the feet of earlier ones. Positions are mostly shares of the canvas, which lets
 * one scene fit several sizes. All shapes draw from the one generator in the canvas, in the order
 * in which they are evaluated, so adding, removing or moving a random call changes what comes
 * after it. Halos refer to the gradient 'g', which must be defined in the same picture, usually by
 * sky.
 */
import { mix } from './palette.ts';
import {
  atDepth,
  between,
  boat,
  buildings,
  type Canvas,
  circle,
  clouds,
  lighthouse,
  path,
  person,
  pine,
  player,
  rect,
  ridge,
  sky,
  times,
  tree,
  water,
} from './shapes.ts';

/** Where the eye rests: left or right of the middle, never on it. */
const aside = ({ width, random }: Canvas) =>
  width * (random() > 0.5 ? between(random, 0.24, 0.36) : between(random, 0.62, 0.74));

/**
 * A row of heads over one solid block. Every head has its own slot of the width and moves only
 * within it, so there are no large gaps. The block begins slightly below the top line, which
 * leaves the heads standing out of it.
 */
const crowd = (canvas: Canvas, top: number, count = 26) => {
  const { width, height, light, random } = canvas;
  return (
    times(count, (index) =>
      circle(
        ((index + random()) * width) / count,
        height * (top + random() * 0.05),
        height * 0.032,
        `fill="${light.ground}"`,
      ),
    ) + rect(0, height * (top + 0.04), width, height, `fill="${light.ground}"`)
  );
};

/** Each place, from the sky down to what stands right before the viewer. */
export const scenes: Record<string, (canvas: Canvas) => string> = {
  // The houses reach far below their base line, so the water has to follow them to cut them off at
  // the shore. Of the three boats the middle one has the sail and the others a cabin.
  harbour(canvas) {
    const { width, height, random } = canvas;
    return `${sky(canvas, 0.6)}${clouds(canvas, 3, 0.25)}${ridge(canvas, 0.6, 0.1, 0.3)}${buildings(canvas, 0.61, 0.13, 0.52, 0.06)}${water(canvas, 0.6)}${times(3, (index) => boat(canvas, width * (0.2 + index * 0.3 + random() * 0.1), height * (0.72 + random() * 0.1), height * between(random, 0.13, 0.3), index === 1))}${random() > 0.5 ? lighthouse(canvas, width * 0.12, height * 0.78, height * 0.45) : ''}${ridge(canvas, 1, 0.09, 1, 3)}`;
  },
  // The last three ridges are low, with nine steps, and serve as waves: each lies 0.05 lower and
  // is darker than the one before, so they seem to come nearer.
  sea(canvas) {
    const { height, random } = canvas;
    return `${sky(canvas, 0.56)}${clouds(canvas, 5)}${water(canvas, 0.56)}${boat(canvas, aside(canvas), height * between(random, 0.66, 0.76), height * between(random, 0.2, 0.42), random() > 0.4)}${times(3, (index) => ridge(canvas, 0.9 + index * 0.05, 0.035, 0.55 + index * 0.2, 9))}`;
  },
  island(canvas) {
    const { width, height, light, random } = canvas;
    // Picked before the sky is drawn, so it uses the first numbers of the chain.
    const x = aside(canvas);
    const rock = path(
      [
        'M',
        x - width * 0.28,
        height * 0.74,
        'Q',
        x - width * 0.14,
        height * 0.52,
        x,
        height * 0.56,
        'Q',
        x + width * 0.1,
        height * 0.53,
        x + width * 0.25,
        height * 0.74,
        'Z',
      ],
      `fill="${atDepth(canvas, 0.85)}"`,
    );
    // The lighthouse stands at 0.58 of the height and the rock peaks at 0.56 there, so the rock
    // must be painted after it to bury its foot. The boat takes the mirrored position, which is
    // clear of the middle because aside never answers with the middle.
    return `${sky(canvas, 0.64)}${clouds(canvas, 4)}${ridge(canvas, 0.64, 0.06, 0.25)}${water(canvas, 0.64)}${lighthouse(canvas, x, height * 0.58, height * between(random, 0.28, 0.42))}${rock}${times(7, () => circle(x + between(random, -0.16, 0.16) * width, height * between(random, 0.2, 0.4), height * 0.005, `fill="${light.ground}"`))}${random() > 0.4 ? boat(canvas, width - x, height * 0.84, height * 0.2, false) : ''}`;
  },
  river(canvas) {
    const { width, height, light, random } = canvas;
    // Narrow at the horizon, from 0.47 to 0.5 of the width, and wide at the foot, from 0.28 to
    // 0.86. It goes on top of the flat ground, which would otherwise cover it.
    const stream = path(
      [
        'M',
        width * 0.47,
        height * 0.6,
        'C',
        width * 0.7,
        height * 0.68,
        width * 0.2,
        height * 0.78,
        width * 0.28,
        height,
        'H',
        width * 0.86,
        'C',
        width * 0.6,
        height * 0.8,
        width * 0.78,
        height * 0.7,
        width * 0.5,
        height * 0.6,
        'Z',
      ],
      `fill="${mix(light.horizon, light.sky[1] ?? light.ground, 0.3)}"`,
    );
    // Trees stand left of 0.24 or right of 0.82, which keeps the middle open for the stream and
    // the boat at 0.52.
    return `${sky(canvas, 0.62)}${clouds(canvas, 3)}${ridge(canvas, 0.6, 0.2, 0.25)}${ridge(canvas, 0.64, 0.08, 0.55)}${rect(0, height * 0.62, width, height, `fill="${atDepth(canvas, 0.7)}"`)}${stream}${times(9, () => tree(random() > 0.5 ? random() * width * 0.24 : width * (0.82 + random() * 0.2), height * between(random, 0.7, 0.98), height * between(random, 0.12, 0.3), atDepth(canvas, between(random, 0.8, 1))))}${boat(canvas, width * 0.52, height * 0.86, height * 0.17, random() > 0.5)}`;
  },
  street(canvas) {
    const { width, height, light, random } = canvas;
    // The halo uses the gradient that sky defines, so a lamp shows its glow only in a picture that
    // also has that sky.
    const lamp = (x: number) =>
      `${rect(x, height * 0.5, height * 0.008, height * 0.42, `fill="${light.ground}"`)}${circle(x + height * 0.004, height * 0.49, height * 0.09, 'fill="url(#g)"')}${circle(x + height * 0.004, height * 0.49, height * 0.014, `fill="${light.glow}"`)}`;
    // The count between 1 and 3.4 is rounded by times, which gives one to three people. Each gets
    // a fresh place from aside plus a shift by index. The strip of ground at 0.8 covers the feet
    // of both rows of houses.
    return `${sky(canvas, 0.72)}${buildings(canvas, 0.72, 0.4, 0.35)}${buildings(canvas, 0.8, 0.46, 0.7, 0.14)}${rect(0, height * 0.8, width, height * 0.2, `fill="${atDepth(canvas, 0.88)}"`)}${path(['M', width * 0.4, height * 0.8, 'L', width * 0.1, height, 'H', width * 0.9, 'L', width * 0.58, height * 0.8, 'Z'], `fill="${light.horizon}" opacity=".16"`)}${lamp(width * 0.16)}${lamp(width * 0.84)}${times(1 + random() * 2.4, (index) => person(canvas, aside(canvas) + index * height * 0.16, height * 0.95, height * between(random, 0.36, 0.48)))}`;
  },
  city(canvas) {
    const { width, height, random } = canvas;
    // Three rows of towers, farthest first, each darker than the last. If someone is there, a
    // ledge at the height of their feet is drawn with them, so that they stand on a roof and not
    // in the air.
    return `${sky(canvas, 0.8)}${clouds(canvas, 2)}${buildings(canvas, 0.8, 0.58, 0.22, 0.08)}${buildings(canvas, 0.86, 0.5, 0.5, 0.1)}${buildings(canvas, 1, 0.4, 0.86, 0.17)}${random() > 0.45 ? person(canvas, aside(canvas), height * 0.8, height * 0.3) + rect(width * 0.1, height * 0.8, width * 0.8, height, `fill="${canvas.light.ground}"`) : ''}`;
  },
  room(canvas) {
    const { width, height, light, random } = canvas;
    // A dark moment leaves the wall closer to the ground colour, so that window and lamp stand out
    // more.
    const wall = mix(light.ground, light.sky[1] ?? light.ground, light.isDark ? 0.28 : 0.45);
    const x = width * between(random, 0.1, 0.5);
    const w = width * 0.36;
    // The view outside is drawn on the full canvas and then scaled into the window by a nested
    // svg, which also crops it. At 640 by 360 the scale is 0.5, so 320 units of view meet a window
    // 230 wide and the sides are cut off.
    const view = `<svg x="${x}" y="${height * 0.12}" width="${w}" height="${height * 0.5}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${sky(canvas, 1)}${buildings(canvas, 1, 0.35, 0.45, 0.12)}</svg>`;
    const frame = `${rect(x, height * 0.12, w, height * 0.5, `fill="none" stroke="${light.ground}" stroke-width="${height * 0.018}"`)}${rect(x + w / 2, height * 0.12, height * 0.01, height * 0.5, `fill="${light.ground}"`)}`;
    // Runs against the window: the farther right the window is, the farther left the lamp.
    const lamp = width - x - w * 0.2;
    // The wall must come first, as it covers everything. The lamp's halo finds its gradient inside
    // the view, since ids hold for the whole document and not just for the nested svg.
    return `${rect(0, 0, width, height, `fill="${wall}"`)}${view}${frame}${path(['M', x, height * 0.62, 'L', x - width * 0.1, height, 'H', x + w * 0.9, 'L', x + w, height * 0.62, 'Z'], `fill="${light.glow}" opacity=".1"`)}${rect(0, height * 0.82, width, height * 0.2, `fill="${light.ground}" opacity=".75"`)}${circle(lamp, height * 0.42, height * 0.34, 'fill="url(#g)"')}${path(['M', lamp - height * 0.07, height * 0.45, 'L', lamp - height * 0.03, height * 0.35, 'H', lamp + height * 0.03, 'L', lamp + height * 0.07, height * 0.45, 'Z'], `fill="${light.glow}"`)}${rect(lamp - 2, height * 0.45, 4, height * 0.4, `fill="${light.ground}"`)}${person(canvas, x + w * between(random, 0.4, 1.1), height * 0.98, height * 0.62)}`;
  },
  mountain(canvas) {
    const { height, random } = canvas;
    // Far ridges are high, jagged and pale, near ones low, smooth and dark. The depth values 0.16,
    // 0.36, 0.62 and 0.95 carry the distance.
    return `${sky(canvas, 0.85)}${clouds(canvas, 3)}${ridge(canvas, 0.62, 0.36, 0.16, 4, true)}${ridge(canvas, 0.72, 0.3, 0.36, 5, true)}${ridge(canvas, 0.82, 0.2, 0.62, 6)}${ridge(canvas, 0.95, 0.1, 0.95, 4)}${person(canvas, aside(canvas), height * 0.92, height * between(random, 0.16, 0.26))}`;
  },
  snow(canvas) {
    const { width, height, light, random } = canvas;
    const white = mix('#eef5fb', light.sky[1] ?? '#ffffff', light.isDark ? 0.55 : 0.15);
    // A ridge takes its colour from its depth, so snow is painted in afterwards by exchanging the
    // fill. The pattern relies on ridge writing its fill in exactly this form; otherwise the hill
    // would silently keep the colour of its depth.
    const hill = ridge(canvas, 0.84, 0.1, 0.5, 5).replace(/fill="[^"]*"/, `fill="${white}"`);
    const front = ridge(canvas, 0.98, 0.08, 0.5, 3).replace(
      /fill="[^"]*"/,
      `fill="${mix(white, '#ffffff', 0.35)}"`,
    );
    // The pines go between the two slopes, so the front one can hide their feet. The flakes come
    // last and fall before everything else.
    return `${sky(canvas, 0.85)}${ridge(canvas, 0.66, 0.34, 0.15, 4, true)}${ridge(canvas, 0.76, 0.2, 0.3, 6, true)}${hill}${times(12, () => pine(random() * width, height * between(random, 0.78, 0.92), height * between(random, 0.1, 0.3), atDepth(canvas, between(random, 0.65, 1))))}${front}${random() > 0.4 ? person(canvas, aside(canvas), height * 0.95, height * 0.24) : ''}${times(40, () => circle(random() * width, random() * height, height * between(random, 0.002, 0.005), 'fill="#fff" opacity=".7"'))}`;
  },
  forest(canvas) {
    const { width, height, light, random } = canvas;
    // A nearer row gets broader trunks as well as darker ones: the factor is 0.8 at 0.3, 1.1 at
    // 0.6 and 1.5 at 1.
    const trunks = (count: number, near: number) =>
      times(count, () =>
        rect(
          random() * width,
          0,
          width * between(random, 0.008, 0.03) * (0.5 + near),
          height,
          `fill="${atDepth(canvas, near)}"`,
        ),
      );
    // The last four trunks are painted after the person, who thereby stands among the trees and
    // may be partly hidden.
    return `${sky(canvas, 1)}${trunks(14, 0.3)}${times(4, (index) => path(['M', width * (0.5 + index * 0.1), 0, 'L', width * (0.1 + index * 0.22), height, 'H', width * (0.2 + index * 0.22), 'L', width * (0.56 + index * 0.1), 0, 'Z'], `fill="${light.glow}" opacity=".1"`))}${trunks(8, 0.6)}${ridge(canvas, 0.9, 0.06, 0.8, 5)}${person(canvas, aside(canvas), height * 0.93, height * 0.28)}${trunks(4, 1)}`;
  },
  field(canvas) {
    const { width, height, light, random } = canvas;
    const x = aside(canvas);
    const barn = `${rect(x, height * 0.62, height * 0.2, height * 0.13, `fill="${mix('#a8433a', light.ground, 0.4)}"`)}${path(['M', x - height * 0.02, height * 0.62, 'L', x + height * 0.1, height * 0.53, 'L', x + height * 0.22, height * 0.62, 'Z'], `fill="${light.ground}"`)}${rect(x + height * 0.07, height * 0.68, height * 0.05, height * 0.07, `fill="${light.glow}"`)}`;
    // The furrows fan out from one point at half the width and end between -0.5 and 1.375 of it,
    // so the fan runs past both edges; the one with index 8 is upright. The ridge at 0.84 comes
    // after barn and trees and can cover their feet.
    return `${sky(canvas, 0.72)}${clouds(canvas, 6)}${ridge(canvas, 0.68, 0.1, 0.25)}${ridge(canvas, 0.75, 0.08, 0.45)}${barn}${times(5, () => tree(random() * width, height * 0.76, height * between(random, 0.12, 0.22), atDepth(canvas, 0.65)))}${ridge(canvas, 0.84, 0.06, 0.7, 4)}${times(16, (index) => path(['M', width * 0.5, height * 0.8, 'L', (index - 4) * width * 0.125, height], `stroke="${light.horizon}" stroke-width="2" opacity=".18"`))}${ridge(canvas, 1, 0.07, 1, 4)}`;
  },
  desert(canvas) {
    const { height } = canvas;
    // The last dune's line lies between 0.84 and 0.98 of the height, so the feet at 0.84 stay free
    // however it falls.
    return `${sky(canvas, 0.75)}${ridge(canvas, 0.66, 0.14, 0.18, 5, true)}${ridge(canvas, 0.75, 0.1, 0.35, 3)}${ridge(canvas, 0.85, 0.1, 0.55, 2)}${person(canvas, aside(canvas), height * 0.84, height * 0.2)}${ridge(canvas, 0.98, 0.14, 0.85, 2)}`;
  },
  space(canvas) {
    const { width, height, light, random } = canvas;
    const x = aside(canvas);
    const size = height * between(random, 0.2, 0.34);
    // Sky gets a copy of the canvas marked as dark, so there are stars at any time of day. The
    // copy shares the generator, so the chain of numbers simply goes on, and the original light
    // stays unchanged for the other shapes.
    return `${sky({ ...canvas, light: { ...light, isDark: true } }, 1)}${circle(x, height * 0.5, size, `fill="${mix(light.horizon, light.ground, 0.3)}"`)}${path(['M', x, height * 0.5 - size, 'A', size, size, '0 0 1', x, height * 0.5 + size, 'A', size * 1.5, size * 1.3, '0 0 0', x, height * 0.5 - size, 'Z'], `fill="${light.ground}" opacity=".55"`)}<ellipse cx="${x}" cy="${height * 0.5}" rx="${size * 1.7}" ry="${size * 0.3}" fill="none" stroke="${light.glow}" stroke-width="${height * 0.008}" opacity=".5" transform="rotate(-16 ${x} ${height * 0.5})"/>${times(5, (index) => rect(width - x + index * height * 0.035, height * 0.24, height * 0.028, height * 0.07, `fill="${light.glow}" opacity=".8"`))}${ridge(canvas, 1, 0.08, 0.95, 4)}`;
  },
  sky(canvas) {
    const { height, light, random } = canvas;
    const x = aside(canvas);
    const y = height * between(random, 0.3, 0.42);
    const size = height * between(random, 0.13, 0.2);
    const stripe = mix('#e2574c', light.ground, light.isDark ? 0.4 : 0);
    // The call to sky here reaches the imported shape and not this method, because a method in an
    // object literal does not bind its own name. The light ellipse lies on the coloured circle and
    // leaves a stripe at either side.
    return `${sky(canvas, 1)}${clouds(canvas, 9, 0.8)}${circle(x, y, size, `fill="${stripe}"`)}<ellipse cx="${x}" cy="${y}" rx="${size * 0.45}" ry="${size}" fill="${light.glow}"/>${path(['M', x - size * 0.5, y + size * 0.86, 'L', x - size * 0.16, y + size * 1.5, 'H', x + size * 0.16, 'L', x + size * 0.5, y + size * 0.86], `fill="none" stroke="${light.ground}" stroke-width="2"`)}${rect(x - size * 0.17, y + size * 1.5, size * 0.34, size * 0.24, `fill="${light.ground}"`)}${ridge(canvas, 0.97, 0.12, 0.5)}${ridge(canvas, 1.02, 0.1, 0.9)}`;
  },
  stage(canvas) {
    const { width, height, light, random } = canvas;
    const x = width * between(random, 0.36, 0.64);
    const hues = [light.glow, light.horizon, mix(light.horizon, '#ff3f7f', 0.5)];
    // Each beam is a triangle from a lamp at the top edge to the floor around x. The index picks
    // one of the three hues in turn, so the 3 must follow the length of that list.
    const beams = times(6, (index) =>
      path(
        [
          'M',
          width * (0.08 + index * 0.17),
          0,
          'L',
          x + (index - 4) * width * 0.09,
          height * 0.85,
          'H',
          x + (index - 1) * width * 0.07,
          'Z',
        ],
        `fill="${hues[index % 3]}" opacity=".17"`,
      ),
    );
    // There is no sky in this scene, so it defines the gradient 'g' itself; without that the halo
    // would have no paint. The crowd comes last because it stands between the viewer and the
    // stage.
    return `<defs><radialGradient id="g"><stop offset="0" stop-color="${light.glow}" stop-opacity=".75"/><stop offset="1" stop-color="${light.glow}" stop-opacity="0"/></radialGradient></defs>${rect(0, 0, width, height, `fill="${mix(light.ground, light.sky[1] ?? light.ground, 0.45)}"`)}${beams}<ellipse cx="${x}" cy="${height * 0.76}" rx="${width * 0.26}" ry="${height * 0.06}" fill="${light.glow}" opacity=".4"/>${circle(x, height * 0.5, height * 0.42, 'fill="url(#g)"')}${person(canvas, x, height * 0.77, height * 0.44)}${random() > 0.5 ? person(canvas, x + height * 0.24, height * 0.77, height * 0.42) : ''}${crowd(canvas, 0.84)}`;
  },
  pitch(canvas) {
    const { width, height, light, random } = canvas;
    const green = mix('#2f8f4e', light.ground, light.isDark ? 0.35 : 0.08);
    // The masts end at 0.6 of the height, just below the edge of the grass at 0.59, which is
    // painted later and hides their feet.
    const lights = [0.1, 0.9].map(
      (at) =>
        `${rect(width * at, height * 0.1, height * 0.012, height * 0.5, `fill="${light.ground}"`)}${circle(width * at, height * 0.12, height * 0.26, 'fill="url(#g)"')}${rect(width * at - height * 0.06, height * 0.08, height * 0.13, height * 0.06, `fill="${light.glow}"`)}`,
    );
    const x = aside(canvas);
    // The dots between 0.48 and 0.58 are spectators, drawn before the grass. The second player
    // mirrors the first, about half as tall and higher up, which reads as distance. The ball is
    // placed from the first player's x, so both must move together.
    return `${sky(canvas, 0.6)}${ridge(canvas, 0.5, 0.05, 0.6, 3)}${times(70, () => circle(random() * width, height * between(random, 0.48, 0.58), height * 0.008, `fill="${random() > 0.5 ? light.glow : light.horizon}" opacity=".6"`))}${lights.join('')}${rect(0, height * 0.59, width, height * 0.41, `fill="${green}"`)}${times(5, (index) => rect(0, height * (0.6 + index * 0.085), width, height * 0.04, 'fill="#fff" opacity=".06"'))}<ellipse cx="${width / 2}" cy="${height * 0.76}" rx="${width * 0.17}" ry="${height * 0.07}" fill="none" stroke="#fff" stroke-width="3" opacity=".5"/>${player(canvas, x, height * 0.93, height * 0.46)}${player(canvas, width - x, height * 0.78, height * 0.24)}${circle(x + height * 0.19, height * 0.92, height * 0.026, 'fill="#fff"')}`;
  },
};
