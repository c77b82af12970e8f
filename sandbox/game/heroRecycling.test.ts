import { expect, test } from 'vitest';
import { ReqGodResetMsg, ResGodResetMsg } from '../../src/protocol/gods';
import { only, Visitor } from '../../test/visitor';
import { camp } from './heroes';

test('a reset takes the potential that it refunds', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  const hero = camp(veteran.player).heroes.find(one => one.level > 1 && !one.fire)!;
  hero.potential = structuredClone(camp(veteran.player).heroes[0].potential);
  expect(Object.keys(hero.potential!)).not.toEqual([]);
  const [{ detail }] = only(veteran.ask(new ReqGodResetMsg({ godId: hero.id })), ResGodResetMsg);
  expect(detail).toMatchObject([{ level: 1, talents: [] }]);
});
