/*
 * Describes which players stand on which stage of a chapter, and the box and drops of the main
 * chapter. `ResChpaterPassInfoMsg` gives a whole list, which the messages 150101 to 150103 then
 * extend, change and shorten by player.
 */
import { SglDropMsgInfo } from './itemRecords';
import { ChapterStagePassInfo } from './roleRecords';
import { claim, i32, i64, list, msg, rec, str } from './wire';

// Stages and who stands on them

export class ResChapterStagePassInfoAddMsg extends msg(150101, { infos: list(ChapterStagePassInfo) }) {}
/**
 * Holds only the id and the new stage, so the player's other data must already be stored from a
 * full entry.
 */
export class ResChapterStagePassInfoUpdateMsg extends msg(150102, { playerId: i64, toChapterStageId: i32 }) {}
export class ResChapterStagePassInfoDelMsg extends msg(150103, { playerIds: list(i64) }) {}
export class ResProgressUpdateMsg extends msg(150104, { progress: i32 }) {}
export class ResChapterPassSvrProportionMsg extends msg(150105, { chapterIdx: i32, proportion: i32 }) {}
export class ReqChpaterPassInfoMsg extends msg(150200, { chapterId: i32 }) {}
export class ResChpaterPassInfoMsg extends msg(150100, {
  infos: list(ChapterStagePassInfo),
  progress: i32,
}) {}
/**
 * `value` is text for any `key`, so a number has to be parsed before it is compared or added.
 */
export class ScenceRoleInfoParam extends rec({ key: i32, value: str }) {}
export class ResRoleInfoUpdateMsg extends msg(150119, { playerId: i64, params: list(ScenceRoleInfoParam) }) {}

// Main chapter

export class MChapterRewardItem extends rec({ nItemId: i32, nNum: i32 }) {}
export class ReqMChapterGetBoxRewardMsg extends claim(252205, {}) {}
/**
 * Brings the items only; the box's new `hookTime` follows in `ResMChapterBoxInfoMsg`.
 */
export class ResMChapterGetBoxRewardMsg extends msg(252105, { rewardList: list(MChapterRewardItem) }) {}
export class MChapterDropInfo extends rec({
  chapterId: i32,
  waveIndex: i32,
  bossDropList: list(SglDropMsgInfo),
  monDropList: list(SglDropMsgInfo),
}) {}
/** Comes at login and whenever the box was emptied. `hookTime`: seconds for which it has filled. */
export class ResMChapterBoxInfoMsg extends msg(252106, { hookTime: i32, scrollLimit: i32 }) {}
