/*
 * Checks how code files are fetched before the browser may import them: a broken answer must stop
 * the import, a second try must fetch just what was missing, and the newest wish must overtake
 * files fetched ahead. The transport is replaced, so the tests decide what each request gets and
 * when.
 */
import { expect, test, vi } from 'vitest';
import { page } from '../page';
import { report } from '../report';
import { type TransportReply, transport } from '../resources/httpRequest';
import { codeEnd } from './codeEnd';
import { importWhole } from './codeFiles';

const whole = { status: 200, data: `export const shop = 1;${codeEnd}` };

test.each<[string, TransportReply | Error]>([
  ['no answer', new Error('no network')],
  ['a refusal', { status: 503, data: undefined }],
  ['half a file', { status: 200, data: 'export const sh' }],
  ['a network’s own page', { status: 200, data: '<!doctype html>' }],
])('after %s the browser, which would remember it, isn’t asked to import', async (name, reply) => {
  vi.spyOn(report, 'error').mockReturnValue();
  // The first try takes two answers, one for each file; the third is for the second try.
  const answers = [whole, reply, whole];
  const send = vi.spyOn(transport, 'send').mockImplementation(async () => {
    const answer = answers.shift()!;
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const load = vi.fn(async () => 'shop');
  // Whole files are remembered for as long as the module lives, so each case needs addresses of
  // its own.
  const files = ['links.js', 'shop.js'].map(file => `https://code.example/${name}/${file}`);
  const bring = () => importWhole(load, files, 'https://code.example/');

  // Whoever runs the server reads which file it was.
  await expect(bring()).rejects.toThrow('shop.js');
  expect(load).not.toHaveBeenCalled();
  expect(await bring()).toBe('shop');
  // Only the missing file is fetched again, and not from what the browser has kept of it.
  expect(send.mock.calls.map(([{ url, isFresh }]) => [url.split('/').at(-1), isFresh])).toEqual([
    ['links.js', false],
    ['shop.js', false],
    ['shop.js', true],
  ]);
  send.mockRestore();
});

test('when the browser misses a file all the same, only a fresh page helps', async () => {
  // With no files to fetch, the import runs straight away and its own failure is what counts.
  await expect(
    importWhole(() => Promise.reject(new Error('missed')), [], 'https://code.example/'),
  ).rejects.toThrow('missed');
  expect(page.hasLostCode).toBe(true);
});

test('what is wanted last is fetched first, as the player waits for it', async () => {
  const open: ((reply: TransportReply) => void)[] = [];
  const send = vi.spyOn(transport, 'send').mockImplementation(() => new Promise(done => open.push(done)));
  const bring = (files: string[]) => importWhole(async () => {}, files, 'https://code.example/last/');
  // Twelve of the 20 go out at once and eight wait for a turn.
  void bring(Array.from({ length: 20 }, (_, i) => `ahead${i}.js`));
  const wish = bring(['wish.js']);
  // One answer frees one turn. It goes to the file that began to wait last, so the wish passes the
  // eight before it.
  open[0](whole);
  await expect.poll(() => send.mock.lastCall![0].url).toContain('wish.js');
  open.at(-1)!(whole);
  await wish;
  send.mockRestore();
});
