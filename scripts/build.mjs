import { run, stop } from './prepare.mjs';

const WEB = ['web', 'older'];

/** A make that there is no build for is told once, and not by each build with all it was doing. */
export async function checkTelevision(name = process.env.TV) {
  if (!name) return;
  const { tsImport } = await import('tsx/esm/api');
  const { getBuildRecord } = await tsImport('./builds.ts', import.meta.url);
  try {
    getBuildRecord('web', name);
  } catch (error) {
    stop(error.message);
  }
}

/** Builds both apps side by side, the web one also for older televisions; gives true when all stand. */
export async function buildAll(env = {}, targets = ['androidtv', ...WEB]) {
  await checkTelevision(env.TV);
  const codes = await Promise.all(
    targets.map((target) =>
      run('node', ['node_modules/vite/bin/vite.js', 'build', '--logLevel', 'warn'], {
        env: { ...process.env, ...env, NODE_ENV: 'production', TARGET: target },
      }),
    ),
  );
  return codes.every((code) => code === 0);
}

if (import.meta.filename === process.argv[1]) {
  // `npm run build -- tizen` makes what that television runs, and nothing else.
  const [, , television] = process.argv;
  const targets = television === 'firetv' ? ['androidtv'] : WEB;
  const isBuilt = television ? await buildAll({ TV: television }, targets) : await buildAll();
  process.exit(isBuilt ? 0 : 1);
}
