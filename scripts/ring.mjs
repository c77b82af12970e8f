// Prints the code in which the sandbox's referee lets troops fight. See sandbox/referee/index.ts.
import { readFileSync, writeFileSync } from 'node:fs';
import { madeOnce } from './madeOnce.mjs';

const path = await madeOnce('ring.cjs', async path => {
  const { bundleRing } = await import('./build.mjs');
  writeFileSync(path, await bundleRing());
});
process.stdout.write(readFileSync(path));
