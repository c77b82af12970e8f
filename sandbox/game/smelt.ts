/*
 * Turns equipment and arms into better ones for copies of themselves, gold, other goods and
 * charms. A plain step of equipment succeeds once it is paid; a step to a job's equipment and the
 * making of an arm are also drawn by luck. The price is taken before the draw, so a failure costs
 * something, while a refusal costs nothing. What was made is handed over last, and the reply lists
 * it.
 */
import { JOB_CHARMS } from '../../src/data/config/gods/equipComposing';
import { partOf } from '../../src/data/config/gods/equipWearing';
import { GodArmProtoMgr, q_godemblem_item } from '../../src/data/config/gods/godArmProtoMgr';
import { type GodEquip, q_godequip } from '../../src/data/config/gods/godEquipTables';
import { ARMS_FOR_ONE, CERTAIN } from '../../src/data/gods/armCompoundParser';
import { getRate } from '../../src/data/gods/armUtils';
import { getSimpleItems } from '../../src/data/text/simpleItems';
import * as arms from '../../src/protocol/godArms';
import * as gear from '../../src/protocol/godEquip';
import { ItemInfo } from '../../src/protocol/itemRecords';
import { ARM_KINDS, ARM_LEVELS, armId } from '../content/arms';
import { gearId } from '../content/gear';
import { GOLD } from '../content/items';
import { Charm } from '../content/smelt';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { handBack } from './heroGear';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { amountOf, canPay, give, goodsOf, pay, payAll, type Shown, stock } from './wallet';

// Compounding equipment and arms.

const isLucky = ({ world }: Turn, rate: number) => world.roll(CERTAIN) < rate;
/**
 * The price of one step as the wallet's text. A piece 501 that takes 3 of itself and 200 gold
 * gives "501,3;" and then the gold's id with 200. The number of steps is passed to pay separately.
 */
const priceOf = (row: GodEquip) => `${row.q_Id},${row.q_alloy_costSelf};${GOLD},${row.q_alloy_costGold}`;

/** For the reply that shows it. */
function handOver(turn: Turn, itemModelId: number, num: number, how: Shown): ItemInfo[] {
  // When all the tries failed, nothing is given and the reply gets an empty list.
  if (!num) return [];
  give(turn, `${itemModelId},${num}`, how);
  return [new ItemInfo({ itemModelId, num })];
}

on(gear.ReqGodEquipInfoMsg, ({ send }) => send(new gear.ResGodEquipInfoMsg()));

on(gear.ReqGodEquipCompoundMsg, (turn, { itemModelId, num }) => {
  const row = q_godequip.get(itemModelId);
  // The end of a chain has no q_nextId, and pieces with a q_jobAttr are kept out of the plain
  // steps.
  if (!row?.q_nextId || row.q_jobAttr || num < 1) return refuse(turn);
  if (pay(turn, priceOf(row), num))
    turn.send(
      new gear.ResGodEquipCompoundMsg({
        itemModelId,
        num,
        equips: handOver(turn, row.q_nextId, num, { shownBy: gear.ResGodEquipCompoundMsg }),
      }),
    );
});

on(gear.ReqGodEquipOnekeyCompoundMsg, (turn, { slot }) => {
  const owned = (id: number) => amountOf(turn.player, id);
  const chain = q_godequip
    .values()
    .filter(row => row.q_nextId && !row.q_jobAttr && partOf(row.q_Id) === slot);
  // Amounts are read anew for each row, after the row before has paid and handed over. Where a
  // step costs 3 and gold suffices, 9 pieces become 3 and these become 1, provided the better row
  // comes later in the table.
  const equips = chain.flatMap(row => {
    const times = Math.floor(
      Math.min(owned(row.q_Id) / row.q_alloy_costSelf, owned(GOLD) / row.q_alloy_costGold),
    );
    // A row that can't be paid even once is passed over, not refused, so the answer may hold an
    // empty list.
    return times && pay(turn, priceOf(row), times)
      ? handOver(turn, row.q_nextId, times, { shownBy: gear.ResGodEquipOnekeyCompoundMsg })
      : [];
  });
  turn.send(new gear.ResGodEquipOnekeyCompoundMsg({ slot, equips }));
});

/** Gives what came of the tries; nothing where they were refused. */
function tryForJob(
  turn: Turn,
  { itemModelId, num, buffItemId }: gear.ReqGodEquipJobCompoundMsg | gear.ReqGodEquipToJobMsg,
  how: Shown,
  targetId = 0,
) {
  const row = q_godequip.get(itemModelId);
  // Without a targetId the piece's own q_nextId is the goal. A goal the client names must have
  // this piece as its q_previous, or the check below refuses it.
  const target = q_godequip.get(targetId || (row?.q_nextId ?? 0));
  if (!row || !target?.q_jobAttr || target.q_previous !== itemModelId || num < 1) return refuse(turn);
  // The charm is part of the price of one try, so five tries take five charms.
  if (!pay(turn, priceOf(row) + (buffItemId ? `;${buffItemId},1` : ''), num)) return;
  const rate = target.q_alloy_rate + (JOB_CHARMS[buffItemId] ?? 0);
  // Each try has its own draw: five paid tries may make anything from none to five pieces.
  const made = Array.from({ length: num }).filter(() => isLucky(turn, rate)).length;
  return { itemModelId, num, equips: handOver(turn, target.q_Id, made, how) };
}

on(gear.ReqGodEquipToJobMsg, (turn, request) => {
  const outcome = tryForJob(turn, request, { shownBy: gear.ResGodEquipToJobMsg }, request.targetModelId);
  if (outcome) turn.send(new gear.ResGodEquipToJobMsg(outcome));
});

on(gear.ReqGodEquipJobCompoundMsg, (turn, request) => {
  const outcome = tryForJob(turn, request, { shownBy: gear.ResGodEquipJobCompoundMsg });
  if (outcome) turn.send(new gear.ResGodEquipJobCompoundMsg(outcome));
});

/** What it takes to make one arm of these. */
const usedFor = (models: readonly number[], charm: number) => [
  ...[...models, ...(charm ? [charm] : [])].map(itemModelId => ({ itemModelId, num: 1 })),
  ...getSimpleItems(GodArmProtoMgr.Instance.getGodArmBaptizeCfg2(models[0])?.q_synth ?? ''),
];

/** Gives the new arm, 0 after a failure, which leaves the player the first of the three, and nothing for a refusal. */
function compoundArms(turn: Turn, models: readonly number[], charm: number): number | undefined {
  // The rows are compared as objects, so all three ids must lead to the very same row.
  const [row, ...others] = models.map(id => GodArmProtoMgr.Instance.getGodArmBaptizeCfg2(id));
  if (
    !row ||
    row.q_level >= ARM_LEVELS ||
    models.length !== ARMS_FOR_ONE ||
    others.some(other => other !== row)
  )
    return undefined;
  // Everything goes before the draw: the three arms, the charm and what q_synth asks for.
  if (!payAll(turn, usedFor(models, charm))) return undefined;
  const rate = getRate(row.q_level) + (q_godemblem_item.find(charm)?.q_rate ?? 0);
  // The new arm keeps the type and is one level higher; its kind is drawn afresh, whatever the
  // kind of the three was.
  if (isLucky(turn, rate)) return armId(row.q_type, 1 + turn.world.roll(ARM_KINDS), row.q_level + 1);
  // With the first arm back, a failure costs two arms, the charm and the other goods.
  stock(turn, `${models[0]},1`);
  return 0;
}

on(arms.ReqGodArmCompoundMsg, (turn, { modelIds, compoundModelId }) => {
  const modelId = compoundArms(turn, modelIds, compoundModelId);
  if (modelId === undefined) return refuse(turn);
  // compoundArms only names the new arm; it is handed over here. The 0 of a failure becomes an
  // empty text, so there is no new arm to give.
  const made = modelId ? `${modelId},1` : '';
  turn.send(
    new arms.ResGodArmCompoundMsg({
      modelId,
      items: handBack(turn, made, { shownBy: arms.ResGodArmCompoundMsg }),
    }),
  );
});

on(arms.ReqGodArmOneKeyCompMsg, (turn, { groups }) => {
  const outcomes: number[] = [];
  for (const { modelId, compoundModelId } of groups) {
    // Those before may have used up what these need. Then these haven't failed: the client knows outcomes by their places,
    // so the answer ends here.
    if (outcomes.length && !canPay(turn.player, goodsOf(usedFor(modelId, compoundModelId)))) break;
    const outcome = compoundArms(turn, modelId, compoundModelId);
    // A refusal in the middle leaves the outcomes before it standing, since they are paid for.
    // Only a refusal of the first group refuses the whole request.
    if (outcome === undefined) break;
    outcomes.push(outcome);
  }
  if (!outcomes.length) return refuse(turn);
  // New arms are given after the loop, so one made for an early group can't feed a later one. The
  // zeros are dropped here but stay in modelIds, where the place matters.
  const made = outcomes.filter(Boolean).map(modelId => `${modelId},1`);
  turn.send(
    new arms.ResGodArmOneKeyCompMsg({
      modelIds: outcomes,
      status: outcomes.map(modelId => (modelId ? 1 : 0)),
      items: handBack(turn, made.join(';'), { shownBy: arms.ResGodArmOneKeyCompMsg }),
    }),
  );
});

function giveCharms(turn: Turn): void {
  for (const charm of Object.values(Charm)) stock(turn, `${charm},4`);
}
playerButton('Give', 'Swords and charms for the forge', turn => {
  giveCharms(turn);
  stock(turn, `${gearId(1, 1)},27;${gearId(1, 5)},6`);
});
forVeteran(giveCharms);
