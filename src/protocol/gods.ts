/*
 * Covers a god's growth and upkeep: stars, breaks, levels, reincarnation, composing, decomposing,
 * resets and skins. Detailed records and shorter pictorial ones come in lists, and small change
 * messages then bring a godId with single new values. Many requests pair with the message at their
 * code minus 100, as 115208 does with 115108. A godId is an i64 and names one god, while model ids
 * are i32 and name a kind, so the two cannot stand in for each other.
 */
import { GodInfo, GodPictorialInfo, SkillInfo } from './godRecords';
import { SimpleItem } from './itemRecords';
import { GodSkinBean, PlayerAbilityInfo } from './roleRecords';
import { amount, chosen, claim, i8, i16, i32, i64, list, msg, payment, place, rec, steps } from './wire';

export class SimpleGodInfoBean extends rec({
  godId: i64,
  modelId: i32,
  starCnt: i8,
  reincarnateLv: i8,
  level: i16,
  breakcnt: place,
  fightPower: i32,
  abilityInfo: PlayerAbilityInfo,
  keepLvl: place,
  keepBreakcnt: place,
  skinModelId: i32,
}) {}
/**
 * Groups the offered gods by the type of condition they are meant for, so one request can fill
 * several conditions.
 */
export class ConditionGod extends rec({ type: i32, godIds: list(i64) }) {}
export class ConditionGodGroup extends rec({ godId: i64, conditions: list(ConditionGod) }) {}
export class ReqStarUpMsg extends payment(115202, {
  godId: i64,
  conditionGods: chosen(list(ConditionGod)),
  runeModelId: chosen(i32),
}) {}
export class ReqGodBreakMsg extends payment(115259, {
  godId: i64,
  needGodIds: list(i64),
  repItemCnt: amount,
}) {}
export class ResGodPictorialsMsg extends msg(115101, {
  hasGods: list(i32),
  pictorialInfos: list(GodPictorialInfo),
  resetCount: i32,
}) {}
/**
 * The keys are abilityinfo and abilityinfoPve with a small i, unlike abilityInfo in GodInfo, so
 * copying by key would leave the old abilities in place.
 */
export class ResGodAttributeChangeMsg extends msg(115120, {
  godId: i64,
  savvy: i32,
  aptitude: i32,
  abilityinfo: PlayerAbilityInfo,
  abilityinfoPve: PlayerAbilityInfo,
}) {}
export class ResGodSkillsMsg extends msg(115116, { godId: i64, skills: list(SkillInfo) }) {}
export class GodBagFightPowerInfo extends rec({ godId: i64, fightPower: i32 }) {}
export class ResGodBagFightPowerChangeMsg extends msg(115166, { listPower: list(GodBagFightPowerInfo) }) {}
export class GodRedPointInfo extends rec({ godId: i64, type: i32, num: i32 }) {}
export class ResGodRedPointListMsg extends msg(115168, { listRedPoint: list(GodRedPointInfo) }) {}
/**
 * Uses the same entries as ResGodRedPointListMsg under another key. As type stands beside godId,
 * the god alone may not be enough to find the entry to update.
 */
export class ResGodRedPointUpdateListMsg extends msg(115169, { listRedPointUpdate: list(GodRedPointInfo) }) {}
export class GodAdjustAbilityBean extends rec({
  zoneModelId: i32,
  godId: i64,
  abilityInfo: PlayerAbilityInfo,
}) {}
/**
 * One zone goes with all the godIds in the request, but the answer repeats zoneModelId in each
 * entry.
 */
export class ReqGodAdjustInfoMsg extends msg(115282, { zoneModelId: i32, godIds: list(i64) }) {}
export class ResGodAdjustInfoMsg extends msg(115182, { godAbilityInfos: list(GodAdjustAbilityBean) }) {}
/**
 * Carries a model and a star but no godId, so it shows what was composed without pointing at the
 * gods themselves.
 */
export class ComposeGod extends rec({ godModelId: i32, star: place }) {}
export class ReqComposeGodMsg extends payment(115214, { itemModelId: i32, num: amount, itemNum: amount }) {}
export class ResComposeGodMsg extends msg(115114, { listModelId: list(ComposeGod) }) {}
export class ResBackResourceMsg extends msg(115152, { rebackItems: list(SimpleItem) }) {}
/**
 * Each group has its own godId, so several gods can rise in one payment. There is no runeModelId
 * here as there is in ReqStarUpMsg.
 */
export class ReqStarUpGroupMsg extends payment(115277, { groups: list(ConditionGodGroup) }) {}
/**
 * godId is a list here, as it is in ResDecomposeGodMsg.
 */
export class ResStarUpGroupMsg extends msg(115177, { godId: list(i64), items: list(SimpleItem) }) {}
export class ReqGodInfoMsg extends msg(115203, { godId: i64 }) {}
export class ResGodInfoMsg extends msg(115103, { godInfo: GodInfo }) {}
export class ResGodInfosMsg extends msg(115104, { godInfos: list(GodInfo) }) {}
export class ResGodPictorialAddMsg extends msg(115105, { pictorialInfos: list(GodPictorialInfo) }) {}
export class ResGodStarChangeMsg extends msg(115106, { godId: i64, starCnt: place }) {}
export class ResGodStarExpChangeMsg extends msg(115107, { godId: i64, starExp: i32 }) {}
/** `level` says by how many. */
export class ReqGodUpLvlMsg extends payment(115208, { godId: i64, level: steps }) {}
/**
 * level is where the god stands, not the number of steps asked for: a god at 50 that was raised by
 * 10 is shown as 60, so the value is set and not added.
 */
export class ResGodLevelChangeMsg extends msg(115108, { godId: i64, level: place, pantheonLv: place }) {}
export class ResGodBreakChangeMsg extends msg(115109, { godId: i64, breakcnt: place }) {}
export class ReqGodLockMsg extends payment(115210, { godId: i64, islock: i32 }) {}
export class ResGodLockChangeMsg extends msg(115110, { godId: i64, islock: i32 }) {}
export class ReqBuyGodBagMsg extends payment(115211, { count: amount }) {}
export class ResGodPackMsg extends msg(115111, { godBagMax: i32, godBagLimit: i32, godBagBuyNum: i32 }) {}
export class ResGodSkillUnloadMsg extends msg(115112, { godId: i64, skillId: i32 }) {}
/**
 * One clear value goes for all the listed gods.
 */
export class ResGodClearDetailInfoMsg extends msg(115113, { godIds: list(i64), clear: i32 }) {}
export class ReqDecomposeGodMsg extends payment(115215, { godIds: list(i64) }) {}
export class ResDecomposeGodMsg extends msg(115115, { godId: list(i64) }) {}
export class ReqSimulateGodAbilityMsg extends msg(115217, {
  godId: i64,
  level: place,
  breakcnt: place,
  star: place,
  reincarnateLv: place,
}) {}
/**
 * Repeats all the values of the request, so that a late answer can be told from the one for the
 * values now on show.
 */
export class ResSimulateGodAbilityMsg extends msg(115117, {
  godId: i64,
  level: place,
  breakcnt: place,
  star: place,
  reincarnateLv: place,
  abilityInfo: PlayerAbilityInfo,
}) {}
export class ReqSetAutoDecomposeMsg extends payment(115218, { autoDecompose: i32 }) {}
export class ResSetAutoDecomposeMsg extends msg(115118, { autoDecompose: i32 }) {}
export class ReqGodResetMsg extends payment(115219, { godId: i64 }) {}
/**
 * detail and pictorial are lists although the request named one god, so the receiver should not
 * count on exactly one record in each.
 */
export class ResGodResetMsg extends msg(115119, {
  godId: i64,
  detail: list(GodInfo),
  pictorial: list(GodPictorialInfo),
  resetCount: i32,
}) {}
export class ReqGodIntroduceOpenMsg extends msg(115222, { godModelId: i32 }) {}
export class ResGodIntroduceAddMsg extends msg(115123, { godModelId: i32 }) {}
/**
 * Brings a list where ResGodIntroduceAddMsg brings one id, so a receiver can fill its set from
 * here and add to it from there.
 */
export class ResGodIntroduceCompletesMsg extends msg(115124, { godModelIds: list(i32) }) {}
export class ReqReincarnateMsg extends payment(115225, { godId: i64 }) {}
export class ResReincarnateMsg extends msg(115125, { godId: i64, reincarnateLv: place }) {}
export class ReqReincarnateSglPassMsg extends msg(115226, {}) {}
export class ResReincarnateSglPassMsg extends msg(115126, { godIds: list(i64) }) {}
export class ResReincarnateUpdateSglPassMsg extends msg(115127, { godId: i64 }) {}
export class ReqGodSkinWearMsg extends msg(115228, { godId: i64, skinModelId: i32 }) {}
export class ResGodSkinWearMsg extends msg(115128, { godId: i64, skinModelId: i32 }) {}
export class ReqGodSkinUnwearMsg extends msg(115229, { godId: i64 }) {}
export class ResGodSkinUnwearMsg extends msg(115129, { godId: i64 }) {}
export class ReqGodSkinCompoundMsg extends payment(115230, {
  itemQid: i32,
  itemcnt: amount,
  skincnt: amount,
}) {}
export class ResGodSkinCompoundMsg extends msg(115130, { godSkins: list(GodSkinBean) }) {}
export class ReqGodSkinxCompoundMsg extends payment(115231, { godSkins: chosen(list(GodSkinBean)) }) {}
export class ResGodSkinxCompoundMsg extends msg(115131, { godSkins: list(GodSkinBean) }) {}
export class ResGodSkinUpdateMsg extends msg(115132, { godSkins: list(GodSkinBean) }) {}
export class ReqReincarnateJoinFBMsg extends claim(115245, { zoneModelId: i32, godId: i64 }) {}
/**
 * Has no fields, so the server has to know the zone and the god from elsewhere, such as
 * ReqReincarnateJoinFBMsg, which names both.
 */
export class ReqReincarnateWinFBMsg extends claim(115246, {}) {}
export class ReqGodUpToMaxLvMsg extends payment(115247, { godId: i64 }) {}
/**
 * Names godModelId beside the item, which ReqComposeGodMsg does not, so here the request itself
 * says which god is wanted.
 */
export class ReqComposeUniversalGodMsg extends payment(115248, {
  itemModelId: i32,
  godModelId: i32,
  num: amount,
  itemNum: amount,
}) {}
