import { expect, test } from 'vitest';
import {
  ReqBossInfoMsg,
  ReqDamageWorldBossMsg,
  ReqJoinWorldBossMsg,
  ResBossInfoMsg,
} from '../../../src/protocol/worldBoss';
import { ReqEnterSglZoneMsg, ReqSglZoneFailMsg } from '../../../src/protocol/zoneFight';
import { only, Visitor } from '../../../test/visitor';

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
