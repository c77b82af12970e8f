import { spawnSync } from 'node:child_process';
import { expect, test } from 'vitest';

test.each([
  { words: ['--help'], status: 0 },
  // "npm start --port 8081" leaves only this.
  { words: ['8081'], status: 1 },
  { words: ['--prot', '8081'], status: 1 },
])('"npm start" with $words tells what it takes, before it builds anything', ({ words, status }) => {
  const done = spawnSync(process.execPath, ['scripts/start.mjs', ...words], {
    encoding: 'utf8',
    timeout: 4000,
  });
  expect(done.status).toBe(status);
  expect(done.stdout + done.stderr).toContain('npm start -- --port');
});
