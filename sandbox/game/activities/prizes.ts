import { numberPairs } from '../../../src/framework/utils/text';
import { DIAMONDS, GOLD } from '../../content/items';
import type { Turn } from '../handlers';
import { amountOf, type Goods, pay } from '../wallet';
import { BEAD, FOOD, RARE_BEAD, STONE } from './missions';
import { text } from './widgets';

/** What the games give, each as "item,count". */
export const PRIZES = [
  `${RARE_BEAD},1`,
  `${GOLD},5000`,
  `${STONE},20`,
  `${DIAMONDS},50`,
  `${FOOD[0]},3`,
  `${BEAD},1`,
  `${GOLD},20000`,
  `${FOOD[1]},2`,
  `${STONE},60`,
  `${DIAMONDS},20`,
  `${FOOD[2]},1`,
  `${BEAD},3`,
] as const;

/** Goods as widgets name them. */
export const asItem = (goods: Goods) => `1,${goods}`;

export const anyOf = <T>({ world }: Turn, choices: readonly T[]): T => choices[world.roll(choices.length)];

export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** A picture that a title shows itself. */
export const picture = (ctrlIndex: number, name: string) =>
  text(ctrlIndex, `res/ui/activity/scene_${name}.jpg`);

/** Pays the first price if the player has it, else the second. */
export function payEither(turn: Turn, first: Goods, second: Goods): boolean {
  const [[id, count]] = numberPairs(first);
  return pay(turn, amountOf(turn.player, id) >= count ? first : second);
}

/** The heroes who are born with five stars. */
export const LEGENDS = [1006, 1007, 1011, 1012] as const;

/** A list of recent wins keeps its length: a new win takes the place of the oldest. */
export function noteWin({ player }: Turn, list: { wins: string[]; count: number }, goods: Goods): void {
  list.wins[list.count++ % list.wins.length] = `${player.name},${goods}`;
}

export const othersWins = (prizes: readonly Goods[]): string[] =>
  ['Bramble', 'Old Tom', 'Nettle', 'Quill'].map((name, i) => `${name},${prizes[i % prizes.length]}`);
