// Judges the screens of some features, by their samples:
//   npm run screens shop bag
//   npm run screens -- shop --language ru     (texts that are too long, or that stay English)
//   npm run screens -- shop --phone tall      (or notch)
//   npm run screens -- shop --longest         (with the longest names, and more money than anybody has)
//   npm run screens -- shop --richer          (with tables that grant more, and say more about it)
//   npm run screens -- shop --otherServer     (with messages that this sandbox never sends)
//   npm run screens -- shop --poorer          (with tables that lack what the server names)
import { commandLine, installPackages, language, runTool } from './setup.mjs';

const { values, positionals } = commandLine({
  allowPositionals: true,
  options: {
    language,
    phone: { type: 'string', default: 'usual', choices: ['usual', 'tall', 'notch'] },
    longest: { type: 'boolean', default: false },
    richer: { type: 'boolean', default: false },
    otherServer: { type: 'boolean', default: false },
    poorer: { type: 'boolean', default: false },
  },
});
installPackages();
process.env.FEATURES = positionals.join(' ');
process.env.SCREENS = JSON.stringify(values);
const args = ['test/everyScreen.test.ts'];
if (values.otherServer) {
  process.env.OTHER_SERVER = 'yes';
  args.splice(0, 1, 'test/otherServer.test.ts', '--disable-console-intercept');
}
process.exit((await runTool('vitest/vitest.mjs', 'run', ...args)) ? 0 : 1);
