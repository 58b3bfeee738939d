/*
 * Runs the types, the linter, the unit tests, both builds and the journeys one after the other,
 * and ends with an exit code for all of them. A failed step doesn't stop the later ones; it only
 * adds to the counts that they share. The builds come before the journeys, which are told through
 * `JOURNEYS_BUILT` that they are there.
 */
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { checkNode, ensureChromium, installPackages, root, run } from './prepare.mjs';

checkNode();
installPackages();
const chromium = ensureChromium();
/**
 * Imported only here: a static import would be loaded before the packages are installed.
 */
const { buildAll } = await import('./build.mjs');

let passed = 0;
let failed = 0;

async function step(name, work) {
  console.log(`\n— ${name}`);
  const started = Date.now();
  const ok = await work();
  console.log(`${ok ? 'done' : 'FAILED'} in ${((Date.now() - started) / 1000).toFixed(1)} s`);
  return ok;
}

/** Counts what Vitest ran; a run that ends badly without a failed test counts as one failure. */
async function vitest(config) {
  const report = `${root}node_modules/.vite/report-${process.pid}.json`;
  // A report left behind would be counted if this run ended before writing its own.
  rmSync(report, { force: true });
  const code = await run(
    'node',
    [
      'node_modules/vitest/vitest.mjs',
      'run',
      '--config',
      config,
      '--reporter=dot',
      '--reporter=json',
      `--outputFile.json=${report}`,
    ],
    { env: { ...process.env, CHROMIUM: chromium, JOURNEYS_BUILT: '1' } },
  );
  const result = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : undefined;
  rmSync(report, { force: true });
  const failures = result?.numFailedTests ?? 0;
  passed += result?.numPassedTests ?? 0;
  failed += code === 0 ? failures : Math.max(failures, 1);
  return code === 0;
}

async function check(name, work) {
  if (!(await step(name, work))) failed += 1;
}

await check(
  'Types',
  async () => (await run('node', ['node_modules/typescript/bin/tsc', '--noEmit'])) === 0,
);
await check(
  'Lint',
  async () => (await run('node', ['node_modules/@biomejs/biome/bin/biome', 'check', '.'])) === 0,
);
// Not through `check`, since `vitest` adds its own failures and they would count twice.
await step('Unit tests', () => vitest('vitest.config.ts'));
await check('Both builds', () => buildAll({ DIST: 'dist/test', TEST_PAGES: '1' }));
await step('Journeys', () => vitest('journeys/vitest.config.ts'));

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed === 0 && passed > 0 ? 0 : 1);
