/*
 * Gives the dragon screens their shared access to the tables, the red points and the player's
 * dragons, along with a few drawing and text helpers. The tables and red points are taken once,
 * when the module loads, while node and owned look the data up at every call. Callers therefore
 * shouldn't store the result of those two if they want the current state.
 */
import { ResPath } from '../../../core/resPath';
import { held } from '../../../data/config/gods/costs';
import { DragonProtoMgr } from '../../../data/config/holyLand/dragonProtoMgr';
import { AttrInfo } from '../../../data/nodes/holyLand/attrInfo';
import { DragonRedPointCtrl } from '../../../data/nodes/holyLand/dragonRedPointCtrl';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { getColorByArgs, UBB2HTML } from '../../../framework/utils/markup';
import { warpWords } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { itemUI } from '../../framework/icons/itemIcon';
import type { PageDragon } from '../../packages/PageDragon';

// What the screens of dragons have in common.

type Components = (typeof PageDragon)['components'];
/**
 * The view type of a component in PageDragon, looked up by its name, so that a misspelt name fails
 * to compile.
 */
export type Part<Name extends keyof Components> = View<Components[Name]>;

export const tables = DragonProtoMgr.Instance;
export const redPoints = DragonRedPointCtrl.Instance;
export const node = () => services.data.DragonNode;
export const owned = () => node().getData();

export const LAIR_PICTURE = `${ResPath.CommonUIPath}jl_bg2.jpg`;
export const TabIcon = {
  level: `${ResPath.sysUrl}tianshen_peiyang.png`,
  skills: `${ResPath.sysUrl}hallows_jn.png`,
  training: `${ResPath.sysUrl}jl_xl.png`,
} as const;

export const speaks = (...languages: readonly string[]) => languages.includes(cfg.language ?? '');

/**
 * The colour is worked out from what the player holds and what is asked, at the moment of drawing.
 * A change in the holdings shows after the next draw.
 */
export function drawCost({ itemModelId, num }: SimpleItem, row: Part<'Cost'>): void {
  itemUI(row.m_item, itemModelId);
  row.m_num.html = getColorByArgs(held(itemModelId), Number(num));
}

type Growth = readonly [level: number, stars: number];

/** With `next`, each attribute has its value at that growth as its second. */
export function attributesAt(dragonId: number, now: Growth, next?: Growth): AttrInfo[] {
  // Without next the map is empty and every second value is 0. With 1: 100 and 2: 50 now, and 1:
  // 120 later, the result is 100 and 120 for the first, 50 and 0 for the second. An attribute
  // found only in the later growth isn't listed.
  const later = new Map(next && tables.getDragonAttrs(dragonId, ...next));
  return tables
    .getDragonAttrs(dragonId, ...now)
    .map(([id, value]) => new AttrInfo(id, value).setNum2(later.get(id) ?? 0));
}

/**
 * The result is HTML, for a field's html and not its text. The parameters for the level are put
 * into the description before the markup is converted, so markup within them is converted too.
 */
export const skillText = (dragonId: number, skillId: number, level: number): string =>
  UBB2HTML(
    warpWords(
      tables.getDragonSkill(skillId)?.q_skill_desc ?? '',
      tables.getDragonSkillParams(dragonId, skillId, level),
    ),
  );
