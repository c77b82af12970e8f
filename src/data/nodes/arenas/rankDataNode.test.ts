/*
 * Feeds server messages to a test player and checks what the ranking node makes of them: what it
 * drops at a new season, how it shortens a list, and how it counts the likes that are left. The
 * messages of a test build on each other, so their order is part of the case.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResArenaRankEntrysInfoMsg } from '../../../protocol/arena';
import {
  CrossArenaRankScore,
  ResCrossArenaEventMsg,
  ResCrossSocreRankMsg,
} from '../../../protocol/crossArena';
import { PowerRankItem, ResPowerRankInfoMsg, ResRankAddStarsMsg } from '../../../protocol/rankings';
import { RankKind } from './rankKind';

test('with a new season of the cross arena the player has lost his old place too', () => {
  const { data, tell } = givenPlayer();
  tell(new ResCrossSocreRankMsg({ fromIndex: 1, myItem: new CrossArenaRankScore({ rank: 12 }) }));
  const seen: number[] = [];
  // Reads the rank while the signal is raised, which proves that the old 12 is gone before
  // listeners hear of it.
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
  // With 30 ranks to a page, the second full first page drops nothing, so 40 stay. Ranks 31 to 35
  // are a short page and remove 36 to 40; three entries on page 1 leave 3, and an empty page 1
  // leaves none.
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

test("on a new day a player may like again in the arena's list, though nothing else in it has changed", () => {
  const { data, tell } = givenPlayer();
  const left = () => data.RankNode.getLeftThumbNum(RankKind.arena);
  tell(new ResArenaRankEntrysInfoMsg({ page: 1, reflashPage: 1, leftNums: 1 }));
  // No entry was sent for rank 1, so this changes just the number of likes left.
  tell(new ResRankAddStarsMsg({ sortId: RankKind.arena, rank: 1, stars: 1, leftNums: 0 }));
  expect(left()).toBe(0);
  tell(new ResArenaRankEntrysInfoMsg({ page: 1, reflashPage: 0, leftNums: 3 }));
  expect(left()).toBe(3);
});
