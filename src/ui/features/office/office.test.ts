/*
 * Drags the list of a grade's rights with a simulated pointer and checks that its last entry comes
 * into view.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { centreOf } from '../../../../test/hand';
import { q_office } from '../../../data/config/achieveProtoManager';
import type { List } from '../../../platform/kit/list';
import { pointer } from '../../../platform/pointer';
import { GMPropertyWindow } from './gmPropertyWindow';

test('a finger reaches the rights of a grade that don’t fit beside one another', () => {
  givenPlayer({ guanzhiLv: 1 });
  // Five rights, parted by semicolons, are to be more than the row can show at once.
  given(q_office, [{ q_id: 1, name: 'Scribe', q_attrs: '10,5;2,7;12,9;122,150;123,50' }]);
  const { part } = givenDialog(GMPropertyWindow);
  const rights = part<List>('grades').rowOf(0)!.child('rights') as List;
  const { x, y } = centreOf(rights);
  pointer.press(x, y);
  pointer.move(x - 300, y);
  pointer.release(x - 300, y);
  const last = rights.children.at(-1)!;
  // The right edge less the scrolled distance is where the entry ends inside the list: 400 + 100 -
  // 200 gives 300, which must not exceed the list's width.
  expect(last.x + last.width - rights.scrollPane.posX).toBeLessThanOrEqual(rights.width);
});
