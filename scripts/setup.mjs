// What every script needs first. Plain Node: it runs before anything is installed.
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Runs a command in the project and shows what it says. Returns whether it succeeded. */
export function run(command, ...args) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit' });
  if (error) console.error(`${command}: ${error.message}`);
  return status === 0;
}

/** Runs a tool that the project has installed. */
export function runTool(name, ...args) {
  return run(process.execPath, join(root, 'node_modules', ...name.split('/')), ...args);
}

export function quit(message) {
  console.error(message);
  process.exit(1);
}

/** Installs the packages of the lock file when they are missing. */
export function installPackages() {
  if (existsSync(join(root, 'node_modules', '.package-lock.json'))) return;
  console.log('Installing packages ...');
  const installed = run('npm', 'ci', '--no-audit', '--no-fund');
  if (!installed) quit('The packages could not be installed. Is the network there?');
}

const browsers = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return browsers.flatMap(name => folders.map(folder => join(folder, name))).find(existsSync);
}

/** Finds Chromium for the tests that draw, or installs it where that is allowed. */
export function needChromium() {
  let path = findBrowser();
  if (!path && process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium ...');
    run('apt-get', 'update', '-q');
    run('apt-get', 'install', '-yq', '--no-install-recommends', 'chromium');
    path = findBrowser();
  }
  if (!path || !existsSync(path)) {
    quit(
      'Chromium is missing. Install the package "chromium", or name the program of a Chromium or Chrome ' +
        'that is installed in the environment variable CHROMIUM.',
    );
  }
  process.env.CHROMIUM = path;
}

/** Gives what loads the project's TypeScript, by its path from here: `await load('test/given.ts')`. */
export async function typescriptLoader() {
  const { createServer } = await import('vite');
  const server = await createServer({
    configFile: false,
    root,
    logLevel: 'error',
    appType: 'custom',
    server: { middlewareMode: true, hmr: false, ws: false, watch: null },
  });
  return path => server.ssrLoadModule(`/${path}`);
}
