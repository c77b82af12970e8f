/*
 * Declares the star stage messages: a panel snapshot, joining and winning, box rewards, sweeping
 * and automatic fights. ResStarSglPanelInfoMsg carries the broad state, and smaller messages
 * resend parts of it, such as the abilities in 262104 and the sweep flag in 262107.
 */
import { claim, i8, i32, i64, list, msg, payment, place, rec, words } from './wire';
import { SglZoneAbilityBean } from './zoneRecords';

export class StarEnemyGodsBean extends rec({
  godMId: i32,
  godId: i64,
  reincarnateLv: i8,
  lv: place,
  star: i8,
  fightPower: i32,
  index: place,
  enemyabilitys: list(SglZoneAbilityBean),
}) {}
export class StarEnemyBean extends rec({ roleId: i64, roleName: words, gods: list(StarEnemyGodsBean) }) {}
export class ReqStarSglPanelInfoMsg extends msg(262200, {}) {}
/**
 * sweepFlg is an i8 here but an i32 in ResStarSweepFlgMsg, so one reader cannot serve both despite
 * the shared name.
 */
export class ResStarSglPanelInfoMsg extends msg(262100, {
  curLvSubMId: i32,
  passLvSubMId: i32,
  gods: list(StarEnemyBean),
  abilitys: list(SglZoneAbilityBean),
  sweepFlg: i8,
  autoFight: i8,
  hellOpen: i8,
}) {}
export class LvsBoxRewardCnt extends rec({ lvsBoxMId: i32, cnt: i32 }) {}
/**
 * Carries lists, whereas ResStarGotBoxRewardMsg, one letter shorter, carries a single starSubMId.
 * Check the id when handling them: 262102 here, 262106 there.
 */
export class ResStarGotBoxRewardsMsg extends msg(262102, {
  starSubMIds: list(i32),
  lvsBoxGotCnt: list(LvsBoxRewardCnt),
}) {}
export class ReqStarResetHpAngerMsg extends payment(262204, {}) {}
export class ResStarResetHpAngerMsg extends msg(262104, { abilitys: list(SglZoneAbilityBean) }) {}
export class ReqSaveEnemyAbilityStarSglMsg extends msg(262260, {
  level: i32,
  abilityList: list(SglZoneAbilityBean),
}) {}
export class ResSaveEnemyAbilityStarSglMsg extends msg(262160, {
  level: i32,
  abilityList: list(SglZoneAbilityBean),
}) {}
export class ReqGoToStarLvMsg extends claim(262201, { toLv: i32 }) {}
export class ReqJoinStarSglMsg extends claim(262203, { qId: i32 }) {}
export class ReqWinStarSglMsg extends claim(262205, {}) {}
export class ReqStarGotBoxRewardMsg extends claim(262206, { starSubMId: i32 }) {}
export class ResStarGotBoxRewardMsg extends msg(262106, { starSubMId: i32 }) {}
export class ReqStarSweepMsg extends payment(262207, {}) {}
export class ResStarSweepFlgMsg extends msg(262107, { sweepFlg: i32 }) {}
export class ResSvrAutoFightStateMsg extends msg(262108, { state: i32 }) {}
/**
 * Takes the same qId as ReqJoinStarSglMsg but has its own id, 262209 instead of 262203, so the id
 * is what marks the join as automatic.
 */
export class ReqAutoFightJoinMsg extends claim(262209, { qId: i32 }) {}
export class ReqAutoFightLeaveMsg extends msg(262210, {}) {}
