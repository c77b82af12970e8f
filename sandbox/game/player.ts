import type { WireMessage } from '../../src/protocol/wire';
import { clashes } from '../clashes';
import type { Language } from '../content/languages';
import { markPart } from './changes';

/** What the server remembers of one role. Features keep what is theirs through `keep`. */
export interface Player {
  id: bigint;
  /** The account and the server on which it plays. */
  account: string;
  server: number;
  /** In which he plays. His client doesn't tell it again when it comes back after a lost connection. */
  language?: Language;
  name: string;
  /** 1 man, 2 woman */
  sex: number;
  job: number;
  level: number;
  vip: number;
  /** When the role was made, in milliseconds. */
  created: number;
  /** Clients see by it whether somebody has played at another device since. */
  lastLogin: number;
  lastLeft?: number;
  /** Amounts by currency: -1 gold, -2 diamonds, and so on as in the item table. */
  money: Record<number, number>;
  /** How far a tester had moved the server's clock when this was written down. */
  clockAhead?: number;
  /** That of the world he lives in. */
  zone?: number;
  kept: Record<string, object>;
  /** The day on which he last went into a fight: `beganToday` asks it. */
  fightDay?: number;
  /** Leads him into the fight that he is in, when the server starts again. */
  way?: {
    request: WireMessage;
    /** What has changed until the fight began, such as his tickets, as it was before. */
    before?: Pick<Player, 'money' | 'kept'>;
  };
}

/** If the server was ended while he played, his login is all that it knows. */
export const lastSeen = ({ lastLogin, lastLeft = 0 }: Player): number => Math.max(lastLogin, lastLeft);

/** Somebody who begins to play, or to live here without playing: then no account is his. */
export function newPlayer(id: bigint, name: string, now: number): Player {
  return {
    id,
    account: '',
    server: 1,
    name,
    sex: 1,
    job: 1,
    level: 1,
    vip: 0,
    created: now,
    lastLogin: now,
    money: {},
    kept: {},
  };
}

/** Parts of records that have all that this version of the server wants of them. */
const complete = new WeakSet<object>();
const keptNames = new Set<string>();

/**
 * A feature's own part of the record. It is made when somebody first asks for it, and what an older version didn't
 * keep is added, so that features may come and grow in a world that is played already:
 *
 *     const friends = keep('friends', () => ({ ids: [] as bigint[] }));
 *     friends(player).ids.push(other.id);
 */
export function keep<T extends object>(name: string, fresh: (player: Player) => T): (player: Player) => T {
  if (keptNames.has(name)) clashes.push(`${name} is kept twice`);
  keptNames.add(name);
  return player => partOf(player, name, () => fresh(player));
}

/** How the log names a player, whose data may be broken. */
export const inLog = ({ name, id }: Pick<Player, 'name' | 'id'>): string => `${name} (player ${id})`;

/** The same for whatever else is kept between runs. */
export function partOf<T extends object>({ kept }: Pick<Player, 'kept'>, name: string, fresh: () => T): T {
  const held = kept[name];
  const own = held && complete.has(held) ? (held as T) : Object.assign(fresh(), held);
  complete.add(own);
  kept[name] = own;
  markPart(kept, own);
  return own;
}

/**
 * How long a kept moment is over, or how many days a kept day. One that is still to come counts as now from here on:
 * the machine's clock ran ahead when it was kept, and has been put right.
 */
export function passedSince<K extends PropertyKey>(own: Record<K, number>, moment: K, now: number): number {
  own[moment] = Math.min(own[moment], now);
  return now - own[moment];
}

/** A part of a record as it stands on a day: the first look of each day sets `fresh` in it. */
export function onDay<T extends { day: number }>(day: number, own: T, fresh: Partial<T>): T {
  return own.day === day ? own : Object.assign(own, fresh, { day });
}
