// Checks everything: types, style, layers, tests. Sets the machine up first if it has to.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { installPackages, needChromium, root, run, runTool } from './setup.mjs';

installPackages();
needChromium();

const failed = [];
if (!(await runTool('typescript/bin/tsc', '--noEmit'))) failed.push('types');
if (!(await runTool('@biomejs/biome/bin/biome', 'check'))) failed.push('style');
if (!run(process.execPath, join(root, 'scripts', 'layers.mjs'))) failed.push('layers');

const folder = mkdtempSync(join(tmpdir(), 'tests-'));
const file = join(folder, 'report.json');
const args = [
  'run',
  '--reporter=default',
  '--reporter=json',
  `--outputFile=${file}`,
  ...process.argv.slice(2),
];
if (!(await runTool('vitest/vitest.mjs', ...args))) failed.push('tests');

let counts = { numPassedTests: 0, numFailedTests: 0, testResults: [] };
try {
  counts = JSON.parse(readFileSync(file, 'utf8'));
} catch {
  console.error('The tests have left no report.');
}
rmSync(folder, { recursive: true });

if (failed.length) console.error(`Failed: ${failed.join(', ')}`);
// A file that can't even be loaded holds no test that could fail; it counts as one.
const broken = counts.testResults.filter(f => f.status === 'failed' && !f.assertionResults.length).length;
console.log(`${counts.numPassedTests} passed, ${counts.numFailedTests + broken} failed`);
process.exit(failed.length ? 1 : 0);
