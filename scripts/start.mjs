// Builds the game and its small world, and runs both on this machine.
import { join } from 'node:path';
import { installPackages, quit, root, run } from './setup.mjs';

installPackages();
const { buildClient, buildSandbox } = await import('./build.mjs');

try {
  const { startBytes } = await buildClient();
  console.log(`The page starts with ${Math.round(startBytes / 1024)} KB of code, compressed.`);
  await buildSandbox();
} catch (error) {
  quit(`The game can't be built.\n${error.message}`);
}
const ended = run(process.execPath, join(root, 'dist', 'sandbox', 'main.js'), ...process.argv.slice(2));
process.exit(ended ? 0 : 1);
