/*
 * Declares the fetter messages: an empty request answered with a list of groups, and an activation
 * whose answer adds groupId to the fetterId that was sent.
 */
import { claim, i32, list, msg, rec } from './wire';

export class GodFettersInfo extends rec({ fetterGroup: i32, doneFetterIds: list(i32) }) {}
export class ReqGodFettersOpenPanelMsg extends msg(191201, {}) {}
export class ResGodFettersOpenPanelMsg extends msg(191101, { info: list(GodFettersInfo) }) {}
export class ReqGodFettersActivateMsg extends claim(191202, { fetterId: i32 }) {}
export class ResGodFettersActivateMsg extends msg(191102, { groupId: i32, fetterId: i32 }) {}
