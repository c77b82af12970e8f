/*
 * Ranks players, neighbours and robots by a measure chosen for each kind of ranking, and answers
 * clients who page through the lists or like somebody in them. A request goes from the kind to a
 * measure, then to a sorted list, and from there to a page whose rows carry the measured value.
 * The arena alone brings its own order. Rankings are worked out anew whenever they are asked for;
 * what is kept is whom a player has liked today, which decides the stars shown, the likes left and
 * the badges.
 */
import { q_god } from '../../src/data/config/godTables';
import { isElementRank, RankKind } from '../../src/data/nodes/arenas/rankKind';
import { ArenaRankStarsInfo, ReqGetArenaRanksMsg, ResArenaRankEntrysInfoMsg } from '../../src/protocol/arena';
import * as wire from '../../src/protocol/rankings';
import type { RoleSimpleBean } from '../../src/protocol/roleRecords';
import { GOLD } from '../content/items';
import { likedRanks, RANKS_A_PAGE } from '../content/rankings';
import { stages } from '../content/stages';
import { rankedFloor } from './abyss';
import { arenaEntry, arenaRanking, arenaRobots, heroPower } from './arena/standings';
import { badge } from './badges';
import { doneStage } from './campaign';
import { onlyLook } from './changes';
import { on, type Turn } from './handlers';
import { camp, troopPower } from './heroes';
import { onCard, roleOf } from './people';
import { keep, onDay, type Player } from './player';
import { giveInPassing } from './wallet';

// The rankings of the own server: its players, their neighbours and the arena's robots.

const LIKES_A_DAY = 3;
/**
 * Goods as text, the item and then its number: 1000 gold for each like given.
 */
const THANKS = `${GOLD},1000`;

/** Whom the player has liked today, by ranking. */
const likes = keep('rankLikes', () => ({ day: -1, given: {} as Record<number, bigint[]> }));

/**
 * Gives the kept list itself, not a copy, so pushing an id to it records a like. `given` is read
 * only after `onDay`, which may have put an empty one in its place.
 */
function likedBy({ player, world }: Turn, kind: number): bigint[] {
  const own = likes(player);
  onDay(world.day, own, { given: {} });
  own.given[kind] ??= [];
  return own.given[kind];
}

/**
 * Counted for each ranking by itself: two likes in one leave 1 there and still 3 in another.
 */
const likesLeft = (turn: Turn, kind: number) => LIKES_A_DAY - likedBy(turn, kind).length;

/**
 * Stars follow from the level, and only the asker's own like is added. Somebody of level 41 shows
 * 20 stars, and 21 to a player who has liked him today; likes of others don't show.
 */
function likesOf(turn: Turn, kind: number, other: Player) {
  const myAddStars = Number(likedBy(turn, kind).includes(other.id));
  return { stars: Math.floor(other.level / 2) + myAddStars, myAddStars };
}

/**
 * Sorts a copy, so the camp keeps its order. Without heroes the result is undefined, which callers
 * have to handle.
 */
const bestHero = (player: Player) => camp(player).heroes.toSorted((a, b) => heroPower(b) - heroPower(a))[0];
/** Those whom nobody plays have come as far as their level suggests. */
const stageOf = (player: Player) =>
  player.account ? doneStage(player) : stages[Math.min(Math.floor(player.level / 3), stages.length - 1)].id;
/**
 * Neighbours and robots have no account and thus no progress of their own: level 41 counts as
 * floor 20, in both rankings of the abyss.
 */
const floorOf = (kind: number) => (player: Player) =>
  player.account ? rankedFloor(player, kind === RankKind.abyssElement) : Math.floor(player.level / 2);

function measureOf(kind: number): (player: Player) => number {
  if (kind === RankKind.level) return player => player.level;
  if (kind === RankKind.power) return player => troopPower(player);
  if (kind === RankKind.expedition) return stageOf;
  // The 0 covers an empty camp, for which `Math.max` would give -Infinity. It also keeps such a
  // player out of the ranking.
  if (kind === RankKind.godPower) return player => Math.max(0, ...camp(player).heroes.map(heroPower));
  // Whatever matched nothing above and is no element counts by floors, so new kinds need their
  // line before this one.
  if (!isElementRank(kind)) return floorOf(kind);
  // Elements count from 1: the first kind gives 1, the next 2. Their score adds level times stars,
  // so heroes of level 10 with 3 stars and level 20 with 2 make 30 + 40 = 70.
  const element = kind - RankKind.firstElement + 1;
  return player =>
    camp(player)
      .heroes.filter(hero => q_god.get(hero.model)?.q_troopId === element)
      .reduce((sum, hero) => sum + hero.level * hero.stars, 0);
}

/**
 * Best first. Who measures 0 is left out, so `indexOf` gives -1 for him and his rank becomes 0.
 */
function rankingOf({ world }: Turn, kind: number): Player[] {
  if (kind === RankKind.arena) return arenaRanking(world);
  const measure = measureOf(kind);
  // Each value is taken once, before sorting. Equal values keep the order of this list: players,
  // then neighbours, then robots.
  return [...world.players, ...world.neighbours, ...arenaRobots()]
    .map(player => ({ player, value: onlyLook(() => measure(player)) }))
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value)
    .map(({ player }) => player);
}

// Both ranks are places in the whole ranking, found by the identity of the player object, and 0
// for who isn't in it.
onCard((player, turn) => ({
  fightPowerRank: rankingOf(turn, RankKind.power).indexOf(player) + 1,
  arenaRank: rankingOf(turn, RankKind.arena).indexOf(player) + 1,
}));

/**
 * Pages count from 1. With 20 rows a page, page 2 would skip 20 and begin with rank 21. A page
 * behind the end is empty.
 */
function pageOf(ranking: readonly Player[], page: number) {
  const skipped = (page - 1) * RANKS_A_PAGE;
  return ranking
    .slice(skipped, skipped + RANKS_A_PAGE)
    .map((player, i) => ({ player, rank: skipped + i + 1 }));
}

// `fromIndex` is a page number here, not the index of a row.
on(wire.ReqRankInfoMsg, (turn, { sortId: kind, fromIndex }) => {
  const ranking = rankingOf(turn, kind);
  const value = measureOf(kind);
  // Builds the page and the asker's own row with the same `item`, so both have the same fields.
  // His row comes along on every page, with rank 0 if he isn't ranked.
  function listOf<Item>(item: (base: { rank: number; role: RoleSimpleBean }, player: Player) => Item) {
    const entry = (player: Player, rank: number) => item({ rank, role: roleOf(player) }, player);
    const items = pageOf(ranking, fromIndex).map(({ player, rank }) => entry(player, rank));
    return { fromIndex, items, myItem: entry(turn.player, ranking.indexOf(turn.player) + 1) };
  }
  // A function, so that the list is built only for the two kinds that show floors.
  const floors = () =>
    listOf(
      (base, one) =>
        new wire.AbyssRankItem({ ...base, ...likesOf(turn, kind, one), passedfloor: value(one) }),
    );
  const leftNums = likesLeft(turn, kind);

  switch (kind) {
    case RankKind.level:
      return turn.send(
        new wire.ResLevelRankInfoMsg(listOf((base, { level }) => new wire.LevelRankItem({ ...base, level }))),
      );
    case RankKind.power:
      return turn.send(
        new wire.ResPowerRankInfoMsg(
          listOf((base, one) => new wire.PowerRankItem({ ...base, power: BigInt(value(one)) })),
        ),
      );
    case RankKind.godPower: {
      const list = listOf((base, one) => {
        // Only the asker's own row can lack a hero, as others without one aren't ranked. It then
        // shows zeros.
        const { model: godModelId = 0, level = 0, stars: star = 0 } = bestHero(one) ?? {};
        return new wire.GodPowerRankItem({ ...base, godModelId, level, star, power: value(one) });
      });
      return turn.send(new wire.ResGodPowerRankInfoMsg(list));
    }
    case RankKind.abyss:
      return turn.send(new wire.ResAbyssRankInfoMsg({ ...floors(), leftNums }));
    case RankKind.abyssElement:
      return turn.send(new wire.ResAbyssElementRankInfoMsg(floors()));
    case RankKind.expedition: {
      const list = listOf(
        (base, one) => new wire.ExpedRankItem({ ...base, ...likesOf(turn, kind, one), stageId: value(one) }),
      );
      return turn.send(new wire.ResExpedRankInfoMsg({ ...list, leftNums }));
    }
    // The elements share one message, so `sortId` has to say which of them it holds.
    default: {
      const list = listOf((base, one) => new wire.GodElementScoreRankItem({ ...base, score: value(one) }));
      return turn.send(new wire.ResGodElementScoreRankInfoMsg({ ...list, sortId: kind }));
    }
  }
});

on(ReqGetArenaRanksMsg, (turn, { page }) => {
  // Entries and stars are both made from this page, so their ranks agree.
  const listed = pageOf(arenaRanking(turn.world), page);
  turn.send(
    new ResArenaRankEntrysInfoMsg({
      page,
      reflashPage: 1,
      entrysInfos: listed.map(({ player, rank }) => arenaEntry(player, rank)),
      starsInfos: listed.map(
        ({ player, rank }) => new ArenaRankStarsInfo({ rank, ...likesOf(turn, RankKind.arena, player) }),
      ),
      leftNums: likesLeft(turn, RankKind.arena),
    }),
  );
});

on(wire.ReqRankAddStarsMsg, (turn, { sortId, rank }) => {
  // Ranks count from 1 and the list from 0. A rank that nobody holds gets no answer.
  const other = rankingOf(turn, sortId)[rank - 1];
  if (!other) return;
  const liked = likedBy(turn, sortId);
  // Nobody likes himself, the same player twice a day or more than three in a ranking. Such a
  // request changes nothing and brings no gold, but is still answered with the current numbers.
  if (other !== turn.player && likesLeft(turn, sortId) > 0 && !liked.includes(other.id)) {
    liked.push(other.id);
    giveInPassing(turn, THANKS);
  }
  // Read after the push, so the new like is included: 20 stars become 21 while the likes left go
  // from 3 to 2.
  const { stars } = likesOf(turn, sortId, other);
  turn.send(new wire.ResRankAddStarsMsg({ sortId, rank, stars, leftNums: likesLeft(turn, sortId) }));
});

// Keys of an object are strings, hence `Number(kind)`. The badge shows only until the day's first
// like, though two are left then.
for (const [kind, functionId] of Object.entries(likedRanks))
  badge(functionId, turn => Number(likesLeft(turn, Number(kind)) === LIKES_A_DAY));
