/*
 * Runs the cross arena, where a player fights strangers and robots with three troops at once. What
 * he has reached is kept in one record: the force he earns per hour, which also decides his grade,
 * his score, the fights used today, the box that fills with time, and the reward cards. A request
 * for a fight checks the opponent and the fights left, and its outcome is written when the fight
 * is settled. That deals new cards and leaves a gain, which is told when the client asks for the
 * cards. Season prizes read the same record, and one of them resets it.
 */
import {
  CrossArenaProtoManager,
  isFreeCard,
  q_troy_battlereward,
  q_troy_level,
  q_troy_levelaward,
  q_troy_robot,
} from '../../../src/data/config/arenas/crossArenaProtoManager';
import { CopyTypeName } from '../../../src/data/config/copyTypeName';
import { TroopGroup } from '../../../src/data/troops/troopIndex';
import { HOUR } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/crossArena';
import { ResGodInfosMsg } from '../../../src/protocol/gods';
import { FORCE, FORCE_STEP, gradeInWords } from '../../content/crossModes';
import { crossPrompts } from '../../content/crossTexts';
import { say } from '../../content/say';
import { spareTickets, useTicket } from '../arena/season';
import { badge } from '../badges';
import { playerButton } from '../buttons';
import { on, type Turn } from '../handlers';
import { camp, details, oneOfEachKind, troopOf } from '../heroes';
import { sendMail } from '../mail';
import { challenge, forgetOldFights, sideOf, unseenMatch } from '../matches';
import { onCard, showTroops } from '../people';
import { keep, onDay, type Player, passedSince } from '../player';
import { look } from '../portraits';
import { rankPrizes } from '../rankPrizes';
import { notify } from '../refuse';
import { forVeteran, forVeteranAtLast } from '../veteran';
import { amountOf, award, giveInPassing, pay } from '../wallet';
import { findStranger, rankPage, robotOf, strangers, withPlayerAt } from './rivals';
import { mayFight, nextStart, SEASON, seasonOf } from './season';

const { crossArenaAttack: ATTACK, crossArenaDefence: DEFENCE } = TroopGroup;
const rules = CrossArenaProtoManager.Instance;
/**
 * The numbers tell both who attacked and how it ended for the player whose report it is, not for
 * the attacker.
 */
const ReportType = { attackWon: 0, defenceWon: 1, attackLost: 2, defenceLost: 3 } as const;
const CROSS_ARENA = 701;
const ON_CARD = 4;
const GAIN_OF_A_WIN = 8;
const SCORE_OF_A_WIN = 25;

const unpicked = {
  title: say('Cross arena: your card', 'Арена миров: ваша карта'),
  text: say('You picked none after your last fight.', 'После прошлого боя вы не выбрали ни одной.'),
};

/**
 * `perForce` is the force per hour that flows into the box, and the grade follows from it.
 * `boxTime` is the moment from which the box has been filling, with 0 for a player who has not
 * begun.
 */
const standing = keep('crossArena', () => ({
  perForce: FORCE_STEP,
  score: 0,
  day: -1,
  used: 0,
  boxTime: 0,
  /** The cards that may still be taken. */
  cards: [] as number[],
  /** What the last win has brought: points, and the places before and after. */
  gain: [] as number[],
  reports: [] as Partial<wire.CrossArenaReport>[],
}));
forgetOldFights(standing);

/**
 * Read the record through this wherever the day's fights or the box count: it starts the box at
 * the first call and hands `used` to the check of the day. Score and force are not part of that
 * and outlast the day. Callers write to what it returns.
 */
function today({ player, world }: Turn) {
  const own = standing(player);
  own.boxTime ||= world.now();
  return onDay(world.day, own, { used: 0 });
}

const freeFightsLeft = (turn: Turn) => Math.max(rules.freeCnt - today(turn).used, 0);

/**
 * Strangers have no record here, so their values follow from their place in the list: the first
 * has 215 and 1800, the fourth 215 - 15 = 200 and 1800 - 150 = 1650. Robots take their force from
 * their row and have no score. Anybody else is read from his own record.
 */
function valuesOf(player: Player): { perForce: number; score: number } {
  const place = strangers().indexOf(player);
  if (place >= 0) return { perForce: 215 - 5 * place, score: 1800 - 50 * place };
  const robot = q_troy_robot.get(Number(player.id));
  return robot ? { perForce: robot.q_condition, score: 0 } : standing(player);
}

/** Some strangers hide their third troop. */
const isHidden = (player: Player, position: number) => position === 2 && player.id % 2n === 1n;

function troopsOf(player: Player): wire.CrossArenaGodTroop[] {
  return DEFENCE.map((index, position) => {
    // Empty places are dropped, but each hero keeps the number of his own, counted from 1: heroes
    // in the first and third place have `pos` 1 and 3.
    const gods = troopOf(player, index).flatMap((hero, place) =>
      hero ? [{ ...details(hero), pos: place + 1 }] : [],
    );
    // A hidden troop is merely flagged. Its power is summed like that of the others, so it counts
    // in the team's power too.
    return new wire.CrossArenaGodTroop({
      index,
      hide: Number(isHidden(player, position)),
      fightPower: BigInt(gods.reduce((sum, god) => sum + god.abilityInfo.fightPower, 0)),
      gods: gods.map(
        ({ modelId, starCnt, level, pos }) =>
          new wire.CrossArenaGodInfo({ modelId, star: starCnt, level, pos }),
      ),
    });
  });
}

function simpleOf(player: Player): wire.CrossArenaPlayerSimple {
  const { perForce: perFore, score } = valuesOf(player);
  // Takes the last row whose condition is met, so the rows must rise with their grade. Whoever
  // meets none has grade 1. The score per grade starts above grade 3: grade 5 gives (5 - 3) * 2 =
  // 4.
  const grade = q_troy_level.values().findLast(row => row.q_condition <= perFore)?.q_id ?? 1;
  return new wire.CrossArenaPlayerSimple({
    ...{
      playerId: player.id,
      serverId: player.server,
      name: player.name,
      level: player.level,
      avatarId: look(player).portrait,
    },
    ...{ grade, perFore, score, perScore: Math.max(grade - 3, 0) * 2 },
    teamFightPower: troopsOf(player).reduce((sum, troop) => sum + troop.fightPower, 0n),
  });
}

const infoOf = (player: Player) =>
  new wire.CrossArenaPlayerInfo({ playerInfo: simpleOf(player), troops: troopsOf(player) });
/**
 * Strangers with an equal value stand before the player. With 205 force, those with 215, 210 and
 * 205 are ahead, so his place is 4. His side comes from his own record, so this suits real
 * players, not strangers or robots.
 */
const placeBy = (value: 'perForce' | 'score', player: Player) =>
  1 + strangers().filter(other => valuesOf(other)[value] >= standing(player)[value]).length;
const byGrade = (player: Player, rank: number) =>
  new wire.CrossArenaRankInfo({ rank, playerSimple: simpleOf(player) });
const byScore = (player: Player, rank: number) =>
  new wire.CrossArenaRankScore({ rank, score: valuesOf(player).score, playerSimple: simpleOf(player) });

function gradeRanks(player: Player, page: number) {
  const place = placeBy('perForce', player);
  return {
    ranks: rankPage(withPlayerAt(strangers(), player, place), page, byGrade),
    myItem: byGrade(player, place),
  };
}

/**
 * The present rate is applied to the whole time since `boxTime`. At 118 per hour, six hours make
 * 708, unless the table's cap is lower. Whoever changes `perForce` thereby changes the worth of
 * what already waits.
 */
function forceInBox(turn: Turn): number {
  const own = today(turn);
  const time = passedSince(own, 'boxTime', turn.world.now());
  return Math.min(Math.floor((own.perForce * time) / HOUR), rules.maxForces);
}

/**
 * Keeps a copy of how the enemy stood at that moment, so later changes of his do not alter old
 * reports. Plain values are kept, and the wire objects are made when the client asks.
 */
function report(player: Player, enemy: Player, type: number, time: number, recordId: string): void {
  const { playerId, serverId, name, level, grade, avatarId, teamFightPower, perFore } = simpleOf(enemy);
  const about = { playerId, serverId, name, level, grade, avatarId, teamFightPower, perFore };
  standing(player).reports.push({ ...about, type, time: BigInt(time), recordId });
}

function dealCards(turn: Turn): void {
  const own = standing(turn.player);
  // A free card that still lies there means that it was not taken after the last fight. Ids that
  // the table no longer has are skipped. On the first deal there are no cards, so no letter goes
  // out.
  const free = own.cards.flatMap(id => q_troy_battlereward.find(id) ?? []).find(isFreeCard);
  // Whoever never saw the cards of his last fight has his reward all the same.
  if (free) sendMail(turn, unpicked.title, unpicked.text, free.q_reward);
  // The whole set replaces what was left, so cards that cost something and were not bought are
  // gone.
  own.cards = q_troy_battlereward.keys();
}

on(wire.ReqCrossArenaInfoMsg, turn => {
  const { used, boxTime } = today(turn);
  const own = { challCnt: used, lastBoxTime: BigInt(boxTime), ticket: spareTickets(turn) };
  turn.send(
    new wire.ResCrossArenaInfoMsg({
      zoneId: 1,
      ...seasonOf(turn.world).times,
      ...own,
      ...gradeRanks(turn.player, 1),
    }),
  );
});

on(wire.ReqCrossGradeRankMsg, ({ player, send }, { fromIndex }) =>
  send(new wire.ResCrossGradeRankMsg({ fromIndex, ...gradeRanks(player, fromIndex) })),
);

on(wire.ReqCrossSocreRankMsg, ({ player, send }, { fromIndex }) => {
  // Without a score the player has place 0, which stands for being unranked, instead of a place
  // behind all strangers.
  const place = standing(player).score ? placeBy('score', player) : 0;
  const ranks = rankPage(withPlayerAt(strangers(), player, place), fromIndex, byScore);
  send(new wire.ResCrossSocreRankMsg({ fromIndex, ranks, myItem: byScore(player, place) }));
});

on(wire.ReqCrossArenaTopMsg, ({ world, send }) => {
  const playerInfo = strangers()
    .slice(0, 3)
    .map(player => new wire.CrossArenaTopPlayer({ playerInfo: simpleOf(player) }));
  // The time sent lies one season's length before the end of the present one.
  send(new wire.ResCrossArenaTopMsg({ playerInfo, endTime: BigInt(seasonOf(world).end - SEASON) }));
});

on(wire.ReqCrossPlayerInfoMsg, ({ world, send }, { playerId }) => {
  const player = world.findPlayer(playerId);
  if (player) send(new wire.ResCrossPlayerInfoMsg({ playerInfo: infoOf(player) }));
});

on(wire.ReqCrossArenaMatchMsg, ({ player, world, send }, { needCd }) => {
  // The upper bound leaves room for two opponents even when the player stands last: of 30
  // strangers, the pair starts at index 28 at most.
  const first = Math.min(placeBy('perForce', player) + world.roll(3), strangers().length - 2);
  const robots = q_troy_robot.keys();
  const playerInfo = strangers()
    .slice(first, first + 2)
    .map(infoOf);
  send(new wire.ResCrossArenaMatchMsg({ playerInfo, robIds: [robots[world.roll(robots.length)]], needCd }));
});

on(wire.ReqCrossArenaChallengeMsg, (turn, { playerId }) => {
  // An id is looked for among the robots first, then among the strangers. If it belongs to
  // neither, no fight starts and nothing is counted.
  const robot = q_troy_robot.get(Number(playerId));
  const enemy = robot ? robotOf(robot) : findStranger(playerId);
  if (!enemy || !mayFight(turn, freeFightsLeft(turn) + spareTickets(turn))) return;
  challenge(turn, {
    zone: CopyTypeName.troyWar,
    troops: ATTACK,
    defender: DEFENCE.map(troop => sideOf(enemy, troop)),
    isPlain: true,
    settle({ isWon, recordId }, later) {
      // The record is read anew with the later turn, since a day may have passed between the start
      // of the fight and its end.
      const own = today(later);
      // Free fights go first, and a ticket is used once they are spent. `used` therefore stops at
      // the free count, however many tickets follow.
      if (own.used < rules.freeCnt) own.used++;
      else useTicket(later);
      if (isWon) {
        // The one that is written large on the arena's page.
        const before = placeBy('perForce', later.player);
        // The place before has to be taken above this line, because `placeBy` reads the record
        // that changes here. A win at 200 force leads to 208: with strangers at 215, 210, 205 and
        // 200, the place goes from 5 to 3, and the gain is 25, 5, 3.
        Object.assign(own, { perForce: own.perForce + GAIN_OF_A_WIN, score: own.score + SCORE_OF_A_WIN });
        own.gain = [SCORE_OF_A_WIN, before, placeBy('perForce', later.player)];
      }
      // Cards are dealt after a defeat as well as after a win.
      dealCards(later);
      report(
        later.player,
        enemy,
        isWon ? ReportType.attackWon : ReportType.attackLost,
        later.world.now(),
        recordId,
      );
      later.send(new wire.ResCrossArenaChallCntMsg({ challCnt: own.used }));
      const { avatarId, name, level, grade, perFore } = simpleOf(enemy);
      return { facts: { eAMId: avatarId, eName: name, eLv: level, eGrade: grade, ePerF: perFore } };
    },
  });
});

on(wire.ReqCrossArenaSelectGodMsg, ({ player, send }) => {
  const heroes = ATTACK.flatMap(troop => troopOf(player, troop));
  send(new ResGodInfosMsg({ godInfos: heroes.flatMap(hero => (hero ? [details(hero)] : [])) }));
});

on(wire.ReqCrossArenaReportMsg, ({ player, send }) =>
  send(
    new wire.ResCrossArenaReportMsg({
      reports: standing(player).reports.map(one => new wire.CrossArenaReport(one)),
    }),
  ),
);

on(wire.ReqCrossNotGetForceMsg, turn =>
  turn.send(new wire.ResCrossNotGetForceMsg({ froce: forceInBox(turn) })),
);

on(wire.ReqCrossArenaBoxMsg, turn => {
  // The box gives no more than the player has room for. With a limit of 1000 and 950 in hand, 80
  // in the box bring 50.
  const force = Math.min(forceInBox(turn), rules.maxForce - amountOf(turn.player, FORCE));
  if (force > 0) award(turn, `${FORCE},${force}`);
  // The box starts again from empty, also when the limit has cut the award or left none. It must
  // come after the force is reckoned, which depends on the old time.
  today(turn).boxTime = turn.world.now();
  turn.send(new wire.ResCrossArenaBoxMsg({ boxTime: BigInt(turn.world.now()) }));
});

// The client asks when the fight has been seen. Its result has no place for points.
on(wire.ReqCrossBattleRewardListMsg, turn => {
  const own = standing(turn.player);
  // After a defeat the gain is empty, so nothing is said. Clearing it afterwards keeps the notice
  // from coming again when the client asks once more.
  if (own.gain.length) notify(turn, crossPrompts.won, ...own.gain);
  own.gain = [];
  turn.send(new wire.ResCrossBattleRewardListMsg({ rewardIds: own.cards }));
});

on(wire.ReqCrossBattleRewardMsg, (turn, { rewardId }) => {
  const own = standing(turn.player);
  const card = q_troy_battlereward.get(rewardId);
  // The payment stands last, so it is taken for a card that exists and still lies there, and not
  // otherwise. The card is then removed, which makes each one good for one reward per deal, while
  // the rest can still be taken.
  if (!card || !own.cards.includes(rewardId) || (card.q_reward_type && !pay(turn, card.q_cost))) return;
  own.cards = own.cards.filter(id => id !== rewardId);
  giveInPassing(turn, card.q_reward);
  turn.send(new wire.ResCrossBattleRewardMsg({ rewardId }));
});

rankPrizes({
  title: 'Cross arena: your grade',
  period: nextStart,
  // Rank 0 marks a player without a score in this season, who has not won a fight in it.
  rank: ({ player }) => (standing(player).score ? simpleOf(player).grade : 0),
  // Prizes go by the big level to which a grade belongs, so several grades can share one. A
  // missing row gives no prize.
  prize: grade => q_troy_levelaward.find(q_troy_level.find(grade)?.q_biglevel)?.q_reward,
  inWords(grade) {
    const { name, level } = rules.GetGradeParam(grade);
    return gradeInWords('Cross arena', `${name} ${level}`.trim());
  },
});
rankPrizes({
  title: 'Cross arena: your place',
  period: nextStart,
  // Both prizes read the same record, so the reset stands in one of them alone. It clears the
  // force from which the other takes the grade.
  rank: ({ player }) => (standing(player).score ? placeBy('score', player) : 0),
  prize: place => rules.GetRewardProtoByRank(place)?.q_range_award,
  beginAnew(turn) {
    // What waits in the box stays, though it grows more slowly from now on.
    const boxTime = turn.world.now() - (forceInBox(turn) * HOUR) / FORCE_STEP;
    // The start of the box is moved so that the low rate yields the same amount: at a rate of 100,
    // 300 waiting force put it three hours back. That is reckoned before the force per hour falls,
    // since `forceInBox` multiplies by it.
    Object.assign(standing(turn.player), { perForce: FORCE_STEP, score: 0, boxTime });
  },
});

// Tickets do not count here: the badge shows the free fights alone, and 0 between seasons or below
// the required level.
badge(CROSS_ARENA, turn =>
  seasonOf(turn.world).runs && turn.player.level >= rules.limitLv ? freeFightsLeft(turn) : 0,
);

playerButton('Give', 'Cards of the cross arena', dealCards);

forVeteran(({ player, world }) => {
  const { troops } = camp(player);
  const different = oneOfEachKind(player);
  for (const position of [0, 1, 2]) {
    // Deals the heroes out in turn, so that the troops are about equally strong if the list is
    // sorted: the first gets numbers 0, 3, 6, 9 and 12. Places without a hero get 0.
    const ids = Array.from({ length: 5 }, (_, slot) => different[3 * slot + position]?.id ?? 0n);
    troops[ATTACK[position]] = ids;
    // The defence gets a copy of its own, so that a later change to one troop does not reach the
    // other.
    troops[DEFENCE[position]] = [...ids];
  }
  Object.assign(standing(player), { perForce: 118, score: 1120, boxTime: world.now() - 6 * HOUR });
});

// He has met two of the champions.
forVeteranAtLast(({ player, world }) => {
  // The first and third fights are the player's attacks, the second and fourth are attacks on him.
  // They need the defence troops that are filled above, as both sides fight with those.
  for (const [i, place] of [18, 19, 1, 2].entries()) {
    const enemy = strangers()[place];
    const wasAttacked = i % 2 === 1;
    const [attacker, defender] = (wasAttacked ? [enemy, player] : [player, enemy]).map(one =>
      DEFENCE.map(troop => sideOf(one, troop)),
    );
    const { isWon, recordId } = unseenMatch(world, { zone: CopyTypeName.troyWar, attacker, defender });
    // `isWon` speaks for the attacker and serves as the index, 0 or 1. When a stranger attacked
    // and lost, index 0 gives the player a defence that was won.
    const outcomes = wasAttacked
      ? [ReportType.defenceWon, ReportType.defenceLost]
      : [ReportType.attackLost, ReportType.attackWon];
    report(player, enemy, outcomes[Number(isWon)], world.now() - (i + 1) * 5 * HOUR, recordId);
  }
});

// The same rule for hidden troops is handed over here, so that a player's card agrees with the
// arena's own pages.
showTroops(ON_CARD, () => DEFENCE, isHidden);
onCard(player => ({ troyGrade: simpleOf(player).grade }));
