// Taps at random as the veteran, and tells what goes wrong: `npm run monkey [minutes of the game] [seed]`.
import { installPackages, runTool } from './setup.mjs';

installPackages();
const [minutes = 60, seed = 1] = process.argv.slice(2);
process.env.MONKEY = `${minutes} ${seed}`;
process.exit(runTool('vitest/vitest.mjs', 'run', 'test/monkey.test.ts') ? 0 : 1);
