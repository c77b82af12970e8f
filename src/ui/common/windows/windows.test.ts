/*
 * Reports attribute changes while a fight is about to start, and checks that they are held back
 * and then added up into a single prompt.
 */
import { expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { fights } from '../../../core/fights';
import { q_property } from '../../../data/config/propertyTables';
import { RiseTextTip } from '../../framework/tips/riseTextTip';
import { windows } from './windows';

test('several levels won in one fight give one line for each attribute', () => {
  const { pass } = givenPlayer();
  given(q_property, [
    { q_property_id: 1, q_property_name: 'Life' },
    { q_property_id: 2, q_property_name: 'Attack' },
  ]);
  const [life, attack] = q_property.values();
  const show = vi.spyOn(RiseTextTip.Instance, 'createAttributePrompt').mockReturnValue();
  fights.aboutToFight = true;
  windows.showAttributes([{ property: life, from: 10, to: 15 }]);
  windows.showAttributes([
    { property: life, from: 15, to: 22 },
    { property: attack, from: 3, to: 4 },
  ]);
  expect(show).not.toHaveBeenCalled();
  fights.aboutToFight = false;
  pass(200);
  // Keeps the texts and drops the colours. Life gains 5 and then 7, which makes 12 in one line,
  // and the single inner list shows that there was only one prompt.
  const lines = show.mock.calls.map(([lines]) => lines.map(([text]) => text));
  expect(lines).toEqual([['Life +12', 'Attack +1']]);
});
