import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResExtraChallengeCntMsg, ResMyGradeInfoMsg } from '../../../protocol/superRank';
import { EXTRA_RANK } from './extraRankDataNode';

test('challenges at hand light the red point of the extra rank, though the server counts none', () => {
  const { data, tell } = givenPlayer();
  const count = () => data.RPData.getData().get(EXTRA_RANK);
  tell(new ResMyGradeInfoMsg({ challengeCnt: 2 }));
  expect(count()).toBe(2);
  tell(new ResExtraChallengeCntMsg({ challengeCnt: 0 }));
  expect(count()).toBe(0);
});
