/*
 * Holds the player's marks by position and judges them against the config tables: which position
 * is open, what the next level costs and how much power a mark gives. The player's office level is
 * read anew at each question, so nothing here needs a refresh when it rises.
 */
import { services } from '../../../framework/services';
import { numberPairs } from '../../../framework/utils/text';
import type { TruncheonMarkBean } from '../../../protocol/items';
import { AchieveProtoManager, q_imprint, q_imprintlevel } from '../../config/achieveProtoManager';
import { ItemProtoManager } from '../../config/itemProtoManager';

const office = AchieveProtoManager.Instance;

/** The imprint marks of the player's office, by position. */
export class ImprintMarks {
  private readonly marks = new Map<number, TruncheonMarkBean>();

  get(position: number): TruncheonMarkBean | undefined {
    return this.marks.get(position);
  }

  set(mark: TruncheonMarkBean): void {
    // A mark replaces the former one of its position, so levels are never added twice.
    this.marks.set(mark.pos, mark);
  }

  clear(): void {
    this.marks.clear();
  }

  get all(): readonly TruncheonMarkBean[] {
    return [...this.marks.values()];
  }

  get totalLevel(): number {
    return this.all.reduce((sum, mark) => sum + mark.level, 0);
  }

  /** Whether a position waits for its first mark. */
  canActivate(position: number): boolean {
    return isOpen(position) && !this.levelAt(position);
  }

  /** Whether the player can activate or raise a mark. Positions that were always open don't call for it. */
  canImprove(position: number): boolean {
    if (!q_imprint.get(position)?.q_open || !isOpen(position)) return false;
    const level = this.levelAt(position);
    // The first mark has no price here; an open position is enough.
    if (!level) return true;
    // The price of the next level stands in the row of the present one: a mark of level 2 at
    // position 1 reads `q_upgrate1` of row 2.
    const cost = q_imprintlevel.get(level)?.[`q_upgrate${position}`];
    if (!cost || level >= office.max_imprint_level) return false;
    // Every item of the price must be there: '70,3' fails with two of item 70.
    return numberPairs(cost).every(
      ([item, count]) => ItemProtoManager.Instance.getBagNumByMid(item) >= count,
    );
  }

  get power(): number {
    return this.all.reduce(
      (sum, { pos, level }) => sum + (q_imprintlevel.get(level)?.[`q_power${pos}`] ?? 0),
      0,
    );
  }

  private levelAt(position: number): number {
    return this.marks.get(position)?.level ?? 0;
  }
}

export const markPositions = (): readonly number[] => q_imprint.keys();

/**
 * A position without a row counts as closed.
 */
function isOpen(position: number): boolean {
  const row = q_imprint.get(position);
  return !!row && services.data.CharactorInfo.guanzhiLv >= row.q_open;
}
