import { buildAll } from '../scripts/build.mjs';
import { ensureChromium } from '../scripts/prepare.mjs';

/** Both apps with their test pages, unless `npm test` has just built them. */
export default async function setup() {
  if (process.env.JOURNEYS_BUILT) return;
  ensureChromium();
  if (!(await buildAll({ DIST: 'dist/test', TEST_PAGES: '1' }))) {
    throw new Error('The app could not be built.');
  }
}
