/*
 * Declares the statue messages: the statues with their owners, the tasks, the reports and
 * defending troop of one statue, tickets and challenges. StatueInfo is shared by the full answer
 * 270101 and the shorter 270109, so a field added to it enlarges both.
 */
import { StatueOwner, StatueReport } from './roleRecords';
import { DefenceGod, DragonOtherBean } from './shownRecords';
import { amount, claim, i32, i64, list, msg, payment, rec } from './wire';

export class StatueInfo extends rec({ modelId: i32, owner: StatueOwner, evolCnt: i32 }) {}
export class StatueTask extends rec({ taskId: i32, progress: i32, state: i32 }) {}
export class ReqStatueInfoMsg extends msg(270201, {}) {}
export class ResStatueInfoMsg extends msg(270101, {
  cdTime: i64,
  statueList: list(StatueInfo),
  tasks: list(StatueTask),
}) {}
export class ReqStatueHeadInfoMsg extends msg(270209, {}) {}
export class ResStatueHeadInfoMsg extends msg(270109, { statueList: list(StatueInfo) }) {}
export class ReqStatueReportMsg extends msg(270203, { modelId: i32 }) {}
export class ResStatueReportMsg extends msg(270103, { modelId: i32, reportList: list(StatueReport) }) {}
export class ReqStatueTroopInfoMsg extends msg(270206, { modelId: i32 }) {}
/**
 * Each DefenceGod has its own troopPos, so a place need not be worked out from the list order.
 */
export class ResStatueTroopInfoMsg extends msg(270106, {
  modelId: i32,
  defendGods: list(DefenceGod),
  dragons: list(DragonOtherBean),
}) {}
export class ReqStatueBuyInfoMsg extends payment(270202, { count: amount }) {}
export class ResStatueBuyInfoMsg extends msg(270102, { ticket: i32, buyCnt: i32 }) {}
/**
 * Brings the whole StatueTask, so the entry with the same taskId can be replaced; the reward
 * answer 270105 returns just the taskId.
 */
export class ResStatueTaskFinishMsg extends msg(270104, { task: StatueTask }) {}
export class ReqStatueTaskRewardMsg extends claim(270205, { taskId: i32 }) {}
export class ResStatueTaskRewardMsg extends msg(270105, { taskId: i32 }) {}
export class ResStatueTitleChanageMsg extends msg(270107, { titleId: i32 }) {}
/**
 * Both fields also exist in StatueInfo and have to come from the same entry, or the count would
 * belong to another statue.
 */
export class ReqStatueChallengeMsg extends claim(270208, { modelId: i32, evolCnt: i32 }) {}
