import {
  type CrossRankUnitInfo,
  ReqCrossRankingInfoMsg,
  ResCrossRankingInfoMsg,
} from '../../src/protocol/rankings';
import { on, type Turn } from './handlers';

const rankings = new Map<string, (turn: Turn) => CrossRankUnitInfo[]>();

/** Adds a ranking that clients ask for by its key. It is sorted and numbered here. */
export function crossRanking(key: string, units: (turn: Turn) => CrossRankUnitInfo[]): void {
  rankings.set(key, units);
}

/** All of a ranking, and the player's own entry if he has one. */
export function rankedUnits(turn: Turn, rankKey: string) {
  const all = (rankings.get(rankKey)?.(turn) ?? []).sort((a, b) => Number(b.points - a.points));
  for (const [index, unit] of all.entries()) unit.rank = index + 1;
  return { all, myUnit: all.find(({ unitId }) => unitId === String(turn.player.id)) };
}

on(ReqCrossRankingInfoMsg, (turn, { rankKey, from, cnt }) => {
  const { all, myUnit } = rankedUnits(turn, rankKey);
  const first = Math.max(from - 1, 0);
  turn.send(new ResCrossRankingInfoMsg({ rankKey, from, units: all.slice(first, first + cnt), myUnit }));
});
