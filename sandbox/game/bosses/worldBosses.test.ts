import { expect, test } from 'vitest';
import {
  ReqBossInfoMsg,
  ReqDamageWorldBossMsg,
  ReqJoinWorldBossMsg,
  ReqWorldBossPanelInfoMsg,
  ResBossInfoMsg,
  ResWorldBossPanelInfoMsg,
} from '../../../src/protocol/worldBoss';
import { ReqEnterSglZoneMsg, ReqSglZoneFailMsg } from '../../../src/protocol/zoneFight';
import { only, Visitor } from '../../../test/visitor';
import { press } from '../buttons';

test('who fights a boss of the world again is still one of those who have fought him', () => {
  const visitor = new Visitor();
  visitor.play('veteran');
  const fighters = () => only(visitor.ask(new ReqBossInfoMsg()), ResBossInfoMsg)[0].bossInfos[0].fightcnt;
  const before = fighters();
  const after = [1, 2].map(() => {
    visitor.ask(new ReqJoinWorldBossMsg({ qid: 1 }));
    visitor.ask(new ReqEnterSglZoneMsg());
    visitor.ask(new ReqDamageWorldBossMsg({ damage: 100 }));
    visitor.ask(new ReqSglZoneFailMsg());
    return fighters() - before;
  });
  expect(after).toEqual([1, 1]);
});

test.each([
  ['while a player chooses his heroes', 0],
  ['before his first blow', 1],
])('a boss who falls %s takes no challenge from him', (_, steps) => {
  const visitor = new Visitor();
  visitor.play('veteran');
  const left = () => only(visitor.ask(new ReqWorldBossPanelInfoMsg()), ResWorldBossPanelInfoMsg)[0].freeCnt;
  const before = left();
  visitor.ask(new ReqJoinWorldBossMsg({ qid: 1 }));
  const fight = [new ReqEnterSglZoneMsg(), new ReqDamageWorldBossMsg({ damage: 100 })];
  for (const request of fight.splice(0, steps)) visitor.ask(request);
  press(visitor.world, 'A neighbour kills the first world boss');
  for (const request of fight) visitor.ask(request);
  visitor.ask(new ReqSglZoneFailMsg());
  expect(left()).toBe(before);
});
