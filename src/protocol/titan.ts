/*
 * Declares the titan panel and its damage ranking, with qid telling the titans apart in both.
 */
import { RoleSimpleBean } from './roleRecords';
import { i32, i64, list, msg, rec } from './wire';

export class TitanPanelInfoBean extends rec({
  qid: i32,
  remainTime: i32,
  status: i32,
  maxHp: i64,
  hp: i64,
  fightcnt: i32,
  inspireVal: i32,
  inspireCnt: i32,
  jioncnt: i32,
}) {}
export class ResTitanPanelInfoMsg extends msg(268100, {
  enteredCnt: i32,
  paycnt: i32,
  remainTime: i32,
  bossLv: i32,
  titanInfos: list(TitanPanelInfoBean),
}) {}
export class PlayerDmgTitanBean extends rec({ rank: i32, damage: i64, role: RoleSimpleBean }) {}
/**
 * The player's own rank has its own field, so it can be shown even when rankInfos does not include
 * it.
 */
export class ResDamageRankingTitanMsg extends msg(268104, {
  qid: i32,
  rankInfos: list(PlayerDmgTitanBean),
  myRankInfo: PlayerDmgTitanBean,
}) {}
