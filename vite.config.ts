import { defineConfig } from 'vitest/config';

/** Milliseconds. Whichever test is first in its file loads the game's code, which takes long on a busy machine. */
const patience = { testTimeout: 120_000, hookTimeout: 120_000 };

export default defineConfig({
  build: { target: 'es2022', outDir: 'dist/client' },
  test: {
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
