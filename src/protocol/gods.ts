import { GodPictorialInfo, SkillInfo } from './godRecords';
import { SimpleItem } from './itemRecords';
import { PlayerAbilityInfo } from './roleRecords';
import { i8, i16, i32, i64, list, msg, rec, str } from './wire';

export class SimpleGodInfoBean extends rec({
  godId: i64,
  modelId: i32,
  starCnt: i8,
  reincarnateLv: i8,
  level: i16,
  breakcnt: i32,
  fightPower: i32,
  abilityInfo: PlayerAbilityInfo,
  keepLvl: i32,
  keepBreakcnt: i32,
  skinModelId: i32,
}) {}
export class ConditionGod extends rec({ type: i32, godIds: list(i64) }) {}
export class ConditionGodGroup extends rec({ godId: i64, conditions: list(ConditionGod) }) {}
export class ReqStarUpMsg extends msg(115202, {
  godId: i64,
  conditionGods: list(ConditionGod),
  runeModelId: i32,
}) {}
export class ReqGodBreakMsg extends msg(115259, { godId: i64, needGodIds: list(i64), repItemCnt: i32 }) {}
export class ResGodPictorialsMsg extends msg(115101, {
  hasGods: list(i32),
  pictorialInfos: list(GodPictorialInfo),
  resetCount: i32,
}) {}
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
export class GodRedPointInfo extends rec({}) {}
export class ResGodRedPointListMsg extends msg(115168, { listRedPoint: list(GodRedPointInfo) }) {}
export class ResGodRedPointUpdateListMsg extends msg(115169, { listRedPointUpdate: list(GodRedPointInfo) }) {}
export class GodAdjustAbilityBean extends rec({}) {}
export class ResGodAdjustInfoMsg extends msg(115182, { godAbilityInfos: list(GodAdjustAbilityBean) }) {}
export class ComposeGod extends rec({ godModelId: i32, star: i8 }) {}
export class ResComposeGodMsg extends msg(115114, { listModelId: list(ComposeGod) }) {}
export class ResBackResourceMsg extends msg(115152, { rebackItems: list(SimpleItem) }) {}
export class ResStarUpGroupMsg extends msg(115177, { godId: list(i64), items: list(SimpleItem) }) {}
export class ResGodInfoMsg extends msg(115103, {}) {}
export class ResGodInfosMsg extends msg(115104, {}) {}
export class ResGodPictorialAddMsg extends msg(115105, {}) {}
export class ResGodStarChangeMsg extends msg(115106, { godId: i64 }) {}
export class ResGodStarExpChangeMsg extends msg(115107, {}) {}
export class ResGodLevelChangeMsg extends msg(115108, {}) {}
export class ResGodBreakChangeMsg extends msg(115109, {}) {}
export class ResGodLockChangeMsg extends msg(115110, {}) {}
export class ResGodPackMsg extends msg(115111, {}) {}
export class ResGodSkillUnloadMsg extends msg(115112, {}) {}
export class ResGodClearDetailInfoMsg extends msg(115113, { godIds: list(i64), clear: i32 }) {}
export class ResDecomposeGodMsg extends msg(115115, { godId: list(i64) }) {}
export class ResSimulateGodAbilityMsg extends msg(115117, {}) {}
export class ResSetAutoDecomposeMsg extends msg(115118, {}) {}
export class ResGodResetMsg extends msg(115119, {}) {}
export class ReqGodIntroduceOpenMsg extends msg(115222, { godModelId: i32 }) {}
export class ResGodIntroduceAddMsg extends msg(115123, {}) {}
export class ResGodIntroduceCompletesMsg extends msg(115124, {}) {}
export class ReqReincarnateMsg extends msg(115225, { godId: i64 }) {}
export class ResReincarnateMsg extends msg(115125, {}) {}
export class ResReincarnateSglPassMsg extends msg(115126, {}) {}
export class ResReincarnateUpdateSglPassMsg extends msg(115127, {}) {}
export class ReqGodSkinWearMsg extends msg(115228, { godId: i64, skinModelId: i32 }) {}
export class ResGodSkinWearMsg extends msg(115128, { godId: i64, skinModelId: i32 }) {}
export class ReqGodSkinUnwearMsg extends msg(115229, { godId: i64 }) {}
export class ResGodSkinUnwearMsg extends msg(115129, { godId: i64 }) {}
export class ReqGodSkinCompoundMsg extends msg(115230, { itemQid: i32, itemcnt: i32, skincnt: i32 }) {}
export class ResGodSkinCompoundMsg extends msg(115130, { godSkins: list(str) }) {}
export class ReqGodSkinxCompoundMsg extends msg(115231, { godSkins: i32 }) {}
export class ResGodSkinxCompoundMsg extends msg(115131, { godSkins: i32 }) {}
export class ResGodSkinUpdateMsg extends msg(115132, { godSkins: list(str) }) {}
export class ReqReincarnateJoinFBMsg extends msg(115245, { zoneModelId: i32, godId: i64 }) {}
export class ReqReincarnateWinFBMsg extends msg(115246, {}) {}
