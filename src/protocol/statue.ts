import { DefenceGod, DragonOtherBean } from './godRecords';
import { StatueReport } from './roleRecords';
import { i32, i64, list, msg, rec } from './wire';

export class StatueInfo extends rec({}) {}
export class StatueTask extends rec({}) {}
export class ResStatueInfoMsg extends msg(270101, {
  cdTime: i64,
  statueList: list(StatueInfo),
  tasks: list(StatueTask),
}) {}
export class ResStatueHeadInfoMsg extends msg(270109, { statueList: list(StatueInfo) }) {}
export class ResStatueReportMsg extends msg(270103, { modelId: i32, reportList: list(StatueReport) }) {}
export class ResStatueTroopInfoMsg extends msg(270106, {
  modelId: i32,
  defendGods: list(DefenceGod),
  dragons: list(DragonOtherBean),
}) {}
export class ResStatueBuyInfoMsg extends msg(270102, {}) {}
export class ResStatueTaskFinishMsg extends msg(270104, {}) {}
export class ResStatueTaskRewardMsg extends msg(270105, {}) {}
export class ResStatueTitleChanageMsg extends msg(270107, {}) {}
