import { SimpleItem } from './itemRecords';
import { RoleSimpleBean } from './roleRecords';
import { i32, i64, list, msg, rec } from './wire';

export class SacrificeGodBean extends rec({}) {}
export class ResSacrificeInfoMsg extends msg(238101, {
  gods: list(SacrificeGodBean),
  count: i32,
  goldCount: i32,
  sacrifieTime: i64,
  buyCnt: i32,
  spiritNum: i32,
  spiritSpeedCnt: i32,
  potencyCanGet: i32,
  helpCount: i32,
  maxModelId: i32,
}) {}
export class ResSacrificeHelpSpeedMsg extends msg(238113, {
  playerId: i64,
  sacrifieTime: i64,
  count: i32,
  goldCount: i32,
  helpCount: i32,
  itmes: list(SimpleItem),
  speedupTime: i32,
}) {}
export class SacrificeLogBean extends rec({ role: RoleSimpleBean, modelId: i32, time: i64 }) {}
export class SacrificeLogSelfBean extends rec({ role: RoleSimpleBean, speedupTime: i32, time: i64 }) {}
export class ResSacrificeLogMsg extends msg(238114, {
  logs: list(SacrificeLogBean),
  selfLogs: list(SacrificeLogSelfBean),
}) {}
export class SacrificePlayerBean extends rec({
  role: RoleSimpleBean,
  gods: list(i32),
  sacrifieTime: i64,
  count: i32,
  goldCount: i32,
  playerIds: list(i64),
}) {}
export class ResSacrificePlayersMsg extends msg(238102, {}) {}
export class ResSacrificeGodBuyMsg extends msg(238103, {}) {}
export class ResSacrificeCompoundMsg extends msg(238104, {}) {}
export class ResSacrificeGoMsg extends msg(238105, {}) {}
export class ResSacrificeBackMsg extends msg(238106, {}) {}
export class ResSacrificeDoMsg extends msg(238107, {}) {}
export class ResSacrificeRecoverMsg extends msg(238108, {}) {}
export class ResSacrificeSpeedUpMsg extends msg(238109, {}) {}
export class ResSacrificePotencyBallMsg extends msg(238110, {}) {}
export class ResSacrificeMoveMsg extends msg(238111, {}) {}
export class ResSacrificeSellMsg extends msg(238112, {}) {}
export class ResSacrificeBuyCntMsg extends msg(238115, {}) {}
export class ResSacrificeExchangeMsg extends msg(238116, {}) {}
export class ResSpiritNumUpdateMsg extends msg(238117, {}) {}
