// Builds the game and its small world, and runs both on this machine.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { installPackages, root, run, runTool } from './setup.mjs';

installPackages();
const { buildClient, buildSandbox } = await import('./build.mjs');

const { startBytes } = await buildClient();
console.log(`The login screen needs ${Math.round(startBytes / 1024)} KB of code, compressed.`);

if (existsSync(join(root, 'sandbox', 'main.ts'))) {
  await buildSandbox();
  run(process.execPath, join(root, 'dist', 'sandbox', 'main.js'), ...process.argv.slice(2));
} else {
  runTool('vite/bin/vite.js', 'preview', '--outDir', 'dist/client', ...process.argv.slice(2));
}
