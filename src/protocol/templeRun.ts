/*
 * Declares the messages for temple run info, starting a stage and passing it; start and pass carry
 * the same two fields.
 */
import { i32, msg } from './wire';

export class ReqTempleRunInfoMsg extends msg(271201, {}) {}
export class ResTempleRunInfoMsg extends msg(271101, { passMaxStateId: i32 }) {}
export class ReqTempleRunStartMsg extends msg(271202, { stageId: i32, svrType: i32 }) {}
export class ResTempleRunStartMsg extends msg(271102, { status: i32 }) {}
export class ReqTempleRunPassMsg extends msg(271203, { stageId: i32, svrType: i32 }) {}
