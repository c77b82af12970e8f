import { i32, i64, list, msg, rec, str } from './wire';

export class ShareStateInfo extends rec({}) {}
export class ResWeiXinSharePanelMsg extends msg(208103, {
  count: i32,
  dayCount: i32,
  infos: list(ShareStateInfo),
  time: i64,
}) {}
export class ResWeiXinShareGetRewardMsg extends msg(208101, {}) {}
export class ResWeiXinLoginPanelMsg extends msg(208102, {}) {}
export class ReqShareInfoMsg extends msg(208204, {}) {}
export class ResShareInfoMsg extends msg(208104, { setTopState: i32 }) {}
export class ReqShareMsg extends msg(208205, { key: str }) {}
export class ResShareMsg extends msg(208105, { key: str, state: i32 }) {}
