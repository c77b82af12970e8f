/*
 * Drives the talent node through server messages and checks what it leaves in the records, which
 * events it sends and which windows it opens. `givenTalents` sets up one god, small config tables
 * and the listeners; each test then feeds replies with `tell` and, for the automatic transform,
 * moves time with `pass`. Expected numbers follow from these tables, so a changed row changes the
 * results below.
 */
import { expect, it } from 'vitest';
import { given } from '../../../../test/given';
import { givenGods } from '../../../../test/givenGods';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { GodTalentBean, TalentAttrBean, TalentSkillBean } from '../../../protocol/godRecords';
import * as wire from '../../../protocol/talent';
import { q_talent_main, q_talent_potential, q_talent_skill } from '../../config/gods/potenProtoMgr';
import { PotenDataNode } from './potenDataNode';

const slot = { godId: 1n, slotId: 1 };

function givenTalents(first: Partial<GodTalentBean> = {}, bag: Record<number, number> = {}) {
  const player = givenGods([{}], bag);
  // With these rows level 0 takes 5 charges and level 1 goes on to 10. One charge costs 1 of item
  // 70 at level 0 and 2 at level 1, and a breakthrough costs 5 of item 80.
  given(q_talent_main, [{ q_id: 1, q_openlv: '0;1;2', q_time: 1000, q_trans: '90,1', q_attr: '10' }]);
  given(
    q_talent_potential,
    [0, 1, 2].map(q_id => ({
      q_id,
      q_head: 5 * (q_id + 1),
      q_charging1: `70,${q_id + 1}`,
      q_advance: '80,5',
      q_skill: '1,2',
      q_attr_max1: 50,
    })),
  );
  given(q_talent_skill, [{ q_id: 1, q_book_id: 99 }]);
  player.tellDetails(1n, { talents: [new GodTalentBean({ slotId: 1, ...first })] });
  const events: string[] = [];
  // The listeners go on after the details are told, so `events` holds only what later messages
  // cause. Both kinds share one list, which shows their order too.
  MsgDispatcher.Instance.addListener(PotenDataNode.MSG_UPDATE_GOD_TALENT, null, () => events.push('changed'));
  MsgDispatcher.Instance.addListener(PotenDataNode.MSG_UPDATE_GOD_ATTR_CRIT, null, () =>
    events.push('critical'),
  );
  // `talents` is a function because a message can put a new array into the record, and one kept
  // from the start would go stale.
  return { ...player, events, node: player.data.potenNode, talents: () => player.gods[0].talents };
}

it('missing slots are added, and a breakthrough opens the next', () => {
  const { tell, talents, opened } = givenTalents();
  expect(talents().map(({ lock, skills }) => [lock, skills.length])).toEqual([
    [false, 2],
    [true, 2],
    [true, 2],
  ]);
  // The message names slot 1 only. Slot 2 opens because `changeSlot` ends in `updatePic`, which
  // hands all talents of the god to `PotenProtoMgr`.
  tell(new wire.ResGodTalentBreakMsg({ ...slot, level: 1 }));
  expect(talents().map(({ lock }) => lock)).toEqual([false, false, true]);
  expect(opened).toEqual([['openPotenLvUpDlg', { godId: 1n, pos: 1, oldLevel: 0, nowLevel: 1 }]]);
});

it('a charge tells of a change only when there is one, and red points follow it', () => {
  const { tell, events, node } = givenTalents({}, { 70: 1, 80: 5 });
  const charge = (exp: number, value: number, crit = 1) => {
    tell(
      new wire.ResGodTalentFillMsg({ ...slot, exp, crit, attrs: [new TalentAttrBean({ mid: 10, value })] }),
    );
    return [node.hasCNRp(1n, 1), node.hasTPRp(1n, 1)];
  };
  // The second charge brings the same numbers, so only the critical event goes out. At value 50
  // the attribute is full and can't be charged. At exp 5 the level is full, and the 5 of item 80
  // allow the breakthrough.
  expect([charge(1, 9), charge(1, 9, 2), charge(2, 50), charge(5, 40)]).toEqual([
    [true, false],
    [true, false],
    [false, false],
    [false, true],
  ]);
  expect(events).toEqual(['changed', 'critical', 'changed', 'changed']);
  expect(node.hasCNRp(1n, 2)).toBe(false);
});

it('keeping a rolled skill makes it the only active one', () => {
  const { tell, talents, opened, node } = givenTalents();
  // The dialog counts as open for this slot, so the save has a window to close.
  Object.assign(node, slot);
  tell(
    new wire.ResGodTalentFreeUseMsg({ ...slot, modelId: 1 }),
    new wire.ResGodTalentTransformMsg({ ...slot, modelId: 2 }),
  );
  tell(new wire.ResGodTalentSaveMsg({ ...slot, modelId: 2 }));
  expect(talents()[0]).toMatchObject({ modelId: 0, freeUse: 1, skills: [{ state: 0 }, { state: 1 }] });
  expect(opened).toEqual([['closePotenSwitchDlg'], ['openPotenSkillActDlg', 2]]);
});

it('a skill that is kept late leaves the window of another slot open', () => {
  const { tell, opened, node } = givenTalents({ modelId: 2 });
  // The dialog has moved on to slot 2 while the answer for slot 1 was on its way.
  Object.assign(node, { godId: 1n, slotId: 2 });
  tell(new wire.ResGodTalentSaveMsg({ ...slot, modelId: 2 }));
  expect(opened).toEqual([['openPotenSkillActDlg', 2]]);
});

it('the automatic transform rolls until a wanted skill comes, or the bag is empty', () => {
  const { tell, pass, asked, own, node } = givenTalents({}, { 90: 9 });
  // `isAuto` comes last, since its setter starts the tween at once.
  Object.assign(node, slot, { autoIds: [2], isAuto: true });
  for (const modelId of [1, 2]) {
    // Each step outlasts one tween, so one request goes out before its reply. Skill 1 is not
    // wanted and starts the next round; skill 2 ends it.
    pass(1100);
    tell(new wire.ResGodTalentTransformMsg({ ...slot, modelId }));
  }
  pass(3000);
  expect([asked(wire.ReqGodTalentTransformMsg).length, node.isAuto]).toEqual([2, false]);
  node.isAuto = true;
  // The bag is emptied while the tween runs. The cost is checked at its end, so no third request
  // is sent.
  own({});
  pass(1100);
  expect([asked(wire.ReqGodTalentTransformMsg).length, node.isAuto]).toEqual([2, false]);
});

it('a reset gives back nine tenths, rounded up, and leaves nothing in either record', () => {
  const skills = [new TalentSkillBean({ modelId: 1, state: 1 })];
  const { tell, node, talents } = givenTalents({
    level: 1,
    exp: 8,
    skills,
    attrs: [new TalentAttrBean({ mid: 10, value: 5 })],
  });
  // Item 70: 5 × 1 + 3 × 2 = 11, and nine tenths are 9.9, so 10. Item 80: 4.5 becomes 5. The book:
  // 0.9 becomes 1.
  const refund = node.getResetBackItem(1n, 1);
  // Five charges of one item and three of two; one breakthrough; one book.
  expect(refund.keys().map(id => [id, refund.get(id)])).toEqual([
    [70, 10],
    [80, 5],
    [99, 1],
  ]);
  tell(new wire.ResGodTalentResetMsg({ godId: 1n, talents: [new GodTalentBean({ slotId: 1 })] }));
  expect([talents()[0].attrs, node.getResetBackItem(1n, 1).size]).toEqual([[], 0]);
});
