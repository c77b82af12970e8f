import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResTopHonorInfoMsg, ResTopHonorZoneMsg } from '../../../protocol/topArena';

test('whoever is back at his own zone stays there, though another one is told late', () => {
  const { data, tell } = givenPlayer();
  const { topHonor } = data;
  const shown = () => topHonor.getData().currZoneId;
  topHonor.reqTopHonorInfo();
  tell(new ResTopHonorInfoMsg({ myZoneId: 1 }));
  topHonor.reqTopHonorZone(2);
  topHonor.reqTopHonorZone(1);
  tell(new ResTopHonorZoneMsg({ zoneId: 2 }));
  expect(shown()).toBe(1);
  topHonor.reqTopHonorZone(2);
  expect(shown(), 'it has been told by now').toBe(2);
  topHonor.reqTopHonorZone(3);
  tell(new ResTopHonorZoneMsg({ zoneId: 3 }));
  expect(shown()).toBe(3);
});
