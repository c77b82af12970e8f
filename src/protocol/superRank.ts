import { RoleSimpleBean } from './roleRecords';
import { i8, i32, i64, list, msg, rec, str } from './wire';
import { DynamicSglZoneInfo, SglZoneAwardItem } from './zoneRecords';

export class ExtraRankBean extends rec({ facade: RoleSimpleBean, gradeInfo: list(str), likeCnt: i32 }) {}
export class ResExtraRankMsg extends msg(246102, {
  from: i32,
  cnt: i32,
  ranks: list(ExtraRankBean),
  myRanking: i32,
}) {}
export class ExtraChampionBean extends rec({
  facade: RoleSimpleBean,
  grade: i32,
  points: i64,
  beChampTime: i64,
}) {}
export class ResExtraPreChampionsMsg extends msg(246103, {
  from: i32,
  cnt: i32,
  champions: list(ExtraChampionBean),
}) {}
export class ExtraReportBean extends rec({
  type: i8,
  eFacade: RoleSimpleBean,
  points: i32,
  changePoints: i32,
  oldGrade: i32,
  grade: i32,
  videoId: str,
  time: i64,
}) {}
export class ResExtraReportsMsg extends msg(246120, {
  from: i32,
  cnt: i32,
  reports: list(ExtraReportBean),
}) {}
export class ResLastFightResultMsg extends msg(246140, {
  awards: list(SglZoneAwardItem),
  dynamicInfos: list(DynamicSglZoneInfo),
  status: i32,
  enemyFacade: RoleSimpleBean,
}) {}
export class ResExtraSeasonInfoMsg extends msg(246101, {}) {}
export class ResMyGradeInfoMsg extends msg(246104, {}) {}
export class ResExtraChallengeCntMsg extends msg(246105, {}) {}
