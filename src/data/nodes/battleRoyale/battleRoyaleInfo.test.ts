/*
 * Checks the battle royale from the outside: messages go in through `tell`, and the cases look at
 * the rankings, the map's log lines and the tips that the player sees. Config rows are given where
 * a text depends on them. Most cases guard against news that comes twice, late or in an unexpected
 * order.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { lang } from '../../../framework/utils/lang';
import {
  BRRankBean,
  BRRankBeanWithRank,
  BRRecordBean,
  BRRoleRankBean,
  NotifyBRRecordAddMsg,
  NotifyBRStageMsg,
  ResBREnterMap2PlayMsg,
  ResBRMoveCityMsg,
  ResBRRankMsg,
  ResBRTroopOptMsg,
} from '../../../protocol/battleRoyale';
import { encodeBean } from '../../../protocol/beanBytes';
import { FuncOpenInfo, ResFuncOpenInfoMsg } from '../../../protocol/functionOpen';
import { RoleSimpleBean } from '../../../protocol/roleRecords';
import { RankFlag, Stage } from '../../config/battleRoyale/rules';
import { q_battleroyale_stage } from '../../config/battleRoyale/tables';
import { q_prompt_def } from '../../config/promptProtoMgr';
import { BATTLE_ROYALE } from './battleRoyaleInfo';
import { InfoEvent } from './mapEvent';

test('a fight that is told twice is written on the map once', () => {
  const { tell } = givenPlayer();
  const lines: unknown[] = [];
  MsgDispatcher.Instance.addListener(InfoEvent.BR_LOG2_MSG, lines, line => lines.push(line));
  const record = new BRRecordBean({ id: 7n, dfacade: [new RoleSimpleBean()] });
  const news = new NotifyBRRecordAddMsg({ records: [record] });
  // The same record, with id 7, arrives twice, and the listener must hear of it once.
  tell(news, news);
  expect(lines).toHaveLength(1);
});

test('a ranking ends at the first place that is not known, and is asked for from there', () => {
  const { data, tell } = givenPlayer({ personId: 30n });
  const { rankInfo } = data.BattleRoyaleNode.getData();
  // A ranking carries its entries as encoded bytes, so the test has to encode them as well.
  const bytesOf = (id: number) =>
    encodeBean(new BRRoleRankBean({ facade: new RoleSimpleBean({ roleId: BigInt(id) }) }));
  // The ids take the places from `from` on: `page(4, 12, 14)` puts 12 fourth and 14 fifth.
  const page = (from: number, ...ids: number[]) =>
    new ResBRRankMsg({
      flg: RankFlag.score,
      from,
      rankBeans: ids.map(id => new BRRankBean({ beanBytes: bytesOf(id) })),
      myRankBean: [new BRRankBeanWithRank({ rank: 9, beanBytes: bytesOf(30) })],
    });
  const shown = () => rankInfo.getPersonalRanks(RankFlag.score).map(({ role }) => Number(role.id));
  tell(page(1, 11, 12, 13));
  expect([shown(), rankInfo.getMyPersonalRank(RankFlag.score)?.rank]).toEqual([[11, 12, 13], 9]);
  // The second has dropped to the next page meanwhile.
  tell(page(4, 12, 14));
  // Role 12 can't stand at 2 and 4 at once, so place 2 becomes unknown. The list ends before it,
  // and the count of 1 makes the next request start there.
  expect([shown(), rankInfo.getPersonalRankCount(RankFlag.score)]).toEqual([[11], 1]);
  tell(page(1, 11, 13, 15, 12));
  // The new page fills places 1 to 4. Role 14 was kept at place 5 all along and shows again now
  // that the gap is closed.
  expect(shown()).toEqual([11, 13, 15, 12, 14]);
});

// The two rows differ in `nState` alone, which decides whether the function is open to the player.
test.each([
  ['who may come', 1, ['Found your castle.']],
  ['nobody else', 0, []],
])('a battle invites %s', (_, nState, invitation) => {
  // The text is found in two steps: the stage's `q_log` names prompt 7, and that holds the words.
  given(q_battleroyale_stage, [{ q_id: Stage.opening, q_log: 7 }]);
  given(q_prompt_def, [{ q_id: 7, q_text: 'Found your castle.' }]);
  const { tell, tips } = givenPlayer();
  const royale = new FuncOpenInfo({ nFuncId: BATTLE_ROYALE, nState });
  tell(new ResFuncOpenInfoMsg({ FuncOpenInfo: [royale] }), new NotifyBRStageMsg({ stageMId: Stage.opening }));
  expect(tips).toEqual(invitation);
});

test('who is missing in a ranking is known when that has come, not another', () => {
  const { data, tell } = givenPlayer();
  const { rankInfo } = data.BattleRoyaleNode.getData();
  // The ranking comes without entries, and still counts as told: an empty answer differs from
  // none.
  tell(new ResBRRankMsg({ flg: RankFlag.score }));
  expect([RankFlag.score, RankFlag.guilds].map(flag => rankInfo.hasTold(flag))).toEqual([true, false]);
});

// Each row has a refusal with its `state` and the key of the text that must appear as the one tip.
test.each([
  ['a castle on a tile that somebody has taken', new ResBREnterMap2PlayMsg({ state: 4 }), '205205'],
  ['a troop at a castle that has just fallen', new ResBRTroopOptMsg({ state: 5 }), 'royaleTooLate'],
  ['a move to closed land', new ResBRMoveCityMsg({ state: 2 }), '205203'],
])('the player hears why he gets no %s', (_, refusal, reason) => {
  const { tell, tips } = givenPlayer();
  tell(refusal);
  expect(tips).toEqual([lang(reason)]);
});
