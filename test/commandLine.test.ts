/*
 * Runs the start script as a process of its own and checks its exit status and what it prints for
 * help, for wrong options and for a port in use. The start helper blocks until the process ends,
 * so a test can look at the result at once.
 */
import { spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { type AddressInfo, createServer } from 'node:net';
import { expect, test } from 'vitest';

/** Before it builds anything: that takes longer. */
function start(...words: string[]) {
  // A run that gets past its checks and goes on is killed after four seconds, which leaves the
  // status null and fails the test. The script's path is relative, so the tests have to run from
  // the project's root.
  const { status, stdout, stderr } = spawnSync(process.execPath, ['scripts/start.mjs', ...words], {
    encoding: 'utf8',
    timeout: 4000,
  });
  return { status, said: stdout + stderr };
}

test.each([
  { words: ['--help'], status: 0 },
  // "npm start --port 8081" leaves only this.
  { words: ['8081'], status: 1 },
  { words: ['--prot', '8081'], status: 1 },
])('"npm start" with $words tells what it takes', ({ words, status }) => {
  const done = start(...words);
  expect(done.status).toBe(status);
  expect(done.said).toContain('npm start -- --port');
});

test.each([
  { words: ['--port', 'abc'], fault: '--port takes a number from 1 to 65535, not "abc".\n' },
  { words: ['--port', '65536'], fault: '--port takes a number from 1 to 65535, not "65536".\n' },
  {
    words: ['--name', 'play.example:443x'],
    fault: '--name takes one name, as play.example, not "play.example:443x".\n',
  },
  {
    words: ['--name', 'a.example,b.example'],
    fault: '--name takes one name, as play.example, not "a.example,b.example".\n',
  },
  { words: ['--language', 'xx'], fault: '--language takes en or ru, not "xx".\n' },
])('"npm start" with $words says in a line what is wrong', ({ words, fault }) => {
  // The whole output is compared, so a stack trace beside the message would fail.
  expect(start(...words)).toEqual({ status: 1, said: fault });
});

test('a port that is taken is named', async () => {
  // Port 0 lets the system pick a free one.
  const other = createServer().listen(0, '127.0.0.1');
  await once(other, 'listening');
  const { port } = other.address() as AddressInfo;
  // spawnSync halts this process, but the system goes on holding the listening port.
  const { status, said } = start('--port', `${port}`);
  expect(status).toBe(1);
  expect(said).toContain(`Port ${port} is taken.`);
  other.close();
});
