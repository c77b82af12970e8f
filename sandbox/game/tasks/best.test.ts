/*
 * Checks that a goal on the number of heroes keeps the highest count. Five heroes at the start and
 * seven more make twelve; dismissing four leaves eight, yet the next login still tells 10, which
 * is twelve cut down to the goal.
 */
import { expect, test } from 'vitest';
import { ReqDecomposeGodMsg } from '../../../src/protocol/gods';
import { ResTaskInfosMsg } from '../../../src/protocol/tasks';
import { only, Visitor } from '../../../test/visitor';
import { addHero, camp } from '../heroes';

const TEN_HEROES = 3605;

test('who has had ten heroes has them for his feats, though he dismisses some before he claims', () => {
  const anna = new Visitor();
  anna.play();
  anna.world.act(anna.player, turn => {
    for (let i = 0; i < 7; i++) addHero(turn, 1001);
  });
  const godIds = camp(anna.player)
    .heroes.slice(-4)
    .map(({ id }) => id);
  anna.ask(new ReqDecomposeGodMsg({ godIds }));
  expect(camp(anna.player).heroes).toHaveLength(8);
  const [{ tasks }] = only(new Visitor(anna.world).play(), ResTaskInfosMsg);
  expect(tasks.find(({ modelId }) => modelId === TEN_HEROES)?.params[0].value).toBe(10);
});
