// Taps at random as the veteran, and tells what goes wrong:
//   npm run monkey [minutes of the game] [seed] [the features to start from]
import { commandLine, installPackages, quit, runTool } from './setup.mjs';

const [minutes = 60, seed = 1, ...features] = commandLine({ allowPositionals: true }).positionals;
if (!(minutes > 0 && seed >= 0)) quit('Give the minutes and the seed as numbers, and then the features.');
installPackages();
process.env.MONKEY = `${minutes} ${seed}`;
process.env.FEATURES = features.join(' ');
process.exit((await runTool('vitest/vitest.mjs', 'run', 'test/monkey.test.ts')) ? 0 : 1);
