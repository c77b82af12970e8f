/*
 * Joins the gods' tables and the rules on levels, stars, skills and pieces in one object, and adds
 * what needs several of them at once. Lookups go straight to the tables and the maxima are read
 * through getters. The largest piece of work here is the refund of a reset, which merges several
 * sources into one map before turning it into items.
 */
import { JQ_Map } from '../../../framework/jqMap';
import { services } from '../../../framework/services';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ItemInfo } from '../../../protocol/itemRecords';
import { q_god_debris } from '../godLookTables';
import { type God, godFireStar, q_god, q_god_break, q_god_fire, q_god_lv, q_god_star } from '../godTables';
import type { Id } from '../table';
import { CostInfo, costsOf } from './costs';
import { getResetRewardsByGodPicInfo } from './equipStrength';
import * as debris from './godDebris';
import * as tables from './godGrowthTables';
import * as levels from './godLevels';
import * as skills from './godSkills';
import * as stars from './godStarRise';

/** The gods' tables and what follows from them, under one name. Each rule can be imported from its own file as well. */
export const GodProtoManager = {
  Instance: {
    ...levels,
    ...stars,
    ...skills,
    ...debris,

    Protos_god: q_god,
    Protos_q_god_troop_light: tables.q_god_troop_light,
    Protos_q_god_troop_light_icon: tables.q_god_troop_light_icon,
    Protos_q_godexchange: tables.q_godexchange,

    getProto_god: q_god.find,
    getProto_q_god_lv: q_god_lv.find,
    getProto_q_god_star: q_god_star.find,
    getProto_q_god_break: q_god_break.find,
    getProto_q_god_debris: q_god_debris.find,
    getGodRdebris: tables.q_god_rdebris.find,
    getGodRune: tables.q_god_rune.find,
    getGodFire: q_god_fire.find,
    getGodFireStar: godFireStar,
    // Both fire and star must match exactly; there is no fallback to a lower row, so the result
    // can be undefined.
    getGodHighTransfer: (fireLv: number, star: number) =>
      tables.q_god_high_transfer.values().find(row => row.q_godfire_lv === fireLv && row.q_star === star),
    getGodDesc: (modelId: Id): string => tables.q_godbrief_desc.find(modelId)?.q_describe ?? '',
    get_q_god_clone,
    getGodResetItemList,

    // The maxima are functions derived from the tables, so these getters call them on each read
    // instead of fixing a value at load.
    get godMaxLv() {
      return levels.maxima.level();
    },
    get godMaxBreach() {
      return levels.maxima.breach();
    },
    get godMaxStar() {
      return levels.maxima.star();
    },
    get godMaxFire() {
      return levels.maxima.fire();
    },
  },
};

/** A row that the caller may change. */
function get_q_god_clone(modelId: Id): God | undefined {
  // The copy is shallow and keeps the table's own row from being changed; an unknown model gives
  // undefined.
  const god = q_god.find(modelId);
  return god && { ...god };
}

/** What a reset gives back: for levels, breaches, equipment, strengthening and talents. */
function getGodResetItemList(god: GodPictorialInfo): ItemInfo[] {
  // Levels lent by the pantheon aren't refunded: a god shown at level 30 with a kept level of 5
  // gets the refund of row 5.
  const { level, breakcnt } = levels.ownGrowth(god);
  const refund = new JQ_Map<number, number>();
  // Only the row of the level reached is read, with none below it added. The level is capped at
  // the last row, so a higher one still finds a refund.
  for (const { id, num } of [
    ...costsOf(q_god_lv.get(Math.min(level, levels.maxima.level()))?.q_refine),
    ...costsOf(q_god_break.get(breakcnt)?.q_refine),
    ...god.equips.map(id => new CostInfo(id, 1)),
    ...getResetRewardsByGodPicInfo(god),
  ]) {
    // The same item from two sources adds up to one entry, and counts of 0 or less leave no line.
    if (num > 0) refund.set(id, (refund.get(id) ?? 0) + num);
  }
  // The result isn't used: the map itself is handed over to be filled, so this must come before
  // the map is turned into items.
  services.data.potenNode.getResetBackItemBy_JQMap(god.godId, refund);
  return refund.keys().map(itemModelId => new ItemInfo({ itemModelId, num: refund.get(itemModelId) }));
}
