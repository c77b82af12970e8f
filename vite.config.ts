import { defineConfig } from 'vitest/config';
import type { VitestPluginContext } from 'vitest/node';

/** Code that looks at folders is compiled anew for each test run: there may be new files. */
const freshGlobs = {
  name: 'fresh-globs',
  configureVitest: ({ experimental_defineCacheKeyGenerator: keyBy }: VitestPluginContext) =>
    keyBy(({ sourceCode }) => (sourceCode.includes('import.meta.glob') ? false : undefined)),
};

/** Milliseconds. Whoever is first in a file loads the game's code, which takes long on a busy machine. */
const patience = { testTimeout: 120_000, hookTimeout: 120_000 };

export default defineConfig({
  build: { target: 'es2022', outDir: 'dist/client' },
  plugins: [freshGlobs],
  test: {
    experimental: { fsModuleCache: true },
    projects: [
      {
        test: {
          name: 'unit',
          include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'test/*.test.ts'],
          ...patience,
        },
      },
      { test: { name: 'browser', include: ['test/browser/*.test.ts'], fileParallelism: false, ...patience } },
    ],
  },
});
