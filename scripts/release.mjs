// Builds the static files for a resource server: `npm run build [-- --base https://cdn.example/game/]`.
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { installPackages, quit, root } from './setup.mjs';

installPackages();
const { buildClient } = await import('./build.mjs');

const { values } = parseArgs({ options: { base: { type: 'string', default: './' } } });
const folder = join(root, 'dist', 'release');
try {
  const { startBytes } = await buildClient(folder, values.base);
  rmSync(join(folder, '.vite'), { recursive: true });
  console.log(`The page starts with ${Math.round(startBytes / 1024)} KB of code, compressed.`);
  console.log(`Its files are in ${folder}. OPERATING.md says what they need around them.`);
} catch (error) {
  quit(`The game can't be built.\n${error.message}`);
}
