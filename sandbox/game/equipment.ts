/*
 * Dresses heroes, strengthens their gear slots and raises the level of artifacts. A worn piece is
 * listed on the hero and not in the bag, so putting on takes it from the bag and taking off
 * returns it. Strength belongs to the slot and not to the piece, and therefore stays when the
 * piece is changed. The handlers check everything that could fail before they pay, and change the
 * gear only after payment.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { getGodEquipSlots } from '../../src/data/config/gods/equipStrength';
import { getEquipNeedGodFireLv, partOf } from '../../src/data/config/gods/equipWearing';
import { q_equip_streng, q_godartifact, q_godequip } from '../../src/data/config/gods/godEquipTables';
import { q_item } from '../../src/data/config/itemTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import * as wire from '../../src/protocol/godEquip';
import { GodSlotBean } from '../../src/protocol/godRecords';
import { ItemInfo } from '../../src/protocol/itemRecords';
import { AMULET, GEAR, gearId, JOB_SWORD } from '../content/gear';
import { lanternId, WHETSTONE } from '../content/gearGrowth';
import { addItems, itemsOf } from './bag';
import { playerButton } from './buttons';
import type { Turn } from './handlers';
import { on } from './handlers';
import type { Hero } from './heroes';
import { attributeNews, camp, findHero } from './heroes';
import { gearOf, handBack, onGear } from './heroGear';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { give, pay, payAll, stock } from './wallet';

// Wearing, strengthening, and the levels of artifacts.

const wornIn = (hero: Hero, part: number | undefined) => gearOf(hero).equips.find(id => partOf(id) === part);
/**
 * A hero without a fire level counts as level 0.
 */
const mayWear = (hero: Hero, id: number) =>
  q_item.get(id)?.q_type === GEAR && getEquipNeedGodFireLv(id) <= (hero.fire ?? 0);
const ARTIFACTS = 1607;

/** How good a piece is among those of its place. Artifacts have no grade of their own. */
function gradeOf(id = 0): number {
  // An artifact of quality 5 with 2 stars gets 502, so quality outweighs stars as long as there
  // are fewer than 100. An empty place is asked for without an id, and 0 is then looked up; with
  // no row for it the grade is 0.
  const { q_quality = 0, q_star = 0 } = q_godartifact.find(id) ? q_item.get(id)! : {};
  return q_godequip.get(id)?.q_grade ?? 100 * q_quality + q_star;
}

/** Gives the piece that was worn. */
function takeOff(turn: Turn, hero: Hero, part: number | undefined): number | undefined {
  // If the place is empty, the list stays the same, the bag gets nothing, and the result is
  // undefined.
  const worn = wornIn(hero, part);
  gearOf(hero).equips = gearOf(hero).equips.filter(id => id !== worn);
  if (worn) addItems(turn, worn, 1);
  return worn;
}

function wear(turn: Turn, hero: Hero, id: number): boolean {
  // The check comes before the payment, which takes the piece out of the bag. The old piece comes
  // off only after both, so a failure leaves the hero as he was.
  if (!mayWear(hero, id) || !pay(turn, `${id},1`)) return false;
  takeOff(turn, hero, partOf(id));
  gearOf(hero).equips.push(id);
  return true;
}

onGear(wire.ReqGodEquipInlayMsg, (turn, hero, { godId, itemModelId }) =>
  wear(turn, hero, itemModelId) ? new wire.ResGodEquipInlayMsg({ godId, itemModelId }) : undefined,
);

onGear(wire.ReqGodEquipDemountMsg, (turn, hero, { godId, part }) => {
  const itemModelId = takeOff(turn, hero, part);
  return itemModelId ? new wire.ResGodEquipDemountMsg({ godId, itemModelId }) : undefined;
});

onGear(wire.ReqGodEquipOnekeyInlayMsg, (turn, hero, { godId }) => {
  // Below the level that opens artifacts, amulets are left out. Without a row in the table they
  // are open from the start.
  const wearsArtifacts = turn.player.level >= (q_funcopen.get(ARTIFACTS)?.q_needlv ?? 0);
  const bestFirst = itemsOf(turn.player)
    .map(item => item.itemModelId)
    .filter(id => wearsArtifacts || partOf(id) !== AMULET)
    .sort((a, b) => gradeOf(b) - gradeOf(a));
  // The filter also does the dressing. Since the best come first, a later piece for the same place
  // is no longer better than the one now worn and is passed over. If the best may not be worn, the
  // next best gets its turn.
  const itemModelId = bestFirst.filter(
    id => gradeOf(id) > gradeOf(wornIn(hero, partOf(id))) && wear(turn, hero, id),
  );
  return new wire.ResGodEquipOnekeyInlayMsg({ godId, itemModelId });
});

onGear(wire.ReqGodEquipOnkeyDemountMsg, (turn, hero, { godId }) => {
  for (const part of getGodEquipSlots()) takeOff(turn, hero, part);
  return new wire.ResGodEquipOnkeyDemountMsg({ godId });
});

onGear(wire.ReqGodSlotUpgradeMsg, (turn, hero, { godId, slotId, level: levels }) => {
  if (!getGodEquipSlots().includes(slotId)) return undefined;
  const { strength } = gearOf(hero);
  const before = strength[slotId] ?? 0;
  // The message says how many levels to add. From level 3 with 5 asked, levels 4 to 8 are tried
  // and paid for one by one; the first that fails ends the loop, and those already paid for
  // remain.
  for (let level = before + 1; level <= before + levels; level++) {
    // Payment is the last condition, so a level that the hero's stars or fire do not allow is not
    // charged.
    const row = q_equip_streng.get(level);
    if (!row || row.q_god_star > hero.stars || row.q_godfire_lv > (hero.fire ?? 0) || !pay(turn, row.q_cost))
      break;
    strength[slotId] = level;
  }
  const slot = new GodSlotBean({ slotId, level: strength[slotId] ?? 0 });
  return slot.level > before ? new wire.ResGodSlotUpgradeMsg({ godId, slot }) : undefined;
});

/**
 * The key of the price in the global table, not the price itself.
 */
const RESET_PRICE = 1310001;

onGear(wire.ReqGodSlotResetMsg, (turn, hero, { godId }) => {
  // Gathered before the strength is cleared below, because the levels decide what comes back. A
  // slot whose level has no row or no material adds nothing.
  const spent = Object.values(gearOf(hero).strength).flatMap(
    level => q_equip_streng.get(level)?.q_reset_material ?? [],
  );
  // With nothing to hand back, the player is not charged.
  if (!spent.length || !pay(turn, q_globalcfg.find(RESET_PRICE)?.q_val ?? '')) return undefined;
  gearOf(hero).strength = {};
  const items = handBack(turn, spent.join(';'), { shownBy: wire.ResGodSlotResetMsg });
  return new wire.ResGodSlotResetMsg({ godId, slots: [], items });
});

/** Experience beyond the level comes back as the least amulets. A hero too weak for the new level keeps it on. */
on(wire.ReqGodEquipUpgradeMsg, (turn, { godId, itemModelId, consumeItems }) => {
  const hero = findHero(turn.player, godId);
  const artifact = q_godartifact.get(itemModelId);
  const experienceOf = (id: number) => q_godartifact.get(id)?.q_toExp ?? 0;
  const experience = consumeItems.reduce((sum, food) => sum + experienceOf(food.itemModelId) * food.num, 0);
  // Without a godId the artifact lies in the bag. With one, that hero must exist and wear exactly
  // this artifact.
  const isOwn = !godId || (hero && wornIn(hero, AMULET) === itemModelId);
  // An artifact from the bag is itself part of the price, since its successor replaces it. A worn
  // one is exchanged on the hero instead.
  const price = [...consumeItems, ...(hero ? [] : [{ itemModelId, num: 1 }])];
  // Paying comes last, so a refusal for any other reason consumes nothing.
  if (!artifact?.q_nextId || !isOwn || experience < artifact.q_upExp || !payAll(turn, price))
    return refuse(turn);

  const least = gearId(AMULET, 1);
  // If 100 is needed, 135 is fed and the least amulet is worth 10, then 3 come back and the
  // remaining 5 are lost.
  const change = new ItemInfo({
    itemModelId: least,
    num: Math.floor((experience - artifact.q_upExp) / experienceOf(least)),
  });
  const how = { shownBy: wire.ResGodEquipUpgradeMsg };
  if (change.num) give(turn, `${least},${change.num}`, how);
  if (hero)
    gearOf(hero).equips = gearOf(hero).equips.map(id => (id === itemModelId ? artifact.q_nextId : id));
  else give(turn, `${artifact.q_nextId},1`, how);
  turn.send(new wire.ResGodEquipUpgradeMsg({ godId, itemModelId: artifact.q_nextId, equips: [change] }));
  // Only a worn artifact changes what a hero can do; one in the bag affects nobody.
  if (hero) turn.send(attributeNews(hero));
});

const supplies = `${WHETSTONE},3000;${JOB_SWORD},1;${gearId(AMULET, 1)},12;${gearId(AMULET, 2)},4;${lanternId(1)},2`;
playerButton('Give', 'Equipment and whetstones', turn => {
  stock(turn, supplies);
  for (const part of getGodEquipSlots()) stock(turn, `${gearId(part, 3)},2`);
});

/** The veteran's second hero is well dressed. */
forVeteran(turn => {
  stock(turn, supplies);
  // The gear is set directly, without the bag or the checks for wearing. The camp must already
  // have its second hero when this runs.
  Object.assign(gearOf(camp(turn.player).heroes[1]), {
    equips: [gearId(1, 4), gearId(2, 4), gearId(3, 3), gearId(4, 3), gearId(AMULET, 2)],
    strength: { 1: 8, 2: 6, 3: 5, 4: 5 },
  });
});
