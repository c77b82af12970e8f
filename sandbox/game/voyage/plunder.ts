/*
 * Lets a player plunder strangers' ships and take revenge, and lets strangers plunder his. raid
 * only registers a fight and shows the enemy's crew; when the fight is served, it writes a report
 * and, after a win, calls onWon and returns the loot as reward. beRaided fights unseen in the
 * other direction and leaves a report that may be avenged. Both write to one logbook, from which
 * the client's list is made and in which a revenge is marked as taken.
 */
import { EShipPartType } from '../../../src/data/config/voyage/sailRobProtoMgr';
import { RobotKind } from '../../../src/data/nodes/player/robots';
import { ReportType, Revenge, WarInfoKind } from '../../../src/data/nodes/voyage/sailRecords';
import { TroopGroup } from '../../../src/data/troops/troopIndex';
import { sum } from '../../../src/framework/mathUtils';
import { HOUR } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/voyage';
import { SglZoneGodElfGroup } from '../../../src/protocol/zoneRecords';
import { SailTask, voyagePrompts } from '../../content/voyage';
import { zoneId } from '../../content/zones';
import type { Side } from '../../referee';
import { playerButton } from '../buttons';
import { strangers } from '../cross/rivals';
import { expectFight } from '../fights';
import { on, onEnter, type Turn } from '../handlers';
import { troopOf } from '../heroes';
import { elvesOf, fightChallenge, forgetOldFights, sideOf, strengthOf, unseenMatch } from '../matches';
import { roleOf, showTroops } from '../people';
import { keep, type Player } from '../player';
import { refuse } from '../refuse';
import { forVeteranAtLast } from '../veteran';
import { asGoods, countTask, valuesOf } from './ship';

// Ships plunder one another, and take revenge.

interface Report {
  type: number;
  /** His place among the strangers. */
  enemy: number;
  videoId: string;
  /**
   * Wood first, then pearls; empty if the attacker lost.
   */
  loot: number[];
  /**
   * Open only after a lost defence, and taken once a raid for it is won.
   */
  revenge: number;
  time: number;
}

const zone = zoneId('sailRob');
const STOLEN = [240, 90];
const SURE_LEAD = 1.2;

/** The oldest first: a report's id is its place, from 1. */
const logbook = keep('logbook', () => ({ reports: [] as Report[], hasNews: false }));
forgetOldFights(logbook);

/**
 * Leaves out the troops in which no seat is filled.
 */
const manned = (player: Player, troops: readonly number[]) =>
  troops.filter(troop => troopOf(player, troop).some(Boolean));
/**
 * Two troops defend a stranger above level 20, one troop anybody up to that level.
 */
const crewTroops = (stranger: Player) => TroopGroup.crossArenaDefence.slice(0, stranger.level > 20 ? 2 : 1);
const crewOf = (stranger: Player) => crewTroops(stranger).map(troop => sideOf(stranger, troop));

showTroops(RobotKind.voyage, crewTroops);

/** Of all troops that guard his ship, as the plunder's window counts them one by one. */
export const crewPower = (stranger: Player) =>
  sum(
    crewOf(stranger)
      .flatMap(elvesOf)
      .map(({ baseInfo }) => baseInfo.abilityInfo.fightPower),
  );

function lootOf(player: Player): number[] {
  // The amounts come from the player's own cannon, not from the enemy's ship. The part's second
  // value is no loot and is skipped.
  const [wood, , pearls] = valuesOf(player, EShipPartType.CANNON);
  return [wood, pearls];
}

export function tellDefence({ player, send }: Turn, enemy: Player, flg: number): void {
  const groupInfo = crewOf(enemy).map(
    (side, index) => new SglZoneGodElfGroup({ index, godElfs: elvesOf(side) }),
  );
  const resources = new wire.ResourcesBean({ resources: lootOf(player) });
  send(new wire.ResWarInfoMsg({ flg, warInfoBean: new wire.WarInfoBean({ groupInfo, resources }) }));
}

/** Agrees to a fight, which is fought when the client asks for it: the player may still change his troops. */
export function raid(turn: Turn, enemy: Player, flg: number, onWon: (later: Turn) => void): void {
  const serve = (later: Turn) => {
    const { player, world } = later;
    const troops = manned(player, TroopGroup.voyageAttack);
    // He may have emptied his troops since the raid was agreed to; then nothing is fought and no
    // report is written.
    if (!troops.length) return refuse(later, voyagePrompts.noTroop);
    fightChallenge(later, {
      zone,
      troops,
      defender: crewOf(enemy),
      rule: 'relay',
      settle({ isWon, recordId: videoId }) {
        const loot = isWon ? lootOf(player) : [];
        const type = isWon ? ReportType.attackWon : ReportType.attackLost;
        const report = { type, videoId, loot, revenge: Revenge.none, time: world.now() };
        // The enemy is stored as a place, so the strangers must keep their order for old reports
        // to name the right one.
        logbook(player).reports.push({ ...report, enemy: strangers().indexOf(enemy) });
        // A loss is reported too, but ends here: onWon would use up the revenge or wear down the
        // ship.
        if (!isWon) return {};
        onWon(later);
        countTask(later, SailTask.plunder);
        return { reward: asGoods(loot) };
      },
    });
  };
  // Registers the whole group, empty troops included, as serve sorts those out later.
  expectFight(turn, { zone, place: 0, win: () => '', serve }, TroopGroup.voyageAttack);
  tellDefence(turn, enemy, flg);
}

/** What guards the player's ship. */
function guardOf(player: Player): Side[] {
  const troops = manned(player, TroopGroup.voyageDefence);
  // With no troop manned, the player's side without a troop stands in, so that the match has a
  // defender.
  return troops.length ? troops.map(troop => sideOf(player, troop)) : [sideOf(player)];
}

/** Somebody has come for the player's ship. */
function beRaided({ player, world }: Turn, enemy: number, ago = 0): void {
  const [attacker, defender] = [crewOf(strangers()[enemy]), guardOf(player)];
  // Here the stranger attacks, so isWon means that the player has lost his goods and may take
  // revenge.
  const { isWon, recordId: videoId } = unseenMatch(world, { zone, rule: 'relay', attacker, defender });
  logbook(player).hasNews = true;
  logbook(player).reports.push({
    type: isWon ? ReportType.defenceLost : ReportType.defenceHeld,
    enemy,
    videoId,
    loot: isWon ? STOLEN : [],
    revenge: isWon ? Revenge.open : Revenge.none,
    time: world.now() - ago,
  });
}

/** The place of the weakest who is sure to plunder the player's ship. */
function pirateFor(player: Player): number {
  const guard = strengthOf(guardOf(player));
  // The last match is the weakest as long as the strangers stand from strong to weak. With a guard
  // of 1000 he needs more than 1200. If nobody has that, the index is -1 and becomes place 0.
  return Math.max(
    strangers().findLastIndex(stranger => strengthOf(crewOf(stranger)) > SURE_LEAD * guard),
    0,
  );
}

function tellNews({ player, send }: Turn): void {
  const { reports, hasNews } = logbook(player);
  // Ids count from 1, so the number of reports is also the id of the newest.
  if (hasNews) send(new wire.ResNewRableReportMsg({ reportId: BigInt(reports.length) }));
}

onEnter(tellNews);

on(wire.ReqUWReportsMsg, ({ player, send }, { from, cnt }) => {
  // Asking for the list counts as reading the news, so the next entry into the game does not
  // announce it again.
  logbook(player).hasNews = false;
  // The ids are given before the list is turned round and cut, as ReqUWRevengeMsg finds a report
  // by its place in the logbook. With five reports, from 0 and cnt 2 give the ids 5 and 4.
  const all = logbook(player).reports.map(({ enemy, loot, time, ...report }, i) => {
    const stranger = strangers()[enemy];
    return new wire.UWReportBean({
      ...report,
      reportId: BigInt(i + 1),
      eSvrId: stranger.server,
      enemyId: stranger.id,
      enemyShipId: stranger.id,
      efacade: roleOf(stranger),
      resources: new wire.ResourcesBean({ resources: loot }),
      time: BigInt(time),
    });
  });
  send(new wire.ResUWReportsMsg({ from, cnt, reports: all.reverse().slice(from, from + cnt) }));
});

on(wire.ReqUWRevengeMsg, (turn, { reportId }) => {
  const report = logbook(turn.player).reports[Number(reportId) - 1];
  // An unknown id finds no report and is refused here as well, like a revenge that is taken or was
  // never due.
  if (report?.revenge !== Revenge.open) return refuse(turn, voyagePrompts.avenged);
  // Marked only after a win, so a lost revenge can be tried again.
  raid(turn, strangers()[report.enemy], WarInfoKind.revenge, () => {
    report.revenge = Revenge.taken;
  });
});

playerButton('Voyage', 'Let a pirate plunder the ship', turn => {
  beRaided(turn, pirateFor(turn.player));
  tellNews(turn);
});

forVeteranAtLast(turn => {
  // The older raid goes first, because the order of the reports gives their ids and the list shows
  // the last one on top.
  beRaided(turn, pirateFor(turn.player), 9 * HOUR);
  beRaided(turn, 18, 2 * HOUR);
  // beRaided has set this; without the reset these old raids would be announced as news.
  logbook(turn.player).hasNews = false;
});
