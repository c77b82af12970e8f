import { num } from '../table';

/** The columns of a row that holds for some ranks. An end of 0 stands for the first rank alone. */
export const rankRange = { q_id: num, q_range_begin: num, q_range_end: num };

export interface RankRange {
  readonly q_range_begin: number;
  readonly q_range_end: number;
}

export const coversRank = ({ q_range_begin, q_range_end }: RankRange, rank: number): boolean =>
  rank >= q_range_begin && rank <= (q_range_end || q_range_begin);

export const byFirstRank = <R extends RankRange>(rows: readonly R[]): readonly R[] =>
  rows.toSorted((a, b) => a.q_range_begin - b.q_range_begin);

export const bySort = <R extends { q_sort: number }>(rows: readonly R[]): readonly R[] =>
  rows.toSorted((a, b) => a.q_sort - b.q_sort);
