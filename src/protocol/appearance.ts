/*
 * Covers avatars, titles and card frames, three groups whose ids begin with 176, 157 and 330. A
 * request to change one sends a single id, and its answer has the same field. A new pair must keep
 * its ids 100 apart or be listed in `OTHERS`, or `answerTo` and `requestFor` won't link it.
 */
import { AvatarFrameInfo, AvatarInfo } from './roleRecords';
import { i32, i64, list, msg, rec } from './wire';

// Avatars and frames

export class ReqAvatarOpenPanelMsg extends msg(176204, {}) {}
/**
 * Brings only four numbers. The lists travel in `ResPlayerAvatarInfoMsg`, whose 176100 leads
 * `requestFor` to 176200 and not to this panel's 176204.
 */
export class ResAvatarOpenPanelMsg extends msg(176104, {
  avatarRedNum: i32,
  avatarFrameRedNum: i32,
  avatarDragonRedNum: i32,
  avatarCartoonRedNum: i32,
}) {}
export class ResPlayerAvatarFrameChangeMsg extends msg(176121, {
  frameType: i32,
  avatarFrameInfos: list(AvatarFrameInfo),
}) {}
export class ResPlayerAvatarInfoChangeMsg extends msg(176120, {
  avatarType: i32,
  avatarInfos: list(AvatarInfo),
}) {}
/**
 * Dragons share `AvatarInfo` with avatars while frames have their own record, so a change to
 * `AvatarInfo` touches two lists here and the one in `ResPlayerAvatarInfoChangeMsg`.
 */
export class ResPlayerAvatarInfoMsg extends msg(176100, {
  avatar: i32,
  avatarInfos: list(AvatarInfo),
  avatarFrame: i32,
  avatarFrameInfos: list(AvatarFrameInfo),
  avatarDragon: i32,
  avatarDragonInfos: list(AvatarInfo),
}) {}
export class ReqAvatarChangeMsg extends msg(176201, { avatarMid: i32 }) {}
export class ResAvatarChangeMsg extends msg(176101, { avatarMid: i32 }) {}
export class ReqAvatarFrameChangeMsg extends msg(176202, { avatarFrameMid: i32 }) {}
export class ResAvatarFrameChangeMsg extends msg(176102, { avatarFrameMid: i32 }) {}
export class ReqAvatarOpenLabelMsg extends msg(176203, { labelType: i32 }) {}
export class ResAvatarDragonChangeMsg extends msg(176105, { avatarDragonMid: i32 }) {}
export class ResPlayerAvatarCartoonSkinChangeMsg extends msg(176106, { cartoonSkinId: i32 }) {}

// Titles

export class TitleBean extends rec({ titleId: i32, endTime: i64 }) {}
export class ReqTitleOpenPanelMsg extends msg(157201, {}) {}
/**
 * Unlike the avatar panel's answer, this one holds the list itself beside the single `titleId`.
 */
export class ResTitleOpenPanelMsg extends msg(157101, { titleId: i32, titleInfos: list(TitleBean) }) {}
export class ReqTitleChangeMsg extends msg(157202, { titleId: i32 }) {}
export class ResTitleChangeMsg extends msg(157102, { titleId: i32 }) {}

// Card frames

export class CardFrameBean extends rec({ cardFrameId: i32, endTime: i64 }) {}
export class ReqCardFrameOpenPanelMsg extends msg(330201, {}) {}
export class ResCardFrameOpenPanelMsg extends msg(330101, {
  cardFrameId: i32,
  cardFrames: list(CardFrameBean),
}) {}
export class ReqCardFrameChangeMsg extends msg(330202, { cardFrameId: i32 }) {}
export class ResCardFrameChangeMsg extends msg(330102, { cardFrameId: i32 }) {}
