import { existsSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { ssrModuleExportsKey } from 'vite/module-runner';
import { defineConfig, type Plugin } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
import { codeAhead } from './scripts/codeAhead.ts';
import { codeList } from './scripts/codeList.ts';
import { wholeCode } from './scripts/wholeCode.ts';
import { openModules } from './test/nextPlayer/openModules.ts';

/** Milliseconds. Whichever test is first in its file loads the game's code, which takes long on a busy machine. */
const patience = {
  testTimeout: 180_000,
  hookTimeout: 180_000,
  // What a test awaits by `expect.poll` needs real time, such as code that loads.
  expect: { poll: { timeout: 120_000, interval: 5 } },
};
const common = {
  setupFiles: ['test/endWithRunner.ts'],
  globalSetup: ['test/shareWhatIsMade.ts'],
  // Half an hour off, with summer time, and for a part of each day with another date than the server.
  env: { TZ: process.env.TZ ?? 'America/St_Johns' },
  ...patience,
};

/** The runner begins with the largest files. These are small and take minutes: all others would wait for their end. */
const LONG = /test\/(everyScreen|monkey|stale|poorerTables|nextPlayer\/leftBehind)\.test\.ts$/;
/** A browser draws with several cores, so few should run at once: one begins after so many other files. */
const BETWEEN_BROWSERS = 6;

class LongOnesFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const sorted = await super.sort(files);
    const isLong = ({ moduleId }: TestSpecification) => Number(LONG.test(moduleId));
    const isBrowser = ({ project }: TestSpecification) => project.name === 'browser';
    const browsers = sorted.filter(isBrowser);
    return sorted
      .filter(file => !isBrowser(file))
      .sort((a, b) => isLong(b) - isLong(a))
      .flatMap((file, i) => [file, ...(i % BETWEEN_BROWSERS ? [] : browsers.splice(0, 1))])
      .concat(browsers);
  }
}

export default defineConfig({
  plugins: [codeAhead(), codeList(), wholeCode()],
  build: { target: 'es2022', outDir: 'dist/client' },
  test: {
    // Not in node_modules, which several checkouts may share.
    experimental: { fsModuleCache: true, fsModuleCachePath: '.cache/tests' },
    sequence: { sequencer: LongOnesFirst },
    projects: [
      {
        plugins: [quickImports(), moduleCacheKeys()],
        test: {
          name: 'unit',
          include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'test/*.test.ts'],
          ...common,
        },
      },
      {
        plugins: [openModules(), quickImports(), moduleCacheKeys('open-modules')],
        test: {
          name: 'next player',
          include: ['test/nextPlayer/*.test.ts'],
          ...common,
        },
      },
      {
        plugins: [quickImports(), moduleCacheKeys()],
        test: {
          name: 'browser',
          include: ['test/browser/*.test.ts'],
          ...common,
        },
      },
    ],
  },
});

/** The runner keeps compiled files by their text. This tells it what else their compiled form depends on. */
function moduleCacheKeys(transformed = ''): Plugin {
  return {
    name: 'module-cache-keys',
    configureVitest({ experimental_defineCacheKeyGenerator }) {
      experimental_defineCacheKeyGenerator(({ id, sourceCode }) => {
        // A glob depends on the files that are there, and of "file.ts?raw" the runner doesn't read the text.
        if (sourceCode.includes('import.meta.glob') || id.includes('?')) return false;
        // "./shop" is another module once shop.ts has become shop/index.ts.
        const imported = [...sourceCode.matchAll(/(?:from |import ?\(?)'(\.[^']*)'/g)];
        return (
          imported.map(([, path]) => Number(existsSync(join(dirname(id), `${path}.ts`)))).join('') +
          transformed
        );
      });
    },
  };
}

/**
 * The runner keeps what a module exports in an object without a prototype, in which V8 searches at each use. What is itself
 * the prototype of something is laid out for speed.
 */
function quickImports(): Plugin {
  return {
    name: 'quick-imports',
    enforce: 'post',
    transform: code => ({ code: `${code}\nObject.create(${ssrModuleExportsKey});`, map: null }),
  };
}
