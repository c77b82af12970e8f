// Prints the code in which the sandbox's referee lets troops fight. See sandbox/referee/index.ts.
import { bundleRing } from './build.mjs';

process.stdout.write(await bundleRing());
