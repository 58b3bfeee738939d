import { run } from './prepare.mjs';

const WEB = ['web', 'older'];

/** Builds both apps side by side, the web one also for older televisions; gives true when all stand. */
export async function buildAll(env = {}, targets = ['androidtv', ...WEB]) {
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
