import { services } from '../../framework/services';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang } from '../../framework/utils/lang';
import { GetNumArray, numberPairs } from '../../framework/utils/text';
import { type GodInfo, type GodPictorialInfo, SkillInfo } from '../../protocol/godRecords';
import { CRYSTAL, GOLD } from '../config/currencies';
import { q_godemblem } from '../config/godLookTables';
import { held } from '../config/gods/costs';
import { GodProtoManager } from '../config/gods/godProtoManager';
import { type God, q_god, q_god_star } from '../config/godTables';
import { q_lvattr_base, q_mgroup, q_monster_model } from '../config/monsterTables';
import type { Id } from '../config/table';
import { q_special_troop } from '../config/zoneTables';
import { Element, lockStateTips } from './godTexts';

// What a god is, and what may be done with it.

const protos = GodProtoManager.Instance;
const { creationStar } = GlobalConst.GodConst;
const LOCKED = 1;
const NAMED_TROOPS = 4;
/** Troops that go by the name of another. */
const NAMED_AFTER: Readonly<Record<number, number>> = { 13200001: 132 };

const ownGod = (godId: bigint) => services.data.GodData.getGodPicInfo(godId);

export const getGodProto = (modelId: Id | undefined): God | undefined => q_god.find(modelId);

export const isGodFire = (god: { readonly reincarnateLv: number } | null | undefined): boolean =>
  (god?.reincarnateLv ?? 0) > 0;

/** From these stars on a god awakens, and its stars count anew. */
export const isCreation = (star: number): boolean => star >= creationStar;
export const getCreationStar = (star: number): number => Math.max(star - creationStar, 0);

/** Whether the player, or the world, is far enough for an awakening star. */
export function isStarOpen(god: Pick<GodInfo, 'reincarnateLv'>, star: number): boolean {
  const row = q_god_star.get(star);
  const { CharactorAllInfo, MainData } = services.data;
  return (
    isGodFire(god) ||
    (!!row && (CharactorAllInfo.level >= row.q_needlv || MainData.worldLv >= row.q_needworldlv))
  );
}

/** Pictures show a god before it awakens. */
export const getGodPicMaxStar = (maxStar: number): number => Math.min(maxStar, creationStar);

export const isCommonGod = (element: number): boolean => element >= Element.water && element <= Element.wood;
export const isSpecialGod = (element: number): boolean =>
  element === Element.dark || element === Element.light;

export const isOpenRune = (god: Pick<GodInfo, 'starCnt' | 'reincarnateLv'>, runeId: Id): boolean =>
  isGodFire(god) || god.starCnt >= protos.getOpenRuneStar(runeId);

/** Whether the levels of the arms that one of the player's gods wears add up to this. */
export function isGodArmMaxLv(needed: number): boolean {
  const levelOf = ({ arms }: GodPictorialInfo) =>
    arms.reduce((sum, { modelId }) => sum + (q_godemblem.get(modelId)?.q_level ?? 0), 0);
  const gods = services.data.GodData.getPicData().values();
  return needed <= 0 || gods.some(god => levelOf(god) >= needed);
}

/** The gods that show red points. */
export const hasGodRp = (godId: bigint): boolean => services.data.GodData.hasRpGods.includes(godId);

// levels

/** The row of the level table that holds for a level: the pantheon may raise a god beyond the last. */
export const getGodMaxLv = (level: number): number => Math.min(level, protos.godMaxLv);

export const isOnPanthon = (god: Pick<GodPictorialInfo, 'keepLvl'>): boolean => god.keepLvl > 0;

export const isPanthonLimit = (level: number): boolean =>
  protos.getPanthonLimit(level) > services.data.PantheonDataNode.resonLevel;

export function isCanUpGodLevel(godId: bigint, level: number, star: number, breach: number): boolean {
  const god = ownGod(godId);
  return (
    !!god && level < protos.getGodLevelMinLimit(breach, star) && !shortageOf(level, 1, god.reincarnateLv)
  );
}

/**
 * How many levels to offer, of those wanted, and 0; where the player can't pay for one, the currency that he lacks
 * stands in place of the 0.
 */
export function getGodCanUpLvl(
  godId: bigint,
  wanted?: number,
): [levels: number, shortage: number] | undefined {
  const god = ownGod(godId);
  if (!god) return undefined;
  const cap = protos.getGodLevelMinLimit(god.breakcnt, god.starCnt);
  const level = protos.getGodRealLevel(god.level, god.pantheonLv);
  const levels = Math.max(Math.min(wanted ?? cap, cap - level), 0);
  let paid = 0;
  while (paid < levels && !shortageOf(level, paid + 1, god.reincarnateLv)) paid++;
  return paid || !levels ? [paid, 0] : [1, shortageOf(level, 1, god.reincarnateLv)];
}

function shortageOf(level: number, levels: number, fireLv: number): number {
  if (protos.getUpLvlNeedGold(level, levels, fireLv) > held(GOLD)) return GOLD;
  return protos.getUpLvlNeedCrystal(level, levels, fireLv) > held(CRYSTAL) ? CRYSTAL : 0;
}

/** Whether a god's level lies within the bounds of a troop. A bound of 0 is none. */
export const isCanFight = (god: Pick<GodPictorialInfo, 'level'>, least: number, most: number): boolean =>
  god.level >= least && (most <= 0 || god.level <= most);

// before a god is spent or moved

export function onLock(godId: bigint, showTip = false): boolean {
  const isLocked = ownGod(godId)?.islock === 1;
  if (isLocked && showTip) lockStateTips(LOCKED);
  return isLocked;
}

export function getGodInTroopIds(godId: bigint): number[] {
  const troops = services.data.WarTeamData;
  // Empty slots hold 0.
  return godId ? troops.getTroopIdsByGodId(godId, troops.troopIndexes) : [];
}

export const isGodInTroops = (godId: bigint): boolean => getGodInTroopIds(godId).length > 0;

/** What the troops are called in which a god stands. */
export const getGodTroopNames = (godId: bigint): string[] =>
  getGodInTroopIds(godId).flatMap(troop => q_special_troop.get(NAMED_AFTER[troop] ?? troop)?.q_name ?? []);

/** The same in a line. It names no more than can be read while a tip is there. */
export function troopsInShort(godId: bigint): string {
  const names = getGodTroopNames(godId);
  const others = names.splice(NAMED_TROOPS).length;
  return `${names.join(', ')}${others ? ` +${others}` : ''}`;
}

/** Why a god that stands in a troop can't be had. */
export const inTroopsTips = (godId: bigint): void =>
  services.floatTip(`${lang('128027')} ${troopsInShort(godId)}`);

/** For gods that have risen, to a star that has a price for going back. */
export function canShiftBack(modelId: Id, star: number): boolean {
  const model = q_god.find(modelId);
  return !!model && star > model.q_initStar && !!q_god_star.get(star)?.q_returnCost;
}

export const canInherit = (modelId: Id, star: number, reincarnateLv: number): boolean =>
  !!q_god.find(modelId) && !!protos.getGodHighTransfer(reincarnateLv, star);

export const hasGodResetCount = (): boolean => services.data.GodData.m_resetCount !== 0;
export const getGodResetCount = (): string => String(services.data.GodData.m_resetCount ?? '');

// bosses

/** The god that the boss of "group,level" takes after, and its skills without the normal attack. */
export function parseBossSkills(text: string, level?: number | null): [modelId: number, skills: SkillInfo[]] {
  const [group, attributes] = GetNumArray(text);
  const monster = numberPairs(q_mgroup.get(group)?.q_monGroup)[0]?.[0];
  const modelId = q_monster_model.find(monster)?.q_addgod ?? 0;
  const levels = GetNumArray(q_lvattr_base.get(attributes)?.q_skilllv);
  const skills = numberPairs(q_god.get(modelId)?.q_skillId).map(
    ([mid], i) => new SkillInfo({ mid, level: level ?? levels[i] }),
  );
  return [modelId, skills.slice(1)];
}
