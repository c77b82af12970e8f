/*
 * Declares the messages for a player's relations, for meetings on a scene and for compare fights.
 * Requests about relations and fights have ids in 119, while the scene messages have ids in 123.
 * The records here contain classes from player, roleRecords and zoneRecords; those modules must be
 * loaded first, because the field lists are built as soon as this one runs. Changes name people by
 * role id, whereas the list replies bring whole role records.
 */
import { FacadeInfo } from './player';
import { RoleSimpleAttributeBean, RoleSimpleBean } from './roleRecords';
import { claim, i8, i16, i32, i64, list, msg, rec, words } from './wire';
import { SglZonePlayerElfInfo } from './zoneRecords';

// Relations

/** People whom one request may name: a player answers all at once who have applied. */
const MOST_NAMED = 1000;

/**
 * The cap applies to the ids in the request; the list in the reply is declared without one. The
 * reply names the roles again, so a receiver can remove exactly those.
 */
export class ReqDeleteRelationMsg extends claim(119206, { type: i32, roleIds: list(i64, MOST_NAMED) }) {}
export class ResDeleteRelationMsg extends msg(119106, { type: i32, roleIds: list(i64) }) {}
export class RelationInfoBean extends rec({
  role: RoleSimpleBean,
  addTime: i32,
  fpPointsFrom: i32,
  fpPointsTo: i32,
}) {}
export class ReqAddRelationMsg extends claim(119202, { type: i32, roleIds: list(i64, MOST_NAMED) }) {}
export class ResAddRelationMsg extends msg(119102, { type: i8, roles: list(RelationInfoBean) }) {}
/**
 * The two lists run in parallel: with toRoleId [7, 9] and fpPointsTo [1, 0], role 9 has the value
 * 0. Sorting or filtering one list alone would break the pairs.
 */
export class ResGaveFpPointsMsg extends msg(119107, { toRoleId: list(i64), fpPointsTo: list(i8) }) {}
export class ReqGetFpPointsMsg extends claim(119209, { oRoleId: i64 }) {}
/**
 * The request names one role, yet this reply holds two parallel lists, so it has to be read in a
 * loop by index.
 */
export class ResGetFpPointsMsg extends msg(119109, { oRoleId: list(i64), fpPointsFrom: list(i32) }) {}
export class ReqRelationListMsg extends msg(119201, {}) {}
export class ResRelationListMsg extends msg(119101, { type: i8, relationInfos: list(RelationInfoBean) }) {}
/**
 * The property is attributs here and attributes in RoleSimpleBean. The entries are the same
 * record, so a change can be merged into a known role by its type.
 */
export class ResUpdateAttributMsg extends msg(119105, {
  playerId: i64,
  attributs: list(RoleSimpleAttributeBean),
}) {}
export class ReqGetFpCntMsg extends msg(119208, {}) {}
export class ResGetFpCntMsg extends msg(119108, {
  leftFpCnt: i32,
  fpPoint: i64,
  maxGiveCnt: i32,
  delFriends: i32,
}) {}
export class ReqGiveFpPointsMsg extends claim(119210, { toRoleId: i64 }) {}
export class ReqOneKeyGetGiveMsg extends claim(119211, {}) {}
export class ReqRecommendsMsg extends msg(119212, { troleId: i64 }) {}
export class ResRecommendsMsg extends msg(119112, { roles: list(RoleSimpleBean) }) {}

// Meetings on a scene

export class ResSglByeNtfyMsg extends msg(123102, { meetObjId: list(i64) }) {}
export class FacadesInfo extends rec({ facades: list(FacadeInfo) }) {}
export class MeetPlayerBaseInfo extends rec({
  name: words,
  job: i8,
  gender: i8,
  avatarMId: i32,
  avatarFMId: i32,
  lv: i16,
  facade: FacadesInfo,
}) {}
export class MeetBaseInfo extends rec({ id: i64 }) {}
export class GuildShowInfo extends rec({ guildId: i64, guildName: words }) {}
/**
 * playerInfo, playerElfInfo and guildInfo are lists even within one meeting record, and a list can
 * be empty, so check the length first. The looks of the first player are at
 * playerInfo[0].facade.facades.
 */
export class SglPlayerMeetInfo extends rec({
  baseInfo: MeetBaseInfo,
  playerInfo: list(MeetPlayerBaseInfo),
  playerElfInfo: list(SglZonePlayerElfInfo),
  guildInfo: list(GuildShowInfo),
  truncheonLv: i32,
}) {}
export class ResSglMeetNtfyMsg extends msg(123101, { playerInfos: list(SglPlayerMeetInfo) }) {}

// Compare fight

export class ReqJoinCompareMsg extends claim(119203, { fromType: i32, fightRoleId: i64 }) {}
export class ReqWinCompareMsg extends msg(119204, {}) {}
/**
 * Carries the three fields of FacadeInfo flat beside playerId, so they have to be gathered into a
 * FacadeInfo before they can join a facades list.
 */
export class ChangeFacadeMsg extends msg(123103, {
  playerId: i64,
  facadeType: i32,
  facadePos: i32,
  modelId: i32,
}) {}
