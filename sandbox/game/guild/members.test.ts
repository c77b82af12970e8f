/*
 * Plays through what happens to members when a guild changes around them. Visitors send the
 * requests of a client, press stands in for the buttons of /sandbox, and the machine's clock is
 * moved by hand so that the folk act at a known moment. The three cases cover who follows a
 * leader, what an expelled player keeps, and how a red packet is shared.
 */
import { expect, test } from 'vitest';
import { GuildJob } from '../../../src/data/config/guild/guildRights';
import {
  ReqGuildAgreeAllApplyMsg,
  ReqGuildApplyAddMsg,
  ReqGuildCreateMsg,
  ReqGuildKickMsg,
  ResGuildJobChangeMsg,
} from '../../../src/protocol/guild';
import { ReqFbEndRewardMsg, ReqGuildBossEnterMsg } from '../../../src/protocol/guildBoss';
import {
  ReqGuildRedPacketMsg,
  ReqGuildRedReceiveMsg,
  ResGuildRedPacketMsg,
  ResGuildRedReceiveMsg,
} from '../../../src/protocol/guildHelp';
import { ReqRechargeMsg } from '../../../src/protocol/recharge';
import { ReqEnterSglZoneMsg, ResEndPanelItemsGodsMsg } from '../../../src/protocol/zoneFight';
import { mailsOf } from '../../../test/mails';
import { only, testMachine, Visitor } from '../../../test/visitor';
import { DIAMONDS } from '../../content/items';
import { press } from '../buttons';
import { World } from '../index';
import { SHUT_OUT } from '../profile';
import { activityToday, guildOf, memberOf } from './guilds';
import { FOLK_THINKS } from './members';

test('a player follows a leader who was shut out, and hears of it', () => {
  const machine = testMachine();
  const world = new World(machine);
  const [anna, ben] = ['anna', 'ben'].map(account => {
    const visitor = new Visitor(world);
    visitor.play(account, account);
    return visitor;
  });
  // Founding costs diamonds, so she gets enough of them first.
  anna.player.money[DIAMONDS] = 10_000;
  anna.ask(new ReqGuildCreateMsg({ guildName: 'Friends' }));
  const guild = guildOf(world, anna.player)!;
  // One of the folk applies, too.
  machine.pass(FOLK_THINKS);
  ben.ask(new ReqGuildApplyAddMsg({ guildId: guild.id }));
  // Takes in both applicants, which makes three members with the leader.
  anna.ask(new ReqGuildAgreeAllApplyMsg());
  expect(guild.members).toHaveLength(3);
  press(world, SHUT_OUT, anna.player);
  // Ben and the one of the folk have the same job, so this shows that a player goes before the
  // folk.
  expect(memberOf(guild, ben.player.id)?.job).toBe(GuildJob.leader);
  expect(ben.hear(ResGuildJobChangeMsg)).toHaveLength(1);
});

test('who is expelled keeps what he has earned and paid for', () => {
  const visitor = new Visitor();
  visitor.play('veteran');
  const { player, world } = visitor;
  // Activity of the day is kept under the player's id as text. He never collects the chests
  // himself; they have to reach him by mail.
  activityToday(world, guildOf(world, player)!)[String(player.id)] = 10_000;
  press(world, 'The lair opens');
  visitor.ask(new ReqGuildBossEnterMsg({ qid: 1 }));
  // The fight begins while he is still a member and ends after he has been expelled.
  visitor.ask(new ReqEnterSglZoneMsg());
  press(world, 'Be expelled from the guild');

  const fought = visitor.ask(new ReqFbEndRewardMsg({ qid: 1, hurt: 500_000n }));
  expect(only(fought, ResEndPanelItemsGodsMsg)[0]?.panelInfo.awards.length).toBeGreaterThan(0);
  const simples = mailsOf(visitor);
  expect(simples.map(({ title }) => title)).toContain('Chests of the guild');
  // Read after the expulsion, so that the comparison shows the effect of the purchase alone.
  const before = player.money[DIAMONDS];
  visitor.ask(new ReqRechargeMsg({ qid: 22_000 }));
  expect(player.money[DIAMONDS]).toBeGreaterThan(before);
});

test('a red packet has a share for each player, and who is expelled reads so', () => {
  const world = new World(testMachine());
  const [anna, ben] = ['veteran', 'ben'].map(account => {
    const visitor = new Visitor(world);
    visitor.play(account, account);
    return visitor;
  });
  // The veteran already leads a guild, so Ben only has to apply and be accepted.
  ben.ask(new ReqGuildApplyAddMsg({ guildId: guildOf(world, anna.player)!.id }));
  anna.ask(new ReqGuildAgreeAllApplyMsg());
  press(world, 'A member sends a red packet');
  const [{ guildRedPackets }] = only(ben.ask(new ReqGuildRedPacketMsg()), ResGuildRedPacketMsg);
  const grab = new ReqGuildRedReceiveMsg({ redId: guildRedPackets[0].redId });
  // Both ask for the same packet, and each has to get a share of his own.
  for (const who of [anna, ben]) expect(only(who.ask(grab), ResGuildRedReceiveMsg)).toHaveLength(1);

  anna.ask(new ReqGuildKickMsg({ userId: ben.player.id }));
  expect(mailsOf(ben).map(({ title }) => title)).toContain('Your guild has let you go');
});
