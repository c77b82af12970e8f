/*
 * Answers the client's guild war requests and pushes news when the period, the clock or the
 * guild's level changes. The state lies in two places: a record for each player (vitality, drawn
 * opponent, cheer day) and the guild's war from warOf, which starts afresh when the week number
 * changes. In the race a guild saves a line-up and signs up, then its members draw an opponent and
 * challenge it, which adds to the score. The knockout is not stored as a whole: knockoutOf derives
 * it from the ranking on each call, and only the own guild's clashes are kept, so that their
 * results stay fixed.
 */
import { GVGMatchProtoMgr, q_gvg_award } from '../../../src/data/config/guildWar/gvgMatchProtoMgr';
import { EntryCode, Period } from '../../../src/data/nodes/guildWar/gvgMatchModel';
import { TroopGroup } from '../../../src/data/troops/troopIndex';
import { DAY, HOUR, WEEK } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/crossGuildWar';
import { guildPrompts } from '../../content/guild';
import { warPrompts, warRules } from '../../content/guildWar';
import { DIAMONDS } from '../../content/items';
import { playerButton } from '../buttons';
import { type Guild, guildOf, memberOf, onMember, playersIn, tellGuild } from '../guild/guilds';
import { on, onEnter, onPeriod, onSettle, type Turn } from '../handlers';
import { readyTroop } from '../heroes';
import { keep, type Player } from '../player';
import { mailPrize, rowOfRank } from '../rankPrizes';
import { refuse } from '../refuse';
import { pay } from '../wallet';
import type { World } from '../world';
import {
  armyOf,
  fullInfo,
  offeredTroops,
  ranking,
  rivals,
  simpleInfo,
  troopInfo,
  troopsOf,
  type WarWeek,
  warOf,
} from './armies';
import { type Clash, duelsOf, fought, isWon, knockout, reportOf } from './clashes';
import { weekOf } from './week';

const ZONE = 1;
const Score = { won: 30, lost: 5 } as const;
const LogType = { won: 1, lost: 2, cheer: 5 } as const;
/**
 * Both are values of a field named type, but in different requests, so the equal numbers do not
 * collide.
 */
const [TEN_CHEERS, REPORTS_SEEN] = [2, 2];
const FEW_GUILDS = 3;
const FIRST_CHALLENGE = 1_000_000_000;

/**
 * The zeros are a valid start: a restedAt in the past means full vitality, and an opponent of 0n
 * means none is drawn, as rival ids begin at 5000.
 */
const soldier = keep('guildWar', () => ({
  /** When his vitality will be full again. */
  restedAt: 0,
  opponent: 0n,
  cheerDay: 0,
  remindedAt: 0,
  hasNewReport: false,
  /** The week in which only a few guilds come to his knockout. */
  thinWeek: 0,
}));

/** The level of the guild as the client of a player knows it. */
const toldLevel = new WeakMap<Player, number>();

const seconds = (ms: number) => Math.floor(ms / 1000);
/**
 * Gives 0 without a guild or a membership, and the permission check then runs on that 0.
 */
const jobOf = ({ player }: Turn, guild?: Guild) => memberOf(guild, player.id)?.job ?? 0;
const isRace = ({ world }: Turn) => weekOf(world).period === Period.points;
/** Once a day, until the war is over. */
const mayCheer = ({ world, player }: Turn) =>
  soldier(player).cheerDay !== world.day && weekOf(world).period !== Period.rest;
/** Changes with the period, and when a tester moves the clock. */
const weekMark = ({ world }: Turn) =>
  `${weekOf(world).period} ${Math.round((world.now() - world.machine.now()) / 10_000)}`;

/**
 * Vitality is not stored as a count but follows from restedAt, one point for each hour left,
 * rounded up. If restedAt is 2.5 hours ahead, 3 points are missing, and refresh is restedAt less 2
 * hours: the next point comes in half an hour.
 */
function vitality({ player, world }: Turn) {
  const { restedAt } = soldier(player);
  const missing = Math.max(Math.ceil((restedAt - world.now()) / HOUR), 0);
  return {
    gvgVit: warRules.q_powerMax - missing,
    refresh: Math.ceil((restedAt - (missing - 1) * HOUR) / 1000),
  };
}

/** That of last week is shown until the next begins. */
function knockoutOf({ world, player }: Turn, isLast = weekOf(world).period === Period.points) {
  // During the race the bracket on show is last week's, so the week, its number and the guild's
  // score must all come from that week. Mixing them would give report ids that match no kept
  // clash.
  const week = isLast ? weekOf(world, world.now() - WEEK) : weekOf(world);
  const guild = guildOf(world, player);
  const war = guild && (isLast ? warOf(world, guild).last : warOf(world, guild));
  const ranked = ranking(world, guild, player, war);
  const isThin = soldier(player).thinWeek === week.number;
  // With three guilds, places 0, 1 and 2 stand in slots 0, 8 and 12: the first reaches the final
  // without a duel, while the other two meet one stage earlier. Last week is played up to the
  // final, because its period, taken exactly a week back, would again be the race.
  return knockout(
    isThin ? ranked.slice(0, FEW_GUILDS) : ranked,
    week,
    (!isLast && week.period) || Period.final,
    clash => guild && war && ownClash(world, guild, war, clash),
  );
}

/** It is fought once: how the troops grow later counts for the next. */
function ownClash(world: World, guild: Guild, { knockout: own }: WarWeek, clash: Clash): Clash | undefined {
  // A clash between other guilds gives undefined, and knockout then keeps the result it worked out
  // itself.
  const ids = clash.sides.map(({ guildId }) => guildId);
  if (!ids.includes(guild.id)) return undefined;
  // The id alone names only a place in the bracket. If the ranking changes, another pair can stand
  // there, so both guilds must match in order before the kept result counts.
  let known = own.find(
    ({ id, sides }) => id === clash.id && sides.every((side, i) => side.guildId === ids[i]),
  );
  // The fight takes place when somebody first asks for the bracket, with the troops as they are
  // then. Its duels replace those in the given clash, and pushing it into the guild's own list
  // makes later calls find it.
  if (!known) own.push((known = { ...clash, ...fought(world, clash.sides) }));
  return known;
}

function sendInfo(turn: Turn): void {
  const { world, player } = turn;
  const guild = guildOf(world, player);
  const war = guild && warOf(world, guild);
  const own = soldier(player);
  // This week's knockout has no champion until its final is reached; until then last week's is
  // named.
  const champion = knockoutOf(turn).champion ?? knockoutOf(turn, true).champion;
  // A guild that is not signed up is missing from the ranking, so findIndex gives -1 and the rank
  // sent is 0.
  turn.send(
    new wire.ResCrossGvgInfoMsg({
      ...vitality(turn),
      zoneId: ZONE,
      code: !guild
        ? EntryCode.noGuild
        : guild.level < warRules.q_openGlevel
          ? EntryCode.guildTooLow
          : EntryCode.open,
      stage: weekOf(world).period,
      curTime: seconds(world.now()),
      signup: Number(!!war?.isSignedUp),
      score: war?.score,
      rank: ranking(world, guild, player).findIndex(({ guildId }) => guildId === guild?.id) + 1,
      guildjob: jobOf(turn, guild),
      myTroop: troopsOf(player).map(id => troopInfo(world, id)),
      redPointReport: Number(own.hasNewReport),
      lastChampion: champion?.name,
      lastBadgeQid: champion?.badgeQid,
      lastRemindTime: BigInt(Math.floor(own.remindedAt)),
      cheerCnt: war?.cheerCnt,
      canCheer: Number(mayCheer(turn)),
    }),
  );
}

function sendGroups(turn: Turn): void {
  const { world } = turn;
  const { period, turns } = weekOf(world);
  const { slots, clashes, winsOf } = knockoutOf(turn);
  // Last week's bracket is taken down a day before the new one is drawn.
  if (period === Period.points && world.now() > turns[1] - DAY) turn.send(new wire.ResCrossGvgGroupInfoMsg());
  else {
    // There are 16 slots, and those without a guild are sent as well, with id 0, so that positions
    // keep their meaning.
    const groupInfo = slots.map(army => fullInfo(world, army, { winTimes: winsOf(army) }));
    // The report ids likewise keep all 15 places: 0 stands for a clash still to come or one passed
    // without a duel.
    turn.send(
      new wire.ResCrossGvgGroupInfoMsg({
        groupInfo,
        reportIds: clashes.map(clash => (clash?.duels.length ? clash.id : 0n)),
      }),
    );
  }
}

function troopList({ world, player }: Turn): wire.ResCrossGvgGuildTroopListMsg {
  const guild = guildOf(world, player);
  if (!guild) return new wire.ResCrossGvgGuildTroopListMsg();
  const { troopIds, hideIds } = warOf(world, guild);
  // Lists what all members offer, not just the line-up, which goes separately as troopIds.
  const troops = offeredTroops(world, guild).map(id => troopInfo(world, id, hideIds.includes(id)));
  return new wire.ResCrossGvgGuildTroopListMsg({ troopIds, troopList: troops });
}

function writeLog({ world }: Turn, guild: Guild, type: number, ...params: unknown[]): void {
  // BigInt throws on a fraction, so the time is rounded down first. The same entry is kept for
  // later requests and told to the guild at once.
  const log = { type, time: BigInt(Math.floor(world.now())), params: params.map(String) };
  warOf(world, guild).logs.push(log);
  tellGuild(world, guild, new wire.ResCrossGvgLogAddMsg({ log: new wire.CrossGvgLog(log) }));
}

/** Refuses who is no officer. */
function mayLead(turn: Turn, guild: Guild): boolean {
  // Callers need only return on false, since the refusal has already been sent here.
  const may = GVGMatchProtoMgr.Instance.checkPermission(jobOf(turn, guild));
  if (!may) refuse(turn, guildPrompts.noRight);
  return may;
}

// Forgetting the level on entry makes the next settling send it again, even if it has not changed.
onEnter(({ player }) => toldLevel.delete(player));
onSettle(({ world, player, send }) => {
  const guildLevel = guildOf(world, player)?.level ?? 0;
  // A player without a guild counts as level 0. That still differs from undefined, so he is told
  // once too.
  if (toldLevel.get(player) === guildLevel) return;
  toldLevel.set(player, guildLevel);
  send(new wire.PushCrossGvgZoneMsg({ zoneId: ZONE, guildLevel }));
});

// Moving the clock by exactly a week leaves the period as it was, but shifts the second number of
// the mark by 60480, so both messages still go out.
onPeriod(weekMark, turn => {
  sendInfo(turn);
  sendGroups(turn);
});

on(wire.ReqCrossGvgInfoMsg, sendInfo);
on(wire.ReqCrossGvgGroupInfoMsg, sendGroups);
on(wire.ReqCrossGvgGuildTroopListMsg, turn => turn.send(troopList(turn)));
on(wire.ReqCrossGvgRedPointMsg, ({ player }, { type }) => {
  if (type === REPORTS_SEEN) soldier(player).hasNewReport = false;
});

onMember(wire.ReqCrossGvgSaveTroopMsg, (turn, guild, { troopIds, hideIds }) => {
  if (!mayLead(turn, guild)) return;
  const war = warOf(turn.world, guild);
  if (weekOf(turn.world).period !== Period.points) refuse(turn, warPrompts.notInRace);
  else if (war.isSignedUp && troopIds.length < warRules.q_teamMin)
    refuse(turn, warPrompts.tooFewTroops, warRules.q_teamMin);
  else {
    // Duplicates go before the cut, so a repeated id takes no place from another troop. Ids that
    // no member offers are dropped by the next warOf, which troopList calls before the guild is
    // told.
    war.troopIds = [...new Set(troopIds)].slice(0, warRules.q_teamMax);
    // Taken from the final line-up, so a troop that was cut cannot stay hidden.
    war.hideIds = war.troopIds.filter(id => hideIds.includes(id));
  }
  // Runs after a refusal too, which brings the clients back to the line-up that is stored.
  tellGuild(turn.world, guild, troopList(turn));
});

onMember(wire.ReqCrossGvgSignupMsg, (turn, guild) => {
  if (!mayLead(turn, guild)) return;
  // warOf has already removed troops that are gone, so they do not count towards the minimum
  // below.
  const war = warOf(turn.world, guild);
  if (!isRace(turn)) refuse(turn, warPrompts.notInRace);
  else if (war.troopIds.length < warRules.q_teamMin)
    refuse(turn, warPrompts.tooFewTroops, warRules.q_teamMin);
  else {
    war.isSignedUp = true;
    tellGuild(turn.world, guild, new wire.ResCrossGvgSignupMsg({ signup: 1 }));
  }
});

onMember(wire.ReqCrossGvgRemindMsg, turn => {
  const own = soldier(turn.player);
  own.remindedAt = Math.floor(turn.world.now());
  // Nothing is refused here: the call only carries the prompt, and the answer follows.
  refuse(turn, warPrompts.reminded);
  turn.send(new wire.ResCrossGvgRemindMsg({ lastRemindTime: BigInt(own.remindedAt) }));
});

onMember(wire.ReqCrossGvgMatchMsg, (turn, guild) => {
  const { world, player } = turn;
  if (!isRace(turn) || !warOf(world, guild).isSignedUp) return refuse(turn, warPrompts.notInRace);
  const all = rivals(world);
  const opponent = all[world.roll(all.length)];
  const rank = ranking(world, guild, player).findIndex(({ guildId }) => guildId === opponent.guildId) + 1;
  const otherNames = all.slice(0, 8).map(({ name, badgeQid }) => new wire.MatchOther({ name, badgeQid }));
  // The challenge accepts this guild and no other. Drawing again replaces it and costs no
  // vitality.
  soldier(player).opponent = opponent.guildId;
  turn.send(new wire.ResCrossGvgMatchMsg({ guildInfo: fullInfo(world, opponent, { rank }), otherNames }));
});

onMember(wire.ReqCrossGvgChallengeMsg, (turn, guild, { guildId }) => {
  const { world, player } = turn;
  const [own, war, { gvgVit }] = [soldier(player), warOf(world, guild), vitality(turn)];
  const enemy = rivals(world).find(army => army.guildId === guildId && guildId === own.opponent);
  // Whatever the reason, the answer is just the current vitality, and nothing has been changed
  // yet.
  if (!enemy || !isRace(turn) || !war.isSignedUp || gvgVit < warRules.q_powerConsume)
    return turn.send(new wire.ResCrossGvgChallengeMsg({ gvgVit }));
  // A copy of the line-up and score before the fight, so the report stays the same when the guild
  // saves other troops.
  const army = armyOf(world, guild, player);
  const sides: Clash['sides'] = [army, enemy];
  const result = fought(world, sides);
  const outcome = isWon({ ...result, sides }) ? 'won' : 'lost';
  const addScore = Score[outcome];
  // Counts on from the clashes already kept, so it must be read before the push: the first of a
  // week gets 1000000000, the next 1000000001. It is unique only within one guild's week.
  const id = BigInt(FIRST_CHALLENGE + war.clashes.length);
  const clash: Clash = { id, time: world.now(), stage: Period.points, sides, ...result, addScore };
  war.clashes.push(clash);
  war.score += addScore;
  // Full vitality starts to count from now, while a running recovery is prolonged. At a cost of 2,
  // a restedAt one hour ahead moves to three hours ahead.
  own.restedAt = Math.max(own.restedAt, world.now()) + warRules.q_powerConsume * HOUR;
  // Each fight uses up the draw, so the next one needs a new match request.
  own.opponent = 0n;
  own.hasNewReport = true;
  turn.send(
    new wire.ResCrossGvgChallengeMsg({
      ...duelsOf(world, clash),
      report: reportOf(clash),
      addScore,
      gvgVit: vitality(turn).gvgVit,
    }),
  );
  writeLog(turn, guild, LogType[outcome], army.badgeQid, army.name, enemy.badgeQid, enemy.name, addScore);
});

onMember(wire.ReqCrossGvgReportMsg, (turn, guild) => {
  // Places whose clash is still to come are undefined and drop out here.
  const ofKnockout = knockoutOf(turn).clashes.flatMap(clash =>
    clash?.sides.some(({ guildId }) => guildId === guild.id) ? clash : [],
  );
  turn.send(
    new wire.ResCrossGvgReportMsg({
      reports: [...warOf(turn.world, guild).clashes, ...ofKnockout].map(reportOf),
    }),
  );
});

onMember(wire.ReqCrossGvgReportDetailMsg, (turn, guild, { reportId }) => {
  // Searches the race only; clashes of the knockout are answered by the next handler.
  const clash = warOf(turn.world, guild).clashes.find(({ id }) => id === reportId);
  if (clash) turn.send(new wire.ResCrossGvgReportDetailMsg(duelsOf(turn.world, clash)));
  else refuse(turn);
});

on(wire.ReqCrossGvgDieOutReportMsg, (turn, { reportId }) => {
  // Finds clashes of any guild in the bracket now on show. The ids contain the week's number, so
  // one from an older bracket finds nothing.
  const clash = knockoutOf(turn).clashes.find(one => one?.id === reportId);
  if (clash)
    turn.send(
      new wire.ResCrossGvgDieOutReportMsg({ ...duelsOf(turn.world, clash), report: reportOf(clash) }),
    );
  else refuse(turn);
});

// A war pays when its week is over: all who are in the guild, also those who stay away.
onSettle(({ world, player }) => {
  const guild = guildOf(world, player);
  if (!guild) return;
  // This call also closes a finished week, and that is where lastRank is set.
  const war = warOf(world, guild);
  const place = war.lastRank;
  if (!place) return;
  // The first member to settle pays for the whole guild; the 0 keeps the others from paying again.
  war.lastRank = 0;
  const prize = rowOfRank(q_gvg_award.values(), place)?.q_rank_day_awards;
  // Who has lost the final may have led the race.
  const text = `Your rank in the points race: ${place}.`;
  for (const member of playersIn(world, guild).filter(({ account }) => account))
    world.act(member, turn => mailPrize(turn, 'Prize of the guild war', place, prize, text));
});

onMember(wire.ReqCrossGvgLogMsg, ({ world, send }, guild) =>
  send(new wire.ResCrossGvgLogMsg({ logs: warOf(world, guild).logs.map(log => new wire.CrossGvgLog(log)) })),
);

onMember(wire.ReqCrossGvgCheerMsg, (turn, guild, { type }) => {
  const { world, player } = turn;
  const [own, war] = [soldier(player), warOf(world, guild)];
  if (!mayCheer(turn) || !war.isSignedUp) return refuse(turn);
  // Payment comes after the checks and before any change, so a failed one leaves the day's cheer
  // unused.
  if (type === TEN_CHEERS && !pay(turn, `${DIAMONDS},${warRules.q_cheerPrice}`)) return;
  const cheers = type === TEN_CHEERS ? 10 : 1;
  own.cheerDay = world.day;
  // The count raises the attributes of the guild's heroes in duels fought from now on, not in
  // those already kept.
  war.cheerCnt += cheers;
  writeLog(turn, guild, LogType.cheer, player.name, cheers);
  turn.send(new wire.ResCrossGvgCheerMsg({ cheerCnt: war.cheerCnt, canCheer: 0 }));
});

on(wire.ReqCrossGvgRankMsg, (turn, { page }) => {
  const { world, player } = turn;
  const guild = guildOf(world, player);
  const all = ranking(world, guild, player).map((army, place) => {
    // Hidden troops count in the sum as well.
    const fightPower = army.troopIds.reduce((sum, id) => sum + troopInfo(world, id).fightPower, 0);
    return simpleInfo(army, { rank: place + 1, maxStage: Period.points, fightPower });
  });
  // A guild that is not signed up gets its facts without a rank, and a player without a guild gets
  // nothing.
  const myInfo =
    all.find(({ guildId }) => guildId === guild?.id) ?? (guild && simpleInfo(armyOf(world, guild, player)));
  // The first page carries the whole list, so later pages are empty while the total stays the
  // same.
  turn.send(new wire.ResCrossGvgRankMsg({ total: all.length, guildInfo: page > 1 ? [] : all, myInfo }));
});

playerButton('Guild war', 'My guild leads the points race', turn => {
  const guild = guildOf(turn.world, turn.player);
  if (!guild) return;
  // Has to come before the list is read, since a troop without heroes is not offered.
  readyTroop(turn, TroopGroup.guildWar[0]);
  const powerOf = (id: bigint) => troopInfo(turn.world, id).fightPower;
  const troopIds = offeredTroops(turn.world, guild)
    .sort((a, b) => powerOf(b) - powerOf(a))
    .slice(0, warRules.q_teamMax);
  // The best rival has 15 * 12 = 180 points, so 300 is enough to lead.
  Object.assign(warOf(turn.world, guild), { isSignedUp: true, score: 300, troopIds });
  turn.send(troopList(turn));
  sendInfo(turn);
});

playerButton('Guild war', 'Only three guilds reach the knockout', turn => {
  // Kept as a week number, so the small bracket is also shown during the next race and then ends
  // by itself.
  soldier(turn.player).thinWeek = weekOf(turn.world).number;
  sendGroups(turn);
});
