/*
 * Describes progress through expedition stages: current, hooked and finished stages, entering and
 * winning fights, passing several stages at once, and target rewards. 261102 gives the full stage
 * state, and 261104 and 261105 send later changes to parts of it.
 */
import { SglDropMsgInfo, ValueItemInfo } from './itemRecords';
import { RoleSimpleBean } from './roleRecords';
import { claim, i32, list, msg, payment, rec, report } from './wire';

export class ExpedFriendInfo extends rec({ role: RoleSimpleBean, nStageId: i32 }) {}
export class ResExpedFriendInfoMsg extends msg(261101, { friendInfoList: list(ExpedFriendInfo) }) {}
export class ExpedDropInfo extends rec({
  nWave: i32,
  bossDropList: list(SglDropMsgInfo),
  monDropList: list(SglDropMsgInfo),
}) {}
export class ResExpedDropsMsg extends msg(261103, { allDropinfosList: list(ExpedDropInfo) }) {}
export class ReqExpedOneKeyPassMsg extends payment(261221, {}) {}
export class ResExpedOneKeyPassMsg extends msg(261121, { items: list(ValueItemInfo), stageIds: list(i32) }) {}
export class ExpedChapterInfo extends rec({ nChapterId: i32, boxGetList: list(i32) }) {}
/**
 * Opened boxes sit two levels down, by difficulty and then chapter. To check a box, find the
 * `nDiff` entry, then its `nChapterId` entry, and look in `boxGetList`; a chapter id alone is
 * ambiguous if two difficulties contain it.
 */
export class ExpedDiffInfo extends rec({ nDiff: i32, chapterInfoList: list(ExpedChapterInfo) }) {}
export class ReqExpedGetStageIdMsg extends msg(261202, {}) {}
export class ResExpedGetStageIdMsg extends msg(261102, {
  nStageId: i32,
  nHookStageId: i32,
  doneStageId: i32,
  nLeftTime: i32,
  /** Minutes for which the player has been stuck on the next stage. */
  stagnateTime: i32,
}) {}
export class ResExpedStageIdChangeMsg extends msg(261104, { nStageId: i32, doneStageId: i32 }) {}
/**
 * Uses the field name `nStageId`, as 261104 does, for the value that 261102 calls `nHookStageId`.
 * A handler shared by field name would overwrite the wrong stage.
 */
export class ResExpedHookChangeMsg extends msg(261105, { nStageId: i32 }) {}
export class ReqJoinExpedFBMsg extends claim(261206, { nStageId: i32, fightType: i32 }) {}
export class ResJoinExpedFBMsg extends msg(261106, { state: i32 }) {}
export class ReqExpedWinMsg extends claim(261207, {}) {}
/**
 * Built with `report`, while the final win 261207 uses `claim`; both have empty field maps, so the
 * number and builder are what distinguish them.
 */
export class ReqExpedWinWaveMsg extends report(261208, {}) {}
export class ReqExpedOneKeyListMsg extends msg(261209, {}) {}
export class ResExpedOneKeyListMsg extends msg(261109, { stageIds: list(i32) }) {}
export class ResExpedTargetInfosMsg extends msg(261110, { targetIds: list(i32) }) {}
export class ReqExpedTargetRewardMsg extends claim(261211, { targetId: i32 }) {}
export class ResExpedTargetRewardMsg extends msg(261111, { targetId: i32 }) {}
