/*
 * Builds a tiny site with Vite in a temporary folder and checks which code files get new names,
 * and what import map and script policy the page carries. The release helper writes the files it
 * is given over those already there, so a later call needs to name only what changes. The build's
 * output stays in memory, and the tests read file names and page text from it.
 */
import { createHash } from 'node:crypto';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, type Rolldown } from 'vite';
import { afterAll, expect, test } from 'vitest';
import { codeList } from '../scripts/codeList';
import { wholeCode } from '../scripts/wholeCode';

const root = mkdtempSync(join(tmpdir(), 'code-list-'));
afterAll(() => rmSync(root, { recursive: true }));
mkdirSync(join(root, 'src/platform/web'), { recursive: true });
// This importWhole runs the given load once and hands back its result.
writeFileSync(join(root, 'src/platform/web/codeFiles.ts'), 'export const importWhole = load => load();');

/**
 * Files of earlier calls stay on disk, so an empty set of files builds the last site again, here
 * under another base.
 */
async function release(files: Record<string, string>, base = 'https://cdn.example/game/') {
  for (const [name, text] of Object.entries(files)) writeFileSync(join(root, name), text);
  // With configFile off, the project's own Vite settings stay out, and just the two plugins under
  // test take part.
  const made = await build({
    root,
    base,
    configFile: false,
    logLevel: 'error',
    plugins: [codeList(), wholeCode()],
    build: { write: false },
  });
  // Vite's type also allows a list or a watcher, but one output without watching gives a single
  // result.
  const { output } = made as Rolldown.RolldownOutput;
  const page = output.find(({ fileName }) => fileName === 'index.html') as Rolldown.OutputAsset;
  return {
    code: output.flatMap(({ type, fileName }) => (type === 'chunk' ? fileName : [])),
    page: String(page.source),
  };
}

test('a release renames only the files of code that it changes, and the policy lets the page find them', async () => {
  const before = await release({
    'index.html': '<head></head><body><p>Wait</p><script type="module" src="main.js"></script></body>',
    'main.js': "import { say } from './say.js'; say('main'); import('./bag.js'); import('./shop.js');",
    'say.js': 'export const say = word => console.log(word);',
    'bag.js': "import { say } from './say.js'; say('bag');",
    'shop.js': "import { say } from './say.js'; say('shop');",
  });
  const bag = await release({ 'bag.js': "import { say } from './say.js'; say('another bag');" });
  const shared = await release({ 'say.js': 'export const say = word => console.warn(word);' });
  // Names new in the later release, cut at the first hyphen so that the hash drops out:
  // 'assets/bag-x1.js' becomes 'assets/bag'.
  const renamed = (from: typeof before, to: typeof before) =>
    to.code.filter(name => !from.code.includes(name)).map(name => name.replace(/-.*/, ''));
  // The word function is bundled with the entry, so changing it renames the index file. The bag
  // and the shop import from that file and still keep their names.
  expect([renamed(before, bag), renamed(bag, shared)]).toEqual([['assets/bag'], ['assets/index']]);

  // The pattern also fixes the order: the map has to stand after the text and before the module
  // script. Without a match the destructuring throws and the test fails.
  const [, map] = /<p>Wait<\/p>.*<script type="importmap">(.*?)<\/script>.*type="module"/s.exec(bag.page)!;
  // A policy's hash covers the exact text between the script tags, so one added space would make
  // the browser refuse the map.
  const hash = createHash('sha256').update(map).digest('base64');
  expect(bag.page).toContain(`script-src 'self' https://cdn.example 'sha256-${hash}';`);
  // A base without a scheme puts the bare host into the policy.
  const likeThePage = await release({}, '//cdn.example/game/');
  expect(likeThePage.page).toContain("script-src 'self' cdn.example 'sha256-");
});

test('a page whose code waits before it goes on, as that of "npm run live", loads none ahead of the import map', async () => {
  const { page } = await release({
    'index.html': '<head></head><body><script type="module" src="main.js"></script></body>',
    'main.js': "import { say } from './say.js'; await 0; say('main'); import('./bag.js');",
    'say.js': 'export const say = word => console.log(word);',
    'bag.js': "import { say } from './say.js'; say('bag');",
  });
  // Were there no map, split would give back the whole page, whose script then fails the check
  // too.
  const [ahead] = page.split('<script type="importmap">');
  expect(ahead).not.toContain('.js');
});
