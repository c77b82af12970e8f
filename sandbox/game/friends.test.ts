/*
 * Tests friendship, presents and chat from the client's side: visitors of one world send requests,
 * and the checks read the answers and whatever reached the others. Time comes from a test machine
 * whose clock is moved by hand, so days, delays and limits need no waiting. Many steps depend on
 * their order, because hearing messages also uses them up, and a check must see only what came
 * after the last hearing.
 */
import { expect, test, vi } from 'vitest';
import { Channel } from '../../src/data/nodes/society/chatChannel';
import { RoleAttribute } from '../../src/data/nodes/society/roleAttribute';
import { DAY } from '../../src/framework/utils/durations';
import {
  GoodsInfoReq,
  ReqChatMsg,
  ReqGetChatRecordsMsg,
  ReqQuickRemainTimeMsg,
  ResChatMsg,
  ResGetChatRecordsMsg,
  ResQuickRemainTimeMsg,
} from '../../src/protocol/chat';
import { ReqHeartMsg } from '../../src/protocol/connection';
import { ReqAllRedPointInfoMsg, ResAllRedPointInfoMsg } from '../../src/protocol/redPoint';
import {
  ReqAddRelationMsg,
  ReqDeleteRelationMsg,
  ReqGetFpCntMsg,
  ReqGetFpPointsMsg,
  ReqGiveFpPointsMsg,
  ReqOneKeyGetGiveMsg,
  ReqRelationListMsg,
  ResGetFpCntMsg,
  ResGetFpPointsMsg,
  ResRelationListMsg,
  ResUpdateAttributMsg,
} from '../../src/protocol/relations';
import { only, testMachine, Visitor } from '../../test/visitor';
import { camp } from './heroes';
import { World } from './index';

const FRIENDS = 1;
const BLOCKED = 2;
const APPLICATIONS = 3;
/**
 * Goes into requests only: whoever applies sends 4, and the other finds him in list 3.
 */
const APPLY = 4;

/**
 * Both visitors share a world and its clock. The names serve as accounts too, so playing the same
 * account again brings back the same player.
 */
function twoPlayers() {
  const machine = testMachine();
  const world = new World(machine);
  const [anna, ben] = ['anna', 'ben'].map(name => {
    const visitor = new Visitor(world);
    visitor.play(name, name);
    return visitor;
  });
  // Asks the server anew at each call, so a test sees the list as it stands at that moment.
  const listOf = (who: Visitor, list: number) =>
    only(who.ask(new ReqRelationListMsg()), ResRelationListMsg)
      .filter(({ type }) => type === list)
      .flatMap(({ relationInfos }) => relationInfos.map(({ role }) => role.roleId));
  return { machine, anna, ben, listOf };
}

test('two players become friends when one asks and the other agrees, and part again', () => {
  const { anna, ben, listOf } = twoPlayers();
  const [annaId, benId] = [anna, ben].map(one => one.player.id);
  // Agreeing to somebody who hasn't applied must not make a friend of him.
  ben.ask(new ReqAddRelationMsg({ type: FRIENDS, roleIds: [annaId] }));
  expect(listOf(ben, FRIENDS)).not.toContain(annaId);

  anna.ask(new ReqAddRelationMsg({ type: APPLY, roleIds: [benId] }));
  expect(listOf(ben, APPLICATIONS)).toContain(annaId);
  ben.ask(new ReqAddRelationMsg({ type: FRIENDS, roleIds: [annaId] }));
  expect(listOf(ben, APPLICATIONS)).not.toContain(annaId);
  // One agreement enters the friendship on both sides.
  expect([listOf(ben, FRIENDS), listOf(anna, FRIENDS)]).toEqual([
    expect.arrayContaining([annaId]),
    expect.arrayContaining([benId]),
  ]);

  const isOnline = () =>
    anna
      .hear(ResUpdateAttributMsg)
      .flatMap(({ attributs }) => attributs.filter(({ type }) => type === RoleAttribute.isOnline))
      .map(({ value }) => value);
  // Uses up the earlier notices; otherwise the next check would find more than the single '0'.
  isOnline();
  ben.leave();
  expect(isOnline()).toEqual(['0']);
  const again = new Visitor(anna.world);
  again.play('ben');
  expect(isOnline()).toEqual(['1']);

  // Parting works from one side: Ben deletes, and Anna's list loses him as well.
  again.ask(new ReqDeleteRelationMsg({ type: FRIENDS, roleIds: [annaId] }));
  expect(listOf(anna, FRIENDS)).not.toContain(benId);
});

/**
 * Makes the friendship by the regular way, an application and its acceptance, and adds both ids to
 * what the tests get.
 */
function twoFriends() {
  const { anna, ben, ...rest } = twoPlayers();
  const [annaId, benId] = [anna, ben].map(one => one.player.id);
  anna.ask(new ReqAddRelationMsg({ type: APPLY, roleIds: [benId] }));
  ben.ask(new ReqAddRelationMsg({ type: FRIENDS, roleIds: [annaId] }));
  return { ...rest, anna, ben, annaId, benId };
}

test('a friend is seen as he leaves, and finds what he was told and given meanwhile', () => {
  const { machine, anna, ben, annaId, benId } = twoFriends();
  const whisper = (condition: string) =>
    anna.ask(new ReqChatMsg({ chattype: Channel.private, condition, targetId: benId }));
  whisper('Good morning');
  machine.pass(DAY);
  // This sign of life comes after the first whisper, so that one counts as received. What follows
  // it is still open and has to be told again when he returns.
  ben.ask(new ReqHeartMsg());
  // His connection has broken, and nobody knows yet.
  whisper('Are you there?');
  anna.ask(new ReqGiveFpPointsMsg({ toRoleId: benId }));
  // Changed behind the server's back, so no notice goes out yet; Anna must learn the new level
  // from the one sent when he leaves.
  ben.player.level = 20;
  anna.hear(ResUpdateAttributMsg);
  ben.leave();
  const seen = anna.hear(ResUpdateAttributMsg)[0].attributs.map(({ type, value }) => [type, value]);
  expect(seen).toContainEqual([RoleAttribute.level, '20']);
  // The clock counts milliseconds, the attribute seconds.
  expect(seen).toContainEqual([RoleAttribute.offline, String(machine.now() / 1000)]);

  whisper('See you at 8!');
  machine.pass(DAY);
  const again = new Visitor(anna.world);
  const words = () =>
    only(again.play('ben'), ResChatMsg).flatMap(({ chatInfos }) => chatInfos.map(line => line.condition));
  expect(words()).toEqual(['Are you there?', 'See you at 8!']);
  // The sign of life confirms the whispers, so the next entry brings none.
  again.ask(new ReqHeartMsg());
  expect(words()).toEqual([]);
  const take = () =>
    only(again.ask(new ReqGetFpPointsMsg({ oRoleId: annaId })), ResGetFpPointsMsg)[0].oRoleId;
  // The present can be taken once: the second answer names nobody.
  expect([take(), take()]).toEqual([[annaId], []]);
});

test('who blocks a friend isn’t his friend any more, and hears nothing that he said meanwhile', () => {
  const { anna, ben, annaId, benId, listOf } = twoFriends();
  ben.ask(new ReqAddRelationMsg({ type: BLOCKED, roleIds: [annaId] }));
  expect(listOf(anna, FRIENDS)).not.toContain(benId);
  // An application by somebody who is blocked doesn't lift the block.
  anna.ask(new ReqAddRelationMsg({ type: APPLY, roleIds: [benId] }));
  expect(listOf(ben, BLOCKED)).toContain(annaId);
  ben.leave();
  anna.ask(new ReqChatMsg({ chattype: Channel.private, condition: 'Psst', targetId: benId }));
  expect(only(new Visitor(anna.world).play('ben'), ResChatMsg)).toEqual([]);
});

test('whose place in the world another has got is no friend any more, and waits for no answer', () => {
  const { anna, ben, listOf } = twoPlayers();
  const gone = Array.from({ length: 30 }, (_, i) => BigInt(500 + i));
  // Written straight into what is kept: thirty ids, 500 to 529, as friends and as applicants, none
  // of them a player of this world.
  anna.player.kept.friends = { lists: { 1: gone, 2: [], 3: gone } };
  ben.ask(new ReqAddRelationMsg({ type: APPLY, roleIds: [anna.player.id] }));
  const [{ redPointList }] = only(anna.ask(new ReqAllRedPointInfoMsg()), ResAllRedPointInfoMsg);
  // Only Ben's application counts, not the thirty dead ones beside it.
  expect(redPointList).toContainEqual(expect.objectContaining({ funcId: 145, num: 1 }));
  anna.ask(new ReqAddRelationMsg({ type: FRIENDS, roleIds: [ben.player.id] }));
  expect(listOf(anna, FRIENDS)).toEqual([ben.player.id]);
});

test('whoever is asked over and over hears of it once, and costs the others no time', () => {
  const { machine, anna, ben } = twoPlayers();
  const act = vi.spyOn(anna.world, 'act');
  // 200 entries, but only two different ids: Ben and 2, a hundred times each.
  const roleIds = Array.from({ length: 100 }, () => [ben.player.id, 2n]).flat();
  anna.ask(new ReqDeleteRelationMsg({ type: FRIENDS, roleIds }));
  // Neither of them is a friend, so there is nothing to delete and nobody has to act.
  expect(act).toHaveBeenCalledTimes(0);
  anna.ask(new ReqAddRelationMsg({ type: APPLY, roleIds }));
  expect(act).toHaveBeenCalledTimes(1);
  for (let i = 0; i < 100; i++) anna.ask(new ReqAddRelationMsg({ type: APPLY, roleIds: [2n] }));
  machine.pass(5000);
  // The spy counts from the start of the test, so the bound covers the first application, the
  // hundred repeated ones and whatever the five seconds bring.
  expect(act.mock.calls.length).toBeLessThan(20);
});

test('nobody has a list of people that takes the server seconds to send', () => {
  const { anna, listOf } = twoPlayers();
  for (let i = 0; i < 2; i++) {
    // Each round has a thousand fresh ids, the second following on the first: 770000000 to
    // 770000999, then 770001000 to 770001999. Only half of the 2000 may stay.
    const roleIds = Array.from({ length: 1000 }, (_, n) => 770_000_000n + BigInt(1000 * i + n));
    anna.ask(new ReqAddRelationMsg({ type: BLOCKED, roleIds }));
  }
  expect(listOf(anna, BLOCKED)).toHaveLength(1000);
});

test("friends' presents can be taken once a day", () => {
  const { machine, anna } = twoPlayers();
  const points = () => {
    anna.ask(new ReqOneKeyGetGiveMsg());
    return only(anna.ask(new ReqGetFpCntMsg()), ResGetFpCntMsg)[0].fpPoint;
  };
  // The total stays at 10 when asked twice on one day; the next day adds another 10.
  expect([points(), points()]).toEqual([10n, 10n]);
  machine.pass(DAY);
  expect(points()).toBe(20n);
});

test('private words reach one friend, all others stay in the channel', () => {
  const { machine, anna, ben } = twoPlayers();
  const chloe = new Visitor(anna.world);
  chloe.play('chloe', 'Chloe');
  const heard = (who: Visitor) => who.hear(ResChatMsg).flatMap(({ chatInfos }) => chatInfos[0].condition);
  anna.ask(new ReqChatMsg({ chattype: 0, condition: 'Hello!' }));
  anna.ask(new ReqChatMsg({ chattype: 3, condition: 'Psst', targetId: ben.player.id }));
  expect([heard(ben), heard(chloe)]).toEqual([['Hello!', 'Psst'], ['Hello!']]);

  const [{ chatInfos }] = only(chloe.ask(new ReqGetChatRecordsMsg()), ResGetChatRecordsMsg);
  expect(chatInfos.at(-1)).toMatchObject({ condition: 'Hello!' });
  expect(chatInfos.map(({ condition }) => condition)).not.toContain('Psst');

  anna.ask(new ReqChatMsg({ chattype: 3, condition: 'Hi', targetId: 1n }));
  // Clears what came at once, so that the check below counts only the reply that arrives within
  // the five seconds.
  anna.hear(ResChatMsg);
  machine.pass(5000);
  expect(heard(anna)).toHaveLength(1);
});

test('nobody floods the others with words, but what a slow line has held back is heard', () => {
  const { machine, anna, ben } = twoPlayers();
  const say = (lines: number) => {
    ben.hear(ResChatMsg);
    for (let i = 0; i < lines; i++)
      anna.ask(new ReqChatMsg({ chattype: Channel.world, shorcutId: 0, condition: 'Hi' }));
    return ben.hear(ResChatMsg).length;
  };
  anna.player.level = 100;
  expect(say(5)).toBe(5);
  // The five lines before count too: ten may come in one burst, so only five of these hundred get
  // through.
  expect(say(100)).toBe(5);
  machine.pass(2000);
  // Two seconds have earned two more lines, one for each second.
  expect(say(100)).toBe(2);
  // The machine's clock runs ahead, and is put right.
  machine.pass(DAY);
  expect(say(1)).toBe(1);
  anna.ask(new ReqChatMsg({ chattype: Channel.world, shorcutId: 1 }));
  // Puts the clock back behind the moment of the last lines. Neither the allowance nor the waiting
  // time may then hold the player up for a whole day.
  machine.pass(-DAY);
  expect(say(1)).toBe(1);
  const [{ remainTime }] = only(anna.ask(new ReqQuickRemainTimeMsg()), ResQuickRemainTimeMsg);
  // The full 30 seconds in milliseconds, without the day by which the clock went back.
  expect(remainTime).toBe(30_000n);
});

test('one visitor pushes nobody’s words out of the chat, and a line shows one thing', () => {
  const machine = testMachine();
  const world = new World(machine);
  const anna = new Visitor(world, '10.0.0.7');
  anna.play('anna');
  anna.player.level = 100;
  anna.ask(new ReqChatMsg({ condition: 'Who plays tonight?' }));
  // Two accounts behind one address, so a limit for each account alone would let twice as many
  // lines through.
  const eves = ['veteran1', 'veteran2'].map(account => {
    const eve = new Visitor(world, '10.0.0.6');
    eve.play(account);
    return eve;
  });
  const godId = camp(eves[0].player).heroes[0].id;
  // 400 lines in 200 seconds. Anna may hear fewer than 220 messages, so the two accounts have to
  // share about one line a second.
  for (let i = 0; i < 200; i++) {
    machine.pass(1000);
    const other = Array.from({ length: 20 }, () => new GoodsInfoReq({ godId }));
    for (const eve of eves) eve.ask(new ReqChatMsg({ condition: `Buy ${i}`, other }));
  }
  expect(anna.hear(ResChatMsg).length).toBeLessThan(220);
  const [{ chatInfos }] = only(anna.ask(new ReqGetChatRecordsMsg()), ResGetChatRecordsMsg);
  const said = chatInfos.map(({ condition }) => condition);
  expect(said).toContain('Who plays tonight?');
  // The flood fills no more than 50 of the kept lines, which leaves room for Anna's earlier
  // question.
  expect(said.filter(line => line.startsWith('Buy'))).toHaveLength(50);
  // Twenty things were attached to the line, and one is kept.
  expect(chatInfos.at(-1)?.other).toHaveLength(1);
});
