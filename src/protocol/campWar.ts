/*
 * Describes a war between camps over cities: the cities, the troops in them, their gods, the
 * ranks, tasks and event logs. `ResCrossSvsInfoMsg` gives the list of cities and the stage, and
 * `ResCrossSvsCityInfoMsg` opens one city with its troops. Smaller messages then carry changes,
 * each with only part of a city, so a receiver has to merge them into what it stored by the city's
 * id. Gods are joined by `godId` across the lists for revival and physical strength. Records stand
 * above the messages that use them, because their classes are read while the module loads.
 */
import { SimpleItem } from './itemRecords';
import { amount, chosen, claim, i8, i16, i32, i64, list, msg, payment, place, rec, str, words } from './wire';
import { SglZoneAbilityBean } from './zoneRecords';

export class CrossSvsPlayerInfo extends rec({
  playerId: i64,
  playerName: words,
  avatarId: i32,
  avFrameId: i32,
  level: place,
  truncheonLv: i32,
  officeMarkCnt: i32,
  vipLv: place,
  totalfightPower: i64,
  guildName: words,
  guildBadgeId: i32,
  titleId: i32,
  vipShowState: i32,
}) {}
/**
 * The key is called `id` here but `cityId` in the change messages. `masterInfo` is a single record
 * rather than a list, so it can't show by being empty that a city has no master.
 */
export class CrossSvsCitySimple extends rec({
  id: i32,
  camp: i32,
  protectCd: i32,
  baseCamp: i8,
  encampCount: i16,
  gangesEvent: i8,
  changeRate: i8,
  countDownTime: i32,
  masterTroopId: i64,
  masterInfo: CrossSvsPlayerInfo,
}) {}
export class CrossSvsServerRank extends rec({
  camp: i32,
  serverId: i32,
  cityCount: i32,
  killCount: i32,
  rank: i32,
}) {}
export class ReqCrossSvsInfoMsg extends msg(229201, {}) {}
export class ResCrossSvsInfoMsg extends msg(229101, {
  code: i32,
  zoneId: i32,
  stage: i32,
  curTime: i32,
  startTime: i32,
  cityList: list(CrossSvsCitySimple),
  serverRank: list(CrossSvsServerRank),
}) {}
export class CrossSvsGodInfo extends rec({
  godId: i64,
  modelId: i32,
  star: i8,
  breakCnt: i8,
  reincarnateLv: i8,
  level: i16,
  pos: i8,
  skinModelId: i32,
  hp: i32,
  anger: i32,
  reviveCd: i32,
}) {}
/**
 * Carries its own `cityId` and owner, so a troop can be understood outside the city that lists it,
 * as in `ResCrossSvsMyDefendTroopMsg`.
 */
export class CrossSvsGodTroop extends rec({
  id: i64,
  encampCd: i32,
  cityId: i32,
  gods: list(CrossSvsGodInfo),
  fightPower: i64,
  playerInfo: CrossSvsPlayerInfo,
}) {}
export class CrossSvsCityInfo extends rec({
  citySimple: CrossSvsCitySimple,
  troops: list(CrossSvsGodTroop),
}) {}
export class ReqCrossSvsCityInfoMsg extends msg(229202, { cityId: i32 }) {}
/**
 * Troops come in two places, inside `cityInfo` and in `guardTroops`; code that shows or counts the
 * defenders has to look at both.
 */
export class ResCrossSvsCityInfoMsg extends msg(229102, {
  cityInfo: CrossSvsCityInfo,
  guardTroops: list(CrossSvsGodTroop),
  troopId: i64,
  effect: i8,
}) {}
export class ReqCrossSvsDownCampMsg extends claim(229204, { cityId: i32, troopId: i64 }) {}
/**
 * Brings a `code` and a list of troops besides repeating the two ids, so the outcome should be
 * read from `code` before the list is used.
 */
export class ResCrossSvsDownCampMsg extends msg(229104, {
  code: i32,
  cityId: i32,
  troopId: i64,
  troops: list(CrossSvsGodTroop),
}) {}
/**
 * Pairs a god with its count by `godId`, so the lists of counts needn't follow the order of the
 * lists of gods.
 */
export class CrossSvsGodReliveCnt extends rec({ godId: i64, reliveCnt: i32 }) {}
export class ReqCrossSvsReviveGodListMsg extends msg(229206, {}) {}
/**
 * Attack and defence are kept apart all the way: a god from `attackGodList` has its count in
 * `attackGodsReliveCnt`, not in the other list.
 */
export class ResCrossSvsReviveGodListMsg extends msg(229106, {
  attackGodList: list(CrossSvsGodInfo),
  defenseGodList: list(CrossSvsGodInfo),
  attackGodsReliveCnt: list(CrossSvsGodReliveCnt),
  defenseGodsReliveCnt: list(CrossSvsGodReliveCnt),
}) {}
/**
 * One request can name several gods, but only one `team` and one `operType`, so gods of both teams
 * need two requests.
 */
export class ReqCrossSvsReviveMsg extends payment(229207, {
  godIds: chosen(list(i64)),
  team: i8,
  operType: i8,
}) {}
/**
 * Repeats `team` and `operType`, which tell the receiver whose counts `godsReliveCnt` renews. It
 * holds no `CrossSvsGodInfo`, so `hp` and `reviveCd` are not renewed by it.
 */
export class ResCrossSvsReviveMsg extends msg(229107, {
  code: i32,
  team: i8,
  operType: i8,
  godsReliveCnt: list(CrossSvsGodReliveCnt),
}) {}
/**
 * The one record serves the kill rank, the player's own line in `myRank` and the `mvpRank` of the
 * end panel, so a changed field touches all three.
 */
export class CrossSvsKillRank extends rec({
  serverId: i32,
  rank: i16,
  camp: i32,
  killCount: i32,
  bekillCount: i32,
  score: i32,
  defendCitys: i32,
  playerInfo: CrossSvsPlayerInfo,
}) {}
export class ReqCrossSvsKillRankMsg extends msg(229208, { rankType: i32 }) {}
/**
 * `rankType` comes back so that an answer can be put under the right tab. It is an `i16` here and
 * an `i32` in the request, so the type has to fit the smaller one.
 */
export class ResCrossSvsKillRankMsg extends msg(229108, {
  rankType: i16,
  killRank: list(CrossSvsKillRank),
  myRank: CrossSvsKillRank,
}) {}
export class CrossSvsActiveTask extends rec({ taskId: i32, progress: i32, state: i32 }) {}
export class ReqCrossSvsActiveTaskMsg extends msg(229209, {}) {}
export class ResCrossSvsActiveTaskMsg extends msg(229109, { taskList: list(CrossSvsActiveTask) }) {}
export class CrossSvsEventLog extends rec({
  eventType: i16,
  time: i64,
  attacker: words,
  defender: words,
  cityId: i32,
  attackCamp: i32,
  defendCamp: i32,
  params: list(str),
}) {}
export class ReqCrossSvsLogMsg extends msg(229211, {}) {}
export class ResCrossSvsLogMsg extends msg(229111, { eventLogList: list(CrossSvsEventLog) }) {}
/**
 * Wraps a log entry with the avatars of both sides, which `CrossSvsEventLog` itself doesn't hold;
 * entries from `ResCrossSvsLogMsg` come without them.
 */
export class ResCrossSvsPushEventMsg extends msg(229112, {
  eventLog: CrossSvsEventLog,
  attackAvatarId: i32,
  attackAvFrameId: i32,
  defendAvatarId: i32,
  defendAvFrameId: i32,
}) {}
export class ResCrossSvsEndPanelInfoMsg extends msg(229117, {
  serverRank: list(CrossSvsServerRank),
  mvpRank: list(CrossSvsKillRank),
}) {}
export class ResCrossSvsServerRankChangeMsg extends msg(229119, { serverRank: list(CrossSvsServerRank) }) {}
/**
 * Renews the master and the countdown of a city together with its troops. It has no `encampCount`,
 * `camp` or `protectCd`, so those must stay as they were stored.
 */
export class ResCrossSvsCityTroopNumChangeMsg extends msg(229120, {
  cityId: i32,
  masterTroopId: i64,
  troops: list(CrossSvsGodTroop),
  masterInfo: CrossSvsPlayerInfo,
  countDownTime: i32,
}) {}
export class ReqCrossSvsGetAttackAttributesMsg extends msg(229221, {}) {}
export class ResCrossSvsGetAttackAttributesMsg extends msg(229121, { abilitys: list(SglZoneAbilityBean) }) {}
/**
 * Has the same `abilitys` list as the answer to `ReqCrossSvsGetAttackAttributesMsg`, so one
 * routine can take both. It concerns attack only; defence has its own answer.
 */
export class ResCrossSvsChangeAttackAttributesMsg extends msg(229122, {
  abilitys: list(SglZoneAbilityBean),
}) {}
export class ReqCrossSvsGetDefendAttributesMsg extends msg(229225, {}) {}
export class ResCrossSvsGetDefendAttributesMsg extends msg(229125, { abilitys: list(SglZoneAbilityBean) }) {}
/**
 * An update for `cityId` 7 renews `camp`, `protectCd` and `encampCount` of the city whose `id` is
 * 7. The other fields, such as `masterInfo`, are not carried and have to be kept.
 */
export class CrossSvsCityUpdateInfo extends rec({
  cityId: i32,
  camp: i32,
  protectCd: i32,
  encampCount: i32,
}) {}
export class ResCrossSvsCityUpdateInfoMsg extends msg(229128, {
  cityChanges: list(CrossSvsCityUpdateInfo),
}) {}
export class CrossSvsGodPhysical extends rec({ godId: i64, physical: i32 }) {}
export class ReqCrossSvsGetGodPhysicalMsg extends msg(229232, {}) {}
export class ResCrossSvsGetGodPhysicalMsg extends msg(229132, {
  godPhysicalInfos: list(CrossSvsGodPhysical),
}) {}
/**
 * Same shape as the answer to the request, so each pair can be stored by `godId` in both cases.
 */
export class ResCrossSvsUpdateGodPhysicalMsg extends msg(229133, {
  godPhysicalInfos: list(CrossSvsGodPhysical),
}) {}
export class CrossSvsGuardCityInfo extends rec({ cityId: i32, stageId: i32 }) {}
export class ReqCrossSvsGetGuardCityInfosMsg extends msg(229237, {}) {}
export class ResCrossSvsGetGuardCityInfosMsg extends msg(229137, {
  enterCnt: i32,
  guardInfos: list(CrossSvsGuardCityInfo),
}) {}
/**
 * Leaves out `enterCnt`, so the value from `ResCrossSvsGetGuardCityInfosMsg` has to survive this
 * update.
 */
export class ResCrossSvsUpdateGuardCityInfosMsg extends msg(229138, {
  guardInfos: list(CrossSvsGuardCityInfo),
}) {}
export class ReqCrossSvsAttackMsg extends payment(229203, { cityId: i32, troopId: chosen(i64) }) {}
export class ReqCrossSvsEncampMsg extends claim(229205, { cityId: i32 }) {}
/**
 * Brings the camped troop whole, though the request names only the city.
 */
export class ResCrossSvsEncampMsg extends msg(229105, { code: i32, cityId: i32, troop: CrossSvsGodTroop }) {}
export class ReqCrossSvsMyDefendTroopMsg extends msg(229210, {}) {}
export class ResCrossSvsMyDefendTroopMsg extends msg(229110, { troops: list(CrossSvsGodTroop) }) {}
export class ResCrossSvsRateMsg extends msg(229113, { cityId: i32, rate: i32 }) {}
export class ReqCrossSvsTaskRewardMsg extends claim(229214, { taskId: i32 }) {}
export class ResCrossSvsTaskRewardMsg extends msg(229114, { taskId: i32 }) {}
export class ReqCrossSvsGetDefendRewardMsg extends claim(229215, {}) {}
export class ResCrossSvsGetDefendRewardMsg extends msg(229115, { boxState: i32, items: list(SimpleItem) }) {}
/**
 * Tells the state of the box without any items; those come only in the answer to a claim.
 */
export class ResCrossSvsGetDefendRewardNotifyMsg extends msg(229116, { boxState: i32 }) {}
/**
 * Despite the field's name, `cityInfo` is a `CrossSvsCitySimple`, not a `CrossSvsCityInfo`: it has
 * no troops, but every simple field, so the stored simple record can be replaced whole.
 */
export class ResCrossSvsCitySimpleChangeMsg extends msg(229118, { cityInfo: CrossSvsCitySimple }) {}
export class ResCrossSvsStageChangeMsg extends msg(229123, { stage: i32 }) {}
export class CrossSvsRedPoint extends rec({ type: i32, num: i32 }) {}
export class ResCrossSvsRedPointMsg extends msg(229124, { redPoints: list(CrossSvsRedPoint) }) {}
export class ReqCrossSvsGetAttackCntMsg extends msg(229226, {}) {}
export class ResCrossSvsGetAttackCntMsg extends msg(229126, { attackCnt: i32 }) {}
export class ResCrossSvsResetReviveCntMsg extends msg(229127, { godIds: list(i64) }) {}
export class ResCrossSvsFightBackBuffMsg extends msg(229129, { buff: i32 }) {}
export class ReqCrossSvsGetGodPhysicalCntMsg extends msg(229230, {}) {}
/**
 * One number for the player, not to be mixed up with 229132, which lists `physical` for single
 * gods.
 */
export class ResCrossSvsGetGodPhysicalCntMsg extends msg(229130, { leftCnt: i32 }) {}
export class ReqCrossSvsLeaveMsg extends msg(229231, {}) {}
export class ReqCrossSvsBuyGodPhysicalMsg extends payment(229234, { count: amount }) {}
export class ReqCrossSvsEnterMsg extends msg(229235, {}) {}
export class ReqCrossSvsFightBackBuffMsg extends msg(229229, {}) {}
