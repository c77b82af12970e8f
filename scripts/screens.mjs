// Judges the screens of some features, by their samples:
//   npm run screens shop bag
import { installPackages, runTool } from './setup.mjs';

installPackages();
process.env.FEATURES = process.argv.slice(2).join(' ');
process.exit(runTool('vitest/vitest.mjs', 'run', 'test/everyScreen.test.ts') ? 0 : 1);
