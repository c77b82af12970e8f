/*
 * Gives the battle royale map its wire shapes: castles, mines, marching troops, fights, ranks and
 * the messages that move them. `ResBRViewMsg` holds a whole view of the map and
 * `ResBRMyCastleInfoMsg` the player's own side, while notifications carry changes. Changing parts
 * travel as a `flg` with packed bytes; the tables in `beanBytes.ts` turn the `flg` into a class
 * and `decodeBean` builds the record. The calls to `rec` and `msg` run while the module loads, so
 * a class used as a field type has to be declared above its user, or loading ends in a
 * ReferenceError.
 */
import { GuildSimpleBean, RoleSimpleBean } from './roleRecords';
import { claim, i8, i32, i64, list, msg, payment, place, rec, report, str } from './wire';
import { GodTroopSimpleShowGroup, SglZoneAbilityBean } from './zoneRecords';

/**
 * The same record fills `attackwarnings` in the answer and `attackwarning` in the notification.
 * The two lists differ by one letter, so shared handling has to read each under its own name.
 */
export class AttackWarningBean extends rec({
  id: i64,
  enemyCastleId: i64,
  enemyTroopInMapId: i64,
  enemyTargetId: i64,
  utctimems: i64,
}) {}
export class PointBean extends rec({ x: i32, y: i32 }) {}
/**
 * `guildFacade` is a list and can be empty, while `facade` is a single record. Besides standing in
 * `ResBRViewMsg`, this class is what packed bytes with `flg` 20 become.
 */
export class BRCastleViewBean extends rec({
  castleId: i64,
  guildId: i64,
  facade: RoleSimpleBean,
  guildFacade: list(GuildSimpleBean),
  defenceSize: i8,
  point: PointBean,
}) {}
export class BotTroopBean extends rec({ mId: i32 }) {}
/**
 * The `a` lists have their counterparts under `d`, except that the one for `aFightAttr` is plain
 * `fightAttr`. Troops and bots are separate lists, so a side has to be gathered from both.
 */
export class BRFightRoundBean extends rec({
  videoId: str,
  ofacade: list(RoleSimpleBean),
  aSimpleShow: list(GodTroopSimpleShowGroup),
  aBotTroop: list(BotTroopBean),
  aFightAttr: list(SglZoneAbilityBean),
  dSimpleShow: list(GodTroopSimpleShowGroup),
  dBotTroop: list(BotTroopBean),
  fightAttr: list(SglZoneAbilityBean),
  winflg: i8,
}) {}
export class BRFriendHelpTroopBean extends rec({
  friendCastleId: i64,
  simpleShow: GodTroopSimpleShowGroup,
  fightAttr: list(SglZoneAbilityBean),
}) {}
/**
 * Has no `a` or `d` in its names because it describes one defending troop only; a mine holds a
 * list of these.
 */
export class BRMineDTroopBean extends rec({
  troopFacade: list(GodTroopSimpleShowGroup),
  botTroop: list(BotTroopBean),
  fightAttr: list(SglZoneAbilityBean),
}) {}
/**
 * Reached through `flg` 101 in `mapViewBeans`, the number furthest from the others there. The
 * plain view of a mine, `BRMineViewBean`, gives only `defenceSize`; the troops themselves are
 * here.
 */
export class BRMineDetailBean extends rec({ mId: i32, defenceTroops: list(BRMineDTroopBean) }) {}
/**
 * `afacade` is one record but `dfacade` is a list, so code that shows a record must cope with no
 * defender entry as well as with several. Each element of `fightRounds` brings its own facades and
 * troops.
 */
export class BRRecordBean extends rec({
  id: i64,
  type: i8,
  defenderType: i8,
  afacade: RoleSimpleBean,
  dfacade: list(RoleSimpleBean),
  defenderMId: i32,
  fightTime: i64,
  targetId: i64,
  point: PointBean,
  resource: i64,
  fightRounds: list(BRFightRoundBean),
}) {}
/**
 * Several end times can stand under one `buffMId`, so the number of records is not the number of
 * running times: one record with two `expiredTimes` counts as two.
 */
export class BRTypeBuffsBean extends rec({ buffMId: i32, expiredTimes: list(i64) }) {}
/**
 * No current position is sent; it has to be worked out from the two points and the two times. With
 * `beginTime` 1000 and `endTime` 5000, an even march is a quarter done at 2000.
 */
export class TroopInMapBean extends rec({
  troopId: i64,
  castleId: i64,
  isReturn: i8,
  beginPoint: PointBean,
  targetPoint: PointBean,
  beginTime: i64,
  endTime: i64,
  targetId: i64,
}) {}
/** `troopTaskBeans` tells what the bytes hold. */
export class TroopTaskBean extends rec({
  troopIdx: place,
  flg: i8,
  beanBytes: list(i8),
  troopFacade: list(GodTroopSimpleShowGroup),
  fightAttr: list(SglZoneAbilityBean),
}) {}
export class NotifyAttackWarningMsg extends msg(247116, {
  ids: list(i64),
  attackwarning: list(AttackWarningBean),
}) {}
/** `mapViewBeans` and `castleInfoBeans` tell what the bytes hold. */
export class BRViewDynamicBean extends rec({ flg: i32, beanBytes: list(i8) }) {}
/**
 * The two lists need different tables: `castleInfoBeans` for `infoBean` and `troopTaskBeans` for
 * `troopTaskInfoBean`. A number missing from its table makes `decodeBean` return `undefined`, so a
 * reader has to skip that entry and go on with the rest.
 */
export class NotifyBRCastleInfoChangeMsg extends msg(247113, {
  infoBean: list(BRViewDynamicBean),
  troopTaskInfoBean: list(TroopTaskBean),
}) {}
/**
 * The message's own `flg` is not the one that chooses a class; each `dynamicBean` brings another
 * for that. There 24 gives `BRMoveCityBean`, while 25 is not in `mapViewBeans` and yields
 * `undefined`.
 */
export class NotifyBRViewBeanChangeMsg extends msg(247111, {
  flg: i8,
  objId: i64,
  ids: list(i64),
  dynamicBean: list(BRViewDynamicBean),
}) {}
export class NotifyFightResultMsg extends msg(247140, {
  attackCastleId: i64,
  attackTroopInMapId: i64,
  beenAttackId: i64,
  defendCastles: list(i64),
  result: i8,
}) {}
export class ReqAttackWarningMsg extends msg(247215, {}) {}
export class ResAttackWarningMsg extends msg(247115, { attackwarnings: list(AttackWarningBean) }) {}
export class ReqBRGuideInfoMsg extends msg(247250, {}) {}
export class ResBRGuideInfoMsg extends msg(247150, {
  joinTimes: i32,
  dispatched: i8,
  guideGroupIds: list(i32),
}) {}
export class ReqBRMyCastleInfoMsg extends msg(247212, {}) {}
/**
 * Tasks come packed here, but `friendHelpTroops` and `typeBuffs` are plain lists. Records of those
 * two classes also come packed, under 11 and 14 in `castleInfoBeans`, so both ways should end in
 * the same state.
 */
export class ResBRMyCastleInfoMsg extends msg(247112, {
  state: i8,
  castleId: i64,
  resource: i64,
  resFromPlunder: i64,
  resFromMine: i64,
  killCnt: i32,
  eliminateCnt: i32,
  beginPlayTime: i64,
  gamePlayScore: i32,
  moveCityTime: i64,
  troopTaskBeans: list(TroopTaskBean),
  friendHelpTroops: list(BRFriendHelpTroopBean),
  typeBuffs: list(BRTypeBuffsBean),
}) {}
/** `royaleRankBeans` tells what the bytes hold. */
export class BRRankBean extends rec({ beanBytes: list(i8) }) {}
/**
 * The rank stands outside the bytes and can be read without decoding them. `encodeBean` gives
 * signed bytes, so 200 appears in such a list as -56, and `Uint8Array.from` in `decodeBean` turns
 * it back into 200.
 */
export class BRRankBeanWithRank extends rec({ rank: i32, beanBytes: list(i8) }) {}
export class ReqBRRankMsg extends msg(247201, { flg: i32, from: i32, cnt: place }) {}
/**
 * The entries don't say what they are, so `flg` has to be at hand when they are decoded: 0 gives
 * `BRRoleRankBean`, 2 gives `BRRoleRKDRankBean`, and 1 and 3 both give `BRGuildRankBean`.
 * `myRankBean` is a list and may be empty.
 */
export class ResBRRankMsg extends msg(247101, {
  flg: i8,
  from: i32,
  cnt: i8,
  rankBeans: list(BRRankBean),
  myRankBean: list(BRRankBeanWithRank),
}) {}
export class ReqBRRecordsMsg extends msg(247218, { from: i32, cnt: place }) {}
export class ResBRRecordsMsg extends msg(247118, { from: i32, cnt: i8, records: list(BRRecordBean) }) {}
export class BRMineViewBean extends rec({
  mineId: i64,
  mId: i32,
  point: PointBean,
  defenceSize: i32,
  castleId: i64,
}) {}
export class BRRogueViewBean extends rec({ rogueId: i64, mId: i32, point: PointBean }) {}
export class ReqBRViewMsg extends msg(247210, {}) {}
export class ResBRViewMsg extends msg(247110, {
  castleBeans: list(BRCastleViewBean),
  mineBeans: list(BRMineViewBean),
  troopBeans: list(TroopInMapBean),
  rogueBeans: list(BRRogueViewBean),
  beenEliminateCnt: i32,
}) {}
export class ReqBRSeasonMsg extends msg(247200, {}) {}
export class ReqBREnterMap2PlayMsg extends claim(247214, { enterPoint: PointBean }) {}
export class ResBREnterMap2PlayMsg extends msg(247114, { state: i32 }) {}
export class ReqBRTroopOptMsg extends claim(247217, {
  jobFlg: i32,
  troopIdx: place,
  targetId: i64,
  friendCastleId: i64,
}) {}
export class ResBRTroopOptMsg extends msg(247117, { state: i32 }) {}
export class ReqBRMoveCityMsg extends payment(247221, { point: PointBean }) {}
export class ResBRMoveCityMsg extends msg(247121, { state: i32 }) {}
export class ReqBRViewObjDetailMsg extends msg(247222, { viewObjId: i64 }) {}
/**
 * `viewObjId` repeats the request's, so a late answer can be told from the one for the object now
 * chosen. The detail itself is packed and goes through `decodeBean`.
 */
export class ResBRViewObjDetailMsg extends msg(247122, { viewObjId: i64, detial: BRViewDynamicBean }) {}
export class ReqBRSaveGuideGroupIdMsg extends report(247203, { groupId: i32 }) {}
export class BRSeasonBean extends rec({ stageMId: i32, startTime: i64, endTime: i64, hadPreRank: i32 }) {}
export class ResBRSeasonInfoMsg extends msg(247100, { season: BRSeasonBean }) {}
/**
 * Carries no `guideGroupIds`, so a handler should renew the two numbers and keep the list it has
 * from `ResBRGuideInfoMsg`.
 */
export class ResBRGuideInfoChangeMsg extends msg(247104, { joinTimes: i32, dispatched: i32 }) {}
export class NotifyBRStageMsg extends msg(247120, { stageMId: i32, startTime: i64 }) {}
export class NotifyBRRecordAddMsg extends msg(247119, { records: list(BRRecordBean) }) {}
export class BRPlayInfoBean extends rec({ key: i32, value: i64 }) {}
export class BRPlayInfosBean extends rec({ beans: list(BRPlayInfoBean) }) {}
export class NotifyBeenEliminateMsg extends msg(247130, { playInfo: BRPlayInfosBean }) {}
export class NotifyTopOneMsg extends msg(247131, { type: i32, playInfo: BRPlayInfosBean }) {}
export class DefenceViewBean extends rec({ defenceSize: i32 }) {}
export class OccupierBean extends rec({ defenceSize: i32, occupierCastleId: i64 }) {}
export class BRMoveCityBean extends rec({ castleId: i64, moveTo: PointBean }) {}
export class BRMoveCityCastleChangeBean extends rec({ resource: i64, moveCityTime: i64 }) {}
export class BRResourceChangeBean extends rec({ resource: i64, way: i32, change: i64 }) {}
/**
 * Both parts make the key, since an index alone doesn't say whose troop is meant.
 */
export class TroopKeyBean extends rec({ castleId: i64, troopIdx: place }) {}
export class BRFriendHelpTroopLeaveBean extends rec({ troopKey: TroopKeyBean }) {}
export class BRRoleRankBean extends rec({ facade: RoleSimpleBean, gamePlayScore: i32 }) {}
export class BRRoleRKDRankBean extends rec({
  facade: RoleSimpleBean,
  resource: i64,
  killCnt: i32,
  eliminateCnt: i32,
}) {}
export class BRGuildRankBean extends rec({ facade: GuildSimpleBean, rankScore: i64 }) {}
/**
 * Has the same single field as `TroopFightingBean`, so the bytes can't tell the two apart. Only
 * `flg` does: 0 for marching, 4 for fighting.
 */
export class TroopMarchingBean extends rec({ troopInMapId: i64 }) {}
export class TroopMiningBean extends rec({ mineId: i64, beginMining: i64, endMining: i64 }) {}
export class TroopBeHelpBean extends rec({ castleId: i64 }) {}
export class TroopFightingBean extends rec({ troopInMapId: i64 }) {}
