/*
 * Feeds server messages to a given player and checks what the extra rank then holds or opens.
 * `tell` delivers the messages, and the outcome is read from the red points, the model, the rank
 * lists and the record of opened windows. Two tests also move time forward, since likes depend on
 * the day and a replay takes a while.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DAY } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { CrossLadderPlayerSimple, ResCrossLadderRankMsg } from '../../../protocol/crossLadder';
import {
  ExtraRankBean,
  ResExtraChallengeCntMsg,
  ResExtraLikeRankMsg,
  ResExtraRankMsg,
  ResLastFightResultMsg,
  ResMyGradeInfoMsg,
} from '../../../protocol/superRank';
import { q_super_main } from '../../config/arenas/extraRankProtoMgr';
import { toDynamicInfos } from '../../zoneFights/endPanels';
import { EXTRA_RANK } from './extraRankDataNode';
import { RankKind } from './rankKind';

test('challenges at hand light the red point of the extra rank, though the server counts none', () => {
  const { data, tell } = givenPlayer();
  const count = () => data.RPData.getData().get(EXTRA_RANK);
  tell(new ResMyGradeInfoMsg({ challengeCnt: 2 }));
  expect(count()).toBe(2);
  tell(new ResExtraChallengeCntMsg({ challengeCnt: 0 }));
  expect(count()).toBe(0);
});

test('a player may be liked again on the next day, also if the phone has slept over midnight', () => {
  const { data, tell } = givenPlayer();
  const isLiked = () => data.ExtraRank.getData().hasLikedToday(7n);
  tell(new ResExtraLikeRankMsg({ roleId: 7n }));
  expect(isLiked()).toBe(true);
  // A like is stored with its day number and compared when it is read, so a later clock is enough
  // and no message has to reset it.
  GameUtils.ServerTime += DAY;
  expect(isLiked()).toBe(false);
});

test('nobody of the last season stays in the list of the new one', () => {
  const { data, tell } = givenPlayer();
  given(q_super_main, [{ q_id: 1, q_rank_show_cnt: 20 }]);
  const page = (from: number, count: number) =>
    new ResExtraRankMsg({ from, cnt: 15, ranks: Array.from({ length: count }, () => new ExtraRankBean()) });
  const ranks = (kind: number) => data.RankNode.getRankInfos(kind).map(({ rank }) => rank);
  // The second page brings 10 rows for a count of 15, so ranks 1 to 25 arrive. The table shows 20,
  // and 21 to 25 are not stored.
  tell(page(1, 15), page(16, 10));
  expect(ranks(RankKind.extraRank)).toHaveLength(20);
  // Two rows for a count of 15 end the list at rank 2, so the stored ranks 3 to 20 have to go.
  tell(page(1, 2));
  expect(ranks(RankKind.extraRank)).toEqual([1, 2]);

  const champion = new CrossLadderPlayerSimple({ rank: 1 });
  tell(new ResCrossLadderRankMsg({ fromIndex: 1, ranks: [champion] }));
  expect(ranks(RankKind.ladder)).toEqual([1]);
  tell(new ResCrossLadderRankMsg({ fromIndex: 1 }));
  expect(ranks(RankKind.ladder)).toEqual([]);
});

test('who watches a fight that ended while he was away comes back to the page', () => {
  const { data, tell, pass, opened } = givenPlayer();
  const close = () => (opened.at(-1)![1] as { hideHandler(): void }).hideHandler();
  const pages = () => opened.filter(([what]) => what === 'openCrossPage').length;
  tell(new ResLastFightResultMsg({ dynamicInfos: toDynamicInfos({ recordId: 'r1' }) }));
  // The missed result is shown with `openUI` false, so closing it opens no page. `onVideoHandler`
  // sets the flag on the same video, and closing then does.
  data.ExtraRank.onMainUIOpenHandler();
  const [, , , , video] = opened.find(([what]) => what === 'getWarResultVO')!;
  close();
  expect(pages()).toBe(0);
  data.ExtraRank.onVideoHandler(video);
  pass(9000);
  close();
  expect(pages()).toBe(1);
});
