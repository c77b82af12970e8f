/*
 * Plays messages of the server and choices of the player against each other, and looks at which
 * zone and group end up shown and which zones are asked for again. The news of the season tell of
 * the player's own zone 1, while zones 2 and 3 are those he visits.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ReqTopArenaGroupMsg, ResTopArenaGroupMsg, ResTopArenaInfoMsg } from '../../../protocol/topArena';

test('the groups of another zone are asked for anew as long as the player looks at them', () => {
  const { data, tell, sent } = givenPlayer();
  // Emptying the log on each call leaves every step with just the requests that it caused itself.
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
  // Only the third step asks: zone 2 is shown while the news bring zone 1. After leaving, the news
  // show zone 1 again, and nothing is left to ask for.
  expect(zonesAskedFor).toEqual([[], [], [2], [], []]);
});

test('the zone that he has chosen last is shown, whatever is still told of others, and none once he has left', () => {
  const { data, tell } = givenPlayer();
  const { topArena } = data;
  const news = new ResTopArenaInfoMsg({ myZone: 1, showZone: 1 });
  const zone = () => topArena.getData().showZone;
  tell(news);
  for (const zoneId of [2, 3]) topArena.reqZoneGroupList(zoneId);
  const shown = [news, ...[2, 3].map(showZone => new ResTopArenaGroupMsg({ showZone })), news].map(
    message => {
      tell(message);
      return zone();
    },
  );
  // Zone 3 was chosen last, so the late answer for zone 2 changes nothing, and the news at the end
  // don't lead back to zone 1.
  expect(shown).toEqual([1, 1, 3, 3]);
  topArena.reqZoneGroupList(1);
  tell(news, new ResTopArenaGroupMsg({ showZone: 1 }));
  expect(zone()).toBe(1);
  topArena.reqZoneGroupList(2);
  topArena.clearShowData();
  tell(new ResTopArenaGroupMsg({ showZone: 2 }));
  // Leaving counts as a choice too, so the answer still under way for zone 2 is not shown.
  expect(zone()).toBe(0);
});

test('a group that he has chosen stays when his own zone is told, but not when another one is', () => {
  const { data, tell } = givenPlayer();
  const { topArena } = data;
  const news = new ResTopArenaInfoMsg({ myZone: 1, showZone: 1, showIndex: 2 });
  tell(news);
  topArena.clearShowData();
  topArena.getData().showIndex = 5;
  tell(news);
  // Leaving set the shown zone to 0, which stands for his own zone 1. The news name the same zone,
  // so index 5 outlasts the 2 that they carry.
  expect(topArena.getData().showIndex).toBe(5);
  topArena.reqZoneGroupList(2);
  tell(new ResTopArenaGroupMsg({ showZone: 2 }));
  expect(topArena.getData().showIndex).toBe(0);
});
