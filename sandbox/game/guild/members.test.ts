import { expect, test } from 'vitest';
import { GuildJob } from '../../../src/data/config/guild/guildRights';
import {
  ReqGuildAgreeAllApplyMsg,
  ReqGuildApplyAddMsg,
  ReqGuildCreateMsg,
  ResGuildJobChangeMsg,
} from '../../../src/protocol/guild';
import { testMachine, Visitor } from '../../../test/visitor';
import { DIAMONDS } from '../../content/items';
import { press } from '../buttons';
import { World } from '../index';
import { SHUT_OUT } from '../profile';
import { guildOf, memberOf } from './guilds';
import { FOLK_THINKS } from './members';

test('a player follows a leader who was shut out, and hears of it', () => {
  const machine = testMachine();
  const world = new World(machine);
  const [anna, ben] = ['anna', 'ben'].map(account => {
    const visitor = new Visitor(world);
    visitor.play(account, account);
    return visitor;
  });
  anna.player.money[DIAMONDS] = 10_000;
  anna.ask(new ReqGuildCreateMsg({ guildName: 'Friends' }));
  const guild = guildOf(world, anna.player)!;
  // One of the folk applies, too.
  machine.pass(FOLK_THINKS);
  ben.ask(new ReqGuildApplyAddMsg({ guildId: guild.id }));
  anna.ask(new ReqGuildAgreeAllApplyMsg());
  expect(guild.members).toHaveLength(3);
  press(world, SHUT_OUT, anna.player);
  expect(memberOf(guild, ben.player.id)?.job).toBe(GuildJob.leader);
  expect(ben.hear(ResGuildJobChangeMsg)).toHaveLength(1);
});
