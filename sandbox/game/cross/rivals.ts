import { q_bot_name } from '../../../src/data/config/botTables';
import { FIRST_DEFENCE } from '../../../src/data/nodes/arenas/rankReplays';
import { TroopGroup } from '../../../src/data/troops/troopIndex';
import { troopModels } from '../../content/crossModes';
import { CHAMPION_LEVEL, CHAMPIONS, portraitOf } from '../../content/robots';
import { grownHero } from '../grownHero';
import { camp, MAIN_TROOP } from '../heroes';
import { sideOf, unseenMatch } from '../matches';
import { newPlayer, type Player } from '../player';
import { look } from '../portraits';
import { knowStrangers, type World } from '../world';

// The players of other servers, and the robots, whom the modes between servers offer as opponents.

const FIRST_ID = 3_000_000_000n;
const FIRST_NAMES = ['Red', 'Old', 'Wild', 'Mad', 'Sly', 'Grim'];
const LAST_NAMES = ['Fox', 'Owl', 'Elk', 'Bee', 'Yak', 'Eel'];

/** Somebody whom nobody plays. The first of his troops is his main one. */
export function madeUp(
  id: bigint,
  name: string,
  level: number,
  troops: readonly (readonly number[])[],
): Player {
  const player = { ...newPlayer(id, name, 0), level };
  const own = camp(player);
  look(player).portrait = portraitOf(troops[0][0]);
  own.heroes = troops.flat().map((model, i) => grownHero(BigInt(i + 1), model, level));
  for (const [i, troop] of TroopGroup.crossArenaDefence.entries())
    own.troops[troop] = own.heroes.slice(5 * i, 5 * i + 5).map(hero => hero.id);
  own.troops[MAIN_TROOP] = own.troops[TroopGroup.crossArenaDefence[0]];
  return player;
}

let known: readonly Player[] | undefined;

/** The strongest first. */
export function strangers(): readonly Player[] {
  return (known ??= Array.from({ length: FIRST_NAMES.length * LAST_NAMES.length }, (_, i) => {
    const name = `${FIRST_NAMES[i % 6]} ${LAST_NAMES[(i + Math.floor(i / 6)) % 6]}`;
    const troops = [0, 1, 2].map(troop => troopModels(i + troop));
    const level = i < CHAMPIONS ? CHAMPION_LEVEL : Math.round(80 * 0.93 ** i);
    return Object.assign(madeUp(FIRST_ID + BigInt(i), name, level, troops), { server: 2 + (i % 5) });
  }));
}

export const findStranger = (id: bigint) => (id >= FIRST_ID ? strangers()[Number(id - FIRST_ID)] : undefined);

knowStrangers(findStranger);

/** A row of any table of robots. */
export function robotOf(row: { q_id: number; q_name_id: number; q_botlv_att_id: number }): Player {
  const models = Object.entries(row).flatMap(([column, id]) =>
    column.startsWith('q_god_bot_id') && id ? [id] : [],
  );
  const troops = [0, 5, 10].map(first => models.slice(first, first + 5));
  return madeUp(
    BigInt(row.q_id),
    q_bot_name.get(row.q_name_id)?.q_robot_name ?? '',
    row.q_botlv_att_id,
    troops,
  );
}

/** An old fight, with the type that its report has: an even one is a win of the player. */
export function oldFight(world: World, zone: number, player: Player, rival: Player, wasAttacked: boolean) {
  const [attacker, defender] = (wasAttacked ? [rival, player] : [player, rival]).map(one => [sideOf(one)]);
  const { isWon, recordId } = unseenMatch(world, { zone, attacker, defender });
  return { type: (wasAttacked ? FIRST_DEFENCE : 0) + Number(isWon === wasAttacked), recordId };
}

/** A ranking of others, with the player at his place; 0 leaves him out. */
export const withPlayerAt = (others: readonly Player[], player: Player, place: number) =>
  place > 0 ? others.toSpliced(place - 1, 0, player) : others;

const PAGE = 30;
/** One page of a ranking, each with his rank. */
export const rankPage = <Entry>(
  ranking: readonly Player[],
  page: number,
  entry: (player: Player, rank: number) => Entry,
) =>
  ranking.slice((page - 1) * PAGE, page * PAGE).map((player, i) => entry(player, (page - 1) * PAGE + i + 1));
