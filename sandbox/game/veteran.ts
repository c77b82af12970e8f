import { DAY } from '../../src/framework/utils/durations';
import type { Turn } from './handlers';
import { newPlayer, type Player } from './player';
import type { World } from './world';

/** The far-advanced account. Whoever needs more than one adds to its name: "veteran2". */
export const VETERAN = 'veteran';

const LEVEL = 150;
const DAYS_PLAYED = 90;

const shares: ((turn: Turn) => void)[] = [];
const lastShares: typeof shares = [];

/**
 * Adds a feature's share to what a veteran has when he first logs in. He has his level by then; the other features'
 * shares may still be missing, unless this file imports theirs. What the step sends reaches nobody.
 *
 *     forVeteran(({ player }) => { tower(player).floor = 40; });
 */
export function forVeteran(share: (turn: Turn) => void): void {
  shares.push(share);
}

/**
 * A share that needs the others, as his old fights do, or that they must not see, as heroes who stay out of all troops. It
 * comes after them, whatever the order of the imports.
 */
export function forVeteranAtLast(share: (turn: Turn) => void): void {
  lastShares.push(share);
}

export const isVeteran = ({ account }: { account: string }): boolean => account.startsWith(VETERAN);

/** Lets a veteran into the world, with all that he has earned. */
export function addVeteran(world: World, account: string, server: number): Player {
  const born = newPlayer(world.nextPlayerId(), world.unusedName('Aldric'), world.now() - DAYS_PLAYED * DAY);
  const player = { ...born, account, server, level: LEVEL, lastLogin: world.now() };
  world.players.push(player);
  for (const share of [...shares, ...lastShares]) share({ player, world, send: () => {} });
  world.save();
  return player;
}
