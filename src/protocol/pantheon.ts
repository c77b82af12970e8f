/*
 * Declares the exchange about cells that hold gods and about one reson record. Every request,
 * 216201 to 216214, has its reply at the id less 100, so 216208 is answered by 216108. The info
 * reply brings the full state: two separate lists of cells, the unlocked count for each, and the
 * reson record. The replies to actions bring a part of that state, which the receiver has to merge
 * in.
 */
import { chosen, claim, i32, i64, list, msg, payment, place, rec } from './wire';

/**
 * A cell tells its index but not its list. Both cells and fireCells use this record, so index 2
 * may occur in each, and the message class has to tell which list an update belongs to.
 */
export class GodCellBean extends rec({
  index: place,
  lock: i32,
  godId: i64,
  keepLvl: place,
  keepBreakcnt: place,
  minLvl: i32,
  remainTime: i64,
}) {}
export class PantheonResonBean extends rec({ level: place, stage: i32, energy: i32 }) {}
export class ReqPantheonInfoMsg extends msg(216201, {}) {}
export class ResPantheonInfoMsg extends msg(216101, {
  cells: list(GodCellBean),
  topGodIds: list(i64),
  unlockCellCnt: i32,
  resonBean: PantheonResonBean,
  fireCells: list(GodCellBean),
  unlockFireCellCnt: i32,
}) {}
/**
 * The request names a cell by index and a god by id. The reply returns the whole cell, so the
 * receiver can replace its copy at that index instead of patching single fields.
 */
export class ReqPantheonAddMsg extends claim(216202, { index: place, godId: chosen(i64) }) {}
export class ResPantheonAddMsg extends msg(216102, { cell: GodCellBean }) {}
export class ReqPantheonRemoveMsg extends claim(216203, { index: place }) {}
export class ResPantheonRemoveMsg extends msg(216103, { cell: GodCellBean }) {}
export class ReqPantheonUnlockMsg extends payment(216204, { index: place }) {}
export class ResPantheonUnlockMsg extends msg(216104, { cell: GodCellBean, unlockCellCnt: i32 }) {}
export class ReqPantheonBuyCellMsg extends payment(216205, {}) {}
/**
 * Returns a list, unlike the replies for adding, removing and unlocking, so a handler must be
 * ready for several changed cells.
 */
export class ResPantheonBuyCellMsg extends msg(216105, { cells: list(GodCellBean) }) {}
export class ReqPantheonClearCdMsg extends payment(216206, { index: place }) {}
export class ResPantheonClearCdMsg extends msg(216106, { cell: GodCellBean }) {}
export class ReqPantheonActiveMsg extends claim(216207, {}) {}
export class ResPantheonActiveMsg extends msg(216107, { resonBean: PantheonResonBean }) {}
export class ReqPantheonFillMsg extends payment(216208, {}) {}
export class ResPantheonFillMsg extends msg(216108, { resonBean: PantheonResonBean }) {}
export class ReqPantheonUpgradeMsg extends payment(216209, {}) {}
export class ResPantheonUpgradeMsg extends msg(216109, { resonBean: PantheonResonBean }) {}
export class ReqPantheonUpstageMsg extends payment(216210, {}) {}
export class ResPantheonUpstageMsg extends msg(216110, { resonBean: PantheonResonBean }) {}
export class ReqPantheonAddInFireMsg extends claim(216211, { index: place, godId: chosen(i64) }) {}
export class ResPantheonAddInFireMsg extends msg(216111, { cell: GodCellBean }) {}
export class ReqPantheonRemoveInFireMsg extends claim(216212, { index: place }) {}
export class ResPantheonRemoveInFireMsg extends msg(216112, { cell: GodCellBean }) {}
export class ReqPantheonUnlockInFireMsg extends payment(216213, { index: place }) {}
/**
 * The count is unlockFireCellCnt here and unlockCellCnt in 216104, so a handler shared by both
 * unlock replies has to read two names.
 */
export class ResPantheonUnlockInFireMsg extends msg(216113, { cell: GodCellBean, unlockFireCellCnt: i32 }) {}
export class ReqPantheonClearCdInFireMsg extends payment(216214, { index: place }) {}
export class ResPantheonClearCdInFireMsg extends msg(216114, { cell: GodCellBean }) {}
