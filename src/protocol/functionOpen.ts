/*
 * Carries function states as pairs of id and state, in an info list and an update list of the same
 * record, beside notices with single values.
 */
import { i32, list, msg, rec, str } from './wire';

export class FuncOpenInfo extends rec({ nFuncId: i32, nState: i32 }) {}
/**
 * The key repeats the record's name, but as a field it holds the list.
 */
export class ResFuncOpenInfoMsg extends msg(185101, { FuncOpenInfo: list(FuncOpenInfo) }) {}
export class ResFuncOpenUpdateListMsg extends msg(185102, { updateList: list(FuncOpenInfo) }) {}
export class ResFuncAdvanceIdMsg extends msg(185103, { advanceId: i32 }) {}
export class ResTaskStageMsg extends msg(185104, { taskStage: i32 }) {}
export class ResOpenFunPanelMsg extends msg(209120, { funId: i32, addParam: str, panelFlg: i32 }) {}
