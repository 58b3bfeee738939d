// Prints how long the app's heavy steps take. It judges nothing: compare runs on one machine.
import { checkNode, installPackages, run } from './prepare.mjs';

checkNode();
installPackages();
await run('node', ['node_modules/vitest/vitest.mjs', 'bench', '--run']);
