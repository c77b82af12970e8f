import { PlayerAbilityInfo } from './roleRecords';
import { i8, i16, i32, i64, list, place, rec } from './wire';

export class SkillInfo extends rec({ mid: i32, level: place, type: i32 }) {}
export class AffixAttribute extends rec({ type: i32, value: i32 }) {}
export class MagicweaponBean extends rec({
  modelId: i32,
  affixId: i32,
  attrs: list(AffixAttribute),
  notSaveAffixId: i32,
  notSaveAttrs: list(AffixAttribute),
}) {}
export class GodRuneInfo extends rec({ star: place, modelId: i32 }) {}
export class GodArmBean extends rec({ modelId: i32, pos: i32, targetModelId: i32 }) {}
export class GodSlotBean extends rec({ slotId: i32, level: place }) {}
export class TalentAttrBean extends rec({ mid: i32, value: i32 }) {}
export class TalentSkillBean extends rec({ modelId: i32, state: i32 }) {}
export class GodTalentBean extends rec({
  slotId: i32,
  level: place,
  exp: i32,
  modelId: i32,
  attrs: list(TalentAttrBean),
  skills: list(TalentSkillBean),
  freeUse: i32,
}) {
  /** Whether the slot is still closed; the client works it out. */
  declare lock?: boolean;
}
export class SecretweaponBean extends rec({ lvId: i32, skillLv: i32 }) {}
export class GodInfo extends rec({
  godId: i64,
  modelId: i32,
  status: i8,
  starCnt: i8,
  starExp: i32,
  islock: i32,
  breakcnt: place,
  reincarnateLv: i8,
  level: i16,
  savvy: i32,
  aptitude: i32,
  abilityInfo: PlayerAbilityInfo,
  abilityInfoPve: PlayerAbilityInfo,
  skills: list(SkillInfo),
  equips: list(i32),
  keepLvl: place,
  keepBreakcnt: place,
  magicweapon: MagicweaponBean,
  runes: list(GodRuneInfo),
  arms: list(GodArmBean),
  skinModelId: i32,
  slots: list(GodSlotBean),
  talents: list(GodTalentBean),
  pantheonLv: place,
  secretweapon: SecretweaponBean,
}) {
  /** Where a lent god comes from; the player's own gods have none. */
  declare assKey?: string;
  /** The talent skill of a god that comes from a zone fight. */
  declare talentModelId?: number;
  /** Of a god from a replay: his place, and his player's id as it is stored. */
  declare pos?: number;
  declare ownerId?: { low: number; high: number; unsigned: boolean };
}
export class GodPictorialInfo extends rec({
  godId: i64,
  modelId: i32,
  status: i8,
  starCnt: i8,
  level: i16,
  reincarnateLv: i8,
  breakcnt: place,
  islock: i32,
  fightPower: i32,
  fightPowerPve: i32,
  equips: list(i32),
  keepLvl: place,
  keepBreakcnt: place,
  magicweapon: MagicweaponBean,
  arms: list(GodArmBean),
  skinModelId: i32,
  slots: list(GodSlotBean),
  talents: list(GodTalentBean),
  pantheonLv: place,
  secretweapon: SecretweaponBean,
}) {
  /** Where a lent god comes from; the player's own gods have none. */
  declare assKey?: string;
}
