/*
 * Tests the charge panel on a real view with a made-up player: the chosen tag must last across
 * redraws until `begin`, and a held button must charge at a bounded pace.
 */
import { expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_talent_main } from '../../../data/config/gods/potenProtoMgr';
import { q_property } from '../../../data/config/propertyTables';
import { createView } from '../../../platform/kit/build';
import { stage } from '../../../platform/node';
import { GodTalentBean } from '../../../protocol/godRecords';
import { onTap } from '../../framework/buttonEffects';
import { PagePotential } from '../../packages/PagePotential';
import { ChargePanel } from './chargePanel';

test('who has charged one attribute of a hero begins with all of the next', () => {
  givenPlayer();
  const view = stage.add(createView(PagePotential, 'ChargePanel'));
  const panel = new ChargePanel(view, onTap);
  const chosenTag = () => [0, 1].find(i => view.m_n0.rowOf(i)?.m_select.selectedIndex);
  const talent = new GodTalentBean({ slotId: 1, level: 1 });
  panel.show(1n, talent);
  view.m_n0.rowOf(1)!.emit('click', undefined as never);
  panel.show(1n, talent);
  expect(chosenTag()).toBe(1);
  panel.begin();
  // `begin` changes only the panel's state, so the tag is read after the next `show`.
  panel.show(2n, talent);
  expect(chosenTag()).toBe(0);
});

test('a held button charges five times a second', () => {
  const { data, pass } = givenPlayer();
  given(q_talent_main, [{ q_id: 1, q_attr: '1' }]);
  // Charging all needs at least one property below its cap: `every` is true for an empty list, and
  // the charge would be refused.
  given(q_property, [{ q_property_id: 1 }]);
  const charges = vi.spyOn(data.potenNode, 'ReqGodTalentFill').mockReturnValue();
  const view = stage.add(createView(PagePotential, 'ChargePanel'));
  new ChargePanel(view, onTap).show(1n, new GodTalentBean({ slotId: 1, level: 1 }));
  view.m_n3.emit('press', undefined as never);
  // The 300 ms before a hold repeats, then one second with 200 ms to a charge: 1000 / 200 = 5.
  pass(1300);
  expect(charges).toHaveBeenCalledTimes(5);
});
