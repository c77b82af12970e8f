import type { TsrTarget } from '../../../data/config/voyage/tsrProtoMgr';

export const BoxState = { locked: 0, reached: 1, taken: 2 } as const;
export type BoxState = (typeof BoxState)[keyof typeof BoxState];

/** Where the boxes stand on the bar. */
const PLACES = [33, 73, 112, 150];
export const BAR_END = 150;
/** The bar is never quite empty. */
const LEAST = 0.00001;

type Targets = readonly TsrTarget[];

/** The four targets to show: those with the first that waits to be claimed, else those among which the stars lie. */
export function groupOf(targets: Targets, stars: number, stateOf: (target: TsrTarget) => BoxState): Targets {
  const aim = targets.find(target => stateOf(target) === BoxState.reached)?.q_stars ?? stars;
  for (let end = PLACES.length; end <= targets.length; end += PLACES.length)
    if (targets[end - 1].q_stars >= aim) return targets.slice(end - PLACES.length, end);
  return targets.slice(-PLACES.length);
}

export function barValue(targets: Targets, group: Targets, stars: number): number {
  const next = group.findIndex(target => target.q_stars >= stars);
  if (next < 0) return BAR_END;
  const upper = group[next].q_stars;
  const before = next > 0 ? group[next - 1] : targets.find(target => target.q_key === group[0].q_key - 1);
  const lower = before?.q_stars ?? 0;
  const bottom = next > 0 ? PLACES[next - 1] : 0;
  const value = upper > 0 ? bottom + ((stars - lower) / (upper - lower)) * (PLACES[next] - bottom) : 0;
  return value > 0 ? value : LEAST;
}
