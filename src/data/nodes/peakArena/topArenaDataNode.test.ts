import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ReqTopArenaGroupMsg, ResTopArenaGroupMsg, ResTopArenaInfoMsg } from '../../../protocol/topArena';

test('the groups of another zone are asked for anew as long as the player looks at them', () => {
  const { data, tell, sent } = givenPlayer();
  const asked = () =>
    sent.splice(0).flatMap(request => (request instanceof ReqTopArenaGroupMsg ? request.zoneId : []));
  const zonesAskedFor = [
    () => tell(new ResTopArenaInfoMsg({ myZone: 1, showZone: 1 })),
    () => tell(new ResTopArenaGroupMsg({ showZone: 2 })),
    () => tell(new ResTopArenaInfoMsg({ myZone: 1, showZone: 1 })),
    () => data.topArena.clearShowData(),
    () => tell(new ResTopArenaInfoMsg({ myZone: 1, showZone: 1 })),
  ].map(act => {
    act();
    return asked();
  });
  expect(zonesAskedFor).toEqual([[], [], [2], [], []]);
});
