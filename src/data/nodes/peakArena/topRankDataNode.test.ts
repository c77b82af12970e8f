import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResTopRankInfoMsg, ResTopRankZoneMsg, TopRankItem } from '../../../protocol/topArena';

test('the pages of a ranking add up, those of another season don’t', () => {
  const { data, tell } = givenPlayer();
  const rankList = (...ranks: number[]) => ranks.map(rank => new TopRankItem({ rank }));
  const shown = () => [...data.topRank.getRankDict(3).keys()];
  tell(
    new ResTopRankInfoMsg({ seasonCnt: 1, showZone: 3, rankList: rankList(1, 2) }),
    new ResTopRankZoneMsg({ seasonCnt: 1, showZone: 3, fromIndex: 2, rankList: rankList(99, 101) }),
  );
  expect(shown()).toEqual([1, 2, 99]);
  tell(new ResTopRankInfoMsg({ seasonCnt: 2, showZone: 3, rankList: rankList(1) }));
  expect(shown()).toEqual([1]);
});
