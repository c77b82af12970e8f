// Judges the screens of some features, by their samples:
//   npm run screens shop bag
//   npm run screens -- shop --language ru     (texts that are too long, or that stay English)
//   npm run screens -- shop --phone tall      (or notch)
//   npm run screens -- shop --longest         (with the longest names, and more money than anybody has)
//   npm run screens -- shop --richer          (with tables that grant more, and say more about it)
import { parseArgs } from 'node:util';
import { installPackages, runTool } from './setup.mjs';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    language: { type: 'string', default: 'en' },
    phone: { type: 'string', default: 'usual' },
    longest: { type: 'boolean', default: false },
    richer: { type: 'boolean', default: false },
  },
});
installPackages();
process.env.FEATURES = positionals.join(' ');
process.env.SCREENS = JSON.stringify(values);
process.exit((await runTool('vitest/vitest.mjs', 'run', 'test/everyScreen.test.ts')) ? 0 : 1);
