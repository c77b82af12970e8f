/*
 * Declares requests for test fights, in which both sides are described in full by the same
 * TestGodTroop record, with gods given by model and levels.
 */
import { i32, i64, list, msg, place, rec, str } from './wire';

export class TestGodData extends rec({
  modelId: i32,
  level: place,
  star: place,
  reincarnateLv: place,
  breakCnt: place,
  skinModelId: i32,
  equips: list(i32),
}) {}
/**
 * holy and dragons are text, while dragonSelect and monsterParms hold plain numbers.
 */
export class TestGodTroop extends rec({
  holy: str,
  dragons: list(str),
  dragonSelect: list(i32),
  godDatas: list(TestGodData),
  truncheonLv: i32,
  truncheonMarkLv: i32,
  monsterParms: list(i32),
}) {}
export class ReqTestGodFightMsg extends msg(101202, {
  playerId: i64,
  serverId: i32,
  myTroop: TestGodTroop,
  enemyTroop: TestGodTroop,
  needReplay: i32,
  sn: i32,
  fightType: i32,
}) {}
export class ReqTestGetChallengeRankMsg extends msg(101201, { assignRank: i32 }) {}
