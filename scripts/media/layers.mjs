// Draws the layers of the sample film as PNG files into the folder given: sky, clouds, boat, shore.
import { chromium } from 'playwright-core';
import { findChromium } from '../prepare.mjs';

const folder = process.argv[2];
const WIDTH = 1280;
const HEIGHT = 720;

/**
 * A generator with a fixed seed, so that each run draws the same picture. The parameter `seed`
 * keeps the state between calls: the first call makes 42 × 16807 = 705894 of it and gives about
 * 0.00033. All the drawings take from this one sequence, so one more call in the sky also moves
 * the clouds and the windows on the shore.
 */
const random = ((seed) => () => {
  seed = (seed * 16807) % 2147483647;
  return seed / 2147483647;
})(42);

/**
 * Joined without a separator, as the commas of an array turned into text would end up between the
 * elements.
 */
const times = (count, draw) => Array.from({ length: count }, (_, index) => draw(index)).join('');

/**
 * The light on the water lies between y 500 and 710. The power of 1.6 draws it towards the
 * horizon, and it widens as it comes nearer: 26 at y 500, 152 at y 710.
 */
const sky = `
  <defs>
    <linearGradient id="sky" x2="0" y2="1">
      <stop offset="0" stop-color="#0b1030"/><stop offset=".45" stop-color="#3b2a5e"/>
      <stop offset=".72" stop-color="#b0566a"/><stop offset=".8" stop-color="#f2a56b"/>
    </linearGradient>
    <linearGradient id="sea" x2="0" y2="1">
      <stop offset="0" stop-color="#e0906a"/><stop offset=".18" stop-color="#5a3a66"/>
      <stop offset="1" stop-color="#0a0f28"/>
    </linearGradient>
    <radialGradient id="moon"><stop offset=".3" stop-color="#fff4d8"/><stop offset="1" stop-color="#fff4d8" stop-opacity="0"/></radialGradient>
  </defs>
  <rect width="${WIDTH}" height="500" fill="url(#sky)"/>
  ${times(90, () => `<circle cx="${random() * WIDTH}" cy="${random() * 260}" r="${0.5 + random() * 1.3}" fill="#fff" opacity="${0.3 + random() * 0.6}"/>`)}
  <circle cx="930" cy="170" r="90" fill="url(#moon)"/>
  <path d="M0 470 L120 410 L260 455 L420 380 L560 450 L760 400 L930 460 L1100 405 L1280 450 V500 H0Z" fill="#4b2f5c"/>
  <rect y="490" width="${WIDTH}" height="230" fill="url(#sea)"/>
  ${times(60, () => {
    const y = 500 + random() ** 1.6 * 210;
    const length = 20 + (y - 490) * 0.6;
    return `<rect x="${random() * WIDTH}" y="${y}" width="${length}" height="2" rx="1" fill="#ffd9a8" opacity="${0.08 + random() * 0.25}"/>`;
  })}`;

/**
 * Nine clouds of six ellipses each. The last starts at 120 + 8 × 270 = 2280 and reaches at most
 * 2280 + 170 + 74 = 2524, so none is cut off at the layer's width of 2560.
 */
const clouds = times(9, (index) => {
  const x = 120 + index * 270;
  const y = 120 + random() * 170;
  return `<g fill="#f7c6a8" opacity="${0.12 + random() * 0.12}">${times(6, (part) => `<ellipse cx="${x + part * 34}" cy="${y + Math.sin(part) * 8}" rx="${40 + random() * 34}" ry="${10 + random() * 10}"/>`)}</g>`;
});

const boat = `
  <path d="M10 92 H190 L164 124 H38Z" fill="#1c1430"/><path d="M10 92 H190 L186 98 H14Z" fill="#e7805c"/>
  <rect x="72" y="60" width="58" height="32" rx="4" fill="#2b2044"/><rect x="82" y="68" width="14" height="12" fill="#ffdf9a"/><rect x="104" y="68" width="14" height="12" fill="#ffdf9a"/>
  <path d="M100 60 V8 M100 14 L152 58" stroke="#1c1430" stroke-width="4" fill="none"/><circle cx="100" cy="8" r="5" fill="#fff0b8"/>`;

const shore = `
  <path d="M0 720 V600 C130 570 240 600 330 640 C430 690 560 700 700 720Z" fill="#0b0a1c"/>
  <g transform="translate(150 330)"><path d="M18 270 L30 60 H62 L74 270Z" fill="#efe3d0"/><path d="M25 150 H67 L70 200 H22Z" fill="#c4473f"/>
  <rect x="24" y="38" width="44" height="24" fill="#ffe9a8"/><path d="M20 38 L46 12 L72 38Z" fill="#1c1430"/><rect x="18" y="60" width="56" height="6" fill="#1c1430"/></g>
  ${times(16, () => `<rect x="${20 + random() * 330}" y="${640 + random() * 50}" width="7" height="9" fill="#ffcf80" opacity=".85"/>`)}`;

/**
 * Width, height and drawing; the key becomes the name of the file. The clouds are twice as wide as
 * the picture.
 */
const layers = {
  sky: [WIDTH, HEIGHT, sky],
  clouds: [2560, 400, clouds],
  boat: [200, 130, boat],
  shore: [WIDTH, HEIGHT, shore],
};

const browser = await chromium.launch({
  executablePath: findChromium(),
});
for (const [name, [width, height, drawing]] of Object.entries(layers)) {
  // The screenshot takes in just the viewport, so this is also the size of the PNG.
  const page = await browser.newPage({ viewport: { width, height } });
  // Without the reset, the page's own margin would push the drawing down and to the right.
  await page.setContent(
    `<style>*{margin:0;background:none}</style><svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`,
  );
  // Leaves out the page's white ground, or each layer would hide those beneath it.
  await page.screenshot({ path: `${folder}/${name}.png`, omitBackground: true });
  await page.close();
}
await browser.close();
