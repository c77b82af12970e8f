// What every script needs first. Plain Node: it runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, lstatSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Runs a command in the project and shows what it says. Returns whether it succeeded. */
export function run(command, ...args) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit' });
  if (error) console.error(`${command}: ${error.message}`);
  return status === 0;
}

/** Whoever ends npm ends its shell with it, but not what runs there: this process then gets the signal, too. */
export function endWithNpm() {
  const parent = process.ppid;
  const watch = setInterval(() => {
    if (process.ppid === parent) return;
    clearInterval(watch);
    process.kill(process.pid, 'SIGTERM');
  }, 500).unref();
}

const tools = new Set();
let endsTools = false;

function endTools() {
  if (endsTools) return;
  endsTools = true;
  endWithNpm();
  for (const signal of ['SIGTERM', 'SIGHUP']) process.once(signal, () => process.exit(1));
  process.once('exit', () => {
    for (const tool of tools) tool.kill();
  });
}

/** Starts a tool that the project has installed. It ends with this process. */
export function startTool(name, args, options) {
  endTools();
  const program = join(root, 'node_modules', ...name.split('/'));
  const tool = spawn(process.execPath, [program, ...args], { cwd: root, stdio: 'inherit', ...options });
  tools.add(tool);
  tool.once('close', () => tools.delete(tool));
  return tool;
}

/** Gives whether the tool has succeeded. */
export const runTool = (name, ...args) =>
  new Promise(done => startTool(name, args).once('close', code => done(code === 0)));

export function quit(message) {
  console.error(message);
  process.exit(1);
}

/** What several scripts can be given as `--language`: the languages of sandbox/content/languages. */
export const language = { type: 'string', default: 'en', choices: ['en', 'ru'] };

/**
 * What a script was started with. Whoever asks for `--help`, or for an option that it doesn't have, reads the comment at
 * the script's head instead. An option may have `choices`; one that has `most` is a number from 1 to that.
 */
export function commandLine({ options = {}, ...rules }) {
  const about = readFileSync(process.argv[1], 'utf8')
    .match(/^(\/\/.*\n)+/)[0]
    .replaceAll(/^\/\/ ?/gm, '');
  let line;
  try {
    line = parseArgs({ ...rules, options: { ...options, help: { type: 'boolean' } } });
  } catch (error) {
    quit(`${error.message}\n\n${about}`);
  }
  const { values } = line;
  if (values.help) {
    console.log(about);
    process.exit();
  }
  for (const [name, { choices, most }] of Object.entries(options)) {
    const value = values[name];
    if (choices && !choices.includes(value)) quit(`--${name} takes ${choices.join(' or ')}, not "${value}".`);
    if (!most) continue;
    values[name] = /^\d+$/.test(value) ? Number(value) : 0;
    if (!values[name] || values[name] > most)
      quit(`--${name} takes a number from 1 to ${most}, not "${value}".`);
  }
  return line;
}

/** Ends the script if no server can stand at this address, before it builds one. */
export async function needAddress({ host, port, ifTaken = '' }) {
  const server = createServer().listen(port, host);
  try {
    await once(server, 'listening');
  } catch ({ code, message }) {
    const isTaken = code === 'EADDRINUSE';
    quit(
      isTaken
        ? `Port ${port} is taken. Choose another with --port. ${ifTaken}`.trim()
        : `Nothing can be served there: ${message}`,
    );
  }
  server.close();
  await once(server, 'close');
}

const packageFolder = join(root, 'node_modules');
/** What is installed. npm writes it last. */
const packageList = join(packageFolder, '.package-lock.json');

/** Whether node_modules has what the lock file names, but for what other machines need. */
function hasPackages() {
  // Linked packages belong to another folder: npm would take them away from there.
  if (lstatSync(packageFolder, { throwIfNoEntry: false })?.isSymbolicLink()) return true;
  const packagesIn = file => JSON.parse(readFileSync(file, 'utf8')).packages;
  const wanted = packagesIn(join(root, 'package-lock.json'));
  try {
    const installed = packagesIn(packageList);
    return Object.entries(wanted).every(
      ([path, { version, optional }]) =>
        !path || (installed[path] ? installed[path].version === version : optional),
    );
  } catch {
    // Nothing is installed, or only a part.
    return false;
  }
}

/** Installs the packages of the lock file when some are missing or have changed. */
export function installPackages() {
  if (hasPackages()) return;
  console.log('Installing packages ...');
  // If the network is away, "install" leaves the old packages as they are. But it would also leave those of an installation
  // that was stopped, which may lack files: they have no list, and "ci" takes them away first.
  const before = existsSync(packageList) && readFileSync(packageList);
  rmSync(packageList, { force: true });
  const way = before ? ['install', '--no-save'] : ['ci'];
  // Also where the machine is set to leave out what builds the game.
  if (run('npm', ...way, '--include=dev', '--no-audit', '--no-fund')) return;
  if (before) writeFileSync(packageList, before);
  quit('The packages could not be installed. Is the network there?');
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
  endTools();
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
