/*
 * Builds the map of a small chapter and checks what is visible, how the line lies and how far the
 * panel has moved. Two scenes share the place 9,1, and two doors join the same pair of scenes.
 */
import { expect, test } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { q_adventure, q_advscene, q_advthings } from '../../../data/config/adventure/advTables';
import { AdventureNode } from '../../../data/nodes/adventure/adventureNode';
import { DisplayNode } from '../../../platform/node';
import { AdvLittleMap } from './advLittleMap';

test('doors join neighbours once, the current scene tops its stack, and a far one comes into view', () => {
  const node = Object.assign(new AdventureNode(), { nowAdvId: 1 });
  givenClient({ AdventureData: node });
  given(
    q_advscene,
    ['1,1', '2,1', '9,1', '9,1'].map((q_small_pos, i) => ({ q_key: 101 + i, q_small_pos, q_priority: i })),
  );
  given(q_advthings, [{ q_id: 1, q_type: 1 }]);
  const door = (q_key: number, to: number) => ({ q_key, q_things: 1, q_things_param: `${to};0,0` });
  given(q_adventure, [door(10101, 2), door(10201, 1), door(10102, 4)]);
  const view = Object.assign(new DisplayNode(), { m_panel: new DisplayNode() });
  view.setSize(160, 160);
  node.setNowScene(1);
  node.setNowScene(3);
  new AdvLittleMap(view).init(1);
  const { children, x } = view.m_panel;
  // Four cells come first, then the single line. Scene 4 is hidden under the current scene 3,
  // despite its higher priority.
  expect(children.map(part => part.visible)).toEqual([true, true, true, false, true]);
  // Column 9 lies at x = 314, and five steps of 40 bring it into view.
  expect([children[4].rotation, x]).toEqual([90, -200]);
});
