// Builds the static files for a resource server: `npm run build [-- --base https://cdn.example/game/]`.
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { commandLine, installPackages, quit, root, typescriptLoader } from './setup.mjs';

const { values } = commandLine({ options: { base: { type: 'string', default: './' } } });
installPackages();
const { buildClient } = await import('./build.mjs');

const folder = join(root, 'dist', 'release');
try {
  const { startBytes } = await buildClient(folder, values.base);
  rmSync(join(folder, '.vite'), { recursive: true });
  writeFileSync(join(folder, 'pictures.json'), JSON.stringify(await ownPictures()));
  console.log(`The page starts with ${Math.round(startBytes / 1024)} KB of code, compressed.`);
  console.log(`Its files are in ${folder}. OPERATING.md says what they need around them.`);
} catch (error) {
  quit(`The game can't be built.\n${error.message}`);
}
process.exit();

/** The drawings of those pictures that no other resource server has, by their path. */
async function ownPictures() {
  const { drawPicture } = await (await typescriptLoader())('sandbox/art/index.ts');
  const paths = readFileSync(join(root, 'sandbox', 'art', 'ownPictures.txt'), 'utf8')
    .trim()
    .split('\n');
  return Object.fromEntries(paths.map(path => [path, drawPicture(path)]));
}
