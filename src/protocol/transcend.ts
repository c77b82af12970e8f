/*
 * Declares the messages for chapters of stages with conditions, star targets and pass rewards.
 * Data is fetched in steps: 232100 lists the chapters, 232101 gives one chapter with its stages
 * and god abilities, and 232102 gives one stage with its monsters. Joining sends a stageId, while
 * saving abilities and winning send a zoneModelId, so the two ids must not be mixed up.
 */
import { RoleSimpleBean } from './roleRecords';
import { claim, i32, i64, list, msg, rec, str } from './wire';
import { SglZoneAbilityBean } from './zoneRecords';

export class TranscendTargetInfo extends rec({ stars: i32, targetIds: list(i32) }) {}
export class TranscendRedInfo extends rec({ type: i32, id: i32 }) {}
export class ReqTranscendInfoMsg extends msg(232200, {}) {}
export class ResTranscendInfoMsg extends msg(232100, {
  nowChapterId: i32,
  openChapters: list(i32),
  fullChapters: list(i32),
  targetInfo: TranscendTargetInfo,
  redInfos: list(TranscendRedInfo),
}) {}
/**
 * The short form used inside a chapter; TranscendStageInfo repeats both fields and adds the reward
 * flag and the monsters.
 */
export class TranscendStageSimpleInfo extends rec({ stageId: i32, passConditions: list(i32) }) {}
/**
 * Counts come as a list of pairs, so a lookup by godId has to cope with a god that has no entry.
 */
export class TranscendGodCntInfo extends rec({ godId: i64, cnt: i32 }) {}
export class TranscendExInfo extends rec({ infoType: i32, strParam: str }) {}
export class TranscendChapterInfo extends rec({
  chapterId: i32,
  openStages: list(i32),
  godAbilitys: list(SglZoneAbilityBean),
  stageSimpleInfo: list(TranscendStageSimpleInfo),
  enterCnt: i32,
  godsUseCnt: list(TranscendGodCntInfo),
  exInfos: list(TranscendExInfo),
}) {}
/**
 * Has the same three fields as SglZoneMonShowAbilityBean of the maze messages, but is declared on
 * its own, so a change to one does not reach the other.
 */
export class MonElfShowAbility extends rec({ id: i32, pos: i32, ability: SglZoneAbilityBean }) {}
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
export class ReqTranscendRolePassInfoMsg extends msg(232203, {}) {}
export class ResTranscendRolePassInfoMsg extends msg(232103, {
  passInfos: list(TranscendChapterRolePassInfo),
}) {}
export class ReqTranscendSaveAbilityMsg extends msg(232208, {
  zoneModelId: i32,
  godAbility: list(SglZoneAbilityBean),
  monAbility: list(MonElfShowAbility),
}) {}
export class ReqTranscendWinFBMsg extends claim(232209, { zoneModelId: i32, doneConditions: list(i32) }) {}
export class ReqTranscendChapterInfoMsg extends msg(232201, { chapterId: i32 }) {}
export class ResTranscendChapterInfoMsg extends msg(232101, { chapterInfo: TranscendChapterInfo }) {}
export class ReqTranscendStageInfoMsg extends msg(232202, { stageId: i32 }) {}
export class ResTranscendStageInfoMsg extends msg(232102, { stageInfo: TranscendStageInfo }) {}
export class ReqTranscendGetPassRewardMsg extends claim(232204, {}) {}
/**
 * The request has no fields and this answer lists chapters, so one claim can cover several and the
 * whole list has to be walked.
 */
export class ResTranscendGetPassRewardMsg extends msg(232104, { chapterIds: list(i32) }) {}
export class ReqTranscendResetMsg extends msg(232205, { chapterId: i32 }) {}
export class ResTranscendResetMsg extends msg(232105, { chapterId: i32 }) {}
export class ReqTranscendGetTargetMsg extends claim(232206, { targetId: i32 }) {}
/**
 * Brings the whole target record, so stars and targetIds are replaced together and cannot drift
 * apart.
 */
export class ResTranscendGetTargetMsg extends msg(232106, { targetInfo: TranscendTargetInfo }) {}
/**
 * Carries the same list as ResTranscendInfoMsg, so the entries can be updated without asking for
 * the chapters again.
 */
export class ResTranscendUpdateRedInfosMsg extends msg(232107, { redInfos: list(TranscendRedInfo) }) {}
export class ReqTranscendJoinFBMsg extends claim(232210, { stageId: i32 }) {}
