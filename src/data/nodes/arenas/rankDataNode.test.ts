import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import {
  CrossArenaRankScore,
  ResCrossArenaEventMsg,
  ResCrossSocreRankMsg,
} from '../../../protocol/crossArena';

test('with a new season of the cross arena the player has lost his old place too', () => {
  const { data, tell } = givenPlayer();
  tell(new ResCrossSocreRankMsg({ fromIndex: 1, myItem: new CrossArenaRankScore({ rank: 12 }) }));
  const seen: number[] = [];
  data.onChangeMyRank.add(null, () => seen.push(data.crossArenaNode.mScoreRank));
  tell(new ResCrossArenaEventMsg({ type: 0 }));
  expect(seen).toEqual([0]);
});
