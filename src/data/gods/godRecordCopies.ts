import {
  AffixAttribute,
  GodInfo,
  GodPictorialInfo,
  type MagicweaponBean,
  type SecretweaponBean,
  SkillInfo,
} from '../../protocol/godRecords';
import { PlayerAbilityInfo } from '../../protocol/roleRecords';
import type { SglZoneGodElfInfo } from '../../protocol/zoneRecords';
import { getBreachLvByLevel, getGodCanMaxLvl, getGodMaxStar } from '../config/gods/godLevels';

// Records of gods made of other records.

type Maybe<T> = T | null | undefined;

/** Trial gods of all stars may stand above the levels that the stars allow. */
const UNCAPPED = { star: 15, aboveLevel: 330 };

/** A copy that shares nothing with the record: for previews, and to remember how a god was. */
export function deepCopy<T>(record: T): T {
  if (Array.isArray(record)) return record.map(deepCopy) as T;
  if (typeof record !== 'object' || record === null) return record;
  const copy = Object.create(Object.getPrototypeOf(record));
  for (const [name, value] of Object.entries(record)) copy[name] = deepCopy(value);
  return copy;
}

/** What the two records of a god both hold, without its id and its weapons. The lists are shared. */
function common(god: GodInfo) {
  const { modelId, status, starCnt, level, breakcnt, islock, keepLvl, keepBreakcnt, pantheonLv } = god;
  const { reincarnateLv, skinModelId, equips, arms, slots, talents } = god;
  const growth = { starCnt, level, breakcnt, keepLvl, keepBreakcnt, pantheonLv, reincarnateLv };
  return { modelId, status, islock, skinModelId, equips, arms, slots, talents, ...growth };
}

export function GodInfoChangePicInfo(god: GodInfo): GodPictorialInfo {
  const pictorial = new GodPictorialInfo({
    ...common(god),
    godId: god.godId,
    fightPower: god.abilityInfo.fightPower,
    fightPowerPve: god.abilityInfoPve.fightPower,
  });
  cloneMagicWeapon(pictorial.magicweapon, god.magicweapon);
  cloneSecretWeapon(pictorial.secretweapon, god.secretweapon);
  return pictorial;
}

/** The target keeps its id, and shares the lists of gear and talents with the source. */
export function clonGodInfo(target: Maybe<GodInfo>, source: Maybe<GodInfo>): void {
  if (!target || !source) return;
  const { starExp, savvy, aptitude } = source;
  Object.assign(target, common(source), { starExp, savvy, aptitude });
  target.skills = source.skills.map(skill => new SkillInfo({ ...skill }));
  clonAbilityInfo(target.abilityInfo, source.abilityInfo);
  clonAbilityInfo(target.abilityInfoPve, source.abilityInfoPve);
  cloneMagicWeapon(target.magicweapon, source.magicweapon);
  cloneSecretWeapon(target.secretweapon, source.secretweapon);
}

export function clonAbilityInfo(target: Maybe<PlayerAbilityInfo>, source: Maybe<PlayerAbilityInfo>): void {
  if (target && source) Object.assign(target, source);
}

export function cloneMagicWeapon(target: Maybe<MagicweaponBean>, source: Maybe<MagicweaponBean>): void {
  if (!target || !source) return;
  const copy = (affixes: readonly AffixAttribute[]) => affixes.map(affix => new AffixAttribute({ ...affix }));
  Object.assign(target, source, { attrs: copy(source.attrs), notSaveAttrs: copy(source.notSaveAttrs) });
}

export function cloneSecretWeapon(target: Maybe<SecretweaponBean>, source: Maybe<SecretweaponBean>): void {
  if (target && source) Object.assign(target, source);
}

// the gods of zone fights

function ofZoneGod(god: SglZoneGodElfInfo) {
  const { godId, modelId, starCnt, breakCnt, level, equips, skinModelId, reincarnateLv, arms } = god;
  return { godId, modelId, starCnt, breakcnt: breakCnt, level, equips, skinModelId, reincarnateLv, arms };
}

export function changeGodInfo(god?: SglZoneGodElfInfo | null): GodInfo {
  if (!god) return new GodInfo();
  const { abilityInfo, skills } = god.baseInfo;
  const info = new GodInfo({
    ...ofZoneGod(god),
    abilityInfo,
    abilityInfoPve: abilityInfo,
    skills,
    magicweapon: god.magicWeapons[0],
    secretweapon: god.secretWeapons[0],
  });
  info.talentModelId = god.talentModelId;
  return info;
}

export function changeGodPictorialInfo(god: SglZoneGodElfInfo): GodPictorialInfo {
  const { fightPower } = god.baseInfo.abilityInfo;
  return new GodPictorialInfo({ ...ofZoneGod(god), fightPower, fightPowerPve: fightPower });
}

/** A trial god of a fixed strength, as far as its model can reach it. */
export function getNewPictorialInfo(
  godId: bigint,
  modelId: number,
  star: number,
  level: number,
  breakcnt: number,
  fightPower: number,
  reincarnateLv = 0,
): GodPictorialInfo {
  const starCnt = Math.min(getGodMaxStar(modelId), star);
  const isUncapped = level > UNCAPPED.aboveLevel && star >= UNCAPPED.star;
  const reached = isUncapped ? level : Math.min(level, getGodCanMaxLvl(starCnt));
  return new GodPictorialInfo({
    godId,
    modelId,
    starCnt,
    level: reached,
    breakcnt: Math.max(breakcnt, getBreachLvByLevel(reached)),
    fightPower,
    fightPowerPve: fightPower,
    reincarnateLv,
  });
}

const GAINED = [
  'antiCritRate',
  'antiNegRate',
  'attack',
  'critDmgReduceRate',
  'critForceRate',
  'critRate',
  'cureRecUpRate',
  'cureUpRate',
  'defence',
  'dmgAddRate',
  'dmgReduceRate',
  'dodgeRate',
  'fightPower',
  'initExAnger',
  'hitRate',
  'magicAttack',
  'magicDefence',
  'negUpRate',
] as const;

/** By how much the attributes that growth raises differ. */
export function abilityGain(before: PlayerAbilityInfo, after: PlayerAbilityInfo): PlayerAbilityInfo {
  const gain = new PlayerAbilityInfo({ maxHp: after.maxHp - before.maxHp });
  for (const field of GAINED) gain[field] = after[field] - before[field];
  return gain;
}
