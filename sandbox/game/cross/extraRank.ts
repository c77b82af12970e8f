/*
 * Runs a ranking by points in which the player fights opponents from the shared list of strangers;
 * loading the module registers its message handlers, badge, prizes and login step. The state is
 * one kept record per player: the daily counters are read through today, while points, reports and
 * the matched opponent are not part of what a new day replaces. A match request picks or reuses an
 * opponent, and its settle callback later writes points, report, counter and lastFight to that
 * record. Grade and place are not stored but worked out from the points whenever they are needed.
 */
import {
  ExtraRankProtoMgr,
  q_super_challenge_range,
  q_super_rank_day_award,
  q_super_rank_season_award,
} from '../../../src/data/config/arenas/extraRankProtoMgr';
import { CopyTypeName } from '../../../src/data/config/copyTypeName';
import { RobotKind } from '../../../src/data/nodes/player/robots';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import { EndStatus, toDynamicInfos } from '../../../src/data/zoneFights/endPanels';
import { DAY, HOUR, MINUTE } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/superRank';
import { SglZoneGodElfGroup } from '../../../src/protocol/zoneRecords';
import { gradeInWords, POINTS_STEP } from '../../content/crossModes';
import { crossPrompts } from '../../content/crossTexts';
import { HONOUR } from '../../content/items';
import { badge } from '../badges';
import type { Facts } from '../fights';
import { on, onEnter, type Turn } from '../handlers';
import { copyMainTroop } from '../heroes';
import { challenge, elvesOf, KEPT_REPORTS, sideOf } from '../matches';
import { onCard, roleOf, showTroops } from '../people';
import { keep, onDay, type Player, passedSince } from '../player';
import { rankPrizes } from '../rankPrizes';
import { refuse } from '../refuse';
import { forVeteranAtLast } from '../veteran';
import { awardsOf, type Goods } from '../wallet';
import { findStranger, oldFight, strangers, withPlayerAt } from './rivals';
import { buyChallenges, mayFight, nextStart, SEASON, seasonOf } from './season';

const rules = ExtraRankProtoMgr.Instance;
const EXTRA_RANK = 704;
const Points = { won: 30, lost: -10 } as const;
const PAST_SEASONS = 20;
/** Whoever logs in so soon after a fight may have lost its end with the connection. */
const MAY_BE_UNSEEN = 2 * MINUTE;

/**
 * The counters of one day. It is a function so that each call makes a new liked array; a shared
 * one would mix the likes of different players and days.
 */
const fresh = () => ({ used: 0, bought: 0, liked: [] as bigint[] });
const standing = keep('extraRank', () => ({
  ...fresh(),
  day: -1,
  points: 0,
  /** Who was found and not yet fought. */
  matched: 0n,
  lastFight: undefined as
    | { enemy: bigint; isWon: boolean; reward: Goods; facts: Facts; endedAt: number }
    | undefined,
  /** Newest first. */
  reports: [] as {
    enemy: bigint;
    type: number;
    points: number;
    changePoints: number;
    videoId: string;
    time: bigint;
  }[],
}));

/**
 * Handlers that read or change used, bought or liked must come through here and not through
 * standing, or they could work on the counters of an earlier day.
 */
function today({ player, world }: Turn) {
  return onDay(world.day, standing(player), fresh());
}

/**
 * Grades count from 1: points from 0 to POINTS_STEP - 1 are grade 1, and POINTS_STEP itself is
 * already grade 2. The size of the table is the cap, so any higher score stays in the last grade.
 */
const gradeAt = (points: number) =>
  Math.min(Math.floor(points / POINTS_STEP) + 1, q_super_challenge_range.size());
/**
 * Strangers have fixed points that follow from their index: 960 for the first, 934 for the second,
 * down to 50 for the last of the 36. Only a real player's points come from his record.
 */
const pointsOf = (player: Player) =>
  findStranger(player.id) ? 960 - 26 * strangers().indexOf(player) : standing(player).points;
/**
 * On equal points the stranger stands above the player. With 380 points, the strangers at indexes
 * 0 to 22 have 388 or more, so 23 are ahead and his place is 24.
 */
const placeOf = (player: Player) =>
  1 + strangers().filter(other => pointsOf(other) >= pointsOf(player)).length;
const gradeInfoOf = (player: Player) =>
  new wire.ExtraGradeInfo({ grade: gradeAt(pointsOf(player)), points: pointsOf(player) });
/**
 * The level serves as the base number of likes, and the player's own like of today adds one.
 */
const likesOf = (turn: Turn, player: Player) => player.level + Number(today(turn).liked.includes(player.id));
/**
 * Here from is a place counted from 1 and cnt a number of entries: from 11 with cnt 10 gives
 * indexes 10 to 19. Past the end the page is short or empty.
 */
const pageOf = <T>(all: readonly T[], { from, cnt }: { from: number; cnt: number }) =>
  all.slice(from - 1, from - 1 + cnt);

/**
 * What is left is the free number plus the bought less the used, so a purchase raises challengeCnt
 * and buyCnt together.
 */
function countsOf(turn: Turn) {
  const { used, bought } = today(turn);
  return { challengeCnt: (rules.q_super_main?.q_free_num ?? 0) + bought - used, buyCnt: bought };
}

badge(EXTRA_RANK, turn => countsOf(turn).challengeCnt);

on(wire.ReqExtraSeasonInfoMsg, ({ world, send }) =>
  send(new wire.ResExtraSeasonInfoMsg(seasonOf(world).times)),
);

onEnter(({ player, world, send }) => {
  const { lastFight, reports } = standing(player);
  // Reports are newest first, so cutting everything from this index on drops the oldest.
  reports.splice(KEPT_REPORTS);
  // With no last fight the id is 0n, which lies below the ids of the strangers, so enemy is
  // undefined and the next line returns.
  const enemy = findStranger(lastFight?.enemy ?? 0n);
  if (!lastFight || !enemy || passedSince(lastFight, 'endedAt', world.now()) > MAY_BE_UNSEEN) return;
  send(
    new wire.ResLastFightResultMsg({
      awards: awardsOf(lastFight.reward),
      dynamicInfos: toDynamicInfos(lastFight.facts),
      status: lastFight.isWon ? EndStatus.won : EndStatus.lost,
      enemyFacade: roleOf(enemy),
    }),
  );
});

on(wire.ReqMyGradeInfoMsg, turn => {
  const gradeInfo = gradeInfoOf(turn.player);
  // Grade g ends where g * POINTS_STEP begins, so that product is the score needed for the next
  // grade. In the last grade there is no next row and 0 is sent.
  const nextPoints = q_super_challenge_range.get(gradeInfo.grade + 1) ? gradeInfo.grade * POINTS_STEP : 0;
  turn.send(
    new wire.ResMyGradeInfoMsg({ gradeInfo, nextPoints, rank: placeOf(turn.player), ...countsOf(turn) }),
  );
});

on(wire.ReqExtraChallengeCntMsg, (turn, { buyCount }) => {
  buyChallenges(turn, today(turn), rules.ticketCost, buyCount);
  turn.send(new wire.ResExtraChallengeCntMsg(countsOf(turn)));
});

on(wire.ReqExtraRankMsg, (turn, { from, cnt }) => {
  const myRanking = placeOf(turn.player);
  // The strangers already stand in order of points, so inserting the player at his place gives the
  // full ranking without sorting. The page is cut afterwards, as his entry shifts those below him
  // by one.
  const ranks = pageOf(withPlayerAt(strangers(), turn.player, myRanking), { from, cnt }).map(
    player =>
      new wire.ExtraRankBean({
        facade: roleOf(player),
        gradeInfo: gradeInfoOf(player),
        likeCnt: likesOf(turn, player),
      }),
  );
  turn.send(new wire.ResExtraRankMsg({ from, cnt, ranks, myRanking }));
});

on(wire.ReqExtraLikeRankMsg, (turn, { roleId }) => {
  if (today(turn).liked.includes(roleId)) return refuse(turn, crossPrompts.liked);
  // The like is recorded before likesOf runs, so the answer already counts it.
  today(turn).liked.push(roleId);
  turn.send(
    new wire.ResExtraLikeRankMsg({ roleId, likeCnt: likesOf(turn, findStranger(roleId) ?? turn.player) }),
  );
});

on(wire.ReqExtraPreChampionsMsg, ({ world, send }, { from, cnt }) => {
  const all = strangers()
    .slice(0, PAST_SEASONS)
    .map((player, i) => {
      // Index 0 won the season that ended one SEASON before the end of the current one, and each
      // further index lies one season earlier. The points start at 1000, above the 960 of the best
      // stranger.
      const [points, beChampTime] = [1000 + 13 * i, BigInt(seasonOf(world).end - (i + 1) * SEASON)];
      return new wire.ExtraChampionBean({
        facade: roleOf(player),
        grade: gradeAt(points),
        points: BigInt(points),
        beChampTime,
      });
    });
  send(new wire.ResExtraPreChampionsMsg({ from, cnt, champions: pageOf(all, { from, cnt }) }));
});

on(wire.ReqExtraReportsMsg, ({ player, send }, { from, cnt }) => {
  const reports = pageOf(standing(player).reports, { from, cnt }).map(({ enemy, ...report }) => {
    // Only the points after the fight and the change are stored, so the old grade is found by
    // going back: 380 points with a change of 30 means the grade at 350.
    const grades = { grade: gradeAt(report.points), oldGrade: gradeAt(report.points - report.changePoints) };
    return new wire.ExtraReportBean({ ...report, ...grades, eFacade: roleOf(findStranger(enemy) ?? player) });
  });
  send(new wire.ResExtraReportsMsg({ from, cnt, reports }));
});

on(wire.ReqExtraMatchMsg, turn => {
  if (!mayFight(turn, countsOf(turn).challengeCnt)) return;
  // An opponent who was found but not fought is offered again, so asking repeatedly does not draw
  // a new one. Only settle clears matched.
  const waiting = findStranger(today(turn).matched);
  // A place counts from 1 but the index from 0, so this lands below the player: at place 24 the
  // index is 24 plus the roll. The cap at the last index, 35, matters near the bottom, where the
  // place can be 37.
  const enemy =
    waiting ?? strangers()[Math.min(placeOf(turn.player) + turn.world.roll(3), strangers().length - 1)];
  const side = sideOf(enemy);
  today(turn).matched = enemy.id;
  const terms: Parameters<typeof challenge>[1] = {
    zone: CopyTypeName.superWar,
    troops: [TroopIndex.superRank],
    defender: [side],
    // Runs with a turn of its own, so the record is fetched again through today(later): a fight
    // that ends after the day has changed is counted on the new day.
    settle({ isWon, recordId: videoId }, later) {
      const own = today(later);
      const points = Math.max(own.points + (isWon ? Points.won : Points.lost), 0);
      // Taken after the floor at 0, so it is the real change: a loss at 0 points reports 0 and not
      // -10.
      const changePoints = points - own.points;
      own.reports.unshift({
        enemy: enemy.id,
        type: Number(!isWon),
        points,
        changePoints,
        videoId,
        time: BigInt(later.world.now()),
      });
      // Must come before countsOf below, so that the count sent already includes this fight;
      // clearing matched lets the next request draw someone new.
      Object.assign(own, { points, matched: 0n, used: own.used + 1 });
      later.send(new wire.ResExtraChallengeCntMsg(countsOf(later)));
      const reward = isWon ? `${HONOUR},50` : '';
      const facts = { pointsNew: points, cpoints: changePoints, newGrade: gradeAt(points) };
      const endedAt = later.world.now();
      // Kept for onEnter, which can show this result again if the player logs in within
      // MAY_BE_UNSEEN.
      own.lastFight = { enemy: enemy.id, isWon, reward, facts: { recordId: videoId, ...facts }, endedAt };
      return { reward, facts };
    },
  };
  challenge(turn, terms, false);
  const groupInfo = new SglZoneGodElfGroup({ godElfs: elvesOf(side) });
  const enemyFightInfo = new wire.ExtraMatchBean({
    facade: roleOf(enemy),
    gradeInfo: gradeInfoOf(enemy),
    flg: Number(!!waiting),
    groupInfo,
  });
  turn.send(new wire.ResEnemyFightInfoMsg({ enemyFightInfo }));
});

/**
 * Without points the grade is 0, whereas gradeAt(0) would give 1, so a player without a score is
 * told apart from one in the lowest grade.
 */
const grade = ({ player }: Turn) => (standing(player).points ? gradeAt(standing(player).points) : 0);
/**
 * The row must exist, so only grades from gradeAt may come here; 0 is not one of them.
 */
const inWords = (reached: number) => gradeInWords('Masters', q_super_challenge_range.get(reached)!.q_name);
rankPrizes({
  title: 'Prize of the day for your grade',
  inWords,
  period: ({ world }) => world.day,
  // His points last no longer than a season.
  most: SEASON / DAY,
  rank: grade,
  prize: reached => q_super_rank_day_award.values().find(row => row.q_range === reached)?.q_rank_day_awards,
});
rankPrizes({
  title: 'Prize of the season for your grade',
  inWords,
  period: nextStart,
  rank: grade,
  prize: reached =>
    q_super_rank_season_award.values().find(row => row.q_range === reached)?.q_rank_season_awards,
  beginAnew({ player }) {
    // With the points at 0, grade returns 0 until he wins again.
    standing(player).points = 0;
  },
});

forVeteranAtLast(({ player, world }) => {
  for (const troop of [TroopIndex.superRank, TroopIndex.otherDefence]) copyMainTroop(player, troop);
  // Newest first and consistent with each other: he stood at 360, fell by 10 to 350 and rose by 30
  // to 380, the score set below. Change these numbers together.
  const reports = [
    { rival: 22, wasAttacked: false, points: 380, changePoints: 30 },
    { rival: 2, wasAttacked: true, points: 350, changePoints: -10 },
    { rival: 24, wasAttacked: true, points: 360, changePoints: 0 },
  ].map(({ rival, wasAttacked, points, changePoints }, i) => {
    const enemy = strangers()[rival];
    const { type, recordId: videoId } = oldFight(world, CopyTypeName.superWar, player, enemy, wasAttacked);
    return {
      enemy: enemy.id,
      type,
      points,
      changePoints,
      videoId,
      time: BigInt(world.now() - (i + 1) * 6 * HOUR),
    };
  });
  Object.assign(standing(player), { points: 380, reports });
});

showTroops(RobotKind.extraRank, () => [TroopIndex.otherDefence]);
// Goes through pointsOf, so the card of a stranger shows a grade as well.
onCard(player => ({ extraGrade: pointsOf(player) ? gradeAt(pointsOf(player)) : 0 }));
