/*
 * Declares the messages for lending and borrowing mercenaries. ResMercInfosMsg lists kinds without
 * an id, so a borrower asks by godModelId for the MercInfo entries of one kind, and uses the gId
 * found there to apply, view details or return. The lender reads the applicants and answers them
 * through ReqOptApplicationlistMsg. Other messages then keep the held lists up to date.
 */
import { claim, i8, i32, i64, list, msg, place, rec, str } from './wire';
import { SglZoneGodElfInfo } from './zoneRecords';

export class MercSimpleInfo extends rec({ godModelId: i32, lv: place, starLv: i32, reincarnateLv: place }) {}
/** One fact about a mercenary or an applicant: a number that says which, and its value as text. */
export class MercDynInfo extends rec({ key: i32, value: str }) {}
/**
 * Fixed facts sit in sInfo, and the rest come as key and text pairs in dyn. ResMercInfoChangeMsg
 * sends pairs of the same type for a gId, so merge them by key and do not replace the list.
 */
export class MercInfo extends rec({
  sInfo: MercSimpleInfo,
  fightPower: i32,
  gId: i64,
  dyn: list(MercDynInfo),
}) {}
/**
 * One entry groups several roleIds under one mercenary, so a single request can settle applicants
 * for many mercenaries, all with the same opt.
 */
export class ApplyListOptParam extends rec({ mgodId: i64, roleIds: list(i64) }) {}
export class ReqOptApplicationlistMsg extends claim(315215, {
  opt: i8,
  applicantIds: list(ApplyListOptParam),
}) {}
export class ResApplicantChangeMsg extends msg(315111, {
  flg: i8,
  gId: i64,
  applicants: list(MercDynInfo),
}) {}
/**
 * Has room for both directions: ids in mgodId are enough to remove entries, while adding needs the
 * full records in info. Read flg before touching either list, and optArea to know which held list
 * is meant.
 */
export class ResMercInfoAddDelMsg extends msg(315135, {
  optArea: i8,
  flg: i8,
  mgodId: list(i64),
  info: list(MercInfo),
}) {}
export class ResMercInfoChangeMsg extends msg(315120, {
  optArea: i8,
  gId: i64,
  changeInfos: list(MercDynInfo),
}) {}
export class ReqMercInfosMsg extends msg(315200, {}) {}
export class ResMercInfosMsg extends msg(315100, { infos: list(MercSimpleInfo), retCd: i32 }) {}
export class ReqApplyLendMercMsg extends claim(315201, { flg: i32, gId: i64 }) {}
/**
 * The id is called mgodId here but gId in the request that creates the application; both are i64.
 */
export class MercApplication extends rec({ mgodId: i64, godMId: i32, time: i64 }) {}
export class ResApplyLendMercMsg extends msg(315101, { flg: i32, info: MercApplication }) {}
export class ReqGetMercDetailInfoMsg extends msg(315202, { gId: i64 }) {}
export class ResGetMercDetailInfoMsg extends msg(315102, { gId: i64, detail: SglZoneGodElfInfo }) {}
export class ReqMercInfoListMsg extends msg(315203, { godModelId: i32 }) {}
export class ResMercInfoListMsg extends msg(315103, { godModelId: i32, infos: list(MercInfo) }) {}
export class ReqMyLoanMercsMsg extends msg(315204, {}) {}
export class ResMyLoanMercsMsg extends msg(315104, { infos: list(MercInfo) }) {}
export class ReqMyMercAppliedInfosMsg extends msg(315205, {}) {}
/**
 * Each element of applicants is one fact, not one applicant, so the length of the list is not a
 * head count.
 */
export class MercApplicants extends rec({ gId: i64, applicants: list(MercDynInfo) }) {}
export class ResMyMercAppliedInfosMsg extends msg(315105, {
  infos: list(MercInfo),
  applications: list(MercApplicants),
}) {}
export class ReqReturnMercMsg extends claim(315206, { gId: i64 }) {}
/**
 * Its number is 100 below that of ReqReturnMercMsg, yet it brings a whole list and not a result
 * for the one gId.
 */
export class ResMyLentMercMsg extends msg(315106, { infos: list(MercInfo) }) {}
export class ReqMyApplyMercInfosMsg extends msg(315207, {}) {}
export class ResMyApplyMercInfosMsg extends msg(315107, { infos: list(MercApplication) }) {}
export class MercUseInfo extends rec({ gId: i64, zoneModelId: i32, enterCnt: i32 }) {}
export class ResMercSglzoneUseInfoMsg extends msg(315108, { infos: list(MercUseInfo) }) {}
export class ResClearAllInfoMsg extends msg(315109, {}) {}
