// Runs test/bench/*.bench.ts and prints what took how long: `npm run bench [a part of a name]`.
// Files named *.browser.bench.ts run in Chromium.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { share } from './madeOnce.mjs';
import { commandLine, installPackages, needChromium, quit, root, run, typescriptLoader } from './setup.mjs';

const [only = ''] = commandLine({ allowPositionals: true }).positionals;
installPackages();
needChromium();

const folder = join(root, 'test', 'bench');
const all = readdirSync(folder).filter(name => name.endsWith('.bench.ts'));
const files = all.includes(only) ? [only] : all.filter(name => name.includes(only));
if (!files.length) quit(`No bench has "${only}" in its name. There are: ${all.join(' ')}`);
if (files.length > 1) {
  // In a process of its own none finds, or measures, what another has left behind.
  share();
  const failed = files.filter(file => !run(process.execPath, process.argv[1], file));
  process.exit(failed.length ? 1 : 0);
}

const [file] = files;
console.log(`\n${file.replace(/(\.browser)?\.bench\.ts$/, '')}`);
const load = await typescriptLoader();
const times = await (file.includes('.browser.') ? runInBrowser() : runHere());
for (const [title, value] of Object.entries(times)) {
  // what isn't a time names its unit at its end: "garbage [kB]"
  const [, name, unit = 'ms'] = /^(.*?)(?: \[(\w+)\])?$/.exec(title);
  console.log(`${value.toFixed(3).padStart(10)} ${unit}  ${name}`);
}
process.exit();

async function runHere() {
  const { run } = await load(`test/bench/${file}`);
  return run();
}

async function runInBrowser() {
  const { openPage } = await load('test/browser/chromium.ts');
  const { page, close } = await openPage('test/bench/page.html');
  try {
    return await page.evaluate(`import('/test/bench/${file}').then(bench => bench.run())`);
  } finally {
    await close();
  }
}
