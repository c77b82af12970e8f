// Runs test/bench/*.bench.ts and prints what took how long: `npm run bench [a part of a name]`.
// Files named *.browser.bench.ts run in Chromium.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { commandLine, installPackages, needChromium, quit, root, typescriptLoader } from './setup.mjs';

const [only = ''] = commandLine({ allowPositionals: true }).positionals;
installPackages();
needChromium();

const folder = join(root, 'test', 'bench');
const all = readdirSync(folder).filter(name => name.endsWith('.bench.ts'));
const files = all.filter(name => name.includes(only));
if (!files.length) quit(`No bench has "${only}" in its name. There are: ${all.join(' ')}`);

let failed = false;
for (const file of files) {
  console.log(`\n${file.replace(/(\.browser)?\.bench\.ts$/, '')}`);
  try {
    // Each has modules of its own, whose state the next one doesn't find.
    const load = await typescriptLoader();
    const times = await (file.includes('.browser.') ? runInBrowser : runHere)(file, load);
    for (const [title, value] of Object.entries(times)) {
      // what isn't a time names its unit at its end: "garbage [kB]"
      const [, name, unit = 'ms'] = /^(.*?)(?: \[(\w+)\])?$/.exec(title);
      console.log(`${value.toFixed(3).padStart(10)} ${unit}  ${name}`);
    }
  } catch (error) {
    failed = true;
    console.error(error);
  }
}
process.exit(failed ? 1 : 0);

async function runHere(file, load) {
  const { run } = await load(`test/bench/${file}`);
  return run();
}

async function runInBrowser(file, load) {
  const { openPage } = await load('test/browser/chromium.ts');
  const { page, close } = await openPage('test/bench/page.html');
  try {
    return await page.evaluate(`import('/test/bench/${file}').then(bench => bench.run())`);
  } finally {
    await close();
  }
}
