/*
 * Declares the messages that take a client from login into the game. Either login request leads to
 * the list of characters; the client then creates or selects one, gets a mapId on success, and
 * finishes with ReqLoadFinishMsg. Failures have messages of their own with a numeric reason.
 */
import { i8, i32, i64, list, msg, place, rec, str } from './wire';

export class CharacterTypeInfo extends rec({ key: str, value: str }) {}
/**
 * Here serverId is text, while ReqLoginMsg has it as i32 under the same name, so a value kept for
 * one must be converted for the other.
 */
export class ReqLoginForPlatformMsg extends msg(100208, {
  serverId: str,
  origSvrId: i32,
  username: str,
  agent: str,
  ad: str,
  time: str,
  sign: str,
  logintype: str,
  os: str,
  device: str,
  idNo: str,
  currency: str,
  exInfos: list(CharacterTypeInfo),
}) {}
export class ReqLoginMsg extends msg(100201, {
  serverId: i32,
  origSvrId: i32,
  name: str,
  password: str,
  exInfos: list(CharacterTypeInfo),
}) {}
export class CharacterInfo extends rec({
  playerId: i64,
  name: str,
  level: place,
  sex: i8,
  zhengxie: i8,
  job: i8,
  jobid: i8,
  longintime: i32,
}) {}
/**
 * The list may be empty for an account with no character, in which case there is no playerId to
 * select and one has to be created first.
 */
export class ResCharacterInfosMsg extends msg(100101, { characters: list(CharacterInfo) }) {}
export class ReqCreateCharacterMsg extends msg(100203, {
  name: str,
  sex: i8,
  job: i8,
  country: i8,
  auto: i8,
  icon: str,
  invitationCode: str,
  currency: str,
  score: i32,
  exInfos: list(CharacterTypeInfo),
}) {}
export class ReqSelectCharacterMsg extends msg(100202, { relogin: i32, playerId: i64 }) {}
export class ResLoginSuccessMsg extends msg(100102, { mapId: i32 }) {}
/** `reason` is the number of a prompt. */
export class ResLoginFailedMsg extends msg(100107, { reason: i32 }) {}
export class ResCreateFailedMsg extends msg(100103, { reason: i32 }) {}
/** Completes the login; the player's record follows. */
export class ReqLoadFinishMsg extends msg(100204, { mapId: i32 }) {}
