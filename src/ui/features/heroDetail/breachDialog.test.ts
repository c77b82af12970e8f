/*
 * Follows the breach window from its empty start, through the arrival of the hero's details, to
 * the simulated gain.
 */
import { expect, test } from 'vitest';
import { givenDialog } from '../../../../test/givenDialog';
import { givenGods } from '../../../../test/givenGods';
import type { List } from '../../../platform/kit/list';
import type { TextField } from '../../../platform/text/textField';
import { ReqSimulateGodAbilityMsg, ResSimulateGodAbilityMsg } from '../../../protocol/gods';
import { GodBreakCom } from './breachDialog';

test('the window of a breach that opens before the hero’s details are told shows then what it costs and brings', () => {
  const { tell, tellDetails, asked } = givenGods([{ level: 10 }], { [-1]: 700 });
  const { part } = givenDialog(GodBreakCom, [1n]);
  const price = part<TextField>('goldNum');
  expect(price.visible).toBe(false);
  tellDetails(1n);
  // The reply repeats the request's own fields without its _id, so it speaks of the same hero and
  // breach that the window asked about.
  const [{ _id, ...request }] = asked(ReqSimulateGodAbilityMsg);
  tell(new ResSimulateGodAbilityMsg(request));
  expect([price.visible, price.text]).toEqual([true, expect.stringContaining('500')]);
  expect(part<List>('attrList').items).toHaveLength(1);
});
