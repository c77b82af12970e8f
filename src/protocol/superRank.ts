/*
 * Declares the messages of a season ranking: the ranks, earlier champions, fight reports, the
 * player's own grade, likes and matches. Ranks, champions and reports are read in pages, with from
 * and cnt sent in the request and repeated in the answer so that a page can be put in its place.
 */
import { RoleSimpleBean } from './roleRecords';
import { amount, claim, i8, i32, i64, list, msg, payment, place, rec, str } from './wire';
import { DynamicSglZoneInfo, SglZoneAwardItem, SglZoneGodElfGroup } from './zoneRecords';

export class ExtraGradeInfo extends rec({ grade: i32, points: i32 }) {}
export class ExtraRankBean extends rec({ facade: RoleSimpleBean, gradeInfo: ExtraGradeInfo, likeCnt: i32 }) {}
/**
 * The champion and report requests have the same from and cnt types, so one paging routine can
 * fill all three.
 */
export class ReqExtraRankMsg extends msg(246202, { from: i32, cnt: place }) {}
export class ResExtraRankMsg extends msg(246102, {
  from: i32,
  cnt: place,
  ranks: list(ExtraRankBean),
  myRanking: i32,
}) {}
/**
 * Holds grade and points directly, with points as an i64, while ExtraGradeInfo has an i32, so
 * copying into that record can overflow.
 */
export class ExtraChampionBean extends rec({
  facade: RoleSimpleBean,
  grade: i32,
  points: i64,
  beChampTime: i64,
}) {}
export class ReqExtraPreChampionsMsg extends msg(246203, { from: i32, cnt: place }) {}
export class ResExtraPreChampionsMsg extends msg(246103, {
  from: i32,
  cnt: place,
  champions: list(ExtraChampionBean),
}) {}
/**
 * Gives the grade before and after the fight, so a change shows by comparing them: oldGrade 4 with
 * grade 5 is a move, 4 with 4 is none.
 */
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
export class ReqExtraReportsMsg extends msg(246220, { from: i32, cnt: place }) {}
export class ResExtraReportsMsg extends msg(246120, {
  from: i32,
  cnt: place,
  reports: list(ExtraReportBean),
}) {}
export class ResLastFightResultMsg extends msg(246140, {
  awards: list(SglZoneAwardItem),
  dynamicInfos: list(DynamicSglZoneInfo),
  status: i32,
  enemyFacade: RoleSimpleBean,
}) {}
export class ReqExtraSeasonInfoMsg extends msg(246201, {}) {}
export class ResExtraSeasonInfoMsg extends msg(246101, { startTime: i64, endTime: i64 }) {}
export class ReqMyGradeInfoMsg extends msg(246204, {}) {}
export class ResMyGradeInfoMsg extends msg(246104, {
  gradeInfo: ExtraGradeInfo,
  rank: i32,
  challengeCnt: i32,
  buyCnt: i32,
  /** Those of the next grade; 0 at the top. */
  nextPoints: i32,
}) {}
export class ReqExtraChallengeCntMsg extends payment(246205, { buyCount: amount }) {}
/**
 * The same two counters are in ResMyGradeInfoMsg, so this answer can update them there.
 */
export class ResExtraChallengeCntMsg extends msg(246105, { challengeCnt: i32, buyCnt: i32 }) {}
export class ReqExtraLikeRankMsg extends claim(246206, { roleId: i64 }) {}
/**
 * roleId is returned so that the count can be put on the right ExtraRankBean.
 */
export class ResExtraLikeRankMsg extends msg(246106, { roleId: i64, likeCnt: i32 }) {}
export class ExtraMatchBean extends rec({
  facade: RoleSimpleBean,
  gradeInfo: ExtraGradeInfo,
  flg: i32,
  groupInfo: SglZoneGodElfGroup,
}) {}
/**
 * The answer has an unlike name but a matching id: 246230 less 100 is 246130.
 */
export class ReqExtraMatchMsg extends msg(246230, {}) {}
/** The opponent that `ReqExtraMatchMsg` found. */
export class ResEnemyFightInfoMsg extends msg(246130, { enemyFightInfo: ExtraMatchBean }) {}
