// Prints how long the app's heavy steps take. It judges nothing: compare runs on one machine.
import { buildAll } from './build.mjs';
import { checkNode, installPackages, run, stop } from './prepare.mjs';

checkNode();
installPackages();
await run('node', ['node_modules/vitest/vitest.mjs', 'bench', '--run']);
if (!(await buildAll())) stop('The app could not be built: see the messages above.');
await run('node', ['--import', 'tsx', 'scripts/benchPages.ts']);
