/*
 * Puts arms on heroes, takes them off, breaks them up and refines them. Arms move between the bag,
 * where only their number by model is known, and a hero's gear, where each slot has a record with
 * a model and a waiting draw. A draw is first offered as a target, then saved or cancelled;
 * enchanting with other arms and raising a level take effect at once. The find function hides
 * whether an arm is worn or in the bag, so the refining steps treat both alike.
 */
import { q_godemblem } from '../../src/data/config/godLookTables';
import { GodArmProtoMgr, q_godemblem_open } from '../../src/data/config/gods/godArmProtoMgr';
import { getSimpleItems } from '../../src/data/text/simpleItems';
import { numberPairs } from '../../src/framework/utils/text';
import * as wire from '../../src/protocol/godArms';
import { GodArmBean } from '../../src/protocol/godRecords';
import type { MessageClass, WireMessage } from '../../src/protocol/wire';
import { ARM_KINDS, ARM_LEVELS, armId, GEM_DUST, GLOW_WORM, SPECIAL } from '../content/arms';
import { upTo } from '../content/content';
import { addItems, countItems, itemsOf, removeItems } from './bag';
import { playerButton } from './buttons';
import type { Turn } from './handlers';
import { on, onEnter } from './handlers';
import type { Hero } from './heroes';
import { attributeNews, camp, findHero } from './heroes';
import { armsOf, gearOf, handBack, onGear } from './heroGear';
import { keep } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { pay, payAll, stock } from './wallet';

// Wearing and refining the arms of heroes.

const arms = GodArmProtoMgr.Instance;
/** So many arms beside the worn one make the next level. */
const FOR_A_LEVEL = 5;
/** Enchanting with arms takes the experience of so many of its like. */
const FOR_AN_ENCHANTMENT = 2;

/** What was drawn for an arm of the bag, by its model. */
const drawn = keep('armResults', () => ({ byModel: {} as Record<number, number> }));

/**
 * The arm must be of the slot's type, and the slot open by the hero's level unless he has fire.
 * The arm now in this slot is left out of the comparison, since it would be replaced.
 */
function fits(hero: Hero, id: number, pos: number): boolean {
  const slot = q_godemblem_open.get(pos);
  const others = armsOf(hero).filter(arm => arm.pos !== pos);
  if (!slot || q_godemblem.get(id)?.q_type !== slot.q_type || (!hero.fire && hero.level < slot.q_openLevel))
    return false;
  return arms.isGodFireWearArm(id, hero.stars, hero.fire ?? 0) && !arms.hasSameSpcArm(id, others);
}

/**
 * Only the model returns to the bag; a draw that waited on the worn arm is lost with its record.
 */
function takeOff(turn: Turn, hero: Hero, pos: number): void {
  const worn = gearOf(hero).arms[pos];
  delete gearOf(hero).arms[pos];
  if (worn) addItems(turn, worn.model, 1);
}

/**
 * The fit is checked before anything is paid, and the new arm is paid for before the old one comes
 * off. So a failure leaves the hero as he was.
 */
function wear(turn: Turn, hero: Hero, model: number, pos: number): boolean {
  if (!fits(hero, model, pos) || !pay(turn, `${model},1`)) return false;
  takeOff(turn, hero, pos);
  gearOf(hero).arms[pos] = { model, target: 0 };
  return true;
}

onGear(wire.ReqGodArmInlayMsg, (turn, hero, { godId, modelId, pos }) =>
  wear(turn, hero, modelId, pos)
    ? new wire.ResGodArmInlayMsg({ godId, godArm: new GodArmBean({ modelId, pos }) })
    : undefined,
);

onGear(wire.ReqGodArmUnloadMsg, (turn, hero, { godId, pos }) => {
  takeOff(turn, hero, pos);
  return new wire.ResGodArmUnloadMsg({ godId, pos });
});

onGear(wire.ReqGodArmOnekeyInlayMsg, (turn, hero, { godId }) => {
  // No arm scores 0, for an empty slot as for a bag without a fitting arm.
  const score = (id = 0) => q_godemblem.get(id)?.q_score ?? 0;
  // Each slot looks at the bag and the other slots anew, because the one before may have used an
  // arm or put one back.
  for (const pos of q_godemblem_open.keys()) {
    const [best] = itemsOf(turn.player)
      .map(item => item.itemModelId)
      .filter(id => fits(hero, id, pos))
      .sort((a, b) => score(b) - score(a));
    // Only a higher score replaces the worn arm. When nothing fits, 0 is never higher, so the
    // missing best is not used.
    if (score(best) > score(gearOf(hero).arms[pos]?.model)) wear(turn, hero, best, pos);
  }
  return new wire.ResGodArmOnekeyInlayMsg({ godId, godArms: armsOf(hero) });
});

onGear(wire.ReqGodArmOnekeyUnloadMsg, (turn, hero, { godId }) => {
  for (const { pos } of armsOf(hero)) takeOff(turn, hero, pos);
  return new wire.ResGodArmOnekeyUnloadMsg({ godId });
});

on(wire.ReqGodArmDecomposeMsg, (turn, { modelId, num }) => {
  // Only the first item of the list is given. An arm that yields nothing, or a count below 1, is
  // refused before payment.
  const [gain] = numberPairs(q_godemblem.get(modelId)?.q_dec);
  if (!gain || num < 1 || !pay(turn, `${modelId},${num}`)) return refuse(turn);
  const [item, count] = gain;
  const items = handBack(turn, `${item},${count * num}`, { shownBy: wire.ResGodArmDecomposeMsg });
  turn.send(new wire.ResGodArmDecomposeMsg({ items }));
});

// refining

interface Named {
  modelId: number;
  godId: bigint;
  pos: number;
}

/** An arm that a request names, worn or in the bag. */
interface Refined {
  /**
   * What was drawn and waits to be saved; 0 for nothing. It is a copy made when the arm was found,
   * so later changes to the record don't show here.
   */
  target: number;
  setTarget(id: number): void;
  /**
   * Turns the arm into another model and clears the draw.
   */
  become(id: number): void;
}

/**
 * With a hero's id the arm must be the one worn in that slot; a mismatch doesn't fall back on the
 * bag. Only an id of 0 looks there, and at least one arm of the model is needed.
 */
function find(turn: Turn, { modelId, godId, pos }: Named): Refined | undefined {
  const hero = findHero(turn.player, godId);
  const worn = hero && gearOf(hero).arms[pos];
  if (worn?.model === modelId) {
    return {
      target: worn.target,
      setTarget: target => Object.assign(worn, { target }),
      become: model => Object.assign(worn, { model, target: 0 }),
    };
  }
  if (godId || !countItems(turn.player, modelId)) return undefined;
  // Arms of one model in the bag can't be told apart, so they share a single draw.
  const { byModel } = drawn(turn.player);
  return {
    target: byModel[modelId] ?? 0,
    setTarget: target => Object.assign(byModel, { [modelId]: target }),
    become(model) {
      // Without this the other arms of the model could be saved into the same draw too.
      delete byModel[modelId];
      removeItems(turn, modelId, 1);
      addItems(turn, model, 1);
    },
  };
}

/** Teaches a step of refining, which gives the arm that its reply tells of, or nothing to refuse. */
function onRefine<M extends WireMessage & Named>(
  request: MessageClass<M>,
  reply: (fields: Named & { targetId: number }) => WireMessage,
  step: (turn: Turn, arm: Refined, message: M) => number | undefined,
): void {
  // The hero's attributes follow the reply because a worn arm may have changed.
  on(request, (turn, message) => {
    const { modelId, godId, pos } = message;
    const arm = find(turn, message);
    const targetId = arm && step(turn, arm, message);
    const hero = findHero(turn.player, godId);
    // The test is for undefined, since a cancelled draw gives 0 and is no failure.
    if (targetId === undefined) return refuse(turn);
    turn.send(reply({ modelId, godId, pos, targetId }), ...(hero ? [attributeNews(hero)] : []));
  });
}

// A worn arm's record tells what waits for it. For those of the bag the rolls are told again.
onEnter(({ player, send }) => {
  // A cancelled draw stays in the record as 0 and is skipped. The kind of the drawn arm decides
  // which message tells it.
  for (const [model, targetId] of Object.entries(drawn(player).byModel)) {
    const Roll = arms.isEnchant(targetId) ? wire.ResGodArmEnchantmentMsg : wire.ResGodArmBaptizeMsg;
    if (targetId) send(new Roll({ modelId: Number(model), targetId }));
  }
});

/**
 * Kinds count from 1 while a roll counts from 0.
 */
const anyKind = ({ world }: Turn, type: number, level: number) =>
  armId(type, 1 + world.roll(ARM_KINDS), level);

/** Whoever pays for a draw gets something else than what he has. */
function drawOther({ world }: Turn, models: number[], present: number): number {
  // The list must hold at least one model besides the present one. If the present one isn't in it,
  // the whole list is open.
  const others = models.filter(model => model !== present);
  return others[world.roll(others.length)];
}

/** The same arm without its enchantment. */
const plain = (modelId: number) => q_godemblem.get(modelId)?.q_related_emblem || modelId;

/**
 * Variants are looked up by the plain arm, so an enchanted arm can be enchanted again, with
 * another result than it has.
 */
function anyEnchantment(turn: Turn, modelId: number): number {
  const variants = arms.getGodarmEnchants(plain(modelId));
  return drawOther(turn, variants, modelId);
}

function offer(arm: Refined, target: number): number {
  arm.setTarget(target);
  return target;
}

/**
 * The target is still readable after become has cleared the record, because it was copied by find.
 * With nothing waiting the request is refused.
 */
function save(_: Turn, arm: Refined): number | undefined {
  if (arm.target) arm.become(arm.target);
  return arm.target || undefined;
}

const cancel = (_: Turn, arm: Refined) => offer(arm, 0);

onRefine(
  wire.ReqGodArmBaptizeMsg,
  fields => new wire.ResGodArmBaptizeMsg(fields),
  (turn, arm, { modelId }) => {
    // The draw keeps type and level and changes the kind. It is compared with the plain arm, or an
    // enchanted one could be offered its own kind again.
    const row = arms.getGodArmBaptizeCfg2(modelId);
    if (!row || !pay(turn, row.q_refining)) return undefined;
    const kinds = upTo(ARM_KINDS).map(kind => armId(row.q_type, kind, row.q_level));
    return offer(arm, drawOther(turn, kinds, plain(modelId)));
  },
);
onRefine(wire.ReqGodArmSaveMsg, fields => new wire.ResGodArmSaveMsg(fields), save);
onRefine(
  wire.ReqGodArmBaptizeCancelMsg,
  ({ targetId, ...arm }) => new wire.ResGodArmBaptizeCancelMsg(arm),
  cancel,
);

/**
 * 0 for an arm without a value, which then adds nothing when it is used up.
 */
const experienceOf = (modelId: number) => Number(q_godemblem.get(modelId)?.q_enchant_cost ?? 0);
const enchantPrice = () => arms.getEnchantCfg()?.q_cost ?? '';

onRefine(
  wire.ReqGodArmEnchantmentMsg,
  fields => new wire.ResGodArmEnchantmentMsg(fields),
  (turn, arm, { modelId }) =>
    arms.isCanEnchant(modelId) && pay(turn, enchantPrice())
      ? offer(arm, anyEnchantment(turn, modelId))
      : undefined,
);
onRefine(wire.ReqGodArmEnchantmentSaveMsg, fields => new wire.ResGodArmEnchantmentSaveMsg(fields), save);
onRefine(
  wire.ReqGodArmEnchantmentCancelMsg,
  ({ targetId, ...arm }) => new wire.ResGodArmEnchantmentCancelMsg(arm),
  cancel,
);

onRefine(
  wire.ReqGodArmEnchantByArmsMsg,
  fields => new wire.ResGodArmEnchantmentSaveMsg(fields),
  (turn, arm, { modelId, consumeItems }) => {
    // Experience is counted over the whole stack. An arm worth 50 needs 100, so three arms worth
    // 40 are enough with 120, and the surplus is lost.
    const experience = consumeItems.reduce((sum, food) => sum + experienceOf(food.itemModelId) * food.num, 0);
    if (!arms.isCanEnchant(modelId) || experience < FOR_AN_ENCHANTMENT * experienceOf(modelId))
      return undefined;
    // Arms and price go in one payment, after all checks.
    if (!payAll(turn, [...consumeItems, ...getSimpleItems(enchantPrice())])) return undefined;
    // Here the result is applied at once instead of waiting to be saved, which is why the reply is
    // that of a save.
    const enchanted = anyEnchantment(turn, modelId);
    arm.become(enchanted);
    return enchanted;
  },
);

// The first model is the worn arm and the rest are used up. They must share its row but may be of
// another kind.
onGear(wire.ReqGodArmUpLvMsg, (turn, hero, { pos, modelIds: [wornId, ...food] }) => {
  const row = arms.getGodArmBaptizeCfg2(wornId);
  const isWhole = food.length === FOR_A_LEVEL && food.every(id => arms.getGodArmBaptizeCfg2(id) === row);
  if (!row || row.q_level >= ARM_LEVELS || !isWhole || gearOf(hero).arms[pos]?.model !== wornId)
    return undefined;
  if (!payAll(turn, [...food.map(itemModelId => ({ itemModelId, num: 1 })), ...getSimpleItems(row.q_synth)]))
    return undefined;
  // The kind is drawn anew, so the next level may bring another kind than the worn one.
  const modelId = anyKind(turn, row.q_type, row.q_level + 1);
  // The worn arm is used up, so its record is deleted directly; takeOff would put it back into the
  // bag.
  delete gearOf(hero).arms[pos];
  // The new arm has to enter the bag first, because wear takes it from there.
  const items = handBack(turn, `${modelId},1`, { shownBy: wire.ResGodArmCompoundMsg });
  // What the hero can't wear stays in the bag.
  const isWorn = wear(turn, hero, modelId, pos);
  const godId = hero.id;
  // The slot has changed in either case: it holds the new arm, or it is empty because the hero
  // can't wear it.
  turn.send(
    isWorn
      ? new wire.ResGodArmInlayMsg({ godId, godArm: new GodArmBean({ modelId, pos }) })
      : new wire.ResGodArmUnloadMsg({ godId, pos }),
  );
  return new wire.ResGodArmCompoundMsg({ modelId, items });
});

function giveArms(turn: Turn) {
  stock(
    turn,
    `${GEM_DUST},600;${GLOW_WORM},20;${armId(SPECIAL, 1, 2)},2;${armId(SPECIAL, 2, 1)},3;${armId(1, 1, ARM_LEVELS)},1`,
  );
  // Seven arms of a kind are enough to wear one and raise it with five more.
  for (const type of [1, 2, 3])
    stock(turn, `${armId(type, 1, 1)},7;${armId(type, 2, 1)},2;${armId(type, 2, 2)},1`);
}
playerButton('Give', 'Arms for heroes', giveArms);
playerButton('Give', 'Enchanted arms', turn =>
  stock(turn, [4, 5, 6].map(grade => `${armId(SPECIAL, 2, 2, grade)},1`).join(';')),
);

forVeteran(turn => {
  // Keys are slots. These records are written directly, without the checks and payment of wear,
  // and have no draw waiting.
  const worn = { 1: armId(1, 1, 1), 2: armId(2, 2, 2), 3: armId(3, 1, 3), 7: armId(SPECIAL, 1, 2, 5) };
  giveArms(turn);
  gearOf(camp(turn.player).heroes[1]).arms = Object.fromEntries(
    Object.entries(worn).map(([pos, model]) => [pos, { model, target: 0 }]),
  );
});
