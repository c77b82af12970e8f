import { clamp } from '../../../platform/clamp';

/** A team's hit points as a stack of bars. All hold `singleMax`, but the top one, which is drained first, holds the rest. */
export interface HpStack {
  readonly totalHp: number;
  readonly maxCnt: number;
  readonly singleMax: number;
}

export interface HpLayer {
  /** Counted from the bottom. */
  readonly index: number;
  readonly value: number;
  readonly capacity: number;
}

export function stackOfLayers(totalHp: number, count: number): HpStack {
  const maxCnt = Math.max(count, 1);
  return { totalHp, maxCnt, singleMax: Math.floor(totalHp / maxCnt) };
}

export function stackOfSize(totalHp: number, size: number): HpStack {
  return { totalHp, maxCnt: Math.max(Math.ceil(totalHp / size), 1), singleMax: Math.min(size, totalHp) };
}

/** The layer in which the hit points end. Exactly on a boundary that is the lower one, full. */
export function layerAt({ totalHp, maxCnt, singleMax }: HpStack, hp: number): HpLayer {
  const firstMaxHp = totalHp - singleMax * (maxCnt - 1);
  const left = Math.min(hp, totalHp);
  const index = clamp(Math.ceil(left / singleMax || 0) - 1, 0, maxCnt - 1);
  return {
    index,
    value: left - singleMax * index,
    capacity: index === maxCnt - 1 ? firstMaxHp : singleMax,
  };
}
