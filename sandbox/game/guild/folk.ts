import { folkNames } from '../../content/guild';
import { neighbours } from '../../content/neighbours';
import { Latest } from '../../latest';
import { camp, MAIN_TROOP, newHero } from '../heroes';
import { newPlayer, type Player } from '../player';
import { look } from '../portraits';
import { knowStrangers } from '../world';

// The people who fill the guilds. Each guild has its own, who are known by their ids alone.

const FIRST_ID = 770_000_000n;
const PER_GUILD = 100n;
const LAST_ID = FIRST_ID + 10_000n * PER_GUILD;

/** Anybody may ask for a million of them. Each is made again as he was. */
const made = new Latest<bigint, Player>(10_000);

export const folkId = (guildId: bigint, number: number): bigint =>
  FIRST_ID + guildId * PER_GUILD + BigInt(number);
export const isFolk = (id: bigint): boolean => id >= FIRST_ID && id < LAST_ID;

function make(id: bigint): Player {
  const seed = Number((id - FIRST_ID) / PER_GUILD) * 7 + Number(id % PER_GUILD);
  const { woman, portrait, heroes } = neighbours[seed % neighbours.length];
  const level = 30 + ((seed * 13) % 50);
  const player = { ...newPlayer(id, folkNames[seed % folkNames.length], 0), sex: woman ? 2 : 1, level };
  look(player).portrait = portrait;
  const own = camp(player);
  own.heroes = heroes.map((model, place) => newHero(BigInt(place + 1), model, level));
  own.troops[MAIN_TROOP] = own.heroes.map(hero => hero.id);
  made.set(id, player);
  return player;
}

knowStrangers(id => (isFolk(id) ? (made.get(id) ?? make(id)) : undefined));
