/*
 * Lets the numbered slots of a hero be charged, raised in level and given a skill. Requests go
 * through `onSlot`, which finds the hero and the slot, lets a handler change that slot in place,
 * and then sends the reply and the hero's attributes. The slots are stored on the hero himself,
 * where his record and his bonus read them. A skill comes from a free roll, from a book, or from a
 * paid transform that has to be saved.
 */
import { PotenProtoMgr, q_talent_potential, q_talent_skill } from '../../src/data/config/gods/potenProtoMgr';
import { BEADS, GOLDEN_BEADS } from '../../src/data/config/holyLand/sacrificeProtoMgr';
import { ACTIVE, refundsOf } from '../../src/data/nodes/gods/talentRules';
import { GetNumArray } from '../../src/framework/utils/text';
import { GodTalentBean, TalentAttrBean, TalentSkillBean } from '../../src/protocol/godRecords';
import * as wire from '../../src/protocol/talent';
import type { MessageClass, WireMessage } from '../../src/protocol/wire';
import { CHARGES, talentSkills } from '../content/potential';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { attributeNews, camp, findHero, type Hero, heroBonus, inHero } from './heroes';
import { forVeteran } from './veteran';
import { award, goodsOf, pay, stock } from './wallet';

interface Slot {
  level: number;
  exp: number;
  attributes: Record<number, number>;
  /** The active skill, and one that a transform has rolled; 0 for none. */
  skill: number;
  rolled: number;
  hadFreeSkill: boolean;
}

declare module './heroes' {
  interface Hero {
    /** By the number of the slot. */
    potential?: Record<number, Slot>;
  }
}

/** One charge in so many counts twice. */
const CRIT_ODDS = 6;

const protos = PotenProtoMgr.Instance;
const emptySlot = (): Slot => ({
  level: 0,
  exp: 0,
  attributes: {},
  skill: 0,
  rolled: 0,
  hadFreeSkill: false,
});
const rowOf = (slot: Slot) => q_talent_potential.get(slot.level)!;
const offeredBy = (slot: Slot) => GetNumArray(rowOf(slot).q_skill);
const chargedIds = () => protos.energyPropertes.map(one => one.q_property_id);
const capOf = (level: number, id: number) =>
  q_talent_potential.get(level)?.[protos.propertyId2attrKey(id)!] ?? 0;

function beanOf(
  slotId: number,
  { level, exp, attributes, skill, rolled, hadFreeSkill }: Slot,
): GodTalentBean {
  return new GodTalentBean({
    slotId,
    level,
    exp,
    modelId: rolled,
    attrs: Object.entries(attributes).map(([mid, value]) => new TalentAttrBean({ mid: Number(mid), value })),
    skills: skill ? [new TalentSkillBean({ modelId: skill, state: ACTIVE })] : [],
    freeUse: hadFreeSkill ? 1 : 0,
  });
}

inHero(({ potential = {} }) => ({
  talents: Object.entries(potential).map(([slotId, slot]) => beanOf(Number(slotId), slot)),
}));

// Joined entries become text: attributes of 50 for 1 and 30 for 2 give '1,50;2,30'. A rolled skill
// adds nothing until it is saved.
heroBonus(({ potential = {} }) =>
  Object.values(potential).flatMap(slot => [
    Object.entries(slot.attributes).join(';'),
    talentSkills.find(({ id }) => id === slot.skill)?.attributes ?? '',
  ]),
);

/**
 * A slot with a level or exp is open. An untouched one needs the hero's best slot level to reach
 * its limit: with limits of 0 and 3, slot 2 opens once some slot has level 3. Slots count from 1,
 * and a number without a limit compares as false and stays shut.
 */
function openSlot(hero: Hero, slotId: number): Slot | undefined {
  hero.potential ??= {};
  const best = Math.max(0, ...Object.values(hero.potential).map(slot => slot.level));
  const { level, exp } = hero.potential[slotId] ?? emptySlot();
  if (!level && !exp && !(best >= protos.openLimit[slotId - 1])) return undefined;
  hero.potential[slotId] ??= emptySlot();
  return hero.potential[slotId];
}

/** Teaches a request about an open slot. Its answer gives the reply, or nothing to refuse. */
function onSlot<M extends WireMessage & { godId: bigint; slotId: number }>(
  request: MessageClass<M>,
  answer: (turn: Turn, slot: Slot, message: M) => WireMessage | undefined,
): void {
  on(request, (turn, message) => {
    const hero = findHero(turn.player, message.godId);
    const slot = hero && openSlot(hero, message.slotId);
    const reply = slot && answer(turn, slot, message);
    if (reply) turn.send(reply);
    // Goes out even when the answer was refused, and last, so that the slot has already changed.
    if (hero) turn.send(attributeNews(hero));
  });
}

onSlot(wire.ReqGodTalentFillMsg, (turn, slot, { godId, slotId, mid }) => {
  const { q_head, q_charging1, q_charging2 } = rowOf(slot);
  const charged = chargedIds().filter(id => !mid || id === mid);
  // Paying comes last in the chain, so nothing is taken when another check fails.
  if (!charged.length || slot.exp >= q_head || !pay(turn, mid ? q_charging2 : q_charging1)) return undefined;
  const crit = turn.world.roll(CRIT_ODDS) === 0 ? 2 : 1;
  slot.exp = Math.min(slot.exp + crit, q_head);
  const attrs = charged.map(id => {
    // A charge gives each property its level 0 cap divided by `CHARGES`; if `mid` names one, that
    // one gets the share of all. With a cap of 100, 10 charges and 4 properties, that is 10 for
    // each or 40 for one, doubled by a crit. The next line cuts it off at the cap of the present
    // level.
    const step = (capOf(0, id) / CHARGES) * crit * (mid ? chargedIds().length : 1);
    slot.attributes[id] = Math.min((slot.attributes[id] ?? 0) + step, capOf(slot.level, id));
    return new TalentAttrBean({ mid: id, value: slot.attributes[id] });
  });
  return new wire.ResGodTalentFillMsg({ godId, slotId, exp: slot.exp, mid, attrs, crit });
});

onSlot(wire.ReqGodTalentBreakMsg, (turn, slot, { godId, slotId }) => {
  const { q_head, q_advance } = rowOf(slot);
  if (slot.exp < q_head || !q_talent_potential.containsKey(slot.level + 1) || !pay(turn, q_advance))
    return undefined;
  // Exp isn't set back: it goes on from here towards the `q_head` of the next row.
  slot.level++;
  return new wire.ResGodTalentBreakMsg({ godId, slotId, level: slot.level });
});

function rollSkill({ world }: Turn, slot: Slot): number {
  // Leaves out the active skill: from 1, 2 and 3 with 2 active, it picks 1 or 3.
  const others = offeredBy(slot).filter(id => id !== slot.skill);
  return others[world.roll(others.length)];
}

onSlot(wire.ReqGodTalentFreeUseMsg, (turn, slot, { godId, slotId }) => {
  if (slot.hadFreeSkill || !offeredBy(slot).length) return undefined;
  slot.hadFreeSkill = true;
  slot.skill = rollSkill(turn, slot);
  return new wire.ResGodTalentFreeUseMsg({ godId, slotId, modelId: slot.skill });
});

onSlot(wire.ReqGodTalentTransformMsg, (turn, slot, { godId, slotId }) => {
  // The free roll or a book must have come first. The result waits in `rolled` for a save, and
  // another transform overwrites it.
  if (!slot.hadFreeSkill || !pay(turn, protos.cost_trans.join(';'))) return undefined;
  slot.rolled = rollSkill(turn, slot);
  return new wire.ResGodTalentTransformMsg({ godId, slotId, modelId: slot.rolled });
});

onSlot(wire.ReqGodTalentSaveMsg, (_, slot, { godId, slotId }) => {
  if (!slot.rolled) return undefined;
  Object.assign(slot, { skill: slot.rolled, rolled: 0 });
  return new wire.ResGodTalentSaveMsg({ godId, slotId, modelId: slot.skill });
});

const bookOf = (skill: number) => `${q_talent_skill.get(skill)?.q_book_id},1`;

onSlot(wire.ReqGodTalentUseBookMsg, (turn, slot, { godId, slotId, modelId }) => {
  // A book needs a slot without a skill, and uses up the free roll.
  if (slot.skill || !offeredBy(slot).includes(modelId) || !pay(turn, bookOf(modelId))) return undefined;
  Object.assign(slot, { skill: modelId, hadFreeSkill: true });
  return new wire.ResGodTalentUseBookMsg({ godId, slotId, modelId });
});

onSlot(wire.ReqGodTalentResolveMsg, (turn, slot, { godId, slotId }) => {
  if (!slot.skill || !pay(turn, protos.cost_decompose.join(','))) return undefined;
  // Comes before the skill is cleared, as the book is found by it. `hadFreeSkill` stays set, so no
  // second free roll follows.
  award(turn, bookOf(slot.skill));
  slot.skill = 0;
  return new wire.ResGodTalentResolveMsg({ godId, slotId, talent: beanOf(slotId, slot) });
});

onSlot(wire.ReqGodTalentResetMsg, (turn, slot, { godId, slotId }) => {
  if (!slot.exp || !pay(turn, protos.cost_reset.join(','))) return undefined;
  // Refunds are reckoned from the slot as it is, so this comes before it is emptied. The emptying
  // is done in place, because the hero holds this same object, and it opens the free roll again.
  award(turn, goodsOf(refundsOf(beanOf(slotId, slot))));
  Object.assign(slot, emptySlot());
  return new wire.ResGodTalentResetMsg({ godId, talents: [beanOf(slotId, slot)] });
});

const supplies = `${BEADS},2000;${GOLDEN_BEADS},40`;
playerButton('Heroes', 'Altar beads for potential', turn => stock(turn, supplies));

function charged(level: number, charges: number): Slot {
  // If `CHARGES` is 10, level 3 with 4 charges makes 34 exp, and each attribute 34 tenths of its
  // level 0 cap.
  const exp = CHARGES * level + charges;
  const attributes = Object.fromEntries(chargedIds().map(id => [id, (capOf(0, id) / CHARGES) * exp]));
  return { ...emptySlot(), level, exp, attributes };
}

/** The veteran's first hero has a skill in one slot, and another slot that is full. */
forVeteran(turn => {
  stock(turn, supplies);
  // Needs a first hero, and replaces whatever potential he had.
  camp(turn.player).heroes[0].potential = {
    1: { ...charged(3, 4), skill: talentSkills[0].id, hadFreeSkill: true },
    2: charged(1, CHARGES),
  };
});
