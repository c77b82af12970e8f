/*
 * Offers a player a few opponents near his rank, settles his fights with them and keeps his
 * reports. A request for opponents repeats the kept ids or draws new ones, and their ranks are
 * looked up again each time they are told. When a challenge settles, the fight is counted first,
 * then points move and a report is written for the attacker and for a defender who is a player;
 * robots get neither. Fights that nobody watched end in the same bookkeeping.
 */
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import { HOUR } from '../../../src/framework/utils/durations';
import { numberPairs } from '../../../src/framework/utils/text';
import * as wire from '../../../src/protocol/arena';
import { ReqTestGetChallengeRankMsg } from '../../../src/protocol/testFight';
import { SglZoneAwardItem } from '../../../src/protocol/zoneRecords';
import { arenaPrompts } from '../../content/arena';
import { GOLD, HONOUR } from '../../content/items';
import { zoneId } from '../../content/zones';
import { badge } from '../badges';
import { playerButton } from '../buttons';
import { on, onSettle, type Turn } from '../handlers';
import { camp, copyMainTroop, MAIN_TROOP, readyTroop } from '../heroes';
import { challenge, KEPT_REPORTS, sideOf, unseenMatch } from '../matches';
import { keep, type Player } from '../player';
import { refuse } from '../refuse';
import { forVeteranAtLast } from '../veteran';
import type { World } from '../world';
import { noteRank } from './bestRank';
import { arenaSeason, countFight, hasAttempt, tellArena } from './season';
import { arenaEntry, arenaRanking, arenaRankOf, arenaRobots, isRanked, standing } from './standings';

// Opponents, fights and their reports.

const OFFERED = 4;
/** Neither the player nor a fight asks for others. */
const ONLY_LOOKS = 0;
/** Opponents are drawn from so many ranks above and below. */
const REACH = { above: 12, below: 4 };
const POINTS = { won: 30, lost: -10 };
const NEW_REPORTS = 1551;

/** One side of a fight. */
interface Report {
  /**
   * Only the id is kept. Name, level and power are looked up when the report is told, so they are
   * those of that moment.
   */
  enemy: bigint;
  time: number;
  isAttack: boolean;
  /**
   * From the side of the report's owner, so the two reports of one fight hold opposite values.
   */
  isWon: boolean;
  oldRank: number;
  nowRank: number;
  oldPoints: number;
  nowPoints: number;
  /** Older versions kept none of a fight that was only told. */
  recordId?: string;
}

/** They stay until he asks for others, or begins a season with another rank. */
const offered = keep('arenaOffered', () => ({ ids: [] as bigint[], season: -1 }));

/**
 * Reports run from the oldest to the newest. Only fights in which he was attacked count as unread.
 */
const diary = keep('arenaReports', () => ({ reports: [] as Report[], unread: 0 }));

const zone = () => zoneId('copyAthletics');
const rewardFor = (isWon: boolean) => (isWon ? `${HONOUR},50;${GOLD},3000` : `${HONOUR},10`);
const findFighter = (world: World, id: bigint) =>
  [...world.players, ...arenaRobots()].find(one => one.id === id);

/**
 * Rank 20 gives the slice from 7 to 24, which is ranks 8 to 24 without his own. Rank 1 leaves
 * ranks 2 to 5, and rank 0, for somebody unranked, the first four.
 */
function offer(turn: Turn, around = arenaRankOf(turn.world, turn.player)): void {
  const { player, world } = turn;
  const near = arenaRanking(world)
    .slice(Math.max(around - 1 - REACH.above, 0), around + REACH.below)
    .filter(other => other !== player);
  // Taking out random ones until few enough are left keeps the rest distinct and in order of rank.
  while (near.length > OFFERED) near.splice(world.roll(near.length), 1);
  Object.assign(offered(player), { ids: near.map(({ id }) => id), season: arenaSeason(turn) });
  tellOffered(turn);
}

/**
 * Ranks are read from the present ranking, so a kept opponent may show another place than when he
 * was drawn. One who is no longer ranked is left out.
 */
function tellOffered({ player, world, send }: Turn): void {
  const { ids } = offered(player);
  const entrysInfos = arenaRanking(world).flatMap((other, i) =>
    ids.includes(other.id) ? arenaEntry(other, i + 1) : [],
  );
  send(new wire.ResArenaChallengeRankInfoMsg({ entrysInfos }));
}

on(wire.ReqGetChallengeRankMsg, (turn, { reflash }) => {
  readyTroop(turn, TroopIndex.arenaAttack);
  // Asking for the season also ends one that is over, which can set points back. So it has to come
  // before the draw reads the player's rank.
  const season = arenaSeason(turn);
  const last = offered(turn.player);
  if (reflash === ONLY_LOOKS && last.ids.length && last.season === season) tellOffered(turn);
  else offer(turn);
});
// Without the debug switch the assigned rank becomes undefined, and the draw falls back on the
// player's own rank.
on(ReqTestGetChallengeRankMsg, (turn, { assignRank }) =>
  offer(turn, turn.world.switches.debug ? assignRank : undefined),
);

// The attempt is only checked here; it is used up when the fight settles.
on(wire.ReqArenaChallengeMsg, (turn, { challengeRoleId }) => {
  const enemy = findFighter(turn.world, challengeRoleId);
  if (!enemy || enemy === turn.player) return refuse(turn);
  if (!hasAttempt(turn)) return refuse(turn, arenaPrompts.noAttempts);
  challenge(turn, {
    zone: zone(),
    troops: [TroopIndex.arenaAttack],
    defender: [sideOf(enemy, TroopIndex.arenaDefence)],
    settle({ isWon, recordId }, later) {
      // Counting comes first because it may start a new season and reset points. Otherwise the old
      // rank and points of the report could belong to the season before.
      countFight(later);
      const { nowPoints, oldPoints, nowRank, oldRank } = note(later, enemy, {
        isAttack: true,
        isWon,
        recordId,
      });
      // The defender's report is written in a turn of his own, with the result turned round.
      if (later.world.players.includes(enemy))
        later.world.act(enemy, his => note(his, later.player, { isAttack: false, isWon: !isWon, recordId }));
      noteRank(later.player, oldRank, nowRank);
      tellArena(later);
      // A rise from 20 to 17 is told as 3. Without an old rank the change stays 0.
      const facts = {
        pointsNew: nowPoints,
        pointsOld: oldPoints,
        rankNew: nowRank,
        rankChange: oldRank && oldRank - nowRank,
      };
      return { reward: rewardFor(isWon), facts };
    },
  });
});

/** Changes the player's points, and writes his report. */
function note(
  turn: Turn,
  enemy: Player,
  fight: Pick<Report, 'isAttack' | 'isWon' | 'recordId'>,
  ago = 0,
): Report {
  const { player, world } = turn;
  const own = standing(player);
  const before = { oldRank: arenaRankOf(world, player), oldPoints: own.points };
  // Points never fall below 0: a loss at 5 points gives 0, not -5.
  own.points = Math.max(own.points + (fight.isWon ? POINTS.won : POINTS.lost), 0);
  const after = { nowRank: arenaRankOf(world, player), nowPoints: own.points };
  const report = { ...fight, ...before, ...after, enemy: enemy.id, time: world.now() - ago };
  const book = diary(player);
  // The newest reports are kept and the oldest drop out.
  book.reports = [...book.reports, report].slice(-KEPT_REPORTS);
  if (!fight.isAttack) book.unread++;
  turn.send(reportsOf(turn, [report]));
  return report;
}

/** A fight that took place while nobody was watching. */
function noteUnseen(turn: Turn, enemy: Player, isAttack: boolean, ago?: number): void {
  const { player, world } = turn;
  const [attacker, defender] = isAttack ? [player, enemy] : [enemy, player];
  const { isWon, recordId } = unseenMatch(world, {
    zone: zone(),
    attacker: [sideOf(attacker, TroopIndex.arenaAttack)],
    defender: [sideOf(defender, TroopIndex.arenaDefence)],
  });
  // The match tells whether the attacker won. A defender wins when that is false, and false ===
  // false makes it true for him.
  note(turn, enemy, { isAttack, isWon: isWon === isAttack, recordId }, ago);
}

/**
 * A report whose enemy can't be found any more is skipped. Awards aren't stored but worked out
 * again from the result, and only for attacks. The result is 12 or 11 for an attack won or lost,
 * and 2 or 1 for a defence.
 */
function reportsOf({ world }: Turn, all: readonly Report[]) {
  const reports = all.flatMap(report => {
    const enemy = findFighter(world, report.enemy);
    if (!enemy) return [];
    const { isAttack, isWon } = report;
    const { playerInfo, teamFightPower } = arenaEntry(enemy, 0);
    const awards = isAttack ? numberPairs(rewardFor(isWon)) : [];
    return new wire.ArenaReportInfo({
      ...report,
      enemyRoleId: enemy.id,
      enemyInfo: playerInfo,
      teamFightPower,
      mathTimeStamp: BigInt(report.time),
      recordId: report.recordId ?? '',
      result: (isAttack ? 10 : 0) + (isWon ? 2 : 1),
      awards: awards.map(([itemModelId, num]) => new SglZoneAwardItem({ itemModelId, num })),
    });
  });
  return new wire.ResArenaReportInfosMsg({ reports });
}

on(wire.ReqGetArenaReportsMsg, turn => turn.send(reportsOf(turn, diary(turn.player).reports)));

on(wire.ReqTellSvrOpenRepPanelMsg, ({ player }) => {
  diary(player).unread = 0;
});
badge(NEW_REPORTS, ({ player }) => diary(player).unread);

// Whoever comes into the ranking defends with his main troop, until he chooses another.
onSettle(turn => {
  // This waits for a main troop, and leaves a defence that is already there alone.
  const { troops } = camp(turn.player);
  if (isRanked(turn.player) && !troops[TroopIndex.arenaDefence] && troops[MAIN_TROOP])
    readyTroop(turn, TroopIndex.arenaDefence);
});

playerButton('Arenas', 'A robot breaks the arena defence', turn => noteUnseen(turn, arenaRobots()[0], false));

// He has met two of the champions.
forVeteranAtLast(turn => {
  // The defence must be filled before the unseen fights, since the first two are fought with it.
  copyMainTroop(turn.player, TroopIndex.arenaDefence);
  // The first two are attacks on him and the last two his own, 20, 15, 10 and 5 hours ago. The
  // oldest comes first, as the diary expects.
  for (const [i, place] of [0, 7, 1, 9].entries())
    noteUnseen(turn, arenaRobots()[place], i >= 2, (4 - i) * 5 * HOUR);
});
