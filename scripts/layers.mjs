// Checks that the client's files take values only from where ARCHITECTURE.md allows, and that the page starts
// without the features. Types are free. It also finds timers that would go on for the next player, and days
// that follow the device's clock.
import { readdirSync, readFileSync } from 'node:fs';
import { join, posix, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseSync } from 'vite';
import { root } from './setup.mjs';

/** The folders of `src/`. Each may use itself and those before it; the files beside them join them all. */
const LAYERS = ['platform', 'framework', 'protocol', 'core', 'data', 'engine_ext', 'd3', 'fight', 'ui'];
const KNOW_THREE = ['platform', 'engine_ext', 'd3'];

/** What grows with the features, and so must not load before the login screen. */
const AFTER_LOGIN =
  /^src\/(ui\/(features|main|common\/[^/]+|packages)|data\/(nodes|ownTexts)|protocol|fight|engine_ext)\/|\/(pageTypes|dialogFiles)\.ts$/;
/** What the login itself needs of that. */
const FOR_LOGIN = [
  'src/data/ownTexts/login.ts',
  ...['AppPreload', 'Login', 'parts', 'places'].map(name => `src/ui/packages/${name}.ts`),
  ...['wire', 'answers', 'connection', 'login', 'notice', 'player', 'itemRecords', 'roleRecords'].map(
    name => `src/protocol/${name}.ts`,
  ),
];

/** What breaks the rules in one file, given by its path from the project's root. */
export function layerFaults(file, code) {
  return [...importFaults(file, code), ...ownerlessTimers(file, code)];
}

function ownerlessTimers(file, code) {
  if (!/^src\/(data|fight|ui\/(features|main))\//.test(file)) return [];
  const fault = 'nobody ends this timer, so write thisPlayer in place of {}';
  return [...code.matchAll(/clock\.(once|loop|frameOnce|frameLoop)\([^,(]+, \{\}/g)].map(
    ({ index }) => `${file}:${lineOf(code, index)}: ${fault}`,
  );
}

/** The one file that reads calendars: elsewhere days would follow the device's zone and its summer time. */
const CALENDAR = 'src/framework/utils/calendar.ts';

/** Holds for the sandbox, too. */
export function calendarFaults(file, code) {
  if (file === CALENDAR) return [];
  const reads =
    /\.get(UTC)?(Hours|Minutes|Day|Date|Month|FullYear)\(\)|\.setHours\(|\.to(Date|Time)String\(|new Date\([^()]*,/g;
  return [...code.matchAll(reads)].map(
    ({ index }) => `${file}:${lineOf(code, index)}: only ${CALENDAR} reads dates, so use what it offers`,
  );
}

const lineOf = (code, place) => code.slice(0, place).split('\n').length;

function importFaults(file, code) {
  return valueImports(file, code).flatMap(({ target, isLazy, start }) => {
    const isLoose = isLazy && !/=>\s*import\(\s*$/.test(code.slice(0, start));
    const fault = isLoose
      ? 'a load that fails is tried again, so write loadCode(() => import(...))'
      : faultOf(file, target, isLazy);
    return fault ? [`${file}:${lineOf(code, start)} imports ${target}: ${fault}`] : [];
  });
}

/** What the page loads at once, though it should wait for the login. `sources` holds the code of all files by path. */
export function earlyLoads(sources) {
  const ways = new Map([['src/main.ts', 'src/main.ts']]);
  const faults = [];
  for (const [file, way] of ways) {
    if (AFTER_LOGIN.test(file) && !FOR_LOGIN.includes(file)) {
      faults.push(`${file} would load before the login screen: ${way}`);
      continue;
    }
    for (const { target, isLazy } of valueImports(file, sources.get(file))) {
      const path = posix.join(posix.dirname(file), target);
      const next = [`${path}.ts`, `${path}/index.ts`].find(name => sources.has(name));
      if (next && !isLazy && !ways.has(next)) ways.set(next, `${way} > ${posix.basename(path)}`);
    }
  }
  return faults;
}

function faultOf(file, target, isLazy) {
  const layer = layerOf(file);
  if (layer && !LAYERS.includes(layer)) return `${layer} is no layer`;
  if (/^three(\/|$)/.test(target))
    return KNOW_THREE.includes(layer) ? null : `only ${KNOW_THREE.join(', ')} know it`;
  if (!target.startsWith('.')) return null;
  const path = posix.join(posix.dirname(file), target);
  if (!path.startsWith('src/') || isForTests(`${path}.ts`)) return 'that is no part of the client';
  if (!layer) return null;
  const other = LAYERS.find(name => `${path}/`.startsWith(`src/${name}/`));
  if (!other || LAYERS.indexOf(other) > LAYERS.indexOf(layer)) return `that stands above ${layer}`;
  const feature = featureOf(path);
  if (feature && feature !== featureOf(file)) return `only ${feature} itself takes values from its folder`;
  if (featureOf(file) && path === 'src/ui/framework/utils/costs')
    return 'an offer tells what the player lacks';
  if (!isLazy && isRegistration(file) && isHeavy(path)) return 'every login loads this file, so use import()';
  return null;
}

const layerOf = file => /^src\/([^/]+)\//.exec(file)?.[1];
const featureOf = path => /^src\/ui\/features\/([^/]+)/.exec(path)?.[1];
const isForTests = file => /(\.test|\/samples)\.ts$/.test(file);
const isRegistration = file => /^src\/ui\/(features|common)\/[^/]+\/index\.ts$/.test(file);
const isHeavy = path => /^src\/(ui\/packages|fight|d3|engine_ext)(\/|$)/.test(path);

function valueImports(file, code) {
  const { staticImports, staticExports, dynamicImports } = parseSync(file, code).module;
  const imported = staticImports.filter(
    ({ entries }) => !entries.length || entries.some(entry => !entry.isType),
  );
  const passedOn = staticExports.flatMap(({ entries }) =>
    entries.filter(entry => entry.moduleRequest && !entry.isType),
  );
  return [
    ...[...imported, ...passedOn].map(({ moduleRequest: { value, start } }) => ({
      target: value,
      start,
      isLazy: false,
    })),
    // What has no name yet isn't one of these files.
    ...dynamicImports
      .filter(({ moduleRequest: { start } }) => /['"`]/.test(code[start]))
      .map(({ moduleRequest: { start, end } }) => ({
        target: code.slice(start + 1, end - 1),
        start,
        isLazy: true,
      })),
  ];
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const codeIn = folder =>
    readdirSync(join(root, folder), { recursive: true })
      .map(name => `${folder}/${name.replaceAll(sep, '/')}`)
      .filter(file => file.endsWith('.ts') && !isForTests(file))
      .map(file => [file, readFileSync(join(root, file), 'utf8')]);
  const sources = new Map(codeIn('src'));
  const faults = [
    ...[...sources].flatMap(([file, code]) => layerFaults(file, code)),
    ...[...sources, ...codeIn('sandbox')].flatMap(([file, code]) => calendarFaults(file, code)),
    ...earlyLoads(sources),
  ];
  for (const fault of new Set(faults)) console.error(fault);
  process.exitCode = faults.length ? 1 : 0;
}
