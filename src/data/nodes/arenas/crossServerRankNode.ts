import { DataNode } from '../dataNode';

type Ranked = { readonly rank: number };
const placeOf = ({ rank }: Ranked) => (rank < 1 ? Number.MAX_SAFE_INTEGER : rank);

/** The orders of rankings between servers. It keeps no data. */
export class CrossServerRankNode extends DataNode {
  init(): void {}

  onUpdate(_change?: unknown): void {
    this.notify();
  }

  /** Those without a rank come last. */
  _hitMemSort(a: Ranked, b: Ranked): number {
    return placeOf(a) - placeOf(b);
  }

  _rankRangeAwardSort(a: { rangeBegin: number }, b: { rangeBegin: number }): number {
    return a.rangeBegin - b.rangeBegin;
  }
}
