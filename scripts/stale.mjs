// Finds screens that stay open and are no longer true, after a lost answer, a day and a countdown, on all processors:
//   npm run stale [cases]
// A case is a feature, one of its samples, or one deed there, as the faults name them: "chat / a line for the horn".
// "* / right after the login" tries that mishap on every screen, "guild / * / right after the login" on those of a feature.
// Five cases take long on a screen, so they are tried only if they are named: "in a hurry" gives orders behind one another,
// "tapped twice" taps each button again as hasty people do, "what is known a day later" compares the next day with a new
// login, "used, and before the server has told" looks at screens on a slow line when the player has used them, and "what it
// offers" taps all that looks live, with a full purse and with poor ones.
import { availableParallelism } from 'node:os';
import { createInterface } from 'node:readline';
import { commandLine, installPackages, startTool } from './setup.mjs';

const { positionals: cases } = commandLine({ allowPositionals: true });
installPackages();
const shares = cases.some(one => one.includes(' / ') && !one.startsWith('* / '))
  ? 1
  : Number(process.env.PROCESSES) || availableParallelism();
const figures = {};
let isWhole = true;

const play = share =>
  new Promise(done => {
    const child = startTool(
      'vitest/vitest.mjs',
      ['run', 'test/stale.test.ts', '--reporter=dot', '--disable-console-intercept'],
      {
        env: {
          ...process.env,
          STALE: JSON.stringify({ cases, share, shares }),
          // Each case makes a new player, and as much garbage.
          NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --max-semi-space-size=64`,
        },
        stdio: ['ignore', 'pipe', 'inherit'],
      },
    );
    createInterface({ input: child.stdout }).on('line', line => {
      if (/^(SCREEN |STALE | {4}\S)/.test(line)) console.log(line);
      if (!line.startsWith('FIGURES ')) return;
      for (const [what, count] of Object.entries(JSON.parse(line.slice(8))))
        figures[what] = (figures[what] ?? 0) + count;
    });
    child.on('close', code => {
      isWhole &&= code === 0;
      done();
    });
  });

await Promise.all(Array.from({ length: shares }, (_, share) => play(share)));
console.log(
  Object.entries(figures)
    .map(([what, count]) => `${count} ${what}`)
    .join(', '),
);
if (!isWhole) console.error('Not all could be tried.');
// A screen counts also when nothing was done on it.
const isTried = Object.keys(figures).some(
  what => figures[what] && !['samples', 'never shown', 'stale'].includes(what),
);
if (!isTried) console.error('Nothing was tried: there is no such case, or nothing to do in it.');
process.exit(isWhole && isTried && !figures.stale ? 0 : 1);
