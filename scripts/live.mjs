// Shows a sample in the browser, and plays it again after each save:
//   npm run live shop                  its first sample
//   npm run live shop/buy              the one with "buy" in its name
//   npm run live -- shop --port 8090 --host 0.0.0.0 --language ru
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { watch } from 'node:fs';
import { join } from 'node:path';
import { commandLine, installPackages, language, needAddress, quit, root } from './setup.mjs';

const { values, positionals } = commandLine({
  allowPositionals: true,
  options: {
    port: { type: 'string', default: '8090', most: 65535 },
    host: { type: 'string', default: '127.0.0.1' },
    language,
  },
});
await needAddress(values);
installPackages();
const { buildForNode, buildSandbox, buildStudio } = await import('./build.mjs');

const folder = join(root, 'dist', 'live');
const clientFolder = join(folder, 'client');
const sandboxFolder = join(folder, 'sandbox');
const settings = JSON.stringify({ ...values, clientFolder });

await buildForNode(join(folder, 'samples'), 'test/live/choose.ts');
const { choose } = await import('../dist/live/samples/choose.js');
const chosen = await choose(positionals[0]);
if (typeof chosen === 'string') quit(chosen);

/** What the page is told: see test/live/state.ts. */
const state = { ...chosen, build: 0, fault: '' };
let sandbox;
/** Something was saved that the sandbox may be made of. */
let isSandboxOld = true;

async function build() {
  const start = performance.now();
  try {
    await Promise.all([
      buildStudio(clientFolder, 'test/live/page.ts'),
      isSandboxOld && buildSandbox(sandboxFolder, 'test/live/server.ts'),
    ]);
    if (isSandboxOld || !sandbox.connected) await startSandbox();
    isSandboxOld = false;
    state.build++;
    state.fault = '';
    console.log(`Built in ${((performance.now() - start) / 1000).toFixed(1)} s`);
  } catch (error) {
    state.fault = error.message;
    console.error(error.message);
  }
  if (sandbox?.connected) sandbox.send(state);
}

async function startSandbox() {
  if (sandbox?.connected) {
    sandbox.kill();
    await once(sandbox, 'exit');
  }
  sandbox = fork(join(sandboxFolder, 'server.js'), [settings]);
  sandbox.send(state);
  const isReady = await Promise.race([once(sandbox, 'message'), once(sandbox, 'exit').then(() => false)]);
  if (!isReady) throw new Error('The sandbox could not start.');
}

let soon;
let work = build();
function onSave(file) {
  if (!file.endsWith('.ts')) return;
  // It knows no screens.
  if (!/^(src.ui|test)\b/.test(file)) isSandboxOld = true;
  clearTimeout(soon);
  soon = setTimeout(() => (work = work.then(build)), 30);
}
for (const sources of ['src', 'sandbox', 'test'])
  watch(join(root, sources), { recursive: true }, (_event, file) => onSave(join(sources, file ?? '')));

await work;
if (!state.build) quit('Nothing to show yet.');
console.log(`${state.feature}/${state.sample} is at http://${values.host}:${values.port}/`);
