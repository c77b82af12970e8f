/*
 * Declares what passes between client and server about the player's character: a full snapshot,
 * news of single values, and requests that change something. ResMyPlayerInfoMsg gives the broad
 * state, and smaller messages for money, experience, level or fight power touch parts of it
 * afterwards. Replies often have the id of their request less 100, as 103213 and 103113, but a
 * name change goes out as 103208 and comes back as 103117. New ids therefore have to be checked
 * against the whole range, not derived by rule.
 */
import { ItemInfo } from './itemRecords';
import { AvatarFrameInfo, AvatarInfo, GodSkinBean } from './roleRecords';
import {
  amount,
  balance,
  chosen,
  i8,
  i16,
  i32,
  i64,
  list,
  msg,
  payment,
  place,
  rec,
  setting,
  str,
  words,
} from './wire';

/**
 * Money, gold with diamond, and other currencies by id arrive in three separate balance messages,
 * so code that follows every balance has to handle 103105, 103109 and 103116.
 */
export class ResMoneyChangeMsg extends balance(103105, { money: i32 }) {}
export class WearEquipItemMsg extends msg(103102, { item: ItemInfo }) {}
export class UnwearEquipItemMsg extends msg(103106, { item: ItemInfo }) {}
/**
 * Some types differ from those in later updates: vipLv is i8 here and a place in 103118, and job
 * is i8 here and i32 in 103124. Code that copies an update into this snapshot has to keep the
 * narrower range in mind.
 */
export class ResMyPlayerInfoMsg extends msg(103107, {
  personId: i64,
  name: words,
  sex: i32,
  job: i8,
  level: place,
  mapId: i32,
  exp: i64,
  avatar: i32,
  avatarInfos: list(AvatarInfo),
  avatarFrameInfos: list(AvatarFrameInfo),
  avatarFrame: i32,
  cellnum: i16,
  storecellnum: i16,
  items: list(ItemInfo),
  guanzhiLv: i32,
  guanzhistage: i32,
  money: i32,
  crystal: i64,
  gold: i32,
  elementalCrystal: i32,
  wraithStone: i32,
  honour: i32,
  exploit: i32,
  abyssHeart: i32,
  contribution: i32,
  godheadDebris: i32,
  godheadExp: i32,
  createtime: i32,
  treasureScores: i32,
  guild: i64,
  guildName: words,
  enterGuildCnt: i32,
  vipLv: i8,
  totalFightPower: i64,
  chatLastId: i64,
  seal: i32,
  godhood: i32,
  force: i32,
  autoDecompose: i8,
  svrCreateTime: i32,
  skins: list(GodSkinBean),
  blackCardNo: i64,
  blackId: i32,
  blackAdRemainTime: i64,
  cupSize: i32,
  dragonAvatar: i32,
  dragonAvatarInfos: list(AvatarInfo),
  magicWeaponResetTime: i32,
  cardFrameId: i32,
}) {}
export class ResPlayerCheckOnlineMsg extends msg(103125, {
  othersid: i64,
  othersname: words,
  x: i16,
  y: i16,
  type: i8,
  isonline: i8,
}) {}
/**
 * x and y are i32 here but i16 in 103125, so a coordinate above 32767 fits this message and not
 * that one.
 */
export class ResPlayerDieMsg extends msg(103115, {
  personId: i64,
  autoRevive: i8,
  monstermodelid: i32,
  attackerid: i64,
  attackername: words,
  x: i32,
  y: i32,
  time: i32,
  type: i8,
}) {}
/**
 * The meeting messages in relations.ts pass this class to list() while their module loads.
 * Importing relations.ts from here would form a cycle, in which the class could be used before it
 * is initialised.
 */
export class FacadeInfo extends rec({ facadePos: i32, modelId: i32, facadeType: i32 }) {}
export class ReqChangePlayerNameMsg extends payment(103208, {
  newname: chosen(words),
  objType: chosen(i32),
}) {}
/**
 * The reply, 103110, repeats both fields, so a client can apply the outcome from the reply alone
 * without remembering what it asked.
 */
export class ReqGodTroopHideMsg extends setting(103210, { index: place, hide: i32 }) {}
export class ResGodTroopHideMsg extends msg(103110, { index: place, hide: i32 }) {}
export class ReqGodTroopDownDefendMsg extends msg(103211, { godId: i64 }) {}
export class ReqLegionRewardMsg extends payment(103212, { modelId: i32, num: amount }) {}
export class ReqLegionInfoMsg extends msg(103213, {}) {}
export class ResLegionInfoMsg extends msg(103113, { level: place, rewardValue: i32, todayValue: i32 }) {}
export class ResPlayerLevelUpMsg extends msg(103114, { personId: i64, currentLevel: place }) {}
/**
 * num is i64, while money and gold have i32 messages of their own, so a handler shared between
 * them needs room for the wider value.
 */
export class ResCurrencyChangeMsg extends balance(103116, { currencyId: i32, num: i64 }) {}
/**
 * The name comes together with a result, so a handler has to look at result before it takes over
 * newname.
 */
export class ResChangePlayerNameToClientMsg extends msg(103117, {
  playerId: i64,
  result: i32,
  newname: words,
}) {}
export class ResPlayerVipInfoMsg extends msg(103118, { playerId: i64, vipLv: place }) {}
export class ClientRoleParam extends rec({ key: i32, value: str }) {}
export class ResClientRoleParamsMsg extends msg(103120, { params: list(ClientRoleParam) }) {}
export class ReqSetClientRoleParamMsg extends msg(103221, { key: i32, value: str }) {}
/**
 * The request sends key and value side by side, but this reply nests them: the value is at
 * param.value, and key stands both beside param and inside it.
 */
export class ResSetClientRoleParamStatusMsg extends msg(103121, {
  status: i32,
  key: i32,
  param: ClientRoleParam,
}) {}
export class ResGoldChangeMsg extends balance(103109, { gold: i32, diamond: i32 }) {}
export class PlayerAttribute extends rec({ type: i32, value: i64 }) {}
export class ResPlayerAttributeChangeMsg extends msg(103101, {
  personId: i64,
  attributes: list(PlayerAttribute),
}) {}
export class ResPlayerExpChangeMsg extends msg(103103, { exp: i64 }) {}
export class ResPlayerMaxSpChangeMsg extends msg(103104, { maxSp: i32 }) {}
export class ResPlayerTotalFightPowerChangeMsg extends msg(103119, { totalFightPower: i64 }) {}
export class ResTruncheonUpdateInfoMsg extends msg(103122, { guanzhiLv: i32, guanzhistage: i32 }) {}
export class BeStrongScoreInfo extends rec({ id: i32, myscore: i32, svrScore: i32 }) {}
export class ReqBeStrongScoreInfoMsg extends msg(103223, {}) {}
export class ResBeStrongScoreInfoMsg extends msg(103123, { scores: list(BeStrongScoreInfo) }) {}
export class ReqChangePlayerSexMsg extends msg(103224, { sex: i32, objType: i32 }) {}
/**
 * A change of sex brings back job as well, so a receiver that updates sex alone would keep an
 * outdated job.
 */
export class ResChangePlayerSexToClientMsg extends msg(103124, {
  playerId: i64,
  result: i32,
  sex: i32,
  job: i32,
}) {}
export class ReqChangePacketOpenPanelMsg extends msg(103226, {}) {}
export class ResChangePacketOpenPanelMsg extends msg(103126, { code: str }) {}
