/*
 * Declares the messages for sharing, its panels and its rewards. Requests that expect news have
 * their reply at the id less 100, as 208205 and 208105, while 208206 and 208207 are sent as
 * reports.
 */
import { claim, i32, i64, list, msg, rec, report } from './wire';

export class ShareStateInfo extends rec({ qId: i32, state: i32 }) {}
export class ReqWeiXinSharePanelMsg extends msg(208203, {}) {}
export class ResWeiXinSharePanelMsg extends msg(208103, {
  count: i32,
  dayCount: i32,
  infos: list(ShareStateInfo),
  time: i64,
}) {}
/**
 * The reply gives the state for the same qId, so it can be written into the matching entry of
 * infos from the panel.
 */
export class ReqWeiXinShareGetRewardMsg extends claim(208201, { qId: i32 }) {}
export class ResWeiXinShareGetRewardMsg extends msg(208101, { qId: i32, state: i32 }) {}
export class ReqWeiXinLoginPanelMsg extends msg(208202, {}) {}
export class ResWeiXinLoginPanelMsg extends msg(208102, { state: i32 }) {}
export class ReqShareInfoMsg extends msg(208204, {}) {}
export class ResShareInfoMsg extends msg(208104, { setTopState: i32 }) {}
/**
 * key here, qId in 208201 and id in 208206 are all i32, so the compiler won't notice if one is
 * passed for another.
 */
export class ReqShareMsg extends claim(208205, { key: i32 }) {}
export class ResShareMsg extends msg(208105, { key: i32, state: i32 }) {}
export class ReqWeiXinShareMsg extends report(208206, { id: i32 }) {}
export class ReqWeiXinAuthorizeMsg extends report(208207, {}) {}
