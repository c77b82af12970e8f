/*
 * Declares the story messages for the current talk, the talk groups, triggers and the story fight.
 */
import { claim, i32, list, msg, report } from './wire';

export class ReqStoryGetNowTalkMsg extends msg(113201, {}) {}
export class ResStoryNowTalkMsg extends msg(113102, { talkId: i32 }) {}
export class ReqStoryGetTalkGroupMsg extends msg(113203, {}) {}
export class ResStoryGetTalkGroupMsg extends msg(113103, { talkGroupList: list(i32) }) {}
/**
 * Sends one group at a time, while 113103 brings the groups back as a list.
 */
export class ReqStorySaveTalkGroupMsg extends report(113204, { talkGroup: i32 }) {}
export class ResStoryTriggerByServerMsg extends msg(113105, { triggerType: list(i32) }) {}
export class ReqSglStoryJoinMsg extends claim(113206, { zoneId: i32 }) {}
export class ReqSglStoryWinMsg extends claim(113207, {}) {}
