/*
 * Describes a cross-server ladder on which players challenge others, buy attempts, like each other
 * and collect task rewards. The panel answer 245102 sets up the view; 245107, 245108 and 245109
 * then bring new values for its `challCnt`, `buyCnt` and `beChalled`. Players are shown through
 * `RoleSimpleBean`, which is read while this module loads, so `roleRecords` must not import back
 * from here.
 */
import { RoleSimpleBean } from './roleRecords';
import { amount, claim, i32, i64, list, msg, payment, rec, str, words } from './wire';
import { SglZoneGodElfGroup } from './zoneRecords';

/**
 * Keeps the general role data in `roleSimple` and adds the ladder's own values beside it. The id
 * used by challenge, sweep and like requests travels there as a bare `playerId`.
 */
export class CrossLadderPlayerSimple extends rec({
  roleSimple: RoleSimpleBean,
  serverId: i32,
  rank: i32,
  troopPower: i64,
  likeNum: i32,
  botModelId: i32,
}) {}
export class CrossLadderReport extends rec({
  roleSimple: RoleSimpleBean,
  type: i32,
  time: i64,
  serverId: i32,
  troopPower: i64,
  recordId: str,
  oldRank: i32,
  newRank: i32,
}) {}
export class CrossLadderLuckyDog extends rec({ rank: i32, name: words }) {}
/**
 * `type` comes back in 245111, which lets the receiver file the answer under the right list when
 * two types were requested one after the other.
 */
export class ReqCrossLadderLuckyRankMsg extends msg(245211, { type: i32 }) {}
export class ResCrossLadderLuckyRankMsg extends msg(245111, {
  type: i32,
  luckydogs: list(CrossLadderLuckyDog),
}) {}
export class ReqCrossLadderPanelInfoMsg extends msg(245202, {}) {}
export class ResCrossLadderPanelInfoMsg extends msg(245102, {
  topPlayers: list(CrossLadderPlayerSimple),
  challPlayers: list(CrossLadderPlayerSimple),
  challCnt: i32,
  buyCnt: i32,
  likePlayerIds: list(i64),
  myRank: i32,
  beChalled: i32,
}) {}
export class CrossLadderChampion extends rec({ roleSimple: RoleSimpleBean, serverId: i32, time: i64 }) {}
export class ReqCrossLadderPreChampionMsg extends msg(245210, {}) {}
export class ResCrossLadderPreChampionMsg extends msg(245110, { champions: list(CrossLadderChampion) }) {}
export class ReqCrossLadderRankMsg extends msg(245214, { fromIndex: i32 }) {}
/**
 * `myRank` is a whole player record here but a plain i32 in the panel answer 245102, so the two
 * cannot share a variable or a display routine.
 */
export class ResCrossLadderRankMsg extends msg(245114, {
  fromIndex: i32,
  ranks: list(CrossLadderPlayerSimple),
  myRank: CrossLadderPlayerSimple,
}) {}
export class ReqCrossLadderRefreshMsg extends msg(245203, {}) {}
export class ResCrossLadderRefreshMsg extends msg(245103, { playerInfo: list(CrossLadderPlayerSimple) }) {}
export class ReqCrossLadderChallengeMsg extends claim(245201, { playerId: i64 }) {}
/**
 * Has the same single field as the challenge 245201 but is built with `payment` instead of
 * `claim`. The builder is part of the definition, so copying one class to make the other must
 * change it too.
 */
export class ReqCrossLadderSweepMsg extends payment(245204, { playerId: i64 }) {}
export class ReqCrossLadderInfoMsg extends msg(245205, {}) {}
export class ResCrossLadderInfoMsg extends msg(245105, { runing: i32, startTime: i64, endTime: i64 }) {}
export class ResCrossLadderFightInfoMsg extends msg(245106, { groupInfo: SglZoneGodElfGroup }) {}
export class ResCrossLadderChallCntMsg extends msg(245107, { challCnt: i32 }) {}
export class ReqCrossLadderBuyChallCntMsg extends payment(245208, { count: amount }) {}
/**
 * Returns both counters after a purchase. `count` in the request is what to buy, whereas `buyCnt`
 * is a field of the panel state, so the receiver stores the answer and does not add the request to
 * it.
 */
export class ResCrossLadderBuyChallCntMsg extends msg(245108, { buyCnt: i32, challCnt: i32 }) {}
export class ResCrossLadderChallEventMsg extends msg(245109, { beChalled: i32 }) {}
export class ReqCrossLadderLikeMsg extends claim(245212, { playerId: i64 }) {}
/**
 * Repeats `playerId`, so the new `likeNum` can be put on the matching player in a list that is
 * already loaded.
 */
export class ResCrossLadderLikeMsg extends msg(245112, { playerId: i64, likeNum: i32 }) {}
export class ReqCrossLadderReportMsg extends msg(245213, {}) {}
export class ResCrossLadderReportMsg extends msg(245113, { reports: list(CrossLadderReport) }) {}
export class ReqCrossLadderTaskInfoMsg extends msg(245215, {}) {}
export class ResCrossLadderTaskInfoMsg extends msg(245115, { finishIds: list(i32), rewardIds: list(i32) }) {}
export class ReqCrossLadderTaskRewardMsg extends claim(245216, { taskId: i32 }) {}
export class ResCrossLadderTaskRewardMsg extends msg(245116, { taskId: i32 }) {}
