/*
 * Declares the rankings of the own server, with ids in 142, and those across servers, with ids in
 * 143. On the own server the request names a ranking by sortId and a start by fromIndex, and nine
 * list replies echo fromIndex. Each of them puts myItem beside items, so the player's own row is
 * read separately and need not be searched for in the list. Across servers a text rankKey names
 * the ranking, and one general unit record takes the place of the special rows.
 */
import { ItemInfo } from './itemRecords';
import { GuildSimpleBean, RoleSimpleBean } from './roleRecords';
import { claim, i32, i64, list, msg, place, rec, str } from './wire';

// Own server

export class ReqRankAddStarsMsg extends claim(142209, { sortId: i32, rank: i32 }) {}
export class ResRankAddStarsMsg extends msg(142109, { sortId: i32, rank: i32, stars: i32, leftNums: i32 }) {}
/**
 * Eight of the nine list replies carry no sortId, so there the message class tells which ranking
 * has arrived; 142111 alone repeats it.
 */
export class ReqRankInfoMsg extends msg(142212, { sortId: i32, fromIndex: i32 }) {}
export class LevelRankItem extends rec({ rank: i32, level: place, role: RoleSimpleBean }) {}
export class ResLevelRankInfoMsg extends msg(142101, {
  fromIndex: i32,
  items: list(LevelRankItem),
  myItem: LevelRankItem,
}) {}
export class PowerRankItem extends rec({ rank: i32, power: i64, role: RoleSimpleBean }) {}
export class ResPowerRankInfoMsg extends msg(142102, {
  fromIndex: i32,
  items: list(PowerRankItem),
  myItem: PowerRankItem,
  rankReward: i32,
}) {}
/**
 * power is i32 in this row for one god, while PowerRankItem holds its power as i64, so the two
 * can't share a field declaration.
 */
export class GodPowerRankItem extends rec({
  rank: i32,
  godModelId: i32,
  level: place,
  star: place,
  power: i32,
  role: RoleSimpleBean,
  skinModelId: i32,
  reincarnateLv: place,
}) {}
export class ResGodPowerRankInfoMsg extends msg(142103, {
  fromIndex: i32,
  items: list(GodPowerRankItem),
  myItem: GodPowerRankItem,
}) {}
export class WingRankItem extends rec({ rank: i32, wingLv: i32, role: RoleSimpleBean }) {}
export class ResWingRankInfoMsg extends msg(142104, {
  fromIndex: i32,
  items: list(WingRankItem),
  myItem: WingRankItem,
}) {}
export class AbyssRankItem extends rec({
  rank: i32,
  stars: i32,
  myAddStars: i32,
  passedfloor: i32,
  role: RoleSimpleBean,
}) {}
/**
 * leftNums stands in this reply, in 142110 and in 142109, so after adding stars the count can be
 * taken from 142109 without asking for the list again.
 */
export class ResAbyssRankInfoMsg extends msg(142105, {
  fromIndex: i32,
  items: list(AbyssRankItem),
  myItem: AbyssRankItem,
  leftNums: i32,
}) {}
export class FightendRankItem extends rec({ rank: i32, stageId: i32, role: RoleSimpleBean }) {}
export class ResFightendRankInfoMsg extends msg(142106, {
  fromIndex: i32,
  items: list(FightendRankItem),
  myItem: FightendRankItem,
}) {}
/**
 * Uses the same row record as 142105 but brings no leftNums. A handler shared by both must not
 * read that field here, or it would replace a known count with undefined.
 */
export class ResAbyssElementRankInfoMsg extends msg(142108, {
  fromIndex: i32,
  items: list(AbyssRankItem),
  myItem: AbyssRankItem,
}) {}
export class ExpedRankItem extends rec({
  rank: i32,
  stars: i32,
  myAddStars: i32,
  stageId: i32,
  role: RoleSimpleBean,
}) {}
export class ResExpedRankInfoMsg extends msg(142110, {
  fromIndex: i32,
  items: list(ExpedRankItem),
  myItem: ExpedRankItem,
  leftNums: i32,
}) {}
export class GodElementScoreRankItem extends rec({ rank: i32, score: i32, role: RoleSimpleBean }) {}
export class ResGodElementScoreRankInfoMsg extends msg(142111, {
  sortId: i32,
  fromIndex: i32,
  items: list(GodElementScoreRankItem),
  myItem: GodElementScoreRankItem,
}) {}
export class ResRewardSucMsg extends msg(142107, { sortId: i32, rank: i32, items: list(ItemInfo) }) {}

// Across servers

export class CrossRankDynBean extends rec({ key: i32, value: str }) {}
/**
 * A unit may stand for players or for guilds: unitContent lists roles and guildContent lists
 * guilds. Either list can be empty, so check its length before reading the first entry. unitId is
 * text, unlike the i64 roleId and guildId inside the lists.
 */
export class CrossRankUnitInfo extends rec({
  rank: i32,
  unitId: str,
  points: i64,
  unitContent: list(RoleSimpleBean),
  guildContent: list(GuildSimpleBean),
  dynDatas: list(CrossRankDynBean),
}) {}
export class ReqCrossRankingInfoMsg extends msg(143201, { rankKey: str, from: i32, cnt: place }) {}
export class ResCrossRankingInfoMsg extends msg(143101, {
  rankKey: str,
  from: i32,
  units: list(CrossRankUnitInfo),
  myUnit: CrossRankUnitInfo,
}) {}
/**
 * rankKey and unitId together name one row. The reply repeats both beside likeCnt, so the receiver
 * can find the row by id even if its list has been reloaded or reordered in the meantime.
 */
export class ReqCrossLikeRankMsg extends claim(143202, { rankKey: str, unitId: str }) {}
export class ResCrossLikeRankMsg extends msg(143102, { rankKey: str, unitId: str, likeCnt: i32 }) {}
