import { ResPath } from '../../../core/resPath';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { clamp } from '../../../platform/clamp';
import { GodProtoManager } from '../../config/gods/godProtoManager';
import { type AttributePair, DragonProtoMgr, parseAttrs } from '../../config/holyLand/dragonProtoMgr';
import { funcHasOpen } from '../../config/qFuncopenProtoManger';
import { SglAttributeInfo } from '../player/sglAttributeInfo';
import { AttrInfo } from './attrInfo';

// The rules of dragons. Screens take them from `ui/common/dragons/dragonUtils`, with what draws and opens.

export {
  getSkillEffectId,
  getTrainId,
  overlyingAttrs,
  parseAttrs,
} from '../../config/holyLand/dragonProtoMgr';

/** By a dragon's quality, from 1: the quality of items, and the rarity of gods, that have its colour. */
const ITEM_QUALITIES = [3, 4, 5, 6];
const GOD_RARITIES = [3, 4, 5, 6];

const DRAGONS = 6003;
const tables = DragonProtoMgr.Instance;
const held = () => services.data.DragonNode.getData();

/** Whether the player has come far enough. Before that the server tells nothing of dragons. */
export const canHaveDragons = (): boolean => funcHasOpen(DRAGONS);

// attributes

/** `bonus` is a share: 0.2 adds a fifth. */
export const plusPercentAttrs = (pairs: readonly AttributePair[], bonus: number): AttributePair[] =>
  pairs.map(([id, value]) => [id, value + Math.round(value * bonus)]);

/** New records, one for each attribute. */
export function overlyingAttrInfos(first: readonly AttrInfo[], second: readonly AttrInfo[]): AttrInfo[] {
  const sums = new Map<number, AttrInfo>();
  for (const { id, num1, num2, isActive } of [...first, ...second]) {
    const sum = sums.get(id) ?? new AttrInfo(id, 0);
    sums.set(
      id,
      new AttrInfo(id, sum.num1 + num1).setNum2(sum.num2 + num2).setActive(sum.isActive || isActive),
    );
  }
  return [...sums.values()];
}

/** The attributes of every slot. Those that a trainer raises are active. */
export const getTrainAttrs = (dragonId: number): AttrInfo[] =>
  slotAttributes(dragonId, pos => held().getTrainPlusPercent(dragonId, pos));

/** The same with the best of trainers in every slot. */
export const getTrainMaxAttrs = (dragonId: number): AttrInfo[] =>
  slotAttributes(dragonId, () => tables.getDragonPlus(GodProtoManager.Instance.godMaxStar));

/** What the trainers of all these dragons give. */
export const getTrainAllAttrs = (dragons: readonly { dragonId: number }[]): AttrInfo[] =>
  overlyingAttrInfos(
    dragons.flatMap(({ dragonId }) => lentAttributes(dragonId)),
    [],
  );

/** What a dragon of the player fights with; all 0 for one that he lacks. */
export function getMyDragonAllAttr(dragonId: number): SglAttributeInfo {
  const dragon = held().getDragonInfo(dragonId);
  if (!dragon) return new SglAttributeInfo();
  const own = tables.getDragonAttrs(dragonId, dragon.level, dragon.stars).map(pair => new AttrInfo(...pair));
  const all = overlyingAttrInfos(own, tables.isOpenTrainCom(dragon.stars) ? lentAttributes(dragonId) : []);
  const total = new SglAttributeInfo([
    ...all.map(({ id, num1 }) => ({ key: id, value: String(num1) })),
    { key: SglAttributeInfo.FIGHT_POWER, value: String(dragon.fightPower) },
  ]);
  total.finalRateAttCalc();
  return total;
}

/** A slot without a god gives nothing. */
const lentAttributes = (dragonId: number) =>
  slotAttributes(dragonId, pos =>
    held().isGodTrain(dragonId, pos) ? held().getTrainPlusPercent(dragonId, pos) : undefined,
  );

/** Slots for which there is no bonus, not even 0, are left out. */
const slotAttributes = (dragonId: number, bonusAt: (pos: number) => number | undefined): AttrInfo[] =>
  tables.getTrains(dragonId).flatMap(slot => {
    const bonus = bonusAt(slot.q_pos);
    if (bonus === undefined) return [];
    return plusPercentAttrs(parseAttrs(slot.q_attrs), bonus).map(pair =>
      new AttrInfo(...pair).setActive(bonus > 0),
    );
  });

/** "120%" for a god who adds a fifth. */
export const getPlusTextByStars = (stars: number, god?: unknown): string =>
  `${100 + Math.round(100 * tables.getDragonPlus(stars, god))}%`;

// skills and looks

/** The main skill of each dragon, 0 for an empty place. */
export const getFightSkillIds = (dragonIds: readonly number[]): number[] =>
  dragonIds.map(id => tables.getDragonMain(id)?.q_active_skills ?? 0);

export function getSkillIconUrl(skillId: number): string {
  const icon = tables.getDragonSkill(skillId)?.q_skill_icon;
  return icon ? ResPath.getGodSkillIcon(icon) : '';
}

export function getGodHeadUrl(dragonId: number): string {
  const icon = tables.getMaxDragonIcon(dragonId);
  return icon && ResPath.dragonIcon(icon);
}

export const getDragonQualityIndex = (quality: number): number =>
  clamp(quality, 1, ITEM_QUALITIES.length) - 1;

export const dragonQualityLook = (quality: number) => ({
  name: lang(`dragonQuality${getDragonQualityIndex(quality) + 1}`),
  color: GlobalConst.EquiptColor[changeItemQuality(quality)] ?? GlobalConst.WHITE,
});

export function getDragonColorText(quality: number): string {
  const { name, color } = dragonQualityLook(quality);
  return warpColorStr(color, name);
}
export const changeItemQuality = (quality: number): number => ITEM_QUALITIES[getDragonQualityIndex(quality)];
export const changeGodStar = (quality: number): number => GOD_RARITIES[getDragonQualityIndex(quality)];
