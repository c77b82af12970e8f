/** A team's hit points as a stack of bars. The top one, which is drained first, also holds what can't be divided. */
export interface HpStack {
  readonly totalHp: number;
  readonly maxCnt: number;
  readonly singleMax: number;
  readonly firstMaxHp: number;
}

export interface HpLayer {
  /** Counted from the bottom. */
  readonly index: number;
  readonly value: number;
  readonly capacity: number;
}

export function stackOfLayers(totalHp: number, count: number): HpStack {
  const maxCnt = Math.max(count, 1);
  const singleMax = Math.floor(totalHp / maxCnt);
  return { totalHp, maxCnt, singleMax, firstMaxHp: singleMax + (totalHp % maxCnt) };
}

/** A single layer is as large as what it holds. */
export function stackOfSize(totalHp: number, size: number): HpStack {
  const singleMax = Math.min(size, totalHp);
  return { totalHp, maxCnt: Math.max(Math.ceil(totalHp / size), 1), singleMax, firstMaxHp: singleMax };
}

/** The layer in which the hit points end. Exactly on a boundary that is the lower one, full. */
export function layerAt({ totalHp, maxCnt, singleMax, firstMaxHp }: HpStack, hp: number): HpLayer {
  const lost = Math.max(totalHp - hp, 0);
  if (lost < firstMaxHp) return { index: maxCnt - 1, value: firstMaxHp - lost, capacity: firstMaxHp };
  if (hp <= singleMax) return { index: 0, value: hp, capacity: singleMax };
  const lostBelow = lost - firstMaxHp;
  const index = Math.max(maxCnt - 2 - Math.floor(lostBelow / singleMax), 0);
  return { index, value: singleMax - (lostBelow % singleMax), capacity: singleMax };
}
