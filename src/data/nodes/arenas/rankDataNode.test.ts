import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import {
  CrossArenaRankScore,
  ResCrossArenaEventMsg,
  ResCrossSocreRankMsg,
} from '../../../protocol/crossArena';
import { PowerRankItem, ResPowerRankInfoMsg } from '../../../protocol/rankings';
import { RankKind } from './rankKind';

test('with a new season of the cross arena the player has lost his old place too', () => {
  const { data, tell } = givenPlayer();
  tell(new ResCrossSocreRankMsg({ fromIndex: 1, myItem: new CrossArenaRankScore({ rank: 12 }) }));
  const seen: number[] = [];
  data.onChangeMyRank.add(null, () => seen.push(data.crossArenaNode.mScoreRank));
  tell(new ResCrossArenaEventMsg({ type: 0 }));
  expect(seen).toEqual([0]);
});

test('a list that has become shorter keeps none of its old places', () => {
  const { data, tell } = givenPlayer();
  const page = (fromIndex: number, first: number, last: number) => {
    const items = Array.from({ length: last - first + 1 }, (_, i) => new PowerRankItem({ rank: first + i }));
    tell(new ResPowerRankInfoMsg({ fromIndex, items }));
    return data.RankNode.getRankInfos(RankKind.power).length;
  };
  const lengths = [
    page(1, 1, 30),
    page(2, 31, 40),
    page(1, 1, 30),
    page(2, 31, 35),
    page(1, 1, 3),
    page(1, 1, 0),
  ];
  expect(lengths).toEqual([30, 40, 40, 35, 3, 0]);
});
