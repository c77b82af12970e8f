// Photographs the samples of some features in the running game, singly and on contact sheets:
//   npm run camera shop settings
//   npm run camera -- shop --only market --language ru --height 1560
//   npm run camera -- shop bag --first --width 1280 --height 800      (their first samples, in a wide window)
//   npm run camera -- shop --richer      (with tables that grant more, and say more about it)
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import {
  commandLine,
  installPackages,
  language,
  needChromium,
  quit,
  root,
  typescriptLoader,
} from './setup.mjs';

const { values, positionals: features } = commandLine({
  allowPositionals: true,
  options: {
    only: { type: 'string', default: '' },
    language,
    width: { type: 'string', default: '720', most: 5000 },
    height: { type: 'string', default: '1280', most: 5000 },
    first: { type: 'boolean', default: false },
    richer: { type: 'boolean', default: false },
  },
});
installPackages();
needChromium();
const { buildStudio } = await import('./build.mjs');

const clientFolder = mkdtempSync(join(tmpdir(), 'studio-'));
process.once('exit', () => rmSync(clientFolder, { recursive: true, force: true }));
const [{ photograph, featuresWithSamples }] = await Promise.all([
  typescriptLoader().then(load => load('test/camera/camera.ts')),
  buildStudio(clientFolder),
]);
if (!features.length || features.some(feature => !featuresWithSamples.includes(feature)))
  quit(`Name features that have samples: ${featuresWithSamples.join(' ')}`);

const order = {
  ...values,
  features,
  clientFolder,
  folder: join(root, 'photos'),
};
process.exit((await photograph(order)) ? 0 : 1);
