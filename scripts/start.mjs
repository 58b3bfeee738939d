import { checkAddress } from './address.mjs';
import { buildAll, checkTelevision } from './build.mjs';
import { checkNode, installPackages, run, stop } from './prepare.mjs';

checkNode();
await checkAddress();
installPackages();

const isDev = process.argv.includes('--dev');
if (isDev) await checkTelevision();
else if (!(await buildAll())) stop('The app could not be built: see the messages above.');

/** The service starts anew when a file of its own changes; the pages then load again by themselves. */
const fromSources = [
  ...['watch', '--clear-screen=false'],
  // Named too, or a change of branch, which puts new files in their place, would be the last one seen.
  ...['--include=demo/**/*', '--include=src/i18n/*.json'],
  'scripts/dev.ts',
];

// Ctrl+C reaches the service by itself, what else ends this command doesn't.
const end = new AbortController();
process.on('SIGINT', () => {});
process.on('SIGTERM', () => end.abort());
const service = ['node_modules/tsx/dist/cli.mjs', ...(isDev ? fromSources : ['demo/main.ts'])];
process.exit(await run('node', service, { signal: end.signal }));
