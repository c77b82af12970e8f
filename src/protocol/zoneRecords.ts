/*
 * Describes the zone records as plain field tables: each class hands a table to `rec` and adds no
 * members of its own. Small records such as halos, dragon skills and marks are nested in larger
 * ones, up to whole groups of gods with the attributes that affect their fight. A nested class has
 * to be declared above its user, because the tables are built while the module loads and a class
 * can't be read before its declaration has run.
 */
import { GodArmBean, MagicweaponBean, SecretweaponBean, SkillInfo } from './godRecords';
import { PlayerAbilityInfo } from './roleRecords';
import { SimpleTroopGodShowBean } from './shownRecords';
import { i8, i16, i32, i64, list, place, rec, str, words } from './wire';

export class SglZoneHaloInfo extends rec({ modelId: i32, level: place }) {}
export class SglZoneHolyInfo extends rec({
  modelId: i32,
  halos: list(SglZoneHaloInfo),
  level: place,
  stage: i32,
  count: i32,
  spiritLvl: i32,
}) {}
export class SglZoneDragonSkillBean extends rec({ skillId: i32, level: place }) {}
export class SglAttributeBean extends rec({ key: i32, value: str }) {}
/**
 * Attribute values travel as text here, though their keys are numbers.
 */
export class SglZoneDragonBean extends rec({
  dragonId: i32,
  level: place,
  stars: i32,
  skillInfos: list(SglZoneDragonSkillBean),
  dragonAttributes: list(SglAttributeBean),
}) {}
export class GodTroopSimpleShowGroup extends rec({
  troopIndex: place,
  showInfo: list(SimpleTroopGodShowBean),
  holyInfo: list(SglZoneHolyInfo),
  dragons: list(SglZoneDragonBean),
}) {}
/**
 * Both the player's and the god's record below embed this, so a changed field changes the two of
 * them.
 */
export class SglZoneElfBase extends rec({
  elfId: i64,
  abilityInfo: PlayerAbilityInfo,
  skills: list(SkillInfo),
}) {}
export class SglZonePlayerElfInfo extends rec({
  playerId: i64,
  job: i8,
  sex: i8,
  lv: i16,
  vipLv: i8,
  avatarModelId: i32,
  avatarFrameMId: i32,
  playerName: words,
  guildName: words,
  baseInfo: SglZoneElfBase,
}) {}
export class SglZoneMark extends rec({ pos: i32, level: place }) {}
/**
 * Despite its name, `haloInfo` is a whole `SglZoneHolyInfo`, with its own list of halos.
 */
export class SglZoneFightAffectAttInfo extends rec({
  truncheonLv: i16,
  haloInfo: SglZoneHolyInfo,
  marks: list(SglZoneMark),
  titleModelId: i32,
  dragons: list(SglZoneDragonBean),
  titleId: i32,
}) {}
export class SglZoneGodElfInfo extends rec({
  ownerId: i64,
  godId: i64,
  ownerName: words,
  modelId: i32,
  breakCnt: i8,
  starCnt: i8,
  reincarnateLv: i8,
  level: i16,
  index: place,
  equips: list(i32),
  magicWeapons: list(MagicweaponBean),
  arms: list(GodArmBean),
  baseInfo: SglZoneElfBase,
  skinModelId: i32,
  talentModelId: i32,
  secretWeapons: list(SecretweaponBean),
}) {}
export class SglZoneGodElfGroup extends rec({
  index: place,
  affectAttInfo: SglZoneFightAffectAttInfo,
  godElfs: list(SglZoneGodElfInfo),
}) {}
/** What a fight left of a fighter, in parts of 10000. By mode `id` is a god, a god model or a place. */
export class SglZoneAbilityBean extends rec({ id: i64, hp: i32, anger: i32 }) {}
/**
 * Unlike `SglAttributeBean`, this has text for its key too.
 */
export class DynamicSglZoneInfo extends rec({ key: str, value: str }) {}
export class SglZoneAwardItem extends rec({ itemModelId: i32, num: i32, flag: i32 }) {}
export class WingFBInfo extends rec({
  diffMax: i32,
  enterTimes: i32,
  exTimes: i32,
  buyTimes: i32,
  buyTimesMax: i32,
}) {}
