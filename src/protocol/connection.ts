/*
 * Defines the session-level messages, from heartbeat to server notices, as empty classes whose
 * number and field map go to a builder from `wire`. Heartbeat request 100206 and answer 100106
 * differ by 100; the other numbers here stand alone.
 */
import { i32, list, msg, report, str } from './wire';

export class ReqHeartMsg extends msg(100206, { time: i32 }) {}
/** All three are in seconds. */
export class ResHeartMsg extends msg(100106, { time: i32, time2: i32, tzoffs: i32 }) {}
export class ReqQuitMsg extends msg(100205, {}) {}
export class ResServerParamMsg extends msg(100109, { recDlUrl: str }) {}
export class ResCloseServerMsg extends msg(100110, { time: i32 }) {}
export class ResDiscardMsgMsg extends msg(100111, { msgid: i32, msgcont: str }) {}
export class ReqPanelOpenReportMsg extends report(100212, { funId: i32, panelFlg: i32 }) {}
export class ResSystemDotMsg extends msg(100113, { dotPoint: i32, values: list(str) }) {}
export class GmCommandMsg extends msg(100214, { command: str }) {}
