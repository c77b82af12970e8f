import { CrossRankUnitInfo } from '../../../src/protocol/rankings';
import { DIAMONDS, GOLD } from '../../content/items';
import { BEAD, claim, RARE_BEAD } from '../activities/missions';
import { FIRST_LEVEL, type Mission, roundPlayed, tally } from '../activities/running';
import { rewards, roundOf, text } from '../activities/widgets';
import { onlyLook } from '../changes';
import { rankedUnits } from '../crossRankings';
import type { Turn } from '../handlers';
import { roleOf } from '../people';
import { keep, type Player } from '../player';
import { rankPrizes } from '../rankPrizes';
import type { Goods } from '../wallet';

export const GAMES_TAB = 3;
export const banner = (name: string) => `res/ui/activity/board_banner_${name}.jpg`;
export const iconUrl = (thing: string) => `res/ui/activity/icon_${thing}.png`;

export const isOfSameRound = (turn: Turn, player: Player) =>
  onlyLook(() => roundPlayed({ ...turn, player }).value === roundPlayed(turn).value);

/** What another player's record keeps under a name, if he plays in the same round. */
export const tallyOf = (turn: Turn, player: Player, name: string) =>
  onlyLook(() => {
    const { value } = tally({ ...turn, player }, name);
    return value && isOfSameRound(turn, player) ? value : 0;
  });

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

interface Standing {
  round: number;
  rank: number;
  points: number;
}
const finals = keep('finalStandings', () => ({}) as Partial<Record<string, Standing>>);

/**
 * How a player stood when his last round was over. The first who comes back has it written down for all who played in it:
 * whoever is paid begins anew, which moves nobody else up.
 */
function finalStanding(turn: Turn, rankKey: string): Standing | undefined {
  const round = roundPlayed(turn).value;
  if (finals(turn.player)[rankKey]?.round !== round) {
    const players = new Map(turn.world.players.map(one => [String(one.id), one]));
    for (const { unitId, rank, points } of rankedUnits(turn, rankKey).all) {
      const player = players.get(unitId);
      if (player && isOfSameRound(turn, player))
        finals(player)[rankKey] = { round, rank, points: Number(points) };
    }
  }
  return finals(turn.player)[rankKey];
}

/** Pays the bands of an activity's ranking after each round. `least` are the points that a band needs. */
export function bandPrizes(title: string, rankKey: string, least: readonly number[] = []): void {
  rankPrizes({
    title,
    period: roundOf,
    rank(turn) {
      const final = finalStanding(turn, rankKey);
      return final?.points && turn.player.level >= FIRST_LEVEL ? final.rank : 0;
    },
    prize(rank, turn) {
      const points = finalStanding(turn, rankKey)?.points ?? 0;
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

/** What tasks have earned, and the player hasn't claimed. */
export const dueOf = (turn: Turn, tasks: readonly Task[]): Goods[] =>
  tasks
    .filter(({ name, done, goal, goods }) => claim(turn, name, goods, done >= goal).isDue)
    .map(({ goods }) => goods);

/** A task as the tower and the dice board have it. */
export function taskMission(turn: Turn, modelType: number, { name, desc, done, goal, goods }: Task): Mission {
  const reward = claim(turn, name, goods, done >= goal);
  const widgets = [rewards(0, goods), text(1, desc), reward.button(2), text(3, Math.min(done, goal), goal)];
  return { ...reward, modelType, widgets };
}
