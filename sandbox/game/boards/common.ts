import { CrossRankUnitInfo } from '../../../src/protocol/rankings';
import { DIAMONDS, GOLD } from '../../content/items';
import { BEAD, claim, RARE_BEAD } from '../activities/missions';
import { FIRST_LEVEL, type Mission, tally } from '../activities/running';
import { rewards, roundOf, text } from '../activities/widgets';
import { onlyLook } from '../changes';
import { rankedUnits } from '../crossRankings';
import type { Turn } from '../handlers';
import { roleOf } from '../people';
import type { Player } from '../player';
import { rankPrizes } from '../rankPrizes';
import type { Goods } from '../wallet';

export const GAMES_TAB = 3;
export const banner = (name: string) => `res/ui/activity/board_banner_${name}.jpg`;
export const iconUrl = (thing: string) => `res/ui/activity/icon_${thing}.png`;

/** What another player's record keeps under a name. */
export const tallyOf = (turn: Turn, player: Player, name: string) =>
  onlyLook(() => tally({ ...turn, player }, name).value);

export const unitOf = (player: Player, points: number) =>
  new CrossRankUnitInfo({
    unitId: String(player.id),
    points: BigInt(Math.floor(points)),
    unitContent: [roleOf(player)],
  });

/** Those who play, with what their records keep, among neighbours of whom each has less than the one before. */
export const rivals = (turn: Turn, name: string, best: number): CrossRankUnitInfo[] => [
  ...turn.world.neighbours.map((one, i) => unitOf(one, Math.max(best * 0.8 ** i, 1))),
  ...turn.world.players.map(one => unitOf(one, tallyOf(turn, one, name))),
];

/** The first and the last rank of a band, and its reward. */
export const BANDS = [
  [1, 1, `${RARE_BEAD},5;${DIAMONDS},1000`],
  [2, 3, `${RARE_BEAD},2;${DIAMONDS},500`],
  [4, 10, `${BEAD},3;${DIAMONDS},200`],
  [11, 100, `${GOLD},9000`],
] as const;

/** Pays the bands of an activity's ranking after each round. `least` are the points that a band needs. */
export function bandPrizes(title: string, rankKey: string, least: readonly number[] = []): void {
  const ownUnit = (turn: Turn) => rankedUnits(turn, rankKey).myUnit;
  rankPrizes({
    title,
    period: roundOf,
    rank(turn) {
      const unit = turn.player.level >= FIRST_LEVEL ? ownUnit(turn) : undefined;
      return unit?.points ? unit.rank : 0;
    },
    prize(rank, turn) {
      const points = Number(ownUnit(turn)?.points);
      return BANDS.find(([, last], i) => rank <= last && points >= (least[i] ?? 0))?.[2];
    },
  });
}

/** The bands as the tower and the dice board have them. */
export const bandMissions = (modelType: number): Mission[] =>
  BANDS.map(([first, last, goods]) => ({
    modelType,
    widgets: [rewards(0, goods), text(1006, '', `${first},${last},0`)],
  }));

export interface Task {
  /** Under which it is claimed once. */
  name: string;
  desc: string;
  done: number;
  goal: number;
  goods: Goods;
}

/** A task as the tower and the dice board have it. */
export function taskMission(turn: Turn, modelType: number, { name, desc, done, goal, goods }: Task): Mission {
  const reward = claim(turn, name, goods, done >= goal);
  const widgets = [rewards(0, goods), text(1, desc), reward.button(2), text(3, Math.min(done, goal), goal)];
  return { ...reward, modelType, widgets };
}
