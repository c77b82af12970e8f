/*
 * Declares the messages for running a ferry, robbing the ferries of others and reading the robbery
 * records. Req ids are 2662nn and Res ids 2661nn; where a pair shares its last two digits, as
 * 266207 and 266107 do, the answer is the request less 100. FerryInfoBean is shared by the panel,
 * the refreshed enemy list and the start answer, so a field added to it reaches all three.
 */
import { RoleSimpleAttributeBean } from './roleRecords';
import { claim, i32, i64, list, msg, payment, rec, words } from './wire';
import { SglZoneAwardItem, SglZoneGodElfInfo } from './zoneRecords';

export class FerryInfoBean extends rec({
  roleId: i64,
  roleName: words,
  ferryTime: i32,
  leftTime: i32,
  fightPower: i32,
  shipType: i32,
  ableRobed: i32,
  player: list(RoleSimpleAttributeBean),
  gods: list(SglZoneGodElfInfo),
}) {}
export class ReqFerrySglPanelInfoMsg extends msg(266200, {}) {}
export class ResFerrySglPanelInfoMsg extends msg(266100, {
  ferryCount: i32,
  grabCount: i32,
  freshCount: i32,
  fightPower: i32,
  shipType: i32,
  freshShipType: i32,
  ferryInfo: list(FerryInfoBean),
  items: list(SglZoneAwardItem),
}) {}
export class ReqFreshtargetShipsMsg extends payment(266201, {}) {}
export class ResFreshtargetShipsMsg extends msg(266101, {
  doFreshCnt: i32,
  freshRemainTime: i32,
  enemyList: list(FerryInfoBean),
}) {}
export class ReqFreshmShipMsg extends payment(266203, { shipType: i32, dia: i32 }) {}
export class ResFreshmShipMsg extends msg(266103, {
  freshCnt: i32,
  shipType: i32,
  items: list(SglZoneAwardItem),
}) {}
/**
 * The id does not pair with ReqRobFerryMsg, which is 266211, so the two cannot be matched by
 * subtracting 100.
 */
export class ResGrabTargetMsg extends msg(266105, {
  grabCount: i32,
  isWin: i32,
  items: list(SglZoneAwardItem),
}) {}
/**
 * Both sides are given by id and name, so comparing a role id with roberId and robederId tells
 * whether that role robbed or was robbed.
 */
export class GrabRecordsBean extends rec({
  rcdTime: i32,
  roberId: i64,
  roberName: words,
  robederId: i64,
  robederName: words,
  items: list(SglZoneAwardItem),
}) {}
export class ReqInitFreshmShipMsg extends claim(266202, {}) {}
export class ReqJionFerryMsg extends msg(266204, {}) {}
export class Res2FerryMsg extends msg(266106, {}) {}
export class ReqStartFerryMsg extends payment(266207, { dia: i32 }) {}
export class ResStartFerryMsg extends msg(266107, { ferryInfo: FerryInfoBean }) {}
export class ReqRewardFerryMsg extends claim(266208, {}) {}
export class ResRewardFerryMsg extends msg(266108, { items: list(SglZoneAwardItem) }) {}
export class ReqJionRobFerryMsg extends claim(266209, { robedId: i64 }) {}
/**
 * Shares robedId with ReqJionRobFerryMsg, but 266209 and 266110 are 99 apart rather than 100, so
 * the ids alone do not link them.
 */
export class Res2RobFerryMsg extends msg(266110, { robedId: i64 }) {}
export class ReqRobFerryMsg extends payment(266211, {}) {}
export class ReqGrabRecordsMsg extends msg(266212, {}) {}
export class ResGrabRecordsMsg extends msg(266112, { records: list(GrabRecordsBean) }) {}
export class ReqAbleRobedMsg extends msg(266213, { roleId: i64 }) {}
export class ResAbleRobedMsg extends msg(266113, { roleId: i64, ableRobed: i32 }) {}
