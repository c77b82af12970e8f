import { needOf, type OrderLevel } from '../../config/secretOrderMgr';

/** The part of a track that is reached, the highest level reached, and the score of the next. */
export type OrderValues = readonly [progress?: number, level?: number, nextNeed?: number];

const between = (index: number, count: number, value: number, from: number, to: number) =>
  (index + (value - from) / (to - from)) / (count - 1);

/** For a track whose levels need a score. */
export function progressByScore(levels: readonly OrderLevel[], score: number): OrderValues {
  if (!levels.length) return [0];
  const next = levels.findIndex(level => needOf(level) > score);
  if (next === 0) return [0, 0, needOf(levels[0])];
  const reached = levels[(next < 0 ? levels.length : next) - 1];
  if (next < 0) return [1, reached.q_id, needOf(reached)];
  const nextNeed = needOf(levels[next]);
  return [between(next - 1, levels.length, score, needOf(reached), nextNeed), reached.q_id, nextNeed];
}

/** For a track whose levels need a stage. The ids of stages have gaps, so their places count. */
export function progressByStage(
  levels: readonly OrderLevel[],
  stage: number,
  placeOf: (stage: number) => number,
): OrderValues {
  const own = placeOf(stage);
  const places = levels.map(level => placeOf(level.q_need_stage));
  const reached = places.findLastIndex(place => own >= place);
  if (reached < 0) return [0];
  if (reached === places.length - 1) return [1];
  return [between(reached, places.length, own, places[reached], places[reached + 1])];
}
