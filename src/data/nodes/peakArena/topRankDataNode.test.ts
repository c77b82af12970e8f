/*
 * Checks that pages of one season gather in a zone's ranking, and that scrolling asks for nothing
 * while another zone is awaited.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import {
  ReqTopRankZoneMsg,
  ResTopRankInfoMsg,
  ResTopRankZoneMsg,
  TopRankItem,
} from '../../../protocol/topArena';
import { RankKind } from '../arenas/rankKind';

test('the pages of a ranking add up, those of another season don’t', () => {
  const { data, tell } = givenPlayer();
  const rankList = (...ranks: number[]) => ranks.map(rank => new TopRankItem({ rank }));
  const shown = () => [...data.topRank.getRankDict(3).keys()];
  // Both messages are of season 1, so their ranks add up; 101 lies past `LAST_RANK` and is left
  // out.
  tell(
    new ResTopRankInfoMsg({ seasonCnt: 1, showZone: 3, rankList: rankList(1, 2) }),
    new ResTopRankZoneMsg({ seasonCnt: 1, showZone: 3, fromIndex: 2, rankList: rankList(99, 101) }),
  );
  expect(shown()).toEqual([1, 2, 99]);
  tell(new ResTopRankInfoMsg({ seasonCnt: 2, showZone: 3, rankList: rankList(1) }));
  expect(shown()).toEqual([1]);
});

test('a list that is scrolled on a slow line doesn’t bring back the zone that he has left', () => {
  const { data, tell, asked } = givenPlayer();
  tell(new ResTopRankInfoMsg({ showZone: 1 }));
  data.topRank.reqTopRankZone(2, 1);
  // Zone 1 is still shown but 2 is chosen, so this sends nothing. The same call after the answer
  // makes the second request below.
  data.RankNode.ReqRankData(RankKind.peak, 2);
  tell(new ResTopRankZoneMsg({ showZone: 2, fromIndex: 1 }));
  data.RankNode.ReqRankData(RankKind.peak, 2);
  expect(asked(ReqTopRankZoneMsg)).toMatchObject([
    { zoneId: 2, fromIndex: 1 },
    { zoneId: 2, fromIndex: 2 },
  ]);
});
