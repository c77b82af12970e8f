// Taps at random as the veteran, and tells what goes wrong:
//   npm run monkey [minutes of the game] [seed] [the features to start from]
import { installPackages, runTool } from './setup.mjs';

installPackages();
const [minutes = 60, seed = 1, ...features] = process.argv.slice(2);
process.env.MONKEY = `${minutes} ${seed}`;
process.env.FEATURES = features.join(' ');
process.exit((await runTool('vitest/vitest.mjs', 'run', 'test/monkey.test.ts')) ? 0 : 1);
