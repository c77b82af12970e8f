import { RoleSimpleBean } from './roleRecords';
import { i32, list, msg, rec } from './wire';
import { SglZoneAbilityBean } from './zoneRecords';

export class TranscendTargetInfo extends rec({ stars: i32 }) {}
export class TranscendRedInfo extends rec({}) {}
export class ResTranscendInfoMsg extends msg(232100, {
  nowChapterId: i32,
  openChapters: list(i32),
  fullChapters: list(i32),
  targetInfo: TranscendTargetInfo,
  redInfos: list(TranscendRedInfo),
}) {}
export class TranscendStageSimpleInfo extends rec({}) {}
export class TranscendGodCntInfo extends rec({}) {}
export class TranscendExInfo extends rec({}) {}
export class TranscendChapterInfo extends rec({
  chapterId: i32,
  openStages: list(i32),
  godAbilitys: list(SglZoneAbilityBean),
  stageSimpleInfo: list(TranscendStageSimpleInfo),
  enterCnt: i32,
  godsUseCnt: list(TranscendGodCntInfo),
  exInfos: list(TranscendExInfo),
}) {}
export class MonElfShowAbility extends rec({}) {}
export class TranscendStageInfo extends rec({
  stageId: i32,
  rewardFlag: i32,
  passConditions: list(i32),
  monAbilitys: list(MonElfShowAbility),
}) {}
export class TranscendChapterRolePassInfo extends rec({
  chapterId: i32,
  role: RoleSimpleBean,
  passRewardState: i32,
}) {}
export class ResTranscendRolePassInfoMsg extends msg(232103, {
  passInfos: list(TranscendChapterRolePassInfo),
}) {}
export class ReqTranscendSaveAbilityMsg extends msg(232208, {
  zoneModelId: i32,
  godAbility: list(SglZoneAbilityBean),
  monAbility: list(MonElfShowAbility),
}) {}
export class ReqTranscendWinFBMsg extends msg(232209, { zoneModelId: i32, doneConditions: list(i32) }) {}
export class ResTranscendChapterInfoMsg extends msg(232101, {}) {}
export class ResTranscendStageInfoMsg extends msg(232102, {}) {}
export class ResTranscendGetPassRewardMsg extends msg(232104, {}) {}
export class ResTranscendResetMsg extends msg(232105, {}) {}
export class ResTranscendGetTargetMsg extends msg(232106, {}) {}
export class ResTranscendUpdateRedInfosMsg extends msg(232107, {}) {}
