import { buildAll } from './build.mjs';
import { checkNode, installPackages, run, stop } from './prepare.mjs';

checkNode();
installPackages();

const dev = process.argv.includes('--dev');
if (!dev && !(await buildAll())) stop('The app could not be built: see the messages above.');

process.on('SIGINT', () => {});
process.exit(await run('node', ['--import', 'tsx', dev ? 'scripts/dev.ts' : 'demo/main.ts']));
