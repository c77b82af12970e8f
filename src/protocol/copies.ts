/*
 * Describes the data exchanged for several kinds of copy, a boss and a shop shown after a fight.
 * The first three digits of a message number separate the sections: 255 for the wing copies, then
 * 256, 258, 260, 254 and 264. Drop tables arrive as lists of `SglDropMsgInfo`, either directly in
 * the message or inside a record that adds the wave or stage. Those records are declared before
 * the messages that list them, because field maps are evaluated while the module loads.
 */
import { SglDropMsgInfo } from './itemRecords';
import { amount, claim, i32, i64, list, msg, payment, place, rec, report } from './wire';
import { WingFBInfo } from './zoneRecords';

// Daily copies

export class ReqWingPanelInfoMsg extends msg(255202, { zoneId: i32 }) {}
/**
 * The key `WingFBInfo` has the same name as the imported record class that types it, so a rename
 * of the class must leave the key alone or readers of the message lose the field.
 */
export class ResWingPanelInfoMsg extends msg(255102, { zoneId: i32, WingFBInfo: WingFBInfo }) {}
export class ResWingDiffInfoUpdateMsg extends msg(255103, { zoneId: i32, diffMax: i32 }) {}
export class ReqWinWingFBMsg extends claim(255204, { zoneId: i32 }) {}
export class ReqWingEndFinalAddExpMsg extends msg(255205, { zoneId: i32, nFinalExp: i64 }) {}
export class ResHurtRewardGoldSglMsg extends msg(255106, { modelIds: list(i32) }) {}
export class ResExpArriveTargetMsg extends msg(255107, { targetIdList: list(i32) }) {}
export class WingSkillInfo extends rec({ modelId: i32, level: place }) {}
export class WingInfo extends rec({
  mid: i32,
  bless: i32,
  jinglianLv: i32,
  wingSkillInfo: list(WingSkillInfo),
  fashionMid: i32,
  fightPower: i32,
}) {}
/**
 * One record covers a single pair of `nDiff` and `nWave`, so difficulties and waves are flattened
 * into one list. Two difficulties of three waves need 2 × 3 = 6 records, and a lookup has to match
 * both fields.
 */
export class WingDropInfo extends rec({ nDiff: i32, nWave: i32, dropinfos: list(SglDropMsgInfo) }) {}
export class ResWingFBDropsMsg extends msg(255101, { zoneId: i32, allDropinfos: list(WingDropInfo) }) {}
export class ReqJoinWingFBMsg extends claim(255208, { zoneId: i32, FBIndex: i32 }) {}
export class ReqWingFBSweepMsg extends payment(255209, { zoneId: i32, nDiffId: i32 }) {}
export class ReqWingFBOnekeySweepMsg extends payment(255210, { zoneId: i32 }) {}
export class ReqWinWaveWingFBMsg extends report(255211, { zoneId: i32 }) {}
export class ReqWingFBBuyCntMsg extends payment(255212, { zoneId: i32, buyCnt: amount }) {}
/**
 * Has the same fields as 255102, so a whole `WingFBInfo` arrives and not just a new count. Its
 * number is not 100 below the purchase request 255212, so the two cannot be paired by subtraction.
 */
export class ResBuyCntInfoMsg extends msg(255113, { zoneId: i32, WingFBInfo: WingFBInfo }) {}
export class ResWingFbEndMsg extends msg(255114, { zoneId: i32 }) {}

// Evolution copy

export class ResEvolutionPanelInfoMsg extends msg(256100, {
  count: i32,
  buyCount: i32,
  passList: list(i32),
}) {}
export class ResEvolutionDropsMsg extends msg(256101, {
  diffId: i32,
  round: i32,
  bossdrop: list(SglDropMsgInfo),
  monsterdrop: list(SglDropMsgInfo),
}) {}

// Experience copy

export class ExpDropInfo extends rec({ nFloor: i32, nWave: i32, dropinfos: list(SglDropMsgInfo) }) {}
export class ResExpFBDropsMsg extends msg(258101, { nDiffId: i32, allDropinfos: list(ExpDropInfo) }) {}

// Equipment copy

export class ResEquipSglPanelInfoMsg extends msg(260100, {
  entryedCount: i32,
  buyEntryCount: i32,
  passedDiff: list(i32),
}) {}
export class EquipDropEquipSglBean extends rec({ nWave: i32, dropinfos: list(SglDropMsgInfo) }) {}
/**
 * Both lists use the same record, which has no mark of its source. Whether a drop belongs to the
 * boss or the monsters is known from the list it is in, and merging the lists loses that.
 */
export class ResDropsEquipSglMsg extends msg(260106, {
  diffId: i32,
  bossDrops: list(EquipDropEquipSglBean),
  monsterDrops: list(EquipDropEquipSglBean),
}) {}

// VIP boss

export class ResVipBossDropsMsg extends msg(254101, { dropinfos: list(SglDropMsgInfo) }) {}
export class ResVipBossPanelInfoMsg extends msg(254102, { challengcnt: i32, buychallengCnt: i32 }) {}

// Shop after a fight

export class FightEndShopInfo extends rec({ shopId: i32, buyCount: i32 }) {}
export class ResFightEndShopPanelMsg extends msg(264102, { nOpen: i32, shopInfo: list(FightEndShopInfo) }) {}
export class FightEndFBInfo extends rec({
  nMaxPassStage: i32,
  nPassStageId: i32,
  nRank: i32,
  nShowShop: i32,
  nShowReset: i32,
  nChoiceGod: i32,
  nResetTimes: i32,
}) {}
export class FightEndFirstReward extends rec({ nMaxPassStage: i32, haveGetList: list(i32) }) {}
export class FightEndDropInfo extends rec({
  nStageId: i32,
  bossDropList: list(SglDropMsgInfo),
  monDropList: list(SglDropMsgInfo),
}) {}
