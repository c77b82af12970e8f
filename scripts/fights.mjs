// Lets drawn troops fight, and holds the replay of each fight against it: `npm run fights [count] [first seed]`.
import { commandLine, installPackages, quit, typescriptLoader } from './setup.mjs';

const [count = 1000, first = 1] = commandLine({ allowPositionals: true }).positionals.map(Number);
if (!(count > 0 && first >= 0)) quit('Give how many are to fight, and the first seed, as numbers.');
installPackages();
const load = await typescriptLoader();
const { tryBout, Coverage } = await load('test/drawnBouts.ts');

const coverage = new Coverage();
let failed = 0;
for (let seed = first; seed < first + count; seed++) {
  const fault = tryBout(seed, coverage);
  if (!fault) continue;
  failed++;
  console.error(`${fault}\nRepeat it with: npm run fights 1 ${seed}\n`);
}
console.log(`${coverage}\n${count - failed} fights passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
