/*
 * Checks where a typed command goes: to the client if it knows the command, otherwise to the
 * server as it was typed. `asked` gives the messages sent, from which both ways can be read.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../test/givenPlayer';
import { D3Util } from '../../d3/core/d3Util';
import { GmCommandMsg } from '../../protocol/connection';
import { ReqUseInvitationCodeMsg } from '../../protocol/invitation';
import { runCommand } from './debugBox';

test('commands are for the client when it knows them, and for the server otherwise', async () => {
  const { asked } = givenPlayer();
  const commands = () => asked(GmCommandMsg).map(({ command }) => command);

  expect(runCommand('&noscene 1')).toBe(false);
  // The switch may turn after `runCommand` has returned, so its state is polled.
  await expect.poll(() => D3Util.noScene).toBe(true);
  runCommand('&noscene yes');
  await expect.poll(() => D3Util.noScene).toBe(false);
  runCommand('&inviteCode abc');
  expect(asked(ReqUseInvitationCodeMsg).map(({ invitationCode }) => invitationCode)).toEqual(['abc']);
  expect(runCommand('&debug_peak 1')).toBe(true);
  expect(commands()).toEqual([]);

  // The first has no `&`, the second lacks its argument, and the third is a name that plain
  // objects inherit and that must not pass for a command.
  for (const text of ['give 1 2', '&inviteCode', 'toString']) runCommand(text);
  expect(commands()).toEqual(['give 1 2', '&inviteCode', 'toString']);
});
