/*
 * Holds rows of god cells and works out how long each still rests. A message tells the
 * milliseconds left; the row notes the server time of its arrival and subtracts what has passed
 * whenever it is read, so no timer runs. Cells have to be replaced through the setters, which keep
 * the noted times in step.
 */
import { GameUtils } from '../../../framework/utils/gameUtils';
import { secondToTimeStr } from '../../../framework/utils/times';
import type { GodCellBean } from '../../../protocol/pantheon';
import { isHeld, q_fire_unlock } from '../../config/holyLand/pantheonProtoManager';
import { getSimpleItem } from '../../text/simpleItems';

export const CellKind = { temple: 0, fire: 1 } as const;

export const isLocked = (cell: GodCellBean): boolean => cell.lock === 1;

const now = () => GameUtils.ServerTime / 1000;

/** A row of cells with their cooldowns. */
export class CellRow {
  cells: GodCellBean[] = [];
  /** When each running cooldown was told, in seconds of the server. */
  private readonly receivedAt = new Map<number, number>();

  get firstLocked(): GodCellBean | undefined {
    return this.cells.find(isLocked);
  }

  setCells(cells: GodCellBean[]): void {
    this.cells = cells;
    // An index that no longer rests would otherwise stay among the cooldowns as 0 and become the
    // shortest of them.
    this.receivedAt.clear();
    for (const cell of cells) if (cell.remainTime) this.setTime(cell.index);
  }

  setCell(cell: GodCellBean): void {
    // A cell with an index that the row doesn't have is not added.
    this.cells = this.cells.map(old => (old.index === cell.index ? cell : old));
    if (cell.remainTime) this.setTime(cell.index);
    else this.removeTime(cell.index);
  }

  find(index: number): GodCellBean | undefined {
    return this.cells.find(cell => cell.index === index);
  }

  setTime(index: number): void {
    this.receivedAt.set(index, now());
  }

  removeTime(index: number): void {
    this.receivedAt.delete(index);
  }

  /** The seconds left. */
  getCellCding(index: number): number {
    const received = this.receivedAt.get(index);
    if (received === undefined) return 0;
    // 90000 ms told 30.5 s ago give 90 - 30.5 = 59.5, floored to 59.
    const left = Number(this.find(index)?.remainTime ?? 0) / 1000 - (now() - received);
    return Math.max(Math.floor(left), 0);
  }

  /** The seconds left of each cooldown of which the server hasn't told the end. */
  get cooldowns(): number[] {
    return [...this.receivedAt.keys()].map(index => this.getCellCding(index));
  }

  getCellCdTxt(index: number): string {
    return secondToTimeStr(this.getCellCding(index));
  }
}

/** The cells for gods with divine fire. */
export class PantheonFireInfo extends CellRow {
  unlockFireCellCnt = 0;

  get fireCells(): GodCellBean[] {
    return this.cells;
  }

  setFireCells(cells: GodCellBean[]): void {
    this.setCells(cells);
  }

  setUnlockFireCellCnt(count: number): void {
    this.unlockFireCellCnt = count;
  }

  canOpenCell(): boolean {
    const next = this.firstLocked;
    // The table counts from 1, the cells from 0: locked cell 4 looks up row 5.
    const row = next && q_fire_unlock.get(next.index + 1);
    return !!row && isHeld(getSimpleItem(row.q_price));
  }
}
