import { run } from './prepare.mjs';

/** Builds both apps side by side, the web one also for older televisions; gives true when all stand. */
export async function buildAll(env = {}) {
  const codes = await Promise.all(
    ['androidtv', 'web', 'older'].map((target) =>
      run('node', ['node_modules/vite/bin/vite.js', 'build', '--logLevel', 'warn'], {
        env: { ...process.env, ...env, NODE_ENV: 'production', TARGET: target },
      }),
    ),
  );
  return codes.every((code) => code === 0);
}

if (import.meta.filename === process.argv[1]) process.exit((await buildAll()) ? 0 : 1);
