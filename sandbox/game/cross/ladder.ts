/*
 * Runs a ladder where a won fight takes the opponent's place. The opponents are the strangers
 * followed by the robots of a table, in an order that does not change; only the player's own rank
 * is stored, and ladderOf inserts him there to give the current ladder. Handlers fetch the
 * player's record through today, which also hands over unclaimed task awards when the day changes.
 * A challenge changes rank, reports and the daily count in its settle callback, while a sweep only
 * counts and pays. Prizes by day, by lucky place and by season read the same rank.
 */
import { LadderProtoMgr, q_ladder_task } from '../../../src/data/config/arenas/ladderProtoMgr';
import { q_ladder_bot } from '../../../src/data/config/botTables';
import { CopyTypeName } from '../../../src/data/config/copyTypeName';
import { RobotKind } from '../../../src/data/nodes/player/robots';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import { endPanelOfReport, toDynamicInfos } from '../../../src/data/zoneFights/endPanels';
import { HOUR } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/crossLadder';
import { ResEndPanelItemsGodsMsg } from '../../../src/protocol/zoneFight';
import { SglZoneAwardItem, SglZoneGodElfGroup } from '../../../src/protocol/zoneRecords';
import { crossPrompts } from '../../content/crossTexts';
import { HONOUR } from '../../content/items';
import { badge } from '../badges';
import { on, type Turn } from '../handlers';
import { copyMainTroop, MAIN_TROOP, troopOf, troopPower } from '../heroes';
import { leftOver } from '../leftovers';
import { challenge, elvesOf, forgetOldFights, sideOf } from '../matches';
import { onCard, roleOf, showTroops } from '../people';
import { keep, onDay, type Player } from '../player';
import { rankPrizes, rowOfRank } from '../rankPrizes';
import { refuse } from '../refuse';
import { forVeteranAtLast } from '../veteran';
import { award, give } from '../wallet';
import { findStranger, oldFight, rankPage, robotOf, strangers, withPlayerAt } from './rivals';
import { buyChallenges, ladderSeason, mayFight, nextStart, SEASON, seasonOf } from './season';

const rules = LadderProtoMgr.Instance;
const LADDER = 703;
const TOP = 3;
const HONOUR_OF_A_WIN = 40;

/**
 * Both arrays are made anew on each call, so no two records share them. The rank is not here, so a
 * new day does not take his place away.
 */
const fresh = () => ({ used: 0, bought: 0, liked: [] as bigint[], claimed: [] as number[] });
const standing = keep('ladder', () => ({
  ...fresh(),
  day: -1,
  rank: 0,
  beChalled: 0,
  /** How far from his place his opponents stand. */
  steps: [] as number[],
  reports: [] as {
    enemy: bigint;
    type: number;
    time: bigint;
    recordId: string;
    oldRank: number;
    newRank: number;
  }[],
}));
forgetOldFights(standing);

function today({ player, world }: Turn) {
  const own = standing(player);
  // This must run before onDay: dueTasks needs the used and claimed of the day that has passed,
  // and these are what fresh() stands ready to replace.
  if (own.day !== world.day)
    leftOver(
      player,
      'Tasks of the ladder',
      dueTasks(own).map(task => task.q_award),
    );
  return onDay(world.day, own, fresh());
}

/**
 * A task is due once the day's used challenges reach its q_num and until its id is claimed. With 5
 * used, a task with q_num 5 is due and one with 6 is not.
 */
const dueTasks = ({ used, claimed }: Pick<ReturnType<typeof fresh>, 'used' | 'claimed'>) =>
  q_ladder_task.values().filter(task => used >= task.q_num && !claimed.includes(task.q_id));

let rivals: readonly Player[] | undefined;
/**
 * Built once and then reused, which matters beyond speed: robotOf makes a new object on each call,
 * and settle finds the enemy with indexOf, which needs the same object.
 */
const others = () => (rivals ??= [...strangers(), ...q_ladder_bot.values().map(robotOf)]);
/**
 * At rank 0 he is left out and the ladder is just the others. At rank 24 he has index 23, and
 * those from there on move down by one.
 */
const ladderOf = (player: Player) => withPlayerAt(others(), player, standing(player).rank);
const rivalOf = (id: bigint) => others().find(other => other.id === id);
const leftOf = (turn: Turn) => (rules.q_ladder_main?.q_free_num ?? 0) + today(turn).bought - today(turn).used;
/** Strangers and robots have but one troop. */
const guardOf = (player: Player) =>
  troopOf(player, TroopIndex.ladderDefence).some(Boolean) ? TroopIndex.ladderDefence : MAIN_TROOP;
const about = (player: Player) => ({
  roleSimple: roleOf(player),
  serverId: player.server,
  troopPower: BigInt(troopPower(player, guardOf(player))),
});

/**
 * Takes the turn first, so that the function it returns can be handed to rankPage as it is. The
 * base number of likes is the level for a stranger and 0 for robots and the player; today's like
 * adds one.
 */
const entryFor = (turn: Turn) => (player: Player, rank: number) =>
  new wire.CrossLadderPlayerSimple({
    ...about(player),
    rank,
    likeNum: (findStranger(player.id) ? player.level : 0) + Number(today(turn).liked.includes(player.id)),
    botModelId: q_ladder_bot.get(Number(player.id))?.q_id ?? 0,
  });

/** Three from above, the player, and one from below. They stay until he asks for others. */
function around(turn: Turn): wire.CrossLadderPlayerSimple[] {
  const { player } = turn;
  const ladder = ladderOf(player);
  if (!standing(player).steps.length) drawOpponents(turn);
  const { rank, steps } = standing(player);
  // An unranked player counts as standing just behind the last one, so his steps upward lead to
  // the lowest places.
  const from = rank || ladder.length + 1;
  const entries = steps
    .map(step => from + step)
    .filter(one => one > TOP && one <= ladder.length)
    .map(one => entryFor(turn)(ladder[one - 1], one));
  // Unranked, his own step 0 points past the end and was filtered out, so he is added here with
  // rank 0.
  return rank ? entries : [...entries, entryFor(turn)(player, 0)];
}

function drawOpponents({ player, world }: Turn): void {
  // Listed from the highest place to the lowest, with 0 for the player himself. If roll(n) gives 0
  // to n - 1, the ranges are -7 to -5, -4 to -3, -2 to -1 and 1 to 2; they do not overlap, so
  // nobody appears twice.
  standing(player).steps = [-5 - world.roll(3), -3 - world.roll(2), -1 - world.roll(2), 0, 1 + world.roll(2)];
}

function countChallenge(turn: Turn): void {
  // Counts up before sending, so the message holds the new number. It is the number used, not the
  // number left.
  turn.send(new wire.ResCrossLadderChallCntMsg({ challCnt: ++today(turn).used }));
}

on(wire.ReqCrossLadderInfoMsg, ({ world, send }) => send(ladderSeason(world)));

on(wire.ReqCrossLadderPanelInfoMsg, turn => {
  const { used, bought, liked, rank, beChalled } = today(turn);
  const topPlayers = ladderOf(turn.player)
    .slice(0, TOP)
    .map((player, i) => entryFor(turn)(player, i + 1));
  const own = { challCnt: used, buyCnt: bought, likePlayerIds: liked, myRank: rank, beChalled };
  turn.send(new wire.ResCrossLadderPanelInfoMsg({ topPlayers, challPlayers: around(turn), ...own }));
});

on(wire.ReqCrossLadderRefreshMsg, turn => {
  drawOpponents(turn);
  turn.send(new wire.ResCrossLadderRefreshMsg({ playerInfo: around(turn) }));
});

on(wire.ReqCrossLadderRankMsg, (turn, { fromIndex }) => {
  // Despite its name, fromIndex is used as a page number from 1, with 30 entries to a page: 2
  // gives ranks 31 to 60.
  const ranks = rankPage(ladderOf(turn.player), fromIndex, entryFor(turn));
  turn.send(
    new wire.ResCrossLadderRankMsg({
      fromIndex,
      ranks,
      myRank: entryFor(turn)(turn.player, today(turn).rank),
    }),
  );
});

on(wire.ReqCrossLadderChallengeMsg, (turn, { playerId }) => {
  const enemy = rivalOf(playerId);
  // The player himself is not among the others, so his own id finds no enemy and the request ends
  // without an answer.
  if (!enemy || !mayFight(turn, leftOf(turn))) return;
  const side = sideOf(enemy);
  const terms: Parameters<typeof challenge>[1] = {
    zone: CopyTypeName.ladderWar,
    troops: [TroopIndex.ladderAttack],
    defender: [side],
    settle({ isWon, recordId }, later) {
      const own = today(later);
      // A player without a rank starts from the place behind all the others, so even a lost first
      // fight gives him that last place instead of 0.
      const oldRank = own.rank || others().length + 1;
      // The smaller number wins, so beating someone below him costs nothing: from 24, an enemy at
      // 20 gives 20 and one at 26 leaves 24. The enemy's place must be looked up before own.rank
      // changes, because ladderOf depends on it.
      const newRank = isWon ? Math.min(oldRank, ladderOf(later.player).indexOf(enemy) + 1) : oldRank;
      own.rank = newRank;
      own.reports.push({
        enemy: enemy.id,
        type: Number(!isWon),
        time: BigInt(later.world.now()),
        recordId,
        oldRank,
        newRank,
      });
      countChallenge(later);
      return { reward: isWon ? `${HONOUR},${HONOUR_OF_A_WIN}` : '', facts: { oldRank, newRank } };
    },
  };
  challenge(turn, terms, false);
  turn.send(
    new wire.ResCrossLadderFightInfoMsg({ groupInfo: new SglZoneGodElfGroup({ godElfs: elvesOf(side) }) }),
  );
});

on(wire.ReqCrossLadderSweepMsg, turn => {
  if (!mayFight(turn, leftOf(turn))) return;
  const { rank } = today(turn);
  // A sweep uses up a challenge and pays the same honour as a won fight, but no fight is run, no
  // report is added and the rank stays, so the panel gets the same rank twice.
  countChallenge(turn);
  give(turn, `${HONOUR},${HONOUR_OF_A_WIN}`, { shownBy: ResEndPanelItemsGodsMsg });
  const awards = [new SglZoneAwardItem({ itemModelId: HONOUR, num: HONOUR_OF_A_WIN })];
  turn.send(
    endPanelOfReport(
      { zoneModelId: CopyTypeName.ladderWar },
      toDynamicInfos({ oldRank: rank, newRank: rank }),
      awards,
    ),
  );
});

on(wire.ReqCrossLadderBuyChallCntMsg, (turn, { count }) => {
  const own = today(turn);
  buyChallenges(turn, own, rules.ticketCost, count);
  // Read after the purchase. This message carries the bought and the used separately, while
  // mayFight is given the difference from leftOf.
  turn.send(new wire.ResCrossLadderBuyChallCntMsg({ buyCnt: own.bought, challCnt: own.used }));
});

on(wire.ReqCrossLadderLikeMsg, (turn, { playerId }) => {
  const liked = rivalOf(playerId);
  // An id that is not on the ladder is refused with the same prompt as a second like, so only ids
  // of real entries get into liked.
  if (!liked || today(turn).liked.includes(playerId)) return refuse(turn, crossPrompts.liked);
  today(turn).liked.push(playerId);
  // The rank of 0 has no effect, as only likeNum is taken from the entry; the like is already
  // stored and so counted.
  turn.send(new wire.ResCrossLadderLikeMsg({ playerId, likeNum: entryFor(turn)(liked, 0).likeNum }));
});

on(wire.ReqCrossLadderReportMsg, ({ player, send }) => {
  // Opening the reports clears the number that the badge of the ladder shows.
  standing(player).beChalled = 0;
  const reports = standing(player).reports.map(
    ({ enemy, ...report }) => new wire.CrossLadderReport({ ...report, ...about(rivalOf(enemy) ?? player) }),
  );
  send(new wire.ResCrossLadderReportMsg({ reports }));
});

badge(LADDER, ({ player }) => standing(player).beChalled);

on(wire.ReqCrossLadderPreChampionMsg, ({ world, send }) => {
  const champions = strangers()
    .slice(0, 5)
    .map((player, i) => {
      const time = BigInt(seasonOf(world).end - (i + 1) * SEASON);
      return new wire.CrossLadderChampion({ roleSimple: roleOf(player), serverId: player.server, time });
    });
  send(new wire.ResCrossLadderPreChampionMsg({ champions }));
});

/** The places that are lucky on a day. */
const luckyRanks = (day: number) => [0, 1, 2, 3, 4].map(i => 1 + 11 * i + (day % 7));

on(wire.ReqCrossLadderLuckyRankMsg, ({ player, world, send }, { type }) => {
  // Here type is the number of days to go back, 0 being today. The names come from the ladder as
  // it stands now, and a place past its end gets an empty name.
  const ranks = luckyRanks(world.day - type);
  const luckydogs = ranks.map(
    rank => new wire.CrossLadderLuckyDog({ rank, name: ladderOf(player)[rank - 1]?.name ?? '' }),
  );
  send(new wire.ResCrossLadderLuckyRankMsg({ type, luckydogs }));
});

const rank = ({ player }: Turn) => standing(player).rank;
// A place on the ladder never ends, so the prizes for staying away must.
const daily = { period: ({ world }: Turn) => world.day, most: 30, rank };
rankPrizes({
  title: 'Ladder prize of the day',
  ...daily,
  prize: place => rowOfRank(rules.dailyProtos, place)?.q_rank_day_awards,
});
rankPrizes({
  title: 'A lucky place on the ladder',
  ...daily,
  // Uses the day it is handed and not world.day, so a prize for an earlier day is judged by the
  // lucky places of that day.
  prize: (place, _turn, day) => (luckyRanks(day).includes(place) ? rules.getLuckyReward(place) : undefined),
});
// No beginAnew is given, so the place carries over into the next season.
rankPrizes({
  title: 'Ladder prize of the season',
  period: nextStart,
  rank,
  prize: place => rowOfRank(rules.seasonProtos, place)?.q_rank_season_awards,
});

on(wire.ReqCrossLadderTaskInfoMsg, turn =>
  turn.send(new wire.ResCrossLadderTaskInfoMsg({ finishIds: today(turn).claimed })),
);

on(wire.ReqCrossLadderTaskRewardMsg, (turn, { taskId }) => {
  const own = today(turn);
  // Looking only among the due tasks rules out both those not yet reached and those already
  // claimed.
  const task = dueTasks(own).find(({ q_id }) => q_id === taskId);
  if (!task) return;
  // Once the id is here, dueTasks no longer returns the task, so neither a repeated request nor
  // the change of day pays it again.
  own.claimed.push(taskId);
  award(turn, task.q_award);
  turn.send(new wire.ResCrossLadderTaskRewardMsg({ taskId }));
});

forVeteranAtLast(({ player, world }) => {
  for (const troop of [TroopIndex.ladderAttack, TroopIndex.ladderDefence]) copyMainTroop(player, troop);
  // A champion on his way up has passed him.
  const reports = [
    { rival: 1, wasAttacked: true, oldRank: 22, newRank: 24 },
    { rival: 21, wasAttacked: false, oldRank: 27, newRank: 22 },
    { rival: 22, wasAttacked: true, oldRank: 27, newRank: 27 },
  ].map(({ rival, wasAttacked, oldRank, newRank }, i) => {
    const enemy = strangers()[rival];
    return {
      ...oldFight(world, CopyTypeName.ladderWar, player, enemy, wasAttacked),
      enemy: enemy.id,
      time: BigInt(world.now() - (i + 1) * 7 * HOUR),
      oldRank,
      newRank,
    };
  });
  Object.assign(standing(player), { rank: 24, beChalled: 1, reports });
});

showTroops(RobotKind.ladder, () => [TroopIndex.ladderDefence]);
// For one of the others his index gives the place; for an unranked player indexOf gives -1, so the
// card shows 0.
onCard(player => ({ ladderRank: standing(player).rank || others().indexOf(player) + 1 }));
