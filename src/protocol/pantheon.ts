import { i32, i64, list, msg, rec } from './wire';

export class GodCellBean extends rec({
  index: i32,
  lock: i32,
  godId: i64,
  keepLvl: i32,
  keepBreakcnt: i32,
  minLvl: i32,
  remainTime: i64,
}) {}
export class PantheonResonBean extends rec({}) {}
export class ResPantheonInfoMsg extends msg(216101, {
  cells: list(GodCellBean),
  topGodIds: list(i64),
  unlockCellCnt: i32,
  resonBean: PantheonResonBean,
  fireCells: list(GodCellBean),
  unlockFireCellCnt: i32,
}) {}
export class ResPantheonAddMsg extends msg(216102, {}) {}
export class ResPantheonRemoveMsg extends msg(216103, {}) {}
export class ResPantheonUnlockMsg extends msg(216104, {}) {}
export class ResPantheonBuyCellMsg extends msg(216105, {}) {}
export class ResPantheonClearCdMsg extends msg(216106, {}) {}
export class ResPantheonActiveMsg extends msg(216107, {}) {}
export class ResPantheonFillMsg extends msg(216108, {}) {}
export class ResPantheonUpgradeMsg extends msg(216109, {}) {}
export class ResPantheonUpstageMsg extends msg(216110, {}) {}
export class ResPantheonAddInFireMsg extends msg(216111, {}) {}
export class ResPantheonRemoveInFireMsg extends msg(216112, {}) {}
export class ResPantheonUnlockInFireMsg extends msg(216113, {}) {}
export class ResPantheonClearCdInFireMsg extends msg(216114, {}) {}
