/*
 * Puts silent spies in place of console methods and checks what H5Console hands them with
 * `cfg.debug` off and on; both are put back after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { cfg } from './cfg';
import { H5Console } from './h5Console';

afterEach(() => {
  cfg.debug = undefined;
  vi.restoreAllMocks();
});

test('prints only while the debug setting is on', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  for (const off of [undefined, false, 0, '', '0']) {
    cfg.debug = off;
    H5Console.error('lost');
  }
  expect(error).not.toHaveBeenCalled();
  cfg.debug = 1;
  H5Console.error('seen');
  H5Console.callStack();
  expect(error.mock.calls[0]).toEqual(['seen']);
  // callStack drops the error's title and its own line, so the first caller is this test.
  expect(error.mock.calls[1][0]).toMatch(/^1: .*h5Console\.test/);
});

test('prints each value, and a list as one value', () => {
  cfg.debug = true;
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  H5Console.log('recv OP:', 104102, 'len:', 12);
  // Only the list in which warn gathers its arguments is spread; a list among them stays whole.
  H5Console.warn('a', ['b', 'c']);
  expect(log).toHaveBeenCalledWith('recv OP:', 104102, 'len:', 12);
  expect(warn).toHaveBeenCalledWith('a', ['b', 'c']);
});
