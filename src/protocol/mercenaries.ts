import { i8, i16, i32, i64, list, msg, rec, str } from './wire';

export class MercSimpleInfo extends rec({ godModelId: i32, lv: i16, starLv: i32 }) {}
export class MercDynInfo extends rec({ key: str }) {}
export class MercInfo extends rec({
  sInfo: MercSimpleInfo,
  fightPower: i32,
  gId: i64,
  dyn: list(MercDynInfo),
}) {}
export class ApplyListOptParam extends rec({ mgodId: i64, roleIds: list(i64) }) {}
export class ReqOptApplicationlistMsg extends msg(315215, {
  opt: i8,
  applicantIds: list(ApplyListOptParam),
}) {}
export class ResApplicantChangeMsg extends msg(315111, {
  flg: i8,
  gId: i64,
  applicants: list(MercDynInfo),
}) {}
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
export class ResMercInfosMsg extends msg(315100, { infos: list(MercSimpleInfo), retCd: i32 }) {}
export class ReqApplyLendMercMsg extends msg(315201, { flg: i8, gId: i64 }) {}
export class ResApplyLendMercMsg extends msg(315101, { flg: i8, info: list(str) }) {}
export class ResGetMercDetailInfoMsg extends msg(315102, {}) {}
export class ResMercInfoListMsg extends msg(315103, {}) {}
export class ResMyLoanMercsMsg extends msg(315104, {}) {}
export class ResMyMercAppliedInfosMsg extends msg(315105, {}) {}
export class ResMyLentMercMsg extends msg(315106, {}) {}
export class ResMyApplyMercInfosMsg extends msg(315107, {}) {}
export class ResMercSglzoneUseInfoMsg extends msg(315108, {}) {}
export class ResClearAllInfoMsg extends msg(315109, {}) {}
