// Builds the game and its small world, and runs both on this machine.
import { installPackages, quit, root } from './setup.mjs';

installPackages();
const { buildClient, buildGallery, buildSandbox } = await import('./build.mjs');

try {
  const { startBytes } = await buildClient();
  console.log(`The page starts with ${Math.round(startBytes / 1024)} KB of code, compressed.`);
  await buildGallery();
  await buildSandbox();
} catch (error) {
  quit(`The game can't be built.\n${error.message}`);
}
process.chdir(root);
const { run } = await import('../dist/sandbox/main.js');
await run();
